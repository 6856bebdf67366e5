/*
 * Draws the control buttons for doorbells, feeders, diffusers and fans, mostly on a grid of 32
 * units. Shapes shared by several buttons, such as the bell's parts and the arrows, are defined
 * first and then turned, mirrored or recombined in the table. Entries made with drawn have their
 * shapes worked out while the module loads, and calling them just wraps these in a picture. Some
 * of those shapes come from the media and petFood sets, which therefore must be loaded before this
 * module and can't depend on it in turn.
 */
import { full, icon32, onGrid, type Picture, partsOf, slash } from "../kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  leftOf,
  line,
  mirror,
  move,
  oval,
  poly,
  ring,
  rotate,
  type Shape,
  scale,
  stroke,
  without,
} from "../kit/shapes";
import { lowHeap, solidCog, wisp } from "../motifs";
import { media } from "../status/media";
import { petFood } from "../status/petFood";

/** Buttons of doorbells, feeders, diffusers and fans, and the general ones among them. */

const drawn =
  (...shapes: Shape[]) =>
  () =>
    icon32(full(...shapes));

/**
 * Keeps the part with the greater y. The edge runs from right to left, and swapping its points
 * would keep the upper part instead.
 */
const below = (y: number, shape: Shape) => leftOf(shape, [1, y], [0, y]);

const bellBase = box(3, 22, 29, 24, 1);
const emptyDome = stroke("M7 20V12A9 9 0 0 1 25 12V20", 2, "flat");
/**
 * The ring around 16, 24 would reach from 18 to 30. Cut at 26, it shows just its lower end, two
 * units clear of the base that stops at 24.
 */
const emptyClapper = below(26, ring(16, 24, 6, 4));
const ringing = stroke("M10.8 3.6A9.9 9.9 0 0 0 6.1 12V17.9", 2.2);
/**
 * The corner radius of 6 is half the width from 10 to 22, so the top is a full half circle.
 * Mirroring at 16 puts the second sound line at the right, with 6.1 becoming 25.9.
 */
const solidBell = [
  box(10, 6, 22, 20, [6, 6, 0, 0]),
  bellBase,
  below(26, disc(16, 24, 6)),
  ringing,
  mirror(ringing, 16),
];

/**
 * The arc ends at 270 degrees, straight above its centre, with its middle line at 17.5 - 11.5 = 6.
 * The bar continues from there at the same height and starts 0.1 earlier to overlap it. Mirroring
 * for the other direction uses the arc's own centre, 16.5, and not the middle of the grid.
 */
const turnArrow = [
  arc(16.5, 17.5, 12.5, 10.5, -32, 270, "flat"),
  bar(16.4, 6, 22, 6, 2),
  line(
    [
      [19.9, 2.3],
      [23.7, 6],
      [19.9, 9.7],
    ],
    2,
  ),
];

/**
 * Just the upper half of the replace icon. A half turn around 16, 16 gives the lower one, with the
 * tip at 28.6, 8.5 going to 3.4, 23.5.
 */
const upperArrow = [
  bar(7, 8.5, 28, 8.5, 2),
  line(
    [
      [24, 3.9],
      [28.6, 8.5],
      [24, 13.1],
    ],
    2,
  ),
];

const strongWave = stroke("M6.5 8.1C12.5 12 12.5 20 6.5 23.9", 2.2);
const weakWave = stroke("M3.4 11.1C7.7 13.7 7.7 18.3 3.4 20.9", 2.2);

/** A section of the speedometer's dial. */
const section = (from: number, to: number): Shape =>
  without(arc(15.5, 20.6, 14, 8, from, to, "flat"), arc(15.5, 20.6, 12, 10, from + 10, to - 10, "flat"));

/**
 * Repeats the shapes a third of a turn apart, so a fan is described by its upper blade and the
 * arcs beside it. An arc from -139 to -101 comes back at -19 to 19 and at 101 to 139.
 */
const aroundFan = (...shapes: Shape[]): Shape[] =>
  [0, 120, 240].flatMap((degrees) => shapes.map((shape) => rotate(shape, degrees, [16, 16])));

/** A fan of three blades; the gap before the upper one shows by two arcs how fast it turns. */
const fan = (outer: readonly [from: number, to: number], inner: readonly [from: number, to: number]) =>
  drawn(
    disc(16, 16, 2.67),
    ...aroundFan(
      stroke("M17 14.27V3.71A12.33 12.33 0 0 1 24.1 6.7Q26.4 9 23.6 10.5L17 14.27", 2),
      arc(16, 16, 13.33, 11.33, ...outer),
      arc(16, 16, 8, 6, ...inner),
    ),
  );

/**
 * Sets borrowed from other grids are scaled to 32 units: a factor of 4/3 takes 24 to 32, and 0.5
 * takes 64 to 32. For the fans, a longer arc means more speed: the outer one spans 8.4 degrees by
 * default, 18 at medium and 38 at high.
 */
