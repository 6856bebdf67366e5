import type { DemoCloud } from "../cloud";
import { productOf } from "../household/products";
import { newCameras } from "../household/recorders";
import { newId } from "../ids";
import type { CustomerState, DeviceRecord } from "../state";

/** Lays a device of a product beside the phone, ready to be paired: a new one, or one that reports under this id. */
export function unpack(cloud: DemoCloud, model: string, deviceId?: string): void {
  const bluetoothId = newId();
  const product = {
    bluetoothId,
    model,
    type: productOf({ model })?.type,
    deviceId: deviceId ?? `HALVO-${bluetoothId.slice(8).toUpperCase()}`,
  };
  cloud.state.unpacked = [...(cloud.state.unpacked ?? []), product];
  cloud.save();
}

/** A device signs in to a customer's account for the first time, or anew, and is in his primary home then. */
export function joinHousehold(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  { isAnnounced = true } = {},
): void {
  const { vornixDeviceId: device_id, deviceId: external_device_id } = device;
  if (!customer.devices.includes(device)) {
    const newcomers = [device, ...newCameras(device)];
    customer.devices.push(...newcomers);
    customer.locations
      .find(({ locationId }) => locationId === customer.primaryLocationId)
      ?.devices.push(...newcomers.map(({ vornixDeviceId }) => vornixDeviceId));
  }
  device.status = "ATTACHED";
  device.lastPairedAt = new Date().toISOString();
  if (isAnnounced) cloud.announce({ event_type: "device_paired", device_id, external_device_id }, customer);
  cloud.save();
}
