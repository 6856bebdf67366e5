/*
 * Plays the two-step and contact phone flows through whole screens against a demo cloud. The tests
 * press buttons and type by their visible labels, read the sent codes from the cloud, and then
 * check the route, the alert or the store. Some make the cloud refuse, delay or lose an answer to
 * see how the screens cope.
 */
import { act, screen } from "@testing-library/react-native";
import { TEST_ACCOUNT } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { openScreen, settle } from "@tests/support/signInScreens";
import { goBack } from "@/core/navigation/rootNavigation";
import { VornixSdk } from "@/core/sdk/vornixSdk";

const PHONE = "+12025550123";
/**
 * Handed over as `others` by the tests that start from the settings, where
 * `popTo("signInSettings")` has to lead back to.
 */
const settings = ["account", "signInSettings"] as const;

// With fake timers the waits of 5 and 30 seconds below pass at once. The real ones return after
// each test, so that nothing leaks into the next.
beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/** The brand sends its codes to phones. */
function sendToPhones(): void {
  // By default the tests get the e-mail method, as the first one shows. This must run before
  // `openScreen`, since the configure screen keeps the method of its first render.
  jest.spyOn(VornixSdk, "getMFASettingsByUser").mockResolvedValue({
    userSettings: { email: TEST_ACCOUNT.email, phone: "", emailOTPStatus: 0, phoneOTPStatus: 0 },
    siteSettings: { emailMFAEnabled: false, smsMFAEnabled: true },
  });
}

it("switches two-step verification on with a code to the mailbox, which can be sent again", async () => {
  const app = await openScreen("twoStepConfigureMethod", {}, { others: [...settings] });
  await app.press("Send code");
  await app.press("Next");
  const first = app.cloud.readCode(TEST_ACCOUNT.email);
  await app.press("Resend email");
  const second = app.cloud.readCode(TEST_ACCOUNT.email);
  expect(second).not.toBe(first);

  // The old code goes first on purpose: a resend must make it worthless, while the second one
  // still works after the failed try.
  await app.enterCode(first);
  takeComplaints();
  expect(app.alert().title).toBe("Wrong verification code");
  await app.enterCode(second);
  expect(app.currentRoute()).toBe("twoStepIsVerified");
  expect(app.cloud.customer.twoStep.email).toBe(true);
  await app.press("Done");
  expect(app.currentRoute()).toBe("signInSettings");
});

it("says so when two-step verification can't be turned off", async () => {
  const app = await openScreen("twoStepUpdatePhoneNumberInformation", undefined, { others: [...settings] });
  app.cloud.refuse("disableMFA");
  await app.press("Turn off two-step verification");
  await app.alert().press("Turn off");
  // The refusal makes the screen log an error, which is expected here and is therefore collected
  // before the checks.
  takeComplaints();
  expect(app.alert().title).toBe("Something went wrong");
  expect(app.currentRoute()).toBe("twoStepUpdatePhoneNumberInformation");
});

it("names the phone that a code went to, never an address", async () => {
  sendToPhones();
  const app = await openScreen("twoStepConfigureMethod", {}, { others: [...settings] });
  await app.type("Mobile phone number", PHONE);
  await app.press("Send code");
  expect(app.currentRoute()).toBe("twoStepVerification");
  // The national format "(202) 555-0123" becomes "(xxx) xxx-xxxx", and then the last two places
  // get the real digits 23.
  expect(screen.getByText(/We sent a code to \(xxx\) xxx-xx23/)).toBeTruthy();
  expect(screen.queryByText(/email/i)).toBeNull();
});

it("confirms a new contact phone with a code, and removes it again", async () => {
  const app = await openScreen("contactPhoneNumberUpdate", { verifyPhoneNumber: true });
  await app.type("Mobile phone number", PHONE);
  await app.press("Next");
  expect(screen.getByText(/\+1 \(202\) 555 0123/)).toBeTruthy();
  // The number is saved before its code is entered, but counts as unverified until then.
  expect(app.authenticationStore.profile?.phoneNumberVerified).toBe(false);

  // Whoever has left the page of the code comes back to it with the same number.
  act(goBack);
  await settle();
  await app.press("Next");
  await app.enterCode("000000");
  takeComplaints();
  expect(screen.getByText("Unable to verify the code. Please try again.")).toBeTruthy();
  await app.enterCode(app.cloud.readCode(PHONE));
  expect(app.currentRoute()).toBe("home");
  expect(app.authenticationStore.profile).toMatchObject({ phoneNumber: PHONE, phoneNumberVerified: true });
});

it("keeps the refresh token when the answer to the contact phone's code gets lost", async () => {
  const { cloud, authenticationStore, ...app } = await openScreen("contactPhoneNumberUpdate", {
    verifyPhoneNumber: true,
  });
  // Taken before the number changes, to compare with at the end.
  const token = authenticationStore.profile?.lrToken;
  await app.type("Mobile phone number", PHONE);
  await app.press("Next");
  // The cloud accepts the code, but the app doesn't hear of it. The profile must still end up as
  // verified and keep its token, so a lost answer can't cost the user his session data.
  cloud.loseAnswer("verifyPhoneNumber");
  await app.enterCode(cloud.readCode(PHONE));
  await settle(30_000);
  takeComplaints();
  expect(authenticationStore.profile).toMatchObject({ phoneNumberVerified: true, lrToken: token });
});

it("outlives the sign-out that closes the choice of the method", async () => {
  const app = await openScreen("twoStepConfigureMethod", {});
  await act(() => app.authenticationStore.logout());
  // Signing out clears the method in the store. The screen lives on with the one it remembered in
  // its state; reading the store at each render would throw the invariant error here.
  expect(takeComplaints().join()).not.toContain("Invariant");
  expect(screen.getByRole("button", { name: "Send code" })).toBeTruthy();
});

it("leaves the user where he has gone while the cloud took its time", async () => {
  const app = await openScreen("twoStepConfigureMethod", {});
  app.cloud.delay("mfaTriggerEmailOTP", 5_000);
  await app.press("Send code");
  // Goes back while the request is still running. Its answer arrives 5 seconds later, and the
  // focus check in `useSendCode` has to keep it from pushing the code screen over "home".
  act(goBack);
  await settle(5_000);
  expect(app.currentRoute()).toBe("home");
});
