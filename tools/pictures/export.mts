// `npm run pictures`: draws the app's pictures and animations. Browsers get still pictures as vectors, phones as bitmaps at the density of
// a sharp screen; both as files, so that a picture is loaded when it first shows.
import { execFileSync } from "node:child_process";
import { mkdirSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import sharp from "sharp";
import { type Drawing, type Layer, writeDrawing } from "@/content/illustrations/drawing";
import { drawings } from "@/content/illustrations/registry";
import { products } from "@/content/images/products";
import type { View } from "@/demo-cloud/household/views";
import { animations } from "./animations";
import { atNight, hasWindow, withDarkWindows } from "./atNight";
import { devices } from "./devices";
import { lights } from "./lights";
import { writeClip } from "./motion";
import { passers } from "./passers";
import { appMarks, type Still, stills } from "./stills";
import { views } from "./views";

const folder = "src/content/images";
const DENSITY = 3;
const DEVICE_WIDTH = 240;
/** What stays clear on each side of a product, in parts of its length. */
const AIR = 0.09;

const luminance = (red: number, green: number, blue: number) => 0.3 * red + 0.59 * green + 0.11 * blue;

/** The same drawing without its colours, a little paler. */
const inGrey = (markup: string): string =>
  markup.replace(/#([0-9A-F]{2})([0-9A-F]{2})([0-9A-F]{2})\b/gi, (_color, ...parts: string[]) => {
    const [red, green, blue] = parts.slice(0, 3).map((part) => Number.parseInt(part, 16));
    const level = Math.round(luminance(red, green, blue) * 0.75 + 64).toString(16);
    return `#${level}${level}${level}`;
  });

function markupOf(key: string, still: Still): string {
  if (typeof still === "string") return still;
  const [width, height] = still.grid;
  const shown = still.width ?? width;
  return writeDrawing(key.replace(/\W/g, "_"), still)({ width: shown, height: (shown * height) / width });
}

/** The light that a device gives would end at nothing. */
const withoutLight = (layers: readonly Layer[]): Layer[] =>
  layers.flatMap((layer) => {
    if ("layers" in layer) return { ...layer, layers: withoutLight(layer.layers) };
    return typeof layer.paint === "string" ? layer : [];
  });

const productDrawings: Readonly<Record<string, () => Layer[]>> = {
  ...Object.fromEntries(Object.entries(drawings).map(([name, { device }]) => [name, device])),
  ...devices,
};

/** A product by itself, as large as its square allows: pages and rows have grounds of their own. */
async function drawProduct(name: keyof typeof lights): Promise<{ markup: string; light: string }> {
  const draw = (key: string, layers: readonly Layer[]) =>
    writeDrawing(key, { grid: [240, 240], layers })({ width: DEVICE_WIDTH, height: DEVICE_WIDTH });
  const markup = draw(name, withoutLight(productDrawings[name]()));
  const { info } = await sharp(Buffer.from(markup)).trim().toBuffer({ resolveWithObject: true });
  const side = Math.max(info.width, info.height) * (1 + 2 * AIR);
  const start = (offset = 0, length: number) => Math.round(length / 2 - offset - side / 2);
  const view = [start(info.trimOffsetLeft, info.width), start(info.trimOffsetTop, info.height)];
  const crop = (whole: string) =>
    whole.replace(
      'viewBox="0 0 240 240"',
      `viewBox="${view.join(" ")} ${Math.round(side)} ${Math.round(side)}"`,
    );
  return { markup: crop(markup), light: crop(draw(`${name}_light`, lights[name])) };
}

const productPictures = await Promise.all(
  [...new Set(Object.values(products))].sort().map(async (name) => ({ name, ...(await drawProduct(name)) })),
);
const devicePictures = productPictures.flatMap(({ name, markup }) => [
  [`devices/${name}`, markup],
  [`devices/${name}_grey`, inGrey(markup)],
]);

