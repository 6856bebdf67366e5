/*
 * Describes an activity by title, icon, source and badges. Emergencies are settled first, then
 * whatever switches, opens or closes, in the words of the device's kind; the rest is looked up by
 * what a camera recognised or by the activity's type. The order matters, as types such as light_on
 * appear in the general table too but read differently for a bulb. Nothing is stored between
 * calls: the tables are constant, and translation happens on each call.
 */
import dayjs from "dayjs";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import type { ImageKey } from "@/content/images";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { DeviceType } from "@/devices/enums";
import { kindsThatAre } from "@/devices/kinds";
import { findKindOnPages, kindsOnPages, type SwitchedKind } from "@/devices/kindsOnPages";
import type { DeviceRecord } from "@/devices/models/deviceRecord";
import type { Activity } from "./records";
import { ActivityDetectionType, ActivityTrigger, SendHelpStatus } from "./types";

/** "12/24/2026, 03:05 PM EST" */
export const getDateCreatedText = (date: Date): string =>
  `${dayjs(date).format("L")}, ${DateTimeUtils.formatTime(date, true)}`;

/** How an activity shows in words and pictures. */
export interface ActivityLook {
  icon: IconName;
  /**
   * Empty when neither the type nor a detection has a title in the tables.
   */
  title: string;
  /** The device, with those of its outlets that it is about. */
  source: string;
  /** Where the device is, if that says more than its name. */
  place?: string;
  /** Who or what a camera recognised, the most important first. */
  badges: readonly ImageKey[];
}

/** What is known of the device that an activity is about. */
interface Source {
  readonly name: string;
  readonly data: Readonly<DeviceRecord>;
  /**
   * Read only for a sensor, whose first tile tells what it senses.
   */
  readonly fullModel: { readonly tile_config: readonly { readonly type?: string }[] } | null;
}

type Look = readonly [icon: IconName, titleTx: TranslationKey];

/**
 * On comes before off in every pair, since describeActivity picks by position.
 */
type Titles = readonly [onTx: TranslationKey, offTx: TranslationKey];

/**
 * Only the words are kept here, the icons come from kindsOnPages. A kind missing here, such as a
 * floodlight, takes its words from the events table.
 */
const stateTitles: Readonly<Record<SwitchedKind, Titles>> = {
  plug: ["activityList.plugOn", "activityList.plugOff"],
  power_strip: ["activityList.plugOn", "activityList.plugOff"],
  outlet: ["activityList.outletOn", "activityList.outletOff"],
  switch: ["activityList.switchOn", "activityList.switchOff"],
  bulb: ["activityList.bulbOn", "activityList.bulbOff"],
  light: ["activityList.lightOn", "activityList.lightOff"],
  solar_light: ["activityList.lightOn", "activityList.lightOff"],
  light_strip: ["activityList.lightStripOn", "activityList.lightStripOff"],
  air_purifier: ["activityList.airPurifierOn", "activityList.airPurifierOff"],
  humidifier: ["activityList.humidifierStarted", "activityList.humidifierStopped"],
  diffuser: ["activityList.switchOn", "activityList.switchOff"],
  door_window: ["activityList.doorWindowOpened", "activityList.doorWindowClosed"],
  garage_door: ["activityList.garageDoorOpen", "activityList.garageDoorClose"],
  pet_fountain: ["activityList.petFountainSwitchOn", "activityList.petFountainSwitchOff"],
};

/**
 * Checks own keys only, so neither an empty kind nor an inherited name such as "constructor"
 * passes for a switched one.
 */
const isSwitched = (kind: string): kind is SwitchedKind => Object.hasOwn(stateTitles, kind);

/**
 * Undefined for a kind that doesn't switch, so that the caller can go on to its next guess with
 * ??.
 */
function statesOf(kind: string): readonly [on: Look, off: Look] | undefined {
  if (!isSwitched(kind)) return undefined;
  const { on, off } = kindsOnPages[kind];
  const [onTx, offTx] = stateTitles[kind];
  return [
    [on, onTx],
    [off, offTx],
  ];
}

/**
 * Has the shape that statesOf returns, because a fountain's lamp goes on and off apart from the
 * fountain itself.
 */
const fountainLamp = [
  ["devicesStatusUvLightActivated", "activityList.petFountainUVLightOn"],
  ["devicesStatusUvLightDeactivated", "activityList.petFountainUVLightOff"],
] as const;

/** What a device probably was that has left the household, by how its activities begin. */
const formerKinds: Readonly<Partial<Record<string, DeviceType>>> = {
  power: DeviceType.PLUG,
  outlet: DeviceType.OUTLET,
  switch: DeviceType.SWITCH,
  device: DeviceType.CONTACT_SENSOR,
};

