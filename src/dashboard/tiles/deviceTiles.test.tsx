/*
 * Plays a user at one dashboard tile at a time, against a home whose cloud can be told to refuse,
 * lose or delay calls. A test starts the home, opens the tile, presses it and lets time pass, then
 * compares the tile's texts, the cloud's settings, the route or the messages told to the user. The
 * running home is shared through one variable, which openDevice, openScene or the test itself
 * fills. Tests in which a call really fails end with takeComplaints().
 */
import { act, screen } from "@testing-library/react-native";
import { openTile } from "@tests/support/dashboardTile";
import { startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { videoBridge } from "@tests/support/liveVideo";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import type { Json } from "@/demo-cloud/state";
import { registerVideoBridge } from "@/devices/videoBridge";

/**
 * Has to be set anew by each test, since afterEach stops whatever home it finds here.
 */
let home: Awaited<ReturnType<typeof startHome>>;

afterEach(() => {
  home.stop();
  // The bridge is registered outside the home, so stopping the home doesn't take it away, and the
  // next test would meet it.
  registerVideoBridge(undefined);
});

/**
 * The device is called "It", which is why messages read "turning the It on". `props` go to the
 * tile, such as the doorIndex of a garage controller.
 */
async function openDevice(product: string, type: string, settings: Record<string, Json> = {}, props = {}) {
  home = await startHome({ devices: [{ product, name: "It", settings }] });
  return openTile(home.device("It"), type, props);
}

describe("a siren", () => {
  test("sounds only after the user has said so, and falls silent by itself", async () => {
    const tile = await openDevice("Indoor Siren", "siren", { "siren.autooff": "10 secs" });
    // The icon and the tile both lead to the question, so one is answered with "Cancel" and the
    // other with "Yes".
    await tile.pressIcon();
    await tile.answer("Cancel");
    expect(tile.says("Siren off")).toBe(true);
    await tile.press();
    await tile.answer("Yes");
    expect(tile.says("Siren on")).toBe(true);
    // As long as the siren.autooff of "10 secs" above.
    await tile.pass(10_000);
    expect(tile.says("Siren off")).toBe(true);
  });

  test("that can't be reached doesn't show as sounding", async () => {
    const tile = await openDevice("Indoor Siren", "siren");
    // Refused only once the tile is open, so that the failure belongs to the press.
    home.cloud.refuse("sendDeviceCommand");
    await tile.press();
    await tile.answer("Yes");
    expect(tile.says("Siren off")).toBe(true);
    expect(home.told().at(-1)).toMatch(/error turning the It on/i);
    takeComplaints();
  });
});

test("a door without sensors counts as moving for a while, and takes no second push meanwhile", async () => {
  const names = { garage: { door1: { name: "Left" }, door2: { name: "Right" } } };
  const tile = await openDevice("Garage Door Controller", "garage", { custom: names }, { doorIndex: 2 });
  expect(tile.says("Right · Open/Close")).toBe(true);
  await tile.press();
  // Door 2 was pushed, so its flag alone may be set.
  const { garageDoor1Active, garageDoor2Active } = home.device("It");
  expect([garageDoor1Active, garageDoor2Active]).toEqual([false, true]);
  // A second push that went out would now be refused. None does, so there are no complaints to
  // take at the end.
  home.cloud.refuse("sendDeviceCommand");
  await tile.press();
  expect(tile.says("Right · Activating...")).toBe(true);
  await tile.pass(4000);
  expect(tile.says("Right · Open/Close")).toBe(true);
});

test("a door that is only pushed takes no second push before the first has its answer, and a lost one is told of", async () => {
  const names = { garage: { door1: { name: "Left" } } };
  const tile = await openDevice("Garage Door Controller", "garage", { custom: names }, { doorIndex: 1 });
  // Spied on after the tile has opened, so the count holds nothing but what the two presses send.
  const push = jest.spyOn(VornixSdk, "sendDeviceCommand");
  home.cloud.lose("sendDeviceCommand");
  await tile.press();
  await tile.press();
  // Two presses, one call, and the tile still waits for its answer.
  expect([push.mock.calls.length, tile.says("Activating...")]).toEqual([1, true]);
  await tile.pass(10_000);
  expect(home.told()).toEqual(["Sorry, the It couldn't be opened or closed. Please try again later."]);
  expect(tile.says("Activating...")).toBe(false);
  // VornixSdk is shared by the tests, and the spy would stay on it.
  push.mockRestore();
  takeComplaints();
});

describe("a garage door", () => {
  // Takes 10 seconds to move unless `more` says otherwise; it is spread last and so can also unset
  // timeToOpen.
  const openDoor = (state: "open" | "closed", more = {}) =>
    openDevice("Garage Door Opener", "garage_door", {
      "garage.state": state,
      "garage.timeToOpen": 10,
      ...more,
    });

  test("opens and closes, again and again, and its switch says the same", async () => {
    const tile = await openDoor("open");
    // Looked up once and kept, so the later checks also show that the same element changes its
    // state. Open counts as checked.
    const toggle = screen.getByRole("switch", { name: "It" });
    expect(toggle).toBeChecked();
    await tile.pressIcon();
    expect(tile.says("Closing...")).toBe(true);
    await tile.pass(10_000);
    expect(tile.says("Closed")).toBe(true);
    expect(toggle).not.toBeChecked();
    await tile.pressIcon();
    expect(tile.says("Opening...")).toBe(true);
    await tile.pass(10_000);
    expect(tile.says("Open")).toBe(true);
  });

  test("of which nothing is heard is asked where it is", async () => {
    const tile = await openDoor("open");
    // The door still moves in the cloud, but the app no longer hears of it.
    home.cloud.dropLiveChannel();
    await tile.pressIcon();
    await tile.pass(11_000);
    // The 10 seconds of travel are over, yet the tile claims nothing it hasn't been told. The
    // answer to its question arrives between 11 and 13 seconds after the press.
    expect(tile.says("Closing...")).toBe(true);
    await tile.pass(2000);
    expect(tile.says("Closed")).toBe(true);
  });

  test("of which nothing is heard, and that doesn't tell how long it takes, counts as moving for half a minute", async () => {
    const tile = await openDoor("open", { "garage.timeToOpen": undefined });
    home.cloud.dropLiveChannel();
    // Asking gives no answer within the 33 seconds watched here, so it must be the time limit that
    // ends "Closing...".
    home.cloud.delay("listDevices", 60_000);
    await tile.pressIcon();
    await tile.pass(30_000);
    expect(tile.says("Closing...")).toBe(true);
    await tile.pass(3000);
    expect(tile.says("Closing...")).toBe(false);
  });

  // The closed door matters: a countdown that merely toggled would open it.
  test.each(["open", "closed"] as const)(
    "that is %s at the end of its countdown is closed afterwards",
    async (state) => {
      const countdown = { id: "timer", duration: 60, createdAt: new Date().toISOString() };
      const tile = await openDoor(state, { timers: [countdown] });
      expect(tile.says("Closes: 1 min ")).toBe(true);
      // 60 seconds of countdown, 10 for the door to move, and 5 to spare.
      await tile.pass(75_000);
      expect(home.cloud.setting("It", "garage.state")).toBe("closed");
    },
  );

  test("that refuses is where it was, and the user is told", async () => {
    const tile = await openDoor("open");
    // The door is moved by a setting, whereas the siren is sounded by a command, so another call
    // is refused here.
    home.cloud.refuse("updateSettings");
    await tile.pressIcon();
    expect(tile.says("Open")).toBe(true);
    expect(home.told()).toEqual(["Sorry, there was an error when closing the It. Please try again later."]);
    takeComplaints();
  });
});

test("a chime is silenced by its icon, and opened by its tile", async () => {
  const tile = await openDevice("Chime", "do_not_disturb");
  await tile.pressIcon();
  expect(tile.says("Do not disturb")).toBe(true);
  expect(home.cloud.setting("It", "doNotDisturbState")).toBe(true);
  await tile.press();
  expect(tile.route).toEqual(["deviceLanding", { vornixDeviceId: home.device("It").id }]);
});

describe("a camera", () => {
  const withoutPicture = { deviceInfo: {} };

  test("turns to the wall and back by its icon", async () => {
    const tile = await openDevice("Indoor Camera", "liveview", withoutPicture);
    await tile.pressIcon();
    expect(tile.says("Privacy Mode")).toBe(true);
    expect(home.cloud.setting("It", "privacyMode")).toBe(true);
    // The first press has to succeed, as only a camera in privacy mode can fail to leave it. The
    // tile then goes on saying "Privacy Mode", and the message names the state that was wanted,
    // OFF.
    home.cloud.refuse("updateSettings");
    await tile.pressIcon();
    expect(tile.says("Privacy Mode")).toBe(true);
    expect(home.told()).toEqual([
      "Sorry, there was an error turning the It Privacy Mode OFF. Please try again later.",
    ]);
    takeComplaints();
  });

  // The same status leads to different places: OFFLINE opens deviceLanding for an indoor camera,
  // but deepTile for a doorbell.
  test.each([
    { product: "Indoor Camera", status: "ATTACHED", route: "deepTile" },
    { product: "Indoor Camera", status: "OFFLINE", route: "deviceLanding" },
    { product: "Video Doorbell", status: "OFFLINE", route: "deepTile" },
    { product: "Video Doorbell", status: "UPGRADING", route: "deviceLanding" },
    { product: "Outdoor Camera", status: "ATTACHED", route: "liveView" },
  ])("of the kind $product that is $status opens $route", async ({ product, status, route }) => {
    const tile = await openDevice(product, "liveview", { ...withoutPicture, status });
    await tile.press();
    expect(tile.route[0]).toBe(route);
  });

  test.each([
    { status: "ATTACHED", wakeUps: 0 },
    { status: "OFFLINE", wakeUps: 1 },
  ])("that was awake last and is $status is woken $wakeUps times", async ({ status, wakeUps }) => {
    const bridge = videoBridge();
    registerVideoBridge(bridge);
    const tile = await openDevice("Wire-Free Camera", "liveview", { ...withoutPicture, status });
    // Makes the app believe the camera is awake although its status may be OFFLINE. In act,
    // because the open tile watches the device.
    act(() => home.device("It").setDeviceActive(true));
    // Wake-ups from before the press don't count.
    bridge.wakeDevice.mockClear();
    await tile.press();
    expect(bridge.wakeDevice).toHaveBeenCalledTimes(wakeUps);
  });
});

test("a recorder counts its cameras", async () => {
  // Each channel's deviceId is that of the recorder, HALVO-REC, with its number added. Of the two,
  // channel 2 is offline, hence "× 2" and "1 cams offline".
  const channel = (number: number, more = {}) => ({
    product: "Recorder Camera",
    name: `Channel ${number}`,
    settings: { deviceId: `HALVO-REC-${number}`, ...more },
  });
  home = await startHome({
    devices: [
      { product: "Wired Video Recorder", name: "It", settings: { deviceId: "HALVO-REC", channelCount: 2 } },
      channel(1),
      channel(2, { status: "OFFLINE" }),
    ],
  });
  const tile = await openTile(home.device("It"), "recorder");
  expect([tile.says("× 2"), tile.says("1 cams offline")]).toEqual([true, true]);
  await tile.press();
  expect(tile.route[0]).toBe("deepTileRecorder");
});

describe("a scene", () => {
  const ALL_OFF = { "Plug A": 0, "Plug B": 0 };

  // Expects "Plug A" among the targets, as it is switched on below. With ALL_OFF the scene then
  // still has something to change and doesn't start out as "Active".
  async function openScene(targets: Record<string, Json>) {
    const names = Object.keys(targets);
    home = await startHome({ devices: names.map((name) => ({ product: "Smart Plug", name })) });
    home.cloud.change("Plug A", "powerStateOn", 1);
    // Set after the home has started, since the ids of the plugs are asked of its cloud.
    home.cloud.customer.scenes = [
      {
        scene_id: "quiet",
        name: "Quiet",
        actions: names.map((name) => ({
          device_id: home.cloud.idOf(name),
          target_state: JSON.stringify({ powerStateOn: targets[name] }),
        })),
      },
    ];
    // The clock is moved by hand, so the request is started, given a millisecond, and only then
    // awaited. Awaiting it at once could wait for a timer that nobody advances.
    const listed = home.stores.scenesStore.getSceneList();
    await jest.advanceTimersByTimeAsync(1);
    await listed;
    return openTile({ id: "quiet" }, "scene");
  }

  test("can be run until all of its devices are as it makes them", async () => {
    const tile = await openScene(ALL_OFF);
    expect(tile.says("Tap to run")).toBe(true);
    // Without a delay "Running..." might be gone before it could be seen.
    home.cloud.delay("triggerScene", 1000);
    await tile.press();
    expect(tile.says("Running...")).toBe(true);
    await tile.pass(1000);
    expect(tile.says("Active")).toBe(true);
    expect(home.cloud.setting("Plug A", "powerStateOn")).toBe(0);
    // One plug that differs from its target is enough to end "Active". The tile has 12 seconds to
    // notice.
    home.cloud.change("Plug B", "powerStateOn", 1);
    await tile.pass(12_000);
    expect(tile.says("Tap to run")).toBe(true);
  });

  test("that fails says so and can be run again", async () => {
    const tile = await openScene(ALL_OFF);
    home.cloud.refuse("triggerScene");
    await tile.press();
    expect(home.told()).toHaveLength(1);
    expect(tile.says("Tap to run")).toBe(true);
    takeComplaints();
  });
});
