/*
 * Drives the activity history in a real browser: reading and filtering it, playing and saving a
 * clip, picking a day, deleting with undo, and a ring at the door. Each test starts signed in with
 * the history open. Tests that compare rows first go to a day that is over, because new events
 * could shift the rows of today. Locators are evaluated at each use, so the same helper shows the
 * list before and after a change.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf, dragWithFinger } from "./gestures";
import { collectComplaints, expectHome, press, pressGrave, readAndPress, signIn } from "./support";

/**
 * 24 × 60 × 60 × 1000 milliseconds.
 */
const DAY_MS = 86_400_000;

const rows = (page: Page) => page.getByTestId("activityItem");
const day = (page: Page) => page.getByTestId("activity_datePicker_text").first();
const message = (page: Page) => page.getByText("Activity deleted");

const openHistory = async (page: Page) => {
  await page.getByRole("tab", { name: "Activity" }).click();
  await expect(rows(page).first()).toBeVisible();
};

/** What the first activities are called, with their devices and times. */
const firstTexts = (page: Page, count: number) =>
  rows(page).evaluateAll((found, wanted) => found.slice(0, wanted).map((row) => row.textContent), count);

const daysAgo = (days: number) => new Date(Date.now() - days * DAY_MS);

/** Days that are over don't change any more. */
async function goBackTo(page: Page, date: Date): Promise<void> {
  // Each step waits for the one before: the dialog, the typed date, the heading of that day, and
  // then its first row. Returning earlier could let a test read the rows of the day shown before.
  await press(page, "Choose a day");
  // The button is called the same, and is there before the dialog.
  await page.locator("input").and(page.getByLabel("Choose a day")).fill(date.toLocaleDateString("sv"));
  await pressGrave(page, "Confirm");
  const name = date.toLocaleDateString("en-US", { weekday: "long", month: "long", day: "numeric" });
  await expect(day(page)).toContainText(name.toUpperCase());
  await expect(rows(page).first()).toBeVisible();
}

test.beforeEach(async ({ page }) => {
  await signIn(page);
  await openHistory(page);
});

test("the history is read by day, device and kind of event; a clip plays and is saved", async ({ page }) => {
  const complaints = collectComplaints(page);
  // The weekday alone is enough to find the heading, which is matched from its start, up to the
  // comma and in either case.
  const threeDaysAgo = daysAgo(3).toLocaleDateString("en-US", { weekday: "long" });
  // The wheel acts on what lies under the pointer, so it has to be over the list first.
  await page.mouse.move(200, 400);
  // Repeats scroll and check together: each round moves 1500 pixels and allows 200 ms for the
  // heading, since older days may still have to load.
  await expect(async () => {
    await page.mouse.wheel(0, 1500);
    await expect(page.getByText(new RegExp(`^${threeDaysAgo},`, "i"))).toBeVisible({ timeout: 200 });
  }).toPass();

  await goBackTo(page, daysAgo(2));
  await press(page, "Filter");
  await page.getByRole("checkbox", { name: "Driveway" }).click();
  await page.getByRole("checkbox", { name: "Motion" }).click();
  // The count in the label is that of the two boxes ticked above, one for a device and one for a
  // kind of event.
  await press(page, "Apply filters (2)");
  await expect(page.getByRole("button", { name: "Filter, 2" })).toBeVisible();
  await expect(rows(page).first()).toContainText("Driveway");
  // The text of a row runs together without a space between event and device, hence
  // "detectedDriveway".
  for (const text of await firstTexts(page, 8)) expect(text).toMatch(/detectedDriveway/);

  await rows(page).first().click();
  const video = page.locator("video");
  // A playback time beyond one second shows that the clip really runs; a visible player alone
  // wouldn't. The long timeout leaves room for loading.
  await expect
    .poll(() => video.evaluate((element: HTMLVideoElement) => element.currentTime), { timeout: 60_000 })
    .toBeGreaterThan(1);
  // Left without await on purpose: the listener must be in place before the press, or a quick
  // download would be missed.
  const file = page.waitForEvent("download");
  await press(page, "Download");
  expect((await file).suggestedFilename()).toMatch(/^motion_Driveway_.*\.mp4$/);
  await pressGrave(page, "OK");
  expect(complaints).toEqual([]);
});

test("a typed day that the history doesn't have is refused, and the dialog stays", async ({ page }) => {
  await press(page, "Choose a day");
  const field = page.locator("input").and(page.getByLabel("Choose a day"));
  // The Swedish locale writes dates as year-month-day, the form that a date input accepts.
  await field.fill(daysAgo(400).toLocaleDateString("sv"));
  await pressGrave(page, "Confirm");
  // Focus in the field shows both that the dialog is still open and that the user can correct the
  // day at once.
  await expect(field).toBeFocused();
  await field.fill(daysAgo(2).toLocaleDateString("sv"));
  await pressGrave(page, "Confirm");
  await expect(field).toBeHidden();
  await expect(day(page)).toContainText(String(daysAgo(2).getDate()));
});

test("what is deleted can be taken back for a while, and stays away afterwards", async ({ page }) => {
  const yesterday = daysAgo(1);
  await goBackTo(page, yesterday);
  // Seven texts, because five rows are deleted further on and the two behind them must move up:
  // slice(5) leaves indexes 5 and 6.
  const before = await firstTexts(page, 7);
  // Swipes the first row 230 pixels to the left, which deletes it without a question. The second
  // row then stands first until Undo brings the first one back.
  await dragWithFinger(page, await centreOf(rows(page).first()), -230);
  await expect(message(page)).toBeVisible();
  expect(await firstTexts(page, 1)).toEqual([before[1]]);
  await pressGrave(page, "Undo");
  await expect.poll(() => firstTexts(page, 1)).toEqual([before[0]]);

  await press(page, "Edit");
  for (let row = 0; row < 5; row += 1) await rows(page).nth(row).click();
  await expect(page.getByText("5 selected", { exact: false })).toBeVisible();
  await pressGrave(page, "Delete");
  await pressGrave(page.getByRole("alertdialog"), "Delete");
  await expect.poll(() => firstTexts(page, 2)).toEqual(before.slice(5));
  // It is a promise, wherever the user goes meanwhile.
  await page.getByRole("tab", { name: "Devices" }).click();
  // Waits until the deletion is in the stored state of the demo cloud. A reload before that would
  // bring the rows back and say nothing about whether it lasts.
  await page.waitForFunction(() => localStorage.getItem("demoCloud")?.includes("deletedActivities"));

  await page.reload();
  await expectHome(page);
  await openHistory(page);
  await goBackTo(page, yesterday);
  expect(await firstTexts(page, 2)).toEqual(before.slice(5));
});

test("a ring shows at once, and its notification leads to what the door's camera saw", async ({ page }) => {
  await page.evaluate(() => demoCloud.ring("Front door"));
  await expect(rows(page).first()).toContainText("Unanswered doorbellFront door");
  // Moves the page's clock two minutes ahead, so that the ring is no longer fresh when its
  // notification is opened. The old function is kept in a constant, as the new one would otherwise
  // call itself without end.
  await page.evaluate(() => {
    const now = Date.now;
    Date.now = () => now() + 120_000;
  });
  await readAndPress(page.getByText("Someone is at the door"));
  await expect(page.locator("video")).toBeVisible({ timeout: 60_000 });
  await expect(page.getByTestId("activityVideoView")).toContainText("Unanswered doorbell");
});
