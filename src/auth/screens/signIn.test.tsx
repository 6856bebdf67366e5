/*
 * Plays whole sign-ins against a demo cloud whose replies can be refused, delayed or lost, and
 * checks the route, the alerts and the stores afterwards. The helper signIn opens the screen and
 * returns `submit`, so that a test can arrange trouble before or after the password is sent. Time
 * is faked, so waiting happens through settle. The cases cover accounts pending deletion, second
 * factors, repeated or competing requests, registration, and links that brought the user to the
 * app.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { TEST_ACCOUNT } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { openScreen, settle } from "@tests/support/signInScreens";
import { LocalStorage } from "@/common/localStorage";
import { goBack, navigationRef } from "@/core/navigation/rootNavigation";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { openSignIn } from "../landing";
import { checkAuthPref } from "../startRoute";

beforeEach(() => jest.useFakeTimers());
// Spies on VornixSdk would otherwise outlast their test and count the requests of the next one.
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * Opens the form without sending it. The household is spread after `signedIn: false`, so a test
 * can add to the defaults or override them.
 */
async function signIn(household: Parameters<typeof openScreen>[2] = {}) {
  const app = await openScreen("signIn", undefined, { signedIn: false, ...household });
  const submit = async () => {
    await app.type("Email", TEST_ACCOUNT.email);
    await app.type("Password", TEST_ACCOUNT.password);
    await app.press("Sign in");
  };
  return { ...app, submit };
}

it("lets a user in whose account was to be deleted, once he cancels that", async () => {
  const app = await signIn({ customer: { status: "pending_delete" } });
  await app.submit();
  const alert = app.alert();
  expect(alert.title).toBe("Pending delete account request");
  // The password has been accepted, yet the user stays at the form until the question is answered.
  expect(app.currentRoute()).toBe("signIn");
  await alert.press("Cancel request");
  expect(app.cloud.customer.status).toBe("active");
  expect(app.currentRoute()).toBe("home");
});

it("asks those too who come by Google whether their account is to be deleted", async () => {
  // Consent with a server code but without an ID token is enough for this sign-in to go on.
  phone.googleConsent = { serverAuthCode: "code", idToken: null };
  const app = await signIn({ customer: { email: "demo.google@halvo.test", status: "pending_delete" } });
  await app.press("Google");
  expect(app.currentRoute()).toBe("signIn");
  await app.alert().press("Cancel request");
  expect([app.cloud.customer.status, app.currentRoute()]).toEqual(["active", "home"]);
});

it("lets nobody in while the cloud refuses to keep his account", async () => {
  const app = await signIn({ customer: { status: "pending_delete" } });
  await app.submit();
  // Set after the sign-in, so that only the cancellation fails and not the password check before
  // it.
  app.cloud.refuse("cancelAccountDeletionRequest");
  await app.alert().press("Cancel request");
  takeComplaints();
  expect(app.alert().title).toBe("Unable to cancel request");
  expect(app.currentRoute()).toBe("signIn");
});

it("signs a user out again who keeps to the deletion of the account", async () => {
  const app = await signIn({ customer: { status: "pending_delete" } });
  await app.submit();
  await app.alert().press("Keep request");
  // Nobody has configured analytics here.
  takeComplaints();
  // Staying on the form isn't proof enough: the sign-in before the question may have left a
  // session, so the store is checked as well.
  expect(app.authenticationStore.authenticated).toBe(false);
  expect(app.currentRoute()).toBe("signIn");
});

it("leads back to the sign-in when the app ends at the question whether to keep the account", async () => {
  const app = await signIn({ customer: { status: "pending_delete" } });
  // Without this mark the start would count as that of a new installation and give "login" instead
  // of "signIn".
  await LocalStorage.set("hasLaunched", 1);
  await app.submit();
  // The handle is taken now, while the question is open, and pressed only after the simulated
  // start has finished.
  const { press } = app.alert();
  // What the app would do at its next start.
  const start = checkAuthPref(app, jest.fn());
  // The start waits on timers, and the faked clock stands still by itself, so time has to pass
  // before the promise is awaited.
  await settle(10_000);
  takeComplaints();
  expect(await start).toBe("signIn");

  // The same account now gives "home": what kept the first start out was the unanswered question,
  // not a lost token.
  await press("Cancel request");
  const nextStart = checkAuthPref(app, jest.fn());
  await settle(10_000);
  takeComplaints();
  expect(await nextStart).toBe("home");
});

