/*
 * Shows the countdown of a single outlet under the control page header, with a back arrow because
 * the user came from another page. The device is looked up on each render, so its removal is
 * noticed while the screen is open.
 */
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { Screen } from "@/components";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { DeviceTimer } from "../tabs/DeviceTimer";
import { DeepTileGenericHeader } from "./DeepTileGenericHeader";

/** The countdown of one outlet; home when its device is gone. */
export const DeepTileTimerScreen = observer(function DeepTileTimerScreen() {
  const navigation = useAppNavigation();
  const { id, deepTileType, outletId } = useRouteParams("deepTileTimer");
  const { authenticationStore, devicesStore } = useStores();
  const device = devicesStore.getDevice(id);
  // A missing device counts as gone only while the user is signed in; after a sign-out this screen
  // doesn't navigate by itself.
  const isGone = !device && authenticationStore.authenticated;
  useEffect(() => {
    if (isGone) navigation.navigate("home");
  }, [isGone, navigation]);
  return (
    <Screen header={<DeepTileGenericHeader backIcon deepTileType={deepTileType} id={id} />}>
      {device && <DeviceTimer deepTileType={deepTileType} device={device} outletId={outletId} />}
    </Screen>
  );
});
