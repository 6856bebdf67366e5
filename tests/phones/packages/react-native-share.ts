/*
 * Notes what was shared in the phone's opened list, the url before the message, and reports
 * success.
 */
import type { NativePackage } from "./types";

export const share: NativePackage = (phone) => ({
  modules: {
    RNShare: {
      getConstants: () => ({}),
      open: async ({ url, message }: { url?: string; message?: string }) => {
        phone.opened.push(url ?? message ?? "");
        return { message: "", success: true };
      },
    },
  },
});
