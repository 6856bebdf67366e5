import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import type { HomeLocation } from "@/auth/stores/types";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";

/**
 * The location of an observing page, which leads home once the account no longer has it: another phone may remove it.
 * A page that removes it by itself says so, and sees to its own way out.
 */
export function usePageLocation(locationId: string, isRemoving = false): HomeLocation | undefined {
  const { authenticationStore, locationStore } = useStores();
  const navigation = useAppNavigation();
  const isFocused = useIsFocused();
  const location = locationStore.getLocationById(locationId);
  const isKnown = locationStore.locations.length > 0;
  const isGone = !location && isKnown && authenticationStore.authenticated && isFocused && !isRemoving;
  useEffect(() => {
    if (isGone) navigation.navigate("home");
  }, [isGone, navigation]);
  return location;
}
