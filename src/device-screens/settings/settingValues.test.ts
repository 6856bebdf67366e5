/*
 * Pins down where a row's value comes from: the device outside scenes, and the actions of the
 * scene inside them. The lamp below is the common device, and small helpers build setting rows and
 * scene actions for it. The cases cover precedence, unreadable actions, reading values as on or
 * off, and rows without a setting.
 */
import { Device, DeviceModel } from "@/devices";
import { SettingEntryModel } from "@/devices/models/settingsSchema";
import {
  getLightValueById,
  getSettingValue,
  getSettingValueAsBoolean,
  isDeviceSettingInitialized,
} from "./settingValues";

const record = { vornixDeviceId: "lamp", light: { brightness: 15, stateOn: true }, timeZone: "2" };
const lamp = new Device(DeviceModel.parse(record));

const row = (settingId?: string, defaultValue?: number) =>
  SettingEntryModel.parse({ type: "slider", category: "", title: "", settingId, defaultValue });
const brightness = row("light.brightness", 50);

/**
 * Scene actions carry their state as JSON text. A string is passed through as it is, so that a
 * case can supply text that doesn't parse.
 */
const sets = (state: object | string, device_id = "lamp") => ({
  device_id,
  action_type: "setting",
  target_state: typeof state === "string" ? state : JSON.stringify(state),
});
const bright = (value: unknown, device?: string) => sets({ "light.brightness": value }, device);

test("outside a scene a row shows the device's own value, whatever a scene says", () => {
  expect(getSettingValue(brightness, lamp, [bright(1)], [bright(2)])).toBe(15);
});

test.each([
  { case: "the newest choice", temporary: [bright(40), bright(70)], pending: [bright(30)], value: 70 },
  { case: "the scene's own choice", temporary: [bright(70, "other")], pending: [bright(30)], value: 30 },
  { case: "a choice among others", temporary: [bright(70), sets({ "light.color": "#fff" })], value: 70 },
  { case: "that there shall be none", temporary: [bright(null)], value: null },
  { case: "a choice in parts", pending: [sets({ light: { brightness: 40 } })], value: 40 },
  { case: "the default without a choice", value: 50 },
  { case: "the default where nobody can read the choice", pending: [sets("{oops"), sets("3")], value: 50 },
])("in a scene a row shows $case", ({ temporary = [], pending = [], value }) => {
  // Temporary actions beat pending ones, and within a list the last that names the setting wins:
  // the color action after 70 is passed over. An explicit null is kept. Without a readable choice
  // the result is the row's default of 50, not the lamp's own 15.
  expect(getSettingValue(brightness, lamp, pending, temporary, true)).toBe(value);
});

test.each([
  ["motion_sensitivityLevel", "off", false],
  ["motion_sensitivityLevel", "low", true],
  ["audio_sensitivityLevel", 0, true],
])("%s %s in a scene is %s", (settingId, level, value) => {
  // For the motion level "off" reads as false, yet for the audio level 0 still reads as true.
  expect(getSettingValue(row(settingId), lamp, [sets({ [settingId]: level })], [], true)).toBe(value);
});

test("a row counts as on above zero, and in a scene once it was switched on", () => {
  const isOn = (settingId: string) => getSettingValueAsBoolean(row(settingId), lamp, [], []);
  // The time zone is the text "2" and still counts as above zero; settings that the record lacks
  // count as off.
  expect(["light.stateOn", "timeZone", "name", "light.color"].map(isOn)).toEqual([true, true, false, false]);
  const alerts = [sets({ alert: 1 }), sets({ alert: 0 })];
  // The later action says 0, but one earlier 1 is enough.
  expect(getSettingValueAsBoolean(row("alert"), lamp, [], alerts, true)).toBe(true);
});

test("what has no setting has no value", () => {
  expect(getSettingValue(row(), lamp, [], [], true)).toBeUndefined();
  expect(getSettingValueAsBoolean(row(), lamp, [], [])).toBeUndefined();
  // The lamp's rows don't include this id, so there is no row to read a value from.
  expect(getLightValueById([brightness], lamp, "light.color", [], [])).toBeUndefined();
  expect(getLightValueById([brightness], lamp, "light.brightness", [], [])).toBe(15);
});

test("a scene knows which settings it holds already", () => {
  const holds = (pending: object[], temporary: object[]) =>
    isDeviceSettingInitialized(lamp, "light.brightness", pending, temporary);
  // A choice of null also counts as held.
  expect([holds([], []), holds([bright(1)], []), holds([], [bright(null)])]).toEqual([false, true, true]);
});
