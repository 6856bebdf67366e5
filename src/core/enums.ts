type ValueOf<T> = T[keyof T];

/** The kind of a control page: a device of one kind, or a group. */
export const DeepTileTypes = {
  LIGHT: "light",
  BULB: "bulb",
  SWITCH: "switch",
  PLUG: "plug",
  POWER_STRIP: "power_strip",
  LIGHT_STRIP: "light_strip",
  DEFAULT_CAMERA: "camera",
  BABY_MONITOR: "babymonitor_camera",
  MUSIC: "music",
  PET_CAMERA: "pet_camera",
  FLOODLIGHT_CAMERA: "floodlight",
  DOORBELL_CAMERA: "doorbell",
  PET_FEEDER: "pet_feeder",
  PET_FOUNTAIN: "pet_fountain",
  WATER_FLOOD: "water_flood",
  GATEWAY: "gateway",
  SENSOR: "sensor",
  RECORDER: "recorder",
  LIGHT_GROUP: "light_group",
  SWITCH_GROUP: "switch_group",
  PLUG_GROUP: "plug_group",
  LIGHT_STRIP_GROUP: "light_strip_group",
} as const;
export type DeepTileTypes = ValueOf<typeof DeepTileTypes>;

/** The picture of a device on its control page. */
export const DeepTileIllustrations = {
  OUTLET: "outlet",
  LIGHT: "lighting",
  LED_STRIP: "ledStrip",
  DIMMER_SWITCH: "switchWithDimmer",
  SWITCH: "switchWithoutDimmer",
  CAMERA: "camera",
  HUMIDIFIER: "humidifier",
  AIR_PURIFIER: "airPurifier",
  DOORBELL: "doorbell",
  PET_CAMERA: "petCamera",
  PET_FEEDER: "petFeeder",
  PET_FOUNTAIN: "petFountain",
  FLOODLIGHT: "floodlight",
  GARAGE_DOOR: "garageDoorOpener",
  POWER_STRIP: "powerStrip",
  DIFFUSER: "diffuser",
  RECORDER: "dvrWired",
} as const;
export type DeepTileIllustrations = ValueOf<typeof DeepTileIllustrations>;

/** How the pages of a rule or an automation open. */
export enum RuleAutomationDetailMode {
  CREATE = 0,
  EDIT = 1,
  VIEW = 2,
}

/** The kinds of trigger that the automation editor lists. */
export const CategoryType = {
  DETECTIONS: "detections",
  DEVICE_STATE_CHANGE: "deviceStateChange",
} as const;
export type CategoryType = ValueOf<typeof CategoryType>;

export const RuleCreationOption = {
  AUTOMATION: "automation",
  SCENE: "scene",
} as const;
export type RuleCreationOption = ValueOf<typeof RuleCreationOption>;

/** The half of an automation that a picker edits. */
export const RuleFlowType = {
  ACTIONS: "actions",
  TRIGGER: "trigger",
} as const;
export type RuleFlowType = ValueOf<typeof RuleFlowType>;

export const RuleCreationType = {
  QUICK: "quick",
  DEFAULT: "default",
} as const;
export type RuleCreationType = ValueOf<typeof RuleCreationType>;

/** The device settings that a scene may set. Plugs and switches keep their power in one, lights in another. */
export const SceneSettingId = {
  PRIVACY_MODE: "privacyMode",
  SIREN: "siren.turnOn",
  POWER_ON: "powerStateOn",
  POWER_STATE_ON: "light.stateOn",
  COLOR: "light.color",
  TEMPERATURE: "light.colorTemp",
  BRIGHTNESS: "light.brightness",
  SCENE: "light.scene",
} as const;
export type SceneSettingId = ValueOf<typeof SceneSettingId>;

/** What a light control shows until its light tells more: kelvin and percent. */
export enum LightColorTemperatureDefaultValue {
  COLOR = "#FFEEB8",
  MIN_TEMPERATURE = 2700,
  MAX_TEMPERATURE = 6500,
  DEGREES = MIN_TEMPERATURE,
  BRIGHTNESS = 25,
}

/** Which controls the live view of a camera offers. */
export const CoreControlCameraVariants = {
  DEFAULT: "default",
  BABY_MONITOR: "baby_monitor",
  PET_CAMERA: "pet_camera",
  FLOOD_LIGHT: "flood_light",
  DOORBELL: "doorbell",
} as const;
export type CoreControlCameraVariants = ValueOf<typeof CoreControlCameraVariants>;

/** Brands whose editions of the app differ in more than their configuration. */
export const HALVO = "halvo";
export const BRIMVALE = "brimvale";
export const VORNIX = "vornix";
