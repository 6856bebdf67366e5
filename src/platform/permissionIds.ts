/*
 * Gives the app one set of names for permissions and picks the running system's identifiers once,
 * when the module loads. The entries that begin with ANDROID_ keep their Android identifier on iOS
 * too, where checkPermission answers "unavailable" for them.
 */
import { Platform } from "react-native";
import type { PermissionId } from "./permissions";

/**
 * Whatever isn't iOS gets Android's names, browsers included, since permissions.web.ts looks them
 * up by these.
 */
const isIOS = Platform.OS === "ios";

/** What the app asks the user for, under the names of the running system. */
export const Permissions = {
  LOCATION: isIOS ? "ios.permission.LOCATION_WHEN_IN_USE" : "android.permission.ACCESS_FINE_LOCATION",
  CAMERA: isIOS ? "ios.permission.CAMERA" : "android.permission.CAMERA",
  PHOTO: isIOS ? "ios.permission.PHOTO_LIBRARY" : "android.permission.WRITE_EXTERNAL_STORAGE",
  ANDROID_READ_MEDIA_VIDEO: "android.permission.READ_MEDIA_VIDEO",
  ANDROID_READ_MEDIA_IMAGES: "android.permission.READ_MEDIA_IMAGES",
  MICROPHONE: isIOS ? "ios.permission.MICROPHONE" : "android.permission.RECORD_AUDIO",
  BLUETOOTH: isIOS ? "ios.permission.BLUETOOTH" : "android.permission.BLUETOOTH_SCAN",
  ANDROID_BLUETOOTH_CONNECT: "android.permission.BLUETOOTH_CONNECT",
} as const satisfies Record<string, PermissionId>;
