import { authenticationStoreModel, setAuthenticationPluginRootStore } from "@/auth";
import { analyticsStoreModel, setAnalyticsPluginRootStore } from "@/core/analytics";
import type { RootStore, RootStoreContext } from "@/core/rootStore";
import { dashboardStoreModel, setDashboardPluginRootStore } from "@/dashboard";
import { devicesStoreModel, setDevicesPluginRootStore } from "@/devices";
import { rulesStoreModel, setRulesPluginRootStore } from "@/rules";

/** The stores that each feature adds to the root store. */
export const storeSlices = {
  ...analyticsStoreModel,
  ...authenticationStoreModel,
  ...devicesStoreModel,
  ...rulesStoreModel,
  ...dashboardStoreModel,
};

/**
 * The features in the order in which they get the root store. The reactions of an earlier one run already while the
 * later ones are set up.
 */
export const rootStoreSetters: readonly ((rootStore: RootStore, context: RootStoreContext) => void)[] = [
  setAuthenticationPluginRootStore,
  setAnalyticsPluginRootStore,
  setDevicesPluginRootStore,
  setRulesPluginRootStore,
  setDashboardPluginRootStore,
];
