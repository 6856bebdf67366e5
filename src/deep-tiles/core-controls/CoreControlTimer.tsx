/*
 * Lets a duration be picked on wheels, then shows it running down, with buttons to start, stop and
 * resume. The status comes in as a prop and decides what is mounted: the picker while setting, the
 * countdown while running or paused. The picker reports the sum of its wheels through
 * setTotalSeconds, and the owner hands the total back as totalSeconds, which feeds both the
 * countdown and the check for zero on the buttons. Status changes are only asked for through
 * changeStatus; no status is stored here.
 */
import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { replaceAt } from "@/common/replaceAt";
import { useLatest } from "@/common/useLatest";
import { SubControl, TimePicker } from "@/components";
import type { TimePickerWheel } from "@/components/pickers/TimePicker";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import type { SubControlItem } from "@/components/subControl/SubControl";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { useTheme } from "@/content/theme";
import { squareByScreenSize } from "@/core/geometry";
import { translate } from "@/core/i18n";
import type { ScrollViewRef } from "@/platform/scroll";
import { Countdown } from "./Countdown";

type TimeUnit = "hrs" | "min" | "sec";

/**
 * Turns one step of a wheel into seconds, so 1 hrs and 30 min make 3600 + 1800 = 5400.
 */
const SECONDS: Readonly<Record<TimeUnit, number>> = { hrs: 3600, min: 60, sec: 1 };

interface Wheel {
  unit: TimeUnit;
  start: number;
  end: number;
}

/** The highest hour or minute stands for itself alone: 24:00, 60:00. */
const PRESETS = {
  "hh:mm": [
    { unit: "hrs", start: 0, end: 24 },
    { unit: "min", start: 0, end: 59 },
  ],
  h: [{ unit: "hrs", start: 1, end: 3 }],
  "mm:ss": [
    { unit: "min", start: 0, end: 60 },
    { unit: "sec", start: 0, end: 59 },
  ],
} satisfies Record<string, Wheel[]>;

type TimerFormat = keyof typeof PRESETS;

function wheelsOf(format: TimerFormat): readonly Wheel[] {
  // Typed as possibly undefined because the type check can't stop a format that arrives untyped at
  // run time. Without the check below, such a format would fail later on map, with an error that
  // doesn't name it.
  const wheels: readonly Wheel[] | undefined = PRESETS[format];
  if (!wheels) throw new Error(`No timer preset found for ${format}`);
  return wheels;
}

/** The wheels on which a duration of that format is picked. */
export const getTimerPreset = (format: TimerFormat): TimePickerWheel[] =>
  wheelsOf(format).map(({ unit, start, end }) => ({
    label: translate(`timePicker.${unit}`),
    start,
    end,
    ...(start === 0 && { prependZero: true, initialValue: 0 }),
  }));

interface DurationPickerProps {
  format: TimerFormat;
  onPick: (seconds: number) => void;
  disabled?: boolean;
  scrollRef?: ScrollViewRef;
}

/** Begins at nothing each time that it comes. */
function DurationPicker({ format, onPick, disabled, scrollRef }: DurationPickerProps) {
  // Held from the first render, so another format takes effect only when the picker is mounted
  // again. That keeps wheels and picked equal in length and order.
  const [wheels] = useState(() => wheelsOf(format));
  // One value for each wheel, beginning at its start: [0, 0] for "mm:ss", but [1] for "h", which
  // therefore counts as 3600 seconds before anyone turns it.
  const [picked, setPicked] = useState(() => wheels.map(({ start }) => start));
  // The picker starts anew with each new list.
  const [pickers] = useState(() =>
    getTimerPreset(format).map((wheel, index) => ({
      ...wheel,
      // This closure is made once, so it has to take the current list from the updater. Reading
      // picked directly would bring back the first list and lose what the other wheel was set to.
      onRollEnd: (value: number) => setPicked((known) => replaceAt(known, index, value)),
    })),
  );
  // For "mm:ss" with [2, 30] this is 2 * 60 + 30 * 1 = 150.
  const seconds = wheels.reduce((total, { unit }, index) => total + picked[index] * SECONDS[unit], 0);
  const report = useLatest(onPick);
  // Runs after mounting too, so the owner's total is replaced by the starting sum as soon as the
  // picker comes, and after that whenever the sum changes.
  useEffect(() => report(seconds), [report, seconds]);
  return <TimePicker disabled={disabled} pickers={pickers} scrollRef={scrollRef} />;
}

