/*
 * Draws the sensors, the scale, the gateway and the wall controls as lists of layers, first to
 * last from back to front. Glows and shadows therefore stand before the faces that partly cover
 * them. Small helpers compute repeated marks such as rays, waves, digits and arrow keys from a few
 * numbers, and symmetrical signs are drawn once and mirrored. Two bodies are exported apart from
 * their full pictures, which spread them into their own lists.
 */
import {
  arc,
  bar,
  box,
  disc,
  mirror,
  move,
  oval,
  path,
  poly,
  ring,
  type Shape,
  stroke,
  together,
} from "../icons/kit/shapes";
import { type Fade, type Layer, paint, translucent } from "./drawing";
import { palette } from "./palette";
import { gloss, light, softPoly } from "./parts";

/** Sensors, hubs and controls on the wall. */

const fan: Fade = {
  color: palette.skyBlue,
  from: 180.7,
  to: 241.6,
  stops: [
    [0, 1],
    [1, 0],
  ],
};

/** A field that is felt most in its middle. */
const field = (from: number, to: number): Fade => ({
  color: palette.skyBlue,
  from,
  to,
  stops: [
    [0, 0.1],
    [0.53, 1],
    [0.99, 0],
  ],
});

const RAYS = 14;
/**
 * All rays start at the tip of the fan, so that they spread with it.
 */
const rays = () =>
  Array.from({ length: RAYS }, (_, index) => {
    // Dividing by `RAYS - 1` puts the last ray on the right end: index 0 gives 52.8, index 13
    // gives 185.9, with steps of about 10.24.
    const x = 52.8 + (index * (185.9 - 52.8)) / (RAYS - 1);
    return bar(120.5, 180.5, x, 241.4, 1, "flat");
  });

/**
 * The beam comes first because the body has to hide its tip: the tip lies at y 180.5 and the
 * shadow reaches down to 181.6. The curved marks are written once, with `side` as 1 or -1 to put
 * them right or left of x 119.7.
 */
export const generalSensor = (): Layer[] => [
  paint(fan, poly([120.5, 180.5], [185, 241.4], [53.2, 241.4])),
  paint(palette.accent, ...rays()),
  paint(palette.shadowSide, box(69.1, 62.2, 169.7, 181.6, 20.2)),
  paint(palette.face, box(69.1, 54.2, 169.7, 173.6, 20.2)),
  light(119.4, 74.8, 3.4, palette.accent),
  light(119.4, 86.3, 3.4, palette.disc),
  paint(
    palette.shadowSide,
    disc(119.7, 153, 2.4),
    ...[1, -1].flatMap((side) => [
      stroke(`M${119.7 + side * 8.4} 145.7Q${119.7 + side * 1.2} 153 ${119.7 + side * 8.4} 160.3`, 1.8),
      stroke(`M${119.7 + side * 10.2} 149.1Q${119.7 + side * 7} 153 ${119.7 + side * 10.2} 156.9`, 1.8),
    ]),
  ),
];

/**
 * The ends are drawn in by half the width, so that the round caps stay within `height`. With
 * height 14.4, width 2 and middle 94.9 the line runs from 88.7 to 101.1 and its caps reach 87.7
 * and 102.1. The height must not be less than the width.
 */
const upright = (x: number, middle: number, height: number, width: number) =>
  bar(x, middle - height / 2 + width / 2, x, middle + height / 2 - width / 2, width);

const pulse = (): Shape =>
  together(
    ...[
      [138.1, 14.4],
      [142.6, 24.6],
      [146.9, 36.8],
      [151.2, 16.4],
    ].map(([x, height]) => upright(x, 94.9, height, 2)),
  );

const trail = () =>
  Array.from({ length: 6 }, (_, index) => {
    // Each arc lies 7.4 higher and is 2.18 narrower than the one before. `half` leaves out 1, half
    // the stroke: it is 9.25 at y 106 for the first arc and 3.8 at y 69 for the last.
    const [y, half] = [106 - index * 7.4, (20.5 - index * 2.18) / 2 - 1];
    return stroke(`M${169.6 - half} ${y + 3}Q${169.6} ${y - 1.5} ${169.6 + half} ${y + 3}`, 2);
  });

