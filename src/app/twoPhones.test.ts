/*
 * Plays two phones that change the same record in the cloud, though only one of them really runs.
 * The other is played by changing `home.cloud.customer` directly once the live channel is dropped,
 * so the stores still hold the old record when their own change begins. The first table expects
 * both changes to end up in the cloud; the second expects a change to a removed record to tell the
 * user and to clear the record from the stores.
 */
import { settle, startHome } from "@tests/support/devicePage";
import { takeComplaints } from "@tests/support/jestSetup";
import { attempt } from "@/core/attempt";
import type { RootStore } from "@/core/rootStore";
import type { CloudOperation } from "@/core/sdk/operations";
import type { CustomerState } from "@/demo-cloud/state";
import { Alert } from "@/platform/alert";

type Home = Awaited<ReturnType<typeof startHome>>;

interface Case {
  record: string;
  /** By which the newest record is read. */
  question: CloudOperation;
  /** Somebody else's phone, of which this one has heard nothing yet. */
  others: (customer: CustomerState) => void;
  /**
   * Gets both arguments because some changes go through a store and others through the `device`
   * and `group` helpers of the home.
   */
  own: (stores: RootStore, home: Home) => Promise<unknown>;
  /**
   * Picks out one value from each phone's change, so that a lost change of either side shows in
   * the comparison.
   */
  both: (customer: CustomerState) => unknown;
  expected: unknown;
}

const PLUG = "Smart Plug";
const action = (home: Pick<Home, "cloud">, name: string) => ({
  device_id: home.cloud.idOf(name),
  action_type: "setting",
  target_state: '{"powerStateOn":1}',
});

let home: Home;

beforeEach(async () => {
  home = await startHome({
    devices: ["Lamp", "Fan", "Kettle"].map((name) => ({ product: PLUG, name })),
    groups: [{ name: "Kitchen", type: "plug_group", members: ["Lamp", "Fan"] }],
  });
  const { stores, cloud } = home;
  cloud.customer.rules.push({
    id: "rule",
    rule_name: "Morning",
    event_type: "schedule",
    enabled: true,
    timeFrames: [{ days: ["Mon"], start_offset_ms: 0, end_offset_ms: 0 }],
    actions: [{ device_id: cloud.idOf("Lamp"), commands: ["power_on"] }],
  });
  cloud.customer.scenes.push({
    scene_id: "scene",
    name: "Breakfast",
    actions: [action(home, "Lamp"), action(home, "Kettle")],
  });
  const listed = Promise.all([
    stores.locationStore.listLocations(),
    stores.rulesStore.getRulesList(),
    stores.scenesStore.getSceneList(),
  ]);
  await settle();
  await listed;
  // Dropped only after the lists are in: the stores need their records to change, but must not
  // hear of what the other phone does next.
  cloud.dropLiveChannel();
});
afterEach(() => home.stop());

