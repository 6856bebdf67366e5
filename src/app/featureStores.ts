import type { IAnyModelType, IAnyType } from "mobx-state-tree";
import type { RootStore, StartStores } from "@/core/rootStore";

type FeatureStores = Omit<RootStore, keyof StartStores>;

/** The part of the tree that belongs to the features behind the sign-in: a model for each store that they declare. */
export type FeatureStoresModel = IAnyModelType & { create(): FeatureStores };

/** Store models by name. */
export type StoreModels = Readonly<Record<string, IAnyType>>;

type ModelsOf<Feature> = Feature extends { stores: infer Models extends object } ? Models : never;
type NamesIn<Models> = Models extends object ? keyof Models : never;
type MergedModels<Models> = {
  [Name in NamesIn<Models>]: Name extends keyof FeatureStores
    ? Extract<Models, Readonly<Record<Name, IAnyType>>>[Name]
    : { declareInRootStore: Name };
};

/** The store models of all features. One that `RootStore` doesn't have is of no use to the tree, nor to the compiler. */
export const mergeModels = <Feature extends { stores?: StoreModels }>(
  features: readonly Feature[],
): MergedModels<ModelsOf<Feature>> => Object.assign({}, ...features.map(({ stores }) => stores));
