import { useCallback } from "react";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { DeviceStatus } from "@/devices";

/**
 * How a tile opens the control page of its device; `screen` names the page's first tab. A device that can't be
 * controlled right now opens its landing page instead.
 */
export function useDeepTileNavigation(
  vornixDeviceId: string,
  deepTileType: string | undefined,
  status: string | undefined,
  screen?: string,
) {
  const navigation = useAppNavigation();
  /** With `ignoreOffline` for a camera that only sleeps. */
  const navigateToDeepTileFromTile = useCallback(
    (ignoreOffline = false) => {
      const isUpdating = status === DeviceStatus.UPDATING || status === DeviceStatus.MIGRATING;
      if (isUpdating || (status === DeviceStatus.OFFLINE && !ignoreOffline)) {
        navigation.navigate("deviceLanding", { vornixDeviceId });
      } else {
        navigation.navigate("deepTile", { id: vornixDeviceId, deepTileType, screen });
      }
    },
    [navigation, vornixDeviceId, deepTileType, status, screen],
  );
  return { navigateToDeepTileFromTile };
}
