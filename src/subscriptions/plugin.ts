/*
 * Joins the subscriptions feature to the root store with its model, its type and the function that
 * starts its reactions.
 */
import { types } from "mobx-state-tree";
import type { SetPluginRootStore } from "@/core/rootStore";
import { setupRootStoreEventSubscriptions } from "./reactions";
import { SubscriptionsStoreModel } from "./subscriptionsStore";
import type { SubscriptionsStore } from "./types";

/** The store that this feature adds to the root store. */
export const subscriptionsStoreModel = {
  subscriptionsStore: types.optional(SubscriptionsStoreModel, {}),
};

/**
 * The property has to be named like the key in the model above.
 */
declare module "@/core/rootStore" {
  interface RootStore {
    readonly subscriptionsStore: SubscriptionsStore;
  }
}

export const setSubscriptionsPluginRootStore: SetPluginRootStore = setupRootStoreEventSubscriptions;
