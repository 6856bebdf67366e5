/*
 * Tests the activity history of the demo cloud by calling its operations by name, with text as
 * arguments and JSON as the answer. Each test begins with a newly started demo home, changes
 * devices or lets something happen, and then lists the history through `list`. The main rule
 * checked is that history and state agree: the latest on or off activity of a device has to match
 * the setting in its record, at different hours, after days have passed and after many changes.
 */
import { startDemoCloud } from "@tests/support/demoCloud";
import { LocalStorage } from "@/common/localStorage";
import type { ActivityPage, ActivityRecord } from "@/core/sdk/operations";
import { readSetting } from "../devices/settings";
import { demoCloud } from "../index";
import { habits } from "./habits";
import { isOn } from "./past";

const DAY_MS = 86_400_000;

let cloud: ReturnType<typeof startDemoCloud>;

/**
 * Drops dashes, colons and the fraction of a second, so a time ending in 08:20:00.000Z ends in
 * 082000Z.
 */
const timeText = (time: number) => new Date(time).toISOString().replace(/[-:]|\.\d+/g, "");

/**
 * A name that the cloud doesn't have gives undefined, and parsing the text "undefined" throws, so
 * a misspelt operation fails the test.
 */
const ask = async (name: string, ...args: unknown[]) => JSON.parse(String(await demoCloud[name]?.(...args)));

interface Wanted {
  days?: number;
  devices?: string[];
  types?: string;
  places?: string;
  detections?: string;
  limit?: number;
  cursor?: string;
}

/**
 * Takes device names and turns them into the ids that the operation expects. The arguments are
 * positional, so a filter left out is passed as undefined to keep the later ones in place.
 */
const list = ({
  days = 30,
  devices,
  types,
  places,
  detections,
  limit = 20,
  cursor,
}: Wanted = {}): Promise<ActivityPage> =>
  ask(
    "listActivityV2",
    timeText(Date.now() - days * DAY_MS),
    timeText(Date.now()),
    devices?.map((name) => cloud.idOf(name)).join(","),
    types,
    places,
    String(limit),
    cursor,
    detections,
  );

const idsOf = (activities: readonly ActivityRecord[]) => activities.map(({ id }) => id);

beforeEach(() => {
  cloud = startDemoCloud({ demoHome: true });
});

test("the demo home has lived for a month, and page after page tells all of it once, newest first", async () => {
  const whole = await list({ limit: 10_000 });
  expect(whole.found).toBeGreaterThan(1500);
  expect(whole.found).toBeLessThan(2500);
  const times = whole.docs.map(({ created = "" }) => Date.parse(created));
  // Sorting a copy and comparing shows that the answer came in order already.
  expect(times).toEqual([...times].sort((one, other) => other - one));
  expect(Date.now() - times[times.length - 1]).toBeGreaterThan(28 * DAY_MS);

  const paged: string[] = [];
  let cursor: string | undefined;
  do {
    const page = await list({ limit: 400, cursor });
    paged.push(...idsOf(page.docs));
    // A null cursor marks the last page and ends the loop.
    cursor = page.nextCursor ?? undefined;
  } while (cursor);
  // Comparing the ids in order catches an activity that is repeated, skipped or moved at the edge
  // of a page.
  expect(paged).toEqual(idsOf(whole.docs));
});

test("filters are taken together; a detection counts as a kind of event", async () => {
  const { docs } = await list({ types: "chime,person", detections: "person", limit: 1000 });
  const kinds = new Set(docs.flatMap(({ type = "", detectionNames = [] }) => [type, ...detectionNames]));
  // "motion" wasn't asked for as a type. It is there because a motion in which a person was
  // detected matches "person".
  expect([...kinds].sort()).toEqual(["chime", "motion", "person"]);

  const [home, cabin] = cloud.customer.locations;
  const atCabin = await list({ places: cabin?.locationId, limit: 1000 });
  expect(atCabin.docs.every(({ deviceId = "" }) => cabin?.devices.includes(deviceId))).toBe(true);
  // The dock isn't at this location, so both filters together leave nothing.
  expect(await list({ places: home?.locationId, devices: ["Boat dock"] })).toMatchObject({ found: 0 });
});

