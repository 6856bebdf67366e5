/**
 * Services whose code is part of a build only when the build has their settings: without them neither the bundle nor
 * the phone's project contains it.
 */
const { existsSync } = require("node:fs");
const { resolve } = require("node:path");

const root = resolve(__dirname, "..");
const isThere = (file) => existsSync(resolve(root, file));

/** The files that name the Firebase project, by platform; a platform without one goes without its services. */
const firebaseFiles = Object.fromEntries(
  Object.entries({ android: "./google-services.json", ios: "./GoogleService-Info.plist" }).filter(
    ([, file]) => isThere(file),
  ),
);

const packagesOf = [
  { packages: /^@sentry\//, isUsed: () => Boolean(process.env.EXPO_PUBLIC_ERROR_MONITORING_DSN) },
  { packages: /^@react-native-firebase\//, isUsed: (platform) => platform in firebaseFiles },
];

/** Whether the bundle for this platform goes without the module. */
const isLeftOut = (module, platform) =>
  packagesOf.some(({ packages, isUsed }) => packages.test(module) && !isUsed(platform));

module.exports = { firebaseFiles, isLeftOut };
