/*
 * Keeps the state of one bulk pairing: a list of devices, each with its own status, next to a
 * location and the defaults for recording and notifying. startBulkSession fills the list,
 * updateDeviceStatus moves its entries on, and the views are computed from the statuses, so no
 * count is stored that could disagree with them. Entries are found by Bluetooth id for changes,
 * and by the device's own id for what the cloud tells.
 */
import { applySnapshot, type Instance, types } from "mobx-state-tree";
import { VornixLogger } from "@/core/logger";

const log = new VornixLogger({ name: "BulkPairingSession" });

/**
 * The usual path leads down this list, but nothing here enforces it: BulkRun also turns a failed
 * entry into cloud_paired when its device comes late.
 */
const BulkDeviceStatus = types.enumeration([
  "pending",
  "ble_writing",
  /** It knows the network, and the cloud has yet to hear of it. */
  "ble_written",
  "cloud_paired",
  "failed",
]);
export type BulkDeviceStatus = (typeof BulkDeviceStatus)["Type"];

/** One of several devices that are paired in one go. */
export const BulkDeviceEntryModel = types.model("BulkDeviceEntryModel", {
  /** What Bluetooth calls it. */
  bleId: types.identifier,
  bleName: types.string,
  deviceType: types.string,
  modelName: "",
  defaultName: "",
  status: BulkDeviceStatus,
  /** The id that the device itself reports. */
  externalDeviceId: types.maybe(types.string),
  vornixDeviceId: types.maybe(types.string),
  errorMessage: types.maybe(types.string),
  deviceName: types.maybe(types.string),
});
export interface BulkDeviceEntry extends Instance<typeof BulkDeviceEntryModel> {}

type FoundDevice = Pick<BulkDeviceEntry, "bleId" | "bleName" | "deviceType"> &
  Partial<Pick<BulkDeviceEntry, "modelName" | "defaultName">>;

export const BulkPairingSessionModel = types
  .model("BulkPairingSessionModel", {
    active: false,
    devices: types.array(BulkDeviceEntryModel),
    locationId: types.maybe(types.string),
    startedAt: types.maybe(types.number),
    defaultRecord: true,
    defaultNotify: true,
  })
  .views((self) => {
    const withStatus = (...statuses: BulkDeviceStatus[]) =>
      self.devices.filter(({ status }) => statuses.includes(status));
    return {
      get totalCount(): number {
        return self.devices.length;
      },
      // An entry holds only its latest status, so one that is already cloud_paired must count as
      // written too. One that was written and then failed drops out.
      get bleWrittenCount(): number {
        return withStatus("ble_written", "cloud_paired").length;
      },
      get cloudPairedCount(): number {
        return withStatus("cloud_paired").length;
      },
      get failedCount(): number {
        return withStatus("failed").length;
      },
      // An empty list would match 0 against 0, hence the check of its length: a session without
      // devices is never settled.
      get allSettled(): boolean {
        return self.devices.length > 0 && withStatus("cloud_paired", "failed").length === self.devices.length;
      },
      get successfulDevices(): BulkDeviceEntry[] {
        return withStatus("cloud_paired");
      },
      getDeviceByExternalId: (id: string): BulkDeviceEntry | undefined =>
        self.devices.find(({ externalDeviceId }) => externalDeviceId === id),
    };
  })
  .actions((self) => {
    const find = (bleId: string) => self.devices.find((device) => device.bleId === bleId);
    return {
      startBulkSession(devices: readonly FoundDevice[]): void {
        self.active = true;
        // BulkRun.guess takes only devices that were paired after this moment.
        self.startedAt = Date.now();
        // The old entries go, with their ids and messages; the location and the defaults stay
        // until clearSession.
        self.devices.replace(
          devices.map((device) => BulkDeviceEntryModel.create({ ...device, status: "pending" })),
        );
        log.info(`Bulk pairing session started with ${devices.length} device(s)`);
      },

      /** What isn't given stays as it is. */
      updateDeviceStatus(
        bleId: string,
        status: BulkDeviceStatus,
        externalDeviceId?: string,
        vornixDeviceId?: string,
        errorMessage?: string,
      ): void {
        const device = find(bleId);
        if (!device) {
          log.warn(`updateDeviceStatus: device ${bleId} not found in bulk session`);
          return;
        }
        device.status = status;
        // An empty string counts as not given too, so a later call can replace what is set here
        // but not empty it.
        if (externalDeviceId) device.externalDeviceId = externalDeviceId;
        if (vornixDeviceId) device.vornixDeviceId = vornixDeviceId;
        if (errorMessage) device.errorMessage = errorMessage;
        log.debug(`Device ${bleId} → ${status}`);
      },

      setDeviceName(bleId: string, name: string): void {
        const device = find(bleId);
        if (device) device.deviceName = name;
      },
      setLocationId(locationId: string): void {
        self.locationId = locationId;
      },
      setDefaultRecord(record: boolean): void {
        self.defaultRecord = record;
      },
      setDefaultNotify(notify: boolean): void {
        self.defaultNotify = notify;
      },

      clearSession(): void {
        // Each property has a default or may be undefined, so the empty snapshot is valid and
        // resets them all, the list included.
        applySnapshot(self, {});
        log.debug("Bulk pairing session cleared");
      },
    };
  });
export interface BulkPairingSession extends Instance<typeof BulkPairingSessionModel> {}
