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
