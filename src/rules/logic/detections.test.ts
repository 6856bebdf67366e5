/*
 * Checks how the fields of a rule become selected detections and how presses change them, on
 * cameras with and without the smart plan. Translations are registered before the tests, since
 * building the groups looks up titles. Each case starts from the default rule, so what it expects
 * also rests on that model's defaults.
 */
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { Device } from "@/devices";
import { DeviceModelModel } from "@/devices/models/deviceModelDocument";
import { DeviceModel } from "@/devices/models/deviceRecord";
import { createPendingRuleDefaultModel } from "../models/pendingRule";
import { DetectionHelper } from "./detections";

beforeAll(() => registeri18n(translations));

const camera = (smartAlerts: boolean, triggers = ["schedule", "motion", "person", "vehicle"]) =>
  new Device(
    DeviceModel.parse({ vornixDeviceId: "c", subscription: { planConfig: { features: { smartAlerts } } } }),
    DeviceModelModel.parse({ rules_metadata: { triggers } }),
  );

const selectedOf = (device: Device, fields: object = {}) => {
  const categories = DetectionHelper.getCategories({ ...createPendingRuleDefaultModel(), ...fields }, device);
  return [
    DetectionHelper.getSelectedDefaultOption(categories),
    DetectionHelper.getSelectedSmartOptions(categories),
  ];
};

// Each pair holds the default option, then the smart ones. Version 2 selects everything although
// only person is stored; in the last case vehicle isn't chosen, so motion isn't selected either.
test.each([
  ["a new rule is started by everything", {}, ["motion", ["person", "vehicle"]]],
  ["an older one too", { version: 2, smart_detection_types: ["person"] }, ["motion", ["person", "vehicle"]]],
  ["a choice leaves the rest out", { smart_detection_types: ["person"] }, ["", ["person"]]],
])("with a smart plan %s", (_case, fields, selected) => {
  expect(selectedOf(camera(true), fields)).toEqual(selected);
});

test("without the plan the smart detections can't be chosen", () => {
  const device = camera(false, ["person", "motion"]);
  // Without the plan motion is compared with event_type alone, so audio leaves it unselected.
  expect(selectedOf(device, { event_type: "audio" })).toEqual(["", []]);
  const categories = DetectionHelper.getCategories(createPendingRuleDefaultModel(), device);
  // Groups follow the order of the device's detections: person stands before motion here, so smart
  // leads.
  expect(categories.map(({ category, disabled }) => [category, disabled])).toEqual([
    ["smart", true],
    ["default", false],
  ]);
  const [person, motion] = categories.flatMap(({ options }) => options);
  if (!person || !motion) throw new Error("There are two options");
  expect(DetectionHelper.toggle(categories, person)).toEqual(categories);
  const changed = DetectionHelper.toggle(categories, motion);
  expect(DetectionHelper.getSelectedDefaultOption(changed)).toBe("");
});

test("any motion or sound stands for all kinds of it", () => {
  const chosenAfter = (...presses: string[]) => {
    let categories = DetectionHelper.getCategories(createPendingRuleDefaultModel(), camera(true));
    for (const value of presses) {
      // Looked up anew for each press, since toggle reads the earlier state from the option
      // itself; a stale one would repeat the previous press.
      const option = categories.flatMap(({ options }) => options).find((one) => one.value === value);
      if (option) categories = DetectionHelper.toggle(categories, option);
    }
    return categories
      .flatMap(({ options }) => options.filter(({ selected }) => selected))
      .map(({ value }) => value);
  };
  expect(chosenAfter("person")).toEqual(["vehicle"]);
  expect(chosenAfter("person", "person")).toEqual(["motion", "person", "vehicle"]);
  expect(chosenAfter("person", "motion")).toEqual(["motion", "person", "vehicle"]);
  // Motion was selected from the start, so this press turns it off and leaves the kinds as they
  // were.
  expect(chosenAfter("motion")).toEqual(["person", "vehicle"]);
});
