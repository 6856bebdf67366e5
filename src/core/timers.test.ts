/*
 * Checks the parts of a countdown, the search for an outlet's timer, the filter for running timers
 * and the order of outlets.
 */
import { findMatchingTimerIndex, getParsedTime, getSortedSwitches, getUnfinishedTimers } from "./timers";

test.each([
  [0, ["", "00", "00"]],
  [65, ["", "01", "05"]],
  ["90", ["", "01", "30"]],
  [3725, ["01", "02", "05"]],
  [36_000, ["10", "00", "00"]],
])("%j seconds count down as %j", (seconds, parts) => {
  expect(getParsedTime(seconds)).toEqual(parts);
});

// "powerStateOn" is outlet 1 and "powerStateOn-1" outlet 2. The search starts at the end, so
// "other_2" wins over "timer_2".
test.each([
  [["powerStateOn", "powerStateOn-1"], "1", 0],
  [["powerStateOn", "powerStateOn-1"], "2", 1],
  [["powerStateOn", "powerStateOn-1"], "3", -1],
  [["timer_1", "timer_2", "other_2"], "2", 2],
])("among %j the timer of outlet %s stands at %i", (ids, outlet, index) => {
  expect(
    findMatchingTimerIndex(
      ids.map((id) => ({ id })),
      outlet,
    ),
  ).toBe(index);
});

test("a timer runs until its last second, and an unreadable one not at all", () => {
  const now = new Date("2022-09-05T10:00:00Z");
  jest.useFakeTimers({ now });
  const startedAgo = (seconds: number) => new Date(now.getTime() - seconds * 1000).toISOString();
  // After 58 of 60 seconds, 60 - 1 - 58 = 1 is left and the timer counts as running; after 58.6 it
  // is 0.4, which rounds to 0.
  const running = { id: "a", duration: 60, createdAt: startedAgo(58) };
  const timers = [
    running,
    { id: "b", duration: 60, createdAt: startedAgo(58.6) },
    { id: "c", createdAt: startedAgo(1) },
    { id: "d", duration: 60, createdAt: "never" },
  ];
  // A missing duration or an unreadable date makes the sum not-a-number, which is not above 0.
  expect(getUnfinishedTimers(timers)).toEqual([running]);
  jest.useRealTimers();
});

test("outlets are sorted by number", () => {
  // Sorted as text, "10" would come before "2".
  expect(getSortedSwitches([{ id: "10" }, { id: "2" }, { id: "1" }])).toEqual([
    { id: "1" },
    { id: "2" },
    { id: "10" },
  ]);
});
