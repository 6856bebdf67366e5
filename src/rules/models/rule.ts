import {
  flag,
  integer,
  looseRecord,
  type Model,
  number,
  part,
  type Read,
  required,
  rows,
  text,
  texts,
} from "@/core/cloudRecords";
import { LightActionCommands, RuleEventType } from "../constants";

/** Older records spell their numbers out. */
const offset: Model<number | undefined> = {
  parse: (value) => number.parse(typeof value === "string" && /^\d+$/.test(value) ? Number(value) : value),
};

/** A part of the week in which a rule may act. */
export const TimeFrameModel = looseRecord({
  id: text,
  /** "Sun" to "Sat". */
  days: texts,
  /** Milliseconds after local midnight; an end before the start is on the next day. */
  start_offset_ms: offset,
  end_offset_ms: offset,
});

export const RuleActionModel = looseRecord({
  device_id: text,
  /** The scene that runs; such an action has no device. */
  scene_id: text,
  commands: texts,
});

/** How a rule sets one light. */
export const RuleSettingModel = looseRecord({
  device_id: text,
  commands: part(
    looseRecord({
      [LightActionCommands.COLOR]: text,
      [LightActionCommands.TEMPERATURE]: number,
      [LightActionCommands.BRIGHTNESS]: number,
      [LightActionCommands.SCENE]: text,
    }),
  ),
});

const RuleDraftModel = looseRecord({
  /** The device that sets the rule off; a rule that runs by the clock has none. */
  device_id: text,
  rule_name: text,
  /** "motion", "audio", "schedule", or the command that the device has to carry out. */
  event_type: text,
  /** The rule's sentence, with ids for the names of its devices. */
  description: text,
  smart_detection_types: texts,
  timeFrames: rows(TimeFrameModel),
  actions: rows(RuleActionModel),
  settings: rows(RuleSettingModel),
  created: text,
  enabled: flag,
  version: integer,
});

export const RuleModel = looseRecord({ ...RuleDraftModel.fields, id: required(text) });

export type TimeFrame = Readonly<Read<typeof TimeFrameModel>>;
export type RuleAction = Readonly<Read<typeof RuleActionModel>>;
export type RuleSetting = Readonly<Read<typeof RuleSettingModel>>;
/** A rule that the cloud doesn't have yet. */
export type RuleDraft = Readonly<Read<typeof RuleDraftModel>>;
export type Rule = Readonly<Read<typeof RuleModel>>;

/**
 * Whether a device sets the rule off; else it runs by the clock. While a rule is being changed, it may still have the
 * event of a device that was taken out, or name the device that it switches by the clock.
 */
export const isSetOffByDevice = ({ device_id, event_type }: Pick<RuleDraft, "device_id" | "event_type">) =>
  Boolean(device_id) && event_type !== RuleEventType.SCHEDULE;

/** The cloud wants a rule to have either a trigger device or the event "schedule". */
export const withOneTrigger = <Draft extends RuleDraft>(rule: Draft): Draft =>
  isSetOffByDevice(rule) ? rule : { ...rule, device_id: undefined, event_type: RuleEventType.SCHEDULE };
