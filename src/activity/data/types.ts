/*
 * Names what can happen at home, as the cloud and the filters spell it, and keeps the table that
 * turns a filter group into activity types. `typesOfGroup` in request.ts walks that table over the
 * kinds of device and joins what they list under the chosen group, so a type that stands nowhere
 * in it is found by no filter. Groups that several devices share are built once and spread into
 * their entries; of two equal keys in an entry, the later one replaces the earlier.
 */
import type { DeviceKind } from "@/devices/enums";

/**
 * The union of an object's values: `{ A: "a", B: "b" }` gives "a" | "b", but only if it was
 * declared `as const`; otherwise it widens to string.
 */
type ValueOf<T> = T[keyof T];

/** What can happen at home, as the `type` of an activity. */
export const ActivityTrigger = {
  MOTION: "motion",
  RECORDING: "recording",
  PHOTO: "photo",
  AUDIO: "audio",
  ANSWERED_DOORBELL: "chime_answered",
  UNANSWERED_DOORBELL: "chime",
  POWER_ON_MANUAL: "power_on_manual",
  POWER_ON_SCHEDULED: "power_on_scheduled",
  POWER_OFF_MANUAL: "power_off_manual",
  POWER_OFF_SCHEDULED: "power_off_scheduled",
  OUTLET_ON_MANUAL: "outlet_on_manual",
  OUTLET_ON_SCHEDULED: "outlet_on_scheduled",
  OUTLET_OFF_MANUAL: "outlet_off_manual",
  OUTLET_OFF_SCHEDULED: "outlet_off_scheduled",
  LIGHT_ON: "light_on",
  LIGHT_OFF: "light_off",
  POWER_STATE_ON: "powerStateOn",
  POWER_STATE_OFF: "powerStateOff",
  SWITCH_ON: "switch_on",
  SWITCH_OFF: "switch_off",
  SPOTLIGHT_ON: "spotlight_on",
  SPOTLIGHT_OFF: "spotlight_off",
  MANUAL_PICTURE: "manual_picture",
  MANUAL_VIDEO: "manual_video",
  AUTO_SNAPSHOT: "auto_snapshot",
  SIREN_ON: "siren_on",
  SIREN_OFF: "siren_off",
  FLOODLIGHT_ON: "floodlight_on",
  FLOODLIGHT_OFF: "floodlight_off",
  CHIME_DND_OFF: "chime_dnd_off",
  CHIME_DND_ON: "chime_dnd_on",
  OPEN: "device_open",
  CLOSE: "device_close",
  MEAL_PLAN: "meal_plan",
  SENSOR_ALERT: "sensor_alert",
  SEND_HELP: "send_help",
  CONNECTED: "connected",
  DISCONNECTED: "disconnect",
  SDCARD_UPLOAD: "sdcard_upload",
} as const;

/** Everything else is a clip, if it has one. */
export const PHOTO_ACTIVITY_TYPES: readonly string[] = [
  ActivityTrigger.MANUAL_PICTURE,
  ActivityTrigger.PHOTO,
];

/** What the user has a camera record. */
export const KaltrexActivityTrigger = {
  MANUAL_PICTURE: ActivityTrigger.MANUAL_PICTURE,
  MANUAL_VIDEO: ActivityTrigger.MANUAL_VIDEO,
} as const;

/**
 * What is added here becomes unlisted too, as the next constant spreads it. The wide `string[]`
 * lets `includes` take any text, which the literal types would refuse.
 */
export const CONNECTION_EVENTS: readonly string[] = [ActivityTrigger.CONNECTED, ActivityTrigger.DISCONNECTED];

/** The cloud notes them among the activities, but nobody asks what happened to learn of them. */
export const UNLISTED_TYPES: readonly string[] = [...CONNECTION_EVENTS, ActivityTrigger.SDCARD_UPLOAD];

/** How an emergency stands, as the `sub_type` of its activities. */
export const SendHelpStatus = {
  RESOLVED: "closed",
  CANCELED: "canceled",
  INITIATED: "alarm_requested",
  SERVICES_NOTIFIED: "psap_contacted",
} as const;

/** What a camera recognises. */
export const ActivityDetectionType = {
  PERSON: "person",
  VEHICLE: "vehicle",
  ANIMAL: "animal",
  PACKAGE: "package",
} as const;
/**
 * Taken from the object above, so that a new detection reaches the SMART_DETECTIONS filter of
 * `seen` by itself.
 */
const DETECTIONS = Object.values(ActivityDetectionType);

