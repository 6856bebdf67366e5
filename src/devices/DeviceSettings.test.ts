/*
 * Checks how a device shows a changed setting at once, sends it through an outbox and takes it
 * back when the cloud refuses. Changes run through the real `Device` and `VornixSdk` into a demo
 * cloud that can refuse, lose or delay a request, so a test can compare the screen value, the
 * requests sent and the value the cloud holds. Time is faked: a debounced change leaves after 400
 * ms of rest, and nothing that waits on a timer moves until `pass` advances the clock. Tests that
 * provoke failures collect the logged errors with `takeComplaints`.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { Deferred } from "@/common/deferred";
import { startSession } from "@/common/session";
import { getTempIndexFromLocalStorage, saveTempIndexToLocalStorage } from "@/core/colors";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { demoInternals } from "@/demo-cloud";
import { Device } from "./Device";
import { normalizeSettingValueForSend } from "./DeviceSettings";
import { DeviceModel } from "./models/deviceRecord";

const BRIGHTNESS = "light.brightness";

/**
 * The lamp starts at brightness 5, which is the value that the refusal tests expect to see again.
 */
function household() {
  const cloud = startDemoCloud({
    devices: [
      { product: "HL-BULB-C10", name: "Lamp", settings: { [BRIGHTNESS]: 5 } },
      { product: "HP-STRIP-4", name: "Strip" },
      { product: "HP-PLUG-1", name: "Plug" },
    ],
  });
  const read = (name: string) => new Device(DeviceModel.parse(cloud.device(name)));
  return { cloud, lamp: read("Lamp"), strip: read("Strip"), plug: read("Plug") };
}

/** How a promise ended, or that it hasn't. */
function outcomeOf(promise: Promise<unknown>) {
  // The object is filled in later, so a test can look at the state at any moment without awaiting
  // a promise that may still be waiting.
  const outcome = { state: "waiting" };
  // Handling the rejection here also keeps a refused change from surfacing as an unhandled
  // rejection. A replaced change rejects with a cancellation and reads "silent"; any other error
  // reads as its message.
  promise.then(
    () => (outcome.state = "done"),
    (error) => (outcome.state = Deferred.isCancelledError(error) ? "silent" : error.message),
  );
  return outcome;
}

/**
 * The async variant also lets promise callbacks run between timers, so `pass(0)` is enough to
 * settle a request that has no delay.
 */
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
/**
 * Must equal the text of `UPDATE_FAILED` in DeviceSettings.ts, which replaces whatever error the
 * cloud gave.
 */
const REFUSED = "Error while updating the setting";

let updateSettings: jest.SpiedFunction<typeof VornixSdk.updateSettings>;

beforeEach(() => {
  // The fake clock has to be in place before a test creates its devices and starts a debounce, or
  // the rest would run on real time.
  jest.useFakeTimers();
  // The spy has no implementation of its own, so calls are recorded and still reach the demo
  // cloud.
  updateSettings = jest.spyOn(VornixSdk, "updateSettings");
});

afterEach(() => {
  updateSettings.mockRestore();
  jest.useRealTimers();
});

/**
 * Values appear as the JSON text that was sent: the number 30 as "30", the text night with its
 * quotes.
 */
const sent = () => updateSettings.mock.calls.map(([{ valueJson }, settingId]) => [settingId, valueJson]);

it("shows a burst of changes at once and sends the last alone", async () => {
  const { cloud, lamp } = household();
  const outcomes = [];
  for (const level of [10, 20, 30]) {
    outcomes.push(outcomeOf(lamp.updateSetting(BRIGHTNESS, level, false, true)));
    expect(lamp.data.light.brightness).toBe(level);
    await pass(100);
  }
  // The last change came at 200 ms and the loop let another 100 ms go by. With 299 more it has
  // rested for 399 ms, one short of the 400 after which it is sent.
  await pass(299);
  expect(sent()).toEqual([]);
  await pass(1);
  expect(sent()).toEqual([[BRIGHTNESS, "30"]]);
  // Each newer level replaces the one that rests, whose promise then rejects with a cancellation.
  // Only the caller of the last level hears of success.
  expect(outcomes.map(({ state }) => state)).toEqual(["silent", "silent", "done"]);
  expect(cloud.setting("Lamp", BRIGHTNESS)).toBe(30);
});

