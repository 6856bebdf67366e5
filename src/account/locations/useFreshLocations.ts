import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { useStores } from "@/core/rootStore";
import { refreshLocations } from "./deviceMoves";

/** Nothing announces what other phones do to the homes, so a page that shows them asks whenever it comes to the front. */
export function useFreshLocations(): void {
  const { locationStore } = useStores();
  useFocusEffect(useCallback(() => refreshLocations({ locationStore }), [locationStore]));
}
