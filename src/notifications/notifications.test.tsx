/*
 * Plays the whole way of a notification, from a ring or a press to the notice, the phone's tray or
 * the page that opens, against a demo cloud and a simulated phone. `start` renders the notice
 * stack around a navigator of empty pages, connects the plugin to the stores and returns the steps
 * a user can take. The tests then check the names on the navigation stack, the texts on the screen
 * and the state of phone and cloud. Time is faked throughout, so nothing moves on until `settle`
 * advances it.
 */
import { NavigationContainer } from "@react-navigation/native";
import { createNativeStackNavigator } from "@react-navigation/native-stack";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { appStores } from "@tests/support/appStores";
import { startDemoCloud, TEST_ACCOUNT } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { phone } from "@tests/support/phone";
import { renderThemed } from "@tests/support/renderThemed";
import { ALLOW_APP_PERMISSIONS_OVERLAY } from "@/auth";
import { LocalStorage } from "@/common/localStorage";
import { startSession } from "@/common/session";
import { NotificationStack } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { wasLedSince } from "@/core/navigation/guidance";
import { navigate, navigationRef, resetRoot } from "@/core/navigation/rootNavigation";
import type { RouteName, RouteParams } from "@/core/navigation/routes";
import { setNotificationsPluginRootStore } from "./plugin";

const Stack = createNativeStackNavigator<RouteParams>();
/**
 * Renders nothing, so a text found on the screen can't come from a page.
 */
const Page = () => null;
const pages: readonly RouteName[] = [
  "signIn",
  "home",
  "activityRedirect",
  "deepTile",
  "sendHelpDispatchOptionsPage",
  "sendHelpConfirmDetailsDispatchPage",
];

beforeEach(() => {
  jest.useFakeTimers();
  // Keeps events from being sent and records the calls, which a test below examines.
  jest.spyOn(Analytics, "logEvent").mockImplementation();
});
afterEach(() => {
  act(() => {
    startSession();
    NotificationStack.clear();
  });
  // Drops what is still scheduled, and so has to run before the real timers come back.
  jest.clearAllTimers();
  jest.restoreAllMocks();
  jest.useRealTimers();
});

/**
 * The async variant also lets promises resolve between timers, and `act` applies the renders that
 * follow.
 */
const settle = (ms = 600) => act(() => jest.advanceTimersByTimeAsync(ms));

/** A phone that has just been switched on, with the app at its sign-in form. */
async function start({ link }: { link?: string } = {}) {
  phone.permissions.set("notifications", "granted");
  const cloud = startDemoCloud({
    devices: [{ product: "Video Doorbell", name: "Front door" }],
    signedIn: false,
  });
  const stores = appStores();
  const { deepLinking } = stores.analyticsStore;
  renderThemed(
    <NotificationStack>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator>
          {pages.map((name) => (
            <Stack.Screen key={name} name={name} component={Page} />
          ))}
        </Stack.Navigator>
      </NavigationContainer>
    </NotificationStack>,
  );
  setNotificationsPluginRootStore(stores);
  await settle();
  return {
    ...stores,
    cloud,
    async signIn() {
      const { email, password } = TEST_ACCOUNT;
      // Started but not awaited yet: whatever waits on a fake timer gets on only during `settle`,
      // so awaiting first could hang. The same three steps, start, settle and await, return
      // throughout these tests.
      const signedIn = stores.authenticationStore.authenticateByEmail("halvo", email, password);
      await settle();
      await signedIn;
      deepLinking.setShouldHandle(true);
      deepLinking.setDidHandleInitial(link);
      await settle();
    },
    async goHome() {
      act(() => resetRoot({ index: 0, routes: [{ name: "home" }] }));
      await settle();
    },
    async signOut() {
      const signedOut = stores.authenticationStore.logout();
      await settle();
      await signedOut;
      deepLinking.setShouldHandle(false);
      act(() => resetRoot({ index: 0, routes: [{ name: "signIn" }] }));
      await settle();
    },
    // Without an action this is a press on the notification itself. The activity's id serves as
    // the notification's identifier too, so each press in a test needs an id of its own.
    async press(activityId: string, action?: string, deviceId = "camera 1") {
      const data = { eventType: "motion", activityId, deviceId };
      phone.pressNotification({ identifier: activityId, content: { title: "Driveway", data } }, action);
      await settle();
    },
  };
}

