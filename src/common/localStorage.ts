import { storage } from "@/platform/storage";
import { createQueue } from "./queue";

/** What JSON can hold: a record reads back as a record, a number as a number. */
export type StoredValue = string | number | boolean | object | null;

/** Requests are served in the order in which they were made, so a read after a write sees what was written. */
const inOrder = createQueue();

function parse(text: string | null): unknown {
  if (text === null) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    // Written by something else than this app: as good as nothing.
    return undefined;
  }
}

const inContext = (context: string, key: string) => `${context}:${key}`;

/** The phone's key-value storage, kept from one run of the app to the next. */
export const LocalStorage = {
  /** Resolves to the value last set, or to undefined. */
  get: (key: string): Promise<unknown> => inOrder(async () => parse(await storage.getItem(key))),

  set(key: string, value: StoredValue): Promise<void> {
    // Turned into text at once: a record that changes while it waits for its turn is stored as it was.
    const text = JSON.stringify(value);
    return inOrder(() => storage.setItem(key, text));
  },

  remove: (key: string): Promise<void> => inOrder(() => storage.removeItem(key)),

  getWithContext: (context: string, key: string) => LocalStorage.get(inContext(context, key)),
  setWithContext: (context: string, key: string, value: StoredValue) =>
    LocalStorage.set(inContext(context, key), value),
  removeWithContext: (context: string, key: string) => LocalStorage.remove(inContext(context, key)),
};
