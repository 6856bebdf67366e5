import { SnackbarDuration } from "@/components";
import { cloudText } from "@/core/cloudText";
import { logger } from "@/core/logger";
import { getSetting } from "@/core/settingPath";
import { tellFailure } from "@/core/tellFailure";
import type { Device } from "./Device";
import { LightFeatures } from "./enums";
import { kindsThatAre } from "./kinds";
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

export function isDimmable(device: Device): boolean {
  const tile = device.fullModel?.tile_config[0];
  const features = tile && "features" in tile ? tile.features : undefined;
  return features !== undefined && "dimmable" in features && features.dimmable;
}

const STYLED_LIGHT_TYPES = kindsThatAre("styledLight");

/** Lights that shine in one way at a time: in a colour, in a white, or in a scene of their own. */
export const hasLightStyle = ({ deviceType }: Pick<Device, "deviceType">): boolean =>
  STYLED_LIGHT_TYPES.includes(deviceType);

/** Whether the guided tour of its kind has something to lead through: a light without a ring has not. */
export const canBeToured = (device: Device): boolean =>
  device.supportsFeature("onboardingSupport") &&
  (!device.isLightType ||
    device.supportsFeature(LightFeatures.COLOR_MODE) ||
    device.supportsFeature(LightFeatures.COLOR_TEMP));
