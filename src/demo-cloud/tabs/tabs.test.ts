/*
 * Runs several demo clouds side by side as tabs of one browser and checks that they end up with
 * the same state. The tabs share a mocked channel, a mocked storage and a mocked record of turns;
 * each has its own DemoCloud. The tests change things in two tabs before either has heard of the
 * other, let the messages arrive by moving the fake clock, and compare the tabs. Many also open a
 * further tab, which shows what the storage has kept.
 */
import { LocalStorage } from "@/common/localStorage";
import { DemoCloud } from "../cloud";
import { applyChange, readSetting } from "../devices/settings";
import { newCustomer, settle } from "../household/customers";
import { newDevice } from "../household/devices";
import type { Json } from "../state";
import type { Word } from "./words";

/** A browser with tabs, whose messages are copies and take a moment. */
const mockListeners = new Set<(word: Word) => void>();
/**
 * Turns that a tab has already taken. The first to ask for a name does the work, and later ones
 * run their alternative.
 */
const mockTurns = new Set<string>();
jest.mock("@/platform/tabs", () => ({
  openTabChannel: (_name: string, listener: (word: Word) => void) => {
    mockListeners.add(listener);
    return (word: Word) => {
      // Turned into text before the delay, so the message keeps the state of the moment it was
      // sent. Each receiver parses its own copy and shares no objects with another tab.
      const text = JSON.stringify(word);
      for (const other of mockListeners)
        if (other !== listener) setTimeout(() => other(JSON.parse(text)), 20);
    };
  },
  doInOneTab: (what: string, work: () => void, otherwise: () => void) => {
    if (mockTurns.has(what)) return otherwise();
    mockTurns.add(what);
    work();
  },
}));

/**
 * Held as text so that each tab reads fresh objects. "null" parses to null, as for a storage in
 * which nothing was kept.
 */
let kept = "null";
jest.spyOn(LocalStorage, "get").mockImplementation(async () => JSON.parse(kept));
jest.spyOn(LocalStorage, "set").mockImplementation(async (_key, value) => {
  kept = JSON.stringify(value);
});

const household = (email: string) =>
  settle(newCustomer({ email, firstName: "A", lastName: "B" }), [
    { name: "Home", devices: ["Fan", "Lamp"].map((name) => newDevice("Smart Plug", name)) },
  ]);

async function openTab(user = 0) {
  const cloud = new DemoCloud(() => ({
    customers: [household("a@halvo.example"), household("b@halvo.example")],
    due: [],
    codes: [],
  }));
  await cloud.ready();
  cloud.signIn(cloud.state.customers[user]);
  // Longer than the 20 ms a message takes, so what opening the tab sends has arrived before a test
  // goes on.
  await jest.advanceTimersByTimeAsync(100);
  const heard: unknown[] = [];
  cloud.live.connect(cloud.customer.accountId, {
    onOpen: () => undefined,
    onError: () => undefined,
    onClosed: () => undefined,
    onMessage: (text) => heard.push(JSON.parse(text).new_value),
  });
  const find = (name: string) => {
    // Looks the device up by its present name at each call, so after a rename a test has to ask
    // for the new one.
    const device = cloud.customer.devices.find((one) => one.name === name);
    if (!device) throw new Error(`There is no ${name}`);
    return device;
  };
  return {
    cloud,
    heard,
    change: (name: string, settingId: string, value: Json) =>
      applyChange(cloud, cloud.customer, find(name), settingId, value),
    read: (name: string) => readSetting(find(name), "powerStateOn"),
  };
}

/**
 * Moves the clock far beyond the 20 ms of one message, so that replies to messages get through as
 * well.
 */
const settled = () => jest.advanceTimersByTimeAsync(1_000);

beforeEach(() => {
  // The listeners, turns and storage are shared by the whole module; left filled, they would let
  // tabs of one test talk to those of the next.
  jest.useFakeTimers();
  mockListeners.clear();
  mockTurns.clear();
  kept = "null";
});
afterEach(() => {
  // Drops the fake timers still waiting, such as undelivered messages, before real time returns.
  jest.clearAllTimers();
  jest.useRealTimers();
});

