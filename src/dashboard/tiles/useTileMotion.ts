import { useLayoutEffect, useRef, useState } from "react";
import { Animated } from "react-native";

import { moveTo } from "@/components/motion";
import { timing } from "@/content/scales";

/** How far the title makes room for the remove button. */
const TITLE_SHIFT = 16;
/** Colours change softly while a tile comes up and while edit mode begins or ends, and at once otherwise. */
const SETTLING = timing.quick + 100;

/** An animated 0 or 1 that follows `isOn` in as many milliseconds as `duration` says. */
function useFollower(isOn: boolean, startsOn: boolean, duration: () => number, onScript = false) {
  const [value] = useState(() => new Animated.Value(Number(startsOn)));
  const goal = useRef(startsOn);
  useLayoutEffect(() => {
    if (goal.current === isOn) return;
    goal.current = isOn;
    moveTo(value, Number(isOn), { duration: duration(), onScript }).start();
  });
  useLayoutEffect(() => () => value.stopAnimation(), [value]);
  return value;
}

/** What moves in a tile: its title and state line with edit mode, its colour also with the device. */
export function useTileMotion(editing: boolean, active: boolean) {
  const settledAt = useRef(0);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every change of the mode sets things moving.
  useLayoutEffect(() => {
    settledAt.current = Date.now() + SETTLING;
  }, [editing]);

  const edit = useFollower(editing, editing, () => timing.quick);
  const lit = useFollower(
    editing || active,
    editing,
    () => (Date.now() < settledAt.current ? SETTLING : 0),
    true,
  );
  return {
    title: { transform: [{ translateY: Animated.multiply(edit, TITLE_SHIFT) }] },
    stateLine: { opacity: Animated.subtract(1, edit) },
    /** Between the colour of a device that is off and that of one that is on. */
    blend: (off: string, on: string) => lit.interpolate({ inputRange: [0, 1], outputRange: [off, on] }),
  };
}