it("returns from a refused burst to the value before it and tells its caller once", async () => {
  const { cloud, lamp } = household();
  cloud.refuse("updateSettings");
  const first = outcomeOf(lamp.updateSetting(BRIGHTNESS, 10, false, true));
  const second = outcomeOf(lamp.updateSetting(BRIGHTNESS, 20, false, true));
  await pass(400);
  // The way back leads to 5 and not to 10, because 10 was shown but never accepted by the cloud.
  expect(lamp.data.light.brightness).toBe(5);
  expect([first.state, second.state]).toEqual(["silent", REFUSED]);
  // `send` takes the change back before it reads the setting for this message, so the log names
  // the restored value.
  expect(takeComplaints().join()).toContain("reverted to 5");
});

it("returns from a refused drag to the value before it", async () => {
  const { cloud, lamp } = household();
  // Previews go to the ledger alone and never to the outbox, so the screen follows the finger
  // while nothing is sent.
  for (const passed of [20, 40, 60]) lamp.previewSetting(BRIGHTNESS, passed);
  expect([lamp.data.light.brightness, sent()]).toEqual([60, []]);
  cloud.refuse("updateSettings");
  const outcome = outcomeOf(lamp.updateSetting(BRIGHTNESS, 60, false, true));
  await pass(400);
  // The values passed on the way don't count as accepted: the refusal of 60 skips 40 and 20 and
  // ends at 5.
  expect([lamp.data.light.brightness, outcome.state]).toEqual([5, REFUSED]);
  takeComplaints();
});

it("returns to the newest value that the cloud took or told of", async () => {
  const { cloud, lamp } = household();
  // Accepted by the cloud, so 40 takes the place of 5 as the value to return to.
  await lamp.updateSetting(BRIGHTNESS, 40);
  cloud.refuse("updateSettings");
  const refused = outcomeOf(lamp.updateSetting(BRIGHTNESS, 90));
  expect(lamp.data.light.brightness).toBe(90);
  await pass(0);
  expect([lamp.data.light.brightness, refused.state]).toEqual([40, REFUSED]);

  cloud.lose("updateSettings");
  const lost = outcomeOf(lamp.updateSetting(BRIGHTNESS, 90, false, true));
  // A local change is an announcement of a value that holds already. It arrives while 90 still
  // rests, and the failure of 90 must then lead to 70, not back to 40.
  await lamp.updateSetting(BRIGHTNESS, 70, true);
  await pass(400);
  expect([lamp.data.light.brightness, lost.state]).toEqual([70, REFUSED]);
  takeComplaints();
});

it("sends a direct change in place of one that still rests", async () => {
  const { cloud, lamp } = household();
  const resting = outcomeOf(lamp.updateSetting(BRIGHTNESS, 10, false, true));
  await lamp.updateSetting(BRIGHTNESS, 60);
  // Goes well past the 400 ms of the resting change, to show that its timer doesn't send 10 after
  // the direct 60.
  await pass(1000);
  expect(sent()).toEqual([[BRIGHTNESS, "60"]]);
  expect(resting.state).toBe("silent");
  expect(cloud.setting("Lamp", BRIGHTNESS)).toBe(60);
});

it("says nothing about the refusal of a choice that was replaced on its way", async () => {
  const { cloud, lamp } = household();
  demoInternals.conditions.latencyMs = 300;
  cloud.refuse("updateSettings");
  // The first choice is on its way when the others come; the second is replaced while it waits,
  // and the third goes out once the first has ended. The refusal meets the first one, but its
  // caller has chosen anew since and needs no error.
  const switches = [0, 1, 0].map((on) => outcomeOf(lamp.updateSetting("light.stateOn", on)));
  await pass(1000);
  expect(switches.map(({ state }) => state)).toEqual(["silent", "silent", "done"]);
  expect(lamp.data.light.stateOn).toBe(0);
  takeComplaints();
});

it("sends a choice when the cloud has done with the one before it, however long that takes", async () => {
  const { cloud, lamp } = household();
  cloud.delay("updateSettings", 10_000);
  void lamp.updateSetting("light.stateOn", 0);
  void lamp.updateSetting("light.stateOn", 1);
  // One setting has one lane, and a lane carries one change at a time. The second choice stays
  // back for the whole 10 seconds, so the two can't reach the cloud in the wrong order.
  await pass(9999);
  expect(sent()).toEqual([["light.stateOn", "0"]]);
  await pass(1);
  expect(cloud.setting("Lamp", "light.stateOn")).toBe(1);

  // The cloud tells of it before it answers.
  await pass(10_000);
  // This request never gets an answer, so nothing but the announcement below can free the lane for
  // the next choice.
  updateSettings.mockImplementationOnce(() => new Promise(() => undefined));
  void lamp.updateSetting("light.stateOn", 0);
  void lamp.updateSetting("light.stateOn", 1);
  // The announced 0 matches the change on its way. The ledger then calls the `onAnnounced`
  // callback that `post` handed to `beginChange`, and the outbox goes on without the answer.
  lamp.announceSetting("light.stateOn", 0, {});
  await pass(0);
  // Two requests from the first half and two from the second; with a lane still blocked there
  // would be three.
  expect(sent()).toHaveLength(4);
});

