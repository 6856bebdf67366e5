import { LightColorTemperatureDefaultValue, SceneSettingId } from "@/core/enums";
import { kindsThatAre } from "./kinds";

export { UPDATE_DEBOUNCE_DELAY_MS } from "@/core/outbox";

/** A name needs one character that is not a blank. */
export const VALIDATE_NAME = /.*[^ ].*/;

export const LIGHT_TYPES = kindsThatAre("light");

/** Only a device with a battery reports these. */
export const BATTERY_SETTINGS = [
  "batteryLevel",
  "powerSource",
  "isBatteryCharging",
  "lowPowerThreshold",
  "batteryStatus",
] as const;

/** No slot of the colour-temperature ring is picked. */
export const NO_TEMPERATURE_SLOT = -1;
/** Slot of the colour-temperature ring for a light that reports no temperature. */
export const DEFAULT_TEMPERATURE_INDEX_SEGMENT = 12;
export const DEFAULT_MIN_TEMPERATURE_VALUE = LightColorTemperatureDefaultValue.MIN_TEMPERATURE;

export const DEFAULT_SEGMENTED_EFFECT_VALUE = 0;
export const DEFAULT_SEGMENTED_CYCLE_EFFECT_VALUE = 6;
export const DEFAULT_SEGMENTED_MODE_VALUE = "distributed";
export const LED_SEGMENTED_MODEL = "QN-TN847-583K";

export const LINKING_URI_BY_BRAND = {
  halvo: "quenmorsmart://",
  vornix: "vornix://",
} as const;

/** With more products than this in the catalogue, devices are paired by their kind, else by product. */
export const COUNT_TO_SHOW_DEVICES = 5;

/** Storage key that remembers that the hint about battery devices was seen. */
export const LOW_BATTERY_OVERLAY = "lowBatteryOverlay";

/** Nobody waits at a door for longer after he has rung. */
export const RING_DURATION = 90_000;

/** The oldest camera firmware that pans and tilts smoothly. */
export const SMOOTH_PTZ_VERSION = "3.0.0.131";

/** How long a light stays on, in seconds and in the words for it. */
export const TIME = {
  THIRTY_SECONDS: 30,
  THIRTY_SECONDS_STRING: "30 seconds",
  ONE_MINUTE: 60,
  ONE_MINUTE_STRING: "one minute",
  MINUTES: "minutes",
} as const;

/** Lengths that an LED strip can be cut to, in feet. */
export const stripLength = [
  "6.6",
  "6.9",
  "7.3",
  "7.6",
  "7.9",
  "8.2",
  "8.6",
  "8.9",
  "9.2",
  "9.5",
  "9.9",
  "10.2",
  "10.5",
  "10.9",
  "11.2",
  "11.5",
  "11.8",
  "12.2",
  "12.5",
  "12.8",
  "13.2",
  "13.5",
  "13.8",
  "14.1",
  "14.5",
  "14.8",
  "15.1",
  "15.4",
  "15.8",
  "16.1",
  "16.4",
  "16.8",
  "17.1",
  "17.4",
  "17.7",
  "18.1",
  "18.4",
  "18.7",
  "19",
  "19.4",
  "19.7",
  "20",
  "20.4",
  "20.7",
  "21",
  "21.3",
  "21.7",
  "22",
  "22.3",
  "22.6",
  "23",
  "23.3",
  "23.6",
  "24",
  "24.3",
  "24.6",
  "24.9",
  "25.3",
  "25.6",
  "25.9",
  "26.3",
  "26.6",
  "26.9",
  "27.2",
  "27.6",
  "27.9",
  "28.2",
  "28.5",
  "28.9",
  "29.2",
  "29.5",
  "29.9",
  "30.2",
  "30.5",
  "30.8",
  "31.2",
  "31.5",
  "31.8",
  "32.1",
  "32.5",
  "32.8",
] as const;

const { COLOR, BRIGHTNESS, POWER_STATE_ON, TEMPERATURE, SCENE } = SceneSettingId;
/** What the editors of scenes and rules set of a light. */
export const DeviceLightSettingId = {
  COLOR,
  BRIGHTNESS,
  POWER_STATE_ON,
  TEMPERATURE,
  SCENE,
  /** Which kind of light the user has chosen; a note of the editors that no device knows. */
  SELECTING_TYPE: "light.selectingType",
} as const;
export type DeviceLightSettingId = (typeof DeviceLightSettingId)[keyof typeof DeviceLightSettingId];
