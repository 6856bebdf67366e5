import { expect, test } from "@playwright/test";
import { press, signIn } from "./support";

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
