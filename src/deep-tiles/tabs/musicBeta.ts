/*
 * Keeps the user's consent to the music beta in local storage, together with its time, and lets it
 * count for ten hours.
 */
import { LocalStorage } from "@/common/localStorage";
import { flag, lenient, number, record, required } from "@/core/cloudRecords";
import { logger } from "@/core/logger";

const KEY = "betaAccepted";
const VALID_MS = 10 * 3_600_000;

const Acceptance = lenient(record({ accepted: flag, timestamp: required(number) }));

/** Whether the user has lately agreed to try what isn't finished. */
export async function isBetaAccepted(): Promise<boolean> {
  const acceptance = Acceptance.parse(await LocalStorage.get(KEY));
  return acceptance?.accepted === true && Date.now() - acceptance.timestamp <= VALID_MS;
}

export async function rememberBetaAccepted(): Promise<void> {
  // A failed write is logged and not thrown, so the caller carries on without a stored consent.
  try {
    await LocalStorage.set(KEY, { accepted: true, timestamp: Date.now() });
  } catch (error) {
    logger.error("Failed to remember who tries the music:", error);
  }
}
