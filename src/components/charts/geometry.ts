import { cartesian2Canvas, type Point, squareByScreenSize } from "@/core/geometry";

// All lengths are units of the chart's canvas; x runs to the right and y downwards from the plot's upper left corner.

/** Side of the square plot. */
export const SVG_DEFAULT_SIZE = squareByScreenSize();
/** Share that the canvas has around the plot. */
export const SCALE_FACTOR = 0.2;
export const TEXT_HEIGHT = 16;
export const TEXT_WIDTH = 50;
/** Cells along x. */
export const DEFAULT_X_TICKS_NUMBER = 5;
/** Lines across. */
export const DEFAULT_Y_TICKS_NUMBER = 5;
export const DEFAULT_LINE_WIDTH = 3;
export const TOOLTIP_HEIGHT = 36;
export const TOOLTIP_WIDTH = 139;
export const POINTER_HEIGHT = 9;
export const POINTER_WIDTH = 16;
export const BORDER_RADIUS = 6;

export const ChartVariant = {
  DEFAULT: "default",
  SIMPLE_AREA: "simple_area",
  VERTICAL_BAR: "vertical_bar",
} as const;
export type ChartVariant = (typeof ChartVariant)[keyof typeof ChartVariant];

export interface DataPoint {
  y: number;
}

/** The values at the lower and the upper edge of the plot. */
export interface Range {
  min: number;
  max: number;
}

const SIDE = SVG_DEFAULT_SIZE;

/** A point with y upwards from the lower edge of something `height` high. */
export const canvasCoordinates = (x: number, y: number, height: number): Point =>
  cartesian2Canvas({ x, y }, { x: 0, y: height });

/** The place of a value on the plot's height. */
export function canvas2graph(x: number, value: number, min: number, max: number): Point {
  // Where both edges stand for one value, that value lies at the lower one.
  return { x, y: SIDE - ((value - min) * SIDE) / (max - min || 1) };
}

export const rangeOf = (yAxis: readonly number[]): Range => ({
  min: yAxis[0] ?? 0,
  max: yAxis[yAxis.length - 1] ?? 0,
});

/** The way from one point to the next when there are as many as the largest of these counts. */
export const stepBetween = (width: number, ...counts: number[]): number =>
  width / Math.max(Math.max(...counts) - 1, 1);

/** The part of the canvas that a drawing of this width shows. */
export function viewOf(width: number): { x: number; y: number; width: number; height: number } {
  const scale = 1 + SCALE_FACTOR;
  return {
    x: -((scale * width - SIDE) / 2 - TEXT_WIDTH / 2),
    y: -(SIDE * SCALE_FACTOR) / 4,
    width: scale * width,
    height: scale * SIDE,
  };
}

/** The cell under a touch, counted from the drawing's left edge; nothing beside the plot. */
export function cellAt(touchX: number, width: number, step: number): number | undefined {
  const x = touchX * (1 + SCALE_FACTOR) + viewOf(width).x;
  return x < 0 || x > SIDE ? undefined : Math.floor(x / step);
}

interface PlacedLabel {
  /** Counts the steps from the left. */
  position: number;
  label: string | number;
}

/** Spreads more than two labels over the positions of an axis, as evenly as whole positions allow. */
export function placeLabels(labels: readonly (string | number)[], positions: number): PlacedLabel[] {
  const gaps = labels.length - 1;
  const every = labels.length > 2 && positions > 2 * gaps ? Math.floor((positions - 1) / gaps) : 1;
  return labels
    .map((label, index) => ({ label, position: index * every }))
    .filter(({ label }) => label !== "");
}

/** The line through the values, and the area under it, as paths. */
export function areaPaths(
  data: readonly DataPoint[],
  step: number,
  { min, max }: Range,
): { outline: string; area: string } {
  if (data.length === 0) return { outline: "", area: "" };
  const points = data.map((point, index) => canvas2graph(step * index, point.y, min, max));
  const line = points.map(({ x, y }, index) => `${index === 0 ? "M" : "L"}${x}, ${y}`).join(" ");
  const outline = `${line} H${step * data.length}`;
  return { outline, area: `${outline} V${SIDE} H0` };
}

/** One bar for each value, from the level of zero, in the middle of its cell. */
export function barsPath(
  data: readonly DataPoint[],
  step: number,
  { min, max }: Range,
  barWidth?: number,
): string {
  const width = barWidth || (3 * step) / 4;
  const base = canvas2graph(0, 0, min, max).y;
  return data
    .map((point, index) => {
      const left = step * index + (step - width) / 2;
      const top = canvas2graph(left, point.y, min, max).y;
      return `M${left}, ${base} V${top} H${left + width} V${base} Z`;
    })
    .join(" ");
}

/** How far the left edge of a tooltip's box lies from its point, so that the box stays in the drawing. */
export function tooltipOffset(xValue: number, boxWidth: number, totalGridWidth: number): number {
  const canvas = (1 + SCALE_FACTOR) * totalGridWidth;
  const left = -(canvas - SIDE - TEXT_WIDTH) / 2;
  const right = (canvas + SIDE + TEXT_WIDTH) / 2;
  const centred = -boxWidth / 2;
  if (xValue + centred < left) return left - xValue;
  if (xValue - centred > right) return right - boxWidth - xValue;
  return centred;
}