it("has done with the colour that waits when a scene is chosen", async () => {
  const { cloud, lamp } = household();
  const color = outcomeOf(lamp.updateSetting("light.color", "#ff0000", false, true));
  // 10 ms before the colour would be sent. Colour and scene share the lane "look", so the scene
  // pushes the waiting colour out.
  await pass(390);
  await lamp.updateSetting("light.scene", "night");
  await pass(1000);
  expect(sent()).toEqual([["light.scene", '"night"']]);
  // `beginChange` shows the mode that follows from a scene, but only the scene itself is sent; the
  // cloud arrives at the same mode by itself.
  expect([color.state, lamp.lightMode, cloud.setting("Lamp", "light.mode")]).toEqual([
    "silent",
    "scene",
    "scene",
  ]);
});

it("writes a live value on this phone only", async () => {
  const { lamp } = household();
  await lamp.updateSetting("light.scene", "reading", true);
  await pass(1000);
  expect(lamp.lightScene).toBe("reading");
  expect(sent()).toEqual([]);
  // History is written in `send` after the cloud accepted a change, a step that a local change
  // never reaches.
  expect(lamp.settingHistoryManager.history).toEqual([]);
});

it.each(["__proto__.polluted", "light.constructor.prototype.polluted", ""])(
  "refuses the setting id '%s'",
  async (settingId) => {
    const { lamp } = household();
    // The local path resolves even for an id that is refused, as `announceSetting` merely logs it
    // and skips the write. The path to the cloud rejects instead.
    await lamp.updateSetting(settingId, true, true);
    await expect(lamp.updateSetting(settingId, true)).rejects.toThrow(REFUSED);
    // A write that followed such a path up to `Object.prototype` would show on this fresh object.
    expect({}).not.toHaveProperty("polluted");
    expect(sent()).toEqual([]);
    takeComplaints();
  },
);

it("keeps the outlets in step with the settings that switch them", async () => {
  const { cloud, strip, plug } = household();
  // Keyed by outlet id. `Boolean` evens out states that may be held as numbers or as booleans.
  const states = () => Object.fromEntries(strip.switches.map(({ id, state }) => [id, Boolean(state)]));
  // The suffix counts from zero and outlet ids from one: "powerStateOn-1" gives 1 + 1, the outlet
  // with id 2. Without a suffix the index is 0, hence outlet 1.
  await strip.updateSetting("powerStateOn-1", 1);
  expect(states()).toEqual({ 1: false, 2: true, 3: false, 4: false });

  cloud.refuse("updateSettings");
  const refused = outcomeOf(strip.updateSetting("powerStateOn-1", 0));
  const accepted = outcomeOf(strip.updateSetting("powerStateOn", 1));
  expect(states()).toEqual({ 1: true, 2: false, 3: false, 4: false });
  await pass(0);
  // The two settings have lanes of their own, so the refusal puts outlet 2 back on and leaves the
  // accepted change of outlet 1 alone.
  expect(states()).toEqual({ 1: true, 2: true, 3: false, 4: false });
  expect([refused.state, accepted.state]).toEqual([REFUSED, "done"]);

  // A device with a single outlet skips the index: `findOutlet` returns that outlet for any power
  // setting.
  await plug.updateSetting("powerStateOn", true, true);
  expect(plug.switches[0].state).toBe(true);
  takeComplaints();
});

it("returns an outlet to the state that the cloud listed when its setting was never written", async () => {
  const { cloud, strip } = household();
  await strip.updateSetting("powerStateOn-2", 0, true);
  // Outlet 3 is now listed as on although its setting was last announced as 0. Where the two
  // disagree, `readSetting` goes by the outlet, so on is the state to return to.
  strip.update({ switches: strip.switches.map((outlet) => ({ ...outlet, state: true })) });
  cloud.refuse("updateSettings");
  const refused = outcomeOf(strip.updateSetting("powerStateOn-2", 0));
  await pass(0);
  expect(refused.state).toBe(REFUSED);
  expect(strip.switches.map(({ state }) => state)).toEqual([true, true, true, true]);
  takeComplaints();
});

