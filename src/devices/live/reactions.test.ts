/*
 * Runs a demo household against the real stores and live-event code, with the cloud and its live
 * channel simulated and the clock faked. A test usually signs in through `layer`, changes
 * something on the cloud's side, lets time or pending answers pass, and then reads what the app's
 * device shows. `afterEach` stops whatever layer the test left in `layer`, so each test has to
 * start one. Time moves only when a test advances or settles it, which is why waits are given in
 * exact milliseconds.
 */
import { followAppState } from "@tests/support/appState";
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { takeComplaints } from "@tests/support/jestSetup";
import { videoBridge } from "@tests/support/liveVideo";
import { AppState } from "react-native";
import { keepPromises } from "@/common/session";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { demoInternals } from "@/demo-cloud";
import { registerVideoBridge } from "../videoBridge";

const LAMP = "Lamp";
const PLUG = "Plug";

let layer: ReturnType<typeof startDeviceLayer>;

/**
 * Fills the shared `layer`, so calling it twice in a test would leave the first layer without
 * anybody to stop it.
 */
async function signIn(household: Parameters<typeof startDeviceLayer>[0]) {
  layer = startDeviceLayer(household);
  await layer.signIn();
}

/**
 * Has to come before the sign-in, because the wakes at startup go to whichever bridge is
 * registered when their timers fire.
 */
function startLiveVideo() {
  const video = videoBridge();
  registerVideoBridge(video);
  return video;
}

/**
 * The brightness of 40 is what the polling test expects to see for as long as no newer list has
 * come.
 */
const home = {
  devices: [
    { product: "HL-BULB-C10", name: LAMP, settings: { "light.stateOn": 1, "light.brightness": 40 } },
    { product: "HP-PLUG-1", name: PLUG },
  ],
};

// Comes before a layer exists, so that its intervals and timeouts are all made on the fake clock.
beforeEach(() => {
  jest.useFakeTimers();
});

// The layer stops while the fake clock is still in place, since real `clearTimeout` and
// `clearInterval` wouldn't know its timers.
afterEach(() => {
  layer.stop();
  registerVideoBridge(undefined);
  jest.useRealTimers();
});

test("signing in brings the household to life, with the features of each product", async () => {
  await signIn(home);
  expect(layer.devicesStore.getDeviceList()?.map(({ name }) => name)).toEqual([LAMP, PLUG]);
  expect(layer.device(LAMP).isLightColourSupported).toBe(true);
  expect(layer.device(PLUG).isLightColourSupported).toBe(false);
});

test("a change made by somebody else appears without a refresh", async () => {
  await signIn(home);
  const lamp = layer.device(LAMP);
  layer.cloud.change(LAMP, "light.brightness", 75);
  layer.cloud.change(PLUG, "status", "OFFLINE");
  expect(lamp.data.light.brightness).toBe(75);
  expect(layer.device(PLUG).online).toBe(false);
});

// The rows build on each other: "ATTACHED" has to bring back the camera that the row before put to
// sleep. An update that carries `deviceActive` itself doesn't count as a sign of life, or the
// second row would end with true.
test("a battery camera is awake whatever it says, but for saying that it falls asleep or leaves", async () => {
  await signIn({ devices: [{ product: "HC-BAT-1", name: "Camera", settings: { powerSource: 1 } }] });
  const camera = layer.device("Camera");
  for (const [setting, value, isAwake] of [
    ["privacyMode", true, true],
    ["deviceActive", false, false],
    ["status", "ATTACHED", true],
    ["status", "OFFLINE", false],
  ] as const) {
    layer.cloud.change("Camera", setting, value);
    // The setting is compared along with the result only so that a failure names its row.
    expect([setting, camera.isDeviceActive]).toEqual([setting, isAwake]);
  }
});

test("a device that was paired with another phone appears by itself", async () => {
  await signIn(home);
  layer.cloud.addDevice("HL-BULB-C10", "New lamp");
  await layer.settle();
  expect(layer.device("New lamp").online).toBe(true);
});

test("what happens to a device before the list knows it shows as soon as the list does", async () => {
  await signIn(home);
  const id = layer.cloud.addDevice("HL-BULB-C10", "New lamp");
  void layer.devicesStore.fetchDeviceList();
  // The answer was written before the lamp was dimmed.
  const change = [{ "light.brightness": 33 }];
  // Comes after the request for the list, while the device is still unknown, so the event is
  // queued. `applyQueued` drops settings only from events received before the list was asked for,
  // and this one must survive.
  demoInternals.cloud.announce({
    event_type: "device_settings_update",
    device_id: id,
    new_value: change,
  });
  await layer.settle();
  expect(layer.device("New lamp").data.light.brightness).toBe(33);
});

