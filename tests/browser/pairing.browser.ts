import { expect, type Page, test } from "@playwright/test";
import { collectComplaints, expectHome, press, signIn } from "./support";

const PASSWORD = "home-password";

/** From the dashboard's "+" to the catalogue. The first time, the app explains itself and asks for the Wi-Fi. */
async function openCatalogue(page: Page) {
  await press(page, "Quick actions");
  await press(page, "Pair new device");
  await press(page, "Okay");
  await page.getByLabel("Wi-Fi password").fill(PASSWORD);
  await press(page, "Continue");
}

/** Gets a device of a category ready, as its instructions say, and confirms the network. */
async function prepare(page: Page, category: string) {
  await press(page, category);
  const instructions = page.frameLocator("iframe");
  await instructions.getByRole("link", { name: "It's plugged in" }).click();
  await instructions.getByRole("link", { name: "Yes, it's flashing" }).click();
  await expect(page.getByText("Check your Wi-Fi network")).toBeVisible();
  await press(page, "Continue");
  await expect(page.getByText("Confirm your Wi-Fi details")).toBeVisible();
  await press(page, "Continue");
}

const chooseFound = (page: Page, name: string) =>
  page
    .getByRole("button", { name: new RegExp(`^${name}`) })
    .first()
    .click();

async function finish(page: Page, name: string) {
  await expect(page.getByText("Device paired!")).toBeVisible();
  await press(page, "Continue");
  await page.getByLabel("Name").fill(name);
  await press(page, "Next");
  await page
    .getByTestId(/RemoveLocationReassignDevices_location_button/)
    .first()
    .getByRole("button")
    .click();
  await expect(page.getByText("Your device is ready!")).toBeVisible();
}

test("a user adds a plug over Bluetooth, from the plus to its tile", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  await openCatalogue(page);
  await prepare(page, "Smart Power");
  await chooseFound(page, "Smart plug");
  await finish(page, "Desk lamp");
  await press(page, "Continue");
  await press(page, "Okay");

  await expectHome(page);
  const power = page.getByRole("switch", { name: "Desk lamp", exact: true });
  await expect(power).toBeChecked();
  await power.click();
  await expect(power).not.toBeChecked();

  expect(complaints).toEqual([]);
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(stored).not.toContain(PASSWORD);
});

test("a second bulb follows a first one that needed two tries, and each has its own name", async ({
  page,
}) => {
  await signIn(page);
  await openCatalogue(page);
  await page.evaluate(() => demoCloud.refuse("setUpDevice"));
  await prepare(page, "Smart Lighting");
  await chooseFound(page, "Colour bulb");
  await expect(page.getByText("Unable to pair")).toBeVisible();
  await press(page, "Try again");
  await chooseFound(page, "Colour bulb");
  await finish(page, "First bulb");

  await press(page, "Pair another device");
  await expect(page.getByText("2 devices found")).toBeVisible();
  await chooseFound(page, "Colour bulb");
  await finish(page, "Second bulb");
  await press(page, "Continue");
  await press(page, "Okay");
  for (const name of ["First bulb", "Second bulb"])
    await expect(page.getByRole("switch", { name, exact: true })).toBeChecked();
});
