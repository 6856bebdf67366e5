import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { home } from "./en/home";
import { start } from "./en/start";

const SOURCES = join(__dirname, "../..");

/** What a user sees only after the sign-in, when all texts have arrived. */
const LATER = /permissions|TwoStep|ContactPhone|locationStore|test/;

/** The groups of texts, such as "login", that the code of a folder asks for. */
function groupsIn(folder: string): Set<string> {
  const files = readdirSync(join(SOURCES, folder), { recursive: true, encoding: "utf8" });
  const code = files
    .filter((file) => /\.tsx?$/.test(file) && !LATER.test(file))
    .map((file) => readFileSync(join(SOURCES, folder, file), "utf8"));
  const keys = code.join("\n").matchAll(/(?:[tT]x|translate\(|: )[=]?\{?["`]([a-zA-Z]+)\.[a-zA-Z]+/g);
  return new Set(Array.from(keys, ([, group]) => group));
}

it.each([
  { folder: "auth", texts: start },
  { folder: "dashboard", texts: home },
])("has the texts of $folder there when its first screen shows", ({ folder, texts }) => {
  const groups = groupsIn(folder);
  expect(groups.size).toBeGreaterThan(2);
  expect([...groups].filter((group) => !(group in texts))).toEqual([]);
});
