import { translate } from "@/core/i18n";

interface WheelRecord {
  value: number;
  active: boolean;
  /** The picker itself moves the wheel to the value. */
  controlled: boolean;
}

export type WheelRecords = Readonly<Record<string, WheelRecord>>;

interface WheelSetup {
  label: string;
  initialValue?: number;
  start?: number;
}

const turned = (value: number): WheelRecord => ({ value, active: value > 0, controlled: false });
const moved = (value: number): WheelRecord => ({ value, active: value > 0, controlled: true });

/** The records of newly given wheels. */
export function startRecords(known: WheelRecords, wheels: readonly WheelSetup[]): WheelRecords {
  const started = wheels.map(({ label, initialValue = 0, start = 0 }): [string, WheelRecord] => [
    label,
    { value: initialValue, active: initialValue > 0 || start > 0, controlled: false },
  ]);
  return { ...known, ...Object.fromEntries(started) };
}

/** Two wheels that count one time: at the top of the large one, the small one stands at 0. */
function findPair(firstLabel: string | undefined) {
  const [hours, minutes, seconds] = [
    translate("timePicker.hrs"),
    translate("timePicker.min"),
    translate("timePicker.sec"),
  ];
  if (firstLabel === hours) return { large: hours, small: minutes, top: 24 };
  if (firstLabel === minutes) return { large: minutes, small: seconds, top: 60 };
  return undefined;
}

/** Takes a wheel's step. The wheel that the user does not turn gives way. */
export function turnWheel(
  records: WheelRecords,
  wheels: readonly WheelSetup[],
  label: string,
  value: number,
): WheelRecords {
  const pair = wheels.length > 1 ? findPair(wheels[0].label) : undefined;
  if (!pair) return { ...records, [label]: turned(value) };
  const { large, small, top } = pair;
  if (label === large && value === top) return { [large]: turned(top), [small]: moved(0) };
  if (label === small && value > 0 && records[large]?.value === top) {
    return { [large]: moved(top - 1), [small]: turned(value) };
  }
  return label === large || label === small ? { ...records, [label]: turned(value) } : records;
}
