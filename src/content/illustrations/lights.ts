/*
 * Draws a hanging lamp, an LED strip, a floodlight and a solar light as layer lists. Light is a
 * white shape with a fade that starts at or near the source, mostly painted before the body so
 * that the body hides where it begins. Symmetrical parts are described for one side and mirrored,
 * or computed from a side of -1 or 1. Tables of positions supply the repeated LEDs and cells.
 */
import { bar, box, mirror, path, poly, ring, stroke, together } from "../icons/kit/shapes";
import { glow, ground, type Layer, paint, translucent, within } from "./drawing";
import { coolPalette, palette } from "./palette";
import { gloss, lens, light, softPoly } from "./parts";

/**
 * The fade is gone at two thirds of the way from 114 to 363, near 281, so the beam still has about
 * a quarter of its strength at its lower edge, 240. The shade is painted after the glass and
 * covers its top, from 100 to 108.
 */
export const lighting = (): Layer[] => [
  paint(coolPalette.slate, box(120, 0, 122, 50)),
  paint(glow(114, 363), poly([96, 110], [146, 110], [276, 240], [-34, 240])),
  paint(coolPalette.deepTeal, box(111, 46, 131, 73, [10, 10, 0, 0])),
  paint(
    coolPalette.glass,
    path("M105 100H137C141 113 158 122 158 143A37 37 0 0 1 84 143C84 122 101 113 105 100Z"),
  ),
  gloss(135, 162, [14, 5], -36),
  paint(coolPalette.slate, together(...[55, 60, 65].map((y) => bar(111, y - 1.8, 131, y + 1.8, 2, "flat")))),
  paint(coolPalette.accent, poly([111, 73], [131, 73], [146, 108], [96, 108])),
  paint(coolPalette.deepTeal, poly([111, 73], [131, 73], [133.1, 78], [108.9, 78])),
  light(115, 92, 3.6, coolPalette.paleTeal),
  light(127, 92, 3.6, coolPalette.deepTeal),
];

/**
 * One entry for each straight run of the ribbon: `x` and `y` are the centre of its first LED, and
 * `lit` goes from left to right and also sets how many there are. The last run has five, from 63
 * to 173.4.
 */
const STRIP_LEDS = [
  { y: 41, x: 90, lit: [true, false] },
  { y: 83, x: 91, lit: [false, true, false, true] },
  { y: 126, x: 63, lit: [false, true, false, true, false] },
];
const LED_PITCH = 27.6;

/**
 * The spot of gloss is weaker on a lit LED, 0.4 against 0.8.
 */
const ribbonLed = (x: number, y: number, lit: boolean): Layer[] => [
  paint(palette.lightGrey, ring(x, y, 9.2, 7.5)),
  light(x, y, 5, lit ? palette.accent : palette.disc),
  gloss(x + 1.6, y + 1.6, [2.5, 2], -45, { opacity: lit ? 0.4 : 0.8 }),
];

/**
 * The first two glows fill the gaps between the ribbon's runs and fade out near the top of the
 * next run: 53 + 0.67 * 24 is about 69, just above 71. The last glow flares past both sides, so a
 * box trims it, and it starts at 138, the foot of the lowest run.
 */
export const ledStrip = (): Layer[] => [
  paint(glow(53, 77), box(66, 53, 148, 71)),
  paint(glow(96, 121.4), box(84, 96, 202, 113)),
  paint(
    palette.face,
    path(
      "M148 28H84C70 28 63 37 63 48C63 54 63.4 58 64 62C71 56 81 53 92 53H148Z M64 62C63.4 66 63 70 63 76C63 87 70 96 84 96H176C187 96 197 99 204 105C204.6 101 205 97 205 91C205 80 198 71 184 71H92C81 71 71 68 64 62Z M204 105C204.6 109 205 113 205 118C205 129 198 138 184 138H40V113H176C187 113 197 111 204 105Z",
    ),
  ),
  ...STRIP_LEDS.flatMap(({ x, y, lit }) =>
    lit.flatMap((on, index) => ribbonLed(x + index * LED_PITCH, y, on)),
  ),
  paint(
    palette.highlight,
    stroke("M148 26.4H84C69 26.4 61.4 36 61.4 48C61.4 54 61.9 58 62.6 62", 3.3, "flat"),
    stroke(
      "M70 65C76 68 83 69.4 92 69.4H184C199 69.4 206.6 79 206.6 91C206.6 97 206.2 101 205.4 105",
      3.3,
      "flat",
    ),
    stroke("M198 107.6C192 110.4 185 111.4 176 111.4H40", 3.3, "flat"),
  ),
  paint(palette.shadowSide, box(148, 28, 154, 53, [0, 5, 0, 0]), box(34, 113, 40, 138)),
  within(box(0, 138, 240, 219), paint(glow(138, 263.4), poly([42, 138], [187, 138], [289, 240], [-60, 240]))),
];

/** The left one of the two lamp heads. */
const headSlats = together(
  path("M46.7 91.5H47A2 2 0 0 1 49 93.5V134.5A2 2 0 0 1 47 136.5H46.7A31 31 0 0 1 46.7 91.5Z"),
  path(
    "M60.2 84H61A2 2 0 0 1 63 86V142A2 2 0 0 1 61 144H60.2A31 31 0 0 1 52 140.5V87.5A31 31 0 0 1 60.2 84Z",
  ),
  box(66, 83.5, 77, 144.5, 2),
  box(80, 83.5, 91, 144.5, 2),
);
/**
 * `inset` draws the edge in on every side, and `lower` moves the whole outline down. The height 76
 * - 2 * inset is twice the radius, so the left end stays a true half circle: inset 3 gives 79 to
 * 149 and radius 35. From an inset of 32 on, the straight edge would no longer lie to the right of
 * the curve.
 */
