/*
 * Makes device records from catalogue products. Both exported makers go through makeDevice, which
 * layers general defaults, the product's fresh values, the device's identity and lastly the
 * caller's changes. They differ in the id and the pairing time: random and current, or fixed.
 */
import { findDeviceZone } from "@/common/deviceZone";
import { writePath } from "../devices/paths";
import { fixedId, newId } from "../ids";
import type { DeviceRecord, Json } from "../state";
import { product } from "./products";

const PAIRED = "2026-03-14T17:20:00.000Z";

/** Values by setting id that differ from a device fresh out of its box. */
export type Changes = Record<string, Json>;

function makeDevice(
  id: string,
  nameOrModel: string,
  name: string | undefined,
  changes: Changes,
  since: string,
): DeviceRecord {
  const { model, document, deviceType, fresh } = product(nameOrModel);
  // The order sets what wins: fresh may replace the defaults, but not the ids, model or status
  // below it. The last two hex digits pick the address ending, from 20 to 219: "ff" gives 20 + 255
  // % 200 = 75. The object id changes the last character, so it differs from the device id.
  const device: DeviceRecord = {
    firmware: { version: "1.8.3" },
    wifi: { wifiNetworkName: "Home" },
    ipAddress: `192.168.1.${20 + (Number.parseInt(id.slice(-2), 16) % 200)}`,
    timeZone: findDeviceZone() ?? "EST5EDT",
    timers: [],
    ...copy(fresh),
    vornixDeviceId: id,
    vornixDevice_ObjectId: `${id.slice(0, -1)}${id.endsWith("0") ? 1 : 0}`,
    deviceId: `HALVO-${id.slice(8).toUpperCase()}`,
    device_type: deviceType,
    model,
    name: name ?? document.defaultName ?? "",
    product_name: document.product_name ?? "",
    provider: document.provider_name ?? "",
    status: "ATTACHED",
    created: since,
    lastPairedAt: since,
  };
  // Written last, so changes can replace anything, even status or deviceId. Objects are copied
  // because constants such as onPlan serve several devices.
  for (const [path, value] of Object.entries(changes)) writePath(device, path, value && copy(value));
  return device;
}

const copy = <Value extends Json>(value: Value): Value => JSON.parse(JSON.stringify(value));

export const newDevice = (nameOrModel: string, name?: string, changes: Changes = {}): DeviceRecord =>
  makeDevice(newId(), nameOrModel, name, changes, new Date().toISOString());

/** A device that has the same ids in every browser. */
export const householdDevice = (model: string, name: string, changes: Changes = {}): DeviceRecord =>
  makeDevice(fixedId(name), model, name, changes, PAIRED);
