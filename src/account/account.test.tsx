/*
 * Plays through the account pages as a user would, against a demo cloud whose answers can be
 * refused or lost. Each test opens the pages it needs with openAccountPages, listed from the
 * bottom of the stack to the top, then types and presses by visible label. It checks three sides:
 * what the screen shows, which route is open, and what the cloud's customer holds afterwards. The
 * opened app is kept in one shared variable so that it can be stopped after each test, whether or
 * not the test passed.
 */
import { act, screen } from "@testing-library/react-native";
import { openAccountPages } from "@tests/support/accountPages";
import { TEST_ACCOUNT } from "@tests/support/demoCloud";
import { settle } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { SignInMethod } from "@/auth";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import { introduceCustomer } from "@/core/sdk/truth";
import { VornixSdk } from "@/core/sdk/vornixSdk";

/**
 * Set anew by each test or its beforeEach, before anything else uses it.
 */
let app: Awaited<ReturnType<typeof openAccountPages>>;

// Restoring the mocks also takes off the spy that the deletion test puts on the SDK.
afterEach(() => {
  app.stop();
  jest.restoreAllMocks();
});

it("has a row for each thing that is the user's, in the order of the house", async () => {
  app = await openAccountPages({ devices: [{ product: "Smart Plug" }] }, { name: "account" });
  const { accountStore, configStore } = app.stores;
  act(() =>
    accountStore.setConfigureSubscriptionInfo({
      sectionTitleTx: "accountInfo.myPlan",
      subtitle: "Premier",
      testID: "plan",
      chip: { text: "Trial" },
      navigationAction: returnOrOpen("accountInfo"),
    }),
  );
  // Reads the titles in the order in which they are drawn, so the comparisons below check order as
  // well as presence. It is a function because the rows are read again after the stores change.
  const rows = () => screen.getAllByTestId(/^account_.*_listItem_title$/).map(({ props }) => props.children);
  const own = ["Contact support", "About", "Visit the store", "Debug items"];
  expect(rows()).toEqual(["Test Person", "My Plan", "Location management", ...own]);
  expect(screen.getByText("Trial")).toBeTruthy();

  // Without the plan and the configuration three rows go: the plan, the locations, and the store,
  // which has no address any more. The others must close up in the same order.
  act(() => {
    accountStore.setConfigureSubscriptionInfo();
    configStore.clearStore();
  });
  expect(rows()).toEqual(["Test Person", "Contact support", "About", "Debug items"]);
});

// Update leads back to the account page even here, so the alert and the old name on that page are
// all that tells the user of the refusal.
it("takes a name back that the cloud refuses, and says so", async () => {
  app = await openAccountPages({}, { name: "accountInfo" }, { name: "editName" });
  app.cloud.refuse("updatePersonalDetails");
  await app.type("Enter first name", "Robin");
  await app.press("Update");
  expect(app.route()).toBe("accountInfo");
  takeComplaints();
  expect(app.alert().title).toBe("Error saving changes");
  expect(screen.getByText("Test Person")).toBeTruthy();
});

// Runs once with the request refused and once with its answer lost; neither may keep the change
// from being saved. The blanks around " Robin " must be gone in the cloud, and the untouched last
// name must still be "Person".
it.each(["refuse", "lose"] as const)(
  "saves a name though the cloud wouldn't tell the newest one first: %s",
  async (mishap) => {
    app = await openAccountPages({}, { name: "accountInfo" }, { name: "editName" });
    app.cloud[mishap]("authenticateByToken");
    await app.type("Enter first name", " Robin ");
    await app.press("Update");
    takeComplaints();
    expect(app.cloud.customer).toMatchObject({ firstName: "Robin", lastName: "Person" });
    expect(screen.getByText("Robin Person")).toBeTruthy();
  },
);

// The first name is typed here, the last name changes in the cloud. A fresh profile must fill only
// the untouched field, and saving must then send "Robin Reyes", not the "Person" that was there
// when the page opened.
it("leaves the half of the name alone that its user hasn't touched, though another phone changes it meanwhile", async () => {
  app = await openAccountPages({}, { name: "accountInfo" }, { name: "editName" });
  await app.type("Enter first name", "Robin");
  app.cloud.customer.lastName = "Reyes";
  // The void makes the callback return nothing, so act doesn't wait for the reading; settle does
  // that afterwards.
  act(() => void app.stores.authenticationStore.readProfile());
  await settle();
  expect(screen.getByPlaceholderText("Enter first name").props.value).toBe("Robin");
  expect(screen.getByPlaceholderText("Enter last name").props.value).toBe("Reyes");
  await app.press("Update");
  expect(app.cloud.customer).toMatchObject({ firstName: "Robin", lastName: "Reyes" });
});

// Three blanks count as an empty name: the message appears and Update can't be pressed.
it("takes no blanks for a name", async () => {
  app = await openAccountPages({}, { name: "accountInfo" }, { name: "editName" });
  await app.type("Enter first name", "   ");
  for (const _while of ["the user", "is still", "typing"]) await settle();
  expect(screen.getByText("First name is required")).toBeTruthy();
  expect(screen.getByRole("button", { name: "Update" })).toBeDisabled();
});

