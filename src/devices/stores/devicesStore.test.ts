/*
 * Runs the devices store against a simulated cloud under a fake clock. A test signs in with a
 * household, changes what the cloud holds or makes it refuse or lag, lets the store's promises
 * finish through the layer, and compares what the store then shows. The variable layer is shared
 * by the helpers and the tests: each test starts its own, and it is stopped afterwards. Tests that
 * provoke logged errors collect them with takeComplaints.
 */
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { takeComplaints } from "@tests/support/jestSetup";
import { types } from "mobx-state-tree";
import { LocalStorage } from "@/common/localStorage";
import { pause } from "@/common/pause";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";

let layer: ReturnType<typeof startDeviceLayer>;

type Household = NonNullable<Parameters<typeof startDeviceLayer>[0]>;

/**
 * Assigns the shared layer before it returns, and names() and layer.device() depend on that.
 * Called without arguments it signs in to a household with an empty device list.
 */
async function signIn(...devices: NonNullable<Household["devices"]>) {
  layer = startDeviceLayer({ devices });
  await layer.signIn();
  return layer.devicesStore;
}

const names = () => layer.devicesStore.devices.map(({ name }) => name);

beforeEach(() => {
  // The clock is faked before a layer starts, so that delays and pauses pass only when a test
  // advances it.
  jest.useFakeTimers();
});

