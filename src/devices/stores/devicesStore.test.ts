import { household, startDeviceLayer } from "@tests/support/deviceLayer";
import { takeComplaints } from "@tests/support/jestSetup";
import { types } from "mobx-state-tree";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { demoInternals } from "@/demo-cloud";
import { getDevicesStore, getLocationStore } from "./rootAccessors";

let layer: ReturnType<typeof startDeviceLayer>;

async function signIn(...rows: Parameters<typeof household>[0]) {
  layer = startDeviceLayer(household(rows));
  await layer.signIn();
  return layer.devicesStore;
}

const names = () => layer.devicesStore.devices.map(({ name }) => name);

beforeEach(() => {
  jest.useFakeTimers();
});

afterEach(() => {
  layer.stop();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test("devices keep their identity from one list to the next", async () => {
  const store = await signIn(["HL-BULB-C10", "Lamp"], ["HP-PLUG-1", "Plug"]);
  const lamp = layer.device("Lamp");
  const { devices } = demoInternals.cloud.customer;
  devices.splice(1, 1);
  devices[0].name = "Desk lamp";
  await Promise.all([store.fetchDeviceList(), layer.settle()]);
  expect(store.devices).toHaveLength(1);
  expect(store.getDevice(lamp.id)).toBe(lamp);
  expect(store.getDeviceById(lamp.externalDeviceId)).toBe(lamp);
  expect(lamp.name).toBe("Desk lamp");
});

test("a record that can't be read takes no other device with it", async () => {
  await signIn(["HL-BULB-C10", "Odd", { "light.mode": "disco" }], ["HP-PLUG-1", "Plug"]);
  expect(names()).toEqual(["Plug"]);
  expect(takeComplaints().join()).toContain("Error in adding device to device list");
});

test("a device without a name is called as its product is", async () => {
  const store = await signIn(["HP-PLUG-1", ""]);
  await Promise.all([store.fetchDeviceList(), layer.settle()]);
  expect(names()).toEqual([
    store.deviceModelList.find(({ model }) => model.includes("HP-PLUG-1"))?.defaultName,
  ]);
});

describe("removing a device", () => {
  test("hides it at once and drops it when the cloud has", async () => {
    const store = await signIn(["HL-BULB-C10", "Lamp"], ["HP-PLUG-1", "Plug"]);
    const { id, name } = layer.device("Lamp");
    store.setRemovingDevice(id, name);
    expect(store.getDeviceList()).toEqual([layer.device("Plug")]);
    await Promise.all([store.removeDevice(id), layer.settle()]);
    expect(names()).toEqual(["Plug"]);
    expect(store).toMatchObject({
      removingDeviceId: null,
      removingDeviceName: null,
      removeDeviceFailed: false,
    });
  });

  test("shows it again when the cloud refuses, with its name for the message", async () => {
    const store = await signIn(["HL-BULB-C10", "Lamp"]);
    const { id, name } = layer.device("Lamp");
    layer.controls.refuse("removeDevice");
    store.setRemovingDevice(id, name);
    await Promise.all([store.removeDevice(id), layer.settle()]);
    expect(store.getDeviceList()).toHaveLength(1);
    expect(store).toMatchObject({ removingDeviceName: "Lamp", removeDeviceFailed: true });
    takeComplaints();
  });
});

test("fetches a product's settings once for all who ask, and not as fast as a redrawing page can ask", async () => {
  const store = await signIn(["HL-BULB-C10", "Lamp"]);
  const ask = jest.spyOn(VornixSdk, "getDeviceSettingsForBrandModelVersion");
  for (const model of ["HL-BULB-C10", "HL-BULB-C10", "NO-SUCH"]) store.getDeviceSettingsSchemaForModel(model);
  await layer.settle();
  expect(store.getDeviceSettingsSchemaForModel("HL-BULB-C10")?.settings.length).toBeGreaterThan(0);
  expect(store.getDeviceSettingsSchemaForModel("NO-SUCH")).toBeNull();
  expect(ask).toHaveBeenCalledTimes(2);
  await jest.advanceTimersByTimeAsync(5000);
  store.getDeviceSettingsSchemaForModel("NO-SUCH");
  await layer.settle();
  expect(ask).toHaveBeenCalledTimes(3);
  takeComplaints();
});

test("a battery that a device once told of is remembered over sign-outs", async () => {
  const customer = household([["HP-PLUG-1", "Plug"]]);
  layer = startDeviceLayer(customer);
  await layer.signIn();
  expect(layer.device("Plug").isBatterySupported).toBe(false);
  layer.controls.change("Plug", "batteryLevel", 80);
  layer.signOut();
  await layer.signIn();
  expect(layer.device("Plug").isBatterySupported).toBe(true);
  expect(layer.dashboardStore.keepAwakeDeviceIds).toContain(layer.device("Plug").id);
});

test("says which neighbour a state tree lacks", () => {
  const lonely = types.model({}).create();
  expect(() => getDevicesStore(lonely)).toThrow("Devices store does not exist");
  expect(() => getLocationStore(lonely)).toThrow("Location store does not exist");
});
