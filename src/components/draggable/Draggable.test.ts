/*
 * Checks the two halves of a drag apart from any view: DragReporter's numbers, and the order of
 * states that recognizeHold emits under fake timers. Each touch is finished before its test ends,
 * because the recognizers share one module-wide holder.
 */
import type { TouchPoint } from "@/platform/touchTracking";
import { DragReporter } from "./dragReporter";
import { recognizeHold } from "./holdRecognizer";

/**
 * Screen x is 100 more than view x, so a grab position taken from the screen would show.
 */
const at = (x: number, y = 10): TouchPoint => ({ x, y, absoluteX: 100 + x, absoluteY: y });

test("a drag tells how far it went and where the finger is, but not that it trembles", () => {
  const reporter = new DragReporter();
  const size = { width: 200, height: 0 };
  expect(reporter.start(at(50), size)).toEqual({
    x: 0,
    y: 0,
    grabX: 50,
    grabY: 10,
    grabX_w_pc: 25,
    grabY_h_pc: 0,
  });
  // A change of exactly 1 is not reported and the base stays at 50, so 51.5 counts as 1.5 and is.
  expect(reporter.move(at(51), size)).toBeUndefined();
  expect(reporter.move(at(51.5), size)).toMatchObject({ x: 1.5, grabX: 51.5 });
});

describe("a finger that rests", () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  const recognize = (delay: number) => {
    const states: string[] = [];
    const recognizer = recognizeHold({
      delay: () => delay,
      onMove: () => states.push("move"),
      onStateChange: (state) => states.push(state),
    });
    return { states, recognizer };
  };

  test("starts a drag after the delay, and none when it leaves before", () => {
    const { states, recognizer } = recognize(150);
    recognizer.begin(at(0));
    jest.advanceTimersByTime(149);
    recognizer.end(at(0));
    recognizer.begin(at(0));
    recognizer.move(at(5));
    jest.advanceTimersByTime(150);
    recognizer.move(at(500));
    recognizer.cancel(at(500));
    expect(states).toEqual(["began", "failed", "began", "active", "move", "cancelled"]);
  });

  test("moves only the innermost of two views that would both follow it", () => {
    const outer = recognize(150);
    const inner = recognize(50);
    for (const { recognizer } of [outer, inner]) recognizer.begin(at(0));
    // The inner hold becomes active at 50 ms; at 150 the outer one finds the holder taken and
    // cancels itself.
    jest.advanceTimersByTime(200);
    expect(outer.states).toEqual(["began", "cancelled"]);
    for (const { recognizer } of [outer, inner]) recognizer.end(at(0));
    expect(inner.states).toEqual(["began", "active", "ended"]);
  });
});