/** "switch_off", "power_off_manual", "powerStateOff", "device_close" */
const IS_OFF = /off|close/i;
/**
 * Matches anywhere in the type, so "motion" and "person" pass because of their "on". It means
 * something only together with a pair of states, which a camera doesn't have.
 */
const IS_SWITCHED = /on|off|open|close/i;

/** Of everything that is no matter of the device's type. Without an icon of its own it shows the device. */
const events: Readonly<Record<string, readonly [titleTx: TranslationKey, icon?: IconName]>> = {
  motion: ["activityList.motionDetected"],
  motion_start: ["activityList.motionDetected"],
  motion_update: ["activityList.motionDetected"],
  motion_stop: ["activityList.motionDetected"],
  audio: ["activityList.audioDetected", "devicesControlsSoundOn"],
  recording: ["activityList.videoCaptured"],
  manual_video: ["activityList.videoCaptured"],
  photo: ["activityList.photoCaptured"],
  manual_picture: ["activityList.photoCaptured"],
  auto_snapshot: ["activityList.autoSnapshot"],
  chime: ["activityList.unansweredDoorbell"],
  chime_answered: ["activityList.answeredDoorbell"],
  chime_dnd_on: ["activityList.chimeDndOn", "devicesControlsChimeOn"],
  chime_dnd_off: ["activityList.chimeDndOff", "devicesControlsChimeOff"],
  light_on: ["activityList.lightOn", "devicesStatusLightsFloodlightOn"],
  light_off: ["activityList.lightOff", "devicesStatusLightsFloodlightOff"],
  spotlight_on: ["activityList.floodlightOn", "devicesStatusLightsFloodlightOn"],
  spotlight_off: ["activityList.floodlightOff", "devicesStatusLightsFloodlightOff"],
  floodlight_on: ["activityList.floodlightOn", "devicesStatusLightsFloodlightOn"],
  floodlight_off: ["activityList.floodlightOff", "devicesStatusLightsFloodlightOff"],
  siren_on: ["activityList.sirenOn", "devicesStatusSirenOn"],
  siren_off: ["activityList.sirenOff", "devicesStatusSirenOff"],
  meal_plan: ["activityList.petFoodDispensed", "devicesStatusFoodstatusFull"],
  sensor_alert: ["activityList.waterDetected", "devicesStatusSensorsWaterDetected"],
  person: ["activityList.personDetected"],
  vehicle: ["activityList.vehicleDetected"],
  animal: ["activityList.animalDetected"],
  package: ["activityList.packageDetected"],
};

/**
 * An unknown type, or none at all, gets the general devices icon.
 */
export const getActivityIconForDeviceType = (deviceType = ""): IconName =>
  findKindOnPages(deviceType)?.icon ?? "topNavDevicesOutline";

const emergencies: Readonly<Record<string, Look>> = {
  [SendHelpStatus.CANCELED]: ["sendHelpCanceled", "activityList.helpRequestCancelled"],
  [SendHelpStatus.INITIATED]: ["sendHelpRequestInitiated", "activityList.helpRequestIsInitiated"],
  [SendHelpStatus.RESOLVED]: ["sendHelpResolved", "activityList.helpRequestResolved"],
  [SendHelpStatus.SERVICES_NOTIFIED]: ["sendHelpActive", "activityList.helpRequestServicesNotified"],
};

/**
 * The order of the keys is the order of importance: titles and badges follow it, not the order in
 * which the cloud lists detections. Each key also needs a title in events, for when it is the only
 * thing seen.
 */
const badges: Readonly<Record<string, ImageKey>> = {
  package: "icons/icon_detection_package",
  person: "icons/icon_detection_person",
  vehicle: "icons/icon_detection_vehicle",
  animal: "icons/icon_detection_animal",
};

/** The numbers of outlets by the settings that tell of them. */
export const OutletTitleMap: Readonly<Record<string, string>> = {
  switch_1: "1",
  switch_2: "2",
  switch_3: "3",
  switch_4: "4",
  switch_5: "5",
  switch_6: "6",
  switch_usb1: "7",
  powerStateOn: "1",
  "powerStateOn-1": "2",
  "powerStateOn-2": "3",
  "powerStateOn-3": "4",
  "powerStateOn-4": "5",
};
const TYPES_WITH_OUTLET_SETTINGS = kindsThatAre("outletSettings");

