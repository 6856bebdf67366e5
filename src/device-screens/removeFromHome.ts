import { isCancelledError } from "@/common/deferred";
import { pause } from "@/common/pause";
import { inSession } from "@/common/session";

/** The home shows before something goes from it. */
const REMOVAL_DELAY_MS = 150;

/** Removes a device or group whose page has just made way for the home. */
export async function removeFromHome(remove: () => Promise<void>): Promise<void> {
  try {
    await inSession(pause(REMOVAL_DELAY_MS));
    await remove();
  } catch (error) {
    if (!isCancelledError(error)) throw error;
  }
}
