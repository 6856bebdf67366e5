/*
 * Combines motifs shared with other icons into layered pictures on the 24 or 64 grid. The calendar
 * helper returns a finished half layer with an open corner, and its callers fill that corner with
 * a clock or a meal in the full layer.
 */
import { full, half, icon24, icon64, type Picture, slash } from "../kit/picture";
import { box, disc, mirror, ring, scale, stroke } from "../kit/shapes";
import { eye, mirrorBall, smallMeal, sparkles } from "../motifs";
import { clockHands } from "../tabBar";

/** Privacy, scenes, and what happens when. */

const [lids, iris] = eye().map((shape) => scale(shape, 2));

/** A calendar whose frame ends at the bottom's `x` and the right side's `y`, where something else stands. */
const calendar = (x: number, y: number) =>
  half(
    stroke(
      `M${x} 19.25H4A1.25 1.25 0 0 1 2.75 18V6A1.25 1.25 0 0 1 4 4.75H19A1.25 1.25 0 0 1 20.25 6V${y}`,
      1.5,
      "flat",
    ),
    box(2.75, 7.5, 20.25, 9),
    box(6.25, 2, 7.75, 6.5, 0.75),
    box(15.25, 2, 16.75, 6.5, 0.75),
  );

/**
 * Only the left waves are drawn; reflection about x 12 gives the right ones, so x 4 becomes 20.
 */
const nearWave = stroke("M4 5.9C8.4 9 8.4 15 4 18.1", 1.5);
const farWave = stroke("M1.9 8.7C4.4 10.6 4.4 13.4 1.9 15.3", 1.5);

export const planning = {
  // The lids and the iris are told apart by their order in what eye() returns, so that order
  // matters here.
  devicesStatusPrivacyOff: () => icon64(half(lids), full(iris, disc(34, 30, 2))),
  devicesStatusPrivacyOn: () => slash(icon64(half(lids, iris)), { width: 4, from: 8, to: 56, gap: 4 }),
  devicesStatusScenes: () => icon24(full(...mirrorBall()), ...sparkles().map((shape) => half(shape))),
  // The frame's two ends, (10.3, 19.25) and (20.25, 11), both lie about 6.56 from the clock's
  // centre at (16, 16). That is just outside its radius of 6, so moving or enlarging the clock
  // means new arguments for calendar.
  devicesStatusSchedule: () =>
    icon24(calendar(10.3, 11), full(ring(16, 16, 6, 4.5), stroke("M16 14V17H14", 1, "flat"))),
  devicesStatusScheduledMeal: () => icon24(calendar(8, 10.2), full(...smallMeal())),
  devicesStatusSensitivity: () =>
    icon24(full(disc(12, 12, 2), nearWave, mirror(nearWave, 12)), half(farWave), half(mirror(farWave, 12))),
  devicesStatusTimer: () => icon24(half(clockHands()), full(ring(12, 12, 10, 8.5))),
} satisfies Record<string, () => Picture>;
