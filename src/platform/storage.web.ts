import AsyncStorage from "@react-native-async-storage/async-storage";
import type { storage as phoneStorage } from "./storage";

/** Whoever forbids his browser to keep anything for a page isn't even let near its storage. */
function isRefused(): boolean {
  try {
    return !window.localStorage;
  } catch {
    return true;
  }
}

const texts = new Map<string, string>();

/** Remembers no longer than the page lasts. */
const inMemory: typeof phoneStorage = {
  getItem: async (key) => texts.get(key) ?? null,
  setItem: async (key, text) => void texts.set(key, text),
  removeItem: async (key) => void texts.delete(key),
};

export const storage: typeof phoneStorage = isRefused() ? inMemory : AsyncStorage;
