/** A queue of its own: what goes through it runs in the order of the calls, each after the one before has ended. */
export function createQueue(): <T>(request: () => Promise<T>) => Promise<T> {
  let last: Promise<unknown> = Promise.resolve();
  return (request) => {
    const answer = last.then(request);
    last = answer.catch(() => undefined);
    return answer;
  };
}
