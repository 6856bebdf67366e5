/*
 * Finds stores at the root of the state tree for any node in it. The lookup happens at each call,
 * so a node must be attached by then: a detached one is its own root and gets the error.
 */
import { getRoot, type IAnyStateTreeNode } from "mobx-state-tree";
import type { DeviceLayerRoot } from "./types";

function neighbour<Name extends keyof DeviceLayerRoot>(name: Name, title: string) {
  return (node: IAnyStateTreeNode): NonNullable<DeviceLayerRoot[Name]> => {
    const store = getRoot<Partial<DeviceLayerRoot>>(node)[name];
    if (!store) throw new Error(`${title} store does not exist`);
    return store;
  };
}

export const getConfigStore = neighbour("configStore", "Config");
export const getAuthenticationStore = neighbour("authenticationStore", "Authentication");
export const getDevicesStore = neighbour("devicesStore", "Devices");
export const getLocationStore = neighbour("locationStore", "Location");
