import { Linking, Platform } from "react-native";
import { readOwnPage } from "./ownPages";
import { checkPermission } from "./permissions";

/** Opens an address in the app that handles it: a web page, "mailto:", "tel:", a store page. Rejects when none does. */
export async function openURL(url: string): Promise<void> {
  if (readOwnPage(url)) throw new Error("No other app has the pages that came with this one");
  await Linking.openURL(url);
}

export const canOpenURL = async (url: string): Promise<boolean> =>
  !readOwnPage(url) && (await Linking.canOpenURL(url));

export const HAS_SETTINGS_PAGE = true;

/** The app's own page in the system's settings. */
export const openSettings = (): Promise<void> => Linking.openSettings();

const settingsPages = {
  bluetooth: "android.settings.BLUETOOTH_SETTINGS",
  wifi: "android.settings.WIFI_SETTINGS",
  location: "android.settings.LOCATION_SOURCE_SETTINGS",
};

const IOS_WIFI = "App-Prefs:root=WIFI";

/** Newer Androids have Bluetooth's switch on one page, and on the app's own whether the app may use it. */
async function mayUseBluetooth(): Promise<boolean> {
  const outcome = await checkPermission("android.permission.BLUETOOTH_CONNECT");
  return outcome === "granted" || outcome === "unavailable";
}

/** One of Android's settings pages. iOS has its own page for each app, and some versions open the one for Wi-Fi. */
export async function openSystemSettings(page: keyof typeof settingsPages): Promise<void> {
  if (Platform.OS === "android" && page === "bluetooth" && !(await mayUseBluetooth())) await openSettings();
  else if (Platform.OS === "android") await Linking.sendIntent(settingsPages[page]);
  else if (page !== "wifi") await Linking.openSettings();
  else if (await Linking.canOpenURL(IOS_WIFI)) await Linking.openURL(IOS_WIFI);
}

/** The link that started the app, if one did. */
export const getInitialURL = (): Promise<string | null> => Linking.getInitialURL();

/** Once it has been followed. A phone knows it for as long as the app runs: see `isRestarted`. */
export function forgetInitialURL(): void {}

/** Hears the links that reach the running app; gives the function that ends it. */
export function addUrlListener(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
  return () => subscription.remove();
}
