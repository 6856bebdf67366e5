import { types } from "mobx-state-tree";
import { NotificationsStoreModel } from "./notificationsStore";
import type { NotificationsStore } from "./types";

export { setupRootStoreEventSubscriptions as setNotificationsPluginRootStore } from "./reactions";

export const notificationStoreModel = {
  notificationStore: types.optional(NotificationsStoreModel, {}),
};

declare module "@/core/rootStore" {
  interface RootStore {
    readonly notificationStore: NotificationsStore;
  }
}
