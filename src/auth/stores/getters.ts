/*
 * Reaches the stores from any node of a state tree by way of its root, using only their types and
 * so loading no other store's code. A getter throws when the root lacks its store, so a caller
 * needs no check for undefined but must not ask in a tree without that store.
 */
import { getRoot, type IAnyStateTreeNode, type IType } from "mobx-state-tree";
import type { AuthenticationStore, ConfigStore, LocationStore } from "./types";

/** Some trees hold only a part of the stores. */
interface Stores {
  configStore?: ConfigStore;
  authenticationStore?: AuthenticationStore;
  locationStore?: LocationStore;
}

const rootOf = (node: IAnyStateTreeNode): Stores => getRoot<IType<unknown, unknown, Stores>>(node);

export function getConfigStore(node: IAnyStateTreeNode): ConfigStore {
  const { configStore } = rootOf(node);
  if (!configStore) throw new Error("Config store does not exist");
  return configStore;
}

export function getAuthenticationStore(node: IAnyStateTreeNode): AuthenticationStore {
  const { authenticationStore } = rootOf(node);
  if (!authenticationStore) throw new Error("Authentication store does not exist");
  return authenticationStore;
}

export function getLocationStore(node: IAnyStateTreeNode): LocationStore {
  const { locationStore } = rootOf(node);
  if (!locationStore) throw new Error("Location store does not exist");
  return locationStore;
}
