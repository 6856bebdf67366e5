/*
 * Draws a socket on a 32-unit grid, either plain, with a digit at the lower right, or with a USB
 * sign instead of the slots. The numbered icons use the opened rim and the others the whole one.
 */
import { digit } from "../digits";
import { full, icon32, type Picture } from "../kit/picture";
import { box, disc, leftOf, path, ring, stroke } from "../kit/shapes";

/** The outlets of a power strip. */

const face = [box(10, 11, 12, 19, 0.5), box(20, 11, 22, 19, 0.5), disc(16, 21.5, 1.5)];
const rim = ring(16, 16, 14, 12);
/** The rim without its lower right, where the number stands. */
const openRim = [leftOf(rim, [0, 18], [1, 18]), leftOf(rim, [22, 1], [22, 0])];

/**
 * The digit covers 24 to 30 across and 20 to 30 down. The rim is cut from x = 22 and y = 18, which
 * leaves 2 units free on both sides.
 */
const numbered = (number: number) => () => icon32(full(...openRim, ...face, digit(number, 24, 20)));

export const outletControls = {
  devicesControlsPoweroutlet0: numbered(0),
  devicesControlsPoweroutlet1: numbered(1),
  devicesControlsPoweroutlet2: numbered(2),
  devicesControlsPoweroutlet3: numbered(3),
  devicesControlsPoweroutlet4: numbered(4),
  devicesControlsPoweroutlet5: numbered(5),
  devicesControlsPoweroutlet6: numbered(6),
  devicesControlsPoweroutlet7: numbered(7),
  devicesControlsPoweroutlet8: numbered(8),
  devicesControlsPoweroutlet9: numbered(9),
  devicesControlsPoweroutletGeneral: () => icon32(full(rim, ...face)),
  // The stem and both branches overlap where they meet, so the sign reads as one piece.
  devicesControlsPoweroutletUsb: () =>
    icon32(
      full(
        rim,
        disc(16, 24, 2),
        box(15.25, 8, 16.75, 24),
        path(
          "M15.6 6.2C15.8 5.9 16.2 5.9 16.4 6.2L17.9 8.3C18.1 8.6 17.9 9 17.5 9H14.5C14.1 9 13.9 8.6 14.1 8.3Z",
        ),
        stroke("M16 18.9L19.6 16.7C20.2 16.3 20.5 15.8 20.5 15.1V13.5", 1.5, "flat"),
        box(19, 11, 22, 14, 0.5),
        stroke("M16 21.7L12.4 19.5C11.8 19.1 11.5 18.6 11.5 17.9V15.5", 1.5, "flat"),
        disc(11.5, 15.5, 1.5),
      ),
    ),
} satisfies Record<string, () => Picture>;
