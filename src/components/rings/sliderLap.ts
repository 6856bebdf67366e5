export const ONE_CIRCLE_LAP = 360;
export const THREE_QUARTER_CIRCLE_LAP = 270;
export const HALF_CIRCLE_LAP = 180;
export const QUARTER_CIRCLE_LAP = 90;

export type StartPosition = "right" | "top" | "left" | "bottom";

/** Counter-clockwise from three o'clock, in degrees, as all angles of the handle. */
export const START_ANGLES: Readonly<Record<StartPosition, number>> = {
  right: ONE_CIRCLE_LAP,
  top: QUARTER_CIRCLE_LAP,
  left: HALF_CIRCLE_LAP,
  bottom: THREE_QUARTER_CIRCLE_LAP,
};

/** So close to the end that the ring is full, but the arc's ends don't meet. */
const FULL = 359.8;

export const angleOfLevel = (percent: number, start: number): number =>
  start - Math.min((percent * ONE_CIRCLE_LAP) / 100, FULL);

/** How far the handle is from the start, clockwise in degrees. */
export function progressAt(angle: number, start: number): number {
  // Whole degrees make this one mean three o'clock as well.
  if (angle === 1) return start;
  return angle > start ? ONE_CIRCLE_LAP - angle + start : start - angle;
}

interface Reached {
  /** Where the handle goes. */
  angle: number;
  /** What that means, in degrees from the start. */
  progress: number;
}

/** The handle follows the finger, but stops at the start and the end instead of jumping over to the other one. */
export function followFinger(handle: number, finger: number, start: number): Reached {
  const before = progressAt(handle, start);
  const wanted = progressAt(finger, start);
  if (before < QUARTER_CIRCLE_LAP && wanted > HALF_CIRCLE_LAP) return { angle: start, progress: 0 };
  if (before > 315 && wanted < HALF_CIRCLE_LAP)
    return { angle: (start + ONE_CIRCLE_LAP - FULL) % ONE_CIRCLE_LAP, progress: ONE_CIRCLE_LAP };
  return { angle: finger, progress: wanted };
}