const headOutline = (inset: number, lower = 0) =>
  path(
    `M68 ${76 + inset + lower}H${100 - inset}V${152 - inset + lower}H68A${38 - inset} ${38 - inset} 0 0 1 68 ${76 + inset + lower}Z`,
  );

/**
 * Mirrored at x 120, the middle of the lamp: a head from 30 to 100 gets its twin from 140 to 210.
 */
const bothSides = (shape: ReturnType<typeof headOutline>) => together(shape, mirror(shape, 120));

/**
 * The same outline makes three layers of the heads: 4 lower for the shadow, unchanged for the
 * face, and 3 smaller for the pane, which leaves a rim 3 wide.
 */
export const floodlight = (): Layer[] => [
  within(ground, paint(glow(101, 368), poly([45, 96], [195, 96], [379, 240], [-139, 240]))),
  paint(palette.darkGrey, box(100, 120, 140, 165, [0, 0, 7, 7])),
  paint(palette.shadowSide, bothSides(headOutline(0, 4))),
  paint(palette.midGrey, path("M100 72.5Q120 68.5 140 72.5V156Q120 160 100 156Z")),
  ...lens(120, 89, { radii: [9.5, 7.8, 5.8, 3.7], gloss: { dx: 2.4, dy: -2.4, radius: 2 } }),
  paint(palette.accent, box(105.75, 132, 134.25, 145.4, 2)),
  paint(palette.shadowSide, box(107, 133, 133, 134.6, 0.8)),
  paint(palette.face, bothSides(headOutline(0))),
  paint(palette.disc, bothSides(headOutline(3))),
  paint(palette.highlight, bothSides(headSlats)),
  light(120, 109, 2.6, palette.accent),
  light(120, 118, 2.6, palette.disc),
  translucent(
    0.3,
    paint(
      palette.glare,
      poly([115, 145.4], [120.5, 145.4], [125, 132], [119.5, 132]),
      poly([123, 145.4], [125.4, 145.4], [129.9, 132], [127.5, 132]),
    ),
  ),
];

/**
 * Half the panel's width at height `y`: 36.5 at 54 and 43 at 90, the corners of the accent panel
 * drawn below. Both have to change together.
 */
const panelEdge = (y: number) => 36.5 + ((y - 54) * 6.5) / 36;
/**
 * Tops of cells that are 10 high, so 2.5 remains between the rows, as much as between the columns.
 */
const cellRows = [60.75, 73.25];
/** One cell of the panel: `side` is -1 at the left and 1 at the right. */
const cell = (top: number, side: 1 | -1) => {
  // Distances from the middle line, mirrored by `side`. The outer edge keeps 5.5 from the panel's
  // slanting edge: for top 60.75 on the left, `upper` is about 87.8 and `lower` about 86.
  const [inner, upper, lower] = [1.25, panelEdge(top) - 5.5, panelEdge(top + 10) - 5.5].map(
    (x) => 120 + side * x,
  );
  return { inner, upper, lower, top, bottom: top + 10 };
};
const cells = cellRows.flatMap((top) => [cell(top, -1), cell(top, 1)]);

/**
 * The beam starts behind the housing, and the ground's circle cuts off its wide foot.
 */
export const solarLight = (): Layer[] => [
  within(ground, paint(glow(135, 300), poly([83, 132], [157, 132], [258, 240], [-18, 240]))),
  paint(palette.midGrey, box(112, 165, 128, 201)),
  paint(palette.shadowSide, box(80.5, 98.5, 159.5, 177.5, 16)),
  paint(palette.face, box(80.5, 92.5, 159.5, 171.5, 16)),
  paint(palette.disc, box(88.5, 100.5, 151.5, 163.5, 12)),
  paint(palette.face, box(101.5, 199, 138.5, 209, [8, 8, 0, 0])),
  paint(
    palette.highlight,
    box(94, 106.5, 104, 157.5, [8, 1, 1, 8]),
    box(108, 106.5, 118, 157.5, 1),
    box(122, 106.5, 132, 157.5, 1),
    box(136, 106.5, 146, 157.5, [1, 8, 8, 1]),
  ),
  paint(palette.shadowSide, box(78, 88, 162, 96.5, [0, 0, 8, 8])),
  paint(palette.blue, box(72, 86, 168, 94, [0, 0, 4, 4])),
  paint(palette.accent, softPoly(5, [83.5, 54], [156.5, 54], [163, 90], [77, 90])),
  paint(palette.blue, softPoly(3, [87.2, 58], [152.8, 58], [157.8, 86], [82.2, 86])),
  paint(
    palette.face,
    ...cells.map(({ inner, upper, lower, top, bottom }) =>
      poly([inner, top], [upper, top], [lower, bottom], [inner, bottom]),
    ),
  ),
  translucent(
    0.5,
    paint(
      palette.highlight,
      ...cells.map(({ inner, upper, lower, top, bottom }) => {
        // `inner` is the right edge of a left cell but the left edge of a right one. Sorting them
        // by position lets the shine fill the lower right half in both columns, where mirroring
        // would have flipped it.
        const [left, right, topRight] = inner < 120 ? [lower, inner, inner] : [inner, lower, upper];
        return poly([left, bottom], [topRight, top], [right, bottom]);
      }),
    ),
  ),
];
