/*
 * Checks the arithmetic that places, enlarges and shifts a camera picture, and then the two
 * classes that turn touches into reports and motor commands. The framing tests call plain
 * functions with numbers, mostly on a window that the picture fills exactly, so the results can be
 * worked out by hand. The gesture and pad tests feed made-up touches or presses to an object and
 * collect what it reports in an array. Both run on Jest's fake timers, so a hold lasts exactly as
 * long as the test advances the clock.
 */
import type { GestureResponderEvent, NativeTouchEvent } from "react-native";
import { VIDEO_ASPECT_RATIO } from "@/common/pictureRoom";
import { PTZDirection } from "@/devices/enums";
import { DUAL_LENS_ASPECT_RATIO, MAX_ZOOM, pan, pinch, placePicture, WHOLE, zoomTo } from "./framing";
import { PanTiltPress } from "./PanTiltPress";
import { PictureGestures } from "./PictureGestures";

const LYING = { width: 800, height: 450 };

// The two phone rows get the same treatment whatever the ratio: 400 points wide gives a height of
// 225 even for two lenses, while 320 would give 180 and is raised to 200. The wider rooms keep the
// ratio instead. In the last row the picture stays 200 high although the room has only 90, so its
// width is 200 times the ratio, about 355.56.
test.each([
  ["a small phone", VIDEO_ASPECT_RATIO, { width: 320, height: 328 }, { width: 320, height: 200 }],
  ["a phone, two lenses", DUAL_LENS_ASPECT_RATIO, { width: 400, height: 604 }, { width: 400, height: 225 }],
  ["a tablet", VIDEO_ASPECT_RATIO, { width: 800, height: 940 }, { width: 800, height: 450 }],
  ["a desk", VIDEO_ASPECT_RATIO, { width: 1280, height: 540 }, { width: 960, height: 540 }],
  ["a desk, two lenses", DUAL_LENS_ASPECT_RATIO, { width: 960, height: 540 }, { width: 480, height: 540 }],
  ["a very low window", VIDEO_ASPECT_RATIO, { width: 640, height: 90 }, { width: 1600 / 4.5, height: 200 }],
])("on %s a picture takes what it can without being cut where there is room", (_where, ratio, room, size) => {
  const { width, height } = placePicture(room, ratio);
  expect([width, height]).toEqual([expect.closeTo(size.width), expect.closeTo(size.height)]);
});

test("a double tap enlarges the place under the finger, and no edge comes into the window", () => {
  // The finger is 400 points right of the middle, and two thirds of that is 266.67, which is also
  // the furthest that a zoom of 3 allows here: (2400 - 800) / 2 / 3.
  const atEdge = zoomTo({ x: 800, y: 225 }, LYING);
  expect(atEdge).toEqual({ zoom: MAX_ZOOM, x: expect.closeTo(-266.67, 1), y: expect.closeTo(0) });
  expect(pan(atEdge, -50, 0, LYING).x).toBeCloseTo(atEdge.x);
  // Offsets are in the picture's own points, so the finger's 300 and 30 are divided by the zoom:
  // -266.67 + 100 and 0 + 10.
  expect(pan(atEdge, 300, 30, LYING)).toEqual({
    zoom: MAX_ZOOM,
    x: expect.closeTo(-166.67, 1),
    y: expect.closeTo(10),
  });
  // A window longer than the picture shows all of its width while it is hardly enlarged.
  expect(pan({ ...WHOLE, zoom: 1.1 }, 90, 0, { width: 1200, height: 450 }).x).toBeCloseTo(0);
});

test("two fingers enlarge a picture by the way they travel", () => {
  const middle = { x: 400, y: 225 };
  expect(pinch(WHOLE, 100, middle, LYING).zoom).toBe(2);
  expect(pinch(WHOLE, 900, middle, LYING).zoom).toBe(MAX_ZOOM);
  // A zoom of 2 less 0.99 leaves 1.01, which still counts as whole, so the old offsets are
  // dropped.
  expect(pinch({ zoom: 2, x: 50, y: 20 }, -99, middle, LYING)).toEqual({ zoom: 1.01, x: 0, y: 0 });
});

test("fingers that move apart or together on an upright screen are reported once, and are no tap", () => {
  jest.useFakeTimers();
  const seen: string[] = [];
  const gestures = new PictureGestures({
    isTurned: () => false,
    isPinchable: () => true,
    getWindow: () => LYING,
    onPinch: (way) => seen.push(way),
  });
  const touch = (x: number) => ({ pageX: x, pageY: 0, locationX: x, locationY: 0 }) as NativeTouchEvent;
  const fingers = (...places: number[]) =>
    ({ nativeEvent: { touches: places.map(touch) } }) as unknown as GestureResponderEvent;
  const { handlers } = gestures;
  const drag = (to: number) => {
    handlers.onResponderGrant?.(fingers(100, 200));
    handlers.onResponderMove?.(fingers(100, to));
    handlers.onResponderRelease?.(fingers());
  };
  expect(handlers.onStartShouldSetResponderCapture?.(fingers(100))).toBe(false);
  expect(handlers.onStartShouldSetResponderCapture?.(fingers(100, 200))).toBe(true);
  // The fingers start 100 apart and end 160, 40 and 100 apart. The last drag changes nothing and
  // must report nothing.
  for (const to of [260, 140, 200]) drag(to);
  expect(seen).toEqual(["open", "close"]);
  // The picture stays busy for a while after the fingers have left, so that lifting them isn't
  // taken for a tap.
  expect(gestures.isBusy).toBe(true);
  jest.advanceTimersByTime(300);
  expect(gestures.isBusy).toBe(false);
  jest.useRealTimers();
});

describe("a press on the pad", () => {
  const { LEFT, UP } = PTZDirection;
  const start = (knowsSteps: boolean) => {
    jest.useFakeTimers();
    const sent: string[] = [];
    const motor = {
      turn: (direction: PTZDirection) => void sent.push(direction),
      step: (direction: PTZDirection) => void sent.push(`step ${direction}`),
    };
    const pad = new PanTiltPress(motor, () => knowsSteps);
    const press = (direction: PTZDirection, ms: number) => {
      pad.press(direction);
      // Only the timers move here, so the press lasts exactly this long for the pad.
      jest.advanceTimersByTime(ms);
      // The phone learns the time.
      jest.setSystemTime(Date.now() - 3_600_000);
      pad.release();
    };
    return { sent, press };
  };
  afterEach(() => jest.useRealTimers());

  test("is a step when it is short, and turns the camera for as long as it lasts when it is long", () => {
    const { sent, press } = start(true);
    press(LEFT, 200);
    press(LEFT, 100);
    // Two short presses in quick succession give one step between them. Taking the entries out
    // with `splice` leaves the array empty for the next check.
    expect(sent.splice(0)).toEqual(["step left"]);
    press(UP, 800);
    expect(sent).toEqual(["up", "stop"]);
  });

  test("turns a camera without steps for a moment at least, and ends once also when the next one follows", () => {
    const { sent, press } = start(false);
    press(LEFT, 100);
    expect(sent).toEqual(["left"]);
    jest.advanceTimersByTime(200);
    expect(sent.splice(0)).toEqual(["left", "stop"]);

    press(LEFT, 100);
    press(UP, 250);
    jest.advanceTimersByTime(1000);
    // The second press ends the first turn early, and the long wait shows that no leftover timer
    // sends another stop.
    expect(sent).toEqual(["left", "stop", "up", "stop"]);
  });
});
