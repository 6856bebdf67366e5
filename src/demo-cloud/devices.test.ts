/*
 * Drives the demo cloud the way the app does: `ask` calls an operation of `demoCloud` by its name,
 * with JSON text going in and out, and the tests read the outcome from the household that
 * `startDemoCloud` returns. Each test starts a household of its own under fake timers, so
 * countdowns, doors and humidity move on when a test advances the clock. Live events of the
 * running test gather in `heard`.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { type LiveEvent, registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { demoCloud } from "./index";

const heard: LiveEvent[] = [];
const listener = { onMessage: (event: LiveEvent) => heard.push(event) };

beforeEach(() => {
  jest.useFakeTimers();
  // Emptied in place, because the listener goes on pushing to this same array.
  heard.length = 0;
  registerWSEventListener(listener);
});
afterEach(() => unregisterWSEventListener(listener));

/**
 * An operation that doesn't exist gives `undefined`, and parsing the text "undefined" throws, so a
 * mistyped name fails the test.
 */
const ask = async (name: string, ...args: unknown[]) => JSON.parse(String(await demoCloud[name]?.(...args)));

/**
 * The value is encoded twice: `true` travels as the string "true" in `valueJson`, inside a body
 * that is JSON itself.
 */
const set = (deviceId: string, settingId: string, value: unknown) =>
  ask("updateSettings", JSON.stringify({ valueJson: JSON.stringify(value) }), settingId, deviceId);

/**
 * The group is mixed on purpose: a strip that obeys `powerStateOn`, a lamp that is switched by
 * `light.stateOn` instead, and a plug that is offline.
 */
const home = () =>
  startDemoCloud({
    devices: [
      { product: "Smart Color Bulb", name: "Lamp" },
      { product: "Smart Power Strip", name: "Strip" },
      { product: "Smart Plug", name: "Heater", settings: { status: "OFFLINE" } },
      { product: "Garage Door Opener", name: "Garage" },
    ],
    groups: [{ name: "All", type: "plug_group", members: ["Lamp", "Strip", "Heater"] }],
  });

it("applies an accepted change and tells everybody", async () => {
  const cloud = home();
  const lamp = cloud.idOf("Lamp");
  await set(lamp, "light.stateOn", true);
  // Sent as `true`, but kept and announced as 1.
  expect(cloud.setting("Lamp", "light.stateOn")).toBe(1);
  expect(heard).toEqual([
    { event_type: "device_settings_update", device_id: lamp, new_value: [{ "light.stateOn": 1 }] },
  ]);
});

it("switches each outlet of a strip by its own setting", async () => {
  const cloud = home();
  await set(cloud.idOf("Strip"), "powerStateOn-2", 1);
  const [strip] = (await ask("listDevices")).filter(({ name }: { name: string }) => name === "Strip");
  // Outlets count from 0, so "powerStateOn-2" is the third of four.
  expect(strip.switches.map(({ state }: { state: boolean }) => state)).toEqual([false, false, true, false]);
});

it("measures in the unit that was chosen for it", async () => {
  const cloud = startDemoCloud({ devices: [{ product: "Video Baby Monitor", name: "Nursery" }] });
  const degrees = () =>
    ["currentTemperature", "maxValue", "minValue"].map((id) => cloud.setting("Nursery", `temperature.${id}`));
  // The second round chooses the unit already in use and must not convert again. The third turns
  // Celsius into Fahrenheit, rounded: 21 × 1.8 + 32 = 69.8 becomes 70, and 18 becomes 64.4, so 64.
  for (const [unit, expected] of [
    [1, [21, 26, 18]],
    [1, [21, 26, 18]],
    [2, [70, 79, 64]],
  ] as const) {
    await set(cloud.idOf("Nursery"), "temperature.mode", unit);
    expect(degrees()).toEqual(expected);
  }
});

it("brings a room to the humidity that is wanted, and lets it dry again", async () => {
  const cloud = startDemoCloud({ devices: [{ product: "Humidifier", name: "Mist" }] });
  const humidityAfter = (minutes: number) => {
    jest.advanceTimersByTime(minutes * 60_000);
    return cloud.setting("Mist", "humidity.currentHumidity");
  };
  await set(cloud.idOf("Mist"), "powerStateOn", 1);
  // Array elements are evaluated in order and the clock runs on between them, so the second
  // reading is taken 62 minutes after switching on.
  expect([humidityAfter(2), humidityAfter(60)]).toEqual([43, 50]);
  await set(cloud.idOf("Mist"), "powerStateOn", 0);
  expect([humidityAfter(2), humidityAfter(60)]).toEqual([48, 41]);
  // Once the room has settled, no timer may be left; a change that kept scheduling its successor
  // would show here.
  expect(jest.getTimerCount()).toBe(0);
});

