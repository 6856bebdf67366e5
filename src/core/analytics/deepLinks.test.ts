/*
 * Drives deep links from their arrival to the action of a handler, through a root store that holds
 * just the analytics store. The platform's listener is replaced by a set that `arrive` calls, and
 * the handlers write what they ran into `ran`. Fake timers stand for the waiting, so a test has to
 * advance them before it looks at results that come later.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { types } from "mobx-state-tree";
import { buildSettings } from "@/common/buildInfo";
import * as appRestart from "@/platform/appRestart";
import * as linking from "@/platform/linking";
import { type DeepLinkHandler, registerDeepLinkHandler } from "./deepLinks";
import { AnalyticsEvent } from "./events";
import { Analytics } from "./facade";
import { setupRootStoreEventSubscriptions } from "./reactions";
import { analyticsStoreModel } from "./store";

const PAIRING = "quenmorsmart://pairing?code=secret";

const listeners = new Set<(url: string) => void>();
const arrive = (url: string) => {
  // A copy is walked, so a listener that leaves or joins during the call doesn't change the round.
  for (const listener of [...listeners]) listener(url);
};
const getInitialURL = jest.spyOn(linking, "getInitialURL");
const logEvent = jest.spyOn(Analytics, "logEvent");
jest.spyOn(linking, "addUrlListener").mockImplementation((listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
});

const nav = { isReady: () => true, getCurrentRoute: () => ({ name: "home" }) };

function startApp() {
  // The second argument is the environment of the tree, by which the navigation is handed in.
  const rootStore = types.model(analyticsStoreModel).create({}, { nav });
  setupRootStoreEventSubscriptions(rootStore);
  return rootStore.analyticsStore;
}

const ran: string[] = [];
const handler = (id: string, priority?: number, takes = "/pairing"): DeepLinkHandler => ({
  id,
  priority,
  canHandle: ({ pathname }) => pathname === takes,
  // Id and query are joined, so one string shows who ran and for which link.
  action: ({ search }) => void ran.push(id + search),
});

beforeEach(() => {
  jest.useFakeTimers();
  listeners.clear();
  ran.length = 0;
  getInitialURL.mockResolvedValue(null);
  logEvent.mockReset();
  // The handlers live in a map of the module and outlast a test. Registering the same ids again
  // puts back what a test replaced, and each keeps its place: a, b, c, d. "c" names no priority
  // and gets 3.
  for (const [id, priority] of [["a", 2], ["b", 1], ["c"], ["d", 2]] as const) {
    registerDeepLinkHandler(handler(id, priority, id === "b" ? "/plans" : undefined));
  }
});
afterEach(() => {
  jest.useRealTimers();
});

// The handlers are asked in the order b, a, d, c. "b" takes another path, so "a" wins, then "d"
// while "a" takes plans. Registered again, "a" wins once more, because it kept its place before
// "d" of the same priority.
test("a link goes to the first handler that takes it, by priority and then by age", async () => {
  const { deepLinking } = startApp();
  await deepLinking.handleUrl({ url: PAIRING });
  registerDeepLinkHandler(handler("a", 2, "/plans"));
  await deepLinking.handleUrl({ url: PAIRING });
  registerDeepLinkHandler(handler("a", 2));
  await deepLinking.handleUrl({ url: PAIRING });
  expect(ran).toEqual(["a?code=secret", "d?code=secret", "a?code=secret"]);
});

// The log and the event are both checked, as the query may hold a secret.
test("a link that nobody takes is reported all the same, without its query", async () => {
  await startApp().deepLinking.handleUrl({ url: "quenmorsmart://moon?token=secret" });
  expect(logEvent.mock.calls).toEqual([[AnalyticsEvent.DEEP_LINK, { url: "quenmorsmart://moon" }]]);
  const said = takeComplaints().join("\n");
  expect(said).toContain("Deep link not handled by any handler:");
  expect(said).not.toContain("secret");
});

test("a link waits for the splash screen to go, but not for ever", async () => {
  const route = jest.spyOn(nav, "getCurrentRoute").mockReturnValue({ name: "splash" });
  const { deepLinking } = startApp();
  const patient = deepLinking.handleUrl({ url: PAIRING });
  // Still below the limit of 5000 ms. The route is looked at each 100 ms, so the next look after
  // the change falls within the following step.
  await jest.advanceTimersByTimeAsync(4000);
  expect(ran).toEqual([]);
  route.mockReturnValue({ name: "home" });
  await jest.advanceTimersByTimeAsync(100);
  await patient;
  expect(ran).toHaveLength(1);

  route.mockReturnValue({ name: "splash" });
  const forgotten = deepLinking.handleUrl({ url: PAIRING });
  // Fifty looks of 100 ms use up the limit. The link is then given up with a logged error, and the
  // promise still resolves.
  await jest.advanceTimersByTimeAsync(5000);
  await forgotten;
  // `nav` is shared, so the later tests need the home route back.
  route.mockRestore();
  expect(ran).toHaveLength(1);
  expect(takeComplaints().join()).toContain("Navigation did not become ready after [ 5000 ] ms!");
});

test("what a link began may fail, and is logged", async () => {
  registerDeepLinkHandler({ ...handler("a", 2), action: () => Promise.reject(new Error("Out of range")) });
  await startApp().deepLinking.handleUrl({ url: PAIRING });
  // The action isn't awaited by handleUrl; this step lets its rejection reach the log.
  await jest.advanceTimersByTimeAsync(0);
  expect(takeComplaints().join()).toContain("Out of range");
});

test("links count while somebody is signed in, and the launch link once", async () => {
  getInitialURL.mockResolvedValue("quenmorsmart://pairing?launch");
  const { deepLinking } = startApp();
  // Nobody is signed in yet, so this link is neither run nor reported.
  arrive("quenmorsmart://pairing?early");
  await jest.advanceTimersByTimeAsync(0);
  expect([ran, logEvent.mock.calls]).toEqual([[], []]);

  // The second sign-in shows that the launch link isn't followed twice.
  for (const signedIn of [true, false, true]) {
    deepLinking.setShouldHandle(signedIn);
    await jest.advanceTimersByTimeAsync(0);
  }
  arrive("quenmorsmart://pairing?later");
  await jest.advanceTimersByTimeAsync(0);
  expect(ran).toEqual(["a?launch", "a?later"]);
  expect(deepLinking.initialUrl).toBe("quenmorsmart://pairing?launch");
});

test("the launch link isn't followed again when the running app starts anew", async () => {
  getInitialURL.mockResolvedValue("quenmorsmart://pairing?launch");
  jest.spyOn(appRestart, "isRestarted").mockResolvedValueOnce(true);
  const { deepLinking } = startApp();
  deepLinking.setShouldHandle(true);
  await jest.advanceTimersByTimeAsync(0);
  // The launch link counts as handled although no handler ran, and its address isn't kept.
  expect(deepLinking).toMatchObject({ didHandleInitial: true, initialUrl: undefined });
  expect(ran).toEqual([]);
});

test("analytics starts with the account of the build once the app is configured", () => {
  // The mock keeps the shared Analytics from really starting, which would last into later tests.
  const init = jest.spyOn(Analytics, "init").mockImplementation();
  jest.replaceProperty(buildSettings, "clevertapAccountId", "acc-1");
  startApp().setReady();
  expect(init.mock.calls).toEqual([[{ cleverTap: { accountId: "acc-1", token: "" } }]]);
});
