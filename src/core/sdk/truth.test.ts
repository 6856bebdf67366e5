/*
 * Sends the SDK's changes to a demo cloud that can lose a request, lose only its answer, delay or
 * refuse it, and checks that the app finds out what really happened. The table of changes supplies
 * the arguments for each one and prepares the cloud for it; start sets up session, cloud and
 * customer, and call sends a change while the fake clock runs on. Arguments are built before a
 * mishap is set, because building them may send requests too. isOutcomeUnknown and isNewsOfSuccess
 * show what the user would be told meanwhile.
 */
import { startDemoCloud, TEST_ACCOUNT } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { startSession } from "@/common/session";
import { demoCloud } from "@/demo-cloud";
import type { CustomerState } from "@/demo-cloud/state";
import { afterSilence, type Change } from "./afterSilence";
import type { CloudOperation, CloudOperations, RuleRecord, SceneRequest } from "./operations";
import { introduceCustomer, isNewsOfSuccess, isOutcomeUnknown } from "./truth";
import { VornixSdk } from "./vornixSdk";

type Cloud = ReturnType<typeof startDemoCloud>;
type Args<Name extends Change> = Parameters<CloudOperations[Name]>;

/**
 * The tests look devices up by these names. The two lamps form the group, and the camera, feeder
 * and garage devices are there for deeds that can be repeated, such as a siren or a portion.
 */
const DEVICES = [
  { product: "Smart Plug", name: "Coffee maker" },
  { product: "Smart Color Bulb", name: "Lamp" },
  { product: "Smart Color Bulb", name: "Other lamp" },
  { product: "Pet Feeder", name: "Feeder" },
  { product: "Indoor Camera", name: "Camera" },
  { product: "Garage Door Controller", name: "Garage" },
  { product: "Garage Door Opener", name: "Opener" },
];
const PHONE = "+15550100999";
const now = () => new Date().toISOString();

/**
 * A function rather than a constant, so that createTime is the moment of the call.
 */
const timer = () => ({
  timers: [
    { timerId: "timer", duration: 5, createTime: now(), command: { name: "light.stateOn", value: 0 } },
  ],
});
const rule = (cloud: Cloud): Partial<RuleRecord> => ({
  rule_name: "Lamp at night",
  event_type: "schedule",
  actions: [{ device_id: cloud.idOf("Lamp"), commands: ["turn on"] }],
});
const scene = (cloud: Cloud): SceneRequest => ({
  name: "Evening",
  actions: [
    { device_id: cloud.idOf("Lamp"), action_type: "setting", target_state: '{"light.brightness":30}' },
  ],
});
const homeId = (cloud: Cloud) => cloud.customer.locations[0]?.locationId ?? "";
/**
 * Adds a second home, so that deleting it or moving devices there leaves the customer's first home
 * alone.
 */
const newHome = async (cloud: Cloud) =>
  (await VornixSdk.createLocation({ accountId: cloud.customer.accountId, name: "Cabin" })).locationId;
const newGroup = async (cloud: Cloud) => {
  const { _id = "" } = await VornixSdk.createDeviceGroup(group(cloud));
  return _id;
};
/**
 * Members are listed by object id, not by the id that idOf gives and that device commands take.
 */
const group = (cloud: Cloud) => ({
  name: "Lamps",
  type: "light_group",
  devices: ["Lamp", "Other lamp"].map((name) => cloud.device(name).vornixDevice_ObjectId),
});
/**
 * Takes the promise itself, so a row can pass on an SDK call directly; an answer without an id
 * becomes an empty string.
 */
const idOf = async (made: Promise<{ id?: string } | undefined>) => (await made)?.id ?? "";