export const motionSensorBody = (): Layer[] => [
  paint(palette.shadowSide, box(48.3, 66.3, 128.1, 189.2, 39.9)),
  paint(palette.face, box(47.8, 56.2, 128.6, 182.1, 40.4)),
  light(88.2, 91.7, 20.2, palette.lightGrey),
  gloss(81.8, 81.7, [8.25, 6.8], -45),
  light(88.2, 154.7, 3.05, palette.accent),
  light(88.2, 164.8, 3.05, palette.disc),
];

/**
 * The body comes last and covers x up to 128.6, so the connecting line that starts at 124.6 seems
 * to come out of it. Each glow stands in the list twice, which deepens its half-clear parts: an
 * opacity of 0.1 becomes 0.19.
 */
export const motionSensor = (): Layer[] => {
  const leftGlow = paint(field(83.6, 106.9), box(137.7, 83.6, 151.8, 106.9));
  // `from` is larger than `to`, so this fade runs upwards while the left one runs downwards.
  const rightGlow = paint(field(106.2, 82.8), box(186.2, 82.8, 200.3, 106.2));
  return [
    leftGlow,
    leftGlow,
    light(170, 132.3, 20.2, palette.shadowSide),
    paint(palette.shadowSide, ...trail()),
    gloss(176.3, 141, [8.25, 6.8], -45, { color: palette.lightGrey }),
    paint(palette.accent, pulse()),
    rightGlow,
    rightGlow,
    paint(palette.accent, mirror(pulse(), 169)),
    paint(palette.accent, bar(124.6, 94.8, 136.7, 94.8, 2), bar(200.6, 94.8, 210.4, 94.8, 2)),
    ...motionSensorBody(),
  ];
};

/**
 * Both shadows are the same shapes moved down by 5.9 and come before both faces, so neither shadow
 * falls on the other part. The glow and the bars fill the gap between x 117.1 and 138.8.
 */
export const openCloseSensor = (): Layer[] => {
  const magnet = box(138.8, 93.9, 177.2, 189.1, [8.4, 19.2, 19.2, 8.4]);
  const unit = box(62.8, 45, 117.1, 189.1, [23.3, 9, 9, 23.3]);
  return [
    paint(field(126.8, 166.8), box(117.3, 126.8, 140.1, 166.8)),
    paint(palette.shadowSide, move(magnet, 0, 5.9)),
    paint(palette.shadowSide, move(unit, 0, 5.9)),
    paint(palette.face, unit),
    paint(palette.face, magnet),
    light(104.5, 57.8, 3.1, palette.accent),
    light(104.5, 68.2, 3.1, palette.highlight),
    paint(
      palette.accent,
      ...[
        [119.9, 79.8],
        [124.1, 34.9],
        [128.2, 64.8],
        [132.3, 44],
        [136.5, 69.3],
      ].map(([x, height]) => upright(x, 143.4, height, 1.9)),
    ),
  ];
};

/**
 * Pairs of the left edge and the full height of a wave, from the outermost inwards; the right half
 * is mirrored from them.
 */
const ALARM_WAVES = [
  [23.2, 28.3],
  [26.3, 84.8],
  [32, 63.8],
  [37.4, 44.6],
  [41.1, 72.6],
  [47.1, 41.1],
  [51.4, 50.1],
  [56.9, 31.4],
];

/** Part of a circle around the button. */
const alarmWave = ([x, height]: number[]) => {
  // The radius of the line's middle. The line is 1.8 thick, so adding 0.9 again puts its outer
  // edge on `x`: 23.2 gives 95.9, and 120 - 96.8 is 23.2.
  const radius = 120 - x - 0.9;
  // Half the angle the wave spans, in degrees, with 1.8 taken off the height for the line's ends.
  // The first wave gives asin(13.25 / 95.9), about 7.9. `Math.min` keeps a height beyond the
  // circle from turning the angle into NaN.
  const half = (Math.asin(Math.min(1, (height - 1.8) / 2 / radius)) * 180) / Math.PI;
  return arc(120, 121, radius + 0.9, radius - 0.9, 180 - half, 180 + half);
};

