import { readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";
import { Texts } from "@/core/texts";
import { home } from "./en/home";
import { signInPages } from "./en/signInPages";
import { start } from "./en/start";

const SOURCES = join(__dirname, "../..");

/** What a user sees only after the sign-in, when all texts have arrived. */
const LATER = /permissions|TwoStep|ContactPhone|locationStore|test/;

const read = (file: string) => readFileSync(join(SOURCES, file), "utf8");

const filesIn = (folder: string) =>
  readdirSync(join(SOURCES, folder), { recursive: true, encoding: "utf8" })
    .filter((file) => /\.tsx?$/.test(file))
    .map((file) => join(folder, file));

/** Screens, with what arrives together with them of their own feature. */
function filesOf(...screens: string[]): string[] {
  const files = new Set(screens);
  for (const file of files)
    for (const [, name = ""] of read(file).matchAll(/ from "(\..+)";/g)) {
      const path = relative(SOURCES, join(SOURCES, dirname(file), name));
      const found = [".ts", ".tsx", "/index.ts"].map((end) => path + end).find((other) => all.has(other));
      if (found) files.add(found);
    }
  return [...files];
}

const all = new Set(filesIn("."));

/** The texts that the files ask for; of a key that they put together, the part that is always the same. */
function keysIn(files: string[]): Set<string> {
  const code = files.filter((file) => !LATER.test(file)).map(read);
  const keys = code.join("\n").matchAll(/(?:[tT]x|translate\(|[:?] )[=]?\{?["`]([a-zA-Z]+\.[\w.]*)(\$?)/g);
  return new Set(Array.from(keys, ([, key, goesOn]) => (goesOn ? key.slice(0, key.lastIndexOf(".")) : key)));
}

it.each([
  { of: "the sign-in", files: filesOf("auth/screens/Login.tsx", "auth/screens/SignIn.tsx"), texts: start },
  { of: "the pages around it", files: filesIn("auth"), texts: { ...start, ...signInPages } },
  { of: "the dashboard", files: filesIn("dashboard"), texts: home },
])("has the texts of $of there when the first of it shows", ({ files, texts }) => {
  const keys = keysIn(files);
  expect(keys.size).toBeGreaterThan(20);
  const known = new Texts("en");
  known.tables.en = texts;
  expect([...keys].filter((key) => known.get(key) === undefined)).toEqual([]);
});
