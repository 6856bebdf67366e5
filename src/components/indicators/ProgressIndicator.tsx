/*
 * Draws a horizontal bar whose filled share shows where a value lies between two bounds. The same
 * share, rounded and on a fixed scale of 0 to 100, goes to screen readers, whatever units the
 * caller counts in.
 */
import { StyleSheet, View } from "react-native";
import { clamp } from "@/common/clamp";
import { useTheme } from "@/content/theme";

export interface ProgressIndicatorProps {
  value: number;
  min?: number;
  max: number;
  /** The filled part. */
  color?: string;
  backgroundColor?: string;
  progressRounded?: boolean;
  /** What is under way. */
  accessibilityLabel?: string;
}

const RADIUS = 2;
const styles = StyleSheet.create({
  track: { width: "100%", borderRadius: RADIUS, overflow: "hidden" },
  fill: { height: "100%" },
  rounded: { borderRadius: RADIUS },
});

export function ProgressIndicator({
  value,
  min = 0,
  max,
  color,
  backgroundColor,
  progressRounded = false,
  accessibilityLabel,
}: ProgressIndicatorProps) {
  const { cm, spacing } = useTheme();
  // Measured from min, not from zero: 30 between 20 and 40 gives 10 * 100 / 20, so 50. When min
  // equals max the divisor becomes 1, since 0 / 0 would be NaN and no usable width.
  const percent = ((clamp(value, min, max) - min) * 100) / (max - min || 1);
  return (
    <View
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="progressbar"
      aria-valuemax={100}
      aria-valuemin={0}
      aria-valuenow={Math.round(percent)}
      style={[
        styles.track,
        { height: spacing.sizes[1], backgroundColor: backgroundColor ?? cm.surfacecontainerlow },
      ]}
    >
      <View
        style={[
          styles.fill,
          { width: `${percent}%`, backgroundColor: color ?? cm.onsurface },
          progressRounded && styles.rounded,
        ]}
        testID="progress_indicator"
      />
    </View>
  );
}
