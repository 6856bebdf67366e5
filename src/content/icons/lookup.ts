import { homeIcons } from "./homeIcons";
import type { IconName } from "./registry";

const names = new Set(Object.keys(homeIcons));

/** Those of the control pages are known once they are there; until then they can't be drawn either. */
export const learnNames = (icons: object): void => {
  for (const name of Object.keys(icons)) names.add(name);
};

const isIconName = (text: string): text is IconName => names.has(text);

/** The one door through which a name from the cloud becomes an icon name. */
export const toIconName = (text: string | null | undefined): IconName | undefined =>
  text != null && isIconName(text) ? text : undefined;

/** Keys of the cloud's tiles that are no icon names themselves. */
const TILE_KEYS: ReadonlyMap<string, IconName> = new Map([
  ["battery_full", "devicesStatusBatteryFull"],
  ["battery_half", "devicesStatusBattery50"],
  ["battery_low", "devicesStatusBatteryLow"],
  ["battery_empty", "devicesStatusBatteryEmpty"],
  ["battery_charging", "devicesStatusBatteryCharging"],
  ["dvr_cam_offline", "devicesStatusCameraOffline"],
  ["dvr_cam_loading", "devicesStatusCameraLoading"],
  ["dvr_cam_privacy", "devicesStatusCameraPrivacy"],
  ["siren_offline", "devicesStatusSirenDisabled"],
  ["chime_offline", "devicesControlsChimeDisabled"],
]);

/** The icon for a value of a tile's configuration; none for a value that stands for no icon. */
export const getTileIcon = (key: string | null | undefined): IconName | undefined =>
  toIconName(key) ?? (key == null ? undefined : TILE_KEYS.get(key));
