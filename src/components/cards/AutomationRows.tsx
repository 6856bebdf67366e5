/*
 * Draws the rows inside the automation cards and the "and" between them. `WhenItem` and
 * `ActionItem` decide from their props whether an entry is set, choose words and colours
 * accordingly and leave the layout to `Row`. What they show when nothing is set invites the user
 * to fill the place, and the link calls `onChange` in either case.
 */
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Text, type TextProps } from "../text/Text";
import { CardLink, type CardLinkProps } from "./CardLink";

/**
 * All are optional, since a row without any of them is the placeholder.
 */
interface EntryProps {
  icon?: IconName;
  onChange?: (event: GestureResponderEvent) => void;
  testID?: string;
}

export interface WhenItemProps extends EntryProps {
  /** The trigger in words. */
  date?: string;
}

export interface ActionItemProps extends EntryProps {
  /** The action in words. */
  event?: string;
}

const styles = StyleSheet.create({
  row: { width: "100%", flexDirection: "row", alignItems: "center" },
  text: { flex: 1 },
  separator: { width: "100%", flexDirection: "row", alignItems: "center", justifyContent: "center" },
  capitals: { textTransform: "uppercase" },
});

/**
 * `text` carries either finished words or a translation key, so that `Row` needn't know whether
 * the entry is set.
 */
interface RowProps {
  icon: IconName | undefined;
  iconColor: string;
  text: Pick<TextProps, "text" | "tx">;
  textColor: string;
  link: CardLinkProps;
}

/**
 * The text takes the free width and so pushes the link to the far edge. Without an icon the row
 * shows "addItem".
 */
function Row({ icon, iconColor, text, textColor, link }: RowProps) {
  const { iconSizes, spacing } = useTheme();
  return (
    <View style={[styles.row, { paddingVertical: spacing.sizes[4] }]}>
      <Icon name={icon ?? "addItem"} size={iconSizes.sizes[2]} color={iconColor} />
      <Text
        version={2}
        {...text}
        style={[
          styles.text,
          { color: textColor, marginLeft: spacing.sizes[5], marginRight: spacing.sizes[2] },
        ]}
      />
      <CardLink {...link} />
    </View>
  );
}

/** A trigger, or the place for one. */
export function WhenItem({ icon, date, onChange, testID }: WhenItemProps) {
  const { cm } = useTheme();
  // It takes both. With a date but no icon the row reads as unset and the date isn't shown; with
  // an icon but no date the icon stays, in the muted colour, beside the placeholder text.
  const isSet = Boolean(icon && date);
  const color = isSet ? cm.onsurface : cm.onsurfacevariant;
  return (
    <Row
      icon={icon}
      iconColor={color}
      text={isSet ? { text: date } : { tx: "cards.addAnotherTime" }}
      textColor={color}
      link={{
        tx: isSet ? "cards.edit" : "cards.set",
        onPress: onChange,
        testID: `${testID || "card_automation"}_when_item_onchange_button`,
      }}
    />
  );
}

/** An action, or the place for one. */
export function ActionItem({ icon, event, onChange, testID }: ActionItemProps) {
  // Here `event` alone decides: an event without an icon shows its words beside "addItem" in the
  // full colour. The words stay muted and the link stays "cards.set" whether or not the action is
  // set, unlike in `WhenItem`.
  const { cm } = useTheme();
  return (
    <Row
      icon={icon}
      iconColor={event ? cm.onsurface : cm.onsurfacevariant}
      text={event ? { text: event } : { tx: "cards.selectAnEvent" }}
      textColor={cm.onsurfacevariant}
      link={{
        tx: "cards.set",
        onPress: onChange,
        testID: `${testID || "card_automation"}_action_item_onchange_button`,
      }}
    />
  );
}

/** Shows a chevron when there are options, none of them included. */
export function AndSeparator({ options }: { options?: readonly unknown[] }) {
  // An empty list is truthy, so `[]` brings the chevron and only leaving `options` out hides it.
  // The chevron is a bare icon with no press handler.
  const { cm, iconSizes } = useTheme();
  return (
    <View style={styles.separator}>
      <Text version={2} tx="cards.and" style={styles.capitals} />
      {options && <Icon name="chevronDown" size={iconSizes.sizes[2]} color={cm.onsurfacevariant} />}
    </View>
  );
}
