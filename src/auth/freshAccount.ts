import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { askUntilAnswered } from "@/core/keepAsking";
import { logger } from "@/core/logger";
import { type StartStores, useStores } from "@/core/rootStore";
import { isUnanswered } from "@/core/sdk/refusal";
import type { LocationStore } from "./stores/types";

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

/** Keeps a page that shows something of the profile or the homes from showing what another phone has changed since. */
export function useFreshAccount(): void {
  const stores = useStores();
  useFocusEffect(useCallback(() => readAccountAnew(stores), [stores]));
}

/**
 * After a change that failed, since another phone may have been first, or that changed more than was asked. What fails again
 * leaves the list as it is.
 */
export function refreshLocations({ locationStore }: { locationStore: Pick<LocationStore, "listLocations"> }) {
  locationStore.listLocations().catch((error: unknown) => {
    logger.warn("Failed to refresh the locations:", error);
  });
}
