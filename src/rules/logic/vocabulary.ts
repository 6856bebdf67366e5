import type { TranslationKey } from "@/content/i18n";
import type { Device } from "@/devices";
import { DeviceType } from "@/devices/enums";

/** What a rule can have a device do. A device that does so by itself can also be what starts a rule. */
export type RuleActionType = {
  [Key in TranslationKey]: Key extends `rules.action.${infer Command}.description` ? Command : never;
}[TranslationKey];

/** What cameras tell apart when the household has a plan for it. */
export const SmartTriggers: readonly string[] = ["animal", "other-motion", "person", "sound", "vehicle"];

/** What stands first in the summary of a device in a scene. */
const SCENE_SETTINGS_ORDER: Readonly<Record<string, number>> = {
  privacyMode: 30,
  "siren.turnOn": 25,
  powerStateOn: 22,
  "light.stateOn": 20,
  "light.color": 15,
  "light.colorTemp": 10,
  "light.brightness": 5,
  "light.scene": 1,
};

export const sceneSettingPriority = (settingId = ""): number => SCENE_SETTINGS_ORDER[settingId] ?? 0;

/** The two names under which lights keep whether they are on. */
export const isLightPower = (settingId?: string): boolean =>
  settingId === "powerStateOn" || settingId === "light.stateOn";

const RECORDING_TYPES: readonly string[] = [
  DeviceType.GARAGE_DOOR,
  DeviceType.DOORBELL,
  DeviceType.CAMERA,
  DeviceType.FLOODLIGHT,
];
const SWITCHED_TYPES: readonly string[] = [
  DeviceType.BULB,
  DeviceType.PLUG,
  DeviceType.LIGHT,
  DeviceType.LIGHT_STRIP,
  DeviceType.OUTLET,
  DeviceType.SWITCH,
  DeviceType.POWER_STRIP,
];

export type OnOffType = "turn on" | "turn off";

/** What a device does in a rule that is made from a template. */
export function getQuickRuleActions(
  device: Pick<Device, "deviceType" | "isSpotlightSupported" | "switches"> | undefined,
  isSchedule = false,
  onOff?: OnOffType,
): string[] {
  if (!device) return [];
  if (RECORDING_TYPES.includes(device.deviceType)) {
    if (!device.isSpotlightSupported || !isSchedule) return ["record", "notify"];
    return [onOff === "turn off" ? "light_off" : "light_on"];
  }
  if (!SWITCHED_TYPES.includes(device.deviceType)) return [];
  if (!isSchedule || !onOff) return ["power_on"];
  const command = onOff === "turn on" ? "power_on" : "power_off";
  const { length } = device.switches;
  return length > 1 ? device.switches.map((_, index) => `${command}_${index + 1}`) : [command];
}

/** Whether a device can set off a rule in this way. */
export const canTrigger = ({ fullModel }: Pick<Device, "fullModel">, eventType: string): boolean =>
  fullModel?.rules_metadata.triggers.includes(eventType) ?? false;

export const isOnSmartPlan = ({ data }: Pick<Device, "data">): boolean =>
  data.subscription?.planConfig.features.smartAlerts === true;

/** What a new rule waits for, where the household's plan tells it apart. */
export const smartTriggersOf = (devices: readonly Pick<Device, "data">[]): readonly string[] =>
  devices.some(isOnSmartPlan) ? SmartTriggers : [];
