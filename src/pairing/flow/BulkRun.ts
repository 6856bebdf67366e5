import { type LiveEvent, registerWSEventListener, unregisterWSEventListener } from "@/common/eventListeners";
import { retryFn } from "@/common/retry";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { DisposerManager } from "@/core/platform";
import type { RootStore } from "@/core/rootStore";
import type { Device } from "@/devices";
import type { BulkDeviceEntry, BulkDeviceStatus } from "../bulkSession";
import { executeBulkBlePairing } from "../transport/bulkBlePairing";
import type { FoundDeviceModel } from "../types";
import { expectArrival } from "./expectedArrival";
import { Household, PAIR_DEVICE_TIMEOUT, setTimezone } from "./Household";
import { getBluetoothAccess } from "./homeAccess";
import { findNewTiles } from "./newTiles";

const log = new VornixLogger({ name: "BulkConnectToDevices" });

const FETCH_RETRIES = 2;
const CODE_LENGTH = 3;

interface Owner {
  /** Some of the devices are at home, perhaps not all. */
  onPaired(): void;
  /** None is; `isWifiDoubtful` when some knew the network and never came. */
  onFailed(isWifiDoubtful: boolean): void;
  /** False once the user is busy with something that the new devices must not interrupt. */
  canGoOn(): boolean;
}

/**
 * Brings several devices home: each is told the network, one after the other, and then the cloud has a minute to have
 * them all. The bulk session shows how far each one is. A device that comes after its time is still welcome, also when
 * none had come and its user is already trying again.
 */
export class BulkRun {
  private readonly household: Household;
  private readonly work = new DisposerManager();
  private readonly listener = { onMessage: (event: LiveEvent) => this.hear(event) };
  private clock: ReturnType<typeof setTimeout> | undefined;
  private owner: Owner | undefined;
  private forget: (() => void) | undefined;
  private hasLedOn = false;
  private state: "telling" | "waiting" | "complete" | "over" = "telling";

  constructor(
    private readonly stores: RootStore,
    private readonly models: readonly FoundDeviceModel[],
  ) {
    this.household = new Household(stores.devicesStore);
  }

  private get session() {
    return this.stores.pairingStore.bulkSession;
  }

  /** Gives the function for when the page closes. */
  begin(owner: Owner): () => void {
    this.forget = expectArrival(this);
    this.owner = owner;
    registerWSEventListener(this.listener);
    this.session.startBulkSession(
      this.models.map(({ id, name, type = "", product_name, defaultName }) => ({
        bleId: id,
        bleName: name,
        deviceType: type,
        modelName: product_name,
        defaultName,
      })),
    );
    void this.tellNetwork();
    return () => {
      if (this.state !== "complete" || this.hasLedOn) this.end();
    };
  }

  /** The device in hand is finished, the others are left as they are. */
  end(): void {
    this.state = "over";
    clearTimeout(this.clock);
    unregisterWSEventListener(this.listener);
    void this.work.run();
    this.forget?.();
  }

  /** Some device knows the network. */
  get isTold(): boolean {
    return this.session.devices.some(({ externalDeviceId }) => externalDeviceId !== undefined);
  }

  private note(...change: Parameters<RootStore["pairingStore"]["bulkSession"]["updateDeviceStatus"]>): void {
    if (this.state !== "over") this.session.updateDeviceStatus(...change);
  }

  private async tellNetwork(): Promise<void> {
    const results = await executeBulkBlePairing(
      this.models.map(({ id, name }) => ({ bleId: id, bleName: name })),
      { ...getBluetoothAccess(this.stores), provider: this.models[0]?.provider_name },
      {
        onDeviceStart: (bleId) => this.note(bleId, "ble_writing"),
        onDeviceSuccess: (bleId, { deviceId }) => this.note(bleId, "ble_written", deviceId),
        onDeviceFail: (bleId, { message }) => this.note(bleId, "failed", undefined, undefined, message),
      },
      this.work,
    );
    const written = results.filter(({ success }) => success).length;
    log.info(`BLE phase complete. ${written} written, ${results.length - written} failed.`);
    if (this.state !== "telling") return;
    this.state = "waiting";
    this.clock = setTimeout(() => {
      log.info("Cloud pairing timeout — checking for missed events");
      void this.lookForMissed();
    }, PAIR_DEVICE_TIMEOUT);
    this.endIfSettled();
  }

  private hear({ event_type, device_id, external_device_id: externalId }: LiveEvent): void {
    if (event_type !== "device_paired" || typeof externalId !== "string" || !externalId) return;
    if (!this.findExpected(externalId)) return;
    log.info(`WS device_paired for ${externalId}`);
    void this.welcome(externalId, typeof device_id === "string" ? device_id : undefined);
  }

  private findExpected(externalId: string): BulkDeviceEntry | undefined {
    const entry = this.session.getDeviceByExternalId(externalId);
    return entry?.status === "cloud_paired" ? undefined : entry;
  }

