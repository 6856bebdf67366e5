/*
 * Checks that users of one browser stay apart, both one after another on the same page and side by
 * side in two tabs. Pages of one context share localStorage, which is why a sign-out in one tab
 * can end the session in another, and why two users at once need sessions that do not mix. The
 * first group interrupts a user in mid-task and searches for leftovers; the others use openTwoTabs
 * and then pass time, reload or sign out.
 */
import { type BrowserContext, expect, type Page, test } from "@playwright/test";
import {
  account,
  collectComplaints,
  expectHome,
  press,
  pressGrave,
  signIn,
  signOut,
  submitForm,
  untilStored,
} from "./support";
import { tile } from "./tiles";

const NEXT_USER = { ...account, email: "new@halvo.test" };

const openTab = (page: Page, name: string) => page.getByRole("tab", { name, exact: true }).click();

/**
 * Stops with the question unanswered. That is a situation to test in itself, and also the first
 * half of the one where the deletion is confirmed.
 */
async function beginDeletion(page: Page): Promise<void> {
  await openTab(page, "Activity");
  await press(page, "Edit");
  await page.getByTestId("activityItem").first().click();
  await pressGrave(page, "Delete");
  await expect(page.getByRole("alertdialog")).toBeVisible();
}

/** What the first user is in the middle of when his session ends. */
const pastimes: Record<string, (page: Page) => Promise<void>> = {
  async "recording what a camera sees"(page) {
    await tile(page, "Driveway").click();
    await press(page, "Maybe later");
    await expect(page.getByText("LIVE", { exact: true })).toBeVisible();
    await press(page, "Record");
  },
  "asked whether to delete an activity": beginDeletion,
  async "able to take a deletion back"(page) {
    await beginDeletion(page);
    // Searched inside the alert, because the screen behind it has a Delete button of its own.
    await pressGrave(page.getByRole("alertdialog"), "Delete");
    await expect(page.getByRole("button", { name: "Undo" })).toBeVisible();
  },
  async "making an automation"(page) {
    await openTab(page, "Rules");
    await press(page, "Add");
    await page.getByRole("button", { name: /^Automation/ }).click();
    await page.getByRole("button", { name: /^Build your own/ }).click();
    await page.getByRole("button", { name: /^Set, Add event/ }).click();
  },
};

/** Another tab of the browser, where the same user could sign out. */
async function openAccount(page: Page): Promise<void> {
  // No sign-in is needed: this tab shares its storage with the one where the user already signed
  // in.
  await page.goto("/");
  await expectHome(page);
  await openTab(page, "Account");
  await page.getByRole("button", { name: /^Alex Morgan/ }).click();
}

/** What the phone still keeps of the first household, but for the arrangement of its tiles. */
const findTraces = (page: Page) =>
  page.evaluate(() => {
    // The demo cloud's own record supplies what to search for. Without that record JSON.parse
    // throws on the empty text, so the test fails instead of finding no traces.
    const [{ accountId, email, devices }] = JSON.parse(localStorage.getItem("demoCloud") ?? "").state
      .customers;
    const traces: string[] = [accountId, email];
    for (const { name, vornixDeviceId } of devices) traces.push(name, vornixDeviceId);
    // Looks through keys and values alike. Entries of the demo and those whose key starts with the
    // first account's id and a colon are left out; an email under any other key is reported.
    return Object.entries(localStorage).filter(
      ([key, value]) =>
        !key.startsWith("demo") &&
        !key.startsWith(`${accountId}:`) &&
        traces.some((trace) => `${key} ${value}`.includes(trace)),
    );
  });

for (const [pastime, begin] of Object.entries(pastimes))
  test(`whoever signs in after a user who was ${pastime} finds nothing of it`, async ({ context, page }) => {
    const complaints = collectComplaints(page);
    await signIn(page);
    const otherTab = await context.newPage();
    // The other tab is brought to the account screen first, so the sign-out can follow at once
    // while the first tab is still in mid-task.
    await openAccount(otherTab);
    await begin(page);
    await signOut(otherTab);

    await expect(page.getByPlaceholder("Email")).toBeVisible();
    await expect(page.getByRole("alertdialog")).toHaveCount(0);
    // The form is filled in on the page as it stands, with no reload, so anything left in memory
    // would still be there to show.
    await submitForm(page, NEXT_USER);
    await expectHome(page);
    for (const tab of ["Account", "Rules", "Activity", "Devices", "Home"]) {
      await openTab(page, tab);
      // A check for missing text passes at once on a screen that is still empty, so late content
      // gets half a second to appear.
      await page.waitForTimeout(500);
      await expect(page.locator("body")).not.toContainText(/Driveway|Living room|Alex|Maple Street/);
    }
    expect(await findTraces(page)).toEqual([]);
    expect(complaints).toEqual([]);
  });

