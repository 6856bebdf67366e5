export type BatteryLevel = "low" | "medium" | "high";

/** The highest level that still counts as low, where the product doesn't say otherwise. */
export const LOW_BATTERY = 20;
const HALF = 50;
const FULL = 95;

/** In what words people are told how much is left. */
export function batteryLevelOf(percent: number, lowBatteryThreshold = LOW_BATTERY): BatteryLevel {
  if (percent < 1 || percent <= lowBatteryThreshold) return "low";
  return percent < HALF ? "medium" : "high";
}

export const isFullyCharged = (percent: number): boolean => percent >= FULL;
