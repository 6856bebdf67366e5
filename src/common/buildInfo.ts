/** True in development builds. */
export function isDevBuild(): boolean {
  return __DEV__;
}

/**
 * Settings fixed when the app is built, from environment variables or a `.env` file. The bundler puts the values in
 * place of the expressions, so each variable is spelt out. An unset one is the empty text.
 */
export const buildSettings = {
  /** The cloud environment to use unless the user picked another. */
  defaultEnvironment: process.env.EXPO_PUBLIC_DEFAULT_ENVIRONMENT ?? "",
  /** Credentials for the cloud's app configuration: JSON, brand -> environment group -> token. */
  configurationTokens: process.env.EXPO_PUBLIC_CONFIGURATION_TOKENS ?? "",
  clevertapAccountId: process.env.EXPO_PUBLIC_CLEVERTAP_ACCOUNT_ID ?? "",
  clevertapToken: process.env.EXPO_PUBLIC_CLEVERTAP_TOKEN ?? "",
  /** The address of the project that hears of errors and timings. Builds without one lack the service's code. */
  errorMonitoringDsn: process.env.EXPO_PUBLIC_ERROR_MONITORING_DSN ?? "",
  /** Its hosts "socket" and "api" belong together: the phone's streaming connection is made known at the second. */
  cloudDomain: process.env.EXPO_PUBLIC_CLOUD_DOMAIN ?? "",
  /** How devices in the home network are spoken to: JSON, see `src/live-video/command/protocol.ts`. */
  commandProtocol: process.env.EXPO_PUBLIC_COMMAND_PROTOCOL ?? "",
  /** The shop that opens where the cloud names none. */
  defaultShopUrl: process.env.EXPO_PUBLIC_DEFAULT_SHOP_URL || "https://shop.halvo.example",
  /** The storage with pictures of products that no record of the cloud names. */
  devicePicturesUrl: process.env.EXPO_PUBLIC_DEVICE_PICTURES_URL ?? "",
  figmaBridgeUrl: process.env.EXPO_PUBLIC_FIGMA_BRIDGE_URL ?? "",
  /** "true" lists the developer's page for sync to music. */
  debugSyncToMusic: process.env.EXPO_PUBLIC_DEBUG_SYNC_TO_MUSIC ?? "",
  /** Any text hides the subscribe button on iOS. */
  iosHideSubscribe: process.env.EXPO_PUBLIC_IOS_HIDE_SUBSCRIBE ?? "",
  /** "true" lets a phone build run on the demo cloud when the cloud's native module is missing. */
  demoCloud: process.env.EXPO_PUBLIC_DEMO_CLOUD ?? "",
  /** "true" offers the controls of the demo cloud (refuse a call, press a device's button) outside development. */
  testControls: process.env.EXPO_PUBLIC_TEST_CONTROLS ?? "",
};
