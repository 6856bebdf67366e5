/*
 * Runs pairing by Bluetooth, hotspot and code from start to end in a simulated home, whose cloud
 * can be told to refuse or lose a request. `begin` opens the session and a wait that writes to
 * `outcome`: the device's name when it is paired, the reason when it fails. The tests let time
 * pass, then compare `outcome` or the network that the phone is in. Every test has to call
 * `begin`, because the clean-up ends the wait that it started. The clean-up also searches the log
 * for the Wi-Fi password.
 */
import { pass, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { FileLogger } from "@/common/fileLogger";
import { AnalyticsEvent } from "@/core/analytics";
import { WIFI_PASSWORD } from "../../../public/content-site/wifi.js";
import { arriveInHotspot, joinHotspot } from "../transport/hotspot";
import { phone } from "../transport/phone";
import { PairingProviderManager } from "../transport/providerManager";
import type { PairingMethod } from "../vocabulary";
import { getHomeAccess } from "./homeAccess";
import { PairedDeviceWait } from "./PairedDeviceWait";
import { setUpInHotspot } from "./setUpInHotspot";
import { setUpOverBluetooth } from "./setUpOverBluetooth";

// Only phones keep a log.
jest.mock("@/platform/deviceInfo", () => ({
  ...jest.requireActual<object>("@/platform/deviceInfo"),
  isEmulator: async () => false,
}));

let home: Awaited<ReturnType<typeof startHome>>;
let outcome: string[];
let wait: PairedDeviceWait;
let endWait: () => void;
let log: jest.SpyInstance;

beforeEach(async () => {
  // Catches the lines meant for the log file without writing them, so that they can be searched
  // after the test.
  log = jest.spyOn(FileLogger.prototype, "append").mockImplementation();
  home = await startHome({ devices: [] });
  home.cloud.changePhone({ allows: ["location", "bluetooth"] });
  PairingProviderManager.setProvider("kaltrex");
  home.counted();
});
afterEach(() => {
  endWait();
  // Joined before the spy is restored, since restoring also forgets the recorded calls.
  const lines = log.mock.calls.join();
  home.stop();
  log.mockRestore();
  // Proves that lines were caught at all; an empty log would pass the next check without showing
  // anything.
  expect(lines).toContain("PairingProviderManager");
  expect(lines).not.toContain(WIFI_PASSWORD);
});

function begin(product: string, category: string, method: PairingMethod) {
  const { pairingStore } = home.stores;
  home.cloud.unpack(product);
  pairingStore.setPairingSession({
    startedAt: Date.now(),
    type: "category",
    pendingCategory: category,
    deviceTypes: [category],
    method,
  });
  pairingStore.setWifiCredentials({ ssid: "Home", password: WIFI_PASSWORD });
  outcome = [];
  wait = new PairedDeviceWait(home.stores);
  endWait = wait.begin({
    onPaired: ({ name }) => outcome.push(name),
    onFailed: (reason) => outcome.push(reason),
    canGoOn: () => true,
  });
}

/**
 * Joins the hotspot and then arrives in it. The promise is awaited only after time has been moved
 * on, because the steps inside it may need that time to finish.
 */
async function enterHotspot() {
  const { pairingStore } = home.stores;
  const hotspot = { getPrefixes: () => pairingStore.getSessionPrefixes(), isDropped: () => false };
  const entered = joinHotspot(hotspot).then(() => arriveInHotspot(hotspot));
  await pass(10_000);
  await expect(entered).resolves.toBe(true);
}

it("pairs a device over Bluetooth", async () => {
  begin("Smart Plug", "plug", "BT");
  const { promise } = PairingProviderManager.startBluetoothScan({ timeout: 8_000 });
  // One second more than the scan's timeout of 8 s, so the scan has ended when its result is read.
  await pass(9_000);
  const [found] = await promise;
  if (!found) throw new Error("Nothing was found");
  setUpOverBluetooth(home.stores, found, wait);
  await pass(15_000);
  expect(outcome).toEqual(["Smart plug"]);
  expect(home.counted()).toContain(AnalyticsEvent.PAIRING_CONNECTION_SUCCESS);
});

it("pairs a device in its hotspot, tries again where that fails, and comes back from there", async () => {
  begin("Air Purifier", "air_purifier", "AP");
  await enterHotspot();
  // Two refusals stay below the five retries of the hotspot exchange, so a later try gets through.
  for (let count = 0; count < 2; count += 1) home.cloud.refuse("pairBySoftAP");
  setUpInHotspot(home.stores, wait);
  // Nobody hears the cloud in a hotspot, and here the live channel stays closed afterwards.
  await pass(80_000);
  expect(outcome).toEqual(["Air purifier"]);
  await expect(phone.getWifiName()).resolves.toBe("Home");
});

// Six refusals use up the retries, with pauses of only 1.5 s between them, so the failure comes
// before the limit of 40 s. A single lost request is enough for the other row, as nothing answers
// until that limit is reached.
it.each([
  ["refuses", 6, "softap_execution_fail"],
  ["doesn't answer", 1, "timeout"],
] as const)("is back in its own network when the device %s", async (failure, times, reason) => {
  begin("Air Purifier", "air_purifier", "AP");
  await enterHotspot();
  for (let count = 0; count < times; count += 1)
    if (failure === "refuses") home.cloud.refuse("pairBySoftAP");
    else home.cloud.lose("pairBySoftAP");
  setUpInHotspot(home.stores, wait);
  // Longer than the limit of 40 s, so that the row without an answer has failed too.
  await pass(45_000);
  expect(outcome).toEqual([reason]);
  await expect(phone.getWifiName()).resolves.toBe("Home");
  takeComplaints();
});

it("takes whoever gives up in a hotspot back to his own network", async () => {
  begin("Air Purifier", "air_purifier", "AP");
  await enterHotspot();
  // The exchange with the device was never started, so it can't be what brings the phone back
  // here.
  home.stores.pairingStore.exitPairing();
  await pass(5_000);
  await expect(phone.getWifiName()).resolves.toBe("Home");
});

it("pairs a camera that reads the code, while it is shown", async () => {
  begin("Indoor Camera", "camera", "QR_SCAN");
  const code = PairingProviderManager.pairDeviceByQRSCan(getHomeAccess(home.stores)).onQRCode;
  await pass(1_000);
  // The first showing lasts half a second, too short for the camera, and nothing is paired in the
  // 20 s after it. The same code is then shown again and stays, and now the camera reads it.
  const hide = phone.showCode(await code);
  await pass(500);
  hide();
  await pass(20_000);
  expect(outcome).toEqual([]);
  phone.showCode(await code);
  await pass(20_000);
  expect(outcome).toEqual(["Indoor camera"]);
});
