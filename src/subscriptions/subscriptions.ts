/*
 * Ties the subscriptions store to deep links, to messages from the checkout's web page and to
 * other stores. A sign-in brings an account id, which has the plans and subscriptions asked for;
 * once both are loaded, the paid status goes to the devices store, and a later change of plan
 * codes fetches the devices again. A change of account or brand clears the store, and the asking
 * starts over. Set this up once: nothing here undoes it, and a second call would add a second set
 * of reactions.
 */
import { reaction } from "mobx";
import type { AccountListItem } from "@/auth/stores/types";
import { Analytics, AnalyticsEvent, registerDeepLinkHandler } from "@/core/analytics";
import type { LinkLocation } from "@/core/analytics/types";
import { translate } from "@/core/i18n";
import { keepAsking } from "@/core/keepAsking";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { goBack, navigate, returnOrOpen } from "@/core/navigation/rootNavigation";
import type { NavigationRef } from "@/core/platform";
import type { RootStore } from "@/core/rootStore";
import { WebViewEventHandler, type WebViewMessage } from "@/core/webViewEvents";
import { Alert } from "@/platform/alert";
import { openAccountDashboard } from "./openAccountDashboard";
import {
  buildCheckoutNavParams,
  isSafePlanId,
  parseQueryParams,
  QueryParams,
  SUBSCRIPTION_RETURN_PATHS,
  WebPaths,
} from "./planRules/checkoutPaths";
import { getTranslatedPlanName } from "./planRules/tiers";
import type { SubscriptionsStore } from "./types";

const log = new VornixLogger({ name: "SubscriptionsStoreSubscriptions", level: LoggerLevel.TRACE });
const returnLog = new VornixLogger({ name: "SubscriptionReturnHandler", level: LoggerLevel.TRACE });

type Stores = Pick<
  RootStore,
  "accountStore" | "authenticationStore" | "configStore" | "devicesStore" | "subscriptionsStore"
>;

/**
 * The most cameras that are still written as a number: 99 is shown as such, 100 gets the text for
 * unlimited.
 */
const MANY_CAMERAS = 99;

/** Tells the screens that open anew what came of the checkout. */
function registerSubscriptionReturnHandler(): void {
  registerDeepLinkHandler({
    id: "subscription-return",
    priority: 2,
    canHandle: ({ pathname }) => pathname.startsWith(SUBSCRIPTION_RETURN_PATHS.BASE),
    action: ({ pathname, search }) => {
      // The query's status wins. Without one, the last part of the path that isn't empty is taken,
      // so "/a/failure/" gives "failure" in spite of the slash at its end.
      const status = parseQueryParams(search)("status") || pathname.split("/").findLast(Boolean);
      returnLog.info("Subscription return deep link received:", { status, pathname });
      Analytics.logEvent(AnalyticsEvent.SUBSCRIPTION_CHECKOUT_RETURN, { status, pathname });
      navigate("subscriptions", {});
    },
  });
}

/** Links to a plan lead to its checkout, all others to the account's own plan. */
function registerPlanHandlers(stores: Stores): void {
  registerDeepLinkHandler({
    id: "plans",
    priority: 1,
    canHandle: ({ pathname }) =>
      [WebPaths.PLANS, WebPaths.CHECKOUT].some((page) => pathname.startsWith(`/${page}`)),
    action: async ({ search }: LinkLocation, navigation: NavigationRef) => {
      // The sign-in itself leads there, when the link has opened the app.
      if (navigation.getCurrentRoute()?.name === "accountDashboardWebScreen") return;
      const read = parseQueryParams(search);
      const planId = read(QueryParams.PLAN_ID);
      // The id comes from outside the app, so it goes into the checkout's parameters only after
      // this check. A missing or refused id opens the subscriptions screen instead.
      if (!planId || !isSafePlanId(planId)) {
        navigate("subscriptions", {});
        return;
      }
      const promo = read(QueryParams.PROMO);
      const params = { ...buildCheckoutNavParams(planId), ...(promo && { promo }) };
      try {
        await openAccountDashboard(stores, { navigation: { navigate }, params, source: "deep_link" });
      } catch (error) {
        log.error("Deep link checkout navigation failed:", error);
      }
    },
  });
  registerDeepLinkHandler({
    id: "subscriptions",
    priority: 2,
    canHandle: ({ pathname }) => pathname === "/subscriptions",
    action: (_location, navigation) => navigation.dispatch(returnOrOpen("subscriptions", {})),
  });
}

/**
 * The payload can be anything, and `in` throws on a primitive, so the type is checked first. No
 * subtype gives undefined, which is not a key of `afterCheckout`, and the message is not taken.
 */
