/*
 * Draws beacons and sensor warnings on a field of 24. Fixed shapes are worked out once, when the
 * module loads, and shared by the states; each entry is a function that puts them into layers when
 * called. The disarmed sensors put the quiet drawing into a half layer and then run it through
 * `slash`.
 */
import { full, half, icon24, type Picture, slash } from "../kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  mirror,
  move,
  oval,
  path,
  ring,
  rotate,
  type Shape,
  stroke,
  together,
  without,
} from "../kit/shapes";
import { drop } from "../motifs";

/** Beacons, and what sensors warn of: gas, fire, motion and water. */

const onBothSides = (...shapes: Shape[]) => [...shapes, ...shapes.map((shape) => mirror(shape, 12))];

/**
 * The line runs at x 5.75 and 18.25, so half its width takes the edges to 5 and 19. The flat ends
 * stop at 18, one unit above the base.
 */
const dome = stroke("M5.75 18V14A6.25 6.25 0 0 1 18.25 14V18", 1.5, "flat");
const base = box(2, 19, 22, 22, [2, 2, 0, 0]);
const beaconOff = () => icon24(full(dome), half(base));
const beaconOn = () =>
  icon24(
    full(base, dome),
    half(
      box(8, 10, 16, 18, [4, 4, 0, 0]),
      box(11.25, 2, 12.75, 6, 0.75),
      ...onBothSides(bar(3.75, 5.75, 5.5, 7.5, 1.5)),
    ),
  );
const beaconDisabled = () => slash(beaconOff());

/**
 * The first letter is a line of width 2 along y 8 and 16 and thus spans 7 to 17, just as the
 * second does. Together they reach from 5 to 19, evenly around the middle at 12.
 */
const letters = [
  stroke("M11 8H8A2 2 0 0 0 6 10V14A2 2 0 0 0 8 16H11", 2, "flat"),
  without(box(13, 7, 19, 17, 2), box(15, 9, 17, 15, 0.5)),
];

/**
 * Ends on the point where it starts, so it can be both stroked and filled.
 */
const flameLine =
  "M12.4 3.2C12.9 6.2 14.6 8.2 16.3 10.3C17.7 12 18.55 13.6 18.55 15.3C18.55 18.8 15.7 21.25 12 21.25C8.3 21.25 5.45 18.8 5.45 15.3C5.45 13.6 5.9 12.2 6.7 11C7.2 12.8 8.6 14.3 10.8 15.2C9.3 12 9.2 7.4 12.4 3.2";
const flameOutline = stroke(flameLine, 1.5);

/**
 * The highlight's middle is 3.59 away from the centre; with its half width of 1.9 it reaches 5.49,
 * just inside the inner radius of 5.5.
 */
const lens = ring(12, 12, 7, 5.5);
/** As wide as it can be without touching the ring. */
const highlight = rotate(oval(14.54, 9.54, 1.9, 3), -45, [14.54, 9.54]);

const dropOutline = without(drop(12, 2, 22, 12), drop(12, 5.4, 20.5, 9));

export const alarms = {
  devicesStatusSensorsAlarmOff: beaconOff,
  devicesStatusSensorsAlarmOn: beaconOn,
  devicesStatusSensorsAlarmDisarmed: beaconDisabled,
  devicesStatusSirenOff: beaconOff,
  devicesStatusSirenOn: beaconOn,
  devicesStatusSirenDisabled: beaconDisabled,
  devicesStatusSensorsCoArmed: () => icon24(full(...letters)),
  // Moved down by 3, the letters span 10 to 20 and leave the top to the cloud, whose ends come
  // down beside them.
  devicesStatusSensorsCoDetected: () =>
    icon24(
      full(...letters.map((letter) => move(letter, 0, 3))),
      half(
        stroke(
          "M3.2 14.1C3 13.2 2.9 12.2 2.9 11C2.9 8.6 4.3 7.2 6 6.8C6.3 4.3 8 2.9 10.2 2.9C12.4 2.9 14 4.2 14.5 6.2C15 5.9 15.7 5.8 16.3 5.8C19.2 5.8 21.1 8 21.1 10.8C21.1 12.1 21 13.2 20.8 14.1",
          1.8,
        ),
      ),
    ),
  devicesStatusSensorsCoDisarmed: () => slash(icon24(half(...letters))),
  devicesStatusSensorsFireArmed: () => icon24(full(flameOutline)),
  // Filled alone, the flame would be 0.75 smaller all round than the armed one, since half of the
  // stroke lies outside its line.
  devicesStatusSensorsFireDetected: () =>
    icon24(
      full(together(path(flameLine), flameOutline)),
      half(
        path(
          "M10.9 2C9.6 3.7 8.6 6 8.3 9H3.5A1.5 1.5 0 0 1 3.5 6H7.2C7.3 5.66 7.4 5.3 7.5 5H5.5A1.5 1.5 0 0 1 5.5 2Z",
        ),
        path(
          "M14.1 2H20.5A1.5 1.5 0 0 1 20.5 5H16.2C16.4 5.35 16.7 5.7 16.9 6H19.5A1.5 1.5 0 0 1 19.5 9H17.2C15.3 6.8 14.3 4.7 14.1 2Z",
        ),
      ),
    ),
  devicesStatusSensorsFireDisarmed: () => slash(icon24(half(flameOutline))),
  devicesStatusSensorsMotionArmed: () => icon24(full(lens), half(highlight)),
  // Disc and highlight both move left by 3, which makes room for the streaks. These start on the
  // disc's edge: at y 7, 5 above the centre, it lies at 9 + √(49 − 25) ≈ 13.9.
  devicesStatusSensorsMotionDetected: () =>
    icon24(
      full(without(disc(9, 12, 7), move(highlight, -3, 0))),
      half(
        path("M13.94 7H21.25A0.75 0.75 0 0 1 21.25 8.5H15.1A7 7 0 0 0 13.94 7Z"),
        path("M15.97 11H22.25A0.75 0.75 0 0 1 22.25 12.5H16.02A7 7 0 0 0 15.97 11Z"),
        path("M15.1 15.5H21.25A0.75 0.75 0 0 1 21.25 17H13.94A7 7 0 0 0 15.1 15.5Z"),
      ),
    ),
  devicesStatusSensorsMotionDisarmed: () => slash(icon24(half(lens))),
  devicesStatusSensorsWaterArmed: () => icon24(full(dropOutline)),
  devicesStatusSensorsWaterDetected: () =>
    icon24(
      full(without(drop(12, 2, 22, 12), arc(12, 15.5, 4.25, 2.75, 0, 90))),
      half(
        ...onBothSides(
          path(
            "M2 3.7C3.2 2.4 4.6 2.4 5.8 3.6C7 4.8 8.3 4.8 9.6 3.8L8.1 7C7.1 7.6 6.2 7.4 5.3 6.5C4.2 5.4 3.2 5.4 2 6.7Z",
          ),
          path(
            "M2 9.9C3 8.8 4.1 8.8 5 9.7C5.6 10.3 6.2 10.5 6.8 10.2L5.5 13.3C5 13.2 4.5 13 4.1 12.6C3.4 11.9 2.7 11.9 2 12.8Z",
          ),
        ),
      ),
    ),
  devicesStatusSensorsWaterDisarmed: () => slash(icon24(half(dropOutline))),
} satisfies Record<string, () => Picture>;
