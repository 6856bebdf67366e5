import { expect, type Page } from "@playwright/test";
import { WIFI_PASSWORD as PASSWORD } from "../../public/content-site/wifi.js";
import { expectHome, press, pressGrave } from "./support";

export { PASSWORD };

/** From the dashboard's "+" to the catalogue. The first time, the app explains itself and asks for the Wi-Fi. */
export async function openCatalogue(page: Page, password = PASSWORD) {
  await press(page, "Quick actions");
  await press(page, "Pair new device");
  await pressGrave(page, "Okay");
  await page.getByLabel("Wi-Fi password").fill(password);
  await press(page, "Continue");
}

/** In the newest page of instructions; those from before lie under it. */
export const follow = (page: Page, link: string) =>
  page.frameLocator("iframe").last().getByRole("link", { name: link, exact: true }).click();

/** Gets a device of a category ready, as its instructions say, and confirms the network. Some categories have several kinds. */
export async function prepare(page: Page, category: string, kind?: string) {
  await press(page, category);
  await follow(page, "It's on");
  await follow(page, "Yes, it's flashing");
  if (kind) await follow(page, kind);
  await expect(page.getByText("Check your Wi-Fi network")).toBeVisible();
  await press(page, "Continue");
  await expect(page.getByText("Confirm your Wi-Fi details")).toBeVisible();
  await press(page, "Continue");
}

export const chooseFound = (page: Page, name: string) =>
  page
    .getByRole("button", { name: new RegExp(`^${name}`) })
    .first()
    .click();

export async function finish(page: Page, name: string, home = /./) {
  await expect(page.getByText("Device paired!")).toBeVisible();
  await press(page, "Continue");
  await page.getByLabel("Name").fill(name);
  await press(page, "Next");
  await page
    .getByTestId(/RemoveLocationReassignDevices_location_button/)
    .filter({ hasText: home })
    .first()
    .click();
  await expect(page.getByText("Your device is ready!")).toBeVisible();
}

export async function goHome(page: Page) {
  await press(page, "Continue");
  await pressGrave(page, "Okay");
  await expectHome(page);
}

export const powerOf = (page: Page, name: string) => page.getByRole("switch", { name, exact: true });
