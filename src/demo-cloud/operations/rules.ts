/*
 * Answers the app's calls that list, add, change and delete a customer's automation rules, kept in
 * `cloud.customer.rules`. Adding and updating pass the same check before anything is stored, so a
 * refused request leaves the list as it was. Each change ends with `cloud.rulesChanged()`, which
 * has to come after the list holds its new content.
 */
import type { RuleRecord } from "@/core/sdk/operations";
import type { DemoCloud } from "../cloud";
import { newId } from "../ids";
import { notFound, refuse } from "../refusal";
import type { Answers } from "./types";

const DAY_MS = 86_400_000;

/**
 * Both ends are inclusive, so a frame may end at 86,400,000, the midnight that closes the day. NaN
 * fails both comparisons and is refused.
 */
const isTimeOfDay = (offset = 0) => offset >= 0 && offset <= DAY_MS;

export const ruleOperations = (
  cloud: DemoCloud,
): Answers<"listRules" | "addRule" | "updateRule" | "deleteRule"> => {
  const find = (id: string) => cloud.customer.rules.find((rule) => rule.id === id) ?? notFound("rule");

  /** What a stored rule names already may be gone by now: that keeps nobody from changing the rest of it. */
  function check(rule: Partial<RuleRecord>, stored?: RuleRecord): void {
    // A rule sent without `enabled` is checked as an enabled one, in line with the default that
    // `addRule` stores.
    const { device_id, event_type, enabled = true, actions = [], timeFrames = [] } = rule;
    const { devices, scenes } = cloud.customer;
    // Collects all values of the stored rule and its actions, ids among them. Other values in the
    // list do no harm, as it is only searched for ids. For a new rule it is empty, so each id must
    // then exist.
    const named = [stored ?? {}, ...(stored?.actions ?? [])].flatMap((part) => Object.values(part));
    const isKnownDevice = (id: string) =>
      named.includes(id) || devices.some(({ vornixDeviceId }) => vornixDeviceId === id);
    const isKnownScene = (id: string) => named.includes(id) || scenes.some(({ scene_id }) => scene_id === id);
    if (!event_type) refuse("A rule needs a trigger");
    if (!device_id && event_type !== "schedule") refuse("This trigger needs a device");
    if (device_id && !isKnownDevice(device_id)) refuse("The trigger device is unknown");
    // A disabled rule may be empty; `deleteScene` leaves such rules behind.
    if (enabled && actions.length === 0) refuse("A rule needs something to do");
    for (const action of actions) {
      if (action.device_id && !isKnownDevice(action.device_id)) refuse("A device of the rule is unknown");
      if (action.scene_id && !isKnownScene(action.scene_id)) refuse("A scene of the rule is unknown");
    }
    // A frame without an end is a single moment, since the end falls back to the start. Frames
    // can't pass midnight: 79,200,000 to 21,600,000 (22:00 to 6:00) is refused because the end
    // comes first.
    for (const { start_offset_ms: start = 0, end_offset_ms: end = start } of timeFrames)
      if (!isTimeOfDay(start) || !isTimeOfDay(end) || end < start) refuse("A time frame is within one day");
  }

  return {
    listRules: () => cloud.customer.rules,

    addRule(rule) {
      check(rule);
      const id = newId();
      const created = new Date().toISOString();
      // `id` and `created` come after the spread, so values that the caller sent for them don't
      // count.
      cloud.customer.rules.push({ enabled: true, ...rule, id, created });
      cloud.rulesChanged();
      return { id };
    },

    updateRule(rule) {
      const stored = find(rule.id);
      check(rule, stored);
      // A device that the new record leaves out is gone from the rule.
      const updated = { ...rule, created: stored.created };
      // Replaces the record at its old position, so the order of the list stays.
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
