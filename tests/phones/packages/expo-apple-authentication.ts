/*
 * Turns down each request to sign in with Apple as cancelled by the user; on Android the module is
 * undefined.
 */
import { NativeError, type NativePackage } from "./types";

export const appleAuthentication: NativePackage = ({ isIos }) => ({
  expoModules: {
    ExpoAppleAuthentication: isIos
      ? {
          requestAsync: async () => {
            throw new NativeError("ERR_REQUEST_CANCELED", "The user canceled the authorization attempt");
          },
        }
      : undefined,
  },
});
