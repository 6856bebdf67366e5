import { inTime } from "@/common/deferred";
import type { DeviceModelDocument } from "@/devices/models/deviceModelDocument";
import type { FoundDeviceModel } from "../types";
import { phone } from "./phone";
import type { FoundDevice } from "./scanner";
import { SET_UP_SERVICE } from "./setUpRoutine";
import { VornixPairing } from "./VornixPairing";

const IDENTITY = "2378fd9d-0005-43be-a9d4-c21435c8bdb6";

/** How the names of devices begin that tell only on request what they are. */
const ANONYMOUS = "IOT";
const isAnonymous = ({ name }: FoundDevice) => name.startsWith(ANONYMOUS);

const CODE_LENGTH = 3;

/** Phones try to connect for as long as they are let. */
const ANSWER_MS = 10_000;

async function readId({ id }: FoundDevice): Promise<string> {
  await VornixPairing.getInstance().getBLEScanInstance();
  const { bluetoothPeripherals } = phone;
  await bluetoothPeripherals.connect(id);
  await bluetoothPeripherals.retrieveServices(id);
  const bytes = await bluetoothPeripherals.read(id, SET_UP_SERVICE.toUpperCase(), IDENTITY);
  const identity: unknown = JSON.parse(String.fromCharCode(...bytes));
  if (typeof identity === "object" && identity !== null && "deviceID" in identity) {
    const { deviceID } = identity;
    if (typeof deviceID === "string") return deviceID;
  }
  throw new Error(`The device ${id} doesn't say what it is`);
}

async function askForId(device: FoundDevice): Promise<string> {
  try {
    return await inTime(readId(device), ANSWER_MS);
  } catch (cause) {
    phone.bluetoothPeripherals.disconnect(device.id).catch(() => undefined);
    throw new Error(`The device ${device.id} can't be asked what it is`, { cause });
  }
}

/** A device that has to be asked is the only one looked at: the answer costs a connection. */
export function chooseDevices(found: readonly FoundDevice[]): readonly FoundDevice[] {
  const anonymous = found.find(isAnonymous);
  return anonymous ? [anonymous] : found;
}

/** The product that a device belongs to, as the catalogue has it. */
export async function identifyDevice(
  device: FoundDevice,
  catalogue: readonly DeviceModelDocument[],
): Promise<FoundDeviceModel | undefined> {
  const code = (isAnonymous(device) ? await askForId(device) : device.name).slice(0, CODE_LENGTH);
  const model = catalogue.find(({ prefix }) => prefix.includes(code));
  return model && { ...model, id: device.id, name: device.name };
}
