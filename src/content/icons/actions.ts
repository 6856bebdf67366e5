/*
 * Draws the icons for editing, filtering, connections and similar actions on a grid of 24 by 24
 * units. Geometry comes first, as lists of shapes; full, half, accent or fixed then gives them a
 * colour role, and icon24 makes a picture of these layers. Parts that several icons need are
 * defined once above the table, so a change to one of them shows in each icon that uses it. The
 * loading icon goes its own way and writes its SVG directly, because its opacity and colour come
 * from the caller.
 */
import type { IconGenerator } from "./kit/compile";
import { markup, svg } from "./kit/compile";
import { accent, fixed, full, half, icon24, type Picture } from "./kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  frame,
  leftOf,
  line,
  mirror,
  path,
  ring,
  rotate,
  type Shape,
  stroke,
  without,
} from "./kit/shapes";
import { cog, dots, exclamation } from "./motifs";

/** Editing, filters and connections. */

/** The same again, turned half around the middle. */
const andOpposite = (...shapes: Shape[]): Shape[] => [
  ...shapes,
  ...shapes.map((shape) => rotate(shape, 180, [12, 12])),
];

/**
 * Describes one arrow and gets the other by a half turn, which takes x, y to 24 - x, 24 - y: the
 * tip of the corner at 20.25, 3.75 lands on 3.75, 20.25. The cut at x = 6 keeps what lies to its
 * right, so the arc stops short of the opposite arrowhead.
 */
export const loadingParts = (): Shape[] =>
  andOpposite(
    leftOf(arc(12, 12, 10, 8.5, -4, 145), [6, 0], [6, 1]),
    line(
      [
        [20.25, 3.75],
        [20.25, 8],
        [16, 8],
      ],
      1.5,
    ),
  );

/**
 * Filled by the first call of loading and kept, since the geometry is the same for any size,
 * colour or opacity.
 */
let loadingShapes: Shape[] | undefined;

/** The one icon whose parts a caller may fade. */
export const loading: IconGenerator = ({ opacity = 1, color, ...size }) => {
  loadingShapes ??= loadingParts();
  // Each shape gets markup of its own, so the opacity is set on every part and not on the picture
  // as a whole.
  return svg(
    size,
    { viewBox: "0 0 24 24", fill: color },
    loadingShapes.map((shape) => markup([shape], { opacity })).join(""),
  );
};

/**
 * Three bars centred on x = 12, five units apart, each three units shorter at both ends than the
 * one above: 18, 12 and 6 wide.
 */
const filterBars = (): Shape[] => [
  box(3, 6, 21, 7.5, 0.75),
  box(6, 11, 18, 12.5, 0.75),
  box(9, 16, 15, 17.5, 0.75),
];

/** The bars of the filter, ending a unit before its badge. */
const filterBarsBesideBadge = (): Shape[] => [
  box(3, 6, 8.25, 7.5, [0.75, 0, 0, 0.75]),
  path("M6.75 11H8.58L9.39 12.5H6.75A0.75 0.75 0 0 1 6.75 11Z"),
  box(9, 16, 15, 17.5, 0.75),
];

/**
 * The bars beside the badge are cut along a circle of radius 8 around this centre, one unit
 * outside the disc. At y = 11 that is 16 - √(64 - 9) = 8.58 and at y = 12.5 it is 9.39, the ends
 * of the middle bar. The lowest bar begins at y = 16, eight below the centre, and stays whole.
 * Moving or resizing the disc means working these ends out again.
 */
const filterBadge = disc(16, 8, 7);

/**
 * Each pair is the centre of a knob. The knob reaches 3 units from it and the bars stop at 4,
 * which leaves a gap of one: for 8, 5 the left bar runs from 2 to 4, the knob from 5 to 11 and the
 * right bar from 12 to 22.
 */
export const sliders = (): Shape[] =>
  [
    [8, 5],
    [16, 12],
    [10, 19],
  ].flatMap(([x, y]) => [
    box(2, y - 0.75, x - 4, y + 0.75, 0.75),
    ring(x, y, 3, 1.5),
    box(x + 4, y - 0.75, 22, y + 0.75, 0.75),
  ]);

