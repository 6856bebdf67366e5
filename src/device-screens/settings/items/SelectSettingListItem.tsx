/*
 * Shows a row's present choice and opens a picker with the others. choicesOf builds the choices
 * from the row's number range or its options. The picker deals in their indexes, and choose turns
 * an index back into a value for useSetting to write. Afterwards a setting listed in EVENTS is
 * logged, except in a scene.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { cloudText } from "@/core/cloudText";
import { translate } from "@/core/i18n";
import { getSupportedTimezone } from "@/core/timezones";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import { PickerSelect } from "@/platform/pickerSelect";
import { titleOf } from "../titleOf";
import { makeItemId, type SettingItemProps } from "./itemProps";
import { SettingRow } from "./SettingRow";
import { type SettingValue, useSetting } from "./useSetting";

/**
 * Keyed by settingId; a setting that isn't listed here changes without an event.
 */
const EVENTS: Partial<Record<string, AnalyticsEvent>> = {
  timeZone: AnalyticsEvent.TIMEZONE_EDIT_TAP,
  "motion.status": AnalyticsEvent.MOTION_SENSITIVITY_TAP,
  "video.resolution": AnalyticsEvent.IMAGE_QUALITY_TAP,
  "video.nightVision": AnalyticsEvent.NIGHT_VISION_TAP,
  "siren.autooff": AnalyticsEvent.SIREN_DURATION_TAP,
};

/**
 * Rows with these titles get a degree sign before the unit, as in "21° C".
 */
const IN_DEGREES = new Set(["deviceSettings.maximumTemperature", "deviceSettings.minimumTemperature"]);

interface Choice {
  label: string;
  value: SettingValue;
}

/**
 * An upper bound alone makes a row numeric, and choicesOf then ignores its options.
 */
const hasNumbers = ({ range }: SettingEntry) => range.max !== undefined;

function numbersOf({ title, range: { min = 0, max = 0, step, unit } }: SettingEntry): Choice[] {
  // A missing step, or one below 1, counts as 1, which also rules out a division by zero.
  const distance = Math.max(step ?? 1, 1);
  // From 30 to 80 by 5 this is 50 / 5 + 1 = 11 numbers, both ends included. From 0 to 10 by 4 it
  // is 3, namely 0, 4 and 8, so the upper bound itself isn't offered. A range that runs backwards
  // offers nothing.
  const count = Math.max(Math.floor((max - min) / distance) + 1, 0);
  const degree = IN_DEGREES.has(title) ? "°" : "";
  return Array.from({ length: count }, (_, index) => {
    const value = min + index * distance;
    // Without a unit the label ends in a space, which the row trims from the chosen one.
    return { value, label: `${value}${degree} ${unit ? cloudText(unit).trim() : ""}` };
  });
}

/** What a row offers: the numbers of its range, or else its options. */
export function choicesOf(settingItem: SettingEntry): Choice[] {
  if (hasNumbers(settingItem)) return numbersOf(settingItem);
  return settingItem.options.map(({ value, label }) => ({
    value,
    label:
      settingItem.settingId === "timeZone"
        ? translate(getSupportedTimezone(String(value)).translationKey)
        : cloudText(label ?? String(value)),
  }));
}

const styles = StyleSheet.create({ value: { maxWidth: 190, textAlign: "right" } });

/** A row that opens a list of choices. */
export const SelectSettingListItem = observer(function SelectSettingListItem({
  device,
  settingItem,
  disabled = false,
  separator,
  isSceneAction = false,
}: SettingItemProps) {
  const { cm } = useTheme();
  const { value, change } = useSetting(device, settingItem, {
    isSceneAction,
    isRaw: hasNumbers(settingItem),
  });
  const choices = choicesOf(settingItem);
  // Compared as strings, so that 1 and "1" are the same choice. A value that isn't offered gives
  // -1, and the row then shows the text of deviceSettings.set in place of a label.
  const chosen = choices.findIndex((choice) => String(choice.value) === String(value));
  const idOf = makeItemId("selectSettingListItem", settingItem);

  const choose = async (index: number) => {
    const newValue = choices[index]?.value;
    // Picking the present choice again writes nothing, and neither does an index that has no
    // choice.
    if (newValue === undefined || index === chosen) return;
    await change(newValue);
    const event = EVENTS[settingItem.settingId ?? ""];
    // In a scene the row sets up an action, so it isn't logged as a change to the device.
    if (!event || isSceneAction) return;
    const { deviceType } = device;
    Analytics.logTimedEvent(event, { newValue, deviceType });
  };

  return (
    <View>
      <SettingRow
        disabled={disabled}
        rightContent={
          <Text
            style={[styles.value, { color: cm.primary.surface }]}
            testID={idOf("right")}
            text={choices[chosen]?.label.trimEnd() ?? translate("deviceSettings.set")}
          />
        }
        separators={separator}
        subtitle={settingItem.subtitle && cloudText(settingItem.subtitle)}
        title={titleOf(settingItem)}
      />
      <PickerSelect
        accessibilityLabel={titleOf(settingItem)}
        cancelText={translate("common.cancel")}
        disabled={disabled}
        isCover
        items={choices.map(({ label }, index) => ({ label, value: index }))}
        onValueChange={(_value, index) => void choose(index)}
        testID={idOf("select")}
        value={chosen}
      />
    </View>
  );
});
