import { types } from "mobx-state-tree";
import { ScenesStoreModel } from "./stores/scenesStore";
import type { ScenesStore } from "./stores/types";

export { setupRootStoreEventSubscriptions as setRulesPluginRootStore } from "./subscriptions";

/** The stores that this feature adds to the root store. */
export const rulesStoreModel = {
  scenesStore: types.optional(ScenesStoreModel, {}),
};

declare module "@/core/rootStore" {
  interface RootStore {
    readonly scenesStore: ScenesStore;
  }
}
