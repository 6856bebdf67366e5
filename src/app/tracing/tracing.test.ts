/*
 * Runs the tracking of the activity list against a collecting tracer and a small observable store,
 * with fake timers as the clock. The tracer is module state, so `collect` has to come before the
 * tracking starts, and the hook after each test takes it out again.
 */
import { startSignInLayer } from "@tests/support/signInLayer";
import { observable, runInAction } from "mobx";
import { startActivityTracking } from "./activity";
import { setTracer } from "./tracer";

/** What the collecting service was told: name -> how long it took, and all measurements. */
function collect() {
  const spans: Record<string, number> = {};
  const measurements: Record<string, number> = {};
  setTracer({
    startSpan: ({ name, startTime }) => ({
      end: (time = Date.now()) => {
        // Kept by name: a later span of the same name overwrites the earlier one, and a span that
        // never ended has no entry.
        spans[name] = time - startTime;
      },
      setAttribute: () => undefined,
      setMeasurement: (measured, milliseconds) => {
        measurements[measured] = milliseconds;
      },
    }),
  });
  return { spans, measurements };
}

const createStore = () =>
  observable({
    activityListFetches: 0,
    attempting: true,
    shownActivities: [] as readonly unknown[],
    hasSignedThumbnail: false,
  });

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  setTracer(undefined);
  jest.useRealTimers();
});

it("times the list of activities, then its first picture", () => {
  const { spans, measurements } = collect();
  const store = createStore();
  startActivityTracking(store, startSignInLayer());
  jest.advanceTimersByTime(200);
  // One action for all three fields, so no reaction sees a list that is counted but still being
  // attempted.
  runInAction(() =>
    Object.assign(store, { activityListFetches: 1, attempting: false, shownActivities: [{}] }),
  );
  jest.advanceTimersByTime(50);
  runInAction(() => {
    store.hasSignedThumbnail = true;
  });
  expect(spans).toEqual({ "Backend Fetch": 200, "URL Signing": 50, "Activity Screen Load": 250 });
  expect(measurements).toEqual({
    "activity.fetch_ms": 200,
    "activity.url_signing.first_ms": 50,
    "activity.load.total_ms": 250,
  });
});

it("gives up a list that doesn't come, and one that is asked for again", () => {
  const { spans, measurements } = collect();
  startActivityTracking(createStore(), startSignInLayer());
  jest.advanceTimersByTime(1000);
  startActivityTracking(createStore(), startSignInLayer());
  // The second press ended the first trace, hence 1000 long before any limit. The second trace's
  // 30,000 then replaces it under the same name.
  expect(spans["Activity Screen Load"]).toBe(1000);
  jest.advanceTimersByTime(30_000);
  expect(spans).toEqual({ "Backend Fetch": 30_000, "Activity Screen Load": 30_000 });
  expect(measurements).toEqual({});
});

it("gives up a list whose pictures don't come, half a minute after the press at the latest", () => {
  const { spans } = collect();
  const store = createStore();
  startActivityTracking(store, startSignInLayer());
  jest.advanceTimersByTime(20_000);
  runInAction(() =>
    Object.assign(store, { activityListFetches: 1, attempting: false, shownActivities: [{}] }),
  );
  // Goes to 35,000 ms, past the limit. Signing began at 20,000 and is cut off at 30,000, which
  // leaves 10,000.
  jest.advanceTimersByTime(15_000);
  expect(spans).toMatchObject({ "URL Signing": 10_000, "Activity Screen Load": 30_000 });
});
