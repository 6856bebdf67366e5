import { isRecord } from "@/common/isRecord";
import type { CloudRefusal } from "./operations";

/** What the cloud said when it refused a request; empty for failures that didn't come from there. */
export function refusalOf(error: unknown): CloudRefusal {
  return isRecord(error) && isRecord(error.data) ? error.data : {};
}

/** The cloud was too slow or too busy for the request. */
const NOT_NOW: readonly number[] = [408, 429];

/** Whether the cloud has said no. After any other failure nobody knows, or it would say something else next time. */
export function isRefusal(error: unknown): boolean {
  const { status, statusCode } = refusalOf(error);
  if (status === undefined) return statusCode !== undefined;
  return status >= 400 && status < 500 && !NOT_NOW.includes(status);
}

/** True when what the request is about doesn't exist any more: another phone may have removed it. */
export const isGone = (error: unknown): boolean => refusalOf(error).status === 404;

/** The gateway got no answer from the cloud behind it. */
const UNHEARD: readonly unknown[] = [502, 504];

/** True when a request failed without a word of the cloud: it may have done what it was asked for all the same. */
export function isSilence(error: unknown): boolean {
  if (!isRecord(error) || !isRecord(error.data)) return false;
  const { status, statusCode } = error.data;
  return (status === undefined && statusCode === undefined) || UNHEARD.includes(status);
}

/** Whether a question may have an answer when it is asked again: the cloud said nothing, or was too busy. */
export const isUnanswered = (error: unknown): boolean =>
  isRecord(error) && isRecord(error.data) && !isRefusal(error);

/**
 * What others may have changed, read before the user's own change is laid over it. Where the cloud refuses to tell, what is
 * known has to do: it may take the change all the same. A question that got lost is asked once more. When the cloud is silent
 * again, the change fails before it is sent: it could undo what nobody here has heard of.
 */
export async function newestOr<Record>(read: () => Promise<Record>, known: Record): Promise<Record> {
  try {
    return await read().catch((error: unknown) => {
      if (isUnanswered(error)) return read();
      throw error;
    });
  } catch (error) {
    if (!isRefusal(error)) throw error;
    return known;
  }
}
