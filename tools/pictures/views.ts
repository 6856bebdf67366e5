/*
 * Builds a table of fixed pictures, each a list of painted layers on the same grid, together with
 * the car that two of them show. Small helpers turn a position, and mostly a size or colour, into
 * layers, and the table arranges these by hand with plain shapes and ready-made props. Layers are
 * listed from back to front, so a later one covers an earlier one and moving an entry changes what
 * hides what. Helpers that give one layer go straight into a list, while those that give several
 * have to be spread.
 */
import {
  bar,
  box,
  disc,
  line,
  oval,
  path,
  poly,
  rotate,
  type Shape,
  stroke,
} from "@/content/icons/kit/shapes";
import { type Drawing, type Layer, paint, placed, within } from "@/content/illustrations/drawing";
import * as props from "./props";
import { colors } from "./props";

/** What the cameras of the demo home see. */

const at = (x: number, y: number, scale: number, ...layers: Layer[]) => placed({ x, y, scale }, ...layers);

/**
 * The grid is 16 to 9, with y growing downwards. Only the grid, the bands and the shapes that name
 * these constants follow a change here; the other coordinates are plain numbers chosen for 320 by
 * 180.
 */
const WIDTH = 320;
const HEIGHT = 180;
/**
 * A band over the full width, given by its upper and lower edge, not by a height. Outdoor bands
 * often overlap a little so that no seam shows: in the driveway the sky ends at 92 and the lawn,
 * painted later, begins at 90.
 */
const across = (from: number, to: number): Shape => box(0, from, WIDTH, to);

const view = (...layers: Layer[]): Drawing => ({ grid: [WIDTH, HEIGHT], layers });

/**
 * The constant types keep each colour as its exact text, which is why tree and fir declare their
 * colour parameter as a plain string: inferred from the default, it would accept no other shade.
 */
const wood = { light: "#D2A67C", plain: "#B98A5A", dark: "#8A6242" } as const;
const green = { light: "#A9C98C", plain: "#86B06F", dark: "#5D8C57", deep: "#3F6E4B" } as const;
const sky = "#BFE0EE";

/**
 * Here y is the middle of the cloud, not a ground line. At size 1 it reaches from 25 left to 24
 * right and from 18 above to 9 below, so the half-size one at 208, 46 fits wholly into the living
 * room's window.
 */
const cloud = (x: number, y: number, size = 1): Layer =>
  at(
    x,
    y,
    size,
    paint(colors.white, disc(-16, 0, 9), disc(0, -5, 13), disc(16, 1, 8), box(-20, 0, 20, 9, 4)),
  );

/**
 * Drawn upwards from its foot at 0, 0, so scaling leaves it standing on the ground line. It is 86
 * high and 68 wide at size 1; with ground 100 and size 0.9 its top lies near 23.
 */
const tree = (x: number, ground: number, size = 1, leaves: string = green.dark): Layer =>
  at(
    x,
    ground,
    size,
    paint(wood.dark, box(-4, -34, 4, 0)),
    paint(leaves, disc(0, -62, 24), disc(-17, -46, 17), disc(17, -46, 17)),
  );

/**
 * The lower tier starts at -10 and hides the top of the trunk at -12, and the tiers share the
 * stretch from -52 to -36, so no gap opens at any size. It is 76 high at size 1.
 */
const fir = (x: number, ground: number, size = 1, needles: string = green.deep): Layer =>
  at(
    x,
    ground,
    size,
    paint(wood.dark, box(-4, -12, 4, 0)),
    paint(needles, poly([-26, -10], [26, -10], [0, -52]), poly([-20, -36], [20, -36], [0, -76])),
  );

/**
 * What lies outside is given in the picture's own coordinates, not from the window's corner, and
 * is cut off at the glass. The order matters: frame, then sky and scenery, then the middle bar and
 * the sill on top. For 184, 26, 74, 54 the glass spans 184 to 258 and 26 to 80, the frame adds 5
 * on each side, and the sill runs from 174 to 268 at 83 to 89, overlapping the frame's lower edge.
 */
