import { type Context, useContext } from "react";
import type { AccountStore, AuthenticationStore, ConfigStore, LocationStore } from "@/auth/stores/types";
import type { AnalyticsStore } from "./analytics/types";

/** What the app starts with: all that the way to the sign-in needs. */
export interface StartStores {
  readonly analyticsStore: AnalyticsStore;

  readonly accountStore: AccountStore;
  readonly authenticationStore: AuthenticationStore;
  readonly configStore: ConfigStore;
  readonly locationStore: LocationStore;
}

/** The one observable state of the app. Each feature declares the stores that it adds beside their models. */
export interface RootStore extends StartStores {}

export type StoresContext<Stores> = Context<Stores | null>;
export type RootStoreContext = StoresContext<RootStore>;
export type StartStoresContext = StoresContext<StartStores>;

/** A way to the stores: the set-up of a feature records the app's context, its components call `useStores`. */
export function createStoresHook<Stores>() {
  let context: StoresContext<Stores> | undefined;
  return {
    setStoresContext(storesContext: StoresContext<Stores>): void {
      context = storesContext;
    },
    useStores(): Stores {
      if (!context) throw new Error("No context set");
      const stores = useContext(context);
      if (!stores) throw new Error("No root store provided");
      return stores;
    },
  };
}

/** The way of all features behind the sign-in. */
export const { setStoresContext, useStores } = createStoresHook<RootStore>();
