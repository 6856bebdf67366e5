import {
  flag,
  looseRecord,
  type Model,
  number,
  numberOrFlag,
  numberOrText,
  oneOf,
  optionalPart,
  part,
  type Read,
  record,
  required,
  rows,
  text,
  texts,
  type Written,
} from "@/core/cloudRecords";
import {
  BatteryStatus,
  LightWorkMode,
  MistMode,
  NightMode,
  PetFeederState,
  PetFountainModes,
  PirZoneDistance,
  SceneMode,
  SegmentModes,
  WaterLeakState,
} from "../enums";

/*
 * A device as the cloud lists it. The dotted path of a field is also the id of the setting that it holds:
 * "light.brightness" is read, written and announced under that name.
 */

const resolution = oneOf(["HIGH", "MED", "LOW"]);

export const VideoModel = record({
  resolution,
  nightVision: number,
  basicNightVision: text,
  flipStatus: number,
  ptzStop: number,
  ptzControl: text,
  watermarkOn: number,
  shimmerMode: number,
  nightMode: oneOf([NightMode.AUTO, NightMode.IR_MODE]),
});

export const DeviceInfoModel = record({ thumbnail: text, ledStripLength: text });

export const MotionModel = record({
  status: text,
  gridMap: rows(number),
  motionTrackingOn: numberOrFlag,
  /** "off" switches motion detection off. */
  sensitivityLevel: numberOrText,
  personDetectionOn: number,
});

export const AudioModel = record({
  /** "off" switches sound detection off. */
  sensitivityLevel: text,
  soundVolume: number,
  chimeMode: number,
  chimeVolume: number,
  chimeLength: number,
  chimeTune: number,
  chimePaired: number,
  chimeActive: flag,
});

export const WifiModel = record({ wifiNetworkName: text });

export const DevicePlanFeaturesModel = record({
  smartAlerts: flag,
  /** In days. */
  retention: number,
  facialRecognition: flag,
  sendHelp: flag,
  snoozeNotifications: flag,
  subscribable: flag,
  /** A span such as "30d". */
  activityViewable: text,
});

export const DevicePlanConfigModel = record({
  name: text,
  provider: text,
  id: text,
  brand: text,
  features: part(DevicePlanFeaturesModel),
  device_quantity: number,
  external_plan_code: text,
  visible: flag,
  default: flag,
  /** 0 on free plans. */
  billing_cycle: number,
  billing_order: number,
});

export const DeviceSubscriptionModel = record({
  planConfig: part(DevicePlanConfigModel),
  vornixSubscriptionId: text,
});

export const FirmwareModel = record({ version: text });

export const SirenModel = record({
  /** A label of `SirenDurations`. */
  autooff: text,
  duration: number,
  volume: number,
});

export const LightModel = record({
  /** Six hexadecimal digits, with "#", "0x" or nothing in front, or "0". */
  color: text,
  colorTemp: number,
  /** Of the UV lamp. */
  runtime: number,
  brightness: number,
  stateOn: numberOrFlag,
  powerStateOn: numberOrFlag,
  /** Seconds after the last motion, or "off". */
  autooff: numberOrText,
  mode: oneOf(LightWorkMode),
  scene: oneOf(SceneMode),
  /** The effect of a segmented strip. */
  sceneMode: number,
  warningSwitch: flag,
  warningTime: number,
  segments: texts,
  userColors: texts,
  segmentsMode: oneOf(SegmentModes),
});

export const PirSensorsModel = record({
  pirZoneDistance: oneOf(PirZoneDistance),
  pirZone: number,
  pirSensor1On: flag,
  pirSensor2On: flag,
  sensitivityLevel: number,
});

export const SDStorageModel = record({
  size: number,
  free: number,
  status: number,
  sdUsedStorage: text,
  sdRemainingStorage: text,
  sdTotalStorage: text,
  sdRecordMode: text,
  sdFormatting: number,
});

export const StorageModel = record({ SD: part(SDStorageModel) });

export const MeasureModel = record({ fanSpeed: number });

/** `time` is in seconds since 1970. */
export const SensorModel = record({ type: text, time: number });

export const SensorTaskSettingModel = record({ enabled: flag, location: text });

export const SensorTasksModel = record({ waterLeak: optionalPart(SensorTaskSettingModel) });

/** `time` is in seconds since 1970. */
export const WaterLeakDetectionModel = record({
  state: oneOf(WaterLeakState),
  time: number,
});

export const BridgeModel = record({ status: text, sensorIDs: texts });

export const BatteryModel = record({ batteryStatus: oneOf(BatteryStatus) });

export const TimersModel = record({
  /** "timer", or "timer_" and the number of the outlet that it switches. */
  id: text,
  /** In seconds; 0 is a stopped timer. */
  duration: number,
  createdAt: text,
  /** In minutes. */
  timerDurationOriginal: number,
});

