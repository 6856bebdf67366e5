import type { ExpoConfig } from "expo/config";
import { type ConfigPlugin, withAndroidManifest, withPodfileProperties } from "expo/config-plugins";
import { firebaseFiles } from "./tools/services.cjs";

/** What iOS tells the user when the app asks for something; `$(PRODUCT_NAME)` is the app's name. */
const usage = {
  bluetooth: "$(PRODUCT_NAME) finds new devices near you over Bluetooth.",
  camera: "$(PRODUCT_NAME) reads the codes on devices that you add.",
  location: "$(PRODUCT_NAME) sees which Wi-Fi network you are in, to connect new devices to it.",
  localNetwork: "$(PRODUCT_NAME) connects to new devices through their own Wi-Fi.",
  microphone: "$(PRODUCT_NAME) lets you talk through your cameras.",
  photos: "$(PRODUCT_NAME) saves photos and clips of your cameras to your library.",
};

/** Addresses for other apps: a phone tells whether it can open one only for schemes that are named in advance. */
const linkSchemes = ["https", "mailto", "tel", "market", "itms-apps"];

/** These change the phone's project so that it doesn't build without the Firebase project's file. */
const firebasePlugins =
  Object.keys(firebaseFiles).length > 0
    ? ["@react-native-firebase/app", "@react-native-firebase/crashlytics"]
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
      "android.permission.ACCESS_FINE_LOCATION",
      "android.permission.BLUETOOTH_CONNECT",
      "android.permission.BLUETOOTH_SCAN",
      "android.permission.CAMERA",
      "android.permission.RECORD_AUDIO",
    ],
    // Some packages ask for more than the app uses of them.
    blockedPermissions: [
      "android.permission.ACCESS_NOTIFICATION_POLICY",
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
    // For the name of the network that new devices join.
    entitlements: { "com.apple.developer.networking.wifi-info": true },
    infoPlist: {
      LSApplicationQueriesSchemes: [...linkSchemes, "App-Prefs"],
      NSBluetoothAlwaysUsageDescription: usage.bluetooth,
      NSCameraUsageDescription: usage.camera,
      NSLocalNetworkUsageDescription: usage.localNetwork,
      NSLocationWhenInUseUsageDescription: usage.location,
      NSMicrophoneUsageDescription: usage.microphone,
    },
  },
  web: { bundler: "metro", output: "single" },
  plugins: [
    ...firebasePlugins,
    [
      "react-native-permissions",
      {
        iosPermissions: [
          "Bluetooth",
          "Camera",
          "LocationWhenInUse",
          "Microphone",
          "Notifications",
          "PhotoLibrary",
        ],
      },
    ],
    [
      "expo-media-library",
      {
        photosPermission: usage.photos,
        savePhotosPermission: usage.photos,
        granularPermissions: ["photo", "video"],
      },
    ],
    ["react-native-ble-plx", { bluetoothAlwaysPermission: usage.bluetooth }],
    ["react-native-ble-manager", { bluetoothAlwaysPermission: usage.bluetooth }],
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

export default withAndroidManifest(withFirebaseLibraries(config), (project) => {
  const view = [{ $: { "android:name": "android.intent.action.VIEW" } }];
  project.modResults.manifest.queries = linkSchemes.map((scheme) => ({
    intent: [{ action: view, data: [{ $: { "android:scheme": scheme } }] }],
  }));
  return project;
});
