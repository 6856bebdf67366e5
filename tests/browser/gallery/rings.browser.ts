import { expect, type Page, test } from "@playwright/test";
import { centreOf, type Point, tools } from "../gestures";
import { addressOf, withGallery } from "./withGallery";

withGallery();

const reports = (page: Page) => page.getByTestId("report");
const pageOffset = (page: Page) => page.getByTestId("page").evaluate(({ scrollTop }) => scrollTop);

/** A place on a ring, from its centre. */
async function onRing(page: Page, right: number, down: number): Promise<Point> {
  const { x, y } = await centreOf(page.getByTestId("ring"));
  return { x: x + right, y: y + down };
}

for (const [tool, drag] of tools) {
  test(`${tool} turns a dimmer by its handle, and the page scrolls again`, async ({ page }) => {
    await page.goto(addressOf("ring drag: dimmer"));
    const from = await onRing(page, -72, 100);
    await drag(page, from, 0, -200);
    await expect(reports(page)).toHaveText("end 40.8");
    // Beside the handle, the ring belongs to the page.
    await drag(page, from, 0, -60);
    await expect(reports(page)).toHaveText("end 40.8");
    if (tool === "a finger") await expect.poll(() => pageOffset(page)).toBeGreaterThan(30);
  });

  test(`${tool} picks a colour and a level on the color wheel`, async ({ page }) => {
    await page.goto(addressOf("ring drag: colors"));
    await drag(page, await onRing(page, 130, 0), 0, 300);
    await expect(reports(page)).toHaveText(/^end #/);
    await drag(page, await onRing(page, 0, 0), 0, 40);
    await expect(reports(page)).toHaveText("level 29");
    expect(await pageOffset(page)).toBe(0);
  });
}
