import { translate, translateGroup } from "@/core/i18n";
import type { PendingRule, PendingRuleTimeFrame } from "../models/pendingRule";
import { isSetOffByDevice } from "../models/rule";
import type { Scene } from "../models/scene";
import { endsNextDay, toClock } from "./conversions";
import { nameOfDetection, phraseOfCommand, titleOfState } from "./tables";
import { WEEK } from "./timeFrames";
import { RuleActionType } from "./vocabulary";

export interface NamedDevice {
  readonly id: string;
  readonly name: string;
  readonly deviceType: string;
}

/** A rule's devices and scenes. Those that the household no longer has are without a name. */
interface RuleCast {
  readonly triggerDevice?: NamedDevice;
  readonly actionDevices?: readonly NamedDevice[];
  readonly actionScenes?: readonly Pick<Scene, "scene_id" | "name">[];
}

type Part = "trigger" | "action";
type NameOf = (device: NamedDevice) => string;

const placeholderOf: NameOf = ({ id }) => `{{${id}}}`;
const nameOf: NameOf = ({ name }) => name || translate("rules.unknownDevice");

export const capitalised = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);
/** A device's name by itself; of one that is gone, that nobody knows it. */
export const titleOfDevice = (device?: Pick<NamedDevice, "name">): string =>
  device?.name || capitalised(translate("rules.unknownDevice"));
export const inSentence = (text: string): string => text.charAt(0).toLowerCase() + text.slice(1);

/** "A, B and C": what a rule does, one thing after the other. */
export function joinPhrases(phrases: readonly string[]): string {
  const rest = phrases.slice(0, -1).join(", ");
  return [rest, ...phrases.slice(-1)].filter(Boolean).join(translate("common.twoWordsConnector"));
}

/** Puts the names that the devices have now into a stored sentence. */
export const parseDescription = (
  description: string,
  devices: readonly Pick<NamedDevice, "id" | "name">[],
): string =>
  description.replace(
    /\{\{([^}]+)\}\}/g,
    (_, id: string) => devices.find((device) => device.id === id)?.name || translate("rules.unknownDevice"),
  );

/** Days that follow each other, from Sunday on. */
function runsOf(days: readonly string[]): string[][] {
  const runs: string[][] = [];
  let previous = -2;
  for (const [index, day] of WEEK.entries()) {
    if (!days.includes(day)) continue;
    if (index === previous + 1) runs.at(-1)?.push(day);
    else runs.push([day]);
    previous = index;
  }
  return runs;
}

const dayNames = (): Readonly<Record<string, string>> => translateGroup("rules.days.names");

function getConsecutiveDays(days: readonly string[]): string {
  const names = dayNames();
  const runs = runsOf(days).map((run) => {
    const [first = "", ...others] = run.map((day) => names[day] ?? day);
    const last = others.at(-1);
    return last
      ? translate("rules.days.range", { first, last })
      : translate("rules.days.one", { day: first });
  });
  const rest = runs.slice(0, -1).join(", ");
  return [rest, ...runs.slice(-1)].filter(Boolean).join(translate("rules.days.and"));
}

const consistsOf = (days: readonly string[], wanted: readonly string[]) =>
  days.length === wanted.length && wanted.every((day) => days.includes(day));

export function getDaysDescription(days: readonly string[]): string {
  if (days.length === WEEK.length) return translate("rules.days.everyDay");
  if (consistsOf(days, WEEK.slice(1, -1))) return translate("rules.days.weekdays");
  if (consistsOf(days, ["Sun", "Sat"])) return translate("rules.days.weekend");
  return getConsecutiveDays(days);
}

function getTimeDescription(frame: PendingRuleTimeFrame): string {
  const { type, start_offset_ms: start = 0, end_offset_ms: end = 0 } = frame;
  if (type === "anytime") return translate("rules.days.allDay");
  if (type === "scheduledTime") return translate("rules.days.scheduledTime", { time: toClock(start) });
  const range = translate("rules.days.between", { start: toClock(start), end: toClock(end) });
  return endsNextDay(frame) ? `${range} ${translate("rules.days.nextDay")}` : range;
}

const whenOf = (frame: PendingRuleTimeFrame) => ({
  days: getDaysDescription(frame.days),
  time: getTimeDescription(frame),
});

const describeFrame = (frame: PendingRuleTimeFrame) =>
  capitalised(translate("rules.trigger.times", { ...whenOf(frame) }));

/**
 * Says a rule in words. What can't be said, because a device is gone or the rule has no days, is left out: one odd rule
 * must not take the whole list with it.
 */
export class RuleSentenceBuilder {
  constructor(
    private readonly rule: PendingRule,
    private readonly cast: RuleCast = {},
  ) {}

