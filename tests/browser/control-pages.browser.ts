/*
 * Works the control pages of a power strip and of a camera's siren, and checks that a running
 * countdown outlives a restart of the app. Each test opens a page from its tile, starts something
 * timed, reloads the browser and opens the same page again. What the page shows then can't come
 * from its memory, so it must have been stored or fetched anew. At the end both stop the countdown
 * and expect no complaints.
 */
import { expect, type Page, test } from "@playwright/test";
import { collectComplaints, press, pressGrave, untilStored } from "./support";
import { openHome, tile } from "./tiles";

/**
 * More than one tab can carry the name, and `last` takes the one latest in the document.
 */
const tab = (page: Page, name: string) => page.getByRole("tab", { name, exact: true }).last().click();
const outlet = (page: Page, name: string) => page.getByRole("switch", { name, exact: true });

/**
 * Turns the minutes by an unspecific amount. What counts is that "Start" becomes enabled, so the
 * tests mustn't rely on an exact duration.
 */
async function pickMinutes(page: Page): Promise<void> {
  await page.getByRole("slider", { name: "min" }).hover();
  await page.mouse.wheel(0, 400);
  await expect(page.getByRole("button", { name: "Start", exact: true })).toBeEnabled();
}

test("one outlet of a strip is switched and timed while the others stay", async ({ page }) => {
  const complaints = collectComplaints(page);
  await openHome(page, "Desk power strip");
  await tile(page, "Desk power strip").click();
  await outlet(page, "Outlet 3").click();
  await expect(outlet(page, "Outlet 3")).toBeChecked();
  await expect(outlet(page, "Outlet 1")).toBeChecked();
  await expect(outlet(page, "Outlet 4")).not.toBeChecked();
  // The property counts from zero where the labels count from one: index 3 is "Outlet 4".
  await page.evaluate(() => demoCloud.change("Desk power strip", "powerStateOn-3", 1));
  await expect(outlet(page, "Outlet 4")).toBeChecked();
  await expect(page.getByText("Turn all off")).toBeVisible();

  await tab(page, "Timer");
  await page
    .getByRole("button", { name: /^Outlet 2/ })
    .first()
    .click();
  await pickMinutes(page);
  await press(page, "Start");
  await expect(page.getByRole("timer")).toBeVisible();
  await expect(page.getByText("After the countdown Outlet 2 will turn OFF.")).toBeVisible();
  // The reload must not come before the timer is stored, since the checks after it expect the
  // countdown to go on.
  await untilStored(page, '"timer_2"');

  await page.reload();
  await tile(page, "Desk power strip").click();
  await tab(page, "Timer");
  await expect(page.getByText(/^OFF in \d\d:\d\d$/)).toHaveCount(1);
  // One outlet counts down and three are idle, which makes up the four of the strip. A timer that
  // had spread to another outlet would change both counts.
  await expect(page.getByText("Set to turn OFF")).toHaveCount(3);
  await page
    .getByRole("button", { name: /^Outlet 2/ })
    .first()
    .click();
  await pressGrave(page, "Cancel");
  await expect(page.getByText("The Timer has been stopped.")).toBeVisible();
  await expect(page.getByRole("timer")).toHaveCount(0);
  expect(complaints).toEqual([]);
});

test("a siren sounds, and can be silenced after the app was started anew", async ({ page }) => {
  const complaints = collectComplaints(page);
  await openHome(page, "Living room camera");
  await tile(page, "Living room camera").click();
  // Before its first visit, the app offers to show how the page works.
  await press(page, "Maybe later");
  await tab(page, "Siren");
  await page.getByText("Turn on").click();
  // Accepts 00:10 to 00:29, so the test needn't hit an exact second.
  await expect(page.getByRole("timer")).toHaveAccessibleName(/^00:[12]\d$/);

  await page.reload();
  // This is no longer the first visit, so there is no offer to press away as there was above.
  await tile(page, "Living room camera").click();
  await tab(page, "Siren");
  await expect(page.getByRole("timer")).toBeVisible();
  await page.getByText("Turn off").click();
  await expect(page.getByText("Turn on")).toBeVisible();
  await expect(page.getByRole("timer")).toHaveCount(0);
  expect(complaints).toEqual([]);
});
