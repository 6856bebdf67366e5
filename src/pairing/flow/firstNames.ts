import type { TranslationKey } from "@/content/i18n";
import { cloudText } from "@/core/cloudText";
import type { Device } from "@/devices";
import { MAX_NAME_LENGTH } from "@/devices/DeviceNameEditor";
import { findPairedKind, type PairedKind } from "../kinds";

const BACK_DOOR: TranslationKey = "nameDevice.cannedDeviceBackDoor";
const FRONT_DOOR: TranslationKey = "nameDevice.cannedDeviceFrontDoor";

/** Names to choose from; without any, a device is called after its product. */
const PRESETS: Readonly<Record<PairedKind["calledAfter"], readonly TranslationKey[]>> = {
  room: [
    BACK_DOOR,
    "nameDevice.cannedDeviceDiningRoom",
    FRONT_DOOR,
    "nameDevice.cannedDeviceGarage",
    "nameDevice.cannedDeviceKitchen",
    "nameDevice.cannedDeviceLivingRoom",
  ],
  door: [BACK_DOOR, FRONT_DOOR],
  product: [],
};

export const findNamePresets = (deviceType = ""): readonly TranslationKey[] =>
  PRESETS[findPairedKind(deviceType)?.calledAfter ?? "room"];

/** What a device is called until its user says better. One that is paired anew keeps the name that it has. */
export function suggestName(
  device: Pick<Device, "deviceType" | "fullModel" | "name"> | undefined,
  isPairedAnew: boolean,
): string {
  if (!device || isPairedAnew) return device?.name ?? "";
  const isAfterProduct = findNamePresets(device.deviceType).length === 0;
  const product = isAfterProduct ? device.fullModel?.product_name : undefined;
  return cloudText(product || device.name).slice(0, MAX_NAME_LENGTH);
}

/** Several devices that came together are numbered. The shorter name is for where the other leaves no room for that. */
export function numberName(name: string, shorterName: string, index: number, count: number): string {
  const number = count > 1 ? ` ${index + 1}` : "";
  const room = MAX_NAME_LENGTH - number.length;
  const fits = name.length <= room || !shorterName;
  return (fits ? name : shorterName).slice(0, room) + number;
}
