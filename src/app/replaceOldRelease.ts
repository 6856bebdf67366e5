import { isPageMissing } from "@/core/navigation/missingPages";
import { openPages } from "@/core/navigation/rootNavigation";
import type { StartStores } from "@/core/rootStore";
import { restartApp } from "@/platform/appRestart";
import { isReplaced, isTyping } from "@/platform/release";

type Stores = Pick<StartStores, "authenticationStore">;

/** A sign-in that waits for code would wait for ever, whatever is in its form. */
function isHalfDone({ authenticationStore }: Stores): boolean {
  const pages = openPages().length - (isPageMissing() ? 1 : 0);
  return pages > 1 || (isTyping() && !authenticationStore.attempting);
}

/**
 * Starts a page anew that was left open over a new release and can't get the rest of its code any more. Its user loses
 * nothing by that: while he has something open, it waits until the next try.
 */
export async function replaceOldRelease(stores: Stores): Promise<void> {
  if (!isHalfDone(stores) && (await isReplaced()) && !isHalfDone(stores)) await restartApp();
}
