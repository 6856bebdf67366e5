import { types } from "mobx-state-tree";
import { ScenesStoreModel } from "./stores/scenesStore";

export { setupRootStoreEventSubscriptions as setRulesPluginRootStore } from "./subscriptions";

/** The stores that this feature adds to the root store. */
export const rulesStoreModel = {
  scenesStore: types.optional(ScenesStoreModel, {}),
};
