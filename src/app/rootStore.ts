import { getRoot, type IAnyStateTreeNode, types } from "mobx-state-tree";
import { createContext, useContext } from "react";
import { ENVIRONMENTS, type Environment } from "@/auth";
import { buildSettings } from "@/common/buildInfo";
import { LocalStorage } from "@/common/localStorage";
import { logger } from "@/core/logger";
import { navigationRef } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { rootStoreSetters, storeSlices } from "./plugins";

export const RootStoreModel = types.model("RootStore", storeSlices);

export const RootStoreContext = createContext<RootStore | null>(null);
export const RootStoreProvider = RootStoreContext.Provider;

/** The root store, or an empty record outside the provider. */
export const useStores = (): Partial<RootStore> => useContext(RootStoreContext) ?? {};

/** Gives a store model the view `rootStore`. */
export const withRootStore = (self: IAnyStateTreeNode) => ({
  views: {
    get rootStore(): RootStore {
      return getRoot(self);
    },
  },
});

const isEnvironment = (value: unknown): value is Environment =>
  ENVIRONMENTS.some((environment) => environment === value);

/** The environment that the user chose in an earlier run, else the build's. */
async function restoreEnvironment({ configStore }: RootStore): Promise<void> {
  logger.debug("Setting default environment");
  try {
    const choices = [await LocalStorage.get("environment"), buildSettings.defaultEnvironment];
    void configStore.setEnvironment(choices.find(isEnvironment) ?? "production");
  } catch (error) {
    logger.error("Failed to set environment in config store: ", error);
  }
}

export async function setupRootStore(): Promise<RootStore> {
  const rootStore: RootStore = RootStoreModel.create(
    { configStore: { brand: "halvo" } },
    { nav: navigationRef },
  );
  for (const setRootStore of rootStoreSetters) setRootStore(rootStore, RootStoreContext);
  await restoreEnvironment(rootStore);
  return rootStore;
}
