import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { cloudText } from "@/core/cloudText";
import { isTranslationKey, translate } from "@/core/i18n";
import { LIGHT_TYPES } from "@/devices/constants";
import { DeviceType } from "@/devices/enums";
import type { PendingSceneAction } from "../models/pendingScene";
import { targetOf } from "./pendingActions";
import { isSceneSetting } from "./sceneSettings";
import { isLightPower, sceneSettingPriority } from "./vocabulary";

const CAMERAS: readonly string[] = [DeviceType.CAMERA, DeviceType.OUTDOOR_CAMERA, DeviceType.FLOODLIGHT];
const SIREN_KEYS = ["deviceSiren", "siren.turnOn"];

type OnOffText = {
  [Key in TranslationKey]: Key extends `scenes.actions.${infer Name}_on` ? Name : never;
}[TranslationKey];

const onOff = (name: OnOffText, value: unknown): string =>
  translate(value ? `scenes.actions.${name}_on` : `scenes.actions.${name}_off`);

type Describe = (value: unknown) => string;

const turn: Describe = (value) => onOff("turn", value);
const brightness: Describe = (value) =>
  translate("scenes.actions.light_brightness", { value: String(value) });
const lightPower: Describe = (value) => onOff("light_status", value !== 0);

const presetScene: Describe = (value) => {
  const key = `deviceSettings.scene.${value}`;
  return isTranslationKey(key) ? translate(key) : cloudText(String(value));
};

const LIGHT_LINES: Readonly<Record<string, Describe>> = {
  powerStateOn: lightPower,
  "light.stateOn": lightPower,
  "light.color": () => translate("scenes.actions.light_color"),
  "light.colorTemp": () => translate("scenes.actions.temp_color"),
  "light.brightness": brightness,
  "light.scene": presetScene,
  led_switch: turn,
  switch_led: turn,
};

const CAMERA_LINES: Readonly<Record<string, Describe>> = {
  privacyMode: (value) => onOff("privacy_mode", value),
  deviceSiren: (value) => onOff("siren", value),
  "siren.turnOn": (value) => onOff("siren", value),
  floodlight_switch: (value) => onOff("floodlight", value),
  "light.brightness": brightness,
  siren_volume: (value) => translate("scenes.actions.siren_volume", { volume: String(value) }),
  siren_duration: (value) => translate("scenes.actions.siren_duration", { duration: String(value) }),
  siren_switch: () => translate("scenes.actions.turn_on"),
};

/** Devices that a scene only switches on and off, and by which of their settings; any will do where none is named. */
const SWITCHED_BY: Readonly<Record<string, readonly string[] | undefined>> = {
  [DeviceType.AIR_PURIFIER]: [],
  [DeviceType.DIFFUSER]: [],
  [DeviceType.DOORBELL]: [],
  [DeviceType.HUMIDIFIER]: [],
  [DeviceType.SENSOR]: [],
  [DeviceType.GARAGE_DOOR]: [],
  [DeviceType.PLUG]: [],
  [DeviceType.OUTLET]: [],
  [DeviceType.POWER_STRIP]: [],
  [DeviceType.PET_FOUNTAIN]: ["uv", "switch"],
  [DeviceType.SWITCH]: ["powerStateOn", "led_switch", "switch_1", "switch_led_1"],
};

function describeState(deviceType: string, key: string, value: unknown): string {
  if (!isSceneSetting(key)) return "";
  if (LIGHT_TYPES.includes(deviceType)) return LIGHT_LINES[key]?.(value) ?? "";
  if (CAMERAS.includes(deviceType)) {
    if (deviceType === DeviceType.FLOODLIGHT && key === "light.stateOn") return onOff("floodlight", value);
    return (CAMERA_LINES[key] ?? turn)(value);
  }
  // Their actions have an amount, and no state to go back to.
  if (deviceType === DeviceType.PET_CAMERA || deviceType === DeviceType.PET_FEEDER) return turn(true);
  const settings = SWITCHED_BY[deviceType];
  return settings && (settings.length === 0 || settings.includes(key)) ? turn(value) : "";
}