test("a list that was written earlier doesn't undo what was announced since", async () => {
  await signIn(home);
  const list = layer.devicesStore.fetchDeviceList();
  demoInternals.cloud.announce({
    event_type: "device_settings_update",
    device_id: layer.cloud.idOf(LAMP),
    new_value: [{ "light.brightness": 33 }],
  });
  await layer.finish(list);
  expect(layer.device(LAMP).data.light.brightness).toBe(33);
});

test("an event that waited for its device doesn't overwrite what the newer list says", async () => {
  await signIn(home);
  const id = layer.cloud.addDevice("HL-BULB-C10", "New lamp");
  layer.cloud.change(id, "light.brightness", 33);
  // Written straight into the cloud's record, so that 80 can reach the app with a list but not
  // with an event.
  layer.cloud.device("New lamp").light = { brightness: 80 };
  // Puts the next request clearly later than the event. The comparison is strict, so in the same
  // millisecond a waiting event would still be applied over the list. A second is also far less
  // than the 25 that events are kept.
  await jest.advanceTimersByTimeAsync(1000);
  void layer.devicesStore.fetchDeviceList();
  await layer.settle();
  expect(layer.device("New lamp").data.light.brightness).toBe(80);
});

test("polls the list while the live channel is down, and misses nothing when it returns", async () => {
  await signIn(home);
  layer.cloud.dropLiveChannel();
  layer.cloud.change(LAMP, "light.brightness", 10);
  // The poll comes 30 seconds after the channel closes: at 29 nothing may have changed, at 31 the
  // first list is in.
  await jest.advanceTimersByTimeAsync(29_000);
  expect(layer.device(LAMP).data.light.brightness).toBe(40);
  await jest.advanceTimersByTimeAsync(2000);
  expect(layer.device(LAMP).data.light.brightness).toBe(10);

  layer.cloud.change(LAMP, "light.brightness", 20);
  // Loses the request that reopening sends, so only asking again can bring the 20.
  layer.cloud.lose("listDevices");
  layer.cloud.restoreLiveChannel();
  await layer.settle();
  takeComplaints();
  await jest.advanceTimersByTimeAsync(2000);
  expect(layer.device(LAMP).data.light.brightness).toBe(20);
  const fetches = layer.devicesStore.deviceListFetches;
  // Four poll intervals without a fetch show that both the polling and the repeated asking have
  // ended.
  await jest.advanceTimersByTimeAsync(120_000);
  expect(layer.devicesStore.deviceListFetches).toBe(fetches);
});

test("nothing of an account shows up in the next one, though its answers were under way", async () => {
  layer = startDeviceLayer({ demoHome: true });
  const [full, empty] = demoInternals.cloud.state.customers;
  layer.cloud.delay("listDevices", 1000);
  await layer.signIn(full);
  expect(layer.devicesStore.attempting).toBe(true);
  layer.signOut();
  expect(layer.devicesStore.attempting).toBe(false);

  await layer.signIn(empty);
  // Lets the moment pass at which the first account's delayed answer would have arrived.
  await jest.advanceTimersByTimeAsync(1000);
  expect(layer.devicesStore.deviceListFetches).toBeGreaterThan(0);
  expect(layer.devicesStore.devices.map(({ name }) => name)).toEqual([]);
});

test("signing out leaves nothing running", async () => {
  // More cameras than are woken by then.
  const cameras = Array.from({ length: 20 }, (_, index) => ({ product: "HC-IN-1", name: `Camera ${index}` }));
  // At 100 ms apart the last of 20 cameras is due after 1.9 seconds, so sign-out finds wakes still
  // pending.
  await signIn({ ...home, devices: [...home.devices, ...cameras] });
  // An event for an unknown device leaves a queue with its expiry timer, and the dropped channel
  // leaves the polling interval. Sign-out has to clear both.
  demoInternals.cloud.announce({ event_type: "device_online", device_id: "unknown" });
  layer.cloud.dropLiveChannel();
  layer
    .device(LAMP)
    .updateSetting("light.brightness", 5, false, true)
    .catch(() => undefined);
  layer.signOut();
  await layer.settle();
  expect(jest.getTimerCount()).toBe(0);
});

