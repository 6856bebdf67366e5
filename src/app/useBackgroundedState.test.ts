import { renderHook } from "@testing-library/react-native";
import { followAppState } from "@tests/support/appState";
import { useBackgroundedState } from "./useBackgroundedState";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

it("leads to safety and starts the app anew once it was away for a quarter of an hour", async () => {
  const go = followAppState();
  const steps: string[] = [];
  renderHook(() =>
    useBackgroundedState(
      () => steps.push("safe"),
      async () => void steps.push("anew"),
    ),
  );
  const beAway = async (minutes: number) => {
    go("background");
    jest.setSystemTime(Date.now() + minutes * 60_000);
    go("active");
    await jest.advanceTimersByTimeAsync(1000);
  };

  await beAway(14);
  expect(steps).toEqual([]);
  await beAway(15);
  expect(steps).toEqual(["safe", "anew"]);
});
