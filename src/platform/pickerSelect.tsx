import { Platform, Pressable, type StyleProp, StyleSheet, Text, type TextStyle } from "react-native";
import { showActionSheet } from "./actionSheet";

export type PickerValue = string | number;

export interface PickerItem<Value extends PickerValue = PickerValue> {
  label: string;
  value: Value;
}

export interface PickerSelectProps {
  items: readonly PickerItem[];
  value: PickerValue | undefined;
  onValueChange: (value: PickerValue, index: number) => void;
  /** Android's list closes with the choice and doesn't tell. */
  onClose?: () => void;
  cancelText: string;
  disabled?: boolean;
  /** Lies unseen over the view around it, which shows the choice in its own way. */
  isCover?: boolean;
  textStyle?: StyleProp<TextStyle>;
  /** What is chosen here. */
  accessibilityLabel?: string;
  testID?: string;
}

/** Shows the chosen item, and opens the platform's list of all. */
export function PickerSelect(props: PickerSelectProps) {
  const { items, value, onValueChange, onClose, cancelText } = props;
  const chosen = items.find((item) => item.value === value)?.label ?? "";
  const open = () =>
    showActionSheet(
      {
        title: props.accessibilityLabel,
        options: [...items.map(({ label }) => label), cancelText],
        cancelButtonIndex: items.length,
      },
      (index) => {
        const item = index === undefined ? undefined : items[index];
        if (item && index !== undefined) onValueChange(item.value, index);
        if (Platform.OS !== "android") onClose?.();
      },
    );
  return (
    <Pressable
      accessibilityLabel={props.accessibilityLabel}
      accessibilityRole="combobox"
      accessibilityValue={{ text: chosen }}
      disabled={props.disabled}
      hitSlop={props.isCover ? 0 : 12}
      onPress={open}
      style={props.isCover && StyleSheet.absoluteFill}
      testID={props.testID}
    >
      {!props.isCover && <Text style={props.textStyle}>{chosen}</Text>}
    </Pressable>
  );
}
