import { replaceAt } from "@/common/replaceAt";
import type { PendingRule, PendingRuleTimeFrame, TimeType } from "../models/pendingRule";
import type { RuleAction } from "../models/rule";
import { deviceOfRule } from "./pendingTrigger";
import { RuleActionType } from "./vocabulary";

interface TimeChoiceFacts {
  /** The rule runs by the clock, without a trigger. */
  isScheduling: boolean;
  /** The time comes from a template, or from an automation that is stored already. */
  isQuickRule: boolean;
  /** A stored automation is being changed. */
  isEditMode: boolean;
  /** The kind of time that the rule has already. All times of a rule are of one kind. */
  allowed?: TimeType;
  isSimple: boolean;
  /** A device sets the rule off. */
  hasTrigger: boolean;
}

type Offer = "hidden" | "disabled" | "offered";

/** Which kinds of time a rule can have, given what it has already. */
export function offerTimes(facts: TimeChoiceFacts): Record<TimeType, Offer> {
  const { isScheduling, isQuickRule, isEditMode, allowed, isSimple, hasTrigger } = facts;
  const offer = (isShown: boolean, isDisabled: boolean): Offer => {
    if (!isShown) return "hidden";
    return isDisabled && !isQuickRule ? "disabled" : "offered";
  };
  const isOther = (type: TimeType) => allowed !== undefined && allowed !== type;
  return {
    // What is chosen already shows in any case.
    anytime: offer(
      !isScheduling && (isEditMode || !isQuickRule || allowed === "anytime"),
      isOther("anytime"),
    ),
    scheduledTime: offer(
      !isQuickRule || (isScheduling && !isOther("scheduledTime")),
      // No device does something within a single moment.
      hasTrigger || (!isSimple && isOther("scheduledTime") && isOther("anytime")),
    ),
    timeRange: offer(!isScheduling || !isOther("timeRange"), isOther("timeRange") && isOther("anytime")),
  };
}

/** Puts a time among those of a rule. Any time, and the first one of a new rule, leaves no room for others. */
function withTimeFrame(
  frames: readonly PendingRuleTimeFrame[],
  frame: PendingRuleTimeFrame,
  { timeFrameIndex, isInitialTimeFrame }: ChosenTimePlace,
): PendingRuleTimeFrame[] {
  if (frame.type === "anytime" || isInitialTimeFrame) return [frame];
  return timeFrameIndex === undefined || timeFrameIndex >= frames.length
    ? [...frames, frame]
    : replaceAt(frames, timeFrameIndex, frame);
}

interface ChosenTimePlace {
  /** The time that it replaces. */
  timeFrameIndex?: number;
  /** It is the first one of a new rule. */
  isInitialTimeFrame?: boolean;
}

/** What the rule is with a time that was chosen for it. */
export function withTime(
  rule: PendingRule,
  { id: _id, ...frame }: PendingRuleTimeFrame,
  { isSimple, ...place }: ChosenTimePlace & { isSimple: boolean },
): PendingRule {
  const timeFrames = withTimeFrame(rule.timeFrames, frame, place);
  // A simple rule that runs by the clock goes by the device that it switches.
  if (isSimple)
    return { ...rule, timeFrames, ...(place.isInitialTimeFrame && { device_id: deviceOfRule(rule) }) };
  const isAtSetTime = frame.type === "scheduledTime";
  return { ...rule, timeFrames, ...(isAtSetTime && { actions: withoutRecording(rule.actions) }) };
}

/** Filming takes a while, so that no automation does it at a set time. */
const withoutRecording = (actions: readonly RuleAction[]): RuleAction[] =>
  actions
    .map((action) => ({
      ...action,
      commands: action.commands.filter((command) => command !== RuleActionType.RECORD),
    }))
    .filter(({ commands }) => commands.length > 0);

/** The days in the order in which they were chosen, which the cloud keeps. */
export const withChosenDays = (days: readonly string[], chosen: readonly string[]): string[] => [
  ...days.filter((day) => chosen.includes(day)),
  ...chosen.filter((day) => !days.includes(day)),
];
