/*
 * Tests VornixAnalytics against spies on the CleverTap SDK. Each test creates its own instance, so
 * the queue, the engine and the waiting push start out empty, and `init` with an account and a
 * token is what moves an instance on to sending. The spies are shared and have their calls cleared
 * after each test.
 */
import { takeComplaints } from "@tests/support/jestSetup";
import { CleverTap } from "@/platform/cleverTap";
import { AnalyticsEvent } from "./events";
import { VornixAnalytics } from "./facade";

const cleverTap = { accountId: "acc-123", token: "very-secret" };
const recordEvent = jest.spyOn(CleverTap, "recordEvent");
const registerForPush = jest.spyOn(CleverTap, "registerForPush");

afterEach(() => jest.clearAllMocks());

test("events wait for the service, the newest thousand of them, and arrive in order", () => {
  const analytics = new VornixAnalytics();
  // The `<=` logs 1001 events, 0 to 1000, which is one too many. Event 0 is dropped with a single
  // warning, and 1 to 1000 remain.
  for (let n = 0; n <= VornixAnalytics.MAX_PENDING_EVENTS; n += 1)
    analytics.logEvent(AnalyticsEvent.RUN_SCENE, { n });
  expect(takeComplaints().filter((text) => text.includes("dropping oldest event"))).toHaveLength(1);

  // Without a token no engine is made, and the queue stays as it was.
  analytics.init({ cleverTap: { ...cleverTap, token: "" } });
  expect(analytics.initialized).toBe(false);
  expect(recordEvent).not.toHaveBeenCalled();

  analytics.init({ cleverTap });
  const sent = recordEvent.mock.calls.map(([name, properties]) => [name, properties]);
  expect(sent).toHaveLength(VornixAnalytics.MAX_PENDING_EVENTS);
  expect([sent[0], sent.at(-1)]).toEqual([
    ["Tap-RunScene", { n: 1 }],
    ["Tap-RunScene", { n: VornixAnalytics.MAX_PENDING_EVENTS }],
  ]);

  // A second start returns before the queue is looked at, so nothing is sent twice.
  analytics.init({ cleverTap });
  expect(takeComplaints().join()).toContain("Already initialized.");
  expect(recordEvent).toHaveBeenCalledTimes(VornixAnalytics.MAX_PENDING_EVENTS);
});

test("only names of the table reach the service", () => {
  const analytics = new VornixAnalytics();
  analytics.init({ cleverTap });
  analytics.logEvent(AnalyticsEvent.ACCOUNT_ABOUT_TAP);
  // JSON.parse returns `any`, which lets a name outside the table past the compiler. The check at
  // run time has to stop it.
  analytics.logEvent(JSON.parse('"Tap-RemoveTile"'));
  expect(recordEvent.mock.calls).toEqual([["Tap-AccountAbout", undefined]]);
});

test("a push token from before the start registers the phone once", () => {
  const analytics = new VornixAnalytics();
  analytics.registerForPush("token-1");
  // What waits is a flag and not a list of tokens, so two calls lead to one registration.
  analytics.registerForPush("token-2");
  expect(registerForPush).not.toHaveBeenCalled();
  analytics.init({ cleverTap });
  expect(registerForPush).toHaveBeenCalledTimes(1);
});

test("a user without an account id is known by e-mail only", async () => {
  const onUserLogin = jest.spyOn(CleverTap, "onUserLogin");
  const analytics = new VornixAnalytics();
  analytics.login({ email: "early@example.com" });
  expect(await analytics.getProfileProperty("Name")).toEqual({});
  // One warning for the login and one for the property. The early login isn't kept, so its address
  // is missing from the calls below.
  expect(takeComplaints()).toHaveLength(2);

  analytics.init({ cleverTap });
  analytics.login({ email: "a@example.com" });
  analytics.login({ email: "b@example.com", account_id: "7" });
  expect(onUserLogin.mock.calls).toEqual([
    [{ Email: "a@example.com" }],
    [{ Email: "b@example.com", Identity: "7" }],
  ]);
});

test("a broken service breaks nothing else", async () => {
  const analytics = new VornixAnalytics();
  analytics.init({ cleverTap });
  recordEvent.mockImplementationOnce(() => {
    throw new Error("Broken");
  });
  analytics.logEvent(AnalyticsEvent.RUN_SCENE);
  // The engine catches the error itself, so the facade doesn't log it a second time.
  expect(takeComplaints()).toHaveLength(1);
  jest
    .spyOn(CleverTap, "profileGetProperty")
    .mockImplementationOnce((_name, callback) => callback("Broken", null));
  // Reading is different from sending: the caller gets the rejection.
  await expect(analytics.getProfileProperty("Name")).rejects.toBe("Broken");
});