const spelledMode = oneOf(MistMode);
/** Some diffusers write it with a capital. */
const mistMode: typeof spelledMode = {
  parse: (value) => spelledMode.parse(typeof value === "string" ? value.toLowerCase() : value),
};

export const MistModel = record({
  mode: mistMode,
  sprayOn: number,
});

export const GarageModel = record({ opener: text, state: text, timeToOpen: number });

export const AlertsModel = record({
  daysUntilCleanAlert: number,
  filterReset: number,
  cleanReset: number,
  daysUntilFilterSetting: number,
  foodLow: number,
  foodJam: number,
  foodEmpty: number,
  desiccantLow: number,
  waterLow: number,
});

export const TemperatureModel = record({
  mode: number,
  maxSwitch: flag,
  maxValue: number,
  minSwitch: flag,
  minValue: number,
  currentTemperature: number,
});

export const MusicModel = record({
  lullabySwitch: flag,
  lullabySelection: number,
});

/** An outlet of a plug or power strip. */
export const SwitchesModel = record({
  /** "1", "2", ... */
  id: required(text),
  type: text,
  label: text,
  state: numberOrFlag,
});

export const HumidityModel = record({ targetHumidity: number, currentHumidity: number });

export const MealPlanModel = record({
  /** Weekdays as three letters. */
  days: texts,
  meal_time_offset_ms: number,
  foodQuantity: number,
  enabled: numberOrFlag,
});

export const PetFeederModel = record({
  mealPlan: rows(MealPlanModel),
  quickFeeding: number,
  foodQuantity: number,
  feedingState: oneOf(PetFeederState),
});

export const PetFountainModel = record({ mode: oneOf(PetFountainModes) });

export const ChannelModel = record({ id: text, resolution, state: text });
export type RecorderChannel = Read<typeof ChannelModel>;

export const DVRModel = record({
  channelCount: number,
  channels: rows(ChannelModel),
});

const GarageDoorModel = optionalPart(looseRecord({ name: text }));

const CustomModel = record({
  garage: optionalPart(record({ door1: GarageDoorModel, door2: GarageDoorModel })),
});

const known = record({
  video: optionalPart(VideoModel),
  deviceInfo: part(DeviceInfoModel),
  motion: optionalPart(MotionModel),
  audio: optionalPart(AudioModel),
  wifi: part(WifiModel),
  subscription: part(DeviceSubscriptionModel),
  firmware: part(FirmwareModel),
  privacyMode: flag,
  vornixDeviceId: required(text),
  /** The id that the device itself reports. */
  deviceId: text,
  /** Groups list their members by it. */
  vornixDevice_ObjectId: text,
  device_type: text,
  model: text,
  name: text,
  provider: text,
  status: text,
  created: text,
  lastPairedAt: text,
  debug: flag,
  doNotDisturbState: flag,
  siren: part(SirenModel),
  light: part(LightModel),
  language: text,
  pirSensors: part(PirSensorsModel),
  storage: optionalPart(StorageModel),
  timeZone: text,
  subscribable: flag,
  measure: part(MeasureModel),
  powerStateOn: numberOrFlag,
  sensor: part(SensorModel),
  waterLeak: optionalPart(WaterLeakDetectionModel),
  bridge: part(BridgeModel),
  battery: part(BatteryModel),
  batteryStatus: oneOf(["LOW", "MEDIUM", "HIGH"]),
  timers: rows(TimersModel),
  mist: part(MistModel),
  ipAddress: text,
  product_name: text,
  garage: part(GarageModel),
  temperature: part(TemperatureModel),
  music: part(MusicModel),
  indicatorLight: number,
  lowPowerThreshold: number,
  /** Mains, battery, USB or solar panel: see the constants beside `Device`. */
  powerSource: number,
  /** In percent. */
  batteryLevel: number,
  switches: rows(SwitchesModel),
  alerts: part(AlertsModel),
  humidity: part(HumidityModel),
  petFeeder: part(PetFeederModel),
  petFountain: optionalPart(PetFountainModel),
  lastUsedBridge: text,
  sensorTasks: optionalPart(SensorTasksModel),
  dvr: optionalPart(DVRModel),
  channelCount: number,
  /** Whether a battery device is awake; the app's own note. */
  deviceActive: flag,
  /** The names that the household gave to its garage doors. */
  custom: optionalPart(CustomModel),
});

const undeclared: object = Object.fromEntries(Object.keys(known.fields).map((name) => [name, undefined]));

/** Names every field, so that a value which the cloud no longer lists also goes from a record that is refreshed. */
export const DeviceModel: Model<Read<typeof known>, Written<typeof known>> = {
  parse: (value) => ({ ...undeclared, ...known.parse(value) }),
};

export type DeviceRecord = Read<typeof DeviceModel>;
export type Outlet = Read<typeof SwitchesModel>;
export type DeviceTimer = Read<typeof TimersModel>;
export type MealPlan = Read<typeof MealPlanModel>;
