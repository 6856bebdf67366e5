// `npm run contact-sheet [text ...]`: photographs every icon whose name contains one of the texts (all without any),
// at the sizes in which it is used and large under a grid. The pages land in dist/contact-sheet/ or in
// CONTACT_SHEET_DIR; with BLIND set they carry no captions.
import { mkdirSync, rmSync } from "node:fs";
import { join } from "node:path";
import { chromium } from "@playwright/test";
import { icons } from "@/content/icons";
import { findChromium } from "./chromium.mjs";

const folder = process.env.CONTACT_SHEET_DIR ?? "dist/contact-sheet";
const perPage = 24;

const wanted = process.argv.slice(2);
const captions = !process.env.BLIND;
const names = Object.entries(icons).filter(
  ([name]) => wanted.length === 0 || wanted.some((text) => name.toLowerCase().includes(text.toLowerCase())),
);

const COLORS = { color: "#1c1b1f", accent: "#ff640a" };
const DARK = { color: "#f4f0ee", accent: "#ff640a" };

function cell([name, draw]: (typeof names)[number]): string {
  const small = (colors: typeof COLORS) =>
    [24, 32, 64].map((size) => draw({ width: size, height: size, ...colors })).join("");
  const large = draw({ width: 200, height: 200, ...COLORS });
  const [, , width, height] = (/viewBox="([^"]+)"/.exec(large)?.[1] ?? "0 0 24 24").split(" ").map(Number);
  const step = width <= 24 ? 2 : 8;
  const grid = `background-size:${(200 * step) / Math.max(width, height)}px ${(200 * step) / Math.max(width, height)}px`;
  return `<figure><div class="large" style="${grid}">${large}</div><div class="row">${small(COLORS)}</div>
    <div class="row dark">${small(DARK)}</div>${captions ? `<figcaption>${name}</figcaption>` : ""}</figure>`;
}

const style = `body{margin:12px;font:12px system-ui;background:#fff;display:grid;grid-template-columns:repeat(6,202px);gap:14px}
figure{margin:0}figcaption{overflow-wrap:anywhere}.row{display:flex;align-items:center;gap:10px;padding:6px}.dark{background:#1c1b1f}
.large{width:200px;height:200px;border:1px solid #ddd;background-image:linear-gradient(#e8e8ff 1px,transparent 1px),linear-gradient(90deg,#e8e8ff 1px,transparent 1px)}`;

rmSync(folder, { recursive: true, force: true });
mkdirSync(folder, { recursive: true });
const browser = await chromium.launch({ executablePath: await findChromium() });
const page = await browser.newPage({ viewport: { width: 1310, height: 800 } });
for (let first = 0; first < names.length; first += perPage) {
  await page.setContent(
    `<style>${style}</style>${names
      .slice(first, first + perPage)
      .map(cell)
      .join("")}`,
  );
  const file = join(folder, `${String(first / perPage + 1).padStart(2, "0")}.png`);
  await page.screenshot({ path: file, fullPage: true });
  console.log(file);
}
await browser.close();
