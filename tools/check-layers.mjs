// Imports point downwards: a file may import values only from its own layer or a lower one, and from another
// feature only through that feature's index. Type-only imports may point anywhere; they vanish when compiled.
import { readdirSync, readFileSync } from "node:fs";
import { join, relative, sep } from "node:path";
import { fileURLToPath } from "node:url";

const source = fileURLToPath(new URL("../src", import.meta.url));

const foundations = ["platform", "common", "demo-cloud", "core", "content", "components", "devices"];
const layerOf = (folder) => {
  const layer = foundations.indexOf(folder);
  if (layer >= 0) return layer;
  return folder === "app" ? foundations.length + 1 : foundations.length;
};

const files = readdirSync(source, { recursive: true }).filter((file) => /\.tsx?$/.test(file));
const imports =
  /(?:^|\n)\s*(?:import|export)\s+(?!type\b)(?:[^"';]*?\sfrom\s+)?["']([^"']+)["']|\b(?:import|require)\(\s*["']([^"']+)["']\s*\)/g;

const faults = [];
for (const file of files) {
  // The bundler looks for every form of x.ts before any of x.tsx.
  if (file.endsWith(".web.tsx") && files.includes(file.replace(".web.tsx", ".ts")))
    faults.push(`${file}: browsers get the phone's form, unless that ends in ".tsx" too`);
  const folder = file.split(sep)[0];
  const text = readFileSync(join(source, file), "utf8");
  for (const match of text.matchAll(imports)) {
    const target = match[1] ?? match[2];
    if (target.startsWith(".")) {
      const reached = relative(source, join(source, file, "..", target)).split(sep)[0];
      if (reached !== folder) faults.push(`${file}: reach other folders as "@/...", not "${target}"`);
      continue;
    }
    if (!target.startsWith("@/")) continue;
    const [reached, ...rest] = target.slice(2).split("/");
    if (reached === folder) continue;
    if (layerOf(reached) > layerOf(folder)) faults.push(`${file}: "${target}" lies in a higher layer`);
    else if (!foundations.includes(reached) && rest.length > 0 && folder !== "app")
      faults.push(`${file}: import "@/${reached}", not "${target}"`);
  }
}

if (faults.length > 0) {
  console.error(faults.join("\n"));
  process.exit(1);
}
console.log(`Layers: ${files.length} files in order`);