it("shows nobody the phone number to which the code of another user's sign-in went", async () => {
  const app = await signIn({ customer: { twoStep: { email: false, phone: "+12025550123" } } });
  await app.submit();
  expect(app.currentRoute()).toBe("mfaSignIn");
  act(goBack);
  await settle();
  // The second sign-in needs no code, so nothing in it would overwrite a number left over from the
  // first.
  app.cloud.customer.twoStep = { email: false, phone: "" };
  await app.submit();
  expect(app.currentRoute()).toBe("home");
  // Searching the serialised store finds the number in whichever serialised field it might remain.
  // The digits are given without the country code, so a differently written prefix can't hide
  // them.
  expect(JSON.stringify(app.authenticationStore)).not.toContain("2025550123");
});

it("sends the code to the mailbox of a user whose phone gets none", async () => {
  // The account has a phone number, but its second step goes by mail. The route must therefore
  // carry the address and leave the number undefined.
  const app = await signIn({
    customer: { phoneNumber: "+12025550123", twoStep: { email: true, phone: "" } },
  });
  await app.submit();
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: "mfaSignIn",
    params: { phoneNumber: undefined, email: TEST_ACCOUNT.email },
  });
});

// The second entry of each row is the name of a method of the demo cloud, and `as const` keeps it
// a literal so that it can be used as a key below.
it.each([
  ["a code", "loseAnswer"],
  ["a code that never arrived", "lose"],
] as const)(
  "asks for another code when the cloud has taken one without a word: %s",
  async (_case, mishap) => {
    const app = await signIn({ customer: { twoStep: { email: true, phone: "" } } });
    await app.submit();
    // Read before the mishap, because the cloud may replace the code once it has accepted it.
    const first = app.cloud.readCode(TEST_ACCOUNT.email);
    app.cloud[mishap]("mfaValidateLoginOTP");
    await app.enterCode(first);
    takeComplaints();
    expect(app.alert().title).toBeUndefined();
    // With "loseAnswer" the cloud used up the first code, so a different second one has to be
    // entered. With "lose" the request never arrived, the first code is still good, and the user
    // gets home without typing again.
    if (mishap === "loseAnswer") {
      const second = app.cloud.readCode(TEST_ACCOUNT.email);
      expect(second).not.toBe(first);
      await app.enterCode(second);
    }
    expect(app.currentRoute()).toBe("home");
  },
);

it("knows a new address as verified though the cloud's word of it got lost", async () => {
  const { email, password } = TEST_ACCOUNT;
  const app = await openScreen(
    "verifyEmail",
    { email, password },
    { signedIn: false, customer: { emailVerified: false } },
  );
  // The screen is opened directly, without a registration before it, so the test asks for the mail
  // whose code it reads below.
  await act(() => app.authenticationStore.resendVerifyEmail(email, "halvo"));
  // The cloud does verify the address and only its reply is lost; the button "Continue" shows that
  // the app found out nevertheless.
  app.cloud.loseAnswer("verifyEmailByOTP");
  await app.enterCode(app.cloud.readCode(email));
  takeComplaints();
  expect(app.alert().title).toBeUndefined();
  expect(screen.getByRole("button", { name: "Continue" })).toBeTruthy();
});

