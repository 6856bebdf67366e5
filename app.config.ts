import { writeFile } from "node:fs/promises";
import { join } from "node:path";
import type { ExpoConfig } from "expo/config";
import {
  type ConfigPlugin,
  withAndroidManifest,
  withDangerousMod,
  withEntitlementsPlist,
  withPodfileProperties,
} from "expo/config-plugins";
import english from "./assets/system-texts/en.json";
import {
  describeSettings,
  firebaseFiles,
  googleScheme,
  hasPaidAppleAccount,
  NOTE,
} from "./tools/services.cjs";

/** Addresses for other apps: a phone tells whether it can open one only for schemes that are named in advance. */
const linkSchemes = ["https", "mailto", "tel", "market", "itms-apps"];

/** What the app has Android open; it finds only what is named in advance. */
const androidPages = [
  "android.bluetooth.adapter.action.REQUEST_ENABLE",
  "android.settings.BLUETOOTH_SETTINGS",
  "android.settings.LOCATION_SOURCE_SETTINGS",
  "android.settings.WIFI_SETTINGS",
];

/** The last release that wants to be asked before an app adds to the gallery. */
const API_WITH_CLOSED_GALLERY = 29;

/** These change the phone's project so that it doesn't build without the Firebase project's file. */
const firebasePlugins =
  Object.keys(firebaseFiles).length > 0
    ? [
        // Static frameworks and Firebase's Swift packages exclude each other.
        ["@react-native-firebase/app", { ios: { disableSPM: true } }] as [string, object],
        "@react-native-firebase/crashlytics",
      ]
    : [];

const googlePlugins = googleScheme
  ? [["@react-native-google-signin/google-signin", { iosUrlScheme: googleScheme }] as [string, object]]
  : [];

const config: ExpoConfig = {
  name: "Halvo",
  slug: "halvo",
  version: "1.0.0",
  scheme: "quenmorsmart",
  orientation: "default",
  userInterfaceStyle: "automatic",
  icon: "./assets/icon.png",
  platforms: ["android", "ios", "web"],
  android: {
    googleServicesFile: firebaseFiles.android,
    package: "com.halvo.home",
    adaptiveIcon: { foregroundImage: "./assets/adaptive-icon.png", backgroundColor: "#37766f" },
    permissions: [
      "android.permission.ACCESS_COARSE_LOCATION",
      "android.permission.ACCESS_FINE_LOCATION",
      "android.permission.BLUETOOTH_CONNECT",
      "android.permission.BLUETOOTH_SCAN",
      "android.permission.RECORD_AUDIO",
    ],
    // Some packages ask for more than the app uses of them.
    blockedPermissions: [
      "android.permission.ACCESS_NOTIFICATION_POLICY",
      "android.permission.DOWNLOAD_WITHOUT_NOTIFICATION",
      "android.permission.READ_EXTERNAL_STORAGE",
      "android.permission.READ_MEDIA_VISUAL_USER_SELECTED",
      "android.permission.RECEIVE_BOOT_COMPLETED",
      "android.permission.SCHEDULE_EXACT_ALARM",
      "android.permission.SYSTEM_ALERT_WINDOW",
      "android.permission.WRITE_SETTINGS",
    ],
  },
  ios: {
    googleServicesFile: firebaseFiles.ios,
    bundleIdentifier: "com.halvo.home",
    supportsTablet: true,
    // An iPad that may show two apps side by side lets none of them keep the screen upright.
    requireFullScreen: true,
    // For the name of the network that new devices join.
    entitlements: { "com.apple.developer.networking.wifi-info": true },
    infoPlist: {
      ...english.ios,
      LSApplicationQueriesSchemes: [...linkSchemes, "App-Prefs"],
      // Clips play on, and lights follow the music, while another app is in front.
      UIBackgroundModes: ["audio"],
    },
  },
  // What iOS tells the user when the app asks for something. French is there for all regions, as in the app.
  locales: {
    en: "./assets/system-texts/en.json",
    es: "./assets/system-texts/es.json",
    fr: "./assets/system-texts/fr.json",
  },
  extra: { googleScheme, hasPaidAppleAccount },
  web: { bundler: "metro", output: "single" },
  plugins: [
    ...firebasePlugins,
    ...googlePlugins,
    [
      "react-native-permissions",
      {
        iosPermissions: [
          "Bluetooth",
          "LocationWhenInUse",
          "Microphone",
          "Notifications",
          "PhotoLibraryAddOnly",
        ],
      },
    ],
    ["expo-media-library", { granularPermissions: [] }],
    "react-native-ble-plx",
    "react-native-ble-manager",
    [
      "expo-notifications",
      {
        // Android draws it in one colour.
        icon: "./assets/notification-icon.png",
        color: "#37766f",
        // For what names no channel.
        defaultChannel: "default",
        enableBackgroundRemoteNotifications: true,
      },
    ],
    // Lights follow the music, and clips play on, while another app is in front.
    [
      "react-native-notify-kit",
      { android: { foregroundService: { types: ["microphone", "mediaPlayback"] } } },
    ],
    ["expo-secure-store", { faceIDPermission: false }],
    // White in every appearance, as the first screen is.
    ["expo-splash-screen", { image: "./assets/splash.png", imageWidth: 120, backgroundColor: "#ffffff" }],
  ],
};

const withFirebaseLibraries: ConfigPlugin = (project) =>
  withPodfileProperties(project, ({ modResults, ...rest }) => ({
    ...rest,
    modResults: firebaseFiles.ios ? { ...modResults, "ios.useFrameworks": "static" } : modResults,
  }));

/** What Xcode refuses to sign without a paid account. Packages ask for some of it by themselves. */
const PAID = [
  "aps-environment",
  "com.apple.developer.applesignin",
  "com.apple.developer.networking.wifi-info",
];

const withAffordableEntitlements: ConfigPlugin = (project) =>
  withEntitlementsPlist(project, ({ modResults, ...rest }) => ({
    ...rest,
    modResults: Object.fromEntries(
      Object.entries(modResults).filter(([name]) => hasPaidAppleAccount || !PAID.includes(name)),
    ),
  }));

const withNote =
  (platform: "android" | "ios"): ConfigPlugin =>
  (project) =>
    withDangerousMod(project, [
      platform,
      async (changed) => {
        const { platformProjectRoot } = changed.modRequest;
        await writeFile(join(platformProjectRoot, NOTE), describeSettings(platform));
        return changed;
      },
    ]);

const named = (name: string) => [{ $: { "android:name": name } }];

const changes = [withFirebaseLibraries, withAffordableEntitlements, withNote("android"), withNote("ios")];
const complete = changes.reduce((project, change) => change(project), config);

export default withAndroidManifest(complete, (project) => {
  const { manifest } = project.modResults;
  manifest.queries = [
    {
      intent: [
        ...linkSchemes.map((scheme) => ({
          action: named("android.intent.action.VIEW"),
          data: [{ $: { "android:scheme": scheme } }],
        })),
        ...androidPages.map((page) => ({ action: named(page) })),
      ],
    },
  ];
  for (const { $: permission } of manifest["uses-permission"] ?? [])
    if (permission["android:name"] === "android.permission.WRITE_EXTERNAL_STORAGE")
      Object.assign(permission, { "android:maxSdkVersion": String(API_WITH_CLOSED_GALLERY) });
  // Large screens of newer releases turn with the phone otherwise, also where the app wants them upright.
  for (const application of manifest.application ?? [])
    Object.assign(application, {
      property: [
        {
          $: {
            "android:name": "android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY",
            "android:value": "true",
          },
        },
      ],
    });
  return project;
});
