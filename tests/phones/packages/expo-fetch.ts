/*
 * Fails each request with an unknown host. As `start` is async, the app gets a rejected promise,
 * with an error that is adopted here because class methods aren't wrapped.
 */
import { SharedObject } from "./expoObjects";
import { NativeError, type NativePackage } from "./types";

/** Nobody answers outside of the phone. */
export const expoFetch: NativePackage = (_phone, app) => {
  class NativeRequest extends SharedObject {
    cancel(): void {}
    async start(address: string): Promise<void> {
      throw app.engine.adopt(new NativeError("ERR_UNKNOWN_HOST", `Unable to resolve host: ${address}`));
    }
  }
  return {
    expoModules: { ExpoFetchModule: { NativeRequest, NativeResponse: class extends SharedObject {} } },
  };
};