it.each([
  ["a brightness past its end", "Lamp", "light.brightness", 101],
  ["a colour that is none", "Lamp", "light.color", "reddish"],
  ["a mode that is none", "Lamp", "light.mode", "color"],
  ["a setting that it lacks", "Lamp", "video.flipStatus", 1],
  ["an outlet that it lacks", "Strip", "powerStateOn-4", 1],
  ["a path into its workings", "Lamp", "__proto__.stateOn", 1],
  ["a change while it is offline", "Heater", "powerStateOn", 1],
  ["another id", "Lamp", "vornixDeviceId", "1"],
  ["a blank name", "Lamp", "name", " "],
])("refuses a device %s", async (_what, name, settingId, value) => {
  const cloud = home();
  await expect(set(cloud.idOf(name), settingId, value)).rejects.toMatchObject({
    message: expect.any(String),
    userInfo: { status: expect.any(Number) },
  });
  // A refused change must not reach other phones either.
  expect(heard).toEqual([]);
});

it("takes a recorder's cameras wherever it goes, and counts them", async () => {
  const cloud = home();
  const [old] = cloud.customer.locations;
  const recorder = cloud.addDevice("Wired Video Recorder", "Recorder");
  const states = async () => {
    const found = (await ask("listDevices")).find(({ name }: { name: string }) => name === "Recorder");
    expect(found.dvr.channelCount).toBe(found.channelCount);
    return found.dvr.channels.map(({ state }: { state?: string }) => state);
  };
  // The recorder brought four cameras with it, so the household now has nine devices.
  expect(await states()).toEqual(["active", "active", "active", "active"]);
  cloud.change("Camera 2", "status", "OFFLINE");
  await ask("removeDevice", "", cloud.idOf("Camera 3"), "halvo");
  // A removed camera leaves its channel behind without a state, so the fourth camera keeps its
  // place in the list.
  expect(await states()).toEqual(["active", "inactive", undefined, "active"]);

  const { locationId } = await ask(
    "createLocation",
    JSON.stringify({ accountId: cloud.customer.accountId, name: "Shop" }),
  );
  await ask("updateDeviceLocation", locationId, JSON.stringify({ deviceId: recorder }));
  // The recorder and its three remaining cameras have moved, which leaves the first four devices
  // at the old location.
  expect(cloud.customer.locations.map(({ devices }) => devices.length)).toEqual([4, 4]);
  expect(old?.devices).not.toContain(cloud.idOf("Camera 1"));

  await ask("removeDevice", "", recorder, "halvo");
  expect(cloud.customer.devices).toHaveLength(4);
  // Removing the recorder takes its cameras along, from eight devices to four; the emptied
  // location itself stays.
  expect(cloud.customer.locations.map(({ devices }) => devices.length)).toEqual([4, 0]);
});

describe("a countdown", () => {
  const start = async (deviceId: string, value: number) =>
    ask(
      "createDeviceTimer",
      JSON.stringify({
        timers: [
          {
            timerId: "timer",
            duration: 30,
            createTime: new Date().toISOString(),
            command: { name: "light.stateOn", value },
          },
        ],
      }),
      deviceId,
    );

  it("sets a definite state when it runs out", async () => {
    const cloud = home();
    // The lamp is already on, so a countdown that merely toggled would switch it off and fail the
    // check below.
    cloud.change("Lamp", "light.stateOn", 1);
    expect(await start(cloud.idOf("Lamp"), 1)).toEqual({ id: "timer" });
    // The duration is sent in minutes and kept in seconds: 30 × 60 = 1800.
    expect(cloud.device("Lamp").timers).toEqual([expect.objectContaining({ id: "timer", duration: 1800 })]);

    jest.advanceTimersByTime(30 * 60_000);
    expect(cloud.setting("Lamp", "light.stateOn")).toBe(1);
    expect(cloud.device("Lamp").timers).toEqual([]);
  });

  it("is dropped when it is cancelled or somebody switches by hand", async () => {
    const cloud = home();
    const lamp = cloud.idOf("Lamp");
    await start(lamp, 1);
    expect(await ask("cancelDeviceTimer", "timer", lamp)).toEqual({ id: "timer" });
    await start(lamp, 1);
    await set(lamp, "light.stateOn", 0);
    expect(cloud.device("Lamp").timers).toEqual([]);

    // Twice the countdown's length: had it survived, it would have switched the lamp on again.
    jest.advanceTimersByTime(60 * 60_000);
    expect(cloud.setting("Lamp", "light.stateOn")).toBe(0);
  });
});