/** "SOS", 31 wide and 12 high. */
const sos = () => {
  const s = (x: number) =>
    stroke(
      `M${x + 7.6} 114.7C${x + 6.9} 113.6 ${x + 5.9} 113.3 ${x + 4.5} 113.3C${x + 2.6} 113.3 ${x + 1.2} 114.1 ${x + 1.2} 115.6C${x + 1.2} 118.9 ${x + 7.8} 117.6 ${x + 7.8} 121.1C${x + 7.8} 122.7 ${x + 6.4} 123.5 ${x + 4.5} 123.5C${x + 2.9} 123.5 ${x + 1.7} 123 ${x + 1} 121.9`,
      2,
    );
  // The stroke adds 1 on each side, so the letters fill 104.3 to 113.1, 113.9 to 126.1 and 126.7
  // to 135.5.
  return [s(104.3), ring(120, 118.4, 6.1, 4.1), s(126.7)];
};

/**
 * The discs shrink from layer to layer, and what stays visible of each is a band. The blue ring
 * from 24.8 to 26.7 lies over the edge at 25.8.
 */
export const emergencySensor = (): Layer[] => [
  paint(field(108.2, 133.2), box(24.3, 108.2, 215.7, 133.2)),
  paint(palette.shadowSide, oval(120, 121.6, 57, 60.5)),
  light(120, 118.4, 57.1, palette.face),
  light(120, 118.4, 35, palette.shadowSide),
  light(120, 118.4, 25.8, palette.face),
  paint(palette.blue, ring(120, 118.4, 26.7, 24.8)),
  light(115.4, 73.2, 2.8, palette.disc),
  light(124.6, 73.2, 2.8, palette.accent),
  paint(palette.blue, ...sos()),
  paint(palette.accent, ...ALARM_WAVES.map(alarmWave).flatMap((wave) => [wave, mirror(wave, 120)])),
];

/** A zero made of six segments with angled ends, 6.5 wide and 11 high. */
const zero = (x: number, y: number): Shape[] => {
  const level = (top: number) =>
    poly(
      [x + 0.9, top + 0.6],
      [x + 1.5, top],
      [x + 5, top],
      [x + 5.6, top + 0.6],
      [x + 5, top + 1.2],
      [x + 1.5, top + 1.2],
    );
  const side = (left: number, top: number) =>
    poly(
      [left + 0.6, top],
      [left + 1.2, top + 0.6],
      [left + 1.2, top + 4],
      [left + 0.6, top + 4.6],
      [left, top + 4],
      [left, top + 0.6],
    );
  // The sides start 0.8 below the top and are 4.6 high, which leaves a slit of 0.2 between the
  // upper and the lower one at y + 5.4.
  return [
    level(y),
    level(y + 9.8),
    side(x, y + 0.8),
    side(x, y + 5.6),
    side(x + 5.3, y + 0.8),
    side(x + 5.3, y + 5.6),
  ];
};

/**
 * The first two zeros stand 11.5 apart and the last two 8.4, because the comma needs room after
 * the first.
 */
export const smartHealth = (): Layer[] => [
  paint(palette.shadowSide, box(53.4, 61.6, 187.2, 195.7, 17.9)),
  paint(palette.face, box(53.4, 53.4, 187.2, 187.5, 17.9)),
  paint(palette.accent, box(95.7, 60.1, 144.7, 86.9, 4.5)),
  light(151.4, 67.9, 3.35, palette.accent),
  light(151.4, 79.1, 3.35, palette.highlight),
  paint(palette.disc, box(119.5, 93.9, 121.4, 187.2)),
  paint(
    palette.disc,
    ...[107.1, 118.6, 127].flatMap((x) => zero(x, 68.2)),
    poly([115.5, 78], [116.7, 78], [116.7, 79.8], [115.5, 81]),
  ),
];

export const gatewayBody = (): Layer[] => [
  paint(palette.shadowSide, box(56.5, 56, 183.3, 191.4, [33.6, 33.6, 29, 33.6])),
  paint(palette.face, box(56.5, 56, 183.3, 183.2, 24.5)),
  light(114.8, 160.6, 3.07, palette.highlight),
  light(125, 160.6, 3.07, palette.accent),
];

