import { when } from "mobx";
import { inTime } from "@/common/deferred";
import { findDeviceZone } from "@/common/deviceZone";
import { VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import { getSupportedTimezone } from "@/core/timezones";
import type { Device } from "@/devices";

const log = new VornixLogger({ name: "SharedConnectToDevice" });

/** How long a device may take from knowing the network to being at home. */
export const PAIR_DEVICE_TIMEOUT = 60_000;
const FETCH_TIMEOUT_MS = 15_000;

/** Who was at home when a pairing began, to tell who has come since. */
export class Household {
  /** When each device was paired last. */
  private readonly before: ReadonlyMap<string, string | undefined>;
  /** The devices that have been offline since. */
  private readonly away = new Set<string>();

  constructor(private readonly devicesStore: RootStore["devicesStore"]) {
    this.before = new Map(devicesStore.devices.map(({ id, data }) => [id, data.lastPairedAt]));
    this.noteAway();
  }

  private noteAway(): void {
    for (const { id, online } of this.devicesStore.devices) if (!online) this.away.add(id);
  }

  /** To be called when a device comes online. */
  noteReturn(id: string): void {
    this.away.add(id);
  }

  /**
   * A device that was at home before has to show that it has come back. At the last look it will do that it is online
   * again; one that has never been away may be so only because the cloud hasn't missed it yet.
   */
  hasCome({ id, data, online }: Device, isLastLook: boolean): boolean {
    if (!this.before.has(id) || this.before.get(id) !== data.lastPairedAt) return true;
    return isLastLook && online && this.away.has(id);
  }

  /** Rejects without a new list. One that was asked for before may not have the newest device yet. */
  async fetchNewList(): Promise<void> {
    const { devicesStore } = this;
    const now = Date.now();
    const isFree = () => when(() => !devicesStore.attempting, { timeout: FETCH_TIMEOUT_MS });
    await isFree();
    await inTime(devicesStore.fetchDeviceList(), FETCH_TIMEOUT_MS);
    // Somebody else may have been first, whose answer serves as well.
    await isFree();
    if (devicesStore.deviceListAskedAt < now) throw new Error("There is no new device list");
    this.noteAway();
  }
}

/** Tells a new device where it is. Nobody waits for it. */
export function setTimezone(device: Device): void {
  device
    .updateSetting("timeZone", findDeviceZone() ?? getSupportedTimezone().tz)
    .catch((error: unknown) => log.error("Failed to set the device timezone: ", error));
}
