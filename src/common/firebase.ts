import { type Firebase, openFirebase } from "@/platform/firebase";
import { once } from "./once";

let firebase: Firebase | undefined;
let isReady = false;

/** Switches and texts that change without a new version of the app. A build without the service has none of them set. */
export const remoteConfigManager = {
  isReady: (): boolean => isReady,
  /** Rejects when the configuration can't be had; the next call tries again. */
  initialize: once(async () => {
    firebase ??= await openFirebase();
    await firebase?.fetchConfiguration();
    isReady = true;
  }),
  /** False, and the empty text, for what isn't set. */
  getBoolean: (key: string): boolean => firebase?.getBoolean(key) ?? false,
  getString: (key: string): string => firebase?.getString(key) ?? "",
};

export const FirebaseInitializer = {
  /** Resolves once crash reporting and remote configuration are ready. */
  initialize: (): Promise<void> => remoteConfigManager.initialize(),
};

/** Leaves a line for the next crash report. */
export function crashlyticsLog(text: string): void {
  firebase?.log(text);
}

export async function setCrashAttribute(name: string, value: string): Promise<void> {
  await firebase?.setAttribute(name, value);
}
