/*
 * Draws a scene as a card with a title and one row per device, and also the card that leads to
 * editing the devices. `ScenesCard` turns each device into a `SceneItem`, or shows one
 * `EmptySceneItem` while the list is empty. Both items are built on `Row`, which sets icon, texts
 * and link side by side. The two cards share their container style through `commonScenesStyles`.
 */
import type { ReactNode } from "react";
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from "react-native";
import type { IconName } from "@/content/icons";
import { type AppTheme, useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { Text, type TextProps } from "../text/Text";
import { CardLink, type CardLinkProps } from "./CardLink";
import { cardSurface } from "./surface";

type Press = (event: GestureResponderEvent) => void;

/** A device of a scene. */
export interface SceneItemProps {
  name?: string;
  type?: string;
  subType?: string;
  /**
   * The link is drawn without a handler as well.
   */
  onEdit?: Press;
  /**
   * Comes from the device's own entry, not from the card. Devices without one all get
   * `card_scenes_scene_item_button`, so give them different ids where their buttons must be told
   * apart.
   */
  testID?: string;
}

export interface ScenesCardProps {
  title?: string;
  devices?: readonly SceneItemProps[];
  /**
   * Without it, the title has no link beside it.
   */
  onRename?: Press;
  /**
   * Reached through the empty row, thus only while there are no devices.
   */
  onAddDevice?: Press;
  testID?: string;
}

export interface EmptySceneItemProps {
  onAddDevice?: Press;
  /**
   * A translation key, not the text itself.
   */
  emptyText?: TextProps["tx"];
  testID?: string;
}

export interface EditScenesCardProps {
  onEdit?: Press;
}

const styles = StyleSheet.create({
  row: { width: "100%", flexDirection: "row", alignItems: "flex-start" },
  texts: { flex: 1 },
  title: { flexShrink: 1 },
  editCard: { flexDirection: "row", alignItems: "center", gap: 8 },
});

const baseOf = (testID: string | undefined) => testID || "card_scenes";

/**
 * A function and not a static sheet, because its colours and measures depend on the current theme.
 * `ScenesCard` uses the container and the title, `EditScenesCard` just the container.
 */
export function commonScenesStyles(theme: AppTheme) {
  return {
    cardContainer: {
      ...cardSurface(theme),
      width: "100%",
      justifyContent: "space-between",
    } satisfies ViewStyle,
    titleContainer: {
      width: "100%",
      flexDirection: "row",
      justifyContent: "space-between",
      columnGap: 8,
      marginBottom: theme.iconSizes.sizes[2],
    } satisfies ViewStyle,
    renameText: { color: theme.cm.primary.surface },
  };
}

/**
 * The text column takes all the width between icon and link, which keeps the links aligned at the
 * end of the rows. Its left margin equals the icon's side: with an icon of 24, the texts start 48
 * from the row's edge.
 */
function Row({ icon, link, children }: { icon: IconName; link: CardLinkProps; children: ReactNode }) {
  const { cm, iconSizes, spacing } = useTheme();
  const side = iconSizes.sizes[2];
  return (
    <View style={[styles.row, { marginBottom: spacing.sizes[5] }]}>
      <Icon name={icon} size={side} color={cm.onsurface} />
      <View style={[styles.texts, { marginLeft: side, marginRight: spacing.sizes[2] }]}>{children}</View>
      <CardLink {...link} />
    </View>
  );
}

export function SceneItem({ name, type, subType, onEdit, testID }: SceneItemProps) {
  const { cm } = useTheme();
  return (
    <Row
      icon="devicesStatusLightsLightbulbOn"
      link={{ tx: "cards.edit", onPress: onEdit, testID: `${baseOf(testID)}_scene_item_button` }}
    >
      <Text version={2} preset="button" text={name} />
      <Text version={2} text={type} />
      <Text version={2} text={subType} style={{ color: cm.onsurfacevariant }} />
    </Row>
  );
}

/** The place for a device. */
export function EmptySceneItem(props: EmptySceneItemProps) {
  // The default speaks of another device; `ScenesCard` replaces it with the text for the first
  // one.
  const { onAddDevice, emptyText = "cards.addAnotherDevice", testID } = props;
  const { cm } = useTheme();
  return (
    <Row
      icon="addItem"
      link={{ tx: "cards.add", onPress: onAddDevice, testID: `${baseOf(testID)}_empty_scene_item_button` }}
    >
      <Text version={2} tx={emptyText} style={{ color: cm.onsurfacevariant }} />
    </Row>
  );
}

/** A scene's devices, or the invitation to add the first. */
export function ScenesCard({ title, devices = [], onRename, onAddDevice, testID }: ScenesCardProps) {
  // `devices` falls back to an empty list, so a missing list and an empty one look the same.
  const { cardContainer, titleContainer } = commonScenesStyles(useTheme());
  const base = baseOf(testID);
  return (
    <View style={cardContainer} testID={`${base}_main_container`}>
      <View style={titleContainer} testID={`${base}_title_container`}>
        <Text version={2} preset="headSection" text={title} style={styles.title} />
        {onRename && <CardLink tx="cards.rename" onPress={onRename} testID={`${base}_rename_button`} />}
      </View>
      {devices.length > 0 ? (
        // biome-ignore lint/suspicious/noArrayIndexKey: two devices may have the same name.
        devices.map((device, index) => <SceneItem key={index} {...device} />)
      ) : (
        <EmptySceneItem emptyText="cards.addFirstDevice" onAddDevice={onAddDevice} />
      )}
    </View>
  );
}

/**
 * The whole card is one touchable. `editCard` comes after the container style and turns its column
 * into a row, while the container's `space-between` still holds and puts the icon at the far end.
 * An `activeOpacity` of 1 means the card doesn't fade when pressed.
 */
export function EditScenesCard({ onEdit }: EditScenesCardProps) {
  const theme = useTheme();
  return (
    <Touchable
      activeOpacity={1}
      onPress={onEdit}
      style={[commonScenesStyles(theme).cardContainer, styles.editCard]}
      testID="editScenesCard_onEditButton"
    >
      <Text version={2} preset="button" tx="cards.addOrRemoveDevices" style={styles.title} />
      <Icon name="edit" size={theme.iconSizes.sizes[2]} color={theme.cm.onsurface} />
    </Touchable>
  );
}
