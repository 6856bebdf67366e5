/*
 * Checks the rows that `actionChoices` makes for demo devices, and how choosing or toggling one
 * row changes the others. The first test compares titles and states as texts. The other two
 * compare the commands left after `chooseCommand` and `toggleCommand`, which return new arrays and
 * leave their input as it was.
 */
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { newDevice } from "@/demo-cloud/household/devices";
import { product } from "@/demo-cloud/household/products";
import { Device } from "@/devices";
import { DeviceModelModel } from "@/devices/models/deviceModelDocument";
import { DeviceModel } from "@/devices/models/deviceRecord";
import { actionChoices, chooseCommand, chosenCommands, stateOfChoice, toggleCommand } from "./actionChoice";

// `stateOfChoice` looks its texts up through `translate`, so the translations have to be there
// before the first test.
beforeAll(() => registeri18n(translations));

const device = (name: string) =>
  new Device(DeviceModel.parse(newDevice(name)), DeviceModelModel.parse(product(name).document));

/**
 * A row with nothing chosen has an empty state, which the filter drops, so that it reads as its
 * title alone.
 */
const titlesOf = (name: string, existing: string[] = [], isSchedule = false) =>
  actionChoices(device(name), existing, isSchedule).map((choice) =>
    [choice.title, stateOfChoice(choice)].filter(Boolean).join(": "),
  );

test("a device offers what its product can do", () => {
  expect(titlesOf("Smart Color Bulb", ["power_off"])).toEqual(["Light on or off: Off"]);
  expect(titlesOf("Outdoor Plug", ["power_on_2"])).toEqual(["Set outlet 1", "Set outlet 2: Outlet 2 on"]);
  // `power_off` has no outlet number, yet it matches both rows: `chosenOf` also looks for
  // `power_off_1` and `power_off_2` with the number cut off.
  expect(titlesOf("Outdoor Plug", ["power_off"])).toEqual([
    "Set outlet 1: Outlet 1 off",
    "Set outlet 2: Outlet 2 off",
  ]);
  expect(titlesOf("Garage Door Opener")).toEqual(["Open / Closed"]);
  expect(titlesOf("Indoor Camera", ["notify"])).toEqual([
    "Record video",
    "Send notification: Every time an event occurs",
    "Sound siren",
    "Camera on or off",
  ]);
  // At a set time only schedulable groups stay, so recording and notifying drop out.
  expect(titlesOf("Indoor Camera", [], true)).toEqual(["Sound siren", "Camera on or off"]);
});

test("a choice takes the place of single commands, and outlets are chosen one by one", () => {
  const camera = actionChoices(device("Indoor Camera"), ["record", "notify"], false);
  // Rows are picked by position: the fourth is "Camera on or off", as in the test above.
  const [, , , privacy] = camera;
  const outlets = actionChoices(device("Outdoor Plug"), ["power_on_1"], false);
  const [, second] = outlets;
  if (!privacy || !second) throw new Error("A choice is missing");
  expect(chosenCommands(chooseCommand(camera, privacy, "privacy_on"))).toEqual(["privacy_on"]);
  // Each outlet row has two commands, so the first one keeps its choice; only rows with a single
  // command are cleared.
  expect(chosenCommands(chooseCommand(outlets, second, "power_off_2"))).toEqual([
    "power_on_1",
    "power_off_2",
  ]);
  expect(chosenCommands(chooseCommand(outlets, second))).toEqual(["power_on_1"]);
});

test("a camera films or takes a photo", () => {
  const choices = ["capture", "record"].map((command) => ({ title: command, commands: [command] }));
  const [capture, record] = choices;
  if (!capture || !record) throw new Error("A choice is missing");
  const filming = toggleCommand(choices, record);
  expect(chosenCommands(toggleCommand(filming, capture))).toEqual(["record"]);
  // Rows are compared by identity. Toggling made a new object for `record`, so `filming[1]` has to
  // be passed to turn it off, while `capture` is still the same object. With `record` off, nothing
  // excludes `capture` any more.
  expect(chosenCommands(toggleCommand(toggleCommand(filming, filming[1] ?? record), capture))).toEqual([
    "capture",
  ]);
});
