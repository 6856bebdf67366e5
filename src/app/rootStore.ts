import { getRoot, type IAnyStateTreeNode, types } from "mobx-state-tree";
import { createContext } from "react";
import {
  authenticationStoreModel,
  ENVIRONMENTS,
  type Environment,
  setAuthenticationPluginRootStore,
} from "@/auth";
import { buildSettings } from "@/common/buildInfo";
import { LocalStorage } from "@/common/localStorage";
import { analyticsStoreModel, setAnalyticsPluginRootStore } from "@/core/analytics";
import { logger } from "@/core/logger";
import { navigationRef } from "@/core/navigation/rootNavigation";
import { type RootStore, type StartStores, setStartStoresContext } from "@/core/rootStore";
import type { FeatureStoresModel } from "./featureStores";

let featureStoresModel: FeatureStoresModel;

export const RootStoreModel = types
  .model("RootStore", {
    ...analyticsStoreModel,
    ...authenticationStoreModel,
    /** What is behind the sign-in: its model arrives later, in one download with the screens. */
    featureStores: types.union(
      types.undefined,
      types.late(() => featureStoresModel),
    ),
  })
  .actions((self) => ({
    /** Gives the features their place in the tree, each in the state that it starts with. */
    addStores(model: FeatureStoresModel): RootStore {
      featureStoresModel = model;
      const stores = model.create();
      self.featureStores = stores;
      return Object.assign(self, stores);
    },
  }));

export type AppStores = StartStores & { addStores(model: FeatureStoresModel): RootStore };

const StartStoresContext = createContext<StartStores | null>(null);
export const StartStoresProvider = StartStoresContext.Provider;

/** Holds nothing until the features have arrived. */
export const RootStoreContext = createContext<RootStore | null>(null);
export const RootStoreProvider = RootStoreContext.Provider;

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
async function restoreEnvironment({ configStore }: StartStores): Promise<void> {
  logger.debug("Setting default environment");
  try {
    const choices = [await LocalStorage.get("environment"), buildSettings.defaultEnvironment];
    void configStore.setEnvironment(choices.find(isEnvironment) ?? "production");
  } catch (error) {
    logger.error("Failed to set environment in config store: ", error);
  }
}

/** The features that the sign-in needs get their stores here, the others when they arrive. */
export async function setupRootStore(): Promise<AppStores> {
  const stores: AppStores = RootStoreModel.create(
    { configStore: { brand: "halvo" } },
    { nav: navigationRef },
  );
  setStartStoresContext(StartStoresContext);
  setAuthenticationPluginRootStore(stores, StartStoresContext);
  setAnalyticsPluginRootStore(stores, StartStoresContext);
  await restoreEnvironment(stores);
  return stores;
}
