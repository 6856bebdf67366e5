/** What the app looks for and does without where it isn't there, as in the release builds that we can make. */
export const absent = new Set([
  // Services that are left out without their settings.
  "CleverTapReact",
  "NativeRNFBTurboApp",
  "RNIntegratorModule",
  // Of Expo's tools for developers.
  "EXDevLauncher",
  "ExpoGo",
  "ExpoUpdates",
  "NativeModulesProxy",
  "NativeUnimoduleProxy",
  // Stores on other systems.
  "PlatformLocalStorage",
  "RNC_AsyncSQLiteDBStorage",
  "ExpoTopicSubscriptionModule",
  "FrameRateLogger",
  // With which the framework measures itself.
  "NativePerformanceCxx",
]);
