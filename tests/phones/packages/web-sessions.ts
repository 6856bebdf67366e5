import type { NativePackage } from "./types";

/** The app's own module, in `modules`. */
export const webSessions: NativePackage = (phone) => ({
  expoModules: {
    WebSessions: {
      end: async () => {
        phone.hasWebSessions = false;
      },
    },
  },
});
