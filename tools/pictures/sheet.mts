// `npm run picture-sheet [text ...]`: photographs the app's pictures and a few moments of its animations, on light and on
// dark ground. The pages land in dist/picture-sheet/ or in CONTACT_SHEET_DIR; with BLIND set they carry no captions.
import { mkdirSync, rmSync } from "node:fs";
import { readdir, readFile } from "node:fs/promises";
import { join, relative } from "node:path";
import { chromium } from "@playwright/test";
import { findChromium } from "../chromium.mjs";

/**
 * Everything in this folder is deleted before the first page is written, so CONTACT_SHEET_DIR has
 * to name a folder that holds nothing else.
 */
const folder = process.env.CONTACT_SHEET_DIR ?? "dist/picture-sheet";
/**
 * Whatever text BLIND holds counts as set, even "0" or "false".
 */
const captions = !process.env.BLIND;
const wanted = process.argv.slice(2);
const perPage = 24;
const files = "src/content/images/files";

/**
 * A name stays if it contains at least one of the wanted texts, and without texts all stay.
 * Sorting keeps a picture in the same place from run to run, since readdir promises no order.
 */
const names = (await readdir(files, { recursive: true }))
  .filter(
    (name) => name.endsWith(".svg") && (wanted.length === 0 || wanted.some((text) => name.includes(text))),
  )
  .sort();

const style = `body{margin:12px;font:12px system-ui;background:#fff;display:grid;grid-template-columns:repeat(6,1fr);gap:12px}
figure{margin:0;text-align:center}img{width:200px;height:200px;object-fit:contain}.small{width:64px;height:64px}
.dark{background:#1c1b1f;padding:4px 0}figcaption{overflow-wrap:anywhere}`;

rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });
const browser = await chromium.launch({ executablePath: await findChromium() });
const page = await browser.newPage({ viewport: { width: 1310, height: 800 } });
// With 50 names the pages start at 0, 24 and 48 and become 01.png, 02.png and 03.png. A full page
// is four rows of the six columns set in the style.
for (let first = 0; first < names.length; first += perPage) {
  const cells = names.slice(first, first + perPage).map(async (name) => {
    // The picture travels inside the page itself, because markup given to setContent has no folder
    // from which a relative path could load.
    const source = `data:image/svg+xml;base64,${(await readFile(join(files, name))).toString("base64")}`;
    return `<figure><img src="${source}"><div class="dark"><img class="small" src="${source}"></div>${
      captions ? `<figcaption>${relative("", name).replace(".svg", "")}</figcaption>` : ""
    }</figure>`;
  });
  await page.setContent(`<style>${style}</style>${(await Promise.all(cells)).join("")}`);
  const file = join(folder, `${String(first / perPage + 1).padStart(2, "0")}.png`);
  await page.screenshot({ path: file, fullPage: true });
  console.log(file);
}

const MOMENTS = 8;
const clips = (await readdir(join(files, "lottie"), { recursive: true }))
  .filter(
    (name) => name.endsWith(".json") && (wanted.length === 0 || wanted.some((text) => name.includes(text))),
  )
  .sort();
if (names.length + clips.length === 0) console.log(`No picture is called "${wanted.join(" ")}".`);
if (clips.length > 0) {
  await page.setContent(`<style>${style}body{grid-template-columns:repeat(${MOMENTS},1fr)}
    .moment{height:150px;background:#f3e9dc}figcaption{grid-column:1/-1;border-top:1px solid}</style>`);
  // This has to follow setContent, which replaces the document and would take the player with it.
  await page.addScriptTag({ path: "node_modules/lottie-web/build/player/lottie_light.js" });
  for (const name of clips) {
    const clip = JSON.parse(await readFile(join(files, "lottie", name), "utf8"));
    // The callback runs in the browser and sees none of this module's variables, so they go in as
    // arguments. Its `document` is the clip, which is why the page is reached through globalThis.
    await page.evaluate(
      ([caption, document, count]) => {
        globalThis.document.body.insertAdjacentHTML("beforeend", `<figcaption>${caption}</figcaption>`);
        for (let moment = 0; moment < count; moment++) {
          const container = globalThis.document.createElement("div");
          container.className = "moment";
          globalThis.document.body.append(container);
          const player = (globalThis as unknown as { lottie: typeof import("lottie-web").default }).lottie;
          // lottie changes the data it is given while it loads, so each moment gets a fresh copy.
          const animation = player.loadAnimation({
            container,
            renderer: "svg",
            autoplay: false,
            animationData: structuredClone(document),
          });
          // The last moment is the very end: it has to look like the first one.
          animation.goToAndStop((document.op - 0.01) * (moment / (count - 1)), true);
        }
      },
      [captions ? name : "", clip, MOMENTS] as const,
    );
  }
  const file = join(folder, "animations.png");
  await page.screenshot({ path: file, fullPage: true });
  console.log(file);
}
await browser.close();
