import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { Pressable, type StyleProp, Text, type TextStyle } from "react-native";

export interface TimeFieldProps {
  /** Minutes after midnight. */
  minutes: number;
  onChange: (minutes: number) => void;
  /** The time as the app writes it, for platforms whose picker doesn't show it. */
  text: string;
  textStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  testID?: string;
}

/** A time of day. Android asks for it in a dialog. */
export function TimeField({
  minutes,
  onChange,
  text,
  textStyle,
  accessibilityLabel,
  testID,
}: TimeFieldProps) {
  const open = () =>
    DateTimePickerAndroid.open({
      mode: "time",
      // No change to summer time moves the hours of this day.
      value: new Date(2001, 0, 1, 0, minutes),
      onValueChange: (_event, date) => onChange(date.getHours() * 60 + date.getMinutes()),
    });
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="button"
      accessibilityValue={{ text }}
      hitSlop={12}
      onPress={open}
      testID={testID}
    >
      <Text style={textStyle}>{text}</Text>
    </Pressable>
  );
}
