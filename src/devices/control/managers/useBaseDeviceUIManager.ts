import { useShownValue } from "@/common/useShownValue";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { isTranslationKey, translate } from "@/core/i18n";
import type { Device } from "../../Device";
import type { DeepTileActionTranslator } from "../translators/DeepTileActionTranslator";
import type { TranslatorRef } from "../useActionTranslator";
import { attempt, levelWithin, showFailure } from "./changes";

/** "On" or "Off", as the tiles of that type say it. */
function toggleWord(tileType: string, on: boolean): string {
  const word = on ? "on" : "off";
  const kind = tileType.replace(/_(.)/g, (_match, letter: string) => letter.toUpperCase());
  const key = `tiles.${kind}.${word}`;
  return translate(!tileType.includes("light") && isTranslationKey(key) ? key : `tiles.light.${word}`);
}

/** Power and level of a device on its control page. The calls never reject: the user has been told of a failure. */
export function useBaseDeviceUIManager(
  device: Device,
  translator: TranslatorRef<DeepTileActionTranslator>,
  deviceType?: string,
) {
  const [active, setActiveLocal] = useShownValue(translator.current.active);
  const [activeSecondary, setActiveSecondaryLocal] = useShownValue(translator.current.activeSecondary);
  // A lamp that goes off or on under the finger shows the level that it has.
  const isOn = translator.current.active;
  const [{ level }, showLevel] = useShownValue({ level: translator.current.level, isOn });
  const setLevelLocal = (value: number | undefined) => showLevel({ level: value, isOn });
  const isActive = device.online && active;
  const isSecondaryActive = device.online && activeSecondary;

  const toggle = async (on: boolean, change: Promise<void>, takeBack: () => void) => {
    await attempt(change, () => {
      takeBack();
      const tileType = deviceType ?? device.fullModel?.tile_config[0]?.type ?? "";
      const values = { deviceName: device.name, toggle: toggleWord(tileType, on) };
      showFailure("tiles.light.deviceToggleError", values);
    });
  };

  return {
    isActive,
    setActiveLocal,
    async toggleActiveToActionManager(): Promise<void> {
      if (!isActive) {
        Analytics.logTimedEvent(AnalyticsEvent.DEVICE_CONTROL_TOGGLE_TAP, {
          singleDeviceOrGroup: "single device",
          deviceType,
        });
      }
      const takeBack = () => setActiveLocal(translator.current.active);
      await toggle(!isActive, translator.current.setActive(!isActive), takeBack);
    },

    isSecondaryActive,
    setActiveSecondaryLocal,
    async toggleSecondaryActiveToActionManager(): Promise<void> {
      const takeBack = () => setActiveSecondaryLocal(translator.current.activeSecondary);
      await toggle(!isSecondaryActive, translator.current.setActiveSecondary(!isSecondaryActive), takeBack);
    },

    level: level ?? 1,
    setLevelLocal,
    async setLevelToActionManager(value: number): Promise<void> {
      const { config } = translator.current;
      await attempt(translator.current.setLevel(levelWithin(value, config.level_setting_values)), () => {
        setLevelLocal(translator.current.level);
        showFailure("tiles.light.lightBrightnessError", { deviceName: device.name });
      });
    },
  };
}
