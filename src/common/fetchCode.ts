import { cancellableRetryFn } from "./retry";

const PAUSE = 2_000;

let hearOfFailure = () => {};

/** `listener` runs each time that code can't be fetched. */
export function followMissingCode(listener: () => void): void {
  hearOfFailure = listener;
}

/** The outcome of an `import()`; without a connection, as soon as there is one again. */
export function fetchCode<Module>(load: () => Promise<Module>): Promise<Module> {
  const tryOnce = async () => {
    try {
      return await load();
    } catch (error) {
      hearOfFailure();
      throw error;
    }
  };
  return cancellableRetryFn(tryOnce, Number.POSITIVE_INFINITY, PAUSE).promise;
}