/** The type of the device; what a sensor senses shows in its tile. */
function kindOf(device?: Source): string {
  // Without a device the kind is empty, which matches no table.
  const type = device?.data.device_type ?? "";
  // A sensor without a model or without tiles stays a plain sensor.
  return type === DeviceType.SENSOR ? (device?.fullModel?.tile_config[0]?.type ?? type) : type;
}

function sourceOf({ settings }: Activity, name: string, kind: string): string {
  if (!TYPES_WITH_OUTLET_SETTINGS.includes(kind)) return name;
  // Any value but undefined counts, as even false or 0 tells which outlet the activity is about.
  // Settings outside the map are skipped: powerStateOn 0 with doorbell_pic null gives just outlet
  // 1.
  const numbers = Object.keys(OutletTitleMap)
    .filter((key) => settings[key] !== undefined)
    .map((key) => OutletTitleMap[key]);
  if (numbers.length === 0) return name;
  const tx = numbers.length > 1 ? "activityList.outletList" : "activityList.singleOutlet";
  return `${name} • ${translate(tx, { n: numbers.join(", ") })}`;
}

/** Who or what a camera recognised, the most important first. What has only just happened has it as its type. */
const activityDetectionNames = ({ detectionNames, type }: Activity): string[] =>
  Object.keys(badges).filter((name) => detectionNames.includes(name) || name === type);

/** The first name of the only one whom a camera saw, if it knows him. */
function getFaceDetected({ facesDetected: [face] }: Activity, seen: readonly string[]): string | undefined {
  // "Emma Morgan" becomes "Emma", but only when a person is the single kind seen. Several persons
  // still count as one kind, and then the first face is named.
  return seen.length === 1 && seen[0] === ActivityDetectionType.PERSON ? face?.split(" ")[0] : undefined;
}

/**
 * Goes from the most telling to the least: a known face, several kinds at once, the one kind seen,
 * the activity's own type.
 */
function getActivityTitle(activity: Activity, seen: readonly string[]): string {
  const face = getFaceDetected(activity, seen);
  if (face) return translate("activityList.faceDetected", { face });
  if (seen.length > 1) return translate("activityList.genericDetected");
  // What was recognised goes before the type, so a motion with a vehicle is titled as a vehicle.
  // The empty fallback keeps an unknown type from throwing.
  const [titleTx] = events[seen[0] ?? activity.type ?? ""] ?? [];
  return titleTx ? translate(titleTx) : "";
}

/** `device` is missing when it has left the household. */
export function describeActivity(activity: Activity, device?: Source): ActivityLook {
  const { type = "", sub_type = "" } = activity;
  // Compared in lower case because the type also comes as "SEND_HELP". It is handled first since
  // the events table has no entry for it.
  if (type.toLowerCase() === ActivityTrigger.SEND_HELP) {
    // A status without a look of its own shows as a request that has just been initiated.
    const [icon, titleTx] = emergencies[sub_type] ?? emergencies[SendHelpStatus.INITIATED];
    return { icon, title: translate(titleTx), source: translate("sendHelp.sendHelp"), badges: [] };
  }
  const kind = kindOf(device);
  const source = sourceOf(activity, device?.name ?? "", kind);
  // Without this a fountain's light_off would be told in the words for the fountain's own switch.
  const isLamp = kind === DeviceType.PET_FOUNTAIN && type.startsWith("light");
  // "switch_off" gives "switch" and "powerStateOff" gives "power", the keys of formerKinds.
  const [beginning] = type.split(/_|State/);
  // The device's present kind goes first. The guess from the type serves when that kind has no
  // states, which includes a device that is gone.
  const pair = isLamp ? fountainLamp : (statesOf(kind) ?? statesOf(formerKinds[beginning] ?? ""));
  // Both conditions are needed: a switched device can have an activity that is no change of state,
  // and that one belongs to the general table below.
  if (pair && IS_SWITCHED.test(type)) {
    // Whatever passed the test above and is neither off nor close counts as on: "powerStateOff"
    // and "device_close" take the second look, "device_open" the first.
    const [icon, titleTx] = pair[IS_OFF.test(type) ? 1 : 0];
    return { icon, title: translate(titleTx), source, badges: [] };
  }
  const seen = activityDetectionNames(activity);
  // Motion has no icon of its own, so a camera's motion shows the camera. The place is filled in
  // only for a flood sensor, from its water leak settings.
  return {
    icon: events[type]?.[1] ?? getActivityIconForDeviceType(kind),
    title: getActivityTitle(activity, seen),
    source,
    place: kind === DeviceType.FLOOD_SENSOR ? device?.data.sensorTasks?.waterLeak?.location : undefined,
    badges: seen.map((name) => badges[name]),
  };
}
