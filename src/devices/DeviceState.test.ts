/*
 * Checks what a `Device` derives from its parsed record and from the optional document of its
 * product: status, battery, features, colours, times and pictures. Each test builds devices from
 * just the fields that matter to it and reads the results directly, with no cloud involved. Most
 * tables put their rows on both sides of a limit, so a moved limit shows as a failing row.
 */
import { translations } from "@/content/i18n";
import { registeri18n } from "@/core/i18n";
import { Device } from "./Device";
import { DeviceModelModel } from "./models/deviceModelDocument";
import { DeviceModel } from "./models/deviceRecord";

// The words for a light's auto-off time come from the translations, which must be registered
// before they are read.
beforeAll(() => registeri18n(translations));

const record = (fields: object) => DeviceModel.parse({ vornixDeviceId: "d1", ...fields });
/**
 * Without a document the second argument stays undefined, so a device whose product is unknown can
 * be tested too.
 */
const device = (fields: object, document?: object) =>
  new Device(record(fields), document && DeviceModelModel.parse(document));

// A missing status counts as online, and a device that is updating stays online. The status is
// compared without regard to case.
it.each([
  [undefined, { online: true, updating: false }],
  ["offline", { online: false, updating: false }],
  ["upgrading", { online: true, updating: true }],
  ["MIGRATING", { online: true, updating: true }],
])("a device of status %s is %j", (status, expected) => {
  expect(device({ status })).toMatchObject(expected);
});

// The states exclude one another: 0 is empty and no longer low power, 5 is low power and not yet
// low, and low runs from 6 to 20.
it.each([
  [0, { isBatteryEmpty: true, isLowPowerMode: false, isBatteryLow: false }],
  [5, { isBatteryEmpty: false, isLowPowerMode: true, isBatteryLow: false }],
  [6, { isBatteryEmpty: false, isLowPowerMode: false, isBatteryLow: true }],
  [20, { isBatteryLow: true }],
  [21, { isBatteryLow: false }],
])("a battery of %s percent is %j", (batteryLevel, expected) => {
  expect(device({ batteryLevel })).toMatchObject(expected);
});

it("tells the power sources apart", () => {
  // Source 2 charges without counting as battery powered, while source 3 is both and solar as
  // well.
  expect(device({ powerSource: 2 })).toMatchObject({ isBatteryPowered: false, isBatteryCharging: true });
  expect(device({ powerSource: 3 })).toMatchObject({
    isBatteryPowered: true,
    isBatteryCharging: true,
    isSolarPowered: true,
  });
});

describe("a refresh", () => {
  it("without battery data keeps what is known of the battery, and only that", () => {
    const camera = device({ batteryLevel: 40, powerSource: 1, privacyMode: true });
    camera.update(record({}));
    // The bare record clears `privacyMode`, as a refresh should, but battery fields that it lacks
    // keep their old values.
    expect(camera.data).toMatchObject({ batteryLevel: 40, powerSource: 1, privacyMode: undefined });
    camera.update(record({ batteryLevel: 30 }));
    expect(camera.data.batteryLevel).toBe(30);
  });
});

it("has the features of its product's document, which wins over the record", () => {
  const camera = { storage: { SD: { sdRecordMode: "motion" } } };
  expect(device(camera).isRecordingSupported).toBe(true);
  // An empty feature list says nothing about recording, so the record's SD mode decides. An
  // explicit false, as below, overrules it.
  expect(device(camera, { features: {} }).isRecordingSupported).toBe(true);
  expect(device(camera, { features: { recordingSupport: false } }).isRecordingSupported).toBe(false);
  expect(device({}).isSirenSupported).toBe(false);
  expect(device({}, { features: { sirenSupport: true } }).isSirenSupported).toBe(true);
});

it("stays a battery device once it told of its battery", () => {
  const camera = device({}, { features: { batterySupport: false } });
  expect(camera.isBatterySupported).toBe(false);
  // The confirmation has to outlast the refresh that follows and outweigh the document, which
  // still says false.
  camera.confirmBatterySupported();
  camera.update(record({}));
  expect(camera.isBatterySupported).toBe(true);
});

