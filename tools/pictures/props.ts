/*
 * Builds the palette, the outlines and the layered objects that larger pictures are composed of.
 * Shapes are bare outlines and get their colour when `paint` turns them into a layer; lists of
 * layers run from back to front, so shadows come first and details last. Functions that take
 * layers from the caller put them at a fixed depth: `phone` and `magnifier` also clip them, while
 * `shield`, `calendar` and `speech` lay them on top uncut. The y axis points down, so negative
 * values lie above the origin.
 */
import { actions } from "@/content/icons/actions";
import { partsOf } from "@/content/icons/kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  line,
  mirror,
  move,
  oval,
  path,
  poly,
  rotate,
  type Shape,
  scale,
  stroke,
  together,
} from "@/content/icons/kit/shapes";
import { type Layer, type Place, paint, placed, translucent, within } from "@/content/illustrations/drawing";
import { coolPalette, palette } from "@/content/illustrations/palette";
import { softPoly } from "@/content/illustrations/parts";

/** Things that the app's pictures are put together from. Each is drawn around its own origin, about 100 high. */

export const colors = {
  ...palette,
  deepTeal: coolPalette.deepTeal,
  paleTeal: coolPalette.paleTeal,
  slate: coolPalette.slate,
  alarm: "#C44317",
  warm: "#F2B84B",
  skin: "#E9B48F",
  white: "white",
} as const;

/**
 * Each name needs a builder in the table inside `signShape`, whose `Record` type refuses to
 * compile when one is missing.
 */
type Sign =
  | "tick"
  | "cross"
  | "plus"
  | "minus"
  | "exclamation"
  | "question"
  | "power"
  | "cog"
  | "star"
  | "arrows"
  | "thumb"
  | "down";

/**
 * These work in radians, while `rotate` and `arc` are given degrees, so angles shared between them
 * have to be converted.
 */
const { PI, cos, sin } = Math;

/**
 * Softens the corners in proportion to the radius, so a star keeps its look at any size.
 */
export const star = (x: number, y: number, radius: number): Shape =>
  softPoly(
    radius * 0.12,
    ...Array.from({ length: 10 }, (_, index) => {
      // Even corners are tips and odd ones notches: a radius of 10 gives 10 and 4.8 in turn.
      const reach = index % 2 === 0 ? radius : radius * 0.48;
      // Steps of 36 degrees that start straight up: index 0 is the top tip at -90 degrees, and
      // index 5 is the notch straight below the centre.
      const angle = (index * PI) / 5 - PI / 2;
      // Without `as const` the pair would widen to an array of numbers and lose its fixed length
      // of two.
      return [x + reach * cos(angle), y + reach * sin(angle)] as const;
    }),
  );

/**
 * Joins eight teeth to a ring and leaves the hub open. For a radius of 100 the ring runs from 35
 * to 77 and the teeth from 60 to 100, so they overlap by 17 and no gap shows between them.
 */
export const cog = (x: number, y: number, radius: number): Shape => {
  // One tooth is drawn at the top and turned about the cog's own centre, from 0 to 315 degrees.
  const teeth = Array.from({ length: 8 }, (_, index) =>
    rotate(
      box(x - radius * 0.19, y - radius, x + radius * 0.19, y - radius * 0.6, radius * 0.08),
      index * 45,
      [x, y],
    ),
  );
  // The stroke is centred on its path, so half of its width falls on either side of 0.56 of the
  // radius.
  return together(...teeth, stroke(circle(x, y, radius * 0.56), radius * 0.42));
};

/**
 * Path text for `stroke`. It takes two half circles, because an SVG arc that ends where it starts
 * draws nothing.
 */