it("doesn't lose a change on its way to a refresh of the list", async () => {
  const { cloud, lamp } = household();
  cloud.delay("updateSettings", 1000);
  const change = outcomeOf(lamp.updateSetting(BRIGHTNESS, 10));
  // This record was read while the change was still on its way. `update` merges it and then has
  // the ledger put the pending 10 back on top.
  lamp.update(DeviceModel.parse(cloud.device("Lamp")));
  expect(lamp.data.light.brightness).toBe(10);
  await pass(1000);
  expect([lamp.data.light.brightness, change.state]).toEqual([10, "done"]);
});

it("keeps silent about changes of an account that has signed out, and sends no more of them", async () => {
  const { cloud, lamp } = household();
  cloud.delay("updateSettings", 1000);
  const onItsWay = outcomeOf(lamp.updateSetting("light.stateOn", 1));
  const resting = outcomeOf(lamp.updateSetting(BRIGHTNESS, 10, false, true));
  startSession();
  // Closes the outbox: the resting change is dropped, and one posted afterwards is cancelled too
  // instead of being sent.
  lamp.dispose();
  // The finger leaves a page that closes.
  const late = outcomeOf(lamp.updateSetting(BRIGHTNESS, 20, false, true));
  await pass(2000);
  expect([onItsWay.state, resting.state, late.state]).toEqual(["silent", "silent", "silent"]);
  // The one request is `light.stateOn`, which had left before the session changed.
  expect(sent()).toHaveLength(1);
});

it("remembers an accepted change for ten seconds", async () => {
  const { lamp } = household();
  await lamp.updateSetting("light.color", "#ff0000");
  // Entries are found whether or not the colour is written with its "#".
  expect(lamp.settingHistoryManager.hasEntry("light.color", "ff0000")).toMatchObject({ value: "#ff0000" });
  await pass(10_000);
  expect(lamp.settingHistoryManager.hasEntry("light.color", "ff0000")).toBeUndefined();
});

// A text becomes a number only where the old value is one. The empty text stays as it is, since
// `Number("")` would turn it into 0, and "abc" stays because it is no number. In the last row the
// old value is a text, so "true" isn't turned into 1.
it.each([
  ["TRUE", 0, 1],
  ["false", 1, 0],
  [" 42 ", 0, 42],
  ["1e3", 0, 1000],
  ["", 0, ""],
  ["abc", 0, "abc"],
  ["true", "false", "true"],
])("sends the text '%s' in place of %j as %j", (text, oldValue, expected) => {
  expect(normalizeSettingValueForSend(text, oldValue)).toBe(expected);
});

describe("the slot of a colour temperature", () => {
  const setTemperature = (lamp: Device, kelvin: number, slot: number) =>
    outcomeOf(lamp.updateTemperatureSetting("light.colorTemp", kelvin, slot));

  it("is remembered with the temperature and returns with it", async () => {
    const { cloud, lamp } = household();
    setTemperature(lamp, 3000, 3);
    // Replaces the change to slot 3 before it is sent. That one's slot is taken back, while 7 is
    // confirmed with its temperature.
    const accepted = setTemperature(lamp, 4000, 7);
    await pass(400);
    expect([accepted.state, await getTempIndexFromLocalStorage(lamp.id)]).toEqual(["done", 7]);

    cloud.refuse("updateSettings");
    setTemperature(lamp, 5000, 9);
    const refused = setTemperature(lamp, 6000, 11);
    await pass(400);
    // Neither 9 nor 11 was ever accepted, so the slot in storage goes back to 7.
    expect([refused.state, await getTempIndexFromLocalStorage(lamp.id)]).toEqual([REFUSED, 7]);
    takeComplaints();
  });

  it("is none again when none was picked before", async () => {
    const { cloud, lamp } = household();
    // A stored 0 counts as no slot: `Number(stored) || NO_TEMPERATURE_SLOT` passes over it, and
    // the refusal writes -1.
    await saveTempIndexToLocalStorage(lamp.id, 0);
    cloud.refuse("updateSettings");
    setTemperature(lamp, 5000, 9);
    await pass(400);
    expect(await getTempIndexFromLocalStorage(lamp.id)).toBe(-1);
    takeComplaints();
  });
});

