import { getRoot, type IAnyStateTreeNode } from "mobx-state-tree";
import type { RootStore } from "./rootStore";

/**
 * A store's way to another one of its tree: `const getConfigStore = sibling("configStore")`. Some trees hold only a part of
 * the app's stores.
 */
export function sibling<Name extends keyof RootStore>(name: Name) {
  return (node: IAnyStateTreeNode): RootStore[Name] => {
    const store = getRoot<Partial<RootStore>>(node)[name];
    if (store) return store;
    const title = name.charAt(0).toUpperCase() + name.slice(1, -"Store".length);
    throw new Error(`${title} store does not exist`);
  };
}
