import { clamp } from "@/common/clamp";
import { type ColorRecord, hsv2FullColorSchema } from "@/core/colors";
import { cartesian2Polar, type Point, polar2Canvas, radiansToDeg, squareByScreenSize } from "@/core/geometry";

// Angles count counter-clockwise from three o'clock.

export const COLOR_PICKER_LAUNCHER_RELATION_SIZE = 360.45;
export const COLOR_PICKER_LAUNCHER_DEFAULT_SIZE = 103;
/** Of the centre of a ring. */
export const OUTER_BORDER_WIDTH = 10;
export const RIGHT_CORNER_IN_RADS = 0.79;

export const DEFAULT_CYCLE_COLOR_STEPS = [
  "#F4511E",
  "#FB8C00",
  "#FDD835",
  "#43A047",
  "#1E88E5",
  "#8E24AA",
  "#D81B60",
];
export const DEFAULT_DECIBELS_PATTERN = [0, 180, 165, 140, 150, 190, 185];

export const fixNumber = (value: number, digits = 5): number => Number(value.toFixed(digits));

/** The sizes of a ring in a square canvas. */
export interface RingGeometry {
  handlerSize: number;
  /** The side of the canvas, which has room for the handles around the ring. */
  fullContainerSize: number;
  outerRadius: number;
  innerRadius: number;
  whiteBorderOuterRadius: number;
  /** Of the centre, on both axes. */
  centerOfSvg: number;
}

export interface RingSizes {
  size?: number;
  outerRadius?: number;
  innerRadius?: number;
  whiteBorderOuterRadius?: number;
}

/** A size of 0 counts as not given. */
export function ringGeometry({ size = squareByScreenSize(), ...given }: RingSizes = {}): RingGeometry {
  const handlerSize = fixNumber(size / 24);
  const fullContainerSize = size + handlerSize * 2.7;
  const outerRadius = given.outerRadius || fixNumber(size / 2);
  return {
    handlerSize,
    fullContainerSize,
    outerRadius,
    innerRadius: given.innerRadius || fixNumber((size * 0.55) / 2),
    whiteBorderOuterRadius: given.whiteBorderOuterRadius || outerRadius + 4,
    centerOfSvg: fixNumber(fullContainerSize / 2),
  };
}

/** Turns a level counted from the top into one counted from the bottom, and back. */
export const normalizePercentage = (percentage: number, digits = 0): number =>
  fixNumber(100 - percentage, digits);

interface DiscTouch {
  yCoord: number;
  innerContentRadius: number;
  centerOfSvg: number;
  /** The lowest level, in percent from the bottom. */
  minValue: number;
}

/** How far below the upper edge of a disc a touch lies: in percent of its height, and on the canvas. */
export function getNormalizedHeight({ yCoord, innerContentRadius, centerOfSvg, minValue }: DiscTouch): {
  percentage: number;
  value: number;
} {
  const height = 2 * innerContentRadius;
  const value = clamp(yCoord - (centerOfSvg - innerContentRadius), 0, height);
  return { percentage: Math.min((value * 100) / height, 100 - minValue), value };
}

/** The direction in which a point of the canvas lies from its middle: 0 up to 360 degrees. */
export function angleAt({ x, y }: Point, center: number): number {
  const degrees = radiansToDeg(Math.atan2(center - y, x - center));
  return degrees < 0 ? degrees + 360 : degrees;
}

/** Whether an angle lies within a range, which may lead over three o'clock. Its ends don't count. */
export function isNumberBetween(value: number, start: number, end: number): boolean {
  if (start <= end) return start < value && value < end;
  return (start < value && value < 360) || (0 <= value && value < end);
}

interface AngleRange {
  startAngle: number;
  endAngle: number;
}

/** The last segment that holds the angle, or -1. */
export function getSegmentSelectedIndexByAngle(angle: number, segments: readonly AngleRange[]): number {
  return segments.findLastIndex(({ startAngle, endAngle }) => isNumberBetween(angle, startAngle, endAngle));
}

type HandleEvent = "edit" | "create" | "remove";

interface RingTouch {
  outerRadius?: number;
  innerRadius?: number;
  centerOfSvg?: number;
  event: HandleEvent;
  coords: { svgX: number; svgY: number };
}

interface RingTouchPlace {
  /** Where a handle under the finger lies, which can't leave its area. */
  rangedRadius: number;
  theta: number;
  /** Of the finger itself. */
  radius: number;
}

/** How far the handle that waits in the corner may be pulled out of the ring. */
const CORNER_REACH = 40;

/** Where on the ring a touch on the canvas leads a handle. */
export function coordsToAngle(touch: RingTouch): RingTouchPlace {
  const { outerRadius = 0, innerRadius = 0, centerOfSvg = 0, event, coords } = touch;
  const { theta, radius } = cartesian2Polar({ x: coords.svgX - centerOfSvg, y: centerOfSvg - coords.svgY });
  if (event === "edit") return { rangedRadius: Math.min(radius, outerRadius), theta, radius };

  const onRing = { rangedRadius: clamp(radius, innerRadius, outerRadius), theta, radius };
  const angle = fixNumber(theta);
  if (event === "create" || angle <= 0.65 || angle >= 0.94 || radius <= outerRadius) return onRing;
  return {
    rangedRadius:
      radius > outerRadius + 10 ? Math.min(radius, outerRadius + CORNER_REACH) : onRing.rangedRadius,
    theta: RIGHT_CORNER_IN_RADS,
    radius,
  };
}

interface RingPlace {
  angle: number;
  radius: number;
  outerRadius?: number;
  innerRadius?: number;
  centerOfSvg?: number;
}

/** The canvas point of a place on the ring, and its colour: all around goes the hue, outwards the saturation. */
export function getCoordinatesAndColorSchema(place: RingPlace): {
  x: number;
  y: number;
  colors: ColorRecord;
} {
  const { angle, radius, outerRadius = 0, innerRadius = 0, centerOfSvg = 0 } = place;
  const degrees = radiansToDeg(angle);
  const saturation = ((radius - innerRadius) * 100) / (outerRadius - innerRadius) || 0;
  return {
    ...polar2Canvas({ theta: angle, radius }, { x: centerOfSvg, y: centerOfSvg }),
    colors: hsv2FullColorSchema(degrees > 0 ? degrees : degrees + 360, saturation),
  };
}
