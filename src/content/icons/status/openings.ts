/*
 * Draws each opening with its fixed outline in the full layer and the leaf, glass or small mark in
 * the half layer. The disarmed variants put the same shapes into one half layer and cross it with
 * a slash. Outlines are kept as arrays or single shapes at the top so that the states of one
 * opening stay aligned when they change.
 */
import { full, half, icon24, type Picture, resize, slash } from "../kit/picture";
import { box, disc, frame, oval, poly, ring, type Shape, without } from "../kit/shapes";
import { garageRoof, radioWaves } from "../motifs";
import { doors } from "./doors";

/** What contacts watch: doors, garage doors, windows and other openings; and the sensor itself. */

const disarmed =
  (...shapes: Shape[]) =>
  () =>
    slash(icon24(half(...shapes)));

/** It stands on the floor: without that, only a rectangle is left of it where it is crossed. */
const door = [frame(5, 2, 19, 22, 1.5, 1), box(1.5, 20.5, 22.5, 22, 0.75)];
/**
 * The four radii go clockwise from the top left, so only the upper corners are round and the lower
 * ones meet the ground squarely.
 */
const garage = [frame(2, 4, 22, 20, 1.5, [1, 1, 0, 0]), garageRoof()];
const panelSeams = [box(3.5, 8, 20.5, 9), box(3.5, 11.5, 20.5, 12.5)];
const opening = frame(2, 2, 22, 22, 1.5, 1);
/**
 * The hinges start at x 3.5, the inner edge of the frame (2 + 1.5). Their left corners are square
 * to sit flush against it.
 */
const hinges = [6, 16].map((y) => box(3.5, y, 6, y + 2, [0, 0.5, 0.5, 0]));

/**
 * The cut-out reaches the same bottom as the outer box, so the frame has no lower bar of its own;
 * the sill from y 20 closes it.
 */
const windowFrame = [
  without(box(3, 2, 21, 20, [1, 1, 0, 0]), box(4.5, 3.5, 19.5, 20)),
  box(2, 20, 22, 22, 1),
];
/**
 * The streaks' long edges follow lines of constant x + y, about 22, 24.8, 26.8 and 28.2, and their
 * ends are clipped to the pane.
 */
const glare = [
  poly([18.5, 3.5], [19.5, 3.5], [19.5, 5.3], [4.8, 20], [4.5, 20], [4.5, 17.5]),
  poly([19.5, 7.3], [19.5, 8.7], [8.2, 20], [6.7, 20]),
];

const stalk = box(11, 7.8, 13, 10.5);
/**
 * Kept apart from the sensor because it is drawn on its own when armed but cut out of the filled
 * body when detected.
 */
const dot = disc(12, 16, 2);
const sensor = [frame(6, 10, 18, 22, 1.5, 2), stalk, ring(12, 5.5, 2.5, 1)];

export const openings = {
  devicesStatusSensorsDoorClosed: () => icon24(full(...door), half(disc(15, 12, 1))),
  devicesStatusSensorsDoorOpen: () =>
    icon24(
      full(...door),
      half(without(poly([6.5, 3.5], [13.5, 5.5], [13.5, 18.5], [6.5, 20.5]), oval(11.9, 12, 0.64, 1))),
    ),
  devicesStatusSensorsDoorDisarmed: disarmed(...door),
  devicesStatusSensorsGaragedoorClosed: () =>
    icon24(full(...garage), half(...panelSeams, box(10, 15, 14, 17, 1))),
  // 3 / 8 is 24 / 64, which brings a drawing from the 64 grid to the 24 grid its neighbours use.
  devicesStatusSensorsGaragedoorOpen: () => resize(doors.devicesStatusGarageDoorOpenerOpen(), 3 / 8),
  devicesStatusSensorsGaragedoorDisarmed: disarmed(...garage),
  devicesStatusSensorsGenericClosed: () => icon24(full(opening), half(box(16, 8, 18, 16, 1), ...hinges)),
  // The hole in the frame follows the leaf's slanted edges up to y 2 and down to y 22. The leaf
  // fills that part exactly, so the two layers meet without overlapping; change both polygons
  // together.
  devicesStatusSensorsGenericOpen: () =>
    icon24(
      full(
        without(
          box(2, 2, 22, 22, 1),
          poly([3.5, 3.5], [12, 2], [12, 3.5], [20.5, 3.5], [20.5, 20.5], [12, 20.5], [12, 22], [3.5, 20.5]),
        ),
      ),
      half(without(poly([3.5, 3.5], [12, 2], [12, 22], [3.5, 20.5]), box(10, 8, 11, 16, 0.5))),
    ),
  devicesStatusSensorsGenericDisarmed: disarmed(opening),
  devicesStatusSensorsWindowsClosed: () => icon24(full(...windowFrame), half(...glare)),
  // Here the glass is filled and the streaks are left blank, the reverse of the closed window. The
  // panes use the same diagonals as the glare but stop at y 11, where the crossbar begins.
  devicesStatusSensorsWindowsOpen: () =>
    icon24(
      full(frame(3, 2, 21, 22, 1.5, 1), box(2, 11, 22, 13, 1)),
      half(
        poly([4.5, 3.5], [18.5, 3.5], [11, 11], [4.5, 11]),
        poly([19.5, 5.3], [19.5, 7.3], [15.8, 11], [13.8, 11]),
        poly([19.5, 8.7], [19.5, 11], [17.2, 11]),
      ),
    ),
  devicesStatusSensorsWindowsDisarmed: disarmed(...windowFrame, ...glare),
  devicesStatusSensorsGenericsensorArmed: () => icon24(full(...sensor), half(dot)),
  devicesStatusSensorsGenericsensorDetected: () =>
    icon24(full(without(box(6, 10, 18, 22, 2), dot), stalk, disc(12, 5.5, 2.5)), half(...radioWaves())),
  devicesStatusSensorsGenericsensorDisarmed: disarmed(...sensor, dot),
} satisfies Record<string, () => Picture>;