test.each<Case>([
  {
    record: "a home",
    question: "listLocationsByAccount",
    others: ({ locations: [kept] }) => Object.assign(kept, { address: { address_line_1: "1 New Street" } }),
    own: ({ locationStore }) =>
      locationStore.updateLocation(locationStore.primaryLocationId ?? "", { name: "Villa" }),
    both: ({ locations: [kept] }) => [kept.name, kept.address?.address_line_1],
    expected: ["Villa", "1 New Street"],
  },
  {
    record: "a group",
    question: "listDeviceGroups",
    // Adds a third device to a group of two, so a count of 3 after the renaming proves that the
    // old member list was not written back.
    others: ({ groups: [kept], devices }) => kept.devices.push(devices[2].vornixDevice_ObjectId),
    own: (_stores, { group }) => group("Kitchen").updateGroup("name", "Cooking"),
    both: ({ groups: [kept] }) => [kept.name, kept.devices.length],
    expected: ["Cooking", 3],
  },
  {
    record: "a rule",
    question: "listRules",
    others: ({ rules: [kept] }) => Object.assign(kept, { rule_name: "Early morning" }),
    // Spreads the rule it is given. Were that the stale one, "Morning" would return to the cloud,
    // so "Early morning" shows that the change was applied to the newest record.
    own: ({ rulesStore }) => rulesStore.updateRule("rule", (rule) => ({ ...rule, enabled: false })),
    both: ({ rules: [kept] }) => [kept.rule_name, kept.enabled],
    expected: ["Early morning", false],
  },
  {
    record: "a scene",
    question: "listScenes",
    // Takes one of the scene's two actions away; the 1 expected below would be 2 if the renaming
    // sent the old actions along.
    others: ({ scenes: [kept] }) => kept.actions.pop(),
    own: ({ scenesStore }) => scenesStore.updateScene("scene", (scene) => ({ ...scene, name: "Brunch" })),
    both: ({ scenes: [kept] }) => [kept.name, kept.actions.length],
    expected: ["Brunch", 1],
  },
  {
    record: "a profile",
    question: "authenticateByToken",
    others: (customer) => Object.assign(customer, { lastName: "Reyes" }),
    // The last name sent is the one this phone still holds, not an edit of its own. Expecting
    // "Reyes" shows that such an unchanged field doesn't overwrite the other phone's.
    own: ({ authenticationStore: { profile, updatePersonalDetails } }) =>
      updatePersonalDetails({ firstName: "Robin", lastName: profile?.lastName ?? "" }),
    both: ({ firstName, lastName }) => [firstName, lastName],
    expected: ["Robin", "Reyes"],
  },
])(
  "two phones change different things in $record, and both changes stay though a question gets lost",
  async (one) => {
    one.others(home.cloud.customer);
    // Set before the change starts, so that it is the change's own reading of the newest record
    // that gets lost.
    home.cloud.lose(one.question);
    const change = one.own(home.stores, home);
    // The change is under way but not yet awaited, which leaves room to let several answers
    // through, one round at a time.
    for (let answer = 0; answer < 8; answer += 1) await settle();
    await change;
    takeComplaints();
    expect(one.both(home.cloud.customer)).toEqual(one.expected);
  },
);

test.each<Pick<Case, "record" | "others" | "own"> & { left: (stores: RootStore) => readonly unknown[] }>([
  {
    record: "a device",
    others: (customer) => customer.devices.splice(2, 1),
    own: (_stores, { device }) => device("Kettle").updateSetting("name", "Pot"),
    // Looks for the kettle alone, as the lamp and the fan stay. The other cases have a single
    // record and expect the whole list to be empty.
    left: ({ devicesStore }) => devicesStore.devices.filter(({ name }) => name === "Kettle"),
  },
  {
    record: "a group",
    others: (customer) => customer.groups.pop(),
    own: (_stores, { group }) => group("Kitchen").updateGroup("name", "Cooking"),
    left: ({ groupsStore }) => groupsStore.groups,
  },
  {
    record: "a rule",
    others: (customer) => customer.rules.pop(),
    own: ({ rulesStore }) => rulesStore.updateRule("rule", (rule) => ({ ...rule, rule_name: "Early" })),
    left: ({ rulesStore }) => rulesStore.rules,
  },
  {
    record: "a scene",
    others: (customer) => customer.scenes.pop(),
    own: ({ scenesStore }) => scenesStore.updateScene("scene", (scene) => ({ ...scene, name: "Brunch" })),
    left: ({ scenesStore }) => scenesStore.scenes,
  },
])("a change of $record that another phone has removed says so, and it goes here too", async (one) => {
  const alert = jest.spyOn(Alert, "alert").mockReturnValue();
  one.others(home.cloud.customer);
  const change = attempt(one.own(home.stores, home), { messageTx: "rules.errorSave" });
  for (let answer = 0; answer < 10; answer += 1) await settle();
  await change;
  takeComplaints();
  // Compared as sets: the same message may come more than once, but no message at all, or a second
  // different one, fails.
  expect(new Set(alert.mock.calls.map(([, message]) => message))).toEqual(
    new Set([expect.stringMatching(/^This has been removed/)]),
  );
  expect(one.left(home.stores)).toEqual([]);
});
