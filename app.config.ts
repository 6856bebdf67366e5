import type { ExpoConfig } from "expo/config";

const config: ExpoConfig = {
  name: "Halvo",
  slug: "halvo",
  version: "1.0.0",
  scheme: "quenmorsmart",
  orientation: "default",
  userInterfaceStyle: "automatic",
  platforms: ["android", "ios", "web"],
  android: { package: "com.halvo.home" },
  ios: { bundleIdentifier: "com.halvo.home", supportsTablet: true },
  web: { bundler: "metro", output: "single" },
};

export default config;
