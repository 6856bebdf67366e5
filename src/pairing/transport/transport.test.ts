/*
 * Runs the pairing transport against a demo cloud on fake timers, from the scan through
 * identifying to setting up, one device or several, and into a hotspot and back. A test unpacks
 * products into the cloud, scans for them and hands what it found to the next call. Faults are
 * queued on the cloud beforehand with `lose`, `refuse` and `delay`. The cloud is made anew before
 * each test, while the chosen Bluetooth library and the `phone` object outlive a test and have to
 * be put back.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { pass } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { DisposerManager } from "@/core/platform";
import { productDocuments } from "@/demo-cloud/household/products";
import { DeviceModelModel } from "@/devices/models/deviceModelDocument";
import { WIFI_PASSWORD } from "../../../public/content-site/wifi.js";
import { executeBulkBlePairing } from "./bulkBlePairing";
import { arriveInHotspot, joinHotspot, leaveHotspot } from "./hotspot";
import { chooseDevices, identifyDevice } from "./identifyDevice";
import { phone } from "./phone";
import { PairingProviderManager } from "./providerManager";
import type { FoundDevice } from "./scanner";
import { setBleLibrary } from "./VornixPairing";

const SCAN_MS = 8_000;
const catalogue = productDocuments.map((document) => DeviceModelModel.parse(document));

let cloud: ReturnType<typeof startDemoCloud>;

/**
 * Moves the clock on while `work` is under way, then hands over its outcome. The empty `catch`
 * keeps a rejection that comes during `pass` from counting as unhandled; the caller still gets it,
 * since the original promise is returned.
 */
async function finish<Result>(work: Promise<Result>, ms = 60_000): Promise<Result> {
  work.catch(() => undefined);
  await pass(ms);
  return work;
}

/**
 * `ms` is only how far the clock is moved; the scan's own timeout stays at `SCAN_MS`. With 12_000
 * the clock runs 4 seconds past the end of an 8-second scan.
 */
const scan = (ms = SCAN_MS) =>
  finish(PairingProviderManager.startBluetoothScan({ timeout: SCAN_MS }).promise, ms);

const access = { accountId: "", ssid: "Home", password: WIFI_PASSWORD };
/**
 * A function rather than a constant, because `cloud` is replaced before each test. `accountId`
 * follows the spread, so the current customer's takes the place of the one in `access`.
 */
const paramsFor = ({ id, name }: FoundDevice) => ({
  ...access,
  accountId: cloud.customer.accountId,
  productId: id,
  uuid: name,
  timeout: 40_000,
});

beforeEach(() => {
  jest.useFakeTimers();
  cloud = startDemoCloud();
  PairingProviderManager.setProvider("kaltrex");
});
afterEach(() => {
  // The test that runs with both libraries may have left the second one chosen.
  setBleLibrary(true);
  jest.useRealTimers();
});

it.each([true, false])("finds what is unpacked and brings it home (first library: %s)", async (isFirst) => {
  setBleLibrary(isFirst);
  // Nothing is unpacked yet: an empty search resolves to an empty list and doesn't reject.
  await expect(scan(12_000)).resolves.toEqual([]);
  cloud.unpack("Smart Plug");
  const [found, ...others] = await scan(12_000);
  if (!found) throw new Error("Nothing was found");
  expect(others).toEqual([]);
  await expect(identifyDevice(found, catalogue)).resolves.toMatchObject({ product_name: "Smart Plug" });

  const { deviceId } = await finish(PairingProviderManager.pairDeviceByBluetooth(paramsFor(found)).promise);
  expect(cloud.customer.devices).toMatchObject([{ deviceId, model: "HP-PLUG-1" }]);
});

it("asks a device that keeps its name to itself, and no other", async () => {
  cloud.unpack("Smart Plug");
  cloud.unpack("Indoor Camera");
  // Both devices answer the scan, but only the camera is left to be asked.
  const chosen = chooseDevices(await scan());
  expect(chosen).toHaveLength(1);
  const [camera] = chosen;
  await expect(finish(identifyDevice(camera, catalogue), 5_000)).resolves.toMatchObject({
    product_name: "Indoor Camera",
    id: camera.id,
  });
});

it("doesn't wait for ever for a device that has fallen silent, and asks it again next time", async () => {
  cloud.unpack("Indoor Camera");
  const [camera] = await scan();
  if (!camera) throw new Error("Nothing was found");
  cloud.lose("connectBluetooth");
  const outcome = jest.fn();
  // Both outcomes go to the same mock, so the expectation below fails for a device as well as for
  // silence: only a rejection with an `Error` fits. `finish` would not do here, as it waits for
  // the promise itself and would hang if that never settled.
  identifyDevice(camera, catalogue).then(outcome, outcome);
  await pass(15_000);
  expect(outcome).toHaveBeenCalledWith(expect.any(Error));
  // The silence used up the one `lose`, so this attempt gets its answer; a remembered failure
  // would make it reject.
  await expect(finish(identifyDevice(camera, catalogue), 5_000)).resolves.toHaveProperty("id", camera.id);
});

