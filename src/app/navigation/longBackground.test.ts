import { startSignInLayer } from "@tests/support/signInLayer";
import { resetRoot } from "@/core/navigation/rootNavigation";
import { restartApp } from "@/platform/appRestart";
import { restartAfterLogout, showDashboard } from "./useLongBackgroundRestart";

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
        endPushMessages = resolve;
      }),
  );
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
