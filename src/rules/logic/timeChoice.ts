import type { PendingRuleTimeFrame, TimeType } from "../models/pendingRule";

interface TimeChoiceFacts {
  /** The rule runs by the clock, without a trigger. */
  isScheduling?: boolean;
  isQuickRule?: boolean;
  /** A stored automation is being changed. */
  isEditMode?: boolean;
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
    anytime: offer(!isScheduling && (isEditMode === true || !isQuickRule), isOther("anytime")),
    scheduledTime: offer(
      !isQuickRule || (isScheduling === true && !isOther("scheduledTime")),
      !isSimple && (hasTrigger || (isOther("scheduledTime") && isOther("anytime"))),
    ),
    timeRange: offer(!isScheduling || !isOther("timeRange"), isOther("timeRange") && isOther("anytime")),
  };
}

/** Puts a time among those of a rule. Any time, and the first one of a new rule, leaves no room for others. */
export function withTimeFrame(
  frames: readonly PendingRuleTimeFrame[],
  frame: PendingRuleTimeFrame,
  { timeFrameIndex, isInitialTimeFrame }: { timeFrameIndex?: number; isInitialTimeFrame?: boolean },
): PendingRuleTimeFrame[] {
  if (frame.type === "anytime" || isInitialTimeFrame) return [frame];
  return timeFrameIndex === undefined || timeFrameIndex >= frames.length
    ? [...frames, frame]
    : frames.with(timeFrameIndex, frame);
}

/** The days in the order in which they were chosen, which the cloud keeps. */
export const withChosenDays = (days: readonly string[], chosen: readonly string[]): string[] => [
  ...days.filter((day) => chosen.includes(day)),
  ...chosen.filter((day) => !days.includes(day)),
];
