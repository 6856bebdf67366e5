import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";
import type { RootStore } from "@/core/rootStore";
import type { PendingRule } from "../models/pendingRule";
import type { Rule } from "../models/rule";
import { ParsePendingRule } from "./conversions";
import {
  capitalised,
  inSentence,
  joinPhrases,
  type NamedDevice,
  parseDescription,
  RuleSentenceBuilder,
} from "./sentences";
import { getIconForActionType, getIconForTriggerType, titleOfState } from "./tables";

type Household = Pick<RootStore, "devicesStore" | "scenesStore">;

/** Says a rule with the names that its devices and scenes have now. What is gone is said to be unknown. */
export function sentencesOf(
  rule: PendingRule,
  { devicesStore, scenesStore }: Household,
): RuleSentenceBuilder {
  const find = (id: string): NamedDevice =>
    devicesStore.getDeviceById(id) ?? { id, name: "", deviceType: "" };
  const acting = new Set(rule.actions.flatMap(({ device_id }) => device_id || []));
  const run = new Set(rule.actions.flatMap(({ scene_id }) => scene_id || []));
  const known = scenesStore.scenes.filter(({ scene_id }) => run.has(scene_id));
  const isGone = (id: string) => scenesStore.loaded && !scenesStore.getScene(id);
  return new RuleSentenceBuilder(rule, {
    triggerDevice: rule.device_id ? find(rule.device_id) : undefined,
    actionDevices: [...acting].map(find),
    actionScenes: [...known, ...[...run].filter(isGone).map((scene_id) => ({ scene_id }))],
  });
}

/** A rule without a name goes by its sentence, or by its place in the list. */
export function titleOfRule(rule: Rule, index: number, { devicesStore }: Household): string {
  if (rule.rule_name) return rule.rule_name;
  if (rule.description) return parseDescription(rule.description, devicesStore.devices);
  return translate("rulesList.ruleTitleFallback", { index: index + 1 });
}

/** The same for one that is being changed, as it is by now. */
export const titleOfPendingRule = (rule: PendingRule, household: Household): string =>
  rule.name || sentencesOf(rule, household).translate();

/** A device's state shows as what brings it about. */
const iconOfTrigger = (eventType: string, deviceType = ""): IconName =>
  titleOfState(eventType)
    ? getIconForActionType(eventType, deviceType, false)
    : getIconForTriggerType(eventType, deviceType, false);

/** What starts the rule, when it isn't the clock: "Porch detects motion", "On for Porch light". */
export function describeTriggerEvent(
  rule: PendingRule,
  household: Household,
): { text: string; icon: IconName } {
  const { event_type = "", device_id = "" } = rule;
  const device = household.devicesStore.getDeviceById(device_id);
  const sentences = sentencesOf(rule, household);
  const text = titleOfState(event_type)
    ? sentences.getTriggerEventOnOffDescription()
    : sentences.getTriggerEventDescription();
  // A name stays as its user writes it.
  return { text: device ? text : capitalised(text), icon: iconOfTrigger(event_type, device?.deviceType) };
}

/** "record video on Porch and run the scene", as it stands after what starts the rule. */
export const describeActions = (sentences: RuleSentenceBuilder): string =>
  joinPhrases(
    [
      sentences.translate("action"),
      ...sentences.descriptionItemActionScene().map(({ description }) => description),
    ]
      .filter(Boolean)
      .map(inSentence),
  );

interface RuleSummary {
  /** "Every day at any time when Porch detects motion," */
  trigger: string;
  /** "record video on Porch and run the scene." */
  action: string;
  triggerIcon: IconName;
  actionIcons: IconName[];
}

export function summariseRule(rule: Rule, household: Household): RuleSummary {
  const pending = ParsePendingRule.toPendingRule(rule);
  const sentences = sentencesOf(pending, household);
  const trigger = sentences.translate("trigger");
  const action = rule.actions.length > 0 ? describeActions(sentences) : translate("rules.noActions");
  return {
    trigger: trigger && `${trigger},`,
    action: action && `${action}.`,
    triggerIcon: describeTriggerEvent(pending, household).icon,
    actionIcons: [
      ...sentences
        .getSortedCommands()
        .flatMap(([command, devices]) =>
          devices.map(({ deviceType }) => getIconForActionType(command, deviceType, false)),
        ),
      ...sentences.descriptionItemActionScene().map(({ icon }) => getIconForActionType(icon, "")),
    ],
  };
}
