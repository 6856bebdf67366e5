import type { ReactElement } from "react";
import type { RootStack } from "@/core/navigation/screenStack";
import type { RootStore, RootStoreContext } from "@/core/rootStore";
import { dashboardStoreModel, getDashboardScreenStack, setDashboardPluginRootStore } from "@/dashboard";
import { getDevicesScreenStack } from "@/device-screens";
import { devicesStoreModel, setDevicesPluginRootStore } from "@/devices";
import { rulesStoreModel, setRulesPluginRootStore } from "@/rules";

// The features behind the sign-in. None of their code is there while the first screen opens.

/** The stores that each of them adds to the root store; `rootStore.ts` lists their names. */
export const storeSlices = {
  ...devicesStoreModel,
  ...rulesStoreModel,
  ...dashboardStoreModel,
};

/**
 * The features in the order in which they get the root store. The reactions of an earlier one run already while the
 * later ones are set up.
 */
export const rootStoreSetters: readonly ((rootStore: RootStore, context: RootStoreContext) => void)[] = [
  setDevicesPluginRootStore,
  setRulesPluginRootStore,
  setDashboardPluginRootStore,
];

export const screenStacks: readonly ((stack: RootStack) => ReactElement)[] = [
  getDashboardScreenStack,
  getDevicesScreenStack,
];
