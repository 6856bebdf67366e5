/*
 * Draws a round middle with three discs behind it that swell and fade in turn while active. An
 * effect drives the discs through animated values, so a running wave needs no further renders. It
 * starts nothing while the app is in the background, and its cleanup puts the values back before a
 * changed prop starts new waves. When disabled, or active with reduced motion, the discs rest at
 * three fixed sizes instead.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { useForeground } from "@/common/useForeground";
import { useTheme } from "@/content/theme";
import { HAS_NATIVE_DRIVER } from "@/platform/nativeDriver";
import { isMotionReduced, moveTo } from "../motion";
import { RING_SIDE } from "./ringSizes";

export interface SoundwaveProps {
  active?: boolean;
  /** Lets the waves stand still. */
  disabled?: boolean;
  color?: string;
  /** Milliseconds from one wave to the next of the same disc. */
  duration?: number;
  children?: ReactNode;
}

/** Parts of the ring's side. */
const CENTER = 0.55;
/**
 * Scales at which the discs rest. They exceed CENTER, so the discs show past the middle, and they
 * must stay distinct because they are also the React keys.
 */
const STILL = [0.63, 0.83, 1];
const OPACITY = 0.32;

const round = { position: "absolute", borderRadius: RING_SIDE } as const;
const styles = StyleSheet.create({
  ring: { width: RING_SIDE, height: RING_SIDE, alignItems: "center", justifyContent: "center" },
  disc: { ...round, width: RING_SIDE, height: RING_SIDE },
  rim: { ...round, width: RING_SIDE * CENTER + 5.5, height: RING_SIDE * CENTER + 5.5 },
  center: {
    ...round,
    width: RING_SIDE * CENTER,
    height: RING_SIDE * CENTER,
    alignItems: "center",
    justifyContent: "center",
  },
  pending: { opacity: 0.5 },
});

/** Waves that swell out from behind the middle and fade, one after the other. */
export function Soundwave({ active, disabled, color, duration = 2500, children }: SoundwaveProps) {
  const { cm, timing } = useTheme();
  // Kept in state and never set again, so the effect works on the same animated values for as long
  // as the component lives.
  const [pulses] = useState(() =>
    STILL.map((still) => ({
      still,
      scale: new Animated.Value(CENTER),
      opacity: new Animated.Value(OPACITY),
    })),
  );
  const isForeground = useForeground();
  const isStill = disabled || (active && isMotionReduced());

  useEffect(() => {
    if (!isForeground) return;
    const starts: ReturnType<typeof setTimeout>[] = [];
    const movements: Animated.CompositeAnimation[] = [];
    const start = (movement: Animated.CompositeAnimation) => {
      movements.push(movement);
      movement.start();
    };
    for (const [index, { still, scale, opacity }] of pulses.entries()) {
      if (active && !isStill) {
        const swell = waveOf(scale, opacity, duration, timing.quick);
        // Spreads the starts evenly over one wave: 2500 ms and three discs give 0, 833 and 1667
        // ms.
        starts.push(setTimeout(() => start(swell), (duration / pulses.length) * index));
      } else start(moveTo(scale, isStill ? still : CENTER, { duration: timing.quick }));
    }
    return () => {
      // A start that still waits must be cancelled too, or it would begin a loop after this
      // cleanup that nothing stops.
      for (const wait of starts) clearTimeout(wait);
      for (const movement of movements) movement.stop();
      for (const { scale, opacity } of pulses) {
        scale.setValue(CENTER);
        opacity.setValue(OPACITY);
      }
    };
  }, [active, isStill, duration, isForeground, pulses, timing]);

  return (
    <View style={styles.ring}>
      {active || disabled ? (
        pulses.map(({ still, scale, opacity }) => (
          <Animated.View
            key={still}
            style={[
              styles.disc,
              { backgroundColor: color, opacity: isStill ? OPACITY / 2 : opacity, transform: [{ scale }] },
            ]}
          />
        ))
      ) : (
        <View style={[styles.disc, { backgroundColor: cm.surfacecontainer }]} />
      )}
      {disabled && <View style={[styles.rim, { backgroundColor: cm.surface }]} />}
      <View style={[styles.center, { backgroundColor: cm.surface }, disabled && styles.pending]}>
        {children}
      </View>
    </View>
  );
}

/** Swells, fades, and begins anew behind the middle. */
function waveOf(scale: Animated.Value, opacity: Animated.Value, duration: number, fading: number) {
  const move = (value: Animated.Value, toValue: number, time: number) =>
    Animated.timing(value, { toValue, duration: time, useNativeDriver: HAS_NATIVE_DRIVER });
  // Swell and fade together take the whole duration, so the discs keep their distance from lap to
  // lap; fading has to be shorter than duration. The scale goes back while the opacity is still 0,
  // which hides the jump.
  return Animated.loop(
    Animated.sequence([
      move(scale, 1, duration - fading),
      move(opacity, 0, fading),
      move(scale, CENTER, 0),
      move(opacity, OPACITY, 0),
    ]),
  );
}
