import type { NativePackage } from "./types";

export const cookieManager: NativePackage = ({ isIos }) => ({
  modules: {
    CookieManager: {
      /** Android tells whether there were any. */
      clearAll: async () => isIos,
    },
  },
});
