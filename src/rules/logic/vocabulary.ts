import { SceneSettingId } from "@/core/enums";
import type { Device } from "@/devices";
import { ACTION_TYPE } from "../constants";
import { ruleKindOf } from "./kinds";

type ValueOf<T> = T[keyof T];

/** What a rule can have a device do. */
export const RuleActionType = {
  CAPTURE: "capture",
  RECORD: "record",
  NOTIFY: "notify",
  POWER_ON: "power_on",
  POWER_ON_1: "power_on_1",
  POWER_ON_2: "power_on_2",
  POWER_ON_3: "power_on_3",
  POWER_ON_4: "power_on_4",
  POWER_ON_5: "power_on_5",
  POWER_ON_6: "power_on_6",
  POWER_ON_7: "power_on_7",
  POWER_ON_8: "power_on_8",
  POWER_OFF: "power_off",
  POWER_OFF_1: "power_off_1",
  POWER_OFF_2: "power_off_2",
  POWER_OFF_3: "power_off_3",
  POWER_OFF_4: "power_off_4",
  POWER_OFF_5: "power_off_5",
  POWER_OFF_6: "power_off_6",
  POWER_OFF_7: "power_off_7",
  POWER_OFF_8: "power_off_8",
  SCHEDULE: "schedule",
  SIREN_ON: "siren_on",
  PRIVACY_ON: "privacy_on",
  PRIVACY_OFF: "privacy_off",
  LIGHT_ON: "light_on",
  LIGHT_OFF: "light_off",
  SPOTLIGHT_ON: "spotlight_on",
  SPOTLIGHT_OFF: "spotlight_off",
  SWITCH_ON: "switch_on",
  SWITCH_OFF: "switch_off",
  CHIME_DND_ON: "chime_dnd_on",
  CHIME_DND_OFF: "chime_dnd_off",
  DEVICE_OPEN: "device_open",
  DEVICE_CLOSE: "device_close",
  MEAL_PLAN: "meal_plan",
  SCENE: "scene",
} as const;
export type RuleActionType = ValueOf<typeof RuleActionType>;

/** What a camera or sensor can notice. */
export const RuleDetectionType = {
  ANIMAL: "animal",
  MOTION: "motion",
  OTHER_MOTION: "other-motion",
  PERSON: "person",
  SOUND: "sound",
  VEHICLE: "vehicle",
} as const;
export type RuleDetectionType = ValueOf<typeof RuleDetectionType>;

/** What cameras tell apart when the household has a plan for it. */
export const SmartTriggers: readonly string[] = [
  RuleDetectionType.ANIMAL,
  RuleDetectionType.OTHER_MOTION,
  RuleDetectionType.PERSON,
  RuleDetectionType.SOUND,
  RuleDetectionType.VEHICLE,
];

/** What a template does with its devices. */
export const OnOffType = {
  ON: "turn on",
  OFF: "turn off",
} as const;
export type OnOffType = ValueOf<typeof OnOffType>;

/** Commands of which a device does one at a time. */
export const RuleActionGroups = {
  PLUG: "plug",
  LIGHT: "light",
  PRIVACY: "privacy",
  SIREN: "siren",
  POWER: "power",
  SET_PLUG: "setplug",
  SET_SWITCH: "setswitch",
  SET_OUTLET: "setoutlet",
} as const;
export type RuleActionGroups = ValueOf<typeof RuleActionGroups>;

/** What a product can do that says nothing about it. */
export const DefaultGroupedActions = [
  { commands: [RuleActionType.RECORD], order: 0 },
  { commands: [RuleActionType.NOTIFY], order: 1 },
];

export const TARGET_STATE_MAP = {
  LIGHT_STATE_ON: '{"light.stateOn":1}',
  LIGHT_STATE_OFF: '{"light.stateOn":0}',
} as const;

/** What a scene has for a light of which it only says how it shines. */
export const LIGHT_STATE_ON_DEFAULT_ACTION = {
  action_type: ACTION_TYPE.SETTING,
  target_state: TARGET_STATE_MAP.LIGHT_STATE_ON,
} as const;

/** What stands first in the summary of a device in a scene. */
export const SCENE_SETTINGS_ORDER: Readonly<Record<string, number>> = {
  [SceneSettingId.PRIVACY_MODE]: 30,
  [SceneSettingId.SIREN]: 25,
  [SceneSettingId.POWER_ON]: 22,
  [SceneSettingId.POWER_STATE_ON]: 20,
  [SceneSettingId.COLOR]: 15,
  [SceneSettingId.TEMPERATURE]: 10,
  [SceneSettingId.BRIGHTNESS]: 5,
  [SceneSettingId.SCENE]: 1,
};

export const sceneSettingPriority = (settingId = ""): number => SCENE_SETTINGS_ORDER[settingId] ?? 0;

/** The two names under which lights keep whether they are on. */
export const isLightPower = (settingId?: string): boolean =>
  settingId === "powerStateOn" || settingId === "light.stateOn";

/** What a device does in a rule that is made from a template. */
export function getQuickRuleActions(
  device: Pick<Device, "deviceType" | "isSpotlightSupported" | "switches"> | undefined,
  isSchedule = false,
  onOff?: OnOffType,
): string[] {
  if (!device) return [];
  const { quickRule } = ruleKindOf(device.deviceType);
  if (quickRule === "record") {
    if (!device.isSpotlightSupported || !isSchedule) return [RuleActionType.RECORD, RuleActionType.NOTIFY];
    return [onOff === OnOffType.OFF ? RuleActionType.LIGHT_OFF : RuleActionType.LIGHT_ON];
  }
  if (quickRule !== "power") return [];
  if (!isSchedule || !onOff) return [RuleActionType.POWER_ON];
  const command = onOff === OnOffType.ON ? RuleActionType.POWER_ON : RuleActionType.POWER_OFF;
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
