export { setSubscriptionsPluginRootStore, subscriptionsStoreModel } from "./plugin";
export type { PlanConfig, SubscriptionsStore } from "./types";
