/*
 * Builds the app's animated pictures as clips: a size, a number of frames and layers, of which
 * later ones lie on top. Values that change are lists of keys, each with a frame and the value
 * reached there. The first half holds waiting signs, most of which loop; the second half holds
 * gestures, drawn around the centre of a square frame and composed from a shared hand, touch mark
 * and trail. All clips are made when the module loads and leave it through one record, keyed by
 * the names that the screens use.
 */
import { arc, bar, box, disc, line, poly, ring, rotate, type Shape } from "@/content/icons/kit/shapes";
import { camera } from "@/content/illustrations/cameras";
import {
  type Clip,
  type Curve,
  drawLine,
  FRAME_RATE,
  fill,
  group,
  type Key,
  type Moving,
  picture,
  rim,
} from "./motion";
import { colors, fist, fistShape, hand, handShape, phoneScreen, roundArrows, sleeve } from "./props";

type Point = readonly [number, number];

/**
 * Rounded, so that keys given in seconds fall on whole frames.
 */
const seconds = (count: number) => Math.round(count * FRAME_RATE);

/**
 * Four points, clockwise from the top, joined by Bézier curves. A handle of 0.5523 times the
 * radius is the usual approximation of a quarter circle: about 21 for a radius of 38. Handles are
 * relative to their point, which lets orbit reuse them as bends of a path.
 */
const circle = (radius: number): Curve => {
  const reach = radius * 0.5523;
  return {
    points: [
      [0, -radius],
      [radius, 0],
      [0, radius],
      [-radius, 0],
    ],
    leaving: [
      [reach, 0],
      [0, reach],
      [-reach, 0],
      [0, -reach],
    ],
    arriving: [
      [-reach, 0],
      [0, -reach],
      [reach, 0],
      [0, reach],
    ],
    closed: true,
  };
};

// --- Waiting --------------------------------------------------------------------------------------------------------

const spinner = (): Clip => ({
  size: [100, 100],
  frames: seconds(1.6),
  layers: [
    {
      name: "track",
      position: [50, 50],
      opacity: 20,
      shapes: [drawLine(circle(38), { color: colors.accent, width: 9 })],
    },
    {
      name: "arc",
      position: [50, 50],
      turn: [
        { at: 0, value: 0, pace: "even" },
        { at: seconds(1.6), value: 720 },
      ],
      shapes: [
        drawLine(circle(38), {
          color: colors.accent,
          width: 9,
          to: [
            { at: 0, value: 18 },
            { at: seconds(0.8), value: 62 },
            { at: seconds(1.6), value: 18 },
          ],
        }),
      ],
    },
  ],
});

/** A value that runs from 0 to 1 in a loop which starts somewhere on the way. */
const shifted = (
  frames: number,
  start: number,
  stops: readonly [share: number, value: number][],
): Key<number>[] => {
  // Interpolates in a straight line between the stops around a share. With the stops 0, 28 and 0
  // at 0, 0.15 and 1, a share of 1/3 gives 28 - 28 × 0.183 / 0.85, about 22. The stops have to be
  // in order and reach up to 1, or no stop is found.
  const valueAt = (share: number) => {
    const next = stops.findIndex(([place]) => place >= share);
    if (next <= 0) return stops[0][1];
    const [[from, before], [to, after]] = [stops[next - 1], stops[next]];
    return before + ((after - before) * (share - from)) / (to - from);
  };
  // Tells when in the loop a share of the course comes up. With a start of 1/3, the share 0.15 has
  // already passed and comes round again at about 0.82.
  const wrap = (share: number) => (share - start + 1) % 1;
  // Leaves out 0 and 1, which the seam or the ends of the loop cover, and a stop right at the
  // start, which would double the first key.
  const inner = stops
    .filter(([share]) => share > 0 && share < 1 && wrap(share) > 0)
    .map(([share, value]): Key<number> => ({ at: wrap(share) * frames, value, pace: "even" }));
  // Where the course ends and begins anew within the loop. Two keys 0.01 frames apart make the
  // value leap instead of sliding back: with a start of 1/3 and 90 frames, they lie at 59.99 and
  // 60. A course that starts at 0 has its seam at the loop's own end.
  const seam: Key<number>[] =
    start === 0
      ? []
      : [
          { at: (1 - start) * frames - 0.01, value: stops[stops.length - 1][1], pace: "jump" },
          { at: (1 - start) * frames, value: stops[0][1], pace: "even" },
        ];
  // With a shifted start, the first and last values are equal, so the loop closes without a step.
  // Wrapping mixes up the order of the stops, hence the sorting by time.
  return [
    { at: 0, value: valueAt(start), pace: "even" as const },
    ...[...inner, ...seam].sort((a, b) => a.at - b.at),
    { at: frames, value: start === 0 ? stops[stops.length - 1][1] : valueAt(start) },
  ];
};

