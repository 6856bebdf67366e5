import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";
import type { RootStore } from "@/core/rootStore";
import { ParsePendingRule } from "../logic/conversions";
import { inSentence, joinPhrases, parseDescription, RuleSentenceBuilder } from "../logic/sentences";
import { getIconForActionType, getIconForTriggerType, titleOfCommand } from "../logic/tables";
import type { Rule } from "../models/rule";

type Household = Pick<RootStore, "devicesStore" | "scenesStore">;

/** A rule without a name goes by its sentence, or by its place in the list. */
export function titleOfRule(rule: Rule, index: number, { devicesStore }: Household): string {
  if (rule.rule_name) return rule.rule_name;
  if (rule.description) return parseDescription(rule.description, devicesStore.devices);
  return translate("rulesList.ruleTitleFallback", { index: index + 1 });
}

/** A device's state shows as what brings it about. */
const iconOfTrigger = (eventType: string, deviceType = ""): IconName =>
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
export function summariseRule(rule: Rule, { devicesStore, scenesStore }: Household): RuleSummary {
  const pending = ParsePendingRule.toPendingRule(rule);
  const { event_type = "", device_id, actions } = pending;
  const triggerDevice = device_id ? devicesStore.getDeviceById(device_id) : undefined;
  const actionScenes = scenesStore.scenes.filter(({ scene_id }) =>
    actions.some((action) => action.scene_id === scene_id),
  );
  const builder = new RuleSentenceBuilder(pending, {
    triggerDevice,
    actionDevices: devicesStore.devices,
    actionScenes,
  });

  const trigger = builder.translate("trigger");
  const scenes = builder.descriptionItemActionScene().map(({ description }) => description);
  const action = joinPhrases([builder.translate("action"), ...scenes].filter(Boolean).map(inSentence));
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
      ...actionScenes.map(() => getIconForActionType("scene", "")),
    ],
  };
}
