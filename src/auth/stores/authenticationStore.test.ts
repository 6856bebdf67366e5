/*
 * Runs the whole authentication store against a demo cloud and the phone's storage, and checks
 * after each scenario what the store, the storage and the cloud hold. Many tests start a call
 * without awaiting it, let something else happen meanwhile and then look at both outcomes, because
 * overlapping calls are what the store has to get right. Starting a second layer within a test
 * stands for the next start of the app: the store is new, but what the first one stored is still
 * there.
 */
import { TEST_ACCOUNT } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { startSignInLayer } from "@tests/support/signInLayer";
import { when } from "mobx";
import { isCancelledError } from "@/common/deferred";
import { LocalStorage } from "@/common/localStorage";
import { isSessionEnded } from "@/common/session";
import { SecureStorage } from "@/core/secureStorage";
import { secureStore } from "@/platform/secureStore";
import { isMfaNeeded } from "./mfa";
import { SignInMethod } from "./types";

const { email } = TEST_ACCOUNT;

/**
 * Reads the storage anew at each call, so a test can compare the token before and after a step;
 * null means that none is kept.
 */
const refreshToken = () => SecureStorage.get("refreshToken");

/** The error that the promise rejects with. What it leaves in the log is expected, too. */
async function failureOf(promise: Promise<unknown>): Promise<unknown> {
  // Both outcomes become a value. A promise that fulfils gives undefined, so an expectation about
  // the error fails instead of passing unnoticed.
  const failure = await promise.then(
    () => undefined,
    (error: unknown) => error,
  );
  // Comes after the promise has settled, when what was logged on the way to the failure is there
  // to be taken.
  takeComplaints();
  return failure;
}

it("signs in, signs in again with the stored token, and forgets the user at the sign-out", async () => {
  const { authenticationStore: store, signIn } = startSignInLayer();
  await signIn();
  expect(store.authenticated).toBe(true);
  expect(store.username).toBe(email);

  const token = await refreshToken();
  const firstProfile = store.profile;
  await store.authenticateByToken("halvo", String(token));
  // Compares identity, not content: signing in again has to put a new profile object in place even
  // if the user is the same.
  expect(store.profile).not.toBe(firstProfile);
  expect(store.profile?.lrToken).toBe(token);

  // Set before the sign-out to show that this choice outlives it, unlike the profile and the
  // token. The onboarding step registered next has to outlive it too.
  await store.updateSignInMethod(SignInMethod.MANUAL);
  store.onboarding.registerOnboardingStep("home", { action: "navigate", name: "home" });
  await store.logout();
  expect(store.profile).toBeNull();
  expect(store.attemptingLogout).toBe(false);
  expect(await refreshToken()).toBeNull();
  expect(await store.getSignInMethod()).toBe(SignInMethod.MANUAL);
  expect(JSON.stringify(store.onboarding.onboardingAction)).toContain('"NAVIGATE"');
});

it("lets a user in whose phone can't keep the token, and nobody before him at the next start", async () => {
  const { authenticationStore: store, signIn } = startSignInLayer();
  // An earlier user's token lies in the storage, and the one attempt to overwrite it fails. Just
  // ignoring that failure would leave the old token for the next start, which signs in with
  // whatever token it finds.
  await SecureStorage.set("refreshToken", "somebody else's");
  jest.spyOn(secureStore, "set").mockRejectedValueOnce(new Error("Storage is full"));
  await signIn();
  takeComplaints();
  expect(store.authenticated).toBe(true);
  expect(await refreshToken()).toBeNull();
  await store.logout();
});

it("keeps what was typed wrong out of the store", async () => {
  const { authenticationStore: store } = startSignInLayer();
  // A refused password has to leave no trace, not even the email. That differs from a sign-in that
  // waits for its second factor, where the email is kept.
  const failure = await failureOf(store.authenticateByEmail("halvo", email, "wrong"));
  expect(failure).toMatchObject({ data: { statusCode: 401 } });
  expect(store).toMatchObject({ profile: null, email: "", attempting: false });
});