/** What each change is tried with, after what has to be there before. */
const changes: {
  /**
   * Ties each row to the parameters of the SDK method with the same name, so a changed signature
   * shows up here as a type error. Rows may be absent; a test below lists which ones are.
   */
  [Name in Change]?: (cloud: Cloud) => Args<Name> | Promise<Args<Name>>;
} = {
  registerUser: () => [
    {
      brand: "halvo",
      emailid: "new.person@halvo.test",
      firstname: "N",
      lastname: "P",
      password: "new-home-1",
    },
    "halvo",
  ],
  resendVerifyEmail: () => [{ email: TEST_ACCOUNT.email }, "halvo"],
  forgotPassword: () => [{ email: TEST_ACCOUNT.email }, "halvo"],
  mfaTriggerEmailOTP: () => [],
  mfaResendConfigureOTP: () => [{ phoneNumber: PHONE }],
  mfaUpdatePhoneNumber: () => [{ phoneNumber: PHONE }],
  updatePhoneNumber: () => [{ brand: "halvo", phoneNumber: PHONE, withVerification: true }],
  updatePassword: () => [{ oldPassword: TEST_ACCOUNT.password, password: "another-home-2" }],
  updatePersonalDetails: () => [{ firstname: "Robin", lastname: "Reyes" }],
  async verifyPhoneNumber(cloud) {
    // The code can be read only after it has been sent, so the number is first submitted with
    // verification on.
    await VornixSdk.updatePhoneNumber({ brand: "halvo", phoneNumber: PHONE, withVerification: true });
    return [{ brand: "halvo", phoneNumber: PHONE, otp: cloud.readCode(PHONE) ?? "" }];
  },
  async removePhoneNumber() {
    await VornixSdk.updatePhoneNumber({ brand: "halvo", phoneNumber: PHONE, withVerification: false });
    return [];
  },
  async enableMFA(cloud) {
    // The order matters: the passcode has to be sent by e-mail before readCode can find it under
    // that address.
    await VornixSdk.getMFASettingsByUser();
    await VornixSdk.mfaTriggerEmailOTP();
    return [{ brand: "halvo", oneTimePasscode: cloud.readCode(TEST_ACCOUNT.email) ?? "" }];
  },
  disableMFA(cloud) {
    // Written straight into the cloud's state, which spares the whole sign-up for two-step
    // verification.
    cloud.customer.twoStep = { email: true, phone: "" };
    return [];
  },
  snoozeNotifications: (cloud) => [{ minutes: -1, snooze: true }, cloud.customer.userId],
  createAccountDeletionRequest: () => [],
  cancelAccountDeletionRequest(cloud) {
    cloud.customer.status = "pending_delete";
    return [];
  },

  createLocation: (cloud) => [{ accountId: cloud.customer.accountId, name: "Cabin" }],
  updateLocation: (cloud) => [
    homeId(cloud),
    { name: "Our home", address: cloud.customer.locations[0]?.address },
  ],
  deleteLocation: async (cloud) => [await newHome(cloud)],
  updateDeviceLocation: async (cloud) => [await newHome(cloud), { deviceId: cloud.idOf("Lamp") }],
  updateAccountPrimaryLocation: async (cloud) => [
    cloud.customer.accountId,
    { locationId: await newHome(cloud) },
  ],

  removeDevice: (cloud) => ["", cloud.idOf("Lamp"), "halvo"],
  sendDeviceCommand: (cloud) => ["PlaySiren", cloud.idOf("Camera")],
  updateSettings: (cloud) => [{ valueJson: "1" }, "petFeeder.quickFeeding", cloud.idOf("Feeder")],
  createDeviceTimer: (cloud) => [timer(), cloud.idOf("Lamp")],
  async cancelDeviceTimer(cloud) {
    await VornixSdk.createDeviceTimer(timer(), cloud.idOf("Lamp"));
    return ["timer", cloud.idOf("Lamp")];
  },

  createDeviceGroup: (cloud) => [group(cloud)],
  removeDeviceGroup: async (cloud) => [cloud.customer.accountId, await newGroup(cloud)],
  updateDeviceGroup: async (cloud) => [
    { name: "All lamps" },
    cloud.customer.accountId,
    await newGroup(cloud),
  ],
  createDeviceGroupTimer: async (cloud) => [timer(), await newGroup(cloud)],
  async cancelDeviceGroupTimer(cloud) {
    const groupId = await newGroup(cloud);
    await VornixSdk.createDeviceGroupTimer(timer(), groupId);
    // A group's timer is cancelled by the setting that its command changes, whereas a single
    // device's timer goes by its timerId, "timer".
    return ["light.stateOn", groupId];
  },

  addRule: (cloud) => [rule(cloud)],
  async updateRule(cloud) {
    const id = await idOf(VornixSdk.addRule(rule(cloud)));
    // The rule goes out whole, with the id that the cloud gave it; only enabled differs from what
    // was added, so that is the change to be found again.
    return [{ ...rule(cloud), id, enabled: false }];
  },
  deleteRule: async (cloud) => [await idOf(VornixSdk.addRule(rule(cloud)))],
  addScene: (cloud) => [scene(cloud)],
  async updateScene(cloud) {
    const scene_id = await idOf(VornixSdk.addScene(scene(cloud)));
    return [{ ...scene(cloud), scene_id, name: "Night" }];
  },
  deleteScene: async (cloud) => [await idOf(VornixSdk.addScene(scene(cloud)))],
  triggerScene: async (cloud) => [await idOf(VornixSdk.addScene(scene(cloud)))],

  async deleteActivity(cloud) {
    cloud.detect("Camera");
    // The range is wide enough for the event just detected, whatever the clock says; the first
    // document is then the one to delete.
    const { docs } = await VornixSdk.listActivityV2("20200101T000000Z", "20990101T000000Z");
    return [{ activityIds: docs.slice(0, 1).map(({ id }) => id) }, "halvo"];
  },
  enableSendHelpOnAccount(cloud) {
    // The plan and a verified phone number are put in place before help is switched on.
    cloud.changePlan({ planCode: "premium_yearly" });
    Object.assign(cloud.customer, { phoneNumber: PHONE, phoneNumberVerified: true });
    return [{ enabled: true }];
  },
  resumeSubscription(cloud) {
    const paused = { pause_effective: now(), paused_until: now() };
    cloud.changePlan({ planCode: "plus_yearly", subscription: { paused } });
    return [`${cloud.customer.accountId}-plan`];
  },
};

