/*
 * Keeps the app's key-value store in the phone's `storage` map and answers in the callback style
 * of the native module: errors first, then the answer. Each call does its work inside `soon`, so
 * the map is read or changed when `app.later` runs it, not when the app calls.
 */
import type { NativePackage } from "./types";

type Done = (errors: object[] | null, answer?: unknown) => void;

/** Android reads a row into a window of this size, and fails for a larger one, though it has stored it. */
const LARGEST_ROW = 2 * 1024 * 1024;

export const asyncStorage: NativePackage = ({ isIos, storage }, app) => {
  const soon = (call: () => void) => app.later(1, call);
  return {
    modules: {
      RNCAsyncStorage: {
        getAllKeys: (done: Done) => soon(() => done(null, [...storage.keys()])),
        multiGet: (keys: string[], done: Done) =>
          soon(() => {
            const found = keys.map((key) => [key, storage.get(key) ?? null] as const);
            // The limit counts bytes, not characters: 1.1 million two-byte letters make 2.2
            // million bytes and exceed 2,097,152. One such row fails the whole call, even for the
            // other keys.
            const isTooLarge =
              !isIos && found.some(([, text]) => text && Buffer.byteLength(text) > LARGEST_ROW);
            if (isTooLarge) done([{ message: "Row too big to fit into CursorWindow" }], null);
            else done(null, found);
          }),
        multiRemove: (keys: string[], done: Done) =>
          soon(() => {
            for (const key of keys) storage.delete(key);
            done(null);
          }),
        multiSet: (entries: [string, string][], done: Done) =>
          soon(() => {
            for (const [key, text] of entries) storage.set(key, text);
            done(null);
          }),
      },
    },
  };
};
