/*
 * Answers each fetch with a failure after 100 ms, and each deletion with success at once, without
 * touching a file.
 */
import type { NativePackage } from "./types";

type Fetched = (
  error: string | null,
  kind: string | null,
  content: string | null,
  info: object | null,
) => void;

/** Fetches for the pages that show documents. Nobody answers outside of the phone. */
export const blobUtil: NativePackage = (_phone, app) => {
  const fetch = (...args: [...request: unknown[], done: Fetched]) => {
    // Both fetch methods share this function, so the callback is taken from the end, however many
    // arguments stand before it.
    const done = args.at(-1) as Fetched;
    app.later(100, () => done("Unable to resolve host", null, null, null));
  };
  return {
    modules: {
      ReactNativeBlobUtil: {
        addListener: () => undefined,
        fetchBlob: fetch,
        fetchBlobForm: fetch,
        getConstants: () => ({ CacheDir: "/app/caches", DocumentDir: "/app/documents" }),
        removeListeners: () => undefined,
        unlink: (_path: string, done: (error: string | null, isGone: boolean) => void) => done(null, true),
      },
    },
  };
};