it("forgets a group's countdown when somebody switches the group by hand", async () => {
  const cloud = home();
  const { accountId, groups } = cloud.customer;
  const groupId = groups[0]?._id;
  const command = { name: "powerStateOn", value: "1" };
  const timer = { timerId: "timer", duration: 1, createTime: new Date().toISOString(), command };
  await ask("createDeviceGroupTimer", JSON.stringify({ timers: [timer] }), groupId);
  await ask(
    "updateDeviceGroupSetting",
    JSON.stringify({ settingId: "powerStateOn", value: "0" }),
    accountId,
    groupId,
  );
  expect(groups[0]?.timers).toEqual([]);
  // The dropped countdown would have ended at this minute and set the strip to 1.
  jest.advanceTimersByTime(60_000);
  expect(cloud.setting("Strip", "powerStateOn")).toBe(0);
});

it("renames a device that is away, and takes every choice of its settings page", async () => {
  const cloud = startDemoCloud({
    devices: [
      { product: "Smart Plug", name: "Old", settings: { status: "OFFLINE" } },
      { product: "Indoor Camera" },
    ],
  });
  // Being offline blocks switching, as tested above, but not a new name.
  await set(cloud.idOf("Old"), "name", "New");
  expect(cloud.setting("New", "name")).toBe("New");
  // The camera was given no name, and goes by "Indoor camera" with a small c.
  await set(cloud.idOf("Indoor camera"), "motion.sensitivityLevel", "off");
  expect(cloud.setting("Indoor camera", "motion.sensitivityLevel")).toBe("off");
});

it("moves a garage door in its own time", async () => {
  const cloud = home();
  await set(cloud.idOf("Garage"), "garage.opener", "opening");
  // The order is accepted at once, while the state keeps its old value until the door has arrived.
  expect(cloud.setting("Garage", "garage.state")).toBe("closed");
  jest.advanceTimersByTime(12_000);
  expect(cloud.setting("Garage", "garage.state")).toBe("open");

  await set(cloud.idOf("Garage"), "garage.opener", "closing");
  jest.advanceTimersByTime(6_000);
  await set(cloud.idOf("Garage"), "garage.opener", "opening");
  jest.advanceTimersByTime(6_000);
  // Twelve seconds after the order to close, its end must not come through any more, because the
  // door was turned back halfway.
  expect(cloud.setting("Garage", "garage.opener")).toBe("opening");
});

it("names the members of a group that refused, but not those that are offline", async () => {
  const cloud = home();
  const { accountId, groups } = cloud.customer;
  const request = JSON.stringify({ settingId: "powerStateOn", value: "1" });
  // The lamp can be reached but doesn't take this setting, so it is named, by its
  // `vornixDevice_ObjectId`. The offline heater just keeps its 0.
  expect(await ask("updateDeviceGroupSetting", request, accountId, groups[0]?._id)).toEqual({
    failedDeviceIds: [cloud.device("Lamp").vornixDevice_ObjectId],
  });
  expect(["Strip", "Heater"].map((name) => cloud.setting(name, "powerStateOn"))).toEqual([1, 0]);
});

it("refuses, loses or delays the next call on request, and only that one", async () => {
  const cloud = home();
  // Mishaps for one operation queue up and each call uses up the first: refused, then lost, then
  // delayed.
  cloud.refuse("listDevices", { statusCode: 7 });
  cloud.lose("listDevices");
  cloud.delay("listDevices", 1000);
  await expect(ask("listDevices")).rejects.toMatchObject({ userInfo: { statusCode: 7 } });
  await expect(ask("listDevices")).rejects.toThrow("The network connection was lost");

  let answered = false;
  const slow = ask("listDevices").then(() => {
    answered = true;
  });
  // The async variant also lets promises settle between timers. One millisecond short of the
  // delay, the answer must still be out.
  await jest.advanceTimersByTimeAsync(999);
  expect(answered).toBe(false);
  await jest.advanceTimersByTimeAsync(1);
  await slow;
  // The queue is empty now, so this call is answered without the clock moving.
  expect(await ask("listDevices")).toHaveLength(4);
});

it("runs a scene on all devices that can be reached", async () => {
  const cloud = home();
  const state = (name: string, settingId: string, value: unknown) => ({
    device_id: cloud.idOf(name),
    action_type: "setting",
    target_state: JSON.stringify({ [settingId]: value }),
  });
  // The offline heater comes first, so its failure must not keep the lamp's action from running.
  const actions = [state("Heater", "powerStateOn", 1), state("Lamp", "light.brightness", 15)];
  const { id } = await ask("addScene", JSON.stringify({ name: "Movie night", actions }));
  await ask("triggerScene", id);
  expect(cloud.setting("Lamp", "light.brightness")).toBe(15);
  expect(cloud.setting("Heater", "powerStateOn")).toBe(0);
});
