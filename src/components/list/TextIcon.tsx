/*
 * Draws a single glyph of an icon font as text, centred in a box. The glyph comes from `charCode`
 * or, failing that, from a name looked up in the preset table. The name type is derived from that
 * table, so a new entry there extends the type and the lookup together.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { useTheme } from "@/content/theme";
import { unspoken } from "@/platform/unspoken";
import { Text, type TextProps } from "../text/Text";

const presets = {
  "arrow-right": 0xf105,
  moon: 0xf186,
  sun: 0xf185,
  leaf: 0xf06c,
  plane: 0xf072,
  pen: 0xf304,
  "arrow-down": 0xf107,
} as const;

export type TextIconName = keyof typeof presets;

/**
 * Own keys only: a name such as "toString" would pass a plain `in` check, as it is inherited.
 */
const isTextIconName = (name: string | undefined): name is TextIconName =>
  name !== undefined && Object.hasOwn(presets, name);

/** Code points of the icon font, by name. */
export function getPresets(): typeof presets {
  return presets;
}

/**
 * Throws for undefined too, so a `TextIcon` with neither `charCode` nor `name` fails while
 * rendering. A `charCode` of 0 counts as not given.
 */
export function getPreset(name: string | undefined): string {
  if (!isTextIconName(name)) throw new Error(`No text icon preset found for name '${name}'`);
  return String.fromCodePoint(presets[name]);
}

export interface TextIconProps extends Omit<TextProps, "text" | "tx" | "txOptions" | "children" | "style"> {
  name?: TextIconName;
  /** A code point of the icon font; wins over `name`. */
  charCode?: number;
  style?: StyleProp<ViewStyle>;
}

const styles = StyleSheet.create({
  box: { alignItems: "center", justifyContent: "center" },
  glyph: { fontSize: 24, fontFamily: "FontAwesome" },
});

/** One character of the icon font. */
export function TextIcon({ name, charCode, style, ...rest }: TextIconProps) {
  const { cm } = useTheme();
  return (
    <View {...unspoken} style={[styles.box, style]}>
      <Text
        {...rest}
        text={charCode ? String.fromCodePoint(charCode) : getPreset(name)}
        style={[styles.glyph, { color: cm.onsurface }]}
      />
    </View>
  );
}
