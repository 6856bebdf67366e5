/*
 * Draws the bowl's fill levels by placing different content over one shared bowl, and the fountain
 * by adding falling drops to shared arches. The bowl and its emblem are half strength, while the
 * content that tells the states apart is in the full layer. The fountain when off is the same
 * drawing without drops, slashed.
 */
import { full, half, icon24, icon64, type Picture, slash } from "../kit/picture";
import { bar, box, disc, frame, mirror, move, path, type Shape, stroke, without } from "../kit/shapes";
import { dots, drop, heap, lowHeap } from "../motifs";

/** A pet's bowl, the scale under it, and its drinking fountain. */

const bowl = without(
  path("M14.8 29.33H49.2L55.5 43.4C58.3 50 53.9 56 47.2 56H16.8C10.1 56 5.7 50 8.5 43.4Z"),
  path("M17.4 33.33H46.6L51.7 44.9C53.3 48.6 50.9 52 47.2 52H16.8C13.1 52 10.7 48.6 12.3 44.9Z"),
);
/**
 * The bowl with its rim left open from x 21.24 to 42.76, so that the error cross, which reaches
 * down to y 38.93, does not run into it.
 */
const openBowl = path(
  "M21.24 29.33H14.8L8.5 43.4C5.7 50 10.1 56 16.8 56H47.2C53.9 56 58.3 50 55.5 43.4L49.2 29.33H42.76L46.6 33.33L51.7 44.9C53.3 48.6 50.9 52 47.2 52H16.8C13.1 52 10.7 48.6 12.3 44.9L17.4 33.33Z",
);
const emblem = disc(32, 44, 4);

/**
 * Returns a picture function, ready to be an entry of the record. The emblem has its own layer
 * after the content.
 */
const bowlWith =
  (...content: Shape[]) =>
  () =>
    icon64(half(bowl), full(...content), half(emblem));

const tiltedBar = bar(15, 12.2, 18.9, 18.9, 4);

const arches = [
  stroke("M32 18V16.67A9.33 9.33 0 0 0 13.33 16.67V19.33", 4),
  stroke("M32 27V26A5.33 5.33 0 0 0 21.33 26V27.33", 4),
];
/** Without them the water looks like a palm tree. */
const falling = [drop(13.33, 24, 31, 5), drop(21.33, 31.5, 37.5, 4.6)];
/**
 * Each arch and drop is drawn on the left and followed by its reflection about x 32. The middle
 * column, from 30 to 34, is symmetric already and is left out of that.
 */
const fountain = (...drops: Shape[]) =>
  icon64(
    full(box(30, 16.67, 34, 37.33), ...[...arches, ...drops].flatMap((shape) => [shape, mirror(shape, 32)])),
    half(frame(16, 40, 48, 52, 4, [5.33, 5.33, 0, 0]), box(16, 54.67, 48, 58.67, [0, 0, 2.67, 2.67])),
  );

/**
 * The upper row is shifted by 2.4, half the spacing of 4.8, so its pellets sit over the gaps of
 * the lower one. The lowest point is 7.8 + 1.8 = 9.6, just above the scale's plate at y 10.
 */
const pellets = dots(
  [
    [7.2, 7.8],
    [12, 7.8],
    [16.8, 7.8],
    [9.6, 3.8],
    [14.4, 3.8],
  ],
  1.8,
);

export const petFood = {
  devicesStatusFoodstatusFull: bowlWith(move(heap(), 13.33, 8)),
  devicesStatusFoodstatusLow: bowlWith(move(lowHeap(), 16, 18.67)),
  devicesStatusFoodstatusFilling: () => icon64(half(bowl, emblem)),
  devicesStatusFoodstatusEmpty: bowlWith(bar(32, 10, 32, 16.67, 4), tiltedBar, mirror(tiltedBar, 32)),
  devicesStatusFoodstatusError: () =>
    icon64(
      half(emblem),
      full(bar(21.07, 17.07, 42.93, 38.93, 5.33), bar(42.93, 17.07, 21.07, 38.93, 5.33)),
      half(openBowl),
    ),
  devicesStatusFoodQuantity: () =>
    icon24(
      full(...pellets, bar(12, 19.2, 14, 16, 1.5)),
      half(frame(4, 13, 20, 22, 1.5, [6, 6, 1, 1]), box(11, 11, 13, 13.5), box(3, 10, 21, 11.5, 0.75)),
    ),
  devicesStatusFountainOn: () => fountain(...falling),
  devicesStatusFountainOff: () => slash(fountain()),
} satisfies Record<string, () => Picture>;
