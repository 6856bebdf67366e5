import { useCallback } from "react";
import { DeepTileTypes } from "@/core/enums";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { DeviceStatus } from "@/devices";

const WITH_CONTROL_PAGE = [
  DeepTileTypes.LIGHT,
  DeepTileTypes.BULB,
  DeepTileTypes.SWITCH,
  DeepTileTypes.PLUG,
  DeepTileTypes.POWER_STRIP,
  DeepTileTypes.LIGHT_STRIP,
  DeepTileTypes.DEFAULT_CAMERA,
  DeepTileTypes.BABY_MONITOR,
  DeepTileTypes.PET_CAMERA,
  DeepTileTypes.FLOODLIGHT_CAMERA,
  DeepTileTypes.DOORBELL_CAMERA,
] as const;
/** The control pages of devices. A bulb opens that of a light. */
export type ControlPageType = Exclude<(typeof WITH_CONTROL_PAGE)[number], "bulb">;

export const hasControlPage = (deepTileType: string | undefined): boolean =>
  WITH_CONTROL_PAGE.some((type) => type === deepTileType);

/**
 * How a tile opens the control page of its device; `screen` names the page's first tab. A device that can't be
 * controlled right now, or has no such page, opens its landing page instead.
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
      const isAway = status === DeviceStatus.OFFLINE && !ignoreOffline;
      if (isUpdating || isAway || !hasControlPage(deepTileType)) {
        navigation.navigate("deviceLanding", { vornixDeviceId });
      } else {
        navigation.navigate("deepTile", { id: vornixDeviceId, deepTileType, screen });
      }
    },
    [navigation, vornixDeviceId, deepTileType, status, screen],
  );
  return { navigateToDeepTileFromTile };
}
