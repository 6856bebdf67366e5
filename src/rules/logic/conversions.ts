import { compareStructural } from "mobx";
import { DateTimeUtils } from "@/core/dateTime";
import { RuleEventType, RulesVersion } from "../constants";
import type { PendingRule, PendingRuleTimeFrame, TimeType } from "../models/pendingRule";
import { isSetOffByDevice, type RuleDraft, type TimeFrame, withOneTrigger } from "../models/rule";
import { DAY_END_MS, WEEK } from "./timeFrames";

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;
/** Frames that lack less than this at both ends count as whole days. */
const TOLERANCE_MS = 30_000;

/** What runs by the clock does so at some time: its whole days are spans, whose times can be changed. */
function typeOf(
  { start_offset_ms: start, end_offset_ms: end }: TimeFrame,
  rule: Parameters<typeof isSetOffByDevice>[0],
): TimeType {
  const isWholeDay =
    start !== undefined && end !== undefined && start <= TOLERANCE_MS && end >= DAY_END_MS - TOLERANCE_MS;
  if (isWholeDay && isSetOffByDevice(rule)) return "anytime";
  return start === end ? "scheduledTime" : "timeRange";
}

const momentBefore = (time: number): number => (time + DAY_END_MS) % DAY_MS;

/**
 * A span that ends at midnight, or at the time at which it began, ends with the moment before: the cloud would take a whole
 * day for a moment, and midnight for another time, on the next day.
 */
const toSentEnd = ({ type, start_offset_ms: start = 0, end_offset_ms: end }: PendingRuleTimeFrame) =>
  type === "timeRange" && (end === start || end === 0) ? momentBefore(end) : end;

const toChosenEnd = ({ type, start_offset_ms: start = 0, end_offset_ms: end }: PendingRuleTimeFrame) =>
  type === "timeRange" ? ([start, 0].find((time) => momentBefore(time) === end) ?? end) : end;

/** Whether the cloud would get the same from both. */
export const isSameRule = (one: PendingRule, other: PendingRule): boolean => {
  const asSent = (rule: PendingRule): unknown =>
    JSON.parse(JSON.stringify(withOneTrigger(ParsePendingRule.toAPI(rule))));
  return compareStructural(asSent(one), asSent(other));
};

export const ParsePendingRule = {
  toPendingRule: (rule: RuleDraft): PendingRule => ({
    name: rule.rule_name,
    device_id: rule.device_id,
    event_type: rule.event_type,
    timeFrames: rule.timeFrames.map(({ id, days, start_offset_ms, end_offset_ms }) => {
      const stored = { id, days, start_offset_ms, end_offset_ms };
      const frame = { ...stored, type: typeOf(stored, rule) };
      return { ...frame, end_offset_ms: toChosenEnd(frame) };
    }),
    actions: rule.actions.map(({ device_id, commands, scene_id }) => ({ device_id, commands, scene_id })),
    settings: rule.settings.map(({ device_id, commands }) => ({ device_id, commands })),
    smart_detection_types: rule.smart_detection_types,
    version: rule.version || RulesVersion,
  }),

  /**
   * What is saved. Laid over a stored rule, an absent `device_id` has to win: the rule runs by the clock now. How a light
   * shall shine is forgotten with what the rule did to it; else it would still change the light, and no page would show it.
   */
  toAPI: (rule: PendingRule): RuleDraft => ({
    rule_name: rule.name,
    device_id: rule.device_id,
    event_type: rule.event_type,
    version: RulesVersion,
    timeFrames: rule.timeFrames.map((frame) => ({
      id: frame.id,
      days: [...frame.days],
      start_offset_ms: frame.start_offset_ms,
      end_offset_ms: toSentEnd(frame),
    })),
    actions: [...rule.actions],
    settings: rule.settings.filter(({ device_id }) =>
      rule.actions.some((action) => action.device_id === device_id),
    ),
    smart_detection_types: [...rule.smart_detection_types],
  }),
};

interface QuickRuleOption {
  readonly description?: string;
  readonly event_type: string;
  readonly actions?: readonly string[];
  readonly smart_detection_types?: readonly string[];
  readonly version?: number;
}

/** The times with which a kind of time begins: the whole day, or the hour in which the user chooses it. */
export function firstTimes(type: TimeType): Pick<TimeFrame, "start_offset_ms" | "end_offset_ms"> {
  if (type === "anytime") return { start_offset_ms: 0, end_offset_ms: DAY_END_MS };
  const hour = new Date().getHours() * HOUR_MS;
  return { start_offset_ms: hour, end_offset_ms: type === "timeRange" ? (hour + HOUR_MS) % DAY_MS : hour };
}

/** When a new rule may act, until the user says otherwise. */
export function firstTimeFrame(eventType?: string): PendingRuleTimeFrame {
  const type = eventType === RuleEventType.SCHEDULE ? "timeRange" : "anytime";
  return { days: [...WEEK], type, ...firstTimes(type) };
}

export const ParseQuickRule = {
  toPendingRule: (option: QuickRuleOption, deviceId?: string, withTimeFrame = true): PendingRule => ({
    name: option.description ?? "",
    isQuick: true,
    event_type: option.event_type,
    device_id: deviceId ?? "",
    actions: option.actions?.length ? [{ device_id: deviceId, commands: [...option.actions] }] : [],
    settings: [],
    timeFrames: withTimeFrame ? [firstTimeFrame(option.event_type)] : [],
    smart_detection_types: option.smart_detection_types ?? [],
    version: option.version ?? RulesVersion,
  }),
};

/** Older records write midnight as the end of the day that it ends. */
export const endsNextDay = ({ start_offset_ms: start = 0, end_offset_ms: end = start }: TimeFrame): boolean =>
  end % DAY_MS <= start;

/** By a day on which no clock changes. */
export const toClock = (offset = 0): string =>
  DateTimeUtils.formatTime(new Date(2001, 0, 1, 0, 0, 0, offset));
