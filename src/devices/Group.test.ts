/*
 * Tests that a group acts as one device while each member keeps its own state. Changes and
 * countdowns show on the reachable members at once, and a refusal takes back only what it
 * concerns. Most tests follow one pattern: start a change without awaiting it, look at what shows
 * meanwhile, let the demo cloud answer and look again. The settings are read from the members and
 * not from the group.
 */
import { startDeviceLayer } from "@tests/support/deviceLayer";
import { takeComplaints } from "@tests/support/jestSetup";
import { isCancelledError } from "@/common/deferred";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { demoInternals } from "@/demo-cloud";

const BRIGHTNESS = "light.brightness";
/**
 * Everybody starts at 40, so a 40 in the checks below means untouched or taken back.
 */
const lit = { "light.stateOn": 1, [BRIGHTNESS]: 40 };

let layer: ReturnType<typeof startDeviceLayer>;

/** Three bulbs in a group, the third of which can't be reached. */
async function lightsTogether() {
  layer = startDeviceLayer({
    devices: [
      { product: "HL-BULB-C10", name: "One", settings: lit },
      { product: "HL-BULB-C10", name: "Two", settings: lit },
      { product: "HL-BULB-C10", name: "Dark", settings: { ...lit, status: "OFFLINE" } },
    ],
    groups: [{ name: "Together", type: "light_group", members: ["One", "Two", "Dark"] }],
  });
  await layer.signIn();
  return layer.groupsStore.groups[0];
}

/**
 * In the order One, Two, Dark. Dark can't be reached and has to stay at 40 throughout.
 */
const levels = () => ["One", "Two", "Dark"].map((name) => layer.device(name).data.light.brightness);
const objectId = (name: string) => layer.device(name).vornixDeviceByObjectId;

beforeEach(() => {
  jest.useFakeTimers();
});

afterEach(() => {
  layer.stop();
  jest.useRealTimers();
});

test("dims its members as one, and only the one that refuses goes back", async () => {
  const group = await lightsTogether();
  layer.cloud.silence("Two");
  const failed = group.updateGroupSetting(BRIGHTNESS, 70);
  // Checked before the cloud has answered: the new level shows at once, except on the member that
  // is offline.
  expect(levels()).toEqual([70, 70, 40]);
  await layer.settle();
  // The change resolves even so, with the object ids of the members that failed. An empty list
  // means that all went well.
  await expect(failed).resolves.toEqual([objectId("Two")]);
  expect(levels()).toEqual([70, 40, 40]);
  takeComplaints();
});

test("goes back as a whole when the cloud refuses the whole change", async () => {
  const group = await lightsTogether();
  layer.cloud.refuse("updateDeviceGroupSetting");
  const failed = group.updateGroupSetting(BRIGHTNESS, 70);
  await layer.settle();
  // Dark isn't listed, since the change was never meant for it.
  await expect(failed).resolves.toEqual([objectId("One"), objectId("Two")]);
  expect(levels()).toEqual([40, 40, 40]);
  takeComplaints();
});

test("a refused drag goes back to where each member stood before it", async () => {
  const group = await lightsTogether();
  // Gives the members different levels, 40 and 80, so that going back to one common value would be
  // noticed.
  await layer.finish(layer.device("Two").updateSetting(BRIGHTNESS, 80));
  // The steps of the drag show on the members only. The refused request comes after them, and its
  // way back must lead to the levels before the first step, not to the 70 of the last.
  for (const passed of [50, 60, 70]) await group.updateGroupSetting(BRIGHTNESS, passed, true);
  layer.cloud.refuse("updateDeviceGroupSetting");
  const failed = group.updateGroupSetting(BRIGHTNESS, 70);
  expect(levels()).toEqual([70, 70, 40]);
  await layer.finish(failed);
  expect(levels()).toEqual([40, 80, 40]);
  takeComplaints();
});

test("a refusal leaves alone what the user has chosen for a member since", async () => {
  const group = await lightsTogether();
  layer.cloud.refuse("updateDeviceGroupSetting");
  const failed = group.updateGroupSetting(BRIGHTNESS, 70);
  // Chosen while the group's request is still open. The refusal then puts Two back to 40 but must
  // not touch the 15 of One.
  const own = layer.device("One").updateSetting(BRIGHTNESS, 15);
  await layer.settle();
  await Promise.all([failed, own]);
  expect(levels()).toEqual([15, 40, 40]);
  takeComplaints();
});

