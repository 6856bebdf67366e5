/*
 * Draws humidifier, diffuser, air purifier, pet feeder and pet fountain as layer lists. The three
 * air devices begin with their steam or air, whose lower ends disappear behind the body painted
 * after it. The feeder borrows its tray and the outline of its food from the pet camera, and the
 * fountain puts its water over a basin that can also be used alone.
 */
import { box, mirror, oval, path, poly, stroke } from "../icons/kit/shapes";
import { foodHeap, trayWithPaw } from "./cameras";
import { ground, type Layer, paint, translucent, vapour, within } from "./drawing";
import { palette } from "./palette";
import { light, paw, softPoly } from "./parts";

/** Appliances for the air and for pets. */

export const drop = (x: number, tip: number, width: number, height: number) => {
  // The lower part is a half circle, so half the width is its radius.
  const radius = width / 2;
  // Height at which the sides pass into the half circle. With tip 120.9, width 13.1 and height
  // 17.4 the radius is 6.55 and this is 131.75, which puts the lowest point at 138.3, tip plus
  // height. The height has to exceed the radius, or the widest place would rise above the tip.
  const widest = tip + height - radius;
  return path(
    `M${x} ${tip}C${x + radius * 0.5} ${tip + height * 0.25} ${x + radius} ${widest - radius * 0.75} ${x + radius} ${widest}A${radius} ${radius} 0 0 1 ${x - radius} ${widest}C${x - radius} ${widest - radius * 0.75} ${x - radius * 0.5} ${tip + height * 0.25} ${x} ${tip}Z`,
  );
};

/**
 * Its curved lower edge, between 162.2 and 165.1, overlaps the tank that starts at 160, so no gap
 * opens between the two.
 */
const humidifierDome = () =>
  path(
    "M110.5 87.2H129Q131.6 87.2 132.4 89.8C138 108 169.5 122 169.5 162.2Q166 165.1 160 165.1H79.5Q73.5 165.1 70 162.2C70 122 101.5 108 107.1 89.8Q107.9 87.2 110.5 87.2Z",
  );

/**
 * The steam runs beyond the top of the picture, and the ground's circle trims it. Its fade starts
 * above the picture as well: at y 0 it already has 55.5 / 102.9, about 54 percent, of its
 * strength, and from 47.4 downwards it is fully white.
 */
export const humidifier = (): Layer[] => [
  within(
    ground,
    paint(
      vapour(-55.5, 47.4),
      path(
        "M110 92C112 80 104 77 97 71C86 62 88 51 94 46C82 43 76 32 82 22C72 17 70 8 74 -20H186C188 2 182 12 174 16C178 28 170 36 161 38C164 50 158 58 148 62C138 66 130 76 129 92Z",
      ),
    ),
  ),
  paint(
    palette.shadowSide,
    path("M70 160H169.5V174A33.7 33.7 0 0 1 135.8 207.7H103.7A33.7 33.7 0 0 1 70 174Z"),
  ),
  paint(
    palette.darkGrey,
    path("M70 166V174A33.7 33.7 0 0 0 103.7 207.7H135.9C118 204 112 203 104 200C86 193 74 182 70 166Z"),
  ),
  paint(palette.face, humidifierDome()),
  paint(palette.accent, drop(111.9, 120.9, 13.1, 17.4), bigDrop()),
  light(125.4, 180.4, 3.4, palette.skyBlue),
  light(114.1, 180.4, 3.4, palette.highlight),
  paint(palette.disc, oval(119.8, 102, 24.9, 2.25)),
];

/** Gives way to the small drop before it. */
function bigDrop() {
  // The hollow left side keeps about 2 units away from the small drop, whose right edge is at
  // 118.45. Both have the same colour, so they would merge if they touched. The curve is written
  // by hand and has to be adapted when the small drop changes.
  return path(
    "M121.8 118.8C126 125.5 134.2 132 134.2 139.9A12.4 12.2 0 0 1 109.4 140.2C114.5 141.5 120.4 137.6 120.4 131.7C120.4 128.2 118.9 125.6 117.6 124.4C119.4 122.3 120.8 120.4 121.8 118.8Z",
  );
}

