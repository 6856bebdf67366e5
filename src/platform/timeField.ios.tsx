import DateTimePicker from "@react-native-community/datetimepicker";
import type { TimeFieldProps } from "./timeField";

export type { TimeFieldProps };

/** A time of day, on the system's own wheels. */
export function TimeField({ minutes, onChange, accessibilityLabel, testID }: TimeFieldProps) {
  return (
    <DateTimePicker
      accessibilityLabel={accessibilityLabel}
      display="compact"
      mode="time"
      onValueChange={(_event, date) => onChange(date.getHours() * 60 + date.getMinutes())}
      testID={testID}
      value={new Date(2001, 0, 1, 0, minutes)}
    />
  );
}
