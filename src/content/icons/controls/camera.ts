/*
 * Builds pictures on a 32-unit grid for playback, capture, recording, microphone, sound, siren and
 * camera movement. The shared shapes are put together once, when the module loads, and the
 * exported table maps names to functions that make a picture from them on request. drawn gives the
 * single-tone form and struck the same with a diagonal line through it, so the states of one
 * control are built from the same parts. Changing a part such as viewfinder or stand therefore
 * changes each icon that spreads it.
 */
import { accentOr, full, icon32, type Picture, slash } from "../kit/picture";
import {
  arc,
  bar,
  box,
  disc,
  frame,
  line,
  mirror,
  move,
  oval,
  path,
  ring,
  rotate,
  type Shape,
  stroke,
  without,
} from "../kit/shapes";
import { eye } from "../motifs";

/** Buttons of cameras and players. */

const drawn =
  (...shapes: Shape[]) =>
  () =>
    icon32(full(...shapes));

/**
 * The caller picks where the strike begins, since the drawings differ: 3 for the microphone, 4 for
 * the others. It ends at 28 in each case.
 */
const struck =
  (from: number, ...shapes: Shape[]) =>
  () =>
    slash(icon32(full(...shapes)), { width: 2, from, to: 28, gap: 2 }, "full");

/**
 * Turns about (16, 16), the middle of the grid, so one shape gives four. Draw the input for the
 * top or the top left; the other sides follow.
 */
const onFourSides = (...shapes: Shape[]): Shape[] =>
  [0, 90, 180, 270].flatMap((degrees) => shapes.map((shape) => rotate(shape, degrees, [16, 16])));

const triangle = stroke("M7 6.3L25 16L7 25.7V6.3", 2);
/**
 * The triangle moves 2 to the left to make room for the bar at 26 to 28. Mirrored about x = 16 for
 * the previous button, that bar lands at 4 to 6.
 */
const next = [move(triangle, -2, 0), box(26, 5, 28, 27, 1)];

const viewfinder = onFourSides(stroke("M11 3H6A3 3 0 0 0 3 6V11", 2, "flat"));
/**
 * The centre line at 9.75 with width 1.5 puts the inner edge at 10.5, which leaves 0.9 beside the
 * tiny camera that starts at 11.4.
 */
const focusFrame = onFourSides(stroke("M14 9.75H11A1.25 1.25 0 0 0 9.75 11V14", 1.5, "flat"));
/** Drawn inside the focus frame, it tells a picture from a scan. */
const tinyCamera = without(
  path(
    "M12.6 13.4H13.4L14.4 11.9H17.6L18.6 13.4H19.4A1.2 1.2 0 0 1 20.6 14.6V19A1.2 1.2 0 0 1 19.4 20.2H12.6A1.2 1.2 0 0 1 11.4 19V14.6A1.2 1.2 0 0 1 12.6 13.4Z",
  ),
  disc(16, 16.8, 2),
);
const room = [
  frame(6, 6, 15, 11, 1.5),
  stroke("M7.75 19V17.25A4.75 4 0 0 1 17.25 17.25V19", 1.5, "flat"),
  frame(6, 18.5, 19, 23.5, 1.5, 1),
  box(6, 22, 7.5, 26),
  box(17.5, 22, 19, 26),
  stroke("M22 6.75H24.5L26 11.25H20.5L22 6.75", 1.5),
  box(22.5, 11.5, 24, 26),
];

/**
 * Kept apart from the capsule, so that the outlined and the solid microphone stand on the same
 * foot. The stem starts at 22.3, inside the curve whose lowest point is 22.25, so no gap shows.
 */
const stand = [
  stroke("M7.75 12.75V14A8.25 8.25 0 0 0 24.25 14V12.75", 1.5),
  box(15, 22.3, 17, 28.5),
  box(12, 28, 20, 30, 1),
];
const microphone = [frame(10, 2, 22, 20, 2, 6), ...stand];

const loudspeaker = [
  stroke("M8 11H4A1 1 0 0 0 3 12V20A1 1 0 0 0 4 21H8", 2, "flat"),
  stroke("M8 10.8L18 4.4V27.6L8 21.2V10.8", 2),
];

const ray = box(15, 2, 17, 8, 1);
/**
 * The side rays turn about (16, 19), the centre of the dome's arc, and so keep the same distance
 * from it as the upright ray. Moving the dome means moving this point too.
 */
const siren = [
  stroke("M8 22V19A8 8 0 0 1 24 19V22H8", 2),
  ray,
  rotate(ray, 45, [16, 19]),
  rotate(ray, -45, [16, 19]),
  frame(3, 25, 29, 30, 1.5, [3, 3, 0, 0]),
];

/** Drawn as shining to the right and turned, so that it shines to the lower right. */
const lampHead = [
  stroke("M21.5 -4.5H16.8A5.2 5.2 0 0 0 16.8 5.9H21.5V-4.5", 1.5),
  stroke("M21.5 -4.5L26.2 -8.9V10.3L21.5 5.9", 1.5),
];
/**
 * The head has negative coordinates until it is turned about the origin: (21.5, -4.5) ends near
 * (18.4, 12). Both ends of the bar have x + y = 43, so it lies square to the beam.
 */
