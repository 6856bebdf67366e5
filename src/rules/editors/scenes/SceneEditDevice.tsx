/*
 * Wraps the device list in a page with a way to confirm or abandon the choice. SceneDeviceSelect
 * writes each tick straight into scenesStore, so the page remembers the choice it opened with and
 * puts it back when the user leaves by the header's back button.
 */
import { compareStructural } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { BackHeader, Screen } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { ChosenDevice } from "../../stores/types";
import { SceneDeviceSelect } from "./SceneDeviceSelect";

/**
 * Entries without an id are dropped, as flatMap flattens the empty array away.
 */
const idsOf = (devices: readonly ChosenDevice[]) =>
  new Set(devices.flatMap(({ vornixDeviceId }) => vornixDeviceId ?? []));

/** Adds devices to a stored scene, or takes them out. */
export const SceneEditDevice = observer(function SceneEditDevice() {
  const { devicesStore, scenesStore } = useStores();
  const navigation = useAppNavigation();
  // The initial state is taken on the first render only, so it stays the choice to compare with
  // and return to.
  const [before] = useState(scenesStore.selectedDevices);
  const now = idsOf(scenesStore.selectedDevices);

  const update = () => {
    Analytics.logTimedEvent(AnalyticsEvent.UPDATE_DEVICES_IN_SCENE_TAP, {
      devicesId: [...now],
    });
    // Brings the actions in line with the new choice only once it is confirmed; the way back
    // leaves this out.
    scenesStore.synchronizeExistingDeviceActions();
    navigation.goBack();
  };
  const takeBack = () => {
    // Needed because the ticks are already in the shared store: going back alone would keep the
    // abandoned choice.
    scenesStore.setPendingSceneDevices(before);
    scenesStore.setListPendingSceneDevice(devicesStore.devices);
    navigation.goBack();
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx="scenesEditDevice.title"
          onBack={takeBack}
          rightButtons={[
            {
              tx: "scenesEditDevice.update",
              disabled: compareStructural(now, idsOf(before)),
              onPress: update,
            },
          ]}
        />
      }
      testID="sceneEditDevice"
    >
      <SceneDeviceSelect isEditing />
    </Screen>
  );
});
