import { askUntilAnswered } from "@/core/keepAsking";
import type { StartStores } from "@/core/rootStore";
import { isUnanswered } from "@/core/sdk/refusal";

/**
 * Reads the signed-in user's profile and homes anew: nothing announces what other phones do to them. Asks until the cloud
 * has answered for both, or until the returned function is called.
 */
export function readAccountAnew({
  authenticationStore,
  locationStore,
}: Pick<StartStores, "authenticationStore" | "locationStore">): () => void {
  const ends = [authenticationStore.readProfile, locationStore.listLocations].map((read) =>
    askUntilAnswered(async () => {
      if (!authenticationStore.authenticated) return;
      try {
        await read();
      } catch (error) {
        // A refusal, or the end of the session, is an answer too: what is known stays.
        if (isUnanswered(error)) throw error;
      }
    }),
  );
  return () => {
    for (const end of ends) end();
  };
}
