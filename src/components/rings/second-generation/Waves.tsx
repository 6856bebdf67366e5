import { type ReactNode, useEffect, useRef, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import { clamp } from "@/common/clamp";
import { addAlpha } from "@/core/colors";
import { HAS_NATIVE_DRIVER } from "@/platform/nativeDriver";
import { isMotionReduced } from "../../motion";
import { Disc, SvgContainer, useDisc, useRingGeometry } from "./SvgContainer";
import { useColorFade } from "./useColorFade";

export interface WavesProps {
  decibels?: number;
  /** Whether the circles follow the sound. */
  active?: boolean;
  color: string;
  /** What the ring depends on besides. */
  deps?: readonly unknown[];
  children?: ReactNode;
}

/** How far out each goes, the lowest first. */
const CIRCLES = [
  { reach: 1, opacity: 0.32 },
  { reach: 0.83, opacity: 0.35 },
  { reach: 0.63, opacity: 0.45 },
];

const styles = StyleSheet.create({ circle: { flex: 1 } });

/** How much of the ring a sound takes, from 0 to 1. */
const shareOfSound = (decibels: number): number => clamp(decibels / 200, 0.15, 1);

/** Circles that swell with the sound. */
export function Waves({ children, ...sound }: WavesProps) {
  return (
    <SvgContainer>
      <Circles {...sound} />
      {children}
    </SvgContainer>
  );
}

function Circles({ decibels = 30, active = true, color }: WavesProps) {
  const { innerRadius, outerRadius, whiteBorderOuterRadius } = useRingGeometry();
  const disc = useDisc(outerRadius);
  const fill = useColorFade(color);
  const share = shareOfSound(decibels);
  const [level] = useState(() => new Animated.Value(share));
  // A sound that comes while the circles rest is not caught up with.
  const heard = useRef<number>(undefined);
  useEffect(() => {
    const isNew = heard.current !== share;
    heard.current = share;
    if (!active || !isNew) return;
    if (isMotionReduced()) return level.setValue(share);
    const swell = Animated.spring(level, {
      toValue: share,
      tension: 20,
      friction: 80,
      useNativeDriver: HAS_NATIVE_DRIVER,
    });
    swell.start();
    return () => swell.stop();
  }, [level, share, active]);
  const circles = CIRCLES.map(({ reach, opacity }) => {
    const scale = level.interpolate({ inputRange: [0, 1], outputRange: [innerRadius / outerRadius, reach] });
    return (
      <Animated.View key={reach} style={[disc, { opacity, transform: [{ scale }] }]}>
        <Animated.View style={[styles.circle, { borderRadius: outerRadius, backgroundColor: fill }]} />
      </Animated.View>
    );
  });
  return (
    <>
      <Disc color={addAlpha(color, 0.25)} radius={whiteBorderOuterRadius} />
      {circles}
    </>
  );
}
