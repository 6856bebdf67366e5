/*
 * Shows the controls of one device or group, found by the id in the route, and for a device also
 * the way to its settings. The page observes the stores, so it notices when its subject disappears
 * and then goes home.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";

import { Header, Screen } from "@/components";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { PlainControls } from "@/deep-tiles";
import { Device, useStores } from "@/devices";
import { SettingsEntrance } from "./settings";

/** A device or a group by itself; home when it is gone. */
const ControlPage = observer(function ControlPage({ id }: { id: string }) {
  const navigation = useAppNavigation();
  const { authenticationStore, devicesStore, groupsStore } = useStores();
  const subject = devicesStore.getDevice(id) ?? groupsStore.getGroup(id);
  // Without a signed-in customer a missing subject doesn't count as gone, so this page doesn't
  // navigate by itself then.
  const isGone = !subject && authenticationStore.authenticated;
  // Navigating changes another component's state, so it has to wait until rendering is done.
  useEffect(() => {
    if (isGone) navigation.navigate("home");
  }, [isGone, navigation]);

  return (
    <Screen
      header={
        <Header headerText={subject?.name} leftButtons={[{ preset: "close", onPress: navigation.goBack }]} />
      }
      preset="scroll"
      testID="controlPage"
    >
      {subject && <PlainControls subject={subject} />}
      {subject instanceof Device && <SettingsEntrance device={subject} />}
    </Screen>
  );
});

export const DeviceLanding = () => <ControlPage id={useRouteParams("deviceLanding").vornixDeviceId} />;
export const DeepTileRecorder = () => <ControlPage id={useRouteParams("deepTileRecorder").id} />;
