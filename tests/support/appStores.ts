import { types } from "mobx-state-tree";
import { createContext } from "react";
import { authenticationStoreModel } from "@/auth/stores";
import { analyticsStoreModel } from "@/core/analytics";
import type { RootStore } from "@/core/rootStore";
import { dashboardStoreModel } from "@/dashboard/plugin";
import { setStoresContext as setDashboardContext } from "@/dashboard/useStores";
import { devicesStoreModel } from "@/devices";
import { setStoresContext } from "@/devices/useStores";
import { rulesStoreModel } from "@/rules";

const RootModel = types.model("TestRoot", {
  ...analyticsStoreModel,
  ...authenticationStoreModel,
  ...devicesStoreModel,
  ...rulesStoreModel,
  ...dashboardStoreModel,
});

/** Fresh stores of the app, without what ties them to each other, for the hooks of the device layer to read. */
export function appStores(): RootStore {
  const root: RootStore = RootModel.create({ configStore: { brand: "halvo" } });
  const context = createContext<RootStore | null>(root);
  setStoresContext(context);
  setDashboardContext(context);
  return root;
}
