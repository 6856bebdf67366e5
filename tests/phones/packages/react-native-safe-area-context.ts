/*
 * Reports the same metrics on both systems: a 390 by 844 frame with insets of 24 above and below.
 */
import type { NativePackage } from "./types";

export const safeAreaContext: NativePackage = () => ({
  modules: {
    RNCSafeAreaContext: {
      getConstants: () => ({
        initialWindowMetrics: {
          frame: { height: 844, width: 390, x: 0, y: 0 },
          insets: { bottom: 24, left: 0, right: 0, top: 24 },
        },
      }),
    },
  },
});