test("what happens now is on top, and what was deleted doesn't come back", async () => {
  cloud.change("Coffee maker", "powerStateOn", 0);
  cloud.change("Kitchen ceiling", "light.brightness", 40);
  cloud.detect("Driveway", "person");
  cloud.ring("Front door");
  const { docs } = await list();
  const newest = docs
    .slice(0, 4)
    .map(({ type, detectionNames = [], thumbnailUrl }) => [
      type,
      ...detectionNames,
      thumbnailUrl !== undefined,
    ]);
  // Sorted first, because the four come almost at once and their order among themselves isn't what
  // is tested.
  expect(newest.sort()).toEqual([
    ["chime", true],
    ["motion", "person", true],
    ["powerStateOff", false],
    ["spotlight_on", false],
  ]);

  const activityIds = idsOf(docs.slice(0, 5));
  await ask("deleteActivity", JSON.stringify({ activityIds }), "halvo");
  expect(idsOf((await list()).docs).filter((id) => activityIds.includes(id))).toEqual([]);
  // Asking for a deleted activity gives an empty object, whereas deleting an unknown one is
  // rejected with 404.
  expect(await ask("getActivity", activityIds[0])).toEqual({});
  const unknown = ask("deleteActivity", JSON.stringify({ activityIds: ["local-1"] }), "halvo");
  await expect(unknown).rejects.toMatchObject({ userInfo: { status: 404 } });
});

/** What the history last said of each device that is on or off, beside what its record says. */
async function compareLastWords() {
  const { docs } = await list({ limit: 10_000 });
  return cloud.customer.devices.flatMap((device) =>
    (habits[device.device_type] ?? []).flatMap(({ types, setting }) => {
      // The list is newest first, so the first match is the last word on this pair of types.
      const last = docs.find(
        ({ deviceId, type = "" }) => deviceId === device.vornixDeviceId && types.includes(type),
      );
      // A habit without a setting has no lasting state to compare, and a device that never
      // reported it has said nothing.
      if (!setting || !last) return [];
      // The first type of a pair means on or open. If the latest is "switch_off", `told` is false
      // and the setting has to read as off.
      return { name: device.name, told: last.type === types[0], is: isOn(readSetting(device, setting)) };
    }),
  );
}

test.each([0, 5, 8, 12, 17, 18, 20, 23])(
  "what the history last says of a device is how it is, also days after: from %i o'clock on",
  async (hour) => {
    // Only the clock is held still; queueMicrotask stays real, so work queued through it still
    // runs.
    jest.useFakeTimers({ now: new Date(2026, 3, 1, hour, 20), doNotFake: ["queueMicrotask"] });
    // The home from beforeEach was made at the real time, so another is started at the faked hour.
    cloud = startDemoCloud({ demoHome: true });
    const expectAgreement = async () => {
      const found = await compareLastWords();
      // Guards against a comparison that passes because nothing was found to compare.
      expect(found.length).toBeGreaterThan(15);
      expect(found.filter(({ told, is }) => told !== is)).toEqual([]);
    };
    await expectAgreement();
    // At even hours each setting except the garage's is flipped, so the history has to follow a
    // change made by hand. At 5, 17 and 23 the devices are left to their habits.
    for (const device of cloud.customer.devices)
      for (const { setting } of habits[device.device_type] ?? [])
        if (setting && !setting.startsWith("garage") && hour % 2 === 0)
          cloud.change(device.name, setting, readSetting(device, setting) ? 0 : 1);
    await expectAgreement();
    // The extra 0.4 of a day is 9.6 hours, so the check also lands at another time of day: from
    // 12:20 it moves to 21:56.
    jest.setSystemTime(Date.now() + 3.4 * DAY_MS);
    await expectAgreement();
    jest.useRealTimers();
  },
);

test("what the history last says of a device stays true after many other things have happened", async () => {
  cloud.change("Coffee maker", "powerStateOn", 0);
  // These 400 changes are more than the 300 happenings that may be kept, yet the coffee maker's
  // single earlier change must still be told correctly.
  for (let times = 0; times < 400; times += 1) cloud.change("Porch light", "powerStateOn", times % 2);
  expect((await compareLastWords()).filter(({ told, is }) => told !== is)).toEqual([]);
  expect(cloud.customer.happenings?.length).toBeLessThanOrEqual(300);
});

