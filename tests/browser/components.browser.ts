/*
 * Tries single gesture components on pages of a gallery, away from the app itself. The gallery is
 * built once before the tests and served to the context of each, and a test opens the page of one
 * gesture by its title. It then moves the mouse or turns the wheel and reads the outcome from the
 * `reports` element, where the component's callbacks leave their traces. Exact texts there also
 * prove that nothing was reported twice or too early.
 */
import { expect, type Page, test } from "@playwright/test";
import { addressOf, buildGallery, serveGallery } from "../../tools/gallery/build";

const built = "dist/gallery-test";

// One worker, so that the gallery is built once.
test.describe.configure({ mode: "default" });
test.beforeAll(() => {
  // Called inside the hook, this extends the time of the hook, which has to cover the whole build.
  test.setTimeout(120_000);
  buildGallery(built);
});
test.beforeEach(({ context }) => serveGallery(context, built));

const reports = (page: Page) => page.getByTestId("reports");

/**
 * `hold` is the rest between pressing and moving. The 12 steps send moves in between, so that the
 * component sees a path rather than a single jump.
 */
async function drag(page: Page, from: [number, number], by: [number, number], hold = 0) {
  await page.mouse.move(...from);
  await page.mouse.down();
  await page.waitForTimeout(hold);
  await page.mouse.move(from[0] + by[0], from[1] + by[1], { steps: 12 });
  await page.mouse.up();
}

async function centreOf(page: Page, testId: string): Promise<[number, number]> {
  // `boundingBox` gives null for an element that isn't visible. The error then names the test id
  // instead of failing on a property of null.
  const box = await page.getByTestId(testId).boundingBox();
  if (!box) throw new Error(`${testId} is not there`);
  return [box.x + box.width / 2, box.y + box.height / 2];
}

/** Whether the page around a gesture still scrolls. */
async function expectScrollable(page: Page) {
  await page.mouse.move(20, 600);
  await page.mouse.wheel(0, 300);
  // Starts from a page that hasn't been scrolled: with `scrollTop` above 0 already, the check
  // would pass without the wheel having done anything.
  await expect.poll(() => page.getByTestId("page").evaluate(({ scrollTop }) => scrollTop)).toBeGreaterThan(0);
}

test("a wheel settles on a value, reports it once and lets the page scroll again", async ({ page }) => {
  await page.goto(addressOf("gesture: wheel"));
  await expect(reports(page)).toHaveText("3");
  await page.getByRole("slider").hover();
  await page.mouse.wheel(0, 190);
  // Lets the wheel come to rest. A value read earlier might be one it merely passes, and the
  // comparison with the reports would fail.
  await page.waitForTimeout(1000);
  const value = await page.getByTestId("rolled").textContent();
  expect(Number(value)).toBeGreaterThan(3);
  // The reports are the start value and one entry for the whole turn. Had it settled on 6, the
  // text would be "3 6", and "3 6 7" after the arrow key.
  await expect(reports(page)).toHaveText(`3 ${value}`);

  await page.getByRole("slider").press("ArrowDown");
  await expect(reports(page)).toHaveText(`3 ${value} ${Number(value) + 1}`);
  await expectScrollable(page);
});

test("a sheet follows the finger: back up from the upper half, away from the lower", async ({ page }) => {
  await page.goto(addressOf("gesture: sheet"));
  await page.getByText("Open").click();
  const title = page.getByText("A sheet");
  await expect.poll(async () => (await title.boundingBox())?.y).toBeLessThan(230);

  // Pulled down by 120 pixels the sheet must return to its place and report nothing; pulled by 400
  // from the same point it must go.
  await drag(page, [195, 210], [0, 120]);
  await expect.poll(async () => (await title.boundingBox())?.y).toBeLessThan(230);
  await expect(reports(page)).toHaveText("none");

  await drag(page, [195, 210], [0, 400]);
  await expect(title).toBeHidden();
  await expect(reports(page)).toHaveText("dismissed");

  await page.getByText("Open").click();
  await page.keyboard.press("Escape");
  await expect(title).toBeHidden();
  await expect(reports(page)).toHaveText("dismissed closed");
});

test("a tooltip is swiped away, and the page scrolls again", async ({ page }) => {
  await page.goto(addressOf("gesture: tooltip"));
  await page.getByText("Push").click();
  const tooltip = page.getByTestId("TooltipTouchable");
  // The tooltip has to be up before its centre is measured. Both swipes use that one point, so the
  // short one also relies on the tooltip returning to where it was.
  await expect.poll(async () => (await tooltip.boundingBox())?.y).toBeLessThan(780);

  const [x, y] = await centreOf(page, "TooltipTouchable");
  await drag(page, [x, y], [-40, 0]);
  await expect(reports(page)).toHaveText("none");
  await drag(page, [x, y], [-150, 0]);
  await expect(tooltip).toBeHidden();
  await expect(reports(page)).toHaveText("closed");
  await expectScrollable(page);
});

test("a drag starts after a rest, and is no press", async ({ page }) => {
  await page.goto(addressOf("gesture: drag"));
  const centre = await centreOf(page, "dragged");
  // Rests for 250 ms before it moves. The travel shown must equal the way of the mouse, 30 across
  // and 20 down.
  await drag(page, centre, [30, 20], 250);
  await expect(reports(page)).toHaveText("start 50 end");
  await expect(page.getByTestId("travel")).toHaveText("30 20");

  const button = await centreOf(page, "button_text");
  // The way is so short that the mouse may well be released over the button, yet after the rest
  // this must count as a drag. The plain click below shows that the button does react.
  await drag(page, button, [5, 5], 250);
  await expect(reports(page)).not.toContainText("pressed");
  await page.getByText("Press").click();
  await expect(reports(page)).toContainText("pressed");
});

test("a carousel reports the page on which a swipe ends", async ({ page }) => {
  await page.goto(addressOf("gesture: carousel"));
  // Swipes from x = 300 to x = 50. After the second swipe the text must be exactly "2", not "1 2",
  // so here the latest page replaces the one before.
  await drag(page, [300, 60], [-250, 0]);
  await expect(reports(page)).toHaveText("1");
  await drag(page, [300, 60], [-250, 0]);
  await expect(reports(page)).toHaveText("2");
});
