/*
 * Answers the requests about single devices from the current customer's records: listing, model
 * documents, removal, commands, setting changes and timers. A command is looked up in a table; its
 * handler announces an event, writes a setting, or puts the device into a status that a scheduled
 * change ends later. Setting changes go through changeSetting, which the device groups use as
 * well. Its checks all come before its first write and a refusal throws, so a refused change
 * leaves the device as it was.
 */
import type { DemoCloud } from "../cloud";
import { applyChange, isReachable, readSetting } from "../devices/settings";
import { cancelTimer, dropTimersFor, startTimer } from "../devices/timers";
import { acceptValue } from "../devices/values";
import {
  isWithinRange,
  knowsSetting,
  listedValue,
  productDocuments,
  settingsSchema,
} from "../household/products";
import { withCameras, withChannels } from "../household/recorders";
import { refuse } from "../refusal";
import type { CustomerState, DeviceRecord, Json } from "../state";
import { parseJson } from "../wire";
import type { Answers } from "./types";

type Names =
  | "listDevices"
  | "getDeviceModelsByBrand"
  | "getDeviceSettingsForBrandModelVersion"
  | "removeDevice"
  | "sendDeviceCommand"
  | "updateSettings"
  | "createDeviceTimer"
  | "cancelDeviceTimer";

/**
 * Milliseconds until the device is ATTACHED again: 8 seconds after a restart, 20 after a firmware
 * update.
 */
const RESTART_MS = 8_000;
const FIRMWARE_UPDATE_MS = 20_000;

/**
 * A device that is both unreachable and silent gets the 409, because its own state is looked at
 * first.
 */
function checkReachable(cloud: DemoCloud, device: DeviceRecord): void {
  if (!isReachable(device)) refuse("The device is offline or updates itself", undefined, 409);
  if (cloud.silent.has(device.vornixDeviceId)) refuse("The device doesn't answer", undefined, 408);
}

/** What the cloud itself knows of a device; nobody writes it. */
const FACTS = new Set([
  "vornixDeviceId",
  "vornixDevice_ObjectId",
  "deviceId",
  "device_type",
  "model",
  "product_name",
  "provider",
  "status",
  "created",
  "lastPairedAt",
]);

/**
 * A setting counts as known if the device has a value for it or its product knows it, so one
 * without a value yet can still be written. FACTS outweighs both: "status" is refused here
 * although it can be read.
 */
function checkSetting(device: DeviceRecord, settingId: string): void {
  const isKnown = readSetting(device, settingId) !== undefined || knowsSetting(device, settingId);
  if (FACTS.has(settingId) || !isKnown) refuse(`The device has no setting "${settingId}"`);
}

/** Refuses what the device can't take; else the whole household hears of the change. */
export function changeSetting(
  cloud: DemoCloud,
  customer: CustomerState,
  device: DeviceRecord,
  settingId: string,
  value: Json,
): void {
  // The name is the cloud's to keep, whatever the device is doing.
  if (settingId !== "name") checkReachable(cloud, device);
  checkSetting(device, settingId);
  // A listed value comes first; acceptValue decides only when there is none. The ?? lets 0 and
  // false through as accepted values, which || would not.
  const accepted =
    listedValue(device, settingId, value) ?? acceptValue(settingId, value, readSetting(device, settingId));
  // The range is checked on the accepted value, which may differ from the one sent.
  if (accepted === undefined || !isWithinRange(device, settingId, accepted))
    refuse(`The device can't take this value for "${settingId}"`);
  // Comes after the checks, so that a refused change leaves the setting's timers running.
  dropTimersFor(cloud, customer, device, settingId);
  applyChange(cloud, customer, device, settingId, accepted);
}

