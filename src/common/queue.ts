import { inSession } from "./session";

type Queue = <T>(request: () => Promise<T>) => Promise<T>;

function makeQueue(waitFor: typeof inSession): Queue {
  let last: Promise<unknown> = Promise.resolve();
  return (request) => {
    const answer = waitFor(last).then(request);
    last = answer.catch(() => undefined);
    return answer;
  };
}

/** A queue of its own: what goes through it runs in the order of the calls, each after the one before has ended. */
export const createQueue = (): Queue => makeQueue((last) => Promise.resolve(last));

/** The same for what the cloud is asked: a request whose turn hasn't come when the session ends is never sent. */
export const createCloudQueue = (): Queue => makeQueue(inSession);
