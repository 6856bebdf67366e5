/**
 * Holds the fixed vocabularies of the device code: statuses, kinds, commands, modes and the names
 * of model flags. Text values are constant objects, each paired with a type of the same name that
 * this helper derives from the values, so one name serves both as value and as type, and a new
 * entry widens the type by itself. Numeric values are real enums, which also lead from the number
 * back to the name.
 */
type ValueOf<T> = T[keyof T];

/** A device without a status counts as online. */
export const DeviceStatus = {
  ONLINE: "ATTACHED",
  OFFLINE: "OFFLINE",
  UPDATING: "UPGRADING",
  MIGRATING: "MIGRATING",
} as const;
/**
 * Made of the values, not the keys: "ATTACHED" fits this type, "ONLINE" doesn't.
 */
export type DeviceStatus = ValueOf<typeof DeviceStatus>;

/** Some values have two names; filters by type must accept either. */
export const DeviceType = {
  APPLIANCE: "appliance",
  BULB: "bulb",
  FLOODLIGHT: "floodlight",
  GARAGE_CONTROLLER: "garage_door",
  GATEWAY: "gateway",
  HEALTH: "health",
  LIGHT: "light",
  LIGHT_STRIP: "light_strip",
  OUTLET: "outlet",
  PET: "pet",
  PET_CAMERA: "pet_camera",
  PET_FEEDER: "pet_feeder",
  PET_FOUNTAIN: "pet_fountain",
  PLUG: "plug",
  SENSOR: "sensor",
  CONTACT_SENSOR: "door_window",
  FLOOD_SENSOR: "water_flood",
  DIFFUSER: "diffuser",
  SWITCH: "switch",
  AIR_PURIFIER: "air_purifier",
  DOOR_WINDOW: "door_window",
  WATER_FLOOD: "water_flood",
  GARAGE_DOOR: "garage_door",
  MEAL_PLAN: "pet_feeder",
  HUMIDIFIER: "humidifier",
  POWER_STRIP: "power_strip",
  OUTDOOR_CAMERA: "outdoor_camera",
  EMERGENCY_SENSOR: "emergency_sensor",
  SMART_HEALTH: "smart_health",
  BLUETOOTH_GATEWAY: "bluetooth_gateway",
  THERMOSTAT: "thermostat",
  SOLAR_LIGHT: "solar_light",
  CAMERA: "camera",
  DOORBELL: "doorbell",
  WINDOW_CAMERA: "window_camera",
} as const;
/**
 * Four values stand under two names each, such as "door_window" under CONTACT_SENSOR and
 * DOOR_WINDOW. The union holds them once, but Object.values of the table yields them twice, so a
 * list built from it needs its duplicates removed.
 */
export type DeviceType = ValueOf<typeof DeviceType>;
/** Every kind of device, also those that nothing has to mention by name. */
export type DeviceKind = DeviceType | "babymonitor_camera" | "chime" | "recorder" | "siren";

/** Who runs the device's cloud. */
export const DeviceProvider = {
  KALTREX: "kaltrex",
  VORNIX: "vornix",
} as const;
export type DeviceProvider = ValueOf<typeof DeviceProvider>;

/**
 * Key and value agree except for Reboot, whose value is "Restart"; send or compare the value,
 * never the key.
 */
export const DeviceCommands = {
  Awake: "Awake",
  SnapShot: "SnapShot",
  RecordVideo: "RecordVideo",
  PlaySound: "PlaySound",
  PlaySiren: "PlaySiren",
  StopSiren: "StopSiren",
  StopRecordVideo: "StopRecordVideo",
  Reboot: "Restart",
  Reset: "Reset",
  Motion: "Motion",
  DoorBell: "DoorBell",
  Offline: "Offline",
  Online: "Online",
  FirmwareUpdate: "FirmwareUpdate",
  UploadSDCardFile: "UploadSDCardFile",
  GarageDoor1: "GarageDoor1",
  GarageDoor2: "GarageDoor2",
} as const;
export type DeviceCommands = ValueOf<typeof DeviceCommands>;

/** Auto-off labels to milliseconds, and back. */
export enum SirenDurations {
  "5 secs" = 5000,
  "10 secs" = 10000,
  "15 secs" = 15000,
  "30 secs" = 30000,
  "1 min" = 60000,
  "2 mins" = 120000,
  "5 mins" = 300000,
}

