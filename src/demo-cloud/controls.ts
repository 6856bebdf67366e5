import type { CloudOperation, CloudRefusal } from "@/core/sdk/operations";
import type { DemoCloud } from "./cloud";
import { newestCode } from "./codes";
import { applyChange } from "./devices/settings";
import { newDevice } from "./household/devices";
import type { Conditions, Mishap } from "./module";
import type { DeviceRecord, Json } from "./state";

/**
 * For tests, and for people who try the app: what the world outside it would do. In the browser's console of a
 * development build, `demoCloud.change("Desk lamp", "light.stateOn", 1)` switches a lamp as another phone would.
 */
export class DemoControls {
  constructor(
    private readonly cloud: DemoCloud,
    private readonly conditions: Conditions,
  ) {}

  /** The next call of the operation is answered so much later. */
  delay(operation: CloudOperation, delayMs: number): void {
    this.arrange(operation, { delayMs });
  }

  /** The cloud turns the next call of the operation down. */
  refuse(operation: CloudOperation, refusal: CloudRefusal = {}): void {
    this.arrange(operation, { refusal });
  }

  /** The next call of the operation never reaches the cloud. */
  lose(operation: CloudOperation): void {
    this.arrange(operation, { lost: true });
  }

  /** A device changes as if somebody had pressed its button. "status" takes "ATTACHED", "OFFLINE" and "UPGRADING". */
  change(nameOrId: string, settingId: string, value: Json): void {
    applyChange(this.cloud, this.cloud.customer, this.find(nameOrId), settingId, value);
  }

  /** A device no longer answers, and nobody has noticed yet. */
  silence(nameOrId: string): void {
    this.cloud.silent.add(this.find(nameOrId).vornixDeviceId);
  }

  /** A new device of a product joins the primary home, as at the end of a pairing. Returns its id. */
  addDevice(model: string, name?: string): string {
    const { customer } = this.cloud;
    const device = newDevice(model, name);
    customer.devices.push(device);
    customer.locations
      .find(({ locationId }) => locationId === customer.primaryLocationId)
      ?.devices.push(device.vornixDeviceId);
    this.cloud.announce({
      event_type: "device_paired",
      device_id: device.vornixDeviceId,
      external_device_id: device.deviceId,
    });
    return device.vornixDeviceId;
  }

  dropLiveChannel(): void {
    this.cloud.live.drop();
  }

  restoreLiveChannel(): void {
    this.cloud.live.restore();
  }

  /** The newest code that was "sent" to an e-mail address or phone number. */
  readCode(emailOrPhone: string): string | undefined {
    return newestCode(this.cloud, emailOrPhone)?.code;
  }

  private find(nameOrId: string): DeviceRecord {
    const device = this.cloud.customer.devices.find(
      ({ name, vornixDeviceId }) => name === nameOrId || vornixDeviceId === nameOrId,
    );
    if (!device) throw new Error(`There is no device "${nameOrId}"`);
    return device;
  }

  private arrange(operation: CloudOperation, mishap: Mishap): void {
    const { mishaps } = this.conditions;
    mishaps.set(operation, [...(mishaps.get(operation) ?? []), mishap]);
  }
}