const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}A${radius} ${radius} 0 1 1 ${x + radius} ${y}A${radius} ${radius} 0 1 1 ${x - radius} ${y}`;

/** Two arrows that chase each other around a circle. */
export const roundArrows = (radius: number, width: number): Shape => {
  // The curve runs from 200 to 330 degrees, and the head sits at its end, since -30 and 330
  // degrees are the same direction. The triangle first points straight down; turning it by -30
  // degrees lines it up with the curve's course there. With a radius of 0.42 the head's base is
  // centred at about 0.36, -0.21.
  const arrow = together(
    arc(0, 0, radius + width / 2, radius - width / 2, 200, 330, "round"),
    move(
      rotate(poly([-width * 1.3, 0], [width * 1.3, 0], [0, width * 1.6]), -30, [0, 0]),
      radius * cos((-30 * PI) / 180),
      radius * sin((-30 * PI) / 180),
    ),
  );
  // Half a turn about the origin yields the second arrow. Each curve covers 130 of its 180
  // degrees, which leaves 50 for the head and the gap.
  return together(arrow, rotate(arrow, 180, [0, 0]));
};

/** A sign for a round plate with a radius of 1, `size` times as large. */
function signShape(sign: Sign, size: number): Shape {
  // The entries are functions, so only the sign asked for gets built.
  const unit: Record<Sign, () => Shape> = {
    // Line widths are in the same unit as the coordinates and grow with them: at a size of 24 the
    // width of 0.2 becomes 4.8.
    tick: () =>
      line(
        [
          [-0.42, 0.04],
          [-0.12, 0.34],
          [0.44, -0.28],
        ],
        0.2,
      ),
    cross: () => together(bar(-0.32, -0.32, 0.32, 0.32, 0.2), bar(-0.32, 0.32, 0.32, -0.32, 0.2)),
    plus: () => together(bar(-0.42, 0, 0.42, 0, 0.2), bar(0, -0.42, 0, 0.42, 0.2)),
    // The same bar as the level one in `plus`, so the two signs match when they stand side by
    // side.
    minus: () => bar(-0.42, 0, 0.42, 0, 0.2),
    exclamation: () => together(bar(0, -0.45, 0, 0.1, 0.22), disc(0, 0.46, 0.14)),
    question: () =>
      together(
        stroke("M-0.26 -0.22C-0.26 -0.62 0.3 -0.6 0.28 -0.2C0.26 0.02 0 0.02 0 0.2", 0.2),
        disc(0, 0.52, 0.13),
      ),
    // The ring covers 280 degrees, from -50 to 230, and leaves 80 open around the top, where the
    // upright bar stands.
    power: () => together(arc(0, 0.04, 0.52, 0.33, -50, 230), bar(0, -0.48, 0, -0.06, 0.19)),
    cog: () => cog(0, 0, 0.66),
    star: () => star(0, 0, 0.62),
    arrows: () => roundArrows(0.42, 0.16),
    thumb: () =>
      together(
        box(-0.58, -0.08, -0.34, 0.48, 0.07),
        path(
          "M-0.24 -0.06L0 -0.56C0.04 -0.66 0.24 -0.62 0.22 -0.44L0.16 -0.14H0.46Q0.62 -0.14 0.58 0.02L0.48 0.38Q0.45 0.48 0.34 0.48H-0.24Z",
        ),
      ),
    down: () =>
      together(
        bar(0, -0.42, 0, 0.3, 0.18),
        line(
          [
            [-0.28, 0.06],
            [0, 0.34],
            [0.28, 0.06],
          ],
          0.18,
        ),
      ),
  };
  // Scaling happens around the origin, so the sign stays centred on its plate.
  return scale(unit[sign](), size);
}

export const sign = (kind: Sign, size: number, color: string): Layer => paint(color, signShape(kind, size));

/** A round plate with a sign, set off by a light rim. */
export const badge = (kind: Sign, color: string, radius = 24): Layer[] => [
  paint(colors.white, disc(0, 0, radius + 4)),
  paint(color, disc(0, 0, radius)),
  sign(kind, radius, colors.white),
];

/**
 * Serves `phone` both as the white ground and as the edge that clips the content. It leaves 6 of
 * the case at the sides and 7 above and below. The notch is painted after the content and covers
 * it down to y -67 in the middle.
 */
export const phoneScreen = box(-38, -72, 38, 72, 7);

/** A phone, 88 by 160; what its screen shows is cut off at the screen's edge. */
export const phone = (...screen: Layer[]): Layer[] => [
  paint(colors.shadowSide, box(-44, -72, 44, 86, 14)),
  paint(colors.lens, box(-44, -79, 44, 79, 13)),
  within(phoneScreen, paint(colors.white, phoneScreen), ...screen),
  paint(colors.lens, box(-11, -73, 11, -67, [0, 0, 4, 4])),
];

/**
 * The chimney comes first so that the roof hides its foot. The gable wall is painted over the
 * first roof and the second roof over the gable, so the wall's slanted edges end up under the roof
 * line.
 */
export const house = (wall: string = colors.face, roof: string = colors.accent): Layer[] => [
  paint(colors.shadowSide, box(26, -46, 38, -14)),
  paint(colors.shadowSide, box(-46, -6, 46, 54, 5)),
  paint(wall, box(-46, -10, 46, 48, 4)),
  paint(roof, softPoly(7, [-64, -4], [0, -58], [64, -4], [57, 6], [0, -40], [-57, 6])),
  paint(wall, poly([-46, -3], [0, -40], [46, -3], [46, 10], [-46, 10])),
  paint(roof, softPoly(7, [-66, -5], [0, -60], [66, -5], [57, 5], [0, -42], [-57, 5])),
  paint(colors.deepTeal, box(-11, 14, 11, 48, [11, 11, 0, 0])),
  paint(colors.warm, disc(6, 33, 1.8)),
  paint(colors.skyBlue, box(-36, 12, -20, 28, 2), box(20, 12, 36, 28, 2)),
];

/**
 * The shadow is the same box 7 lower, so just a strip of it shows beneath the envelope.
 */
export const envelope = (): Layer[] => [
  paint(colors.shadowSide, box(-54, -30, 54, 44, 9)),
  paint(colors.face, box(-54, -37, 54, 37, 9)),
  paint(colors.lightGrey, softPoly(8, [-52, -37], [52, -37], [0, 12])),
  paint(colors.white, stroke("M-51 -33L-6 6Q0 11 6 6L51 -33", 3.4)),
];

/** An envelope with its flap up and a letter half way out. */
export const openEnvelope = (...letter: Layer[]): Layer[] => [
  paint(colors.shadowSide, softPoly(8, [-54, -12], [0, -54], [54, -12], [54, 0], [-54, 0])),
  paint(colors.white, box(-42, -56, 42, 30, 6)),
  ...letter,
  paint(colors.shadowSide, box(-54, 20, 54, 52, 9)),
  paint(colors.face, path("M-54 -12L0 24L54 -12V36A9 9 0 0 1 45 45H-45A9 9 0 0 1 -54 36Z")),
  paint(colors.white, stroke("M-51 40L-12 16M51 40L12 16", 3)),
];

/**
 * The shackle is painted before the body, which hides the ends of its legs: they reach y -2 and
 * the body starts at -8. When open, the left leg rises 6 higher and the arc stops short, without a
 * right leg.
 */
export const padlock = (color: string = colors.accent, open = false): Layer[] => [
  paint(
    colors.darkGrey,
    stroke(open ? "M-17 -2V-26A17 17 0 0 1 15 -33" : "M-17 -2V-20A17 17 0 0 1 17 -20V-2", 8),
  ),
  paint(colors.deepTeal, box(-31, -2, 31, 46, 9)),
  paint(color, box(-31, -8, 31, 40, 9)),
  paint(colors.white, disc(0, 11, 6), bar(0, 13, 0, 24, 5)),
];

/**
 * One outline for the shadow, the face and the clip in `shield`, so the three stay aligned when it
 * changes.
 */
export const shieldShape = path(
  "M0 -52Q20 -38 42 -38V2C42 30 22 46 0 54C-22 46 -42 30 -42 2V-38Q-20 -38 0 -52Z",
);
/**
 * The darker right half is a plain box from x 0 onwards; clipping it to the outline saves drawing
 * a separate curved half.
 */
export const shield = (...content: Layer[]): Layer[] => [
  paint(colors.shadowSide, move(shieldShape, 0, 6)),
  paint(colors.accent, shieldShape),
  within(shieldShape, paint(colors.deepTeal, box(0, -60, 60, 60))),
  ...content,
];

/**
 * The clapper lies behind the bell: its disc reaches down to y 45 and the rim ends at 34, so only
 * its lower part peeks out.
 */
export const bell = (color: string = colors.accent, clapper: string = colors.deepTeal): Layer[] => [
  paint(clapper, disc(0, 36, 9)),
  paint(
    color,
    path(
      "M0 -44A6 6 0 0 1 6 -38C22 -35 30 -22 30 -6C30 14 34 20 40 26Q43 34 36 34H-36Q-43 34 -40 26C-34 20 -30 14 -30 -6C-30 -22 -22 -35 -6 -38A6 6 0 0 1 0 -44Z",
    ),
  ),
  paint(colors.white, stroke("M-18 -8C-18 -17 -14 -23 -8 -26", 4)),
];

/** A hand that points up; its finger's tip lies at the origin. */
export const handShape = path(
  "M-7.5 7.5A7.5 7.5 0 0 1 7.5 7.5V31C9 26 19 26.5 21 33C25 29.5 33 31.5 34 38C38 35.5 45 38 45 44V57C45 72 37 82 22 82H9C-1 82 -6 78 -11 71L-25.5 50C-29 44 -21 37 -15 43L-7.5 51Z",
);
/**
 * Shared by `hand` and `fist`. It starts at y 80, slightly above the bottom of both hands at 82,
 * so skin and cuff overlap.
 */
export const sleeve = box(-6, 80, 40, 108, 5);
/**
 * A finished layer that is made once and put into each hand and fist; changing the object would
 * change them all.
 */
const creases = paint("#D4966C", stroke("M7.5 33V46M21 35V46M34 40V48", 2.2));
export const hand = (): Layer[] => [paint(colors.accent, sleeve), paint(colors.skin, handShape), creases];

/** The same hand without its thumb and forefinger. */
export const fistShape = path(
  "M-13 47C-13 38 -4 34 7.5 31C9 26 19 26.5 21 33C25 29.5 33 31.5 34 38C38 35.5 45 38 45 44V57C45 72 37 82 22 82H9C-4 82 -13 74 -13 62Z",
);
/**
 * Uses the cuff and creases of `hand` at the same coordinates, so one can replace the other
 * without a visible shift.
 */
export const fist = (): Layer[] => [paint(colors.accent, sleeve), paint(colors.skin, fistShape), creases];

/**
 * Hair is painted twice, as a disc behind the head and as a fringe over the forehead. The neck
 * reaches y 6 while the collar dips to about 5, which keeps the background from showing between
 * them.
 */
export const person = (shirt: string = colors.accent, hair: string = colors.slate): Layer[] => [
  paint(hair, disc(0, -22, 19)),
  paint(colors.skin, box(-6, -12, 6, 6, 5), oval(0, -19, 14, 16)),
  paint(hair, path("M-16 -20C-17 -42 17 -42 16 -20C11 -22 8 -27 6 -31C1 -25 -8 -22 -16 -20Z")),
  paint(shirt, path("M-28 46Q-36 46 -36 38V30C-36 10 -22 2 -8 1Q0 9 8 1C22 2 36 10 36 30V38Q36 46 28 46Z")),
];

/** Waves that spread upwards from the origin. */
export const waves = (count = 3, step = 11, width = 5, first = 12): Shape =>
  together(
    ...Array.from({ length: count }, (_, index) => {
      // Middle of the band: the defaults give 12, 23 and 34.
      const radius = first + index * step;
      // A quarter circle centred on straight up, which is 270 degrees here. A width of 5 turns the
      // radius of 12 into a band from 9.5 to 14.5.
      return arc(0, 0, radius + width / 2, radius - width / 2, 225, 315);
    }),
  );

/** The app's own sign, standing on the origin. */
export const wifi = (color: string, size = 1): Layer =>
  paint(
    color,
    ...partsOf(actions.wifiStrongSignal()).map((shape) => scale(move(shape, -12, -17), 4.3 * size)),
  );

/** The angular knot that marks short-range radio. */
export const radioKnot = (color: string, size = 1): Layer =>
  paint(color, scale(stroke("M-12 -12L12 12L0 24V-24L12 -12L-12 12", 5), size));

/**
 * The tip is the origin, so the place given to a pin is the spot it marks; its head rises to y
 * -74.
 */
export const pin = (color: string = colors.accent): Layer[] => [
  paint(color, path("M0 0C-6 -14 -26 -26 -26 -48A26 26 0 0 1 26 -48C26 -26 6 -14 0 0Z")),
  paint(colors.white, disc(0, -48, 10)),
];

/**
 * Rays follow `lit` unless set apart, so `bulb(true, false)` glows without them. They are one bar
 * turned about the middle of the glass at 0, -12, in five steps from left over the top to right.
 */
export const bulb = (lit = true, rays = lit): Layer[] => [
  ...(rays
    ? [
        paint(
          colors.warm,
          ...[-90, -45, 0, -135, -180].map((angle) => rotate(bar(36, -12, 44, -12, 4), angle, [0, -12])),
        ),
      ]
    : []),
  paint(
    lit ? colors.warm : colors.face,
    path("M-11 22C-11 10 -26 6 -26 -12A26 26 0 0 1 26 -12C26 6 11 10 11 22Z"),
  ),
  translucent(0.5, paint(colors.white, rotate(oval(-10, -20, 9, 5), -45, [-10, -20]))),
  paint(
    colors.slate,
    box(-11, 22, 11, 27, 2),
    box(-11, 29, 11, 34, 2),
    path("M-7 36H7Q5 43 0 43Q-5 43 -7 36Z"),
  ),
];

/**
 * Height has to exceed 26, as the picture area starts 13 in from the top and from the bottom.
 */
export const film = (width = 96, height = 64): Layer[] => {
  const [x, y] = [width / 2, height / 2];
  // One pair of holes for each full 14 of width: 96 gives six pairs, and a width below 14 gives
  // none.
  const holes = Array.from({ length: Math.floor(width / 14) }, (_, index) => {
    // Starts run from -42 to 28 at a width of 96. As the count is rounded down, the last hole ends
    // at least 1 before the right edge.
    const left = -x + 6 + index * 14;
    return [box(left, -y + 4, left + 7, -y + 9, 1.5), box(left, y - 9, left + 7, y - 4, 1.5)];
  }).flat();
  return [
    paint(colors.shadowSide, box(-x, -y + 6, x, y + 6, 7)),
    paint(colors.lens, box(-x, -y, x, y, 6)),
    paint(colors.face, ...holes),
    paint(colors.paleTeal, box(-x + 6, -y + 13, x - 6, y - 13, 3)),
    playMark(0, 0, 20, colors.white),
  ];
};

/**
 * The point reaches further from `x` than the flat side does, because a triangle's weight lies
 * near its base. At a size of 20 around the origin the corners are -7.6, -11 and 12, 0 and -7.6,
 * 11, before they are softened.
 */
export const playMark = (x: number, y: number, size: number, color: string): Layer =>
  paint(
    color,
    softPoly(
      size * 0.14,
      [x - size * 0.38, y - size * 0.55],
      [x + size * 0.6, y],
      [x - size * 0.38, y + size * 0.55],
    ),
  );

/**
 * Pen courses in a cell about 10 wide and 18 high, measured from its upper left corner. `digits`
 * looks characters up here, so text may use just 0, 1, 3 and 4 until another entry is added.
 */
const digitPaths: Record<string, string> = {
  "0": "M0 5A5 5 0 0 1 10 5V13A5 5 0 0 1 0 13V5",
  "1": "M2 3L6 0V18",
  "3": "M0 1H9L4.5 7.4C8 7.4 10 9.8 10 12.6C10 18.6 2 19.6 -0.4 15.2",
  "4": "M7.6 18V0L0 12.5H11",
};
/**
 * Centres the text on the origin. Digits stand 16 apart but are 10 wide, so the gap of 6 after the
 * last one is taken off: two digits measure 26. At a size of 2 they are therefore moved by -26 and
 * -18, in units that are already scaled.
 */
export const digits = (text: string, size: number): Shape =>
  move(
    scale(
      together(...[...text].map((digit, index) => move(stroke(digitPaths[digit], 3.4), index * 16, 0))),
      size,
    ),
    (-(text.length * 16 - 6) / 2) * size,
    -9 * size,
  );

/**
 * Content has the page between y -18 and 43 to itself; higher up it would cover the coloured head
 * and the rings.
 */
export const calendar = (...content: Layer[]): Layer[] => [
  paint(colors.shadowSide, box(-44, -34, 44, 50, 9)),
  paint(colors.white, box(-44, -40, 44, 43, 8)),
  paint(colors.accent, box(-44, -40, 44, -18, [8, 8, 0, 0])),
  paint(colors.slate, bar(-22, -46, -22, -34, 6), bar(22, -46, 22, -34, 6)),
  ...content,
];

/**
 * Both hands are a single line that bends at the centre, so they join without a seam. They show
 * about four o'clock.
 */
export const clock = (): Layer[] => [
  paint(colors.shadowSide, disc(0, 5, 40)),
  paint(colors.accent, disc(0, 0, 40)),
  paint(colors.white, disc(0, 0, 31)),
  paint(
    colors.slate,
    line(
      [
        [0, -19],
        [0, 0],
        [13, 8],
      ],
      5,
    ),
  ),
];

/**
 * The handle begins under the rim, at about 40 from the centre with a rim of 42, so no gap can
 * show. Clipping the view at 33 keeps the rim 9 wide all round.
 */
export const magnifier = (...view: Layer[]): Layer[] => [
  paint(colors.slate, bar(28, 28, 56, 56, 13)),
  paint(colors.accent, disc(0, 0, 42)),
  paint(colors.white, disc(0, 0, 33)),
  within(disc(0, 0, 33), ...view),
];

/**
 * The aerials come first and end at y -2, behind the case that starts at -6.
 */
export const router = (): Layer[] => [
  paint(colors.slate, bar(-34, -2, -42, -40, 6), bar(34, -2, 42, -40, 6)),
  paint(colors.shadowSide, box(-54, 2, 54, 32, 10)),
  paint(colors.face, box(-54, -6, 54, 25, 10)),
  paint(colors.accent, disc(-38, 10, 4)),
  paint(colors.white, disc(-25, 10, 4), disc(-12, 10, 4)),
];

/**
 * The lid covers the dark band down to y 0, which leaves a strip of 2 as its shadow. The upright
 * ribbon follows the lid so that it crosses box and lid in one piece.
 */
export const gift = (): Layer[] => [
  paint(colors.accent, box(-38, -6, 38, 46, 5)),
  paint(colors.deepTeal, box(-38, -6, 38, 2)),
  paint(colors.accent, box(-45, -22, 45, 0, 5)),
  paint(colors.warm, box(-7, -22, 7, 46)),
  paint(
    colors.warm,
    stroke("M0 -24C-6 -44 -30 -46 -28 -32C-26 -24 -10 -23 0 -24C10 -23 26 -24 28 -32C30 -46 6 -44 0 -24", 6),
  ),
];

/** The light of an alarm; it flashes while the alarm is on. */
export const beacon = (color: string = colors.alarm, flashing = true): Layer[] => [
  ...(flashing
    ? [
        paint(
          color,
          ...[-150, -120, -90, -60, -30].map((angle) => rotate(bar(42, 6, 54, 6, 5), angle, [0, 6])),
        ),
      ]
    : []),
  paint(color, path("M-26 30V2A26 26 0 0 1 26 2V30Z")),
  paint(colors.white, stroke("M-14 6A14 14 0 0 1 -2 -11", 4.5)),
  paint(colors.shadowSide, box(-38, 34, 38, 48, 5)),
  paint(colors.slate, box(-38, 28, 38, 42, 5)),
];

/**
 * Drawn after the body in `ambulance`, so the tyres overlap its lower edge.
 */
const wheel = (x: number, y: number): Layer[] => [
  paint(colors.lens, disc(x, y, 11)),
  paint(colors.face, disc(x, y, 4.5)),
];

/**
 * The two bars of the cross are given flat ends, so that it keeps square corners.
 */
export const ambulance = (): Layer[] => [
  paint(colors.alarm, box(6, -44, 22, -34, [5, 5, 0, 0])),
  paint(colors.shadowSide, box(-60, -30, 62, 30, 6)),
  paint(
    colors.white,
    path("M-54 -36H34Q40 -36 43 -31L54 -10Q62 -8 62 0V18Q62 24 56 24H-54Q-60 24 -60 18V-30Q-60 -36 -54 -36Z"),
  ),
  paint(colors.alarm, box(-60, 4, 62, 12)),
  paint(colors.paleTeal, path("M18 -27H32Q35 -27 37 -24L46 -8H18Z")),
  paint(colors.alarm, bar(-24, -28, -24, -8, 7, "flat"), bar(-34, -18, -14, -18, 7, "flat")),
  ...wheel(-34, 28),
  ...wheel(36, 28),
];

/**
 * The tail belongs to the same path as the bubble, so there is no seam. Without the tail the
 * bubble runs from y -28 to 22, which puts its middle at -3, slightly above the origin where
 * content is centred.
 */
export const speech = (color: string, ...content: Layer[]): Layer[] => [
  paint(
    color,
    path(
      "M-34 -28H34A12 12 0 0 1 46 -16V10A12 12 0 0 1 34 22H-8L-24 38V22H-34A12 12 0 0 1 -46 10V-16A12 12 0 0 1 -34 -28Z",
    ),
  ),
  ...content,
];

/**
 * With the defaults the centres lie at -17, 0 and 17, and the row is 44 wide.
 */
export const dots = (color: string, gap = 17, radius = 5): Layer =>
  paint(color, ...[-1, 0, 1].map((place) => disc(place * gap, 0, radius)));

export const headset = (): Layer[] => [
  paint(
    colors.lens,
    stroke("M-20 -18C-20 -46 20 -46 20 -18", 5),
    box(-25, -24, -15, -6, 5),
    box(15, -24, 25, -6, 5),
  ),
  paint(colors.lens, stroke("M20 -8C20 2 12 5 4 4", 3.4), disc(3, 4, 4)),
];

/** A camera under a wall's eaves. */
export const bulletCamera = (): Layer[] => [
  paint(colors.shadowSide, box(44, -36, 56, 44, 4)),
  paint(colors.darkGrey, stroke("M46 22H22V0", 9)),
  paint(colors.shadowSide, rotate(box(-50, -20, 36, 18, 10), -12, [0, 0])),
  paint(colors.face, rotate(box(-50, -26, 36, 12, 10), -12, [0, 0])),
  paint(colors.accent, rotate(box(-58, -32, 24, -22, 5), -12, [0, 0])),
  paint(colors.lens, rotate(oval(-44, -6, 10, 15), -12, [0, 0])),
  paint(colors.accent, rotate(oval(-45, -6, 5.5, 9), -12, [0, 0])),
  paint(colors.white, rotate(disc(-43, -11, 2.4), -12, [0, 0])),
];

/**
 * `top` is the upper edge of the first row, not the middle of the block; rows are 5 high, so the
 * usual step leaves 7 between them.
 */
export const rows = (count: number, width: number, top = 0, step = 12): Layer =>
  paint(
    colors.lightGrey,
    ...Array.from({ length: count }, (_, index) => {
      // The last row is shorter, like the end of a paragraph: three rows of 50 measure 50, 50 and
      // 30. A single row counts as the last and is short too.
      const length = index === count - 1 ? width * 0.6 : width;
      return box(-width / 2, top + index * step, -width / 2 + length, top + index * step + 5, 2.5);
    }),
  );

/**
 * The back is painted before the arms and the seat, which hide its lower part.
 */
export const sofa = (): Layer[] => [
  paint(colors.slate, box(-40, 24, -34, 36, 2), box(34, 24, 40, 36, 2)),
  paint(colors.deepTeal, box(-44, -22, 44, 20, 12)),
  paint(colors.accent, box(-56, -4, -36, 28, 9), box(36, -4, 56, 28, 9), box(-38, 6, 38, 28, 6)),
];

/**
 * A crescent: the long way round a radius of 23, then back along a flatter inner curve of 19.
 */
export const moon = (color: string = colors.warm): Layer =>
  paint(color, path("M6 -22A23 23 0 1 0 22 9A19 19 0 0 1 6 -22Z"));

/**
 * Four points at a distance of `size`, joined by curves whose control points lie only 0.15 of it
 * from the centre on both axes. That pulls the sides inwards; a larger factor makes a fatter star.
 */
export const sparkle = (x: number, y: number, size: number, color: string = colors.warm): Layer =>
  paint(
    color,
    path(
      `M${x} ${y - size}Q${x + size * 0.15} ${y - size * 0.15} ${x + size} ${y}Q${x + size * 0.15} ${y + size * 0.15} ${x} ${y + size}Q${x - size * 0.15} ${y + size * 0.15} ${x - size} ${y}Q${x - size * 0.15} ${y - size * 0.15} ${x} ${y - size}Z`,
    ),
  );

/** Corners around something that a camera has made out. */
export const viewfinder = (width: number, height: number, color: string, stroked = 5): Layer => {
  // Legs depend on the shorter side, so the corners never meet: 100 by 60 gives 14.4.
  const [x, y, leg] = [width / 2, height / 2, Math.min(width, height) * 0.24];
  const corner = line(
    [
      [-x, -y + leg],
      [-x, -y],
      [-x + leg, -y],
    ],
    stroked,
  );
  const top = together(corner, mirror(corner, 0));
  // The lower corners are the upper pair flipped by a vertical scale of -1, which works because
  // the frame is centred on the origin.
  return paint(color, top, ...[top].map((shape) => scale(shape, 1, -1)));
};

export const parcel = (): Layer[] => [
  paint("#B98A5A", box(-26, -18, 26, 24, 3)),
  paint("#D9AE7C", box(-26, -24, 26, 18, 3)),
  paint("#B98A5A", box(-6, -24, 6, -6)),
];

/**
 * Only a head: ears and face share one colour and one layer, so they merge into a single outline.
 */
export const cat = (color: string = colors.slate): Layer[] => [
  paint(
    color,
    softPoly(3, [-20, -28], [-7, -17], [-20, -4]),
    softPoly(3, [20, -28], [7, -17], [20, -4]),
    oval(0, -3, 21, 18),
  ),
  paint(colors.white, disc(-8, -5, 3.2), disc(8, -5, 3.2)),
  paint(colors.skin, poly([-3, 2], [3, 2], [0, 6])),
];

/** One of the app's devices, drawn without its disc around the middle of its own picture. */
export const device = (layers: Layer[], place: Place): Layer => {
  const { x = 0, y = 0, scale: size = 1 } = place;
  // Products are centred at 120, 120, so that point must land on the place asked for. For x 50 and
  // a size of 0.5 the shift is 50 - 60 = -10, and the scaled middle at 60 comes to lie at 50.
  return placed({ x: x - 120 * size, y: y - 120 * size, scale: size }, ...layers);
};
