// Writes the Android and the iOS project, with and without the Firebase project's files, and tells what a build, a store
// or a user would stumble over.
import { execFile } from "node:child_process";
import { cp, mkdir, mkdtemp, readdir, readFile, rm, symlink, writeFile } from "node:fs/promises";
import { tmpdir } from "node:os";
import { basename, join, resolve } from "node:path";
import { promisify } from "node:util";
import { offline } from "./steps.mjs";

/**
 * For each of these, the iOS project has to hold a translation of the system's questions.
 */
const LANGUAGES = ["en", "es", "fr"];
/**
 * The scheme below is this id turned around, so change both together. One run passes the id as a
 * setting, the other gets the scheme from the Firebase plist, and both have to end up with the
 * same URL scheme.
 */
const GOOGLE_CLIENT = "123-abc.apps.googleusercontent.com";
const GOOGLE_SCHEME = "com.googleusercontent.apps.123-abc";

/** All that the app may ask of Android. Packages bring more, which `app.config.ts` has to leave out. */
const PERMISSIONS = [
  "ACCESS_COARSE_LOCATION",
  "ACCESS_FINE_LOCATION",
  "ACCESS_NETWORK_STATE",
  "ACCESS_WIFI_STATE",
  "BLUETOOTH",
  "BLUETOOTH_ADMIN",
  "BLUETOOTH_CONNECT",
  "BLUETOOTH_SCAN",
  "CHANGE_WIFI_MULTICAST_STATE",
  "FOREGROUND_SERVICE",
  "FOREGROUND_SERVICE_MEDIA_PLAYBACK",
  "FOREGROUND_SERVICE_MICROPHONE",
  "INTERNET",
  "MODIFY_AUDIO_SETTINGS",
  "POST_NOTIFICATIONS",
  "RECORD_AUDIO",
  "VIBRATE",
  "WAKE_LOCK",
  "WRITE_EXTERNAL_STORAGE",
];

/** A stand-in for what Firebase's console gives away, with as much of it as the tools read. */
const firebaseFiles = {
  "google-services.json": JSON.stringify({ client: [] }),
  "GoogleService-Info.plist": `<plist><dict><key>REVERSED_CLIENT_ID</key><string>${GOOGLE_SCHEME}</string></dict></plist>`,
};

const root = resolve(import.meta.dirname, "..");
const complaints = [];
/**
 * Collects instead of throwing, so one run tells all complaints. Code after a failed expectation
 * still runs and has to cope with what is missing.
 */
const expect = (isSound, complaint) => {
  if (!isSound) complaints.push(complaint);
};
/**
 * Ignores the order but not the count: a text that occurs twice on one side only makes the lists
 * differ.
 */
const sameTexts = (some, others) => JSON.stringify([...some].sort()) === JSON.stringify([...others].sort());
/**
 * A file that can't be read counts as empty text, so the results stay in line with the paths and
 * callers can test for gaps.
 */
const readAll = (files) => Promise.all(files.map((file) => readFile(file, "utf8").catch(() => "")));
const filesIn = async (folder) => (await readdir(folder)).map((name) => join(folder, name));

/** Writes both projects into a folder of their own, so that those of a developer stay. */
async function writeProjects(files, settings) {
  const folder = await mkdtemp(join(tmpdir(), "phone-projects-"));
  await mkdir(join(folder, "tools"));
  for (const part of ["app.config.ts", "assets", "package.json", "tools/services.cjs"])
    await cp(join(root, part), join(folder, part), { recursive: true });
  // Linked, not installed, so the project is built with the very packages of the repository.
  await symlink(join(root, "node_modules"), join(folder, "node_modules"));
  // Has to come before the prebuild, which is to see the Firebase files.
  for (const [name, text] of Object.entries(files)) await writeFile(join(folder, name), text);
  // Later entries win: the settings of a run override both the offline ones and the developer's
  // environment.
  await promisify(execFile)("npx", ["expo", "prebuild", "--no-install"], {
    cwd: folder,
    env: { ...process.env, ...offline, ...settings },
  });
  return folder;
}

/**
 * Reads the tags without an XML parser. A tag for android.permission.INTERNET gives the name
 * INTERNET, not removed and without a last release. A permission from another namespace gets no
 * name, and checkAndroid drops it.
 */
const permissionsOf = (manifest) =>
  [...manifest.matchAll(/<uses-permission(?:-sdk-23)?\s([^>]*)>/g)].map(([, attributes]) => ({
    name: /android:name="android\.permission\.(\w+)"/.exec(attributes)?.[1],
    isRemoved: attributes.includes('tools:node="remove"'),
    lastRelease: /android:maxSdkVersion="(\d+)"/.exec(attributes)?.[1],
  }));

