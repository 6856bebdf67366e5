/*
 * Checks the cleaning of cloud documents, mostly through `read`, which patches a device and then
 * parses it with `DeviceModel`, so the expected values are those the app ends up with. Each test
 * sends only the fields it is about.
 */
import { DeviceModel } from "../models/deviceRecord";
import { patchDeviceData, patchDeviceModelData } from "./normalise";

/**
 * A fixed time, handed to `patchDeviceData`, keeps the countdown test independent of the clock.
 */
const NOW = Date.parse("2026-03-01T12:00:00Z");

const read = (cloud: object) => DeviceModel.parse(patchDeviceData({ vornixDeviceId: "d1", ...cloud }, NOW));

const secondsAgo = (seconds: number) => new Date(NOW - seconds * 1000).toISOString();

test("reads the looser values that firmware is known to send", () => {
  // "MEDIUM" becomes "MED" because only "HIGH" and "LOW" are kept, and " TRUE " counts since it is
  // trimmed and lower-cased first. `debug` isn't sent at all and must come out as false.
  const record = read({
    privacyMode: 1,
    light: { brightness: "FULL", colorTemp: "2700", stateOn: "true", warningSwitch: 0 },
    video: { resolution: "MEDIUM", flipStatus: "1", nightVision: " TRUE " },
    audio: { sensitivityLevel: 3 },
    firmware: { version: 2 },
  });
  expect(record).toMatchObject({
    debug: false,
    privacyMode: true,
    light: { brightness: 100, colorTemp: 2700, stateOn: 1, warningSwitch: false },
    video: { resolution: "MED", flipStatus: 1, nightVision: 1 },
    audio: { sensitivityLevel: "3" },
    firmware: { version: "2" },
  });
});

// Fractions are cut, not rounded, and 0 must survive as a real value instead of passing for a
// missing one.
test.each([
  ["80", 80],
  [80.6, 80],
  [0, 0],
  ["bright", undefined],
])("brightness %p reads as %p", (brightness, expected) => {
  expect(read({ light: { brightness } }).light.brightness).toBe(expected);
});

test("leaves out what the cloud left out", () => {
  const { video } = read({ video: {} });
  expect(video?.flipStatus).toBeUndefined();
  // An action without an `order` must not get one: converting the missing value would yield NaN.
  const document = patchDeviceModelData({ rules_metadata: { grouped_actions: [{ group: "record" }] } });
  expect(document.rules_metadata).toEqual({ grouped_actions: [{ group: "record" }] });
});

test("a plug without outlets gets one, in the plug's own state", () => {
  expect(read({ device_type: "plug", powerStateOn: 1 }).switches).toEqual([
    { id: "1", type: "power", label: "Outlet 1", state: true },
  ]);
});

describe("the outlets of a power strip", () => {
  // Only the first outlet is on, so the tests can see whether a state moves along with its label.
  const outlets = (count: number) =>
    Array.from({ length: count }, (_, index) => ({
      id: String(index + 1),
      type: "power",
      label: `Outlet ${index + 1}`,
      state: index === 0 ? 1 : 0,
    }));

  // The third place shows how it works: "Outlet 3" leads to target 1, so that place takes the id,
  // label and state of the first outlet, the one that is on.
  test("come in the order in which they sit on the strip, each with its own label and state", () => {
    expect(read({ device_type: "power_strip", switches: outlets(4) }).switches).toMatchObject([
      { id: "4", label: "Outlet 4", state: false },
      { id: "3", label: "Outlet 3", state: false },
      { id: "1", label: "Outlet 1", state: true },
      { id: "2", label: "Outlet 2", state: false },
    ]);
  });

  // Two outlets would get the targets 4 and 3, three would get 4, 3 and 1; a 4 exceeds either
  // count, so the list is returned as sent.
  test.each([2, 3])("stay as they are on a strip with %i, which the order doesn't fit", (count) => {
    const { switches } = read({ device_type: "power_strip", switches: outlets(count) });
    expect(switches.map(({ id }) => id)).toEqual(outlets(count).map(({ id }) => id));
  });

  // All four labels end in 1, which gives the target 4 four times. Targets that repeat leave the
  // list as sent, with its own ids.
  test("never end up sharing an id, whatever the household calls them", () => {
    const switches = outlets(4).map((outlet) => ({ ...outlet, label: "Lamp 1" }));
    const ids = read({ device_type: "power_strip", switches }).switches.map(({ id }) => id);
    expect(new Set(ids).size).toBe(4);
  });
});

test.each([
  [{ stateOn: "true" }, 1],
  [{ stateOn: 0 }, 0],
  [undefined, 0],
])("a light in state %p has the power state %p", (light, powerStateOn) => {
  expect(read({ device_type: "bulb", light }).powerStateOn).toBe(powerStateOn);
});

// What is left is rounded: 60 - 59.6 = 0.4 becomes 0 and is dropped, 60 - 59.5 = 0.5 becomes 1 and
// stays. Without a creation date the result is NaN, which is never above 0.
test("keeps the countdowns that still run", () => {
  const timers = [
    { id: "over", duration: 60, createdAt: secondsAgo(59.6) },
    { id: "running", duration: 60, createdAt: secondsAgo(59.5) },
    { id: "undated", duration: 60 },
  ];
  expect(read({ timers }).timers.map(({ id }) => id)).toEqual(["running"]);
});
