/*
 * Finds the translation key for the line under a group's switch. The hook fetches the group and
 * its status, and getGroupAction turns the status and the group's type into a key. States in which
 * a press does nothing are ruled out first, so the choice by type only sees the rest. The key is
 * returned untranslated.
 */
import type { TranslationKey } from "@/content/i18n";
import { type GroupDeviceStatus, useDeviceOrGroupActionTranslator } from "@/devices/control";

/** What a press on the switch of a group does, or why it does nothing. */
export function getGroupAction(status: GroupDeviceStatus, groupType: string): TranslationKey {
  if (status.allDevicesUpdating) return "groupDeepTiles.updateStatus";
  if (status.allDevicesOffline) return "groupDeepTiles.allOffline";
  if (status.offlineAndUpdateOnly) return "groupDeepTiles.offlineUpdating";

  const { allDevicesOn, allDevicesOff, someDevicesOn, someDevicesOff } = status;
  // A dimmable group never counts as wholly on. A dimmable light group with allDevicesOn true and
  // both someDevicesOff and allDevicesOff false therefore ends at the mixedState key, not at
  // turnOffAll.
  const isWhollyOn = status.allDevicesOnline && allDevicesOn && !status.isDimmable;
  switch (groupType) {
    case "light_group":
    case "light_strip_group":
      if (isWhollyOn) return "groupDeepTiles.lightGroup.turnOffAll";
      return (someDevicesOn && someDevicesOff) || allDevicesOff
        ? "groupDeepTiles.lightGroup.turnOnAll"
        : "groupDeepTiles.lightGroup.mixedState";
    case "plug_group":
      // Plugs go by allDevicesOn alone; being online or dimmable plays no part, as it does for
      // lights and switches.
      return allDevicesOn ? "groupDeepTiles.plugGroup.turnOffAll" : "groupDeepTiles.plugGroup.turnOnAll";
    case "switch_group":
      return isWhollyOn ? "groupDeepTiles.switchGroup.turnOffAll" : "groupDeepTiles.switchGroup.turnOnAll";
    default:
      return "groupDeepTiles.lightGroup.turnOnAll";
  }
}

/** The line below the switch on a group's page, for an observing view. */
export function useGroupDeepTileBottomTx(
  id: string,
  deepTileType: `${string}_group`,
): { bottomTx: TranslationKey } {
  const { deviceOrGroup, deepTileActionTranslator } = useDeviceOrGroupActionTranslator(id, deepTileType);
  return { bottomTx: getGroupAction(deepTileActionTranslator.current, deviceOrGroup.type) };
}
