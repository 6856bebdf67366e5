/*
 * Checks that a countdown ends as promised whether the cloud or this phone sees to it, and that a
 * switch by hand overrules it. Each test signs in to a demo cloud through `startDeviceLayer`, lets
 * faked time pass and compares the cloud's settings with the device's. `countdown` puts a timer
 * into the cloud that nobody there carries out, so the phone must; `createTimer` starts one that
 * the cloud ends itself. The spy on `updateSettings` shows whether the phone has sent anything.
 */
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { takeComplaints } from "@tests/support/jestSetup";
import { Alert } from "react-native";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import type { Json } from "@/demo-cloud/state";

let layer: ReturnType<typeof startDeviceLayer>;
let updateSettings: jest.SpiedFunction<typeof VornixSdk.updateSettings>;

async function home(product: string, settings?: Record<string, Json>) {
  layer = startDeviceLayer({ devices: [{ product, name: "It", settings }] });
  await layer.signIn();
  return layer.device("It");
}

/**
 * Reads what the cloud holds, which can differ from what the device shows.
 */
const inCloud = (settingId: string) => layer.cloud.setting("It", settingId);
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** One that the cloud lists and doesn't carry out. */
const countdown = (seconds: number) => ({
  timers: [{ id: "timer", duration: seconds, createdAt: new Date().toISOString() }],
});

beforeEach(() => {
  jest.useFakeTimers();
  // The spy lets calls through, so the demo cloud still gets them.
  updateSettings = jest.spyOn(VornixSdk, "updateSettings");
});

afterEach(() => {
  layer.stop();
  updateSettings.mockRestore();
  jest.useRealTimers();
});

describe("the end of a countdown", () => {
  it.each<{ product: string; settings?: Record<string, Json>; settingId: string; end: Json }>([
    { product: "Smart Plug", settingId: "powerStateOn", end: 1 },
    { product: "Smart Color Bulb", settings: { "light.stateOn": 1 }, settingId: "light.stateOn", end: 0 },
    {
      product: "Garage Door Opener",
      settings: { "garage.state": "open" },
      settingId: "garage.opener",
      end: "closing",
    },
    { product: "Garage Door Opener", settingId: "garage.opener", end: "idle" },
    // It counts by itself.
    { product: "Aroma Diffuser", settingId: "powerStateOn", end: 0 },
  ])(
    "takes $settingId of a $product to $end without any tile",
    async ({ product, settings, settingId, end }) => {
      const device = await home(product, { ...settings, ...countdown(60) });
      // The end has to show on the device before it is sent. The 5 s that follow outlast the 4 s
      // of `GRACE_MS`, after which the phone sends it.
      await pass(59_000);
      expect(device.getSetting(settingId)).toBe(end);
      await pass(5000);
      expect([inCloud(settingId), device.runningTimers]).toEqual([end, []]);
    },
  );

  it("is left to the cloud when that sees to it", async () => {
    const device = await home("Smart Plug");
    await layer.finish(device.createTimer(60, 1, "powerStateOn"));
    // Longer than the 60 s and the 4 s of grace together, so a request of the phone's would have
    // been seen by now.
    await pass(70_000);
    expect([inCloud("powerStateOn"), device.data.powerStateOn, device.timers]).toEqual([1, 1, []]);
    expect(updateSettings).not.toHaveBeenCalled();
  });

  it("switches single outlets of a strip", async () => {
    // Only the start time is borrowed, so that both outlets count from the same moment.
    const { createdAt } = countdown(0).timers[0];
    const timers = [60, 120].map((duration, index) => ({ id: `timer_${index + 1}`, duration, createdAt }));
    const strip = await home("Smart Power Strip", { timers });
    // Past 60 + 4 s, so the first outlet has switched while the second, `timer_2` with the setting
    // `powerStateOn-1`, still has time left.
    await pass(65_000);
    expect([inCloud("powerStateOn"), inCloud("powerStateOn-1"), strip.runningTimers.length]).toEqual([
      1, 0, 1,
    ]);
    await pass(60_000);
    expect(inCloud("powerStateOn-1")).toBe(1);
  });

  it("doesn't come while the device is offline", async () => {
    await home("Smart Plug", countdown(60));
    // The countdown still runs out, but its end is dropped for a device that is offline.
    layer.cloud.change("It", "status", "OFFLINE");
    await pass(70_000);
    expect(updateSettings).not.toHaveBeenCalled();
  });

  it("is nothing to make up for hours later, when the phone has slept", async () => {
    await home("Smart Plug", countdown(60));
    // Moves the clock without firing any timers, as a sleeping phone would find it on waking.
    jest.setSystemTime(Date.now() + 3 * 3_600_000);
    await pass(70_000);
    expect(updateSettings).not.toHaveBeenCalled();
  });

  it("is told of when the door refuses to close", async () => {
    const alert = jest.spyOn(Alert, "alert").mockImplementation();
    const door = await home("Garage Door Opener", { "garage.state": "open", ...countdown(60) });
    // Refused only after the sign-in, so it is the phone's own attempt to close the door that
    // fails. The door then goes back to "idle", with one alert.
    layer.cloud.refuse("updateSettings");
    await pass(70_000);
    expect([alert.mock.calls.length, door.data.garage.opener]).toEqual([1, "idle"]);
    alert.mockRestore();
    takeComplaints();
  });
});

describe("a switch by hand", () => {
  it("ends the countdown, and leaves it alone when it is refused", async () => {
    const plug = await home("Smart Plug");
    await layer.finish(plug.createTimer(600, 1, "powerStateOn"));
    layer.cloud.refuse("updateSettings");
    // Not awaited yet, because the next line looks at the time in between: the countdown is out of
    // sight while the request is open and comes back on refusal.
    const refused = plug.updateSetting("powerStateOn", 1).catch(() => "refused");
    expect(plug.runningTimers).toHaveLength(0);
    await layer.finish(refused);
    expect(plug.runningTimers).toHaveLength(1);
    takeComplaints();
    await layer.finish(plug.updateSetting("powerStateOn", 1));
    // Once accepted, the switch removes the countdown from the cloud's list too.
    expect([plug.runningTimers, layer.cloud.device("It").timers]).toEqual([[], []]);
  });

  it("does the same to the countdown of a group", async () => {
    layer = startDeviceLayer({
      devices: ["One", "Two"].map((name) => ({ product: "Smart Plug", name })),
      groups: [{ name: "Both", type: "plug_group", members: ["One", "Two"] }],
    });
    await layer.signIn();
    const [group] = layer.groupsStore.groups;
    await layer.finish(group.createTimer(600, false, "powerStateOn"));
    layer.cloud.refuse("updateDeviceGroupSetting");
    // No `catch` is needed, as a group's refused change resolves.
    await layer.finish(group.updateGroupSetting("powerStateOn", 1));
    expect([group, layer.device("One")].map(({ runningTimers }) => runningTimers.length)).toEqual([1, 1]);
    takeComplaints();
    await pass(600_000);
    expect([layer.cloud.setting("One", "powerStateOn"), group.runningTimers]).toEqual([1, []]);
    // The members leave the end to their group, so no device sends a request of its own.
    expect(updateSettings).not.toHaveBeenCalled();
  });
});
