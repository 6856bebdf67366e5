import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { Device } from "../Device";
import type { Group } from "../Group";
import { TileType } from "../models/tileConfig";
import { attempt, showFailure } from "./managers/changes";
import { getMainTileActionTranslator } from "./translators/tileTranslators";

/** Main tiles of devices that are simply on or off. */
const SWITCHED: readonly string[] = [
  TileType.AIR_PURIFIER,
  TileType.DIFFUSER,
  TileType.HUMIDIFIER,
  TileType.LIGHT,
  TileType.LIGHT_STRIP,
  TileType.PET_FOUNTAIN,
  TileType.PLUG,
  TileType.POWER_STRIP,
  TileType.SWITCH,
];

export const isSwitched = ({ fullModel }: Device): boolean =>
  SWITCHED.includes(fullModel?.tile_config[0]?.type ?? "");

/** Says why nothing can be switched just now; undefined while something can. */
export function getObstacle(subject: Device | Group): TranslationKey | undefined {
  const members = subject instanceof Device ? [subject] : subject.devices;
  if (members.every(({ updating }) => updating)) return "tiles.plug.updating";
  if (!members.some(({ online, updating }) => online && !updating)) return "tiles.plug.offline";
  return undefined;
}

/** Switches a device as its tile does. The user is told when that fails. */
export async function switchDevice(device: Device, on: boolean): Promise<void> {
  await attempt(getMainTileActionTranslator(device).setActive(on), () => {
    const toggle = translate(on ? "tiles.plug.on" : "tiles.plug.off").toUpperCase();
    showFailure("tiles.plug.deviceToggleError", { deviceName: device.name, toggle });
  });
}
