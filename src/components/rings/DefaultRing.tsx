/*
 * Draws a coloured band around its children, either as a fixed gradient or as one colour that
 * fades in and out with `active`. A given gradient wins, and `active` and `color` then have no
 * effect. `BandFrame` puts the band and the children together in both cases.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";
import Svg, { Defs, LinearGradient, Rect, Stop } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { useGradientId } from "@/platform/gradientId";
import { moveTo } from "../motion";
import { BandFrame, bandStyle } from "./BandFrame";

export interface DefaultRingProps {
  active?: boolean;
  /** While active. */
  color?: string;
  /** From left to right, whether active or not. */
  gradientColors?: readonly string[];
  children?: ReactNode;
}

/** The ring around a switch: it takes its colour as the device goes on. */
export function DefaultRing({ active = false, color, gradientColors, children }: DefaultRingProps) {
  const band = gradientColors ? (
    <GradientBand colors={gradientColors} />
  ) : (
    <FadingBand active={active} color={color} />
  );
  return <BandFrame band={band}>{children}</BandFrame>;
}

function FadingBand({ active, color }: { active: boolean; color?: string }) {
  const { cm, timing } = useTheme();
  // Starts at its goal, so a ring that is active when it first shows does not fade in.
  const [glow] = useState(() => new Animated.Value(active ? 1 : 0));
  const duration = timing.quick + 100;
  useEffect(() => {
    const fade = moveTo(glow, active ? 1 : 0, { duration, onScript: true });
    fade.start();
    // When `active` flips during a fade, the old one is stopped before the next begins, so two
    // never pull at the same value.
    return () => fade.stop();
  }, [active, duration, glow]);
  // Without a colour both ends are the same and the ring looks alike on and off. The range is
  // rebuilt on each render, so a new `color` shows at once, without a fade.
  const backgroundColor = glow.interpolate({
    inputRange: [0, 1],
    outputRange: [cm.surfacecontainer, color || cm.surfacecontainer],
  });
  return <Animated.View style={[bandStyle, { borderColor: cm.surface, backgroundColor }]} />;
}

function GradientBand({ colors }: { colors: readonly string[] }) {
  const id = useGradientId("scene");
  // Spreads the stops evenly: three colours stand at 0%, 50% and 100%, four at 0%, 33%, 67% and
  // 100%. The minimum of 1 avoids a division by zero for a single colour.
  const last = Math.max(colors.length - 1, 1);
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} x1="0%" y1="0%" x2="100%" y2="0%">
          {colors.map((color, index) => (
            <Stop
              // biome-ignore lint/suspicious/noArrayIndexKey: a colour is its place.
              key={index}
              offset={`${Math.round((100 / last) * index)}%`}
              stopColor={color}
            />
          ))}
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
