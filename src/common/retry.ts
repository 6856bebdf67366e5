import { Deferred } from "./deferred";

/** Calls `operation` until it succeeds, at most `retries` more times after the first; fails with the last error. */
export function retryFn<T>(operation: () => Promise<T> | T, retries: number): Promise<T> {
  return cancellableRetryFn(operation, retries).promise;
}

/**
 * Like `retryFn`, with a pause of `delay` milliseconds before each retry. `cancel` stops the retries and rejects
 * with an error that `isCancelledError` recognises; a call that is under way runs to its end, unheard.
 */
export function cancellableRetryFn<T>(operation: () => Promise<T> | T, retries: number, delay = 0) {
  const outcome = new Deferred<T>();
  let cancelled = false;
  let pause: ReturnType<typeof setTimeout> | undefined;

  const tryOnce = async (retriesLeft: number): Promise<void> => {
    try {
      outcome.resolve(await operation());
    } catch (error) {
      if (cancelled) return;
      if (retriesLeft <= 0) outcome.reject(error);
      else if (delay > 0) pause = setTimeout(() => void tryOnce(retriesLeft - 1), delay);
      else await tryOnce(retriesLeft - 1);
    }
  };
  void tryOnce(retries);

  const cancel = () => {
    cancelled = true;
    clearTimeout(pause);
    outcome.cancel();
  };
  return { promise: outcome.promise, cancel };
}
