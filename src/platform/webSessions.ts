import { type TurboModule, TurboModuleRegistry } from "react-native";

interface CookieManager extends TurboModule {
  clearAll(ofWebViews: boolean): Promise<boolean>;
}

/** Signs the user out of all web pages that the app has shown him. */
export async function endWebSessions(): Promise<void> {
  // Its package would end an app that was built without it.
  await TurboModuleRegistry.get<CookieManager>("CookieManager")?.clearAll(true);
}
