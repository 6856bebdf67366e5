import { type Ref, useEffect, useImperativeHandle, useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { getPercentageByValue, getValueByPercentage, MAX_SQUARE_SIZE } from "@/core/geometry";
import { getParsedTime } from "@/core/timers";
import { Text } from "../text/Text";
import { CircularProgressBar } from "./CircularProgressBar";
import { RING_SIDE } from "./ringSizes";

export const TimerRunningVariant = { RING: "ring", CENTER_UI: "center_ui" } as const;
export type TimerRunningVariant = (typeof TimerRunningVariant)[keyof typeof TimerRunningVariant];

/** For whoever lets the count run. */
export interface CountDownHandle {
  startCountDown: () => Promise<void>;
  stopCountDown: () => Promise<void>;
  /** Stops, and goes back to the full length. */
  resetCountDown: () => Promise<void>;
  /** What is left, as it shows. */
  readonly seconds: number;
}

export interface TimerRunningProps {
  variant?: TimerRunningVariant;
  /** The full length in seconds; an hour unless given. */
  countDown?: number;
  /** What is left at the beginning, unless all is. */
  totalCountValue?: number;
  /** Told once for each run that ends. */
  onFinish?: () => void;
  ref?: Ref<CountDownHandle>;
}

/** A small phone's ring holds smaller digits. */
const SCALE = RING_SIDE / MAX_SQUARE_SIZE;
const HOUR = 3600;
const SECOND = 1000;

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", justifyContent: "center" },
  digits: { fontSize: 56 * SCALE, lineHeight: 56, fontVariant: ["tabular-nums"] },
  /** With hours, inside another ring. */
  narrow: { fontSize: 34 * SCALE },
});

/** Seconds that run down, inside a ring that shortens or as digits alone. */
export function TimerRunning(props: TimerRunningProps) {
  const { variant = TimerRunningVariant.RING, totalCountValue, onFinish, ref } = props;
  const length = props.countDown || HOUR;
  const { spacing } = useTheme();
  const [time, setTime] = useState({ left: totalCountValue || length, length });
  const interval = useRef<ReturnType<typeof setInterval>>(undefined);

  const stop = () => {
    clearInterval(interval.current);
    interval.current = undefined;
  };
  const start = () => {
    if (interval.current !== undefined) return;
    if (time.left < 1) {
      onFinish?.();
      return;
    }
    let counted = Date.now();
    setTime(({ left }) => ({ left, length }));
    interval.current = setInterval(() => {
      // A phone that slept has missed ticks.
      const passed = Math.max(Math.round((Date.now() - counted) / SECOND), 1);
      counted += passed * SECOND;
      setTime((known) => ({ ...known, left: Math.max(known.left - passed, 0) }));
    }, SECOND);
  };
  useEffect(() => () => clearInterval(interval.current), []);

  const finish = useLatest(() => {
    const wasRunning = interval.current !== undefined;
    stop();
    if (wasRunning) onFinish?.();
  });
  const isOver = time.left < 1;
  useEffect(() => {
    if (isOver) finish();
  }, [isOver, finish]);

  useImperativeHandle(ref, () => ({
    startCountDown: async () => start(),
    stopCountDown: async () => stop(),
    resetCountDown: async () => {
      stop();
      setTime({ left: length, length });
    },
    seconds: time.left,
  }));

  const digits = <Digits isNarrow={variant === TimerRunningVariant.CENTER_UI} seconds={time.left} />;
  if (variant === TimerRunningVariant.CENTER_UI) return digits;
  const angle = getValueByPercentage(getPercentageByValue(time.left, time.length), 360) - 0.01;
  return (
    <CircularProgressBar
      endAngle={angle}
      initialOrientationAngle={90}
      isCounterclockwise={false}
      thickness={spacing.sizes[4]}
    >
      {digits}
    </CircularProgressBar>
  );
}

function Digits({ seconds, isNarrow }: { seconds: number; isNarrow: boolean }) {
  const { spacing, v2 } = useTheme();
  const [hours, minutes, rest] = getParsedTime(Math.max(seconds, 0) || 0);
  const shown = [hours, minutes, rest].filter(Boolean);
  const number = [styles.digits, isNarrow && hours !== "" && styles.narrow];
  const separator = {
    fontSize: v2.typography.sizes.h2,
    lineHeight: 56,
    marginHorizontal: spacing.sizes[isNarrow && hours ? 1 : 2],
  };
  return (
    <View accessible accessibilityLabel={shown.join(":")} accessibilityRole="timer" style={styles.row}>
      {shown.flatMap((part, index) => [
        // biome-ignore-start lint/suspicious/noArrayIndexKey: a part is its place.
        index > 0 && <Text key={`${index}:`} version={2} preset="headline1" style={separator} text=":" />,
        <Text key={index} version={2} preset="headline1" style={number} text={part} />,
        // biome-ignore-end lint/suspicious/noArrayIndexKey: a part is its place.
      ])}
    </View>
  );
}
