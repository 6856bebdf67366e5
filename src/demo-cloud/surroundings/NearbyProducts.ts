import { pause } from "@/common/pause";
import type { HomeAccess } from "@/platform/pairingPhone";
import { WIFI_PASSWORD } from "../../../public/content-site/wifi.js";
import type { DemoCloud } from "../cloud";
import type { Conditions, Mishap } from "../conditions";
import { joinHousehold, unpack } from "../devices/joining";
import { newDevice } from "../household/devices";
import { productDocuments, productOf } from "../household/products";
import { takeNotes } from "../pageNotes";
import { RequestError } from "../refusal";
import type { CustomerState, DeviceRecord, UnpackedProduct } from "../state";
import type { PairingOperation } from "./operations";

/** What the user has plugged in, as the demo's instruction pages note it. */
interface Prepared {
  /** The device is of one of these kinds, unless there is a model. */
  types?: readonly string[];
  model?: string;
  /** The user had the device before, and has reset it. */
  deviceId?: string;
  /** He tries again with the device that he has at hand. */
  isSecondTry?: boolean;
}

const isPrepared = (value: unknown): value is Prepared => typeof value === "object" && value !== null;

/** These are sold in packs. */
const PACKS: Record<string, number> = { "HL-BULB-C10": 3 };

const JOINING_MS = 5_000;

/** The devices that lie beside the phone, plugged in and ready to be paired. */
export class NearbyProducts {
  /** They are busy with the network that they were told, and answer no search. */
  private readonly joining = new Set<UnpackedProduct>();

  constructor(
    private readonly cloud: DemoCloud,
    private readonly conditions: Conditions,
  ) {}

  private get unpacked(): readonly UnpackedProduct[] {
    return this.cloud.state.unpacked ?? [];
  }

  async list(): Promise<readonly UnpackedProduct[]> {
    const notes = await takeNotes("demoPreparedDevices");
    // The second try can come before anybody has looked for the device.
    for (const [index, note] of notes.filter(isPrepared).entries())
      if (index === 0 || !note.isSecondTry) this.prepare(note);
    return this.unpacked;
  }

  async listAnswering(): Promise<readonly UnpackedProduct[]> {
    return (await this.list()).filter((product) => !this.joining.has(product));
  }

  /** Whoever gets a device ready has put those of other kinds away. */
  private prepare({ types = [], model, deviceId }: Prepared): void {
    const before = this.cloud.customer.devices.find((device) => device.deviceId === deviceId);
    const isWanted = (product: { model: string; deviceId?: string }) => {
      if (before) return product.deviceId === deviceId;
      return model ? product.model === model : types.includes(productOf(product)?.type ?? "");
    };
    this.cloud.state.unpacked = this.unpacked.filter(isWanted);
    if (this.unpacked.length > 0) return;
    if (before) {
      unpack(this.cloud, before.model, deviceId);
      return;
    }
    const sold = productDocuments.flatMap((document) => document.model ?? []);
    const code = sold.find((candidate) => isWanted({ model: candidate }));
    if (code) for (let count = PACKS[code] ?? 1; count > 0; count -= 1) unpack(this.cloud, code);
  }

  /** What happens on the way to a device. What is lost never ends, as when it doesn't answer. */
  async meet(operation: PairingOperation, durationMs: number): Promise<void> {
    const { delayMs = 0, lost, refusal }: Mishap = await this.conditions.meet(operation);
    await pause(durationMs + delayMs);
    if (lost) await new Promise(() => undefined);
    if (refusal) throw new RequestError({ description: "The device refused", ...refusal });
  }

  /** Nobody hears when the network doesn't let the device in. */
  async bringHome(product: UnpackedProduct, { accountId, ssid, password }: HomeAccess): Promise<void> {
    this.joining.add(product);
    // One that gets nowhere can be set up again.
    void pause(JOINING_MS).then(() => this.joining.delete(product));
    await this.meet("joinNetwork", JOINING_MS);
    const customer = this.cloud.state.customers.find((candidate) => candidate.accountId === accountId);
    if (!customer || password !== WIFI_PASSWORD || !this.unpacked.includes(product)) return;
    this.cloud.state.unpacked = this.unpacked.filter((other) => other !== product);
    const { lost: isMissed } = await this.conditions.meet("announceDevice" satisfies PairingOperation);
    const device = this.deviceOf(product, customer);
    device.wifi = { wifiNetworkName: ssid };
    joinHousehold(this.cloud, customer, device, { isAnnounced: !isMissed });
  }

  private deviceOf({ model, deviceId }: UnpackedProduct, { devices }: CustomerState): DeviceRecord {
    return (
      devices.find((device) => device.deviceId === deviceId) ?? newDevice(model, undefined, { deviceId })
    );
  }
}
