import { CACHES } from "./expo-file-system";
import { NativeError, type NativePackage } from "./types";

/** As Android's build names a file that comes with the app: "assets/src/views/lake@3x.png" is "src_views_lake". */
const toResourceName = (file: string) =>
  file
    .replace(/^assets\/|(@\dx)?\.\w+$/g, "")
    .toLowerCase()
    .replaceAll("/", "_")
    .replace(/\W/g, "");

/** Files that come with the app. Android has them in its package, from where they are copied before use. */
export const asset: NativePackage = ({ bundle, files }) => ({
  expoModules: {
    ExpoAsset: {
      async downloadAsync(address: string, hash: string | null, type: string) {
        if (address.startsWith("file:")) return address;
        if (!bundle.assets.some((file) => toResourceName(file) === address))
          throw new NativeError(
            "ERR_UNABLE_TO_DOWNLOAD_ASSET",
            `Unable to download asset from url: ${address}`,
          );
        const copy = `${CACHES}ExponentAsset-${hash ?? address}.${type}`;
        files.set(copy, Buffer.from(address));
        return copy;
      },
    },
  },
});
