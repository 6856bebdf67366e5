import { types } from "mobx-state-tree";
import { RulesStoreModel } from "./stores/rulesStore";
import { ScenesStoreModel } from "./stores/scenesStore";
import type { RulesStore, ScenesStore } from "./stores/types";

export { setupRootStoreEventSubscriptions as setRulesPluginRootStore } from "./reactions";

/** The stores that this feature adds to the root store. */
export const rulesStoreModel = {
  rulesStore: types.optional(RulesStoreModel, {}),
  scenesStore: types.optional(ScenesStoreModel, {}),
};

declare module "@/core/rootStore" {
  interface RootStore {
    readonly rulesStore: RulesStore;
    readonly scenesStore: ScenesStore;
  }
}
