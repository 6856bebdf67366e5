import type { RuleRecord } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import { newId } from "../ids";
import { notFound, refuse } from "../refusal";
import type { Answers } from "./types";

const DAY_MS = 86_400_000;

const isTimeOfDay = (offset = 0) => offset >= 0 && offset <= DAY_MS;

export const ruleOperations = (
  cloud: DemoCloud,
): Answers<"listRules" | "addRule" | "updateRule" | "deleteRule"> => {
  const find = (id: string) => cloud.customer.rules.find((rule) => rule.id === id) ?? notFound("rule");

  function check({ device_id, event_type, actions = [], timeFrames = [] }: Partial<RuleRecord>): void {
    const { devices, scenes } = cloud.customer;
    const isKnown = (id: string) => devices.some(({ vornixDeviceId }) => vornixDeviceId === id);
    if (!event_type) refuse("A rule needs a trigger");
    if (!device_id && event_type !== "schedule") refuse("This trigger needs a device");
    if (device_id && !isKnown(device_id)) refuse("The trigger device is unknown");
    if (actions.length === 0) refuse("A rule needs something to do");
    for (const action of actions) {
      if (action.device_id && !isKnown(action.device_id)) refuse("A device of the rule is unknown");
      if (action.scene_id && !scenes.some(({ scene_id }) => scene_id === action.scene_id))
        refuse("A scene of the rule is unknown");
    }
    for (const { start_offset_ms: start = 0, end_offset_ms: end = start } of timeFrames)
      if (!isTimeOfDay(start) || !isTimeOfDay(end) || end < start) refuse("A time frame is within one day");
  }

  return {
    listRules: () => cloud.customer.rules,

    addRule(rule) {
      check(rule);
      const id = newId();
      const created = new Date().toISOString();
      cloud.customer.rules.push({ enabled: true, ...rule, id, created });
      cloud.rulesChanged();
      return { id };
    },

    updateRule(rule) {
      const stored = find(rule.id);
      check(rule);
      // A device that the new record leaves out is gone from the rule.
      const updated = { ...rule, created: stored.created };
      cloud.customer.rules = cloud.customer.rules.map((one) => (one === stored ? updated : one));
      cloud.rulesChanged();
      return { id: rule.id };
    },

    deleteRule(ruleId) {
      const deleted = find(ruleId);
      cloud.customer.rules = cloud.customer.rules.filter((rule) => rule !== deleted);
      cloud.rulesChanged();
      return { id: ruleId };
    },
  };
};
