import * as SecureStore from "expo-secure-store";

/** A push may start the app while the iPhone is locked, and a clip play on: the user stays signed in all the same. */
const READABLE = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK };

/** Texts in the phone's protected storage. A missing one reads as null. */
export const secureStore = {
  get: (key: string): Promise<string | null> => SecureStore.getItemAsync(key),
  set: (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text, READABLE),
  remove: (key: string): Promise<void> => SecureStore.deleteItemAsync(key),
};