const windowTo = (x: number, y: number, width: number, height: number, ...outside: Layer[]): Layer[] => [
  paint(colors.white, box(x - 5, y - 5, x + width + 5, y + height + 5, 2)),
  within(box(x, y, x + width, y + height), paint(sky, box(x, y, x + width, y + height)), ...outside),
  paint(
    colors.white,
    box(x + width / 2 - 2, y, x + width / 2 + 2, y + height),
    box(x - 10, y + height + 3, x + width + 10, y + height + 9, 2),
  ),
];

/**
 * One upright leaf is turned about a point 22 above the ground to make a fan of five. The pot's
 * rim is at 24 above the ground and is painted afterwards, so it hides the point where the leaves
 * meet; a change to the pot's height has to move that point too.
 */
const plant = (x: number, ground: number): Layer[] => [
  paint(
    green.dark,
    ...[-50, -25, 0, 25, 50].map((turn) => rotate(oval(x, ground - 48, 6, 24), turn, [x, ground - 22])),
  ),
  paint("#D98A5F", poly([x - 14, ground - 24], [x + 14, ground - 24], [x + 10, ground], [x - 10, ground])),
];

/**
 * The x is the middle between the wheels, and the lamp at the right end makes the car face right.
 * The translucent shadow comes first so that the body and wheels cover it. The wheels are centred
 * on the body's lower edge and reach 3 below the ground line, still within the shadow. At 170, 158
 * the car spans 112 to 228, with its roof at 104.
 */
export const car = (x: number, ground: number, color: string): Layer =>
  at(
    x,
    ground,
    1,
    paint("#00000022", oval(0, 1, 62, 6)),
    paint(
      color,
      path(
        "M-58 -8V-22Q-58 -30 -48 -31L-36 -33L-22 -50Q-19 -54 -13 -54H18Q24 -54 28 -50L42 -33Q58 -31 58 -20V-8Z",
      ),
    ),
    paint("#DDF1F8", path("M-27 -33L-17 -46Q-15 -48 -12 -48H0V-33ZM5 -33V-48H16Q20 -48 22 -46L33 -33Z")),
    paint(colors.lens, disc(-34, -8, 11), disc(34, -8, 11)),
    paint(colors.face, disc(-34, -8, 5), disc(34, -8, 5)),
    paint(colors.warm, box(52, -25, 58, -18, 2)),
  );

/**
 * Pickets come one per full 16 units, so a remainder stays bare at the right end, and a stretch
 * shorter than 16 gets rails only.
 */
const fence = (from: number, to: number, top: number, bottom: number): Layer =>
  paint(
    "#EFE6D8",
    box(from, top + 12, to, top + 17),
    box(from, bottom - 12, to, bottom - 7),
    ...Array.from({ length: Math.floor((to - from) / 16) }, (_, index) => {
      // The left edge of a picket 10 wide, which leaves gaps of 6. From 0 to 320 there are 20, the
      // last from 308 to 318, so none sticks out past the rails.
      const x = from + 4 + index * 16;
      return path(`M${x} ${bottom}V${top + 5}L${x + 5} ${top}L${x + 10} ${top + 5}V${bottom}Z`);
    }),
  );

/**
 * Drawn around the middle of its lower edge, for the caller to place. The grooves precede the door
 * and windows, which cover them, and the roof begins 2 below the top of the wall to leave no slit.
 * Placed at 166 and scaled by 1.1, the door spans about 156 to 176, exactly where the path in that
 * picture starts, so the two must move together.
 */
const cabin = (): Layer[] => [
  paint(wood.plain, box(-46, -44, 46, 0)),
  paint(wood.dark, ...[-33, -22, -11].map((y) => box(-46, y, 46, y + 2))),
  paint("#7C3F33", poly([-60, -42], [0, -82], [60, -42])),
  paint(wood.dark, box(-9, -30, 9, 0, [3, 3, 0, 0])),
  paint("#FBE3A4", box(-36, -30, -18, -14, 1), box(18, -30, 36, -14, 1)),
];

