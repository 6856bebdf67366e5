/*
 * Draws a ring of shares from the items' values, clockwise from the top, with labels on the larger
 * ones and `children` in the hole. `computePercentages` turns the items into shares, whose `id`
 * then links shade, path, label and choice. `startOf` adds up the shares before one to get its
 * angle, and `pathOf` makes the outline from it. A press changes a choice kept here, which a
 * changed `selectedSegment` replaces.
 */
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import Svg, { Path } from "react-native-svg";
import { useTheme } from "@/content/theme";
import { getColorHue, pickTextColorBasedOnBgColorAdvanced } from "@/core/colors";
import { degToRads, type Point, polar2Canvas, radiansToDeg } from "@/core/geometry";
import { Text } from "../text/Text";
import { RING_SIDE } from "./ringSizes";

interface PieChartItem {
  value: number;
  /** "#rrggbb". */
  color?: string;
}

interface PieChartShare extends PieChartItem {
  id: number;
  /** From 0 to 1. */
  percent: number;
}

export interface PieChartProps {
  chartSeries?: readonly PieChartItem[];
  /** "#rrggbb"; the items without a colour of their own take its shades. */
  color?: string;
  onSegmentClick?: (item: PieChartShare) => void;
  /** The place of the chosen item. */
  selectedSegment?: number;
  children?: ReactNode;
}

const CENTER = RING_SIDE / 2;
const BAND = RING_SIDE * 0.225;
const INNER = CENTER - BAND;
/** Half the gap between neighbours, as an angle on a radius. */
const trimOn = (radius: number) => radiansToDeg(2 / radius);
/**
 * Below this share the two trims at the inner edge would take more than the whole angle and the
 * sides would cross, so such slivers are drawn without a gap.
 */
const SMALLEST_TRIMMED = (2 * trimOn(INNER)) / 360;
const LABEL_HEIGHT = 25;

const styles = StyleSheet.create({
  frame: { width: RING_SIDE, height: RING_SIDE, alignItems: "center", justifyContent: "center" },
  chart: { ...StyleSheet.absoluteFill, borderWidth: 4, borderRadius: RING_SIDE / 2, overflow: "hidden" },
  center: { width: "54%", height: "54%", borderRadius: 150, alignItems: "center", justifyContent: "center" },
  label: {
    position: "absolute",
    width: BAND,
    height: LABEL_HEIGHT,
    textAlign: "center",
    pointerEvents: "none",
  },
});

/** The items above 0 with their shares. */
export function computePercentages(items: readonly PieChartItem[]): PieChartShare[] {
  // This also keeps the division below from a sum of 0. The `id` counts only what is left: values
  // of 3, 0 and 1 give the ids 0 and 1 with 0.75 and 0.25.
  const positive = items.filter(({ value }) => value > 0);
  const sum = positive.reduce((total, { value }) => total + value, 0);
  return positive.map((item, id) => ({ ...item, id, percent: item.value / sum }));
}

/** Clockwise from nine o'clock, in degrees. */
const at = (degrees: number, radius: number): Point =>
  polar2Canvas({ theta: Math.PI - degToRads(degrees), radius }, { x: CENTER, y: CENTER });

/**
 * Goes out along the first side, clockwise on the outer edge, in along the second side and back on
 * the inner edge. Each trim is an angle worth 2 units at its own radius, so the gap is about
 * equally wide inside and outside.
 */
function pathOf(start: number, percent: number): string {
  const isTrimmed = percent >= SMALLEST_TRIMMED;
  const end = start + percent * 360;
  const edge = (degrees: number, radius: number, inwards: 1 | -1) => {
    const { x, y } = at(degrees + (isTrimmed ? inwards * trimOn(radius) : 0), radius);
    return `${x} ${y}`;
  };
  // Without this flag SVG would take the shorter way round for a share above one half. A single
  // item of 100% shows thanks to the trims: without them its ends would coincide and the arcs
  // would vanish.
  const isLarge = percent > 0.5 ? 1 : 0;
  return [
    `M ${edge(start, INNER, 1)}`,
    `L ${edge(start, CENTER, 1)}`,
    `A ${CENTER} ${CENTER} 0 ${isLarge} 1 ${edge(end, CENTER, -1)}`,
    `L ${edge(end, INNER, -1)}`,
    `A ${INNER} ${INNER} 0 ${isLarge} 0 ${edge(start, INNER, 1)}`,
    "Z",
  ].join(" ");
}

/** Shares of a whole around a middle. A press chooses one. */
export function PieChart({
  chartSeries = [],
  color,
  onSegmentClick,
  selectedSegment,
  children,
}: PieChartProps) {
  const { cm } = useTheme();
  // `given` remembers the prop that the choice came from, so a press holds until the parent passes
  // another value; the same value again does not undo it.
  const [choice, setChoice] = useState({ given: selectedSegment, selected: selectedSegment });
  if (choice.given !== selectedSegment) setChoice({ given: selectedSegment, selected: selectedSegment });
  const { selected } = choice;
  const select = (id?: number) => setChoice({ ...choice, selected: id });

  const shades = getColorHue(color ?? cm.primary.surface, chartSeries.length);
  const shares = computePercentages(chartSeries);
  // Shares of 0.5, 0.25 and 0.25 start at 90, 270 and 360 degrees, where 90 is the top.
  const startOf = (id: number) =>
    90 + shares.slice(0, id).reduce((before, { percent }) => before + percent, 0) * 360;
  const drawn = shares.map((share) => {
    const fill = share.color ?? shades[share.id] ?? cm.inversesurface;
    const isFaint = selected !== undefined && selected !== share.id;
    const [light, dark] = [cm.neutral.neutral1, cm.neutral.neutral9];
    return {
      share,
      fill,
      isFaint,
      start: startOf(share.id),
      text: isFaint ? cm.onsurfacevariant : pickTextColorBasedOnBgColorAdvanced(fill, light, dark),
    };
  });
  return (
    <View style={styles.frame}>
      {shares.length > 0 && (
        <View style={[styles.chart, { borderColor: cm.surface, backgroundColor: cm.surface }]}>
          <Svg width="100%" height="100%" viewBox={`0 0 ${RING_SIDE} ${RING_SIDE}`}>
            {drawn.map(({ share, fill, isFaint, start }) => (
              <Path
                key={share.id}
                d={pathOf(start, share.percent)}
                fill={fill}
                fillOpacity={isFaint ? 0.3 : 1}
                onPress={() => {
                  // A second press on the chosen share clears the choice and is not reported to
                  // the parent.
                  if (share.id === selected) return select();
                  onSegmentClick?.(share);
                  select(share.id);
                }}
                testID={`pieChart_draw_${share.id}`}
              />
            ))}
          </Svg>
        </View>
      )}
      {drawn
        .filter(({ share }) => share.percent >= 0.05)
        .map(({ share, start, text }) => {
          // 180 is half of the full 360 degrees, so the label sits midway along its share and in
          // the middle of the band.
          const { x, y } = at(start + share.percent * 180, (INNER + CENTER) / 2);
          return (
            <Text
              key={share.id}
              preset="sectionTitle"
              style={[styles.label, { color: text, left: x - BAND / 2, top: y - LABEL_HEIGHT / 2 }]}
              text={`${(share.percent * 100).toFixed(1)}%`}
              version={2}
            />
          );
        })}
      {children && <View style={[styles.center, { backgroundColor: cm.surface }]}>{children}</View>}
    </View>
  );
}
