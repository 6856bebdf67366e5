// `npm run gallery [text ...]`: photographs the design system's components whose page contains one of the texts (all
// without any), in light and dark, for narrow and wide phones. The pictures land in dist/gallery/. The setting LOCALE
// chooses another language than English.
import { mkdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import { chromium } from "@playwright/test";
import { findChromium } from "../chromium.mjs";
import { addressOf, buildGallery, serveGallery } from "./build";

declare const galleryPages: string[];

const output = "dist/gallery";
const built = join(output, "built");
const phoneHeight = 800;

const wanted = process.argv.slice(2).map((text) => text.toLowerCase());
const isWanted = (name: string) => wanted.length === 0 || wanted.some((text) => name.includes(text));

rmSync(output, { recursive: true, force: true });
mkdirSync(output, { recursive: true });
buildGallery(built);
const browser = await chromium.launch({ executablePath: await findChromium() });
let faults = 0;

async function photograph(colorScheme: "light" | "dark", width: number) {
  const context = await browser.newContext({
    viewport: { width, height: phoneHeight },
    colorScheme,
    reducedMotion: "reduce",
    hasTouch: true,
    locale: process.env.LOCALE ?? "en-US",
  });
  await serveGallery(context, built);
  const page = await context.newPage();
  const complain = (text: string) => {
    faults += 1;
    console.error(`${page.url()}: ${text}`);
  };
  page.on("console", (message) => {
    if (["error", "warning"].includes(message.type())) complain(message.text());
  });
  page.on("pageerror", (error) => complain(error.stack ?? error.message));

  await page.goto(addressOf());
  const names = await page.evaluate(() => galleryPages);
  for (const name of names.filter(isWanted)) {
    // The address differs only behind its "#": without this, the page would not load anew.
    await page.goto("about:blank");
    await page.setViewportSize({ width, height: phoneHeight });
    await page.goto(addressOf(name));
    await page.waitForTimeout(300);
    // A page of cases is photographed whole; a screen keeps the phone's height.
    const cases = page.getByTestId("gallery_cases");
    if (await cases.count()) {
      const height = await cases.evaluate(({ scrollHeight }) => scrollHeight);
      await page.setViewportSize({ width, height });
      await page.waitForTimeout(100);
    }
    const file = `${name.replaceAll(/\W+/g, "-")}-${colorScheme}-${width}.png`;
    await page.screenshot({ path: join(output, file) });
  }
  await context.close();
}

await Promise.all(
  (["light", "dark"] as const).flatMap((shade) => [320, 430].map((width) => photograph(shade, width))),
);
await browser.close();
console.log(`The pictures are in ${output}/.`);
process.exitCode = faults > 0 ? 1 : 0;
