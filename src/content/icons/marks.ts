/*
 * Builds small interface pictures from filled shapes by calling the kit's shape functions.
 * Exported helpers such as `tick` return bare shapes, so a drawing elsewhere can lay them among
 * its own; the `marks` table wraps shapes in layers and sets them on a grid. Its entries are
 * functions, so a picture is made when its entry is called, and outlines are worked out later
 * still, when first read. That is why shapes can be kept as module constants at little cost.
 */
import { accent, backdrop, full, icon14, icon24, onGrid, type Picture, withOwnFills } from "./kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  frame,
  line,
  mirror,
  oval,
  path,
  ring,
  rotate,
  type Shape,
  stroke,
  without,
} from "./kit/shapes";

/** Marks and controls of the interface itself. */

/** One chevron, turned from pointing up to where it should point. */
const thinChevron = (degrees: number) => () =>
  icon24(
    full(
      rotate(
        line(
          [
            [4.6, 15.3],
            [12, 7.6],
            [19.4, 15.3],
          ],
          1.5,
        ),
        degrees,
        [12, 12],
      ),
    ),
  );
/**
 * Returns a drawing function, not a picture, so the table can hold `boldChevron(90)` directly.
 * Turning is clockwise about the grid's middle: at 90 degrees the tip goes from (12, 7.7) to
 * (16.3, 12) and points right.
 */
const boldChevron = (degrees: number) => () =>
  icon24(
    full(
      rotate(
        line(
          [
            [3.9, 16.7],
            [12, 7.7],
            [20.1, 16.7],
          ],
          2.2,
        ),
        degrees,
        [12, 12],
      ),
    ),
  );

export const cross = (): Shape[] => [bar(4, 4, 20, 20, 2), bar(20, 4, 4, 20, 2)];

export const tick = (): Shape =>
  line(
    [
      [6.4, 12],
      [9.9, 16],
      [18, 7],
    ],
    1.5,
  );

/**
 * The meridians start at 3.75, the middle of the ring's band (3 to 4.5), so their round ends just
 * reach its outer edge. The level bars have square ends that must stay hidden in the band; the
 * upper and lower ones are shorter because the circle is narrower there.
 */
export const globe = (): Shape[] => [
  ring(12, 12, 9, 7.5),
  box(11.25, 3.6, 12.75, 20.4),
  stroke("M12 3.75C7.2 7.8 7.2 16.2 12 20.25M12 3.75C16.8 7.8 16.8 16.2 12 20.25", 1.5),
  box(3.6, 11.25, 20.4, 12.75),
  box(4.9, 7.1, 19.1, 8.6),
  box(4.9, 15.4, 19.1, 16.9),
];

export const paw = (): Shape[] => {
  // Turned about its own centre, the toe stays at (1.6, 7) and only leans outwards; mirroring
  // around x = 7 puts its twin at (12.4, 7).
  const side = rotate(oval(1.6, 7, 1.5, 2.1), -20, [1.6, 7]);
  return [
    oval(4.75, 2.5, 1.75, 2.5),
    oval(9.25, 2.5, 1.75, 2.5),
    side,
    mirror(side, 7),
    path(
      "M7 6C9.2 6 11.5 9.4 11.5 11.6C11.5 13.2 10.4 14 9.2 14C8.3 14 7.8 13.6 7 13.6C6.2 13.6 5.7 14 4.8 14C3.6 14 2.5 13.2 2.5 11.6C2.5 9.4 4.8 6 7 6Z",
    ),
  ];
};

/**
 * Windscreen and lamps are holes, so they must stay inside the body and apart from each other. The
 * wheels are added afterwards and overlap the body from 11 to 11.5, which leaves no seam.
 */
export const carFront = (): Shape[] => [
  without(
    path(
      "M3.1 0.5H10.9C11.4 0.5 11.8 0.8 12 1.3L13.7 6C13.9 6.4 14 6.8 14 7.2V11.5H0V7.2C0 6.8 0.1 6.4 0.3 6L2 1.3C2.2 0.8 2.6 0.5 3.1 0.5Z",
    ),
    path("M3.2 2H10.8L12.3 6H1.7Z"),
    disc(3, 8.5, 1),
    disc(11, 8.5, 1),
  ),
  box(0, 11, 2.5, 13.5, [0, 0, 0.6, 0.6]),
  box(11.5, 11, 14, 13.5, [0, 0, 0.6, 0.6]),
];

export const bust = (): Shape[] => [disc(5, 3, 3), box(0, 7.5, 10, 14, [3, 3, 0, 0])];

