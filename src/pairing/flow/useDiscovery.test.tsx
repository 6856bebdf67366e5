/*
 * Opens a page with the discovery hook in a simulated home that has one old plug and a new one
 * just unpacked, and checks whether the new one is offered. The tests let time pass for the search
 * and read `isOffered`; where it matters whether a search ran at all, they watch the phone's
 * `startScan` instead.
 */
import { openPage, pass, startHome } from "@tests/support/devicePage";
import { SecureStorage } from "@/core/secureStorage";
import { phone } from "../transport/phone";
import { useDiscovery } from "./useDiscovery";

const PLUG = "HP-PLUG-1";

type Home = Awaited<ReturnType<typeof startHome>>;
let home: Home;
let minute = 0;

beforeEach(async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Old plug" }] });
  // Stored beforehand, so that the first test can find the network in the pairing store without
  // anyone typing it.
  await SecureStorage.setWithContext("pairing-wifi", "wifi-creds", { ssid: "Home", password: "secret-1" });
  home.cloud.changePhone({ allows: ["bluetooth", "location"] });
  home.cloud.unpack(PLUG);
  // Those of the test before would count as searches of the same phone.
  minute += 1;
  // The shift grows by a minute with each test, so even tests that start at the same clock time
  // end up apart.
  jest.setSystemTime(Date.now() + minute * 60_000);
});
afterEach(async () => {
  await SecureStorage.removeWithContext("pairing-wifi", "wifi-creds");
  home.stop();
});

it("offers what lies nearby, and knows the way on", async () => {
  const page = await openPage(useDiscovery);
  await pass(9_000);
  expect(page.current.isOffered).toBe(true);
  await page.do(({ show }) => show());
  await pass(1_000);
  expect(page.current.isOffered).toBe(false);
  const { pairingSession, wifiInfo } = home.stores.pairingStore;
  expect(pairingSession).toMatchObject({ method: "BT", pendingCategory: "plug", pairAttempt: 1 });
  expect(wifiInfo?.ssid).toBe("Home");
  expect(page.route).toMatchObject({ name: "devicesFound", params: { deviceModels: [{ type: "plug" }] } });
  page.close();
});

it.each([
  ["Bluetooth is off", { isBluetoothOn: false }],
  ["the location is the user's secret", { allows: ["bluetooth"] }],
  ["Bluetooth isn't allowed", { allows: ["location"] }],
] as const)("doesn't search when %s", async (_reason, change) => {
  // Changed before the page opens, so that the hook meets this state from its start.
  home.cloud.changePhone(change);
  const scan = jest.spyOn(phone.bluetoothLe, "startScan");
  const page = await openPage(useDiscovery);
  await pass(9_000);
  // `isOffered` would also be false after a search that found nothing; only this shows that none
  // was started.
  expect(scan).not.toHaveBeenCalled();
  expect(page.current.isOffered).toBe(false);
  scan.mockRestore();
  page.close();
});

it("gives way when its page closes, so that another search finds the device", async () => {
  const first = await openPage(useDiscovery);
  // Closed after one second, while the search is still under way; the second page needs the full
  // time to find the plug itself.
  await pass(1_000);
  first.close();
  const second = await openPage(useDiscovery);
  await pass(9_000);
  expect(second.current.isOffered).toBe(true);
  await second.do(({ dismiss }) => dismiss());
  expect(second.current.isOffered).toBe(false);
  second.close();
});

it("leaves enough searches to who wants to pair something, however often he comes home", async () => {
  const scan = jest.spyOn(phone.bluetoothLe, "startScan");
  for (let times = 0; times < 5; times += 1) {
    const page = await openPage(useDiscovery);
    await pass(1_000);
    page.close();
  }
  // Five short visits start no more than two scans.
  expect(scan).toHaveBeenCalledTimes(2);
  const page = await openPage(useDiscovery);
  // Much longer than the 9 s that suffice elsewhere: after so many visits the search is put off,
  // not given up, and still finds the plug.
  await pass(35_000);
  expect(page.current.isOffered).toBe(true);
  page.close();
  scan.mockRestore();
});
