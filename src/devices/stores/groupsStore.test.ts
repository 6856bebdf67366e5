/*
 * Runs the groups store against a simulated cloud under a fake clock, with the devices store
 * signed in beside it. The tests follow a group through creation, change and removal, and check
 * that the phone's view, the cloud's data and the members' countdowns agree. Several replay a list
 * that was written before a change, or drop, delay or refuse calls, to pin down which side wins.
 * Each test starts its own layer from the same household.
 */
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { takeComplaints } from "@tests/support/jestSetup";
import { pause } from "@/common/pause";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import type { GroupsStore } from "./types";

let layer: ReturnType<typeof startDeviceLayer>;

/**
 * Four bulbs and one group of two. Two is the smallest group that lasts, so taking either member
 * away ends it.
 */
const household = {
  devices: ["One", "Two", "Three", "Four"].map((name) => ({ product: "HL-BULB-C10", name })),
  groups: [{ name: "Together", type: "light_group", members: ["One", "Two"] }],
};

async function signIn() {
  layer = startDeviceLayer(household);
  await layer.signIn();
  return layer.groupsStore;
}

/**
 * Groups list their members by object id, not by the id that the devices store looks devices up
 * with. Devices must be loaded before this is called.
 */
const objectIds = (...names: string[]) => names.map((name) => layer.device(name).vornixDeviceByObjectId);

beforeEach(() => {
  jest.useFakeTimers();
});

