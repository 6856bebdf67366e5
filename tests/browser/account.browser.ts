/*
 * Drives the account pages in a real browser against the demo cloud: the user's details and
 * password, homes and their devices, deletion of the account, and the embedded shop and help
 * pages. Each test signs in through openAccount and then walks the stack of pages, so its steps
 * build on each other and can't be reordered. Two of the tests also gather the page's complaints
 * from the start and expect none at the end.
 */
import { expect, type Page, test } from "@playwright/test";
import {
  account,
  collectComplaints,
  expectHome,
  press,
  pressGrave,
  readAndPress,
  signIn,
  signOut,
  submitForm,
} from "./support";

/** Rows lie on several pages of the stack; the one in front is the last. */
const open = (page: Page, name: string | RegExp) => page.getByRole("button", { name }).last().click();

/**
 * Leaves the page on the Account tab, where each test here begins.
 */
async function openAccount(page: Page): Promise<void> {
  await signIn(page);
  await page.getByRole("tab", { name: "Account" }).click();
}

test("a user changes his name, his password and the address of his home", async ({ page }) => {
  // Started before the sign-in, so that complaints from the first page on are counted.
  const complaints = collectComplaints(page);
  await openAccount(page);
  await open(page, /^Alex Morgan/);
  await open(page, /^Name/);
  await page.getByLabel("First name").fill("Robin");
  await press(page, "Back");
  // Going back with an unsaved name raises a dialog. Cancelling it must keep the form with "Robin"
  // in it, or the Update that follows would have nothing new to save.
  await pressGrave(page.getByRole("alertdialog"), "Cancel");
  await press(page, "Update");
  await expect(page.getByTestId("accountInfo")).toContainText("Robin Morgan");

  const password = "better-home-2";
  await open(page, "Sign-in settings");
  await open(page, "Change password");
  // A wrong current password comes first. After the refusal is acknowledged only this field is
  // filled again, which shows that the form stayed open and kept the new password.
  await page.getByLabel("Current password").fill("wrong-home-1");
  await page.getByLabel("New password", { exact: true }).fill(password);
  await page.getByLabel("Confirm new password").fill(password);
  await press(page, "Update");
  await pressGrave(page, "Okay");
  await page.getByLabel("Current password").fill(account.password);
  await press(page, "Update");
  // The form's disappearance is the sign that the change went through; going back earlier could
  // leave it unsaved.
  await expect(page.getByTestId("editPassword")).toHaveCount(0);
  await press(page, "Back");
  await press(page, "Back");

  await open(page, "Location management");
  await open(page, /^Maple Street/);
  await open(page, /^Address/);
  await page.getByLabel("Address", { exact: true }).fill("20 Oak Avenue");
  // The state is picked from a list narrowed by "Verm", and the settings then show it by its
  // abbreviation, VT.
  await page.getByRole("button", { name: /^State, / }).click();
  await page.getByLabel("Search").fill("Verm");
  await page.getByRole("radio", { name: "Vermont" }).click();
  await press(page, "Update");
  await expect(page.getByTestId("locationSettings")).toContainText("20 Oak Avenue");
  await expect(page.getByTestId("locationSettings")).toContainText("VT");

  // Loads the app afresh, so the name found below comes from what was stored and not from the
  // memory of the page.
  await page.reload();
  await expectHome(page);
  await page.getByRole("tab", { name: "Account" }).click();
  await open(page, /^Robin Morgan/);
  await signOut(page);
  // The spread keeps the account's other fields and replaces its password, so signing in proves
  // that the new one counts.
  await submitForm(page, { ...account, password });
  await expectHome(page);
  expect(complaints).toEqual([]);
});

test("a new home gets devices, gives them back, and goes again", async ({ page }) => {
  const complaints = collectComplaints(page);
  await openAccount(page);
  await open(page, "Location management");
  await press(page, "Add location");
  await page.getByPlaceholder("Enter name").fill("House boat");
  await press(page, "Next");
  await press(page, "Skip");
  await page.getByRole("checkbox", { name: /^Reading corner/ }).click();
  await page.getByRole("checkbox", { name: /^TV backlight/ }).click();
  await pressGrave(page, "Confirm");
  await expect(page.getByText('2 devices added to "House boat".')).toBeVisible();

  // Undo takes back the move of the two devices but not the home itself, which is then opened with
  // 0 devices.
  await pressGrave(page, "Undo");
  await open(page, /^House boat/);
  await expect(page.getByText("0 devices at location")).toBeVisible();
  await open(page, /devices at location/);
  await press(page, "Edit");
  await press(page, "Add devices from another location");
  // One device is added again, so that the home isn't empty when it is removed and the app has to
  // ask where its device should go.
  await page.getByRole("checkbox", { name: /^Reading corner/ }).click();
  await pressGrave(page, "Confirm");
  await expect(page.getByTestId("locationDeviceList")).toContainText("Reading corner");
  await press(page, "Back");

  await pressGrave(page, "Remove location");
  await pressGrave(page.getByRole("alertdialog"), "Remove");
  // Names the home that takes over the device. The message then counts 1 device, and Reading
  // corner is looked for in Lake Cabin.
  await readAndPress(
    page.getByTestId("removeLocationReassignDevices").getByRole("button", { name: /^Lake Cabin/ }),
  );
  await expect(page.getByText(/"House boat" has been removed and 1 device/)).toBeVisible();
  // Searched within the list of homes, because the message just checked contains the name as well.
  await expect(page.getByTestId("locationManagement").getByText("House boat")).toHaveCount(0);
  await open(page, /^Lake Cabin/);
  await open(page, /devices at location/);
  await expect(page.getByTestId("locationDeviceList")).toContainText("Reading corner");
  expect(complaints).toEqual([]);
});

test("a user deletes his account, and changes his mind at the next sign-in", async ({ page }) => {
  await openAccount(page);
  await open(page, "About");
  await open(page, "Privacy");
  await open(page, "Privacy settings");
  await pressGrave(page, "Delete account");
  // Makes the demo cloud turn down the next request for deletion. The press that follows fails and
  // is acknowledged with Okay, and the one after it succeeds and ends at the sign-in form.
  await page.evaluate(() => demoCloud.refuse("createAccountDeletionRequest"));
  await pressGrave(page, "Delete account");
  await pressGrave(page, "Okay");
  await pressGrave(page, "Delete account");
  await expect(page.getByPlaceholder("Email")).toBeVisible();

  // Signs in with the form's default values. The account can still be reached, and the last button
  // of the dialog leads back home.
  await submitForm(page);
  await readAndPress(page.getByRole("alertdialog").getByRole("button").last());
  await expectHome(page);
});

test("the shop and the brand's answers to common questions open inside the app", async ({ page }) => {
  await openAccount(page);
  // A frame locator is resolved anew at each use, so this one serves the shop first and the help
  // page after it.
  const site = page.frameLocator("iframe");
  await open(page, "Visit the store");
  await expect(site.getByRole("heading", { name: "Everything is already yours" })).toBeVisible();
  await press(page, "Close");
  await open(page, "Contact support");
  await open(page, "Frequently asked questions");
  await expect(site.getByText("How do I add a device?")).toBeVisible();
});