export const applianceControls = {
  devicesControlsAddItem: drawn(
    stroke("M13 7H8A1 1 0 0 0 7 8V24A1 1 0 0 0 8 25H24A1 1 0 0 0 25 24V18", 2),
    bar(17, 9, 27, 9, 2),
    bar(22, 4, 22, 14, 2),
  ),
  devicesControlsAdd: drawn(box(6, 15.06, 26, 16.94, 0.94), box(15.06, 6, 16.94, 26, 0.94)),
  devicesControlsCancel: drawn(bar(7, 7, 25, 25, 2), bar(25, 7, 7, 25, 2)),
  devicesControlsChimeAlternative: drawn(...solidBell),
  // The clapper is left out of the picture given to slash and added afterwards as a layer of its
  // own, so the slash and its gap are worked out for the dome and base alone.
  devicesControlsChimeDisabled: () => {
    const { layers, ...picture } = slash(
      icon32(full(emptyDome, bellBase)),
      { width: 2, from: 4, to: 28, gap: 2 },
      "full",
    );
    return { ...picture, layers: [...layers, full(emptyClapper)] };
  },
  devicesControlsChimeOff: drawn(emptyDome, bellBase, emptyClapper),
  devicesControlsChimeOn: drawn(...solidBell.map((shape) => rotate(shape, 30, [17, 15]))),
  // The grid ends where the sign does: the ring around 19, 20 with radius 8 reaches 27 and 28. The
  // bell's base stops at 9, two units before the ring's left edge at 11.
  devicesControlsChimeDnd: () =>
    onGrid(
      27,
      28,
    )(
      full(
        stroke("M4 18V10A9 9 0 0 1 22 10", 2, "flat"),
        box(0, 20, 9, 22, [1, 0, 0, 1]),
        stroke("M8.42 24A5 5 0 0 0 11.4 26.74", 2, "flat"),
        ring(19, 20, 8, 6),
        box(15, 19, 23, 21, 1),
      ),
    ),
  // The heap is halved first and moved after, so the shift of 4 and 9 counts in units of this
  // grid; in the other order it would be halved as well.
  devicesControlsFeedNow: () =>
    onGrid(
      24,
      28,
    )(
      full(
        stroke("M3 16H21L22.6 22.2C23.3 25 21.9 27 19.3 27H4.7C2.1 27 0.7 25 1.4 22.2L3 16", 2),
        disc(12, 22, 2),
        move(scale(lowHeap(), 0.5), 4, 9),
        disc(7, 5, 2),
        disc(16, 6, 2),
        disc(11.5, 1.5, 1.5),
      ),
    ),
  devicesControlsFoodQuality: drawn(...partsOf(petFood.devicesStatusFoodQuantity(), 4 / 3)),
  devicesControlsMistlevelHigh: drawn(...partsOf(media.devicesStatusMistlevelMistHigh(), 0.5)),
  devicesControlsMistlevelLow: drawn(...partsOf(media.devicesStatusMistlevelMistLow(), 0.5)),
  devicesControlsMistlevelMedium: drawn(...partsOf(media.devicesStatusMistlevelMistMedium(), 0.5)),
  devicesControlsMotion: drawn(
    ring(11.5, 16.5, 9.5, 7.5),
    rotate(oval(13.4, 14, 3.75, 2.5), 45, [13.4, 14]),
    bar(17.7, 10.7, 27.7, 10.7, 2),
    bar(20, 16, 29, 16, 2),
    bar(18, 22, 27.7, 22, 2),
  ),
  devicesControlsReplace: drawn(...upperArrow, ...upperArrow.map((shape) => rotate(shape, 180, [16, 16]))),
  devicesControlsRotationClockwise: drawn(...turnArrow),
  devicesControlsRotationCounterClockwise: drawn(...turnArrow.map((shape) => mirror(shape, 16.5))),
  devicesControlsSensitivity: drawn(
    disc(16, 16, 3),
    strongWave,
    weakWave,
    mirror(strongWave, 16),
    mirror(weakWave, 16),
  ),
  devicesControlsSetMistlevel: drawn(
    ...[wisp(8, 20, 57), wisp(24, 7, 57), wisp(40, 33, 57)].map((shape) => scale(shape, 0.5)),
    rotate(solidCog(22.5, 7.5, 5.5, 2.5), 22.5, [22.5, 7.5]),
  ),
  devicesControlsSpeed: drawn(
    section(152, 207),
    section(213, 327),
    arc(15.5, 20.6, 14, 12, -27, 28, "flat"),
    disc(15.5, 20.6, 1.8),
    poly([14.2, 19.4], [20.6, 15.3], [16.8, 21.9]),
  ),
  devicesControlsSubtract: drawn(box(6, 15, 26, 17, 1)),
  devicesControlsWingspeedDefault: fan([-98.4, -90], [-95, -90]),
  devicesControlsWingspeedHigh: fan([-139, -101], [-131, -109]),
  devicesControlsWingspeedMedium: fan([-108, -90], [-111, -90]),
} satisfies Record<string, () => Picture>;
