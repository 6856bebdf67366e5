import { types } from "mobx-state-tree";
import type { RootStore, RootStoreContext } from "@/core/rootStore";
import { DashboardStoreModel } from "./store/dashboardStore";
import { setupRootStoreEventSubscriptions } from "./store/reactions";
import type { DashboardStore } from "./types";
import { setStoresContext } from "./useStores";

/** The store that this feature adds to the root store. */
export const dashboardStoreModel = {
  dashboardStore: types.optional(DashboardStoreModel, {}),
};

declare module "@/core/rootStore" {
  interface RootStore {
    readonly dashboardStore: DashboardStore;
  }
}

export function setDashboardPluginRootStore(rootStore: RootStore, rootStoreContext: RootStoreContext): void {
  setStoresContext(rootStoreContext);
  setupRootStoreEventSubscriptions(rootStore);
}