/**
 * The sector from 225 to 315 degrees opens upwards. Bands and gaps are both 5.1 wide, and the
 * inner radius 0 makes the first band a solid wedge.
 */
export const bluetoothGateway = (): Layer[] => [
  ...gatewayBody(),
  paint(
    palette.accent,
    arc(119.5, 116, 5.1, 0, 225, 315, "flat"),
    arc(119.5, 116, 15.3, 10.2, 225, 315, "flat"),
    arc(119.5, 116, 25.5, 20.4, 225, 315, "flat"),
  ),
];

/**
 * An `apex` smaller than `base` points the key up, a larger one points it down.
 */
const key = (x: number, base: number, apex: number, width: number) =>
  softPoly(3.5, [x - width / 2, base], [x, apex], [x + width / 2, base]);

export const thermostat = (): Layer[] => [
  paint(palette.shadowSide, box(44.2, 90.3, 195.8, 184.9, 30.3)),
  paint(palette.face, box(44.2, 58.6, 195.8, 175.9, 22.7)),
  paint(palette.lightGrey, box(56.5, 70.4, 147.5, 165, 12.5)),
  paint(palette.highlight, path("M89.1 90.85A4.35 4.35 0 0 1 97.8 90.85V126.8A12.4 12.4 0 1 1 89.1 126.8Z")),
  paint(palette.accent, disc(93.5, 138.4, 8), box(92.55, 100.7, 94.45, 136, [0.95, 0.95, 0, 0])),
  paint(
    palette.highlight,
    ...Array.from({ length: 7 }, (_, index) => {
      // Seven marks from y 87.2 down to 127.58.
      const y = 87.2 + index * 6.73;
      // Even marks are 16.9 long and odd ones 11.8, measured from 106.9. Both ends are drawn in by
      // 0.85 for the round caps.
      return bar(107.75, y, 106.9 + (index % 2 === 0 ? 16.9 : 11.8) - 0.85, y, 1.7);
    }),
  ),
  light(175.9, 146.1, 2.8, palette.highlight),
  light(166.4, 146.1, 2.8, palette.accent),
  paint(palette.highlight, key(171.2, 100.7, 84.6, 23.6), key(171.2, 113, 129.1, 23.6)),
  translucent(
    0.5,
    paint(
      palette.disc,
      poly([56.5, 100], [56.5, 83], [66, 70.4], [78.8, 70.4]),
      poly([104, 165], [147.5, 107.3], [147.5, 134], [124.1, 165]),
    ),
  ),
];

const garageBody = () =>
  path(
    "M85 54.5Q120.5 47.9 156 54.5Q162 55.4 162 61V169.6A18.7 18.7 0 0 1 143.3 188.3H97.6A18.7 18.7 0 0 1 78.9 169.6V61Q78.9 55.4 85 54.5Z",
  );
/**
 * `lower` moves both keys down together, so one pair can serve as the edge of the other.
 */
const garageKeys = (lower: number) =>
  together(key(120.5, 105.7 + lower, 89.3 + lower, 31.3), key(120.5, 115.1 + lower, 131.4 + lower, 31.3));

/**
 * The blue keys, 2.8 lower, must come before the accent ones, which leave just their lower edge in
 * sight. The two blue boxes fill in that edge beside the rounded corners.
 */
export const garageDoorOpener = (): Layer[] => [
  paint(palette.shadowSide, move(garageBody(), 0, 5.6)),
  paint(palette.face, garageBody()),
  light(114.7, 69.5, 3.9, palette.highlight),
  light(127.8, 69.5, 3.9, palette.accent),
  paint(palette.disc, box(86.5, 80.3, 154.5, 140.4, 4)),
  paint(palette.blue, garageKeys(2.8)),
  paint(palette.blue, box(105.4, 103.8, 135.6, 106.6), box(105.4, 115.5, 135.6, 118.3)),
  paint(palette.accent, garageKeys(0)),
  paint(
    palette.disc,
    box(78.9, 147.9, 162, 149.8),
    bar(114.8, 157.3, 126.6, 157.3, 1.9),
    bar(117, 162, 124.4, 162, 1.9),
  ),
];
