import { expect, type Locator, type Page } from "@playwright/test";
import type { DemoControls } from "../../src/demo-cloud/controls";
import account from "../../src/demo-cloud/demoAccount.json";

declare global {
  var demoCloud: DemoControls;
}

export { account };

/** What the console complains about; no user should have caused any of it. */
export function collectComplaints(page: Page): string[] {
  const complaints: string[] = [];
  page.on("pageerror", (error) => complaints.push(String(error)));
  page.on("console", (message) => {
    if (message.type() === "error" || message.type() === "warning") complaints.push(message.text());
  });
  return complaints;
}

export const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();

/**
 * What asks or tells something, or can't be taken back, counts a press once its user can have read it. For a message, that
 * time begins when it has come in.
 */
export async function readAndPress(button: Locator): Promise<void> {
  await button.click({ trial: true });
  await button.page().waitForTimeout(1200);
  await button.click();
}

export const pressGrave = (place: Page | Locator, name: string) =>
  readAndPress(place.getByRole("button", { name, exact: true }));

/** Fills in the form that the page shows. */
export async function submitForm(page: Page, { email, password } = account): Promise<void> {
  await page.getByPlaceholder("Email").fill(email);
  await page.getByPlaceholder("Password").fill(password);
  await press(page, "Sign in");
}

/** Opens the app for the first time and enters the sign-in form. */
export async function submitSignIn(page: Page, user = account): Promise<void> {
  await page.goto("/");
  await press(page, "Sign in");
  await submitForm(page, user);
}

export const expectHome = (page: Page) => expect(page.getByRole("tab")).toHaveCount(5);

export async function signIn(page: Page): Promise<void> {
  await submitSignIn(page);
  await expectHome(page);
}

/** From the page of the account's own data. */
export async function signOut(page: Page): Promise<void> {
  await pressGrave(page, "Sign out");
  await pressGrave(page.getByRole("alertdialog"), "Sign out");
}

/** The user looks at another tab and comes back; this browser shows all of them at once. */
export const lookAwayAndBack = (page: Page) =>
  page.evaluate(() => {
    for (const value of ["hidden", "visible"]) {
      Object.defineProperty(document, "visibilityState", { configurable: true, value });
      document.dispatchEvent(new Event("visibilitychange"));
    }
  });

/** A change shows before the demo cloud has heard of it and stored it; until then, a reload would lose it. */
export const untilStored = (page: Page, text: string) =>
  page.waitForFunction((wanted) => localStorage.getItem("demoCloud")?.includes(wanted), text);

/** A time zone in which it is this hour now, for tests that what a household does by the clock would disturb. */
export function zoneWhereItIs(hour: number): string {
  const ahead = ((hour - new Date().getUTCHours() + 36) % 24) - 12;
  // Their names count westwards.
  return `Etc/GMT${ahead > 0 ? "-" : "+"}${Math.abs(ahead)}`;
}

/** Types the code that the demo cloud "sent" to the address, without looking for the place first. */
export async function enterCode(page: Page, email: string): Promise<void> {
  const code = await page.evaluate((address) => demoCloud.readCode(address), email);
  await expect(page.getByRole("textbox").first()).toBeFocused();
  await page.keyboard.type(code ?? "");
}
