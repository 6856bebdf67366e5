/*
 * Offers a video player that adds nothing to `SharedObject`.
 */
import { SharedObject } from "./expoObjects";
import type { NativePackage } from "./types";

export const video: NativePackage = () => ({
  expoModules: { ExpoVideo: { VideoPlayer: class extends SharedObject {} } },
});
