/*
 * Runs the dashboard's store with the app's other stores against a demo cloud, and checks which
 * tiles, queues and locations are left after restarts, sign-outs, changes made elsewhere and work
 * in two tabs. `startApp` ends the subscriptions of earlier stores and builds new ones, so a
 * second call within a test is a restart that finds only what was stored and what the cloud holds.
 * `openTab` leaves the earlier stores running. No grid is drawn here, so `place` and `furnish` lay
 * out the queued options. Stores react and save in the background, so `answers` is mostly awaited
 * between a change and the look at its outcome.
 */
import { appStores } from "@tests/support/appStores";
import { startDemoCloud, TEST_ACCOUNT } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { LocalStorage } from "@/common/localStorage";
import { pause } from "@/common/pause";
import { startSession } from "@/common/session";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { getAddTileOptions, getTileStorageData } from "../tiles/tileOptions";
import type { PlacedTile, TileOption } from "../types";
import { moveDevice } from "./moveDevice";
import { setupRootStoreEventSubscriptions } from "./reactions";

/**
 * Replaced before each test. Helpers and table cases read it only when they run, so they meet the
 * current one.
 */
let cloud: ReturnType<typeof startDemoCloud>;
/**
 * One entry for each open app; `openTab` adds it and `stop` calls it.
 */
let stops: (() => void)[] = [];

/**
 * Runs both after each test and at the start of `startApp`. The list is emptied so that no
 * subscription is ended twice.
 */
function stop(): void {
  for (const end of stops) end();
  stops = [];
}

afterEach(stop);

/** The app as it is when the home screen shows: signed in, with the household, its locations and its tiles. */
function startApp() {
  // Without this, the stores of the previous run would go on reacting and saving like a second
  // tab. They can still be read afterwards.
  stop();
  return openTab();
}

/** Beside the tabs of the browser that are open already. */
async function openTab() {
  const root = appStores();
  // Subscribed before anything is fetched, so that the reactions also hear of the first config,
  // sign-in and lists.
  stops.push(setupRootStoreEventSubscriptions(root));
  await root.configStore.fetchAppConfig();
  await signIn(root);
  return root;
}

/**
 * Also called by itself after a logout, on stores that are still subscribed. The tiles are loaded
 * last, when the locations, devices and groups they refer to are known.
 */
async function signIn(root: ReturnType<typeof appStores>) {
  await root.authenticationStore.authenticateByEmail("halvo", TEST_ACCOUNT.email, TEST_ACCOUNT.password);
  await root.locationStore.listLocations();
  await root.devicesStore.fetchDeviceModels();
  await root.groupsStore.fetchGroupModels();
  await root.devicesStore.fetchDeviceList();
  await root.groupsStore.fetchGroupList();
  for (const { id: deviceId, deviceType } of root.devicesStore.devices)
    root.locationStore.updateDeviceInfo(deviceId, { deviceId, deviceType });
  await root.dashboardStore.loadTiles();
  await answers();
}

/** Lets whatever is under way come to its end: the demo cloud and the phone's storage answer at once. */
const answers = () => pause(0);

type Stores = Awaited<ReturnType<typeof startApp>>;

/** What the grid does with a queued option. */
function place({ dashboardStore, locationStore }: Stores, options: readonly TileOption[]): void {
  // The index becomes the column, so four options get x 0 to 3 in row 0. Each call counts from 0
  // again, so tiles of two calls may share a cell. All go to the location that is shown, or else
  // the primary one; an option's own `targetLocationId` isn't looked at.
  const tiles = options.map(
    ({ id, data, config }, x): PlacedTile => ({
      id,
      x,
      y: 0,
      page: 0,
      w: 1,
      h: 1,
      data: getTileStorageData(data, config),
      locationId: dashboardStore.selectedLocationId ?? locationStore.primaryLocationId ?? "",
    }),
  );
  dashboardStore.setTiles([...dashboardStore.tiles, ...tiles]);
  // This empties the whole queue, including options that weren't passed in.
  dashboardStore.clearPendingTiles();
}

