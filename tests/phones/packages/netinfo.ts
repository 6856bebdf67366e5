/*
 * Describes a phone on wifi with internet, and adds the network's name only if the location
 * permission was granted.
 */
import type { NativePackage } from "./types";

const nothing = () => undefined;

/** The network. Its name is for those who may know where the phone is. */
export const netInfo: NativePackage = (phone) => {
  const place = phone.isIos
    ? "ios.permission.LOCATION_WHEN_IN_USE"
    : "android.permission.ACCESS_FINE_LOCATION";
  return {
    modules: {
      RNCNetInfo: {
        addListener: nothing,
        configure: nothing,
        // The permission is read anew on each call. Without it, spreading false adds no key, so
        // ssid is absent rather than empty.
        getCurrentState: async () => ({
          details: {
            isConnectionExpensive: false,
            ...(phone.permissions.get(place) === "granted" && { ssid: "Home" }),
          },
          isConnected: true,
          isInternetReachable: true,
          type: "wifi",
        }),
        removeListeners: nothing,
      },
    },
  };
};