// With a fake clock, waits of many seconds pass at once and a test can look at the state at an
// exact moment in between.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
// Each test takes the complaints about the requests that failed on purpose.

/** Sending them again is how the app finds out. */
const isSentAgain = (name: Change) => "again" in afterSilence[name];

/**
 * The customer is introduced only once the cloud exists, as the ids come from there. readProfile
 * is a function, so the profile is requested when somebody needs it and not here.
 */
function start(): Cloud {
  startSession();
  const cloud = startDemoCloud({ devices: DEVICES });
  const { accountId, email } = cloud.customer;
  introduceCustomer({
    accountId,
    email,
    brand: "halvo",
    readProfile: () => VornixSdk.authenticateByToken("halvo", `demo-refresh:${accountId}`),
  });
  return cloud;
}

/** Lets the time pass that the cloud may take to write its history. */
async function call(name: Change, args: unknown[]): Promise<unknown> {
  const outcome: Promise<unknown> = Reflect.apply(VornixSdk[name], VornixSdk, args);
  // Marks a rejection as handled while the clock is still moving; otherwise it could surface as an
  // unhandled one before the caller gets to await it. The promise returned below is the original,
  // so the caller still sees the failure.
  outcome.catch(() => undefined);
  await jest.advanceTimersByTimeAsync(10_000);
  return outcome;
}

/** Without what differs from one moment to the next. */
const households = (cloud: Cloud) =>
  JSON.stringify({
    ...cloud.customer,
    happenings: undefined,
    wrongPasswords: 0,
    devices: cloud.customer.devices.length,
  });

it("tries every change that the app makes sure of", () => {
  // A row added to afterSilence with "look" or "again" fails this test until it has an entry in
  // changes or is named below. The names are compared in the order of afterSilence.
  const watched = Object.entries(afterSilence).filter(([, row]) => "look" in row || "again" in row);
  const missing = watched.map(([name]) => name).filter((name) => !(name in changes));
  // The one needs a sign-in that waits for a code, the others have groups of lamps and rings at the door.
  expect(missing).toEqual(["mfaResendOTP", "updateDeviceGroupSetting", "respondToEvent"]);
});

