import { expect, test } from "@playwright/test";
import { expectHome, signIn, untilStored, zoneWhereItIs } from "./support";
import { stayInBrowser, Walker } from "./walker";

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
/** So often the phone is held against the cloud: what differs then has come about lately. */
const STEPS_OF_A_STRETCH = 60;

// What chance brings once is for the long ways to find; what stands in everybody's way fails here too.
test.describe.configure({ retries: process.env.WALK_SEEDS ? 0 : 2 });

// From breakfast until the late afternoon, the household does nothing by the clock that would change what the phone showed.
test.use({ timezoneId: zoneWhereItIs(8) });

for (const seed of seeds)
  test(`a hurried user gets through bad weather on way ${seed}`, async ({ page }, testInfo) => {
    test.setTimeout(120_000 + steps * 6_000);
    await stayInBrowser(page);
    await signIn(page);
    // A household has one of the two ways to make rules.
    await page.evaluate((isSimple) => demoCloud.useSimpleRules(isSimple), seed % 2 === 0);
    await untilStored(page, "simpleRulesUXEnabled");
    // It has them from its next start on.
    await page.reload();
    await expectHome(page);
    const walker = new Walker(page, seed, DEVICES, testInfo.outputPath("steps.txt"));

    for (let walked = 0; walked < steps; walked += STEPS_OF_A_STRETCH) {
      await page.evaluate(() =>
        demoCloud.weather({ lost: 0.04, unanswered: 0.04, refused: 0.04, slowestMs: 2_000 }),
      );
      await walker.walk(Math.min(STEPS_OF_A_STRETCH, steps - walked));

      await walker.goHome();
      await page.evaluate(() => {
        demoCloud.weather({});
        demoCloud.restoreLiveChannel();
        // Or else the app would try the channel again when it sees fit.
        dispatchEvent(new Event("online"));
      });
      await page.waitForTimeout(5_000);
      const shown = await walker.readHome();
      await page.reload();
      // Not everybody wants to be signed in by himself.
      await walker.goHome();
      // Whatever the phone showed as done, the cloud has.
      await expect(async () => {
        const { tiles, rows } = await walker.readHome();
        expect(shown.tiles).toMatchObject(tiles);
        // A busy page draws a long list bit by bit: before, some of it may be missing, now it may take a second look.
        expect(shown.rows.filter((row) => !rows.includes(row))).toEqual([]);
      })
        .toPass({ timeout: 150_000 })
        .catch((difference: Error) => walker.complain(difference.message));
      for (const name of await walker.findDoubles()) walker.complain(`made twice: ${name}`);
    }
    expect(walker.complaints.join("\n\n")).toBe("");
  });
