/*
 * Gives the app a fixed identity and version, and the phone's id: from an async function on iOS,
 * as a plain value on Android.
 */
import { lacking, type NativePackage } from "./types";

export const application: NativePackage = ({ isIos }) => ({
  expoModules: {
    ExpoApplication: {
      applicationId: "com.halvo.home",
      applicationName: "Halvo",
      nativeApplicationVersion: "1.0.0",
      nativeBuildVersion: "1",
      ...(isIos
        ? { ...lacking("androidId"), getIosIdForVendorAsync: async () => "this phone" }
        : { androidId: "this phone" }),
    },
  },
});
