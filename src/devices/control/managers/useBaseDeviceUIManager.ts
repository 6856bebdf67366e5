import { useEffect } from "react";
import { useLatest } from "@/common/useLatest";
import { useOnChange } from "@/common/useOnChange";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { attempt } from "@/core/attempt";
import { isTranslationKey, translate } from "@/core/i18n";
import { tellFailure } from "@/core/tellFailure";
import type { Device } from "../../Device";
import type { DeepTileActionTranslator } from "../translators/DeepTileActionTranslator";
import type { TranslatorRef } from "../useActionTranslator";
import { levelWithin } from "./levelWithin";

/** "On" or "Off", as the tiles of that type say it. */
function toggleWord(tileType: string, on: boolean): string {
  const word = on ? "on" : "off";
  const kind = tileType.replace(/_(.)/g, (_match, letter: string) => letter.toUpperCase());
  const key = `tiles.${kind}.${word}`;
  return translate(!tileType.includes("light") && isTranslationKey(key) ? key : `tiles.light.${word}`);
}

/**
 * Power and level of a device on its control page, as the device has them; what ends in "Local" shows on this phone only.
 * The calls never reject: the user has been told of a failure.
 */
export function useBaseDeviceUIManager(
  device: Device,
  translator: TranslatorRef<DeepTileActionTranslator>,
  deviceType?: string,
) {
  const { active, activeSecondary, level } = translator.current;
  const isActive = device.online && active;
  const isSecondaryActive = device.online && activeSecondary;

  // A lamp that goes off or on under the finger, or whose page closes there, shows the level that it has.
  const dropLevel = useLatest(() => translator.current.dropLevel());
  useOnChange(active, dropLevel);
  useEffect(() => dropLevel, [dropLevel]);

  const toggle = async (on: boolean, change: Promise<void>) => {
    await attempt(change, (error) => {
      const tileType = deviceType ?? device.fullModel?.tile_config[0]?.type ?? "";
      const values = { deviceName: device.name, toggle: toggleWord(tileType, on) };
      const isLight = tileType.includes("light") || device.isCamera;
      tellFailure(error, {
        messageTx: isLight ? "tiles.light.deviceToggleError" : "tiles.plug.deviceToggleError",
        values,
      });
    });
  };

  return {
    isActive,
    setActiveLocal: (on: boolean) => {
      const { active: whenOn, inactive } = translator.current.config.toggle_setting_values ?? {};
      translator.current.preview("toggle_setting_id", on ? whenOn : inactive);
    },
    async toggleActiveToActionManager(): Promise<void> {
      if (!isActive) {
        Analytics.logTimedEvent(AnalyticsEvent.DEVICE_CONTROL_TOGGLE_TAP, {
          singleDeviceOrGroup: "single device",
          deviceType,
        });
      }
      await toggle(!isActive, translator.current.setActive(!isActive));
    },

    isSecondaryActive,
    setActiveSecondaryLocal: (on: boolean) => {
      const { active: whenOn, inactive } = translator.current.config.secondary_toggle_setting_values ?? {};
      translator.current.preview("secondary_toggle_setting_id", on ? whenOn : inactive);
    },
    async toggleSecondaryActiveToActionManager(): Promise<void> {
      await toggle(!isSecondaryActive, translator.current.setActiveSecondary(!isSecondaryActive));
    },

    level: level ?? 1,
    setLevelLocal: (value: number) => translator.current.preview("level_setting_id", value),
    async setLevelToActionManager(value: number): Promise<void> {
      const { config } = translator.current;
      await attempt(translator.current.setLevel(levelWithin(value, config.level_setting_values)), {
        messageTx: "tiles.light.lightBrightnessError",
        values: { deviceName: device.name },
      });
    },
  };
}
