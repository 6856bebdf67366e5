/*
 * Follows a user from signing in to signing out, with one switch on the dashboard as the example
 * of a device. The tests cover a change by the user and one from outside, a change the cloud
 * refuses, a session shared by two tabs, and a start whose first calls get lost. Starting states
 * aren't assumed: the switch is read first, and later checks are relative to that reading.
 */
import { expect, type Page, test } from "@playwright/test";
import { account, collectComplaints, expectHome, pressGrave, signIn, signOut } from "./support";

const DEVICE = "Coffee maker";

async function findPowerSwitch(page: Page) {
  const power = page.getByRole("switch", { name: DEVICE, exact: true });
  // `isChecked` reads once and doesn't follow later changes, so this has to be called before the
  // switch is touched.
  return { power, wasOn: await power.isChecked() };
}

test("a user signs in, switches a device and sees what others do with it", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  expect(page.url()).not.toContain(account.password);
  await expect(page.getByRole("button", { name: new RegExp(`^${DEVICE}`) })).toBeVisible();

  const { power, wasOn } = await findPowerSwitch(page);
  await power.click();
  await expect(power).toBeChecked({ checked: !wasOn });

  // Runs inside the page, where variables of the test don't exist. Name and value therefore come
  // in as one argument.
  const pressButton = ([name, value]: [string, number]) => demoCloud.change(name, "powerStateOn", value);
  // A press that comes before the user's change has gone out is undone by it.
  await expect(async () => {
    // Sends the state from before the click, 1 for on and 0 for off. A device that was on is
    // switched off by the user and on again by this press.
    await page.evaluate(pressButton, [DEVICE, Number(wasOn)] satisfies [string, number]);
    await expect(power).toBeChecked({ checked: wasOn, timeout: 500 });
  }).toPass();
  expect(complaints).toEqual([]);
});

test("a change that the cloud refuses is taken back, and the user is told once", async ({ page }) => {
  await signIn(page);
  const { power, wasOn } = await findPowerSwitch(page);
  await page.evaluate(() => demoCloud.refuse("updateSettings", { statusCode: 500 }));
  await power.click();
  const alert = page.getByRole("alertdialog");
  await expect(alert).toContainText(DEVICE);
  // The switch must be back while the alert is still open, so the return doesn't depend on "Okay".
  await expect(power).toBeChecked({ checked: wasOn });

  await pressGrave(page, "Okay");
  await expect(alert).toHaveCount(0);
});

test("a user stays signed in over a reload, and signs out without a trace", async ({ context, page }) => {
  await signIn(page);
  await page.reload();
  await expectHome(page);
  const otherTab = await context.newPage();
  await otherTab.goto("/");
  await expectHome(otherTab);

  await page.getByRole("tab", { name: "Account" }).click();
  await page.getByRole("button", { name: /^Alex Morgan/ }).click();
  await signOut(page);
  await expect(page.getByPlaceholder("Email")).toHaveValue("");
  // The other tab isn't touched or reloaded. It has to learn of the sign-out by itself.
  await expect(otherTab.getByPlaceholder("Email")).toBeVisible();
  await page.reload();
  await expect(page.getByPlaceholder("Email")).toBeVisible();
  await expect(page.getByRole("tab")).toHaveCount(0);

  // The spread copies the stored entries into a plain object, so one search covers keys and
  // values, including the word inside nested JSON.
  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(stored).not.toContain("refreshToken");
});

test("a start that loses its first calls heals by itself", async ({ page }) => {
  await signIn(page);
  await page.evaluate(() => {
    // Ordered before the reload, as they are meant for the calls of the next start. Nothing is
    // pressed after it, so the device and the home can only appear if the app tries again.
    demoCloud.lose("authenticateByToken");
    for (const operation of ["getAppConfig", "listDevices", "getDeviceModelsByBrand", "listScenes"] as const)
      demoCloud.lose(operation);
  });
  await page.reload();
  await expect(page.getByRole("button", { name: new RegExp(`^${DEVICE}`) })).toBeVisible();
  await expect(page.getByText("Maple Street")).toBeVisible();
});