/** Rings that spread from the middle, one after the other. */
const ripples = (color: string, count: number, frames: number, radius: number, strength: number): Moving[] =>
  Array.from({ length: count }, (_, index) => {
    // Spreads the starts evenly over the loop: three rings begin at 0, 1/3 and 2/3.
    const start = index / count;
    const size = shifted(frames, start, [
      [0, 20],
      [1, 100],
    ]);
    // The opacity is 0 at both ends of the course, which hides the leap from full size back to 20
    // percent. It peaks early, at 15 percent of the way.
    return {
      name: `ripple ${index + 1}`,
      scale: size.map((key) => ({ ...key, value: [key.value, key.value] })),
      opacity: shifted(frames, start, [
        [0, 0],
        [0.15, strength],
        [1, 0],
      ]),
      shapes: [fill(color, disc(0, 0, radius))],
    };
  });

/**
 * The same length goes to the clip and to the rings; if they differed, the loop would end in the
 * middle of a ring's course.
 */
const pulse = (): Clip => ({
  size: [400, 400],
  frames: seconds(3.6),
  layers: ripples(colors.accent, 3, seconds(3.6), 190, 28).map((layer) => ({
    ...layer,
    position: [200, 200],
  })),
});

/**
 * The ring grows to a radius of 15, just the edge of the picture. The white disc below the dot is
 * 1.5 wider and sets it apart from the ring.
 */
const nudge = (): Clip => ({
  size: [30, 30],
  frames: seconds(1.6),
  layers: [
    ...ripples(colors.accent, 1, seconds(1.6), 15, 60).map((layer) => ({ ...layer, position: [15, 15] })),
    {
      name: "dot",
      position: [15, 15],
      shapes: [fill(colors.white, disc(0, 0, 7.5)), fill(colors.accent, disc(0, 0, 6))],
    },
  ],
});

const STRIP = { width: 600, height: 10, gap: 8 };

/** Two steps in a thin strip: those before the current one are done, the current one fills again and again. */
const steps = (current: 0 | 1): Clip => {
  // Two equal parts with the gap between them: (600 - 8) / 2 = 296.
  const length = (STRIP.width - STRIP.gap) / 2;
  const middle = STRIP.height / 2;
  // Inset by half the line's width at both ends, so that the caps stay within the part. The second
  // one starts at 304, and its line runs from 309 to 595.
  const course = (index: number): Curve => {
    const left = index * (length + STRIP.gap);
    return {
      points: [
        [left + middle, middle],
        [left + length - middle, middle],
      ],
    };
  };
  // The current part is full after 1.5 s and fades out from 1.6 s to 2 s, so its return to nothing
  // isn't seen. The track lies below and shows what is still to come.
  return {
    size: [STRIP.width, STRIP.height],
    frames: seconds(2),
    layers: [
      {
        name: "track",
        opacity: 22,
        shapes: [0, 1].map((index) => drawLine(course(index), { color: colors.accent, width: STRIP.height })),
      },
      ...(current === 1
        ? [{ name: "done", shapes: [drawLine(course(0), { color: colors.accent, width: STRIP.height })] }]
        : []),
      {
        name: "current",
        opacity: [
          { at: 0, value: 0 },
          { at: seconds(0.2), value: 100 },
          { at: seconds(1.6), value: 100 },
          { at: seconds(2), value: 0 },
        ],
        shapes: [
          drawLine(course(current), {
            color: colors.accent,
            width: STRIP.height,
            to: [
              { at: 0, value: 0 },
              { at: seconds(1.5), value: 100 },
            ],
          }),
        ],
      },
    ],
  };
};

/**
 * Falls by 14 within 0.5 s and takes 0.7 s to rise. The last position equals the first, so the
 * loop has no step.
 */
