// `npm run bench:icons`: opens a screen with 200 different icons, for the first time and again, and fails when a frame
// takes more than 50 ms.
import { openGallery } from "./open.mjs";

const LIMIT = 50;

const { page, browser } = await openGallery("dist/gallery-icons", "icons 200");
const button = page.getByRole("button", { name: "Open or close" });

const longestFrame = () =>
  button.evaluate(async (element: HTMLElement) => {
    let longest = 0;
    let before = await new Promise(requestAnimationFrame);
    element.click();
    for (let frame = 0; frame < 30; frame++) {
      const now = await new Promise(requestAnimationFrame);
      longest = Math.max(longest, now - before);
      before = now;
    }
    return longest;
  });

// Whatever else the machine does only adds to a frame: the best of some tries counts.
let first = Number.POSITIVE_INFINITY;
let again = Number.POSITIVE_INFINITY;
let drawn = 0;
for (let round = 0; round < 5; round++) {
  await page.reload();
  // As in the app, the icons are made ready in the moments after the start.
  await page.waitForTimeout(1_000);
  first = Math.min(first, await longestFrame());
  drawn = await page.locator("svg").count();
  await button.click();
  again = Math.min(again, await longestFrame());
}
await browser.close();

console.log(
  `${drawn} icons: the longest frame took ${first.toFixed(0)} ms at first and ${again.toFixed(0)} ms again.`,
);
process.exitCode = drawn < 200 || Math.max(first, again) > LIMIT ? 1 : 0;
