import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { Texts } from "@/core/texts";
import { home } from "./en/home";
import { start } from "./en/start";

const SOURCES = join(__dirname, "../..");

/** What a user sees only after the sign-in, when all texts have arrived. */
const LATER = /permissions|TwoStep|ContactPhone|locationStore|test/;

/** The texts that the code of a folder asks for; of a key that it puts together, the part that is always the same. */
function keysIn(folder: string): Set<string> {
  const files = readdirSync(join(SOURCES, folder), { recursive: true, encoding: "utf8" });
  const code = files
    .filter((file) => /\.tsx?$/.test(file) && !LATER.test(file))
    .map((file) => readFileSync(join(SOURCES, folder, file), "utf8"));
  const keys = code.join("\n").matchAll(/(?:[tT]x|translate\(|[:?] )[=]?\{?["`]([a-zA-Z]+\.[\w.]*)(\$?)/g);
  return new Set(Array.from(keys, ([, key, goesOn]) => (goesOn ? key.slice(0, key.lastIndexOf(".")) : key)));
}

it.each([
  { folder: "auth", texts: start },
  { folder: "dashboard", texts: home },
])("has the texts of $folder there when its first screen shows", ({ folder, texts }) => {
  const keys = keysIn(folder);
  expect(keys.size).toBeGreaterThan(20);
  const known = new Texts("en");
  known.tables.en = texts;
  expect([...keys].filter((key) => known.get(key) === undefined)).toEqual([]);
});
