import { SnackbarDuration } from "@/components";
import { cloudText } from "@/core/cloudText";
import { DeepTileIllustrations, DeepTileTypes } from "@/core/enums";
import { logger } from "@/core/logger";
import { getSetting } from "@/core/settingPath";
import { tellFailure } from "@/core/tellFailure";
import type { Device } from "./Device";
import { DeviceType, LightFeatures } from "./enums";
import { Group } from "./Group";
import type { SettingEntry, SettingsOption } from "./models/settingsSchema";

export { describeDeviceType, mentionDeviceType } from "./deviceTypeNames";
export { getGroupTimerForDevice, setGroupTimerForDevice } from "./groupTimerRegistry";

/** How the snackbars of the device settings begin. */
export const defaultClosableSnackBar = {
  visible: false,
  duration: SnackbarDuration.SHORT,
  closeButton: true,
  preset: "secondary",
} as const;

/** The value that a settings row shows; `raw` leaves out the row's options. */
export function getCurrentSettingValue(device: Device, settingItem: SettingEntry, raw = false): unknown {
  if (!settingItem.settingId) {
    logger.warn("No settingId provided for settingItem: ", settingItem);
    return undefined;
  }
  if (!raw && (settingItem.type === "select" || settingItem.type === "toggle"))
    return getCurrentSettingOption(device, settingItem)?.value;
  return getSetting(device.data, settingItem.settingId) ?? settingItem.defaultValue;
}

/** The option that matches the device's value, else the default one, else the first. */
export function getCurrentSettingOption(
  device: Device,
  { settingId = "", options, defaultValue }: SettingEntry,
): SettingsOption | undefined {
  const value = getSetting(device.data, settingId) ?? undefined;
  const optionOf = (wanted: unknown) =>
    wanted === undefined ? undefined : options.find((option) => option.value === wanted);
  return (
    // A device may say 120 where the schema says "120", or the other way round.
    (value === undefined ? undefined : options.find((option) => String(option.value) === String(value))) ??
    optionOf(defaultValue) ??
    (typeof value === "string" ? optionOf(Number.parseInt(value, 10)) : undefined) ??
    options[0]
  );
}

export function onSettingsUpdateError(deviceName: string, error?: unknown): void {
  tellFailure(error, {
    messageTx: "deviceSettings.settingUpdateError",
    values: { device: deviceName },
    buttons: [{ tx: "deviceSettings.ok" }],
  });
}

const BYTE_UNITS = ["B", "KB", "MB", "GB", "TB"];

/** 1536 reads "1.5 KB", or "1,5 ko" in French. */
export function convertByteToReadable(bytes: number | undefined): string {
  if (!bytes) return cloudText("0 B");
  const unit = Math.min(Math.floor(Math.log2(bytes) / 10), BYTE_UNITS.length - 1);
  return cloudText(`${Number((bytes / 1024 ** unit).toFixed(2))} ${BYTE_UNITS[unit]}`);
}

const ILLUSTRATIONS: Partial<Record<string, DeepTileIllustrations>> = {
  [DeepTileTypes.PLUG]: DeepTileIllustrations.OUTLET,
  [DeepTileTypes.PLUG_GROUP]: DeepTileIllustrations.OUTLET,
  [DeepTileTypes.POWER_STRIP]: DeepTileIllustrations.POWER_STRIP,
  [DeepTileTypes.LIGHT_STRIP]: DeepTileIllustrations.LED_STRIP,
  [DeepTileTypes.LIGHT_STRIP_GROUP]: DeepTileIllustrations.LED_STRIP,
  [DeepTileTypes.DEFAULT_CAMERA]: DeepTileIllustrations.CAMERA,
  [DeepTileTypes.BABY_MONITOR]: DeepTileIllustrations.CAMERA,
  [DeepTileTypes.PET_CAMERA]: DeepTileIllustrations.PET_CAMERA,
  [DeepTileTypes.FLOODLIGHT_CAMERA]: DeepTileIllustrations.FLOODLIGHT,
  [DeepTileTypes.DOORBELL_CAMERA]: DeepTileIllustrations.DOORBELL,
  [DeepTileTypes.PET_FEEDER]: DeepTileIllustrations.PET_FEEDER,
  [DeepTileTypes.PET_FOUNTAIN]: DeepTileIllustrations.PET_FOUNTAIN,
  [DeepTileTypes.RECORDER]: DeepTileIllustrations.RECORDER,
  [DeviceType.OUTLET]: DeepTileIllustrations.OUTLET,
  [DeviceType.OUTDOOR_CAMERA]: DeepTileIllustrations.CAMERA,
  [DeviceType.WINDOW_CAMERA]: DeepTileIllustrations.CAMERA,
  [DeviceType.HUMIDIFIER]: DeepTileIllustrations.HUMIDIFIER,
  [DeviceType.AIR_PURIFIER]: DeepTileIllustrations.AIR_PURIFIER,
  [DeviceType.DIFFUSER]: DeepTileIllustrations.DIFFUSER,
  [DeviceType.GARAGE_DOOR]: DeepTileIllustrations.GARAGE_DOOR,
};

export function isDimmable(device: Device): boolean {
  const tile = device.fullModel?.tile_config[0];
  const features = tile && "features" in tile ? tile.features : undefined;
  return features !== undefined && "dimmable" in features && features.dimmable;
}

/** Lights that shine in one way at a time: in a colour, in a white, or in a scene of their own. */
export const hasLightStyle = ({ deviceType }: Pick<Device, "deviceType">): boolean =>
  deviceType === DeviceType.BULB || deviceType === DeviceType.LIGHT_STRIP;

/** The picture on the control page of a device or group. */
export function getIllustrationForDeepTile(deviceOrGroup: Device | Group): DeepTileIllustrations {
  if (deviceOrGroup instanceof Group) return ILLUSTRATIONS[deviceOrGroup.type] ?? DeepTileIllustrations.LIGHT;
  const kind = deviceOrGroup.data.device_type ?? "";
  if (kind === DeepTileTypes.SWITCH)
    return isDimmable(deviceOrGroup) ? DeepTileIllustrations.DIMMER_SWITCH : DeepTileIllustrations.SWITCH;
  return ILLUSTRATIONS[kind] ?? DeepTileIllustrations.LIGHT;
}

/** Whether the guided tour of its kind has something to lead through: a light without a ring has not. */
export const canBeToured = (device: Device): boolean =>
  device.supportsFeature("onboardingSupport") &&
  (!device.isLightType ||
    device.supportsFeature(LightFeatures.COLOR_MODE) ||
    device.supportsFeature(LightFeatures.COLOR_TEMP));
