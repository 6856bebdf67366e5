import { createStoresHook, type StartStores, type StartStoresContext } from "../rootStore";
import { setupRootStoreEventSubscriptions } from "./reactions";

export { CleverTapEngine } from "./cleverTapEngine";
export { type DeepLinkHandler, registerDeepLinkHandler } from "./deepLinks";
export { AnalyticsEvent, ClevertapEvents } from "./events";
export { Analytics, Analytics as default } from "./facade";
export { analyticsStoreModel } from "./store";

const { setStoresContext, useStores } = createStoresHook<StartStores>();

export { useStores };

/** Called once, after the authentication stores are set up and before the features that register link handlers. */
export function setAnalyticsPluginRootStore(rootStore: StartStores, context: StartStoresContext): void {
  setStoresContext(context);
  setupRootStoreEventSubscriptions(rootStore);
}
