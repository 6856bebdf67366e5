/*
 * Signs one customer of the demo cloud out and another in, with the real stores, and searches what
 * the app holds for texts that only the first household knows. The stores are set up once and
 * shared by the tests, as on a phone that changes hands, while each test starts the demo cloud
 * again. Time is faked: the cloud's latency decides which answers are still on their way at the
 * sign-out, and nothing arrives unless a test lets time pass.
 */
import { inspect } from "node:util";
import AsyncStorage from "@react-native-async-storage/async-storage";
import { startDemoCloud } from "@tests/support/demoCloud";
import { findNamed } from "@tests/support/findNamed";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { isStateTreeNode } from "mobx-state-tree";
import { Alert } from "react-native";
import { keepPromises } from "@/common/session";
import type { RootStore } from "@/core/rootStore";
import { DEMO_ACCOUNT, demoInternals, EMPTY_ACCOUNT } from "@/demo-cloud";
import type { CustomerState } from "@/demo-cloud/state";
import { DeviceCommands } from "@/devices/enums";
import { PairedDeviceWait } from "@/pairing/flow/PairedDeviceWait";
import { toAlarmRequest } from "@/send-help/alarmRequest";
import { addFeatures } from "./features";
import { setupRootStore } from "./rootStore";

/**
 * Quick calls get a user in or out; slow ones are still unanswered when the next user comes.
 */
const QUICK_MS = 10;
const SLOW_MS = 200;
const MINUTE = 60_000;
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

function describeStore(store: object): string {
  // Own property names include those that can't be enumerated, so state that a snapshot leaves out
  // is searched too. Names with a leading `$` are skipped.
  const values = Object.getOwnPropertyNames(store)
    .filter((name) => !name.startsWith("$"))
    .map((name): unknown => Reflect.get(store, name));
  // Tree nodes are written as their snapshots. Other values go through `inspect`, which copes with
  // cycles and maps, where `JSON.stringify` would throw or show nothing; it looks four levels
  // deep.
  return values
    .filter((value) => typeof value !== "function")
    .map((value) => (isStateTreeNode(value) ? JSON.stringify(value) : inspect(value, { depth: 4 })))
    .join("\n");
}

async function startApp() {
  const { rootStore } = addFeatures(await setupRootStore());
  const { authenticationStore, configStore } = rootStore;
  authenticationStore.registerPreLogoutHandler(keepPromises);
  await pass(0);
  // The answer comes on the fake clock, so time has to move while the fetch is awaited. Awaiting
  // the fetch first would never end.
  await Promise.all([configStore.fetchAppConfig(), pass(QUICK_MS)]);
  return {
    rootStore,
    signIn({ email, password }: typeof EMPTY_ACCOUNT): void {
      // A sign-out may overtake the sign-in. Its failure is no matter here, but an unhandled
      // rejection would be.
      authenticationStore.authenticateByEmail("halvo", email, password).catch(() => undefined);
    },
    signOut: () => void authenticationStore.logout(),
    user: () => authenticationStore.profile?.email,
    /** All that the stores hold, as text, and not only what is part of a snapshot. */
    content: () => Object.values(rootStore).map(describeStore).join("\n"),
  };
}

/** The texts that only the household of this customer knows. */
const tracesOf = ({ accountId, devices, email, scenes, rules }: CustomerState): string[] => [
  accountId,
  email,
  ...devices.map(({ vornixDeviceId }) => vornixDeviceId),
  ...scenes.map(({ scene_id }) => scene_id),
  ...rules.flatMap(({ id }) => id ?? []),
];

let app: Awaited<ReturnType<typeof startApp>>;

// The clock is faked before the app is set up, so that the timers it starts then obey the tests
// too.
beforeAll(async () => {
  jest.useFakeTimers();
  startDemoCloud({ demoHome: true, signedIn: false });
  app = await startApp();
});
// The next test shares these stores and must find nobody signed in; the second gives the sign-out
// time to finish.
afterEach(async () => {
  app.signOut();
  await pass(1_000);
});
afterAll(() => jest.useRealTimers());

/** This build has no account for usage reports. */
const complaints = () => takeComplaints().filter((complaint) => !complaint.includes("VornixAnalytics"));