export interface CoreControlTimerProps {
  format: TimerFormat;
  /**
   * Running and paused both show the countdown; they differ in whether it moves and in the buttons
   * below it.
   */
  currentStatus: "setting" | "running" | "paused";
  /** For owners that keep the status themselves. */
  changeStatus?: (status: "setting" | "running") => void;
  /** Of the whole countdown: as picked, or as it runs. */
  totalSeconds: number;
  setTotalSeconds: (seconds: number) => void;
  /** The seconds that are left when the countdown comes into sight. */
  currentCount?: number;
  onStart?: () => void;
  onStop?: () => void;
  onResume?: () => void;
  onFinish?: () => void;
  disabled?: boolean;
  /** The screen's scroll view, which stands still while a wheel turns. */
  scrollRef?: ScrollViewRef;
  stopTitleOverride?: TranslationKey;
  stopIconOverride?: IconName;
  /** Decides whether the countdown stops; `stop` stops it. */
  onStopOverride?: (stop: () => void) => void;
  testID?: string;
}

const side = squareByScreenSize();

const styles = StyleSheet.create({
  column: { width: side, alignSelf: "center" },
  square: { width: side, height: side, alignItems: "center", justifyContent: "center" },
});

/** Picks a duration, and shows how much of it is left. */
export function CoreControlTimer(props: CoreControlTimerProps) {
  const { format, currentStatus, changeStatus, totalSeconds, setTotalSeconds, disabled, scrollRef } = props;
  const { iconSizes } = useTheme();
  const isSetting = currentStatus === "setting";

  // With onStopOverride this function is handed over instead of being run, so neither the status
  // nor onStop is touched until the owner calls it.
  const stop = () => {
    changeStatus?.("setting");
    props.onStop?.();
  };
  // It comes where "Start" was pressed.
  const askToStop = useMeantPress(
    () => (props.onStopOverride ? props.onStopOverride(stop) : stop()),
    currentStatus,
  );
  const button = (
    title: TranslationKey,
    icon: IconName,
    isDisabled: boolean | undefined,
    onPress?: () => void,
  ): SubControlItem => ({
    title: translate(title),
    onPress,
    params: { icon, iconSize: iconSizes.sizes[3], disabled: isDisabled },
  });
  // Unlike stop and resume, this press doesn't go through changeStatus. It calls onStart alone,
  // and the owner moves the status on from there. Zero seconds disable it, as there would be
  // nothing to count.
  const start = button(
    "timer.start",
    "devicesStatusMediaControlsPlay",
    disabled || totalSeconds === 0,
    props.onStart,
  );
  const end = button(
    props.stopTitleOverride ?? "timer.stop",
    props.stopIconOverride ?? "devicesStatusMediaControlsStop",
    disabled,
    askToStop,
  );
  const resume = button("timer.resume", "devicesStatusMediaControlsPlay", totalSeconds === 0, () => {
    changeStatus?.("running");
    props.onResume?.();
  });
  // The keys match the values of currentStatus, so a new status needs an entry here as well.
  const buttons = { setting: [start], running: [end], paused: [end, resume] };

  return (
    <View style={styles.column} testID={props.testID}>
      <View style={styles.square}>
        {isSetting ? (
          <DurationPicker
            disabled={disabled}
            format={format}
            onPick={setTotalSeconds}
            scrollRef={scrollRef}
          />
        ) : (
          <Countdown
            countDown={totalSeconds}
            isRunning={currentStatus === "running"}
            onFinish={() => {
              // Once the owner sets this status, the countdown gives way to a new picker, whose
              // first report replaces the old total.
              changeStatus?.("setting");
              props.onFinish?.();
            }}
            totalCountValue={props.currentCount}
          />
        )}
      </View>
      <SubControl items={buttons[currentStatus]} staysBelow />
    </View>
  );
}