it("gives a new search its full time, whatever became of the one before", async () => {
  const first = PairingProviderManager.startBluetoothScan({ timeout: SCAN_MS });
  await pass(4_000);
  // A timer left over from this scan would fire at 8_000 ms. The next scan begins at 4_500 ms, so
  // it would be cut short after 3_500 ms instead of running its full 8 seconds.
  first.cancel();
  await pass(500);
  cloud.unpack("Smart Plug");
  for (let count = 0; count < 7; count += 1) cloud.unpack("Smart Color Bulb");
  // One plug and seven bulbs.
  await expect(scan()).resolves.toHaveLength(8);
});

it("tries a device that doesn't answer three times, and says what failed", async () => {
  cloud.unpack("Smart Plug");
  const [found] = await scan();
  if (!found) throw new Error("Nothing was found");
  // The first attempt gets no answer, the second is refused, and the third succeeds.
  cloud.lose("connectBluetooth");
  cloud.refuse("connectBluetooth");
  await expect(
    finish(PairingProviderManager.pairDeviceByBluetooth(paramsFor(found)).promise),
  ).resolves.toHaveProperty("deviceId");

  cloud.unpack("Smart Plug");
  const [next] = await scan();
  if (!next) throw new Error("Nothing was found");
  // Three refusals use up all the attempts, so the error must name their number.
  for (let attempt = 0; attempt < 3; attempt += 1) cloud.refuse("connectBluetooth");
  await expect(finish(PairingProviderManager.pairDeviceByBluetooth(paramsFor(next)).promise)).rejects.toThrow(
    "after 3 attempts",
  );
  takeComplaints();
});

it("refuses to set up a device where its maker's routine is missing", async () => {
  cloud.unpack("Smart Plug");
  const [found] = await scan();
  if (!found) throw new Error("Nothing was found");
  const { setUpOverBluetooth } = phone;
  // `doGreenPairing` looks the routine up on `phone` at each call, so taking the property away is
  // enough; it is put back below because other tests share the object.
  Object.assign(phone, { setUpOverBluetooth: undefined });
  await expect(
    finish(PairingProviderManager.pairDeviceByBluetooth(paramsFor(found)).promise),
  ).rejects.toThrow("lacks their maker's set-up routine");
  Object.assign(phone, { setUpOverBluetooth });
  takeComplaints();
});

it("sets up several devices one after the other, and leaves out the rest when it is cancelled", async () => {
  for (let count = 0; count < 4; count += 1) cloud.unpack("Smart Color Bulb");
  const devices = (await scan()).map(({ id, name }) => ({ bleId: id, bleName: name }));
  // The faults are met in order: the first device is set up late but succeeds, and the second is
  // refused.
  cloud.delay("setUpDevice", 100);
  cloud.refuse("setUpDevice");
  const steps: string[] = [];
  const cancellers = new DisposerManager();
  // Turns an id into the device's place in the list, counted from 1, so that the steps read the
  // same whatever the ids are.
  const numberOf = (bleId: string) => devices.findIndex((device) => device.bleId === bleId) + 1;
  const results = await finish(
    executeBulkBlePairing(
      devices,
      { ...access, accountId: cloud.customer.accountId },
      {
        onDeviceStart: (id) => {
          steps.push(`start ${numberOf(id)}`);
          // Cancels while the third device is under way: that one is still finished, and the
          // fourth never starts.
          if (numberOf(id) === 3) void cancellers.run();
        },
        onDeviceSuccess: (id) => steps.push(`success ${numberOf(id)}`),
        onDeviceFail: (id) => steps.push(`fail ${numberOf(id)}`),
      },
      cancellers,
    ),
  );
  expect(steps).toEqual(["start 1", "success 1", "start 2", "fail 2", "start 3", "success 3"]);
  // The result has an entry for each of the four devices. The one left out counts as not
  // successful, though no step was reported for it.
  expect(results.map(({ success }) => success)).toEqual([true, false, true, false]);
  takeComplaints();
});

it("goes into a device's hotspot and comes back", async () => {
  cloud.unpack("Air Purifier");
  cloud.changePhone({ allows: ["location"] });
  const hotspot = (prefix: string) => ({ getPrefixes: () => [prefix], isDropped: () => false });
  await expect(finish(joinHotspot(hotspot("Other-")))).rejects.toThrow("Failed to join");
  await finish(joinHotspot(hotspot("Halvo-")));
  // Arrival is recognised although the prefix is in lower case and lacks the dash.
  await expect(finish(arriveInHotspot(hotspot("halvo")), 5_000)).resolves.toBe(true);
  // A hotspot that doesn't match gives `false` here once the wait is over, where `joinHotspot`
  // rejects.
  await expect(finish(arriveInHotspot(hotspot("Other-")), 65_000)).resolves.toBe(false);
  await finish(leaveHotspot(hotspot("Halvo-")), 5_000);
  await expect(phone.getWifiName()).resolves.toBe("Home");
});
