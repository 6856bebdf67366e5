import { getRoot, type IAnyStateTreeNode, type IAnyType, types } from "mobx-state-tree";
import { createContext, useContext } from "react";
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
import type { RootStore, StartStores } from "@/core/rootStore";

/** The stores behind the sign-in. Their models join the tree later, in one download with the screens. */
const laterStores: Record<Exclude<keyof RootStore, keyof StartStores>, true> = {
  devicesStore: true,
  groupsStore: true,
  scenesStore: true,
  dashboardStore: true,
};

const arrivedModels = new Map<string, IAnyType>();

const arriving = (name: string) =>
  types.union({ dispatcher: () => arrivedModels.get(name) ?? types.undefined }, types.undefined);

const laterProperties: object = Object.fromEntries(
  Object.keys(laterStores).map((name) => [name, arriving(name)]),
);

const hasAllStores = (stores: StartStores): stores is RootStore =>
  Object.keys(laterStores).every((name) => Reflect.get(stores, name) !== undefined);

export const RootStoreModel = types
  .model("RootStore", { ...analyticsStoreModel, ...authenticationStoreModel, ...laterProperties })
  .actions((self) => ({
    /** Gives each of the models its place in the tree, in the state that it starts with. */
    addStores(models: Readonly<Record<string, IAnyType>>): RootStore {
      for (const [name, model] of Object.entries(models)) {
        arrivedModels.set(name, model);
        Reflect.set(self, name, undefined);
      }
      if (!hasAllStores(self)) throw new Error("A store of the features is missing");
      return self;
    },
  }));

export type AppStores = StartStores & { addStores(models: Readonly<Record<string, IAnyType>>): RootStore };

const StartStoresContext = createContext<StartStores | null>(null);
export const StartStoresProvider = StartStoresContext.Provider;

/** Holds nothing until the features have arrived. */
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
  setAuthenticationPluginRootStore(stores, StartStoresContext);
  setAnalyticsPluginRootStore(stores, StartStoresContext);
  await restoreEnvironment(stores);
  return stores;
}
