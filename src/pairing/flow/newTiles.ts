import type { RootStore } from "@/core/rootStore";
import { getAddTileOptions, sortTileOptionsByPriority } from "@/dashboard";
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
