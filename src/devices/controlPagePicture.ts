/*
 * Picks the illustration for a control page: groups go by a small table of their own, devices by
 * their kind. Whatever has no entry gets the light.
 */
import { DeepTileIllustrations, DeepTileTypes } from "@/core/enums";
import type { Device } from "./Device";
import { Group } from "./Group";
import { isDimmable } from "./helpers";
import { findKindOnPages } from "./kindsOnPages";

const GROUP_PICTURES: Partial<Record<string, DeepTileIllustrations>> = {
  [DeepTileTypes.PLUG_GROUP]: DeepTileIllustrations.OUTLET,
  [DeepTileTypes.LIGHT_STRIP_GROUP]: DeepTileIllustrations.LED_STRIP,
};

/** The picture on the control page of a device or group. */
export function getIllustrationForDeepTile(deviceOrGroup: Device | Group): DeepTileIllustrations {
  if (deviceOrGroup instanceof Group)
    return GROUP_PICTURES[deviceOrGroup.type] ?? DeepTileIllustrations.LIGHT;
  const kind = deviceOrGroup.data.device_type ?? "";
  // Has to come before the lookup by kind, which knows only the kind and can't tell a dimmable
  // switch from a plain one.
  if (kind === DeepTileTypes.SWITCH && isDimmable(deviceOrGroup)) return DeepTileIllustrations.DIMMER_SWITCH;
  return findKindOnPages(kind)?.picture ?? DeepTileIllustrations.LIGHT;
}
