/*
 * Runs the subscriptions store, its reactions and its links against a demo cloud, on fake timers.
 * Every test starts with new stores and a signed-in demo account, since the reactions are set up
 * before the sign-in and fetch the plan on their own. The tests then change what the cloud
 * answers, or delay, lose or refuse an answer, move the clock on and look at what the stores have
 * made of it. Nothing that waits for a timer gets further unless a test moves the clock.
 */
import "@tests/support/renderThemed";
import { appStores } from "@tests/support/appStores";
import { startDemoCloud } from "@tests/support/demoCloud";
import { takeComplaints } from "@tests/support/jestSetup";
import { Deferred } from "@/common/deferred";
import { LocalStorage } from "@/common/localStorage";
import { dispatchLink } from "@/core/analytics/deepLinks";
import { navigationRef } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import type { SubscriptionsAnswer } from "@/core/sdk/operations";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { DEMO_ACCOUNT, EMPTY_ACCOUNT } from "@/demo-cloud";
import { setupRootStoreEventSubscriptions as followDevices } from "@/devices/live/reactions";
import { setupRootStoreEventSubscriptions } from "./reactions";

/**
 * Both are replaced before each test, so helpers read them when called and don't keep a copy.
 */
let cloud: ReturnType<typeof startDemoCloud>;
let stores: RootStore;

const store = () => stores.subscriptionsStore;
/**
 * Moves the fake clock and lets promises settle on the way, which the synchronous way of advancing
 * timers wouldn't do.
 */
const wait = (ms = 100) => jest.advanceTimersByTimeAsync(ms);
const accountId = () => stores.authenticationStore.profile?.accountId ?? "";

/**
 * Takes work that has already begun, gives it 100 ms of fake time and then awaits it. Work that
 * needs a timer beyond that would hang here, because the clock stands still during the await.
 */
async function finish<Answer>(work: Promise<Answer>): Promise<Answer> {
  await wait();
  return work;
}

/**
 * The second wait is for what the reactions fetch once the account is known.
 */
async function signIn({ email, password } = DEMO_ACCOUNT): Promise<void> {
  await finish(stores.authenticationStore.authenticateByEmail("halvo", email, password));
  await wait();
}

beforeEach(async () => {
  // Months count from 0, so this is December 24.
  jest.useFakeTimers({ now: new Date(2026, 11, 24) });
  cloud = startDemoCloud({ demoHome: true, signedIn: false });
  stores = appStores();
  // The plan's reactions also write to the devices store and have it fetch its list, so the
  // reactions of the devices run here too.
  followDevices(stores);
  setupRootStoreEventSubscriptions(stores);
  await finish(stores.configStore.fetchAppConfig());
  await signIn();
});

afterEach(async () => {
  // What looks at the clock would go on with that of this test.
  await finish(stores.authenticationStore.logout());
  jest.useRealTimers();
});

test("the account's plan is known from the sign-in on, and forgotten with the account", async () => {
  expect(store().subscriptionPlan).toMatchObject({ id: "premium", billing_cycle: 1 });
  expect(stores.devicesStore.hasPaidPlan).toBe(true);
  expect(stores.accountStore.subscriptionsListItem?.subtitle).toBe("Premium - Unlimited cameras supported");

  cloud.changePlan({ isPastDue: true });
  expect(await finish(store().checkPaymentHistory())).toBe(true);
  // Longer than the logout and the next sign-in take, about 300 ms together, so the answer for the
  // first account arrives while the second is signed in.
  cloud.delay("listSubscriptionsByAccount", 500);
  // The expectation is attached before the clock moves; otherwise the rejection would come while
  // nobody handles it.
  const late = expect(store().listSubscriptionsByAccount(accountId())).rejects.toThrow(/session/);
  await finish(stores.authenticationStore.logout());
  await signIn(EMPTY_ACCOUNT);
  await wait(1000);
  await late;
  expect(store()).toMatchObject({ hasPaidPlan: false, hasPastDuePayment: false });
  expect(stores.devicesStore.hasPaidPlan).toBe(false);
  // An account that has no plan can still be offered a trial.
  expect(store().plans.filter(store().isUserTrialEligible).length).toBeGreaterThan(0);
});

