/*
 * Draws the light buttons on a 32-unit grid, partly from shapes of its own and partly from status
 * icons that are scaled to fit. Shapes used more than once, such as the three colour rings, the
 * arrow head and the bodies of the instruments, are constants, and around repeats a shape in a
 * circle. The table at the end combines them into functions that return a picture. Arguments of
 * drawn are evaluated while the module loads, so the status modules must be ready by then, whereas
 * the picture itself is made at each call.
 */
import { full, icon32, type Picture, partsOf, resize } from "../kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  line,
  path,
  rim,
  ring,
  rotate,
  type Shape,
  scale,
  stroke,
  together,
  without,
} from "../kit/shapes";
import { dots, plus, ringBeside, solidCog } from "../motifs";
import { uvLamp, uvLetters } from "../status/levels";
import { archedGlow, lights as lightStates } from "../status/lights";
import { media } from "../status/media";

/** Buttons of lights: colours, warmth, scenes and music. */

const drawn =
  (...shapes: Shape[]) =>
  () =>
    icon32(full(...shapes));

/**
 * Spreads the copies evenly about the middle, the first one unturned. A count of 4 gives 0, 90,
 * 180 and 270 degrees. For the white light a count of 8 steps by 45, so an arc from 17 to 28
 * degrees is followed by one from 62 to 73. A count of 0 gives an empty list.
 */
const around = (shape: Shape, count: number): Shape[] =>
  Array.from({ length: count }, (_, index) => rotate(shape, (index * 360) / count, [16, 16]));

/**
 * With an outer radius of 9.5 the three rings together fill the square from 2 to 30. The
 * set-colour icon finds the lower left ring by its x of 11.5, so that test must change along with
 * this entry. That ring stays whole because its centre is 18.4 from the cog's, more than 9.5 + 8,
 * while the other two come closer than that.
 */
const colorRings = [
  [16, 11.5],
  [11.5, 20.5],
  [20.5, 20.5],
] as const;
/**
 * Outer and inner radius. The const assertion makes this a pair of fixed length, which lets it be
 * spread into the arguments of ring.
 */
const RING = [9.5, 7.5] as const;

/** In a single tone, a ray between the letters would be read as one of them. */
const uvLight = () => resize(uvLamp(bar(32, 36, 32, 39, 4), ...uvLetters(7.2)), 0.5);

/**
 * The tip at (16.4, 6) sits on the line y = 6, where the open frames of the continuous and
 * interval icons end at x = 16. For the interval icon, head and side are joined into one shape
 * before being turned, so they stay together on all four sides.
 */
const clockwiseHead = line(
  [
    [13, 2.6],
    [16.4, 6],
    [13, 9.4],
  ],
  2,
);

/** Under a bulb: its thread and its foot, centred on `x`. */
const socket = (x: number): Shape[] => [
  box(x - 4, 25, x + 4, 27, 1),
  path(`M${x - 3} 28H${x + 3}A2 2 0 0 1 ${x + 1} 30H${x - 1}A2 2 0 0 1 ${x - 3} 28Z`),
];

/**
 * Centred on y = 16, so a height of 14 reaches from 9 to 23. The corner radius is half the width
 * of 3, which rounds the ends fully; a height below 3 would leave no room for them.
 */
const beat = (x: number, height: number): Shape =>
  box(x - 1.5, 16 - height / 2, x + 1.5, 16 + height / 2, 1.5);

/**
 * Kept as path data and not as a shape, because the filled icon uses the area and the outlined one
 * passes it through rim. The saxophone and the guitar work the same way.
 */
const violin =
  "M16 12C19.4 12 21 13.7 21 15.9C21 17.5 20.2 18.4 19.2 19.2C18.6 19.7 18.7 20.6 19.5 21C21.9 22.1 23 23.9 23 25.7C23 28.5 20.6 30 16 30C11.4 30 9 28.5 9 25.7C9 23.9 10.1 22.1 12.5 21C13.3 20.6 13.4 19.7 12.8 19.2C11.8 18.4 11 17.5 11 15.9C11 13.7 12.6 12 16 12";
const violinNeck = [box(15, 2, 17, 17, 1), box(12.5, 4, 19.5, 5.5, 0.75)];
/**
 * Cut out of the body in the filled icon and drawn inside the rim in the outlined one. In a single
 * tone, drawing it on the filled body would make it vanish.
 */
