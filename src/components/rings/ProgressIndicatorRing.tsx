import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useTheme } from "@/content/theme";
import { isMotionReduced, moveTo } from "../motion";
import { BandFrame, bandStyle } from "./BandFrame";
import { RING_SIDE } from "./ringSizes";

export interface ProgressIndicatorRingProps {
  /** In percent. */
  progress?: number;
  /** Fills the ring again and again. Left out, a progress of 0 changes nothing that shows. */
  loop?: boolean;
  /** Milliseconds of one filling while it loops. */
  duration?: number;
  color?: string;
  accentColor?: string;
  children?: ReactNode;
}

const styles = StyleSheet.create({
  background: { ...StyleSheet.absoluteFill, opacity: 0.7 },
  fill: { position: "absolute", left: 0, right: 0, bottom: 0 },
});

/** A ring that fills from its foot. */
export function ProgressIndicatorRing(props: ProgressIndicatorRingProps) {
  const { progress = 0, loop, duration = 2000, color, accentColor, children } = props;
  const { cm, timing } = useTheme();
  const [height] = useState(() => new Animated.Value(0));
  const settling = timing.quick + 200;

  useEffect(() => {
    if (progress <= 0 && loop === undefined) return;
    // With less motion, a ring that would fill again and again stands half full.
    const level = loop ? RING_SIDE / 2 : (RING_SIDE * Math.max(progress, 0)) / 100;
    const filling =
      loop && !isMotionReduced()
        ? Animated.loop(Animated.timing(height, { toValue: RING_SIDE, duration, useNativeDriver: false }))
        : moveTo(height, level, { duration: settling, onScript: true });
    if (loop) height.setValue(0);
    filling.start();
    return () => filling.stop();
  }, [progress, loop, duration, height, settling]);

  const band = (
    <View style={[bandStyle, { borderColor: cm.surface }]}>
      <View style={[styles.background, { backgroundColor: accentColor }]} />
      <Animated.View style={[styles.fill, { height, backgroundColor: color }]} />
    </View>
  );
  return <BandFrame band={band}>{children}</BandFrame>;
}
