import { SharedObject } from "./expoObjects";
import type { NativePackage } from "./types";

/** Nobody answers outside of the phone. */
export const expoFetch: NativePackage = () => ({
  expoModules: {
    ExpoFetchModule: {
      NativeRequest: class extends SharedObject {},
      NativeResponse: class extends SharedObject {},
    },
  },
});
