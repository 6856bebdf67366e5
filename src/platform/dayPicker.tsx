import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";
import { useEffect, useRef } from "react";

export interface DayPickerProps {
  day: Date;
  /** Both can still be chosen. */
  earliest?: Date;
  latest: Date;
  onPick: (day: Date) => void;
  onCancel: () => void;
  /** For platforms that have no words of their own. */
  texts: { title: string; confirm: string; cancel: string };
}

/** Asks for a day for as long as it is there. Android has a dialog for it. */
export function DayPicker(props: DayPickerProps): null {
  const current = useRef(props);
  useEffect(() => {
    current.current = props;
  });
  useEffect(() => {
    const { day, earliest, latest } = current.current;
    DateTimePickerAndroid.open({
      mode: "date",
      value: day,
      minimumDate: earliest,
      maximumDate: latest,
      onValueChange: (_event, picked) => current.current.onPick(picked),
      onDismiss: () => current.current.onCancel(),
    });
    return () => {
      DateTimePickerAndroid.dismiss("date").catch(() => undefined);
    };
  }, []);
  return null;
}
