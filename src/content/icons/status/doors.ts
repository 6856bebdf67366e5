/*
 * Draws a doorbell camera, a garage door and a placeholder picture on a field of 64. The garage
 * states share one outline and one roof; what changes is the door, the arrow and the gap that
 * `openGarageFrame` leaves for that arrow. Shapes are made at loading, and the entries only
 * combine them.
 */
import { full, half, icon64, type Picture, slash } from "../kit/picture";
import {
  box,
  disc,
  flip,
  leftOf,
  line,
  path,
  poly,
  ring,
  rotate,
  type Shape,
  scale,
  stroke,
  without,
} from "../kit/shapes";
import { blockArrow, garageRoof } from "../motifs";

/** The doorbell camera, the garage door and the place of a picture that isn't there. */

const lensRing = ring(32, 19, 13.5, 9.45);
/**
 * Lies in the ring's opening of radius 9.45 and leaves 4.45 free around it.
 */
const lens = disc(32, 19, 5);
const speakerAndButton = [
  box(19, 37, 24, 41, [2, 0, 0, 2]),
  box(29, 37, 35, 41),
  box(40, 37, 45, 41, [0, 2, 2, 0]),
  disc(32, 48, 4),
];

/** Both housings stay clear of a circle of radius 16 around the lens. */
const solidHousing = path(
  "M20.38 8H16.33A5.33 5.33 0 0 0 11 13.33V53.67A5.33 5.33 0 0 0 16.33 59H47.67A5.33 5.33 0 0 0 53 53.67V13.33A5.33 5.33 0 0 0 47.67 8H43.62A16 16 0 1 1 20.38 8Z",
);
/**
 * A wall of 4 whose top bar breaks off at the lens: its inner edge, at y 12, meets the circle at x
 * 17.61 and 46.39. The ring's outer radius is 13.5, so 2.5 stays free.
 */
const housingOutline = path(
  "M20.38 8H16.33A5.33 5.33 0 0 0 11 13.33V53.67A5.33 5.33 0 0 0 16.33 59H47.67A5.33 5.33 0 0 0 53 53.67V13.33A5.33 5.33 0 0 0 47.67 8H43.62A16 16 0 0 1 46.39 12H47.67A1.33 1.33 0 0 1 49 13.33V53.67A1.33 1.33 0 0 1 47.67 55H16.33A1.33 1.33 0 0 1 15 53.67V13.33A1.33 1.33 0 0 1 16.33 12H17.61A16 16 0 0 1 20.38 8Z",
);

const doorbellOff = () => icon64(full(housingOutline), half(lens), half(lensRing), half(...speakerAndButton));

const garageOutline = box(5.33, 10.67, 58.67, 53.33, [2.67, 2.67, 0, 0]);
const garageFrame = without(garageOutline, box(9.33, 14.67, 54.67, 49.33));

/**
 * Flares from the inner width of the frame to its outer width at y 26.67. `openGarageFrame` cuts
 * away the same slanted area, so the two have to change together.
 */
const raisedDoor = without(
  poly([9.33, 14.67], [54.67, 14.67], [58.67, 26.67], [5.33, 26.67]),
  box(26.67, 21.33, 37.33, 24, 1.33),
);

/** The frame around the raised door, with a gap in its bottom bar from `inner` to `outer` on both sides of the middle. */
const openGarageFrame = (inner = 0, outer = 0): Shape =>
  without(
    garageOutline,
    poly(
      [9.33, 14.67],
      [54.67, 14.67],
      [58.67, 26.67],
      [54.67, 26.67],
      [54.67, 49.33],
      [32 + inner, 49.33],
      [32 + outer, 53.33],
      [32 - outer, 53.33],
      [32 - inner, 49.33],
      [9.33, 49.33],
      [9.33, 26.67],
      [5.33, 26.67],
    ),
  );
const roof = scale(garageRoof(), 8 / 3);
/**
 * Reaches down to 53.33, the lower edge of the frame, and so needs a gap in the bottom bar.
 */
const garageArrow = blockArrow(32, 32, 53.33);

/** The part of a tree that shows over the roof. */
const tree = [
  ...[disc(41, 23.4, 4.2), disc(43.6, 18.8, 4.8), disc(48.4, 19.6, 5.6), box(41, 23, 53, 34)].map((part) =>
    leftOf(leftOf(part, [53, 1], [53, 0]), [38, 26.2], [48, 31.8]),
  ),
  box(50, 32, 53, 50),
];

export const doors = {
  devicesStatusDoorbellCameraOn: () =>
    icon64(full(lensRing), full(without(solidHousing, ...speakerAndButton)), half(lens)),
  devicesStatusDoorbellCameraOff: doorbellOff,
  devicesStatusDoorbellCameraDisabled: () => slash(doorbellOff()),
  devicesStatusGarageDoorOpenerIdle: () =>
    icon64(full(garageFrame, roof), half(box(26.67, 40, 37.33, 45.33, 1))),
  // With both distances at 0 the cut through the bottom bar has no width, and the bar stays whole.
  devicesStatusGarageDoorOpenerOpen: () => icon64(half(raisedDoor), full(openGarageFrame(), roof)),
  // The arrow's shaft passes straight through the bar, so the gap is equally wide at both edges:
  // 25.33 to 38.67.
  devicesStatusGarageDoorOpenerOpening: () =>
    icon64(half(raisedDoor), full(garageArrow, openGarageFrame(6.67, 6.67), roof)),
  // Flipping about 42.67, halfway between 32 and 53.33, leaves the arrow at its height but points
  // it down. The gap narrows along with the tip, from 22.67 to 41.33 at the top of the bar to
  // 26.67 to 37.33 at its bottom.
  devicesStatusGarageDoorOpenerClosing: () =>
    icon64(half(raisedDoor), full(flip(garageArrow, 42.67), openGarageFrame(9.33, 5.33), roof)),
  devicesStatusGarageDoorOpenerDisabled: () => slash(icon64(half(garageFrame, roof))),
  devicesStatusImageNoThumbnail: () =>
    icon64(
      full(
        path("M28 29L42 36.8V50H31V41H25V50H14V36.8Z"),
        line(
          [
            [11.5, 34.2],
            [28, 25.2],
            [44.5, 34.2],
          ],
          3,
        ),
      ),
      half(...tree),
      half(
        ...[0, 90, 180, 270].map((degrees) =>
          rotate(stroke("M24 5.5H12A6.5 6.5 0 0 0 5.5 12V24", 3, "flat"), degrees, [32, 32]),
        ),
      ),
    ),
} satisfies Record<string, () => Picture>;
