// `npm run gallery [text ...]`: photographs the design system's components whose page contains one of the texts (all
// without any), in light and dark, for narrow and wide phones. The pictures land in dist/gallery/. The setting LOCALE
// chooses another language than English.
import { spawnSync } from "node:child_process";
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { extname, join } from "node:path";
import { fileURLToPath } from "node:url";
import { chromium } from "@playwright/test";
import { findChromium } from "../chromium.mjs";

const output = "dist/gallery";
/**
 * The bundle lies inside the output folder, so removing that folder clears old pictures and the
 * old bundle together.
 */
const built = join(output, "built");
/**
 * No server listens here: the route set on each context answers every request from memory or from
 * the disk.
 */
const address = "http://gallery.localhost/";
const shades = ["light", "dark"];
const widths = [320, 430];
const types = { ".js": "text/javascript", ".png": "image/png", ".ttf": "font/ttf", ".otf": "font/otf" };

const wanted = process.argv.slice(2).map((text) => text.toLowerCase());

rmSync(output, { recursive: true, force: true });
mkdirSync(built, { recursive: true });
/**
 * Runs the bundler with the same Node as this script and waits for it. Its normal output is
 * dropped, its errors are shown.
 */
const bundle = spawnSync(
  process.execPath,
  [
    fileURLToPath(import.meta.resolve("expo/bin/cli")),
    "export:embed",
    "--platform=web",
    "--dev=false",
    "--entry-file=tools/gallery/index.tsx",
    `--bundle-output=${join(built, "index.js")}`,
    `--assets-dest=${built}`,
  ],
  { stdio: ["ignore", "ignore", "inherit"], env: { ...process.env, CI: "1", EXPO_OFFLINE: "1" } },
);
// A bundler that was killed has the status null, which ends the run here too.
if (bundle.status !== 0) process.exit(1);

/**
 * The script stands at the end of the body, so the page's elements exist when it runs.
 */
const html = readFileSync("public/index.html", "utf8").replace(
  "</body>",
  '<script src="/index.js"></script></body>',
);
const browser = await chromium.launch({ executablePath: await findChromium() });
let faults = 0;

for (const shade of shades) {
  for (const width of widths) {
    // Shade and locale are fixed when a context is made, hence a new one for each of the four
    // combinations.
    const context = await browser.newContext({
      viewport: { width, height: 800 },
      colorScheme: shade,
      reducedMotion: "reduce",
      hasTouch: true,
      locale: process.env.LOCALE ?? "en-US",
    });
    // "/" gets the HTML, and "/index.js" the file of that name in the built folder.
    await context.route("**/*", (route) => {
      const { pathname } = new URL(route.request().url());
      return pathname === "/"
        ? route.fulfill({ contentType: "text/html", body: html })
        : route.fulfill({ contentType: types[extname(pathname)], path: join(built, pathname) });
    });
    const page = await context.newPage();
    page.on("console", (message) => {
      if (!["error", "warning"].includes(message.type())) return;
      faults += 1;
      console.error(`${page.url()}: ${message.text()}`);
    });
    page.on("pageerror", (error) => {
      faults += 1;
      console.error(`${page.url()}: ${error.stack}`);
    });
    // The first visit names no page and serves to read the list of names that the bundle leaves
    // behind.
    await page.goto(address);
    const names = await page.evaluate(() => globalThis.galleryPages);
    for (const name of names) {
      if (wanted.length > 0 && !wanted.some((text) => name.includes(text))) continue;
      // The addresses differ only behind the "#", which alone would not load the page anew.
      await page.goto("about:blank");
      // A page of cases may have stretched the window before, so the height is set back.
      await page.setViewportSize({ width, height: 800 });
      await page.goto(`${address}#${encodeURIComponent(name)}`);
      await page.waitForTimeout(300);
      // A page of cases is photographed whole; a screen keeps the phone's height.
      const cases = page.getByTestId("gallery_cases");
      if (await cases.count()) {
        const height = await cases.evaluate(({ scrollHeight }) => scrollHeight);
        await page.setViewportSize({ width, height });
      }
      await page.waitForTimeout(100);
      // Each run of other characters becomes one dash: "ring: switch" gives
      // "ring-switch-light-320.png".
      await page.screenshot({ path: join(output, `${name.replaceAll(/\W+/g, "-")}-${shade}-${width}.png`) });
    }
    await context.close();
  }
}
await browser.close();
console.log(`The pictures are in ${output}/.`);
// Faults don't stop the pictures, but they make the command fail at the end.
process.exitCode = faults > 0 ? 1 : 0;