const tailpiece = path("M13.8 22H18.2L16.75 25V29.5H15.25V25Z");

const saxophone =
  "M8.3 4.8C10.4 2.3 14.6 2.9 15.2 6.3L17.5 21.2C17.8 23.2 19.5 23.1 19.7 21.3L20.4 15.7L27 17.2C26.3 23.4 24.3 29.5 18.3 29.5C14 29.5 12.2 26.9 11.6 23.2L10.2 9.6C10.1 8.6 10 7.9 9.8 7.2L8.3 4.8";
const mouthpiece = bar(5, 9, 9, 6.1, 2.4);
/**
 * Drawn as a separate bar in both jazz icons, so it stays solid even where the body is reduced to
 * its rim.
 */
const bellRim = bar(20.2, 13.2, 28, 15, 1.5);
const keys = dots(
  [
    [14, 14],
    [14.7, 19],
  ],
  1,
);

const guitar =
  "M14.7 16.6C13.5 16.7 12.6 15.8 12.1 14.5C11.5 13.1 9.6 13.3 9.6 15.1C9.6 17 10.6 18 10.6 19.5C10.6 21.2 8 22.4 8 25.4C8 28.4 10.6 30 16 30C21.4 30 24 28.4 24 25.4C24 22.4 21.6 21.2 21.6 19.2C21.6 17 23 15.4 23 12.8C23 11 21 10.8 20.4 12.4C19.6 14.8 18.8 16.5 17.3 16.6L14.7 16.6";
/**
 * Like the knob, these are holes in the filled guitar and solid marks in the outlined one. The
 * upper one starts at 19.5, so the outlined neck, which ends at 20, runs into it.
 */
const pickups = [box(14, 19.5, 18, 21), box(14, 23.5, 18, 25)];
const knob = disc(20.5, 26, 1);

/**
 * Borrowed pictures pass through partsOf, which yields shapes that fit into a single full layer.
 * The factor brings them to this grid: 0.5 takes 64 units to 32, and 4 / 3 takes 24 to 32. The
 * coloured UV light skips this step and keeps the layers it came with.
 */
