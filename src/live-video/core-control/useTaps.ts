import { useEffect, useState } from "react";
import type { GestureResponderEvent } from "react-native";
import { useLatest } from "@/common/useLatest";
import type { Point } from "@/core/geometry";

const DOUBLE_TAP_MS = 300;

interface Taps {
  onTap: () => void;
  onDoubleTap: (touch: { inView: Point; onScreen: Point }) => void;
}

/** Tells a tap, which acts once no second one follows, from a double tap. */
export function useTaps(taps: Taps) {
  const tap = useLatest(taps.onTap);
  const doubleTap = useLatest(taps.onDoubleTap);
  const [handlers] = useState(() => {
    const origin = { x: 0, y: 0 };
    let touch = { inView: origin, onScreen: origin };
    let lastTap = Number.NEGATIVE_INFINITY;
    let pending: ReturnType<typeof setTimeout> | undefined;
    return {
      /** A browser's press doesn't tell where in the view it was; the touch before it does. */
      noteTouch: ({ nativeEvent }: GestureResponderEvent): boolean => {
        const { locationX, locationY, pageX, pageY } = nativeEvent;
        touch = { inView: { x: locationX, y: locationY }, onScreen: { x: pageX, y: pageY } };
        return false;
      },
      press: (): void => {
        const now = performance.now();
        clearTimeout(pending);
        if (now - lastTap < DOUBLE_TAP_MS) {
          lastTap = Number.NEGATIVE_INFINITY;
          doubleTap(touch);
        } else {
          lastTap = now;
          pending = setTimeout(tap, DOUBLE_TAP_MS);
        }
      },
      end: () => clearTimeout(pending),
    };
  });
  useEffect(() => handlers.end, [handlers]);
  return handlers;
}
