/*
 * Describes the app and its phone by fixed values, of which the platform entry, the height of the
 * status bar and the system version depend on the system.
 */
import { lacking, type NativePackage } from "./types";

export const constants: NativePackage = ({ isIos }) => ({
  expoModules: {
    ExponentConstants: {
      ...lacking("appOwnership", "name"),
      deviceName: "Phone",
      executionEnvironment: "bare",
      manifest: { extra: {}, name: "Halvo", slug: "halvo" },
      platform: isIos ? { ios: { buildNumber: "1" } } : { android: {} },
      sessionId: "session",
      statusBarHeight: isIos ? 47 : 24,
      systemFonts: [],
      systemVersion: isIos ? undefined : 36,
    },
  },
});
