const { readFileSync } = require("node:fs");
const { getDefaultConfig } = require("expo/metro-config");
const { resolveDirectly } = require("./tools/bundler/direct-imports.cjs");
const { readAllPages } = require("./tools/bundler/page-texts.cjs");
const { isUnusedPart } = require("./tools/bundler/unused-parts.cjs");
const { checkProject, isLeftOut } = require("./tools/services.cjs");

// Leaves unused exports out of release bundles, so that a screen pays for the components it draws, not for all.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= "1";
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= "1";

require("./tools/bundler/split-code.cjs").splitCode();

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push("woff2");
config.transformer.minifierPath = require.resolve("./tools/bundler/minify.cjs");

// Settings of the build and the Babel plugins leave their mark on the code, so code that was prepared under others must
// not be reused. Nor can that of another checkout: it names the minifier's file there, which may be gone.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_"));
const recipes = [
  "babel.config.js",
  "src/core/analytics/events.ts",
  "tools/bundler/direct-imports.cjs",
  "tools/bundler/event-names.cjs",
  "tools/bundler/minify.cjs",
  "tools/bundler/page-texts.cjs",
].map((file) => readFileSync(file, "utf8"));
config.cacheVersion = JSON.stringify([__dirname, settings.sort(), recipes, readAllPages()]);

const checked = new Set();
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  if (!checked.has(platform)) checkProject(platform);
  checked.add(platform);
  const resolve = resolveRequest ?? context.resolveRequest;
  if (isLeftOut(name, platform) || isUnusedPart(name, context, platform)) return { type: "empty" };
  return resolve(context, resolveDirectly(name, context.originModulePath), platform);
};

// In development, the code behind each `import()` would bring along again most of what the app has already.
const { rewriteRequestUrl } = config.server;
config.server.rewriteRequestUrl = (url) => rewriteRequestUrl(url).replace("&lazy=true", "&lazy=false");

module.exports = config;
