import { expect, type Page, test } from "@playwright/test";
import type { DemoControls } from "../../src/demo-cloud/controls";
import account from "../../src/demo-cloud/demoAccount.json";
import { signIn } from "./steps";

declare global {
  var demoCloud: DemoControls;
}

const DEVICE = "Coffee maker";

/** Whatever the console complains about, no user should have caused. */
function collectComplaints(page: Page): string[] {
  const complaints: string[] = [];
  page.on("pageerror", (error) => complaints.push(String(error)));
  page.on("console", (message) => {
    if (message.type() === "error" || message.type() === "warning") complaints.push(message.text());
  });
  return complaints;
}

const openDevices = (page: Page) => page.getByRole("tab", { name: "Devices" }).click();
const powerSwitch = (page: Page) => page.getByRole("switch", { name: DEVICE });

test("a user signs in, switches a device and sees what others do with it", async ({ page }) => {
  const complaints = collectComplaints(page);
  await signIn(page);
  expect(page.url()).not.toContain(account.password);

  await openDevices(page);
  const power = powerSwitch(page);
  const wasOn = await power.isChecked();
  await power.click();
  await expect(power).toBeChecked({ checked: !wasOn });

  await page.evaluate(([name, value]) => demoCloud.change(name, "powerStateOn", value), [
    DEVICE,
    Number(wasOn),
  ] as const);
  await expect(power).toBeChecked({ checked: wasOn });
  expect(complaints).toEqual([]);
});

test("a change that the cloud refuses is taken back, and the user is told once", async ({ page }) => {
  await signIn(page);
  await openDevices(page);
  const power = powerSwitch(page);
  const wasOn = await power.isChecked();

  await page.evaluate(() => demoCloud.refuse("updateSettings", { statusCode: 500 }));
  await power.click();
  const alert = page.getByRole("alertdialog");
  await expect(alert).toContainText(DEVICE);
  await expect(power).toBeChecked({ checked: wasOn });

  await alert.getByRole("button").click();
  await expect(alert).toHaveCount(0);
});

test("a user stays signed in over a reload, and signs out without a trace", async ({ page }) => {
  await signIn(page);
  await page.reload();
  await expect(page.getByRole("tab")).toHaveCount(5);

  await page.getByRole("tab", { name: "Account" }).click();
  await page.getByRole("button", { name: "Sign out" }).click();
  await expect(page.getByPlaceholder("Email")).toHaveValue("");
  await page.reload();
  await expect(page.getByPlaceholder("Email")).toBeVisible();
  await expect(page.getByRole("tab")).toHaveCount(0);

  const stored = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  expect(stored).not.toContain("refreshToken");
});
