import { screen } from "@testing-library/react-native";
import { TEST_ACCOUNT } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { openScreen } from "@tests/support/signInScreens";
import { LocalStorage } from "@/common/localStorage";
import { navigationRef } from "@/core/navigation/rootNavigation";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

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
  expect(app.currentRoute()).toBe("signIn");
  await alert.press("Cancel request");
  expect(app.cloud.customer.status).toBe("active");
  expect(app.currentRoute()).toBe("home");
});

it("signs a user out again who keeps to the deletion of the account", async () => {
  const app = await signIn({ customer: { status: "pending_delete" } });
  await app.submit();
  await app.alert().press("Keep request");
  // Nobody has configured analytics here.
  takeComplaints();
  expect(app.authenticationStore.authenticated).toBe(false);
  expect(app.currentRoute()).toBe("signIn");
});

it("sends the code to the mailbox of a user whose phone gets none", async () => {
  const app = await signIn({
    customer: { phoneNumber: "+12025550123", twoStep: { email: true, phone: "" } },
  });
  await app.submit();
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: "mfaSignIn",
    params: { phoneNumber: undefined, email: TEST_ACCOUNT.email },
  });
});

it("introduces the app first where that is due, and only once", async () => {
  await LocalStorage.set("shouldShowWelcomeCarousel", "true");
  const app = await signIn();
  await app.submit();
  expect(screen.getByText(/Welcome to the all new/)).toBeTruthy();
  await app.press("Cancel");
  expect(app.currentRoute()).toBe("home");
  expect(await LocalStorage.get("shouldShowWelcomeCarousel")).toBeFalsy();
});

it.each([
  { link: "https://www.halvo.example/plans/video?offer=1", routes: 4, nextPath: "/plans/video?offer=1" },
  { link: "https://www.halvo.example/blog", routes: 1, nextPath: undefined },
  { link: "plans", routes: 1, nextPath: undefined },
])("leads a user on who came by the link $link", async ({ link, routes, nextPath }) => {
  const app = await signIn({ others: ["account", "subscriptions", "accountDashboardWebScreen"] });
  app.authenticationStore.setInitialUrl(link);
  await app.submit();
  takeComplaints();
  const state = navigationRef.getRootState();
  expect(state?.routes).toHaveLength(routes);
  expect(state?.routes.at(-1)?.params).toEqual(nextPath && { nextPath });
});
