import type { TranslationKey } from "@/content/i18n";
import type { Device } from "@/devices";
import { outageOf } from "./stateLines";
import type { DeviceConfigs } from "./tileProps";

type LiveViewConfig = DeviceConfigs["liveview"];

type CameraState = Pick<
  Device,
  | "online"
  | "updating"
  | "isACPowered"
  | "isAsleep"
  | "isBatteryCharging"
  | "isBatteryEmpty"
  | "isBatteryLow"
  | "isBatterySupported"
  | "isLowPowerMode"
  | "isPrivacyModeSupported"
  | "isThumbnailAwaited"
  | "thumbnailAgeStr"
  | "thumbnailUrl"
>;

/** A picture of no known age is none; while it or its age is being looked up, it counts. */
export const hasPreview = ({ thumbnailUrl, isThumbnailAwaited, thumbnailAgeStr }: CameraState): boolean =>
  (isThumbnailAwaited || Boolean(thumbnailUrl)) && thumbnailAgeStr !== "";

/** `isOn` while privacy mode is off. Nothing where the tile tells how old its picture is. */
export function getLiveViewLine(camera: CameraState, isOn: boolean): TranslationKey | undefined {
  const outage = outageOf(camera);
  if (outage) return `tiles.liveView.${outage}`;
  if (camera.isAsleep) return "tiles.liveView.activating";
  if (camera.isBatterySupported && camera.isBatteryLow) return "tiles.liveView.lowBattery";
  if (camera.isBatteryEmpty || (camera.isBatterySupported && camera.isLowPowerMode))
    return "tiles.liveView.lowPowerMode";
  if (!isOn) return "tiles.liveView.privacyMode";
  return hasPreview(camera) ? undefined : "tiles.liveView.noPreview";
}

/** Icons that stand out from the picture, or from the plain tile where there is none. */
export function getLiveViewIcons(
  config: LiveViewConfig,
  camera: CameraState,
  isOn: boolean,
  editing: boolean,
): Pick<LiveViewConfig, "icon_active" | "icon_offline"> {
  const { icon_active, icon_inactive, icon_offline, icon_active_placeholder, icon_offline_placeholder } =
    config;
  const isUnseen = !isOn && (camera.updating || !camera.online || editing);
  if (camera.isAsleep || isUnseen)
    return { icon_active: icon_inactive, icon_offline: icon_offline_placeholder };
  return hasPreview(camera)
    ? { icon_active, icon_offline }
    : { icon_active: icon_active_placeholder, icon_offline: icon_offline_placeholder };
}

export function getLiveViewSecondaryIcon(
  config: LiveViewConfig,
  camera: CameraState,
  isOn: boolean,
): string | undefined {
  const hasPicture = Boolean(camera.thumbnailUrl);
  if (camera.updating)
    return isOn && hasPicture ? config.icon_firmware_update : config.icon_firmware_update_placeholder;
  if (!camera.isBatterySupported || camera.isACPowered) return undefined;
  if (camera.isBatteryCharging) return config.icon_battery_charging;
  if (camera.isBatteryEmpty) return config.icon_battery_empty;
  if (!camera.isBatteryLow && !camera.isLowPowerMode) return undefined;
  return hasPicture ? config.icon_battery_low : config.icon_battery_low_placeholder;
}

const SHADE_HEIGHTS = [
  [200, "65%"],
  [300, "37%"],
  [450, "25%"],
] as const;

/** How far down the shade behind the texts reaches: about as far in a tall tile as in a small one. */
export const getShadeHeight = (tileHeight: number) =>
  SHADE_HEIGHTS.find(([below]) => tileHeight < below)?.[1] ?? "16%";