const floodlight = [
  ...lampHead.map((shape) => rotate(shape, 45, [0, 0])),
  bar(14.7, 28.3, 26.8, 16.2, 2),
  box(10, 2, 12, 11, 1),
  box(5, 2, 17, 4, 1),
];

/** A small triangle that points up, its tip as far from the middle as asked. */
const pointer = (distance: number): Shape =>
  move(
    path("M15.4 0.4C15.7 0 16.3 0 16.6 0.4L17.9 2.2C18.2 2.6 17.9 3 17.5 3H14.5C14.1 3 13.8 2.6 14.1 2.2Z"),
    0,
    16 - distance,
  );

/** The large chevron of the four directions, turned from pointing up. */
const direction = (degrees: number) =>
  drawn(
    rotate(
      line(
        [
          [6, 22],
          [16, 10.3],
          [26, 22],
        ],
        3,
      ),
      degrees,
      [16, 16],
    ),
  );

export const cameraControls = {
  devicesControlsMediaControlsPlay: drawn(triangle),
  devicesControlsMediaControlsNext: drawn(...next),
  devicesControlsMediaControlsPause: drawn(frame(7, 5, 14, 27, 2, 2), frame(18, 5, 25, 27, 2, 2)),
  devicesControlsMediaControlsPrevious: drawn(...next.map((shape) => mirror(shape, 16))),
  devicesControlsMediaControlsStop: drawn(frame(5, 5, 27, 27, 2, 2)),
  devicesControlsCaptureimageGeneric: drawn(...viewfinder, ...focusFrame, tinyCamera),
  devicesControlsCaptureimageIndoor: drawn(...viewfinder, ...room),
  devicesControlsRecordvideoOff: drawn(ring(16, 16, 14, 12), ring(16, 16, 6, 4.5)),
  // Ring and disc are separate layers because the disc takes its own colour. Its radius of 6
  // equals the outer radius of the inner ring in the off state.
  devicesControlsRecordvideoOn: () =>
    icon32(full(ring(16, 16, 14, 12)), accentOr("#FF640A", disc(16, 16, 6))),
  devicesControlsRecordvideoDisabled: struck(4, ...viewfinder, ...focusFrame),
  devicesControlsMicrophoneOff: drawn(...microphone),
  devicesControlsMicrophoneOn: drawn(...microphone, box(14, 6, 18, 16, 2)),
  devicesControlsMicrophoneAlt: drawn(box(10, 2, 22, 20, 6), ...stand),
  devicesControlsMicrophoneDisabled: struck(3, ...microphone),
  devicesControlsSoundOff: drawn(...loudspeaker),
  devicesControlsSoundOn: drawn(...loudspeaker, arc(21, 16, 9, 7, -85, 85), arc(21, 16, 4, 2, -75, 75)),
  devicesControlsSoundDisabled: struck(4, ...loudspeaker),
  devicesControlsPrivacyOff: drawn(...eye(), disc(17, 15, 1)),
  devicesControlsPrivacyOn: () => {
    const { layers, ...picture } = struck(4, ...eye())();
    // Relies on slash putting the strike first and the struck drawing second. With another order
    // the eye would take the grey, and a third layer would be dropped here.
    const [strike, rest] = layers;
    return { ...picture, layers: [accentOr("#888b8d", ...strike.shapes), rest] };
  },
  devicesControlsSirenOff: drawn(...siren),
  devicesControlsSirenOn: drawn(...siren, path("M11 19A5 5 0 0 1 21 19Z")),
  devicesControlsFloodlightOn: drawn(...floodlight),
  devicesControlsFloodlightOff: struck(4, ...floodlight),
  devicesControlsPantilt: drawn(...onFourSides(pointer(10)), ring(16, 16, 14, 12), ring(16, 16, 4, 2)),
  devicesControlsCenterView: drawn(
    ring(16, 16, 4, 2),
    ...onFourSides(
      line(
        [
          [27.1, 12.9],
          [23.9, 16],
          [27.1, 19.1],
        ],
        1.8,
      ),
    ),
  ),
  devicesControlsAutoTrackingCamera: drawn(
    ...onFourSides(pointer(14)),
    rotate(oval(14.6, 14.4, 1.5, 0.9), 45, [14.6, 14.4]),
    ring(13, 16, 6, 4),
    box(13, 10, 23, 12, [0, 1, 1, 0]),
    box(18, 15, 25, 17, [0, 1, 1, 0]),
    box(13, 20, 23, 22, [0, 1, 1, 0]),
  ),
  devicesControlsDirectionControlsDown: direction(180),
  devicesControlsDirectionControlsLeft: direction(270),
  devicesControlsDirectionControlsRight: direction(90),
  devicesControlsDirectionControlsUp: direction(0),
} satisfies Record<string, () => Picture>;
