/*
 * Decides whether a setting can take a value, and in which type it is kept. likeCurrent first
 * brings the value to the type the device holds now, then acceptValue tests the result against the
 * limits for that setting. Undefined means refused at either step, and settings without limits
 * keep what likeCurrent returns.
 */
import type { Json } from "../state";
import { isRecord } from "./paths";

const RANGES: Record<string, readonly [lowest: number, highest: number]> = {
  "light.brightness": [0, 100],
  "light.colorTemp": [2000, 6500],
  "humidity.targetHumidity": [0, 100],
  "audio.soundVolume": [0, 100],
  "audio.chimeVolume": [0, 100],
  "measure.fanSpeed": [0, 5],
};

const CHOICES: Record<string, readonly string[]> = {
  "light.mode": ["music", "scene", "scene_1", "scene_2", "scene_3", "scene_4", "colour", "white"],
  "light.segmentsMode": ["distributed", "stripes", "cycle", "custom"],
  "petFountain.mode": ["normal", "smart"],
  "video.resolution": ["HIGH", "MED", "LOW"],
  "video.nightMode": ["auto", "ir_mode"],
};

const GRID_ROWS = 18;
/**
 * A row has to fit in 22 bits, so 4194303 is the highest.
 */
const GRID_ROW_END = 2 ** 22;

const isGridRow = (row: Json) => Number.isInteger(row) && Number(row) >= 0 && Number(row) < GRID_ROW_END;

const COLOUR = /^(#|0x)?[0-9a-f]{6}$/i;

/**
 * The value as the device will hold it, or undefined when the device can't take it. Devices keep to one type for each
 * setting: who sends true to one that says 1 gets 1.
 */
export function acceptValue(settingId: string, value: Json, current: Json | undefined): Json | undefined {
  // Lights hold the seconds after the last motion, or one of two words.
  if (settingId === "light.autooff") return /^(off|false|\d+)$/i.test(String(value)) ? value : undefined;
  const taken = likeCurrent(value, current);
  if (taken === undefined || taken === null) return undefined;
  const range = RANGES[settingId];
  // Values outside the range are refused, not clamped: a brightness of 101 gives undefined.
  if (range) return typeof taken === "number" && taken >= range[0] && taken <= range[1] ? taken : undefined;
  const choices = CHOICES[settingId];
  if (choices) return typeof taken === "string" && choices.includes(taken) ? taken : undefined;
  if (settingId === "name") return typeof taken === "string" && taken.trim() ? taken : undefined;
  if (settingId === "motion.gridMap")
    return Array.isArray(taken) && taken.length === GRID_ROWS && taken.every(isGridRow) ? taken : undefined;
  // Six hex digits pass with "#", "0x" or no prefix, and so does the single "0".
  if (settingId === "light.color")
    return typeof taken === "string" && (taken === "0" || COLOUR.test(taken)) ? taken : undefined;
  return taken;
}

function likeCurrent(value: Json, current: Json | undefined): Json | undefined {
  if (typeof current === "number") {
    // Number("") is 0, so blank text is made NaN here to be refused; "50" becomes 50 and true
    // becomes 1.
    const number = typeof value === "string" && value.trim() === "" ? Number.NaN : Number(value);
    return Number.isNaN(number) ? undefined : number;
  }
  if (typeof current === "boolean") {
    if (typeof value === "boolean") return value;
    // Only the numbers 1 and 0 stand in for true and false; the texts "1" and "true" are refused.
    return value === 1 || value === 0 ? value === 1 : undefined;
  }
  if (typeof current === "string")
    return typeof value === "string" || typeof value === "number" ? String(value) : undefined;
  if (Array.isArray(current)) return Array.isArray(value) ? value : undefined;
  if (isRecord(current)) return isRecord(value) ? value : undefined;
  // Without a present value there is no type to follow, so the value stays as sent.
  return value;
}
