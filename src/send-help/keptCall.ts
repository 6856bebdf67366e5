/*
 * Keeps one call for help in local storage, together with the user it belongs to, and gives it
 * back to that user alone and for three hours at most. A failed write is only logged and a failed
 * read counts as no call, so callers needn't handle either.
 */
import { isRecord } from "@/common/isRecord";
import { LocalStorage } from "@/common/localStorage";
import { VornixLogger } from "@/core/logger";
import type { Call } from "./call";
import { CallStatus } from "./types";

const log = new VornixLogger({ name: "SendHelpStore" });

const KEY = "callForHelp";
/** Nobody waits for longer. */
const LIFE = 180 * 60_000;

interface KeptCall {
  userId: string;
  call: Call;
}

const isKept = (value: unknown): value is KeptCall =>
  isRecord(value) && typeof value.userId === "string" && isRecord(value.call);

/** Remembers a call until the user has heard how it ended, also when the app is closed meanwhile. */
export function keepCall(userId: string, call: Call | undefined): void {
  const isDone = !call || call.status === CallStatus.Failed;
  const kept = isDone ? LocalStorage.remove(KEY) : LocalStorage.set(KEY, { userId, call });
  kept.catch((error: unknown) => log.warn("The phone doesn't remember the call for help:", error));
}

export async function readKeptCall(userId: string): Promise<Call | undefined> {
  const kept = await LocalStorage.get(KEY).catch(() => undefined);
  // `isKept` doesn't look at `since`: when it is missing, the difference is NaN, the comparison is
  // false and the call is dropped.
  const isMeant = isKept(kept) && kept.userId === userId && Date.now() - kept.call.since < LIFE;
  return isMeant ? kept.call : undefined;
}
