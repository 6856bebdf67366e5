/*
 * Checks what of the demo cloud outlives a reload of the page. Local storage is replaced by a map
 * that outlives each `DemoCloud`, and a second `start()` plays the reload. Most of these tests let
 * a fake second pass so that changes get written, then clear the timers so that the old cloud does
 * nothing more.
 */
import { LocalStorage } from "@/common/localStorage";
import { DemoCloud } from "./cloud";
import { Conditions } from "./conditions";
import { newCustomer, settle } from "./household/customers";
import { newDevice } from "./household/devices";
import { recordedCard } from "./household/homes";
import { deviceOperations } from "./operations/devices";
import { hashPassword, isPassword, sha256 } from "./password";
import { SdCards } from "./video/sdCard";

/**
 * Shared by all tests here; those that need a fresh household clear it first.
 */
const kept = new Map<string, string>();
// Values go through JSON as text, so a new cloud can't share objects with the old one, and a
// missing key reads as null.
jest.spyOn(LocalStorage, "get").mockImplementation(async (key) => JSON.parse(kept.get(key) ?? "null"));
jest.spyOn(LocalStorage, "set").mockImplementation(async (key, value) => {
  kept.set(key, JSON.stringify(value));
});

/** The app starts, as after a reload of its page. */
async function start() {
  // This household is what a cloud starts with when nothing is kept. After a reload the kept one
  // has to win, which the tests see by its ids and changes.
  const cloud = new DemoCloud(() => {
    const customer = newCustomer({
      email: "a@halvo.example",
      password: "clear-text-1",
      firstName: "A",
      lastName: "B",
    });
    return {
      customers: [
        settle(customer, [
          {
            name: "Home",
            devices: [
              newDevice("Smart Plug"),
              newDevice("Indoor Siren"),
              newDevice("Garage Door Controller"),
              newDevice("Indoor Camera", "Old camera", recordedCard),
              newDevice("Indoor Camera", "New camera"),
            ],
          },
        ]),
      ],
      due: [],
      codes: [],
    };
  });
  await cloud.ready();
  return cloud;
}

it("takes up where the app's last run ended", async () => {
  jest.useFakeTimers();
  const before = await start();
  before.signIn(before.state.customers[0]);
  const { accountId, devices } = before.customer;
  before.schedule({
    at: Date.now() + 60_000,
    accountId,
    deviceId: devices[0]?.vornixDeviceId,
    changes: [{ name: "powerStateOn", value: 1 }],
  });
  await jest.advanceTimersByTimeAsync(1_000);
  // Without this the old cloud's timer could make the change itself, and the test would prove
  // nothing about the new one.
  jest.clearAllTimers();
  // The clock now stands 121 seconds after the start, so the change due at 60 seconds fell into
  // the time when no cloud ran.
  jest.setSystemTime(Date.now() + 120_000);

  const after = await start();
  // Lets timers that are due at once run: the overdue change is made up for right after the start.
  await jest.advanceTimersByTimeAsync(0);
  expect(after.customer.accountId).toBe(accountId);
  expect(after.customer.devices[0]?.powerStateOn).toBe(1);
});

it("remembers that a siren sounds and that a garage door has moved", async () => {
  jest.useFakeTimers();
  kept.clear();
  const before = await start();
  before.signIn(before.state.customers[0]);
  await jest.advanceTimersByTimeAsync(1_000);
  const command = deviceOperations(before).sendDeviceCommand;
  // By position in the household above: the plug comes first and is skipped.
  const [, siren, garage] = before.customer.devices;
  await command("PlaySiren", siren?.vornixDeviceId ?? "");
  await command("GarageDoor2", garage?.vornixDeviceId ?? "");
  await jest.advanceTimersByTimeAsync(1_000);
  jest.clearAllTimers();

  const { customer } = await start();
  // Oldest first, so the siren's entry precedes the garage door's.
  expect(customer.happenings).toMatchObject([{ value: 1 }, { value: "open" }]);
  const [, sounding, opened] = customer.devices;
  expect([sounding?.siren, opened?.custom]).toMatchObject([
    { turnOn: 1 },
    { garage: { door2: { name: "Right door", state: "open" } } },
  ]);
});

it("keeps passwords in a form that can't be read, but checked", async () => {
  expect(sha256("abc")).toBe("ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
  const [first, second] = [hashPassword("clear-text-1"), hashPassword("clear-text-1")];
  expect([isPassword("clear-text-1", first), isPassword("clear-text-2", first)]).toEqual([true, false]);
  // The same password gives two hashes because each gets a salt of its own.
  expect(second).not.toBe(first);
  // The map still holds what the tests before this one stored, including a customer who was
  // created with this password.
  expect([...kept.values()].join()).not.toContain("clear-text");
});

it("lets calls fail that are made after a reload", async () => {
  // Arranged on one object and met on another, so the arrangement has to be kept outside of both.
  // It is used up by the first call, hence true, then false.
  new Conditions().arrange("getAppConfig", { lost: true });
  const afterReload = new Conditions();
  const met = [await afterReload.meet("getAppConfig"), await afterReload.meet("getAppConfig")];
  expect(met.map(({ lost }) => lost)).toEqual([true, false]);
});

it("keeps what is on a camera's card, and what isn't any more", async () => {
  jest.useFakeTimers();
  kept.clear();
  // Builds a new `SdCards` each time, so that equal answers can't come from something the object
  // remembered.
  const look = (cloud: DemoCloud) => {
    const cards = new SdCards(cloud);
    const [old, fresh] = ["Old camera", "New camera"].map((wanted) => {
      const device = cloud.customer.devices.find(({ name }) => name === wanted);
      if (!device) throw new Error(`There is no ${wanted}`);
      return { videos: cards.describe(device).videos, remove: (name = "") => cards.remove(device, name) };
    });
    return { old, fresh };
  };
  const before = await start();
  before.signIn(before.state.customers[0]);
  const { old, fresh } = look(before);
  expect(fresh?.videos).toEqual([]);
  expect(old?.videos).toHaveLength(8);
  // A card's content is made up, but it must not shift as time passes: a second later the same
  // eight names are expected.
  jest.setSystemTime(Date.now() + 1_000);
  expect(look(before).old?.videos).toEqual(old?.videos);
  old?.remove(old.videos[0]);
  await jest.advanceTimersByTimeAsync(1_000);
  jest.clearAllTimers();

  // The one deleted video must stay away after the reload, and the other seven must keep their
  // names and order.
  expect(look(await start()).old?.videos).toEqual(old?.videos.slice(1));
  jest.clearAllTimers();
  jest.useRealTimers();
});
