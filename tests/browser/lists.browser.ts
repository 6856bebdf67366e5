/*
 * Tries the swipe rows of a list in the gallery, a separate page that is built once and then
 * served afresh to each test. The same scenario runs with the mouse and with a finger, and a last
 * test uses the keyboard. Results are read in two places: the sideways shift of a row's label, and
 * the log in which the screen writes down what was done.
 */
import { expect, type Page, test } from "@playwright/test";
import { addressOf, buildGallery, serveGallery } from "../../tools/gallery/build";

const built = "dist/gallery-lists";

// One worker, so that the gallery is built once.
test.describe.configure({ mode: "default" });
test.beforeAll(() => {
  // Called inside the hook, this gives the build up to two minutes.
  test.setTimeout(120_000);
  buildGallery(built);
});
test.beforeEach(async ({ context, page }) => {
  await serveGallery(context, built);
  await page.goto(addressOf("list swipe screen"));
});

const row = (page: Page, name: string) => page.getByText(name, { exact: true });
const log = (page: Page) => page.getByTestId("log");

/**
 * Only the height comes from the label. The x stays at 195, since the label moves sideways with an
 * open row.
 */
async function centreOf(page: Page, name: string): Promise<{ x: number; y: number }> {
  const box = await row(page, name).boundingBox();
  if (!box) throw new Error(`${name} is not there`);
  return { x: 195, y: box.y + box.height / 2 };
}

async function dragWithMouse(page: Page, name: string, by: number) {
  const { x, y } = await centreOf(page, name);
  await page.mouse.move(x, y);
  await page.mouse.down();
  // Ten steps give the row moves in between, as a hand would, instead of one jump.
  await page.mouse.move(x + by, y, { steps: 10 });
  await page.mouse.up();
}

/**
 * Playwright has no call for dragging a finger, so raw touch events go through the DevTools
 * protocol, which needs Chromium. `part` is the share of the way covered: with `dy` -200 the moves
 * land at -50, -100, -150 and -200. A touch ends with an empty list of points.
 */
async function dragWithFinger(page: Page, name: string, dx: number, dy = 0) {
  const { x, y } = await centreOf(page, name);
  const session = await page.context().newCDPSession(page);
  const touch = (type: "touchStart" | "touchMove" | "touchEnd", part = 0) =>
    session.send("Input.dispatchTouchEvent", {
      type,
      touchPoints: type === "touchEnd" ? [] : [{ x: x + dx * part, y: y + dy * part }],
    });
  await touch("touchStart");
  for (const part of [0.25, 0.5, 0.75, 1]) await touch("touchMove", part);
  await touch("touchEnd");
}

for (const [tool, drag] of [
  ["the mouse", dragWithMouse],
  ["a finger", dragWithFinger],
] as const) {
  test(`a row opens under ${tool}, acts and closes, and the page scrolls again`, async ({ page }) => {
    const rest = (await row(page, "Row 1").boundingBox())?.x ?? 0;
    // Measured against the closed row: positive when it is shifted to the right, negative to the
    // left.
    const offset = async () => ((await row(page, "Row 1").boundingBox())?.x ?? 0) - rest;

    await drag(page, "Row 1", 100);
    // A drag of 100 settles at 60, and further down one of -190 at -60, so a row stops at a fixed
    // width however far it is pulled.
    await expect.poll(offset).toBe(60);
    // Letting go after a drag must not count as a press on the row.
    await expect(log(page)).toHaveText("Nothing yet");
    await page.getByTestId("Row 1_swipeToShare_button").click();
    await expect.poll(offset).toBe(0);
    await expect(log(page)).toHaveText("shared Row 1");

    await drag(page, "Row 1", -190);
    await expect.poll(offset).toBe(-60);
    // From -60 this would leave the row at -20, but it must close fully.
    await drag(page, "Row 1", 40);
    await expect.poll(offset).toBe(0);
    await row(page, "Row 2").click();
    await expect(log(page)).toHaveText("shared Row 1, opened Row 2");

    // A finger is used in both versions: moving up across a row has to scroll the list instead of
    // being held by the swipe.
    await dragWithFinger(page, "Row 5", 0, -200);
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
  // The action lies out of sight while the row is closed, so focus alone is not enough: it has to
  // slide into view.
  await expect(action).toBeInViewport();
  await page.keyboard.press("Enter");
  await expect(log(page)).toHaveText("opened Row 1, deleted Row 1");
});
