import type { NativePackage } from "./types";

const SYSTEM = 0.5;

export const brightness: NativePackage = ({ isIos }) => {
  let current = SYSTEM;
  return {
    expoModules: {
      ExpoBrightness: {
        getBrightnessAsync: async () => current,
        // An iPhone knows only the one, which stays as it was left.
        ...(!isIos && {
          restoreSystemBrightnessAsync: async () => {
            current = SYSTEM;
          },
        }),
        setBrightnessAsync: async (value: number) => {
          current = value;
        },
      },
    },
  };
};
