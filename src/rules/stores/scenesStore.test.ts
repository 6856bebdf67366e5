/*
 * Runs the scenes store against a demo cloud, with the other stores and their event subscriptions
 * in place. Each test starts from a fresh sign-in with six scenes, and fake timers decide when the
 * cloud's answers arrive. The tests change or refuse things on the cloud's side, call the store,
 * and then compare what it shows with what the cloud holds. Calls go through `finish` where their
 * answers have to be let in before the promise can settle.
 */
import { appStores } from "@tests/support/appStores";
import { startDemoCloud, TEST_ACCOUNT } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { startSession } from "@/common/session";
import type { SceneActionRecord } from "@/core/sdk/operations";
import { Alert } from "@/platform/alert";
import type { PendingScene } from "../models/pendingScene";
import { setupRootStoreEventSubscriptions } from "../reactions";

/**
 * Covers the cases that the audit tells apart: known devices, a device that is gone, an action
 * without a device, no actions, a device that can't be read, and a device given as `entity_id`.
 * Names serve as ids, so tests can use them for both.
 */
const inSixScenes = (cloud: ReturnType<typeof startDemoCloud>) => {
  const on = { target_state: JSON.stringify({ powerStateOn: 1 }) };
  const scenes: Record<string, SceneActionRecord[]> = {
    "Both plugs": ["One", "Two"].map((name) => ({ ...on, device_id: cloud.idOf(name) })),
    "A sold plug": [
      { ...on, device_id: cloud.idOf("One") },
      { ...on, device_id: "sold" },
    ],
    "No device": [on],
    "Nothing yet": [],
    "A newer device": [{ ...on, device_id: cloud.idOf("From the future") }],
    "By its other name": [{ entity_id: cloud.idOf("One") }],
  };
  cloud.customer.scenes = Object.entries(scenes).map(([name, actions]) => ({
    scene_id: name,
    name,
    enabled: false,
    actions,
  }));
};

async function signIn() {
  const cloud = startDemoCloud({
    devices: [
      ...["One", "Two"].map((name) => ({ product: "Smart Plug", name })),
      { product: "Smart Plug", name: "From the future", settings: { "light.mode": "telepathic" } },
    ],
    signedIn: false,
  });
  inSixScenes(cloud);
  const root = appStores();
  // Subscribed before the sign-in, since the sign-in is what sets off the first listing.
  const stop = setupRootStoreEventSubscriptions(root);
  await root.authenticationStore.authenticateByEmail("halvo", TEST_ACCOUNT.email, TEST_ACCOUNT.password);
  await answers();
  return { cloud, stop, ...root };
}

/**
 * Advancing by 0 ms runs the timers that are already due and lets the waiting promises go on,
 * without moving the clock.
 */
const answers = () => jest.advanceTimersByTimeAsync(0);

async function finish<Result>(work: Promise<Result>): Promise<Result> {
  // Gives the promise a handler before the timers run, so a refusal in that time isn't reported as
  // unhandled. The caller still gets the original promise with its rejection.
  work.catch(() => undefined);
  // A refused deletion is followed by a new list.
  for (let call = 0; call < 2; call++) await answers();
  return work;
}

let home: Awaited<ReturnType<typeof signIn>>;

beforeEach(async () => {
  // Has to come before the sign-in, or the demo cloud's answers would run on real time.
  jest.useFakeTimers();
  home = await signIn();
});

afterEach(async () => {
  home.stop();
  // Ends the session of the test, and the pending answers are let in before the real timers
  // return, so nothing runs on into the next test.
  startSession();
  await answers();
  jest.useRealTimers();
});

const names = () => home.scenesStore.scenes.map(({ name }) => name);

test("the scenes are there after the sign-in, and gone with the session", async () => {
  const { scenesStore, authenticationStore } = home;
  expect([names().length, scenesStore.loaded]).toEqual([6, true]);
  await finish(authenticationStore.logout());
  expect([names().length, scenesStore.loaded]).toEqual([0, false]);
});

test("what others did while the live channel was down is there once it is back", async () => {
  const { cloud, rulesStore, scenesStore } = home;
  cloud.dropLiveChannel();
  cloud.customer.scenes = [];
  cloud.customer.rules = [{ id: "new", enabled: true }];
  cloud.restoreLiveChannel();
  await answers();
  // Both lists changed while nothing could be announced, so their new lengths show that each was
  // read again.
  expect([scenesStore.scenes.length, rulesStore.rules.length]).toEqual([0, 1]);
});

test("running a scene changes the household", async () => {
  const { cloud, scenesStore } = home;
  expect(await finish(scenesStore.updateTriggerScene("Both plugs", true))).toBe(true);
  expect(["One", "Two"].map((name) => cloud.setting(name, "powerStateOn"))).toEqual([1, 1]);
  expect(scenesStore.getScene("Both plugs")?.enabled).toBe(true);
  // An id that isn't in the list gives false, not an error.
  expect(await finish(scenesStore.updateTriggerScene("Unheard of", true))).toBe(false);
});