afterEach(() => {
  layer.stop();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test("a group drives the very devices of the household, and goes when it would have but one left", async () => {
  const store = await signIn();
  const [one, two] = store.groups[0].devices;
  // The group must hold the same Device objects as the household, not copies, so that a change
  // through one is seen through the other.
  expect(one === layer.device("One") && two === layer.device("Two")).toBe(true);
  expect(store.groups[0].fullModel?.type).toBe("light_group");
  await layer.finish(store.createDeviceGroup("All", "light_group", objectIds("One", "Two", "Three"), false));
  // Without Two, "Together" would have one member left and "All" still two, so just the first of
  // them ends.
  expect(store.getGroupsEndingWith(two).map(({ name }) => name)).toEqual(["Together"]);

  // Where the cloud hears nothing of its end, the group would stay there, and nobody could reach it.
  layer.cloud.lose("removeDeviceGroup");
  await layer.finish(layer.devicesStore.removeDevice(two.id));
  await jest.advanceTimersByTimeAsync(5000);
  // The cloud has to lose "Together" as well, although the call for its end got lost.
  expect(layer.cloud.customer.groups.map(({ name }) => name)).toEqual(["All"]);
  expect(store.groups.map(({ name, deviceIds }) => [name, deviceIds])).toEqual([
    ["All", objectIds("One", "Three")],
  ]);
  takeComplaints();
});

test("a group that is listed before its devices shows as soon as they are there", async () => {
  layer = startDeviceLayer(household);
  // The group list arrives first, so the group is known while none of its members are. It is in
  // groupList but not yet in groups.
  layer.cloud.delay("listDevices", 1000);
  await layer.signIn();
  expect(layer.groupsStore.groupList).toHaveLength(1);
  expect(layer.groupsStore.groups).toHaveLength(0);
  // The next list is late, so that it can't be the one that shows the group.
  layer.cloud.delay("listDeviceGroups", 1000);
  await jest.advanceTimersByTimeAsync(1000);
  expect(layer.groupsStore.groups[0]?.devices).toHaveLength(2);
});

test("a new group is there at once and its tiles are offered", async () => {
  const store = await signIn();
  const creation = store.createDeviceGroup("Desk", "light_group", objectIds("Two", "Three"), true);
  await layer.finish(creation);
  // createDeviceGroup leaves the id of the new group in groupId, which is how it is found here.
  const group = store.getGroup(store.groupId);
  expect(group).toMatchObject({ name: "Desk", deviceIds: objectIds("Two", "Three") });
  expect(group?.accountId).toBe(layer.cloud.customer.accountId);
});

test("a removed group is gone at once, and back when the cloud keeps it, which the user is told", async () => {
  const store = await signIn();
  layer.cloud.refuse("removeDeviceGroup");
  // Not awaited yet: the next check sees the group gone before the cloud has answered.
  const removal = store.removeGroup(store.groups[0].id);
  expect(store.groups).toHaveLength(0);
  await layer.finish(removal);
  expect(store.groups).toHaveLength(1);
  expect(store.failedRemoval).toBe("Together");
  takeComplaints();
});

test("members that two phones add stay, whatever one of them didn't hear of", async () => {
  const store = await signIn();
  const [group] = store.groups;
  // From here this phone doesn't hear what others change, so it still believes in One and Two.
  layer.cloud.dropLiveChannel();
  const { _id, accountId } = layer.cloud.customer.groups[0];
  // Goes straight to the cloud, as another phone would, and adds Three behind the store's back.
  await layer.finish(
    VornixSdk.updateDeviceGroup({ devices: objectIds("One", "Two", "Three") }, accountId, _id),
  );
  // The store sends One, Two and Four from its old view. Written as it is, that would throw Three
  // out; what counts is the difference, Four added, which on top of One, Two and Three gives all
  // four.
  await layer.finish(group.updateGroup("devices", objectIds("One", "Two", "Four")));
  const members = objectIds("One", "Two", "Three", "Four");
  expect(layer.cloud.customer.groups[0].devices).toEqual(members);
  expect(group.data.devices).toEqual(members);
});

test("a member that leaves loses the countdown of its group", async () => {
  const store = await signIn();
  const [group] = store.groups;
  const started = group.createTimer(600, true, "light.stateOn");
  await jest.advanceTimersByTimeAsync(500);
  await started;
  // Two leaves and Three joins while 600 seconds are running: Two drops to 0, One keeps its
  // countdown and Three takes it over.
  store.updateDevicesDataInGroup(group.id, objectIds("One", "Three"));
  await jest.advanceTimersByTimeAsync(500);
  const countdowns = ["One", "Two", "Three"].map((name) => layer.device(name).timers[0]?.duration);
  expect(countdowns).toEqual([600, 0, 600]);
});

test("a group that loses all members but one takes its countdown along", async () => {
  const store = await signIn();
  const [group] = store.groups;
  await layer.finish(group.createTimer(600, true, "light.stateOn"));
  // One member is too few for a group, so it disappears. The countdown ends on both bulbs, also on
  // One, which was still listed as a member.
  store.changeGroup(group.id, { devices: objectIds("One") });
  await layer.settle();
  expect(store.groups).toHaveLength(0);
  expect(["One", "Two"].map((name) => layer.device(name).timers[0]?.duration)).toEqual([0, 0]);
});

test("a removed group takes its countdown along", async () => {
  const store = await signIn();
  const [group] = store.groups;
  await layer.finish(group.createTimer(600, true, "light.stateOn"));
  // Makes sure that the countdown really ran, or the 0 at the end would prove nothing.
  expect(layer.device("One").timers[0]?.duration).toBe(600);
  await layer.finish(store.removeGroup(group.id));
  expect(layer.device("One").timers[0]?.duration).toBe(0);
});

// Each row has the end of the test's title, the change to make, and the groups that must be there
// once the old list has arrived.
test.each<[string, (store: GroupsStore) => Promise<unknown>, object[]]>([
  [
    "end a countdown",
    ({ groups }) => groups[0].createTimer(600, true, "light.stateOn"),
    [{ timers: [{ duration: 600 }] }],
  ],
  ["take back a name", ({ groups }) => groups[0].updateGroup("name", "Desk"), [{ name: "Desk" }]],
  [
    "drop a new group",
    (store) => store.createDeviceGroup("Desk", "light_group", objectIds("Two", "Three"), true),
    [{ name: "Together" }, { name: "Desk" }],
  ],
  ["bring a removed group back", (store) => store.removeGroup(store.groups[0].id), []],
])("a list that was written before a change doesn't %s", async (_what, change, expected) => {
  const store = await signIn();
  const written = await layer.finish(VornixSdk.listDeviceGroups());
  // The list from before the change is handed out once, 1000 ms late. The fetch begins first and
  // the change falls into the wait, so the answer is out of date when it comes.
  jest.spyOn(VornixSdk, "listDeviceGroups").mockReturnValueOnce(pause(1000).then(() => written));
  const list = store.fetchGroupList();
  await layer.finish(change(store));
  await jest.advanceTimersByTimeAsync(1000);
  await list;
  // toMatchObject also compares the length of arrays, so a group too many fails, and the empty
  // array of the last row means that none may be left.
  expect(store.groups).toMatchObject(expected);
});

test("a list arrives also when something changes all the time", async () => {
  const store = await signIn();
  const [group] = store.groups;
  const written = await layer.finish(VornixSdk.listDeviceGroups());
  // Each answer is preceded by a change made while it was being fetched, so it never counts as
  // fresh. The fetch has to settle for one in the end, or it would go on asking.
  jest.spyOn(VornixSdk, "listDeviceGroups").mockImplementation(async () => {
    store.changeGroup(group.id, { name: "Renamed" });
    return written;
  });
  expect(await layer.finish(store.fetchGroupList())).toHaveLength(1);
});

test("a removed group stays away though a list still had it while the cloud removed it", async () => {
  const store = await signIn();
  // The cloud needs 1000 ms for the removal, so the list fetched meanwhile still has the group.
  // The store must neither show it then nor keep it once the removal is through.
  layer.cloud.delay("removeDeviceGroup", 1000);
  const removal = store.removeGroup(store.groups[0].id);
  await layer.finish(store.fetchGroupList());
  await jest.advanceTimersByTimeAsync(1000);
  await removal;
  expect(store.groups).toHaveLength(0);
});
