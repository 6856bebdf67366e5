/*
 * Draws household devices as lists of flat painted layers on the 240 by 240 grid that the export
 * uses. Each drawing is a function that builds its layers when called, and what stands later in a
 * list covers what stands earlier, so shadows come before faces and lights come near the end. Most
 * bodies are one shape drawn twice, the shaded copy a few units lower, which gives them their
 * thickness. Devices that exist elsewhere are imported and added to. The export calls the
 * functions by their names in the table at the end.
 */
import {
  arc,
  bar,
  box,
  disc,
  frame,
  mirror,
  move,
  oval,
  path,
  poly,
  ring,
  rotate,
  stroke,
  together,
} from "@/content/icons/kit/shapes";
import { camera, doorbell as doorbellWithThinBell } from "@/content/illustrations/cameras";
import type { Layer } from "@/content/illustrations/drawing";
import { paint, placed, translucent } from "@/content/illustrations/drawing";
import { drop, fountainBasin } from "@/content/illustrations/homeCare";
import { gloss, lens, light, paw, softPoly } from "@/content/illustrations/parts";
import {
  gatewayBody,
  motionSensorBody,
  bluetoothGateway as wirelessHub,
} from "@/content/illustrations/sensors";
import { bell, bulletCamera, colors, radioKnot, waves } from "./props";

/** Products that the app has no illustration of, or none that is clear at the size of a row, drawn as those are. */

const soundAtBothSides = (y: number, reach: number): Layer => {
  // Turned about the origin first and moved afterwards. The other way round, the pivot would be
  // the grid's corner and the waves would swing out of place.
  const right = rotate(waves(3, 11, 3, 10), 90, [0, 0]);
  const left = rotate(waves(3, 11, 3, 10), -90, [0, 0]);
  // The reach counts from the middle line, x = 120. The siren's 44 gives 76 and 164, exactly the
  // sides of its body, and the chime's 52 gives 68 and 172, two units outside its own.
  return paint(colors.accent, move(right, 120 + reach, y), move(left, 120 - reach, y));
};

/**
 * The sound comes first, so that the body hides whatever runs under it. The shaded copies lie 8
 * units lower for the body and 3 for the alarm light, which therefore looks flatter.
 */
const siren = (): Layer[] => [
  soundAtBothSides(112, 44),
  paint(colors.shadowSide, box(76, 67, 164, 187, 26)),
  paint(colors.face, box(76, 59, 164, 179, 26)),
  paint("#9F3410", box(92, 76, 148, 118, 20)),
  paint(colors.alarm, box(92, 73, 148, 115, 20)),
  gloss(132, 86, [8, 4], 28),
  paint(colors.darkGrey, ...[132, 141, 150].map((y) => bar(102, y, 138, y, 3))),
  light(114, 165, 3.2, colors.accent),
  light(126, 165, 3.2, colors.white),
];

const chime = (): Layer[] => [
  soundAtBothSides(118, 52),
  paint(colors.shadowSide, box(70, 75, 170, 179, 28)),
  paint(colors.face, box(70, 67, 170, 171, 28)),
  paint(colors.disc, ring(120, 114, 35, 32)),
  placed({ x: 120, y: 115, scale: 0.46 }, ...bell()),
  light(114.5, 158, 3, colors.white),
  light(125.5, 158, 3, colors.accent),
];

/**
 * Each slot is the same upright bar turned about the face's centre: 20 bars at steps of 18 degrees
 * close the circle, the last at 342. Change the number and the step together. The bars lie 46 to
 * 56 from the centre, clear of the ring at 38 and of the edge at 70.
 */
const smokeAlarm = (): Layer[] => [
  paint(colors.shadowSide, oval(120, 125, 70, 72)),
  paint(colors.face, disc(120, 118, 70)),
  paint(
    colors.darkGrey,
    ...Array.from({ length: 20 }, (_, index) => rotate(bar(120, 62, 120, 72, 4), index * 18, [120, 118])),
  ),
  paint(colors.disc, ring(120, 118, 38, 35)),
  paint(colors.shadowSide, disc(120, 120, 20)),
  paint(colors.accent, disc(120, 118, 20)),
  paint(
    colors.white,
    path(
      "M121 105C122 111 128 114 128 121A8 8 0 0 1 112 121C112 118 113 116 115 114C115 117 116 118 118 118C117 113 118 108 121 105Z",
    ),
  ),
  light(120, 146, 3, colors.alarm),
];

