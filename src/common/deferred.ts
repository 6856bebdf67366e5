/** Nothing has failed, and nobody need be told: what was asked for is not wanted any more. */
export class CancelledError extends Error {
  override name = "CancelledError";
  readonly cancelled = true;
}

class TimeoutError extends Error {
  override name = "TimeoutError";
  readonly timedOut = true;
}

export function isCancelledError(error: unknown): boolean {
  return error instanceof CancelledError;
}

export function isTimeoutError(error: unknown): boolean {
  return error instanceof TimeoutError;
}

/** A promise that its maker settles, cancels, or lets run out after `timeout` milliseconds. The first of them wins. */
export class Deferred<T = void> {
  static readonly isCancelledError = isCancelledError;
  static readonly isTimeoutError = isTimeoutError;

  readonly promise: Promise<T>;
  private settle: { resolve: (value: T | PromiseLike<T>) => void; reject: (error: unknown) => void };
  private timer: ReturnType<typeof setTimeout> | undefined;

  constructor(timeout?: number) {
    const { promise, resolve, reject } = withResolvers<T>();
    this.promise = promise;
    this.settle = { resolve, reject };
    if (timeout !== undefined) {
      this.timer = setTimeout(() => this.reject(new TimeoutError(`Timed out after ${timeout} ms`)), timeout);
    }
  }

  // Arrow functions, so that they can be handed on as callbacks.
  readonly resolve = (value: T | PromiseLike<T>): void => {
    clearTimeout(this.timer);
    this.settle.resolve(value);
  };

  readonly reject = (error: unknown): void => {
    clearTimeout(this.timer);
    this.settle.reject(error);
  };

  readonly cancel = (): void => {
    // Whoever cancels may be the only one who knew of the promise.
    this.promise.catch(() => undefined);
    this.reject(new CancelledError("Cancelled"));
  };
}

/** Settles like `promise`, or fails after `timeout` milliseconds. */
export function inTime<T>(promise: PromiseLike<T>, timeout: number): Promise<T> {
  const outcome = new Deferred<T>(timeout);
  promise.then(outcome.resolve, outcome.reject);
  return outcome.promise;
}

function withResolvers<T>() {
  let resolve: (value: T | PromiseLike<T>) => void = () => undefined;
  let reject: (error: unknown) => void = () => undefined;
  const promise = new Promise<T>((resolvePromise, rejectPromise) => {
    resolve = resolvePromise;
    reject = rejectPromise;
  });
  return { promise, resolve, reject };
}
