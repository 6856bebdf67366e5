/*
 * Runs the translators against a simulated household and its cloud, on fake time. A test starts a
 * layer with household or only, gives a command through a translator, lets the layer finish it and
 * then compares the translator's reading with the setting in the cloud. The commands are often
 * left unawaited at first, because they need the fake clock to move before they can settle. The
 * layer is shared by the helpers, so a test that starts a second one stops the first itself.
 */
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { takeComplaints } from "@tests/support/jestSetup";
import { cameraView, videoBridge } from "@tests/support/liveVideo";
import { isCancelledError } from "@/common/deferred";
import { Analytics } from "@/core/analytics";
import { Device } from "../../Device";
import { Lullabies } from "../../enums";
import { registerVideoBridge } from "../../videoBridge";
import { getDeepTileActionTranslator, getTileActionTranslator } from "..";

type Household = Required<NonNullable<Parameters<typeof startDeviceLayer>[0]>>;

/**
 * Replaced by each call of household, and afterEach stops just the latest one.
 */
let layer: ReturnType<typeof startDeviceLayer>;

async function household(...devices: Household["devices"]) {
  layer = startDeviceLayer({ devices });
  await layer.signIn();
}

/**
 * The device is named "It", the name under which inCloud and outlets look.
 */
async function only(product: string, settings?: Record<string, string | number | boolean>): Promise<Device> {
  await household({ product, name: "It", settings });
  return layer.device("It");
}

/**
 * Reads the cloud's side, so an expectation on it shows that a command arrived and was not merely
 * displayed.
 */
const inCloud = (settingId: string) => layer.cloud.setting("It", settingId);
/**
 * Index 0 is the setting without a suffix and index n the one that ends in -n, so switch 2 is the
 * third value in the list.
 */
const outlets = () => ["", "-1", "-2", "-3"].map((outlet) => inCloud(`powerStateOn${outlet}`));

beforeEach(() => {
  // Faked before a test starts its layer, so that timers set from then on wait for the test to
  // move the clock.
  jest.useFakeTimers();
  registerVideoBridge(videoBridge());
});

afterEach(() => {
  layer.stop();
  registerVideoBridge(undefined);
  jest.useRealTimers();
});

describe("tiles", () => {
  const tileOf = (device: Device, index = 0) => {
    const tile = device.fullModel?.tile_config[index];
    return getTileActionTranslator(tile?.type, device, tile?.props);
  };

  test("switch a plug, a lamp and an appliance by the settings of their products", async () => {
    await household(
      { product: "Smart Plug", name: "Plug" },
      { product: "Smart White Bulb", name: "Lamp" },
      { product: "Air Purifier", name: "Purifier" },
    );
    for (const [name, settingId] of [
      ["Plug", "powerStateOn"],
      ["Lamp", "light.stateOn"],
      ["Purifier", "powerStateOn"],
    ]) {
      const tile = tileOf(layer.device(name));
      const done = tile.setActive(true);
      // The tile shows the new state before the cloud has answered; only then is the command
      // finished.
      expect(tile.active).toBe(true);
      await layer.finish(done);
      expect(layer.cloud.setting(name, settingId)).toBe(1);
    }
    const purifier = tileOf(layer.device("Purifier"));
    // The purifier's range comes from its product: 4 is refused before anything is sent, and 3
    // goes through.
    await expect(purifier.setLevel(4)).rejects.toThrow("Invalid level 4");
    await layer.finish(purifier.setLevel(3));
    expect(layer.cloud.setting("Purifier", "measure.fanSpeed")).toBe(3);
  });

  test("switch the outlets of a strip one after the other", async () => {
    const strip = tileOf(await only("Smart Power Strip"));
    const done = strip.setActive(true);
    // Just the first outlet shows as on straight after the call. The others follow in turn, and
    // 1700 ms of fake time is enough for all four.
    expect(strip.activeSwitches).toBe(1);
    await jest.advanceTimersByTimeAsync(1700);
    await done;
    expect(outlets()).toEqual([1, 1, 1, 1]);
  });

  test("say that an offline lamp is off, and that an offline camera keeps its privacy", async () => {
    await household(
      { product: "Smart White Bulb", name: "Lamp", settings: { "light.stateOn": 1, status: "OFFLINE" } },
      { product: "Indoor Camera", name: "Camera", settings: { status: "OFFLINE" } },
    );
    // The lamp is on in its data but reads as off because it is offline. The camera is exempt from
    // that rule, so its state still counts.
    expect(["Lamp", "Camera"].map((name) => tileOf(layer.device(name)).active)).toEqual([false, true]);
  });

  test("sound a siren, and move one garage door of two", async () => {
    await household(
      { product: "Indoor Siren", name: "Siren" },
      { product: "Garage Door Controller", name: "Garage" },
    );
    const siren = tileOf(layer.device("Siren"));
    await layer.finish(siren.setActive(true));
    expect(siren.active).toBe(true);
    await layer.finish(siren.setActive(false));
    expect(siren.active).toBe(false);

    const [left, right] = [0, 1].map((index) => tileOf(layer.device("Garage"), index));
    await layer.finish(right.setActive(true));
    // The two tiles share one device and differ in their doorIndex, so moving one door must leave
    // the other tile off.
    expect([left.active, right.active]).toEqual([false, true]);
    // The door counts as on only while it moves, and after 4 seconds it has stopped.
    await jest.advanceTimersByTimeAsync(4000);
    expect(right.active).toBe(false);
  });

  test("open a garage that tells how far it is, and show a leak", async () => {
    const door = tileOf(await only("Garage Door Opener"));
    // The door is shut, so false is passed and the activating value is sent.
    const done = door.setWorking(door.active);
    expect(door.working).toBe(true);
    await layer.finish(done);
    await jest.advanceTimersByTimeAsync(13_000);
    expect([door.working, door.active]).toEqual([false, true]);
    // Needed before the next call of only, which overwrites layer and would leave this one
    // running.
    layer.stop();

    const leak = tileOf(await only("Water Leak Sensor"));
    // The change comes from the cloud here, as a sensor has no command to give.
    layer.cloud.change("It", "waterLeak.state", "leak");
    expect(leak.active).toBe(true);
  });
});

