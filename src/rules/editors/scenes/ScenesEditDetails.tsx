/*
 * Loads a stored scene into scenesStore as the pending scene, lets this page and those it opens
 * change it there, and sends the difference on update. The scene as first found is kept beside it:
 * it tells whether there is anything to save, and which changes are the user's own when the
 * cloud's newest version is merged. Leaving the page clears the editing state. Taking out a device
 * can be undone for a while, during which the choice of devices is locked.
 */
import { compareStructural } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Button, LoadingIndicator, Screen, useUndoableDeletion } from "@/components";
import { AnalyticsEvent } from "@/core/analytics";
import { GoneError } from "@/core/gone";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { inPatience } from "@/core/sdk/truth";
import type { DeviceRecord } from "@/devices/models/deviceRecord";
import { CardHeading, CardLine, RuleCard } from "../../cards/RuleCard";
import { useTapEvents } from "../../lists/useEditors";
import { withOwnSceneChange } from "../../logic/ownSceneChange";
import { ParsePendingScene, type PendingScene } from "../../models/pendingScene";
import { useWayToList } from "../useWayToList";
import { SceneDevices } from "./SceneDevices";

const log = new VornixLogger({ name: "ScenesEditDetails" });

const styles = StyleSheet.create({ content: { padding: 16, gap: 16 } });

/**
 * The parts that count as a change. A missing name equals an empty one, so that difference alone
 * doesn't enable the update.
 */
const contentOf = ({ name = "", actions }: PendingScene) => ({ name, actions });

/** Changes a stored scene: its name, its devices and their states. */
export const ScenesEditDetails = observer(function ScenesEditDetails() {
  const { editingSceneId, onDeleteScene } = useRouteParams("scenesEditDetails");
  const { devicesStore, scenesStore } = useStores();
  const navigation = useAppNavigation();
  const countTap = useTapEvents();
  const { remove, undoMessage } = useUndoableDeletion();
  // Taken once, so later changes in the store don't move the point of comparison. It is undefined
  // if the scene isn't found, and then nothing can be updated.
  const [stored] = useState(() => {
    const scene = scenesStore.getScene(editingSceneId);
    return scene && ParsePendingScene.toPendingScene(scene);
  });
  useAndroidDisableBackButton();

  useEffect(() => {
    if (stored) {
      // A device may have several actions: three actions for two devices give two ids, and so two
      // rows.
      const ids = new Set(stored.actions.map(({ device_id = "" }) => device_id));
      scenesStore.setPendingScene(stored);
      // Ids whose device isn't found are left out. The list has to be set before everything in it
      // is chosen in the next step.
      scenesStore.setListPendingSceneDevice([...ids].flatMap((id) => devicesStore.getDeviceById(id) ?? []));
      scenesStore.selectAllDevice();
    }
    scenesStore.setDeviceSettingsInitialised(true);
    // Returned, not called: React runs it on unmount, or before the effect runs again.
    return scenesStore.clearEditing;
  }, [devicesStore, scenesStore, stored]);

  const { isSaving, save: update } = useSaving(async () => {
    if (!stored) return;
    // Taken before the first wait, so the update sends the scene as it was when the user tapped.
    const edited = scenesStore.sceneOfChosenDevices;
    try {
      // The change is given as a function of the newest scene, so the user's edits, found by
      // comparing `stored` with `edited`, can be applied to what the scene has become meanwhile.
      const isUpdated = await inPatience(
        scenesStore.updateScene(editingSceneId, (newest) => withOwnSceneChange(newest, stored, edited)),
      );
      // The answer may come when another page is on top; going back then would close that one.
      if (isUpdated && navigation.isFocused()) navigation.goBack();
    } catch (error) {
      log.error("Failed to update scene: ", error);
      // A scene that is gone can't be saved by trying again, so the page closes. After other
      // errors it stays open with the edits still pending.
      if (error instanceof GoneError && navigation.isFocused()) navigation.goBack();
    }
  });

  const { pendingScene, selectedDevices } = scenesStore;
  // A scene with two devices of which one has no state can't be saved, nor can one without devices
  // or without a difference from the stored scene.
  const canUpdate =
    !isSaving &&
    stored !== undefined &&
    selectedDevices.length > 0 &&
    scenesStore.isEachDeviceSet &&
    !compareStructural(contentOf(stored), contentOf(pendingScene));

  const wayBack = useWayToList("Scenes", isSaving);

  // Given to the settings page, which can call it to take its device out. At first only the choice
  // changes and the actions stay, so that an undo finds the device's states still there.
  const removeDevice = ({ vornixDeviceId, name = "" }: DeviceRecord) => {
    // Hiding and restoring are the same switch, so they have to alternate: hiding twice would
    // bring the device back.
    const toggle = () => scenesStore.changePendingSceneDeviceById(vornixDeviceId);
    remove({
      failure: { messageTx: "common.errorDelete", values: { name } },
      subtitle: translate("rules.deviceRemoved", { deviceName: name }),
      preset: "secondary",
      hide: toggle,
      restore: toggle,
      onUndo: () => countTap(AnalyticsEvent.UNDO_DELETE_SCENE_TAP),
      carryOut: async () => {
        // Read when the removal is carried out, not when it was asked for, so a new name or state
        // set in between isn't overwritten.
        const { pendingScene: scene } = scenesStore;
        const actions = scene.actions.filter(({ device_id }) => device_id !== vornixDeviceId);
        scenesStore.setPendingScene({ ...scene, actions });
      },
    });
  };

  const rename = () => {
    countTap(AnalyticsEvent.EDIT_NAME_SCENE_TAP);
    navigation.navigate("sceneEditName", { editingScene: true });
  };

  const deleteScene = () => {
    countTap(AnalyticsEvent.DELETE_SCENE_TAP);
    // Leaves first; the deletion itself is up to the callback from the route parameters.
    navigation.goBack();
    onDeleteScene();
  };

  return (
    <Screen
      header={
        <BackHeader
          headerTx="scenesEditDetails.sceneDetails"
          leftIcon="cancel"
          {...wayBack}
          rightButtons={[
            { tx: "scenesEditDetails.update", disabled: !canUpdate, onPress: () => void update() },
          ]}
        />
      }
      preset="scroll"
      testID="scenesEditDetails"
    >
      {isSaving ? (
        <LoadingIndicator size="small" />
      ) : (
        <View style={styles.content}>
          <RuleCard>
            <CardHeading tx="scene.name" />
            <CardLine
              button={{ tx: "scenesEditDetails.edit", onPress: rename, testID: "device_item_text_button" }}
              text={pendingScene.name}
            />
          </RuleCard>
          <SceneDevices
            isChoiceLocked={undoMessage !== null}
            onAddOrRemove={() => {
              scenesStore.synchronizeExistingDeviceActions();
              navigation.navigate("scenesEditDevice");
            }}
            onSetState={(vornixDeviceId) =>
              navigation.navigate("deviceScenesSettings", {
                vornixDeviceId,
                isSceneAction: true,
                isEditing: true,
                onDeviceRemoved: removeDevice,
              })
            }
            titleTx="contentCard.content"
          />
          <Button
            onPress={deleteScene}
            preset="dangerInverse"
            testID="scenesEditDetails_deleteScene"
            tx="scenesEditDetails.delete"
          />
        </View>
      )}
      {undoMessage}
    </Screen>
  );
});
