import { RuleEventType, RulesVersion } from "../constants";
import type { RuleAction, RuleSetting, TimeFrame } from "./rule";

/** The whole day, a span of it, or one moment. */
export type TimeType = "anytime" | "timeRange" | "scheduledTime";

export interface PendingRuleTimeFrame extends TimeFrame {
  readonly type?: TimeType;
}

/** The rule that an editor is making or changing. */
export interface PendingRule {
  readonly name?: string;
  /** Begun with a template, whose words stand for the name until the user gives one. */
  readonly isQuick?: boolean;
  readonly device_id?: string;
  readonly event_type?: string;
  readonly timeFrames: readonly PendingRuleTimeFrame[];
  readonly actions: readonly RuleAction[];
  readonly settings: readonly RuleSetting[];
  readonly smart_detection_types: readonly string[];
  readonly version?: number;
}

export const createPendingRuleDefaultModel = (): PendingRule => ({
  event_type: RuleEventType.MOTION,
  timeFrames: [],
  actions: [],
  settings: [],
  smart_detection_types: [],
  version: RulesVersion,
});