/** Puts every tile of the household on the dashboard. */
function furnish(root: Stores): void {
  root.dashboardStore.repopulateDashboard();
  place(root, root.dashboardStore.pendingTiles);
}

/** The tiles of the shown location, by the names of what they stand for. */
const shown = ({ dashboardStore, devicesStore, groupsStore }: Stores) =>
  dashboardStore.selectedLocationTiles
    .map(({ data }) => devicesStore.getDevice(data.id)?.name ?? groupsStore.getGroup(data.id)?.name)
    .sort();

const startCloud = () => {
  // Makes four tiles possible: three plugs and a group of the first two. Nobody is signed in yet,
  // as `signIn` does that through the stores.
  cloud = startDemoCloud({
    devices: ["One", "Two", "Three"].map((name) => ({ product: "Smart Plug", name })),
    groups: [{ name: "Both", type: "plug_group", members: ["One", "Two"] }],
    signedIn: false,
  });
};

beforeEach(startCloud);

/**
 * In alphabetical order, because `shown` sorts the names.
 */
const EVERYTHING = ["Both", "One", "Three", "Two"];

test("the dashboard is there again after a new start and after a new sign-in", async () => {
  furnish(await startApp());
  const root = await startApp();
  expect(shown(root)).toEqual(EVERYTHING);

  await root.authenticationStore.logout();
  // Logging out clears the tiles in memory but not the stored ones, which the next sign-in on the
  // same stores brings back.
  expect([root.dashboardStore.tiles, root.dashboardStore.loaded]).toEqual([[], false]);
  await signIn(root);
  expect(shown(root)).toEqual(EVERYTHING);
});

test("tiles of older versions are read, damaged and repeated ones are not", async () => {
  const { accountId, primaryLocationId } = cloud.customer;
  const tile = { x: 0, y: 0, page: 0, w: 1, h: 1 };
  const plug = cloud.idOf("One");
  // Two of the six entries survive. The second repeats the id of the first, the fourth has a
  // negative column, the fifth has no place or size, and the last is no tile at all.
  await LocalStorage.setWithContext(accountId, "dashboardTiles", [
    { ...tile, id: "old", data: { vornixDeviceId: plug, type: "plug" } },
    { ...tile, id: "old", data: { id: plug, type: "plug" } },
    { ...tile, id: "scene_1", data: { vornixSceneId: "1", type: "scene" }, locationId: "elsewhere" },
    { ...tile, id: "nowhere", x: -1, data: { id: plug, type: "plug" } },
    { id: "half", data: { id: plug } },
    null,
  ]);
  const { dashboardStore } = await startApp();
  // `vornixDeviceId` and `vornixSceneId` have become `id`, and `created` and `props` are filled
  // in. Both tiles end at the primary location: one named none, the other one that the household
  // doesn't have.
  expect(dashboardStore.tiles).toEqual([
    {
      ...tile,
      id: "old",
      data: { created: "", id: plug, type: "plug", props: {} },
      locationId: primaryLocationId,
    },
    {
      ...tile,
      id: "scene_1",
      data: { created: "", id: "1", vornixSceneId: "1", type: "scene", props: {} },
      locationId: primaryLocationId,
    },
  ]);
});

test("tiles that nobody has read yet aren't overwritten", async () => {
  const root = await startApp();
  furnish(root);
  // The four tiles have to be in the storage before the store is cleared, or the restart would
  // have nothing to find.
  await answers();
  // As before the phone's storage has answered.
  root.dashboardStore.clearStore();
  // The store isn't loaded at this moment, so this empty list must not be saved over the four
  // tiles.
  root.dashboardStore.setTiles([]);
  await answers();
  expect(shown(await startApp())).toEqual(EVERYTHING);
});

