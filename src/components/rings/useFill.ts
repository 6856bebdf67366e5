import { useEffect, useRef, useState } from "react";
import { Animated } from "react-native";
import { useLatest } from "@/common/useLatest";
import { useTheme } from "@/content/theme";
import { moveTo } from "../motion";
import { useDraggedValue } from "./useDraggedValue";
import { stepLevel } from "./ValueStepper";

export interface LevelReport {
  /** Whether the finger has gone. */
  isStop: boolean;
  /** In whole percent. */
  value: number;
}

export interface LevelReports {
  onSlideStart?: (report: LevelReport) => void;
  onSlide?: (report: LevelReport) => void;
  onSlideEnd?: (report: LevelReport) => void;
}

interface FillOptions extends LevelReports {
  value: number;
  minValue?: number;
  /** How far below the top a level's line lies. */
  lineOf: (level: number) => number;
  /** The same for the height of a touch in the canvas. */
  lineAt: (y: number) => number;
  levelAt: (y: number) => number;
  /** How much of the content shows while the finger is down. */
  dimmed: number;
}

/** A level like that of a glass, which a finger draws up and down. */
export function useFill(options: FillOptions) {
  const { value, minValue = 0, lineOf, lineAt, levelAt, dimmed } = options;
  const { quick } = useTheme().timing;
  const [level, drag] = useDraggedValue(value);
  const isHeld = useRef(false);
  const [line] = useState(() => new Animated.Value(lineOf(value)));
  const [opacity] = useState(() => new Animated.Value(1));

  const follow = useLatest((wanted: number) => {
    if (!isHeld.current) moveTo(line, lineOf(wanted), { duration: 200 }).start();
  });
  useEffect(() => follow(value), [follow, value]);
  useEffect(
    () => () => {
      line.stopAnimation();
      opacity.stopAnimation();
    },
    [line, opacity],
  );

  const set = (wanted: number, isDown: boolean) => {
    const reached = Math.max(wanted, minValue);
    isHeld.current = isDown;
    drag(reached, isDown);
    return { isStop: !isDown, value: reached };
  };
  /** Shows the level also where nobody listens. */
  const slide = (y: number, isDown: boolean, tell?: (report: LevelReport) => void) => {
    const report = set(levelAt(y), isDown);
    tell?.(report);
  };
  return {
    level,
    line,
    opacity,
    /** Seen only under the finger. */
    grip: opacity.interpolate({ inputRange: [dimmed, 1], outputRange: [1, 0] }),
    drag: {
      onStart: ({ y }: { y: number }) => {
        moveTo(line, lineAt(y), { duration: quick }).start();
        moveTo(opacity, dimmed, { duration: quick }).start();
        slide(y, true, options.onSlideStart);
      },
      onMove: ({ y }: { y: number }) => {
        line.setValue(lineAt(y));
        slide(y, true, options.onSlide);
      },
      onEnd: ({ y }: { y: number }) => {
        moveTo(opacity, 1, { duration: quick }).start();
        slide(y, false, options.onSlideEnd);
      },
    },
    step: (direction: 1 | -1) => {
      const report = set(stepLevel(level, direction), false);
      moveTo(line, lineOf(report.value), { duration: 200 }).start();
      options.onSlideEnd?.(report);
    },
  };
}