const subtypeOf = ({ payload }: WebViewMessage): unknown =>
  typeof payload === "object" && payload !== null && "subtype" in payload ? payload.subtype : undefined;

/** What the account dashboard does when a checkout that the app shows is over. */
const afterCheckout = new Map<unknown, () => void>([
  ["CHECKOUT_SUCCESS", goBack],
  [
    "CHECKOUT_FAILURE",
    () =>
      Alert.alert(translate("common.unexpectedErrorTitle"), translate("common.unexpectedErrorMessage"), [
        { text: translate("common.ok"), onPress: goBack },
      ]),
  ],
]);

function registerCheckoutDelegate(): void {
  WebViewEventHandler.registerEventDelegate({
    id: "checkout",
    canHandle: (message) => message.type === "SHOW_ALERT" && afterCheckout.has(subtypeOf(message)),
    handle: (message) => afterCheckout.get(subtypeOf(message))?.(),
  });
}

/** The plan and how many cameras it covers, in one line. */
function describePlan(store: SubscriptionsStore, brandName?: string): string {
  if (store.isLoadingPlans || store.isLoadingSubscriptions) return translate("accountInfo.loadingPlan");
  const { name, plan_group_code, device_quantity: camerasSupported = 0 } = store.subscriptionPlan ?? {};
  // The name "Lite" is shown under one brand only; elsewhere the row has no subtitle, just as with
  // no plan or no cameras.
  const isUnnamed = name === "Lite" && brandName !== "tarquess";
  if (!name || isUnnamed || camerasSupported === 0) return "";
  const plan = getTranslatedPlanName(plan_group_code, name);
  if (camerasSupported > MANY_CAMERAS) return translate("accountInfo.unlimitedCameraPlan", { plan });
  const key = camerasSupported === 1 ? "singleCameraPlan" : "multiCameraPlan";
  return translate(`accountInfo.${key}`, { plan, camerasSupported });
}

/** The account tab's row. What it says is read as it is drawn: it follows the store, and the texts are there by then. */
function createPlanRow({
  configStore,
  subscriptionsStore,
}: Pick<Stores, "configStore" | "subscriptionsStore">): AccountListItem {
  return {
    sectionTitleTx: "accountInfo.myPlan",
    testID: "myPlan",
    // Keep these as getters: a copy made by spreading the row would hold on to the values of that
    // moment.
    get subtitle() {
      return describePlan(subscriptionsStore, configStore.brandName);
    },
    get chip() {
      return subscriptionsStore.defaultRecommendedPlan && { text: translate("accountInfo.upsell") };
    },
    get navigationAction() {
      return returnOrOpen("subscriptions", { upsellPlanId: subscriptionsStore.defaultRecommendedPlan?.id });
    },
  };
}

/** Knows what the account pays for from its sign-in on, and forgets it with the account. Runs as long as the app. */
export function setupRootStoreEventSubscriptions(stores: Stores): void {
  const { accountStore, authenticationStore, configStore, devicesStore, subscriptionsStore } = stores;
  log.info("Setting up root store subscriptions");
  registerSubscriptionReturnHandler();
  registerPlanHandlers(stores);
  registerCheckoutDelegate();

  // Undefined when signed out, even if a profile is still there, and until the profile has an
  // account id.
  const accountId = () =>
    authenticationStore.authenticated ? authenticationStore.profile?.vornixUser?.account_id : undefined;

  // Joined to one string, which MobX compares by value, so a new profile object with the same id
  // clears nothing. The first value doesn't either: the effect runs on changes only.
  reaction(
    () => `${accountId()} ${configStore.brand}`,
    () => subscriptionsStore.clearStore(),
  );
  keepAsking({
    isMissing: () => accountId() !== undefined && !subscriptionsStore.loaded,
    // Both are asked for again even when only one failed: `loaded` needs the two, and a failure of
    // either rejects the pair.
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
      // Goes on only from one filled list to another: "a,b" to "a,c" fetches, but false to "a,b",
      // when loading ends, does not. A new list with the same codes in the same order gives the
      // same string, and the effect doesn't run at all.
      if (!codes || !codesBefore) return;
      devicesStore
        .fetchDeviceList()
        .catch((error: unknown) => log.error("Failed to fetch the devices of the new plan:", error));
    },
  );

  // Made once and handed over whenever the row is to be shown. The reaction also runs right away,
  // since a setting that is already there and stays the same would otherwise never bring up the
  // row.
  const planRow = createPlanRow(stores);
  reaction(
    () => configStore.displaySubscriptions,
    (isShown) => accountStore.setConfigureSubscriptionInfo(isShown ? planRow : undefined),
    { fireImmediately: true },
  );
}