/**
 * The group's 0.8 multiplies the fade, so even the densest steam lets some of the ground through.
 * The steam reaches down to 92, past the neck's top at 86.5, and the body covers the difference.
 */
export const diffuser = (): Layer[] => [
  translucent(
    0.8,
    paint(
      vapour(-93, 40.5),
      path(
        "M114 92C112 76 72 72 65 52C58 28 100 26 128 18C146 12 150 4 150 -10H236C236 22 206 36 184 44C158 52 128 50 126 60C124 70 128 80 124 92Z",
      ),
    ),
  ),
  paint(
    palette.face,
    path(
      "M105.1 86.5H135.2A2.8 2.8 0 0 1 138 89.3V112.2C138 124 169.3 138 169.3 170.7C169.3 190 154 206.5 138 206.5H102.3C86 206.5 71 190 71 170.7C71 138 102.3 124 102.3 112.2V89.3A2.8 2.8 0 0 1 105.1 86.5Z",
    ),
  ),
  paint(
    palette.shadowSide,
    path(
      "M71.4 178C74.5 195 88 206.5 102.3 206.5H138Q140 206.5 141 206C120 203.5 108 202 96 197C84 191.5 75 185 71.4 178Z",
    ),
  ),
  paint(
    palette.accent,
    path(
      "M120.1 150.6C122 159 131.3 164 131.3 173C131.3 180 126.5 185 120.1 187.4C113.7 185 108.9 180 108.9 173C108.9 164 118.2 159 120.1 150.6Z",
    ),
    sidePetal(),
    mirror(sidePetal(), 120.15),
  ),
];

/**
 * The left petal. Its mirror image is taken at 120.15, the middle of the bottle, so x 101.4
 * becomes 138.9. The inner edge at 107.4 leaves 1.5 units to the middle petal, which starts at
 * 108.9.
 */
function sidePetal() {
  return path(
    "M101.4 158.5C106.5 159.6 109.2 161.2 110.6 163.2C108.4 166.2 107.4 169.4 107.4 173C107.4 180.5 112 186 118.4 188.6C108 190 99.5 184.5 99.6 174C99.6 168.5 101.8 164 101.4 158.5Z",
  );
}

/**
 * S reflects the last control point, so the crest of the first half turns into an equal trough in
 * the second. Control points 5 away give a swing of 3.75.
 */
const airWave = (y: number) =>
  stroke(`M99.3 ${y}C104 ${y - 5} 112 ${y - 5} 119 ${y}S134 ${y + 5} 138.8 ${y}`, 4);

/**
 * The plumes have different fade heights, and so a paint and a group of their own. They end at 88,
 * a little below the housing's top at 86.9, which hides their feet.
 */
export const airPurifier = (): Layer[] => [
  translucent(
    0.8,
    paint(
      vapour(-100.9, 35.5),
      path("M99 88C97 62 84 52 56 48C24 44 4 26 -8 -10H58C60 16 74 28 90 36C106 46 112 62 112 88Z"),
      path("M115 88C115 60 108 44 94 34C78 24 66 14 64 -10H72C74 10 84 20 99 30C113 41 119 60 119 88Z"),
    ),
  ),
  translucent(
    0.8,
    paint(
      vapour(-103.4, 34.8),
      path(
        "M124 88C124 64 118 52 116 38C112 14 134 4 148 -14H240C222 16 180 20 156 36C140 48 136 66 136 88Z",
      ),
    ),
  ),
  translucent(
    0.8,
    paint(
      vapour(-61.9, 46.4),
      path(
        "M138 88C138 66 148 52 168 46C190 40 212 34 226 20V64C212 74 200 78 192 72C184 66 176 62 166 66C152 70 146 76 146 88Z",
      ),
    ),
  ),
  paint(palette.face, box(76.9, 86.9, 162.1, 207.7, 13.5)),
  light(125.3, 122, 3.4, palette.accent),
  light(114.1, 122, 3.4, palette.highlight),
  paint(palette.shadowSide, box(89.8, 194.1, 149.3, 207.7, [7.8, 7.8, 0, 0])),
  paint(palette.accent, box(90.3, 86.9, 149.8, 100.5, [0, 0, 7.8, 7.8])),
  paint(palette.accent, airWave(149.4), airWave(156.2), airWave(163)),
];

