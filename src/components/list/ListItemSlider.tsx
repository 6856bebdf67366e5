/*
 * Shows a title and the current number above a slider. Each change goes into state, which redraws
 * number and slider, and then to the owner. On Android only the line of texts is padded at the
 * sides, elsewhere the whole row is.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { VornixPlatform } from "@/core/platform";
import { Slider } from "../pickers/Slider";
import { Text } from "../text/Text";
import { useSeparator } from "./Row";

export interface ListItemSliderProps {
  title?: string;
  minRange?: number;
  maxRange?: number;
  /** The value at first; from then on the row keeps its own. */
  initialValue?: number;
  step?: number;
  onSliderValueChange?: (value: number) => void;
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", justifyContent: "space-between", gap: 8 },
  title: { flexShrink: 1 },
});

export function ListItemSlider(props: ListItemSliderProps) {
  // Without an initialValue the slider starts at minRange, so a range from 10 to 50 starts at 10.
  // A given value is neither clamped to the range nor rounded to the step here.
  const { title, minRange = 0, maxRange = 100, initialValue = minRange, step = 1 } = props;
  const { spacing } = useTheme();
  // Since minRange serves only as the first value, changing it later leaves the number in state as
  // it was.
  const [value, setValue] = useState(initialValue);
  // Android's slider keeps space free at its ends by itself.
  const [around, within] = VornixPlatform.isAndroid ? [0, spacing.sizes[4]] : [spacing.sizes[3], 0];
  return (
    <View style={[{ paddingVertical: spacing.sizes[4], paddingHorizontal: around }, useSeparator(true)]}>
      <View style={[styles.line, { marginBottom: spacing.sizes[2], paddingHorizontal: within }]}>
        <Text version={2} text={title} style={styles.title} />
        <Text version={2} text={String(value)} />
      </View>
      <Slider
        version={2}
        accessibilityLabel={title}
        maximumValue={maxRange}
        minimumValue={minRange}
        onValueChange={(next) => {
          setValue(next);
          props.onSliderValueChange?.(next);
        }}
        step={step}
        value={value}
      />
    </View>
  );
}
