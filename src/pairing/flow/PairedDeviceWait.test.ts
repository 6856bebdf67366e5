/*
 * Runs a PairedDeviceWait against the demo cloud on mocked timers, from a home that already has
 * one plug and a Bluetooth session. A test starts a wait, lets devices join, go or be announced,
 * moves the clock, and then compares the outcome list, which holds the name of a found device or
 * "failed" in the order the owner was told. The wait has to be built before the new device joins,
 * because it remembers at construction who was at home.
 */
import { pass, settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { tellEventListeners } from "@/common/eventListeners";
import { AnalyticsEvent } from "@/core/analytics";
import { demoInternals } from "@/demo-cloud";
import { joinHousehold } from "@/demo-cloud/devices/joining";
import { newDevice } from "@/demo-cloud/household/devices";
import { PAIR_DEVICE_TIMEOUT } from "./Household";
import { PairedDeviceWait } from "./PairedDeviceWait";

const PLUG = "HP-PLUG-1";

type Home = Awaited<ReturnType<typeof startHome>>;
let home: Home;

beforeEach(async () => {
  home = await startHome({ devices: [{ product: "Smart Plug", name: "Old plug" }] });
  home.stores.pairingStore.setPairingSession({
    startedAt: Date.now(),
    type: "category",
    pendingCategory: "plug",
    deviceTypes: ["plug"],
    method: "BT",
  });
  await jest.advanceTimersByTimeAsync(1_000);
  home.counted();
});
afterEach(() => home.stop());

/**
 * Listens at once but sets no time limit. That starts with waitForPairedEvent or with an accepted
 * announcement, so a test about the timeout needs one of the two.
 */
function startWait(canGoOn = () => true) {
  const outcome: string[] = [];
  const wait = new PairedDeviceWait(home.stores);
  const closePage = wait.begin({
    onPaired: ({ name }) => outcome.push(name),
    onFailed: () => outcome.push("failed"),
    canGoOn,
  });
  return { wait, closePage, outcome };
}

/** A device signs in to the account, and nobody hears of it. */
function joinSilently(name: string, model = PLUG): string {
  const device = newDevice(model, name);
  joinHousehold(demoInternals.cloud, home.cloud.customer, device, { isAnnounced: false });
  return device.deviceId;
}

it("takes the device that the cloud announces, and tells it where it is", async () => {
  const { outcome, wait } = startWait();
  wait.waitForPairedEvent();
  home.cloud.addDevice(PLUG, "New plug");
  await settle();
  expect(outcome).toEqual(["New plug"]);
  expect(home.cloud.setting("New plug", "timeZone")).toMatch(/^[A-Z]{3}\d/);
  expect(home.counted()).toContain(AnalyticsEvent.PAIRING_SUCCESS);

  // Finding the first plug ended the wait and took its listener away, so a second one goes unheard
  // even for a whole timeout.
  home.cloud.addDevice(PLUG, "Another");
  await pass(PAIR_DEVICE_TIMEOUT);
  expect(outcome).toEqual(["New plug"]);
});

it("finds a device whose announcement was lost when the time is up, or as soon as anything comes online", async () => {
  const late = startWait();
  late.wait.waitForPairedEvent();
  joinSilently("Unheard");
  // This stops at 59,900 ms, before the timer. The next 600 ms cross the 60,000 mark, where the
  // last look starts, and leave it 500 ms to fetch the list.
  await pass(PAIR_DEVICE_TIMEOUT - 100);
  expect(late.outcome).toEqual([]);
  await pass(600);
  expect(late.outcome).toEqual(["Unheard"]);

  const early = startWait();
  early.wait.waitForPairedEvent();
  joinSilently("Unheard too");
  // The old plug is only the hint. Any device_online event causes a look, and the list then has an
  // id that wasn't there when the wait was built.
  home.cloud.change("Old plug", "status", "ATTACHED");
  await settle();
  expect(early.outcome).toEqual(["Unheard too"]);
});

it("never takes the device before for the one that is being paired", async () => {
  const first = startWait();
  first.wait.waitForPairedEvent();
  const id = home.cloud.addDevice(PLUG, "First");
  await settle();
  expect(first.outcome).toEqual(["First"]);

  const second = startWait();
  second.wait.waitForPairedEvent();
  // The other live channel tells it again.
  const { deviceId } = home.cloud.device("First");
  // No externalDeviceId is set, so hear accepts this and starts the clock again. First was already
  // at home when the second wait was built, with the same pairing time, so an announcement alone
  // doesn't make it new.
  tellEventListeners(({ onMessage }) =>
    onMessage?.({ event_type: "device_paired", device_id: id, external_device_id: deviceId }),
  );
  home.cloud.change("First", "status", "ATTACHED");
  await pass(PAIR_DEVICE_TIMEOUT + 5_000);
  expect(second.outcome).toEqual(["failed"]);
  expect(first.outcome).toEqual(["First"]);
});

it("takes the first of two devices that are announced at the same time", async () => {
  const { outcome, wait } = startWait();
  wait.waitForPairedEvent();
  home.cloud.addDevice(PLUG, "Mine");
  home.cloud.addDevice(PLUG, "Next door's");
  await settle();
  expect(outcome).toEqual(["Mine"]);
});

it("waits for the device that was set up, whoever else comes home", async () => {
  const { outcome, wait } = startWait();
  // Announced just before the phone hears which device it has set up.
  home.cloud.addDevice(PLUG, "Neighbour's");
  // From here on hear drops announcements with another id. One that was accepted earlier can't win
  // either, since each look passes this id to find.
  wait.externalDeviceId = "HALVO-MINE";
  wait.waitForPairedEvent();
  home.cloud.addDevice(PLUG, "Neighbour's second");
  // A third of the time limit, so an empty outcome shows that no neighbour was taken and that the
  // wait hasn't failed yet.
  await pass(20_000);
  expect(outcome).toEqual([]);
  joinHousehold(
    demoInternals.cloud,
    home.cloud.customer,
    newDevice(PLUG, "Mine", { deviceId: "HALVO-MINE" }),
  );
  await settle();
  expect(outcome).toEqual(["Mine"]);
});

it("doesn't take a device that was at home before for back until it is", async () => {
  // Has to come before startWait: the household then counts the plug as away from the beginning,
  // and only its being offline keeps the last look from taking it.
  home.cloud.change("Old plug", "status", "OFFLINE");
  const { outcome, wait } = startWait();
  wait.externalDeviceId = home.cloud.device("Old plug").deviceId;
  wait.waitForPairedEvent();
  wait.maybeMissedPairedEvent();
  await pass(PAIR_DEVICE_TIMEOUT + 5_000);
  expect(outcome).toEqual(["failed"]);

  // It needed longer, and the user still reads that it failed.
  joinHousehold(demoInternals.cloud, home.cloud.customer, home.cloud.device("Old plug"));
  await settle();
  expect(outcome).toEqual(["failed", "Old plug"]);
});

it("keeps a device that came while the user read about the failure, until he is back", async () => {
  let isReading = false;
  const { outcome, wait } = startWait(() => !isReading);
  wait.waitForPairedEvent();
  await pass(PAIR_DEVICE_TIMEOUT + 5_000);
  expect(outcome).toEqual(["failed"]);

  isReading = true;
  home.cloud.addDevice(PLUG, "Slow plug");
  await settle();
  // The plug was found and held back, but canGoOn is still false, so this returns without a look.
  wait.goOn();
  await settle();
  expect(outcome).toEqual(["failed"]);

  isReading = false;
  // Nothing was stored when the plug was held back. This looks again and finds it in a new list.
  wait.goOn();
  await settle();
  expect(outcome).toEqual(["failed", "Slow plug"]);
});

it("gives an announced device time to be listed, and gives up in the end", async () => {
  // waitForPairedEvent is left out on purpose: the announcement below starts the clock itself, and
  // a look follows every 2 seconds until the 60 are over.
  const { outcome } = startWait();
  tellEventListeners(({ onMessage }) =>
    onMessage?.({ event_type: "device_paired", device_id: "x", external_device_id: "HALVO-LATE" }),
  );
  await pass(30_000);
  expect(outcome).toEqual([]);
  await pass(PAIR_DEVICE_TIMEOUT);
  expect(outcome).toEqual(["failed"]);
});

it("fails when the cloud doesn't give the list, after some tries", async () => {
  const { outcome, wait } = startWait();
  home.cloud.weather({ lost: 1 });
  wait.waitForPairedEvent();
  // The last look starts at 60 seconds and pauses 2 seconds between its tries, hence more room
  // than the 5 seconds elsewhere.
  await pass(PAIR_DEVICE_TIMEOUT + 10_000);
  expect(outcome).toEqual(["failed"]);
  home.cloud.weather({});
  expect(takeComplaints().join()).toContain("Failed to fetch devices");
});

it("doesn't take a device for back that was online all the time", async () => {
  const { outcome, wait } = startWait();
  wait.externalDeviceId = home.cloud.device("Old plug").deviceId;
  wait.waitForPairedEvent();
  // The password is wrong, and the cloud hasn't missed the device yet.
  await pass(PAIR_DEVICE_TIMEOUT + 5_000);
  expect(outcome).toEqual(["failed"]);

  // After the failure every look counts as a last one, so having been away and being online again
  // is now enough.
  home.cloud.change("Old plug", "status", "OFFLINE");
  home.cloud.change("Old plug", "status", "ATTACHED");
  await settle();
  expect(outcome).toEqual(["failed", "Old plug"]);
});

it("welcomes a device whose page has gone, heard or unheard, until the next one is paired", async () => {
  const first = startWait();
  first.wait.waitForPairedEvent();
  await pass(PAIR_DEVICE_TIMEOUT + 5_000);
  // Its user tries again, from the start.
  first.closePage();
  home.cloud.addDevice(PLUG, "Slow plug");
  await settle();
  expect(first.outcome).toEqual(["failed", "Slow plug"]);

  const second = startWait();
  second.wait.waitForPairedEvent();
  second.closePage();
  joinSilently("Unheard");
  // The page closed before the time was up, which cleared the timer. Without a hint nobody looks,
  // however long it takes, until goOn does.
  await pass(2 * PAIR_DEVICE_TIMEOUT);
  expect(second.outcome).toEqual([]);
  second.wait.goOn();
  await settle();
  expect(second.outcome).toEqual(["Unheard"]);

  const third = startWait();
  third.closePage();
  // Beginning a new wait ends the one before it through expectArrival, so the third no longer
  // listens when the plug comes.
  startWait();
  home.cloud.addDevice(PLUG, "Another");
  await settle();
  expect(third.outcome).toEqual([]);
});

it("is over when its user leaves the pairing, also in the midst of a look", async () => {
  const { outcome, wait } = startWait();
  wait.waitForPairedEvent();
  home.cloud.addDevice(PLUG, "Too late");
  // A look that is waiting for its list checks the state afterwards and returns without telling
  // the owner.
  wait.end();
  await pass(2 * PAIR_DEVICE_TIMEOUT);
  expect(outcome).toEqual([]);
});