test("a plan that ends or is bought while the app is open becomes known; until then nobody is sold one", async () => {
  cloud.changePlan({ planCode: undefined });
  // 100 seconds more than the hour for which a plan is believed, so the minute clock has ticked
  // after that hour and the plan has been asked for again.
  await wait(3_700_000);
  expect([store().isPlanKnown, store().hasPaidPlan]).toEqual([true, false]);

  cloud.changePlan({ planCode: "plus" });
  // Lost twice, so that the first repetition fails as well and the time without an answer is long
  // enough to look at.
  cloud.lose("listSubscriptionsByAccount");
  cloud.lose("listSubscriptionsByAccount");
  store().doubtPlan();
  await wait(500);
  // Undefined is neither yes nor no: the devices store must not take a plan in doubt for a missing
  // one.
  expect([store().isPlanKnown, stores.devicesStore.hasPaidPlan]).toEqual([false, undefined]);
  await wait(5000);
  expect([store().isPlanKnown, stores.devicesStore.hasPaidPlan]).toEqual([true, true]);
  takeComplaints();
});

test("an answer from before the checkout doesn't take back what was bought there", async () => {
  // Replaced at once, as a promise runs its executor synchronously; the empty function is there
  // for the type checker.
  let answerLate = (_answer: SubscriptionsAnswer) => {};
  const slow = new Promise<SubscriptionsAnswer>((resolve) => {
    answerLate = resolve;
  });
  // Holds up just the next call. The second listing goes to the demo cloud and overtakes the
  // first.
  jest.spyOn(VornixSdk, "listSubscriptionsByAccount").mockReturnValueOnce(slow);
  const before = store().listSubscriptionsByAccount(accountId());
  await finish(store().listSubscriptionsByAccount(accountId()));
  // Taken at its word, this empty list would mean that the account has no plan.
  answerLate({ subscriptions: [] });
  await finish(before);
  expect(store().hasPaidPlan).toBe(true);
});

test("an answer from before a plan was resumed doesn't pause it again", async () => {
  await LocalStorage.set("demoDashboardOrders", [{ accountId: accountId(), action: "pause" }]);
  await finish(store().checkPaymentHistory());
  // Asked of the SDK directly, to have an answer with the paused plan that can be handed out
  // later.
  const paused = await finish(VornixSdk.listSubscriptionsByAccount(accountId()));
  const late = new Deferred<SubscriptionsAnswer>();
  jest.spyOn(VornixSdk, "listSubscriptionsByAccount").mockReturnValueOnce(late.promise);
  const listing = store().listSubscriptionsByAccount(accountId());
  // Resumes while the listing is still waiting, so the answer released afterwards is out of date.
  await finish(store().resumeSubscription(paused.subscriptions[0]?.id ?? ""));
  late.resolve(paused);
  await finish(listing);
  expect(store().subscriptions[0]?.paused).toBeUndefined();
});

test("a household with more cameras than its plan covers is recommended the first plan that will do", async () => {
  // The demo account's premium plan has no limit, so even this many cameras call for no other
  // plan.
  expect(store().userCameraDevices.length).toBeGreaterThan(5);
  expect(store().defaultRecommendedPlan).toBeUndefined();
  cloud.changePlan({ planCode: "basic_yearly" });
  await finish(store().listSubscriptionsByAccount(accountId()));
  // Basic covers 2 cameras and the household has more than 5. The recommendation keeps to yearly
  // billing, like the plan it replaces.
  expect(store().defaultRecommendedPlan?.id).toBe("premium_yearly");
  expect(store().activityUpgradePlan?.id).toBe("premium_yearly");
  expect(stores.accountStore.subscriptionsListItem).toMatchObject({
    subtitle: "Basic - 2 cameras supported",
    chip: { text: "Upgrade recommended" },
  });
});

test("nobody is offered the days of history that he has, though only his plan's code tells of them", async () => {
  cloud.changePlan({ planCode: "legacy_plus" });
  await finish(store().listSubscriptionsByAccount(accountId()));
  // 14 days now, so a plan with 30 is worth offering; with the 30 days of the next case there is
  // nothing more to offer.
  expect([store().retentionDays, store().activityUpgradePlan?.features.retention]).toEqual([14, 30]);
  cloud.changePlan({ planCode: "legacy_premium" });
  await finish(store().listSubscriptionsByAccount(accountId()));
  expect([store().retentionDays, store().activityUpgradePlan]).toEqual([30, undefined]);
});

test("a plan that is no longer sold still counts for whoever pays for it", async () => {
  // The real catalogue is fetched before the spy is set, then handed back with every plan marked
  // as no longer sold.
  const catalogue = await finish(VornixSdk.getPlansByBrand("halvo"));
  const plans = catalogue.plans.map((plan) => ({
    ...plan,
    features: { ...plan.features, subscribable: false },
  }));
  jest.spyOn(VornixSdk, "getPlansByBrand").mockResolvedValueOnce({ plans });
  await finish(store().getPlans("halvo"));
  // The two differ here: `subscription` is gone with the plan's sale, while `activeSubscription`
  // still finds what is paid for.
  expect(store().subscription).toBeUndefined();
  expect(store().activeSubscription?.plan_code).toBe("premium");
});

