import * as Application from "expo-application";
import * as Device from "expo-device";
import { Platform } from "react-native";

export const getAppVersion = (): string => Application.nativeApplicationVersion ?? "";

/** Tells apart the builds of one version. */
export const getBuildNumber = (): string => Application.nativeBuildVersion ?? "";

/** The operating system as the cloud knows it; a browser counts as an Android phone. */
export const operatingSystem: "android" | "ios" = Platform.OS === "ios" ? "ios" : "android";

export const operatingSystemVersion = Device.osVersion ?? "";

export const isTablet = Device.deviceType === Device.DeviceType.TABLET;

export async function isEmulator(): Promise<boolean> {
  return !Device.isDevice;
}