async function checkAndroid(folder, name) {
  const main = join(folder, "android/app/src/main");
  const manifest = await readFile(join(main, "AndroidManifest.xml"), "utf8");
  const own = permissionsOf(manifest);
  // No build runs here, so this imitates its merging of manifests: what the packages ask for is
  // added to what the app asks for.
  const wanted = [...own, ...packageManifests.flatMap(permissionsOf)].map((one) => one.name);
  const removed = own.filter((one) => one.isRemoved).map((one) => one.name);
  // A removal in the app's own manifest beats any request, whichever package it comes from. The
  // two loops below then compare both ways, so PERMISSIONS may list neither too little nor too
  // much.
  const asked = new Set(wanted.filter((one) => one && !removed.includes(one)));
  for (const one of asked) expect(PERMISSIONS.includes(one), `${name}: it asks for ${one}`);
  for (const one of PERMISSIONS) expect(asked.has(one), `${name}: it can't ask for ${one}`);
  const gallery = own.find((one) => one.name === "WRITE_EXTERNAL_STORAGE");
  expect(gallery?.lastRelease === "29", `${name}: the gallery is asked for where it is open to all`);

  for (const kind of ["com.google.firebase.messaging", "expo.modules.notifications"])
    expect(
      manifest.includes(`"${kind}.default_notification_icon" android:resource="@drawable/notification_icon"`),
      `${name}: notifications of ${kind} show a filled square`,
    );
  // A missing file and an empty one both end up with length 0.
  const icon = await readFile(join(main, "res/drawable-xxhdpi/notification_icon.png")).catch(() => "");
  expect(icon.length > 0, `${name}: the notifications' icon is missing`);

  const keepsUpright = /RESTRICTED_RESIZABILITY" android:value="true"/.test(manifest);
  expect(keepsUpright, `${name}: tablets turn pages that stay upright`);

  // Picks quoted names such as "android.settings.WIFI_SETTINGS" out of the app's platform code and
  // wants an action tag for each, so a newly used page is checked without a list to maintain.
  for (const [, page] of platformCode.matchAll(/"(android\.(?:settings|bluetooth)\.[\w.]+)"/g))
    expect(manifest.includes(`<action android:name="${page}"/>`), `${name}: it doesn't find ${page}`);
}

/**
 * Parts of entitlement names, searched for as plain text in the entitlements file.
 */
const PAID = ["aps-environment", "applesignin", "wifi-info"];

