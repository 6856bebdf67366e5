/*
 * Checks what users read or see of a device: the value of a settings row, byte sizes, the control
 * page's picture and the name of its kind within a sentence. Devices, models and rows are built
 * through the real schemas from partial records, so each case states only the fields it is about
 * and the schemas' own defaults apply as well.
 */
import { frCA } from "@/content/i18n/fr-CA";
import { i18n } from "@/core/i18n";
import { getIllustrationForDeepTile } from "./controlPagePicture";
import { Device } from "./Device";
import { convertByteToReadable, getCurrentSettingOption, getCurrentSettingValue } from "./helpers";
import { DeviceModelModel } from "./models/deviceModelDocument";
import { DeviceModel } from "./models/deviceRecord";
import { SettingEntryModel } from "./models/settingsSchema";

/**
 * The record is spread last and may replace the id. Without a model the device gets none, which
 * the cases on values and names rely on.
 */
const device = (record: object, model?: object) =>
  new Device(
    DeviceModel.parse({ vornixDeviceId: "d1", ...record }),
    model && DeviceModelModel.parse({ model: ["m"], ...model }),
  );

const row = (entry: object) => SettingEntryModel.parse({ category: "c", title: "t", ...entry });

const onOff = [{ value: "0" }, { value: "1" }];

// The order of precedence is what counts here. "2 m" equals no option as text and there is no
// default, so its leading number 2 decides; "120" already matches 120 as text, before the default
// of 30 gets its turn.
test.each([
  ["matches a number with its text", { powerStateOn: 1 }, { settingId: "powerStateOn", options: onOff }, "1"],
  [
    "matches a text with its number",
    { model: "2 m" },
    { settingId: "model", options: [{ value: 1 }, { value: 2 }] },
    2,
  ],
  [
    "prefers a text's number to the default",
    { light: { autooff: "120" } },
    { settingId: "light.autooff", options: [{ value: 30 }, { value: 120 }], defaultValue: 30 },
    120,
  ],
  [
    "takes the default without a value",
    {},
    { settingId: "powerStateOn", options: onOff, defaultValue: "1" },
    "1",
  ],
  ["takes the first without a default", {}, { settingId: "powerStateOn", options: onOff }, "0"],
])("a choice row %s", (_case, record, entry, value) => {
  expect(getCurrentSettingOption(device(record), row({ type: "select", ...entry }))?.value).toBe(value);
});

// A brightness of 0 is a real value: falling back on any falsy value would show 50 for a light
// dimmed to nothing.
test("any other row shows the value itself, 0 included, and its default only without one", () => {
  const level = row({ type: "slider", settingId: "light.brightness", defaultValue: 50 });
  expect(getCurrentSettingValue(device({ light: { brightness: 0 } }), level)).toBe(0);
  expect(getCurrentSettingValue(device({}), level)).toBe(50);
});

// The unit goes up with each factor of 1024: 1536 has a base-two logarithm of about 10.6, which
// gives step 1, KB, and 1536 / 1024 is 1.5.
test.each([
  [undefined, "0 B"],
  [500, "500 B"],
  [1536, "1.5 KB"],
  [1024 ** 3, "1 GB"],
])("%p bytes read %p", (bytes, text) => {
  expect(convertByteToReadable(bytes)).toBe(text);
});

test("the control page shows a dimmer for a dimmable switch, and a light for what has no picture", () => {
  // Dimming is read from the first tile of the model, so the two switches differ in nothing but
  // that flag.
  const tile = (dimmable: boolean) => ({ tile_config: [{ type: "switch", features: { dimmable } }] });
  expect(getIllustrationForDeepTile(device({ device_type: "switch" }, tile(true)))).toBe("switchWithDimmer");
  expect(getIllustrationForDeepTile(device({ device_type: "switch" }, tile(false)))).toBe(
    "switchWithoutDimmer",
  );
  expect(getIllustrationForDeepTile(device({ device_type: "thermostat" }))).toBe("lighting");
});

// Only the first letter is lowered, so "DEL" keeps its capitals; "new_kind" has no translation and
// is made readable from the type itself.
test.each([
  ["fr-CA", "bulb", "ampoule"],
  ["fr-CA", "light_strip", "bande à DEL"],
  ["en", "pet_feeder", "pet feeder"],
  ["en", "new_kind", "new kind"],
])("in %s a sentence calls a %s its %s", (locale, device_type, name) => {
  // The French table is put in place before the locale changes, so that the lookups find its
  // texts.
  i18n.tables["fr-CA"] = frCA;
  i18n.locale = locale;
  expect(device({ device_type }).displayableDeviceType).toBe(name);
  // The locale is shared by all tests of this file, so it goes back to English for the next case.
  i18n.locale = "en";
});
