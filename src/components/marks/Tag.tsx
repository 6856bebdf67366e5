import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { type AppTheme, useTheme } from "@/content/theme";
import { StringUtils } from "@/core/strings";
import { Text, type TextProps } from "../text/Text";

export const Status = { LIVE: "Live", REC: "Rec", GENERIC: "Generic" } as const;
export type Status = (typeof Status)[keyof typeof Status];

export interface TagProps {
  /** "camera" or "all", in any case. */
  deviceType?: string;
  status?: Status | Uppercase<Status>;
  text?: string;
  tx?: TextProps["tx"];
  /** Count where device type and status have no colours of their own. */
  backgroundColor?: string;
  textColor?: string;
  /** Of chip and text. A text colour in it wins over all others. */
  style?: StyleProp<TextStyle>;
}

const styles = StyleSheet.create({
  row: { flexDirection: "row" },
  chip: { height: 32, alignItems: "center", justifyContent: "center", borderRadius: 4, paddingHorizontal: 8 },
});

/** What of a style belongs to the text itself; the rest is the chip's. */
const STYLES_TEXT = /^(color|font|text|letterSpacing|lineHeight)/;

function keyedColors({ cm }: AppTheme, deviceType: string, status: string) {
  const colors: Readonly<Record<string, { surface: string; onsurface: string }>> = {
    cameraRec: cm.error,
    cameraLive: cm.primary,
    allGeneric: cm.scrim,
  };
  const key = deviceType.toLowerCase() + StringUtils.properCase(status);
  return Object.hasOwn(colors, key) ? colors[key] : undefined;
}

/** A coloured chip that names a state. */
export function Tag({
  deviceType,
  status = Status.GENERIC,
  text,
  tx,
  backgroundColor,
  textColor,
  style,
}: TagProps) {
  const theme = useTheme();
  const keyed = deviceType ? keyedColors(theme, deviceType, status) : undefined;
  const fill = keyed?.surface ?? backgroundColor;
  const given = Object.entries(StyleSheet.flatten(style) ?? {});
  const textStyle = Object.fromEntries(given.filter(([name]) => STYLES_TEXT.test(name)));
  const box = Object.fromEntries(given.filter(([name]) => !STYLES_TEXT.test(name)));
  return (
    <View style={styles.row}>
      <View style={[styles.chip, box, fill !== undefined && { backgroundColor: fill }]}>
        <Text
          version={2}
          preset={status === Status.GENERIC ? "status" : "button"}
          text={text ?? status.toUpperCase()}
          tx={tx}
          style={[{ color: keyed?.onsurface ?? textColor }, textStyle]}
        />
      </View>
    </View>
  );
}
