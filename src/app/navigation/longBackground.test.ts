/*
 * Checks that a restart waits its turn: first for a sign-out that is under way, then for work that
 * has to be kept before the app is left.
 */
import { startSignInLayer } from "@tests/support/signInLayer";
import { pause } from "@/common/pause";
import { keepBeforeLeaving } from "@/common/session";
import { resetRoot } from "@/core/navigation/rootNavigation";
import { restartApp } from "@/platform/appRestart";
import { restartAfterLogout, showDashboard } from "./useLongBackgroundRestart";

// Stands in for the real restart, which would end the run; the tests count its calls.
jest.mock("@/platform/appRestart", () => ({ restartApp: jest.fn(async () => undefined) }));
jest.mock("@/core/navigation/rootNavigation", () => ({
  ...jest.requireActual("@/core/navigation/rootNavigation"),
  resetRoot: jest.fn(),
}));

it("lets a sign-out end before it starts the app anew, and shows no home on the way", async () => {
  const { authenticationStore, signIn } = startSignInLayer();
  await signIn();
  let endPushMessages = () => {};
  authenticationStore.registerPreLogoutHandler(
    () =>
      new Promise<void>((resolve) => {
        // Keeps the sign-out open until the test calls `endPushMessages`.
        endPushMessages = resolve;
      }),
  );
  // Not awaited yet, since the handler above holds it up.
  const signedOut = authenticationStore.logout();
  showDashboard(authenticationStore);
  const restarted = restartAfterLogout(authenticationStore);
  expect(resetRoot).not.toHaveBeenCalled();
  expect(restartApp).not.toHaveBeenCalled();

  endPushMessages();
  await signedOut;
  await restarted;
  expect(restartApp).toHaveBeenCalledTimes(1);
});

it("waits for what the user has chosen since he is back", async () => {
  // The first test leaves a call behind. The list is taken after clearing, because clearing gives
  // the mock a new one.
  const restarts = jest.mocked(restartApp).mockClear().mock.calls;
  const { authenticationStore } = startSignInLayer();
  // Would stay at -1 if the restart didn't wait for the work; 0 means that the work ended first.
  let restartsBefore = -1;
  const end = keepBeforeLeaving(async () => {
    await pause(10);
    restartsBefore = restarts.length;
  });
  await restartAfterLogout(authenticationStore);
  end();
  expect([restartsBefore, restarts.length]).toEqual([0, 1]);
});
