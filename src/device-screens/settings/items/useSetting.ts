import { useState } from "react";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { getCurrentSettingValue } from "@/devices/helpers";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import { changeSetting } from "../changeSetting";
import { getSettingValue } from "../settingValues";

export type SettingValue = string | number | boolean;

interface Setting {
  value: unknown;
  /** Shows the value at once. Resolves to whether the device has taken it; the user knows by then. */
  change(value: SettingValue): Promise<boolean>;
}

interface SettingOptions {
  isSceneAction: boolean;
  /** The device's own value rather than the option that comes closest to it. */
  isRaw?: boolean;
}

/**
 * The setting behind a row, for an observing component. The only place that tells whether a choice goes to the device
 * or into the scene that is being made.
 */
export function useSetting(
  device: Device,
  settingItem: SettingEntry,
  { isSceneAction, isRaw = false }: SettingOptions,
): Setting {
  const { scenesStore } = useStores();
  const { settingId, defaultValue } = settingItem;
  const [ownValue, setOwnValue] = useState<SettingValue | undefined>(defaultValue);

  if (!settingId)
    return {
      value: ownValue,
      async change(value) {
        setOwnValue(value);
        return true;
      },
    };

  if (isSceneAction) {
    const { pendingScene, temporarySceneActions } = scenesStore;
    return {
      value: getSettingValue(settingItem, device, pendingScene.actions, temporarySceneActions, true),
      async change(value) {
        scenesStore.addSceneAction(device.id, settingId, value);
        return true;
      },
    };
  }

  return {
    value: getCurrentSettingValue(device, settingItem, isRaw),
    change: (value) => changeSetting(device, settingId, value),
  };
}
