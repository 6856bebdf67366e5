import type { NativePackage } from "./types";

interface Displayed {
  android?: { asForegroundService?: boolean };
}

/** Serves Android's foreground services only. The phone has one for the app, which ends for all who share it. */
export const notifyKit: NativePackage = (phone) => ({
  modules: {
    NotifeeApiModule: {
      addListener: () => undefined,
      createChannel: async () => null,
      displayNotification: async ({ android }: Displayed) => {
        if (android?.asForegroundService) phone.hasForegroundService = true;
        return null;
      },
      getConstants: () => ({ ANDROID_API_LEVEL: phone.isIos ? 0 : 36 }),
      removeListeners: () => undefined,
      stopForegroundService: async () => {
        phone.hasForegroundService = false;
        return null;
      },
    },
  },
});
