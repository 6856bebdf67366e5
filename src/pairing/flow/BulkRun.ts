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
import { Household, setTimezone } from "./Household";
import { getBluetoothAccess } from "./homeAccess";
import { findNewTiles } from "./newTiles";
import { PAIR_DEVICE_TIMEOUT } from "./PairedDeviceWait";

const log = new VornixLogger({ name: "BulkConnectToDevices" });

const FETCH_RETRIES = 2;
const CODE_LENGTH = 3;

/**
 * Brings several devices home: each is told the network, one after the other, and then the cloud has a minute to have
 * them all. The bulk session shows how far each one is. A device that comes after its time is still welcome.
 */
export class BulkRun {
  private readonly household: Household;
  private readonly work = new DisposerManager();
  private readonly listener = { onMessage: (event: LiveEvent) => this.hear(event) };
  private clock: ReturnType<typeof setTimeout> | undefined;
  private onEnd: ((hasAny: boolean) => void) | undefined;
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

  /** `onEnd` hears once whether any device is at home. Gives the function that ends the run. */
  begin(onEnd: (hasAny: boolean) => void): () => void {
    this.onEnd = onEnd;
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
    return () => this.end();
  }

  /** The device in hand is finished, the others are left as they are. */
  private end(): void {
    this.state = "over";
    clearTimeout(this.clock);
    unregisterWSEventListener(this.listener);
    void this.work.run();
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

  /** The devices that haven't come by now have failed. */
  private async lookForMissed(): Promise<void> {
    log.info("Checking for missed device_paired events...");
    await this.fetchDevices("Failed to fetch devices for missed events check:");
    if (this.state !== "waiting") return;
    const withStatus = (wanted: BulkDeviceStatus) =>
      this.session.devices.filter(({ status }) => status === wanted);
    for (const entry of withStatus("ble_written")) {
      const device = this.stores.devicesStore.devices.find(
        ({ data }) => entry.externalDeviceId !== undefined && data.deviceId === entry.externalDeviceId,
      );
      if (device && this.household.hasCome(device, true)) this.take(entry, device);
    }
    // Only now is it clear whose the others are.
    for (const entry of withStatus("ble_written")) {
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
    if (this.state === "complete") return;
    this.state = "complete";
    clearTimeout(this.clock);
    log.info("All devices settled, proceeding to summary");
    const hasAny = this.session.cloudPairedCount > 0;
    if (hasAny) void this.stores.pairingStore.maybePersistWifiCredentials();
    this.onEnd?.(hasAny);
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
