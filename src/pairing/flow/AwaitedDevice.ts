import { VornixLogger } from "@/core/logger";
import type { RootStore } from "@/core/rootStore";
import type { Device } from "@/devices";
import { type Household, PAIR_DEVICE_TIMEOUT } from "./Household";

const log = new VornixLogger({ name: "SharedConnectToDevice" });

interface Announcement {
  externalId: string;
  id?: string;
}

/** Finds out which device of the household is the one that is being paired. */
export class AwaitedDevice {
  /** The devices that the cloud has announced since, the first one in front. */
  private announced: readonly Announcement[] = [];

  constructor(
    private readonly stores: Pick<RootStore, "devicesStore" | "pairingStore">,
    private readonly household: Household,
  ) {}

  get isAnnounced(): boolean {
    return this.announced.length > 0;
  }

  announce(announcement: Announcement): void {
    this.announced = [...this.announced, announcement];
  }

  /** `reportedId` is the device's own, once whoever set it up knows. */
  find(reportedId: string | undefined, isLastLook: boolean): Device | undefined {
    const announced = this.findAnnounced(reportedId);
    if (announced) return announced;
    if (reportedId) {
      const device = this.stores.devicesStore.devices.find(({ data }) => data.deviceId === reportedId);
      if (device && this.household.hasCome(device, isLastLook)) return device;
      // Whoever else has come home meanwhile is another one.
      if (device || !isLastLook) return undefined;
    }
    return this.guess();
  }

  /** Until the device's own id is known, the first one that the cloud has announced is taken for it. */
  private findAnnounced(reportedId: string | undefined): Device | undefined {
    const { devicesStore, pairingStore } = this.stores;
    for (const announcement of this.announced) {
      const { externalId, id: announcedId } = announcement;
      const device = devicesStore.devices.find(
        ({ id, data }) => data.deviceId === externalId || id === announcedId,
      );
      const isMeant = reportedId ? reportedId === externalId : !device || pairingStore.isNewlyPaired(device);
      if (isMeant) return device;
      // Somebody else's, or an echo of the device before, whose announcement comes on both live channels.
      this.announced = this.announced.filter((other) => other !== announcement);
    }
    return undefined;
  }

  /** The newest device of the kind that the user is pairing. */
  private guess(): Device | undefined {
    const { devicesStore, pairingStore } = this.stores;
    const { startedAt, deviceTypes = [] } = pairingStore.pairingSession ?? {};
    const since = startedAt ?? Date.now() - PAIR_DEVICE_TIMEOUT;
    const types = [pairingStore.getSessionDeviceType(), ...deviceTypes];
    const models = pairingStore.getSessionModels();
    const pairedAt = ({ data }: Device) => Date.parse(data.lastPairedAt ?? "");
    const [newest] = devicesStore.devices
      .filter(
        (device) =>
          pairedAt(device) > since &&
          types.includes(device.deviceType) &&
          models.includes(device.model) &&
          pairingStore.isNewlyPaired(device),
      )
      .sort((one, other) => pairedAt(other) - pairedAt(one));
    if (newest) log.info("Assuming device with externalDeviceId = ", newest.data.deviceId);
    return newest;
  }
}