  private async welcome(externalId: string, id: string | undefined): Promise<void> {
    await this.fetchDevices("Failed to fetch device list after WS event:");
    // Both live channels tell it, and the session may be another one by now.
    const entry = this.state === "over" ? undefined : this.findExpected(externalId);
    if (!entry) return;
    const device = this.stores.devicesStore.devices.find(({ data }) => data.deviceId === externalId);
    if (device) {
      this.take(entry, device);
      setTimezone(device);
      Analytics.logTimedEvent(AnalyticsEvent.PAIRING_SUCCESS, {
        deviceId: externalId,
        deviceModel: device.fullModel?.product_name ?? "",
        pairingMethod: this.stores.pairingStore.pairingSession?.method ?? "bulk_bluetooth",
      });
    } else if (id) this.note(entry.bleId, "cloud_paired", undefined, id);
    this.endIfSettled();
  }

  private async fetchDevices(complaint: string): Promise<void> {
    await retryFn(() => this.household.fetchNewList(), FETCH_RETRIES).catch((error: unknown) =>
      log.warn(complaint, error),
    );
  }

  /** For an app that was away, and may have missed what the cloud told. */
  readonly look = (): void => {
    if (this.state === "waiting") void this.lookForMissed();
  };

  /** The user, who has read that none has come, may be about to look in vain for devices that are at home. */
  goOn(): void {
    if (this.state === "complete" && !this.hasLedOn) void this.lookForLate();
  }

  private async lookForLate(): Promise<void> {
    await this.fetchDevices("Failed to fetch devices after the bulk run:");
    if (this.state !== "complete") return;
    this.takeKnown("failed");
    this.endIfSettled();
  }

  private withStatus(wanted: BulkDeviceStatus): BulkDeviceEntry[] {
    return this.session.devices.filter(({ status }) => status === wanted);
  }

  /** Devices that have told who they are, and are at home. */
  private takeKnown(status: BulkDeviceStatus): void {
    for (const entry of this.withStatus(status)) {
      const device = this.stores.devicesStore.devices.find(
        ({ data }) => entry.externalDeviceId !== undefined && data.deviceId === entry.externalDeviceId,
      );
      if (device && this.household.hasCome(device, true)) this.take(entry, device);
    }
  }

  /** The devices that haven't come by now have failed. */
  private async lookForMissed(): Promise<void> {
    log.info("Checking for missed device_paired events...");
    await this.fetchDevices("Failed to fetch devices for missed events check:");
    if (this.state !== "waiting") return;
    this.takeKnown("ble_written");
    // Only now is it clear whose the others are.
    for (const entry of this.withStatus("ble_written")) {
      const device = this.guess(entry);
      if (device) {
        log.info(`Matched missed device ${entry.bleId} to ${device.id} by timestamp`);
        this.take(entry, device);
      } else this.note(entry.bleId, "failed", undefined, undefined, "Cloud pairing timeout");
    }
    this.endIfSettled();
  }

  /** A new device of the same product that is no other entry's. */
  private guess({ bleId, bleName }: BulkDeviceEntry): Device | undefined {
    const { devices, startedAt = Date.now() - PAIR_DEVICE_TIMEOUT } = this.session;
    const others = devices.filter((entry) => entry.bleId !== bleId);
    const isTaken = ({ id, data }: Device) =>
      others.some((entry) => entry.vornixDeviceId === id || entry.externalDeviceId === data.deviceId);
    const codes = this.models.find(({ id }) => id === bleId)?.model ?? [];
    return this.stores.devicesStore.devices.find(
      (device) =>
        Date.parse(device.data.lastPairedAt ?? "") > startedAt &&
        [...codes, bleName.slice(0, CODE_LENGTH)].includes(device.model) &&
        !isTaken(device),
    );
  }

  private take({ bleId }: BulkDeviceEntry, device: Device): void {
    this.stores.pairingStore.notePaired(device);
    this.note(bleId, "cloud_paired", device.data.deviceId, device.id);
  }

  private endIfSettled(): void {
    if (!this.session.allSettled || this.state === "over") return;
    this.addTiles();
    const isFirstEnd = this.state !== "complete";
    this.state = "complete";
    clearTimeout(this.clock);
    if (isFirstEnd) log.info("All devices settled, proceeding to summary");
    if (this.session.cloudPairedCount > 0) this.leadOn();
    else if (isFirstEnd) this.owner?.onFailed(this.isTold);
  }

  private leadOn(): void {
    if (this.hasLedOn || !this.owner?.canGoOn()) return;
    this.hasLedOn = true;
    void this.stores.pairingStore.maybePersistWifiCredentials();
    this.owner.onPaired();
  }

  private addTiles(): void {
    const { dashboardStore, devicesStore } = this.stores;
    const devices = this.session.successfulDevices.flatMap(
      ({ vornixDeviceId = "" }) => devicesStore.getDevice(vornixDeviceId) ?? [],
    );
    if (devices.length === 0) return;
    const options = findNewTiles(this.stores, devices);
    if (options.length === 0) return;
    log.info(`Adding ${options.length} dashboard tile(s)`);
    dashboardStore.addPendingTiles(options);
  }
}
