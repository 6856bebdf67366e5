/*
 * Loops one animated value from 0 to 1 and derives both the opacity and the scale of a spot from
 * it, which keeps the two in step.
 */
import { useEffect, useState } from "react";
import { Animated, type StyleProp, type ViewStyle } from "react-native";

export interface RippleProps {
  /** Of one wave, in milliseconds. */
  period: number;
  isStill: boolean;
  style: StyleProp<ViewStyle>;
}

/** A spot that spreads and fades, again and again. */
export function Ripple({ period, isStill, style }: RippleProps) {
  const [time] = useState(() => new Animated.Value(0));

  useEffect(() => {
    // Without a first wave the value stays 0, where the opacity is 0 too, so nothing shows.
    if (isStill) return;
    const waves = Animated.loop(
      Animated.timing(time, { toValue: 1, duration: period, useNativeDriver: true }),
    );
    waves.start();
    return () => waves.stop();
  }, [time, period, isStill]);

  const opacity = time.interpolate({ inputRange: [0, 0.15, 1], outputRange: [0, 0.6, 0] });
  const scale = time.interpolate({ inputRange: [0, 1], outputRange: [0.6, 1.6] });
  return <Animated.View style={[style, { opacity, transform: [{ scale }] }]} />;
}
