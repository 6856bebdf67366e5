import { expect, test } from "@playwright/test";
import { expectHome, signIn } from "./support";
import { Walker } from "./walker";

const DEVICES = [
  "Driveway",
  "Living room lamp",
  "Kitchen ceiling",
  "Coffee maker",
  "Living room camera",
  "Back door",
];

// `npm run walk` takes longer ways, each of which goes by its number.
const steps = Number(process.env.WALK_STEPS ?? 30);
const seeds = (process.env.WALK_SEEDS ?? "1").split(",").map(Number);

// What chance brings once is for the long ways to find; what stands in everybody's way fails here too.
test.describe.configure({ retries: process.env.WALK_SEEDS ? 0 : 2 });

for (const seed of seeds)
  test(`a hurried user gets through bad weather on way ${seed}`, async ({ page }) => {
    test.setTimeout(120_000 + steps * 4_000);
    await signIn(page);
    await page.evaluate(() => demoCloud.weather({ lost: 0.04, refused: 0.04, slowestMs: 2_000 }));
    const walker = new Walker(page, seed, DEVICES);
    await walker.walk(steps);

    await page.evaluate(() => {
      demoCloud.weather({});
      demoCloud.restoreLiveChannel();
    });
    await walker.goHome();
    await page.waitForTimeout(3_000);
    const shown = await walker.readTiles();
    await page.reload();
    await expectHome(page);
    // Whatever the phone showed as done, the cloud has.
    await expect.poll(() => walker.readTiles()).toEqual(shown);
    expect(walker.complaints.join("\n\n")).toBe("");
  });
