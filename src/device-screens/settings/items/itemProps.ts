import type { Device } from "@/devices";
import type { SettingEntry } from "@/devices/models/settingsSchema";

export interface SettingItemProps {
  device: Device;
  settingItem: SettingEntry;
  disabled?: boolean;
  /** The line under the row. */
  separator?: boolean;
  /** What a row without a control shows as its value, where the page knows better words for it. */
  getSettingValue?: (settingItem: SettingEntry) => unknown;
  /** The choices go into the scene that is being made. */
  isSceneAction?: boolean;
}

/** Names an element of a row after the row's kind and its setting. */
export const makeItemId =
  (kind: string, { settingId, pageId, type }: SettingEntry) =>
  (element: string): string =>
    `${kind}_${settingId ?? pageId ?? type}_${element}`;