/**
 * Points counterclockwise. Angles grow clockwise from the right, with -90 straight up, so the arc
 * from -120 to 210 leaves 30 degrees open at the upper left, where the arrowhead sits at the -120
 * end. The clockwise icon is the mirror image at x = 12.
 */
const turnArrow = (): Shape[] => [
  arc(12, 13, 9, 7.5, -120, 210, "flat"),
  line(
    [
      [8.9, 2.2],
      [6.9, 4.9],
      [9.6, 7.2],
    ],
    1.5,
  ),
];

/**
 * Shared by both bags: cut out of the filled one, drawn on the outlined one.
 */
const bagDots = dots(
  [
    [7.9, 12],
    [16.1, 12],
  ],
  1,
);
const bagHandle = stroke("M7.65 8.5V7A4.35 4.25 0 0 1 16.35 7V8.5", 1.5, "flat");

/**
 * All three parts fan out from 12, 17 between -135 and -45 degrees. The wedge has radius 2 and the
 * arcs cover 4 to 6 and 8 to 10, so the gaps are as wide as the bands.
 */
const signal = {
  wedge: path("M12 17L10.59 15.59A2 2 0 0 1 13.41 15.59Z"),
  middle: arc(12, 17, 6, 4, -135, -45, "flat"),
  outer: arc(12, 17, 10, 8, -135, -45, "flat"),
};
/**
 * The order of the two points decides which side stays; swapped, they would keep the part at the
 * right. The outer arc reaches about x = 19 and would otherwise run into the exclamation mark at
 * 18.
 */
const leftOfMark = (shape: Shape) => leftOf(shape, [16, 1], [16, 0]);