test("tiles that are read as their user signs out are nobody else's", async () => {
  const root = await startApp();
  furnish(root);
  await answers();
  root.dashboardStore.clearStore();
  // Not awaited, so that the session changes while the storage is still being read.
  const reading = root.dashboardStore.loadTiles();
  startSession();
  // The late answer has to fail rather than fill the store, which now belongs to another session.
  await expect(reading).rejects.toThrow(/session/);
  expect([root.dashboardStore.tiles, root.dashboardStore.loaded]).toEqual([[], false]);
});

test("no tile is queued twice or placed twice", async () => {
  const root = await startApp();
  furnish(root);
  root.dashboardStore.repopulateDashboard();
  const [first, ...others] = root.dashboardStore.pendingTiles;
  if (!first) throw new Error("No options");
  place(root, [first]);
  // `others` holds three options. `first` is refused because it has a tile, and the second round
  // of `others` because they are queued already, which makes 1 + 3 = 4 complaints.
  root.dashboardStore.addPendingTiles([first, ...others, ...others]);
  expect(root.dashboardStore.pendingTiles).toEqual(others);
  expect(takeComplaints()).toHaveLength(1 + others.length);
});

test("tiles go with what they stand for, and only their devices are kept awake", async () => {
  const root = await startApp();
  furnish(root);
  const { customer } = cloud;
  // Looked up while the device is still in the cloud's list.
  const gone = cloud.idOf("Three");
  customer.devices = customer.devices.filter(({ name }) => name !== "Three");
  await root.devicesStore.fetchDeviceList();
  await answers();
  expect(shown(root)).toEqual(["Both", "One", "Two"]);
  expect(root.dashboardStore.keepAwakeDeviceIds).not.toContain(gone);
  // Three tiles are left, but the group's adds nothing to the two plugs.
  expect(root.dashboardStore.keepAwakeDeviceCount).toBe(2);
});

test("a visit keeps a camera awake for as long as it lasts, and one with a tile stays so", async () => {
  const root = await startApp();
  furnish(root);
  const { dashboardStore, devicesStore } = root;
  // The second id belongs to no device, so nothing but its visits can keep it awake.
  const [tiled, other] = [cloud.idOf("One"), "a camera without a tile"];
  // `other` is visited twice, as when two screens show the same camera.
  for (const id of [tiled, other, other]) dashboardStore.beginVisit(id);
  // A new list of devices makes the dashboard look again at what it keeps awake.
  await devicesStore.fetchDeviceList();
  await answers();
  // Visits are counted: `other` goes from two to one and stays awake, `tiled` from one to none and
  // stays awake for its tile.
  for (const id of [tiled, other]) dashboardStore.endVisit(id);
  expect(dashboardStore.keepAwakeDeviceIds).toEqual(expect.arrayContaining([tiled, other]));
  // The second end brings the count of `other` to zero, and only now is it let go.
  dashboardStore.endVisit(other);
  expect(dashboardStore.keepAwakeDeviceIds).toContain(tiled);
  expect(dashboardStore.keepAwakeDeviceIds).not.toContain(other);
});

test("tiles of groups stay until the app knows whether the brand has groups", async () => {
  furnish(await startApp());
  stop();
  // Built by hand rather than by `startApp`, which would fetch the config before signing in.
  const root = appStores();
  stops.push(setupRootStoreEventSubscriptions(root));
  await signIn(root);
  // The flag is false before the config has arrived too, so false alone is no reason to drop the
  // group's tile.
  expect(root.configStore.displayDeviceGroups).toBe(false);
  expect(root.dashboardStore.tiles).toHaveLength(4);

  // Holds for one request only. This time the false comes from the brand's config, and the tile
  // has to go.
  jest.spyOn(VornixSdk, "getAppConfig").mockResolvedValueOnce({ config: { displayDeviceGroups: false } });
  await root.configStore.fetchAppConfig();
  await answers();
  expect(shown(root)).toEqual(["One", "Three", "Two"]);
});

