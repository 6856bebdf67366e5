/*
 * Remembers the names of the fonts that the app loads, without looking at their files.
 */
import type { NativePackage } from "./types";

export const font: NativePackage = () => {
  const loaded: string[] = [];
  return {
    expoModules: {
      ExpoFontLoader: {
        getLoadedFonts: () => loaded,
        loadAsync: async (name: string) => void loaded.push(name),
      },
    },
  };
};
