/*
 * Draws wall and desk cameras, their sound, and three larger pictures for when there is nothing to
 * see. The switched-on and switched-off drawings are functions, from which the disabled, recording
 * and offline states are derived by crossing them out or by taking over their layers. A change to
 * a base drawing therefore shows in several entries.
 */
import { loadingParts } from "../actions";
import {
  fade,
  fixed,
  full,
  half,
  icon24,
  icon64,
  type Picture,
  resize,
  slash,
  withOwnFills,
} from "../kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  leftOf,
  move,
  path,
  ring,
  rotate,
  scale,
  stroke,
  together,
  without,
} from "../kit/shapes";
import { eye } from "../motifs";

/** Cameras on the wall and on the desk, their sound, and what shows in place of a picture. */

const recordingDot = fixed("#FF640A", disc(20.5, 3.5, 1.5));

const speaker = path(
  "M3 7H7.3L13.6 3.3C14.3 2.9 15 3.4 15 4.1V19.9C15 20.6 14.3 21.1 13.6 20.7L7.3 17H3A1 1 0 0 1 2 16V8A1 1 0 0 1 3 7Z",
);
/**
 * Two hollows, parted by a wall from x 6.5 to 8, leave the speaker as an outline.
 */
const soundOff = () =>
  icon24(full(without(speaker, box(3.5, 8.5, 6.5, 15.5), path("M8 8.3L13.5 5.1V18.9L8 15.7Z"))));

const mount = half(box(8, 9.25, 9.5, 20, [0.75, 0.75, 0, 0]), box(2, 19.5, 9.5, 21, [0, 0, 1, 0]));
const viewBar = half(bar(21.19, 13.65, 18.94, 17.55, 1.5));
/**
 * The notch from x 7 to 10.5 is for the pole, which runs from 8 to 9.5: it leaves 1 free on both
 * sides and above the pole's round top.
 */
const housing = full(
  path(
    "M6.48 3.14L19.9 10.89L15.9 17.81L10.5 14.69V10A1.75 1.75 0 0 0 7 10V12.67L2.48 10.06C2 9.79 1.83 9.18 2.11 8.7L5.11 3.5C5.39 3.02 6 2.86 6.48 3.14Z",
  ),
);
/**
 * The middle of the unturned housing, (2.505 + 19.005) / 2 and (6.225 + 14.225) / 2. Change it
 * together with the box, or the turn will shift the housing.
 */
const CENTER = [10.755, 10.225] as const;
/**
 * Turned by 30 degrees, its long axis runs along (0.866, 0.5), the cosine and sine of that angle.
 * `openHousing` uses this direction to part the upper side from the lower.
 */
const housingOutline = rotate(
  without(box(2.505, 6.225, 19.005, 14.225, [1, 0, 0, 1]), box(4.005, 7.725, 17.505, 12.725)),
  30,
  CENTER,
);
/** All of the outline but the piece of its lower side through which the pole passes. */
const openHousing = [
  leftOf(housingOutline, CENTER, [CENTER[0] + 0.866, CENTER[1] + 0.5]),
  leftOf(housingOutline, [7, 1], [7, 0]),
  leftOf(housingOutline, [10.5, 0], [10.5, 1]),
];
const wallOn = () => icon24(viewBar, mount, housing);
const wallOff = () => icon24(mount, full(...openHousing));

const head = ring(12, 10, 7, 5.5);
/**
 * The upper edge is an arc of radius 8 around the head's centre, 1 outside the head. When the
 * camera is off, the hollow begins at radius 9.5, which leaves a wall of 1.5.
 */
const stand = path(
  "M7.05 16.27A8 8 0 0 0 16.95 16.27L18.8 19.9C19.4 21 18.6 22 17.5 22H6.5C5.4 22 4.6 21 5.2 19.9Z",
);
const lens = half(without(disc(12, 10, 4), disc(13, 9, 1)));
const deskOn = () => icon24(full(head), full(stand), lens);
const deskOff = () =>
  icon24(
    full(head),
    full(without(stand, path("M7.55 18.4A9.5 9.5 0 0 0 16.45 18.4L17.5 20.5H6.5Z"))),
    half(ring(12, 10, 4, 2.5)),
  );

export const cameras = {
  devicesStatusSoundOn: () =>
    icon24(
      full(without(speaker, box(5.5, 8.5, 6.5, 15.5))),
      half(arc(16, 12, 3, 1.5, -90, 90, "flat"), arc(16, 12, 6, 4.5, -90, 90, "flat")),
    ),
  devicesStatusSoundOff: soundOff,
  devicesStatusSoundDisabled: () => slash(soundOff()),
  devicesStatusSmartcamCctvOn: wallOn,
  devicesStatusSmartcamCctvOff: wallOff,
  devicesStatusSmartcamCctvDisabled: () => slash(wallOff()),
  // The bay in the housing runs from y 12.5 to 16 and the bar from 13.5 to 15, so 1 stays free
  // above and below.
  devicesStatusSmartcamCctvPrivacy: () =>
    icon24(
      mount,
      half(box(15, 13.5, 22, 15, 0.75)),
      full(
        box(16.7, 4, 22, 7.7, 0.7),
        stroke("M17.9 4.2V3.3A1.45 1.45 0 0 1 20.8 3.3V4.2", 1.1, "flat"),
        path(
          "M6.48 3.14L19.9 10.89L18.97 12.5H15.75A1.75 1.75 0 0 0 15.75 16H16.95L15.9 17.81L10.5 14.69V10A1.75 1.75 0 0 0 7 10V12.67L2.48 10.06C2 9.79 1.83 9.18 2.11 8.7L5.11 3.5C5.39 3.02 6 2.86 6.48 3.14Z",
        ),
      ),
    ),
  devicesStatusSmartcamCctvRecording: () => icon24(...wallOn().layers, recordingDot),
  devicesStatusSmartcamStandardOn: deskOn,
  devicesStatusSmartcamStandardOff: deskOff,
  devicesStatusSmartcamStandardDisabled: () => slash(deskOff()),
  devicesStatusSmartcamStandardPrivacy: () =>
    icon24(full(stand), full(head), half(box(8.25, 9.25, 15.75, 10.75, 0.75))),
  devicesStatusSmartcamStandardRecording: () => icon24(recordingDot, ...deskOn().layers),
  devicesStatusCameraOffline: () => {
    // The factor takes a field of 24 to one of 64. The bar is the first layer that `slash`
    // returns; it is taken out here to get a colour of its own.
    const [strike, camera] = resize(slash(wallOff()), 8 / 3).layers;
    return withOwnFills(fade(icon64(fixed("#EDEDED", ...strike.shapes), camera)));
  },
  devicesStatusCameraLoading: () =>
    withOwnFills(icon64(half(together(...loadingParts().map((shape) => scale(shape, 8 / 3)))))),
  devicesStatusCameraPrivacy: () =>
    withOwnFills(fade(slash(icon64(half(...eye().map((shape) => move(scale(shape, 2.054), -0.86, -0.86))))))),
} satisfies Record<string, () => Picture>;