const bouncingArrow = (): Clip => ({
  size: [60, 60],
  frames: seconds(1.2),
  layers: [
    {
      // Screens recolour the arrow by this name.
      name: "arrow back Konturen",
      position: [
        { at: 0, value: [30, 22] },
        { at: seconds(0.5), value: [30, 36] },
        { at: seconds(1.2), value: [30, 22] },
      ],
      shapes: [
        fill(
          colors.accent,
          bar(0, -17, 0, 15, 5),
          line(
            [
              [-12, 4],
              [0, 16],
              [12, 4],
            ],
            5,
          ),
        ),
      ],
    },
  ],
});

/** Once around a circle, starting at the top. */
const orbit = (x: number, y: number, radius: number, frames: number): Key<Point>[] => {
  const { points, leaving = [], arriving = [] } = circle(radius);
  // Five keys for four quarters: the fifth repeats the top and closes the path. Around 124, 118
  // with a radius of 26, it starts at 124, 92 and is at 150, 118 after a quarter of the frames.
  // The last key has no bend, as no stretch follows it.
  return [0, 1, 2, 3, 4].map((quarter) => {
    const [from, to] = [quarter % 4, (quarter + 1) % 4];
    return {
      at: (frames * quarter) / 4,
      value: [x + points[from][0], y + points[from][1]],
      pace: "even",
      ...(quarter < 4 ? { bend: [leaving[from], arriving[to]] as const } : {}),
    };
  });
};

/**
 * Rings, orbit and clip share one length, so they all close together. Of the camera's picture,
 * only the layers with shapes are taken. The magnifier's position is the middle of its glass, so
 * the glass circles and the handle goes along.
 */
const lookingForDevice = (): Clip => {
  const frames = seconds(3);
  return {
    size: [240, 240],
    frames,
    layers: [
      { name: "ground", position: [120, 120], shapes: [fill(colors.disc, disc(0, 0, 120))] },
      ...ripples(colors.accent, 2, frames, 112, 18).map((layer) => ({ ...layer, position: [120, 120] })),
      {
        name: "device",
        position: [44, 44],
        scale: [63, 63],
        shapes: picture(camera().filter((layer) => "shapes" in layer)),
      },
      {
        name: "magnifier",
        position: orbit(124, 118, 26, frames),
        shapes: [fill(colors.slate, bar(30, 30, 52, 52, 12)), fill(colors.accent, ring(0, 0, 42, 33))],
      },
    ],
  };
};

const CONFETTI = [colors.accent, colors.warm, colors.blue, colors.paleTeal, colors.alarm];
const PIECES = 40;

/** Confetti flies out from behind the device and fades away. Ends empty: it stands at its last frame for good. */
const pairingSuccess = (): Clip => {
  // The opacity below is 0 one frame before this end, so the last frame drawn is already empty.
  const frames = seconds(2);
  return {
    size: [400, 800],
    frames,
    layers: [
      {
        name: "flash",
        position: [200, 400],
        scale: [
          { at: 0, value: [20, 20] },
          { at: seconds(0.9), value: [100, 100] },
        ],
        opacity: [
          { at: 0, value: 0 },
          { at: seconds(0.2), value: 35 },
          { at: seconds(0.9), value: 0 },
        ],
        shapes: [fill(colors.accent, disc(0, 0, 180))],
      },
      {
        name: "confetti",
        position: [200, 400],
        opacity: [
          { at: 0, value: 0 },
          { at: 4, value: 100 },
          { at: seconds(1.2), value: 100 },
          { at: frames - 1, value: 0 },
        ],
        shapes: Array.from({ length: PIECES }, (_, index) => {
          // The golden angle spreads the pieces without a pattern that shows.
          const angle = index * 2.4;
          // Remainders scatter the pieces but give the same picture in each run, which random
          // numbers wouldn't. The distance lies between 50 and 203.6; piece 1 gets 50 + 53 × 1.6 =
          // 134.8. As 97 is prime, no two of the 40 pieces share a distance.
          const reach = 50 + ((index * 53) % 97) * 1.6;
          // Stretched by a quarter upwards and downwards, to suit a picture that is twice as high
          // as wide.
          const [x, y] = [Math.cos(angle) * reach, Math.sin(angle) * reach * 1.25];
          // Out within 0.9 s, then 70 downwards until the end, as if falling.
          const position: Key<Point>[] = [
            { at: 0, value: [0, 0] },
            { at: seconds(0.9), value: [x, y] },
            { at: frames, value: [x, y + 70] },
          ];
          // Ends between 200 and 499 degrees, by piece, so that they don't turn in step.
          const turn: Key<number>[] = [
            { at: 0, value: 0, pace: "even" },
            { at: frames, value: 200 + ((index * 71) % 300) },
          ];
          // Shapes take turns by two and colours by five, so each colour comes as a box and as a
          // triangle.
          const piece = index % 2 === 0 ? box(-6, -10, 6, 10) : poly([-10, 8], [0, -10], [10, 8]);
          return group({ position, turn }, fill(CONFETTI[index % CONFETTI.length], piece));
        }),
      },
    ],
  };
};

