// `npm run bench:scroll`: scrolls a list of 1,000 rows from one end to the other, and fails when a frame takes more than
// 50 ms.
import { chromium } from "@playwright/test";
import { findChromium } from "../chromium.mjs";
import { addressOf, buildGallery, serveGallery } from "./build";

const LIMIT = 50;
const built = "dist/gallery-scroll";

buildGallery(built);
const browser = await chromium.launch({ executablePath: await findChromium() });
const context = await browser.newContext({ viewport: { width: 390, height: 844 } });
await serveGallery(context, built);
const page = await context.newPage();
await page.goto(addressOf("list long screen"));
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
