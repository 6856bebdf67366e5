import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { logger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import type { LocationStore } from "./stores/types";

/** Another phone may have changed the homes. What fails leaves the list as it is. */
export function refreshLocations({ locationStore }: { locationStore: Pick<LocationStore, "listLocations"> }) {
  locationStore.listLocations().catch((error: unknown) => {
    logger.warn("Failed to refresh the locations:", error);
  });
}

/** Nothing announces what other phones do to the homes, so a page that shows them asks whenever it comes to the front. */
export function useFreshLocations(): void {
  const { locationStore } = useStores();
  useFocusEffect(useCallback(() => refreshLocations({ locationStore }), [locationStore]));
}