it("signs in once, however often the key is pressed while the cloud takes its time", async () => {
  const app = await signIn();
  // The reply takes 3000 ms. The key is pressed twice at 0 ms and once at 1000 ms, all before the
  // reply, and the clock then runs on to 4000 ms.
  app.cloud.delay("authenticateByEmail", 3000);
  const requests = jest.spyOn(VornixSdk, "authenticateByEmail");
  await app.type("Email", TEST_ACCOUNT.email);
  await app.type("Password", TEST_ACCOUNT.password);
  // Fires the keyboard's own event on the field, so the test doesn't depend on the state of the
  // button.
  const enter = () => fireEvent(screen.getByLabelText("Password"), "submitEditing");
  enter();
  enter();
  await settle(1000);
  enter();
  await settle(3000);
  expect([requests.mock.calls.length, app.alert().title, app.currentRoute()]).toEqual([1, undefined, "home"]);
});

it("says nothing when another sign-in was faster", async () => {
  const app = await signIn();
  const { authenticationStore } = app;
  app.cloud.delay("authenticateByEmail", 3000);
  await app.submit();
  // Started straight from the store while the form's request is still under way. It isn't awaited,
  // because it can't finish before the clock moves in the next line.
  void authenticationStore.authenticateByEmail("halvo", TEST_ACCOUNT.email, TEST_ACCOUNT.password);
  await settle(4000);
  expect([authenticationStore.authenticated, app.alert().title]).toEqual([true, undefined]);
});

it("registers nobody whose name is blank", async () => {
  const app = await openScreen("signUp", undefined, { signedIn: false });
  const values = {
    "First name": "Kim",
    "Last name": "  ",
    Email: "kim@halvo.test",
    Password: "long-enough-1",
  };
  for (const [label, text] of Object.entries(values)) await app.type(label, text);
  // Two spaces count as no name, so the form can't be sent.
  expect(screen.getByRole("button", { name: "Next" })).toBeDisabled();
  await app.type("Last name", " Sato ");
  const registration = jest.spyOn(VornixSdk, "registerUser");
  await app.press("Next");
  // The spaces around the name are gone in what is sent: " Sato " becomes "Sato".
  expect(registration.mock.calls[0]?.[0]).toMatchObject({ firstname: "Kim", lastname: "Sato" });
});

it("takes the typed address along to the forgotten password", async () => {
  const app = await signIn();
  await app.type("Email", TEST_ACCOUNT.email);
  await app.press("Forgot password?");
  // Looks for the value of a field rather than a label, so it proves that the address was carried
  // over.
  expect(screen.getByDisplayValue(TEST_ACCOUNT.email)).toBeTruthy();
});

it("introduces the app first to a user who comes from the older one, and only once", async () => {
  const app = await signIn({ customer: { migratedOn: "2026-10-01" } });
  await app.submit();
  expect(screen.getByText(/Welcome to the all new/)).toBeTruthy();
  await app.press("Close");
  expect(app.currentRoute()).toBe("home");

  // Goes back to the form within the same run of the app; the second sign-in must reach home
  // without the introduction.
  act(() => openSignIn());
  await app.submit();
  expect(app.currentRoute()).toBe("home");
});

// Only the first link leads further: three more routes lie above home, and the last gets the path
// with its query, "/plans/video?offer=1", without the host. A page with no counterpart and a text
// that isn't a full address both end at one route.
it.each([
  { link: "https://www.halvo.example/plans/video?offer=1", routes: 4, nextPath: "/plans/video?offer=1" },
  { link: "https://www.halvo.example/blog", routes: 1, nextPath: undefined },
  { link: "plans", routes: 1, nextPath: undefined },
])("leads a user on who came by the link $link", async ({ link, routes, nextPath }) => {
  // These screens have to be registered too, or the routes the link leads to wouldn't exist.
  const app = await signIn({ others: ["account", "subscriptions", "accountDashboardWebScreen"] });
  app.authenticationStore.setInitialUrl(link);
  await app.submit();
  takeComplaints();
  const state = navigationRef.getRootState();
  expect(state?.routes).toHaveLength(routes);
  // Where nextPath is undefined the expression is undefined as well, so the last route must have
  // no parameters at all.
  expect(state?.routes.at(-1)?.params).toEqual(nextPath && { nextPath });
});