test("changes wait for no clock while the phone puts the app away", async () => {
  await signIn({
    ...home,
    devices: [
      ...home.devices,
      { product: "HL-BULB-C10", name: "One" },
      { product: "HL-BULB-C10", name: "Two" },
    ],
    groups: [{ name: "Both", type: "light_group", members: ["One", "Two"] }],
  });
  const [group] = layer.groupsStore.groups;
  const changes = Promise.all([
    layer.device(LAMP).updateSetting("light.brightness", 5, false, true),
    group.updateGroupSetting("light.brightness", 5, false, true),
  ]);
  const { currentState } = AppState;
  AppState.currentState = "background";
  // Not awaited, because the change to the plug below has to be made while promises are already
  // being kept.
  void keepPromises();
  // The next outlet of a strip that is being switched off, for example.
  const next = layer.device(PLUG).updateSetting("powerStateOn", 1, false, true);
  // The latency of the cloud, and less than a change rests.
  await jest.advanceTimersByTimeAsync(100);
  // Reads the cloud's records, since the app's own devices could show the new level before
  // anything was sent.
  const levels = [LAMP, "One", "Two"].map((name) => layer.cloud.device(name).light);
  expect(levels).toMatchObject([5, 5, 5].map((brightness) => ({ brightness })));
  expect(layer.cloud.device(PLUG).powerStateOn).toBe(1);
  await Promise.all([changes, next]);
  AppState.currentState = currentState;
});

test("a light that enters a scene elsewhere, or leaves it, shows it, and nothing is sent back", async () => {
  await signIn(home);
  const update = jest.spyOn(VornixSdk, "updateSettings");
  const lamp = layer.device(LAMP);
  // Some lights tell of their scene alone.
  demoInternals.cloud.announce({
    event_type: "device_settings_update",
    device_id: lamp.id,
    new_value: [{ "light.scene": "night" }],
  });
  // The event names no mode; `applySettings` adds "scene" because a scene other than "none" came
  // without one.
  expect(lamp.lightMode).toBe("scene");
  layer.cloud.change(LAMP, "light.mode", "white");
  // The scene "none" must not put the light back into scene mode after it turned white.
  layer.cloud.change(LAMP, "light.scene", "none");
  expect(lamp.lightMode).toBe("white");
  await layer.settle();
  expect(update).not.toHaveBeenCalled();
  update.mockRestore();
});

test("wakes every camera once after each sign-in, one after the other", async () => {
  const { wakeDevice } = startLiveVideo();
  layer = startDeviceLayer({
    devices: [
      { product: "HC-IN-1", name: "Hall" },
      { product: "HP-PLUG-1", name: PLUG },
      { product: "HC-BELL-1", name: "Front door" },
    ],
  });
  for (const times of [1, 2]) {
    const signedIn = layer.signIn();
    await jest.advanceTimersByTimeAsync(50);
    // Two cameras are woken at 0 and 100 ms, so after 50 ms one wake of this round is out: 1 in
    // the first round, 3 in the second. The plug never counts.
    expect(wakeDevice).toHaveBeenCalledTimes(2 * times - 1);
    await signedIn;
    // Another list in the same session must not start the wakes again, so the total stays at 2,
    // then 4.
    await layer.finish(layer.devicesStore.fetchDeviceList());
    expect(wakeDevice).toHaveBeenCalledTimes(2 * times);
    layer.signOut();
  }
  expect(wakeDevice).toHaveBeenLastCalledWith(layer.cloud.idOf("Hall"), "shotgun");
});

test("keeps the battery cameras awake that the dashboard shows", async () => {
  const toApp = followAppState();
  const { wakeDevice } = startLiveVideo();
  await signIn({ devices: [{ product: "HC-BAT-1", name: "Yard" }] });
  await jest.advanceTimersByTimeAsync(12_000);
  expect(wakeDevice).not.toHaveBeenCalledWith(expect.anything(), "keepalive");
  // A battery setting is what puts the camera among those to keep awake; until then the rounds
  // pass it by.
  layer.cloud.change("Yard", "batteryLevel", 50);
  await jest.advanceTimersByTimeAsync(12_000);
  expect(wakeDevice).toHaveBeenLastCalledWith(layer.device("Yard").id, "keepalive");

  // Nobody looks while the app is away, and the battery is the household's.
  const times = wakeDevice.mock.calls.length;
  toApp("background");
  await jest.advanceTimersByTimeAsync(60_000);
  expect(wakeDevice).toHaveBeenCalledTimes(times);
  toApp("active");
  await jest.advanceTimersByTimeAsync(12_000);
  // Exactly one more wake: the 60 seconds away, five rounds long, are not made up for.
  expect(wakeDevice).toHaveBeenCalledTimes(times + 1);
  jest.restoreAllMocks();
});

test("an event can't reach outside of the device's record", async () => {
  await signIn(home);
  layer.cloud.change(LAMP, "__proto__.polluted", 1);
  // A fresh object would show the property if the dotted key had been followed into
  // `Object.prototype`.
  expect(Reflect.get({}, "polluted")).toBeUndefined();
  takeComplaints();
});
