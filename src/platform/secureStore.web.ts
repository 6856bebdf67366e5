/**
 * A browser has no protected storage, so each text is encrypted before it is kept. The key lives beside it as an
 * object that the page can encrypt and decrypt with, but whose bytes nobody can read out.
 */
const KEY = "key";

/** In milliseconds. Some browsers' storage hangs now and then, and the app waits for it with its first page. */
const LONGEST_WAIT = 3_000;

interface Secret {
  iv: Uint8Array<ArrayBuffer>;
  text: ArrayBuffer;
}

const settle = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

const silence = () =>
  new Promise<never>((_resolve, reject) => {
    setTimeout(() => reject(new Error("The browser's storage doesn't answer")), LONGEST_WAIT);
  });

let opening: Promise<IDBDatabase> | undefined;

async function openDatabase(): Promise<IDBDatabase> {
  const request = indexedDB.open("secure-store", 1);
  request.onupgradeneeded = () => {
    request.result.createObjectStore("keys");
    request.result.createObjectStore("secrets");
  };
  const database = await Promise.race([settle(request), silence()]);
  // The user cleared the browser's data, perhaps; the next call opens it anew.
  database.onclose = () => {
    opening = undefined;
  };
  return database;
}

async function store(name: "keys" | "secrets", mode: IDBTransactionMode): Promise<IDBObjectStore> {
  opening ??= openDatabase().catch((error) => {
    // Tried again at the next call.
    opening = undefined;
    throw error;
  });
  return (await opening).transaction(name, mode).objectStore(name);
}

const findKey = async (): Promise<CryptoKey | undefined> =>
  settle((await store("keys", "readonly")).get(KEY));

async function getKey(): Promise<CryptoKey> {
  const kept = await findKey();
  if (kept) return kept;
  const made = await crypto.subtle.generateKey({ name: "AES-GCM", length: 256 }, false, [
    "encrypt",
    "decrypt",
  ]);
  try {
    await settle((await store("keys", "readwrite")).add(made, KEY));
    return made;
  } catch {
    // Another page of the app was faster; both use its key.
    return settle((await store("keys", "readonly")).get(KEY));
  }
}

const encrypted = {
  async get(name: string): Promise<string | null> {
    const read: Promise<Secret | undefined> = settle((await store("secrets", "readonly")).get(name));
    const [secret, key] = await Promise.all([read, findKey()]);
    if (!secret) return null;
    if (!key) throw new Error("The key of this page's secrets is gone");
    const text = await crypto.subtle.decrypt({ name: "AES-GCM", iv: secret.iv }, key, secret.text);
    return new TextDecoder().decode(text);
  },

  async set(name: string, text: string): Promise<void> {
    const iv = crypto.getRandomValues(new Uint8Array(12));
    const bytes = new TextEncoder().encode(text);
    const secret: Secret = {
      iv,
      text: await crypto.subtle.encrypt({ name: "AES-GCM", iv }, await getKey(), bytes),
    };
    await settle((await store("secrets", "readwrite")).put(secret, name));
  },

  async remove(name: string): Promise<void> {
    await settle((await store("secrets", "readwrite")).delete(name));
  },
};

const texts = new Map<string, string>();

/** Browsers encrypt only for pages that came over a safe way. Others remember a secret no longer than they last. */
const inMemory: typeof encrypted = {
  get: async (name) => texts.get(name) ?? null,
  set: async (name, text) => void texts.set(name, text),
  remove: async (name) => void texts.delete(name),
};

export const secureStore = globalThis.isSecureContext ? encrypted : inMemory;
