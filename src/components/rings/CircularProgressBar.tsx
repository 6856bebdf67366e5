/*
 * Shows progress as a coloured band on a round track. Two full circles, the smaller painted over
 * the larger, leave the track, and a path computed from the angles lies on top of them. The
 * children are centred in the square around the inner circle. `radius` means the diameter here,
 * and is halved before any drawing.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Circle, Path } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { degToRads, type PolarPoint, polar2Canvas, squareByScreenSize } from "@/core/geometry";

interface Band {
  startAngle: number;
  endAngle: number;
  initialOrientationAngle: number;
  isCounterclockwise: boolean;
  thickness: number;
}

export interface CircularProgressBarProps extends Partial<Omit<Band, "endAngle">> {
  /** The outer diameter. */
  radius?: number;
  /** In degrees, as all angles here. */
  endAngle: number;
  outerCircleColor?: string;
  innerCircleColor?: string;
  ringColor?: string;
  children?: ReactNode;
}

const styles = StyleSheet.create({
  frame: { alignSelf: "center" },
  content: { position: "absolute", alignItems: "center", justifyContent: "center" },
});

/**
 * Outlines the band as one closed shape: along the outer edge from start to end, inwards, back
 * along the inner edge, and closed. A diameter of 100 and a thickness of 10 give arcs of radius 50
 * and 40.
 */
export function bandPath(diameter: number, band: Band): string {
  const { startAngle, endAngle, initialOrientationAngle, isCounterclockwise, thickness } = band;
  const outer = diameter / 2;
  const inner = outer - thickness;
  const direction = isCounterclockwise ? 1 : -1;
  const at = (radius: number, angle: number) => {
    const place: PolarPoint = { theta: degToRads(initialOrientationAngle + direction * angle), radius };
    const { x, y } = polar2Canvas(place, { x: outer, y: outer });
    return `${x} ${y}`;
  };
  // Rounding to five places keeps tiny errors from tipping the choice below: 180.000001 counts as
  // 180, which is still the small arc.
  const sweep = (Number(endAngle.toFixed(5)) % 360) - Number(startAngle.toFixed(5));
  // SVG needs to know which of two possible arcs is meant: 270 degrees is 0.75 of a turn and takes
  // the large one, 90 degrees the small one.
  const isLarge = Math.abs(sweep / 360) > 0.5 ? 1 : 0;
  // In SVG, 0 runs counterclockwise on the screen and 1 clockwise. The inner edge is drawn from
  // end to start, so it needs the opposite flag.
  const [there, back] = sweep * direction < 0 ? [1, 0] : [0, 1];
  return [
    `M ${at(outer, startAngle)}`,
    `A ${outer} ${outer} 0 ${isLarge} ${there} ${at(outer, endAngle)}`,
    `L ${at(inner, endAngle)}`,
    `A ${inner} ${inner} 0 ${isLarge} ${back} ${at(inner, startAngle)}`,
    "Z",
  ].join(" ");
}

/** A round track, filled from one angle to another, with room in its middle. */
export function CircularProgressBar(props: CircularProgressBarProps) {
  const {
    radius: diameter = squareByScreenSize(),
    startAngle = 0,
    endAngle,
    initialOrientationAngle = 0,
    thickness = 16,
    isCounterclockwise = true,
    children,
  } = props;
  const { cm } = useTheme();
  const center = diameter / 2;
  const inner = center - thickness;
  const band = { startAngle, endAngle, initialOrientationAngle, isCounterclockwise, thickness };
  return (
    <View style={[styles.frame, { width: diameter, height: diameter }]}>
      <Svg width={diameter} height={diameter}>
        <Circle cx={center} cy={center} r={center} fill={props.outerCircleColor ?? cm.outlinevariant} />
        <Circle cx={center} cy={center} r={inner} fill={props.innerCircleColor ?? cm.surface} />
        <Path d={bandPath(diameter, band)} fill={props.ringColor ?? cm.primary.surface} />
      </Svg>
      <View
        style={[styles.content, { top: thickness, left: thickness, width: 2 * inner, height: 2 * inner }]}
      >
        {children}
      </View>
    </View>
  );
}