test("what is ordered on the account dashboard is carried out once, for whoever ordered it", async () => {
  // Beside the order itself, the list holds an entry without an account and a bare number, neither
  // of which may keep the order from being carried out.
  const order = (action: string, planId?: string) =>
    LocalStorage.set("demoDashboardOrders", [
      { accountId: accountId(), action, planId },
      { action: "pay" },
      7,
    ]);
  await order("pause");
  // Two requests at once, either of which could come upon the order.
  await finish(Promise.all([store().checkPaymentHistory(), store().listSubscriptionsByAccount(accountId())]));
  const [subscription] = store().subscriptions;
  expect(subscription?.paused).toBeDefined();
  await finish(store().resumeSubscription(subscription?.id ?? ""));
  expect(store().subscriptions[0]?.paused).toBeUndefined();
  // Would pause the plan again if the order were still waiting.
  await finish(store().listSubscriptionsByAccount(accountId()));
  expect(store().subscriptions[0]?.paused).toBeUndefined();
  // The plan runs again by now, and resuming one that isn't paused is refused.
  const refusal = expect(store().resumeSubscription(subscription?.id ?? "")).rejects.toThrow(/paused/);
  await finish(refusal);
  takeComplaints();

  await order("subscribe", "plus");
  await finish(store().listSubscriptionsByAccount(accountId()));
  // Less than the household has: it keeps what is paid for until then.
  expect(store().subscriptions[0]).toMatchObject({
    plan_code: "premium",
    pending_changes: { plan_code: "plus" },
  });
});

test("recordings of a camera open as soon as its owner has put it on the plan", async () => {
  // Counts anew on each call, because the devices are listed again in between.
  const covered = () => store().userCameraDevices.filter(({ isOnPaidPlan }) => isOnPaidPlan).length;
  const coveredBefore = covered();
  await LocalStorage.set("demoDashboardOrders", [{ accountId: accountId(), action: "coverCameras" }]);
  await finish(store().listSubscriptionsByAccount(accountId()));
  // Time for the reaction that sees the changed device ids and fetches the device list.
  await wait();
  expect(covered()).toBeGreaterThan(coveredBefore);
});

test("a payment history that can't be had changes nothing", async () => {
  cloud.changePlan({ isPastDue: true });
  await finish(store().checkPaymentHistory());
  cloud.refuse("getPaymentHistory");
  // The refusal comes back as false, not as a rejection, and the overdue payment known from before
  // stays.
  expect(await finish(store().checkPaymentHistory())).toBe(false);
  expect(store().hasPastDuePayment).toBe(true);
  takeComplaints();
});

describe("links", () => {
  // Shared by all cases, so its calls are cleared after each; otherwise the last call could be
  // that of an earlier link.
  const dispatch = jest.fn();

  beforeEach(() => {
    jest.spyOn(navigationRef, "isReady").mockReturnValue(true);
    jest.spyOn(navigationRef, "getCurrentRoute").mockReturnValue({ key: "home", name: "home" });
    jest.spyOn(navigationRef, "dispatch").mockImplementation(dispatch);
  });
  afterEach(() => {
    jest.restoreAllMocks();
    dispatch.mockClear();
    takeComplaints();
  });

  // Rows with a `nextPath` name a plan and lead to its checkout. The others lead to the account's
  // own plan: no plan id, an id with a further parameter encoded in it, or a return from a
  // cancelled checkout.
  test.each([
    { link: "plans?planId=plus&promo=XMAS", nextPath: "plans?planId=plus", promo: "XMAS" },
    { link: "checkout?planId=plus_yearly", nextPath: "plans?planId=plus_yearly" },
    { link: "plans" },
    { link: "plans?planId=plus%26gateway%3Devil" },
    { link: "subscriptions" },
    { link: "app/subscription/success?status=cancel" },
  ])("$link leads to the checkout of the plan, or else to the account's own", async ({ link, ...params }) => {
    // Without a browser, the checkout is a page of the app.
    stores.configStore.clearStore(true);
    await finish(dispatchLink(`quenmorsmart://${link}`, () => navigationRef));
    await wait();
    const name = params.nextPath ? "accountDashboardWebScreen" : "subscriptions";
    expect(dispatch.mock.calls.at(-1)?.[0].payload).toMatchObject({ name, params });
  });
});
