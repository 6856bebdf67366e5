/*
 * Runs the line functions on plain device objects, translates the keys that they pick, and
 * compares the English text, so a wrong choice and a wrong text both fail. The devices are
 * variants of one base that runs on mains power, each changing only what its cases need. Where
 * undefined is expected, the function must give no key at all.
 */
import { translations } from "@/content/i18n";
import { registeri18n, translate } from "@/core/i18n";
import { PetFeederState } from "@/devices/enums";
import { getLiveViewLine } from "./liveViewLook";
import {
  getDoNotDisturbLine,
  getGarageDoorLine,
  getHumidifierLine,
  getPetFeederLine,
  getSensorLine,
  getSirenLine,
} from "./stateLines";

beforeAll(() => registeri18n(translations));

/**
 * The age is undefined here, which hasPreview accepts; only an empty string makes it reject the
 * picture.
 */
const mains = {
  online: true,
  updating: false,
  isACPowered: true,
  isAsleep: false,
  isBatterySupported: false,
  isBatteryCharging: false,
  isBatteryEmpty: false,
  isBatteryLow: false,
  isLowPowerMode: false,
  isPrivacyModeSupported: true,
  batteryStatus: "",
  thumbnailUrl: "picture",
  isThumbnailAwaited: false,
  thumbnailAgeStr: undefined as string | undefined,
  petFeeder: { mealPlan: [], feedingState: PetFeederState.DONE },
};
const offline = { ...mains, online: false };
const updating = { ...mains, updating: true };
/**
 * getLiveViewLine heeds isBatteryLow and isLowPowerMode only where a battery is supported, so
 * those cases start from this one. An empty battery counts without that, which is why the case at
 * 0 % can start from mains.
 */
const battery = { ...mains, isACPowered: false, isBatterySupported: true };
const asleep = { ...battery, isAsleep: true };
/**
 * A new battery is asked for only when the sensor is offline and its battery is empty, so this
 * builds on offline.
 */
const drained = { ...offline, batteryStatus: "EMPTY" };
/**
 * isOn decides which flag counts: hasLevel while on, hasTimer while off. Both give no line.
 */
const dimmed = { isOn: true, hasLevel: true, hasTimer: true };

// Jest builds this table before beforeAll has registered the translations, so it holds keys and
// the test body translates them.
test.each([
  ["siren", getSirenLine(asleep, true), "Activating..."],
  ["siren", getSirenLine(battery, true), "Siren on"],
  ["garage door", getGarageDoorLine(mains, true, true), "Closing..."],
  ["garage door", getGarageDoorLine(mains, false, true), "Opening..."],
  ["garage door", getGarageDoorLine(updating, true, true), "Updating..."],
  ["chime", getDoNotDisturbLine(asleep, true), "Activating..."],
  ["chime", getDoNotDisturbLine(mains, true), "Do not disturb"],
  ["chime", getDoNotDisturbLine(mains, false), "Chime enabled"],
  ["leak sensor", getSensorLine(mains, "water_flood", true, true), "Leak · 09:05 PM"],
  ["leak sensor", getSensorLine(mains, "water_flood", false, false), "No Leak"],
  ["leak sensor", getSensorLine(drained, "water_flood", false, false), "Replace battery"],
  ["door sensor", getSensorLine(mains, "door_window", true, true), "Open · 09:05 PM"],
  ["door sensor", getSensorLine(mains, "door_window", true, false), "Open"],
  ["door sensor", getSensorLine(drained, "door_window", true, false), "Replace battery"],
  ["humidifier with a level", getHumidifierLine(mains, dimmed), undefined],
  ["humidifier without levels", getHumidifierLine(mains, { ...dimmed, hasLevel: false }), "On"],
  ["humidifier that will start", getHumidifierLine(mains, { ...dimmed, isOn: false }), undefined],
  ["feeder before a meal", getPetFeederLine(mains, true), "Next: 07:00 AM"],
  ["feeder after the last meal", getPetFeederLine(mains, false), "Done"],
  ["feeder", getPetFeederLine(offline, true), "Offline"],
  ["camera", getLiveViewLine(mains, true), undefined],
  ["camera that looks away", getLiveViewLine(mains, false), "Privacy Mode"],
  ["camera with a picture of no age", getLiveViewLine({ ...mains, thumbnailAgeStr: "" }, true), "No preview"],
  ["camera without a picture", getLiveViewLine({ ...mains, thumbnailUrl: "" }, true), "No preview"],
  [
    "camera whose picture is being looked up",
    getLiveViewLine({ ...mains, thumbnailUrl: "", isThumbnailAwaited: true }, true),
    undefined,
  ],
  ["battery camera", getLiveViewLine(asleep, true), "Activating..."],
  ["battery camera at 10 %", getLiveViewLine({ ...battery, isBatteryLow: true }, true), "Low battery"],
  ["battery camera at 4 %", getLiveViewLine({ ...battery, isLowPowerMode: true }, true), "Low power mode"],
  ["camera at 0 %", getLiveViewLine({ ...mains, isBatteryEmpty: true }, true), "Low power mode"],
])("%s: %s", (_tile, key, text) => {
  const values = { activeTime: "09:05 PM", nextFeedingTime: "07:00 AM" };
  expect(key && translate(key, values)).toBe(text);
});
