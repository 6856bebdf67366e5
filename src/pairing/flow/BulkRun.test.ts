/*
 * Drives BulkRun against a simulated cloud, with three new bulbs beside the phone and a plug
 * already at home. Before each test the bulbs are unpacked and scanned into `found`; startRun then
 * begins a run on them and collects in `outcome` what it tells its page. The tests make the cloud
 * refuse or lose certain steps, let time go by with pass, and compare statuses and outcome. The
 * last one goes on to save names and rules.
 */
import { pass, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { tellEventListeners } from "@/common/eventListeners";
import { AnalyticsEvent } from "@/core/analytics";
import { demoInternals } from "@/demo-cloud";
import { joinHousehold } from "@/demo-cloud/devices/joining";
import { newDevice } from "@/demo-cloud/household/devices";
import { WIFI_PASSWORD } from "../../../public/content-site/wifi.js";
import { identifyDevice } from "../transport/identifyDevice";
import { PairingProviderManager } from "../transport/providerManager";
import type { FoundDeviceModel } from "../types";
import { BulkRun } from "./BulkRun";
import { PAIR_DEVICE_TIMEOUT } from "./Household";
import { saveBulkDevices } from "./saveBulkDevices";

const BULB = "HL-BULB-C10";

type Home = Awaited<ReturnType<typeof startHome>>;
let home: Home;
let found: FoundDeviceModel[];

beforeEach(async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Old plug" }] });
  const { devicesStore, pairingStore } = home.stores;
  pairingStore.setPairingSession({ startedAt: Date.now(), method: "BT" });
  pairingStore.setWifiCredentials({ ssid: "Home", password: WIFI_PASSWORD });
  void devicesStore.fetchDeviceModels();
  await findNearby(BULB, BULB, BULB);
  home.counted();
});
afterEach(() => home.stop());

/** New devices of these products lie beside the phone. */
async function findNearby(...products: string[]) {
  for (const product of products) home.cloud.unpack(product);
  const scan = PairingProviderManager.startBluetoothScan({ timeout: 8 });
  await pass(9_000);
  // Read only after the wait, since beforeEach doesn't await the fetch of the models.
  const { deviceModelList } = home.stores.devicesStore;
  const models = (await scan.promise).map((device) => identifyDevice(device, deviceModelList));
  // A device that identifyDevice gives nothing for is dropped, and the list of an earlier scan is
  // replaced.
  found = (await Promise.all(models)).flatMap((model) => model ?? []);
}

function startRun() {
  const outcome: string[] = [];
  const run = new BulkRun(home.stores, found);
  const closePage = run.begin({
    onPaired: () => outcome.push("paired"),
    onFailed: (isWifiDoubtful) => outcome.push(isWifiDoubtful ? "check the password" : "failed"),
    canGoOn: () => true,
  });
  return { run, closePage, outcome };
}

const session = () => home.stores.pairingStore.bulkSession;
const statuses = () => session().devices.map(({ status }) => status);

it("brings all devices home, one after the other, and gives them tiles", async () => {
  const { outcome } = startRun();
  await pass(3_500);
  // The devices are told one at a time: after 3.5 seconds the first is done, the second is in hand
  // and the third still waits.
  expect(statuses()).toEqual(["ble_written", "ble_writing", "pending"]);
  await pass(20_000);
  expect(statuses()).toEqual(["cloud_paired", "cloud_paired", "cloud_paired"]);
  // Three devices come home, but onPaired is called once, when the last entry has settled.
  expect(outcome).toEqual(["paired"]);
  expect(home.counted().filter((event) => event === AnalyticsEvent.PAIRING_SUCCESS)).toHaveLength(3);
  const tiled = home.stores.dashboardStore.pendingTiles.map(({ data }) => data.id);
  for (const { vornixDeviceId } of session().devices) expect(tiled).toContain(vornixDeviceId);
});

it("pairs the others when one refuses, and is over at once when all do", async () => {
  home.cloud.refuse("setUpDevice");
  const { outcome } = startRun();
  await pass(20_000);
  expect(statuses()).toEqual(["failed", "cloud_paired", "cloud_paired"]);
  expect(outcome).toEqual(["paired"]);

  // With a refusal for each device no entry gets an id of its own, so the run settles without
  // waiting for the cloud and doesn't blame the password.
  for (const _device of found) home.cloud.refuse("setUpDevice");
  const second = startRun();
  await pass(15_000);
  expect(second.outcome).toEqual(["failed"]);
  expect(takeComplaints().join()).toContain("BLE write failed");
});

