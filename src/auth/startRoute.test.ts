/*
 * Checks which route checkAuthPref picks at the start of the app, depending on the launch mark,
 * the stored refresh token, the sign-in method and the cloud. startWithToken builds the usual case
 * of a returning user, and each test changes one condition or more. With faked timers a start that
 * has to wait is first begun, then the clock is advanced, and only then is it awaited.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { startSignInLayer } from "@tests/support/signInLayer";
import { LocalStorage } from "@/common/localStorage";
import { SecureStorage } from "@/core/secureStorage";
import { secureStore } from "@/platform/secureStore";
import { checkAuthPref } from "./startRoute";
import { SignInMethod } from "./stores/types";

beforeEach(async () => {
  jest.useFakeTimers();
  // The mark lies in storage and would otherwise carry over from one test to the next; without it
  // a start counts as the first.
  await LocalStorage.remove("hasLaunched");
});
afterEach(() => jest.useRealTimers());

/** The start of an app whose last user has left a refresh token. */
async function startWithToken(method: SignInMethod = SignInMethod.AUTO) {
  const layer = startSignInLayer();
  // Awaiting the sign-in at once would hang, as it needs the clock that the next line moves.
  const signedIn = layer.signIn();
  await jest.advanceTimersByTimeAsync(10);
  await signedIn;
  await layer.authenticationStore.updateSignInMethod(method);
  await LocalStorage.set("hasLaunched", 1);
  // Comes last: the profile goes while the refresh token stays, as after closing the app.
  layer.authenticationStore.dropProfile();
  return layer;
}

it("greets a new user once, and asks for the password from then on", async () => {
  const layer = startSignInLayer();
  await SecureStorage.remove("refreshToken");
  expect(await checkAuthPref(layer, jest.fn())).toBe("login");
  // The first call has left the launch mark, so the same phone now gets "signIn".
  expect(await checkAuthPref(layer, jest.fn())).toBe("signIn");
});

it("signs the last user in, but not before the cloud knows the app", async () => {
  const layer = await startWithToken();
  const { authenticationStore, configStore } = layer;
  const start = checkAuthPref(layer, jest.fn());
  // A whole second passes without a sign-in, though a token is there. Only the config token lets
  // the start go on, within 100 ms.
  await jest.advanceTimersByTimeAsync(1000);
  expect(authenticationStore.authenticated).toBe(false);
  void configStore.setConfigToken("token");
  await jest.advanceTimersByTimeAsync(100);
  expect(await start).toBe("home");
  expect(authenticationStore.authenticated).toBe(true);
});

it("lets the user sign in on a phone that fails to read and to remember", async () => {
  const layer = await startWithToken();
  // Both mocks reject once: reading the secure store fails, and so does writing the launch mark.
  // Neither may keep the start from returning a route.
  jest.spyOn(secureStore, "get").mockRejectedValueOnce(new Error("The key is gone"));
  await LocalStorage.remove("hasLaunched");
  jest.spyOn(LocalStorage, "set").mockRejectedValueOnce(new Error("Storage is full"));
  expect(await checkAuthPref(layer, jest.fn())).toBe("login");
  takeComplaints();
});

it("leaves the token alone when the user wants to sign in himself", async () => {
  const layer = await startWithToken(SignInMethod.MANUAL);
  expect(await checkAuthPref(layer, jest.fn())).toBe("signIn");
  expect(layer.authenticationStore.authenticated).toBe(false);
});

it("asks for the password when the cloud refuses the token", async () => {
  const layer = await startWithToken();
  // A refusal with 401 is an answer, unlike silence, so the start ends at the form instead of
  // asking on.
  layer.cloud.refuse("authenticateByToken", { statusCode: 401 });
  const start = checkAuthPref(layer, jest.fn());
  await jest.advanceTimersByTimeAsync(6000);
  expect(await start).toBe("signIn");
  takeComplaints();
});

it("asks a silent cloud again, and lets the user give up", async () => {
  const layer = await startWithToken();
  // Two answers are lost, so at least a third attempt has to succeed within the 9000 ms.
  for (const _try of [1, 2]) layer.cloud.loseAnswer("authenticateByToken");
  const start = checkAuthPref(layer, jest.fn());
  await jest.advanceTimersByTimeAsync(9000);
  expect(await start).toBe("home");
  takeComplaints();

  layer.authenticationStore.dropProfile();
  layer.cloud.weather({ lost: 1 });
  const endless = checkAuthPref(layer, jest.fn());
  await jest.advanceTimersByTimeAsync(100_000);
  // After 100 seconds the start is still undecided, and the sign-out is what ends it. It then
  // yields "signIn", and the refresh token is gone.
  void layer.authenticationStore.logout();
  await jest.advanceTimersByTimeAsync(100_000);
  expect(await endless).toBe("signIn");
  expect(await SecureStorage.get("refreshToken")).toBeNull();
  takeComplaints();
});

it("signs nobody in with what the phone kept of an earlier installation", async () => {
  const layer = await startWithToken();
  // A token without the launch mark stands for a reinstalled app: the start must give "login" and
  // also remove the token.
  await LocalStorage.remove("hasLaunched");
  expect(await checkAuthPref(layer, jest.fn())).toBe("login");
  expect(await SecureStorage.get("refreshToken")).toBeNull();
});
