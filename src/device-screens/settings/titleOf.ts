/*
 * Gives a settings row its heading: titleText if there is one, otherwise cloudText's answer for
 * title.
 */
import { cloudText } from "@/core/cloudText";
import type { SettingEntry } from "@/devices/models/settingsSchema";

export const titleOf = ({ title, titleText }: SettingEntry): string => titleText || cloudText(title);
