import { getRoot, type IAnyStateTreeNode } from "mobx-state-tree";
import type { RootStore } from "./rootStore";

/** A store's way to another one of its tree; some trees hold only a part of the app's stores. */
function sibling<Name extends keyof RootStore>(name: Name, title: string) {
  return (node: IAnyStateTreeNode): RootStore[Name] => {
    const store = getRoot<Partial<RootStore>>(node)[name];
    if (!store) throw new Error(`${title} store does not exist`);
    return store;
  };
}

export const getAuthenticationStore = sibling("authenticationStore", "Authentication");
export const getConfigStore = sibling("configStore", "Config");
export const getDevicesStore = sibling("devicesStore", "Devices");
export const getGroupsStore = sibling("groupsStore", "Groups");
export const getLocationStore = sibling("locationStore", "Location");
export const getSceneStore = sibling("scenesStore", "Scenes");