/**
 * The arrows make one full turn, and 360 degrees look like 0, so the loop closes. Three short
 * bars, turned to four sides, give the chip its twelve pins; its body is drawn after them and
 * covers their inner ends.
 */
const firmwareUpdate = (): Clip => ({
  size: [120, 120],
  frames: seconds(2),
  layers: [
    { name: "plate", position: [60, 60], shapes: [fill(colors.white, disc(0, 0, 58))] },
    {
      name: "arrows",
      position: [60, 60],
      turn: [
        { at: 0, value: 0 },
        { at: seconds(1), value: 180 },
        { at: seconds(2), value: 360 },
      ],
      shapes: [fill(colors.accent, roundArrows(42, 7))],
    },
    {
      name: "chip",
      position: [60, 60],
      shapes: [
        fill(
          colors.slate,
          ...[0, 90, 180, 270].flatMap((turn) =>
            [-8, 0, 8].map((x) => rotate(bar(x, -21, x, -15, 3), turn, [0, 0])),
          ),
        ),
        fill(colors.slate, box(-16, -16, 16, 16, 4)),
        fill(
          colors.white,
          bar(0, -7, 0, 6, 3.4),
          line(
            [
              [-5.5, 1],
              [0, 6.5],
              [5.5, 1],
            ],
            3.4,
          ),
        ),
      ],
    },
  ],
});

// --- Gestures -------------------------------------------------------------------------------------------------------

/** The middle of a gesture's frame marks the place where it is made. */
const FRAME = 450;
const CENTRE = FRAME / 2;
/**
 * Gestures are written with 0, 0 in the middle: 100, 0 becomes 325, 225 in the frame.
 */
const offCentre = ([x, y]: Point): Point => [CENTRE + x, CENTRE + y];

const HAND_SCALE = [120, 120];
/** A light rim keeps the hand apart from whatever lies below it. */
const handShapes = () => [rim(colors.white, 7, handShape, sleeve), ...picture(hand())];

/**
 * The frames between which the finger is down. lightUp sets keys up to seven frames after the end,
 * so the next touch may not start earlier than that, or the keys get out of order.
 */
interface Touch {
  from: number;
  to: number;
}

/** What the finger touches lights up for as long as it does. */
const lightUp = (touches: readonly Touch[]) => ({
  scale: [
    { at: 0, value: [40, 40] },
    ...touches.flatMap(({ from, to }): Key<Point>[] => [
      { at: from, value: [40, 40] },
      { at: from + 5, value: [100, 100] },
      { at: to, value: [100, 100] },
      { at: to + 6, value: [150, 150], pace: "jump" },
      { at: to + 7, value: [40, 40] },
    ]),
  ],
  opacity: [
    { at: 0, value: 0 },
    ...touches.flatMap(({ from, to }): Key<number>[] => [
      { at: from, value: 0 },
      { at: from + 3, value: 55 },
      { at: to, value: 55 },
      { at: to + 6, value: 0 },
    ]),
  ],
});
/** Lies on live video: only with a light edge it shows on every ground. */
const edged = (color: string, ...shapes: Shape[]): object[] => [
  rim(colors.white, 8, ...shapes),
  fill(color, ...shapes),
];
/**
 * Shared by the single mark and by the two of a pinch, so that touches look the same in all
 * gestures.
 */