it("waits for the second factor, through a wrong code", async () => {
  const layer = startSignInLayer({ customer: { twoStep: { email: true, phone: "" } } });
  const { authenticationStore: store, cloud } = layer;
  // The sign-in fulfils here instead of failing; its result says that a code is still needed.
  expect(isMfaNeeded(await layer.signIn())).toBe(true);
  expect(store).toMatchObject({ authenticated: false, email, mfaData: { emailOTPStatus: true } });
  // No token may be stored before the code is accepted, or the next start could sign in without
  // the second factor.
  expect(await refreshToken()).toBeNull();

  // A wrong code rejects but doesn't end the sign-in: the right one is accepted afterwards by the
  // same store, without the password being entered again.
  expect(await failureOf(store.mfaValidateLoginOTP("halvo", "000000"))).toMatchObject({
    data: { statusCode: 1067 },
  });
  await store.mfaValidateLoginOTP("halvo", cloud.readCode(email) ?? "");
  expect(store.authenticated).toBe(true);
  expect(await refreshToken()).toBe(store.profile?.lrToken);
  await store.logout();
});

it("drops the answer of a sign-in that was given up", async () => {
  const { authenticationStore: store, cloud, signIn } = startSignInLayer();
  // Keeps the answer on its way long enough for the sign-out to come in between.
  cloud.delay("authenticateByEmail", 20);
  const given = signIn();
  await store.logout();
  // The abandoned call has to reject as belonging to an ended session. Had it fulfilled, its late
  // answer could have put the profile and the token back after the sign-out.
  expect(isSessionEnded(await failureOf(given))).toBe(true);
  expect(store).toMatchObject({ authenticated: false, attempting: false });
  expect(await refreshToken()).toBeNull();
});

it("leaves the next user alone when a sign-out takes long", async () => {
  const { authenticationStore: store, signIn } = startSignInLayer();
  await signIn();
  let endPushMessages = () => {};
  // The handler's promise stays open until the test calls the function that it hands out, which
  // keeps the sign-out busy.
  store.registerPreLogoutHandler(() => new Promise<void>((resolve) => (endPushMessages = resolve)));
  // Neither call is awaited, so the sign-in begins while the sign-out before it is unfinished.
  const signedOut = store.logout();
  const signedIn = signIn();
  endPushMessages();
  await Promise.all([signedOut, signedIn]);
  expect(store.authenticated).toBe(true);
  // The stored token has to be the one of the profile now signed in; a late clean-up by the first
  // sign-out would have removed it.
  expect(await refreshToken()).toBe(store.profile?.lrToken);
});

it("signs out, and lets the next user in, though a step before it never ends", async () => {
  // The sign-out gives up on a stuck step only after a while. With a faked clock the test gets
  // there without really waiting.
  jest.useFakeTimers();
  const { authenticationStore: store, signIn } = startSignInLayer();
  // With the clock faked, awaiting the sign-in directly could wait forever, so it is started
  // first, then time is moved on, and only then is it awaited.
  const first = signIn();
  await jest.advanceTimersByTimeAsync(10);
  await first;
  // A promise that never settles, neither fulfilled nor rejected.
  store.registerPreLogoutHandler(() => new Promise(() => undefined));
  const next = store.logout().then(signIn);
  // It is tried once more for him.
  await jest.advanceTimersByTimeAsync(11_000);
  await next;
  expect(store.authenticated).toBe(true);
  takeComplaints();
  jest.useRealTimers();
});

type Run = ReturnType<typeof startSignInLayer>;

// Three ways in which a user's session ends. Each has to lead to the same result: the registered
// handler is called until it has succeeded once, and not again after that.
it.each([
  { end: "he signs out", carryOut: ({ authenticationStore: store }: Run) => store.logout() },
  {
    end: "the cloud doesn't renew his session",
    // The cloud refuses this token. The rejection is expected and swallowed, because only its
    // effect on the handler matters here.
    carryOut: ({ authenticationStore: store }: Run) =>
      failureOf(store.authenticateByToken("halvo", "revoked")),
  },
  {
    end: "the next start of the app doesn't keep his session",
    isNextRun: true,
    // Nobody signs out in this case. The second run finds the user of the first one only through
    // what was left in storage.
    carryOut: ({ authenticationStore: store }: Run) => store.forgetLastUser(),
  },
])("lets everybody let go of a user once $end", async ({ carryOut, isNextRun }) => {
  const firstRun = startSignInLayer();
  await firstRun.signIn();
  const run = isNextRun ? startSignInLayer() : firstRun;
  const { authenticationStore: store } = run;
  // Fails the first time and succeeds from then on, so a single attempt isn't enough.
  const letGo = jest.fn().mockRejectedValueOnce(new Error("No network")).mockResolvedValue(undefined);
  store.registerPreLogoutHandler(letGo);
  await carryOut(run);
  // The handler may still be running when the call that ended the session returns, so this waits
  // until it has been called and no sign-out is under way.
  await when(() => !store.attemptingLogout && letGo.mock.calls.length > 0);
  takeComplaints();
  // One failed call and one successful one make two. The second of these lines has to find nothing
  // left to do; a third call would mean that the success wasn't remembered.
  await store.forgetLastUser();
  await store.forgetLastUser();
  expect(letGo).toHaveBeenCalledTimes(2);
});

