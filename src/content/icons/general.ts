/*
 * Draws general-purpose icons on a 24-unit grid. Small helpers above the table build what several
 * icons have in common: a right-angled corner, the note, the shield for help requests, the
 * thermometer. The entries are functions that make their picture when called. Some are taken over
 * from the tab bar, the actions and the marks; these are read while the module loads, so those
 * modules must be evaluated first.
 */
import { actions } from "./actions";
import { fixed, full, icon24, type Layer, type Picture } from "./kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  frame,
  line,
  path,
  ring,
  rotate,
  type Shape,
  stroke,
  without,
} from "./kit/shapes";
import { marks } from "./marks";
import { arrow, dots, dropOutline, exclamation, plus, shield } from "./motifs";
import { tabBar } from "./tabBar";

/** Files, places, notes, calls for help, weather and arrows. */

const corner = (x: number, y: number, length: number, width = 1.5): Shape =>
  line(
    [
      [x + length, y],
      [x, y],
      [x, y + length],
    ],
    width,
  );
const opposite = (shape: Shape) => rotate(shape, 180, [12, 12]);

/**
 * The head of a pin as an open ring, the missing part being where the arrow passes. From 100 to
 * 318 degrees it leaves the right side open, from -125 to 100 the left.
 */
const pinRing = (x: number, from: number, to: number) => arc(x, 9.5, 3, 1.5, from, to);

/**
 * The outline starts at x = 14.6 and ends at y = 9.4, so the upper right corner stays free. The
 * dot reaches from 16 to 22 across and 2 to 8 down, which leaves 1.4 on both sides. It comes as a
 * layer of its own so that its colour can differ from the note's.
 */
const note = (...dot: Layer[]): Picture =>
  icon24(
    ...dot,
    full(
      stroke(
        "M14.6 3.75H5A1.25 1.25 0 0 0 3.75 5V19A1.25 1.25 0 0 0 5 20.25H19A1.25 1.25 0 0 0 20.25 19V9.4",
        1.5,
        "flat",
      ),
      box(7, 7.25, 15, 8.75),
      box(7, 10.25, 17, 11.75),
      box(7, 13.25, 17, 14.75),
    ),
  );
const noteDot = disc(19, 5, 3);

/**
 * The shield is the same in all states of a request, and the mark inside tells them apart.
 */
const helpRequest =
  (...mark: Shape[]) =>
  () =>
    icon24(full(shield(), ...mark));

/**
 * The bulb needs the large arc: its ends are just 3.5 apart at a radius of 3.75, and the small arc
 * would merely close the tube. With the stroke it reaches down to about y = 22 and right to x =
 * 13.
 */
const thermometer = (): Shape[] => [
  stroke("M6.75 14.2V4.5A1.75 1.75 0 0 1 10.25 4.5V14.2A3.75 3.75 0 1 1 6.75 14.2", 1.5),
  box(6.75, 10, 10.25, 11.5),
];

const finder = (x: number, y: number) => frame(x, y, x + 4, y + 4, 1);

/**
 * The shackle ends at 10.5, half a unit inside the body that starts at 10, so no seam shows
 * between them.
 */
export const smallPadlock = () =>
  icon24(full(box(7, 10, 17, 19, 1.5), stroke("M9.25 10.5V8.5A2.75 2.75 0 0 1 14.75 8.5V10.5", 1.5, "flat")));

