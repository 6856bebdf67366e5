import type { RootStore } from "@/core/rootStore";
import { getAddTileOptions, moveDevice, sortTileOptionsByPriority } from "@/dashboard";
import type { Device } from "@/devices";

/** The tiles of new devices, and those of groups that have none. */
export function findNewTiles(
  { configStore, dashboardStore, groupsStore }: RootStore,
  devices: readonly Device[],
): ReturnType<typeof getAddTileOptions> {
  const { tiles, pendingTiles } = dashboardStore;
  const taken = new Set([...tiles, ...pendingTiles].map(({ id }) => id));
  const options = getAddTileOptions(devices, groupsStore.groups).filter(({ id }) => !taken.has(id));
  return configStore.tilePriorityEnabled ? sortTileOptionsByPriority(options) : options;
}

/** Puts a device into the home that its owner has chosen, and shows that home. One that has been there keeps its place. */
export async function putInHome(stores: RootStore, deviceId: string, locationId: string): Promise<void> {
  const { dashboardStore, locationStore, pairingStore } = stores;
  const isPairedAnew = pairingStore.pairingSession?.deviceId !== undefined;
  const isThere = locationStore.getDeviceInfoById(deviceId)?.locationId === locationId;
  if (!isPairedAnew || !isThere) await moveDevice(stores, { deviceId, locationId });
  dashboardStore.setSelectedLocation(locationId);
}
