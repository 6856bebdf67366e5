import { StyleSheet } from "react-native";
import type { PickerSelectProps } from "./pickerSelect";

export type { PickerItem, PickerSelectProps, PickerValue } from "./pickerSelect";

const NONE = -1;

export function PickerSelect(props: PickerSelectProps) {
  const { items, value, onValueChange, onClose } = props;
  const { color, fontSize, fontFamily } = StyleSheet.flatten(props.textStyle) ?? {};
  const chosen = items.findIndex((item) => item.value === value);
  return (
    <select
      aria-label={props.accessibilityLabel}
      data-testid={props.testID}
      onChange={({ target }) => {
        const index = Number(target.value);
        onValueChange(items[index].value, index);
        onClose();
      }}
      style={{
        color: typeof color === "string" ? color : undefined,
        fontSize,
        fontFamily,
        maxWidth: "100%",
        minHeight: 44,
        border: "none",
        background: "transparent",
        textAlign: "right",
      }}
      value={chosen}
    >
      {chosen === NONE && <option hidden value={NONE} />}
      {items.map(({ label, value: itemValue }, index) => (
        <option key={itemValue} value={index}>
          {label}
        </option>
      ))}
    </select>
  );
}