const pictures = [
  ...Object.entries(stills).map(([key, still]) => [key, markupOf(key, still)]),
  ...devicePictures,
  ...Object.entries(views).flatMap(([key, view]) => {
    const places: [string, Drawing][] = [
      [key, view],
      [`${key}_at_night`, atNight(key.replace("views/", "") as View, view)],
    ];
    if (hasWindow(view)) places.push([`${key}_evening`, withDarkWindows(view)]);
    return places.map(([name, place]) => [name, markupOf(name, place)]);
  }),
  ...Object.entries(passers).map(([key, view]) => [key, markupOf(key, view)]),
];

/** On the way to the sign-in. The others come with the home behind it. */
const isForStart = (key: string) =>
  /^icons\/|^(brand_|app_store|lock_phone|add_email|email_icon|create_account|sign_in_)/.test(key);

const written = new Set<string>();
const fileOf = (name: string): string => {
  const file = join(folder, "files", name);
  mkdirSync(dirname(file), { recursive: true });
  written.add(file);
  return file;
};

mkdirSync("assets", { recursive: true });
for (const [name, clip] of Object.entries(animations))
  writeFileSync(fileOf(`lottie/${name}.json`), JSON.stringify(writeClip(name, clip)));
await Promise.all(
  pictures.map(async ([key, markup]) => {
    writeFileSync(fileOf(`${key}.svg`), markup);
    await sharp(Buffer.from(markup), { density: 72 * DENSITY })
      .png({ palette: true, quality: 90, effort: 10 })
      .toFile(fileOf(`${key}@${DENSITY}x.png`));
  }),
);

for (const [name, mark] of Object.entries(appMarks)) {
  await sharp(Buffer.from(markupOf(name, mark)))
    .png({ palette: true })
    .toFile(`assets/${name}.png`);
}
writeFileSync("public/favicon.svg", markupOf("favicon", appMarks.splash));

// The demo's instruction pages are no part of the app, and have copies. There each device's light flashes over it.
const siteFolder = "public/content-site/pictures";
mkdirSync(siteFolder, { recursive: true });
for (const { name, markup, light } of productPictures) {
  writeFileSync(join(siteFolder, `${name}.svg`), markup);
  writeFileSync(join(siteFolder, `${name}_light.svg`), light);
}

const table = (name: string, keys: readonly string[], ending: string) => `// Written by \`npm run pictures\`.
export const ${name} = {
${keys.map((key) => `  ${/\W/.test(key) ? `"${key}"` : key}: require("./files/${key}.${ending}"),`).join("\n")}
};
`;
const keys = pictures.map(([key]) => key);
const tables = { startStills: keys.filter(isForStart), stills: keys.filter((key) => !isForStart(key)) };
for (const [name, ofTable] of Object.entries(tables)) {
  writeFileSync(join(folder, `${name}.ts`), table(name, ofTable, "png"));
  writeFileSync(join(folder, `${name}.web.ts`), table(name, ofTable, "svg"));
}
const animationTable = (source: (file: string) => string) => `// Written by \`npm run pictures\`.
export const animations = {
${Object.keys(animations)
  .map((name) => `  "lottie/${name}": ${source(`"./files/lottie/${name}.json"`)},`)
  .join("\n")}
};
`;
writeFileSync(
  join(folder, "animations.ts"),
  animationTable((file) => `require(${file})`),
);
writeFileSync(
  join(folder, "animations.web.ts"),
  animationTable((file) => `{ load: () => import(${file}) }`),
);
// Last, so that an app that is being built meanwhile finds every file that it knows.
for (const entry of readdirSync(join(folder, "files"), { recursive: true, withFileTypes: true })) {
  const file = join(entry.parentPath, entry.name);
  if (entry.isFile() && !written.has(file)) rmSync(file);
}
execFileSync("npx", ["biome", "format", "--write", folder], { stdio: "ignore" });
console.log(`${pictures.length} pictures, ${Object.keys(animations).length} animations`);
