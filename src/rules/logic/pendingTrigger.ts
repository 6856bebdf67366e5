import type { Device } from "@/devices";
import type { PendingRule } from "../models/pendingRule";
import { firstTimeFrame } from "./conversions";
import { SmartTriggers } from "./vocabulary";

/** Everything that a device can notice. */
export const detectionsOf = (device?: Pick<Device, "fullModel">): string[] =>
  (device?.fullModel?.rules_metadata.triggers ?? []).filter((trigger) => trigger !== "schedule");

/** A device that sets off the rule by what it notices has to be taken out before another can take its place. */
export const canChooseTrigger = (
  { device_id, event_type }: PendingRule,
  { id }: Pick<Device, "id">,
): boolean => event_type === "schedule" || !device_id || device_id === id;

/** What a rule gets when a device is chosen to set it off. Times that the user has chosen stay. */
export function triggerOf(
  { timeFrames, smart_detection_types: smart }: PendingRule,
  device: Pick<Device, "id" | "fullModel">,
  isScheduling = false,
): Pick<PendingRule, "device_id" | "event_type" | "smart_detection_types" | "timeFrames"> {
  const detection = detectionsOf(device).find((kind) => !SmartTriggers.includes(kind)) ?? "motion";
  const event_type = isScheduling ? "schedule" : detection;
  return {
    device_id: device.id,
    event_type,
    smart_detection_types: smart.filter((kind) => detectionsOf(device).includes(kind)),
    timeFrames: timeFrames.length > 0 ? timeFrames : [firstTimeFrame(event_type)],
  };
}
