import { AccessibilityInfo, Animated, type EasingFunction } from "react-native";
import { HAS_NATIVE_DRIVER } from "@/platform/nativeDriver";

let isReduced = false;
const follow = (reduced: boolean) => {
  isReduced = reduced;
};
AccessibilityInfo.addEventListener("reduceMotionChanged", follow);
AccessibilityInfo.isReduceMotionEnabled().then(follow, () => follow(false));

/** For whoever asked their phone for less motion, everything is at its end at once. */
export function isMotionReduced(): boolean {
  return isReduced;
}

interface Movement {
  duration: number;
  easing?: EasingFunction;
  /** For what only the script side can animate, such as colours and sizes. */
  onScript?: boolean;
}

export function moveTo(
  value: Animated.Value,
  toValue: number,
  { duration, easing, onScript = false }: Movement,
): Animated.CompositeAnimation {
  return Animated.timing(value, {
    toValue,
    duration: isReduced ? 0 : duration,
    easing,
    useNativeDriver: HAS_NATIVE_DRIVER && !onScript,
  });
}

/** The soft spring of sheets. It takes over from a running one, which then reports that it did not finish. */
export function springTo(
  value: Animated.Value,
  toValue: number,
  onEnd?: (result: Animated.EndResult) => void,
): void {
  const animation = isReduced
    ? Animated.timing(value, { toValue, duration: 0, useNativeDriver: false })
    : Animated.spring(value, {
        toValue,
        tension: 20,
        friction: 7,
        // By default it trembles on, invisibly, for seconds.
        restDisplacementThreshold: 0.5,
        restSpeedThreshold: 5,
        useNativeDriver: false,
      });
  animation.start(onEnd);
}