export const deviceOperations = (cloud: DemoCloud): Answers<Names> => {
  // Writes through applyChange, since changeSetting refuses "status" as one of the FACTS. It
  // returns at once: a restart at 12:00:00 sets OFFLINE now and leaves a change to ATTACHED due at
  // 12:00:08.
  function changeStatusFor(device: DeviceRecord, status: string, afterMs: number): void {
    applyChange(cloud, cloud.customer, device, "status", status);
    cloud.schedule({
      at: Date.now() + afterMs,
      accountId: cloud.customer.accountId,
      deviceId: device.vornixDeviceId,
      changes: [{ name: "status", value: "ATTACHED" }],
    });
  }

  // For commands that are checked and answered like the others but leave no trace in the state.
  const nothingToRecord = () => undefined;

  // Keyed by the command's name in the request. sendDeviceCommand has checked that the device is
  // reachable before a handler runs, so the handlers that write directly don't check again.
  const commands: Record<string, (device: DeviceRecord) => void> = {
    Awake: ({ vornixDeviceId }) => cloud.announce({ event_type: "device_awake", device_id: vornixDeviceId }),
    Restart: (device) => changeStatusFor(device, "OFFLINE", RESTART_MS),
    FirmwareUpdate: (device) => changeStatusFor(device, "UPGRADING", FIRMWARE_UPDATE_MS),
    PlaySiren: (device) => changeSetting(cloud, cloud.customer, device, "siren.turnOn", 1),
    StopSiren: (device) => changeSetting(cloud, cloud.customer, device, "siren.turnOn", 0),
    GarageDoor1: (device) => moveGarageDoor(device, "custom.garage.door1"),
    GarageDoor2: (device) => moveGarageDoor(device, "custom.garage.door2"),
    SnapShot: nothingToRecord,
    RecordVideo: nothingToRecord,
    StopRecordVideo: nothingToRecord,
    PlaySound: nothingToRecord,
    UploadSDCardFile: nothingToRecord,
  };

  /** Each press on its button sends a garage door the other way. */
  function moveGarageDoor(device: DeviceRecord, door: string): void {
    // The door's own setting shows that the controller has it; its position is kept apart, as in
    // "custom.garage.door1.state".
    if (readSetting(device, door) === undefined) refuse("The controller has no such door");
    const state = `${door}.state`;
    // Anything but "open" counts as closed, a missing state too, so the first press then opens the
    // door.
    const isOpen = readSetting(device, state) === "open";
    applyChange(cloud, cloud.customer, device, state, isOpen ? "closed" : "open");
  }

  return {
    listDevices: () => cloud.customer.devices.map((device) => withChannels(device, cloud.customer.devices)),
    getDeviceModelsByBrand: () => ({ docs: productDocuments }),

    // A model without a schema is an empty result, not a refusal. The version comes first here,
    // but second in settingsSchema.
    getDeviceSettingsForBrandModelVersion(version, model) {
      const schema = settingsSchema(model, version);
      return schema ? { found: 1, docs: [schema] } : { found: 0, docs: [] };
    },

    removeDevice(_provider, deviceId) {
      const { customer } = cloud;
      // The devices to remove are worked out once, before the loop starts to replace
      // customer.devices.
      for (const removed of withCameras(cloud.device(deviceId), customer.devices)) {
        const { vornixDeviceId, vornixDevice_ObjectId } = removed;
        customer.devices = customer.devices.filter((device) => device !== removed);
        // Locations list devices by vornixDeviceId, groups by vornixDevice_ObjectId; mixing them
        // up would leave the device listed.
        for (const location of customer.locations)
          location.devices = location.devices.filter((listed) => listed !== vornixDeviceId);
        for (const group of customer.groups)
          group.devices = group.devices.filter((member) => member !== vornixDevice_ObjectId);
        // A pending change, such as the end of a restart, would otherwise fall due for a device
        // that is gone.
        cloud.unschedule((due) => due.deviceId === vornixDeviceId);
      }
      return {};
    },

    sendDeviceCommand(command, deviceId) {
      const device = cloud.device(deviceId);
      // Object.hasOwn keeps inherited names such as "constructor" from being taken for commands.
      const carryOut = Object.hasOwn(commands, command) ? commands[command] : undefined;
      if (!carryOut) return refuse(`There is no command "${command}"`);
      checkReachable(cloud, device);
      carryOut(device);
      return {};
    },

    updateSettings({ valueJson }, settingId, deviceId) {
      changeSetting(cloud, cloud.customer, cloud.device(deviceId), settingId, parseJson(valueJson));
      return {};
    },

    createDeviceTimer({ timers }, deviceId) {
      const device = cloud.device(deviceId);
      checkReachable(cloud, device);
      // All settings are checked before the first timer starts, so an unknown one in the second
      // timer doesn't leave the first running.
      for (const { command } of timers) checkSetting(device, command.name);
      for (const timer of timers) startTimer(cloud, cloud.customer, device, timer);
      // Only the first timer's id is returned; with an empty list it is undefined.
      return { id: timers[0]?.timerId };
    },

    cancelDeviceTimer(timerId, deviceId) {
      const cancelled = cancelTimer(cloud, cloud.customer, cloud.device(deviceId), timerId);
      return cancelled ? { id: timerId } : refuse("No such timer runs", undefined, 404);
    },
  };
};
