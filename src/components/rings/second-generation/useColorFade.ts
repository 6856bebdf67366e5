import { useLayoutEffect, useState } from "react";
import { Animated } from "react-native";
import { moveTo } from "../../motion";

/** Goes over from the last colour to the new one. */
export function useColorFade(color: string): Animated.AnimatedInterpolation<string> {
  const [fade] = useState(() => new Animated.Value(0));
  const [last, setLast] = useState(color);
  // Before the new colour can be seen.
  useLayoutEffect(() => {
    if (last === color) return;
    fade.setValue(0);
    const change = moveTo(fade, 1, { duration: 800, onScript: true });
    change.start(({ finished }) => finished && setLast(color));
    return () => change.stop();
  }, [fade, last, color]);
  return fade.interpolate({ inputRange: [0, 1], outputRange: [last, color] });
}