// Three things together make a device asleep: it is a camera, its product has a battery, and it
// hasn't reported itself active.
it.each([
  ["camera", {}, { type: "camera", features: { batterySupport: true } }, true],
  [
    "camera that has told",
    { deviceActive: true },
    { type: "camera", features: { batterySupport: true } },
    false,
  ],
  ["camera on mains", {}, { type: "camera" }, false],
  ["sensor, which speaks by itself", {}, { type: "door_window", features: { batterySupport: true } }, false],
])("must be woken first: a %s", (_kind, data, document, expected) => {
  expect(device(data, document).isAsleep).toBe(expected);
});

// Versions are compared part by part against 3.0.0.131. So 3.0.1 passes in its third part although
// it is shorter, while 3.0 falls below the limit.
it.each([
  ["3.0.0.130", false],
  ["3.0.0.131", true],
  ["3.0.1", true],
  ["3.0", false],
  [undefined, false],
])("firmware %s pans smoothly: %s", (version, expected) => {
  expect(device({ firmware: { version } }).supportsSmoothPtz).toBe(expected);
});

// The prefix "0x" becomes "#" and six bare digits get one, with the case of the letters kept. A
// value such as "0", which is no full colour, is returned unchanged.
it.each([
  ["0xFF00FF", "#FF00FF"],
  ["ff8800", "#ff8800"],
  ["#123456", "#123456"],
  ["0", "0"],
  [undefined, undefined],
])("the colour %s reads %s", (color, expected) => {
  expect(device({ light: { color } }).lightColour).toBe(expected);
});

// The time may come as a number or as text. "OFF" and a missing value both give null and no words,
// and the light counts as motion-detected as soon as there is a time.
it.each([
  ["OFF", null, "", false],
  [undefined, null, "", false],
  ["30", 30, "30 seconds", true],
  [60, 60, "one minute", true],
  ["120", 120, "2 minutes", true],
  [90, 90, "1.5 minutes", true],
])("a light that goes off after %s", (autooff, seconds, words, detected) => {
  expect(device({ light: { autooff } })).toMatchObject({
    lightAutoOffInt: seconds,
    formattedLightAutoOff: words,
    isLightMotionDetected: detected,
  });
});

it("knows the doors of a garage by the names that the household gave them", () => {
  const garage = { door1: { name: "Left" }, door2: { name: "Right" } };
  expect(device({ custom: { garage } })).toMatchObject({ garageDoorCount: 2, garageDoor2Name: "Right" });
  // With no doors named the count is still 1, though `garageDoor1Exists` is false; the two must
  // not be taken for the same thing.
  expect(device({})).toMatchObject({ garageDoorCount: 1, garageDoor1Exists: false, garageDoor1Name: "" });
});

it("takes the time of a leak for a water sensor and of the last trigger for any other", () => {
  const times = { waterLeak: { state: "leak", time: 200 }, sensor: { time: 100 } };
  expect(device(times).getSensorTime()).toBe(100);
  // The tile type in the document makes it a water sensor. The same record gives 100 without that
  // document, even though it holds a leak.
  expect(device(times, { tile_config: [{ type: "water_flood" }] }).getSensorTime()).toBe(200);
});

it("finds its picture by the product's name, grey while it is offline", () => {
  // In the keys the product name is trimmed and in lower case, and just its first space becomes an
  // underscore: " Smart Wifi Camera" gives "smart_wifi camera".
  const images = {
    "devices/placeholder_smart_wifi camera": "colour",
    "devices/greyscale_smart_wifi camera": "grey",
  };
  const document = { product_name: " Smart Wifi Camera" };
  expect(device({}, document).getPlaceholderImage({ images })).toBe("colour");
  expect(device({ status: "OFFLINE" }, document).getPlaceholderImage({ images })).toBe("grey");
});