const touched = edged(colors.accent, disc(0, 0, 25));
/**
 * Stays in the middle unless a position is given; drag passes its whole course, so the mark
 * travels with the finger.
 */
const touchMark = (touches: readonly Touch[], position: Moving["position"] = [CENTRE, CENTRE]): Moving => ({
  name: "touch",
  position,
  ...lightUp(touches),
  shapes: touched,
});

/**
 * Seven frames to appear and seven to vanish, with the last frame empty, so the loop's restart
 * isn't seen. Needs clips longer than 15 frames.
 */
const comeAndGo = (frames: number): Key<number>[] => [
  { at: 0, value: 0 },
  { at: 7, value: 100 },
  { at: frames - 8, value: 100 },
  { at: frames - 1, value: 0 },
];

/**
 * How far right of and below its target the hand rests while the finger is up.
 */
const LIFTED: Point = [10, 22];

const taps = (count: number): Clip => {
  // From one tap to the next. The hand is up again nine frames after a tap begins and comes down
  // five before the next one, so a beat needs more than 14 frames.
  const beat = 16;
  const frames = 34 + count * beat;
  // Two taps touch from 14 to 19 and from 30 to 35, in a clip of 34 + 2 × 16 = 66 frames.
  const touches = Array.from({ length: count }, (_, index) => ({
    from: 14 + index * beat,
    to: 19 + index * beat,
  }));
  return {
    size: [FRAME, FRAME],
    frames,
    layers: [
      touchMark(touches),
      {
        name: "hand",
        opacity: comeAndGo(frames),
        position: [
          { at: 0, value: offCentre(LIFTED) },
          ...touches.flatMap(({ from, to }): Key<Point>[] => [
            { at: from - 5, value: offCentre(LIFTED) },
            { at: from, value: offCentre([0, 0]) },
            { at: to, value: offCentre([0, 0]) },
            { at: to + 4, value: offCentre(LIFTED) },
          ]),
        ],
        scale: HAND_SCALE,
        shapes: handShapes(),
      },
    ],
  };
};

/** A finger comes down, follows a course and lets go. */
function drag(course: readonly Key<Point>[], trail: Curve, frames: number, tilt = 0): Clip {
  const [start, end] = [course[0], course[course.length - 1]];
  // Only the points are moved. Bends are relative to their point and stay as they are, as do times
  // and paces.
  const along = course.map((key) => ({ ...key, value: offCentre(key.value) }));
  const near = ([x, y]: Point) => offCentre([x + LIFTED[0], y + LIFTED[1]]);
  // Timed around the first and last key. For a course from 20 to 42, the hand comes down from 9 to
  // 15 and waits, the mark lights up from 14, the trail grows from 20 to 42 and is gone at 50, and
  // the hand is up again at 47. So a course has to start after frame 11, and the clip has to
  // outlast its end by more than eight frames. The wider white line below the coloured one leaves
  // an edge of 4 on both sides.
  return {
    size: [FRAME, FRAME],
    frames,
    layers: [
      {
        name: "trail",
        position: [CENTRE, CENTRE],
        opacity: [
          { at: start.at, value: 55 },
          { at: end.at, value: 55 },
          { at: end.at + 8, value: 0 },
        ],
        shapes: (
          [
            [colors.white, 34],
            [colors.accent, 26],
          ] as const
        ).map(([color, width]) =>
          drawLine(trail, {
            color,
            width,
            to: [
              { at: start.at, value: 0 },
              { at: end.at, value: 100 },
            ],
          }),
        ),
      },
      touchMark([{ from: start.at - 6, to: end.at }], along),
      {
        name: "hand",
        opacity: comeAndGo(frames),
        position: [
          { at: 0, value: near(start.value) },
          { at: start.at - 11, value: near(start.value) },
          { at: start.at - 5, value: offCentre(start.value), pace: "jump" },
          ...along,
          { at: end.at + 5, value: near(end.value) },
        ],
        scale: HAND_SCALE,
        turn: tilt,
        shapes: handShapes(),
      },
    ],
  };
}

/** A hand from the side leaves the trail of an upright swipe in sight. */
const tiltFor = ([fromX]: Point, [toX]: Point) => (fromX === toX ? -48 : 0);

/**
 * The finger moves for 22 frames, and 20 more remain to lift the hand and fade out. The tilt
 * follows from the direction: equal x values mean an upright swipe.
 */