describe("control pages", () => {
  test("dim and colour a strip: what a finger passes over is never sent, and a refusal goes back", async () => {
    const device = await only("LED Strip Light", { "light.brightness": 30 });
    const strip = getDeepTileActionTranslator("light_strip", device);
    // Neither level is awaited before the next is set, so 45 replaces both. Each then rejects with
    // a cancellation, which the catch turns into true.
    const passed = [10, 20].map((level) => strip.setLevel(level).catch(isCancelledError));
    const rested = strip.setLevel(45);
    await layer.finish(rested);
    expect(await Promise.all(passed)).toEqual([true, true]);
    expect(inCloud("light.brightness")).toBe(45);

    layer.cloud.refuse("updateSettings");
    // The expectation is attached before the layer settles, so the rejection already has a handler
    // when it comes. Until then the strip shows the refused 90.
    const refused = expect(strip.setLevel(90)).rejects.toThrow();
    expect(strip.level).toBe(90);
    await layer.settle();
    await refused;
    // Back to 45, the last level that the cloud took.
    expect(strip.level).toBe(45);
    takeComplaints();

    await layer.finish(strip.setColor("#00ff00"));
    await layer.finish(strip.setTemperature(4600));
    expect([inCloud("light.color"), inCloud("light.colorTemp")]).toEqual(["#00ff00", 4600]);

    await layer.finish(strip.setScene("rainbow"));
    await layer.finish(strip.setSceneLightMode());
    // This strip supports colour, so leaving the scene ends in "colour" and not in white.
    expect([inCloud("light.scene"), inCloud("light.mode")]).toEqual(["none", "colour"]);
    await expect(strip.setLevel(0)).rejects.toThrow("Invalid level 0");
  });

  test("go back behind an effect that was only shown when the chosen one is refused", async () => {
    const device = await only("Segmented LED Strip");
    const strip = getDeepTileActionTranslator("light_strip", device);
    // With localOnly the effect is shown without being sent, so there is no command for the layer
    // to finish.
    await strip.setEffect(3, true);
    expect(strip.effect).toBe(3);
    layer.cloud.refuse("updateSettings");
    const refused = expect(strip.setEffect(5)).rejects.toThrow();
    await layer.settle();
    await refused;
    // 0 and not 3: the previewed effect was not confirmed, so a refusal goes back past it to the
    // state before.
    expect(strip.effect).toBe(0);
    takeComplaints();
  });

  test("switch and time single outlets of a strip", async () => {
    const strip = getDeepTileActionTranslator("power_strip", await only("Smart Power Strip"));
    await layer.finish(strip.setSwitchActive(2, 1));
    // The switches are numbered from 0, so 4 is past the last one. Here that changes nothing,
    // whereas createTimer rejects it as switch 5.
    await strip.setSwitchActive(4, 1);
    expect(outlets()).toEqual([0, 0, 1, 0]);
    await layer.finish(strip.createTimer(60, 2, 4));
    await layer.finish(strip.createTimer(60, 0, 4));
    // Both timers run out: switch 2 was on and goes off, switch 0 was off and goes on.
    await jest.advanceTimersByTimeAsync(60_000);
    expect(outlets()).toEqual([1, 0, 0, 0]);
    await expect(strip.createTimer(60, 4, 4)).rejects.toThrow("No switch 5");
  });

  test("feed pets, once at a time", async () => {
    const feeder = getDeepTileActionTranslator("pet_feeder", await only("Pet Feeder"));
    await layer.finish(feeder.updateDispenseQuantity(2.75));
    // 2.75 cups are 2 * 4 + 3 = 11 quarters.
    expect(inCloud("petFeeder.foodQuantity")).toBe(11);
    await layer.finish(feeder.startDispensing());
    expect(feeder.dispenseState).toBe("Feeding");
    // The first portion is still being given, so the guard on dispenseState refuses the second.
    await expect(feeder.startDispensing()).rejects.toThrow("The device is feeding");
  });

  test("play a lullaby, and turn a fountain's mode", async () => {
    const monitor = getDeepTileActionTranslator("babymonitor_camera", await only("Video Baby Monitor"));
    await layer.finish(monitor.music.playMusic(Lullabies.TWINKLE_TWINKLE));
    // The cloud holds the number of the lullaby, 3, next to the switch.
    expect([inCloud("music.lullabySwitch"), inCloud("music.lullabySelection")]).toEqual([true, 3]);
    expect(monitor.music.isMusicPlaying).toBe(true);
    layer.stop();

    const fountain = getDeepTileActionTranslator("pet_fountain", await only("Pet Fountain"));
    await layer.finish(fountain.toggleMode());
    expect(inCloud("petFountain.mode")).toBe("smart");
  });

  test("wake a battery doorbell before each command, but not to read it", async () => {
    const device = await only("Video Doorbell");
    const video = videoBridge();
    registerVideoBridge(video);
    const view = cameraView();
    // Notes whether the device was awake at the moment of the snapshot, which proves that waking
    // came first and not just that it happened.
    view.takeSnapshot.mockImplementation(async () => ({ wasAwake: device.isDeviceActive }));
    device.setCameraViewRef({ current: view });
    device.setDeviceActive(false);

    const doorbell = getDeepTileActionTranslator("doorbell", device);
    expect([doorbell.active, doorbell.doNotDisturb, doorbell.tracking]).toEqual([false, false, false]);
    // The three reads above must leave a sleeping doorbell asleep.
    expect(video.wakeDevice).not.toHaveBeenCalled();
    await doorbell.capture();
    await expect(view.takeSnapshot.mock.results[0].value).resolves.toEqual({ wasAwake: true });
    const logEvent = jest.spyOn(Analytics, "logEvent").mockImplementation();
    await layer.finish(doorbell.setDoNotDisturb(true));
    expect(logEvent).toHaveBeenCalledWith("Tap-ChimeDoNotDisturbOn", expect.anything());
    logEvent.mockRestore();
    expect(inCloud("doNotDisturbState")).toBe(true);
    // One call for two commands: capture woke the doorbell, and it was still awake for the
    // do-not-disturb change.
    expect(video.wakeDevice).toHaveBeenCalledTimes(1);

    // One that stays asleep gets its command all the same.
    device.setDeviceActive(false);
    video.wakeDevice.mockRejectedValueOnce(new Error("No answer"));
    await layer.finish(doorbell.setActive(true));
    expect(inCloud("privacyMode")).toBe(true);
    // The second call is the one that failed, and the privacy mode reached the cloud in spite of
    // it.
    expect(video.wakeDevice).toHaveBeenCalledTimes(2);
  });

  test("a device without a known product refuses every command", async () => {
    const { data } = await only("Smart White Bulb");
    // Built from the data alone and outside the layer, so no product is attached and the config
    // names no settings.
    const lamp = getDeepTileActionTranslator("light", new Device(data));
    // Reading does not throw without a product: the states are false and the level falls back to
    // 1.
    expect([lamp.active, lamp.activeSecondary, lamp.level]).toEqual([false, false, 1]);
    await expect(lamp.setActive(true)).rejects.toThrow("No setActive action defined");
    await expect(lamp.setLevel(40)).rejects.toThrow("No setLevel action defined");
    await expect(lamp.setColor("#ffffff")).rejects.toThrow("No color_setting_id defined");
  });
});