async function checkIos(folder, name, { hasFirebase, isPaid }) {
  const [info, podfile, properties, entitlements] = await Promise.all(
    ["Halvo/Info.plist", "Podfile", "Podfile.properties.json", "Halvo/Halvo.entitlements"].map((file) =>
      readFile(join(folder, "ios", file), "utf8"),
    ),
  );
  // Gives the strings of a list in the plist, or none if the key is missing. The list ends at a
  // closing array tag followed by another key or by the end of the plist; an inner array that is
  // followed by the end of its own dict doesn't cut it short.
  const listOf = (key) => {
    const [, rest = ""] = info.split(`<key>${key}</key>`);
    return [...rest.split(/<\/array>\s*(?:<key>|<\/dict>\s*<\/plist>)/)[0].matchAll(/<string>([^<]+)/g)].map(
      ([, text]) => text,
    );
  };
  expect(listOf("CFBundleURLTypes").includes(GOOGLE_SCHEME), `${name}: Google's sign-in ends the app`);
  expect(listOf("UIBackgroundModes").includes("audio"), `${name}: clips stop when the app leaves the screen`);

  for (const one of PAID)
    expect(
      entitlements.includes(one) === isPaid,
      `${name}: "${one}" is for paid accounts, and only for them`,
    );

  const keepsUpright = /<key>UIRequiresFullScreen<\/key>\s*<true\/>/.test(info);
  expect(keepsUpright, `${name}: iPads turn pages that stay upright`);

  const questions = [...info.matchAll(/<key>(NS\w+UsageDescription)<\/key>/g)].map(([, key]) => key);
  // Relies on the layout of the Podfile: a handler stands alone on its line, with two spaces
  // before and a comma after it. Camera, for example, leads to
  // ios/Camera/RNPermissionHandlerCamera.mm.
  const handlers = [...podfile.matchAll(/^ {2}'(\w+)',$/gm)].map(([, handler]) => handler);
  const sources = await readAll(
    handlers.map((handler) =>
      join(modules, `react-native-permissions/ios/${handler}/RNPermissionHandler${handler}.mm`),
    ),
  );
  expect(handlers.length > 0 && sources.every(Boolean), `${name}: permissions can't be asked for`);
  // The handlers' own sources name the usage texts they need. iOS ends an app that asks without
  // one, so each has to be in Info.plist.
  const needed = sources.join().match(/NS\w+UsageDescription/g) ?? [];
  // Releases that knew this one are gone.
  for (const key of needed.filter((one) => one !== "NSBluetoothPeripheralUsageDescription"))
    expect(questions.includes(key), `${name}: asking ends the app, since ${key} is missing`);
  for (const language of LANGUAGES) {
    const [texts] = await readAll([join(folder, `ios/Halvo/Supporting/${language}.lproj/InfoPlist.strings`)]);
    // Empty values and those with a dollar sign don't match, so a placeholder that was never
    // filled in counts as untranslated.
    const translated = [...texts.matchAll(/^(\w+) = "[^"$]+";$/gm)].map(([, key]) => key);
    expect(
      sameTexts(questions, translated),
      `${name}: the system's questions aren't all there in "${language}"`,
    );
  }

  const isStatic = JSON.parse(properties)["ios.useFrameworks"] === "static";
  expect(isStatic === hasFirebase, `${name}: static frameworks are for Firebase, and only for it`);
  const hasSwiftPackages = !podfile.includes("$RNFirebaseDisableSPM = true");
  // Of the four combinations, only static frameworks with the Swift packages still on are refused.
  expect(!isStatic || !hasSwiftPackages, `${name}: Firebase's Swift packages refuse static frameworks`);
}

/**
 * These constants are read by the checks above, so they have to be filled before the calls at the
 * end start.
 */
const modules = join(root, "node_modules");
/**
 * Opens scoped folders one level deeper. The callback is async, so this is a list of promises, and
 * the flattening happens only after they are awaited below.
 */
const packages = (await filesIn(modules)).flatMap(async (folder) =>
  basename(folder).startsWith("@") ? filesIn(folder) : [folder],
);
const packageManifests = await readAll(
  (await Promise.all(packages)).flat().map((folder) => join(folder, "android/src/main/AndroidManifest.xml")),
);
/**
 * Takes the files directly in the folder; a subfolder can't be read as a file and adds nothing.
 */
const platformCode = (await readAll(await filesIn(join(root, "src/platform")))).join("\n");

/** Whether a build notices that the project is an older one. */
const isRefused = (folder, platform, settings) =>
  promisify(execFile)(
    process.execPath,
    ["--eval", `require("./tools/services.cjs").checkProject("${platform}")`],
    { cwd: folder, env: { ...process.env, ...settings } },
  ).then(
    () => false,
    () => true,
  );

/**
 * First both platforms have to accept the fresh project, then refuse it once the Firebase files
 * differ. This changes the folder, so it runs after the other checks.
 */
async function checkNotes(folder, name, settings) {
  for (const platform of ["android", "ios"])
    expect(!(await isRefused(folder, platform, settings)), `${name}: no build accepts it for ${platform}`);
  // The added space changes the file but not its meaning. In the run without Firebase, the files
  // are new altogether.
  for (const [file, text] of Object.entries(firebaseFiles)) await writeFile(join(folder, file), `${text} `);
  for (const platform of ["android", "ios"])
    expect(
      await isRefused(folder, platform, settings),
      `${name}: nobody notices that it lacks the newer Firebase file for ${platform}`,
    );
}

async function check(name, files, settings) {
  const folder = await writeProjects(files, settings);
  try {
    await checkAndroid(folder, `Android ${name}`);
    await checkIos(folder, `iOS ${name}`, {
      hasFirebase: "GoogleService-Info.plist" in files,
      isPaid: !settings.APPLE_FREE_ACCOUNT,
    });
    await checkNotes(folder, name, settings);
  } finally {
    // Also runs when a check throws, for instance because a project file is missing.
    await rm(folder, { recursive: true });
  }
}

/** The app does without one that isn't there. */
async function checkOwnModules(platform) {
  const find = ["expo-modules-autolinking", "resolve", "--platform", platform, "--json"];
  const { stdout } = await promisify(execFile)("npx", find, { cwd: root });
  // Folder names are compared with package names, so a module's folder has to be called like its
  // package.
  const found = JSON.parse(stdout).modules.map(({ packageName }) => packageName);
  for (const name of await readdir(join(root, "modules")))
    expect(found.includes(name), `${platform}: the project doesn't find modules/${name}`);
}

// The checks can run side by side because each writes its projects into a folder of its own.
await Promise.all([
  checkOwnModules("android"),
  checkOwnModules("apple"),
  check("without Firebase", {}, { GOOGLE_IOS_CLIENT_ID: GOOGLE_CLIENT, APPLE_FREE_ACCOUNT: "true" }),
  check("with Firebase", firebaseFiles, { GOOGLE_IOS_CLIENT_ID: "" }),
]);
if (complaints.length > 0) {
  console.error(complaints.join("\n"));
  process.exit(1);
}
