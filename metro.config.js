const { getDefaultConfig } = require("expo/metro-config");

// Leaves unused exports out of release bundles, so that a screen pays for the components it draws, not for all.
process.env.EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH ??= "1";
process.env.EXPO_UNSTABLE_TREE_SHAKING ??= "1";

const config = getDefaultConfig(__dirname);

config.resolver.assetExts.push("woff2");

// Settings of the build are written into the code, so code that was prepared under other settings must not be reused.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_"));
config.cacheVersion = JSON.stringify(settings.sort());

// The app words its own messages, so the validation library's fifty languages stay out of the bundle.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  const isAllLocales = name === "../locales/index.js" && context.originModulePath.includes("/zod/");
  const resolve = resolveRequest ?? context.resolveRequest;
  return resolve(context, isAllLocales ? "../locales/en.js" : name, platform);
};

module.exports = config;
