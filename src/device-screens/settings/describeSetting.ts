/*
 * Words a setting's current value for a plain row: time zones and battery states are put in words,
 * and other values pass unchanged. Giving the device first leaves a function of the row alone.
 */
import { isTranslationKey, translate } from "@/core/i18n";
import { StringUtils } from "@/core/strings";
import { getSupportedTimezone } from "@/core/timezones";
import type { Device } from "@/devices";
import { getCurrentSettingValue } from "@/devices/helpers";
import type { SettingEntry } from "@/devices/models/settingsSchema";

/**
 * A state without a translation is shown as its own word.
 */
function describeBattery(state: string | undefined): string | undefined {
  const key = `deviceSettings.batteryStates.${state}`;
  return isTranslationKey(key) ? translate(key) : StringUtils.properCase(state);
}

/** The value of a plain row in words. */
export const describeSetting =
  (device: Device) =>
  (settingItem: SettingEntry): unknown => {
    const value = getCurrentSettingValue(device, settingItem);
    // String would turn a missing value into the word "undefined".
    const text = value === undefined ? undefined : String(value);
    if (settingItem.settingId === "timeZone") return translate(getSupportedTimezone(text).translationKey);
    return settingItem.settingId === "battery.batteryStatus" ? describeBattery(text) : value;
  };
