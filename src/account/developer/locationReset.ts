/*
 * Rebuilds an account's locations from the Wi-Fi networks of its devices. `groupByNetwork` sorts
 * devices into networks, `describePlan` puts the outcome into words, and `applySSIDLocations`
 * carries it out. The order of the groups matters throughout: the first one becomes the primary
 * location.
 */
import type { RootStore } from "@/core/rootStore";
import { isGone } from "@/core/sdk/refusal";
import type { Device } from "@/devices";

/** The devices in one Wi-Fi network. */
export interface NetworkGroup {
  ssid: string;
  devices: readonly Pick<Device, "id">[];
}

/**
 * The entries stand in the order in which `applySSIDLocations` reports them, where step 1 is index
 * 0. Change both together.
 */
export const resetSteps = [
  "Moving devices to primary location",
  "Deleting existing locations",
  "Renaming primary location",
  "Creating new locations",
] as const;

type NetworkDevice = Pick<Device, "id"> & { data: Pick<Device["data"], "wifi"> };

const countTiled = ({ devices }: NetworkGroup, tiledIds: readonly string[]) =>
  devices.filter(({ id }) => tiledIds.includes(id)).length;

/** By the networks that devices report; the one with most tiles comes first, and of equals the larger one. */
export function groupByNetwork(
  devices: readonly NetworkDevice[],
  tiledIds: readonly string[],
): NetworkGroup[] {
  const groups = new Map<string, NetworkDevice[]>();
  for (const device of devices) {
    const ssid = device.data.wifi?.wifiNetworkName;
    // Devices without a network name, or with an empty one, join no group.
    if (ssid) groups.set(ssid, [...(groups.get(ssid) ?? []), device]);
  }
  // A difference of 0 in tiles is falsy, so the sizes decide. If these are equal too, the stable
  // sort keeps the order in which the networks were first met.
  return [...groups]
    .map(([ssid, members]) => ({ ssid, devices: members }))
    .sort(
      (one, other) =>
        countTiled(other, tiledIds) - countTiled(one, tiledIds) || other.devices.length - one.devices.length,
    );
}

export function describePlan(
  locationNames: readonly string[],
  groups: readonly NetworkGroup[],
  tiledIds: readonly string[],
): string {
  const lines = groups.map((group, index) => {
    const { length } = group.devices;
    const tiled = countTiled(group, tiledIds);
    // Two devices with one tile give "2 devices (1 tiled)", and one device without a tile gives "1
    // device".
    const size = `${length} device${length === 1 ? "" : "s"}${tiled > 0 ? ` (${tiled} tiled)` : ""}`;
    return `• ${group.ssid} (${size})${index === 0 ? " ← primary" : ""}`;
  });
  return [
    "Existing locations will be deleted:",
    ...locationNames.map((name) => `• ${name}`),
    "",
    "Replaced with:",
    ...lines,
    "",
    "Devices without an SSID stay on the primary location.",
  ].join("\n");
}

/** Gives the account one location for each network. A failure leaves what was done until then. */
export async function applySSIDLocations(
  { devicesStore, locationStore }: Pick<RootStore, "devicesStore" | "locationStore">,
  primaryId: string,
  [first, ...others]: readonly NetworkGroup[],
  onStep: (step: number) => void,
): Promise<void> {
  // All devices go to the primary location first, so that none is in a location when it is
  // deleted. At least one group is needed, as step 3 reads `first`.
  onStep(1);
  // The copy keeps the loop steady if an update changes the list.
  for (const { id } of [...devicesStore.devices]) await locationStore.updateDeviceLocation(primaryId, id);

  onStep(2);
  await locationStore.listLocations();
  // The ids are gathered before the first deletion, which may change the list.
  const oldIds = locationStore.locations.map(({ locationId }) => locationId).filter((id) => id !== primaryId);
  for (const id of oldIds) {
    try {
      await locationStore.deleteLocation(id);
    } catch (error) {
      // A location that is already gone counts as deleted; any other error ends the reset.
      if (!isGone(error)) throw error;
    }
  }

  onStep(3);
  // The first group's devices are in place since step 1, so a new name is enough.
  await locationStore.updateLocation(primaryId, { name: first.ssid });

  onStep(4);
  for (const { ssid, devices } of others) {
    const created = await locationStore.createLocation(ssid);
    if (!created) throw new Error("The cloud gave no location");
    const { locationId } = created;
    for (const { id } of devices) await locationStore.updateDeviceLocation(locationId, id);
  }
}