// A new row in changes gets both tests without further work.
describe.each(Object.keys(changes) as Change[])("%s", (name) => {
  it("counts as done when only its answer got lost, and leaves the cloud as one call does", async () => {
    const cloud = start();
    const args = await changes[name]?.(cloud);
    cloud.loseAnswer(name);
    // An undefined result would fail here too, so a change whose answer got lost still has to
    // resolve to some value.
    await expect(call(name, args ?? [])).resolves.toBeDefined();
    expect(isOutcomeUnknown()).toBe(false);
    takeComplaints();
  });

  it("counts as failed when the cloud never heard of it, and works at the second try", async () => {
    const cloud = start();
    const args = (await changes[name]?.(cloud)) ?? [];
    const before = households(cloud);
    cloud.lose(name);
    // A request that is repeated gets over the loss within this one call, so there is no failure
    // to expect. Any other change has to report it, leave the customer's state as it was, and
    // succeed when the user tries again.
    if (isSentAgain(name)) await call(name, args);
    else {
      await expect(call(name, args)).rejects.toThrow("The network connection was lost");
      expect(households(cloud)).toBe(before);
      await call(name, args);
    }
    takeComplaints();
  });
});

it.each(["createLocation", "createDeviceGroup", "addRule", "addScene"] as const)(
  "never has %s make a second one, when the first arrived after the cloud was asked about it",
  async (name) => {
    const cloud = start();
    const args = (await changes[name]?.(cloud)) ?? [];
    // Adds up all four lists, so one test body serves each kind of change; only the list concerned
    // should grow.
    const count = () => {
      const { locations, groups, rules, scenes } = cloud.customer;
      return locations.length + groups.length + rules.length + scenes.length;
    };
    const before = count();
    cloud.lose(name);
    await expect(call(name, args)).rejects.toThrow();
    // Plays the lost request that arrives after all. It goes to the demo cloud directly, with each
    // argument as JSON text, so the SDK doesn't learn of it.
    const late = demoCloud[name]?.(...args.map((argument) => JSON.stringify(argument)));
    await late;
    await call(name, args);
    // The late request made the one; if the second try had made another, the count would be before
    // + 2.
    expect(count()).toBe(before + 1);
    takeComplaints();
  },
);

it("never makes a second one for a user who asks again while nobody knows, whatever lists come meanwhile", async () => {
  const cloud = start();
  cloud.loseAnswer("addRule");
  cloud.lose("listRules");
  const made = VornixSdk.addRule(rule(cloud));
  // Long enough for the answer to get lost, too short for the app to have found out.
  await jest.advanceTimersByTimeAsync(500);
  expect(isOutcomeUnknown()).toBe(true);
  // A page's own list arrives in between. It already holds the rule, as only the answer to addRule
  // was lost, and must not make the second request look like a new wish.
  await VornixSdk.listRules();
  const again = VornixSdk.addRule(rule(cloud));
  await jest.advanceTimersByTimeAsync(10_000);
  // Both calls have to end with the same id: the second one joins the first instead of making a
  // rule of its own.
  expect(await again).toEqual(await made);
  expect(cloud.customer.rules).toHaveLength(1);
  takeComplaints();
});

interface Interference {
  name: Change;
  /**
   * The list that tells the app whether its change arrived. Losing it once leaves a gap in which
   * since can alter the record.
   */
  question: CloudOperation;
  /** What somebody else, or the same user, has changed in the record before the question gets an answer. */
  since: (customer: CustomerState) => void;
}