/**
 * The check against the record type verifies each entry as a drawing yet keeps the exact keys, so
 * a misspelt name fails to compile. Neighbouring shapes rely on each other's numbers. In the wood
 * shed, rows of 7, 6 and 7 logs begin at 103, with the middle row shifted by half a step of 9.6;
 * with radius 9 they fill 94 to about 227, inside the opening from 90 to 230. In the nursery the
 * bars come after the blanket and the head, so that both lie behind them.
 */
export const views = {
  "views/living_room": view(
    paint("#EEE1CF", across(0, 128)),
    paint(wood.light, across(128, HEIGHT)),
    paint("#E3CFB6", across(122, 128)),
    ...windowTo(184, 26, 74, 54, paint(green.plain, oval(224, 92, 70, 26)), cloud(208, 46, 0.5)),
    paint(colors.white, box(84, 44, 122, 74, 2), box(132, 50, 156, 74, 2)),
    paint(colors.warm, disc(103, 59, 8)),
    paint(colors.paleTeal, box(136, 54, 152, 70)),
    paint("#D97B66", oval(150, 160, 104, 13)),
    at(136, 112, 1.15, ...props.sofa()),
    paint(colors.warm, rotate(box(102, 96, 122, 116, 4), -12, [112, 106])),
    paint(colors.slate, box(227, 82, 230, 148), oval(228, 149, 14, 3)),
    paint("#FBE3A4", poly([217, 58], [240, 58], [249, 84], [208, 84])),
    ...plant(288, 150),
  ),
  "views/home_office": view(
    paint("#DCE5E6", across(0, 132)),
    paint(wood.light, across(132, HEIGHT)),
    paint(wood.plain, box(28, 52, 112, 57), box(28, 24, 112, 29)),
    ...[colors.accent, colors.warm, colors.blue, "#D97B66", colors.slate].map((color, index) =>
      paint(color, box(34 + index * 9, 32 + (index % 2) * 3, 41 + index * 9, 52)),
    ),
    paint(colors.white, disc(236, 40, 17)),
    paint(colors.slate, stroke("M236 29V40L244 44", 2.6)),
    paint(wood.plain, box(60, 104, 270, 112, 2), box(72, 112, 79, 160), box(251, 112, 258, 160)),
    paint(colors.lens, box(126, 52, 206, 96, 4), box(160, 96, 172, 104), box(150, 100, 182, 104)),
    paint(colors.glare, box(130, 56, 202, 92, 1)),
    paint(colors.accent, box(137, 63, 172, 68, 2), box(137, 73, 190, 78, 2), box(137, 83, 160, 88, 2)),
    paint("#D97B66", box(222, 92, 234, 104, 2)),
    paint(colors.slate, box(142, 108, 190, 146, 10), box(163, 146, 169, 164), box(146, 162, 186, 167, 2)),
  ),
  "views/driveway": view(
    paint(sky, across(0, 92)),
    cloud(232, 34),
    tree(296, 100, 0.9),
    tree(246, 98, 0.7, green.plain),
    tree(16, 98, 0.8),
    paint(green.plain, across(90, HEIGHT)),
    paint("#C3C7CC", poly([64, 112], [168, 112], [290, HEIGHT], [30, HEIGHT])),
    paint("#F1E8DA", box(50, 70, 182, 114)),
    paint("#9C5B4C", poly([36, 74], [116, 40], [196, 74])),
    paint(colors.white, box(70, 82, 162, 114)),
    paint("#D5D9DE", ...[92, 102].map((y) => box(70, y, 162, y + 2))),
    car(170, 158, colors.blue),
  ),
  "views/back_yard": view(
    paint(sky, across(0, 90)),
    cloud(96, 26),
    paint(green.deep, oval(40, 92, 90, 34), oval(240, 96, 130, 32)),
    fence(0, WIDTH, 66, 112),
    paint(green.light, across(108, HEIGHT)),
    tree(92, 130, 1.1),
    paint(wood.dark, stroke("M148 150L164 80H222L238 150", 5)),
    paint(colors.slate, box(178, 82, 180, 128), box(206, 82, 208, 128)),
    paint("#D97B66", box(172, 126, 214, 132, 3)),
    paint(colors.warm, disc(118, 156, 9)),
    paint(colors.white, bar(110, 156, 126, 156, 2.4)),
    paint(green.plain, oval(300, 178, 50, 14), oval(20, 182, 70, 18)),
  ),
  "views/rooftops": view(
    paint("#F6D9B8", across(0, HEIGHT)),
    paint("#FBE9C8", disc(232, 62, 34)),
    paint(colors.warm, disc(232, 62, 20)),
    paint(
      "#C9A58F",
      poly([0, 110], [46, 76], [92, 110]),
      poly([150, 112], [206, 72], [262, 112]),
      across(108, HEIGHT),
    ),
    paint("#9C5B4C", poly([40, 140], [104, 88], [168, 140]), poly([196, 144], [262, 94], [328, 144])),
    paint("#F1E8DA", box(54, 138, 154, HEIGHT), box(210, 142, 314, HEIGHT)),
    paint("#7C4A40", box(124, 90, 136, 116), box(282, 96, 294, 120)),
    paint(sky, ...[70, 98, 126, 226, 256, 286].map((x) => box(x, 150, x + 14, 168, 1))),
    paint(colors.slate, stroke("M60 42Q66 36 71 42Q76 36 82 42M96 54Q101 49 105 54Q109 49 114 54", 2.2)),
  ),
  "views/front_door": view(
    paint(sky, across(0, 90)),
    cloud(70, 28, 0.9),
    at(214, 62, 0.66, ...props.house("#F1E8DA", "#9C5B4C")),
    tree(126, 92, 0.66),
    paint(colors.shadowSide, across(88, 104)),
    paint(green.plain, across(102, HEIGHT)),
    paint("#DCD3C5", poly([142, 102], [178, 102], [244, HEIGHT], [76, HEIGHT])),
    paint(green.dark, oval(34, 122, 56, 24), oval(292, 124, 52, 24)),
    paint(
      "#E9A6B2",
      ...[
        [10, 112],
        [30, 106],
        [52, 116],
        [276, 112],
        [300, 108],
      ].map(([x, y]) => disc(x, y, 4)),
    ),
    paint(colors.slate, box(92, 108, 96, 140), box(80, 94, 108, 110, [8, 8, 1, 1])),
    paint("#D97B66", box(102, 88, 105, 100)),
    at(160, 148, 0.95, ...props.parcel()),
  ),
  "views/nursery": view(
    paint("#CBD9E8", across(0, 136)),
    paint("#DCC7AE", across(136, HEIGHT)),
    at(222, 42, 0.8, props.moon("#FBE9B6")),
    ...[
      [262, 30],
      [296, 82],
      [44, 40],
      [24, 84],
    ].map(([x, y]) => props.sparkle(x, y, 6, "#FBE9B6")),
    paint(colors.white, stroke("M78 58V14Q78 8 84 8H136V22", 3), bar(112, 22, 160, 22, 3)),
    paint("#E9A6B2", bar(112, 22, 112, 34, 1.4), disc(112, 38, 6)),
    paint(colors.warm, bar(136, 22, 136, 42, 1.4), disc(136, 46, 6)),
    paint(colors.accent, bar(160, 22, 160, 32, 1.4), disc(160, 36, 6)),
    paint("#E9A6B2", path("M76 140V118Q104 104 140 112T218 114V140Z")),
    paint(colors.skin, disc(200, 106, 11)),
    paint(
      colors.white,
      box(66, 78, 226, 86, 3),
      box(66, 138, 226, 148, 3),
      box(66, 70, 74, 164, 3),
      box(218, 70, 226, 164, 3),
      ...Array.from({ length: 8 }, (_, index) => box(88 + index * 15.5, 84, 92 + index * 15.5, 140)),
    ),
    paint(wood.plain, disc(272, 150, 15), disc(272, 130, 11), disc(263, 121, 5), disc(281, 121, 5)),
    paint(colors.lens, disc(268, 129, 1.6), disc(276, 129, 1.6)),
  ),
  "views/pet_corner": view(
    paint("#E6E3D3", across(0, 118)),
    paint(wood.light, across(118, HEIGHT)),
    paint(colors.white, across(112, 118)),
    ...windowTo(36, 16, 70, 56, paint(green.plain, oval(70, 84, 60, 26))),
    paint(colors.slate, oval(156, 150, 70, 20)),
    paint("#E9D3C0", oval(156, 143, 56, 15)),
    paint("#C98B4E", oval(152, 128, 42, 21), stroke("M114 134C98 138 104 152 124 148", 8)),
    at(186, 112, 0.95, ...props.cat("#C98B4E")),
    paint(colors.accent, poly([250, 146], [296, 146], [290, 164], [256, 164])),
    paint("#8A6242", oval(273, 146, 20, 5)),
    paint("#D97B66", disc(52, 156, 10)),
    paint(colors.white, stroke("M44 151Q52 157 60 151", 2)),
  ),
  "views/lake": view(
    paint("#F9DFC0", across(0, 92)),
    paint(colors.warm, disc(236, 56, 17)),
    paint("#94A6B8", path("M0 92V70L52 34L96 68L150 26L214 72L252 52L320 84V92Z")),
    paint("#7FAFC4", across(90, HEIGHT)),
    paint("#F9DFC0", bar(214, 100, 258, 100, 3), bar(222, 110, 250, 110, 3)),
    paint("#A5CAD8", bar(30, 112, 90, 112, 3), bar(60, 134, 120, 134, 3), bar(262, 140, 306, 140, 3)),
    paint(wood.dark, box(146, 126, 152, 150), box(206, 126, 212, 150)),
    paint(wood.light, poly([158, 118], [200, 118], [236, HEIGHT], [122, HEIGHT])),
    paint(wood.plain, box(150, 130, 208, 132), box(144, 144, 214, 146), box(134, 160, 224, 163)),
    paint("#C1503C", path("M40 142H112Q106 160 96 160H56Q46 160 40 142Z")),
    paint(colors.white, box(38, 139, 114, 144, 2)),
  ),
  "views/cabin_drive": view(
    paint("#D5E6E4", across(0, 100)),
    ...[84, 124, 214, 256].map((x) => fir(x, 104, 1.2, green.dark)),
    paint(green.light, across(98, HEIGHT)),
    paint("#DCCDB4", path("M160 98H180C176 124 216 150 250 180H70C104 150 162 126 160 98Z")),
    fir(30, 136, 1.5),
    fir(296, 140, 1.6),
    car(158, 160, "#C1503C"),
  ),
  "views/wood_shed": view(
    paint("#D5E6E4", across(0, 112)),
    ...[22, 284].map((x) => fir(x, 116, 1.5, green.dark)),
    paint(green.light, across(110, HEIGHT)),
    paint(wood.dark, box(78, 48, 242, 138)),
    paint("#5E4231", box(90, 58, 230, 138)),
    paint("#7C3F33", poly([62, 52], [86, 26], [234, 26], [258, 52])),
    paint(
      wood.light,
      ...[0, 1, 2].flatMap((row) =>
        Array.from({ length: 7 - (row % 2) }, (_, index) =>
          disc(103 + (row % 2) * 9.6 + index * 19.2, 128 - row * 17, 9),
        ),
      ),
    ),
    paint(wood.plain, box(256, 130, 286, 154, 3), oval(271, 130, 15, 5)),
    paint(colors.slate, rotate(box(270, 102, 284, 114, 2), 24, [272, 128])),
    paint(wood.dark, rotate(bar(272, 128, 272, 92, 4), 24, [272, 128])),
  ),
  "views/cabin": view(
    paint("#D5E6E4", across(0, 110)),
    ...[12, 62, 250, 304].map((x) => fir(x, 112, 1.1, green.dark)),
    paint(green.light, across(108, HEIGHT)),
    at(166, 122, 1.1, ...cabin()),
    fir(36, 138, 1.3),
    fir(288, 134, 1.2),
    paint("#DCCDB4", path("M156 122H176C182 140 226 152 236 180H128C140 160 158 146 156 122Z")),
    paint(
      wood.dark,
      line(
        [
          [64, 156],
          [104, 156],
        ],
        9,
      ),
      bar(70, 148, 98, 148, 9),
    ),
    paint(wood.light, disc(104, 156, 4), disc(98, 148, 4)),
  ),
} satisfies Record<string, Drawing>;
