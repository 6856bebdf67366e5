import { type Context, useContext } from "react";
import type { AccountStore, AuthenticationStore, ConfigStore, LocationStore } from "@/auth/stores/types";
import type { DashboardStore } from "@/dashboard/types";
import type { DevicesStore, GroupsStore } from "@/devices/stores/types";
import type { ScenesStore } from "@/rules/stores/types";
import type { AnalyticsStore } from "./analytics/types";

/** What the app starts with: all that the way to the sign-in needs. */
export interface StartStores {
  readonly analyticsStore: AnalyticsStore;

  readonly accountStore: AccountStore;
  readonly authenticationStore: AuthenticationStore;
  readonly configStore: ConfigStore;
  readonly locationStore: LocationStore;
}

/** The one observable state of the app; every feature adds the stores that it owns. */
export interface RootStore extends StartStores {
  readonly devicesStore: DevicesStore;
  readonly groupsStore: GroupsStore;

  readonly scenesStore: ScenesStore;

  readonly dashboardStore: DashboardStore;
}

export type StoresContext<Stores> = Context<Stores | null>;
export type RootStoreContext = StoresContext<RootStore>;
export type StartStoresContext = StoresContext<StartStores>;

/** A feature's way to the stores: its set-up records the app's context, its components call `useStores`. */
export function createStoresHook<Stores = RootStore>() {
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