test("another plan changes nothing of what has happened", async () => {
  const before = await list({ limit: 10_000 });
  const order = (planId: string) => ({ accountId: cloud.customer.accountId, action: "subscribe", planId });
  for (const planId of ["basic_monthly", "plus_monthly"]) {
    await LocalStorage.set("demoDashboardOrders", [order(planId), { ...order(""), action: "cancel" }]);
    await ask("listSubscriptionsByAccount", cloud.customer.accountId);
    // Activities that weren't there before are set aside; the known ones must come back unchanged
    // and in the same order.
    const known = new Set(idsOf(before.docs));
    const after = await list({ limit: 10_000 });
    expect(after.docs.filter(({ id }) => known.has(id))).toEqual(before.docs);
  }
});

test("a camera that is off or in privacy mode notices nothing", async () => {
  const { docs } = await list({ devices: ["Home office camera", "Attic window"], limit: 10_000 });
  // Needed because the maximum of an empty list is minus infinity, which would pass the check on
  // times below.
  expect(docs.length).toBeGreaterThan(0);
  const times = docs.map(({ created = "" }) => Date.parse(created));
  // A twelfth of a day is two hours: the newest activity of either camera must be older than that.
  expect(Math.max(...times)).toBeLessThan(Date.now() - DAY_MS / 12);
});

test("a new device has no past", async () => {
  cloud.addDevice("Video Doorbell", "Side door");
  expect(await list({ devices: ["Side door"] })).toMatchObject({ found: 0, docs: [] });
});

test("a call for help can be followed in the history", async () => {
  const { customer } = cloud;
  customer.planCode = "premium_monthly";
  customer.sendHelp = { enabled: true };
  const address = { line1: "12 Maple Street", city: "Toronto", state: "ON", zip: "M4B 1B3" };
  const request = {
    deviceId: cloud.idOf("Front door"),
    location: { address },
    phone: "+14165550100",
    services: { police: true, fire: false, medical: false },
  };
  // The call begins late in one second and ends early in the next.
  let now = Math.ceil(Date.now() / 1000) * 1000 - 50;
  // Each reading adds 10 ms to a start 50 ms short of a full second, so the fifth lands exactly on
  // it. The steps lie close together on both sides, and newest first must still hold.
  const clock = jest.spyOn(Date, "now").mockImplementation(() => (now += 10));
  const told = async () => (await list({ types: "send_help" })).docs.map(({ sub_type }) => sub_type);
  await ask("createAlarmRequest", JSON.stringify(request));
  expect(await told()).toEqual(["alarm_requested"]);
  // The id is read only now, because the request before it creates the alarm.
  await ask("updateAlarmStatusRequest", JSON.stringify({ status: "CANCELED" }), customer.alarm?.alarmId);
  expect(await told()).toEqual(["canceled", "alarm_requested"]);
  await ask("createAlarmRequest", JSON.stringify(request));
  cloud.advanceAlarm();
  // The second call adds its own steps on top, and those of the cancelled one stay.
  expect(await told()).toEqual(["psap_contacted", "alarm_requested", "canceled", "alarm_requested"]);
  clock.mockRestore();
});

test.each([
  ["Garage", "GarageDoor1", "device_open"],
  ["Driveway", "PlaySiren", "siren_on"],
  ["Driveway", "Restart", "disconnect"],
])("%s: the history tells of %s, of which no record does", async (name, command, type) => {
  await ask("sendDeviceCommand", command, cloud.idOf(name));
  // Looks back one hour and asks for this type alone, so an older activity can't stand in for the
  // command's.
  const { docs } = await list({ days: 1 / 24, devices: [name], types: type, limit: 1 });
  expect(docs).toMatchObject([{ type, deviceId: cloud.idOf(name) }]);
});

test("the history tells of every portion that a pet camera has served", async () => {
  // Three portions are served at once; the newest activity must then be a meal.
  cloud.change("Biscuit's corner", "petFeeder.quickFeeding", 3);
  expect((await list({ devices: ["Biscuit's corner"], limit: 1 })).docs).toMatchObject([
    { type: "meal_plan" },
  ]);
});
