import type { SetPluginRootStore, StartStores } from "../rootStore";
import { setupRootStoreEventSubscriptions } from "./reactions";

export { CleverTapEngine } from "./cleverTapEngine";
export { type DeepLinkHandler, registerDeepLinkHandler } from "./deepLinks";
export { AnalyticsEvent, ClevertapEvents } from "./events";
export { Analytics, Analytics as default } from "./facade";
export { analyticsStoreModel } from "./store";

/** Called once, after the authentication stores are set up and before the features that register link handlers. */
export const setAnalyticsPluginRootStore: SetPluginRootStore<StartStores> = setupRootStoreEventSubscriptions;
