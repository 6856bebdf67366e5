/*
 * Builds the layer lists for cameras, a doorbell and recorders, from the back to the front. Bodies
 * get their depth from a shaded copy or strip painted before the face, and lamps, lenses and
 * lettering follow on top. Coordinates are absolute, so parts that belong together share an axis
 * by number alone. The recorder is the common body of the wired and wireless variants, while the
 * tray and the food outline also serve the pet feeder among the home appliances.
 */
import { arc, bar, box, disc, path, ring, type Shape, stroke, together } from "../icons/kit/shapes";
import { type Layer, paint, translucent } from "./drawing";
import { palette } from "./palette";
import { gloss, lens, light, paw, softPoly } from "./parts";

/**
 * The shaded box is the face moved down by 9.2, which leaves a rim at the foot. Lights and lens
 * share x 120.1, the middle of 73 and 167.2.
 */
export const camera = (): Layer[] => [
  paint(palette.shadowSide, box(73, 55.2, 167.2, 181.1, 40.9)),
  paint(palette.face, box(73, 46, 167.2, 171.9, 40.9)),
  light(120.1, 134, 3.1, palette.accent),
  light(120.1, 144.3, 3.1, palette.highlight),
  ...lens(120.1, 91.1, { radii: [23.5, 19.4, 14.3, 9.2], gloss: { dx: 6.1, dy: -6.1, radius: 5.1 } }),
  paint(palette.face, box(83.25, 181.1, 156.95, 196.5, [10.2, 10.2, 0, 0])),
];

const GRILLE_PITCH = 4.5;
/**
 * Nine columns run from 101.7 to 137.7, so their middle is 119.7, the axis of the doorbell. The
 * rows use the same spacing of 4.5, written out as heights.
 */
const grille = (): Shape =>
  together(
    ...[96.8, 101.3, 105.8, 110.3].flatMap((y) =>
      Array.from({ length: 9 }, (_, column) => disc(101.7 + column * GRILLE_PITCH, y, 1.1)),
    ),
  );

/** An arc that bulges away from the button: `x` is its outermost place, `height` its whole height. */
function soundWave(x: number, depth: number, height: number, side: 1 | -1): Shape {
  // The line is 2 wide, so its middle runs 1 inside the wanted outer edge and 1 short of each end.
  const [half, edge] = [height / 2 - 1, x - side];
  // Radius of the circle through both ends and the outermost point. For height 23 and depth 4,
  // half is 10.5 and the radius (110.25 + 16) / 8, about 15.8. A depth of 0 would divide by zero,
  // and one above half would need the large-arc flag, which stays 0 below.
  const radius = (half ** 2 + depth ** 2) / (2 * depth);
  return stroke(
    `M${edge - side * depth} ${152.6 - half}A${radius} ${radius} 0 0 ${side === 1 ? 1 : 0} ${edge - side * depth} ${152.6 + half}`,
    2,
  );
}

/**
 * `reach` is the distance from the button's axis to the outer edge of the wave, so one entry
 * serves both sides.
 */
const WAVES = [
  { reach: 44.3, depth: 4, height: 23 },
  { reach: 55.3, depth: 6, height: 32 },
  { reach: 65.3, depth: 7, height: 43 },
];

/**
 * The blue disc comes before the accent one and lies 2 lower, so a thin blue edge remains visible
 * under the button.
 */
export const doorbell = (): Layer[] => [
  paint(palette.shadowSide, box(89.4, 55, 150, 194.9, [22.4, 22.4, 24.8, 24.8])),
  paint(palette.face, box(89.4, 46, 150, 185.9, 22.4)),
  light(114, 123.8, 3.4, palette.highlight),
  light(125.3, 123.8, 3.4, palette.accent),
  ...lens(119.7, 74.8, { radii: [undefined, 13.7, 8.3, 5.4], gloss: { dx: 3.5, dy: -3.6, radius: 3 } }),
  paint(palette.darkGrey, grille()),
  paint(palette.blue, disc(119.7, 154.6, 16.3)),
  paint(palette.accent, disc(119.7, 152.6, 16.3)),
  paint(
    palette.blue,
    stroke("M115.9 156.2V151.4A3.8 3.8 0 0 1 123.5 151.4V156.2", 1.4),
    bar(114.4, 156.4, 125, 156.4, 1.4),
    stroke("M117.9 158.9A2.1 2.1 0 0 0 121.5 158.9", 1.4),
  ),
  paint(
    palette.lens,
    ...WAVES.flatMap(({ reach, depth, height }) => [
      soundWave(119.7 + reach, depth, height, 1),
      soundWave(119.7 - reach, depth, height, -1),
    ]),
  ),
];

