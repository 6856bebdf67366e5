/*
 * Supplies the two stores, their types and the setup function through which the root store takes
 * in rules and scenes. An empty default lets both stores exist when a snapshot lacks them.
 */
import { types } from "mobx-state-tree";
import type { SetPluginRootStore } from "@/core/rootStore";
import { setupRootStoreEventSubscriptions } from "./reactions";
import { RulesStoreModel } from "./stores/rulesStore";
import { ScenesStoreModel } from "./stores/scenesStore";
import type { RulesStore, ScenesStore } from "./stores/types";

/** The stores that this feature adds to the root store. */
export const rulesStoreModel = {
  rulesStore: types.optional(RulesStoreModel, {}),
  scenesStore: types.optional(ScenesStoreModel, {}),
};

/**
 * This merges types only; rulesStoreModel supplies the stores themselves.
 */
declare module "@/core/rootStore" {
  interface RootStore {
    readonly rulesStore: RulesStore;
    readonly scenesStore: ScenesStore;
  }
}

export const setRulesPluginRootStore: SetPluginRootStore = setupRootStoreEventSubscriptions;
