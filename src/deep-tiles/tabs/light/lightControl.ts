import type { LightPicker } from "@/deep-tiles/core-controls";
import type { Device, Group } from "@/devices";
import type { LightActionTranslator, TranslatorRef } from "@/devices/control";
import { LightFeatures } from "@/devices/enums";
import type { ScrollViewRef } from "@/platform/scroll";

/** What each control of a light's page is given. */
export interface LightControlProps {
  device: Device;
  deepTileActionTranslator: TranslatorRef<LightActionTranslator>;
  /** The page, which stands still while a ring is turned. */
  scrollViewRef?: ScrollViewRef;
}

/** What is picked on the ring of a light: the wanted one where it has both, or else the only one. */
export function choosePicker(light: Device | Group, wanted: LightPicker): LightPicker {
  if (!light.supportsFeature(LightFeatures.COLOR_MODE)) return "temperature";
  return light.supportsFeature(LightFeatures.COLOR_TEMP) ? wanted : "color";
}
