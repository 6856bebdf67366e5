import { useRef } from "react";
import { attempt, carryOut } from "@/core/attempt";
import { translate } from "@/core/i18n";
import { tellFailure } from "@/core/tellFailure";
import { UPDATE_DEBOUNCE_DELAY_MS } from "../../constants";
import type { Device } from "../../Device";
import type { PetFountainActionTranslator } from "../translators/lightTranslators";
import {
  type DispenseActionTranslator,
  PetFeederActionTranslator,
} from "../translators/petAndMusicTranslators";
import type { TranslatorRef } from "../useActionTranslator";

/** Feeding, by a pet feeder or a pet camera. */
export function useDispenseDeviceUIManager(
  device: Device,
  translator: TranslatorRef<DispenseActionTranslator>,
) {
  const { current } = translator;
  const feeder = current instanceof PetFeederActionTranslator ? current : undefined;
  const start = useRef<ReturnType<typeof setTimeout>>(undefined);

  return {
    /** In quarters of a cup. */
    dispenseQuantity: current.dispenseQuantity,
    setDispenseQuantityLocal: (quarters: number) => current.preview("level_setting_id", quarters),
    isDispensing: current.isDispensing,
    dispenseState: feeder?.dispenseState,

    /** Takes cups. A failure is passed on to the page. */
    async setDispenseQuantityToActionManager(cups: number): Promise<void> {
      await translator.current.updateDispenseQuantity(cups);
    },

    /** Taps in quick succession are one meal, which is served even when the page closes meanwhile. */
    async toggleDispenseActiveToActionManager(): Promise<void> {
      clearTimeout(start.current);
      start.current = setTimeout(() => {
        if (!feeder) return;
        const toggle = translate("tiles.petFeeder.on").toUpperCase();
        void attempt(feeder.startDispensing(), {
          messageTx: "tiles.petFeeder.deviceToggleError",
          values: { deviceName: device.name, toggle },
          buttons: [{ tx: "tiles.petFeeder.okay" }],
        });
      }, UPDATE_DEBOUNCE_DELAY_MS);
    },
  };
}

export function usePetFountainDeviceUIManager(
  device: Device,
  translator: TranslatorRef<PetFountainActionTranslator>,
) {
  const { fountainMode } = translator.current;
  return {
    fountainMode,
    /** A failure is told, and passed on to the page. */
    async toggleFountainModeToActionManager(): Promise<void> {
      await carryOut(translator.current.toggleMode(), (error) => {
        const values = { deviceName: device.name, mode: translator.current.fountainMode };
        tellFailure(error, { messageTx: "deepTiles.petFountain.deviceModeToggleError", values });
      });
    },
  };
}
