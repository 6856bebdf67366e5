/*
 * Turns the gallery's rings, two generations of them, with mouse, finger and keyboard: dimmers,
 * colour wheels and a temperature ring. Places are given relative to the centre of the ring, and
 * each drag is judged by the report that the page shows at its end. The page's scroll offset tells
 * whether the ring or the page has taken the gesture.
 */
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

/**
 * The same drag from the centre gives a different level in each generation, so the expected text
 * is listed with the name.
 */
const generations = [
  { name: "ring", level: "level 29" },
  { name: "ring v2", level: "level 26" },
];

for (const { name, level } of generations) {
  for (const [tool, drag] of tools) {
    test(`${name}: ${tool} turns a dimmer by its handle, and the page scrolls again`, async ({ page }) => {
      await page.goto(addressOf(`${name} drag: dimmer`));
      // The handle of the dimmer starts at the lower left. Going up by 200 leads from 100 below
      // the centre to 100 above it, on the same side.
      const from = await onRing(page, -72, 100);
      await drag(page, from, 0, -200);
      await expect(reports(page)).toHaveText(/^end 40\.\d$/);
      const report = String(await reports(page).textContent());
      // Beside the handle, the ring belongs to the page.
      await drag(page, from, 0, -60);
      await expect(reports(page)).toHaveText(report);
      // Only a finger scrolls the page by dragging; a mouse drag leaves it where it is. The finger
      // moves 60, and 30 leaves room for what the browser holds back at the start.
      if (tool === "a finger") await expect.poll(() => pageOffset(page)).toBeGreaterThan(30);
    });

    test(`${name}: ${tool} picks a colour and a level on the color wheel`, async ({ page }) => {
      await page.goto(addressOf(`${name} drag: colors`));
      await drag(page, await onRing(page, 130, 0), 0, 300);
      await expect(reports(page)).toHaveText(/^end #/);
      await drag(page, await onRing(page, 0, 0), 0, 40);
      await expect(reports(page)).toHaveText(level);
      // Both drags went down over a page that can scroll, so an offset of 0 shows that the ring
      // kept them to itself.
      expect(await pageOffset(page)).toBe(0);
    });
  }

  test(`${name}: the keyboard sets a level`, async ({ page }) => {
    await page.goto(addressOf(`${name} drag: dimmer`));
    const slider = page.getByRole("slider", { name: "Brightness" });
    await expect(slider).toHaveAttribute("aria-valuetext", "10%");
    await slider.press("ArrowUp");
    // One press of the key adds 5 to the 10 at the start.
    await expect(reports(page)).toHaveText("end 15.0");
    await expect(slider).toHaveAttribute("aria-valuetext", "15%");
  });
}

test("the keyboard adds, changes and removes the colours of a wheel", async ({ page }) => {
  await page.goto(addressOf("ring v2 several colors"));
  const seconds = page.getByRole("slider", { name: "Color 2" });
  await expect(seconds).toHaveCount(1);
  await page.getByRole("button", { name: "Add color" }).press("Enter");
  await expect(seconds).toHaveCount(2);
  await page.keyboard.press("Tab");
  await page.keyboard.press("Tab");
  // Of the two sliders that now match, the new one comes first in the page, and two Tabs from the
  // button lead to it.
  const added = seconds.first();
  await expect(added).toBeFocused();
  await expect(added).toHaveAttribute("aria-valuetext", "Yellow");
  for (const _turn of [1, 2, 3]) await page.keyboard.press("ArrowRight");
  await expect(added).toHaveAttribute("aria-valuetext", "Lime green");
  await page.keyboard.press("Delete");
  await expect(seconds).toHaveCount(1);
});

for (const [tool, drag] of tools) {
  test(`${tool} picks the temperature on which it ends`, async ({ page }) => {
    await page.goto(addressOf("ring v2 drag: temperature"));
    // From the top of the ring to its right side: (0, -130) plus (130, 130) is (130, 0). The next
    // drag crosses to (-130, 0), which lies at the same height and stands for the same
    // temperature.
    await drag(page, await onRing(page, 0, -130), 130, 130);
    await expect(reports(page)).toHaveText("end 4600");
    await drag(page, await onRing(page, 130, 0), -260);
    await expect(reports(page)).toHaveText("end 4600");
    await expect(page.getByRole("slider")).toHaveAttribute("aria-valuetext", "4600 K");
    expect(await pageOffset(page)).toBe(0);
  });
}