/** What the user can filter by. */
export const FilterEventType = {
  MOTION: "MOTION",
  SMART_DETECTIONS: "SMART_DETECTIONS",
  VIDEOS: "VIDEOS",
  PHOTOS: "PHOTOS",
  DOORBELL_CHIME: "DOORBELL_CHIME",
  ALARM: "ALARM",
  SENSOR_ALERT: "SENSOR_ALERT",
  DEVICE_OPEN_CLOSE: "DEVICE_OPEN_CLOSE",
  FLOODLIGHT_ON_OFF: "FLOODLIGHT_ON_OFF",
  LIGHT_ON_OFF: "LIGHT_ON_OFF",
  MEAL_PLAN: "MEAL_PLAN",
  AUDIO: "AUDIO",
  DEVICE_ON_OFF: "DEVICE_ON_OFF",
  SEND_HELP: "SEND_HELP",
} as const;
/**
 * Bears the constant's name, since types and values don't collide; one import brings both. Each
 * key must equal its value: `isFilterEventType` looks for a text among the keys and then treats it
 * as one of the values.
 */
export type FilterEventType = ValueOf<typeof FilterEventType>;

/**
 * A device has only some of the groups, so whoever reads one must allow for undefined, as
 * `groups[group] ?? []` does in request.ts.
 */
type FilterGroups = { readonly [Group in FilterEventType]?: readonly string[] };

/**
 * What devices with a camera share. A live "person" event passes under MOTION as well as
 * SMART_DETECTIONS, because `recordedTypes` makes ["person", "motion"] of it. `pet_camera` takes
 * its groups from here one by one and so goes without the detections.
 */
const seen: FilterGroups = {
  MOTION: ["motion"],
  SMART_DETECTIONS: DETECTIONS,
  AUDIO: ["audio"],
  VIDEOS: ["manual_video"],
  PHOTOS: ["manual_picture"],
};
const alarm = { ALARM: ["siren_on", "siren_off"] };
/**
 * Other devices list other types under this same key, such as "outlet_on_manual" or
 * "chime_dnd_on". Choosing DEVICE_ON_OFF asks for all of them together, not just for these two.
 */
const switched = { DEVICE_ON_OFF: ["switch_on", "switch_off"] };
/**
 * Several entries use this, so `typesOfGroup` returns "light_on" more than once; the Set in
 * `listArguments` leaves each type in the request once.
 */
const lit = { LIGHT_ON_OFF: ["light_on", "light_off"] };
/**
 * The garage door and the door sensor hold this very object, not copies: changing it in place
 * would change both.
 */
const opened = { DEVICE_OPEN_CLOSE: ["device_open", "device_close"] };

/** Kinds of device whose activities can't be picked out. */
type UnfilteredKind =
  | "appliance"
  | "babymonitor_camera"
  | "bluetooth_gateway"
  | "chime"
  | "emergency_sensor"
  | "gateway"
  | "health"
  | "outdoor_camera"
  | "pet"
  | "recorder"
  | "sensor"
  | "siren"
  | "smart_health"
  | "solar_light"
  | "thermostat"
  | "window_camera";

/** The groups of activities that each type of device has, with their types. */
export const ActivityFilterGroups: Readonly<Record<string, FilterGroups>> = {
  camera: { ...seen, ...alarm, ...lit },
  garage_door: opened,
  doorbell: {
    ...seen,
    DOORBELL_CHIME: ["chime_answered", "chime"],
    DEVICE_ON_OFF: ["chime_dnd_on", "chime_dnd_off"],
  },
  floodlight: { ...seen, ...alarm, FLOODLIGHT_ON_OFF: ["spotlight_on", "spotlight_off"] },
  plug: {
    DEVICE_ON_OFF: [
      "power_on_manual",
      "power_on_scheduled",
      "power_off_manual",
      "power_off_scheduled",
      "powerStateOn",
      "powerStateOff",
    ],
  },
  switch: switched,
  outlet: {
    DEVICE_ON_OFF: ["outlet_on_manual", "outlet_on_scheduled", "outlet_off_manual", "outlet_off_scheduled"],
  },
  light: lit,
  light_strip: { LIGHT_ON_OFF: ["powerStateOn", "powerStateOff"] },
  bulb: lit,
  air_purifier: switched,
  door_window: opened,
  water_flood: { SENSOR_ALERT: ["sensor_alert"] },
  diffuser: switched,
  humidifier: switched,
  power_strip: switched,
  pet_camera: {
    MOTION: seen.MOTION,
    AUDIO: seen.AUDIO,
    VIDEOS: seen.VIDEOS,
    PHOTOS: seen.PHOTOS,
    ...lit,
    MEAL_PLAN: ["meal_plan"],
  },
  pet_feeder: { MEAL_PLAN: ["meal_plan"] },
  pet_fountain: { ...switched, ...lit },
  send_help: { SEND_HELP: ["send_help"] },
} satisfies Record<Exclude<DeviceKind, UnfilteredKind> | "send_help", FilterGroups>;
