import { LocalStorage, type StoredValue } from "@/common/localStorage";
import { logger } from "@/core/logger";
import { LightWorkMode } from "../../enums";

type Kind = "mode" | "color" | "temp";

/**
 * What a light or a group of lights looked like before it followed music or showed a scene, so that it can look like
 * that again. Kept under its id, from one visit of its page to the next.
 */
export function lightMemory(id: string, defaults: { color: string; temperature: number }) {
  const recall = (kind: Kind) => LocalStorage.get(`${id}_prev_${kind}`).catch(() => undefined);
  const remember = (kind: Kind, value: StoredValue) =>
    LocalStorage.set(`${id}_prev_${kind}`, value).catch((error) =>
      logger.error("Failed to remember how a light looked:", error),
    );

  return {
    setPrevModeToLocalStorage: (mode: LightWorkMode) => remember("mode", mode),
    setPrevColorTempToLocalStorage: (value: string | number, kind: "color" | "temp") => remember(kind, value),

    async retrievePrevModeFromLocalStorage(): Promise<LightWorkMode | undefined> {
      const mode = await recall("mode");
      return Object.values(LightWorkMode).find((known) => known === mode);
    },

    async getPrevColorFromLocalStorage(): Promise<string> {
      const color = await recall("color");
      return typeof color === "string" && color ? color : defaults.color;
    },

    async getPrevTempFromLocalStorage(): Promise<number> {
      return Number.parseInt(String(await recall("temp")), 10) || defaults.temperature;
    },
  };
}
