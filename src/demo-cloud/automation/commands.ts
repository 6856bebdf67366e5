/*
 * Translates between the commands that rules use and the settings that devices have. `changesOf`
 * leads from a command to settings and values, by way of the fixed table or, for power and switch
 * commands, of the device's outlets. `triggersOf` goes the other way: it tries candidate commands
 * through `changesOf` and keeps those that would bring about the change.
 */
import { productOf } from "../household/products";
import type { DeviceRecord, Json } from "../state";

type Change = readonly [settingId: string, value: Json];

const outletSetting = (number: number): string =>
  number > 1 ? `powerStateOn-${number - 1}` : "powerStateOn";

const mainSwitch = (device: DeviceRecord, isOn: boolean): Change[] => {
  const { switches } = device;
  // The first switch is outlet 1, so three of them give powerStateOn, powerStateOn-1 and
  // powerStateOn-2.
  if (Array.isArray(switches) && switches.length > 1)
    return switches.map((_, index) => [outletSetting(index + 1), isOn ? 1 : 0]);
  const { toggle_setting_id: settingId, toggle_setting_values: values } =
    productOf(device)?.action_config?.[0] ?? {};
  const value = isOn ? values?.active : values?.inactive;
  // Zero is a value like others here, so only undefined and null count as having none.
  return settingId && value !== undefined && value !== null ? [[settingId, value]] : [];
};

const COMMANDS: Readonly<Record<string, readonly Change[]>> = {
  light_on: [["light.stateOn", 1]],
  light_off: [["light.stateOn", 0]],
  spotlight_on: [["light.stateOn", 1]],
  spotlight_off: [["light.stateOn", 0]],
  siren_on: [["siren.turnOn", 1]],
  siren_off: [["siren.turnOn", 0]],
  privacy_on: [["privacyMode", true]],
  privacy_off: [["privacyMode", false]],
  chime_dnd_on: [["doNotDisturbState", false]],
  chime_dnd_off: [["doNotDisturbState", true]],
  device_open: [["garage.opener", "opening"]],
  device_close: [["garage.opener", "closing"]],
  meal_plan: [["petFeeder.quickFeeding", 1]],
};

/** The settings that a rule's command changes; none for what leaves no trace in the home, such as a notification. */
export function changesOf(device: DeviceRecord, command: string): readonly Change[] {
  // "power_off_3" gives "off" and "3", and so sets powerStateOn-2 to 0.
  const [, state, outlet] = /^(?:power|switch)_(on|off)(?:_(\d))?$/.exec(command) ?? [];
  if (!state) return COMMANDS[command] ?? [];
  if (!outlet) return mainSwitch(device, state === "on");
  return [[outletSetting(Number(outlet)), state === "on" ? 1 : 0]];
}

/** A door that moves by itself: an opener's, or one of a controller's two. */
const isDoor = (settingId: string): boolean => /^(garage|custom\.garage\.door\d)\.state$/.test(settingId);

/** The triggers that a device's change stands for. */
export function triggersOf(device: DeviceRecord, settingId: string, value: Json): string[] {
  if (device.device_type === "door_window" && settingId === "powerStateOn")
    return value ? ["device_open", "motion"] : ["device_close"];
  if (isDoor(settingId)) return [value === "open" ? "device_open" : "device_close"];
  const [, outlet] = /^powerStateOn(?:-(\d))?$/.exec(settingId) ?? [];
  // Commands count outlets from one: a change of powerStateOn-2 is tried as power_on_3 and
  // power_off_3.
  const commands = [
    ...Object.keys(COMMANDS),
    ...["on", "off"].flatMap((state) => [
      `power_${state}`,
      `switch_${state}`,
      `power_${state}_${Number(outlet ?? 0) + 1}`,
    ]),
  ];
  // As numbers, true equals 1. "opening" becomes NaN, which equals nothing, so a garage's triggers
  // come from its door's state above.
  return commands.filter((command) =>
    changesOf(device, command).some(([id, wanted]) => id === settingId && Number(wanted) === Number(value)),
  );
}
