/*
 * Brings a light back to its remembered colour or temperature. `memoryOf` ties the stored values
 * to the device and supplies white and the lowest temperature as defaults; `restoreLight` reads
 * the mode first and then only the value that this mode needs.
 */
import { DEFAULT_MIN_TEMPERATURE_VALUE } from "../constants";
import type { Device } from "../Device";
import { LightFeatures, LightWorkMode } from "../enums";
import { lightMemory } from "./managers/lightMemory";
import { LightActionTranslator } from "./translators/lightTranslators";

/** What a light looked like before it followed music or showed a scene. */
export function memoryOf(device: Device) {
  const temperature =
    device.fullModel?.action_config[0]?.temperature_setting_values?.min || DEFAULT_MIN_TEMPERATURE_VALUE;
  return lightMemory(device.id, { color: "#ffffff", temperature });
}

/** Has a light look like that again. */
export async function restoreLight(device: Device): Promise<void> {
  const light = new LightActionTranslator(device);
  const memory = memoryOf(device);
  // Decides only when no mode is stored.
  const usual = device.supportsFeature(LightFeatures.COLOR_MODE) ? LightWorkMode.COLOUR : LightWorkMode.WHITE;
  const mode = (await memory.retrievePrevModeFromLocalStorage()) ?? usual;
  // Any stored mode other than colour leads to a temperature.
  if (mode === LightWorkMode.COLOUR) await light.setColor(await memory.getPrevColorFromLocalStorage());
  else await light.setTemperature(await memory.getPrevTempFromLocalStorage());
}
