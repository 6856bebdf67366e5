/*
 * Works out which kinds of events a household can filter its history by. Each device type
 * contributes its groups, the plan decides on smart detections and emergency help, and the result
 * is translated and then sorted by name.
 */
import { byText } from "@/common/byText";
import type { TranslationKey } from "@/content/i18n";
import type { IconName } from "@/content/icons";
import { translate } from "@/core/i18n";
import { findKindOnPages } from "@/devices/kindsOnPages";
import { ActivityFilterGroups, FilterEventType } from "./types";

type Group = readonly [nameTx: TranslationKey, icon: IconName];

/**
 * The record type demands an entry for each filter type, so a new one won't compile without a name
 * and an icon.
 */
const groups: Readonly<Record<FilterEventType, Group>> = {
  MOTION: ["activityList.motion", "devicesStatusSensorsMotionArmed"],
  ALARM: ["activityList.alarm", "devicesStatusSensorsAlarmOff"],
  SMART_DETECTIONS: ["activityList.smartDetections", "detections"],
  DOORBELL_CHIME: ["activityList.doorbellChime", "devicesControlsChimeOff"],
  LIGHT_ON_OFF: ["activityList.lightOnOff", "devicesStatusLightsLightbulbOff"],
  FLOODLIGHT_ON_OFF: ["activityList.floodlightOnOff", "devicesStatusLightsFloodlightOn"],
  MEAL_PLAN: ["activityList.petFoodDispensed", "devicesStatusFoodstatusFull"],
  SENSOR_ALERT: ["activityList.sensorAlert", "devicesStatusSensorsGenericsensorArmed"],
  VIDEOS: ["activityList.manualVideo", "videoFile"],
  PHOTOS: ["activityList.manualPhoto", "imageFile"],
  AUDIO: ["activityList.sound", "devicesControlsSoundOff"],
  DEVICE_ON_OFF: ["activityList.deviceOnOff", "topNavDevicesOutline"],
  DEVICE_OPEN_CLOSE: ["activityList.deviceOpenClose", "devicesStatusSensorsGenericClosed"],
  SEND_HELP: ["activityList.sendHelp", "sendHelpResting"],
};

interface FilteredDevice {
  readonly deviceType: string;
  readonly data: {
    readonly subscription: { readonly planConfig: { readonly features: { readonly smartAlerts?: boolean } } };
  };
}

interface Household {
  devices: readonly FilteredDevice[];
  hasPaidPlan: boolean;
  /** Whether the household has set up emergency help. */
  showSendHelp: boolean;
}

interface EventFilter {
  type: FilterEventType;
  name: string;
  icon: IconName;
}

/** The kinds of events that can happen in a household, by name. */
export function getEventFilter({ devices, hasPaidPlan, showSendHelp }: Household): EventFilter[] {
  // One device with smart alerts is enough for the whole household, but without a paid plan the
  // flag on the device counts for nothing.
  const hasSmartAlerts =
    hasPaidPlan && devices.some(({ data }) => data.subscription.planConfig.features.smartAlerts);
  const offered = new Set<string>();
  // Two cameras share a type and are looked at once.
  for (const deviceType of new Set(devices.map((device) => device.deviceType))) {
    const isPlanned = findKindOnPages(deviceType)?.isPlanned;
    // Only smart detections are conditional: a planned kind needs smart alerts for them, another
    // kind offers them regardless. A device type without groups adds nothing.
    for (const type of Object.keys(ActivityFilterGroups[deviceType] ?? {}))
      if (type !== FilterEventType.SMART_DETECTIONS || hasSmartAlerts || !isPlanned) offered.add(type);
    if (isPlanned && showSendHelp && hasPaidPlan) offered.add(FilterEventType.SEND_HELP);
  }
  // Going through the enum rather than the set keeps the values typed and drops names that the
  // enum doesn't know.
  return Object.values(FilterEventType)
    .filter((type) => offered.has(type))
    .map((type) => {
      // Translated on each call and before sorting, so the order follows the names as the user
      // reads them.
      const [nameTx, icon] = groups[type];
      return { type, name: translate(nameTx), icon };
    })
    .sort(byText(({ name }) => name));
}
