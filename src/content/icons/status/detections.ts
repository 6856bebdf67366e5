/*
 * Draws what a camera recognises, each subject between the same four corner brackets, and a scale
 * on a field of 64. `seen` turns a subject into a function, which serves one entry directly and a
 * second one with fills of its own. The scale's states combine the same platform, display, screen
 * and pointer in different ways.
 */
import { full, half, icon24, icon64, type Picture, slash, withOwnFills } from "../kit/picture";
import {
  arc,
  box,
  frame,
  leftOf,
  mirror,
  move,
  path,
  poly,
  rotate,
  type Shape,
  stroke,
  without,
} from "../kit/shapes";
import { bust, carFront, paw } from "../marks";

/** What a camera recognises, and the scale. */

const brackets = [0, 90, 180, 270].map((degrees) =>
  rotate(stroke("M7 2.75H3.3A0.55 0.55 0 0 0 2.75 3.3V7", 1.5, "flat"), degrees, [12, 12]),
);
/**
 * Subjects are worked out once, at loading; each call builds a picture of its own from them.
 */
const seen =
  (...subject: Shape[]) =>
  () =>
    icon24(full(...brackets), half(...subject));

const moved = (shapes: Shape[], dx: number, dy: number) => shapes.map((shape) => move(shape, dx, dy));

/**
 * Only what lies left of x 10.14 is kept, 0.86 away from the exclamation mark that begins at 11.
 * The mirrored one begins at 13.86.
 */
const crescent = leftOf(arc(12.37, 12, 6.87, 5.47, 95, 265, "flat"), [10.14, 1], [10.14, 0]);

const person = seen(...moved(bust(), 7, 5));
const car = seen(...moved(carFront(), 5, 5));
const pet = seen(...moved(paw(), 5, 5));
const parcel = seen(
  poly([5, 9.5], [6, 6.5], [14, 6.5], [13, 9.5]),
  poly([15, 6.5], [18, 6.5], [19, 9.5], [16, 9.5]),
  without(box(6, 11, 18, 18), box(14, 12.5, 15, 16.5)),
);
const alert = seen(box(11, 6.5, 13, 14, 0.5), box(11, 15.5, 13, 17.5, 0.5), crescent, mirror(crescent, 12));

const platform = frame(5, 5, 59, 59, 4, 5.33);
const display = path("M15 16.2Q32 9.8 49 16.2L46.6 33.9Q32 29.9 17.4 33.9Z");
const screen = path("M19.3 18.7Q32 15.4 44.7 18.7L43.4 29.2Q32 26.5 20.6 29.2Z");
const pointer = path("M29.67 25.2L31.3 21.7Q32 20.5 32.7 21.7L34.33 25.2Z");
const restingDisplay = half(without(display, screen), pointer);

export const detections = {
  devicesStatusSensorsSmartDetectionAnimal: pet,
  devicesStatusSensorsSmartDetectionPackage: parcel,
  devicesStatusSensorsSmartDetectionPerson: person,
  devicesStatusSensorsSmartDetectionGeneric: alert,
  devicesStatusSensorsSmartDetectionVehicle: car,
  devicesStatusSmartDetectionPerson: () => withOwnFills(person()),
  devicesStatusSmartDetectionCar: () => withOwnFills(car()),
  devicesStatusSmartDetectionPet: () => withOwnFills(pet()),
  devicesStatusSmartDetectionPackage: () => withOwnFills(parcel()),
  devicesStatusSmartDetectionAlert: () => withOwnFills(alert()),
  devicesStatusSmartScaleOff: () => icon64(full(platform), restingDisplay),
  // The reverse of the resting scale: the display becomes a hole in a solid platform, and the
  // smaller screen lies within it, so a gap remains around the screen.
  devicesStatusSmartScaleOn: () =>
    icon64(full(without(box(5, 5, 59, 59, 5.33), display)), half(without(screen, pointer))),
  // Platform and display are crossed out separately because they need different settings: the
  // display keeps even its smallest pieces, and the platform stays full. Each call returns its bar
  // first; the second bar is dropped so that it isn't drawn twice.
  devicesStatusSmartScaleDisabled: () => {
    const [bar, ...crossedDisplay] = slash(icon64(restingDisplay), { smallest: 0 }).layers;
    const [, ...crossedPlatform] = slash(icon64(full(platform)), {}, "full").layers;
    return icon64(bar, ...crossedPlatform, ...crossedDisplay);
  },
} satisfies Record<string, () => Picture>;
