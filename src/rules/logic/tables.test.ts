/*
 * Checks the icons that commands and triggers get, and the lines and icons that describe a
 * device's part in a scene. The scene cases build their actions with set, which writes the target
 * state as a JSON string.
 */
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { getDeviceActionDescription, getIconForDeviceType } from "./sceneActions";
import { getIconForActionType, getIconForTriggerType } from "./tables";

beforeAll(() => registeri18n(translations));

// isOn matters for power commands that switch off: power_off_4 shows On when it is true, while
// switch_off stays Off. It can't make an "on" command show Off, and an unknown word gets "add".
test.each([
  ["power_off_4", "plug", true, "devicesStatusPowerPoweroutletOn"],
  ["power_off_4", "plug", false, "devicesStatusPowerPoweroutletOff"],
  ["power_on", "bulb", false, "devicesStatusLightsLightbulbOn"],
  ["light_on", "floodlight", true, "devicesStatusLightsLightbulbOn"],
  ["switch_off", "humidifier", true, "devicesStatusAppliancesHumidifierOff"],
  ["levitate", "bulb", true, "add"],
])("%s of a %s (%s) shows %s", (command, type, isOn, icon) => {
  expect(getIconForActionType(command, type, isOn)).toBe(icon);
});

test("a trigger shows the icon of its kind, or of the device's power", () => {
  expect(getIconForTriggerType("motion", "camera")).toBe("devicesControlsMotion");
  expect(getIconForTriggerType("power_off", "light_strip", false)).toBe("devicesStatusLightsLedStripOff");
});

const set = (key: string, value: unknown, device_id = "d") => ({
  device_id,
  target_state: JSON.stringify({ [key]: value }),
});

// The lines have an order of their own: brightness is given first and comes last. The action for
// "other" is passed over, brightness goes unsaid when the light is turned off, and the unreadable
// "{" yields no line instead of an error.
test.each([
  [
    "bulb",
    [
      set("light.brightness", 40),
      set("light.stateOn", 1),
      set("light.color", "#ffffff"),
      set("light.stateOn", 0, "other"),
    ],
    ["Light on", "Color", "40% brightness"],
  ],
  ["bulb", [set("light.brightness", 40), set("light.stateOn", 0)], ["Light off"]],
  ["camera", [set("siren.turnOn", 1), set("privacyMode", 0)], ["Privacy mode off", "Siren on"]],
  ["pet_feeder", [set("manual_feed", 0)], ["Turn on"]],
  ["camera", [set("light.autooff", "60"), { device_id: "d", target_state: "{" }], []],
  ["teleporter", [set("switch", 1)], []],
])("what a scene does to a %s", (type, actions, lines) => {
  expect(getDeviceActionDescription("d", type, actions)).toEqual(lines);
});

test("a light has one icon in a scene, however it shines", () => {
  // The colour action gives undefined, so the light isn't pictured twice.
  const icons = [set("light.stateOn", 1), set("light.color", "#ffffff")].map((action) =>
    getIconForDeviceType("bulb", action),
  );
  expect(icons).toEqual(["devicesStatusLightsLightbulbOn", undefined]);
});