const padlockBody = frame(5, 10, 19, 22, 1.5, 2);

/**
 * Shared by the circle marks and both radio buttons, so they keep the same size and the outlines
 * are worked out once.
 */
const selectionRing = ring(12, 12, 10, 8.5);

/**
 * The upper end lies under the ring of `deviceAccess`: (12.2, 10.3) is about 5.1 from its centre,
 * within the band from 3.85 to 5.5. Moving one without the other opens a gap.
 */
const shortKeyBlade = "M12.2 10.3L3 19.5V22H6.4V20.2H8.4V18.2H10.4V16L13.7 12.6Z";

/**
 * The bar and dot stand inside the hole, so they are separate shapes; passed to `without`, they
 * would count as further holes.
 */
export const warningTriangle = (): Shape[] => [
  without(
    path(
      "M10.7 3.75C11.3 2.75 12.7 2.75 13.3 3.75L21.8 18.8C22.4 19.8 21.6 21 20.5 21H3.5C2.4 21 1.6 19.8 2.2 18.8Z",
    ),
    path("M12 4.8L3.8 19.5H20.2Z"),
  ),
  box(11, 9, 13, 15),
  box(11, 16, 13, 18),
];

/**
 * `satisfies` checks that each entry draws a picture, yet keeps the exact keys in the type.
 */
