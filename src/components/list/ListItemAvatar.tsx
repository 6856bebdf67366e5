/*
 * Draws a row for a person: an avatar, the name above a subtitle, and an icon at the end. The
 * properties that are not drawn here, such as `onPress` and the separators, go to `Row` unchanged.
 */
import { StyleSheet, View } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Avatar, type AvatarProps } from "../marks/Avatar";
import type { TouchableProps } from "../pressable/Touchable";
import { Row } from "./Row";
import { Line } from "./RowTexts";
import type { SeparatorProps, SubtitleProps } from "./rowProps";
import { LIST_DEFAULT_HEIGHT } from "./variants";

export interface ListItemAvatarProps
  extends SubtitleProps,
    SeparatorProps,
    Omit<TouchableProps, "style" | "children"> {
  /**
   * Serves twice, for the avatar and for the first line of text.
   */
  fullName?: string;
  avatarUrl?: AvatarProps["avatarUrl"];
  /**
   * Names an icon and nothing more, so the icon has no press of its own. Without a name,
   * `chevronRight` is drawn.
   */
  rightItem?: { iconName?: IconName };
}

const styles = StyleSheet.create({
  body: {
    minHeight: LIST_DEFAULT_HEIGHT,
    alignItems: "center",
    gap: 12,
    paddingHorizontal: 12,
    paddingVertical: 16,
  },
  texts: { flex: 1 },
});

export function ListItemAvatar(props: ListItemAvatarProps) {
  const { cm, iconSizes } = useTheme();
  const { fullName = "", avatarUrl, subtitle, subtitleTx, rightItem, ...row } = props;
  return (
    <Row {...row} bodyStyle={styles.body}>
      <Avatar name={fullName} avatarUrl={avatarUrl} />
      <View style={styles.texts}>
        <Line text={fullName} testID="listItem_username" />
        <Line tx={subtitleTx} text={subtitle} testID="listItem_subtitle" />
      </View>
      <Icon name={rightItem?.iconName ?? "chevronRight"} size={iconSizes.sizes[2]} color={cm.onsurface} />
    </Row>
  );
}
