import { z } from "zod";
import {
  flag,
  number,
  numberOrFlag,
  numberOrText,
  optionalPart,
  part,
  rows,
  text,
  texts,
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

const resolution = z.enum(["HIGH", "MED", "LOW"]).optional();

export const VideoModel = z.object({
  resolution,
  nightVision: number,
  basicNightVision: text,
  flipStatus: number,
  ptzStop: number,
  ptzControl: text,
  watermarkOn: number,
  shimmerMode: number,
  nightMode: z.enum([NightMode.AUTO, NightMode.IR_MODE]).optional(),
});

export const DeviceInfoModel = z.object({ thumbnail: text, ledStripLength: text });

export const MotionModel = z.object({
  status: text,
  gridMap: rows(z.number()),
  motionTrackingOn: numberOrFlag,
  /** "off" switches motion detection off. */
  sensitivityLevel: numberOrText,
  personDetectionOn: number,
});

export const AudioModel = z.object({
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

export const WifiModel = z.object({ wifiNetworkName: text });

export const DevicePlanFeaturesModel = z.object({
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

export const DevicePlanConfigModel = z.object({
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

export const DeviceSubscriptionModel = z.object({
  planConfig: part(DevicePlanConfigModel),
  vornixSubscriptionId: text,
});

export const FirmwareModel = z.object({ version: text });

export const SirenModel = z.object({
  /** A label of `SirenDurations`. */
  autooff: text,
  duration: number,
  volume: number,
});

export const LightModel = z.object({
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
  mode: z.enum(LightWorkMode).optional(),
  scene: z.enum(SceneMode).optional(),
  /** The effect of a segmented strip. */
  sceneMode: number,
  warningSwitch: flag,
  warningTime: number,
  segments: texts,
  userColors: texts,
  segmentsMode: z.enum(SegmentModes).optional(),
});

export const PirSensorsModel = z.object({
  pirZoneDistance: z.enum(PirZoneDistance).optional(),
  pirZone: number,
  pirSensor1On: flag,
  pirSensor2On: flag,
  sensitivityLevel: number,
});

export const SDStorageModel = z.object({
  size: number,
  free: number,
  status: number,
  sdUsedStorage: text,
  sdRemainingStorage: text,
  sdTotalStorage: text,
  sdRecordMode: text,
  sdFormatting: number,
});

export const StorageModel = z.object({ SD: part(SDStorageModel) });

export const MeasureModel = z.object({ fanSpeed: number });

/** `time` is in seconds since 1970. */
export const SensorModel = z.object({ type: text, time: number });

export const SensorTaskSettingModel = z.object({ enabled: flag, location: text });

export const SensorTasksModel = z.object({ waterLeak: optionalPart(SensorTaskSettingModel) });

/** `time` is in seconds since 1970. */
export const WaterLeakDetectionModel = z.object({
  state: z.enum(WaterLeakState).optional(),
  time: number,
});

export const BridgeModel = z.object({ status: text, sensorIDs: texts });

export const BatteryModel = z.object({ batteryStatus: z.enum(BatteryStatus).optional() });

export const TimersModel = z.object({
  /** "timer", or "timer_" and the number of the outlet that it switches. */
  id: text,
  /** In seconds; 0 is a stopped timer. */
  duration: number,
  createdAt: text,
  /** In minutes. */
  timerDurationOriginal: number,
});

export const MistModel = z.object({
  /** Some diffusers write it with a capital. */
  mode: z.string().toLowerCase().pipe(z.enum(MistMode)).optional(),
  sprayOn: number,
});

export const GarageModel = z.object({ opener: text, state: text, timeToOpen: number });

export const AlertsModel = z.object({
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

export const TemperatureModel = z.object({
  mode: number,
  maxSwitch: flag,
  maxValue: number,
  minSwitch: flag,
  minValue: number,
  currentTemperature: number,
});

export const MusicModel = z.object({
  lullabySwitch: flag,
  lullabySelection: z.number().nullable().optional().catch(undefined),
});

/** An outlet of a plug or power strip. */
export const SwitchesModel = z.object({
  /** "1", "2", ... */
  id: z.string(),
  type: text,
  label: text,
  state: numberOrFlag,
});

export const HumidityModel = z.object({ targetHumidity: number, currentHumidity: number });

export const MealPlanModel = z.object({
  /** Weekdays as three letters. */
  days: texts,
  meal_time_offset_ms: number,
  foodQuantity: number,
  enabled: numberOrFlag,
});

export const PetFeederModel = z.object({
  mealPlan: rows(MealPlanModel),
  quickFeeding: number,
  foodQuantity: number,
  feedingState: z.enum(PetFeederState).optional(),
});

export const PetFountainModel = z.object({ mode: z.enum(PetFountainModes).optional() });

export const ChannelModel = z.object({ id: text, resolution, state: text });
export type RecorderChannel = z.infer<typeof ChannelModel>;

export const DVRModel = z.object({
  channelCount: number,
  channels: rows(ChannelModel),
});

const GarageDoorModel = z.looseObject({ name: text }).optional();

const CustomModel = z.object({
  garage: z.object({ door1: GarageDoorModel, door2: GarageDoorModel }).optional(),
});

const fields = z.object({
  video: optionalPart(VideoModel),
  deviceInfo: part(DeviceInfoModel),
  motion: optionalPart(MotionModel),
  audio: optionalPart(AudioModel),
  wifi: part(WifiModel),
  subscription: part(DeviceSubscriptionModel),
  firmware: part(FirmwareModel),
  privacyMode: flag,
  vornixDeviceId: z.string(),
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
  batteryStatus: z.enum(["LOW", "MEDIUM", "HIGH"]).optional(),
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

const undeclared: object = Object.fromEntries(Object.keys(fields.shape).map((name) => [name, undefined]));

/** Names every field, so that a value which the cloud no longer lists also goes from a record that is refreshed. */
export const DeviceModel = fields.transform((record) => ({ ...undeclared, ...record }));

export type DeviceRecord = z.infer<typeof DeviceModel>;
export type Outlet = z.infer<typeof SwitchesModel>;
export type DeviceTimer = z.infer<typeof TimersModel>;
export type MealPlan = z.infer<typeof MealPlanModel>;