  /** With the names that the devices have now. */
  translate(part?: Part): string {
    return this.build(nameOf, part);
  }

  /** For the rule's record: with placeholders for the devices, which may get other names. */
  withoutTranslation(part?: Part): string {
    return this.build(placeholderOf, part);
  }

  /** When the rule may act, for one of its time frames. */
  getTriggerTimesDescription(index = 0): string {
    const frame = this.rule.timeFrames[index];
    if (!frame?.days.length) return "";
    const isAlways = frame.days.length === WEEK.length && frame.type === "anytime";
    return isAlways ? translate("rules.time.anytime") : describeFrame(frame);
  }

  /** "Porch detects motion (person)". */
  getTriggerEventDescription(): string {
    const { triggerDevice } = this.cast;
    if (!triggerDevice || !isSetOffByDevice(this.rule)) return "";
    return translate("rules.trigger.triggerEventDescription", {
      deviceName: nameOf(triggerDevice),
      trigger: this.detection,
    });
  }

  /** "On for Porch light"; empty unless a device's state starts the rule. */
  getTriggerEventOnOffDescription(): string {
    const { triggerDevice } = this.cast;
    const state = titleOfState(this.rule.event_type);
    if (!triggerDevice || !state) return "";
    return translate("rules.trigger.stateOfDevice", { state, deviceName: nameOf(triggerDevice) });
  }

  /** The commands with the devices that get them; notifications come last. */
  getSortedCommands(): [command: string, devices: NamedDevice[]][] {
    const groups = new Map<string, NamedDevice[]>();
    for (const { device_id, commands } of this.rule.actions) {
      const device = this.cast.actionDevices?.find(({ id }) => id === device_id);
      if (!device) continue;
      for (const command of commands.filter(Boolean))
        groups.set(command, [...(groups.get(command) ?? []), device]);
    }
    const rank = (command: string) => (command === RuleActionType.NOTIFY ? "" : command);
    return [...groups].sort(([one], [other]) => (rank(one) < rank(other) ? 1 : -1));
  }

  /** One line for each command of each device. */
  descriptionItemAction(): { deviceId: string; icon: string; deviceType: string; description: string }[] {
    return this.getSortedCommands().flatMap(([command, devices]) =>
      devices.map((device) => ({
        deviceId: device.id,
        icon: command,
        deviceType: device.deviceType,
        description: `${phraseOfCommand(command)} ${nameOf(device)}`.trimStart(),
      })),
    );
  }

  descriptionItemActionScene(): { sceneId: string; icon: "scene"; description: string }[] {
    return (this.cast.actionScenes ?? []).map(({ scene_id, name }) => ({
      sceneId: scene_id,
      icon: "scene",
      description: name
        ? translate("automation.runScene", { sceneName: name })
        : translate("automation.runUnknownScene"),
    }));
  }

  private build(name: NameOf, part?: Part): string {
    const trigger = part === "action" ? "" : this.buildTrigger(name);
    const action = part === "trigger" ? "" : this.buildAction(name);
    return trigger && action ? `${trigger}, ${inSentence(action)}` : trigger || action;
  }

  /** What the device detects, as it stands in a sentence. */
  private get detection(): string {
    const { event_type = "", smart_detection_types: smart } = this.rule;
    const kinds = smart.map((kind) => nameOfDetection(kind)).join(", ");
    return nameOfDetection(event_type, this.cast.triggerDevice?.deviceType) + (kinds && ` (${kinds})`);
  }

  private buildTrigger(name: NameOf): string {
    const { event_type, timeFrames } = this.rule;
    const frames = timeFrames.filter(({ days }) => days.length > 0);
    if (!isSetOffByDevice(this.rule))
      return frames
        .map(describeFrame)
        .map((phrase, index) => (index > 0 ? inSentence(phrase) : phrase))
        .join(", ");
    const { triggerDevice } = this.cast;
    const [frame] = frames;
    if (!triggerDevice || !frame) return "";
    const state = titleOfState(event_type);
    return capitalised(
      translate(state ? "rules.trigger.descriptionOnOff" : "rules.trigger.description", {
        ...whenOf(frame),
        deviceName: name(triggerDevice),
        trigger: inSentence(state) || this.detection,
      }),
    );
  }

  private buildAction(name: NameOf): string {
    const phrases = this.getSortedCommands().flatMap(([command, devices]) => {
      const phrase = phraseOfCommand(command);
      const names = [...devices].sort((one, other) => (one.name < other.name ? 1 : -1)).map(name);
      return phrase ? inSentence(`${phrase} ${names.join(", ")}`) : [];
    });
    return capitalised(joinPhrases(phrases));
  }
}