/**
 * Undefined as long as no navigator is mounted.
 */
const shown = () => navigationRef.getRootState()?.routes.map(({ name }) => name);
const shownActivity = () => navigationRef.getCurrentRoute()?.params;

it("follows a press once somebody is signed in and at home, and opens no pile of pages", async () => {
  const { goHome, press, signIn, signOut } = await start();
  await press("a1");
  await press("a2");
  expect(shown()).toEqual(["signIn"]);
  await signIn();
  expect(shown()).toEqual(["signIn"]);
  await goHome();
  // Two presses were waiting, but only the page of the first one opens.
  expect(shown()).toEqual(["home", "activityRedirect"]);
  expect(shownActivity()).toEqual({ activityId: "a1" });
  await press("a3");
  // The page of a1 gives way to that of a3 instead of lying under it, so the stack stays two deep.
  expect(shown()).toEqual(["home", "activityRedirect"]);
  expect(shownActivity()).toEqual({ activityId: "a3" });
  await press("a4", "SEND_HELP");
  expect(shownActivity()).toEqual({ deviceId: "camera 1" });

  await signOut();
  // Signing out ends the following of presses again: a5 doesn't lead away from the form.
  await press("a5");
  expect(shown()).toEqual(["signIn"]);
});

it.each([
  ["asks whoever isn't notified, once he is home", true, "granted"],
  ["leaves the question to the sheet that explains it on the first visit", false, undefined],
])("%s", async (_what, explained, status) => {
  await LocalStorage.set(ALLOW_APP_PERMISSIONS_OVERLAY, explained);
  const { goHome, signIn } = await start();
  // `start` grants the permission, so it has to be taken away after that and before signing in, or
  // there would be nothing to ask for.
  phone.permissions.delete("notifications");
  await signIn();
  expect(phone.permissions.get("notifications")).toBeUndefined();
  await goHome();
  expect(phone.permissions.get("notifications")).toBe(status);
});

it("prepares one call for help at a time", async () => {
  const { goHome, press, signIn } = await start();
  await signIn();
  await goHome();
  await press("a1", "SEND_HELP");
  act(() => navigate("sendHelpConfirmDetailsDispatchPage"));
  await press("a2", "SEND_HELP");
  // The second press takes away the confirmation page that lay on top, and leaves one page of
  // options instead of two.
  expect(shown()).toEqual(["home", "sendHelpDispatchOptionsPage"]);
});

it("opens a camera's page once the camera and its product are known", async () => {
  const { cloud, devicesStore, goHome, press, signIn } = await start();
  await signIn();
  await goHome();
  const deviceId = cloud.idOf("Front door");
  await press("a1", "OPEN_LIVEVIEW", deviceId);
  const fetched = devicesStore.fetchDeviceList();
  // However long the wait, the list of devices alone doesn't open the page; the models fetched
  // next are needed as well.
  await settle(5_000);
  await fetched;
  expect(shown()).toEqual(["home"]);
  const fetchedModels = devicesStore.fetchDeviceModels();
  await settle();
  await fetchedModels;
  expect(shown()).toEqual(["home", "deepTile"]);

  // A page above it doesn't lead to a second one of the same camera.
  act(() => navigate("sendHelpDispatchOptionsPage", { deviceId }));
  await press("a2", "OPEN_LIVEVIEW", deviceId);
  expect(shown()).toEqual(["home", "deepTile"]);
});

it("leaves whoever opened the app by a link there, and follows his later presses", async () => {
  const { goHome, notificationStore, press, signIn } = await start({ link: "quenmorsmart://plans" });
  const notification = {
    id: "a0",
    activityId: "a0",
    eventType: "motion",
    receivedAt: new Date(),
    source: "vornix",
  } as const;
  // Arrives before the sign-in, like the link. The link takes precedence, so no page opens for a0
  // once the user is home, while a1 is followed as usual.
  await notificationStore.handleNotificationAction(notification, "default_action", true);
  await signIn();
  await goHome();
  expect(shown()).toEqual(["home"]);
  await press("a1");
  expect(shown()).toEqual(["home", "activityRedirect"]);
});

