/*
 * Sends the app to the background and back with a clock that is set forward, and records in
 * `steps` which of the hook's two callbacks ran, in order.
 */
import { renderHook } from "@testing-library/react-native";
import { followAppState } from "@tests/support/appState";
import { noteGuidance } from "@/core/navigation/guidance";
import { useBackgroundedState } from "./useBackgroundedState";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** Shows the home on a phone; `beAway` puts it away for so many minutes; the rest happens on the way back. */
function openHome() {
  const go = followAppState();
  const steps: string[] = [];
  renderHook(() =>
    useBackgroundedState(
      () => steps.push("safe"),
      async () => void steps.push("anew"),
    ),
  );
  return {
    steps,
    async beAway(minutes: number, { before = () => {}, after = () => {} } = {}): Promise<void> {
      go("background");
      // Moves the clock without running any timers.
      jest.setSystemTime(Date.now() + minutes * 60_000);
      before();
      go("active");
      after();
      // Outlasts the hook's 500 ms restart delay; the async form also lets its promises settle.
      await jest.advanceTimersByTimeAsync(1000);
    },
  };
}

it("leads to safety and starts the app anew once it was away for a quarter of an hour", async () => {
  const { beAway, steps } = openHome();
  await beAway(14);
  expect(steps).toEqual([]);
  await beAway(15);
  expect(steps).toEqual(["safe", "anew"]);
});

it("leaves whoever comes by a notification or a link where that leads, whichever the phone tells first", async () => {
  const { beAway, steps } = openHome();
  await beAway(60, { before: noteGuidance });
  expect(steps).toEqual([]);
  // Guidance comes only after the return, so the way to safety is already taken, but the second
  // check, after the delay, still prevents the restart.
  await beAway(60, { after: noteGuidance });
  expect(steps).toEqual(["safe"]);
  // Both notes of guidance are older than this absence and no longer count.
  await beAway(60);
  expect(steps).toEqual(["safe", "safe", "anew"]);
});
