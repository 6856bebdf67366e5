import { LightColorTemperatureDefaultValue } from "@/core/enums";
import type { LightStyle } from "@/deep-tiles/light-style";
import type { Device } from "@/devices";
import type { RuleSetting } from "../models/rule";
import { type ActionChoice, actionChoices, chosenOf, DEEDS, groupedActionsOf } from "./actionChoice";
import { titleOfCommand, titleOfGroup, titleOfState } from "./tables";
import { RuleActionGroups, RuleActionType } from "./vocabulary";

type Doer = Pick<Device, "fullModel" | "isSpotlightSupported" | "switches">;

const LAMP: readonly string[] = [RuleActionType.LIGHT_ON, RuleActionType.LIGHT_OFF];

const single = (command: string, existing: readonly string[]): ActionChoice => ({
  title: titleOfCommand(command),
  commands: [command],
  chosen: existing.includes(command) ? command : undefined,
});

/** A product may speak of its power as one, though each outlet can be switched. */
function outletsOf(choice: ActionChoice, count: number, existing: readonly string[]): ActionChoice[] {
  if (count < 2 || !choice.commands.includes(RuleActionType.POWER_ON)) return [choice];
  return Array.from({ length: count }, (_, index) => {
    const commands = [`power_on_${index + 1}`, `power_off_${index + 1}`];
    return {
      title: titleOfGroup(RuleActionGroups.SET_OUTLET, commands, index + 1),
      commands,
      chosen: chosenOf(commands, existing),
    };
  });
}

function choicesOf(device: Doer, existing: readonly string[]): ActionChoice[] {
  const choices = actionChoices(device, existing, false).flatMap((choice) =>
    outletsOf(choice, device.switches.length, existing),
  );
  const isLamp = ({ commands }: ActionChoice) => commands.some((command) => LAMP.includes(command));
  if (!device.isSpotlightSupported) return choices.filter((choice) => !isLamp(choice));
  if (choices.length === 0 || choices.some(isLamp)) return choices;
  return [...choices, ...LAMP.map((command) => single(command, existing))];
}

/** Whether the device only goes on and off, as a whole or outlet by outlet, so that it always is one or the other. */
export const isSwitched = (choices: readonly ActionChoice[]): boolean =>
  choices.every(({ commands }) => commands.length === 2);

/** What the device can do in an automation. `isAtSetTime` leaves out what takes a while. */
export function conditionActions(
  device: Doer,
  existing: readonly string[],
  isAtSetTime: boolean,
): ActionChoice[] {
  const choices = choicesOf(device, existing).filter(
    ({ commands }) => !(isAtSetTime && commands.length === 1 && commands[0] === RuleActionType.RECORD),
  );
  if (choices.length > 1 && !isSwitched(choices)) return choices;
  const groups = groupedActionsOf(device);
  return choices.map((choice) => {
    const usual = groups.find(({ commands }) => commands === choice.commands)?.defaultCommand;
    const isOutlet = choices.length > 1;
    return {
      ...choice,
      chosen: choice.chosen ?? (isOutlet ? undefined : usual) ?? choice.commands.at(-1),
    };
  });
}

/** The states of the device for which an automation can wait. One that only goes on and off has a single choice. */
export function conditionTriggers(device: Doer, existing: readonly string[]): ActionChoice[] {
  const choices = choicesOf(device, existing).filter(
    ({ commands }) => !commands.some((command) => DEEDS.includes(command)),
  );
  if (choices.length === 1 && isSwitched(choices))
    return choices.map((choice) => ({ ...choice, chosen: choice.chosen ?? choice.commands.at(-1) }));
  const groups = choices.filter(({ commands }) => commands.length > 1);
  return choices.flatMap((choice) =>
    choice.commands.map((command) => {
      const state = { ...single(command, existing), title: titleOfState(command) };
      // Several outlets have their number in each state; "On" alone would say little.
      return choice === groups[0] && groups.length === 1
        ? { ...state, title: `${choice.title} • ${state.title}` }
        : state;
    }),
  );
}

/** An automation waits for one thing: what has been chosen now takes the place of what was before. */
export function withOneChoice(
  before: readonly ActionChoice[],
  changed: readonly ActionChoice[],
): readonly ActionChoice[] {
  const added = changed.find(({ chosen }, index) => chosen && !before[index]?.chosen);
  return added ? changed.map((one) => (one === added ? one : { ...one, chosen: undefined })) : changed;
}

export const hasStateTriggers = (device: Doer): boolean => conditionTriggers(device, []).length > 0;

type LightCommands = RuleSetting["commands"];

/** How a light is to shine that an automation switches on. */
export function lightStyleOf({
  bulbColor,
  bulbColorTemp,
  bulbBrightness = 100,
  ledPattern,
}: Partial<LightCommands> = {}): LightStyle {
  const color = bulbColor && `#${bulbColor}`;
  return {
    kind: ledPattern ? "scene" : !color && bulbColorTemp ? "temperature" : "color",
    color: color || (bulbColorTemp ? undefined : LightColorTemperatureDefaultValue.COLOR),
    temperature: color ? undefined : bulbColorTemp,
    brightness: bulbBrightness,
    sceneName: ledPattern,
  };
}

/** The cloud gets a setting for each device that acts, also for those that don't shine. */
export const commandsWithoutStyle = (isLight: boolean): LightCommands =>
  isLight ? {} : { bulbBrightness: 100 };

export function toLightCommands({
  kind,
  color,
  temperature,
  brightness,
  sceneName,
}: LightStyle): LightCommands {
  if (kind === "scene") return { ledPattern: sceneName };
  if (kind === "temperature") return { bulbColorTemp: temperature, bulbBrightness: brightness };
  return { bulbColor: color?.slice(1), bulbBrightness: brightness };
}
