// Imports point downwards: a file may import values only from its own layer or a lower one, and from another
// feature only through that feature's index. Type-only imports vanish when compiled, so among the foundations they may
// point anywhere, but nobody knows a feature above his own, not even by its types. And the code that runs before the app
// can draw brings along nothing that draws.
import { readdirSync, readFileSync } from "node:fs";
import { join, posix, sep } from "node:path";
import { fileURLToPath } from "node:url";
import { filesReachedFrom } from "./reached.mjs";

const source = fileURLToPath(new URL("../src", import.meta.url));

/** From low to high. A folder that is listed by itself is no part of the one around it. */
const { foundations, features } = JSON.parse(readFileSync(join(source, "layers.json"), "utf8"));
const layers = [...foundations, ...features, "app"];
const innermostFirst = [...layers].sort((one, other) => other.length - one.length);
const layerOf = (path) => innermostFirst.find((layer) => `${path}/`.startsWith(`${layer}/`));

const files = readdirSync(source, { recursive: true }).filter((file) => /\.tsx?$/.test(file));
const imports =
  /(?:^|\n)\s*(?:import|export)\s+(?!type\b)(?:[^"';]*?\sfrom\s+)?["']([^"']+)["']|\b(?:import|require)\(\s*["']([^"']+)["']\s*\)/g;

const typeImports = /(?:^|\n)\s*(?:import|export)\s+type\s[^"';]*?\sfrom\s+["']@\/([^"']+)["']/g;

const faults = [];
for (const file of files) {
  // The bundler looks for every form of x.ts before any of x.tsx.
  if (file.endsWith(".web.tsx") && files.includes(file.replace(".web.tsx", ".ts")))
    faults.push(`${file}: browsers get the phone's form, unless that ends in ".tsx" too`);
  const path = file.split(sep).join("/");
  const layer = layerOf(path);
  if (!layer) {
    faults.push(`${file}: its folder has no place in src/layers.json yet`);
    continue;
  }
  const text = readFileSync(join(source, file), "utf8");
  for (const [, target] of text.matchAll(typeImports)) {
    const reached = layerOf(target);
    if (!foundations.includes(reached) && layers.indexOf(reached) > layers.indexOf(layer))
      faults.push(`${file}: "@/${target}" lies in a higher layer, whose types it can't know`);
  }
  for (const match of text.matchAll(imports)) {
    const target = match[1] ?? match[2];
    if (target.startsWith(".")) {
      const reached = posix.join(path, "..", target);
      // Beside the sources lie files that are served with the app.
      if (!reached.startsWith("../") && layerOf(reached) !== layer)
        faults.push(`${file}: reach other layers as "@/...", not "${target}"`);
      continue;
    }
    if (!target.startsWith("@/")) continue;
    const reached = layerOf(target.slice(2));
    if (reached === layer) continue;
    if (layers.indexOf(reached) > layers.indexOf(layer))
      faults.push(`${file}: "${target}" lies in a higher layer`);
    else if (features.includes(reached) && target !== `@/${reached}` && layer !== "app")
      faults.push(`${file}: import "@/${reached}", not "${target}"`);
  }
}

const launch = "app/launch.ts";
const askers = filesReachedFrom(launch, source);
for (const file of askers.keys()) {
  if (!file.endsWith(".tsx") && layerOf(file) !== "components") continue;
  const way = [file];
  while (way[0] !== launch) way.unshift(askers.get(way[0]));
  faults.push(`${launch} may bring along nothing that draws: ${way.join(" > ")}`);
  break;
}

if (faults.length > 0) {
  console.error(faults.join("\n"));
  process.exit(1);
}
console.log(`Layers: ${files.length} files in order`);
