/*
 * Tests the helpers for waiting: a promise settled from outside, repeated tries, and work bound to
 * a session. Fake timers stand in where a time-out or a pause must pass, and each test that uses
 * them puts the real ones back.
 */
import { Deferred } from "./deferred";
import { cancellableRetryFn, retryFn } from "./retry";
import { inSession, isSessionEnded, startSession } from "./session";

/**
 * Turns either ending into a plain value. The rejection is handled from the start, so a promise
 * may fail while the test still waits for another one.
 */
const outcome = (promise: Promise<unknown>) =>
  promise.then(
    (value) => ({ value }),
    (error: unknown) => ({ error }),
  );

describe("Deferred", () => {
  test("settles once, and tells a cancellation from a time-out and other failures", async () => {
    jest.useFakeTimers();
    const cancelled = new Deferred();
    // The cancellation comes first, so the `resolve` after it must change nothing.
    cancelled.cancel();
    cancelled.resolve();
    const late = new Deferred(50);
    const inTime = new Deferred<string>(50);
    inTime.resolve("answer");
    // Exactly 50 ms: the time-out of `late` is due, while `inTime` has its answer already and must
    // keep it.
    jest.advanceTimersByTime(50);
    jest.useRealTimers();

    const errors = [
      await cancelled.promise.catch((error: unknown) => error),
      await late.promise.catch((error: unknown) => error),
      new Error("refused"),
    ];
    expect(errors.map(Deferred.isCancelledError)).toEqual([true, false, false]);
    expect(errors.map(Deferred.isTimeoutError)).toEqual([false, true, false]);
    expect(errors[0]).toHaveProperty("cancelled", true);
    await expect(inTime.promise).resolves.toBe("answer");
  });
});

describe("retries", () => {
  // An operation that fails on its first `times` calls and then succeeds: `failing(2)` throws
  // "failure 1" and "failure 2", and its third call gives "done".
  const failing = (times: number) => {
    let calls = 0;
    return jest.fn(async () => {
      calls += 1;
      if (calls <= times) throw new Error(`failure ${calls}`);
      return "done";
    });
  };

  test("an operation is called at most so many more times, and the last error counts", async () => {
    await expect(retryFn(failing(2), 2)).resolves.toBe("done");
    const hopeless = failing(9);
    // Two more tries after the first make three calls, so the error that comes out is "failure 3".
    await expect(retryFn(hopeless, 2)).rejects.toThrow("failure 3");
    expect(hopeless).toHaveBeenCalledTimes(3);
  });

  test("cancelling in a pause ends the tries", async () => {
    const operation = failing(9);
    jest.useFakeTimers();
    const run = cancellableRetryFn(operation, 5, 10);
    // The first call fails at once, and 5 ms later the run is still in its pause of 10 ms. The 20
    // ms after the cancellation would be enough for another try, if one were still planned.
    await jest.advanceTimersByTimeAsync(5);
    run.cancel();
    await expect(run.promise).rejects.toHaveProperty("cancelled", true);
    await jest.advanceTimersByTimeAsync(20);
    expect(operation).toHaveBeenCalledTimes(1);
    jest.useRealTimers();
  });
});

test("what was asked for one session ends with it, and does not touch the next", async () => {
  startSession();
  const lateAnswer = new Deferred<string>();
  const old = outcome(inSession(lateAnswer.promise));
  // Starting the second session ends the first while its answer is still open.
  startSession();
  const current = outcome(inSession(Promise.resolve("new")));
  const refused = outcome(inSession(Promise.reject(new Error("refused"))));

  // The old one is told at once, not when its answer comes: whatever it marked as busy is free for the new session.
  const ended = await old;
  // The answer comes only after `old` has been awaited. If `inSession` waited for it, the test
  // would hang above.
  lateAnswer.resolve("old");

  expect("error" in ended && isSessionEnded(ended.error)).toBe(true);
  await expect(current).resolves.toEqual({ value: "new" });
  await expect(refused).resolves.toEqual({ error: new Error("refused") });
});
