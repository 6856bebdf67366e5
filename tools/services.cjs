/**
 * Services whose code is part of a build only when the build has their settings: without them neither the bundle nor
 * the phone's project contains it.
 */
const { createHash } = require("node:crypto");
const { existsSync, readFileSync } = require("node:fs");
const { resolve } = require("node:path");

const root = resolve(__dirname, "..");
const isThere = (file) => existsSync(resolve(root, file));

/** The files that name the Firebase project, by platform; a platform without one goes without its services. */
const firebaseFiles = Object.fromEntries(
  Object.entries({ android: "./google-services.json", ios: "./GoogleService-Info.plist" }).filter(
    ([, file]) => isThere(file),
  ),
);

/**
 * The address scheme under which Google finds the way back to the iPhone's app: the client's id, backwards. Undefined in
 * a build that nobody can sign in to with Google.
 */
function findGoogleScheme() {
  const id = process.env.GOOGLE_IOS_CLIENT_ID;
  if (id) return id.split(".").reverse().join(".");
  if (!firebaseFiles.ios) return undefined;
  const file = readFileSync(resolve(root, firebaseFiles.ios), "utf8");
  return /<key>REVERSED_CLIENT_ID<\/key>\s*<string>([^<]+)</.exec(file)?.[1];
}

const googleScheme = findGoogleScheme();

/** Apple gives push notifications, its sign-in and the name of the Wi-Fi only to whoever pays for his account. */
const hasPaidAppleAccount = process.env.APPLE_FREE_ACCOUNT !== "true";

/**
 * A phone's project is written once and then stays, whatever is added here later. So it gets a note of what it was written
 * with, and the bundle refuses to be built for another.
 */
const NOTE = "written-with.txt";

function describeSettings(platform) {
  const file = firebaseFiles[platform];
  const settings = [file && readFileSync(resolve(root, file), "utf8")];
  if (platform === "ios") settings.push(googleScheme, hasPaidAppleAccount);
  return createHash("sha256").update(JSON.stringify(settings)).digest("hex");
}

/** Throws when the phone's project lacks what the build has by now. */
function checkProject(platform) {
  if (platform !== "android" && platform !== "ios") return;
  const folder = resolve(root, platform);
  if (!existsSync(folder)) return;
  const note = resolve(folder, NOTE);
  if (existsSync(note) && readFileSync(note, "utf8") === describeSettings(platform)) return;
  throw new Error(
    `The project in ${platform}/ was written before the Firebase files or the settings changed. ` +
      "Write it anew: npx expo prebuild --clean",
  );
}

const packagesOf = [
  { packages: /^@sentry\//, isUsed: () => Boolean(process.env.EXPO_PUBLIC_ERROR_MONITORING_DSN) },
  { packages: /^@react-native-firebase\//, isUsed: (platform) => platform in firebaseFiles },
];

/** Whether the bundle for this platform goes without the module. */
const isLeftOut = (module, platform) =>
  packagesOf.some(({ packages, isUsed }) => packages.test(module) && !isUsed(platform));

module.exports = {
  checkProject,
  describeSettings,
  firebaseFiles,
  googleScheme,
  hasPaidAppleAccount,
  isLeftOut,
  NOTE,
};
