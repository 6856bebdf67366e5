/*
 * Checks the console line of a timed session around the limits of its marks, and the complaints
 * about an id that was never opened.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { StopWatch } from "./stopWatch";

test.each([
  [500, "⚡ "],
  [999, ""],
  [1000, "☠ "],
])("%i ms are marked %j, and a second end changes nothing", (duration, mark) => {
  jest.useFakeTimers();
  const log = jest.spyOn(console, "log").mockImplementation();
  const watch = new StopWatch();
  const id = watch.openSession("paint");
  jest.advanceTimersByTime(duration);
  watch.endSession(id, false);
  // Had the second end moved the end time, the printed figure would be 5000 ms higher.
  jest.advanceTimersByTime(5000);
  watch.endSession(id);
  expect(log).toHaveBeenLastCalledWith(`[StopWatch] ==> ${mark}${id}: ${duration} MS`);
  jest.useRealTimers();
  log.mockRestore();
});

test("only what was begun and ended has a time", () => {
  const watch = new StopWatch();
  watch.endSession("never");
  watch.printResults("never");
  expect(takeComplaints()).toHaveLength(2);
});