test("what the cloud turns down fails quietly and changes nothing", async () => {
  const { cloud, scenesStore } = home;
  cloud.refuse("triggerScene");
  expect(await finish(scenesStore.updateTriggerScene("Both plugs", true))).toBe(false);
  expect(scenesStore.getScene("Both plugs")?.enabled).toBe(false);
  cloud.refuse("listScenes");
  await finish(scenesStore.getSceneList());
  // A failed listing keeps the six scenes and `loaded`, and `attempting` is false again.
  expect([names().length, scenesStore.loaded, scenesStore.attempting]).toEqual([6, true, false]);
  takeComplaints();
});

test("scenes go with the devices that they need, once the household is known", async () => {
  const { cloud, devicesStore, scenesStore } = home;
  // No device list has been fetched yet, so the audit can't tell a missing device from an unknown
  // one and removes nothing.
  scenesStore.auditScenes();
  expect(names()).toHaveLength(6);
  await finish(devicesStore.fetchDeviceList());
  // Two devices can be read, and the third leaves one complaint.
  expect([devicesStore.devices.length, takeComplaints().length]).toEqual([2, 1]);
  scenesStore.auditScenes();
  // The scene without actions stays because nothing in it lacks a device. The sold plug and the
  // action without a device cost their scenes their place.
  const kept = ["Both plugs", "Nothing yet", "A newer device", "By its other name"];
  expect(names()).toEqual(kept);
  await answers();
  expect(cloud.customer.scenes.map(({ name }) => name)).toEqual(kept);
});

test("a scene of a device that another phone has paired since stays", async () => {
  const { cloud, devicesStore, scenesStore } = home;
  await finish(devicesStore.fetchDeviceList());
  await answers();
  takeComplaints();
  const device_id = cloud.addDevice("Smart Plug", "Three");
  cloud.customer.scenes = [{ scene_id: "New", name: "New", enabled: false, actions: [{ device_id }] }];
  // The fake clock stands still, so without this second the scenes would count as no newer than
  // the device list, and the audit would delete the new scene at once.
  jest.setSystemTime(Date.now() + 1000);
  await finish(scenesStore.getSceneList());
  // This audit only asks for the devices again. The next one finds the third device and keeps the
  // scene.
  scenesStore.auditScenes();
  await finish(Promise.resolve());
  scenesStore.auditScenes();
  await answers();
  expect([cloud.customer.scenes.length, devicesStore.devices.length]).toEqual([1, 3]);

  cloud.customer.devices = cloud.customer.devices.filter(({ name }) => name !== "Three");
  // Now the device list is no older than the scenes, so the missing device is believed and the
  // scene is deleted in the cloud too.
  await finish(devicesStore.fetchDeviceList());
  scenesStore.auditScenes();
  await answers();
  expect(cloud.customer.scenes).toEqual([]);
  takeComplaints();
});

test("a refused change of a scene shows at once and is taken back", async () => {
  const { cloud, scenesStore } = home;
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  const rename = (scene: PendingScene) => ({ ...scene, name: "Evening" });
  cloud.refuse("updateScene");
  // The expectation is attached at once, so the rejection already has a handler when it comes.
  const refused = expect(scenesStore.updateScene("Both plugs", rename)).rejects.toBeDefined();
  // The list that the change is made on comes, and the one after the refusal doesn't.
  cloud.delay("listScenes", 0);
  cloud.refuse("listScenes");
  // No answer has been let in yet, so the new name comes from the change being shown and not from
  // the cloud.
  expect(names()).toContain("Evening");
  await finish(refused);
  expect(names()).not.toContain("Evening");
  // The refused update is told to the user; the failed listing after it goes to the log alone.
  expect(alert).toHaveBeenCalledTimes(1);
  takeComplaints();
  const accepted = scenesStore.updateScene("Both plugs", rename);
  // An update reads the list before it writes, so it gets one round of answers more than `finish`
  // gives.
  await answers();
  expect(await finish(accepted)).toBe(true);
  expect(cloud.customer.scenes.map(({ name }) => name)).toContain("Evening");
});

test("only a scene that is still there can fail to be deleted", async () => {
  const { cloud, scenesStore } = home;
  cloud.refuse("deleteScene");
  // The listing after the refusal still has the scene, so the refusal reaches the caller.
  await expect(finish(scenesStore.deleteScene("Both plugs"))).rejects.toBeDefined();
  cloud.customer.scenes = [];
  expect(await finish(scenesStore.deleteScene("Both plugs"))).toBe(true);
  takeComplaints();
});

test("a deletion that can be taken back hides the scene", () => {
  const { scenesStore } = home;
  // Hiding twice, showing and hiding again must leave a single entry.
  for (const hidden of [true, true, false, true]) scenesStore.setSceneHidden("Both plugs", hidden);
  expect(scenesStore.listDeleting).toEqual(["Both plugs"]);
  expect(scenesStore.getScene("Both plugs")?.hidden).toBe(true);
});
