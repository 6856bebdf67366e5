import Constants from "expo-constants";

export const getAppVersion = (): string => Constants.expoConfig?.version ?? "";

/** A browser always runs the newest one, whatever its number. */
export const getBuildNumber = (): string => "web";

export const operatingSystem: "android" | "ios" = "android";

export const operatingSystemVersion = "";

export const isTablet = false;

export async function isEmulator(): Promise<boolean> {
  return false;
}
