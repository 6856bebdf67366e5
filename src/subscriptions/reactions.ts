import { reaction } from "mobx";
import { fetchCode } from "@/common/fetchCode";
import { inSession } from "@/common/session";
import { registerDeepLinkHandler } from "@/core/analytics";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { createPlanRow } from "./planRow";

const log = new VornixLogger({ name: "SubscriptionsStoreSubscriptions", level: LoggerLevel.TRACE });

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
    canHandle: ({ pathname }) => pathname.startsWith("/app/subscription/"),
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
  keepAsking({
    isMissing: () => accountId() !== undefined && !subscriptionsStore.loaded,
    ask: () =>
      Promise.all([
        subscriptionsStore.getPlans(configStore.brand),
        subscriptionsStore.listSubscriptionsByAccount(accountId() ?? ""),
      ]),
  });

  // Nobody is offered a plan before it is known that he has none.
  reaction(
    () => (accountId() && subscriptionsStore.loaded ? subscriptionsStore.hasPaidPlan : undefined),
    (hasPaidPlan) => {
      if (hasPaidPlan !== undefined) devicesStore.setHasPaidPlan(hasPaidPlan);
    },
  );

  // Devices bring along what the plan does for them, as it was when they were listed.
  reaction(
    () =>
      subscriptionsStore.loaded && subscriptionsStore.subscriptions.map(({ plan_code }) => plan_code).join(),
    (codes, codesBefore) => {
      if (!codes || !codesBefore) return;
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
