import { isEmulator, operatingSystem } from "@/platform/deviceInfo";

const APP_STORE = "itunes.apple.com";

/** Where the phone's own store offers the app. The simulator has no store, but a browser. */
export async function getStoreLink(appId: string): Promise<string> {
  if (operatingSystem === "android") return `market://details?id=${appId}`;
  if (await isEmulator()) return `https://${APP_STORE}/WebObjects/MZStore.woa/wa/viewSoftware?id=${appId}`;
  return `itms-apps://${APP_STORE}/app/id${appId}`;
}
