import { LinearGradient, Stop } from "react-native-svg";
import { useTheme } from "@/content/theme";

/** Where a colour stands in a gradient of evenly spaced ones, in percent. */
export function getPercentageOffset(index: number, count: number): number {
  return index === 0 ? 0 : Math.round((100 * index) / (count - 1));
}

/** Lets the colours run into each other, from left to right. */
export function StripGradient({ id, colors }: { id: string; colors: readonly (string | undefined)[] }) {
  const { cm } = useTheme();
  return (
    <LinearGradient id={id} x1="0%" y1="0%" x2="100%" y2="0%">
      {colors.map((color, index) => (
        <Stop
          // biome-ignore lint/suspicious/noArrayIndexKey: a colour is its place.
          key={index}
          offset={`${getPercentageOffset(index, colors.length)}%`}
          stopColor={color || cm.outlinevariant}
        />
      ))}
    </LinearGradient>
  );
}
