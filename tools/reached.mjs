// What a file brings along: its imports and theirs, without what waits behind an `import()`. An index only hands on, so of
// that no more counts than the names that somebody asks for; the bundler leaves out the rest as well.
import { existsSync, readFileSync } from "node:fs";
import { join, posix } from "node:path";

const statements =
  /(?:^|\n)\s*(import|export)\s+(?!type\b)(?:([^"';]*?)\sfrom\s+)?["'](@\/[^"']+|\.[^"']+)["']/g;
const endings = [".web.ts", ".web.tsx", ".ts", ".tsx", "/index.ts"];

/** Each value of `{ a, b as c, type D }`, as the file there calls it and as this one does. */
const valuesIn = (clause) =>
  (/\{([^}]*)\}/.exec(clause)?.[1] ?? "")
    .split(",")
    .map((entry) => entry.trim())
    .filter((entry) => entry && !entry.startsWith("type "))
    .map((entry) => entry.split(/\s+as\s+/))
    .map(([there, here = there]) => ({ there, here }));

/** The files below `source` that `start` brings along, each with the one that asks for it first. */
export function filesReachedFrom(start, source) {
  const askers = new Map([[start, undefined]]);
  const asked = new Set();

  function reach(file, names, asker) {
    const fresh = names.filter((name) => !asked.has(`${name} of ${file}`));
    for (const name of fresh) asked.add(`${name} of ${file}`);
    if (!askers.has(file)) askers.set(file, asker);
    if (fresh.length > 0) follow(file, fresh);
  }

  function follow(file, names) {
    const own = new Set(names);
    const imports = [];
    for (const [, kind, clause = "", target] of readFileSync(join(source, file), "utf8").matchAll(
      statements,
    )) {
      const path = target.startsWith("@/") ? target.slice(2) : posix.join(file, "..", target);
      const found = endings.map((ending) => path + ending).find((name) => existsSync(join(source, name)));
      if (!found) continue;
      const values = valuesIn(clause);
      if (kind === "import") {
        const rest = clause.replace(/\{[^}]*\}/, "").trim();
        const wanted = [...values.map(({ there }) => there), ...(rest || !clause ? ["default"] : [])];
        imports.push([found, wanted]);
      } else if (clause === "*") imports.push([found, names]);
      else for (const { there, here } of values) if (own.delete(here)) reach(found, [there], file);
    }
    if (own.size > 0) for (const [found, wanted] of imports) reach(found, wanted, file);
  }

  reach(start, ["default"]);
  return askers;
}
