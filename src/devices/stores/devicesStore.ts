/*
 * Keeps a household's devices in two forms: plain records as the cloud lists them, and one lasting
 * Device object for each record that could be shown. A fetched list is checked row by row, sorted
 * and stored; then Devices without a record are dropped and the others updated or added. Product
 * models come by a separate fetch and supply default names and full models, so their arrival can
 * cause the list to be read again. Removal waits for the cloud before it touches the records. The
 * views at the end start a fetch when a screen looks at data that isn't loaded yet.
 */
import { flow, toGenerator, types } from "mobx-state-tree";
import { byText } from "@/common/byText";
import { isRecord } from "@/common/isRecord";
import { LocalStorage } from "@/common/localStorage";
import { isSessionEnded } from "@/common/session";
import { readRows } from "@/core/cloudRecords";
import { Fetches } from "@/core/fetches";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { sibling } from "@/core/siblingStores";
import { Device } from "../Device";
import { AC_POWER_SOURCE, USB_POWER_SOURCE } from "../DeviceState";
import { DeviceType } from "../enums";
import { type DeviceModelDocument, DeviceModelModel } from "../models/deviceModelDocument";
import { DeviceModel, type DeviceRecord } from "../models/deviceRecord";
import { LiveList } from "./liveList";
import { patchDeviceData, patchDeviceModelData } from "./normalise";
import { SendHelpActionsModel } from "./sendHelpActions";
import { SettingsSchemasModel } from "./settingsSchemas";

/**
 * These are lookup functions, not stores: the neighbour is found when one is called with self, so
 * this store can be created before the others are reachable.
 */
const getAuthenticationStore = sibling("authenticationStore");
const getConfigStore = sibling("configStore");
const getGroupsStore = sibling("groupsStore");

const log = new VornixLogger({ name: "DevicesStoreModel" });

/**
 * The names under which runs and requests are tracked. begin, isRunning and request must be given
 * the same one for a fetch, or the running check and the pause between requests stop working.
 */
const DEVICE_LIST = "devices";
const DEVICE_MODELS = "device models";

/**
 * The two keys live differently: clearStore removes the list, while the confirmed battery ids stay
 * on the phone for the next sign-in.
 */
const DEVICE_LIST_KEY = "_deviceList";
const BATTERY_CONFIRMED_KEY = "_batteryConfirmedDeviceIds";

/** A recorder and its channels share the second piece of the id that they report. */
const recorderOf = (deviceId = "") => deviceId.split(/[-.]/)[1];

/** A battery camera sleeps until something wakes it; everything else is always there. */
const startsActive = ({ batteryLevel, powerSource }: DeviceRecord) =>
  batteryLevel === undefined || powerSource === AC_POWER_SOURCE || powerSource === USB_POWER_SOURCE;

/**
 * The order of the chained blocks matters, because each sees on self just what earlier ones added:
 * removeDevice needs fetchDeviceList from the block before it. The frozen lists are replaced as a
 * whole and never changed in place, which is how observers notice a change.
 */
