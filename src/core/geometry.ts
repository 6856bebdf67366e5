import { Dimensions } from "react-native";

export interface Point {
  x: number;
  y: number;
}

export interface PolarPoint {
  /** In radians, from -π to π. */
  theta: number;
  radius: number;
}

/** A point with y upward from an origin, on a canvas where y goes down. */
export const cartesian2Canvas = (point: Point, origin: Point): Point => ({
  x: origin.x + point.x,
  y: origin.y - point.y,
});

export const cartesian2Polar = ({ x, y }: Point): PolarPoint => ({
  theta: Math.atan2(y, x),
  radius: Math.hypot(x, y),
});

/** The canvas point at a distance from a centre, in the direction `theta`, counted counter-clockwise on the screen. */
export const polar2Canvas = ({ theta, radius }: PolarPoint, centre: Point): Point => ({
  x: centre.x + radius * Math.cos(theta),
  y: centre.y - radius * Math.sin(theta),
});

export const getDistanceBetweenTwoPoints = (
  a: readonly [number, number],
  b: readonly [number, number],
): number => Math.hypot(b[0] - a[0], b[1] - a[1]);

/** Which percentage `value` is of `total`. */
export const getPercentageByValue = (value: number, total: number): number => (value * 100) / total;

/** `percentage` percent of `total`. */
export const getValueByPercentage = (percentage: number, total: number): number => (percentage * total) / 100;

/** The largest side of the square in which the ring controls draw. */
export const MAX_SQUARE_SIZE = 340;

export function squareByScreenSize(): number {
  return Math.min(Math.round(Dimensions.get("window").width * 0.9), MAX_SQUARE_SIZE);
}

// Angles count counter-clockwise from three o'clock.

export function degToRads(degrees: number): number {
  return Number(((degrees * Math.PI) / 180).toFixed(6));
}

export function radiansToDeg(radians: number): number {
  return (radians * 180) / Math.PI;
}

/** A point on the circle in a square canvas, whose y grows downwards. */
export function polarToCartesian(angleDegrees: number, radius: number, center: number): Point {
  return polar2Canvas({ theta: (angleDegrees * Math.PI) / 180, radius }, { x: center, y: center });
}

/** The angle of a point in whole degrees, 360 on the right; its y grows upwards from the centre. */
export function cartesianToPolar(x: number, y: number): number {
  const degrees = Math.round(radiansToDeg(Math.atan2(y, x)));
  return y <= 0 && degrees <= 0 ? degrees + 360 : degrees;
}
