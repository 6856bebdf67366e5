import type { IconName } from "@/content/icons";
import type { DeepTileIllustrations } from "@/core/enums";
import type { DeviceKind } from "./enums";
import { finderIn } from "./kinds";

interface KindOnPages {
  /** What lists show. */
  icon: IconName;
  /** Of kinds that are either on or off, open or closed. */
  on?: IconName;
  off?: IconName;
  /** On its control page; without one there is a lamp. */
  picture?: DeepTileIllustrations;
  /** What it recognises, and help in an emergency, are matters of its plan. */
  isPlanned?: true;
  /** It isn't called after the room in which it stands. */
  isRoomless?: true;
  /** What a scene can change about it stands under headings. */
  hasHeadedStates?: true;
}

const switched = (on: IconName, off: IconName) => ({ icon: off, on, off });

const DEVICE = { icon: "topNavDevicesOutline" } as const;
const CAMERA = { icon: "devicesStatusSmartcamStandardOff", picture: "camera" } as const;
const OUTLET = {
  ...switched("devicesStatusPowerPoweroutletOn", "devicesStatusPowerPoweroutletOff"),
  picture: "outlet",
} as const;
const LAMP = switched("devicesStatusLightsLightbulbOn", "devicesStatusLightsLightbulbOff");

/** What pages have to know of every kind, and the dashboard does without. */
export const kindsOnPages = {
  camera: { ...CAMERA, isPlanned: true, hasHeadedStates: true },
  outdoor_camera: { ...CAMERA, hasHeadedStates: true },
  window_camera: CAMERA,
  babymonitor_camera: CAMERA,
  pet_camera: { icon: "devicesStatusPetAppliancesPetCamOff", picture: "petCamera", isRoomless: true },
  doorbell: { icon: "devicesControlsChimeOff", picture: "doorbell", isPlanned: true },
  floodlight: { icon: "devicesStatusLightsFloodlightOff", picture: "floodlight", hasHeadedStates: true },
  recorder: { ...DEVICE, picture: "dvrWired" },
  chime: DEVICE,
  siren: DEVICE,

  light: LAMP,
  light_strip: {
    ...switched("devicesStatusLightsLedStripOn", "devicesStatusLightsLedStripOff"),
    picture: "ledStrip",
    hasHeadedStates: true,
  },
  bulb: { ...LAMP, hasHeadedStates: true },
  solar_light: LAMP,

  plug: { ...OUTLET, hasHeadedStates: true },
  outlet: OUTLET,
  power_strip: {
    ...switched("devicesStatusPowerPowerstripOn", "devicesStatusPowerPowerstripOff"),
    picture: "powerStrip",
  },
  switch: {
    ...switched("devicesStatusSwitchesOnOffOn", "devicesStatusSwitchesOnOffOff"),
    picture: "switchWithoutDimmer",
  },

  sensor: { icon: "devicesStatusSensorsMotionDetected" },
  door_window: switched("devicesStatusSensorsGenericOpen", "devicesStatusSensorsGenericClosed"),
  water_flood: { icon: "devicesStatusSensorsWaterArmed" },
  emergency_sensor: DEVICE,

  garage_door: {
    ...switched("devicesStatusGarageDoorOpenerOpen", "devicesStatusGarageDoorOpenerIdle"),
    picture: "garageDoorOpener",
    isRoomless: true,
  },
  thermostat: DEVICE,
  appliance: DEVICE,
  air_purifier: {
    ...switched("devicesStatusAppliancesPurifierOn", "devicesStatusAppliancesPurifierOff"),
    picture: "airPurifier",
    icon: "devicesTabBarAir",
    isRoomless: true,
  },
  humidifier: {
    ...switched("devicesStatusAppliancesHumidifierOn", "devicesStatusAppliancesHumidifierOff"),
    picture: "humidifier",
    isRoomless: true,
  },
  diffuser: {
    ...switched("devicesStatusAppliancesDiffuserOn", "devicesStatusAppliancesDiffuserOff"),
    picture: "diffuser",
    isRoomless: true,
  },
  pet: DEVICE,
  pet_feeder: { icon: "devicesStatusPetAppliancesPetFeederOff", picture: "petFeeder", isRoomless: true },
  pet_fountain: {
    ...switched("devicesStatusPetAppliancesPetFountainOn", "devicesStatusPetAppliancesPetFountainOff"),
    picture: "petFountain",
    isRoomless: true,
  },

  gateway: DEVICE,
  bluetooth_gateway: DEVICE,
  health: DEVICE,
  smart_health: DEVICE,
} as const satisfies Record<DeviceKind, KindOnPages>;

/** Kinds that are either on or off, open or closed. */
export type SwitchedKind = {
  [Kind in DeviceKind]: (typeof kindsOnPages)[Kind] extends { on: IconName } ? Kind : never;
}[DeviceKind];

export const findKindOnPages = finderIn<KindOnPages>(kindsOnPages);
