/*
 * Joins send help to the root store: its model, which starts from an empty snapshot, its type by
 * declaration merging, and the function that sets up its subscriptions.
 */
import { types } from "mobx-state-tree";
import type { SetPluginRootStore } from "@/core/rootStore";
import { setupRootStoreEventSubscriptions } from "./reactions";
import { SendHelpModel } from "./sendHelpStore";
import type { SendHelpStore } from "./types";

export const sendHelpStoreModel = { sendHelpStore: types.optional(SendHelpModel, {}) };

declare module "@/core/rootStore" {
  interface RootStore {
    readonly sendHelpStore: SendHelpStore;
  }
}

export const setSendHelpPluginRootStore: SetPluginRootStore = setupRootStoreEventSubscriptions;
