import { LocalStorage } from "@/common/localStorage";
import { secureStore } from "@/platform/secureStore";
import { VornixLogger } from "./logger";

const logger = new VornixLogger({ name: "SecureStorage" });

type SecretValue = string | number | boolean | object | null;

/** Marks a text as the JSON of a record or a list; texts and numbers are stored without it. */
const JSON_MARK = "json--";

const inContext = (context: string | undefined, key: string) => (context ? `${context}--${key}` : key);

const encode = (value: unknown): string =>
  JSON.stringify(typeof value === "object" ? JSON_MARK + JSON.stringify(value) : value);

function decode(stored: unknown): unknown {
  if (typeof stored !== "string" || !stored.startsWith(JSON_MARK)) return stored;
  return JSON.parse(stored.slice(JSON_MARK.length));
}

/** Runs a request; its failure is logged without the value, and passed on. */
async function withLog<T>(action: string, storedKey: string, request: () => Promise<T>): Promise<T> {
  try {
    return await request();
  } catch (error) {
    logger.error(`Failed to ${action} key: `, storedKey);
    logger.error(error);
    throw error;
  }
}

/**
 * Earlier versions of the app kept these values in plain storage: whatever is found there moves, and nothing stays behind
 * once a value is set anew or removed.
 */
async function moveFromPlainStorage(storedKey: string): Promise<unknown> {
  const stored = await LocalStorage.get(storedKey);
  if (stored === undefined) return null;
  await secureStore.set(storedKey, JSON.stringify(stored));
  await LocalStorage.remove(storedKey);
  return decode(stored);
}

/** Small secrets, kept in the phone's protected storage. A missing key reads as null. */
export const SecureStorage = {
  getWithContext(context: string | undefined, key: string): Promise<unknown> {
    const storedKey = inContext(context, key);
    return withLog("get", storedKey, async () => {
      const text = await secureStore.get(storedKey);
      return text === null ? moveFromPlainStorage(storedKey) : decode(JSON.parse(text));
    });
  },

  setWithContext(context: string | undefined, key: string, value: SecretValue): Promise<void> {
    const storedKey = inContext(context, key);
    return withLog("set", storedKey, async () => {
      await secureStore.set(storedKey, encode(value));
      await LocalStorage.remove(storedKey);
    });
  },

  removeWithContext(context: string | undefined, key: string): Promise<void> {
    const storedKey = inContext(context, key);
    return withLog("remove", storedKey, async () => {
      await secureStore.remove(storedKey);
      await LocalStorage.remove(storedKey);
      logger.debug(`${storedKey} was removed from secure storage.`);
    });
  },

  get: (key: string) => SecureStorage.getWithContext(undefined, key),
  set: (key: string, value: SecretValue) => SecureStorage.setWithContext(undefined, key, value),
  remove: (key: string) => SecureStorage.removeWithContext(undefined, key),
};

export default SecureStorage;
