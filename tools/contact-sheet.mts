// `npm run contact-sheet [text ...]`: photographs the icons whose names contain one of the texts (all without any), a
// page for each family: in the sizes in which they are used, black on white and white on dark, and large under a grid.
// With `-- --blind` the pages show them at their usual size, as sharp as on a phone, in random order and without their
// names, which then stand in names.txt: what somebody who sees them for the first time can't name needs another drawing.
// The pages land in dist/contact-sheet/ or in CONTACT_SHEET_DIR.
import { mkdirSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { parseArgs } from "node:util";
import { chromium } from "@playwright/test";
import { type IconName, icons, toIconName } from "@/content/icons";
import { findChromium } from "./chromium.mjs";

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: { blind: { type: "boolean", default: false } },
});
const folder = process.env.CONTACT_SHEET_DIR ?? "dist/contact-sheet";
const source = new URL("../src/content/icons/", import.meta.url);

interface Page {
  file: string;
  content: string;
}

const isWanted = (name: string) =>
  positionals.length === 0 || positionals.some((text) => name.toLowerCase().includes(text.toLowerCase()));

/** The names that each module draws: its exported tables have them as keys. */
async function families(): Promise<[family: string, names: IconName[]][]> {
  const files = readdirSync(source, { recursive: true, encoding: "utf8" }).filter((file) =>
    /^(?!kit|index|registry|lookup|startIcons|homeIcons)[^.]+\.ts$/.test(file),
  );
  const found = await Promise.all(
    files.sort().map(async (file): Promise<[string, IconName[]]> => {
      const exported: unknown[] = Object.values(await import(new URL(file, source).href));
      const names = exported.flatMap((value) =>
        Object.keys(value ?? {}).flatMap((key) => toIconName(key) ?? []),
      );
      return [file.replace(/\.ts$/, ""), names.filter(isWanted)];
    }),
  );
  return found.filter(([, names]) => names.length > 0);
}

const ON_LIGHT = { color: "#1c1b1f", accent: "#ff640a" };
const ON_DARK = { color: "#f4f0ee", accent: "#ff640a" };
const LARGE = 200;

const inSizes = (name: IconName, colors: typeof ON_LIGHT) =>
  [24, 32, 64].map((size) => icons[name]({ width: size, height: size, ...colors })).join("");

function figure(name: IconName): string {
  const large = icons[name]({ width: LARGE, height: LARGE, ...ON_LIGHT });
  const [width, height] = (/viewBox="0 0 (\S+) (\S+)"/.exec(large) ?? []).slice(1).map(Number);
  const unit = LARGE / Math.max(width, height);
  const step = unit * (width <= 32 ? 2 : 8);
  return `<figure><div class="large" style="background-size:${step}px ${step}px">${large}</div>
    <div class="row">${inSizes(name, ON_LIGHT)}</div><div class="row dark">${inSizes(name, ON_DARK)}</div>
    <figcaption>${name}</figcaption></figure>`;
}

const familyPages = async (): Promise<Page[]> =>
  (await families()).map(([family, names]) => ({
    file: `${family.replace("/", "-")}.png`,
    content: `<h1>${family}</h1>${names.map(figure).join("")}`,
  }));

function blindPages(): Page[] {
  const names = Object.keys(icons)
    .flatMap((name) => toIconName(name) ?? [])
    .filter(isWanted)
    .map((name) => ({ name, place: Math.random() }))
    .sort((a, b) => a.place - b.place)
    .map(({ name }) => name);
  writeFileSync(join(folder, "names.txt"), names.map((name, index) => `${index + 1} ${name}\n`).join(""));
  const perPage = 100;
  return Array.from({ length: Math.ceil(names.length / perPage) }, (_, page) => ({
    file: `${String(page + 1).padStart(2, "0")}.png`,
    content: `<ol start="${page * perPage + 1}">${names
      .slice(page * perPage, (page + 1) * perPage)
      .map((name) => `<li>${icons[name]({ width: 24, height: 24, ...ON_LIGHT })}</li>`)
      .join("")}</ol>`,
  }));
}

const STYLE = `body{margin:12px;font:12px system-ui;background:#fff;display:grid;grid-template-columns:repeat(6,202px);gap:14px}
body:has(ol){display:block}ol{display:grid;grid-template-columns:repeat(10,24px);gap:20px 40px}
h1{grid-column:1/-1;margin:0}figure{margin:0}figcaption{overflow-wrap:anywhere}
.row{display:flex;align-items:center;gap:10px;padding:6px}.dark{background:#1c1b1f}
.large{width:${LARGE}px;height:${LARGE}px;border:1px solid #ddd;background-image:linear-gradient(#e8e8ff 1px,transparent 1px),linear-gradient(90deg,#e8e8ff 1px,transparent 1px)}`;

rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });
const pages = options.blind ? blindPages() : await familyPages();
const browser = await chromium.launch({ executablePath: await findChromium() });
const tab = await browser.newPage({
  viewport: { width: options.blind ? 680 : 1310, height: 200 },
  deviceScaleFactor: options.blind ? 3 : 1,
});
for (const { file, content } of pages) {
  await tab.setContent(`<style>${STYLE}</style>${content}`);
  await tab.screenshot({ path: join(folder, file), fullPage: true });
  console.log(join(folder, file));
}
await browser.close();
