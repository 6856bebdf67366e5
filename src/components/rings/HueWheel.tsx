/*
 * Paints a wheel of hues from 360 sectors of one degree each and lays a radial gradient over them
 * that hides the colour towards the middle. `memo` keeps that many shapes from being rendered
 * again while the three measures stay the same, as during a drag; a change of theme still redraws
 * them.
 */
import { memo } from "react";
import { StyleSheet } from "react-native";
import Svg, { Circle, Defs, RadialGradient, Stop } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { degToRads } from "@/core/geometry";
import { useGradientId } from "@/platform/gradientId";
import { OWN_LAYER } from "@/platform/ownLayer";
import { Sector } from "./Sector";

interface HueWheelProps {
  center: number;
  innerRadius: number;
  outerRadius: number;
}

const HUES = Array.from({ length: 360 }, (_, hue) => hue);

/** Red at three o'clock, then clockwise through all hues; white towards the middle. It is drawn once. */
export const HueWheel = memo(function HueWheel({ center, innerRadius, outerRadius }: HueWheelProps) {
  const { cm } = useTheme();
  const id = useGradientId("white");
  const side = 2 * center;
  // It covers fully up to half of `outerRadius` and fades out to nothing at the rim. Where the
  // hole has half the outer radius, the band thus begins in this colour alone.
  const white = cm.neutral.neutral1;
  return (
    <Svg width={side} height={side} style={[StyleSheet.absoluteFill, OWN_LAYER]} pointerEvents="none">
      <Defs>
        <RadialGradient id={id} cx={center} cy={center} r={outerRadius} gradientUnits="userSpaceOnUse">
          <Stop offset={0.5} stopColor={white} stopOpacity={1} />
          <Stop offset={1} stopColor={white} stopOpacity={0} />
        </RadialGradient>
      </Defs>
      <Circle cx={center} cy={center} r={outerRadius + 2.5} fill={cm.surface} />
      {HUES.map((hue) => (
        <Sector
          key={hue}
          center={center}
          endAngle={-degToRads((hue + 1) % 360)}
          innerRadius={innerRadius}
          outerRadius={outerRadius}
          startAngle={-degToRads(hue)}
        />
      ))}
      <Circle cx={center} cy={center} r={outerRadius} fill={`url(#${id})`} />
    </Svg>
  );
});
