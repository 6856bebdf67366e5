import { z } from "zod";
import { LocalStorage } from "@/common/localStorage";
import { logger } from "@/core/logger";

const KEY = "betaAccepted";
const VALID_MS = 10 * 3_600_000;

const Acceptance = z.object({ accepted: z.boolean(), timestamp: z.number() });

/** Whether the user has lately agreed to try what isn't finished. */
export async function isBetaAccepted(): Promise<boolean> {
  const { data } = Acceptance.safeParse(await LocalStorage.get(KEY));
  return data?.accepted === true && Date.now() - data.timestamp <= VALID_MS;
}

export async function rememberBetaAccepted(): Promise<void> {
  try {
    await LocalStorage.set(KEY, { accepted: true, timestamp: Date.now() });
  } catch (error) {
    logger.error("Failed to remember who tries the music:", error);
  }
}
