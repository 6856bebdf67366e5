import { Dimensions } from "react-native";
import { type Point, polar2Canvas } from "@/common/geometry";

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
