/*
 * Draws icons on a 24-unit grid for contact, people, devices and homes. The three home icons are
 * built from the same roof, and two of them share the door, so their states line up when one
 * replaces another. The profile and devices icons come from the top navigation and are read while
 * the module loads.
 */
import { accent, full, icon24, type Picture } from "./kit/picture";
import { arc, box, disc, frame, leftOf, line, path, ring, type Shape, stroke } from "./kit/shapes";
import { dots, radioWaves, star } from "./motifs";
import { topNav } from "./topNav";

/** Ways to reach somebody, people, devices and homes. */

const roof = (): Shape =>
  line(
    [
      [2.85, 8.85],
      [12, 2.9],
      [21.15, 8.85],
    ],
    1.5,
  );

/**
 * With its stroke it leaves an opening from x = 10 to 14 and from y = 15.5 down. The solid house
 * cuts out exactly this opening, so the two must change together.
 */
const door = stroke("M9.25 22V14.75H14.75V22", 1.5, "flat");

/**
 * Keeps what lies left of x = 12. The line runs upwards, from y = 1 to 0; swapping the points
 * would keep the other half.
 */
const leftHalf = (shape: Shape) => leftOf(shape, [12, 1], [12, 0]);

export const homeAndPeople = {
  email: () =>
    icon24(
      full(
        frame(2, 4, 22, 20, 1.5, 1),
        line(
          [
            [5.6, 9.1],
            [12, 13.6],
            [18.4, 9.1],
          ],
          1.5,
        ),
      ),
    ),
  phone: () =>
    icon24(
      full(
        stroke(
          "M3.6 2.75H7.1C7.7 2.75 8.2 3.1 8.4 3.7L9.5 7C9.7 7.6 9.5 8.2 9 8.6L7.3 9.9C8.7 12.9 11.1 15.3 14.1 16.7L15.4 15C15.8 14.5 16.4 14.3 17 14.5L20.3 15.6C20.9 15.8 21.25 16.3 21.25 16.9V20.4C21.25 20.9 20.9 21.25 20.4 21.25C10.7 21.25 2.75 13.3 2.75 3.6C2.75 3.1 3.1 2.75 3.6 2.75",
          1.5,
        ),
      ),
    ),
  // The two arrow heads are half turns of each other about (17.5, 17.5). The shoulder line stops
  // at 13.9 to leave them room.
  profileChange: () =>
    icon24(
      full(
        ring(11, 7.5, 5.5, 4),
        stroke("M2.75 21.25C2.75 16.4 6.2 13 11 13C12 13 13 13.2 13.9 13.5", 1.5),
        line(
          [
            [18.7, 13.7],
            [21.2, 16],
            [18.7, 18.3],
          ],
          1.5,
        ),
        line(
          [
            [16.3, 16.7],
            [13.8, 19],
            [16.3, 21.3],
          ],
          1.5,
        ),
      ),
    ),
  profile: topNav.topNavAccountOutline,
  // The second bubble is an open line that stops short of the first, and so seems to lie behind
  // it.
  chat: () =>
    icon24(
      full(
        stroke("M8.5 2.75H12.5A5.75 5.75 0 0 1 12.5 14.25H7L3.6 15.9L4.1 12.2A5.75 5.75 0 0 1 8.5 2.75", 1.5),
        ...dots(
          [
            [6.5, 8.5],
            [10.5, 8.5],
            [14.5, 8.5],
          ],
          1,
        ),
        stroke(
          "M6.9 18.2C7.9 19.1 9.2 19.6 10.6 19.6H17L20.5 21.2L20 17.7C20.9 16.6 21.3 15.3 21.25 13.8C21.2 12.3 20.8 11 20 10",
          1.5,
        ),
      ),
    ),
  // The page outline is broken at the right and at the bottom, where the pencil crosses it.
  custom: () =>
    icon24(
      full(
        stroke(
          "M17.25 8.9V4A1.25 1.25 0 0 0 16 2.75H4A1.25 1.25 0 0 0 2.75 4V20A1.25 1.25 0 0 0 4 21.25H7",
          1.5,
          "flat",
        ),
        stroke("M17.25 17.1V20A1.25 1.25 0 0 1 16 21.25H13.1", 1.5, "flat"),
        box(5, 6, 15, 7.5, 0.75),
        box(5, 10, 15, 11.5, 0.75),
        box(5, 14, 12, 15.5, 0.75),
        path("M9 21.9L10.2 18.4L12.5 20.7Z"),
        path("M11 17.6L19.2 9.4C19.7 8.9 20.5 8.9 21 9.4L21.5 9.9C22 10.4 22 11.2 21.5 11.7L13.3 19.9Z"),
      ),
    ),
  detections: () =>
    icon24(
      full(
        frame(6, 10, 18, 22, 1.5, 2),
        disc(12, 16, 2),
        box(11, 7.8, 13, 10.2),
        ring(12, 5.5, 2.5, 1),
        ...radioWaves(),
      ),
    ),
  devices: topNav.topNavDevicesOutline,
  // The walls end at x = 10 and 14, level with the inner edges of the door frame, so nothing
  // reaches into the opening.
  homeRegular: () =>
    icon24(full(roof(), stroke("M10 21.25H4.75V11.4L12 6.2L19.25 11.4V21.25H14", 1.5, "flat"), door)),
  homeActive: () => icon24(full(roof(), path("M12 5.25L20 11V22H14V15.5H10V22H4V11Z"))),
  // The star reaches left to 13.8 and down to 10.4. The roof and the gable are therefore cut at
  // the middle, and the right wall begins at y = 12. The gable line is drawn on to x = 14 first,
  // so that the cut and not the end of the stroke shapes its edge.
  homePrioritized: () =>
    icon24(
      accent(star(18, 6.2, 4.2)),
      full(
        leftHalf(roof()),
        leftHalf(stroke("M10 21.25H4.75V11.4L12 6.2L14 7.6", 1.5, "flat")),
        stroke("M14 21.25H19.25V12", 1.5, "flat"),
        door,
      ),
    ),
  // The arcs lie on one circle about the middle, in the spaces between the rings. The lower two
  // mirror each other: 2 to 43 degrees on the right becomes 137 to 178 on the left.
  deviceGroup: () =>
    icon24(
      full(
        ring(5.5, 7, 3.5, 2),
        ring(18.5, 7, 3.5, 2),
        ring(12, 18, 3.5, 2),
        arc(12, 12, 9.5, 8, -108, -72),
        arc(12, 12, 9.5, 8, 137, 178),
        arc(12, 12, 9.5, 8, 2, 43),
      ),
    ),
} satisfies Record<string, () => Picture>;
