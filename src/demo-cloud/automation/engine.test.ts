/*
 * Tries the household's rules on a demo home with five devices, from the outside: a test adds a
 * rule, changes a device or lets a camera detect something, and then looks at settings, happenings
 * or notifications. The home and the faked clock are set up anew before each test, at nine on a
 * Wednesday evening. Rules have to be added before the change that should set them off, since a
 * change looks for its rules at the moment it is made.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import type { RuleRecord } from "@/core/sdk/operations";
import * as pushNotifications from "@/platform/pushNotifications";
import { demoCloud, demoInternals } from "..";

const HOUR = 3_600_000;
/**
 * The day's last millisecond. A frame that ends here and one that starts at 0 on the next day
 * count as one night.
 */
const DAY_END = 24 * HOUR - 1;
const WEEK = ["Sun", "Mon", "Tue", "Wed", "Thu", "Fri", "Sat"];
const always = { days: WEEK, start_offset_ms: 0, end_offset_ms: DAY_END };

let cloud: ReturnType<typeof startDemoCloud>;

// The time is faked before the cloud starts, so that what reads the clock on starting already
// finds this evening.
beforeEach(() => {
  // A Wednesday.
  jest.useFakeTimers({ now: new Date(2026, 3, 1, 21, 0) });
  cloud = startDemoCloud({
    devices: [
      { product: "Door and Window Sensor", name: "Door" },
      { product: "Smart Color Bulb", name: "Lamp" },
      { product: "Smart Plug", name: "Fan" },
      { product: "Smart Power Strip", name: "Desk" },
      { product: "Floodlight Camera", name: "Drive" },
    ],
  });
});
afterEach(() => jest.useRealTimers());

/**
 * The rule's own fields come last and so replace the defaults: without time frames of its own it
 * may act at any hour. As the rule is pushed straight into the state, the cloud has to be told of
 * it afterwards.
 */
function addRule(rule: Partial<RuleRecord>): void {
  const id = String(cloud.customer.rules.length);
  cloud.customer.rules.push({ id, enabled: true, timeFrames: [always], ...rule });
  demoInternals.cloud.rulesChanged();
}

/**
 * A function, because the lamp's id can be asked for only once a test's cloud has started.
 */
const lampOn = () => ({ actions: [{ device_id: cloud.idOf("Lamp"), commands: ["power_on"] }] });
const isLampOn = () => cloud.setting("Lamp", "light.stateOn") === 1;

test("an opened door sets off its rule within the rule's hours only, and only while the rule is on", () => {
  const night = [
    { days: ["Wed"], start_offset_ms: 22 * HOUR, end_offset_ms: DAY_END },
    { days: ["Thu"], start_offset_ms: 0, end_offset_ms: 6 * HOUR },
  ];
  addRule({
    device_id: cloud.idOf("Door"),
    event_type: "device_open",
    timeFrames: night,
    ...lampOn(),
    settings: [{ device_id: cloud.idOf("Lamp"), commands: { bulbBrightness: 20 } }],
  });
  // The lamp is put out first, so that a lit one can only be the rule's doing, and the door is
  // closed so that it can open again.
  const open = () => {
    cloud.change("Lamp", "light.stateOn", 0);
    cloud.change("Door", "powerStateOn", 0);
    cloud.change("Door", "powerStateOn", 1);
    return isLampOn();
  };
  // At 21:00 the Wednesday frame is still an hour away, and the other one is for Thursday.
  expect(open()).toBe(false);
  jest.setSystemTime(new Date(2026, 3, 2, 1, 0));
  expect(open()).toBe(true);
  expect(cloud.setting("Lamp", "light.brightness")).toBe(20);
  // It is still one in the morning, within the frame, so the switched-off rule is the only
  // difference.
  for (const rule of cloud.customer.rules) rule.enabled = false;
  expect(open()).toBe(false);
});

test("a rule runs by the clock, once for a night that the cloud keeps in two parts", async () => {
  const ran: string[] = [];
  addRule({
    event_type: "schedule",
    timeFrames: [
      { days: ["Wed"], start_offset_ms: 23 * HOUR, end_offset_ms: DAY_END },
      { days: ["Thu"], start_offset_ms: 0, end_offset_ms: 6 * HOUR },
    ],
    ...lampOn(),
  });
  // Eight days in steps of an hour reach past a second Wednesday night. Putting out the lamp after
  // each step makes every entry stand for a run of its own.
  for (let hour = 21; hour < 21 + 8 * 24; hour += 1) {
    await jest.advanceTimersByTimeAsync(HOUR);
    if (isLampOn()) ran.push(`${new Date().getDate()}. at ${new Date().getHours()}`);
    cloud.change("Lamp", "light.stateOn", 0);
  }
  // Thursday's frame starts at 0 where Wednesday's ends, so `nextRun` leaves it out. Otherwise
  // there would be runs at midnight on the 2nd and the 9th too.
  expect(ran).toEqual(["1. at 23", "8. at 23"]);
});

test("rules that set each other off come to an end", () => {
  const flip = (device: string, when: string, other: string, command: string) =>
    addRule({
      device_id: cloud.idOf(device),
      event_type: when,
      actions: [{ device_id: cloud.idOf(other), commands: [command] }],
    });
  flip("Fan", "power_on", "Lamp", "power_on");
  flip("Lamp", "power_on", "Fan", "power_off");
  flip("Fan", "power_off", "Lamp", "power_off");
  flip("Lamp", "power_off", "Fan", "power_on");
  // Fan on, lamp on, fan off, lamp off, fan on: there the first rule is still running and isn't
  // carried out again, which leaves the lamp off and the fan on.
  cloud.change("Fan", "powerStateOn", 1);
  expect([isLampOn(), cloud.setting("Fan", "powerStateOn")]).toEqual([false, 1]);
});