test("the tile of a deleted scene goes as soon as the scenes are there", async () => {
  const { accountId, primaryLocationId } = cloud.customer;
  const tile = { x: 0, y: 0, page: 0, w: 1, h: 1, locationId: primaryLocationId };
  await LocalStorage.setWithContext(accountId, "dashboardTiles", [
    { ...tile, id: "scene_1", data: { id: "1", type: "scene" } },
  ]);
  const { dashboardStore, scenesStore } = await startApp();
  // `signIn` fetches no scenes, so it isn't known yet that this one is gone, and its tile stays.
  expect(dashboardStore.tiles).toHaveLength(1);
  await scenesStore.getSceneList();
  // Checked without `answers` in between: the tile has to be gone by the time the list has been
  // awaited.
  expect(dashboardStore.tiles).toEqual([]);
});

test("a new group is offered to the dashboard", async () => {
  const { dashboardStore, groupsStore } = await startApp();
  const members = ["Two", "Three"].map((name) => cloud.device(name).vornixDevice_ObjectId);
  await groupsStore.createDeviceGroup("Lamps", "plug_group", members, true);
  // The dashboard wasn't furnished, yet the new group is alone in the queue: a start doesn't offer
  // the devices and groups that are there already.
  expect(dashboardStore.pendingTiles.map(({ data }) => data.name)).toEqual(["Lamps"]);
});

test("a group's tile is out of sight while the group is removed, and back in its place when it stays", async () => {
  const root = await startApp();
  furnish(root);
  const { dashboardStore, groupsStore } = root;
  const { tiles } = dashboardStore;
  const [{ id }] = groupsStore.groups;

  cloud.refuse("removeDeviceGroup");
  // Not awaited, so that the next line sees the dashboard while the request is under way.
  const refused = groupsStore.removeGroup(id);
  expect(shown(root)).toEqual(["One", "Three", "Two"]);
  // The refusal doesn't reject this promise; it shows in the tile that comes back.
  await refused;
  await answers();
  expect(shown(root)).toEqual(EVERYTHING);
  // Compares whole tiles in their order, so a tile put back at another place or at the end of the
  // list would fail.
  expect(dashboardStore.tiles).toEqual(tiles);
  takeComplaints();

  // The refusal was for one request, so this one succeeds and the tile is gone for good.
  await groupsStore.removeGroup(id);
  await answers();
  expect(dashboardStore.tiles).toHaveLength(tiles.length - 1);
});

test("a device that another phone has paired belongs to its location here too", async () => {
  const { dashboardStore, devicesStore } = await startApp();
  // Added in the cloud itself; the stores hear of it with the next list of devices.
  const id = cloud.addDevice("Smart Plug", "Four");
  await devicesStore.fetchDeviceList();
  await answers();
  expect(dashboardStore.selectedLocation?.devices).toContain(id);
});

