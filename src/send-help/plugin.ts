import { types } from "mobx-state-tree";
import { SendHelpModel } from "./sendHelpStore";
import type { SendHelpStore } from "./types";

export { setupRootStoreEventSubscriptions as setSendHelpPluginRootStore } from "./reactions";

export const sendHelpStoreModel = { sendHelpStore: types.optional(SendHelpModel, {}) };

declare module "@/core/rootStore" {
  interface RootStore {
    readonly sendHelpStore: SendHelpStore;
  }
}