/**
 * The wall is a box from 62 to 178, as wide as the ovals of 58 around x = 120, so it joins the
 * upper oval to the lower without a step.
 */
const leakSensor = (): Layer[] => [
  paint(colors.skyBlue, oval(120, 174, 84, 20), oval(56, 160, 16, 6), oval(190, 158, 13, 5)),
  paint(colors.shadowSide, oval(120, 156, 58, 22), box(62, 132, 178, 156)),
  paint(colors.face, oval(120, 132, 58, 26)),
  paint(colors.disc, oval(120, 130, 44, 19)),
  paint(colors.accent, drop(120, 111, 19, 30)),
  light(150, 153, 3, colors.accent),
  paint(colors.blue, drop(120, 46, 15, 23), drop(88, 66, 11, 17), drop(152, 62, 11, 17)),
];

/**
 * The body stands left of the middle to leave room for the wind. Its face spans 90 to 146, so
 * slats and lights are centred on 118, not 120.
 */
const towerFan = (): Layer[] => [
  paint(
    colors.accent,
    stroke("M160 80C176 72 184 88 200 80M160 106C176 98 184 114 200 106M160 132C176 124 184 140 200 132", 4),
  ),
  paint(colors.shadowSide, box(82, 194, 158, 206, [4, 4, 6, 6])),
  paint(colors.face, box(82, 190, 158, 200, 5)),
  paint(colors.shadowSide, box(94, 42, 152, 192, [24, 24, 6, 6])),
  paint(colors.face, box(90, 38, 146, 190, [24, 24, 6, 6])),
  paint(colors.disc, frame(98, 66, 138, 172, 2.5, 8)),
  paint(colors.darkGrey, ...[106, 112, 118, 124, 130].map((x) => bar(x, 76, x, 162, 2.6))),
  light(112.5, 54, 3, colors.accent),
  light(123.5, 54, 3, colors.white),
];

const catFlap = (): Layer[] => [
  paint(colors.shadowSide, box(62, 62, 178, 194, 18)),
  paint(colors.face, box(62, 54, 178, 186, 18)),
  paint(colors.slate, box(80, 78, 160, 168, [34, 34, 8, 8])),
  paint(colors.accent, box(86, 84, 154, 160, [30, 30, 5, 5])),
  translucent(0.9, paint(colors.white, paw(120, 130, 1.15))),
  light(114.5, 66, 3, colors.white),
  light(125.5, 66, 3, colors.accent),
];

/** Up along a circle, on its right. */
const turnArrow = () =>
  together(
    arc(0, 0, 86, 81, -20, 30),
    move(rotate(softPoly(2, [-11, 5], [11, 5], [0, -12]), -22, [0, 0]), 78.5, -28.5),
  );

/**
 * The arrow is built around the origin, so mirroring it at 0 gives its twin on the left. Only then
 * are both placed on the centre of the head, whose radius of 58 leaves them free at 81 and beyond.
 */
const turningCamera = (): Layer[] => [
  ...[1, -1].map((side) =>
    placed({ x: 120, y: 104 }, paint(colors.accent, side === 1 ? turnArrow() : mirror(turnArrow(), 0))),
  ),
  paint(colors.shadowSide, box(84, 160, 156, 200, [10, 10, 16, 16])),
  paint(colors.face, box(84, 154, 156, 192, [10, 10, 16, 16])),
  paint(colors.shadowSide, disc(120, 110, 58)),
  paint(colors.face, disc(120, 104, 58)),
  paint(colors.darkGrey, box(88, 72, 152, 136, 32)),
  ...lens(120, 104, { radii: [26, 21, 15, 10], gloss: { dx: 6, dy: -6, radius: 5 } }),
  light(114.5, 176, 3, colors.accent),
  light(125.5, 176, 3, colors.white),
];

/** It looks out through the pane. */
const windowCamera = (): Layer[] => [
  paint(colors.deepTeal, box(36, 26, 204, 198, 8)),
  paint(colors.accent, box(36, 22, 204, 194, 8)),
  paint(
    colors.skyBlue,
    ...[48, 125].flatMap((x) => [box(x, 34, x + 67, 103, 3), box(x, 113, x + 67, 182, 3)]),
  ),
  translucent(0.6, paint(colors.white, poly([54, 80], [94, 34], [108, 34], [54, 96]))),
  paint(colors.deepTeal, box(26, 196, 214, 212, 4)),
  paint(colors.accent, box(26, 192, 214, 206, 4)),
  placed({ x: 120 - 120.1 * 0.82, y: 192 - 196.5 * 0.82, scale: 0.82 }, ...camera()),
];