/** The numbered scenes are the ones the user made. */
export const LightWorkMode = {
  MUSIC: "music",
  SCENE: "scene",
  SCENE_1: "scene_1",
  SCENE_2: "scene_2",
  SCENE_3: "scene_3",
  SCENE_4: "scene_4",
  COLOUR: "colour",
  WHITE: "white",
} as const;
/**
 * SCENE and the numbered scenes are separate values, so a test for "scene" alone misses "scene_1"
 * to "scene_4".
 */
export type LightWorkMode = ValueOf<typeof LightWorkMode>;

export const SceneMode = {
  NIGHT: "night",
  RAINBOW: "rainbow",
  READING: "reading",
  COCKTAIL: "cocktail",
  LEISURE: "leisure",
  SOFT: "soft",
  BLINKING: "blinking",
  RAVE: "rave",
  NATURE: "nature",
  NONE: "none",
  CUSTOM: "custom",
} as const;
export type SceneMode = ValueOf<typeof SceneMode>;

export const SegmentModes = {
  DISTRIBUTED: "distributed",
  STRIPES: "stripes",
  CYCLE: "cycle",
  CUSTOM: "custom",
} as const;
/**
 * "custom" is a value of SceneMode too. The types compare by text, so the compiler accepts the one
 * CUSTOM where the other is meant.
 */
export type SegmentModes = ValueOf<typeof SegmentModes>;

/** Names as the cloud writes them; the ring controls have capitalised ones of their own. */
export const Effects = {
  SOLID: "solid",
  GRADIENT: "gradient",
  FADING: "fading",
  JUMPING: "jumping",
  BREATHING: "breathing",
  FLASHING: "flashing",
  FLOWING: "flowing",
  ROLLING: "rolling",
} as const;
export type Effects = ValueOf<typeof Effects>;

/** Flags of a device model's `features`, like the three tables after it. */
export const DeviceTabFeatures = {
  RULES: "rulesSupport",
  TIMER: "timerSupport",
  TIMERS: "timersSupport",
  STATS: "statsSupport",
  HISTORY: "historySupport",
  NIGHTLIGHT: "nightLightSupport",
  LIGHT: "lightSupport",
  SIREN: "sirenSupport",
  SPOTLIGHT: "spotlightSupport",
} as const;
export type DeviceTabFeatures = ValueOf<typeof DeviceTabFeatures>;

/**
 * Both flags are worded as a refusal, unlike those of the neighbouring tables, so mind the
 * direction when testing them.
 */
export const DeviceSettingsFeatures = {
  DISABLE_REPAIR: "disableRepairSupport",
  DISABLE_SIREN_DURATION: "disableSirenDurationSupport",
} as const;
export type DeviceSettingsFeatures = ValueOf<typeof DeviceSettingsFeatures>;

export const LightFeatures = {
  DIMMABLE: "dimmableSupport",
  COLOR: "colorSupport",
  MUSIC_SYNC: "musicSupport",
  SCENES: "scenesSupport",
  CUSTOM_SCENES: "customScenesSupport",
  SWITCH: "switchSupport",
  BRIGHTNESS: "brightnessSupport",
  COLOR_TEMP: "colorTempSupport",
  COLOR_MODE: "colorModeSupport",
  SEGMENTED: "segmentsSupport",
} as const;
export type LightFeatures = ValueOf<typeof LightFeatures>;

export const CameraFeatures = {
  PTZ_CONTROLLER: "ptzSupport",
  AUTO_TRACKING: "ptzTrackingSupport",
  BATTERY: "batterySupport",
} as const;
export type CameraFeatures = ValueOf<typeof CameraFeatures>;

/**
 * STOP and HOME are no directions; code that turns a value into a movement along an axis has to
 * treat them apart.
 */
export const PTZDirection = {
  UP: "up",
  RIGHT: "right",
  DOWN: "down",
  LEFT: "left",
  STOP: "stop",
  HOME: "home",
} as const;
export type PTZDirection = ValueOf<typeof PTZDirection>;

export const NightMode = {
  AUTO: "auto",
  IR_MODE: "ir_mode",
  COLOR_MODE: "color_mode",
} as const;
export type NightMode = ValueOf<typeof NightMode>;

/** How far a passive-infrared sensor looks. */
export const PirZoneDistance = {
  OFF: "OFF",
  LOW: "LOW",
  MEDIUM_LOW: "MEDL",
  HIGH: "HIGH",
  MEDIUM_HIGH: "MEDH",
  MED: "MED",
} as const;
/**
 * The entries don't stand in order of distance: HIGH comes before MEDIUM_HIGH, and MED is last. A
 * scale or slider needs an order of its own rather than that of the keys.
 */