it("finds devices whose announcements were lost, each of them once", async () => {
  for (const _device of found) home.cloud.lose("announceDevice");
  const { outcome } = startRun();
  await pass(20_000);
  // The bulbs have joined by now, but the run learns of it only from the device list that it
  // fetches when the time is up.
  expect(outcome).toEqual([]);
  await pass(PAIR_DEVICE_TIMEOUT);
  expect(outcome).toEqual(["paired"]);
  const ids = session().devices.map(({ vornixDeviceId }) => vornixDeviceId);
  // A device matched to two entries would leave fewer than three ids.
  expect(new Set(ids).size).toBe(3);
});

it("never takes the same device for two, and welcomes one that comes after its time", async () => {
  home.cloud.lose("joinNetwork");
  home.cloud.lose("announceDevice");
  const { outcome } = startRun();
  await pass(20_000 + PAIR_DEVICE_TIMEOUT);
  expect(outcome).toEqual(["paired"]);
  // The first bulb never joined. The other two are of the same product and were paired since the
  // start, so guess would take one for it if their own entries didn't hold them already.
  expect(statuses()).toEqual(["failed", "cloud_paired", "cloud_paired"]);

  const [late] = session().devices;
  // The id that the first entry reported makes this its device. A failed entry is still expected,
  // so the announcement turns it into cloud_paired, without a second onPaired.
  const device = newDevice(BULB, undefined, { deviceId: late.externalDeviceId ?? "" });
  joinHousehold(demoInternals.cloud, home.cloud.customer, device);
  await pass(1_000);
  expect(late.status).toBe("cloud_paired");
  expect(home.stores.dashboardStore.pendingTiles.map(({ data }) => data.id)).toContain(device.vornixDeviceId);
  expect(outcome).toEqual(["paired"]);
});

it("doubts the password when devices knew it and none came, and still welcomes them after its page", async () => {
  for (const _device of found) home.cloud.lose("joinNetwork");
  const { closePage, outcome, run } = startRun();
  await pass(20_000 + PAIR_DEVICE_TIMEOUT);
  expect(outcome).toEqual(["check the password"]);

  // The run is complete but hasn't led on, so closing the page doesn't end it.
  closePage();
  const [first] = session().devices;
  const device = newDevice(BULB, undefined, { deviceId: first.externalDeviceId ?? "" });
  joinHousehold(demoInternals.cloud, home.cloud.customer, device, { isAnnounced: false });
  // The join wasn't announced, so it takes goOn to fetch the list and match the failed entry by
  // its id.
  run.goOn();
  await pass(1_000);
  expect(outcome).toEqual(["check the password", "paired"]);
});

it("leaves the rest alone when its page closes", async () => {
  const { closePage, outcome } = startRun();
  await pass(1_000);
  closePage();
  await pass(2 * PAIR_DEVICE_TIMEOUT);
  tellEventListeners(({ onMessage }) => onMessage?.({ event_type: "device_online", device_id: "x" }));
  expect(outcome).toEqual([]);
  // The old plug, and the bulb that was in hand when the page closed.
  expect(home.cloud.customer.devices).toHaveLength(2);
  expect(takeComplaints()).toHaveLength(2);
});

it("names the devices and makes a rule for each that notices motion, once, though the first is refused", async () => {
  await findNearby("HN-MOTION-1");
  startRun();
  await pass(25_000);
  for (const [index, { bleId }] of session().devices.entries())
    session().setDeviceName(bleId, ` New ${index + 1} `);
  // Kept outside save, so that the three attempts share it.
  const ruled = new Set<string>();
  const save = () => {
    const { primaryLocationId } = home.stores.locationStore;
    // Both endings become words at once, so a save that fails while time goes by has its rejection
    // handled before its result is awaited.
    return saveBulkDevices(home.stores, primaryLocationId, ruled).then(
      (isComplete) => (isComplete ? "saved" : "incomplete"),
      () => "failed",
    );
  };
  home.cloud.refuse("addRule");
  home.cloud.refuse("listDevices");
  const first = save();
  await pass(10_000);
  expect(await first).toBe("failed");
  home.cloud.refuse("updateSettings");
  const second = save();
  await pass(10_000);
  expect(await second).toBe("incomplete");
  const third = save();
  await pass(10_000);
  expect(await third).toBe("saved");
  expect(home.cloud.customer.devices.map(({ name }) => name)).toEqual([
    "Old plug",
    "New 1",
    "New 2",
    "New 3",
    "New 4",
  ]);
  // Three saves leave one rule, that of the motion sensor, which is the fourth in the session.
  const { rules } = home.cloud.customer;
  expect(rules.map(({ actions }) => actions?.[0]?.commands)).toEqual([["notify"]]);
  expect(rules[0]?.device_id).toBe(home.cloud.device("New 4").vornixDeviceId);
  takeComplaints();
});
