import { clamp } from "@/common/clamp";
import type { Point } from "@/core/geometry";
import { angleAt } from "./geometry";

// A level goes clockwise around the ring, from the bottom to the bottom.

export function levelAt(point: Point, center: number): number {
  return ((270 - angleAt(point, center) + 360) % 360) / 3.6;
}

/** A drag past the start or the end stops there instead of jumping over to the other one. */
export function followFinger(before: number, finger: number): number {
  if (before < 25 && finger > 75) return 0;
  if (before > 75 && finger < 25) return 100;
  return finger;
}

/** The handle lies a little ahead of a low level, where it can be seen, and a little within a higher one. */
export function handleAngle(level: number): number {
  return 270 - 3.6 * level + clamp(level - 6, -3, 3);
}
