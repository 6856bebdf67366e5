import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";
import type { RootStore } from "@/core/rootStore";
import type { PendingRule } from "../models/pendingRule";
import type { Rule } from "../models/rule";
import { ParsePendingRule } from "./conversions";
import { inSentence, joinPhrases, parseDescription, RuleSentenceBuilder } from "./sentences";
import { getIconForActionType, getIconForTriggerType, titleOfCommand } from "./tables";

type Household = Pick<RootStore, "devicesStore" | "scenesStore">;

/** Says a rule with the names that its devices and scenes have now. */
export const sentencesOf = (rule: PendingRule, { devicesStore, scenesStore }: Household) =>
  new RuleSentenceBuilder(rule, {
    triggerDevice: rule.device_id ? devicesStore.getDeviceById(rule.device_id) : undefined,
    actionDevices: devicesStore.devices,
    actionScenes: scenesStore.scenes.filter(({ scene_id }) =>
      rule.actions.some((action) => action.scene_id === scene_id),
    ),
  });

/** A rule without a name goes by its sentence, or by its place in the list. */
export function titleOfRule(rule: Rule, index: number, { devicesStore }: Household): string {
  if (rule.rule_name) return rule.rule_name;
  if (rule.description) return parseDescription(rule.description, devicesStore.devices);
  return translate("rulesList.ruleTitleFallback", { index: index + 1 });
}

/** A device's state shows as what brings it about. */
export const iconOfTrigger = (eventType: string, deviceType = ""): IconName =>
  titleOfCommand(eventType)
    ? getIconForActionType(eventType, deviceType, false)
    : getIconForTriggerType(eventType, deviceType, false);

interface RuleSummary {
  /** "Every day at any time when Porch detects motion," */
  trigger: string;
  /** "record video on Porch and run the scene." */
  action: string;
  triggerIcon?: IconName;
  actionIcons: IconName[];
}

/** What a rule does, as far as its devices and scenes are still there. */
export function summariseRule(rule: Rule, household: Household): RuleSummary {
  const pending = ParsePendingRule.toPendingRule(rule);
  const { event_type = "", device_id } = pending;
  const triggerDevice = device_id ? household.devicesStore.getDeviceById(device_id) : undefined;
  const builder = sentencesOf(pending, household);

  const trigger = builder.translate("trigger");
  const scenes = builder.descriptionItemActionScene();
  const action = joinPhrases(
    [builder.translate("action"), ...scenes.map(({ description }) => description)]
      .filter(Boolean)
      .map(inSentence),
  );
  return {
    trigger: trigger && `${trigger},`,
    action: action && `${action}.`,
    triggerIcon:
      event_type === "schedule" || triggerDevice
        ? iconOfTrigger(event_type, triggerDevice?.deviceType)
        : undefined,
    actionIcons: [
      ...builder
        .getSortedCommands()
        .flatMap(([command, devices]) =>
          devices.map(({ deviceType }) => getIconForActionType(command, deviceType, false)),
        ),
      ...scenes.map(({ icon }) => getIconForActionType(icon, "")),
    ],
  };
}
