import { StyleSheet } from "react-native";
import type { TimeFieldProps } from "./timeField";

export type { TimeFieldProps };

const padded = (value: number) => String(value).padStart(2, "0");

/** A time of day, in the browser's own field. */
export function TimeField({ minutes, onChange, textStyle, accessibilityLabel, testID }: TimeFieldProps) {
  const { color, fontSize, fontFamily } = StyleSheet.flatten(textStyle) ?? {};
  return (
    <input
      aria-label={accessibilityLabel}
      data-testid={testID}
      onChange={({ target }) => {
        const [hours, rest] = target.value.split(":").map(Number);
        // Empty while the user has typed but a part of it.
        if (hours !== undefined && rest !== undefined) onChange(hours * 60 + rest);
      }}
      required
      style={{
        color: typeof color === "string" ? color : undefined,
        fontSize,
        fontFamily,
        minHeight: 44,
        border: "none",
        background: "transparent",
        colorScheme: "inherit",
      }}
      type="time"
      value={`${padded(Math.floor(minutes / 60))}:${padded(minutes % 60)}`}
    />
  );
}