/** The box of the pet camera and the pet feeder, a little wider at its foot. */
const dispenser = () => softPoly(4, [65, 48], [174.5, 48], [182, 205], [57.5, 205]);
const tray = () => softPoly(3, [71.1, 158.8], [168.3, 158.8], [162.8, 205], [76.6, 205]);
/** The shaded right end of the tray. */
const trayEnd = () =>
  path(
    "M161.3 158.8H165.3Q168.6 158.8 168.2 161.8L163.1 202Q162.8 205 159.8 205H140.8C154 196 162 181 161.3 158.8Z",
  );

/**
 * Position is fixed: the tray's foot at 205 matches the foot of the pet camera's box, and a caller
 * has to draw its own box around it.
 */
export const trayWithPaw = (): Layer[] => [
  paint(palette.accent, tray()),
  paint(palette.blue, trayEnd()),
  paint(palette.disc, paw(119.8, 187.7)),
];

/**
 * Path data without its start: the caller writes "M" and an x before it, which makes 70.5 the
 * first y. It ends at (176, 71), from where the caller closes the shape downwards.
 */
export const foodHeap =
  "70.5C74 67 80 74 87 71C94 67.5 98 72.5 106 70C113 67 118 73 126 70.5C134 67.5 139 73 147 70C155 67 161 73 167 69.5C171 67.5 174 70 176 71";

export const petCamera = (): Layer[] => [
  paint(palette.face, dispenser()),
  paint(palette.lightGrey, path("M69 48H170.5Q174.4 48 174.6 52L176.1 83.1H63.3L64.9 52Q65.1 48 69 48Z")),
  paint(palette.shadowSide, path(`M63.9 ${foodHeap}L176.1 83.1H63.3Z`)),
  paint(palette.darkGrey, box(106.1, 68.4, 134.3, 127.9, 14.1)),
  ...trayWithPaw(),
  light(120.2, 106.2, 3, palette.accent),
  light(120.2, 116.3, 3, palette.disc),
  ...lens(120.2, 82.7, {
    radii: [7.95, 6.6, 4.85, 3.1],
    gloss: { dx: -2, dy: 2, radius: 1.75, color: palette.disc },
  }),
];

/** "REC", 28 wide. */
const rec = () =>
  together(
    stroke("M67.3 138.1V129.5M83.9 129.5H78.3V138.1H83.9M78.3 133.8H83.2M70.8 134.5L73.8 138.1", 2),
    stroke("M67.3 129.5H71A2.5 2.5 0 0 1 71 134.5H67.3", 2),
    arc(90.7, 133.8, 5.3, 3.3, 48, 312),
  );

export const recorder = (): Layer[] => [
  paint(palette.shadowSide, softPoly(3, [38, 153.8], [201.2, 153.8], [199, 161.1], [40.2, 161.1])),
  paint(
    palette.face,
    path(
      "M45 105.4H194Q197.3 105.4 199.6 107.7L206.4 114.5Q208.7 116.8 208.7 120V151.3A3.3 3.3 0 0 1 205.4 154.6H33.7A3.3 3.3 0 0 1 30.4 151.3V120Q30.4 116.8 32.7 114.5L39.5 107.7Q41.8 105.4 45 105.4Z",
    ),
  ),
  paint(palette.darkGrey, rec()),
  light(187.8, 121.4, 3.1, palette.shadowSide),
  light(198, 121.4, 3.1, palette.signal),
  paint(palette.signal, disc(49.6, 133.5, 5), ring(49.6, 133.5, 9.2, 7.5)),
  gloss(51.4, 131.7, [1.9, 1.4], -45),
];

/**
 * The cable starts at x 200, inside the recorder's face that reaches 208.7, and is painted first
 * so that the face hides this end.
 */
export const dvrWired = (): Layer[] => [
  paint(
    palette.shadowSide,
    stroke("M200 144.5H208.5A17 17 0 0 1 208.5 178.5H166A17.25 17.25 0 0 0 166 213H217.5", 3, "flat"),
  ),
  ...recorder(),
];

const SIGNAL_ARCS = [
  { radius: 25.4, opacity: 1 },
  { radius: 35.7, opacity: 0.8 },
  { radius: 46, opacity: 0.6 },
  { radius: 56.3, opacity: 0.4 },
  { radius: 66.6, opacity: 0.2 },
];

export const dvrWireless = (): Layer[] => [
  ...recorder(),
  ...SIGNAL_ARCS.map(({ radius, opacity }) => {
    // A quarter circle 1.8 wide with the radius in its middle: 25.4 gives a band from 24.5 to
    // 26.3.
    const wave = paint(palette.signal, arc(120.3, 109.6, radius + 0.9, radius - 0.9, 225, 315));
    // Full strength needs no group around the layer.
    return opacity === 1 ? wave : translucent(opacity, wave);
  }),
];