it("shows what comes in once, leads to the door while somebody waits there, and is quiet in a snooze", async () => {
  const { authenticationStore, cloud, goHome, signIn } = await start();
  await signIn();
  await goHome();
  cloud.detect("Front door");
  await settle();
  // Mere motion at the door must not raise a notice under the doorbell's name; only the ring below
  // does.
  expect(screen.queryByText("Front door")).toBeNull();
  cloud.ring("Front door");
  await settle();
  await settle();
  // `getByText` throws when it finds more than one match, so this press also proves that the ring
  // shows just once.
  fireEvent.press(screen.getByText("Front door"));
  await settle();
  expect(screen.queryByText("Front door")).toBeNull();
  // The page opens as soon as the device is there.
  expect(shown()).toEqual(["home"]);

  const snooze = async (minutes: number) => {
    // Only 0 sends `snooze: false`. A value of -1 still counts as snoozing, and the ring is
    // expected to stay quiet then as well.
    const snoozed = authenticationStore.snoozeNotificationsForUser({ minutes, snooze: minutes !== 0 });
    await settle();
    await snoozed;
    cloud.ring("Front door");
    await settle();
    return screen.queryAllByText("Front door").length;
  };
  expect(await snooze(60)).toBe(0);
  expect(await snooze(-1)).toBe(0);
  expect(await snooze(0)).toBe(1);
});

it("tells only the latest of what happens again and again", async () => {
  const { cloud, goHome, signIn } = await start();
  await signIn();
  await goHome();
  for (let time = 0; time < 3; time += 1) {
    cloud.detect("Front door", "audio");
    await settle();
  }
  // The three sounds come 600 ms apart, and later ones take the place of the first instead of
  // piling up.
  expect(screen.getAllByText("Sound detected")).toHaveLength(1);
});

describe("tells of a ring once for each doorbell", () => {
  const ring = async (cloud: ReturnType<typeof startDemoCloud>) => {
    cloud.ring("Front door");
    await settle(1_000);
  };
  const notices = () => screen.queryAllByText("Front door").length;

  it("until it is answered, ignored or over, in the app", async () => {
    const { cloud, devicesStore, goHome, signIn } = await start();
    await signIn();
    await goHome();
    // The door has to be in the store before it is looked up; otherwise `door` would be undefined
    // and the optional calls below would silently do nothing.
    const fetched = devicesStore.fetchDeviceList();
    await settle();
    await fetched;
    const door = devicesStore.getDevice(cloud.idOf("Front door"));
    const cameBackAt = Date.now();
    await ring(cloud);
    await ring(cloud);
    expect(notices()).toBe(1);
    // Else the app might start afresh under it.
    expect(wasLedSince(cameBackAt)).toBe(true);
    door?.settleRing(false);
    await settle();
    expect(notices()).toBe(0);
    expect(door?.isRingSettled).toBe(true);
    // The bell is still active from the first time.
    door?.announceSetting("audio.chimeActive", true);
    await ring(cloud);
    // A new ring after a settled one brings the notice back and makes the ring unsettled again.
    expect([notices(), door?.isRingSettled]).toEqual([1, false]);
    // `ring` has already let 1 second pass, so this checks at 89 seconds after the ring, and the
    // next step at 91. The notice has to end between the two.
    await settle(88_000);
    expect(notices()).toBe(1);
    await settle(2_000);
    expect(notices()).toBe(0);
  });

  it("among the phone's own notifications", async () => {
    const { cloud, goHome, signIn } = await start();
    await signIn();
    await goHome();
    // With the app in the background, rings go to the phone's tray and not to the notices inside
    // the app.
    phone.isAppInFront = false;
    await ring(cloud);
    await ring(cloud);
    expect(phone.tray).toHaveLength(1);
    // By now 92 seconds have passed since the first ring and 91 since the second, so the entry is
    // over whichever of them it counts from.
    await settle(90_000);
    expect(phone.tray).toEqual([]);
    await ring(cloud);
    // Pressing the entry has to clear it from the tray at once, without waiting for the ring to
    // run out.
    phone.pressNotification(phone.tray[0]);
    await settle();
    expect(phone.tray).toEqual([]);
  });
});

