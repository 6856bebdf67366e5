/*
 * Checks `isRestarted` by loading the module again at later times, as a start of the scripts
 * would.
 */
import { restartApp } from "./appRestart";

jest.mock("expo", () => ({ reloadAppAsync: async () => undefined }));

/** What the app's scripts learn when they begin so many milliseconds later. */
async function isRestartedAfter(ms: number): Promise<boolean> {
  jest.setSystemTime(Date.now() + ms);
  let answer: Promise<boolean> | undefined;
  // The module notes its start time when it loads, so each question needs a fresh copy.
  jest.isolateModules(() => {
    answer = jest.requireActual<typeof import("./appRestart")>("./appRestart").isRestarted();
  });
  return answer ?? false;
}

it("tells a restart in the running app from the next start", async () => {
  jest.useFakeTimers();
  expect(await isRestartedAfter(0)).toBe(false);
  await restartApp();
  expect(await isRestartedAfter(2_000)).toBe(true);
  // By now 62 seconds have passed since the restart, beyond the 10 that count.
  expect(await isRestartedAfter(60_000)).toBe(false);
  jest.useRealTimers();
});
