import type { PendingRule } from "../models/pendingRule";
import { isByClock } from "./pendingTrigger";

/** Whether the rule knows when it acts: at its times, or when its device does something within them. */
export const hasTrigger = (rule: PendingRule): boolean =>
  rule.timeFrames.length > 0 && (isByClock(rule) || Boolean(rule.device_id && rule.event_type));

export const isSimpleRuleComplete = (rule: PendingRule): boolean =>
  hasTrigger(rule) && rule.actions.length > 0;

/** An automation that may act at any time needs something to wait for. */
const isStarted = ({ device_id, timeFrames }: PendingRule): boolean =>
  Boolean(device_id) || timeFrames.every(({ type }) => type !== "anytime");

export const isAutomationComplete = (rule: PendingRule): boolean =>
  rule.actions.length > 0 && isStarted(rule);

/** What an automation does is chosen once it is clear when it acts. */
export const canChooseActions = (rule: PendingRule): boolean =>
  Boolean(rule.event_type) && rule.timeFrames.length > 0 && isStarted(rule);
