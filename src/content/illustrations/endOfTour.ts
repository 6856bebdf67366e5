/*
 * Puts together a closing picture of a cap, a book and a bulb with sparks and dots around them.
 * The cap is drawn where it stands, whereas book and bulb are drawn around their own origin and
 * then moved and turned into place. Shapes that serve both as a fill and as a guide for another
 * part are built once and shared.
 */
import {
  bar,
  box,
  disc,
  leftOf,
  move,
  oval,
  path,
  poly,
  rotate,
  stroke,
  together,
} from "../icons/kit/shapes";
import { type Layer, paint, placed, within } from "./drawing";
import { coolPalette } from "./palette";
import { gloss, light } from "./parts";

const sparks = [
  "M72 65H58.3",
  "M72.5 59.5L45.2 47.3",
  "M78 52L69.4 41",
  "M167 177L179.9 172.3",
  "M168 184L197.8 186.1",
  "M167.5 190.5L179.4 197.7",
];

/**
 * Follows the lower edge of the crown, from (110.8, 84.4) to (183.2, 113.6): the middle of that
 * edge is (147, 99), half its length is 39 and its slope is 22 degrees. A change to one of them
 * has to be made to the other.
 */
const opening = rotate(oval(147, 99, 39, 12), 22, [147, 99]);

/** Runs around the crown just above its opening, which hides the rest of it. */
const capBand = () =>
  together(move(opening, 2.2, -5.4), poly([110.8, 84.4], [113, 79], [185.4, 108.2], [183.2, 113.6]));

/**
 * The order hides loose ends. The opening covers the lower part of the band, and the board comes
 * last, over the top of the crown and the end of the tassel's cord.
 */
const graduationCap = (): Layer[] => [
  paint(
    coolPalette.accent,
    stroke("M115 37.5C119 36 122 38 123 43", 1.6),
    path("M112.6 38.6C104 33 96 25 92 18L96.5 19L94 12.5C102 15.5 112 24 117.4 35.4Z"),
    disc(115, 37.5, 2.6),
  ),
  paint("#B4C3C4", path("M122 66L180 64L183.2 113.6L110.8 84.4Z")),
  paint("#99ADAF", path("M179 66L188 90L183.2 113.6L158 108Z")),
  paint(coolPalette.accent, capBand()),
  paint(coolPalette.deepTeal, leftOf(capBand(), [179, 66], [162, 105])),
  paint("#B4C3C4", opening),
  paint("#7A9699", rotate(oval(147, 99, 37, 10), 22, [147, 99])),
  paint(coolPalette.slate, path("M91 48L155 35L228 89L187 93Q139 84 91 48Z")),
];

/** The book lies with its middle at the origin, not yet turned. */
const book = (): Layer[] => [
  paint(coolPalette.accent, box(-31.25, -37.2, 31.25, 37.2, [7.4, 0, 0, 0])),
  paint(coolPalette.deepTeal, box(-31.4, 31.8, 31.25, 43.2, [5.7, 0, 0, 5.7])),
  paint(coolPalette.accent, box(-29.6, 33.6, 31.25, 41.5, [4, 0, 0, 4])),
  paint("#E5EAEA", box(-27.6, 33.6, 31.25, 40.7, [3.5, 0, 0, 3.5])),
  within(
    box(-27.6, 33.6, 31.25, 40.7, [3.5, 0, 0, 3.5]),
    paint("#99ADAF", ...[35.1, 37.1, 39.1].map((y) => box(-28, y - 0.28, 32, y + 0.28))),
  ),
  paint(
    coolPalette.highlight,
    stroke("M-2.9 -6.6C-2.9 -12 5 -11.6 4.6 -6.6C4.3 -3.6 0.9 -3.4 0.9 0.2", 2.9),
    disc(0.9, 4.8, 1.9),
  ),
];

/**
 * Also the mask of the filament. The arc spans 33.6, twice its radius of 16.8, so it is exactly
 * half an ellipse with its top at -19.4.
 */
const bulbGlass = path("M-7.5 19.4C-7.5 9 -16.8 8 -16.8 -3A16.8 16.4 0 0 1 16.8 -3C16.8 8 7.5 9 7.5 19.4Z");

/**
 * The filament starts at y 20, just below the glass, and the mask cuts it off at 19.4. The first
 * ridge, 2.4 wide around 20.6, begins at that same height.
 */
const bulb = (): Layer[] => [
  paint("#7A9699", box(-7.6, 18.5, 7.6, 29)),
  paint(coolPalette.accent, bulbGlass),
  paint("#B4C3C4", ...[20.6, 23.7, 26.8].map((y) => bar(-7.15, y, 7.15, y, 2.4))),
  paint("#B4C3C4", path("M-8.35 29H8.35C8.35 34 5 37.5 0 37.5C-5 37.5 -8.35 34 -8.35 29Z")),
  within(
    bulbGlass,
    paint(
      coolPalette.highlight,
      stroke(
        "M-3.2 20L-6 2C-6.5 -2 -1.5 -3 -1.5 1C-1.5 4.5 -5 3 -3 0C-1 -3 3.5 -2.5 3 1.2C2.5 4.5 -1 3 1 0C3 -2.5 6.5 -1.5 6 2L3.2 20",
        1,
        "flat",
      ),
    ),
  ),
];

/**
 * The last gloss is placed in the picture's own coordinates, not the bulb's, so it doesn't follow
 * when the bulb is moved or turned.
 */
export const endOfTour = (): Layer[] => [
  paint(coolPalette.slate, ...sparks.map((spark) => stroke(spark, 1))),
  light(75.5, 191.5, 4.5, coolPalette.glass),
  light(115, 125, 4, coolPalette.paleTeal),
  light(208, 129, 3, coolPalette.deepTeal),
  light(98, 189, 2, coolPalette.deepTeal),
  light(177.5, 139.5, 2.5, "#112321"),
  ...graduationCap(),
  placed({ x: 57, y: 126, turn: -18.2 }, ...book()),
  placed({ x: 142, y: 184, turn: 17.3 }, ...bulb()),
  gloss(148.5, 176.3, [6.8, 4], 43.7, { opacity: 0.5, color: "#D2E6E3" }),
];
