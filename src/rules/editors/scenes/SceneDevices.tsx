/*
 * Draws a card with one row for each chosen device and a last row that leads to the choice of
 * devices. The choice and the pending actions come from scenesStore, names and types from
 * devicesStore, and as an observer the card redraws when they change. It changes nothing itself:
 * taps go to the callbacks, so that a new scene and a stored one can share it.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { ListItem, ListItemVariants } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { cloudText } from "@/core/cloudText";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { CardHeading, RuleCard } from "../../cards/RuleCard";
import { getDeviceActionDescription, getIconForDeviceType } from "../../logic/sceneActions";

interface SceneDevicesProps {
  titleTx: TranslationKey;
  /** Opens the states of a device; `isSet` tells whether the scene has any for it. */
  onSetState: (vornixDeviceId: string, isSet: boolean) => void;
  /**
   * Not reached by a tap on the last row's button while `isChoiceLocked` disables it.
   */
  onAddOrRemove: () => void;
  /** Keeps the choice of devices closed. */
  isChoiceLocked?: boolean;
}

// The rows have margins of their own.
const styles = StyleSheet.create({ rows: { marginHorizontal: -12 } });

/** The devices of the scene that is being made or changed, with what it does to each. */
export const SceneDevices = observer(function SceneDevices({
  titleTx,
  onSetState,
  onAddOrRemove,
  isChoiceLocked = false,
}: SceneDevicesProps) {
  const { cm, typography } = useTheme();
  const { devicesStore, scenesStore } = useStores();
  const { pendingScene, selectedDevices } = scenesStore;

  return (
    <RuleCard>
      <CardHeading tx={titleTx} />
      <View style={styles.rows}>
        {selectedDevices.map(({ vornixDeviceId = "" }, index) => {
          // A chosen device may have no record. The empty object then leaves the name undefined
          // and the type empty, and the row is still drawn.
          const { name, product_name, device_type = "" } = devicesStore.getDevice(vornixDeviceId)?.data ?? {};
          // Described from the pending actions, not the stored scene, so the row shows edits that
          // aren't saved yet.
          const states = getDeviceActionDescription(vornixDeviceId, device_type, pendingScene.actions);
          // Decides label, colour and button together: a device without states invites the user to
          // set one and offers "set", while one with two states lists both and offers "edit".
          const isSet = states.length > 0;
          return (
            <ListItem
              key={vornixDeviceId}
              labels={isSet ? states : [translate("scenesCreateEdit.deviceStates.setState")]}
              labelsStyle={{ color: isSet ? cm.onsurfacevariant : cm.emphasis.surface }}
              leftIconName={getIconForDeviceType(device_type)}
              rightItem={{
                type: "textButtonHighlighted",
                label: translate(
                  isSet ? "scenesCreateEdit.deviceStates.edit" : "scenesCreateEdit.deviceStates.set",
                ),
                // Passes on whether states existed when the row was drawn, so the caller needn't
                // work it out again.
                onPress: () => onSetState(vornixDeviceId, isSet),
              }}
              subtitle={product_name && cloudText(product_name)}
              testID={`sceneDevices_device_listItem_${index}`}
              title={name}
              titleStyle={typography.styles.semiBold}
              variant={ListItemVariants.BUTTON_DEEP}
              version={2}
            />
          );
        })}
        <ListItem
          titleTx="scenesCreateEdit.deviceStates.addOrRemove"
          leftIconName="topNavDevicesOutline"
          rightItem={{
            type: "textButtonHighlighted",
            disabled: isChoiceLocked,
            label: translate("scenesCreateEdit.deviceStates.edit"),
            onPress: onAddOrRemove,
          }}
          separators={false}
          testID="sceneDevices_addOrRemove"
          variant={ListItemVariants.BUTTON_DEEP}
          version={2}
        />
      </View>
    </RuleCard>
  );
});
