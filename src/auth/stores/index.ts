/*
 * Gathers four stores into one set of optional properties for a root model and adds them to the
 * root's type. Each has a default, so a root can start from a snapshot without them; the location
 * store's default spells out the two flags that its model requires.
 */
import { types } from "mobx-state-tree";
import type { SetPluginRootStore, StartStores } from "@/core/rootStore";
import { AccountStoreModel } from "./accountStore";
import { AuthenticationStoreModel } from "./authenticationStore";
import { ConfigStoreModel } from "./configStore";
import { LocationStoreModel } from "./locationStore";
import { setupRootStoreEventSubscriptions } from "./reactions";
import type { AccountStore, AuthenticationStore, ConfigStore, LocationStore } from "./types";

export { LocationAddressModel } from "./locationStore";

/** The stores that sign-in and accounts add to the root store. */
export const authenticationStoreModel = {
  accountStore: types.optional(AccountStoreModel, {}),
  configStore: types.optional(ConfigStoreModel, {}),
  authenticationStore: types.optional(AuthenticationStoreModel, {}),
  locationStore: types.optional(LocationStoreModel, {
    _locations: [],
    isFetchingLocations: false,
    isUpdatingLocation: false,
  }),
};

/**
 * Merges with the interface in the root store's module, so whatever uses `StartStores` sees these
 * stores too.
 */
declare module "@/core/rootStore" {
  interface StartStores {
    readonly accountStore: AccountStore;
    readonly authenticationStore: AuthenticationStore;
    readonly configStore: ConfigStore;
    readonly locationStore: LocationStore;
  }
}

export const setAuthenticationPluginRootStore: SetPluginRootStore<StartStores> =
  setupRootStoreEventSubscriptions;
