import type { NativePackage } from "./types";

export const brightness: NativePackage = () => {
  let current = 0.5;
  return {
    expoModules: {
      ExpoBrightness: {
        getBrightnessAsync: async () => current,
        setBrightnessAsync: async (value: number) => {
          current = value;
        },
      },
    },
  };
};
