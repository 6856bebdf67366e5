/*
 * Keeps secrets in the phone's `secrets` map, whatever level of protection the app asks for. The
 * names of the levels exist on Android too, as undefined: reading a name that a module doesn't
 * have at all would be noted as an error.
 */
import type { NativePackage } from "./types";

/** The protected storage. */
export const secureStore: NativePackage = ({ isIos, secrets }) => ({
  expoModules: {
    ExpoSecureStore: {
      // Android protects all of it alike.
      ...(isIos
        ? {
            AFTER_FIRST_UNLOCK: 0,
            AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: 1,
            ALWAYS: 2,
            WHEN_PASSCODE_SET_THIS_DEVICE_ONLY: 3,
            ALWAYS_THIS_DEVICE_ONLY: 4,
            WHEN_UNLOCKED: 5,
            WHEN_UNLOCKED_THIS_DEVICE_ONLY: 6,
          }
        : {
            AFTER_FIRST_UNLOCK: undefined,
            AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY: undefined,
            ALWAYS: undefined,
            WHEN_PASSCODE_SET_THIS_DEVICE_ONLY: undefined,
            ALWAYS_THIS_DEVICE_ONLY: undefined,
            WHEN_UNLOCKED: undefined,
            WHEN_UNLOCKED_THIS_DEVICE_ONLY: undefined,
          }),
      deleteValueWithKeyAsync: async (key: string) => {
        secrets.delete(key);
      },
      // A missing key gives null, while an empty text is returned as it is.
      getValueWithKeyAsync: async (key: string) => secrets.get(key) ?? null,
      // The value comes before the key, unlike in `Map.set`.
      setValueWithKeyAsync: async (value: string, key: string) => {
        secrets.set(key, value);
        return isIos ? true : undefined;
      },
    },
  },
});