it("has the cloud send a user's notifications here from his sign-in to his sign-out", async () => {
  const { cloud, goHome, signIn, signOut } = await start();
  // The first attempt to subscribe is lost, so the token found below shows that another one was
  // made.
  cloud.lose("subscribeForNotifications");
  const { customer } = cloud;
  await signIn();
  await goHome();
  phone.isAppInFront = false;
  // Deliveries are counted only while analytics is initialized; without this the expected event
  // would never be logged.
  jest.spyOn(Analytics, "initialized", "get").mockReturnValue(true);
  cloud.ring("Front door");
  await settle(5_000);
  takeComplaints();
  expect(customer.pushTokens).toEqual(["this phone"]);
  expect(phone.tray).toHaveLength(1);
  const delivery = AnalyticsEvent.DOORBELL_RUNG_NATIVE_NOTIFICATION_PUSH_DELIVERED;
  expect(Analytics.logEvent).toHaveBeenCalledWith(
    delivery,
    expect.objectContaining({ notificationType: "chime" }),
  );
  await signOut();
  expect(customer.pushTokens).toEqual([]);
  // Signing out withdraws the token from the cloud and also clears what the phone still shows.
  expect(phone.tray).toEqual([]);
});

it.each([
  {
    end: "a sign-out of which the cloud doesn't hear",
    async carryOut({ cloud, signOut }: Awaited<ReturnType<typeof start>>) {
      cloud.lose("unsubscribeFromNotifications");
      await signOut();
    },
  },
  {
    end: "a session that the cloud doesn't renew",
    async carryOut({ authenticationStore }: Awaited<ReturnType<typeof start>>) {
      // The refusal is expected, so it is caught here; otherwise it would surface as an unhandled
      // rejection.
      authenticationStore.authenticateByToken("halvo", "revoked").catch(() => undefined);
      await settle();
    },
  },
])("is out of reach after $end", async ({ carryOut }) => {
  const app = await start();
  await app.signIn();
  // Placed by hand, so that there is something to clear without any ring. The next line makes sure
  // that there is an address to lose, or its absence at the end would prove nothing.
  phone.tray.push({ content: { title: "Front door", data: {} }, shownAt: Date.now() });
  expect(phone.hasPushAddress).toBe(true);
  await carryOut(app);
  takeComplaints();
  expect(phone).toMatchObject({ hasPushAddress: false, tray: [] });
});

it("tells nobody what happens in a home that isn't his", async () => {
  const { cloud, devicesStore, goHome, signIn } = await start();
  await signIn();
  await goHome();
  const { devices } = cloud.customer;
  // The list is emptied only while the app fetches it. Afterwards the cloud has the door back and
  // can ring it, but the app still knows of no such device.
  cloud.customer.devices = [];
  const fetched = devicesStore.fetchDeviceList();
  await settle();
  await fetched;
  cloud.customer.devices = devices;
  cloud.ring("Front door");
  await settle();
  expect(screen.queryByText("Front door")).toBeNull();
});

it("tells whoever is signing out nothing more, however long that takes", async () => {
  const { authenticationStore, cloud, goHome, signIn } = await start();
  await signIn();
  await goHome();
  cloud.delay("unsubscribeFromNotifications", 3_000);
  const signedOut = authenticationStore.logout();
  await settle();
  // The ring falls into the sign-out: 600 ms have passed and unsubscribing takes 3 seconds. The 4
  // seconds that follow outlast it.
  cloud.ring("Front door");
  await settle(4_000);
  await signedOut;
  expect(screen.queryByText("Front door")).toBeNull();
});

it("gives the cloud no address for whoever is signing out", async () => {
  const { authenticationStore, cloud, signIn } = await start();
  // Two lost attempts leave the subscribing unfinished when the sign-out begins, so a further
  // attempt could fall into it.
  cloud.lose("subscribeForNotifications");
  cloud.lose("subscribeForNotifications");
  await signIn();
  const { customer } = cloud;
  // Another feature takes its time over the sign-out.
  authenticationStore.registerPreLogoutHandler(() => new Promise((resolve) => setTimeout(resolve, 4_000)));
  const signedOut = authenticationStore.logout();
  // Longer than the 4 seconds for which the handler holds up the sign-out, so a late attempt would
  // have had time to show.
  await settle(5_000);
  await signedOut;
  takeComplaints();
  // The list may never have been created if no subscription arrived, which is as good as an empty
  // one here.
  expect(customer.pushTokens ?? []).toEqual([]);
});