describe("with a second location", () => {
  let root: Stores;
  let cabin: string;

  beforeEach(async () => {
    root = await startApp();
    furnish(root);
    // Creating a location turns the dashboard to it, so each test below begins at the empty cabin
    // while the four tiles are at home.
    const location = await root.locationStore.createLocation("Cabin");
    cabin = location?.locationId ?? "";
  });

  // A function, because each test has a cloud of its own.
  const home = () => cloud.customer.primaryLocationId;
  const selection = () => root.dashboardStore.selectedLocationId;

  test("the dashboard turns to a new location and remembers it", async () => {
    expect(selection()).toBe(cabin);
    expect((await startApp()).dashboardStore.selectedLocationId).toBe(cabin);
  });

  test("the dashboard stays where it is when another phone adds a location", async () => {
    // Goes past the stores, as a change from another phone would.
    await VornixSdk.createLocation({ accountId: cloud.customer.accountId, name: "Garden house" });
    await root.devicesStore.fetchDeviceList();
    await answers();
    // The primary location, the cabin and the new one. `listLocations` wasn't called again: the
    // new list of devices was enough to learn of it.
    expect([root.locationStore.locations.length, selection()]).toEqual([3, cabin]);
  });

  test("a location that was deleted elsewhere leaves its tiles and the dashboard to the primary one", async () => {
    const [group] = root.groupsStore.groups;
    const { tiles } = root.dashboardStore;
    // The group's tile moves to the cabin, so that the deletion has a tile to leave behind.
    root.dashboardStore.setTiles(
      tiles.map((tile) => (tile.data.id === group?.id ? { ...tile, locationId: cabin } : tile)),
    );
    expect(shown(root)).toEqual(["Both"]);
    // Deleted in the cloud only, so the app learns of it at the next start.
    cloud.customer.locations = cloud.customer.locations.filter(({ locationId }) => locationId !== cabin);

    root = await startApp();
    expect(selection()).toBe(home());
    expect(shown(root)).toEqual(EVERYTHING);
  });

  test("tiles follow a device that another phone moved", async () => {
    await VornixSdk.updateDeviceLocation(cabin, { deviceId: cloud.idOf("One") });
    await root.devicesStore.fetchDeviceList();
    await answers();
    // The cabin is still shown, and the tile has come there without being queued or placed anew.
    expect(shown(root)).toEqual(["One"]);
    root.dashboardStore.setSelectedLocation(home());
    expect(shown(root)).toEqual(["Both", "Three", "Two"]);
  });

  test("a recorder takes its cameras along, and those on the dashboard get places there", async () => {
    const recorder = cloud.addDevice("Wired Video Recorder", "Recorder");
    await root.devicesStore.fetchDeviceList();
    root.dashboardStore.setSelectedLocation(home());
    const [camera, other] = root.devicesStore.getRecorderChannels(cloud.device("Recorder").deviceId);
    // Only the first camera gets a tile, to tell it from `other`, which has none.
    place(root, getAddTileOptions(camera ? [camera] : [], []));
    await moveDevice(root, { deviceId: recorder, locationId: cabin });
    await answers();
    // A camera without a tile changes its location as well.
    expect(root.locationStore.getLocationById(cabin)?.devices).toContain(other?.id);
    // The recorder is queued although the test gave it no tile; of its cameras, only the one with
    // a tile is.
    expect(root.dashboardStore.movedPendingTiles.map(({ data }) => data.name)).toEqual([
      "Recorder",
      "Camera 1",
    ]);
  });

  test("tiles of moved devices wait for their new location, also beyond the end of the app", async () => {
    const plug = cloud.idOf("One");
    await root.locationStore.updateDeviceLocation(cabin, plug);
    // This list tells where the tile is to go. `usePendingTiles` places queued tiles only when
    // their device is in it with the location that is shown.
    root.authenticationStore.setMovedDevicesInfo([{ deviceId: plug, locationId: cabin }]);
    const queued = () => root.dashboardStore.movedPendingTiles.map(({ data }) => data.id);
    // The plug has left the tiles for the queue: the cabin is shown, and nothing lies there yet.
    expect([shown(root), queued()]).toEqual([[], [plug]]);

    root = await startApp();
    expect([shown(root), queued()]).toEqual([[], [plug]]);

    await root.authenticationStore.logout();
    // Emptied in memory only; the sign-in reads the queue back from the storage.
    expect(queued()).toEqual([]);
    await signIn(root);
    expect(queued()).toEqual([plug]);

    // The grid has laid them out.
    place(root, root.dashboardStore.movedPendingTiles);
    // `usePendingTiles` clears up in the same way after placing: the tiles leave the queue and the
    // moves leave their list.
    root.dashboardStore.clearPendingMovedTiles(root.dashboardStore.movedPendingTiles.map(({ id }) => id));
    root.authenticationStore.setMovedDevicesInfo([]);
    expect(shown(await startApp())).toEqual(["One"]);
  });

  test("tiles of a moved device go where it is when its new location is deleted unseen", async () => {
    const plug = cloud.idOf("One");
    await root.locationStore.updateDeviceLocation(cabin, plug);
    root.dashboardStore.setSelectedLocation(home());
    root.authenticationStore.setMovedDevicesInfo([{ deviceId: plug, locationId: cabin }]);
    await root.locationStore.deleteLocation(cabin);
    // The entry is redirected instead of dropped, or the tile would wait for a location that no
    // longer exists.
    expect(root.authenticationStore.movedDevicesInfo).toEqual([{ deviceId: plug, locationId: home() }]);
  });

  test("a new dashboard gives each location its own devices, and the groups to the primary one", async () => {
    await root.locationStore.updateDeviceLocation(cabin, cloud.idOf("One"));
    root.dashboardStore.repopulateDashboard();
    const targets = root.dashboardStore.pendingTiles.map(({ data, targetLocationId }) => [
      data.name,
      targetLocationId === cabin ? "Cabin" : "Home",
    ]);
    // The group stays at home although its member One is in the cabin. Made an object so that the
    // order of the queue doesn't matter.
    expect(Object.fromEntries(targets)).toEqual({ One: "Cabin", Two: "Home", Three: "Home", Both: "Home" });
  });
});

