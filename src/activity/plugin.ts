/*
 * Joins the activities to the rest of the app: it gives the root model its activity store and,
 * once there is a root store, connects that store to notifications and to the root store's events.
 */
import { types } from "mobx-state-tree";
import type { SetPluginRootStore } from "@/core/rootStore";
import { registerNotificationHandler } from "@/notifications";
import { ActivityStoreModel } from "./data/activityStore";
import { makeChimeHandler } from "./data/chimeHandler";
import { setupRootStoreEventSubscriptions } from "./data/reactions";
import type { ActivityStore } from "./data/storeTypes";

/**
 * A snapshot without an `activityStore` still loads: the store then starts from `{}`.
 */
export const activityStoreModel = {
  activityStore: types.optional(ActivityStoreModel, {}),
};

export const setActivityPluginRootStore: SetPluginRootStore = (rootStore) => {
  registerNotificationHandler(makeChimeHandler(rootStore.activityStore));
  setupRootStoreEventSubscriptions(rootStore);
};

/**
 * Merges with the interface declared there, so that `useStores` and others see the store by its
 * `ActivityStore` type.
 */
declare module "@/core/rootStore" {
  interface RootStore {
    readonly activityStore: ActivityStore;
  }
}