it("shows whether the phone signs its user in by itself, also after a sign-out and a new sign-in", async () => {
  app = await openAccountPages({}, { name: "signInSettings" });
  const { authenticationStore } = app.stores;
  const isAuto = () => screen.getByRole("switch", { name: /Auto sign-in/ }).props.accessibilityState.checked;
  // The first round finds the switch on after a new sign-in and then turns it off. The second
  // signs out and in again and must find it still off, so the order of the two values matters.
  for (const expected of [true, false]) {
    await act(() => authenticationStore.logout());
    const { email, password } = TEST_ACCOUNT;
    await act(async () => void authenticationStore.authenticateByEmail("halvo", email, password));
    await settle();
    takeComplaints();
    expect(isAuto()).toBe(expected);
    await act(() => authenticationStore.updateSignInMethod(SignInMethod.MANUAL));
  }
});

describe("a new password", () => {
  // The confirmation repeats the new password unless a test passes a third value to make them
  // differ.
  const fill = async (oldPassword: string, newPassword: string, confirmed = newPassword) => {
    for (const [label, text] of [
      ["Current password", oldPassword],
      ["New password", newPassword],
      ["Confirm new password", confirmed],
    ])
      await app.typeInto(label, text);
  };

  beforeEach(async () => {
    app = await openAccountPages({}, { name: "signInSettings" }, { name: "editPassword" });
  });

  // Goes through the refusals on one open page, so each round also shows that the page stayed and
  // its fields can be filled again. Two different new passwords never leave the phone, as the
  // button is disabled; a wrong current one and an unchanged one are answered with a message each.
  // Only the last round leads back to the sign-in settings.
  it("is asked for again until the cloud takes it", async () => {
    await fill("wrong-home-1", "better-home-2", "better-home-3");
    expect(screen.getByText("The passwords you entered don't match")).toBeTruthy();
    expect(screen.getByRole("button", { name: "Update" })).toBeDisabled();
    await fill("wrong-home-1", "better-home-2");
    await app.press("Update");
    expect(app.alert().message).toMatch(/current password you entered is incorrect/);

    await fill(TEST_ACCOUNT.password, TEST_ACCOUNT.password);
    await app.press("Update");
    takeComplaints();
    expect(app.alert().message).toMatch(/too similar/);

    await fill(TEST_ACCOUNT.password, "better-home-2");
    await app.press("Update");
    expect(app.route()).toBe("signInSettings");
    expect(screen.getByText("Your password has been changed.")).toBeTruthy();
  });

  // A status code that the page knows gets its own message; a plain 500 gets the general one.
  it.each([
    [{ statusCode: "error.password.too.similar" }, /too similar/],
    [{ statusCode: 500 }, /error changing your password/],
  ])("is refused with %j", async (refusal, message) => {
    app.cloud.refuse("updatePassword", refusal);
    await fill(TEST_ACCOUNT.password, "better-home-2");
    await app.press("Update");
    takeComplaints();
    expect(app.alert().message).toMatch(message);
  });
});

// The answer to the change is lost, and so are both ways to find out about it: signing in fails
// and the profile can't be read. The user may still go back, and the alert has to reach him on the
// page where he is by then.
it("lets its user leave while nobody can tell what became of a change, and tells him then", async () => {
  app = await openAccountPages({}, { name: "signInSettings" }, { name: "editPassword" });
  const { accountId, email } = app.cloud.customer;
  introduceCustomer({ accountId, email, brand: "halvo", readProfile: () => Promise.reject() });
  app.cloud.lose("updatePassword");
  app.cloud.lose("authenticateByEmail");
  for (const [label, text] of Object.entries({
    "Current password": TEST_ACCOUNT.password,
    "New password": "better-home-2",
    "Confirm new password": "better-home-2",
  }))
    await app.typeInto(label, text);
  await app.press("Update");
  await app.press("Back");
  expect(app.route()).toBe("signInSettings");
  // Moves the fake clock on by two seconds, within which the app must give up and tell. No real
  // time passes.
  await act(() => jest.advanceTimersByTimeAsync(2_000));
  takeComplaints();
  expect(app.alert().message).toMatch(/error changing your password/);
  expect(app.route()).toBe("signInSettings");
});

// The first press gets no answer: an alert appears and the user stays signed in. The second gets
// through, and only then is the session ended and the sign-in page open. Two calls for two presses
// also show that the app doesn't repeat the request by itself.
it("deletes the account when the cloud agrees, and signs out only then", async () => {
  const requests = jest.spyOn(VornixSdk, "createAccountDeletionRequest");
  app = await openAccountPages({}, { name: "privacySettings" }, { name: "deleteAccount" });
  app.cloud.lose("createAccountDeletionRequest");
  await app.press("Delete account");
  takeComplaints();
  expect(app.alert().title).toBe("Sorry");
  expect(app.stores.authenticationStore.authenticated).toBe(true);

  await app.press("Delete account");
  await settle();
  expect(app.route()).toBe("signIn");
  expect(app.stores.authenticationStore.authenticated).toBe(false);
  expect(app.cloud.customer.status).toBe("pending_delete");
  expect(requests).toHaveBeenCalledTimes(2);
});