/**
 * The disc covers the bell of the imported drawing and has to come before the new one. Both share
 * the centre 119.7, 152.6, so move them together.
 */
const doorbell = (): Layer[] => [
  ...doorbellWithThinBell(),
  paint(colors.accent, disc(119.7, 152.6, 16.3)),
  placed({ x: 119.7, y: 152.6, scale: 0.25 }, ...bell(colors.white, colors.white)),
];

/**
 * A side of 1 or -1 mirrors each jet about x = 120: the inner ones end at 147 and 93, the outer at
 * 170 and 70. The basin comes last and covers the foot of the water.
 */
const petFountain = (): Layer[] => [
  paint(
    colors.blue,
    stroke("M120 128V66", 7),
    ...[1, -1].flatMap((side) => [
      stroke(`M120 84C${120 + side * 4} 54 ${120 + side * 26} 62 ${120 + side * 27} 116`, 6),
      stroke(`M120 72C${120 + side * 8} 34 ${120 + side * 48} 46 ${120 + side * 50} 92`, 6),
    ]),
    drop(120, 34, 11, 17),
    drop(64, 100, 8, 13),
    drop(176, 100, 8, 13),
  ),
  ...fountainBasin(),
];

const motionSensor = (): Layer[] => [
  placed({ x: 10, y: 0, scale: 0.92 }, ...motionSensorBody()),
  paint(colors.blue, move(rotate(waves(3, 9, 4, 6), 90, [0, 0]), 130, 110)),
  placed(
    { x: 184, y: 112 },
    paint(
      colors.accent,
      disc(3, -44, 10),
      stroke("M0 -24L-3 4", 15),
      stroke("M-4 6L-12 28L-24 44", 8),
      stroke("M-1 6L9 22L12 46", 8),
      stroke("M-3 -26L-18 -12L-20 2", 6),
      stroke("M3 -26L14 -10L24 -8", 6),
    ),
  ),
];

const bluetoothGateway = (): Layer[] => [
  ...gatewayBody(),
  placed({ x: 120, y: 106 }, paint(colors.blue, disc(0, 0, 33)), radioKnot(colors.white, 0.85)),
];

/**
 * The roof's points run along its upper edge and back along the lower. The two white panels end at
 * 138, which leaves the opening dark down to 188 for the arrow.
 */
const garageDoor = (): Layer[] => [
  paint(colors.shadowSide, box(50, 92, 190, 196, 4)),
  paint(colors.face, box(50, 92, 190, 188, 4), softPoly(4, [50, 96], [120, 48], [190, 96])),
  paint(colors.accent, softPoly(7, [34, 96], [120, 36], [206, 96], [198, 108], [120, 54], [42, 108])),
  paint(colors.slate, box(68, 112, 172, 188)),
  paint(colors.white, box(68, 112, 172, 124), box(68, 126, 172, 138)),
  paint(colors.warm, bar(120, 178, 120, 156, 7), stroke("M108 162L120 150L132 162", 7)),
];

const wallSwitch = (): Layer[] => [
  paint(colors.shadowSide, box(68, 48, 176, 204, 16)),
  paint(colors.face, box(64, 40, 172, 196, 16)),
  paint(colors.shadowSide, box(88, 70, 148, 166, 8)),
  paint(colors.white, box(88, 70, 148, 118, [8, 8, 0, 0])),
  paint(colors.lightGrey, box(88, 118, 148, 160, [0, 0, 8, 8])),
  paint(colors.accent, bar(118, 84, 118, 104, 5)),
  paint(colors.darkGrey, ring(118, 140, 9, 5)),
  light(112.5, 181, 3, colors.accent),
  light(123.5, 181, 3, colors.white),
];

/**
 * The export spreads this table after the registry's drawings, so a name found in both is drawn
 * from here.
 */
export const devices = {
  wallSwitch,
  doorbell,
  motionSensor,
  wirelessHub,
  bluetoothGateway,
  petFountain,
  garageDoor,
  siren,
  chime,
  smokeAlarm,
  leakSensor,
  towerFan,
  catFlap,
  turningCamera,
  windowCamera,
  outdoorCamera: () => [placed({ x: 118, y: 120, scale: 1.45 }, ...bulletCamera())],
} satisfies Record<string, () => Layer[]>;
