/*
 * Pins down how forgiving the device models are: what they fill in, what they drop, and what makes
 * a whole record or a single row fail. Most cases parse a small object and compare the result. The
 * yes-or-no cases go through `fits` or, for tiles, count the rows that are left.
 */
import { lenient, type Model } from "@/core/cloudRecords";
import { DeviceModelModel } from "./deviceModelDocument";
import { DeviceModel } from "./deviceRecord";
import { DeviceSettingsSchemaModel } from "./settingsSchema";
import { TileConfigModel } from "./tileConfig";

/**
 * Relies on the lenient form of a model giving undefined for a value that doesn't fit, where the
 * plain `parse` used elsewhere here gives the record.
 */
const fits = (model: Model<object>, value: unknown) => lenient(model).parse(value) !== undefined;

describe("a device record", () => {
  // Supplies the id, without which no device record fits, so that each case names just the fields
  // it is about.
  const record = (fields: object) => DeviceModel.parse({ vornixDeviceId: "d1", ...fields });

  it("comes with empty parts where the cloud says nothing", () => {
    const bare = record({});
    expect(bare).toMatchObject({
      light: { segments: [], userColors: [] },
      subscription: { planConfig: { features: {} } },
      petFeeder: { mealPlan: [] },
      timers: [],
      switches: [],
    });
    expect(bare.video).toBeUndefined();
    expect(bare.waterLeak).toBeUndefined();
  });

  it("names every field, so that a refresh also takes values away", () => {
    // Compares keys rather than values: a field the cloud left out must still be present as
    // undefined, or merging a fresh record over an old one would leave the old value standing.
    expect(Object.keys(record({}))).toEqual(Object.keys(record({ privacyMode: true, storage: {} })));
  });

  it("keeps only what it knows", () => {
    // `toEqual` passes over keys that are undefined, so the light's other fields needn't be
    // listed.
    expect(record({ secret: 1, light: { glow: 1, brightness: 40 } }).light).toEqual({
      brightness: 40,
      segments: [],
      userColors: [],
    });
    expect(record({ secret: 1 })).not.toHaveProperty("secret");
  });

  // Enumerations are strict where plain values are not: "color" instead of "colour" costs the
  // whole record. Null is no general way out either, as it passes for the lullaby but not for the
  // feeding state.
  it.each([
    ["no id", false, { vornixDeviceId: undefined }],
    ["a known light mode", true, { light: { mode: "colour" } }],
    ["an unknown light mode", false, { light: { mode: "color" } }],
    ["a night mode that records don't have", false, { video: { nightMode: "color_mode" } }],
    ["the battery class of the record", true, { batteryStatus: "MEDIUM" }],
    ["the same in the battery's own part", false, { battery: { batteryStatus: "MEDIUM" } }],
    ["no lullaby", true, { music: { lullabySelection: null } }],
    ["no feeding state", false, { petFeeder: { feedingState: null } }],
  ])("with %s it fits: %s", (_name, expected, fields) => {
    expect(fits(DeviceModel, { vornixDeviceId: "d1", ...fields })).toBe(expected);
  });

  it("goes without a plain value of the wrong type rather than costing the device", () => {
    expect(record({ name: "Lamp", batteryLevel: "full", light: { brightness: {} } })).toMatchObject({
      name: "Lamp",
      batteryLevel: undefined,
      light: { brightness: undefined },
    });
  });
});

it.each([
  [{ type: "siren" }, true],
  [{ type: "garage" }, false],
  [{ type: "garage", props: { doorIndex: 3 } }, false],
  [{ type: "garage", props: { doorIndex: 2 } }, true],
  [{ type: "switch" }, false],
  [{ type: "humidifier" }, true],
  [{ type: "camera" }, false],
  [{ type: "plug", condition: null }, true],
])("the tile %j fits: %s", (tile, expected) => {
  // The chime is a neighbour that fits, so one row left means that the bad tile went alone and
  // didn't take the list with it.
  const tiles = TileConfigModel.parse([tile, { type: "chime" }]);
  expect(tiles).toHaveLength(expected ? 2 : 1);
});

it("a tile has a size and only the options that its type declares", () => {
  const [tile] = TileConfigModel.parse([{ type: "light", features: { dimmable: true }, props: { foo: 1 } }]);
  expect(tile).toMatchObject({ rows: 1, columns: 1, dashboard_default: false });
  expect(tile.props).toEqual({});
});

describe("a product's document", () => {
  it("may be empty", () => {
    expect(DeviceModelModel.parse({})).toMatchObject({
      features: {},
      tile_config: [],
      action_config: [],
      scenes_metadata: [],
      pairing_metadata: { methods: [] },
      display_config: { presetScenes: [], presetMotions: [] },
    });
  });

  // A scene may be a bare id or an object with a default. An unknown pairing method fails the
  // whole document, not just its own entry.
  it.each([
    [{ scenes_metadata: ["light.color"] }, true],
    [{ scenes_metadata: [{ settingId: "light.color", default: 1 }] }, true],
    [{ pairing_metadata: { methods: ["WIFI"] } }, false],
    [{ action_config: [{ segments_mode_setting_values: [{ default_effect_key: 1 }] }] }, false],
  ])("%j fits: %s", (document, expected) => {
    expect(fits(DeviceModelModel, document)).toBe(expected);
  });
});

it.each([
  [{ model: "M", version: "2" }, true],
  [{ model: "M" }, false],
])("the settings schema %j fits: %s", (schema, expected) => {
  expect(fits(DeviceSettingsSchemaModel, schema)).toBe(expected);
});

// The first entry lacks its title and is dropped. The second stays, losing only the null subtitle
// and gaining empty options and range.
it("an odd entry takes no other settings from their pages", () => {
  const entry = { type: "toggle", category: "c", title: "t", subtitle: null };
  const settings: unknown = [{ type: "toggle", category: "c" }, entry];
  expect(DeviceSettingsSchemaModel.parse({ model: "M", version: "2", settings }).settings).toEqual([
    { type: "toggle", category: "c", title: "t", options: [], range: {} },
  ]);
});
