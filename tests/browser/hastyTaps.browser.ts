import { expect, test } from "@playwright/test";
import { press, signIn } from "./support";
import { openHome, tile } from "./tiles";

test("whoever taps on and on opens an automation, and deletes none", async ({ page }) => {
  await signIn(page);
  await page.getByRole("tab", { name: "Rules" }).click();
  const rules = page.getByRole("switch");
  await expect(rules.first()).toBeVisible();
  const count = await rules.count();
  // To the app, all of these taps come at once, however slow this machine is.
  const now = Date.now();
  await page.clock.setFixedTime(now);
  await page.getByRole("button", { name: /^Bedtime/ }).click();
  const remove = page.getByRole("button", { name: "Delete automation" });
  for (let taps = 0; taps < 3; taps += 1) await remove.click();

  await page.clock.setFixedTime(now + 1000);
  await remove.click();
  await expect(page.getByText("Undo")).toBeVisible();
  await expect(rules).toHaveCount(count - 1);
  // The next automation has come under the finger, and so has what offers to take the deletion back.
  await press(page, "Undo");
  await expect(rules).toHaveCount(count - 1);
  await page.clock.setFixedTime(now + 2000);
  await press(page, "Undo");
  await expect(rules).toHaveCount(count);
});

test("a countdown that was started with a double tap runs, and ends when that is meant", async ({ page }) => {
  await openHome(page, "Coffee maker");
  await tile(page, "Coffee maker").click();
  await page.getByRole("tab", { name: "Timer" }).last().click();
  await page.getByRole("slider", { name: "min" }).hover();
  await page.mouse.wheel(0, 400);
  const start = page.getByRole("button", { name: "Start", exact: true });
  await expect(start).toBeEnabled();
  const now = Date.now();
  await page.clock.setFixedTime(now);
  await start.click();
  const cancel = page.getByRole("button", { name: "Cancel", exact: true });
  await cancel.click();
  await page.clock.setFixedTime(now + 1000);
  await expect(cancel).toBeEnabled();
  await cancel.click();
  await expect(start).toBeVisible();
});