it("doesn't take the next user for one who came by Google or Apple", async () => {
  const first = startSignInLayer();
  await first.signIn();
  await first.authenticationStore.updateIsSocialSignInUser(true);
  const { authenticationStore: store, signIn } = startSignInLayer();
  // Checks first that the mark has really outlived the first run; otherwise the expectations below
  // would prove nothing.
  expect(await store.getIsSocialSignInUser()).toBe(true);
  await signIn();
  // Both copies have to change: the one in the store and the stored one, which the next start
  // reads.
  expect(store.userPreferences.isSocialSignInUser).toBe(false);
  expect(await store.getIsSocialSignInUser()).toBe(false);
});

it("lets everybody let go of the last user before the next one is there", async () => {
  await startSignInLayer().signIn();
  const { authenticationStore: store, signIn } = startSignInLayer();
  // Notes whether somebody was signed in at the moment of the call. False means that the handler
  // ran before the new profile was set.
  const letGo = jest.fn(async () => store.authenticated);
  store.registerPreLogoutHandler(letGo);
  await signIn();
  expect(letGo).toHaveBeenCalledTimes(1);
  expect(await letGo.mock.results[0]?.value).toBe(false);
});

it("removes the refresh token even when the phone fails to remove something else", async () => {
  const { authenticationStore: store, signIn } = startSignInLayer();
  await signIn();
  // Two things go wrong in one sign-out. Only the storage's error reaches the caller, and neither
  // may keep the refresh token from being removed.
  store.registerPreLogoutHandler(() => Promise.reject(new Error("No network")));
  jest.spyOn(LocalStorage, "remove").mockRejectedValueOnce(new Error("Storage is full"));
  expect(await failureOf(store.logout())).toMatchObject({ message: "Storage is full" });
  expect(await refreshToken()).toBeNull();
});

it("shows a new name at once and takes back only the name when the cloud refuses it", async () => {
  const { authenticationStore: store, cloud, signIn } = startSignInLayer();
  await signIn();
  // Holds the cloud's answer back, so the expectations before the await see the name while it is
  // still unconfirmed.
  cloud.delay("updatePersonalDetails", 50);
  const change = store.updatePersonalDetails({ firstName: "Ada", lastName: "Lake" });
  expect(store.fullName).toBe("Ada Lake");
  // The account's page asks for the newest whenever it comes to the front.
  await store.readProfile();
  expect(store.fullName).toBe("Ada Lake");
  await change;

  cloud.refuse("updatePersonalDetails");
  const refused = store.updatePersonalDetails({ firstName: "Eve", lastName: "Lake" });
  // Changes another field while the refused name is pending. Putting the whole earlier profile
  // back would lose this number, so only the name may be undone.
  await store.updateContactPhoneNumber("halvo", "+12025550123", false);
  await failureOf(refused);
  expect(store.profile).toMatchObject({ fullName: "Ada Lake", phoneNumber: "+12025550123" });
  await store.logout();
});

it("sends no name while the cloud is silent about the newest: another phone may have changed the other half", async () => {
  const { authenticationStore: store, cloud, signIn } = startSignInLayer();
  await signIn();
  // Changes the cloud's record directly, as another phone would; the store still holds the old
  // last name.
  cloud.customer.lastName = "Reyes";
  for (let question = 0; question < 2; question += 1) cloud.lose("authenticateByToken");
  await failureOf(store.updatePersonalDetails({ firstName: "Ada", lastName: store.profile?.lastName ?? "" }));
  // The cloud still has Reyes, and the first name on the phone agrees with the cloud's again.
  expect(cloud.customer).toMatchObject({ firstName: store.profile?.firstName, lastName: "Reyes" });
  await store.logout();
});

