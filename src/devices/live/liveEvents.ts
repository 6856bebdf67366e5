import type { LiveEvent } from "@/common/eventListeners";
import {
  lenient,
  looseRecord,
  oneOf,
  type Read,
  record,
  required,
  rows,
  text,
  wholeList,
} from "@/core/cloudRecords";
import { DeviceStatus } from "../enums";
import { GroupTimersModel } from "../models/groups";

export const WebSocketEventType = {
  ONLINE: "device_online",
  OFFLINE: "device_offline",
  UPDATE: "device_settings_update",
  UPDATING: "device_updating",
  GROUP_CHANGE: "device_group_change",
  CHIME_EVENT: "chime_event",
  UPDATE_THUMBNAIL: "device_thumbnail_update",
  DEVICE_AWAKE: "device_awake",
  PAIRED: "device_paired",
} as const;
export type WebSocketEventType = (typeof WebSocketEventType)[keyof typeof WebSocketEventType];

const DeviceEventModel = lenient(
  record({
    event_type: required(oneOf(WebSocketEventType)),
    /** Either of a device's ids; events of groups carry one too. */
    device_id: required(text),
    device_group_id: text,
    /** Each item maps setting ids to their new values. */
    new_value: rows(looseRecord({})),
  }),
);

export type DeviceEvent = NonNullable<Read<typeof DeviceEventModel>>;
export type SettingValues = DeviceEvent["new_value"][number];

const readEvents = new WeakMap<LiveEvent, { event?: DeviceEvent }>();

/**
 * Nothing for messages that say nothing about a device, of which the channels carry many. All listeners get the same
 * event for a message, so that it can be told from the next that says the same.
 */
export function readDeviceEvent(message: LiveEvent): DeviceEvent | undefined {
  const read = readEvents.get(message) ?? { event: DeviceEventModel.parse(message) };
  readEvents.set(message, read);
  return read.event;
}

const GroupChangeModel = record({
  name: text,
  devices: lenient(wholeList(text)),
  timers: lenient(wholeList(GroupTimersModel)),
});

/** What an event changes of a group's own record; the ids and the type of a group never change. */
export function readGroupChange(newValue: readonly SettingValues[]) {
  return GroupChangeModel.parse(Object.assign({}, ...newValue));
}

/** What an event says about the device as a whole. */
export const STATUS_BY_EVENT: Partial<Record<WebSocketEventType, DeviceStatus>> = {
  [WebSocketEventType.ONLINE]: DeviceStatus.ONLINE,
  [WebSocketEventType.OFFLINE]: DeviceStatus.OFFLINE,
  [WebSocketEventType.UPDATING]: DeviceStatus.UPDATING,
};

/** Some firmware announces settings under names of its own. */
export const SETTING_BY_KEY: Partial<Record<string, string>> = {
  spotLight: "light.stateOn",
  batLvl: "batteryLevel",
  pwrSrc: "powerSource",
  powerSrc: "powerSource",
};
