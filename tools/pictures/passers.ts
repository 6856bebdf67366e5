/*
 * Holds small drawings of figures that move past, each on a grid just large enough for it.
 * Coordinates start at the grid's upper left corner, and layers are listed from back to front. The
 * car is the exception: it comes from `car`, drawn around 0, 0, and is shifted to 62, 55 to fit
 * its grid of 124 by 62.
 */
import { bar, box, disc, oval, path, poly, stroke } from "@/content/icons/kit/shapes";
import { type Drawing, type Layer, paint, placed } from "@/content/illustrations/drawing";
import { colors } from "./props";
import { car } from "./views";

/** Who comes by in front of the cameras of the demo home, on the way to the right. */

const passer = (width: number, height: number, ...layers: Layer[]): Drawing => ({
  grid: [width, height],
  layers,
});

/**
 * Colours both the walker's hair and the cat's coat, so a change here shows in two figures.
 */
const fur = "#5B5048";

/**
 * Figures face the way they go: the cat's tail curls near x 5 and its eye lies at 63.6. A figure
 * that grows needs a larger grid too, as some fill theirs to the edge: the vacuum's shadow is
 * centred at y 17.6 with a half height of 2.4, which ends exactly at 20. That shadow's colour
 * carries its own opacity in its last two hex digits.
 */
export const passers = {
  "passers/walker": passer(
    44,
    92,
    paint("#3D4A63", stroke("M20 52L10 88M22 52L33 86", 7)),
    paint(colors.slate, bar(9, 89, 16, 89, 4), bar(32, 88, 39, 87, 4)),
    paint("#D97B66", box(12, 22, 30, 58, [9, 9, 4, 4])),
    paint("#BF6552", stroke("M21 30L17 44L27 52", 5.4)),
    paint(colors.skin, disc(28, 53, 2.8), disc(22, 12, 8.4)),
    paint(fur, path("M12.6 13C11 1 30 -1 31 8C25 8 21 10 19 15C17 17 13 17 12.6 13Z")),
    paint(colors.accent, box(3, 28, 13, 48, 4)),
  ),
  "passers/cat": passer(
    76,
    44,
    paint(fur, stroke("M14 22Q2 20 5 6", 4.6), stroke("M18 26L13 41M26 28L29 41M46 28L42 41M52 26L57 41", 5)),
    paint(
      fur,
      box(13, 14, 58, 30, 8),
      disc(61, 14, 9),
      poly([54, 10], [55, 0], [61, 6]),
      poly([62, 6], [68, 0], [69, 10]),
    ),
    paint("#F2E4D2", disc(67, 17, 3.2)),
    paint(colors.warm, disc(63.6, 12, 1.5)),
  ),
  "passers/birds": passer(
    70,
    34,
    paint(
      colors.slate,
      stroke("M42 12Q49 4 55 11Q60 4 68 10M20 22Q26 15 31 21Q36 15 42 20M2 9Q7 3 11 8Q15 3 20 7", 2.6),
    ),
  ),
  "passers/butterfly": passer(
    24,
    22,
    paint(colors.warm, oval(7, 7, 6, 6.4), oval(17, 7, 6, 6.4)),
    paint("#D97B66", oval(8, 15.6, 4.4, 4.8), oval(16, 15.6, 4.4, 4.8)),
    paint(colors.slate, bar(12, 4, 12, 18, 2)),
  ),
  "passers/car": passer(124, 62, placed({ x: 62, y: 55 }, car(0, 0, "#C1503C"))),
  "passers/sailing_boat": passer(
    66,
    74,
    paint("#8A6242", bar(33, 6, 33, 60, 2.4)),
    paint(colors.white, path("M36 8Q58 30 60 52H36Z"), path("M30 14Q16 34 10 52H30Z")),
    paint("#C1503C", path("M4 57H62Q56 70 48 70H18Q8 70 4 57Z")),
  ),
  "passers/vacuum": passer(
    52,
    20,
    paint("#00000022", oval(26, 17.6, 25, 2.4)),
    paint(colors.lens, box(3, 8, 49, 17, [5, 5, 3, 3])),
    paint(colors.face, box(8, 4, 44, 9, [4, 4, 0, 0])),
    paint(colors.accent, disc(40, 12.4, 1.8)),
  ),
  "passers/balloon": passer(
    50,
    74,
    paint("#D97B66", path("M25 2C40 2 48 12 48 24C48 36 35 44 31 54H19C15 44 2 36 2 24C2 12 10 2 25 2Z")),
    paint(
      colors.warm,
      path("M25 2C33 2 36 14 36 24C36 36 31 44 29 54H21C19 44 14 36 14 24C14 14 17 2 25 2Z"),
    ),
    paint(colors.slate, bar(20, 54, 21, 62, 1), bar(30, 54, 29, 62, 1)),
    paint("#8A6242", box(19, 62, 31, 72, 2)),
  ),
} satisfies Record<string, Drawing>;
