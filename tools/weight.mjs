// `npm run weight`: builds the web app and tells what its first screens download, and what the heaviest parts of that are.
// `node tools/weight.mjs FOLDER` weighs a build that is there already, without its parts.
import { execFileSync } from "node:child_process";
import { readFileSync } from "node:fs";
import { gzipSync } from "node:zlib";
import { decodedMappings, TraceMap } from "@jridgewell/trace-mapping";
import { offline } from "./steps.mjs";

const [finishedBuild] = process.argv.slice(2);
const BUILD = finishedBuild ?? "dist/weight";
const FILES = `${BUILD}/_expo/static/js/web/`;
/** What a user opens first: signed out, and signed in. Limits in kB, compressed. */
const SCREENS = [
  { name: "Sign-in", start: "SignIn", limit: 380 },
  { name: "Dashboard", start: "features", limit: 500 },
];
const SHOWN_PARTS = 25;

if (!finishedBuild)
  execFileSync("npx", ["expo", "export", "--platform", "web", "--source-maps", "--output-dir", BUILD], {
    env: { ...process.env, ...offline },
    stdio: ["ignore", "ignore", "inherit"],
  });

const read = (file) => readFileSync(FILES + file, "utf8");
const sizeOf = (text) => gzipSync(text).length / 1000;
const show = (size) => size.toFixed(1).padStart(7);

const [, entry] = readFileSync(`${BUILD}/index.html`, "utf8").match(/ src="[^"]*?([^/"]+\.js)"/);

/** The files that are fetched when one of `importers` comes to the `import()` of the module. */
function filesFor(module, importers) {
  const code = importers.map(read).join("");
  const [addresses] = code.match(new RegExp(`[^"]*/${module}-[0-9a-f]+\\.js`)) ?? [];
  if (!addresses) throw new Error(`${importers.join()} don't import ${module}`);
  return addresses.split(" ").map((address) => address.split("/").at(-1));
}

/** What signs the last user in, and what draws. */
const always = [entry, ...filesFor("entry", [entry])];

/** A package, or a folder of ours. */
function partOf(source) {
  const [, inPackage] = source.match(/.*node_modules\/(@[^/]+\/[^/]+|[^/]+)/) ?? [];
  return inPackage ?? source.split("/").slice(0, 4).join("/").replace(/^\//, "");
}

/** The code of each part: the bundler writes every module on a line of its own. */
function addParts(parts, file) {
  const map = new TraceMap(read(`${file}.map`));
  const lines = decodedMappings(map);
  for (const [index, code] of read(file).split("\n").entries()) {
    const mapping = lines[index]?.find((segment) => segment.length > 1);
    const part = mapping ? partOf(map.sources[mapping[1]]) : "other";
    parts.set(part, `${parts.get(part) ?? ""}${code}\n`);
  }
}

function listParts(files) {
  const parts = new Map();
  for (const file of files) addParts(parts, file);
  const heaviest = [...parts].map(([part, code]) => [part, sizeOf(code)]).sort((a, b) => b[1] - a[1]);
  for (const [part, size] of heaviest.slice(0, SHOWN_PARTS)) console.log(`${show(size)}  ${part}`);
}

for (const { name, start, limit } of SCREENS) {
  const files = [...always, ...filesFor(start, always)];
  const total = files.reduce((sum, file) => sum + sizeOf(read(file)), 0);
  console.log(`${name}: ${total.toFixed(0)} kB of ${limit}, in ${files.length} files`);
  if (!finishedBuild) listParts(files);
  if (total <= limit) continue;
  if (finishedBuild) console.log("Too heavy; `npm run weight` lists the parts");
  process.exitCode = 1;
}