it.each<Interference>([
  {
    name: "updateLocation",
    question: "listLocationsByAccount",
    since: ({ locations: [home] }) => Object.assign(home ?? {}, { address: { city: "Albany" } }),
  },
  {
    name: "updateLocation",
    question: "listLocationsByAccount",
    // The user wrote "Our home", but the answer will read "Villa". That the written name is gone
    // doesn't prove that it never arrived.
    since: ({ locations: [home] }) => Object.assign(home ?? {}, { name: "Villa" }),
  },
  {
    name: "updateDeviceGroup",
    question: "listDeviceGroups",
    since: ({ groups: [group] }) => Object.assign(group ?? {}, { name: "Bright lamps" }),
  },
  {
    name: "updateRule",
    question: "listRules",
    since: ({ rules: [rule] }) => Object.assign(rule ?? {}, { rule_name: "Early" }),
  },
  { name: "updateScene", question: "listScenes", since: ({ scenes: [scene] }) => scene?.actions.pop() },
])("doesn't take a newer change for a failure of $name", async ({ name, question, since }) => {
  const cloud = start();
  const args = (await changes[name]?.(cloud)) ?? [];
  // Read before the mishaps are set, so this one gets through. The account id is passed to every
  // question, even to listRules, which other tests call without it.
  await Reflect.apply(VornixSdk[question], VornixSdk, [cloud.customer.accountId]);
  cloud.loseAnswer(name);
  cloud.lose(question);
  const outcome: Promise<unknown> = Reflect.apply(VornixSdk[name], VornixSdk, args);
  outcome.catch(() => undefined);
  // By now the change has been made and its answer lost, so since alters the record after the user
  // did. The ten seconds that follow leave room for the question to be asked again.
  await jest.advanceTimersByTimeAsync(500);
  since(cloud.customer);
  await jest.advanceTimersByTimeAsync(10_000);
  await expect(outcome).resolves.toBeDefined();
  takeComplaints();
});

it.each<[CloudOperation, (cloud: Cloud) => unknown[]]>([
  ["sendDeviceCommand", (cloud) => ["PlaySiren", cloud.idOf("Camera")]],
  ["sendDeviceCommand", (cloud) => ["GarageDoor1", cloud.idOf("Garage")]],
  ["updateSettings", (cloud) => [{ valueJson: "1" }, "petFeeder.quickFeeding", cloud.idOf("Feeder")]],
])("doesn't take the %s before it for one that got lost", async (name, argsOf) => {
  const cloud = start();
  const press = () => {
    const outcome: Promise<unknown> = Reflect.apply(VornixSdk[name], VornixSdk, argsOf(cloud));
    // Both outcomes become text at once, so a failure while the clock moves is never an unhandled
    // rejection.
    return outcome.then(
      () => "done",
      () => "failed",
    );
  };
  await jest.advanceTimersByTimeAsync(60_000);
  expect(await press()).toBe("done");
  await jest.advanceTimersByTimeAsync(3_000);
  // The same deed is repeated with little time between. A lost one has to fail though its twin was
  // done moments ago, and the last round checks that a deed confirmed by asking isn't counted a
  // second time.
  for (const [mishap, outcome] of [
    ["lose", "failed"],
    ["loseAnswer", "done"],
    ["lose", "failed"],
  ] as const) {
    cloud[mishap](name);
    const pressed = press();
    await jest.advanceTimersByTimeAsync(6_000);
    // The mishap stands beside the outcome so that a failing round can be told from the others.
    expect([mishap, await pressed]).toEqual([mishap, outcome]);
  }
  takeComplaints();
});

/**
 * An SDK call as data, so that the same kind of deed can be done by another phone or by this app.
 */
type Deed = readonly [operation: "sendDeviceCommand" | "updateSettings" | "triggerScene", args: unknown[]];
const command = (name: string, deviceId: string): Deed => ["sendDeviceCommand", [name, deviceId]];
const setting = (settingId: string, value: unknown, deviceId: string): Deed => [
  "updateSettings",
  [{ valueJson: JSON.stringify(value) }, settingId, deviceId],
];
/**
 * Does a deed by way of a scene: it adds the scene first and returns only the trigger, so the
 * mishap set later hits the triggering and not the adding. The target state is JSON text with one
 * key, such as {"siren.turnOn":1}.
 */
