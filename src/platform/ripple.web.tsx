import { StyleSheet, View, type ViewStyle } from "react-native";
import type { RippleProps } from "./ripple";

const waves = {
  opacity: 0,
  animationKeyframes: {
    "0%": { opacity: 0, transform: [{ scale: 0.6 }] },
    "15%": { opacity: 0.6, transform: [{ scale: 0.75 }] },
    "100%": { opacity: 0, transform: [{ scale: 1.6 }] },
  },
  animationIterationCount: "infinite",
};

// In browsers the framework knows more styles than on phones, and makes rules of what is in a sheet only.
const styles = StyleSheet.create({ waves: waves as ViewStyle });

/** The browser's own animation costs no script, and rests while nobody can see it. */
export function Ripple({ period, isStill, style }: RippleProps) {
  const pace = { animationDuration: `${period}ms`, animationPlayState: isStill ? "paused" : "running" };
  return <View style={[style, styles.waves, pace as ViewStyle]} />;
}
