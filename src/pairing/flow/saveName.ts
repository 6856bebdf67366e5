import { VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import type { Device } from "@/devices";
import { findPairedKind } from "../kinds";

const log = new VornixLogger({ name: "NameDevice" });

/** Switches a new light or plug on; whether it succeeds is not waited for. */
export function switchOn(device: Device): void {
  const { deviceType } = device;
  const { toggle_setting_id: settingId, toggle_setting_values: values } =
    device.fullModel?.action_config[0] ?? {};
  if (!findPairedKind(deviceType)?.isSwitchedOn || !settingId || !values) return;
  log.info(`Turning on ${deviceType} device after pairing:`, device.id);
  device
    .updateSetting(settingId, values.active)
    .catch((error: unknown) => log.warn(`Failed to turn on ${deviceType} after pairing:`, error));
}

/** Gives a new device its name, and the place that it can only have. Rejects when the name or the list is refused. */
export async function saveName(
  { devicesStore, locationStore }: Pick<RootStore, "devicesStore" | "locationStore">,
  device: Device,
  name: string,
  onNamed: () => void,
): Promise<void> {
  log.debug("Updating device name to:", name);
  await device.updateSetting("name", name);
  onNamed();
  const [only, ...others] = locationStore.locations;
  if (only && others.length === 0)
    await locationStore
      .updateDeviceLocation(only.locationId, device.id)
      .catch((error: unknown) => log.error("Failed to auto-assign device to location:", error));
  await devicesStore.fetchDeviceList();
  switchOn(device);
}
