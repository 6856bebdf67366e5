import { isTranslationKey, type TranslateValues, translate } from "@/core/i18n";
import type { SettingEntry } from "@/devices/models/settingsSchema";

/** What the cloud calls something: mostly the key of a text, and else the text itself. */
export const cloudText = (word: string, values?: TranslateValues): string =>
  isTranslationKey(word) ? translate(word, values) : word;

export const titleOf = ({ title, titleText }: SettingEntry): string => titleText || cloudText(title);
