/*
 * Swipes the rows of a list sideways with mouse and finger, and reaches their actions by keyboard.
 * The list writes what happens into a log that grows with each action, so the tests compare the
 * whole text and notice an action that came unasked.
 */
import { expect, type Page, test } from "@playwright/test";
import { centreOf, dragWithFinger, tools } from "../gestures";
import { addressOf, withGallery } from "./withGallery";

withGallery();

/**
 * Without the exact match, "Row 1" would also find "Row 10" and the log's "shared Row 1".
 */
const row = (page: Page, name: string) => page.getByText(name, { exact: true });
const log = (page: Page) => page.getByTestId("log");

// Hooks run in the order in which they are registered, so the gallery is served before this one
// opens the page.
test.beforeEach(async ({ page }) => {
  await page.goto(addressOf("list swipe screen"));
  await expect(log(page)).toHaveText("Nothing yet");
});

for (const [tool, dragFrom] of tools) {
  test(`a row opens under ${tool}, acts and closes, and the page scrolls again`, async ({ page }) => {
    // Positions are measured against this place at rest: 60 means open to the right, -60 open to
    // the left.
    const rest = (await row(page, "Row 1").boundingBox())?.x ?? 0;
    const offset = async () => ((await row(page, "Row 1").boundingBox())?.x ?? 0) - rest;
    const drag = async (name: string, dx: number) =>
      dragFrom(page, { x: 195, y: (await centreOf(row(page, name))).y }, dx);

    // However far the row is pulled, here 100 and below 190, it settles 60 from its rest.
    await drag("Row 1", 100);
    await expect.poll(offset).toBe(60);
    await expect(log(page)).toHaveText("Nothing yet");
    await page.getByTestId("Row 1_swipeToShare_button").click();
    await expect.poll(offset).toBe(0);
    await expect(log(page)).toHaveText("shared Row 1");

    await drag("Row 1", -190);
    await expect.poll(offset).toBe(-60);
    await drag("Row 1", 40);
    await expect.poll(offset).toBe(0);
    await row(page, "Row 2").click();
    await expect(log(page)).toHaveText("shared Row 1, opened Row 2");

    await dragWithFinger(page, await centreOf(row(page, "Row 5")), 0, -200);
    await expect
      .poll(() => page.getByTestId("scroller").evaluate((view) => view.scrollTop))
      .toBeGreaterThan(50);
  });
}

test("the keyboard opens a row's actions one by one", async ({ page }) => {
  const action = page.getByTestId("Row 1_swipeToDelete_button");
  await page.keyboard.press("Tab");
  await page.keyboard.press("Enter");
  await expect(log(page)).toHaveText("opened Row 1");
  await page.keyboard.press("Tab");
  await page.keyboard.press("Tab");
  await expect(action).toBeFocused();
  await expect(action).toBeInViewport();
  await page.keyboard.press("Enter");
  await expect(log(page)).toHaveText("opened Row 1, deleted Row 1");
});
