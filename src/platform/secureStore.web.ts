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

async function encrypt(text: string): Promise<Secret> {
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const bytes = new TextEncoder().encode(text);
  return { iv, text: await crypto.subtle.encrypt({ name: "AES-GCM", iv }, await getKey(), bytes) };
}

async function decrypt({ iv, text }: Secret, key: CryptoKey | undefined): Promise<string> {
  if (!key) throw new Error("The key of this page's secrets is gone");
  return new TextDecoder().decode(await crypto.subtle.decrypt({ name: "AES-GCM", iv }, key, text));
}

const encrypted = {
  async get(name: string): Promise<string | null> {
    const read: Promise<Secret | undefined> = settle((await store("secrets", "readonly")).get(name));
    const [secret, key] = await Promise.all([read, findKey()]);
    return secret ? decrypt(secret, key) : null;
  },

  async set(name: string, text: string): Promise<void> {
    const secret = await encrypt(text);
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

const toText = (bytes: Uint8Array) => btoa(String.fromCharCode(...bytes));
const toBytes = (text: string) => Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));

/** For what is kept elsewhere than here: a secret as a text that only this browser can read. */
export async function encryptText(secret: string): Promise<string> {
  const { iv, text } = await encrypt(secret);
  return `${toText(iv)} ${toText(new Uint8Array(text))}`;
}

export async function decryptText(encryptedText: string): Promise<string> {
  const [iv = "", text = ""] = encryptedText.split(" ");
  return decrypt({ iv: toBytes(iv), text: toBytes(text).buffer }, await findKey());
}
