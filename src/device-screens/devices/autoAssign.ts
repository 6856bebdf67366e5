/*
 * Puts the household's unassigned devices into its location, provided there is exactly one. One
 * update for each missing device is started without waiting for the others, and the promise
 * settles when the last is done.
 */
import type { LocationStore } from "@/auth/stores/types";
import { logger } from "@/core/logger";
import type { Device } from "@/devices";

interface Stores {
  locationStore: Pick<LocationStore, "locations" | "updateDeviceLocation">;
  devicesStore: { readonly devices: readonly Device[] };
}

/** In a household with one location, every device belongs there. What fails is tried again the next time. */
export async function autoAssignDevicesToLocation({ locationStore, devicesStore }: Stores): Promise<void> {
  const [location, ...others] = locationStore.locations;
  if (!location || others.length > 0) return;
  const { locationId } = location;
  const assigned = new Set(location.devices);
  const assign = async ({ id }: Device) => {
    // Caught for each device, so that one failure neither stops the others nor rejects the whole.
    try {
      await locationStore.updateDeviceLocation(locationId, id);
    } catch (error) {
      logger.error(`Failed to auto-assign device ${id} to location:`, error);
    }
  };
  await Promise.all(devicesStore.devices.filter(({ id }) => !assigned.has(id)).map(assign));
}
