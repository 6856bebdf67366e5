/*
 * Follows the retry loop on fake time, with an observable need and a mocked `ask` whose calls are
 * counted. The questions still open live in a set shared by the whole module, so each test leaves
 * its end function in `stop` for the cleanup to call.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { observable, runInAction } from "mobx";
import { askAgain, isCloudFailing, keepAsking } from "./keepAsking";

/**
 * The async variant also lets promises settle, which the loop needs to notice a failed `ask` and
 * set its next timer.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

let stop: () => void;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  stop();
  jest.useRealTimers();
});

/** Something that the cloud fails to give until `works` is true. */
function startAsking() {
  const need = observable({ isMissing: true, works: false });
  const ask = jest.fn(async () => {
    if (!need.works) throw new Error("No answer");
    runInAction(() => {
      need.isMissing = false;
    });
  });
  stop = keepAsking({ isMissing: () => need.isMissing, ask });
  return { need, ask };
}

test("asks again after a second, then at growing intervals, until there is an answer", async () => {
  const { need, ask } = startAsking();
  const counts = [];
  // The first call comes at once and its failure alone doesn't count as failing. The second
  // failure, after 1000 ms, does.
  for (const pause of [0, 1000, 2000, 4000]) {
    await pass(pause);
    counts.push([ask.mock.calls.length, isCloudFailing()]);
  }
  expect(counts).toEqual([
    [1, false],
    [2, true],
    [3, true],
    [4, true],
  ]);
  runInAction(() => {
    need.works = true;
  });
  await pass(8000);
  expect([ask.mock.calls.length, isCloudFailing()]).toEqual([5, false]);
  await pass(600_000);
  expect(ask).toHaveBeenCalledTimes(5);
  expect(takeComplaints()).toHaveLength(4);
});

test("asks at once when the connection returns, and when the user wants it", async () => {
  const { ask } = startAsking();
  phone.setOnline(false);
  // Calls fall at 0, 1, 3, 7 and 15 seconds and the next is due at 31, so the extra call below can
  // only come from the connection's return.
  await pass(15_500);
  const before = ask.mock.calls.length;
  phone.setOnline(true);
  await pass(0);
  expect(ask).toHaveBeenCalledTimes(before + 1);
  askAgain();
  // `askAgain` cuts the failures back to one, and the next failure makes it two again.
  expect(isCloudFailing()).toBe(false);
  await pass(0);
  expect([ask.mock.calls.length, isCloudFailing()]).toEqual([before + 2, true]);
  takeComplaints();
});

test("an answer that nobody needs any more is not asked for, and what hung then doesn't stand in the way", async () => {
  const need = observable({ isMissing: true });
  const ask = jest.fn(() => new Promise(() => undefined));
  stop = keepAsking({ isMissing: () => need.isMissing, ask });
  // The first `ask` hangs. Going to false drops it, and going back to true starts a second one,
  // which hangs as well and so isn't repeated.
  for (const isMissing of [false, true]) {
    runInAction(() => {
      need.isMissing = isMissing;
    });
    await pass(60_000);
  }
  expect(ask).toHaveBeenCalledTimes(2);
});
