import { isCancelledError } from "@/common/deferred";
import { type Failure, tellFailure } from "./tellFailure";

/** What the user is told, or what happens instead. */
export type OnFailure = Failure | ((error: unknown) => void);

/**
 * Waits for a change that the user asked for. A failure is told, and passed on. A change that a newer one replaced, or
 * whose session ended, has not failed: it resolves to false.
 */
export async function carryOut(change: Promise<unknown>, onFailure?: OnFailure): Promise<boolean> {
  try {
    await change;
    return true;
  } catch (error) {
    if (isCancelledError(error)) return false;
    if (typeof onFailure === "function") onFailure(error);
    else if (onFailure) tellFailure(error, onFailure);
    throw error;
  }
}

/** The same for callers that need not know of a failure. */
export function attempt(change: Promise<unknown>, onFailure: OnFailure): Promise<boolean> {
  return carryOut(change, onFailure).catch(() => false);
}
