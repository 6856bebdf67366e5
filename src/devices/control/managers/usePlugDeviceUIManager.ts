/*
 * Shows the outlets of a plug and switches one or all of them. The list and the count of active
 * outlets come from the translator at render time, while the setters ask the translator again when
 * they are called. A failure ends in an alert that names the state asked for and, for a single
 * outlet, its label.
 */
import { attempt } from "@/core/attempt";
import { cloudText } from "@/core/cloudText";
import { translate } from "@/core/i18n";
import { tellFailure } from "@/core/tellFailure";
import type { Device } from "../../Device";
import type { Outlet } from "../../models/deviceRecord";
import type { DeepTilePlugActionTranslator } from "../translators/DeepTileActionTranslator";
import type { TranslatorRef } from "../useActionTranslator";

/** The outlets of a plug or power strip. */
export function usePlugDeviceUIManager(
  device: Device,
  translator: TranslatorRef<DeepTilePlugActionTranslator>,
) {
  const outlets = translator.current.switches;
  const activeOutlets = outlets.filter(({ state }) => state).length;
  const toggleWord = (on: boolean) => translate(on ? "tiles.multiOutlet.on" : "tiles.multiOutlet.off");

  return {
    outlets,
    // Previews the whole list, so `shown` must hold the unchanged outlets too.
    setOutletsLocal: (shown: readonly Outlet[]) => device.previewSetting("switches", shown),
    active: translator.current.active,
    activeOutlets,
    hasAllOutletsDeactivated: activeOutlets === 0,

    /** `index` is the outlet's id less one, which need not be its place in `outlets`. */
    async setOutletActiveToActionManager(index: number, on: boolean | number): Promise<void> {
      await attempt(translator.current.setSwitchActive(index, on ? 1 : 0), (error) => {
        // Index 2 means the outlet with id "3", wherever it stands in the list. The label is
        // looked up only once the change has failed.
        const switchName = cloudText(outlets.find(({ id }) => id === String(index + 1))?.label ?? "");
        tellFailure(error, {
          messageTx: "tiles.multiOutlet.switchToggleError",
          values: { switchName, toggle: toggleWord(Boolean(on)) },
        });
      });
    },

    async setAllOutletsActiveToActionManager(on: boolean | number): Promise<void> {
      await attempt(translator.current.setAllSwitchesActive(on ? 1 : 0), {
        messageTx: "tiles.multiOutlet.switchesToggleError",
        values: { toggle: toggleWord(Boolean(on)) },
      });
    },
  };
}
