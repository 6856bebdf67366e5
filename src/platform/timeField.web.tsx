import { useEffect, useRef } from "react";
import { StyleSheet } from "react-native";
import type { TimeFieldProps } from "./timeField";

export type { TimeFieldProps };

const padded = (value: number) => String(value).padStart(2, "0");

/** A time of day, in the browser's own field. */
export function TimeField({ minutes, onChange, textStyle, accessibilityLabel, testID }: TimeFieldProps) {
  const { color, fontSize, fontFamily } = StyleSheet.flatten(textStyle) ?? {};
  const field = useRef<HTMLInputElement>(null);
  const time = `${padded(Math.floor(minutes / 60))}:${padded(minutes % 60)}`;
  const show = () => {
    if (field.current) field.current.value = time;
  };
  // A field that is given its value forgets which digits were typed: after a "0", the "1" would make it ten.
  useEffect(() => {
    if (field.current !== document.activeElement) show();
  });
  return (
    <input
      aria-label={accessibilityLabel}
      data-testid={testID}
      defaultValue={time}
      onBlur={show}
      onChange={({ target }) => {
        const [hours, rest] = target.value.split(":").map(Number);
        // Empty while the user has typed but a part of it.
        if (hours !== undefined && rest !== undefined) onChange(hours * 60 + rest);
      }}
      ref={field}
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
    />
  );
}