it("leaves the half of the name that another phone has changed, also when its user changes his mind", async () => {
  const { authenticationStore: store, cloud, signIn } = startSignInLayer();
  await signIn();
  const lastName = store.profile?.lastName ?? "";
  cloud.customer.lastName = "Reyes";
  // The last name passed is the outdated one that the store knows. As the user didn't touch it, it
  // must not overwrite Reyes.
  const older = failureOf(store.updatePersonalDetails({ firstName: "Ada", lastName }));
  await store.updatePersonalDetails({ firstName: "Eve", lastName });
  // The second change replaces the first, whose caller gets a cancellation rather than a success.
  expect(isCancelledError(await older)).toBe(true);
  expect(cloud.customer).toMatchObject({ firstName: "Eve", lastName: "Reyes" });
  expect(store.fullName).toBe("Eve Reyes");
  await store.logout();
});

it("ends with the newest of several names, whatever becomes of the older ones", async () => {
  const { authenticationStore: store, cloud, signIn } = startSignInLayer();
  await signIn();
  const older = failureOf(store.updatePersonalDetails({ firstName: "Ada", lastName: "Lake" }));
  await store.updatePersonalDetails({ firstName: "Eve", lastName: "Lake" });
  // Nobody waits for the older name any more.
  expect(isCancelledError(await older)).toBe(true);
  expect(store.fullName).toBe("Eve Lake");
  expect(cloud.customer.firstName).toBe("Eve");

  // Two overlapping changes, both refused. Going back from Zoe to the name shown just before would
  // leave Ida, which the cloud never accepted; the right end is Eve, the last one it did.
  const refused = ["Ida", "Zoe"].map((firstName) => {
    cloud.refuse("updatePersonalDetails");
    return failureOf(store.updatePersonalDetails({ firstName, lastName: "Lake" }));
  });
  await Promise.all(refused);
  expect(store.fullName).toBe("Eve Lake");
  await store.logout();
});

it("ends with the snooze that was chosen last, though the one before it takes long", async () => {
  const { authenticationStore: store, cloud, signIn } = startSignInLayer();
  await signIn();
  // Makes the first choice slow, so that its answer could arrive after the second one's and
  // overwrite it.
  cloud.delay("snoozeNotifications", 50);
  await Promise.all([
    store.snoozeNotificationsForUser({ minutes: -1, snooze: true }),
    store.snoozeNotificationsForUser({ minutes: 15, snooze: true }),
  ]);
  const { expiration } = cloud.customer.snooze ?? {};
  // Fifteen minutes were chosen last, and the sixteenth is slack for the time the test takes. The
  // store then has to show the same moment as the cloud.
  expect(Date.parse(expiration ?? "") - Date.now()).toBeLessThan(16 * 60_000);
  expect(store.profile?.vornixUser.snooze_notifications_expiration).toBe(expiration);
  await store.logout();
});

it("counts a new contact phone as unverified until its code is entered", async () => {
  const {
    authenticationStore: store,
    cloud,
    signIn,
  } = startSignInLayer({
    customer: { phoneNumber: "+1 202 555 0100", phoneNumberVerified: true },
  });
  await signIn();
  // The same number as the customer's, only written without spaces. That isn't a change, so it
  // stays verified.
  await store.updateContactPhoneNumber("halvo", "+12025550100", false);
  expect(store.profile?.phoneNumberVerified).toBe(true);
  await store.updateContactPhoneNumber("halvo", "+12025550123");
  expect(store.profile?.phoneNumberVerified).toBe(false);
  // Takes the code that the demo cloud issued for the new number; only now does the number count
  // as verified.
  await store.verifyContactPhoneNumber("halvo", "+12025550123", cloud.readCode("+12025550123") ?? "");
  expect(store.profile).toMatchObject({ phoneNumber: "+12025550123", phoneNumberVerified: true });
  await store.logout();
});
