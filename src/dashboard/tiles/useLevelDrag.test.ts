/*
 * Drives the level drag against a fake dimmer that separates what is set locally from what is
 * sent. Each test takes hold at height 30 while the level is 40, so the level stays 10 above the
 * finger until it meets the range of 10 to 90. The helpers wrap each call in act, so that state
 * changes are applied before a test looks at them.
 */
import { act, renderHook } from "@testing-library/react-native";
import { useLevelDrag } from "./useLevelDrag";

/** A dimmer at 40 %, and what a finger does to it. */
function hold(sends: () => Promise<void> = async () => undefined) {
  const dimmer = { level: 40, sent: [] as number[] };
  const onFailure = jest.fn();
  const { result, rerender } = renderHook(() =>
    useLevelDrag(
      {
        // A getter, so the hook reads the present level at each access and not the one from the
        // first render.
        get level() {
          return dimmer.level;
        },
        async setLevel(level, localOnly) {
          dimmer.level = level;
          if (localOnly) return;
          dimmer.sent.push(level);
          await sends();
        },
        dropLevel() {
          dimmer.level = 40;
        },
      },
      { min: 10, max: 90, onFailure },
    ),
  );
  // The second argument is the way travelled since the start at height 30.
  const at = (height: number) => act(() => result.current.move(height, height - 30));
  act(() => result.current.start(30));
  // The async form of act lets the promise of the sending settle before the test goes on.
  const step = (direction: 1 | -1) => act(async () => result.current.step(direction));
  const level = () => result.current.level;
  const isDragging = () => result.current.isDragging;
  // Stands for a change that arrives from elsewhere: the device's level changes, and the hook
  // renders again.
  const hear = (level: number) => {
    dimmer.level = level;
    rerender({});
    return result.current.level;
  };
  const leave = () => act(async () => result.current.end());
  const lose = () => act(() => result.current.cancel());
  return { dimmer, onFailure, at, hear, level, isDragging, step, leave, lose };
}

test("the level goes with the finger, within its range, and only the last one is sent", async () => {
  jest.useFakeTimers();
  const { dimmer, at, level, leave } = hold();
  // Adding 10 to each height gives 65, 110, 55 and -70; the second is cut to 90 and the last
  // raised to 10.
  const seen = [55, 100, 45, -80].map((height) => {
    at(height);
    return level();
  });
  expect(seen).toEqual([65, 90, 55, 10]);
  // The device hasn't followed yet, because the timer for that is still waiting.
  expect(dimmer.level).toBe(40);
  jest.runAllTimers();
  // Once the timer has run, the device has the finger's latest level, but only locally.
  expect([dimmer.level, dimmer.sent]).toEqual([10, []]);
  await leave();
  jest.useRealTimers();
  expect(dimmer.sent).toEqual([10]);
});

test("another phone's change doesn't move the level under the finger, whose own comes last", async () => {
  const { dimmer, at, hear, leave } = hold();
  at(55);
  expect(hear(20)).toBe(65);
  await leave();
  expect(dimmer.sent).toEqual([65]);
  // With the finger gone, the level is the device's again.
  expect(hear(20)).toBe(20);
});

test("a press that trembles is no drag and changes nothing", async () => {
  const { dimmer, at, isDragging, leave } = hold();
  // A way of 2 is below the 4 at which a drag begins.
  at(32);
  expect(isDragging()).toBe(false);
  await leave();
  expect([dimmer.level, dimmer.sent]).toEqual([40, []]);
});

test("a device that goes off under the finger is sent nothing, and shows its own level", async () => {
  const { dimmer, at, lose, leave } = hold();
  at(55);
  lose();
  // The cancelled grip is gone, so this move and the end after it do nothing.
  at(60);
  await leave();
  expect([dimmer.level, dimmer.sent]).toEqual([40, []]);
});

test.each([
  { from: 47, direction: 1, sent: [50] },
  { from: 47, direction: -1, sent: [40] },
  { from: 50, direction: 1, sent: [60] },
  { from: 13, direction: -1, sent: [10] },
  { from: 90, direction: 1, sent: [] },
] as const)("a step of $direction from $from % sends $sent", async ({ from, direction, sent }) => {
  // The hook reads the level at the time of the step, so it can be set after rendering. From 47
  // up, 4.7 is rounded down to 4 and one is added, which gives 50. From 90 up, 100 is cut back to
  // 90, which equals the present level, so nothing is sent.
  const { dimmer, step } = hold();
  dimmer.level = from;
  await step(direction);
  expect(dimmer.sent).toEqual(sent);
});

test("a refusal is told", async () => {
  const { onFailure, at, leave } = hold(() => Promise.reject(new Error("refused")));
  at(50);
  await leave();
  expect(onFailure).toHaveBeenCalledTimes(1);
});
