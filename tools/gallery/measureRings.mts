// `npm run bench:rings`: drags each ring's handle once around, moving it in every frame. Fails when a frame takes more
// than 17 ms, or 50 ms with a processor that is four times slower. It drags several laps and takes each step as it was in
// the calmest one, so that other work on the machine doesn't count.
import type { Page } from "@playwright/test";
import { addressOf } from "./build";
import { openGallery } from "./open.mjs";

/** Pages with a ring that has the test id "ring", and where its handle is, from the ring's centre. */
const rings: readonly [name: string, right: number, down: number][] = [
  ["ring drag: dimmer", -72, 100],
  ["ring drag: colors", -130, 0],
  ["ring drag: temperatures", 0, -130],
  ["ring v2 drag: dimmer", -72, 110],
  ["ring v2 drag: colors", -130, 0],
  ["ring v2 drag: temperature", -130, 0],
];
const limits = [
  { slowdown: 1, limit: 17 },
  { slowdown: 4, limit: 50 },
];
const LAPS = 6;
const STEPS = 90;

/** The milliseconds of each frame of one lap, there and back. */
async function dragAround(page: Page, right: number, down: number): Promise<number[]> {
  const ring = page.getByTestId("ring");
  const box = await ring.boundingBox();
  if (!box) throw new Error("There is no ring");
  const radius = Math.hypot(right, down);
  const start = Math.atan2(down, right);
  const places = Array.from({ length: STEPS + 1 }, (_, step) => {
    const angle = start + Math.sin((step / STEPS) * Math.PI) * 4;
    return {
      clientX: box.x + box.width / 2 + radius * Math.cos(angle),
      clientY: box.y + box.height / 2 + radius * Math.sin(angle),
    };
  });
  return ring.evaluate(async (element, way) => {
    const times: number[] = [];
    let before = await new Promise(requestAnimationFrame);
    for (const [step, place] of way.entries()) {
      const type = step === 0 ? "pointerdown" : step === way.length - 1 ? "pointerup" : "pointermove";
      const target = document.elementFromPoint(place.clientX, place.clientY) ?? element;
      target.dispatchEvent(new PointerEvent(type, { ...place, pointerId: 1, bubbles: true }));
      const now = await new Promise(requestAnimationFrame);
      times.push(now - before);
      before = now;
    }
    return times;
  }, places);
}

const { page, browser } = await openGallery("dist/gallery-rings", "");
const processor = await page.context().newCDPSession(page);
for (const [name, right, down] of rings) {
  await page.goto("about:blank");
  await page.goto(addressOf(name));
  await page.getByTestId("ring").waitFor();
  await page.waitForTimeout(1000);
  const report = await page.getByTestId("report").textContent();
  for (const { slowdown, limit } of limits) {
    await processor.send("Emulation.setCPUThrottlingRate", { rate: slowdown });
    const laps: number[][] = [];
    for (let lap = 0; lap < LAPS; lap += 1) laps.push(await dragAround(page, right, down));
    const calmest = laps[0]?.map((_, step) => Math.min(...laps.map((lap) => lap[step] ?? 0))) ?? [];
    const longest = Math.round(Math.max(...calmest));
    console.log(`${name}, processor ${slowdown} times slower: the longest frame took ${longest} ms.`);
    if (longest > limit) process.exitCode = 1;
  }
  if ((await page.getByTestId("report").textContent()) === report) throw new Error(`${name} was not dragged`);
}
await browser.close();
