/*
 * Draws a row of colours in a box of fixed height, either as separate blocks or as one SVG
 * gradient. ColorIndicator picks the height and hands the same colours to one of the two strips,
 * which fill the box and can also be used without it. Neither keeps state, so a change of colours
 * simply draws anew.
 */
import { StyleSheet, View } from "react-native";
import Svg, { Defs, Rect } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { useGradientId } from "@/platform/gradientId";
import { StripGradient } from "./StripGradient";

type Colors = readonly (string | undefined)[];

export interface ColorIndicatorProps {
  colors?: Colors;
  variant?: "segments" | "gradient";
  size?: "large" | "small";
}

const styles = StyleSheet.create({
  box: { width: "100%" },
  segments: { flex: 1, flexDirection: "row" },
  segment: { flex: 1 },
});

/** A strip of colours: in blocks, or running into each other. */
export function ColorIndicator({ colors = [], variant = "segments", size = "large" }: ColorIndicatorProps) {
  return (
    <View style={[styles.box, { height: size === "small" ? 4 : 40 }]} testID="light_indicator_item">
      {variant === "segments" && <SegmentsStrip colors={colors} />}
      {variant === "gradient" && <GradientStrip colors={colors} />}
    </View>
  );
}

export function SegmentsStrip({ colors }: { colors: Colors }) {
  // Blocks share the width equally, and one without a colour takes the outline colour instead of
  // leaving a hole.
  const { cm } = useTheme();
  return (
    <View style={styles.segments}>
      {colors.map((color, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: a segment is its place.
          key={index}
          style={[styles.segment, { backgroundColor: color || cm.outlinevariant }]}
        />
      ))}
    </View>
  );
}

export function GradientStrip({ colors }: { colors: Colors }) {
  // The definition and the fill below must use this same id, or the rectangle doesn't find its
  // gradient.
  const id = useGradientId("smart_led_strip_gradient");
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <StripGradient colors={colors} id={id} />
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
