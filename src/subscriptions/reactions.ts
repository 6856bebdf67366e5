import { reaction } from "mobx";
import { fetchCode } from "@/common/fetchCode";
import { observeMinutes } from "@/common/minuteClock";
import { inSession } from "@/common/session";
import { registerDeepLinkHandler } from "@/core/analytics";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { addFocusListener } from "@/platform/appFocus";
import { createPlanRow } from "./planRow";
import { SUBSCRIPTION_RETURN_PATHS } from "./planRules/returnPaths";

const log = new VornixLogger({ name: "SubscriptionsStoreSubscriptions", level: LoggerLevel.TRACE });

/** Plans end and renew while the app is open. */
const LONGEST_BELIEF_MS = 3_600_000;
/** Nobody buys a plan faster. */
const SHORTEST_VISIT_MS = 15_000;

type Stores = Pick<
  RootStore,
  "accountStore" | "authenticationStore" | "configStore" | "devicesStore" | "subscriptionsStore"
>;

/** What follows a link is fetched with the first one; whoever signs out meanwhile is led nowhere. */
const fetchLinks = () => inSession(fetchCode(() => import("./links")));

function registerLinkHandlers(stores: Stores): void {
  registerDeepLinkHandler({
    id: "subscription-return",
    priority: 2,
    canHandle: ({ pathname }) => pathname.startsWith(SUBSCRIPTION_RETURN_PATHS.BASE),
    action: async (location) => (await fetchLinks()).followReturn(location),
  });
  registerDeepLinkHandler({
    id: "plans",
    priority: 1,
    canHandle: ({ pathname }) => /^\/(plans|checkout)/.test(pathname),
    action: async (location, navigation) => (await fetchLinks()).followPlanLink(location, navigation, stores),
  });
  registerDeepLinkHandler({
    id: "subscriptions",
    priority: 2,
    canHandle: ({ pathname }) => pathname === "/subscriptions",
    action: (_location, navigation) => navigation.dispatch(returnOrOpen("subscriptions", {})),
  });
}

/** Knows what the account pays for from its sign-in on, and forgets it with the account. Runs as long as the app. */
export function setupRootStoreEventSubscriptions(stores: Stores): void {
  const { accountStore, authenticationStore, configStore, devicesStore, subscriptionsStore } = stores;
  log.info("Setting up root store subscriptions");
  registerLinkHandlers(stores);

  const accountId = () =>
    authenticationStore.authenticated ? authenticationStore.profile?.vornixUser?.account_id : undefined;

  reaction(
    () => `${accountId()} ${configStore.brand}`,
    () => subscriptionsStore.clearStore(),
  );
  const isOlderThan = (age: number) => Date.now() - subscriptionsStore.knownAt > age;
  const isOld = () => {
    observeMinutes();
    return isOlderThan(LONGEST_BELIEF_MS);
  };
  keepAsking({
    isMissing: () => accountId() !== undefined && (!subscriptionsStore.isPlanKnown || isOld()),
    isAsked: () => subscriptionsStore.isLoadingSubscriptions || subscriptionsStore.isLoadingPlans,
    ask: () =>
      Promise.all([
        subscriptionsStore.getPlans(configStore.brand),
        subscriptionsStore.listSubscriptionsByAccount(accountId() ?? ""),
      ]),
  });

  // The user may have been where plans are bought.
  addFocusListener(() => {
    if (isOlderThan(SHORTEST_VISIT_MS) && !subscriptionsStore.isLoadingSubscriptions)
      subscriptionsStore.doubtPlan();
  });

  // Nobody is offered a plan before it is known that he has none.
  reaction(
    () => (accountId() && subscriptionsStore.isPlanKnown ? subscriptionsStore.hasPaidPlan : undefined),
    devicesStore.setHasPaidPlan,
  );

  // Devices bring along what the plan does for them, as it was when they were listed.
  reaction(
    () =>
      subscriptionsStore.loaded &&
      subscriptionsStore.subscriptions.map(({ plan_code, device_ids }) => [plan_code, ...device_ids]).join(),
    (covered, coveredBefore) => {
      if (!covered || !coveredBefore) return;
      devicesStore
        .fetchDeviceList()
        .catch((error: unknown) => log.error("Failed to fetch the devices of the new plan:", error));
    },
  );

  const planRow = createPlanRow(stores);
  reaction(
    () => configStore.displaySubscriptions,
    (isShown) => accountStore.setConfigureSubscriptionInfo(isShown ? planRow : undefined),
    { fireImmediately: true },
  );
}
