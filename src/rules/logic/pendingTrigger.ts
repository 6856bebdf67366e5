import type { Device } from "@/devices";
import { RuleEventType } from "../constants";
import type { PendingRule } from "../models/pendingRule";
import { isSetOffByDevice } from "../models/rule";
import { firstTimeFrame } from "./conversions";
import { SmartTriggers } from "./vocabulary";

/** Everything that a device can notice. */
export const detectionsOf = (device?: Pick<Device, "fullModel">): string[] =>
  (device?.fullModel?.rules_metadata.triggers ?? []).filter((trigger) => trigger !== RuleEventType.SCHEDULE);

export const isByClock = ({ event_type }: Pick<PendingRule, "event_type">): boolean =>
  event_type === RuleEventType.SCHEDULE;

/** The device that a simple rule is about. One that runs by the clock is about the device that it switches. */
export const deviceOfRule = (rule: PendingRule): string | undefined =>
  (isByClock(rule) && rule.actions.find(({ device_id }) => device_id)?.device_id) || rule.device_id;

/** A device that sets off the rule by what it notices has to be taken out before another can take its place. */
export const canChooseTrigger = (rule: PendingRule, { id }: Pick<Device, "id">): boolean =>
  !isSetOffByDevice(rule) || rule.device_id === id;

/** The times that the user has chosen, where they go with the trigger: no device acts within a single moment. */
function timesFor(
  event_type: string | undefined,
  chosen: PendingRule["timeFrames"],
): PendingRule["timeFrames"] {
  const senseless = isByClock({ event_type }) ? "anytime" : "scheduledTime";
  const kept = chosen.filter(({ type }) => type !== senseless);
  return kept.length > 0 ? kept : [firstTimeFrame(event_type)];
}

/** The rule waits for the device to do something. It may do so at any time, unless the user has chosen when. */
export const stateTriggerOf = (
  { timeFrames }: PendingRule,
  device_id: string,
  event_type: string | undefined,
): Pick<PendingRule, "device_id" | "event_type" | "smart_detection_types" | "timeFrames"> => ({
  device_id,
  event_type,
  smart_detection_types: [],
  timeFrames: timesFor(event_type, timeFrames),
});

/** What a rule gets when a device is chosen to set it off. */
export function triggerOf(
  { timeFrames, smart_detection_types: smart }: PendingRule,
  device: Pick<Device, "id" | "fullModel">,
  isScheduling = false,
): Pick<PendingRule, "device_id" | "event_type" | "smart_detection_types" | "timeFrames"> {
  const detection =
    detectionsOf(device).find((kind) => !SmartTriggers.includes(kind)) ?? RuleEventType.MOTION;
  const event_type = isScheduling ? RuleEventType.SCHEDULE : detection;
  return {
    device_id: device.id,
    event_type,
    smart_detection_types: smart.filter((kind) => detectionsOf(device).includes(kind)),
    timeFrames: timesFor(event_type, timeFrames),
  };
}
