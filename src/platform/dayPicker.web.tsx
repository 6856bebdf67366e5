import { useEffect, useRef } from "react";
import type { DayPickerProps } from "./dayPicker";
import { openDialog } from "./dialogElement.web";

export type { DayPickerProps };

const padded = (value: number) => String(value).padStart(2, "0");

/** As the browser's field writes a day. */
const toValue = (day: Date) => `${day.getFullYear()}-${padded(day.getMonth() + 1)}-${padded(day.getDate())}`;

function makeField({ day, earliest, latest, texts }: DayPickerProps): HTMLInputElement {
  const field = document.createElement("input");
  field.type = "date";
  field.required = true;
  field.value = toValue(day);
  field.min = earliest ? toValue(earliest) : "";
  field.max = toValue(latest);
  field.setAttribute("aria-label", texts.title);
  // Its calendar is behind a small icon otherwise.
  field.addEventListener("click", () => field.showPicker?.());
  return field;
}

/** Asks for a day for as long as it is there, in the browser's own field. */
export function DayPicker(props: DayPickerProps): null {
  const current = useRef(props);
  useEffect(() => {
    current.current = props;
  });
  useEffect(() => {
    const { texts } = current.current;
    const field = makeField(current.current);
    const cancel = () => current.current.onCancel();
    const confirm = () => {
      const [year, month, day] = field.value.split("-").map(Number);
      current.current.onPick(new Date(year, month - 1, day));
    };
    return openDialog({
      role: "dialog",
      shape: "alert",
      title: texts.title,
      content: field,
      buttons: [
        { text: texts.cancel, style: "cancel", onPress: cancel },
        // A day can be typed that its calendar doesn't offer. The browser says which ones it does.
        { text: texts.confirm, onPress: confirm, check: () => field.reportValidity() },
      ],
      onTurnAway: cancel,
      onTapBeside: cancel,
    });
  }, []);
  return null;
}
