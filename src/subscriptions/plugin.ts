import { reaction } from "mobx";
import { types } from "mobx-state-tree";
import { keepAsking } from "@/core/keepAsking";
import type { RootStore } from "@/core/rootStore";
import { SubscriptionsStoreModel } from "./subscriptionsStore";
import type { SubscriptionsStore } from "./types";

export const subscriptionsStoreModel = {
  subscriptionsStore: types.optional(SubscriptionsStoreModel, {}),
};

/** Knows what the account pays for from its sign-in on, and forgets it with the account. */
export function setSubscriptionsPluginRootStore({
  authenticationStore,
  configStore,
  subscriptionsStore,
}: Pick<RootStore, "authenticationStore" | "configStore" | "subscriptionsStore">): void {
  const accountId = () =>
    authenticationStore.authenticated ? authenticationStore.profile?.vornixUser?.account_id : undefined;

  reaction(accountId, () => subscriptionsStore.clearStore());
  keepAsking({
    isMissing: () => accountId() !== undefined && !subscriptionsStore.loaded,
    ask: () =>
      Promise.all([
        subscriptionsStore.getPlans(configStore.brand),
        subscriptionsStore.listSubscriptionsByAccount(accountId() ?? ""),
      ]),
  });
}

declare module "@/core/rootStore" {
  interface RootStore {
    readonly subscriptionsStore: SubscriptionsStore;
  }
}
