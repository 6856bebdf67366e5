/*
 * Builds each picture from shapes gathered into full and half-strength layers, which icon64 or
 * icon24 then lays on a 64 or 24 unit grid. The shapes and small helpers at the top are shared, so
 * a change to one shows in every picture that uses it. The exported record holds functions, so a
 * picture is made when its entry is called. Its disabled entries call the plain picture's function
 * and pass the result to slash.
 */
import { full, half, halfAccent, icon24, icon64, type Layer, type Picture, slash } from "../kit/picture";
import { arc, bar, box, disc, frame, mirror, poly, type Shape, stroke, without } from "../kit/shapes";
import { dots, wisp } from "../motifs";
import { noteHead } from "../tabBar";

/** Players, the microphone, mist and the patterns in which lights follow music. */

const skip = [stroke("M10.13 11.9L47 32L10.13 52.1V11.9", 4.25), box(52, 8, 56, 56, 2)];

/**
 * The outline is 24 wide, so a corner radius of 12 rounds both ends into half circles.
 */
const capsule = frame(20, 5.33, 44, 40, 4, 12);
const stand = [
  stroke("M15.33 26V28A16.67 16.67 0 0 0 48.67 28V26", 4),
  box(30, 45, 34, 56),
  box(24, 54.67, 40, 58.67, 2),
];
/**
 * Returns a function that makes the picture, not the picture itself. The shapes passed in join the
 * capsule's full layer; with none the capsule stays hollow, which serves as the silent state.
 */
const microphone =
  (...core: Shape[]) =>
  () =>
    icon64(full(capsule, ...core), halfAccent(...stand));
const silentMicrophone = microphone();

const GROUND = 57;
/**
 * Every wisp stands on the same ground and y grows downwards, so a smaller top means a taller
 * wisp: top 7 gives 50 units, top 43 only 14.
 */
const mist = (x: number, top: number): Shape => wisp(x, top, GROUND);
const mediumMist = () => icon64(full(mist(16, 31), mist(48, 20)), half(mist(32, 7)));

/** Dots of one size at the same distance from the middle in all four directions. */
const aroundMiddle = (dx: number, dy: number, radius: number): Shape[] =>
  dots(
    [
      [12 + dx, 12 + dy],
      [12 - dy, 12 + dx],
      [12 - dx, 12 - dy],
      [12 + dy, 12 - dx],
    ],
    radius,
  );
/**
 * The bottom is 24 - top, which centres the beat on y 12: beat(8, 3) runs from 3 to 21. Keep top
 * below 12, or the edges change places.
 */
const beat = (x: number, top: number): Shape => box(x - 1, top, x + 1, 24 - top, 1);
/**
 * Gives each shape a half layer of its own and returns an array, so callers have to spread it into
 * icon24.
 */
const each = (...shapes: Shape[]): Layer[] => shapes.map((shape) => half(shape));

export const media = {
  devicesStatusMediaControlsNext: () => icon64(full(...skip)),
  devicesStatusMediaControlsPause: () =>
    icon64(
      full(
        without(box(13, 11, 29, 53, 4), box(17, 15, 25, 49, 1)),
        without(box(35, 11, 51, 53, 4), box(39, 15, 47, 49, 1)),
      ),
    ),
  devicesStatusMediaControlsPlay: () => icon64(full(stroke("M14 11.7L50 32L14 52.3V11.7", 4))),
  // Mirroring about x 32 turns x into 64 - x: the end bar at 52 to 56 lands at 8 to 12.
  devicesStatusMediaControlsPrevious: () => icon64(full(...skip.map((shape) => mirror(shape, 32)))),
  devicesStatusMediaControlsStop: () => icon64(full(without(box(11, 11, 53, 53, 4), box(15, 15, 49, 49, 1)))),
  devicesStatusMicrophoneDisabled: () => slash(silentMicrophone()),
  devicesStatusMicrophoneOff: silentMicrophone,
  devicesStatusMicrophoneOn: microphone(box(28.67, 13.33, 35.33, 32, 3.33)),
  devicesStatusMistlevelMistDisabled: () => slash(mediumMist()),
  devicesStatusMistlevelMistHigh: () =>
    icon64(full(mist(20, 20), mist(44, 20)), half(mist(32, 7), mist(8, 33), mist(56, 33))),
  devicesStatusMistlevelMistLow: () => icon64(full(mist(16, 43), mist(48, 37)), half(mist(32, 29))),
  devicesStatusMistlevelMistMedium: mediumMist,
  // The offset is turned by quarter turns. With (7.5, 7.5) the dots sit on the diagonals, as at
  // (19.5, 19.5) and (4.5, 19.5); with (6, 0) they sit on the axes, as at (18, 12) and (12, 18).
  devicesStatusMusicSyncTypeEnergy: () =>
    icon24(
      full(disc(12, 12, 1), ...aroundMiddle(7.5, 7.5, 1.5)),
      ...each(...aroundMiddle(3.5, 3.5, 1.5), ...aroundMiddle(6, 0, 1)),
    ),
  devicesStatusMusicSyncTypeRhythm: () =>
    icon24(full(beat(8, 3), beat(16, 3)), ...each(beat(4, 7), beat(20, 7), beat(12, 9))),
  // The three outer arcs share one circle and split it between two layers. Changing an angle
  // changes the gaps, now 32, 26 and 32 degrees.
  devicesStatusMusicSyncTypeRoll: () =>
    icon24(
      full(arc(12, 12, 9, 7, -130, -20), arc(12, 12, 9, 7, 103, 198), arc(12, 12, 4, 2.5, -22, 108)),
      ...each(arc(12, 12, 9, 7, 12, 77), arc(12, 12, 4, 2.5, 160, 260)),
    ),
  devicesStatusMusicSyncTypeSpectrum: () =>
    icon24(
      full(bar(4.7, 19.3, 19.3, 4.7, 2), bar(12.7, 19.3, 19.3, 12.7, 2), bar(4.7, 11.3, 11.3, 4.7, 2)),
      ...each(disc(4, 4, 1), disc(20, 20, 1)),
    ),
  devicesStatusMusicSync: () =>
    icon24(
      full(
        noteHead(6, 19.5),
        box(7.5, 5, 9, 19.5),
        without(
          poly([7.5, 4.8], [14, 3.35], [14, 9.4], [7.5, 11]),
          poly([9, 6], [12.5, 5.2], [12.5, 8.2], [9, 9.1]),
        ),
      ),
      half(box(14, 11, 15.5, 19, 0.75), box(17.5, 6, 19, 21, 0.75), box(20.5, 10, 22, 19, 0.75)),
    ),
} satisfies Record<string, () => Picture>;
