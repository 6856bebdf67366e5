import { expect, type Page, test } from "@playwright/test";
import { account, collectComplaints, expectHome, press, signIn, signOut, submitForm } from "./support";
import { tile } from "./tiles";

const NEXT_USER = { ...account, email: "new@halvo.test" };

const openTab = (page: Page, name: string) => page.getByRole("tab", { name, exact: true }).click();

/** What the first user is in the middle of when his session ends. */
const pastimes: Record<string, (page: Page) => Promise<void>> = {
  async "recording what a camera sees"(page) {
    await tile(page, "Driveway").click();
    await press(page, "Maybe later");
    await expect(page.getByText("LIVE", { exact: true })).toBeVisible();
    await press(page, "Record");
  },
  async "asked whether to delete an activity"(page) {
    await openTab(page, "Activity");
    await press(page, "Edit");
    await page.getByTestId("activityItem").first().click();
    await press(page, "Delete");
    await expect(page.getByRole("alertdialog")).toBeVisible();
  },
  async "making an automation"(page) {
    await openTab(page, "Rules");
    await press(page, "Add");
    await press(page, "Create your own automation");
    await page.getByText("Add a trigger").click();
  },
};

/** In another tab of the browser, where the same user is signed in. */
async function signOutElsewhere(page: Page): Promise<void> {
  await page.goto("/");
  await expectHome(page);
  await openTab(page, "Account");
  await page.getByRole("button", { name: /^Alex Morgan/ }).click();
  await signOut(page);
  await expect(page.getByPlaceholder("Email")).toBeVisible();
}

/** What the phone still keeps of the first household, but for the arrangement of its tiles. */
const findTraces = (page: Page) =>
  page.evaluate(() => {
    const [{ accountId, email, devices }] = JSON.parse(localStorage.getItem("demoCloud") ?? "").state
      .customers;
    const traces: string[] = [accountId, email];
    for (const { name, vornixDeviceId } of devices) traces.push(name, vornixDeviceId);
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
    await begin(page);
    await signOutElsewhere(await context.newPage());

    await expect(page.getByPlaceholder("Email")).toBeVisible();
    await expect(page.getByRole("alertdialog")).toHaveCount(0);
    await submitForm(page, NEXT_USER);
    await expectHome(page);
    for (const tab of ["Account", "Rules", "Activity", "Devices", "Home"]) {
      await openTab(page, tab);
      await page.waitForTimeout(500);
      await expect(page.locator("body")).not.toContainText(/Driveway|Living room|Alex|Maple Street/);
    }
    expect(await findTraces(page)).toEqual([]);
    expect(complaints).toEqual([]);
  });
