import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { cloudText } from "@/core/cloudText";
import { isTranslationKey, translate } from "@/core/i18n";
import { DeviceType } from "@/devices/enums";
import { RuleEventType } from "../constants";
import { ruleKindOf, stateIcon } from "./kinds";
import { RuleActionType, RuleDetectionType } from "./vocabulary";

/** Within a sentence, and by itself. */
const DETECTIONS: Readonly<Partial<Record<string, readonly [name: TranslationKey, title: TranslationKey]>>> =
  {
    [RuleDetectionType.ANIMAL]: ["rules.detected.animal", "rules.detections.animal"],
    [RuleDetectionType.MOTION]: ["rules.detected.motion", "rules.detections.anyMotionSound"],
    opening: ["rules.detected.opening", "rules.detections.opening"],
    [RuleDetectionType.OTHER_MOTION]: ["rules.detected.otherMotion", "rules.detections.otherMotion"],
    [RuleDetectionType.PERSON]: ["rules.detected.person", "rules.detections.person"],
    [RuleDetectionType.SOUND]: ["rules.detected.sound", "rules.detections.sound"],
    [RuleDetectionType.VEHICLE]: ["rules.detected.vehicle", "rules.detections.vehicle"],
    // Of older rules; no device offers it.
    [RuleEventType.AUDIO]: ["rules.detected.sound", "rules.detections.sound"],
  };

/** The motion that a sensor on a door or window notices is that it opens. */
const textsOf = (detection: string, deviceType?: string) =>
  DETECTIONS[
    detection === RuleDetectionType.MOTION && deviceType === DeviceType.DOOR_WINDOW ? "opening" : detection
  ];

/** What a device detects, within a sentence. */
export function nameOfDetection(detection: string, deviceType?: string): string {
  const [key] = textsOf(detection, deviceType) ?? [];
  return key ? translate(key) : cloudText(detection);
}

/** Empty for words that are no detections. */
export function titleOfDetection(detection: string, deviceType?: string): string {
  const [, key] = textsOf(detection, deviceType) ?? [];
  return key ? translate(key) : "";
}

/** Privacy mode on is the camera off. */
const PLAIN_TITLES: Readonly<Partial<Record<string, TranslationKey>>> = {
  [RuleActionType.PRIVACY_ON]: "rules.action.power_off.title",
  [RuleActionType.PRIVACY_OFF]: "rules.action.power_on.title",
  [RuleActionType.SWITCH_ON]: "rules.action.power_on.title",
  [RuleActionType.SWITCH_OFF]: "rules.action.power_off.title",
  [RuleActionType.CHIME_DND_ON]: "common.on",
  [RuleActionType.CHIME_DND_OFF]: "common.off",
};

const textFor = (command: string, part: "title" | "state" | "command" | "description"): string => {
  const key = `rules.action.${command}.${part}`;
  return isTranslationKey(key) ? translate(key) : "";
};

/** A command as a choice: "Turn light on", "Outlet 2 on". Empty for words that are no commands of devices. */
export function titleOfCommand(command = ""): string {
  const plain = PLAIN_TITLES[command];
  return plain ? translate(plain) : textFor(command, "title");
}

/** What a command brings about, for a rule that waits for it: "Light on". Empty for words that are no such commands. */
export const titleOfState = (command = ""): string => textFor(command, "state") || titleOfCommand(command);

/** Several commands of which a device does one: "Light on or off", and with a number "Set outlet 2". */
export function titleOfGroup(group = "", commands: readonly string[] = [], index?: number): string {
  const key = `rules.action.group.${group}${index ? "WithIndex" : ""}.title`;
  return isTranslationKey(key) ? translate(key, { index }) : commands.map(titleOfCommand).join(" / ");
}

/** The command by itself: "Turn on outlet 2". */
export const nameOfCommand = (command: string): string => textFor(command, "command");

/** The command before the names of its devices: "Turn on outlet 2 of". */
export const phraseOfCommand = (command: string): string => textFor(command, "description");

/** The icon of a device that such a command turns on or off. */
function commandIcon(command: "power" | "switch", deviceType: string, isOn: boolean): IconName {
  const own = ruleKindOf(deviceType).ownIcon === command ? stateIcon(deviceType, isOn) : undefined;
  if (own) return own;
  if (command === "power")
    return isOn ? "devicesStatusPowerPoweroutletOn" : "devicesStatusPowerPoweroutletOff";
  return isOn ? "devicesStatusSwitchesDimmerOn" : "devicesStatusSwitchesDimmerOff";
}

const lightIcon = (deviceType: string, state: "On" | "Off"): IconName =>
  deviceType === DeviceType.CAMERA
    ? `devicesStatusLightsFloodlight${state}`
    : `devicesStatusLightsLightbulb${state}`;

const ACTION_ICONS: Readonly<Record<string, IconName | ((deviceType: string) => IconName)>> = {
  [RuleActionType.RECORD]: "devicesStatusSmartcamStandardRecording",
  [RuleActionType.CAPTURE]: "devicesStatusSmartcamStandardRecording",
  [RuleActionType.NOTIFY]: "notificationRegular",
  [RuleActionType.SIREN_ON]: "devicesStatusSirenOn",
  [RuleActionType.LIGHT_ON]: (deviceType) => lightIcon(deviceType, "On"),
  [RuleActionType.LIGHT_OFF]: (deviceType) => lightIcon(deviceType, "Off"),
  [RuleActionType.SPOTLIGHT_ON]: "devicesStatusLightsFloodlightOn",
  [RuleActionType.SPOTLIGHT_OFF]: "devicesStatusLightsFloodlightOff",
  [RuleActionType.PRIVACY_ON]: "devicesStatusSmartcamStandardOff",
  [RuleActionType.PRIVACY_OFF]: "devicesStatusSmartcamStandardOn",
  [RuleActionType.SWITCH_ON]: (deviceType) => commandIcon("switch", deviceType, true),
  [RuleActionType.SWITCH_OFF]: (deviceType) => commandIcon("switch", deviceType, false),
  [RuleActionType.CHIME_DND_ON]: "devicesControlsChimeOn",
  [RuleActionType.CHIME_DND_OFF]: "devicesControlsChimeOff",
  [RuleActionType.DEVICE_OPEN]: "devicesStatusGarageDoorOpenerOpen",
  [RuleActionType.DEVICE_CLOSE]: "devicesStatusGarageDoorOpenerIdle",
  [RuleActionType.MEAL_PLAN]: "devicesStatusFoodstatusFull",
  [RuleActionType.SCENE]: "scene",
};

function iconForPower(command: string, deviceType: string, isOn: boolean): IconName | undefined {
  const [, state] = /^power_(on|off)(?:_[1-8])?$/.exec(command) ?? [];
  return state ? commandIcon("power", deviceType, state === "on" || isOn) : undefined;
}

/** With `isOn`, a device that is to be switched off shows as it is before. */
export function getIconForActionType(command: string, deviceType: string, isOn = true): IconName {
  const icon = ACTION_ICONS[command] ?? iconForPower(command, deviceType, isOn) ?? "add";
  return typeof icon === "function" ? icon(deviceType) : icon;
}

const TRIGGER_ICONS: Readonly<Record<string, IconName>> = {
  [RuleEventType.MOTION]: "devicesControlsMotion",
  [RuleEventType.AUDIO]: "notificationRegular",
  [RuleEventType.SCHEDULE]: "schedule",
};

export const getIconForTriggerType = (eventType: string, deviceType: string, isOn = true): IconName =>
  TRIGGER_ICONS[eventType] ?? iconForPower(eventType, deviceType, isOn) ?? "add";
