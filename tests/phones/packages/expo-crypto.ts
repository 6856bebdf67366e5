/*
 * Does the real work with Node's crypto, so digests are true ones, in hex, and random values
 * differ from run to run.
 */
import { createHash, randomFillSync, randomUUID } from "node:crypto";
import type { NativePackage } from "./types";

const namesInNode = { "SHA-1": "sha1", "SHA-256": "sha256", "SHA-512": "sha512", MD5: "md5" };

export const crypto: NativePackage = () => ({
  expoModules: {
    ExpoCrypto: {
      digestStringAsync: async (algorithm: keyof typeof namesInNode, text: string) =>
        createHash(namesInNode[algorithm]).update(text).digest("hex"),
      // Fills the array that it is handed and returns the same one.
      getRandomValues: (bytes: Uint8Array) => randomFillSync(bytes),
      randomUUID: () => randomUUID(),
    },
  },
});