test("sends only the value on which a control comes to rest", async () => {
  const group = await lightsTogether();
  const first = group.updateGroupSetting(BRIGHTNESS, 50, false, true);
  // Short enough for the second value to overtake the first, whose promise is then rejected as
  // cancelled.
  await jest.advanceTimersByTimeAsync(100);
  const second = group.updateGroupSetting(BRIGHTNESS, 60, false, true);
  await expect(first.catch(isCancelledError)).resolves.toBe(true);
  // Gives the second value time to come to rest and be sent.
  await jest.advanceTimersByTimeAsync(500);
  await expect(second).resolves.toEqual([]);
  expect(levels()).toEqual([60, 60, 40]);
  takeComplaints();
});

test("sends nothing more once its household has signed out", async () => {
  const group = await lightsTogether();
  // Signed out before the change is made, so the waiting request is cancelled and not sent.
  layer.signOut();
  const late = group.updateGroupSetting(BRIGHTNESS, 70, false, true);
  await layer.settle();
  await expect(late.catch(isCancelledError)).resolves.toBe(true);
});

test("shows its countdown on the members that can be reached", async () => {
  const group = await lightsTogether();
  const started = group.createTimer(1800, true, "light.stateOn");
  // `true` is the state to be ended, so the command carries its opposite, "0".
  expect(group.timers[0]).toMatchObject({ duration: 1800, command: { value: "0" } });
  await jest.advanceTimersByTimeAsync(500);
  await started;
  const countdowns = () => ["One", "Two", "Dark"].map((name) => layer.device(name).timers[0]?.duration);
  expect(countdowns()).toEqual([1800, 1800, undefined]);

  const cancelled = group.cancelTimer(layer.groupsStore.groups);
  await jest.advanceTimersByTimeAsync(500);
  await cancelled;
  // A cancelled countdown stays in the members' lists with a duration of 0. Dark never had one.
  expect(countdowns()).toEqual([0, 0, undefined]);
});

test("a member of two groups shows the other one's countdown when the first is cancelled", async () => {
  layer = startDeviceLayer({
    devices: ["One", "Two", "Three"].map((name) => ({ product: "HL-BULB-C10", name })),
    groups: [
      { name: "Left", type: "light_group", members: ["One", "Two"] },
      { name: "Right", type: "light_group", members: ["Two", "Three"] },
    ],
  });
  await layer.signIn();
  const [left, right] = layer.groupsStore.groups;
  await layer.finish(left.createTimer(600, true, "light.stateOn"));
  await layer.finish(right.createTimer(1800, true, "light.stateOn"));
  // Two belongs to both groups and shows the 600 s of Left while both countdowns run.
  expect(layer.device("Two").timers[0]?.duration).toBe(600);
  // The cancelling group is handed all groups, and Two goes on to show the 1800 s of Right.
  await layer.finish(left.cancelTimer(layer.groupsStore.groups));
  await layer.settle();
  expect(layer.device("Two").timers[0]?.duration).toBe(1800);
});

test("a countdown that the cloud refuses leaves the one that runs", async () => {
  const group = await lightsTogether();
  await layer.finish(group.createTimer(1800, true, "light.stateOn"));
  layer.cloud.refuse("createDeviceGroupTimer");
  // The `catch` is attached at once, so the refusal can't surface as an unhandled rejection while
  // the layer runs on.
  const refused = group.createTimer(60, true, "light.stateOn").catch(() => "refused");
  await expect(layer.finish(refused)).resolves.toBe("refused");
  // The new countdown of 60 s is withdrawn and the old one is back in its place.
  expect(group.timers[0].duration).toBe(1800);
  takeComplaints();
});

test("a countdown that two phones cancel at once is gone on both", async () => {
  const group = await lightsTogether();
  await layer.finish(group.createTimer(1800, true, "light.stateOn"));
  // Plays the other phone: it goes straight to the SDK, past the group, and asks first.
  const other = VornixSdk.cancelDeviceGroupTimer("light.stateOn", group.id);
  const own = group.cancelTimer(layer.groupsStore.groups).catch(() => "refused");
  // One of the two calls is refused, yet the countdown must not come back, since it is gone from
  // the cloud.
  await expect(layer.finish(Promise.all([other, own]))).resolves.toContain("refused");
  expect(group.timers).toEqual([]);
  expect(layer.device("One").timers[0]?.duration).toBe(0);
  takeComplaints();
});

test("follows what another phone does to its members", async () => {
  const group = await lightsTogether();
  const [one, two] = [objectId("One"), objectId("Two")];
  const { cloud } = demoInternals;
  // Comes as an event from the cloud, not as an answer to a request. The group takes over the new
  // list at once, without Dark, so nothing is awaited before the check.
  cloud.announce({
    event_type: "device_group_change",
    device_id: layer.device("One").id,
    device_group_id: group.id,
    new_value: [{ devices: [one, two] }],
  });
  expect(group.deviceIds).toEqual([one, two]);
});
