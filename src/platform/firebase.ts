import { TurboModuleRegistry } from "react-native";

/** Crash reports and remote configuration. */
export interface Firebase {
  /** Adds a line to the next crash report. */
  log(text: string): void;
  setAttribute(name: string, value: string): Promise<unknown>;
  fetchConfiguration(): Promise<unknown>;
  getBoolean(key: string): boolean;
  getString(key: string): string;
}

/** Nothing in builds without the project's file, whose native code lacks the services. */
export async function openFirebase(): Promise<Firebase | undefined> {
  if (!TurboModuleRegistry.get("NativeRNFBTurboApp")) return undefined;
  const [{ getApps }, crashlytics, remoteConfig] = await Promise.all([
    import("@react-native-firebase/app"),
    import("@react-native-firebase/crashlytics"),
    import("@react-native-firebase/remote-config"),
  ]);
  if (getApps().length === 0) return undefined;
  const reports = crashlytics.getCrashlytics();
  const configuration = remoteConfig.getRemoteConfig();
  return {
    log: (text) => crashlytics.log(reports, text),
    setAttribute: (name, value) => crashlytics.setAttribute(reports, name, value),
    fetchConfiguration: () => remoteConfig.fetchAndActivate(configuration),
    getBoolean: (key) => remoteConfig.getBoolean(configuration, key),
    getString: (key) => remoteConfig.getString(configuration, key),
  };
}
