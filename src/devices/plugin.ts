/*
 * Adds the device and group stores to the root store, in its model as well as its type, then
 * connects them to the root store's events and to logout.
 */
import { types } from "mobx-state-tree";
import type { SetPluginRootStore } from "@/core/rootStore";
import { setupRootStoreEventSubscriptions } from "./live/reactions";
import { DevicesStoreModel } from "./stores/devicesStore";
import { GroupsStoreModel } from "./stores/groupsStore";
import type { DevicesStore, GroupsStore } from "./stores/types";

/** The stores that this feature adds to the root store. */
export const devicesStoreModel = {
  devicesStore: types.optional(DevicesStoreModel, {}),
  groupsStore: types.optional(GroupsStoreModel, {}),
};

declare module "@/core/rootStore" {
  interface RootStore {
    readonly devicesStore: DevicesStore;
    readonly groupsStore: GroupsStore;
  }
}

export const setDevicesPluginRootStore: SetPluginRootStore = (rootStore) => {
  setupRootStoreEventSubscriptions(rootStore);
  // Handed over as a bare function, so it must work without its store as `this`.
  rootStore.authenticationStore.registerPreLogoutHandler(rootStore.devicesStore.forgetStoredList);
};
