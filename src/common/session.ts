import { CancelledError } from "./deferred";

/** What was asked for one signed-in session never reaches the next: its promise rejects with this cancellation. */
export class SessionEndedError extends CancelledError {
  override name = "SessionEndedError";

  constructor() {
    super("The session ended before the answer came");
  }
}

export function isSessionEnded(error: unknown): error is SessionEndedError {
  return error instanceof SessionEndedError;
}

let waiting = new Set<() => void>();

/** Ends the running session, at once for everyone who waits in it, and starts the next. */
export function startSession(): void {
  const ended = waiting;
  waiting = new Set();
  for (const end of ended) end();
}

const promises = new Set<() => Promise<unknown> | undefined>();

/**
 * What the user was promised for later and still wants done when he leaves before: he signs out, or puts the app away, which
 * may be its end. Returns a function that ends it.
 */
export function keepBeforeLeaving(keep: () => Promise<unknown> | undefined): () => void {
  promises.add(keep);
  return () => void promises.delete(keep);
}

/** Keeps now what was promised for later. */
export const keepPromises = (): Promise<unknown> => Promise.all([...promises].map((keep) => keep()));

/**
 * Settles like `promise` while the session lasts in which it was called, else rejects with `SessionEndedError`. The
 * calls of `VornixSdk` do so by themselves; this is for other waits, such as for the phone's storage.
 */
export function inSession<T>(promise: PromiseLike<T>): Promise<T> {
  const session = waiting;
  return new Promise<T>((resolve, reject) => {
    const end = () => reject(new SessionEndedError());
    session.add(end);
    promise.then(
      (value) => {
        session.delete(end);
        resolve(value);
      },
      (error) => {
        session.delete(end);
        reject(error);
      },
    );
  });
}
