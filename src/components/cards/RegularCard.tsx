/*
 * Draws a full-width row with an optional icon, up to three lines of text and an optional button
 * at the end. The texts decide the row's minimum height, and `onPress` decides whether there is a
 * button. The surface comes from the theme and is shared with the other cards.
 */
import type { ReactNode } from "react";
import { type GestureResponderEvent, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { Icon } from "../icon/Icon";
import { Touchable } from "../pressable/Touchable";
import { Text } from "../text/Text";
import { cardSurface } from "./surface";

export interface RegularCardProps {
  primaryText?: string;
  secondaryText?: string;
  tertiaryText?: string;
  icon?: ReactNode;
  /** Draws a button at the end, which alone can be pressed. */
  onPress?: (event: GestureResponderEvent) => void;
  /** What the button shows in the place of its chevron. */
  onPressIcon?: ReactNode;
  testID?: string;
}

/**
 * The start and its texts may shrink, so a long text gives way to the button instead of pushing it
 * out of the row.
 */
const styles = StyleSheet.create({
  card: {
    width: "100%",
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 8,
  },
  start: { flexDirection: "row", alignItems: "center", flexShrink: 1 },
  texts: { flexShrink: 1 },
});

/**
 * The third line is tested first: with it the card is 112 high, even if the second is missing.
 * With just the second it is 92, with neither 72. Empty texts count as missing, in step with what
 * is rendered below.
 */
function heightFor({ secondaryText, tertiaryText }: RegularCardProps): number {
  if (tertiaryText) return 112;
  return secondaryText ? 92 : 72;
}

/** Up to three lines beside an icon. */
export function RegularCard(props: RegularCardProps) {
  const theme = useTheme();
  const { cm, iconSizes, spacing } = theme;
  const { primaryText, secondaryText, tertiaryText, icon, onPress, testID } = props;
  const idOf = (part: string) => `${testID || "card_regular"}_${part}`;
  // The height is a minimum, so wrapped or enlarged text can still stretch the card. The button
  // borrows `primaryText` as its label, because a chevron has no words to read out. A null
  // `onPressIcon` gives the chevron too.
  return (
    <View
      style={[cardSurface(theme), styles.card, { minHeight: heightFor(props) }]}
      testID={idOf("main_container")}
    >
      <View style={styles.start} testID={idOf("left_items_container")}>
        {icon && (
          <View style={{ marginRight: spacing.sizes[5] }} testID={idOf("icon_container")}>
            {icon}
          </View>
        )}
        <View style={styles.texts} testID={idOf("text_container")}>
          <Text version={2} preset="button" text={primaryText} />
          {secondaryText ? <Text version={2} text={secondaryText} /> : null}
          {tertiaryText ? (
            <Text version={2} text={tertiaryText} style={{ color: cm.onsurfacevariant }} />
          ) : null}
        </View>
      </View>
      {onPress && (
        <Touchable
          activeOpacity={0.2}
          hitSlop={10}
          onPress={onPress}
          testID={idOf("button_container")}
          accessibilityLabel={primaryText}
        >
          {props.onPressIcon ?? <Icon name="chevronRight" size={iconSizes.sizes[2]} color={cm.onsurface} />}
        </Touchable>
      )}
    </View>
  );
}