export const general = {
  // The frame is open at the upper right, from (12, 6.75) to (18.25, 12), so that the arrow can
  // leave through it.
  linkOut: () =>
    icon24(
      full(
        stroke(
          "M12 6.75H6A1.25 1.25 0 0 0 4.75 8V19A1.25 1.25 0 0 0 6 20.25H17A1.25 1.25 0 0 0 18.25 19V12",
          1.5,
          "flat",
        ),
        bar(11.5, 12.5, 20, 4, 1.5),
        line(
          [
            [14.75, 3.75],
            [20.25, 3.75],
            [20.25, 9.25],
          ],
          1.5,
        ),
      ),
    ),
  // The corner lies at the upper left with arms to 11.25. Its half turn about (12, 12) lies at
  // (18.25, 18.25), so both point outwards.
  expand: () => icon24(full(corner(5.75, 5.75, 5.5), opposite(corner(5.75, 5.75, 5.5)))),
  // Here the corner sits near the middle, at 13.75, with arms running out to 19.25. Its
  // counterpart lies at 10.25, so both point inwards.
  minimize: () => icon24(full(corner(13.75, 13.75, 5.5), opposite(corner(13.75, 13.75, 5.5)))),
  subtract: () => icon24(full(box(4, 11.25, 20, 12.75, 0.75))),
  undefinedOverflow: tabBar.devicesTabBarOverflow,
  // Ring and bar share the y of their row: at 5.5 the bar reaches from 4.75 to 6.25.
  list: () =>
    icon24(
      full(...[5.5, 12, 18.5].flatMap((y) => [ring(4.5, y, 2.5, 1), box(9, y - 0.75, 21, y + 0.75, 0.75)])),
    ),
  // Four turned corners frame the code. The upper left has no finder square; the first part of the
  // stroke fills that place.
  qrCode: () =>
    icon24(
      full(
        ...[0, 90, 180, 270].map((degrees) => rotate(corner(2.75, 2.75, 4.5), degrees, [12, 12])),
        finder(14.5, 5.5),
        finder(5.5, 14.5),
        finder(14.5, 14.5),
        stroke(
          "M6 5.5V9H9V5.5M11 6H12.5V9.5M5.5 11H9.5V13M11.5 11.5V14M11 16H12.5V18.5M14 11H16V13M18 10.5V13",
          1,
          "flat",
        ),
      ),
    ),
  guidance: () =>
    icon24(
      full(
        frame(3, 2, 21, 22, 1.5, 2),
        box(6, 3, 7.5, 21),
        path("M15 2.5H18V7.6L16.5 6.4L15 7.6Z"),
        stroke(
          "M10.75 11.1C10.75 9.6 11.6 8.9 12.7 8.9C14 8.9 15 9.8 15 11C15 12.9 12.25 12.9 12.25 14.9",
          1.5,
        ),
        box(11.5, 16.9, 13, 18.4),
      ),
    ),
  // The sides and the handle begin behind the top bar, which covers 8 to 9.5, so their flat ends
  // are hidden.
  shoppingBasket: () =>
    icon24(
      full(
        box(2, 8, 22, 9.5, 0.75),
        stroke(
          "M3.2 9.2L4.5 19.6C4.6 20.6 5.3 21.25 6.3 21.25H17.7C18.7 21.25 19.4 20.6 19.5 19.6L20.8 9.2",
          1.5,
          "flat",
        ),
        stroke("M7.75 8.5V7A4.25 4.25 0 0 1 16.25 7V8.5", 1.5, "flat"),
        ...dots(
          [
            [8, 12.3],
            [16, 12.3],
          ],
          1,
        ),
      ),
    ),
  // The second person is drawn in part, an arc for the head and one shoulder, and so appears to
  // stand behind the first.
  people: () =>
    icon24(
      full(
        ring(9.5, 8.5, 4.5, 3),
        stroke("M2.75 20.25C2.75 16.8 5.4 14.5 9.5 14.5C13.6 14.5 16.25 16.8 16.25 20.25", 1.5),
        arc(14.5, 7.5, 4.5, 3, -112, 72),
        stroke("M17.4 13.8C19.8 14.7 21.25 16.6 21.25 19.25", 1.5),
      ),
    ),
  scene: actions.fineTuning,
  imageFile: () =>
    icon24(
      full(
        frame(2, 2, 22, 22, 1.5, 2),
        box(2.5, 15, 21.5, 16.5),
        disc(17.5, 6.5, 1.5),
        line(
          [
            [5.6, 12.3],
            [9, 8.9],
            [11.3, 11],
            [13.9, 8.3],
            [18, 12.3],
          ],
          1.5,
        ),
      ),
    ),
  // All openings are cut from one solid box: the picture area and a row of five holes above and
  // below it.
  videoFile: () =>
    icon24(
      full(
        without(
          box(2, 3, 22, 21, 1),
          box(3.5, 8.5, 20.5, 15),
          ...[0, 1, 2, 3, 4].flatMap((index) => {
            // Holes are 2.2 wide with 1.5 between them. The last starts at 3.5 + 4 * 3.7 = 18.3
            // and ends at 20.5, level with the right edge of the picture area.
            const x = 3.5 + index * 3.7;
            return [box(x, 4.5, x + 2.2, 7), box(x, 16.5, x + 2.2, 19.5)];
          }),
        ),
      ),
    ),
  locationRegular: () =>
    icon24(
      full(
        stroke("M12 21.1C8.6 17.2 5.75 13 5.75 9A6.25 6.25 0 0 1 18.25 9C18.25 13 15.4 17.2 12 21.1", 1.5),
        ring(12, 9.5, 3, 1.5),
      ),
    ),
  // The left side of the pin is open, and the arrow enters there, running from 2 to 13.
  locationArriveAt: () =>
    icon24(
      full(
        stroke(
          "M9.9 5.3A6.25 6.25 0 0 1 21.25 9C21.25 13 18.4 17.2 15 21.1C13.6 19.5 12.3 17.9 11.2 16.2",
          1.5,
        ),
        pinRing(15, -125, 100),
        arrow(2, 13, 11),
      ),
    ),
  // The counterpart of the arrival: the right side is open, and an arrow of the same length leaves
  // from 11 to 22.
  locationDepartFrom: () =>
    icon24(
      full(
        stroke("M15 7.6A6.25 6.25 0 0 0 2.75 9C2.75 13 5.6 17.2 9 21.1C10.9 18.9 12.6 16.6 13.8 14.3", 1.5),
        pinRing(9, 100, 318),
        arrow(11, 22, 11),
      ),
    ),
  lockUnlockLocked: marks.locked,
  lockUnlockUnlocked: marks.unlocked,
  lockUnlockMiniLock: smallPadlock,
  notificationRegular: () => note(full(noteDot)),
  // Uses the same disc as the regular note, so that only the colour changes between the two.
  notificationNew: () => note(fixed("#FF640A", noteDot)),
  sendHelpResting: helpRequest(plus(12, 12, 8, 2)),
  sendHelpActive: helpRequest(...exclamation(12, 7, 16, 2)),
  sendHelpCanceled: helpRequest(bar(9.2, 9.2, 14.8, 14.8, 2), bar(14.8, 9.2, 9.2, 14.8, 2)),
  sendHelpResolved: helpRequest(
    line(
      [
        [8.8, 12],
        [11.7, 14.9],
        [16.2, 10.2],
      ],
      2,
    ),
  ),
  temperature: () =>
    icon24(
      full(
        ...thermometer(),
        box(13, 3.25, 20, 4.75, 0.75),
        box(13, 7.25, 17, 8.75, 0.75),
        box(13, 11.25, 20, 12.75, 0.75),
      ),
    ),
  humidity: () => icon24(full(...thermometer(), dropOutline(17, 4.6, 14, 1.4))),
  // The sun is an arc from -158 to 2 degrees, its upper half, so no line of it runs through the
  // cloud.
  weather: () =>
    icon24(
      full(
        stroke(
          "M6.4 19.25C4.3 19.25 2.75 17.7 2.75 15.8C2.75 13.9 4.2 12.5 6 12.3C6.6 10.7 8.2 9.75 10 9.75C12.3 9.75 14.2 11.1 14.8 13.1C15.4 12.7 16.2 12.5 17 12.5C19.4 12.5 21.25 13.9 21.25 15.9C21.25 17.8 19.7 19.25 17.6 19.25H6.4",
          1.5,
        ),
        arc(15, 10, 6, 4.5, -158, 2),
      ),
    ),
  // The frame is open on the left, where the arrow comes in; for signing out it is open on the
  // right and the arrow goes out.
  signIn: () =>
    icon24(
      full(
        stroke("M9 3.75H20A1.25 1.25 0 0 1 21.25 5V19A1.25 1.25 0 0 1 20 20.25H9", 1.5, "flat"),
        arrow(2, 15, 12),
      ),
    ),
  signOut: () =>
    icon24(
      full(
        stroke("M15 3.75H4A1.25 1.25 0 0 0 2.75 5V19A1.25 1.25 0 0 0 4 20.25H15", 1.5, "flat"),
        arrow(9, 22, 12),
      ),
    ),
  thenArrow: () => icon24(full(arrow(5, 19, 12))),
  // The arrow stops at 15 to leave room for the bar, whose right edge at 19 is where the plain
  // arrow ends.
  untilArrow: () => icon24(full(arrow(5, 15, 12), box(17.5, 6, 19, 18, 0.75))),
} satisfies Record<string, () => Picture>;