test.each([
  { waits: "for a person", wanted: ["person"], runs: ["person"] },
  { waits: "for a sound", wanted: ["sound"], runs: ["audio"] },
  { waits: "for any motion or sound", runs: ["person", "animal", "motion", "audio"] },
  { waits: "for what no camera recognises", wanted: ["other-motion"], runs: ["motion"] },
])("a camera's rule that waits $waits runs on nothing else", ({ wanted, runs }) => {
  // "motion" with no wanted types takes in sounds as well. "record" changes no setting, so the
  // light alone shows whether the rule has run.
  addRule({
    device_id: cloud.idOf("Drive"),
    event_type: "motion",
    smart_detection_types: wanted,
    actions: [{ device_id: cloud.idOf("Drive"), commands: ["light_on", "record"] }],
  });
  const hasRun = (kind: string) => {
    cloud.change("Drive", "light.stateOn", 0);
    cloud.detect("Drive", kind);
    return cloud.setting("Drive", "light.stateOn") === 1;
  };
  expect(["person", "animal", "motion", "audio"].filter(hasRun)).toEqual(runs);
});

test("a rule sounds a siren and tells the phone why", () => {
  // Stands in for the delivery, so that nothing is shown and the calls can be looked at.
  const tell = jest.spyOn(pushNotifications, "deliverNotification").mockResolvedValue();
  addRule({
    device_id: cloud.idOf("Door"),
    event_type: "motion",
    actions: [{ device_id: cloud.idOf("Drive"), commands: ["siren_on", "notify"] }],
  });
  cloud.change("Door", "powerStateOn", 1);
  const siren = { deviceId: cloud.idOf("Drive"), settingId: "siren.turnOn", value: 1 };
  // Exactly two entries: the door's opening, then the siren. The notification leaves none.
  expect(cloud.customer.happenings).toEqual([expect.anything(), expect.objectContaining(siren)]);
  // The rule waits for "motion", yet the text says what the door did, since the engine passes
  // "device_open" along as what was seen.
  expect(tell).toHaveBeenCalledWith(expect.objectContaining({ title: "Door", body: "Opened" }), "default");
  tell.mockRestore();
});

// Functions, as the table is read before there is a cloud.
test.each<[by: string, sound: () => unknown]>([
  ["its tile", () => demoCloud.sendDeviceCommand?.("PlaySiren", cloud.idOf("Drive"))],
  ["the console", () => cloud.change("Drive", "siren.turnOn", 1)],
  [
    "another rule",
    () => {
      addRule({
        device_id: cloud.idOf("Door"),
        event_type: "device_open",
        actions: [{ device_id: cloud.idOf("Drive"), commands: ["siren_on"] }],
      });
      cloud.change("Door", "powerStateOn", 1);
    },
  ],
  [
    "a scene",
    () => {
      // A scene keeps its settings as JSON text, which `runScene` parses.
      const target_state = JSON.stringify({ "siren.turnOn": 1 });
      cloud.customer.scenes.push({
        scene_id: "alarm",
        name: "Alarm",
        actions: [{ device_id: cloud.idOf("Drive"), target_state }],
      });
      return demoCloud.triggerScene?.("alarm");
    },
  ],
])("a siren that is sounded by %s sets off its rules, and stops by itself", async (_by, sound) => {
  addRule({ device_id: cloud.idOf("Drive"), event_type: "siren_on", ...lampOn() });
  await sound();
  expect(isLampOn()).toBe(true);
  const told = () => cloud.customer.happenings?.filter(({ settingId }) => settingId === "siren.turnOn");
  // The lists must be of equal length, so this also shows that the siren was noted once, not
  // twice.
  expect(told()).toMatchObject([{ value: 1 }]);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(told()).toMatchObject([{ value: 1 }, { value: 0 }]);
});

test("the notification of a rule leads to what set it off, not to what the rule did", () => {
  const tell = jest.spyOn(pushNotifications, "deliverNotification").mockResolvedValue();
  addRule({
    device_id: cloud.idOf("Drive"),
    event_type: "motion",
    actions: [{ device_id: cloud.idOf("Drive"), commands: ["light_on", "notify"] }],
  });
  cloud.detect("Drive", "person");
  // The sighting is noted before the rule switches the light. That change belongs to the same
  // camera and is newer, so a search through the history as it stands afterwards would find the
  // light instead.
  const [sighting] = cloud.customer.happenings ?? [];
  expect(sighting).toMatchObject({ sees: "person" });
  const ids = tell.mock.calls.map(([{ identifier }]) => identifier);
  // A set, because what counts is that no notification has another id, not how many there are.
  expect(new Set(ids)).toEqual(new Set([sighting?.id]));
  tell.mockRestore();
});

test("a power strip that is switched as a whole switches all its outlets", () => {
  addRule({
    device_id: cloud.idOf("Fan"),
    event_type: "power_on",
    actions: [{ device_id: cloud.idOf("Desk"), commands: ["power_on"] }],
  });
  cloud.change("Fan", "powerStateOn", 1);
  // The strip's four outlets: the first has no number, and the others count from 1.
  const outlets = ["powerStateOn", "powerStateOn-1", "powerStateOn-2", "powerStateOn-3"];
  expect(outlets.map((outlet) => cloud.setting("Desk", outlet))).toEqual([1, 1, 1, 1]);
});
