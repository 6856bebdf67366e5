/*
 * Runs the monitor under Jest's fake timers, which also drive `Date.now()`, so a session lasts
 * exactly as long as a test advances the clock. Mocks given to `configureErrorReporter` stand for
 * the crash service. That reporter is shared by the tests here, so the one that needs it
 * unconfigured has to come first.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { configureErrorReporter, errorReporter } from "./errorReporter";
import { PerformanceMonitor } from "./performance";

const captureMessage = jest.fn();

beforeEach(() => {
  jest.useFakeTimers();
  captureMessage.mockClear();
});
afterEach(() => {
  jest.useRealTimers();
});

test("errors are lost until there is a crash service, and reach it from then on", () => {
  expect(errorReporter.captureException(new Error("early"))).toBeUndefined();
  const captureException = jest.fn(() => "event-1");
  configureErrorReporter({ captureException, captureMessage });
  const error = new Error("late");
  expect(errorReporter.captureException(error, { method: "listDevices" })).toBe("event-1");
  expect(captureException).toHaveBeenCalledWith(error, { method: "listDevices" });
});

// The sessions take 0 and 600 ms, so the average is 300 and only the second reaches the default
// threshold of 500. Its `success: true` from the end replaces the `false` from the start, which
// leaves no errors.
test("a session is reported with its length and all that was said of it", () => {
  const monitor = new PerformanceMonitor();
  const quick = monitor.startSession("VornixSdk.logout");
  monitor.endSession(quick, { success: true });
  const slow = monitor.startSession("VornixSdk.listDevices", { size: 2, success: false });
  jest.advanceTimersByTime(600);
  monitor.endSession(slow, { success: true });

  const report = { sessionId: slow, duration: 600, metadata: { size: 2, success: true } };
  expect(slow).toMatch(/^VornixSdk\.listDevices-[0-9a-f]+$/);
  expect(monitor.getReport(slow)).toEqual(report);
  expect(monitor.getSlowSessions()).toEqual([report]);
  expect(monitor.calculateStats(monitor.getReport())).toEqual({
    count: 2,
    avgDuration: 300,
    slowest: report,
    errors: 0,
  });
});

test("an unknown session is only worth a warning", () => {
  const monitor = new PerformanceMonitor();
  monitor.endSession("lost");
  expect(takeComplaints().join()).toContain("[PerformanceMonitor] Session lost not found");
  expect(monitor.getReport()).toEqual([]);
});

// The session under way is the oldest of all, yet room is made by dropping ended ones. Had it been
// dropped, `endSession` would only warn and there would be no report of it.
test("a long run keeps the newest sessions and those under way", () => {
  const monitor = new PerformanceMonitor();
  const underWay = monitor.startSession("VornixSdk.slow");
  for (let i = 0; i < 2 * PerformanceMonitor.MAX_ENTRIES; i += 1)
    monitor.endSession(monitor.startSession("event"));
  monitor.endSession(underWay);
  expect(monitor.sessions.size).toBe(PerformanceMonitor.MAX_ENTRIES);
  expect(monitor.getReport()).toHaveLength(PerformanceMonitor.MAX_ENTRIES);
  expect(monitor.getReport(underWay)).toBeDefined();
});

// Both limits are tried: four calls are too few even if all fail, 2 of 5 is 0.4 and stays below
// one half, and 3 of 5 is 0.6.
test.each([
  { calls: 4, failures: 4, errorRate: undefined },
  { calls: 5, failures: 2, errorRate: undefined },
  { calls: 5, failures: 3, errorRate: "60%" },
])(
  "$failures of $calls failed calls in five minutes report a rate of $errorRate",
  ({ calls, failures, errorRate }) => {
    configureErrorReporter({ captureException: jest.fn(), captureMessage });
    const monitor = new PerformanceMonitor();
    monitor.startPeriodicReport();
    // The first `failures` calls fail and the rest succeed.
    for (let i = 0; i < calls; i += 1)
      monitor.endSession(monitor.startSession("VornixSdk.a"), { success: i >= failures });
    // This name has none of the reported prefixes, so it must not raise `count`, but it is cleared
    // with the others.
    monitor.endSession(monitor.startSession("MoveWSService.handleUpdate"));
    jest.advanceTimersByTime(PerformanceMonitor.REPORT_INTERVAL);
    monitor.stopPeriodicReport();

    if (errorRate) {
      const facts = expect.objectContaining({ count: calls, errors: failures, errorRate });
      expect(captureMessage).toHaveBeenCalledWith("High SDK error rate in 5-minute window", "warning", facts);
    } else {
      expect(captureMessage).not.toHaveBeenCalled();
    }
    expect(monitor.getReport()).toEqual([]);
  },
);
