import { type Context, useContext } from "react";
import type { AccountStore, AuthenticationStore, ConfigStore, LocationStore } from "@/auth/stores/types";
import type { DashboardStore } from "@/dashboard/types";
import type { DevicesStore, GroupsStore } from "@/devices/stores/types";
import type { ScenesStore } from "@/rules/stores/types";
import type { AnalyticsStore } from "./analytics/types";

/** The one observable state of the app; every feature adds the stores that it owns. */
export interface RootStore {
  readonly analyticsStore: AnalyticsStore;

  readonly accountStore: AccountStore;
  readonly authenticationStore: AuthenticationStore;
  readonly configStore: ConfigStore;
  readonly locationStore: LocationStore;

  readonly devicesStore: DevicesStore;
  readonly groupsStore: GroupsStore;

  readonly scenesStore: ScenesStore;

  readonly dashboardStore: DashboardStore;
}

export type RootStoreContext = Context<RootStore | null>;

/** A feature's way to the stores: its set-up records the app's context, its components call `useStores`. */
export function createStoresHook() {
  let context: RootStoreContext | undefined;
  return {
    setStoresContext(rootStoreContext: RootStoreContext): void {
      context = rootStoreContext;
    },
    useStores(): RootStore {
      if (!context) throw new Error("No context set");
      const rootStore = useContext(context);
      if (!rootStore) throw new Error("No root store provided");
      return rootStore;
    },
  };
}