const swipe = (from: Point, to: Point): Clip =>
  drag(
    [
      { at: 20, value: from },
      { at: 42, value: to },
    ],
    { points: [from, to] },
    62,
    tiltFor(from, to),
  );

/**
 * Goes out in 18 frames and returns in 22, to the point where it started. The trail's line covers
 * the way out only.
 */
const swipeAndBack = (from: Point, to: Point): Clip =>
  drag(
    [
      { at: 20, value: from },
      { at: 38, value: to },
      { at: 60, value: from },
    ],
    { points: [from, to] },
    80,
    tiltFor(from, to),
  );

/** Along the upper part of a ring, as far from the middle as the colours of a lamp. */
const ringSlide = (): Clip => {
  // Degrees count clockwise from the right because y points down, so negative ones lie in the
  // upper half. The slide runs from about -117, -67 to 67, -117.
  const [radius, from, to] = [135, -150, -60];
  const at = (degrees: number): Point => {
    const angle = (degrees * Math.PI) / 180;
    return [radius * Math.cos(angle), radius * Math.sin(angle)];
  };
  // The handle length for an arc of any angle, as a share of the radius. For the 90 degrees here
  // it is 4/3 × tan(22.5°), about 0.5523, the same factor as in circle.
  const reach = (4 / 3) * Math.tan(((to - from) * Math.PI) / 180 / 4);
  // A handle stands at a right angle to the radius. This one points onward along the slide and the
  // next one points back, as a curve's end needs it.
  const leaving = ([x, y]: Point): Point => [-y * reach, x * reach];
  const arriving = ([x, y]: Point): Point => [y * reach, -x * reach];
  const [start, end] = [at(from), at(to)];
  // Finger and trail get the same points and handles. If only one of them is changed, the finger
  // leaves its trail.
  return drag(
    [
      { at: 22, value: start, bend: [leaving(start), arriving(end)] },
      { at: 58, value: end },
    ],
    { points: [start, end], leaving: [leaving(start), [0, 0]], arriving: [[0, 0], arriving(end)] },
    80,
  );
};

/** Fingers that turn where they grow from the fist, by how far they are spread. */
const FINGERS = [
  { root: [1, 45], length: 50, width: 15, closed: 0, open: 26 },
  { root: [-4, 65], length: 48, width: 16, closed: -36, open: -72 },
] as const;
/**
 * Also the names of the fields in FINGERS that hold the angles, so a value of this type picks the
 * angle directly.
 */
type Spread = "closed" | "open";

/** Where the middle between the two finger tips lies, as seen from the hand. */
const betweenTips = (spread: Spread): Point => {
  // An angle of 0 points straight up, and positive ones lean to the right. Closed, the first tip
  // lies at 1, -5 and the second at about -32, 26, which puts the middle at about -16, 11.
  const tips = FINGERS.map(({ root: [x, y], length, [spread]: degrees }) => {
    const angle = (degrees * Math.PI) / 180;
    return [x + length * Math.sin(angle), y - length * Math.cos(angle)];
  });
  return [(tips[0][0] + tips[1][0]) / 2, (tips[0][1] + tips[1][1]) / 2];
};