afterEach(() => {
  // The layer stops while the clock is still the fake one that it was started under.
  layer.stop();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test("devices keep their identity from one list to the next", async () => {
  const store = await signIn(
    { product: "HL-BULB-C10", name: "Lamp" },
    { product: "HP-PLUG-1", name: "Plug" },
  );
  const lamp = layer.device("Lamp");
  const { devices } = layer.cloud.customer;
  // Edits the cloud's own household: the plug at index 1 goes and the lamp at index 0 is renamed.
  // The next list therefore has one record, with an id that the store already knows.
  devices.splice(1, 1);
  devices[0].name = "Desk lamp";
  await layer.finish(store.fetchDeviceList());
  expect(store.devices).toHaveLength(1);
  // toBe compares references, so a new Device with equal data would fail. Screens and groups that
  // hold a Device rely on it being updated in place.
  expect(store.getDevice(lamp.id)).toBe(lamp);
  expect(store.getDeviceById(lamp.externalDeviceId)).toBe(lamp);
  expect(lamp.name).toBe("Desk lamp");
});

test("a record that can't be read takes no other device with it", async () => {
  // The unknown light mode makes the parsing of this one record throw; the plug after it has to
  // come through.
  await signIn(
    { product: "HL-BULB-C10", name: "Odd", settings: { "light.mode": "disco" } },
    { product: "HP-PLUG-1", name: "Plug" },
  );
  expect(names()).toEqual(["Plug"]);
  expect(takeComplaints().join()).toContain("Error in adding device to device list");
});

test("a device without a name is called as its product is, also when that is known later", async () => {
  layer = startDeviceLayer({ devices: [{ product: "HP-PLUG-1", name: "" }] });
  // The models come 1000 ms late, so the list is first read without them and the plug gets the
  // general fallback name. Their arrival makes the store request the list again, and 2000 ms leave
  // room for both.
  layer.cloud.delay("getDeviceModelsByBrand", 1000);
  await layer.signIn();
  await jest.advanceTimersByTimeAsync(2000);
  const store = layer.devicesStore;
  expect(names()).toEqual([
    store.deviceModelList.find(({ model }) => model.includes("HP-PLUG-1"))?.defaultName,
  ]);
});

describe("removing a device", () => {
  test("hides it at once and drops it when the cloud has", async () => {
    const store = await signIn(
      { product: "HL-BULB-C10", name: "Lamp" },
      { product: "HP-PLUG-1", name: "Plug" },
    );
    const { id, name } = layer.device("Lamp");
    // Nothing has been asked of the cloud yet. The lamp is hidden by the filter in getDeviceList,
    // while its record and its Device are still in the store.
    store.setRemovingDevice(id, name);
    expect(store.getDeviceList()?.map((device) => device.name)).toEqual(["Plug"]);
    await layer.finish(store.removeDevice(id));
    expect(names()).toEqual(["Plug"]);
    expect(store).toMatchObject({
      removingDeviceId: null,
      removingDeviceName: null,
      removeDeviceFailed: false,
    });
  });

  test("drops what the cloud has removed along with it", async () => {
    const store = await signIn();
    // Brings four cameras with it, as the next list shows. Removing the recorder drops just its
    // own record on the phone; the cameras go with the list that removeDevice requests afterwards,
    // for which the 1000 ms are there.
    const recorder = layer.cloud.addDevice("Wired Video Recorder", "Recorder");
    await layer.finish(store.fetchDeviceList());
    expect(names()).toEqual(["Camera 1", "Camera 2", "Camera 3", "Camera 4", "Recorder"]);
    await layer.finish(store.removeDevice(recorder));
    await jest.advanceTimersByTimeAsync(1000);
    expect(names()).toEqual([]);
  });

  test("keeps it away when a list comes that was written before", async () => {
    const store = await signIn({ product: "HP-PLUG-1", name: "Plug" });
    // Takes an answer that still has the plug and hands it out once more, 1000 ms late. The
    // removal happens in between, so storing that answer as it is would bring the plug back.
    const written = await layer.finish(VornixSdk.listDevices());
    jest.spyOn(VornixSdk, "listDevices").mockReturnValueOnce(pause(1000).then(() => written));
    const list = store.fetchDeviceList();
    await layer.finish(store.removeDevice(layer.device("Plug").id));
    await jest.advanceTimersByTimeAsync(1000);
    await list;
    expect(names()).toEqual([]);
  });

  test("shows it again when the cloud refuses, with its name for the message", async () => {
    const store = await signIn({ product: "HL-BULB-C10", name: "Lamp" });
    const { id, name } = layer.device("Lamp");
    layer.cloud.refuse("removeDevice");
    store.setRemovingDevice(id, name);
    await layer.finish(store.removeDevice(id));
    // The failed removal resets removingDeviceId, which ends the filtering, but leaves the name
    // for the message.
    expect(store.getDeviceList()).toHaveLength(1);
    expect(store).toMatchObject({ removingDeviceName: "Lamp", removeDeviceFailed: true });
    takeComplaints();
  });
});

test("fetches a product's settings once for all who ask, and not as fast as a redrawing page can ask", async () => {
  const store = await signIn({ product: "HL-BULB-C10", name: "Lamp" });
  const ask = jest.spyOn(VornixSdk, "getDeviceSettingsForBrandModelVersion");
  // Three questions about two models make two calls, because the second one about the bulb joins
  // the first. The reads after settling add none, not even for the model that has no answer.
  for (const model of ["HL-BULB-C10", "HL-BULB-C10", "NO-SUCH"]) store.getDeviceSettingsSchemaForModel(model);
  await layer.settle();
  expect(store.getDeviceSettingsSchemaForModel("HL-BULB-C10")?.settings.length).toBeGreaterThan(0);
  expect(store.getDeviceSettingsSchemaForModel("NO-SUCH")).toBeNull();
  expect(ask).toHaveBeenCalledTimes(2);
  // Once 5000 ms have passed, a model that is still unknown may be asked for again, which makes
  // the third call.
  await jest.advanceTimersByTimeAsync(5000);
  store.getDeviceSettingsSchemaForModel("NO-SUCH");
  await layer.settle();
  expect(ask).toHaveBeenCalledTimes(3);
  takeComplaints();
});

test("a battery that a device once told of is remembered over sign-outs", async () => {
  await signIn({ product: "HP-PLUG-1", name: "Plug" });
  expect(layer.device("Plug").isBatterySupported).toBe(false);
  // The plug's record came without a battery, so the live report of 80 is what confirms one.
  // clearStore leaves the confirmed ids alone, both in memory and in storage.
  layer.cloud.change("Plug", "batteryLevel", 80);
  layer.signOut();
  await layer.signIn();
  expect(layer.device("Plug").isBatterySupported).toBe(true);
  expect(layer.dashboardStore.keepAwakeDeviceIds).toContain(layer.device("Plug").id);
});

test("the next user's products count as missing until they are there", async () => {
  const store = await signIn({ product: "HP-PLUG-1", name: "Plug" });
  expect(store.hasLoadedModels).toBe(true);
  layer.signOut();
  // Refused only after the first sign-in, so the flag was true once and has to be reset by the
  // sign-out rather than by a successful fetch.
  layer.cloud.refuse("getDeviceModelsByBrand");
  await layer.signIn();
  expect(store.hasLoadedModels).toBe(false);
  takeComplaints();
});

test("the list of the household leaves the phone with its user", async () => {
  await signIn({ product: "HP-PLUG-1", name: "Plug" });
  const stored = () => LocalStorage.get("_deviceList");
  expect(await stored()).toMatchObject([{ name: "Plug" }]);
  layer.signOut();
  // The household's list must be gone from storage itself, not just from the store's memory.
  expect(await stored()).toBeUndefined();
});

test("says which neighbour a state tree lacks", () => {
  // An empty model has no neighbours, and the error has to name the one that was asked for.
  const lonely = types.model({}).create();
  expect(() => sibling("devicesStore")(lonely)).toThrow("Devices store does not exist");
  expect(() => sibling("locationStore")(lonely)).toThrow("Location store does not exist");
});
