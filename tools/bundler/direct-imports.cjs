/**
 * Features are imported through their `index.ts`, which would tie all that they offer to the first screen that uses any
 * of it. In release builds `import { Button } from "@/components"` leads straight to the file that defines the button,
 * so that every file of the bundle holds only the code it names.
 *
 * As a Babel plugin this module gives each imported name an import of its own, "@/components#Button"; its
 * `resolveDirectly` then finds the file for the bundler. Prepared code stays valid that way when an index changes.
 */
const { existsSync, readFileSync } = require("node:fs");
const { dirname, join, resolve } = require("node:path");

const SOURCES = resolve(__dirname, "../../src");
const MARK = "#";

/** Its index ties the little that works without a navigator to all that draws one. */
const NAVIGATION = "@react-navigation/native";
/** The packages that make it up. */
const NAVIGATION_INDEXES = [NAVIGATION, "@react-navigation/core", "@react-navigation/routers"].map((name) =>
  join(dirname(require.resolve(`${name}/package.json`)), "lib/module/index.js"),
);

const findFile = (path) => [".ts", ".tsx"].map((ending) => path + ending).find((file) => existsSync(file));

function locate(source, importer) {
  if (source.startsWith("@/")) return join(SOURCES, source.slice(2));
  return source.startsWith(".") ? join(dirname(importer), source) : undefined;
}

const origins = new Map();

/** What an index passes on under the same name: name -> path without ending. */
function readIndex(index) {
  const known = origins.get(index);
  if (known) return known;
  const passedOn = new Map();
  for (const [, names, source] of readFileSync(index, "utf8").matchAll(
    /^export \{([^}]*)\} from "([^"]+)";/gm,
  ))
    for (const name of names.split(",")) passedOn.set(name.trim(), locate(source, index));
  origins.set(index, passedOn);
  return passedOn;
}

/** The file that defines `name`, through as many indexes as there are on the way. */
function findOrigin(path, name) {
  const index = findFile(path) ? undefined : findFile(join(path, "index"));
  const origin = index && readIndex(index).get(name);
  return origin ? findOrigin(origin, name) : path;
}

function findNavigationPart(name) {
  const files = NAVIGATION_INDEXES.map((index) => readIndex(index).get(name));
  return files.find(Boolean) ?? NAVIGATION_INDEXES.at(-1);
}

function resolveDirectly(request, importer) {
  const [source, name] = request.split(MARK);
  if (name && source === NAVIGATION) return findNavigationPart(name);
  const path = name && locate(source, importer);
  return path ? findOrigin(path, name) : request;
}

module.exports = ({ types: t }) => ({
  name: "direct-imports",
  visitor: {
    ImportDeclaration(declaration, { filename }) {
      const { importKind, source, specifiers } = declaration.node;
      const isDivided = source.value === NAVIGATION || locate(source.value, filename);
      if (!filename.startsWith(SOURCES) || !isDivided || importKind === "type" || source.value.includes(MARK))
        return;
      if (!specifiers.every((specifier) => t.isImportSpecifier(specifier))) return;
      if (specifiers.length === 0) return;
      declaration.replaceWithMultiple(
        specifiers.map((specifier) =>
          t.importDeclaration([specifier], t.stringLiteral(source.value + MARK + specifier.imported.name)),
        ),
      );
    },
  },
});

module.exports.resolveDirectly = resolveDirectly;
