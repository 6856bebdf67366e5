import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { cloudText } from "@/core/cloudText";
import { isTranslationKey, translate } from "@/core/i18n";
import { DeviceType } from "@/devices/enums";

/** Within a sentence, and by itself. */
const DETECTIONS: Readonly<Partial<Record<string, readonly [name: TranslationKey, title: TranslationKey]>>> =
  {
    animal: ["rules.detected.animal", "rules.detections.animal"],
    motion: ["rules.detected.motion", "rules.detections.anyMotionSound"],
    opening: ["rules.detected.opening", "rules.detections.opening"],
    "other-motion": ["rules.detected.otherMotion", "rules.detections.otherMotion"],
    person: ["rules.detected.person", "rules.detections.person"],
    sound: ["rules.detected.sound", "rules.detections.sound"],
    vehicle: ["rules.detected.vehicle", "rules.detections.vehicle"],
    // Of older rules; no device offers it.
    audio: ["rules.detected.sound", "rules.detections.sound"],
  };

/** The motion that a sensor on a door or window notices is that it opens. */
const textsOf = (detection: string, deviceType?: string) =>
  DETECTIONS[detection === "motion" && deviceType === DeviceType.DOOR_WINDOW ? "opening" : detection];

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
  privacy_on: "rules.action.power_off.title",
  privacy_off: "rules.action.power_on.title",
  switch_on: "rules.action.power_on.title",
  switch_off: "rules.action.power_off.title",
  chime_dnd_on: "common.on",
  chime_dnd_off: "common.off",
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

type State = "On" | "Off";

const switchIcon = (deviceType: string, state: State): IconName => {
  switch (deviceType) {
    case DeviceType.AIR_PURIFIER:
      return `devicesStatusAppliancesPurifier${state}`;
    case DeviceType.DIFFUSER:
      return `devicesStatusAppliancesDiffuser${state}`;
    case DeviceType.HUMIDIFIER:
      return `devicesStatusAppliancesHumidifier${state}`;
    case DeviceType.PET_FOUNTAIN:
      return `devicesStatusPetAppliancesPetFountain${state}`;
    case DeviceType.POWER_STRIP:
      return `devicesStatusPowerPowerstrip${state}`;
    case DeviceType.PLUG:
      return `devicesStatusPowerPoweroutlet${state}`;
    default:
      return `devicesStatusSwitchesDimmer${state}`;
  }
};

const LAMPS: readonly string[] = [DeviceType.BULB, DeviceType.LIGHT, DeviceType.SOLAR_LIGHT];

const powerIcon = (deviceType: string, state: State): IconName => {
  if (LAMPS.includes(deviceType)) return `devicesStatusLightsLightbulb${state}`;
  if (deviceType === DeviceType.LIGHT_STRIP) return `devicesStatusLightsLedStrip${state}`;
  if (deviceType === DeviceType.SWITCH) return `devicesStatusSwitchesOnOff${state}`;
  return `devicesStatusPowerPoweroutlet${state}`;
};

const lightIcon = (deviceType: string, state: State): IconName =>
  deviceType === DeviceType.CAMERA
    ? `devicesStatusLightsFloodlight${state}`
    : `devicesStatusLightsLightbulb${state}`;

const ACTION_ICONS: Readonly<Record<string, IconName | ((deviceType: string) => IconName)>> = {
  record: "devicesStatusSmartcamStandardRecording",
  capture: "devicesStatusSmartcamStandardRecording",
  notify: "notificationRegular",
  siren_on: "devicesStatusSirenOn",
  light_on: (deviceType) => lightIcon(deviceType, "On"),
  light_off: (deviceType) => lightIcon(deviceType, "Off"),
  spotlight_on: "devicesStatusLightsFloodlightOn",
  spotlight_off: "devicesStatusLightsFloodlightOff",
  privacy_on: "devicesStatusSmartcamStandardOff",
  privacy_off: "devicesStatusSmartcamStandardOn",
  switch_on: (deviceType) => switchIcon(deviceType, "On"),
  switch_off: (deviceType) => switchIcon(deviceType, "Off"),
  chime_dnd_on: "devicesControlsChimeOn",
  chime_dnd_off: "devicesControlsChimeOff",
  device_open: "devicesStatusGarageDoorOpenerOpen",
  device_close: "devicesStatusGarageDoorOpenerIdle",
  meal_plan: "devicesStatusFoodstatusFull",
  scene: "scene",
};

function iconForPower(command: string, deviceType: string, isOn: boolean): IconName | undefined {
  const [, state] = /^power_(on|off)(?:_[1-8])?$/.exec(command) ?? [];
  return state ? powerIcon(deviceType, state === "on" || isOn ? "On" : "Off") : undefined;
}

/** With `isOn`, a device that is to be switched off shows as it is before. */
export function getIconForActionType(command: string, deviceType: string, isOn = true): IconName {
  const icon = ACTION_ICONS[command] ?? iconForPower(command, deviceType, isOn) ?? "add";
  return typeof icon === "function" ? icon(deviceType) : icon;
}

const TRIGGER_ICONS: Readonly<Record<string, IconName>> = {
  motion: "devicesControlsMotion",
  audio: "notificationRegular",
  schedule: "schedule",
};

export const getIconForTriggerType = (eventType: string, deviceType: string, isOn = true): IconName =>
  TRIGGER_ICONS[eventType] ?? iconForPower(eventType, deviceType, isOn) ?? "add";
