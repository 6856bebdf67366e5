import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { PressArea } from "../pressable/PressArea";
import type { TouchableProps } from "../pressable/Touchable";
import type { SeparatorProps, TitleProps } from "./rowProps";

export interface RowProps extends Omit<TouchableProps, "style" | "children">, SeparatorProps {
  /** The style of what takes the presses. */
  bodyStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
  /** What is pressed by itself: beside the body, not in it, so that screen readers reach both. */
  action?: ReactNode;
}

const styles = StyleSheet.create({
  frame: { flexDirection: "row" },
  body: { flex: 1, flexDirection: "row" },
});

export function useSeparator(isDrawn: boolean): ViewStyle | undefined {
  const { cm } = useTheme();
  return isDrawn ? { borderBottomWidth: 1, borderBottomColor: cm.outlinevariant } : undefined;
}

/** The frame of every row of the second generation. */
export function Row({ separators = true, style, bodyStyle, children, action, ...touch }: RowProps) {
  const line = useSeparator(separators);
  return (
    <View style={[styles.frame, line, style]}>
      <PressArea activeOpacity={0.7} {...touch} style={[styles.body, bodyStyle]}>
        {children}
      </PressArea>
      {action}
    </View>
  );
}

/** The name by which a screen reader tells a row's control. */
export function spokenTitle({ title, titleTx, titleTxOptions = {} }: TitleProps): string | undefined {
  const text = titleTx ? translate(titleTx, titleTxOptions) : title;
  return typeof text === "string" ? text : undefined;
}
