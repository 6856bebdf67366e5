/*
 * Shows an endless change of colours, either as a turning wheel of hues or, for version 2, as
 * three discs that fade from colour to colour. Both are driven by `useLoop`, whose value runs from
 * 0 to 1 and is mapped to an angle or to colours. A slider can lie in the middle of the wheel; it
 * has its own drag area in the surrounding canvas and stays still while the wheel turns.
 */
import { type ReactNode, useEffect, useState } from "react";
import { Animated, Easing, StyleSheet, View } from "react-native";
import Svg from "react-native-svg";
import { useTheme } from "@/content/theme";
import { addAlpha, hexToHsl, hsv2FullColorSchema } from "@/core/colors";
import { degToRads } from "@/core/geometry";
import { HAS_NATIVE_DRIVER } from "@/platform/nativeDriver";
import type { ScrollViewRef } from "@/platform/scroll";
import { isMotionReduced } from "../motion";
import { CenterSlider, type SliderEntry } from "./CenterSlider";
import { DragCanvas } from "./DragCanvas";
import { HueWheel } from "./HueWheel";
import type { HueBand } from "./hueCoordinates";
import { RING_SIDE } from "./ringSizes";
import { Sector } from "./Sector";

export interface CycleRingProps {
  /** The diameter of the band of hues. */
  size?: number;
  /** 2 lets three discs drift through the hues instead of turning the wheel. */
  version?: number;
  /** The first one is a slider in the middle. */
  sliders?: readonly SliderEntry[];
  /** Of the slider, as it was when the ring first showed. */
  color?: string;
  scrollViewRef?: ScrollViewRef;
  children?: ReactNode;
}

const styles = StyleSheet.create({
  middle: { position: "absolute", alignItems: "center", justifyContent: "center" },
  disc: { position: "absolute" },
});

const TURN_TIME = 3000;
const HUES_TIME = 7000;

/** From 0 to 1, over and over, at an even pace. */
function useLoop(duration: number, useNativeDriver: boolean): Animated.Value {
  // Made once and kept, so that renders do not set the animation back.
  const [value] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // The value then stays at 0: the wheel stands unturned and the discs show their first colours.
    if (isMotionReduced()) return;
    const turning = Animated.loop(
      Animated.timing(value, { toValue: 1, duration, easing: Easing.linear, useNativeDriver }),
    );
    turning.start();
    // Ends the loop when the ring goes away or its timing changes; otherwise it would run on
    // beside the next one.
    return () => turning.stop();
  }, [duration, useNativeDriver, value]);
  return value;
}

/** A light runs through all colours. */
export function CycleRing(props: CycleRingProps) {
  const { size = RING_SIDE, version = 1, sliders, color, scrollViewRef, children } = props;
  const center = (size + size / 8) / 2;
  const inner = size / 4;
  // Computed on the first render alone, so a later `color` does not change it. Hue and saturation
  // are kept and the lightness is dropped; a missing or empty colour gives hue 280 at full
  // saturation.
  const [sliderColor] = useState(() => {
    const [hue, saturation] = color ? hexToHsl(color) : [280, 100];
    return hsv2FullColorSchema(hue, saturation).hex;
  });
  // Version 2 draws no slider, even when one is given.
  const [slider] = sliders ?? [];
  const place = { top: center - inner, left: center - inner, width: 2 * inner, height: 2 * inner };
  return (
    <DragCanvas style={{ width: 2 * center, height: 2 * center }}>
      {version === 2 ? (
        <HueCycle centerOfSvg={center} maxRadius={size / 2} />
      ) : (
        <TurningWheel center={center} innerRadius={inner} outerRadius={size / 2} />
      )}
      {slider && version !== 2 && (
        <CenterSlider
          centerOfSvg={center}
          innerRadius={inner}
          scrollViewRef={scrollViewRef}
          sliders={[{ ...slider, backgroundColor: sliderColor }]}
        />
      )}
      {children && <View style={[styles.middle, place]}>{children}</View>}
    </DragCanvas>
  );
}

/** Clockwise from three o'clock, in degrees. */
const GLEAMS = [
  [255, 281],
  [75, 101],
] as const;

/**
 * The gleams lie half a turn apart, as 255 - 180 is 75 and 281 - 180 is 101, and each is 26
 * degrees wide. They are inside the rotated view and so turn together with the hues.
 */
function TurningWheel(band: HueBand) {
  const { cm } = useTheme();
  const turn = useLoop(TURN_TIME, HAS_NATIVE_DRIVER);
  const side = 2 * band.center;
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "360deg"] });
  // Cut to "#rrggbb" so that `addAlpha` starts from a colour without an alpha of its own.
  const light = cm.surface.slice(0, 7);
  return (
    <Animated.View style={{ width: side, height: side, transform: [{ rotate }] }}>
      <HueWheel {...band} />
      <Svg width={side} height={side}>
        {GLEAMS.map(([start, end]) => (
          <Sector
            key={start}
            {...band}
            endAngle={-degToRads(end)}
            fill={addAlpha(light, 0.3)}
            overrideColor={addAlpha(light, 0.1)}
            startAngle={-degToRads(start)}
          />
        ))}
      </Svg>
    </Animated.View>
  );
}

export interface HueCycleProps {
  centerOfSvg: number;
  maxRadius: number;
  /** The last one leads over to the first. */
  steps?: readonly HueStep[];
}

interface HueStep {
  inner: string;
  middle: string;
  outer: string;
}

/** From the outermost to the innermost, as parts of the whole. */
const DISCS = [
  { part: "outer", size: 1, opacity: 0.32 },
  { part: "middle", size: 0.83, opacity: 0.35 },
  { part: "inner", size: 0.63, opacity: 0.45 },
] as const;

/** Three discs whose colours move outwards. */
export function HueCycle({ centerOfSvg, maxRadius, steps }: HueCycleProps) {
  const { v2 } = useTheme();
  const hues = steps ?? v2.cycleHue;
  // At least 1, so that a single hue does not divide by zero. Four hues give 3 and stand at 0,
  // 1/3, 2/3 and 1 of the loop.
  const last = Math.max(hues.length - 1, 1);
  // Drives background colours and so runs in JavaScript, while the wheel's rotation may use the
  // native driver.
  const time = useLoop(HUES_TIME, false);
  // The largest disc comes first and the smaller ones lie over it. A `maxRadius` of 100 gives
  // radii of 100, 83 and 63.
  return DISCS.map(({ part, size, opacity }) => {
    const radius = maxRadius * size;
    // An interpolation needs at least two points, so a single hue is used as a fixed colour, and
    // an empty list leaves the discs without one.
    const [only] = hues;
    const backgroundColor =
      hues.length > 1
        ? time.interpolate({
            inputRange: hues.map((_, index) => index / last),
            outputRange: hues.map((step) => step[part]),
          })
        : only?.[part];
    const place = { top: centerOfSvg - radius, left: centerOfSvg - radius };
    const round = { width: 2 * radius, height: 2 * radius, borderRadius: radius };
    return <Animated.View key={part} style={[styles.disc, place, round, { opacity, backgroundColor }]} />;
  });
}
