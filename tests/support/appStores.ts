import { createContext } from "react";
import { FeatureStoresModel } from "@/app/plugins";
import { RootStoreModel } from "@/app/rootStore";
import { type RootStore, setStoresContext } from "@/core/rootStore";

/** Fresh stores of the app, without what ties them to each other, for the hooks of the device layer to read. */
export function appStores(): RootStore {
  const root = RootStoreModel.create({ configStore: { brand: "halvo" } }).addStores(FeatureStoresModel);
  setStoresContext(createContext<RootStore | null>(root));
  return root;
}
