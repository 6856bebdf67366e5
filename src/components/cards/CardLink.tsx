/*
 * Draws a translated word in the primary colour and makes it pressable. The touch area reaches 11
 * points beyond the word, and the remaining props go to the touchable unchanged.
 */
import type { GestureResponderEvent } from "react-native";
import { useTheme } from "@/content/theme";
import { Touchable, type TouchableProps } from "../pressable/Touchable";
import { Text, type TextProps } from "../text/Text";

export interface CardLinkProps extends Pick<TouchableProps, "accessibilityLabel" | "disabled"> {
  tx: TextProps["tx"];
  onPress?: (event: GestureResponderEvent) => void;
  testID?: string;
}

/** A word on a card that can be pressed. */
export function CardLink({ tx, ...touch }: CardLinkProps) {
  const { cm } = useTheme();
  return (
    <Touchable hitSlop={11} {...touch}>
      <Text version={2} preset="button" tx={tx} style={{ color: cm.primary.surface }} />
    </Touchable>
  );
}
