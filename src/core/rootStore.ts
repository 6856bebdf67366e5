import { type Context, useContext } from "react";
import type { AnalyticsStore } from "./analytics/types";

/** What the app starts with: all that the way to the sign-in needs. The features there declare their stores. */
export interface StartStores {
  readonly analyticsStore: AnalyticsStore;
}

/** The one observable state of the app. Each feature declares the stores that it adds beside their models. */
export interface RootStore extends StartStores {}

export type StoresContext<Stores> = Context<Stores | null>;
export type RootStoreContext = StoresContext<RootStore>;
export type StartStoresContext = StoresContext<StartStores>;

/**
 * Starts what a feature does by itself, for as long as the app runs. Every feature is handed the stores' context as well,
 * but the app has already set it for all.
 */
export type SetPluginRootStore<Stores = RootStore> = (
  rootStore: Stores,
  context?: StoresContext<Stores>,
) => void;

function createStoresHook<Stores>() {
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

/** The components' way to the stores. The app sets their context once, where it puts the features together. */
export const { setStoresContext, useStores } = createStoresHook<RootStore>();

/** The same for what shows before the features are there. */
export const { setStoresContext: setStartStoresContext, useStores: useStartStores } =
  createStoresHook<StartStores>();
