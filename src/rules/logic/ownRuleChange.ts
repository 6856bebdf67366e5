import { layOver } from "@/common/layOver";
import type { Rule } from "../models/rule";

/** Half of what one has chosen and half of what the other has would be a rule that nobody wants. */
const UNITS = ["trigger", "timeFrames", "commands"];

const withTrigger = ({ device_id, event_type, smart_detection_types, ...rest }: Rule) => ({
  ...rest,
  trigger: { device_id, event_type, smart_detection_types },
});

/** The newest rule with only what its user has changed between `before`, as he found it, and `after`. */
export function withOwnRuleChange(newest: Rule, before: Rule, after: Rule): Rule {
  const { trigger, ...rest } = layOver(withTrigger(newest), withTrigger(before), withTrigger(after), {
    units: UNITS,
  });
  return { ...rest, ...trigger };
}