/** Two tabs of one browser, the second with another user. */
async function openTwoTabs(context: BrowserContext, page: Page) {
  // Installed before either tab loads the app, so that its timers follow the clock the tests move.
  await context.clock.install();
  const otherTab = await context.newPage();
  await page.goto("/");
  await press(page, "Sign in");
  await otherTab.goto("/");
  // The second tab must reach the form before the first signs in; opened later, it could start out
  // in the first user's session.
  await expect(otherTab.getByPlaceholder("Email")).toBeVisible();
  await submitForm(page);
  await expectHome(page);
  await submitForm(otherTab, NEXT_USER);
  await expectHome(otherTab);
  return otherTab;
}

async function expectUser(page: Page, name: string): Promise<void> {
  await expectHome(page);
  await openTab(page, "Account");
  // The pattern finds either user, so with the wrong one signed in the failure shows that name
  // instead of a missing button.
  await expect(page.getByRole("button", { name: /^(Alex Morgan|Noa Lindqvist)/ })).toHaveAccessibleName(
    new RegExp(`^${name}`),
  );
}

test("each tab of the browser stays with its own user, over renewals and reloads", async ({
  context,
  page,
}) => {
  const otherTab = await openTwoTabs(context, page);
  // Every hour is checked twice: first on the running page, then after a reload, when the session
  // has to come from storage.
  for (let hour = 0; hour < 3; hour += 1) {
    for (const tab of [page, otherTab]) await tab.clock.fastForward("01:00:00");
    await expectUser(page, "Alex Morgan");
    await expectUser(otherTab, "Noa Lindqvist");
    for (const tab of [page, otherTab]) await tab.reload();
    await expectUser(page, "Alex Morgan");
    await expectUser(otherTab, "Noa Lindqvist");
  }
});

test("a user who signs out in one tab takes nobody along who is signed in in another", async ({
  context,
  page,
}) => {
  const otherTab = await openTwoTabs(context, page);
  await expectUser(page, "Alex Morgan");
  await page.getByRole("button", { name: /^Alex Morgan/ }).click();
  await signOut(page);
  await expect(page.getByPlaceholder("Email")).toBeVisible();
  await expectUser(otherTab, "Noa Lindqvist");
  // The reload shows that the sign-out was kept and that the other tab's session is not taken up
  // in its place.
  await page.reload();
  await expect(page.getByPlaceholder("Email")).toBeVisible();
  await otherTab.reload();
  await expectUser(otherTab, "Noa Lindqvist");

  // Now the last user leaves, and a third tab finds nobody.
  await otherTab.getByRole("button", { name: /^Noa Lindqvist/ }).click();
  await signOut(otherTab);
  await expect(otherTab.getByPlaceholder("Email")).toBeVisible();
  const thirdTab = await context.newPage();
  await thirdTab.goto("/");
  await expect(thirdTab.getByPlaceholder("Email")).toBeVisible();
});

test("a reload during the sign-out that follows a deletion lets nobody back into his account", async ({
  context,
  page,
}) => {
  await context.grantPermissions(["notifications"]);
  const otherTab = await openTwoTabs(context, page);
  await openTab(page, "Account");
  // The $ keeps similar entries apart: /Privacy$/ does not match "Privacy settings".
  for (const name of [/About$/, /Privacy$/, /Privacy settings$/, /Delete account$/])
    await page.getByRole("button", { name }).click();
  // Holds this call up for 60,000 ms, a minute, so that the reload below comes while the sign-out
  // is still waiting for it.
  await page.evaluate(() => demoCloud.delay("unsubscribeFromNotifications", 60_000));
  await pressGrave(page, "Delete account");
  // Reloading is meaningful only once the deletion is noted in storage, as that is what the new
  // page starts from.
  await untilStored(page, "pending_delete");
  await expect(page.getByPlaceholder("Email")).toBeVisible();
  await page.reload();
  await expect(page.getByPlaceholder("Email")).toBeVisible();
  await otherTab.reload();
  await expectUser(otherTab, "Noa Lindqvist");
});
