import { CACHES } from "./expo-file-system";
import type { NativePackage } from "./types";

/** Files that come with the app. Android has them in its package, from where they are copied before use. */
export const asset: NativePackage = ({ files }) => ({
  expoModules: {
    ExpoAsset: {
      async downloadAsync(address: string, hash: string | null, type: string) {
        if (address.startsWith("file:")) return address;
        const copy = `${CACHES}ExponentAsset-${hash}.${type}`;
        files.set(copy, Buffer.from(address));
        return copy;
      },
    },
  },
});
