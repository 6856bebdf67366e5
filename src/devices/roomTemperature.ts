import type { DeviceRecord } from "./models/deviceRecord";

/** What a device's `temperature.mode` says; devices without it show no temperature. */
const UNITS: Readonly<Record<number, "C" | "F">> = { 1: "C", 2: "F" };

/** In degrees of the unit that the household has chosen for the device, which measures in it. */
export function roomTemperature({ mode, currentTemperature: degrees }: DeviceRecord["temperature"]) {
  const unit = UNITS[mode ?? 0];
  return unit && degrees ? { degrees, unit } : undefined;
}
