// `npm run bench:scroll`: scrolls a list of 1,000 rows from one end to the other, and fails when a frame takes more than
// 50 ms.
import { openGallery } from "./open.mjs";

const LIMIT = 50;

const { page, browser } = await openGallery("dist/gallery-scroll", "list long screen");
await page.waitForTimeout(1000);

const frames = await page.getByTestId("scroller").evaluate(async (list) => {
  const times: number[] = [];
  let before = await new Promise(requestAnimationFrame);
  while (list.scrollTop < list.scrollHeight - list.clientHeight - 1) {
    list.scrollTop += 60;
    const now = await new Promise(requestAnimationFrame);
    times.push(now - before);
    before = now;
  }
  return times;
});
await browser.close();

const worst = Math.max(...frames);
console.log(`${frames.length} frames, the longest took ${worst.toFixed(0)} ms.`);
process.exitCode = worst > LIMIT ? 1 : 0;
