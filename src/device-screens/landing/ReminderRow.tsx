/*
 * Offers a row that resets a filter or cleaning reminder, if the device's settings contain one. A
 * press asks first; after consent the setting is changed, and the confirmation is told only if the
 * change succeeded.
 */
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import type { Device } from "@/devices";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import { Alert } from "@/platform/alert";
import { changeSetting } from "../settings/changeSetting";
import { TconSettingListItem } from "./TconSettingListItem";

/**
 * The keys do triple duty: they are the row's allowed names, the ending of the setting's title and
 * part of the test id. Renaming one breaks the match with the schema.
 */
const reminders = {
  resetFilterReminder: {
    alert: "deviceSettings.resetFilterReminderAlert",
    question: "deviceSettings.resetFilterReminderTitle",
    confirmation: "deviceSettings.filterReminderReset",
  },
  resetCleaningReminder: {
    alert: "deviceSettings.resetCleaningReminderAlert",
    question: "deviceSettings.resetCleaningReminderTitle",
    confirmation: "deviceSettings.cleaningReminderReset",
  },
} satisfies Record<string, Record<string, TranslationKey>>;

interface ReminderRowProps {
  name: keyof typeof reminders;
  device: Device;
  disabled: boolean;
  /** The rows among which its own may be. */
  settings: readonly SettingEntry[];
  tell: (message: string) => void;
}

/** Starts the time anew after which a device asks for care. */
export function ReminderRow({ name, device, disabled, settings, tell }: ReminderRowProps) {
  const settingItem = settings.find(({ title }) => title === `deviceSettings.${name}`);
  // An entry without a setting id has nothing to write to, so it gets no row either.
  if (!settingItem?.settingId) return null;
  const { settingId, defaultValue } = settingItem;
  const { alert, question, confirmation } = reminders[name];

  const reset = async () => {
    // Writes the opposite of the default: a default of 1 sends 0, while 0 or no default sends 1.
    if (await changeSetting(device, settingId, defaultValue === 1 ? 0 : 1)) tell(translate(confirmation));
  };
  const ask = () =>
    Alert.alert(translate(question), translate(alert), [
      { text: translate("deviceSettings.cancel") },
      { text: translate("deviceSettings.reset"), onPress: () => void reset() },
    ]);
  return (
    <TconSettingListItem
      disabled={disabled}
      onPress={ask}
      separator
      settingItem={settingItem}
      testID={`settingsListItem_${name}_listItem`}
    />
  );
}