test("whenever somebody signs out, the next user finds nothing of the first", async () => {
  startDemoCloud({ demoHome: true, signedIn: false });
  const { cloud, conditions } = demoInternals;
  const [first] = cloud.state.customers;
  const traces = tracesOf(first);
  const alert = jest.spyOn(Alert, "alert").mockImplementation();
  const { devicesStore } = app.rootStore;

  const householdSizes = new Set<number>();
  // Nine rounds, with the sign-out 0, 100, 200 and so on up to 800 ms after the sign-in was
  // answered, so that it falls before, between and after the slow answers of 200 ms.
  for (let moment = 0; moment <= 4 * SLOW_MS; moment += SLOW_MS / 2) {
    conditions.latencyMs = QUICK_MS;
    app.signIn(DEMO_ACCOUNT);
    // Lets the sign-in call set out with the short latency before the latency is raised for what
    // follows it.
    await pass(0);
    // What is asked for the first user is answered to the second.
    conditions.latencyMs = SLOW_MS;
    await pass(QUICK_MS + moment);
    householdSizes.add(devicesStore.devices.length);

    conditions.latencyMs = QUICK_MS;
    app.signOut();
    await pass(QUICK_MS);
    app.signIn(EMPTY_ACCOUNT);
    // The first look comes 60 ms after the sign-out, when slow answers for the first user may
    // still be due; the second comes at 460 ms, later than two slow calls in a row.
    for (const wait of [5 * QUICK_MS, 2 * SLOW_MS]) {
      await pass(wait);
      const content = app.content();
      const found = traces.filter((trace) => content.includes(trace));
      // The moment is compared only to show in a failure which round it was. The user's address
      // proves that the second is really signed in, without which finding nothing would mean
      // little.
      expect({ moment, user: app.user(), found }).toEqual({ moment, user: EMPTY_ACCOUNT.email, found: [] });
    }
    app.signOut();
    await pass(SLOW_MS);
  }
  // A set keeps the order of insertion: the early rounds signed out before the devices had come,
  // later ones with the whole household loaded, and none with a part of it.
  expect([...householdSizes]).toEqual([0, first.devices.length]);
  expect(alert).not.toHaveBeenCalled();
  expect(complaints()).toEqual([]);
});

/** All that somebody may be in the middle of, at once. */
function beginEverything(stores: RootStore): void {
  const { activityStore, authenticationStore, dashboardStore, devicesStore, locationStore } = stores;
  const { notificationStore, pairingStore, rulesStore, scenesStore, sendHelpStore } = stores;
  const device = (name: string) => findNamed(devicesStore.devices, name);
  const [lamp, plug, camera] = [device("Living room lamp"), device("Coffee maker"), device("Driveway")];
  const [activity] = activityStore.shownActivities;
  const [rule] = rulesStore.rules;
  const [scene] = scenesStore.scenes;
  const cardCamera = devicesStore.devices.find(({ isSdCardSupported }) => isSdCardSupported);
  const sleeper = devicesStore.devices.find(({ isBatterySupported }) => isBatterySupported);
  // Without this check a changed demo household could quietly leave out some of the actions below.
  if (!activity || !rule || !scene || !cardCamera || !sleeper)
    throw new Error("The household isn't complete");

  // Drafts carry the word "Unfinished", which the test searches for along with the household's own
  // texts.
  rulesStore.setPendingRule({ ...rulesStore.pendingRule, name: "Unfinished", device_id: plug.id });
  scenesStore.setPendingSceneDevices([{ vornixDeviceId: plug.id }]);
  scenesStore.addSceneAction(plug.id, "powerStateOn", 1);
  sendHelpStore.initializeDispatch(camera.id);
  const { dispatch } = sendHelpStore;
  if (!dispatch) throw new Error("Help needs an address");

  const [pendingModel] = devicesStore.deviceModelList;
  pairingStore.setPairingSession({
    type: "deviceModel",
    pendingModel,
    startedAt: Date.now(),
    rememberWifi: true,
  });
  pairingStore.setWifiCredentials({ ssid: "Home", password: "Unfinished" });
  const wait = new PairedDeviceWait(stores);
  // The callbacks do nothing and `canGoOn` always agrees, so it isn't the caller that ends this
  // wait.
  wait.begin({ canGoOn: () => true, onPaired: () => undefined, onFailed: () => undefined });
  wait.waitForPairedEvent();

  // Building the array starts the calls in one go, with none awaited. Only the second steps, such
  // as the reboot after the waking and the saving after the loading of tiles, come later.
  const begun = [
    lamp.updateSetting("light.brightness", 20, false, true),
    plug.createTimer(120, 0, "powerStateOn"),
    camera.playSiren(),
    camera.captureAndRefreshThumbnail(activityStore),
    sleeper.awakeDevice().then(() => sleeper.sendCommand(DeviceCommands.Reboot)),
    cardCamera.uploadSdCardFile("a.mp4"),
    activityStore.getSdActivityList(cardCamera, new Date()),
    activityStore.deleteActivities([activity.id]),
    activityStore.listActivitiesV2WithFilters(),
    rulesStore.switchRule(rule.id, !rule.enabled),
    scenesStore.updateTriggerScene(scene.scene_id, true),
    devicesStore.removeDevice(device("Back door").id),
    locationStore.updateDeviceLocation(locationStore.locations.at(-1)?.locationId ?? "", plug.id),
    authenticationStore.updatePersonalDetails({ firstName: "Unfinished", lastName: "Morgan" }),
    sendHelpStore.createAlarm(toAlarmRequest(dispatch, authenticationStore.profile)),
    notificationStore.handleNotificationAction(
      {
        id: "a press",
        deviceId: camera.id,
        eventType: "chime",
        receivedAt: new Date(),
        source: "vornix",
      },
      "ANSWER_DOORBELL",
    ),
    dashboardStore.loadTiles().then(dashboardStore.saveTiles),
    pairingStore.maybePersistWifiCredentials(),
  ];
  // The sign-out may make these calls fail, and a rejection that nobody handles would disturb the
  // test.
  for (const action of begun) action.catch(() => undefined);
}