export const DevicesStoreModel = SettingsSchemasModel.named("DevicesStore")
  .props({
    deviceList: types.frozen<readonly DeviceRecord[]>([]),
    deviceModelList: types.frozen<readonly DeviceModelDocument[]>([]),
    sendHelpActions: types.optional(SendHelpActionsModel, {}),
    hasPaidPlan: types.maybe(types.boolean),
  })
  .volatile(() => ({
    live: new LiveList<Device>(),
    /** From the id that a device reports itself to the cloud's. */
    idByExternalId: new Map<string, string>(),
    fetches: new Fetches(log),
    hasLoadedModels: false,
    batteryConfirmedIds: [] as readonly string[],
    unreadableDeviceIds: [] as readonly string[],
    deviceListFetches: 0,
    deviceListAskedAt: 0,
    removingDeviceId: null as string | null,
    removingDeviceName: null as string | null,
    removeDeviceFailed: false,
  }))
  .views((self) => ({
    get devices(): readonly Device[] {
      return self.live.items;
    },
    get attempting(): boolean {
      return self.fetches.isRunning(DEVICE_LIST);
    },
    get attemptingModels(): boolean {
      return self.fetches.isRunning(DEVICE_MODELS);
    },
    get canCreateDeviceGroup(): boolean {
      return getConfigStore(self).displayDeviceGroups && self.live.items.some((device) => device.isGroupable);
    },
    getDevice(vornixDeviceId: string): Device | undefined {
      return self.live.get(vornixDeviceId);
    },
    // Accepts either kind of id. The cloud's is tried first, then the one that the device reports
    // itself, translated through idByExternalId.
    getDeviceById(id: string): Device | undefined {
      return id ? (self.live.get(id) ?? self.live.get(self.idByExternalId.get(id) ?? "")) : undefined;
    },
    // More than one document of a provider can match; the first wins, in the order of product
    // names that fetchDeviceModels sorts by.
    getModelForDeviceData({ provider, model = "" }: Pick<DeviceRecord, "provider" | "model">) {
      return self.deviceModelList.find(
        (document) => document.provider_name === provider && document.model.includes(model),
      );
    },
    getDeviceListByProvider(provider: string): Device[] {
      return self.live.items.filter((device) => device.provider === provider);
    },
    // A level of 0 still counts as having a battery, since only undefined means that none was
    // reported. Devices that run on mains power are left out even if they have one.
    getBatteryDeviceList(): Device[] {
      return self.live.items.filter(
        (device) =>
          (device.isBatterySupported || device.data.batteryLevel !== undefined) && !device.isACPowered,
      );
    },
    // The result has the length and order of the ids asked for, with undefined where no device
    // matches: a known and an unknown id give [Device, undefined]. Callers must handle the gaps.
    getDevicesByVornixDeviceObjectIds(objectIds: readonly string[]): (Device | undefined)[] {
      const byObjectId = new Map(self.live.items.map((device) => [device.vornixDeviceByObjectId, device]));
      return objectIds.map((id) => byObjectId.get(id));
    },
    getDevicesByDeviceType(type: string): Device[] {
      return self.live.items.filter((device) => device.deviceType === type);
    },
    getDevicesByDeviceTypes(deviceTypes: readonly string[]): Device[] {
      return self.live.items.filter((device) => deviceTypes.includes(device.deviceType));
    },
    // For a recorder "A-77" the shared piece is "77", so a camera "B-77.1" is one of its channels
    // and "B-78.1" isn't. An id without a second piece finds nothing; without the check on
    // recorder, undefined would equal undefined and match the cameras whose ids lack the piece
    // too.
    getRecorderChannels(recorderDeviceId: string): Device[] {
      const recorder = recorderOf(recorderDeviceId);
      return self.live.items.filter(
        ({ data }) =>
          recorder && data.device_type === DeviceType.CAMERA && recorderOf(data.deviceId) === recorder,
      );
    },
    isBatteryConfirmed(vornixDeviceId: string): boolean {
      return self.batteryConfirmedIds.includes(vornixDeviceId);
    },
    fetchBrand(): string {
      return getConfigStore(self).brand;
    },
    /** Where the cloud keeps the picture that a camera took last. */
    thumbnailPath(vornixDeviceId: string): string {
      const { recordingBucket, brand } = getConfigStore(self);
      const account = getAuthenticationStore(self).profile?.vornixUser.account_id;
      const bucket = recordingBucket || "vornix-dev-recordings";
      return `${bucket}/${brand}/${account}/${vornixDeviceId}/t-${vornixDeviceId}.jpg`;
    },
  }))
  .actions((self) => {
    // Throws for anything that doesn't fit. readRows passes the error to its callback and goes on,
    // so a bad entry costs only itself.
    function readRecord(entry: unknown): DeviceRecord {
      if (!isRecord(entry)) throw new Error("Device data is not valid");
      const record = DeviceModel.parse(patchDeviceData(entry));
      // An empty name falls through as well: first the device's own, then its product's default,
      // then the translated general one. While the models aren't loaded, the last applies, and
      // fetchDeviceModels looks for it later.
      const name =
        record.name || self.getModelForDeviceData(record)?.defaultName || translate("devices.noname");
      return { ...record, name };
    }

    // Works from the raw entry, as there is no parsed record when this is called. An entry that
    // isn't an object is logged with undefined fields instead of failing here.
    function reportMisfit(entry: unknown, error: unknown): void {
      const { deviceId, model, device_type } = isRecord(entry) ? entry : {};
      log.error(
        "device-store: Error in adding device to device list",
        JSON.stringify(deviceId),
        "Model:",
        model,
        "Device Type:",
        device_type,
        error,
      );
    }

    // Updates the Device that is already there or makes a new one, so that references held
    // elsewhere stay valid from list to list.
    function showRecord(record: DeviceRecord): void {
      const id = record.vornixDeviceId;
      const known = self.getDevice(id);
      // A Device that is already shown keeps its own active state. A new one starts by its power:
      // with batteryLevel 40 and neither mains nor USB it starts asleep, without a batteryLevel it
      // starts active.
      const data = { ...record, deviceActive: known ? known.isDeviceActive : startsActive(record) };
      const device = known ?? new Device(data, self.getModelForDeviceData(record));
      // Passes on when the list was asked for, not when it came, since the data can be no newer
      // than that.
      known?.update(data, self.deviceListAskedAt);
      // A record may say nothing of a battery that was confirmed earlier, so the confirmation is
      // repeated for new and known Devices alike.
      if (self.isBatteryConfirmed(id)) device.confirmBatterySupported();
      if (!known) self.live.add(device);
      refreshThumbnail(device);
    }

    /** Both steps look after their own failures. A picture that the user chose comes back first. */
    function refreshThumbnail(device: Device): void {
      // The path is worked out before the wait, so it belongs to the account that was signed in
      // when the refresh began. Nobody waits for the picture itself.
      const path = self.thumbnailPath(device.id);
      void device.restoreCustomThumbnailIfNeeded().then(() => device.updateThumbnailUrl(path));
    }

    // Drops Devices whose id has no record any more. It compares with deviceList, so that must be
    // changed first.
    function auditDevices(): void {
      log.debug("Auditing devices...");
      const ids = new Set(self.deviceList.map((record) => record.vornixDeviceId));
      // The clean-up happens inside the argument of this log call; without the call the Devices
      // would stay.
      log.debug(
        "*****  Devices audit completed. Removed: ",
        self.live.keep(({ id }) => ids.has(id)),
      );
    }

    // Callers don't wait for the write, and a failure is just logged: the list in memory stays as
    // it is.
    function setCachedDeviceList(): void {
      LocalStorage.set(DEVICE_LIST_KEY, self.deviceList).catch((error) =>
        log.warn("Failed to store the device list:", error),
      );
    }

    function storeDeviceList(answer: readonly unknown[]): void {
      // From here on getDeviceList answers with devices instead of asking for a fetch, also when
      // the household turns out to be empty.
      self.deviceListFetches += 1;
      const unreadable: string[] = [];
      self.deviceList = readRows(answer, { parse: readRecord }, (entry, error) => {
        reportMisfit(entry, error);
        // Ids of devices that the cloud has but that couldn't be read. An entry that isn't an
        // object has no id to keep and is only logged.
        if (isRecord(entry)) unreadable.push(String(entry.vornixDeviceId));
      }).sort(byText((record) => record.name));
      self.unreadableDeviceIds = unreadable;
      // Built anew with each list, so that the reported id of a device that left stops leading
      // anywhere.
      self.idByExternalId = new Map(
        self.deviceList.map(({ deviceId = "", vornixDeviceId }) => [deviceId, vornixDeviceId]),
      );
      auditDevices();
      for (const record of self.deviceList) {
        // Caught per record, so that a Device that fails to be made or updated doesn't keep the
        // later ones from showing.
        try {
          showRecord(record);
        } catch (error) {
          log.error("Failed to show device: ", record.vornixDeviceId, error);
        }
      }
      setCachedDeviceList();
    }

    return {
      auditDevices,
      setCachedDeviceList,

      /** Resolves at once, with nothing, while another fetch of the list is running. */
      fetchDeviceList: flow(function* fetchDeviceList() {
        if (self.attempting) return undefined;
        const end = self.fetches.begin(DEVICE_LIST);
        let askedAt = 0;
        // askedAt is set inside the request, so that if ask calls it more than once, the time
        // belongs to the last call.
        const request = () => {
          log.debug("*****  Fetch devices list");
          askedAt = Date.now();
          return VornixSdk.listDevices();
        };
        try {
          const answer = yield* toGenerator(self.fetches.ask(request));
          // Must come before storeDeviceList, because showRecord hands this time to the Devices it
          // updates.
          self.deviceListAskedAt = askedAt;
          storeDeviceList(answer);
          return self.deviceList;
        } finally {
          // Runs on failure too. Otherwise attempting would stay true and later fetches would
          // return at once with nothing. The error itself goes on to the caller.
          end();
        }
      }),

      updateDeviceThumbnails(): void {
        log.debug("Updating device thumbnails...");
        for (const device of self.live.items) refreshThumbnail(device);
      },

      // Takes away the record alone; the Device goes with the next audit, which removeDevice runs
      // at its end.
      removeLocalDevice(vornixDeviceId: string): void {
        log.debug("removeLocal device...");
        const kept = self.deviceList.filter((record) => record.vornixDeviceId !== vornixDeviceId);
        const removed = self.deviceList.length - kept.length;
        self.deviceList = kept;
        // A list asked for before this moment may still have the device, so the fetch under way is
        // told that something changed.
        self.fetches.noteChange();
        log.debug("*****  Devices removeLocalDevice completed. Removed: ", removed);
      },

      // Hides the device from getDeviceList at once, but doesn't start the removal. It also wipes
      // the failure of an earlier attempt.
      setRemovingDevice(vornixDeviceId: string, name: string): void {
        self.removingDeviceId = vornixDeviceId;
        self.removingDeviceName = name;
        self.removeDeviceFailed = false;
      },

      clearRemoveDeviceError(): void {
        self.removingDeviceName = null;
        self.removeDeviceFailed = false;
      },

      // An empty id or one that is already confirmed does nothing, so a device that keeps
      // reporting its level doesn't cause a write each time.
      confirmBatteryDevice(vornixDeviceId: string): void {
        if (!vornixDeviceId || self.isBatteryConfirmed(vornixDeviceId)) return;
        self.batteryConfirmedIds = [...self.batteryConfirmedIds, vornixDeviceId];
        LocalStorage.set(BATTERY_CONFIRMED_KEY, self.batteryConfirmedIds).catch((error) =>
          log.warn("Failed to store the battery devices:", error),
        );
      },

      loadBatteryConfirmedIds: flow(function* loadBatteryConfirmedIds() {
        try {
          const stored = yield* toGenerator(LocalStorage.get(BATTERY_CONFIRMED_KEY));
          // Nothing stored yet, or something of another shape, leaves the ids in memory as they
          // are.
          if (!Array.isArray(stored)) return;
          const ids = stored.filter((id) => typeof id === "string");
          // A live event may have confirmed another one while the storage was read.
          self.batteryConfirmedIds = [...new Set([...ids, ...self.batteryConfirmedIds])];
          // Devices that were shown before the storage answered missed the check in showRecord, so
          // they are told now.
          for (const id of self.batteryConfirmedIds) self.getDevice(id)?.confirmBatterySupported();
        } catch (error) {
          log.warn("Failed to read the battery devices:", error);
        }
      }),

      setHasPaidPlan(hasPaidPlan?: boolean): void {
        self.hasPaidPlan = hasPaidPlan;
      },

      /** It is a list of the household, in the clear. */
      forgetStoredList: (): Promise<void> => LocalStorage.remove(DEVICE_LIST_KEY),
    };
  })
  .actions((self) => ({
    removeDevice: flow(function* removeDevice(vornixDeviceId: string) {
      // Failures end up in removeDeviceFailed and aren't thrown on, so a caller has to read the
      // flag to learn the outcome.
      try {
        const device = self.getDevice(vornixDeviceId);
        if (!device) {
          log.warn("***** ** Cannot find device to remove with vornixDeviceId = ", vornixDeviceId);
          throw new Error("Unknown device");
        }
        log.debug("*****   Removing device: ", vornixDeviceId);
        const { dissolveGroup, getGroupsEndingWith } = getGroupsStore(self);
        // Asked for while the device is still a member. The groups are dissolved only after the
        // cloud has removed the device, so a refusal leaves them whole.
        const endingGroups = getGroupsEndingWith(device);
        const removal = VornixSdk.removeDevice(device.provider ?? "", vornixDeviceId, self.fetchBrand());
        yield* toGenerator(removal);
        for (const group of endingGroups) dissolveGroup(group);
        self.removeLocalDevice(vornixDeviceId);
        self.removingDeviceName = null;
        // A recorder takes its cameras along, and tells which it still has.
        self.fetches.request(DEVICE_LIST, self.fetchDeviceList, true);
      } catch (error) {
        // Returns without the steps below. After a sign-out they would raise deviceListFetches
        // from the 0 that clearStore set, and getDeviceList would show an empty list instead of
        // fetching.
        if (isSessionEnded(error)) return;
        log.error("***** Failed to remove device: ", error);
        // removingDeviceName is kept here, unlike on success, so that the message can say which
        // device is meant.
        self.removeDeviceFailed = true;
      }
      // Reached after success and failure alike. After a failure the device shows again and the
      // audit leaves it, as its record is still there.
      self.removingDeviceId = null;
      self.auditDevices();
      self.deviceListFetches += 1;
    }),

    fetchDeviceModels: flow(function* fetchDeviceModels() {
      // Doesn't check for a run in progress; getDeviceModels does that. A second call takes over
      // the running mark, and the first one's end then has no effect.
      const end = self.fetches.begin(DEVICE_MODELS);
      const brand = self.fetchBrand();
      log.debug("Fetching device models for brand: ", brand);
      try {
        const answer = yield* toGenerator(VornixSdk.getDeviceModelsByBrand(brand));
        const received = answer.docs ?? [];
        log.debug(`Received ${received.length} device models from server`);
        // A document that can't be parsed is logged and left out, while the others are kept.
        self.deviceModelList = readRows(
          received,
          { parse: (document) => DeviceModelModel.parse(patchDeviceModelData(document)) },
          (document, error) => log.error("Failed to process device model: ", document?.product_name, error),
        ).sort(byText((document) => document.product_name));
        log.debug(
          `Successfully processed ${self.deviceModelList.length} of ${received.length} device models`,
        );
        // Devices that were shown before the models came get theirs now. One without a match keeps
        // what it had.
        for (const device of self.live.items) {
          const model = self.getModelForDeviceData(device.data);
          if (model) device.updateFullModel(model);
        }
        // Set only once the models are stored. A failed fetch is logged below and leaves both the
        // flag and the earlier models as they were.
        self.hasLoadedModels = true;
        // Devices without a name are called as their products are, which the last list could not know.
        if (self.deviceList.some(({ name }) => name === translate("devices.noname")))
          self.fetches.request(DEVICE_LIST, self.fetchDeviceList, true);
      } catch (error) {
        log.error("Failed to fetch device models:", error);
      } finally {
        end();
      }
    }),

    // Makes the store ready for another user. The confirmed battery ids are left on purpose of
    // being remembered over sign-outs.
    clearStore(): void {
      self.deviceList = [];
      self.deviceModelList = [];
      self.unreadableDeviceIds = [];
      self.clearSettingsSchemas();
      self.hasPaidPlan = undefined;
      self.live.clear();
      self.idByExternalId = new Map();
      self.deviceListFetches = 0;
      self.hasLoadedModels = false;
      // Also forgets when each fetch was last requested, so the next user's first one isn't held
      // back by the pause.
      self.fetches.clear();
      self.removingDeviceId = null;
      self.removingDeviceName = null;
      self.removeDeviceFailed = false;
      self.forgetStoredList().catch((error: unknown) => log.warn("Failed to remove the device list:", error));
      log.debug("Cleared devices store");
    },
  }))
  .views((self) => ({
    // Null means that a list has been asked for, an empty array that there are no devices. With
    // force it is null even if devices are loaded. After a failed fetch the count is still 0, so a
    // redraw asks again, but no sooner than the pause in Fetches allows.
    getDeviceList(force = false): readonly Device[] | null {
      if (self.deviceListFetches === 0 || force) {
        self.fetches.request(DEVICE_LIST, self.fetchDeviceList, force);
        return null;
      }
      const { devices, removingDeviceId } = self;
      return removingDeviceId ? devices.filter((device) => device.id !== removingDeviceId) : devices;
    },
    // Returns nothing: screens read deviceModelList, which changes when the fetch is done.
    getDeviceModels(force = false): void {
      if (self.deviceModelList.length > 0 && !force) return;
      // The check runs when the fetch is about to start, not when it is requested, so it also
      // holds back a forced request while another run is going.
      const fetchUnlessRunning = async () => {
        if (!self.attemptingModels) await self.fetchDeviceModels();
      };
      self.fetches.request(DEVICE_MODELS, fetchUnlessRunning, force);
    },
  }));
