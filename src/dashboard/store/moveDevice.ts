import { refreshLocations } from "@/auth";
import type { MovedDevice } from "@/auth/stores/types";
import { DeepTileTypes } from "@/core/enums";
import type { RootStore } from "@/core/rootStore";

/** Takes a device to another home, and its tiles to the first free places there. */
export async function moveDevice(
  { authenticationStore, locationStore }: Pick<RootStore, "authenticationStore" | "locationStore">,
  move: MovedDevice,
): Promise<void> {
  await locationStore.updateDeviceLocation(move.locationId, move.deviceId);
  const others = authenticationStore.movedDevicesInfo.filter(({ deviceId }) => deviceId !== move.deviceId);
  authenticationStore.setMovedDevicesInfo([...others, move]);
  // Its cameras have gone along.
  if (locationStore.getDeviceInfoById(move.deviceId)?.deviceType === DeepTileTypes.RECORDER)
    refreshLocations({ locationStore });
}
