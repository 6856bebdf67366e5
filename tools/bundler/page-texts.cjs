/**
 * Phones have nobody who serves the pages in `public`, so they bring them along: what a module imports from an `.html` is
 * the whole page as one text, with its styles, code and pictures in it.
 */
const { readdirSync, readFileSync } = require("node:fs");
const { dirname, join, resolve } = require("node:path");
const { buildSync } = require("esbuild");

const PUBLIC = resolve(__dirname, "../../public");
const PICTURES = join(PUBLIC, "content-site/pictures");

const readPictures = () =>
  Object.fromEntries(
    readdirSync(PICTURES).map((file) => [
      file.replace(".svg", ""),
      readFileSync(join(PICTURES, file), "utf8"),
    ]),
  );

function bundle(file) {
  const [{ text }] = buildSync({
    entryPoints: [file],
    bundle: true,
    charset: "utf8",
    format: "esm",
    minify: true,
    write: false,
  }).outputFiles;
  // `parts.js` looks there before it asks for a file.
  return text.includes("broughtPictures")
    ? `window.broughtPictures=${JSON.stringify(readPictures())};${text}`
    : text;
}

function readPage(file) {
  const beside = (address) => resolve(dirname(file), address);
  return readFileSync(file, "utf8")
    .replace(
      /<link rel="stylesheet" href="([^"]+)" \/>/g,
      (_, address) => `<style>${readFileSync(beside(address), "utf8")}</style>`,
    )
    .replace(
      /<script type="module" src="([^"]+)">/g,
      (_, address) => `<script type="module">${bundle(beside(address))}`,
    );
}

/** A Babel plugin. */
function importPages({ types }) {
  return {
    visitor: {
      ImportDeclaration(path, { filename }) {
        const { source, specifiers } = path.node;
        if (!source.value.endsWith(".html")) return;
        const text = types.stringLiteral(readPage(resolve(dirname(filename), source.value)));
        path.replaceWith(
          types.variableDeclaration("const", [types.variableDeclarator(specifiers[0].local, text)]),
        );
      },
    },
  };
}

/** For caches: changes with each of the pages. */
const readAllPages = () =>
  readdirSync(PUBLIC, { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map(({ name }) => readPage(join(PUBLIC, name, "index.html")));

module.exports = Object.assign(importPages, { readAllPages, readPage });