const run = async (deviceId: string, settingId: string, value: unknown): Promise<Deed> => {
  const target_state = JSON.stringify({ [settingId]: value });
  const made = await VornixSdk.addScene({
    name: "One thing",
    actions: [{ device_id: deviceId, target_state }],
  });
  return ["triggerScene", [made?.id]];
};
const portion = (cloud: Cloud) => setting("petFeeder.quickFeeding", 1, cloud.idOf("Feeder"));

it.each<{ what: string; before: (cloud: Cloud) => Deed; deed: (cloud: Cloud) => Deed | Promise<Deed> }>([
  {
    what: "a garage door",
    before: (cloud) => command("GarageDoor1", cloud.idOf("Garage")),
    deed: (cloud) => command("GarageDoor1", cloud.idOf("Garage")),
  },
  {
    what: "a garage door that is on its way",
    before: (cloud) => setting("garage.opener", "opening", cloud.idOf("Opener")),
    // The two phones ask for opposite things, yet both set the door in motion; the other's
    // "opening" must not confirm a "closing" that got lost.
    deed: (cloud) => setting("garage.opener", "closing", cloud.idOf("Opener")),
  },
  {
    what: "a siren",
    before: (cloud) => command("PlaySiren", cloud.idOf("Camera")),
    deed: (cloud) => command("PlaySiren", cloud.idOf("Camera")),
  },
  {
    what: "a siren's scene",
    before: (cloud) => command("PlaySiren", cloud.idOf("Camera")),
    // The other phone sounds the siren by command and the user by scene. The means differ but the
    // effect is the same, so the earlier siren could be mistaken for this one.
    deed: (cloud) => run(cloud.idOf("Camera"), "siren.turnOn", 1),
  },
  { what: "a portion", before: portion, deed: portion },
  {
    what: "a portion's scene",
    before: portion,
    deed: (cloud) => run(cloud.idOf("Feeder"), "petFeeder.quickFeeding", 1),
  },
])("doesn't take for the user's own what another phone did to $what before", async ({ before, deed }) => {
  for (const [mishap, outcome] of [
    ["lose", "failed"],
    ["loseAnswer", "done"],
  ] as const) {
    // Each mishap gets a cloud of its own, so the first round leaves no trace that could confirm
    // the second.
    const cloud = start();
    const [name, args] = await deed(cloud);
    const [operation, othersArgs] = before(cloud);
    // Acts on the cloud as somebody else would. The deed is already built by then, so nothing but
    // the five seconds lies between the other's act and the user's.
    await Reflect.apply(cloud.otherPhone, cloud, [operation, ...othersArgs]);
    await jest.advanceTimersByTimeAsync(5_000);
    cloud[mishap](name);
    const result = call(name, args).then(
      () => "done",
      () => "failed",
    );
    // call moves the clock by ten seconds itself; these are ten more, in case finding out takes
    // longer.
    await jest.advanceTimersByTimeAsync(10_000);
    expect([mishap, await result]).toEqual([mishap, outcome]);
  }
  takeComplaints();
});

it("doesn't take one garage door's move for the other's", async () => {
  const cloud = start();
  const garage = cloud.idOf("Garage");
  // The mishaps are set one by one, just before the command that each is meant for. Door 1 moves
  // two seconds late, which falls into the time when the app looks for a sign of door 2; that move
  // must not count, so the lost command still fails.
  cloud.delay("sendDeviceCommand", 2_000);
  const left = VornixSdk.sendDeviceCommand("GarageDoor1", garage);
  cloud.lose("sendDeviceCommand");
  await expect(call("sendDeviceCommand", ["GarageDoor2", garage])).rejects.toThrow();
  await left;
  cloud.loseAnswer("sendDeviceCommand");
  await call("sendDeviceCommand", ["GarageDoor2", garage]);
  takeComplaints();
});

