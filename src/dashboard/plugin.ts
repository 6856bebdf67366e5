/*
 * Offers the dashboard's store to the root store in three parts: the model with an empty default,
 * the type merged into `RootStore`, and the setup of its event subscriptions.
 */
import { types } from "mobx-state-tree";
import type { SetPluginRootStore } from "@/core/rootStore";
import { DashboardStoreModel } from "./store/dashboardStore";
import { setupRootStoreEventSubscriptions } from "./store/reactions";
import type { DashboardStore } from "./types";

/** The store that this feature adds to the root store. */
export const dashboardStoreModel = {
  dashboardStore: types.optional(DashboardStoreModel, {}),
};

declare module "@/core/rootStore" {
  interface RootStore {
    readonly dashboardStore: DashboardStore;
  }
}

export const setDashboardPluginRootStore: SetPluginRootStore = setupRootStoreEventSubscriptions;