const pinch = (from: Spread, to: Spread): Clip => {
  const frames = 72;
  const size = 1.4;
  // Gives whatever depends on the spread the same two times, so the hand's position and the
  // fingers' angles move in step.
  const moving = <Value>(value: (spread: Spread) => Value): Key<Value>[] => [
    { at: 20, value: value(from) },
    { at: 46, value: value(to) },
  ];
  // Draws each finger in a space of its own, with the root at 0, 0 and the tip straight up; the
  // group then puts it in place and turns it. Marks and fingers both go through here, so the marks
  // stick to the tips.
  const fingers = (draw: (finger: (typeof FINGERS)[number]) => object) =>
    FINGERS.map((finger) =>
      group({ position: finger.root, turn: moving((spread) => finger[spread]) }, draw(finger)),
    );
  const shapeOf = ({ length, width }: (typeof FINGERS)[number]) => bar(0, 0, 0, -length, width);
  const place = {
    position: moving((spread) => {
      // Shifts the hand against the middle of the tips, so that the pinch happens at the frame's
      // centre. Closed, that is about 246.8, 210.2. The scale has to be applied here too, since
      // the tips are measured in the unscaled hand.
      const [x, y] = betweenTips(spread);
      return offCentre([-x * size, -y * size]);
    }),
    scale: [100 * size, 100 * size],
  };
  // The touches last from 12 to 52 and so enclose the movement from 20 to 46. In the hand, all
  // rims come before all fillings; otherwise the rim of a finger would cut across the fist.
  return {
    size: [FRAME, FRAME],
    frames,
    layers: [
      {
        name: "touches",
        ...place,
        shapes: fingers(({ length }) =>
          group({ position: [0, -length], ...lightUp([{ from: 12, to: 52 }]) }, ...touched),
        ),
      },
      {
        name: "hand",
        ...place,
        opacity: comeAndGo(frames),
        shapes: [
          rim(colors.white, 7, fistShape, sleeve),
          ...fingers((finger) => rim(colors.white, 7, shapeOf(finger))),
          ...picture(fist()),
          ...fingers((finger) => fill(colors.skin, shapeOf(finger))),
        ],
      },
    ],
  };
};

const turnPhone = (from: number, to: number): Clip => {
  // The phone turns from 16 to 46 and then rests in its new position until it fades. The arrow is
  // drawn once and mirrored for the way back; it is gone ten frames after the turn ends.
  const frames = 78;
  return {
    size: [FRAME, FRAME],
    frames,
    layers: [
      {
        name: "arrow",
        position: [CENTRE, CENTRE],
        opacity: [
          { at: 0, value: 0 },
          { at: 10, value: 0 },
          { at: 20, value: 100 },
          { at: 46, value: 100 },
          { at: 56, value: 0 },
        ],
        scale: to > from ? [100, 100] : [-100, 100],
        turn: [
          { at: 14, value: -24 },
          { at: 48, value: 16 },
        ],
        shapes: edged(
          "#000000",
          arc(0, 0, 146, 138, -78, -28),
          line(
            [
              [108, -92],
              [126, -66],
              [134, -98],
            ],
            8,
          ),
        ),
      },
      {
        name: "phone",
        position: [CENTRE, CENTRE],
        scale: [140, 140],
        opacity: comeAndGo(frames),
        turn: [
          { at: 16, value: from },
          { at: 46, value: to },
        ],
        shapes: [
          fill(colors.white, box(-46, -81, 46, 81, 15)),
          fill("#000000", box(-44, -79, 44, 79, 13)),
          fill(colors.white, phoneScreen),
          fill("#000000", box(-11, -73, 11, -67, [0, 0, 4, 4])),
        ],
      },
    ],
  };
};

/**
 * The type check at the end makes sure that each entry is a clip but keeps the exact names as
 * keys. The two steps are counted from 1 in the names and from 0 in the code.
 */
export const animations = {
  "lottie-loading-icon": spinner(),
  "lottie-looking-for-device": lookingForDevice(),
  "lottie-bouncing-arrow": bouncingArrow(),
  "lottie-pulse": pulse(),
  "lottie-loading-indicator-1": steps(0),
  "lottie-loading-indicator-2": steps(1),
  "lottie-pairing-success": pairingSuccess(),
  "firmware-update": firmwareUpdate(),
  "onboarding/onboarding-nudge": nudge(),
  "onboarding/tap-4": taps(1),
  "onboarding/double-tap": taps(2),
  "onboarding/press-drag-release-4": ringSlide(),
  "onboarding/zoom-in-4": pinch("closed", "open"),
  "onboarding/zoom-out-4": pinch("open", "closed"),
  "onboarding/swipe-left-4": swipe([100, 0], [-100, 0]),
  "onboarding/swipe-right-4": swipe([-100, 0], [100, 0]),
  "onboarding/small-swipe-up-4": swipe([0, 50], [0, -50]),
  "onboarding/small-swipe-down-4": swipe([0, -50], [0, 50]),
  "onboarding/small-swipe-up-down-4": swipeAndBack([0, 45], [0, -45]),
  // Spelled as the screens ask for it.
  "onboarding/portrait-to-lanscape-black": turnPhone(0, 90),
  "onboarding/landscape-to-portrait-black": turnPhone(90, 0),
} satisfies Record<string, Clip>;
