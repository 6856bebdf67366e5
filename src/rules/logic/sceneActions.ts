/*
 * Puts what a scene does to a device into short texts and an icon. Both start from the setting and
 * value that an action holds, and go by what the device's kind lets a scene do. The texts come
 * from a table of lines or a plain on/off text, and empty ones are filtered out. The icon of the
 * action is tried before that of the device, with a general one as the last resort.
 */
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { cloudText } from "@/core/cloudText";
import { isTranslationKey, translate } from "@/core/i18n";
import { LIGHT_TYPES } from "@/devices/constants";
import { DeviceType } from "@/devices/enums";
import { findKindOnPages } from "@/devices/kindsOnPages";
import type { PendingSceneAction } from "../models/pendingScene";
import { ruleKindOf, stateIcon } from "./kinds";
import { targetOf } from "./pendingActions";
import { isSceneSetting } from "./sceneSettings";
import { isLightPower, sceneSettingPriority } from "./vocabulary";

const SIREN_KEYS = ["deviceSiren", "siren.turnOn"];

/**
 * Keys that don't fit the pattern become never, which drops out of the union and leaves the names
 * before _on. A name needs its _off key as well, since onOff asks for either.
 */
type OnOffText = {
  [Key in TranslationKey]: Key extends `scenes.actions.${infer Name}_on` ? Name : never;
}[TranslationKey];

const onOff = (name: OnOffText, value: unknown): string =>
  translate(value ? `scenes.actions.${name}_on` : `scenes.actions.${name}_off`);

type Describe = (value: unknown) => string;

const turn: Describe = (value) => onOff("turn", value);
const brightness: Describe = (value) =>
  translate("scenes.actions.light_brightness", { value: String(value) });
/**
 * A light is off at the number 0, the same test that isOff makes below.
 */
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

/**
 * Settings missing here get the plain on/off text, unlike those missing from LIGHT_LINES, which
 * get none.
 */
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

function describeState(deviceType: string, key: string, value: unknown): string {
  if (!isSceneSetting(key)) return "";
  const { scene = "untold" } = ruleKindOf(deviceType);
  switch (scene) {
    case "light":
      return LIGHT_LINES[key]?.(value) ?? "";
    case "camera":
      // Has to come before the table, which lacks this key and would lead to the plain on/off
      // text.
      if (deviceType === DeviceType.FLOODLIGHT && key === "light.stateOn") return onOff("floodlight", value);
      return (CAMERA_LINES[key] ?? turn)(value);
    case "feeding":
      return turn(true);
    case "power":
      return turn(value);
    case "untold":
      return "";
    default:
      // Only a list of setting keys is left here: a switch tells of switch_1, say, but of no
      // setting outside its list.
      return scene.includes(key) ? turn(value) : "";
  }
}

/** What a scene does to a device, in short texts with the most important first. */
export function getDeviceActionDescription(
  deviceId: string,
  deviceType: string,
  sceneActions: readonly PendingSceneAction[],
): string[] {
  // The filter makes a new array, so sorting leaves the scene's own order untouched; settings of
  // equal priority stay in that order.
  const states = sceneActions
    .filter(({ device_id }) => device_id === deviceId)
    .map(targetOf)
    .sort(([one], [other]) => sceneSettingPriority(other) - sceneSettingPriority(one));
  // A light that is switched off tells only of its power: a 0 there hides a colour set beside it.
  const isOff =
    LIGHT_TYPES.includes(deviceType) && states.some(([key, value]) => isLightPower(key) && value === 0);
  return states
    .filter(([key]) => !isOff || isLightPower(key))
    .map(([key, value]) => (key ? describeState(deviceType, key, value) : ""))
    .filter(Boolean);
}

function iconOfAction(deviceType: string, [key, value]: ReturnType<typeof targetOf>): IconName | undefined {
  const { scene, isShownOn } = ruleKindOf(deviceType);
  if (scene === "camera" && deviceType !== DeviceType.FLOODLIGHT) {
    if (key === "privacyMode" && value) return "devicesStatusSmartcamStandardPrivacy";
    if (SIREN_KEYS.includes(key ?? ""))
      return value ? "devicesStatusSensorsAlarmOn" : "devicesStatusSensorsAlarmOff";
  }
  // Any setting of a plug counts as its state, but for other kinds only light power does. A falsy
  // value gives undefined, so the caller shows the device's icon.
  const showsState = deviceType === DeviceType.PLUG || isLightPower(key);
  return isShownOn && showsState && value ? stateIcon(deviceType, true) : undefined;
}

/** What a sensor senses isn't known here. */
function iconOfDevice(deviceType: string): IconName {
  if (deviceType === DeviceType.SENSOR) return "devicesStatusSensorsGenericClosed";
  // Kinds that scenes don't know get the general icon even if the pages have one for them.
  return (ruleKindOf(deviceType).scene && findKindOnPages(deviceType)?.icon) ?? "add";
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
  // Undefined leaves this action without an icon, so in a scene's summary a light with its power
  // and colour set shows one icon instead of two.
  if (LIGHT_TYPES.includes(deviceType) && target[0]?.startsWith("light.") && !isLightPower(target[0]))
    return undefined;
  return iconOfAction(deviceType, target) ?? iconOfDevice(deviceType);
}
