/*
 * Renders the picker as the browser's own select element, either looking like plain text or lying
 * unseen over its surroundings. Options carry an item's index instead of its value, so that
 * onValueChange gets numbers and strings back in their own type.
 */
import { StyleSheet } from "react-native";
import type { PickerSelectProps } from "./pickerSelect";

export type { PickerItem, PickerSelectProps, PickerValue } from "./pickerSelect";

/**
 * What findIndex gives when no item has the value. A hidden option then takes this number, so that
 * the field stays blank instead of showing the first item.
 */
const NONE = -1;

const COVER = {
  position: "absolute",
  inset: 0,
  width: "100%",
  height: "100%",
  appearance: "none",
  border: "none",
  background: "transparent",
  // Not the opacity: the browser's mark of the focus has to show.
  color: "transparent",
} as const;

/** The list itself shows its texts. */
const LISTED = { color: "CanvasText", background: "Canvas" };

export function PickerSelect(props: PickerSelectProps) {
  const { items, value, onValueChange, onClose } = props;
  const { color, fontSize, fontFamily } = StyleSheet.flatten(props.textStyle) ?? {};
  const chosen = items.findIndex((item) => item.value === value);
  return (
    <select
      aria-label={props.accessibilityLabel}
      data-testid={props.testID}
      disabled={props.disabled}
      onChange={({ target }) => {
        // The DOM hands the index over as text: "2" becomes 2 and picks items[2].
        const index = Number(target.value);
        onValueChange(items[index].value, index);
        onClose?.();
      }}
      style={
        props.isCover
          ? COVER
          : {
              color: typeof color === "string" ? color : undefined,
              fontSize,
              fontFamily,
              maxWidth: "100%",
              minHeight: 44,
              border: "none",
              background: "transparent",
              textAlign: "right",
            }
      }
      value={chosen}
    >
      {chosen === NONE && <option hidden value={NONE} />}
      {items.map(({ label, value: itemValue }, index) => (
        <option key={itemValue} style={props.isCover ? LISTED : undefined} value={index}>
          {label}
        </option>
      ))}
    </select>
  );
}
