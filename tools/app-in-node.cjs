// Lets node run the app's own modules as a release build for the browser would. For tools: `node -r` this file.
const fs = require("node:fs");
const Module = require("node:module");
const path = require("node:path");
const { transformSync } = require("@babel/core");
const { resolveDirectly } = require("./bundler/direct-imports.cjs");

process.env.NODE_ENV = "production";
process.env.EXPO_OS = "web";
process.env.EXPO_PUBLIC_DEMO_CLOUD = "true";
globalThis.__DEV__ = false;
// A window that nothing happens to, for modules that listen to it from their start on.
globalThis.window = new EventTarget();
// Says where the app lies, and that somebody looks at it.
globalThis.document = Object.assign(new EventTarget(), {
  baseURI: "https://halvo.test/",
  visibilityState: "visible",
});

const root = path.join(__dirname, "..");
const endings = ["web.tsx", "web.ts", "web.js", "tsx", "ts", "js", "json"].map((ending) => `.${ending}`);

const resolveInNode = Module._resolveFilename;
Module._resolveFilename = function resolve(request, parent, ...rest) {
  const wanted = request === "react-native" ? "react-native-web" : resolveDirectly(request, parent?.filename);
  const isFile = wanted.startsWith(".") || path.isAbsolute(wanted);
  const file = wanted.startsWith("@/")
    ? path.join(root, "src", wanted.slice(2))
    : isFile && path.resolve(parent ? path.dirname(parent.filename) : root, wanted);
  const found =
    file &&
    [file, path.join(file, "index")]
      .flatMap((base) => endings.map((ending) => base + ending))
      .find((candidate) => fs.existsSync(candidate));
  return found || resolveInNode.call(this, wanted, parent, ...rest);
};

// Packages for the bundler come as ES modules under names that node reads as CommonJS.
const isForBundler = (code) => /^(import|export) /m.test(code);
const options = {
  cwd: root,
  caller: { name: "metro", bundler: "metro", platform: "web", isDev: false, supportsStaticESM: false },
};

const loadInNode = Module._extensions[".js"];
let compiling = false;
function load(module, filename) {
  // The compiler loads its own plugins while it works.
  const code = compiling ? "" : fs.readFileSync(filename, "utf8");
  if (compiling || (filename.endsWith(".js") && !isForBundler(code))) return loadInNode(module, filename);
  compiling = true;
  const compiled = transformSync(code, { ...options, filename });
  compiling = false;
  return module._compile(compiled.code, filename);
}
for (const ending of [".js", ".ts", ".tsx"]) Module._extensions[ending] = load;
