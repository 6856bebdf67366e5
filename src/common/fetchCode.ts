import { cancellableRetryFn } from "./retry";

const PAUSE = 2_000;

/** The outcome of an `import()`; without a connection, as soon as there is one again. */
export const fetchCode = <Module>(load: () => Promise<Module>): Promise<Module> =>
  cancellableRetryFn(load, Number.POSITIVE_INFINITY, PAUSE).promise;