/** What a scene does to a device, in short texts with the most important first. */
export function getDeviceActionDescription(
  deviceId: string,
  deviceType: string,
  sceneActions: readonly PendingSceneAction[],
): string[] {
  const states = sceneActions
    .filter(({ device_id }) => device_id === deviceId)
    .map(targetOf)
    .sort(([one], [other]) => sceneSettingPriority(other) - sceneSettingPriority(one));
  const isOff =
    LIGHT_TYPES.includes(deviceType) && states.some(([key, value]) => isLightPower(key) && value === 0);
  return states
    .filter(([key]) => !isOff || isLightPower(key))
    .map(([key, value]) => (key ? describeState(deviceType, key, value) : ""))
    .filter(Boolean);
}

const DEVICE_ICONS: Readonly<Record<string, IconName>> = {
  [DeviceType.CAMERA]: "devicesStatusSmartcamStandardOff",
  [DeviceType.OUTDOOR_CAMERA]: "devicesStatusSmartcamStandardOff",
  [DeviceType.DOORBELL]: "devicesControlsChimeOff",
  [DeviceType.FLOODLIGHT]: "devicesStatusLightsFloodlightOff",
  [DeviceType.GARAGE_DOOR]: "devicesStatusGarageDoorOpenerIdle",
  [DeviceType.PLUG]: "devicesStatusPowerPoweroutletOff",
  [DeviceType.SWITCH]: "devicesStatusSwitchesOnOffOff",
  [DeviceType.OUTLET]: "devicesStatusPowerPoweroutletOff",
  [DeviceType.LIGHT]: "devicesStatusLightsLightbulbOff",
  [DeviceType.BULB]: "devicesStatusLightsLightbulbOff",
  [DeviceType.LIGHT_STRIP]: "devicesStatusLightsLedStripOff",
  [DeviceType.AIR_PURIFIER]: "devicesTabBarAir",
  [DeviceType.PET_CAMERA]: "devicesStatusPetAppliancesPetCamOff",
  [DeviceType.PET_FEEDER]: "devicesStatusPetAppliancesPetFeederOff",
  [DeviceType.PET_FOUNTAIN]: "devicesStatusPetAppliancesPetFountainOff",
  [DeviceType.WATER_FLOOD]: "devicesStatusSensorsWaterArmed",
  [DeviceType.SENSOR]: "devicesStatusSensorsGenericClosed",
  [DeviceType.DOOR_WINDOW]: "devicesStatusSensorsGenericClosed",
  [DeviceType.DIFFUSER]: "devicesStatusAppliancesDiffuserOff",
  [DeviceType.HUMIDIFIER]: "devicesStatusAppliancesHumidifierOff",
  [DeviceType.POWER_STRIP]: "devicesStatusPowerPowerstripOff",
};

const ICONS_WHEN_ON: Readonly<Record<string, IconName>> = {
  [DeviceType.PLUG]: "devicesStatusPowerPoweroutletOn",
  [DeviceType.BULB]: "devicesStatusLightsLightbulbOn",
  [DeviceType.LIGHT]: "devicesStatusLightsLightbulbOn",
  [DeviceType.LIGHT_STRIP]: "devicesStatusLightsLedStripOn",
};

function iconOfAction(deviceType: string, [key, value]: ReturnType<typeof targetOf>): IconName | undefined {
  if (CAMERAS.includes(deviceType) && deviceType !== DeviceType.FLOODLIGHT) {
    if (key === "privacyMode" && value) return "devicesStatusSmartcamStandardPrivacy";
    if (SIREN_KEYS.includes(key ?? ""))
      return value ? "devicesStatusSensorsAlarmOn" : "devicesStatusSensorsAlarmOff";
  }
  const showsState = deviceType === DeviceType.PLUG || isLightPower(key);
  return showsState && value ? ICONS_WHEN_ON[deviceType] : undefined;
}

/**
 * The icon of a device, or of what a scene does to it. How a light shines has none: the icon of the light being on stands
 * for all of it.
 */
export function getIconForDeviceType(
  deviceType: string,
  sceneAction?: PendingSceneAction,
): IconName | undefined {
  const target = targetOf(sceneAction ?? {});
  if (LIGHT_TYPES.includes(deviceType) && target[0]?.startsWith("light.") && !isLightPower(target[0]))
    return undefined;
  return iconOfAction(deviceType, target) ?? DEVICE_ICONS[deviceType] ?? "add";
}
