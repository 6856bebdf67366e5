/*
 * Draws a section title with an optional icon button at the end, in two looks. Both exported
 * headers only choose a kind and an icon and pass them to Header, which derives the text preset,
 * colours, growth and test id from the kind.
 */
import type { ReactNode } from "react";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { MAX_BAR_SCALE } from "../text/sideBySide";
import { Text } from "../text/Text";
import { IconButton } from "./RowAction";

export interface ListItemHeaderProps {
  title?: ReactNode;
  /** A button at the end. */
  rightItem?: {
    /**
     * Without it the button is still drawn, but IconButton makes screen readers and the keyboard
     * pass it over.
     */
    onPress?: (event: GestureResponderEvent) => void;
    testID?: string;
    accessibilityLabel?: string;
  };
}

export interface ListItemStandardHeaderProps extends ListItemHeaderProps {
  /** The icon of the button at the end. */
  leftIconName?: IconName;
}

interface HeaderProps extends ListItemHeaderProps {
  kind: "super" | "standard";
  iconName: IconName;
}

/**
 * The button is at least 44 high, and its margins of -10 above and below let that count as 24 in
 * the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", paddingHorizontal: 16, paddingVertical: 20 },
  fill: { flexGrow: 1 },
  title: { flex: 1 },
  // The button is higher than the title, and the header is no higher for it.
  action: { alignItems: "flex-end", marginVertical: -10 },
});

function Header({ kind, iconName, title, rightItem }: HeaderProps) {
  const { cm } = useTheme();
  const isSuper = kind === "super";
  // The same two colours, swapped: the super header has onsurface for the title and
  // onsurfacevariant for the icon, the standard one the reverse.
  const [color, iconColor] = isSuper
    ? [cm.onsurface, cm.onsurfacevariant]
    : [cm.onsurfacevariant, cm.onsurface];
  // With a testID of "lamps" the super header's button gets
  // "lamps_listItem_super_header_icon_actionable"; without one, the part from "listItem" on stands
  // alone.
  const id = `listItem_${kind}_header_icon_actionable`;
  return (
    <View style={[styles.row, isSuper && styles.fill]}>
      <Text
        accessibilityRole="header"
        version={2}
        preset={isSuper ? "headline3" : "headSection"}
        // Much larger, a long word would push the button out of the row.
        maxFontSizeMultiplier={MAX_BAR_SCALE}
        style={[styles.title, { color }]}
      >
        {title}
      </Text>
      {rightItem && (
        <IconButton
          accessibilityLabel={rightItem.accessibilityLabel}
          color={iconColor}
          name={iconName}
          onPress={rightItem.onPress}
          style={styles.action}
          testID={rightItem.testID ? `${rightItem.testID}_${id}` : id}
        />
      )}
    </View>
  );
}

export function ListItemSuperHeader(props: ListItemHeaderProps) {
  return <Header title={props.title} rightItem={props.rightItem} kind="super" iconName="add" />;
}

export function ListItemStandardHeader({ leftIconName = "add", ...props }: ListItemStandardHeaderProps) {
  return <Header title={props.title} rightItem={props.rightItem} kind="standard" iconName={leftIconName} />;
}