export const actions = {
  edit: () =>
    icon24(
      full(
        stroke("M6.1 15L17.9 3.2L20.8 6.1L9 17.9L6.1 15", 1.5),
        without(path("M3.9 16.1L7.9 20.1L2 22Z"), path("M4.6 18.7L5.3 19.4L4.2 19.8Z")),
        box(11, 20, 21, 22, 1),
      ),
    ),
  settings: () => icon24(full(cog(12, 12, 10, 1.5), ring(12, 12, 4, 2.5))),
  // The ring is open for 360 - 308 = 52 degrees, evenly to both sides of straight up, which makes
  // room for the bar.
  power: () => icon24(full(box(11.25, 2, 12.75, 12, 0.75), arc(12, 12, 9, 7.5, -64, 244))),
  checkmark: () =>
    icon24(
      full(
        line(
          [
            [3.4, 12.5],
            [8.5, 17.4],
            [20.8, 4.9],
          ],
          2.3,
        ),
      ),
    ),
  filterStandard: () => icon24(full(...filterBars())),
  filterBadge: () => icon24(accent(filterBadge), full(...filterBarsBesideBadge())),
  // The white shapes must come after the disc to lie on top of it. The ring and its tail form a 9,
  // the two crossing bars a plus.
  filterNumberedBadge: () =>
    icon24(
      accent(filterBadge),
      fixed(
        "white",
        ring(13.75, 7.05, 2.15, 1.2),
        stroke("M15.4 7.3C15.3 9 14.2 10.4 12.4 10.6", 0.95),
        bar(16.9, 8, 20.5, 8, 0.75),
        bar(18.7, 6.2, 18.7, 9.8, 0.75),
      ),
      full(...filterBarsBesideBadge()),
    ),
  sdcard: () =>
    icon24(
      full(
        stroke("M9.7 2.75H20.25V21.25H3.75V9L9.7 2.75", 1.5),
        ...[10.75, 13.75, 16.75].map((x) => box(x - 0.75, 5, x + 0.75, 10, 0.75)),
      ),
    ),
  reset: () =>
    icon24(
      full(
        arc(12, 12, 10.5, 9, -122, 180),
        line(
          [
            [3, 4.5],
            [3, 7.5],
            [6, 7.5],
          ],
          1.5,
        ),
      ),
    ),
  fineTuning: () => icon24(full(...sliders())),
  rotationClockwise: () => icon24(full(...turnArrow().map((shape) => mirror(shape, 12)))),
  rotationCounterClockwise: () => icon24(full(...turnArrow())),
  replace: () =>
    icon24(
      full(
        ...andOpposite(
          bar(5.75, 7, 21, 7, 1.5),
          line(
            [
              [17.6, 3.6],
              [21.1, 7],
              [17.6, 10.4],
            ],
            1.5,
          ),
        ),
      ),
    ),
  history: () =>
    icon24(
      full(
        arc(12, 12, 10, 8.5, -115, 180),
        line(
          [
            [3.75, 4.75],
            [3.75, 8.25],
            [7.25, 8.25],
          ],
          1.5,
        ),
        line(
          [
            [12, 7.75],
            [12, 13],
            [8.75, 13],
          ],
          1.5,
        ),
      ),
    ),
  // The dots are holes here, so the background shows through them. The handle reaches down to 8.5,
  // half a unit into the bag, which avoids a seam between the two.
  shopFill: () =>
    icon24(
      full(
        without(
          path(
            "M3.1 8H20.9C21.6 8 22.1 8.6 22 9.3L20.6 19.4C20.4 20.9 19.1 22 17.6 22H6.4C4.9 22 3.6 20.9 3.4 19.4L2 9.3C1.9 8.6 2.4 8 3.1 8Z",
          ),
          ...bagDots,
        ),
        bagHandle,
      ),
    ),
  shopStandard: () =>
    icon24(
      full(
        stroke(
          "M2.8 8.75H21.2L19.8 19.3C19.7 20.4 18.7 21.25 17.6 21.25H6.4C5.3 21.25 4.3 20.4 4.2 19.3L2.8 8.75",
          1.5,
        ),
        bagHandle,
        ...bagDots,
      ),
    ),
  // Each x gives two days, one per row: 6 makes squares from 6 to 8 at heights 12 to 14 and 16 to
  // 18.
  date: () =>
    icon24(
      full(
        frame(2, 4, 22, 22, 1.5, 2),
        box(2, 8.5, 22, 10),
        box(7, 2, 8.5, 6.5, 0.75),
        box(15.75, 2, 17.25, 6.5, 0.75),
        ...[6, 11, 16].flatMap((x) => [box(x, 12, x + 2, 14), box(x, 16, x + 2, 18)]),
      ),
    ),
  // The three strengths draw the same shapes and differ in which are full and which half, so the
  // symbol stays in place when the signal changes.
  wifiStrongSignal: () => icon24(full(signal.wedge, signal.middle, signal.outer)),
  wifiMediumSignal: () => icon24(full(signal.wedge, signal.middle), half(signal.outer)),
  wifiWeakSignal: () => icon24(full(signal.wedge), half(signal.middle, signal.outer)),
  wifiError: () =>
    icon24(
      full(...exclamation(18, 8, 17, 2, 0.5)),
      half(signal.wedge, leftOfMark(signal.middle), leftOfMark(signal.outer)),
    ),
  // The bell is cut off around the sign at 16, 16. Its clapper ends on an arc of radius 7, one
  // unit outside the ring of radius 6, so both have to change together.
  doNotDisturb: () =>
    icon24(
      full(
        stroke("M5.75 15V9A6.25 6.25 0 0 1 18.25 9", 1.5, "flat"),
        box(3, 16, 9.1, 17.5, [0.75, 0, 0, 0.75]),
        path("M8.1 19H9.68A7 7 0 0 0 12.39 22C10.2 22.2 8.4 20.9 8.1 19Z"),
        ring(16, 16, 6, 4.5),
        box(13, 15.25, 19, 16.75, 0.75),
      ),
    ),
  liveFeed: () =>
    icon24(
      full(
        stroke(
          "M2.8 12C5.2 7.2 8.4 4.25 12 4.25C15.6 4.25 18.8 7.2 21.2 12C18.8 16.8 15.6 19.75 12 19.75C8.4 19.75 5.2 16.8 2.8 12",
          1.5,
        ),
        ring(12, 12, 4.5, 3),
        disc(12.75, 11.25, 0.75),
      ),
    ),
} satisfies Record<string, () => Picture>;