describe("in two tabs of a browser", () => {
  let tabs: { one: Stores; other: Stores };
  let cabin: string;

  beforeEach(async () => {
    const one = await startApp();
    furnish(one);
    cabin = (await one.locationStore.createLocation("Cabin"))?.locationId ?? "";
    lookAt(one, cloud.customer.primaryLocationId);
    // Everything has to be stored before the second tab opens, so that both begin with the same
    // four tiles.
    await answers();
    tabs = { one, other: await openTab() };
  });

  function lookAt({ dashboardStore }: Stores, locationId: string): void {
    dashboardStore.setSelectedLocation(locationId);
    // Sets a list that this tab hasn't changed and that may be outdated. Saving it must not bring
    // back what the other tab has removed.
    dashboardStore.setTiles(dashboardStore.tiles);
  }
  // Changes the list of this tab alone; the other one still holds the tile.
  const remove = ({ dashboardStore }: Stores, name: string) =>
    dashboardStore.setTiles(dashboardStore.tiles.filter(({ data }) => data.id !== cloud.idOf(name)));
  const arrange = ({ dashboardStore }: Stores, name: string, change: Partial<PlacedTile>) =>
    dashboardStore.setTiles(
      dashboardStore.tiles.map((tile) => (tile.data.id === cloud.idOf(name) ? { ...tile, ...change } : tile)),
    );
  /** The user looks at the cabin, where the grid finds places for the tiles of moved devices. */
  async function settle(tab: Stores): Promise<void> {
    // Comes first, because `place` puts tiles into the location that is shown.
    lookAt(tab, cabin);
    place(tab, tab.dashboardStore.movedPendingTiles);
    tab.authenticationStore.setMovedDevicesInfo([]);
    await answers();
  }
  /** By the names of their devices, with their rows. */
  const rowsOf = ({ dashboardStore, devicesStore }: Stores) =>
    Object.fromEntries(
      dashboardStore.tiles.map(({ data, y }) => [devicesStore.getDevice(data.id)?.name ?? "Both", y]),
    );

  // Each `act` changes both tabs, and `left` gives the rows that a new start has to find. Where
  // nothing is awaited between the changes, neither tab can have heard of the other's.
  test.each<{ what: string; act: (one: Stores, other: Stores) => unknown; left: Record<string, number> }>([
    {
      what: "tiles that one removes, while the other looks at another home",
      // `other` saves its list of four after both removals, and still only two tiles may be left.
      act: (one, other) => {
        remove(one, "One");
        remove(one, "Two");
        lookAt(other, cabin);
      },
      left: { Both: 0, Three: 0 },
    },
    {
      what: "a tile that one removes, while the other moves it and another one",
      // The removal of One wins over its move, while the move of Two to row 3 is kept.
      act: (one, other) => {
        remove(one, "One");
        arrange(other, "One", { y: 2 });
        arrange(other, "Two", { y: 3 });
      },
      left: { Both: 0, Two: 3, Three: 0 },
    },
    {
      what: "a tile that one moves, while the other drops what has left the household",
      // `other` drops Three from a list in which One is still in row 0; the stored row 2 must
      // survive that.
      act: async (one, other) => {
        arrange(one, "One", { y: 2 });
        cloud.customer.devices = cloud.customer.devices.filter(({ name }) => name !== "Three");
        await other.devicesStore.fetchDeviceList();
      },
      left: { Both: 0, One: 2, Two: 0 },
    },
    {
      what: "what couldn't be stored at first",
      act: async (one, other) => {
        remove(other, "Two");
        // Lets the removal of Two be stored first, or it could use up the single failure that is
        // set up next.
        await answers();
        jest.spyOn(LocalStorage, "setWithContext").mockRejectedValueOnce(new Error("Storage is full"));
        remove(one, "One");
        await answers();
        expect(takeComplaints()).toHaveLength(1);
        // The next successful save has to carry the failed removal along: One is gone as well, and
        // Two, which the other tab removed, doesn't return.
        arrange(one, "Three", { y: 1 });
      },
      left: { Both: 0, Three: 1 },
    },
  ])("the next start finds $what", async ({ act, left }) => {
    await act(tabs.one, tabs.other);
    await answers();
    // The restart closes both tabs, so the result comes from the storage and not from either tab's
    // memory.
    expect(rowsOf(await startApp())).toEqual(left);
  });

  test("the home that the user has chosen gives way to none that a tab shows by itself", async () => {
    await LocalStorage.setWithContext(cloud.customer.accountId, "selectedLocationId", "");
    const [one, other] = [await openTab(), await openTab()];
    lookAt(other, cabin);
    await answers();
    // This tab saves its tiles after the other one has chosen the cabin, but has chosen no home
    // itself, so the cabin has to stay.
    remove(one, "One");
    await answers();
    expect((await startApp()).dashboardStore.selectedLocationId).toBe(cabin);
  });

  test("tiles of a moved device wait for their home in both, and get their places once", async () => {
    const { one, other } = tabs;
    const plug = cloud.idOf("One");
    await moveDevice(one, { deviceId: plug, locationId: cabin });
    await answers();
    // A save from the other tab must leave the waiting tile of One in the storage.
    remove(other, "Two");
    await answers();
    // Opened while the tile still waits, so this tab has it in its queue too.
    const late = await openTab();
    await settle(one);
    expect(rowsOf(await openTab())).toEqual({ Both: 0, Three: 0, One: 0 });
    remove(one, "One");
    // `late` now places a tile that `one` has already placed and removed. It must not come back.
    await settle(late);
    expect(rowsOf(await startApp())).toEqual({ Both: 0, Three: 0 });
  });

  test("a moved device keeps its tile though the storage had no room for it at first", async () => {
    const { one } = tabs;
    await moveDevice(one, { deviceId: cloud.idOf("One"), locationId: cabin });
    await answers();
    // Kept before the spy takes its place; the mock passes other keys on to it and would otherwise
    // call itself.
    const store = LocalStorage.setWithContext;
    const full = jest
      .spyOn(LocalStorage, "setWithContext")
      .mockImplementation((context, key, value) =>
        key === "dashboardTiles" ? Promise.reject(new Error("Storage is full")) : store(context, key, value),
      );
    // The tiles can't be saved here, but the end of the move can, so the storage may hold One
    // neither as waiting nor as placed.
    await settle(one);
    full.mockRestore();
    takeComplaints();
    // With room again, any change of the tiles has to save One's new place too, not just Three's
    // row.
    arrange(one, "Three", { y: 1 });
    await answers();
    expect(rowsOf(await startApp())).toEqual({ Both: 0, One: 0, Two: 0, Three: 1 });
  });

  test("tiles that come from another home leave those that are there at their places", async () => {
    const { one, other } = tabs;
    arrange(other, "Three", { y: 1 });
    await answers();
    await one.locationStore.updateDeviceLocation(cabin, cloud.idOf("One"));
    await answers();
    // `fitTiles` lets those that come first in the list keep their places, so a newcomer has to be
    // last to be the one that gives way.
    expect((await startApp()).dashboardStore.tiles.at(-1)?.data.id).toBe(cloud.idOf("One"));
  });
});
