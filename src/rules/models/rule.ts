import { z } from "zod";
import { flag, integer, lenient, number, part, rows, text, texts } from "@/core/cloudRecords";

/** Older records spell their numbers out. */
const offset = lenient(z.union([z.number(), z.string().regex(/^\d+$/).transform(Number)]));

/** A part of the week in which a rule may act. */
export const TimeFrameModel = z.looseObject({
  id: text,
  /** "Sun" to "Sat". */
  days: texts,
  /** Milliseconds after local midnight; an end before the start is on the next day. */
  start_offset_ms: offset,
  end_offset_ms: offset,
});

export const RuleActionModel = z.looseObject({
  device_id: text,
  /** The scene that runs; such an action has no device. */
  scene_id: text,
  commands: texts,
});

/** How a rule sets one light. */
export const RuleSettingModel = z.looseObject({
  device_id: text,
  commands: part(
    z.looseObject({ bulbColor: text, bulbColorTemp: number, bulbBrightness: number, ledPattern: text }),
  ),
});

const RuleFields = z.looseObject({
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

export const RuleModel = RuleFields.extend({ id: z.string() });

export type TimeFrame = Readonly<z.infer<typeof TimeFrameModel>>;
export type RuleAction = Readonly<z.infer<typeof RuleActionModel>>;
export type RuleSetting = Readonly<z.infer<typeof RuleSettingModel>>;
/** A rule that the cloud doesn't have yet. */
export type RuleDraft = Readonly<z.infer<typeof RuleFields>>;
export type Rule = Readonly<z.infer<typeof RuleModel>>;