export type PirZoneDistance = ValueOf<typeof PirZoneDistance>;

export const CameraDetectedEvents = {
  ANIMAL: "Animal",
  CAR: "Car",
  PERSON: "Person",
  PACKAGE: "Package",
  MOTION: "Motion",
  FACE: "Face",
  RULE_APPLIED: "RuleApplied",
  NUMBERED_EVENTS: "NumberedEvents",
  ATTENTION: "Attention",
} as const;
export type CameraDetectedEvents = ValueOf<typeof CameraDetectedEvents>;

/**
 * CHARGING shares the field with the levels, so a value of this type tells either the level or
 * that it is charging, not both.
 */
export const BatteryStatus = {
  FULL: "FULL",
  HALF: "HALF",
  LOW: "LOW",
  EMPTY: "EMPTY",
  CHARGING: "CHARGING",
} as const;
export type BatteryStatus = ValueOf<typeof BatteryStatus>;

/**
 * Both values are non-empty strings and therefore truthy; compare with LEAK instead of testing the
 * value itself.
 */
export const WaterLeakState = {
  LEAK: "leak",
  NO_LEAK: "no_leak",
} as const;
export type WaterLeakState = ValueOf<typeof WaterLeakState>;

/**
 * These values are capitalised, while those of the fountain modes below are not, and comparisons
 * heed the case.
 */
export const PetFeederState = {
  DONE: "Done",
  FEEDING: "Feeding",
  STANDBY: "Standby",
} as const;
export type PetFeederState = ValueOf<typeof PetFeederState>;

export const PetFountainModes = {
  NORMAL: "normal",
  SMART: "smart",
} as const;
export type PetFountainModes = ValueOf<typeof PetFountainModes>;

export const MistMode = {
  CONTINUOUS: "continuous",
  INTERMITTENT: "intermittent",
  INTERVAL: "interval",
  HIGH: "high",
  LOW: "low",
  LARGE: "large",
  MIDDLE: "middle",
  SMALL: "small",
} as const;
export type MistMode = ValueOf<typeof MistMode>;

/**
 * The first tune is 0, so a check for a chosen one has to compare with undefined, not test for
 * truth. Object.values gives names as well as numbers here, eight entries for four tunes.
 */
export enum Lullabies {
  BRAHMS = 0,
  HUSH_LITTLE_BABY = 1,
  ROCK_A_BYE_BABY = 2,
  TWINKLE_TWINKLE = 3,
}

/**
 * ALL equals neither of the other two, so a filter for one place has to accept ALL besides its own
 * value.
 */
export const DisplayType = {
  DEEP: "deep",
  SETTINGS: "settings",
  ALL: "all",
} as const;
export type DisplayType = ValueOf<typeof DisplayType>;

/**
 * Counts from 1, so 0 is no member and looking it up gives undefined.
 */
export enum DeviceSdkDataFieldType {
  SEND_AND_REPORT = 1,
  REPORT_ONLY = 2,
  SEND_ONLY = 3,
}

/**
 * NO_UPDATE_AVAILABLE is 0 and thus falsy, but UPDATING is truthy as well as UPDATE_AVAILABLE;
 * compare with the member that is meant.
 */
export enum DeviceFWUpgradeStatus {
  NO_UPDATE_AVAILABLE = 0,
  UPDATE_AVAILABLE = 1,
  UPDATING = 2,
}

/**
 * Sunday comes first, as in JavaScript's Date.getDay(), so position 0 of Object.values is "Sun"
 * and position 6 is "Sat".
 */
export const DaysOfWeek = {
  SUN: "Sun",
  MON: "Mon",
  TUE: "Tue",
  WED: "Wed",
  THU: "Thu",
  FRI: "Fri",
  SAT: "Sat",
} as const;
export type DaysOfWeek = ValueOf<typeof DaysOfWeek>;

/**
 * "off" is truthy like any non-empty string, so a state has to be compared, not tested.
 */
export const TimerStates = {
  ON: "on",
  OFF: "off",
  PAUSED: "paused",
} as const;
export type TimerStates = ValueOf<typeof TimerStates>;

/**
 * SUCCESS is exactly 200; other successful answers, such as 201 or 204, don't equal it.
 */
export enum StatusCode {
  SUCCESS = 200,
  CONFLICT = 409,
}

export const ListType = {
  DEVICE: "device",
  GROUP: "group",
} as const;
export type ListType = ValueOf<typeof ListType>;