it("needn't be told which door has moved where there is one, though the record has an empty place for another", async () => {
  const cloud = start();
  // door1 has a name and door2 is an empty record, so counting the keys would give two doors where
  // there is one.
  cloud.device("Garage").custom = { garage: { door1: { name: "Door" }, door2: {} } };
  cloud.lose("sendDeviceCommand");
  const moved = call("sendDeviceCommand", ["GarageDoor1", cloud.idOf("Garage")]);
  // The command itself was lost, so this event is the only sign that a door moved. It names no
  // door, and call isn't awaited before it so that it comes while the app is still finding out.
  cloud.detect("Garage", "device_open");
  await moved;
  takeComplaints();
});

it("takes a busy cloud's answer to the question for none", async () => {
  const cloud = start();
  cloud.loseAnswer("updatePassword");
  // Signing in with the new password is how the app checks it. A 503 says nothing about the
  // password, just as isRefusal doesn't take it for a no, so the app has to ask once more.
  cloud.refuse("authenticateByEmail", { status: 503 });
  await call("updatePassword", [{ oldPassword: TEST_ACCOUNT.password, password: "another-home-2" }]);
  expect(isNewsOfSuccess()).toBe(true);
  takeComplaints();
});

it("tells which members of a group didn't follow, when that answer got lost", async () => {
  const cloud = start();
  const groupId = await newGroup(cloud);
  cloud.silence("Other lamp");
  // The opposite of what the lamp shows now. With the same value, a member that ignored the
  // request would look like one that obeyed.
  const request = { settingId: "light.stateOn", value: cloud.setting("Lamp", "light.stateOn") ? "0" : "1" };
  cloud.loseAnswer("updateDeviceGroupSetting");
  expect(await call("updateDeviceGroupSetting", [request, cloud.customer.accountId, groupId])).toEqual({
    failedDeviceIds: [cloud.device("Other lamp").vornixDevice_ObjectId],
  });
  takeComplaints();
});

it("goes on finding out while the cloud is silent, and says so meanwhile", async () => {
  const cloud = start();
  cloud.loseAnswer("addRule");
  // Three questions in a row get no answer, so giving up after the first or second would leave the
  // outcome open.
  for (let question = 0; question < 3; question += 1) cloud.lose("listRules");
  const made = VornixSdk.addRule(rule(cloud));
  await jest.advanceTimersByTimeAsync(1_500);
  expect(isOutcomeUnknown()).toBe(true);
  await jest.advanceTimersByTimeAsync(10_000);
  // The answer with the id never came, so the id has to come from the rule found in the list.
  expect(await made).toEqual({ id: cloud.customer.rules[0]?.id });
  expect(isOutcomeUnknown()).toBe(false);
  takeComplaints();
});

it("lets the user go on after a few seconds without an answer, and says later that it was done", async () => {
  const cloud = start();
  // At two seconds the app stays quiet, at six it says that the outcome is unknown, and at 41,
  // after the answer has come, it reports the success.
  cloud.delay("addRule", 40_000);
  const made = VornixSdk.addRule(rule(cloud));
  await jest.advanceTimersByTimeAsync(2_000);
  expect(isOutcomeUnknown()).toBe(false);
  await jest.advanceTimersByTimeAsync(4_000);
  expect([isOutcomeUnknown(), isNewsOfSuccess()]).toEqual([true, false]);
  await jest.advanceTimersByTimeAsync(35_000);
  await made;
  expect([isOutcomeUnknown(), isNewsOfSuccess()]).toEqual([false, true]);
});

it("says nothing of what a device is slow to do, for which no page waits", async () => {
  const cloud = start();
  cloud.delay("sendDeviceCommand", 20_000);
  const woken = VornixSdk.sendDeviceCommand("Awake", cloud.idOf("Camera"));
  // Well past the six seconds at which a slow addRule is reported, so the silence here is due to
  // the command and not to the time.
  await jest.advanceTimersByTimeAsync(10_000);
  expect(isOutcomeUnknown()).toBe(false);
  await jest.advanceTimersByTimeAsync(12_000);
  // At 22 seconds the answer is in; awaiting it keeps the request from outliving the test.
  await woken;
});
