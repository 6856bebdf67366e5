/*
 * Checks how the app treats taps that follow each other too quickly. The tests stop the page's
 * clock, so that the speed of the machine has no say in what counts as quick, and move it on by a
 * second when a tap is meant to count.
 */
import { expect, type Page, test } from "@playwright/test";
import { press, signIn } from "./support";
import { openHome, tile } from "./tiles";

/** To the app, all taps come at once until the next call, however slow this machine is. */
const standStill = (page: Page, later = 0) =>
  page.evaluate((ms) => {
    // Reads the clock that is already standing still, if there is one, so a later call with 1000
    // lands exactly one second after the last stop. Timers and Date run on as before.
    const now = performance.now() + ms;
    performance.now = () => now;
  }, later);

test("whoever taps on and on opens an automation, and deletes none", async ({ page }) => {
  await signIn(page);
  await page.getByRole("tab", { name: "Rules" }).click();
  const rules = page.getByRole("switch");
  await expect(rules.first()).toBeVisible();
  const count = await rules.count();
  await standStill(page);
  await page.getByRole("button", { name: /^Bedtime/ }).click();
  const remove = page.getByRole("button", { name: "Delete automation" });
  // All three come at the very moment of the tap that opened the automation, so none may delete
  // it.
  for (let taps = 0; taps < 3; taps += 1) await remove.click();

  await standStill(page, 1000);
  await remove.click();
  await expect(page.getByText("Undo")).toBeVisible();
  await expect(rules).toHaveCount(count - 1);
  // The next automation has come under the finger, and so has what offers to take the deletion back.
  await press(page, "Undo");
  await expect(rules).toHaveCount(count - 1);
  await standStill(page, 1000);
  await press(page, "Undo");
  await expect(rules).toHaveCount(count);
});

test("a press without a finger counts, however soon after a tap it comes", async ({ page }) => {
  await signIn(page);
  await page.getByRole("tab", { name: "Rules" }).click();
  await standStill(page);
  await page.getByRole("button", { name: /^Bedtime/ }).click();
  // Calling click on the element sends a click without any pointer events, as assistive tools can
  // do. It counts although the clock hasn't moved since the tap before.
  await page
    .getByRole("button", { name: "Delete automation" })
    .evaluate((button: HTMLElement) => button.click());
  await expect(page.getByText("Undo")).toBeVisible();
});

test("a countdown that was started with a double tap runs, and ends when that is meant", async ({ page }) => {
  await openHome(page, "Coffee maker");
  await tile(page, "Coffee maker").click();
  await page.getByRole("tab", { name: "Timer" }).last().click();
  await page.getByRole("slider", { name: "min" }).hover();
  // Start can only be pressed once the countdown has a length, so the minutes are rolled away from
  // their start first.
  await page.mouse.wheel(0, 400);
  const start = page.getByRole("button", { name: "Start", exact: true });
  await expect(start).toBeEnabled();
  await standStill(page);
  await start.click();
  const cancel = page.getByRole("button", { name: "Cancel", exact: true });
  // The second half of the double tap: it hits Cancel at the same moment as Start and must not end
  // the countdown. One second later, the same button does.
  await cancel.click();
  await standStill(page, 1000);
  await expect(cancel).toBeEnabled();
  await cancel.click();
  await expect(start).toBeVisible();
});
