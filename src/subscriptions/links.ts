import { Analytics, AnalyticsEvent } from "@/core/analytics";
import type { LinkLocation } from "@/core/analytics/types";
import { LoggerLevel, VornixLogger } from "@/core/logger";
import { navigate } from "@/core/navigation/rootNavigation";
import type { NavigationRef } from "@/core/platform";
import { type AccountStores, openAccountDashboard } from "./openAccountDashboard";
import {
  buildCheckoutNavParams,
  isSafePlanId,
  parseQueryParams,
  QueryParams,
} from "./planRules/checkoutPaths";

const log = new VornixLogger({ name: "SubscriptionsStoreSubscriptions", level: LoggerLevel.TRACE });
const returnLog = new VornixLogger({ name: "SubscriptionReturnHandler", level: LoggerLevel.TRACE });

/** The account dashboard leads back into the app, where the account's plan shows what came of the checkout. */
export function followReturn({ pathname, search }: LinkLocation): void {
  const status = parseQueryParams(search)("status") || pathname.split("/").findLast(Boolean);
  returnLog.info("Subscription return deep link received:", { status, pathname });
  Analytics.logEvent(AnalyticsEvent.SUBSCRIPTION_CHECKOUT_RETURN, { status, pathname });
  navigate("subscriptions", {});
}

/** Leads to the checkout of a plan, or to the account's own where the link names none. */
export async function followPlanLink(
  { search }: LinkLocation,
  navigation: NavigationRef,
  stores: AccountStores,
): Promise<void> {
  // The sign-in itself leads there, when the link has opened the app.
  if (navigation.getCurrentRoute()?.name === "accountDashboardWebScreen") return;
  const read = parseQueryParams(search);
  const planId = read(QueryParams.PLAN_ID);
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
}
