export { openAccountDashboard } from "./openAccountDashboard";
export { PlanDevice } from "./PlanDevice";
export { buildCheckoutNavParams } from "./planRules/checkoutPaths";
export { setSubscriptionsPluginRootStore, subscriptionsStoreModel } from "./plugin";
export { getSubscriptionsScreenStack } from "./screenStack";
export type { PlanConfig, SubscriptionsStore } from "./types";
export { PlanUpsellCarousel, PlanUpsellWrapper } from "./upsell";
export { useAccountDashboard } from "./useAccountDashboard";
export { useAndroidPaymentGate } from "./useAndroidPaymentGate";
