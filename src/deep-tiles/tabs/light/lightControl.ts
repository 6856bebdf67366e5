import type { Device } from "@/devices";
import type { LightActionTranslator, TranslatorRef } from "@/devices/control";
import type { ScrollViewRef } from "@/platform/scroll";

/** What each control of a light's page is given. */
export interface LightControlProps {
  device: Device;
  deepTileActionTranslator: TranslatorRef<LightActionTranslator>;
  /** The page, which stands still while a ring is turned. */
  scrollViewRef?: ScrollViewRef;
}
