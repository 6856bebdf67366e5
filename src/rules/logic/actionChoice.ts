import { translate } from "@/core/i18n";
import type { Device } from "@/devices";
import { titleOfCommand, titleOfGroup } from "./tables";
import { DefaultGroupedActions, getQuickRuleActions, type OnOffType, RuleActionType } from "./vocabulary";

type ActionGroup = NonNullable<Device["fullModel"]>["rules_metadata"]["grouped_actions"][number];

/** What a device can do in a rule, in the order of its product. */
export function groupedActionsOf({ fullModel }: Pick<Device, "fullModel">): ActionGroup[] {
  if (!fullModel) return [];
  const { grouped_actions: groups } = fullModel.rules_metadata;
  return [...(groups.length > 0 ? groups : DefaultGroupedActions)].sort(
    ({ order: one = 0 }, { order: other = 0 }) => one - other,
  );
}

const offeredActionsOf = (device: Pick<Device, "fullModel">, isSchedule: boolean): ActionGroup[] =>
  groupedActionsOf(device).filter(
    ({ commands, schedulable }) => commands.length > 0 && (schedulable || !isSchedule),
  );

/** Whether a rule can have the device do something at all. */
export const canAct = (device: Pick<Device, "fullModel">, isSchedule: boolean): boolean =>
  offeredActionsOf(device, isSchedule).length > 0;

/** What a camera does for the household. It says nothing about how the camera is, so no rule can wait for it. */
export const DEEDS: readonly string[] = [
  RuleActionType.RECORD,
  RuleActionType.CAPTURE,
  RuleActionType.NOTIFY,
];

/** With what a rule from a template begins: nothing that the device can't do, or not at a set time. */
export function quickActionsOf(
  device: Parameters<typeof getQuickRuleActions>[0] & Pick<Device, "fullModel">,
  isSchedule: boolean,
  onOff?: OnOffType,
): string[] {
  const groups = offeredActionsOf(device, isSchedule);
  return getQuickRuleActions(device, isSchedule, onOff).filter(
    (command) => !DEEDS.includes(command) || groups.some(({ commands }) => commands.includes(command)),
  );
}

/** One row of what a device can do: a command to be switched on and off, or one of several. */
export interface ActionChoice {
  readonly title: string;
  readonly commands: readonly string[];
  /** The command that the rule has. */
  readonly chosen?: string;
}

/** Which of the commands the rule has. One that switches a whole power strip switches each of its outlets. */
export const chosenOf = (commands: readonly string[], existing: readonly string[]): string | undefined =>
  commands.find(
    (command) => existing.includes(command) || existing.includes(command.replace(/^(power_.+)_\d$/, "$1")),
  );

export function actionChoices(
  device: Pick<Device, "fullModel">,
  existing: readonly string[],
  isSchedule: boolean,
): ActionChoice[] {
  const groups = offeredActionsOf(device, isSchedule);
  return groups.map(({ commands, group }) => {
    const alike = groups.filter((other) => other.group === group);
    const [command = ""] = commands;
    const number = alike.findIndex((other) => other.commands === commands) + 1;
    return {
      title:
        commands.length === 1
          ? titleOfCommand(command)
          : titleOfGroup(group, commands, alike.length > 1 ? number : undefined),
      commands,
      chosen: chosenOf(commands, existing),
    };
  });
}

/** What a row says below its title. */
export function stateOfChoice({ commands, chosen }: ActionChoice): string {
  if (!chosen) return "";
  if (commands.length > 1) return titleOfCommand(chosen);
  return chosen === RuleActionType.NOTIFY ? translate("rules.action.notify.subtitle") : "";
}

export const chosenCommands = (choices: readonly ActionChoice[]): string[] =>
  choices.flatMap(({ chosen }) => chosen ?? []);

/** Pairs of which a camera does only one: film or take a photo, light its lamp or turn it off. */
const EXCLUSIVE: readonly (readonly string[])[] = [
  [RuleActionType.CAPTURE, RuleActionType.RECORD],
  [RuleActionType.LIGHT_ON, RuleActionType.LIGHT_OFF],
];

const excludes = (one: string, other: string): boolean =>
  one !== other && EXCLUSIVE.some((pair) => pair.includes(one) && pair.includes(other));

/** What a camera does that gets more to do: all that it did before, save what the new commands leave no room for. */
export const withCommands = (existing: readonly string[], added: readonly string[]): string[] => [
  ...added,
  ...existing.filter((one) => !added.some((other) => one === other || excludes(one, other))),
];

/** Switches a single command. The tap for one that another excludes does nothing. */
export function toggleCommand(choices: readonly ActionChoice[], choice: ActionChoice): ActionChoice[] {
  const [command = ""] = choice.commands;
  if (chosenCommands(choices).some((other) => excludes(command, other))) return [...choices];
  return choices.map((one) => (one === choice ? { ...one, chosen: one.chosen ? undefined : command } : one));
}

/** One of several commands, or none of them. It takes the place of all single commands, not of other outlets' ones. */
export const chooseCommand = (
  choices: readonly ActionChoice[],
  choice: ActionChoice,
  command?: string,
): ActionChoice[] =>
  choices.map((one) => {
    if (one === choice) return { ...one, chosen: command };
    return command && one.commands.length === 1 ? { ...one, chosen: undefined } : one;
  });