// With answers after 200 ms, 0 and 150 sign out before the first answer, 450 after two calls in a
// row, and 5,000 long after most chains of calls would be over.
test.each([0, 150, 450, 5_000])(
  "what the first user was in the middle of for %i ms is no matter of the second",
  async (moment) => {
    const household = startDemoCloud({ demoHome: true, signedIn: false });
    const { conditions } = demoInternals;
    const first = household.customer;
    first.sendHelp = { enabled: true, dateEnabled: "2026-05-04T10:00:00Z" };
    const traces = [...tracesOf(first), "Unfinished"];
    const isOfFirst = (text: string) => traces.some((trace) => text.includes(trace));
    const lampId = household.idOf("Living room lamp");
    const alert = jest.spyOn(Alert, "alert").mockImplementation();
    conditions.latencyMs = QUICK_MS;
    app.signIn(DEMO_ACCOUNT);
    await pass(2_000);

    conditions.latencyMs = SLOW_MS;
    phone.google = { hasUser: true, hasAccess: true };
    beginEverything(app.rootStore);
    await pass(moment);
    // Proves that the search finds the first user while he is there; otherwise the empty results
    // below would prove nothing.
    expect(isOfFirst(app.content())).toBe(true);
    // Complaints and alerts from before the sign-out don't count, since he was still there to be
    // told.
    takeComplaints();
    alert.mockClear();
    app.signOut();
    await pass(2 * SLOW_MS);
    // A sign-out ends Google's session but leaves the access that the user granted; only the
    // deletion of the account withdraws that.
    expect(phone.google).toEqual({ hasUser: false, hasAccess: true });
    // What he had chosen already is so.
    expect(first.devices.find(({ vornixDeviceId }) => vornixDeviceId === lampId)).toMatchObject({
      light: { brightness: 20 },
    });
    // While the cloud still hears of that, other things may have failed for him, but none because he was gone.
    expect(takeComplaints().filter((complaint) => complaint.includes("Nobody is signed in"))).toEqual([]);

    app.signIn(EMPTY_ACCOUNT);
    // Long enough for timers, repeated questions and the open wait for a device to show themselves
    // if they outlived their user.
    await pass(10 * MINUTE);
    expect(app.user()).toBe(EMPTY_ACCOUNT.email);
    expect(traces.filter((trace) => app.content().includes(trace))).toEqual([]);
    expect(alert).not.toHaveBeenCalled();
    // The cloud would refuse whatever was asked for the first.
    expect(complaints()).toEqual([]);

    const stored = await AsyncStorage.multiGet(await AsyncStorage.getAllKeys());
    // `String` joins key and value with a comma, so a trace in either of them counts.
    const left = [...stored, ...phone.secrets].filter((entry) => isOfFirst(String(entry)));
    // For his next sign-in, and to silence what still sounds.
    const isKept = ([key]: readonly [string, unknown]) =>
      key.startsWith(`${first.accountId}:`) ||
      key.endsWith(":believedAlarm") ||
      key === `siren_${household.idOf("Driveway")}_endTime`;
    expect(left.filter((entry) => !isKept(entry))).toEqual([]);
  },
);

test("whoever has his account deleted takes back what Google lets the app know of him", async () => {
  startDemoCloud({ demoHome: true, signedIn: false });
  demoInternals.conditions.latencyMs = QUICK_MS;
  phone.google = { hasUser: true, hasAccess: true };
  app.signIn(DEMO_ACCOUNT);
  await pass(1_000);
  // As at the start, time passes while the call is awaited, or its answer would never come.
  await Promise.all([app.rootStore.authenticationStore.deleteAccount(), pass(QUICK_MS)]);
  app.signOut();
  await pass(1_000);
  takeComplaints();
  expect(phone.google).toEqual({ hasUser: false, hasAccess: false });
});

test("a phone that couldn't forget its user at the sign-out does so later by itself", async () => {
  startDemoCloud({ demoHome: true, signedIn: false });
  demoInternals.conditions.latencyMs = QUICK_MS;
  app.signIn(DEMO_ACCOUNT);
  await pass(1_000);
  // Fails at the sign-out and succeeds from then on, so the number of calls tells whether it was
  // repeated.
  const giveUpAddress = jest.fn().mockRejectedValueOnce(new Error("No connection")).mockResolvedValue("");
  const end = app.rootStore.authenticationStore.registerPreLogoutHandler(giveUpAddress);
  app.signOut();
  await pass(500);
  expect(giveUpAddress).toHaveBeenCalledTimes(1);
  await pass(10 * MINUTE);
  // The stores are shared, so the handler has to go before the sign-out that follows each test. It
  // goes before the last check, which may throw.
  end();
  takeComplaints();
  // One failure and one success: after the success it isn't called again in those ten minutes.
  expect(giveUpAddress).toHaveBeenCalledTimes(2);
});
