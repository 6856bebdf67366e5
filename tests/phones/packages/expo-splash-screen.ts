/*
 * Answers the calls that keep and hide the splash screen, without any effect.
 */
import type { NativePackage } from "./types";

export const splashScreen: NativePackage = () => ({
  expoModules: { ExpoSplashScreen: { hide: () => undefined, preventAutoHideAsync: async () => true } },
});
