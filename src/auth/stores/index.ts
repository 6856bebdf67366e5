import { types } from "mobx-state-tree";
import { createStoresHook, type StartStores, type StartStoresContext } from "@/core/rootStore";
import { AccountStoreModel } from "./accountStore";
import { AuthenticationStoreModel } from "./authenticationStore";
import { ConfigStoreModel } from "./configStore";
import { LocationStoreModel } from "./locationStore";
import { setupRootStoreEventSubscriptions } from "./reactions";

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

const { setStoresContext, useStores } = createStoresHook<StartStores>();

export { useStores };

export function setAuthenticationPluginRootStore(rootStore: StartStores, context: StartStoresContext): void {
  setStoresContext(context);
  setupRootStoreEventSubscriptions(rootStore);
}
