import { useCallback } from "react";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";

/** How a dashboard tile opens the settings of its device, or of its group. */
export function useTileNavigation(id: string, isGroup = false) {
  const navigation = useAppNavigation();
  const navigateToSettingsFromTile = useCallback(() => {
    if (isGroup) navigation.navigate("groupSettings", { groupId: id });
    else navigation.navigate("deviceSettings", { vornixDeviceId: id, standalone: true });
  }, [id, isGroup, navigation]);
  return { navigateToSettingsFromTile };
}
