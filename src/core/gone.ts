import { observable, runInAction } from "mobx";
import { isGone } from "./sdk/refusal";

const timesFound = observable.box(0);

/**
 * Observable: how often something turned out to be gone. Whoever keeps a list of what the household has asks for it anew
 * then.
 */
export const countGone = (): number => timesFound.get();

/** What the user wanted to change isn't there any more: another phone has removed it. `tellFailure` says so. */
export class GoneError extends Error {
  override name = "GoneError";
  /** As the cloud says it. */
  readonly data = { status: 404 };

  constructor(message: string) {
    super(message);
    runInAction(() => timesFound.set(timesFound.get() + 1));
  }
}

/** For whoever passes on why a change has failed. */
export const orGone = (error: unknown, message = "It is gone"): unknown =>
  isGone(error) && !(error instanceof GoneError) ? new GoneError(message) : error;
