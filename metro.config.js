const { getDefaultConfig } = require("expo/metro-config");

const config = getDefaultConfig(__dirname);

// Settings of the build are written into the code, so code that was prepared under other settings must not be reused.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith("EXPO_PUBLIC_"));
config.cacheVersion = JSON.stringify(settings.sort());

module.exports = config;