it("keeps what two tabs change at the same moment, in both and over a reload", async () => {
  const [one, other] = [await openTab(), await openTab()];
  one.change("Fan", "powerStateOn", 1);
  other.change("Lamp", "powerStateOn", 1);
  other.change("Fan", "name", "Heater");
  await settled();
  // The third tab is opened after the others have settled, so it stands for a reload and passes
  // only if the merged state was stored.
  for (const tab of [one, other, await openTab()]) {
    expect([tab.read("Heater"), tab.read("Lamp")]).toEqual([1, 1]);
    // Three changes were made but two happenings are expected: switching on counts, renaming
    // doesn't.
    expect(tab.cloud.customer.happenings).toHaveLength(2);
  }
  // A tab's live connection reports its own change too, followed by the two that came from the
  // other tab.
  expect(one.heard).toEqual([[{ powerStateOn: 1 }], [{ powerStateOn: 1 }], [{ name: "Heater" }]]);
});

it("ends with the later of two changes of one thing", async () => {
  const [one, other] = [await openTab(), await openTab()];
  one.change("Fan", "name", "Early");
  // 10 ms is less than the 20 ms of a message, so the second tab renames without knowing of the
  // first. It is also more than the random fraction added to a word's time, so the order of the
  // two is certain.
  await jest.advanceTimersByTimeAsync(10);
  other.change("Fan", "name", "Late");
  await settled();
  for (const { cloud } of [one, other, await openTab()])
    expect(cloud.customer.devices.map(({ name }) => name)).toEqual(["Late", "Lamp"]);
});

it("leaves removed what one tab removes while another changes it", async () => {
  const [one, other] = [await openTab(), await openTab()];
  // Takes away the last device, the Lamp, directly in the state. No change is applied that way, so
  // save is called by hand.
  one.cloud.customer.devices.pop();
  one.cloud.save();
  other.change("Lamp", "name", "Reading lamp");
  await settled();
  for (const { cloud } of [one, other, await openTab()])
    expect(cloud.customer.devices.map(({ name }) => name)).toEqual(["Fan"]);
});

it("makes no mixture of two choices, and changes the records that others hold on to", async () => {
  const [one, other] = [await openTab(), await openTab()];
  const [fan] = one.cloud.customer.devices;
  const meals = (...hours: number[]) => hours.map((hour) => ({ hour, days: ["Mon", "Tue"] }));
  one.change("Fan", "mealPlan", meals(7, 12));
  await jest.advanceTimersByTimeAsync(10);
  other.change("Fan", "mealPlan", meals(8, 18));
  await settled();
  // The later plan has to win as a whole: a merge by single meals could leave hours 7 and 12
  // beside 8 and 18.
  expect(fan).toMatchObject({ mealPlan: meals(8, 18) });
  // Compares identity and not content: the merge must alter the existing record, or whoever holds
  // it would go on with an outdated one.
  expect(one.cloud.customer.devices[0]).toBe(fan);
});

it("lets each tab have its own user, and doesn't bring back what one has removed", async () => {
  const [one, other] = [await openTab(0), await openTab(1)];
  one.cloud.customer.devices.pop();
  one.cloud.save();
  other.change("Lamp", "powerStateOn", 1);
  await settled();
  expect([one.cloud.customer.email, other.cloud.customer.email]).toEqual([
    "a@halvo.example",
    "b@halvo.example",
  ]);
  // The other tab changed a device of another account, so nothing reaches this user's live
  // connection.
  expect(one.heard).toEqual([]);
  const again = await openTab(0);
  // The first household stays at one device although the other tab stored its state later with a
  // change of its own.
  expect(again.cloud.state.customers.map(({ devices }) => devices.length)).toEqual([1, 2]);
});

it("has one tab do what is due, which happens once", async () => {
  const [one, other] = [await openTab(), await openTab()];
  const { accountId, devices } = one.cloud.customer;
  // Planned in one tab only; the other has to learn of it through the channel.
  one.cloud.schedule({
    at: Date.now() + 60_000,
    accountId,
    deviceId: devices[0]?.vornixDeviceId,
    changes: [{ name: "powerStateOn", value: 1 }],
  });
  // Passes the due time of 60 seconds with 10 seconds to spare for the result to reach the other
  // tab.
  await jest.advanceTimersByTimeAsync(70_000);
  for (const { cloud, heard, read } of [one, other]) {
    expect([read("Fan"), cloud.state.due, heard]).toEqual([1, [], [[{ powerStateOn: 1 }]]]);
    // Had both tabs done the work, there would be two happenings after the merge.
    expect(cloud.customer.happenings).toHaveLength(1);
  }
});
