import Constants from "expo-constants";

export const getAppVersion = (): string => Constants.expoConfig?.version ?? "";

export const operatingSystem: "android" | "ios" = "android";

export const operatingSystemVersion = "";

export const isTablet = false;

export async function isEmulator(): Promise<boolean> {
  return false;
}