export const marks = {
  automation: () =>
    icon24(
      full(
        stroke(
          "M12 21.25H4C3.2 21.25 2.75 20.8 2.75 20V4C2.75 3.2 3.2 2.75 4 2.75H16C16.8 2.75 17.25 3.2 17.25 4V12",
          1.5,
        ),
        ...[7.75, 11.75, 15.75].map((y) => disc(5.75, y, 0.75)),
        box(8, 7, 15, 8.5, 0.75),
        box(8, 11, 15, 12.5, 0.75),
        box(8, 15, 14, 16.5, 0.75),
        path(
          "M15.5 15.3C15.5 14.6 16.2 14.2 16.8 14.5L21.6 17.3C22.2 17.6 22.2 18.4 21.6 18.7L16.8 21.5C16.2 21.8 15.5 21.4 15.5 20.7Z",
        ),
      ),
    ),
  // The frame stops short of the plus: its round ends reach x = 12 and y = 11.25, and the line
  // ends at 10.5 and 12.75, leaving 1.5 both ways.
  addItem: () =>
    icon24(
      full(
        line(
          [
            [10.5, 5.25],
            [5.25, 5.25],
            [5.25, 18.75],
            [18.75, 18.75],
            [18.75, 12.75],
          ],
          1.5,
          "flat",
        ),
        bar(12.75, 6.75, 20.25, 6.75, 1.5),
        bar(16.5, 3, 16.5, 10.5, 1.5),
      ),
    ),
  attention: () => icon24(full(...warningTriangle())),
  battery: () => icon24(full(frame(5, 4, 19, 22, 1.5, 2), box(9, 2, 15, 4, [1, 1, 0, 0]), box(8, 7, 16, 19))),
  browser: () => icon24(full(...globe())),
  cameraControlUp: boldChevron(0),
  cameraControlDown: boldChevron(180),
  cameraControlRight: boldChevron(90),
  cameraControlLeft: boldChevron(270),
  chevronUp: thinChevron(0),
  chevronDown: thinChevron(180),
  chevronRight: thinChevron(90),
  chevronLeft: thinChevron(270),
  // The shackle's legs end at 10.5, within the body's top wall (10 to 11.5), so they join it
  // without showing in the hollow.
  locked: () =>
    icon24(
      full(
        padlockBody,
        box(11, 14, 13, 18, 1),
        stroke("M7.75 10.5V7A4.25 4.25 0 0 1 16.25 7V10.5", 1.5, "flat"),
      ),
    ),
  unlocked: () =>
    icon24(
      full(
        without(box(5, 10, 19, 22, 2), box(11, 14, 13, 18, 1)),
        stroke("M16.1 10.5V6.9C16.1 4.6 14.5 2.75 12.5 2.75C11.2 2.75 10.2 3.5 9.7 4.6", 1.5),
      ),
    ),
  add: () => icon24(full(bar(4.75, 12, 19.25, 12, 1.5), bar(12, 4.75, 12, 19.25, 1.5))),
  error: () => icon24(full(...cross())),
  cancel: () => icon24(full(...cross())),
  close: () => icon24(full(...cross())),
  circle: () => icon24(full(selectionRing)),
  checkCircle: () =>
    icon24(
      full(
        selectionRing,
        line(
          [
            [7.6, 12.2],
            [10.7, 15.3],
            [16.4, 9],
          ],
          1.5,
        ),
      ),
    ),
  errorCircle: () =>
    icon24(full(selectionRing, bar(8.6, 8.6, 15.4, 15.4, 1.5), bar(15.4, 8.6, 8.6, 15.4, 1.5))),
  // The square covers the same 2 to 22 as the unselected frame, so the box keeps its size when its
  // state changes.
  checkboxSelected: () => icon24(backdrop(box(2, 2, 22, 22, 1)), full(tick())),
  checkboxUnselected: () => icon24(full(frame(2, 2, 22, 22, 1.5, 1))),
  checkboxIndeterminate: () => icon24(backdrop(box(2, 2, 22, 22, 1)), full(box(6, 11.25, 18, 12.75, 0.75))),
  radioButtonSelected: () => icon24(accent(disc(12, 12, 6)), full(selectionRing)),
  radioButtonUnselected: () => icon24(full(selectionRing)),
  back: () =>
    icon24(
      full(
        line(
          [
            [12, 5.4],
            [5.2, 12],
            [12, 18.6],
          ],
          2,
        ),
        bar(5.2, 12, 19, 12, 2),
      ),
    ),
  schedule: () =>
    icon24(
      full(
        stroke(
          "M9 19.25H4C3.2 19.25 2.75 18.8 2.75 18V6C2.75 5.2 3.2 4.75 4 4.75H19C19.8 4.75 20.25 5.2 20.25 6V10",
          1.5,
          "flat",
        ),
        box(2, 7.5, 20.5, 9),
        box(7, 2, 8.5, 6, 0.75),
        box(14.75, 2, 16.25, 6, 0.75),
        ring(16, 16, 6, 4.5),
        line(
          [
            [16, 14],
            [16, 17],
            [14, 17],
          ],
          1,
          "flat",
        ),
      ),
    ),
  download: () =>
    icon24(
      full(
        box(11.25, 3, 12.75, 17),
        line(
          [
            [6.75, 12.3],
            [12, 17.2],
            [17.25, 12.3],
          ],
          1.5,
        ),
        bar(6.75, 20.75, 17.25, 20.75, 1.5),
      ),
    ),
  // The outline returns to its first point, but the line is still thickened as an open one; the
  // round ends fill that corner.
  share: () =>
    icon24(
      full(
        stroke("M2.8 11.1L21.2 2.8L17 21.2L8.9 15.8L2.8 11.1", 1.5),
        bar(16.8, 7.9, 8.9, 15.8, 1.5),
        line(
          [
            [6.3, 16.9],
            [6.3, 20.2],
            [9.5, 18.6],
          ],
          1.5,
        ),
      ),
    ),
  deleteIcon: () =>
    icon24(
      full(
        bar(4.75, 5.75, 19.25, 5.75, 1.5),
        stroke("M9.1 5.5V4C9.1 3.4 9.5 3 10.1 3H13.9C14.5 3 14.9 3.4 14.9 4V5.5", 1.5, "flat"),
        stroke(
          "M6.1 8L6.9 20.2C7 20.8 7.4 21.25 8 21.25H16C16.6 21.25 17 20.8 17.1 20.2L17.9 8",
          1.5,
          "flat",
        ),
        bar(9.6, 9, 10, 18.2, 1.5),
        bar(14.4, 9, 14, 18.2, 1.5),
      ),
    ),
  deviceAccess: () =>
    withOwnFills(icon24(full(ring(16.5, 7.5, 5.5, 3.85), disc(16.5, 7.5, 1.5), path(shortKeyBlade)))),
  // The arc leaves 110 degrees open at the lower left, where blade and slash pass. It starts at
  // -155 rather than 205 because `from` must be smaller than `to`.
  deviceAccessRejected: () =>
    withOwnFills(
      onGrid(
        19,
        20,
      )(
        full(
          arc(13.5, 5.5, 5.5, 4, -155, 95, "flat"),
          disc(13.5, 5.5, 1.5),
          path("M6.8 10.6L0 17.4V20H3.4V18.2H5.4V16.2H7.4V14L9.4 12.9Z"),
          bar(0.8, 1.8, 17.2, 18.2, 1.5),
        ),
      ),
    ),
  detectedAnimal: () => withOwnFills(icon14(full(...paw()))),
  detectedCar: () => withOwnFills(icon14(full(...carFront()))),
  detectedPerson: () => withOwnFills(onGrid(10, 14)(full(...bust()))),
} satisfies Record<string, () => Picture>;