export const lightControls = {
  devicesControlsColorCycle: drawn(
    ...colorRings.map((center) => ringBeside(center, RING, [24, 24], 10.9)),
    arc(24, 24, 6, 4.5, 12, 292),
    line(
      [
        [29.2, 17.9],
        [29.2, 21.2],
        [25.9, 21.2],
      ],
      1.5,
    ),
  ),
  devicesControlsColors: drawn(...colorRings.map(([x, y]) => ring(x, y, ...RING))),
  devicesControlsContinuous: drawn(
    stroke("M21.5 6H23A3 3 0 0 1 26 9V23A3 3 0 0 1 23 26H9A3 3 0 0 1 6 23V9A3 3 0 0 1 9 6H16", 2),
    clockwiseHead,
  ),
  devicesControlsHistory: drawn(
    arc(16, 16, 14, 12, -115, 178),
    line(
      [
        [5, 5.2],
        [5, 10.5],
        [10.3, 10.5],
      ],
      2,
    ),
    line(
      [
        [16, 8.5],
        [16, 17.5],
        [11, 17.5],
      ],
      2,
    ),
  ),
  devicesControlsInterval: drawn(
    ...around(together(stroke("M6 11.5V9A3 3 0 0 1 9 6H16", 2), clockwiseHead), 4),
  ),
  devicesControlsLight: drawn(
    ...partsOf(lightStates.devicesStatusLightsLightbulbOff(), 0.5),
    scale(archedGlow, 0.5),
  ),
  devicesControlsMusicSyncTypeEnergy: drawn(
    disc(16, 16, 1.5),
    ...around(disc(5, 5, 2), 4),
    ...around(disc(11, 11, 2), 4),
    ...around(disc(16, 6.5, 1.5), 4),
  ),
  devicesControlsMusicSyncTypeRhythm: drawn(
    beat(5, 14),
    beat(10.5, 26),
    beat(16, 10),
    beat(21.5, 26),
    beat(27, 14),
  ),
  devicesControlsMusicSyncTypeRoll: drawn(
    arc(16, 16, 13, 10, 13, 77),
    arc(16, 16, 13, 10, 103, 197),
    arc(16, 16, 13, 10, 223, 347),
    arc(16, 16, 6, 4, -22, 112),
    arc(16, 16, 6, 4, 158, 292),
  ),
  devicesControlsMusicSyncTypeSpectrum: drawn(
    bar(5.5, 26.5, 26.5, 5.5, 3),
    bar(5.5, 16, 16, 5.5, 3),
    bar(16, 26.5, 26.5, 16, 3),
    disc(5.5, 5.5, 1.5),
    disc(26.5, 26.5, 1.5),
  ),
  devicesControlsMusicSync: drawn(...partsOf(media.devicesStatusMusicSync(), 4 / 3)),
  devicesControlsRhythmStylesClassicFilled: drawn(without(path(violin), tailpiece), ...violinNeck),
  devicesControlsRhythmStylesClassicOutline: drawn(rim(path(violin), 1.5), ...violinNeck, tailpiece),
  devicesControlsRhythmStylesJazzFilled: drawn(mouthpiece, without(path(saxophone), ...keys), bellRim),
  devicesControlsRhythmStylesJazzOutline: drawn(mouthpiece, rim(path(saxophone), 1.5), bellRim, ...keys),
  devicesControlsRhythmStylesRockFilled: drawn(
    path("M14.3 2H17.7L18.6 4.6L17.4 7.5H14.6L13.4 4.6Z"),
    box(15, 7, 17, 17),
    without(path(guitar), ...pickups, knob),
  ),
  devicesControlsRhythmStylesRockOutline: drawn(
    stroke("M14.6 2.75H17.4L18.2 4.9L17.2 7.25H14.8L13.8 4.9L14.6 2.75", 1.5),
    box(15, 9.5, 17, 20),
    rim(path(guitar), 1.5),
    ...pickups,
    knob,
  ),
  devicesControlsScenes: drawn(
    ring(16, 17.5, 12.5, 10.5),
    box(15.25, 6, 16.75, 29),
    stroke("M16 6C9.4 11.5 9.4 23.5 16 29M16 6C22.6 11.5 22.6 23.5 16 29", 1.5),
    box(4.5, 16.75, 27.5, 18.25),
    box(6, 10.75, 26, 12.25),
    box(6, 22.75, 26, 24.25),
    box(13, 2, 19, 5.5, [1, 1, 0, 0]),
    plus(27.5, 5, 4, 1.4),
    plus(4.5, 28, 4, 1.4),
  ),
  devicesControlsSetcolor: drawn(
    ...colorRings.map((center) =>
      center[0] === 11.5 ? ring(...center, ...RING) : ringBeside(center, RING, [24.5, 7.5], 8),
    ),
    solidCog(24.5, 7.5, 5.5, 2.5),
  ),
  devicesControlsSetlight: drawn(
    stroke(
      "M19.8 15.2C19.3 15.8 18.7 16.3 17.9 16.9C16.8 17.9 16 18.8 16 20.2V22H10V20.2C10 18.8 9.2 17.9 8.1 16.9C6.3 15.3 5 13.4 5 11A8 8 0 0 1 15.6 3.4",
      2,
    ),
    ...socket(13),
    solidCog(22.5, 7.5, 5.5, 2.5),
  ),
  devicesControlsTemperature: drawn(
    stroke(
      "M8 22V20.2C8 18.8 7.2 17.9 6.1 16.9C4.3 15.3 3 13.4 3 11A8 8 0 0 1 19 11C19 13.4 17.7 15.3 15.9 16.9C14.8 17.9 14 18.8 14 20.2V22H8",
      2,
    ),
    ...socket(11),
    stroke("M23 21.54V11A2 2 0 0 1 27 11V21.54A4 4 0 1 1 23 21.54", 2),
    box(23, 14, 27, 17.5),
  ),
  devicesControlsUvLight: drawn(...partsOf(uvLight())),
  devicesControlsUvLightColored: uvLight,
  devicesControlsWhiteLight: drawn(disc(16, 16, 8), ...around(arc(16, 16, 14, 12, 17, 28), 8)),
} satisfies Record<string, () => Picture>;
