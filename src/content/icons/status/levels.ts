/*
 * Draws a speed dial, a fan, an ultraviolet lamp and a drop filled to a level. Small functions
 * make the parts from angles or heights, and the entries choose between them. The lamp and its
 * letters are exported, so changes to their measures reach beyond this table.
 */
import { full, half, icon24, icon64, type Layer, type Picture, slash } from "../kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  frame,
  inset,
  leftOf,
  move,
  poly,
  rotate,
  type Shape,
  stroke,
  together,
  without,
} from "../kit/shapes";
import { drop } from "../motifs";

/** Speeds, water levels and the lamp that keeps the water clean. */

const HUB = [12, 14.9] as const;
/**
 * Angles grow clockwise from the right, since y points down. The right section starts at -40
 * rather than 320 so that the first angle stays below the second; gaps of 9 degrees part the
 * sections.
 */
type Section = "left" | "top" | "right";
/** From which angle to which the sections of the dial run. */
const SECTIONS: Record<Section, readonly [number, number]> = {
  left: [156, 220],
  top: [229, 311],
  right: [-40, 24],
};
const thick = (name: Section): Shape => arc(...HUB, 10, 6, ...SECTIONS[name], "flat");
const thin = (name: Section): Shape => arc(...HUB, 10, 8.5, ...SECTIONS[name], "flat");
/**
 * The wall is 1.5 on all sides: from 8.5 to 10 and 6 to 7.5 along the arcs, and at the ends 10.7
 * degrees, which at the middle radius of 8 is 8 × 10.7 × π / 180 ≈ 1.5.
 */
const hollow = (name: Section): Shape => {
  const [from, to] = SECTIONS[name];
  return without(thick(name), arc(...HUB, 8.5, 7.5, from + 10.7, to - 10.7, "flat"));
};
/**
 * Points right at 0 degrees, so 180 is left and 270 is up.
 */
const needle = (degrees: number): Shape =>
  rotate(together(disc(...HUB, 1), poly([12, 13.9], [16.5, 14.7], [16.5, 15.1], [12, 15.9])), degrees, HUB);

const bracket = stroke("M8 14V10A2 2 0 0 1 10 8H54A2 2 0 0 1 56 10V14", 4, "flat");
const tabs = [box(54, 18, 58, 26, [0, 0, 2, 2]), box(6, 18, 10, 26, [0, 0, 2, 2])];
const outerRays = [bar(17, 37.7, 9, 51.6, 4), bar(47, 37.7, 55, 51.6, 4)];
export const uvLamp = (middleRay: Shape, ...letters: Shape[]): Picture =>
  icon64(
    full(bracket, ...tabs, ...letters),
    ...[frame(14, 14, 50, 30, 4, 2), middleRay, ...outerRays].map((shape): Layer => half(shape)),
  );
/** Without them it is any lamp. They stand as far from the middle as its ray needs. */
export const uvLetters = (aside: number): Shape[] => [
  move(stroke("M-3.5 45V52.5A3.5 3.5 0 0 0 3.5 52.5V45", 3.5, "flat"), 32 - aside, 0),
  move(stroke("M-4.2 45.4L0 57L4.2 45.4", 3.5, "flat"), 32 + aside, 0),
];
const middleRay = bar(32, 38, 32, 54, 4);

/**
 * The water is this shape drawn in by 2, which keeps it off the wall, and cut at a y: 25 leaves it
 * nearly full, 43 only the bottom.
 */
const reservoir = drop(32, 14.3, 54.4, 24);
const dropOutline = without(drop(32, 5.3, 58.7, 32), reservoir);
const waterUpTo = (y: number): Shape => leftOf(inset(reservoir, 2), [1, y], [0, y]);

/**
 * Three copies a third of a turn apart, so an arc has to stay below 120 degrees. The longest one,
 * for high wind, spans 47.
 */
const aroundFan = (...shapes: Shape[]): Shape[] =>
  [0, 120, 240].flatMap((degrees) => shapes.map((shape) => rotate(shape, degrees, [12, 12])));
const blade = stroke("M12.75 10.7V4.3A3.6 3.6 0 0 1 18.29 7.5L12.75 10.7", 1.5);
/** A fan of three blades; dashes that trail them show how fast it turns. */
const fan =
  (outer: readonly [from: number, to: number], inner = outer) =>
  () =>
    icon24(
      half(...aroundFan(arc(12, 12, 10, 8.5, ...outer, "flat"), arc(12, 12, 6, 4.5, ...inner, "flat"))),
      full(disc(12, 12, 2), ...aroundFan(blade)),
    );

export const levels = {
  // The needle at -45 points into the gap between the top section, which ends at 311 or -49, and
  // the right one, which begins at -40.
  devicesStatusSpeed: () =>
    icon24(full(hollow("top")), full(hollow("left")), full(needle(-45)), half(thin("right"))),
  // In the three gauges the needle's section is thick and full, those already passed are thick and
  // half, and those still ahead are thin.
  devicesStatusSpeedgaugeLow: () =>
    icon24(full(needle(180)), half(thin("right"), thin("top")), full(thick("left"))),
  devicesStatusSpeedgaugeMedium: () =>
    icon24(full(needle(270)), half(thin("right")), full(thick("top")), half(thick("left"))),
  devicesStatusSpeedgaugeHigh: () =>
    icon24(full(needle(0)), full(thick("right")), half(thick("left")), half(thick("top"))),
  devicesStatusWindspeedLow: fan([-115, -90]),
  devicesStatusWindspeedMedium: fan([-131, -90], [-127, -90]),
  devicesStatusWindspeedHigh: fan([-143.5, -96.5], [-139, -101]),
  // At 9.3 the first letter's middle is at 22.7 and its line reaches 5.25 further, to 27.95, about
  // 2 short of the ray's edge at 30.
  devicesStatusUvLightActivated: () => uvLamp(middleRay, ...uvLetters(9.3)),
  // The bar would leave only scraps of the letters.
  devicesStatusUvLightDeactivated: () => slash(uvLamp(middleRay)),
  devicesStatusWaterLevelFull: () => icon64(half(dropOutline), full(waterUpTo(25))),
  devicesStatusWaterLevelLow: () => icon64(half(dropOutline), full(waterUpTo(43))),
  devicesStatusWaterLevelEmpty: () => slash(icon64(half(dropOutline))),
} satisfies Record<string, () => Picture>;
