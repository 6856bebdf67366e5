/*
 * Accepts each lock of the orientation without changing anything.
 */
import type { NativePackage } from "./types";

export const screenOrientation: NativePackage = () => ({
  expoModules: { ExpoScreenOrientation: { lockAsync: async () => undefined } },
});
