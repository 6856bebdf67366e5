import { refreshLocations } from "@/auth";
import type { MovedDevice } from "@/auth/stores/types";
import { DeepTileTypes } from "@/core/enums";
import type { RootStore } from "@/core/rootStore";

export type MoveStores = Pick<
  RootStore,
  "authenticationStore" | "dashboardStore" | "devicesStore" | "locationStore"
>;

/** Takes a device to another home, and its tiles to the first free places there. */
export async function moveDevice(stores: MoveStores, move: MovedDevice): Promise<void> {
  const { authenticationStore, dashboardStore, devicesStore, locationStore } = stores;
  await locationStore.updateDeviceLocation(move.locationId, move.deviceId);
  const others = authenticationStore.movedDevicesInfo.filter(({ deviceId }) => deviceId !== move.deviceId);
  authenticationStore.setMovedDevicesInfo([...others, move]);

  const device = devicesStore.getDevice(move.deviceId);
  if (device?.deviceType !== DeepTileTypes.RECORDER) return;
  // Its cameras have gone along. Those on the dashboard need places too.
  const onDashboard = new Set(dashboardStore.tiles.map(({ data }) => data.id));
  for (const { id } of devicesStore.getRecorderChannels(device.externalDeviceId))
    if (onDashboard.has(id)) await moveDevice(stores, { ...move, deviceId: id });
  refreshLocations(stores);
}
