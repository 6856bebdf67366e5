import { LocalStorage } from "@/common/localStorage";

/** In a browser the page looks for it too, to fetch the home's code at once: see `public/index.html`. */
const KEY = "isSignedIn";

/**
 * Whether the phone may still have something of a user: from his sign-in until everything was done that a sign-out does,
 * though the app may have been closed meanwhile.
 */
export const lastUserMark = {
  isSet: async (): Promise<boolean> => (await LocalStorage.get(KEY)) !== undefined,
  set: (): Promise<void> => LocalStorage.set(KEY, true),
  remove: (): Promise<void> => LocalStorage.remove(KEY),
};
