/*
 * Adds the notification store to the root store: the model as an optional property that starts
 * from an empty snapshot, its type by declaration merging, and its subscriptions as a setup
 * function.
 */
import { types } from "mobx-state-tree";
import type { SetPluginRootStore } from "@/core/rootStore";
import { NotificationsStoreModel } from "./notificationsStore";
import { setupRootStoreEventSubscriptions } from "./reactions";
import type { NotificationsStore } from "./types";

export const notificationStoreModel = {
  notificationStore: types.optional(NotificationsStoreModel, {}),
};

declare module "@/core/rootStore" {
  interface RootStore {
    readonly notificationStore: NotificationsStore;
  }
}

export const setNotificationsPluginRootStore: SetPluginRootStore = setupRootStoreEventSubscriptions;