/**
 * Serves as a mask and isn't painted itself, so the face of the feeder shows through above the
 * food.
 */
const hopper = () =>
  path("M69 48.6H170.5Q174.4 48.6 174.6 52.6L176.2 83.8H63.2L64.9 52.6Q65.1 48.6 69 48.6Z");

/**
 * The food is drawn wider than the hopper, from 62 to 178, and the mask trims it to the slanted
 * walls. The two reflections come after it and lie over the food too; both lean by 15.7 from foot
 * to top, which keeps them parallel.
 */
export const petFeeder = (): Layer[] => [
  paint(palette.face, softPoly(4, [65.1, 48.6], [174.1, 48.6], [181.6, 205.3], [57.6, 205.3])),
  light(119.6, 116.9, 3, palette.accent),
  light(119.6, 127, 3, palette.highlight),
  ...trayWithPaw(),
  within(
    hopper(),
    paint(palette.shadowSide, path(`M63 ${foodHeap}L178 84H62Z`)),
    translucent(
      0.4,
      paint(
        palette.highlight,
        poly([83, 83.8], [92.8, 83.8], [108.5, 48.6], [98.7, 48.6]),
        poly([98.2, 83.8], [103.1, 83.8], [118.8, 48.6], [113.9, 48.6]),
      ),
    ),
  ),
];

/** What a fountain's water springs from. */
export const fountainBasin = (): Layer[] => [
  paint(palette.face, softPoly(6, [64.2, 124.7], [176.2, 124.7], [179.9, 205.7], [59.5, 205.7])),
  paint(palette.accent, paw(119.7, 193.3, 0.93)),
  light(119.7, 161, 2.8, palette.highlight),
  light(119.7, 151.7, 2.8, palette.accent),
  paint(
    palette.shadowSide,
    path("M172.6 137.7H176.8L179.6 199.5Q179.9 205.7 173.9 205.7H153.3C166 203 173.5 196 172.6 137.7Z"),
  ),
  paint(
    palette.accent,
    path(
      "M70 124.7H170.4Q176 124.7 176.4 130.4L176.6 134.7Q176.6 137.7 173.6 137.7H66.6Q63.6 137.7 63.7 134.7L63.9 130.4Q64.4 124.7 70 124.7Z",
    ),
  ),
];

/**
 * The water is painted after the basin because its lowest part, a strip from 128.6 to 133.1, lies
 * on the basin's coloured rim.
 */
export const petFountain = (): Layer[] => [
  ...fountainBasin(),
  paint(
    palette.highlight,
    path("M84.7 97C86 86 96 80.5 110.2 80.5C101 84.5 101.5 91 98 97C94 103.5 85 104 84.7 97Z"),
    path(
      "M94.8 23.4C106 26 121.1 33 121.1 44C121.1 50 116.5 53.7 111.6 53.7C103.5 53.7 101 46.5 101.5 40C101.8 33.5 98.5 27.5 94.8 23.4Z",
    ),
    path(
      "M121.1 71.7C122 45 140 27.5 163 27.5C180 27.5 190.5 39 188 52C186.5 58.5 179.5 59.5 178 54.5C176 45.5 167 42 156.5 45C143 49 135 61 121.1 71.7Z",
    ),
    path(
      "M71.55 128.6H111.4C113 110 112.5 88 104 76C97 66.5 84.5 68 80.5 77C78 83 69.5 85 67.6 79C64.5 66 74 44 92 42C106 41 115.5 52 120 71C127 62 138 60 148 65C159.5 71 164.5 84 162 94C160.5 99.5 154 99.5 152.5 94C150.5 85 145 79 139 81C129.5 85 128.5 108 129.8 128.6H169.65A2.25 2.25 0 0 1 169.65 133.1H71.55A2.25 2.25 0 0 1 71.55 128.6Z",
    ),
  ),
];
