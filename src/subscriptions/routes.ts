export interface SubscriptionsRoutes {
  /** The account's plan. `upgradePlanGroupCode` offers others in its place, that one first. */
  subscriptions: { upgradePlanGroupCode?: string; upsellPlanId?: string } | undefined;
  /** A page of the account dashboard, by its path there: "plans?planId=plus". */
  accountDashboardWebScreen:
    | { nextPath?: string; headerText?: string; preset?: string; promo?: string; gateway?: string }
    | undefined;
  planSelection: { recommendedPlanId?: string } | undefined;
}

declare module "@/core/navigation/routes" {
  interface Routes extends SubscriptionsRoutes {}
}
