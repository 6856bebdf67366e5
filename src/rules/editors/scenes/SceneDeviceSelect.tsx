/*
 * Shows a list of devices with checkboxes, headed by a count and a box that chooses all or none.
 * The rows and the choice live in scenesStore, so the page around this list reads the result from
 * there and gets no callback. While the list is mounted, a MobX reaction refills the rows whenever
 * the devices or their fitness for scenes change. Ticking a row or the box at the top goes
 * straight to the store.
 */
import { reaction } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { FlatList, StyleSheet, View } from "react-native";
import { Checkbox, ListItem, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { getIconForDeviceType } from "../../logic/sceneActions";
import { canJoinScenes } from "../../logic/sceneSettings";
import { iconColumn } from "../ChoiceRow";
import { EditorHeading } from "../EditorHeading";

interface SceneDeviceSelectProps {
  /** The scene exists already. */
  isEditing?: boolean;
}

const styles = StyleSheet.create({
  count: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  // Right above the boxes of the rows.
  all: { width: 60, height: 44, paddingLeft: 4 },
});

/** The household's devices, of which the user chooses those of a scene. */
export const SceneDeviceSelect = observer(function SceneDeviceSelect({
  isEditing = false,
}: SceneDeviceSelectProps) {
  const { cm, spacing } = useTheme();
  const { devicesStore, scenesStore } = useStores();
  const { listPendingSceneDevice: rows, selectedDevices } = scenesStore;

  // The effect returns the reaction's disposer, so the rows stop following the devices on unmount.
  // It fires at once to fill the list for the first time.
  useEffect(
    () =>
      reaction(
        () => devicesStore.devices.filter(canJoinScenes),
        (candidates) => {
          // Read in the reaction's second function, which MobX doesn't track, so ticking a device
          // doesn't rebuild the list.
          const chosen = scenesStore.selectedDevices.map(({ vornixDeviceId }) => vornixDeviceId);
          // A device already chosen stays listed even if it can't join scenes now, or the user
          // could not untick it. With A and B fit and C chosen but unfit, the rows are A, B and C,
          // in the order of devicesStore. A chosen device that has left devicesStore gets no row.
          scenesStore.setListPendingSceneDevice(
            devicesStore.devices.filter(
              (device) => candidates.includes(device) || chosen.includes(device.id),
            ),
          );
        },
        { fireImmediately: true },
      ),
    [devicesStore, scenesStore],
  );

  // With 2 of 5 chosen the top box is indeterminate and a tap chooses all; with 5 of 5 it is
  // ticked and a tap clears the choice. With no rows 0 equals 0, which counts as all chosen, yet
  // the box stays empty because its value needs at least one device.
  const isAllChosen = selectedDevices.length === rows.length;
  // Also read out as the label of the top box, which has no text of its own.
  const count = translate("scenesCreateEdit.scenesDeviceSelect.selectionStat", {
    selectedDevice: selectedDevices.length,
    totalDevice: rows.length,
  });

  return (
    <FlatList
      contentContainerStyle={{ paddingHorizontal: spacing.sizes[4], paddingBottom: spacing.sizes[5] }}
      data={rows}
      keyExtractor={({ vornixDeviceId }) => vornixDeviceId}
      ListFooterComponent={
        <Text
          preset="bodySmall"
          style={{ color: cm.onsurfacevariant, marginTop: spacing.sizes[4] }}
          testID="sceneDeviceSelection_extraInformation_text"
          tx="scenesCreateEdit.scenesDeviceSelect.extraInformation"
          version={2}
        />
      }
      ListHeaderComponent={
        <>
          <EditorHeading
            subtitleTx={
              isEditing
                ? "scenesCreateEdit.scenesDeviceSelect.editingSectionSubTitle"
                : "scenesCreateEdit.scenesDeviceSelect.sectionSubTitle"
            }
            subtitleTxOptions={{ sceneName: scenesStore.pendingScene.name ?? "" }}
            testID="sceneDeviceSelection"
            titleTx={
              rows.length > 1
                ? "scenesCreateEdit.scenesDeviceSelect.sectionTitle.plural"
                : "scenesCreateEdit.scenesDeviceSelect.sectionTitle.single"
            }
          />
          <View style={styles.count}>
            <Text preset="sectionTitle" text={count} version={2} />
            <View style={styles.all}>
              <Checkbox
                accent={isAllChosen ? undefined : cm.onsurfacevariant}
                accessibilityLabel={count}
                indeterminate={selectedDevices.length > 0 && !isAllChosen}
                isFullWidth
                onToggle={isAllChosen ? scenesStore.resetPendingSceneDevices : scenesStore.selectAllDevice}
                testID="checkbox_indeterminate"
                value={selectedDevices.length > 0}
                version={2}
              />
            </View>
          </View>
        </>
      }
      renderItem={({ item: row }) => {
        // Looked up for each row, since the row gives only the id and whether it is chosen.
        // Without a record the row has no title and its icon is that of an empty type.
        const data = devicesStore.getDevice(row.vornixDeviceId)?.data;
        // Shared by the row and its checkbox, so a tap on either does the same.
        const toggle = () => scenesStore.selectPendingSceneDevice(row);
        return (
          <ListItem
            leftContentStyle={iconColumn}
            leftIconName={getIconForDeviceType(data?.device_type ?? "")}
            onPress={toggle}
            rightItem={{ type: "checkbox", value: row.isChosen, onToggle: toggle }}
            testID={`scenesCreateEdit.scenesDeviceSelect.deviceItem.${data?.deviceId}`}
            title={data?.name}
            version={2}
          />
        );
      }}
      showsVerticalScrollIndicator={false}
    />
  );
});
