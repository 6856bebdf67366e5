/*
 * Runs the session keeper against a simulated cloud and a clock that the tests move themselves.
 * `startSession` signs a user in and hands out the keeper, its timeout callback and a spy on the
 * renewal call. The tests then let minutes or hours pass and look at which of the two was called.
 * Each one disposes of its keeper at the end, which stops the timer and the reactions.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { startSignInLayer } from "@tests/support/signInLayer";
import { SignInMethod } from "@/auth";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { SecureStorage } from "@/core/secureStorage";
import { keepSession } from "./sessionKeeper";

const MINUTE = 60_000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** Lets the cloud answer, whose delays are in the test's hand too. */
async function settle<T>(promise: Promise<T>): Promise<T> {
  // The promise is already running when it arrives here; awaiting it without moving the clock
  // would hang on the cloud's delay.
  await jest.advanceTimersByTimeAsync(10);
  return promise;
}

/** A signed-in user whose session lasts another hour. */
async function startSession(method: SignInMethod = SignInMethod.AUTO) {
  const layer = startSignInLayer();
  const onSessionTimeout = jest.fn();
  // The keeper is there before the sign-in, so its reaction to `authenticated` is what starts the
  // checks.
  const session = keepSession(layer, onSessionTimeout);
  await settle(layer.signIn());
  await settle(layer.authenticationStore.updateSignInMethod(method));
  // Set up after the sign-in, so that only later calls count; the real method still runs.
  const renewal = jest.spyOn(VornixSdk, "authenticateByToken");
  return { ...layer, session, onSessionTimeout, renewal };
}

it("renews the session shortly before it runs out, again and again", async () => {
  const { session, onSessionTimeout, renewal } = await startSession();
  // About three minutes are left now, which is still above the threshold of two.
  await jest.advanceTimersByTimeAsync(57 * MINUTE);
  expect(renewal).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2 * MINUTE);
  expect(renewal).toHaveBeenCalledTimes(1);
  // The second renewal shows that the first one brought a new expiration time and started the
  // checks again.
  await jest.advanceTimersByTimeAsync(60 * MINUTE);
  expect(renewal).toHaveBeenCalledTimes(2);
  expect(onSessionTimeout).not.toHaveBeenCalled();
  session.dispose();
});

it("renews its own session, though somebody else has signed in since in another tab of the browser", async () => {
  const { session, authenticationStore, renewal } = await startSession();
  const token = authenticationStore.profile?.lrToken;
  // Only the stored token changes; the profile in memory keeps the one that the renewal has to
  // use.
  await SecureStorage.set("refreshToken", "somebody else's");
  await jest.advanceTimersByTimeAsync(59 * MINUTE);
  expect(renewal).toHaveBeenLastCalledWith("halvo", token);
  session.dispose();
});

it("ends the session of a user who wants to sign in himself", async () => {
  const { session, onSessionTimeout, renewal } = await startSession(SignInMethod.MANUAL);
  // The timeout comes about two minutes before the hour is over and stops the checks, so the
  // remaining time adds no second call.
  await jest.advanceTimersByTimeAsync(60 * MINUTE);
  expect(onSessionTimeout).toHaveBeenCalledTimes(1);
  expect(renewal).not.toHaveBeenCalled();
  session.dispose();
});

it("ends the session when the cloud refuses to renew it", async () => {
  const { session, onSessionTimeout, cloud, authenticationStore } = await startSession();
  cloud.refuse("authenticateByToken", { statusCode: 401 });
  await jest.advanceTimersByTimeAsync(60 * MINUTE);
  takeComplaints();
  expect(onSessionTimeout).toHaveBeenCalledTimes(1);
  expect(authenticationStore.authenticated).toBe(false);
  session.dispose();
});

it("keeps the session while the cloud says nothing, and renews it as soon as it answers", async () => {
  const { session, onSessionTimeout, cloud, authenticationStore, renewal } = await startSession();
  cloud.weather({ lost: 1 });
  // The credentials run out after 60 of these minutes, so the user stays signed in for about ten
  // more while the renewal is tried again and again.
  await jest.advanceTimersByTimeAsync(70 * MINUTE);
  expect(renewal.mock.calls.length).toBeGreaterThan(5);
  expect(authenticationStore.authenticated).toBe(true);
  cloud.weather({});
  await jest.advanceTimersByTimeAsync(MINUTE);
  takeComplaints();
  const expiration = authenticationStore.profile?.vornixUser.awsUserCredentials.Expiration ?? "";
  // A renewed session lasts about an hour; the margin leaves room for the time that has passed
  // since.
  expect(Date.parse(expiration) - Date.now()).toBeGreaterThan(50 * MINUTE);
  expect(onSessionTimeout).not.toHaveBeenCalled();
  session.dispose();
});

it("does nothing more once the user has signed out", async () => {
  const { session, onSessionTimeout, renewal, authenticationStore } = await startSession();
  await settle(authenticationStore.logout());
  // Twice the length of the session, so a check that was still running would have found it
  // expired.
  await jest.advanceTimersByTimeAsync(120 * MINUTE);
  expect(renewal).not.toHaveBeenCalled();
  expect(onSessionTimeout).not.toHaveBeenCalled();
  session.dispose();
});

// The limit itself still counts as short: 15 minutes pass, one millisecond more ends a manual
// session. Automatic sign-in outlasts the limit, but only for a user who is signed in.
it.each([
  { away: 15 * MINUTE, method: SignInMethod.MANUAL, signedIn: true, ends: false },
  { away: 15 * MINUTE + 1, method: SignInMethod.MANUAL, signedIn: true, ends: true },
  { away: 30 * MINUTE, method: SignInMethod.AUTO, signedIn: true, ends: false },
  { away: 30 * MINUTE, method: SignInMethod.AUTO, signedIn: false, ends: true },
])("after a time in the background: %j", async ({ away, method, signedIn, ends }) => {
  const { session, onSessionTimeout, authenticationStore } = await startSession(method);
  if (!signedIn) await settle(authenticationStore.logout());
  session.suspended();
  await jest.advanceTimersByTimeAsync(away);
  // `resumed` reads the clock before `settle` moves it, so the time away is exactly `away`.
  await settle(session.resumed());
  takeComplaints();
  expect(onSessionTimeout).toHaveBeenCalledTimes(ends ? 1 : 0);
  session.dispose();
});