describe("countdowns", () => {
  const ids = (device: Device) => device.timers.map(({ id }) => id);

  it("show at once and are the cloud's when it took them", async () => {
    const { cloud, lamp } = household();
    const started = outcomeOf(lamp.createTimer(1800, 0, "light.stateOn"));
    // Checked before any time passes, so the countdown shows ahead of the cloud's answer. The
    // duration is in seconds and `timerDurationOriginal` in minutes: 1800 / 60 = 30.
    expect(lamp.timers).toMatchObject([{ id: "timer", duration: 1800, timerDurationOriginal: 30 }]);
    await pass(0);
    expect(started.state).toBe("done");
    expect(cloud.device("Lamp").timers).toHaveLength(1);
  });

  it("that are cancelled before the cloud has begun them don't run", async () => {
    const { cloud, lamp } = household();
    cloud.delay("createDeviceTimer", 5000);
    const started = lamp.createTimer(1800, 0, "light.stateOn");
    // The cancellation is asked for while the creation is still on its way, and must hold even
    // though the cloud begins the countdown later.
    const cancelled = lamp.cancelTimer();
    await pass(5000);
    await Promise.all([started, cancelled]);
    expect([lamp.timers, cloud.device("Lamp").timers]).toEqual([[], []]);

    // One that the cloud never began can't be cancelled, and needn't be.
    cloud.refuse("createDeviceTimer");
    const refused = outcomeOf(lamp.createTimer(1800, 0, "light.stateOn"));
    await lamp.cancelTimer();
    expect([refused.state === "waiting", lamp.timers]).toEqual([false, []]);
    takeComplaints();
  });

  it("stay when a list arrives that was asked for before them", async () => {
    const { cloud, lamp } = household();
    // The fake clock stands still through this test, so the list carries the same time as the
    // countdown. What was changed in that same millisecond must still count as newer than the
    // list.
    const [askedAt, list] = [Date.now(), DeviceModel.parse(cloud.device("Lamp"))];
    await lamp.createTimer(1800, 0, "light.stateOn");
    lamp.update(list, askedAt);
    expect(lamp.timers).toHaveLength(1);
    lamp.clearTimerLocal();
    lamp.update(list, askedAt);
    // Clearing leaves an entry with duration 0 rather than an empty list, and the old list, which
    // has no countdowns, doesn't remove it.
    expect(lamp.timers[0].duration).toBe(0);
  });

  it("of one outlet leave the other outlets' alone, whatever becomes of them", async () => {
    const { cloud, strip } = household();
    const create = jest.spyOn(VornixSdk, "createDeviceTimer");
    await strip.createMultiTimer(600, 1, "powerStateOn", 0, 1);
    // Index 1 belongs to outlet 2: the timer is named after the outlet number and the command
    // after the index, as in `findOutlet`.
    await strip.createMultiTimer(600, 1, "powerStateOn", 1, 2);
    expect(create.mock.calls.map(([{ timers }]) => [timers[0].timerId, timers[0].command.name])).toEqual([
      ["timer_1", "powerStateOn"],
      ["timer_2", "powerStateOn-1"],
    ]);

    cloud.refuse("createDeviceTimer");
    await expect(strip.createMultiTimer(600, 1, "powerStateOn", 2, 3)).rejects.toThrow();
    expect(ids(strip)).toEqual(["timer_1", "timer_2"]);

    cloud.refuse("cancelDeviceTimer");
    const refused = outcomeOf(strip.cancelTimer("timer_2"));
    expect(ids(strip)).toEqual(["timer_1"]);
    await pass(0);
    expect(refused.state).not.toBe("done");
    // The refused cancellation brings timer_2 back to its place behind timer_1.
    expect(ids(strip)).toEqual(["timer_1", "timer_2"]);

    await strip.cancelTimer("timer_1");
    expect(strip.timers).toMatchObject([{ id: "timer_2", duration: 600 }]);
    create.mockRestore();
    takeComplaints();
  });

  it("leaves a countdown cancelled that another phone cancelled first", async () => {
    const { cloud, lamp } = household();
    await lamp.createTimer(600, 0, "light.stateOn");
    cloud.refuse("cancelDeviceTimer");
    const refused = outcomeOf(lamp.cancelTimer());
    // The cloud tells of it.
    await lamp.updateSetting("timers", [], true);
    await pass(100);
    expect(refused.state).not.toBe("done");
    expect(lamp.timers).toEqual([]);
    takeComplaints();
  });

  it("that the cloud refuses give way to the one that runs", async () => {
    const { cloud, lamp } = household();
    await lamp.createTimer(600, 0, "light.stateOn");
    cloud.refuse("createDeviceTimer");
    await expect(lamp.createTimer(60, 0, "light.stateOn")).rejects.toThrow();
    // The refused 60 seconds had taken the place of the running countdown on screen; the accepted
    // 600 seconds must come back instead of an empty list.
    expect(lamp.timers).toMatchObject([{ duration: 600 }]);
    takeComplaints();
  });
});
