import { z } from "zod";
import { flag, integer, number, optionalPart, part, rows, text, texts } from "@/core/cloudRecords";
import { ActionModel } from "./actionConfig";
import { WidgetModel } from "./controlConfig";
import { SettingEntryModel } from "./settingsSchema";
import { TileConfigModel } from "./tileConfig";

export { LiveViewControlsConfigModel } from "./controlConfig";

export const FeaturesModel = z.object({
  sdCardSupport: flag,
  privacyModeSupport: flag,
  motionDetectionSupport: flag,
  videoSupport: flag,
  audioSupport: flag,
  recordingSupport: flag,
  indicatorLightSupport: flag,
  chimeSupport: flag,
  batterySupport: flag,
  filterResetSupport: flag,
  cleanResetSupport: flag,
  filterReminderSupport: flag,
  cleanReminderSupport: flag,
  uvRuntimeSupport: flag,
  temperatureSupport: flag,
  musicSupport: flag,
  lightSensorSupport: flag,
  sirenSupport: flag,
  pirSensorSupport: flag,
  stripLengthSupport: flag,
  resetFilterSupport: flag,
  plugSupport: flag,
  disableRepairSupport: flag,
  disableSirenDurationSupport: flag,
  rulesSupport: flag,
  timerSupport: flag,
  timersSupport: flag,
  statsSupport: flag,
  historySupport: flag,
  nightLightSupport: flag,
  dimmableSupport: flag,
  colorSupport: flag,
  scenesSupport: flag,
  customScenesSupport: flag,
  switchSupport: flag,
  brightnessSupport: flag,
  colorTempSupport: flag,
  colorModeSupport: flag,
  lightSupport: flag,
  ptzSupport: flag,
  spotlightSupport: flag,
  segmentsSupport: flag,
  ptzTrackingSupport: flag,
  onboardingSupport: flag,
  lowPowerOverlay: flag,
});

export const RulesGroupedActionModel = z.object({
  commands: texts,
  defaultCommand: text,
  group: text,
  order: integer,
  /** The group is offered in rules that run at a time of day. */
  schedulable: flag,
});

const ruleSetting = optionalPart(z.object({ key: z.string(), type: z.string() }));

/** Settings that a rule's light action can carry, with the names that it uses for them. */
export const DeviceRulesMetadataSettingsModel = z.object({
  "light.color": ruleSetting,
  "light.colorTemp": ruleSetting,
  "light.brightness": ruleSetting,
  "light.scene": ruleSetting,
});

export const RulesMetadataModel = z.object({
  triggers: texts,
  grouped_actions: rows(RulesGroupedActionModel),
  rules_settings: optionalPart(DeviceRulesMetadataSettingsModel),
});

/** What a scene can do with a device: a row of settings, with its default under another name. */
export const ScenesMetadataModel = SettingEntryModel.omit({ defaultValue: true }).extend({
  type: text,
  category: text,
  title: text,
  default: SettingEntryModel.shape.defaultValue,
});

const PairingMethod = z.enum(["AP", "QR_SCAN", "BT", "EZ_CONNECT"]);

export const PairingMetadataModel = z.object({
  /** How the names of the product's own hotspots begin. */
  ssid_prefixes: texts,
  shift_cipher: integer,
  host: text,
  includeIntroScreensOnPairingSuccess: flag,
  port: integer,
  methods: z.array(PairingMethod).default(() => []),
  default_method: PairingMethod.optional(),
});

export const DefaultSettingsModel = z.object({
  imageMotionEnable: flag,
  soundDetectEnable: flag,
  sdcardwrite: flag,
});

export const SdkDataFieldsModel = z.object({
  dp_id: z.string(),
  /** A `DeviceSdkDataFieldType`. */
  type: z.int(),
  vornix_device_field: z.string(),
});

export const PresetSceneModel = z.object({
  type: z.string(),
  title: z.string(),
  movement: z.string(),
  value: z.string(),
  colors: texts,
});

/** An effect of a segmented strip; one of type "block" is offered by its secondary key. */
export const PresetMotionsModel = z.object({
  name: z.string(),
  type: z.string(),
  key: z.number(),
  secondary_key: z.number(),
});

export const DisplayConfigModel = z.object({
  presetScenes: rows(PresetSceneModel),
  presetMotions: rows(PresetMotionsModel),
});

export const DeviceLogModel = z.object({
  code: text,
  value: text,
  event_time: number,
  event_from: text,
  event_id: number,
  status: text,
});

/** What the cloud tells about a product: its features, its tiles, how it pairs and what drives it. */
export const DeviceModelModel = z.object({
  rules_metadata: part(RulesMetadataModel),
  scenes_metadata: z.union([z.array(z.string()), rows(ScenesMetadataModel)]),
  product_name: text,
  /** How the names begin under which the product shows up in a Bluetooth search. */
  prefix: texts,
  provider_name: text,
  brand: text,
  type: text,
  pairing_metadata: part(PairingMetadataModel),
  defaultSettings: part(DefaultSettingsModel),
  lastModified: text,
  defaultName: text,
  icon: text,
  manufacturer: text,
  /** The model codes that the document covers. */
  model: texts,
  features: part(FeaturesModel),
  tile_config: TileConfigModel,
  widget_config: WidgetModel,
  action_config: ActionModel,
  sdk_data_fields: rows(SdkDataFieldsModel),
  is_groupable: flag,
  subscribable: flag,
  display_config: part(DisplayConfigModel),
});

export type DeviceModelDocument = z.infer<typeof DeviceModelModel>;
export type FeatureFlag = keyof z.infer<typeof FeaturesModel>;
export type PresetScene = z.infer<typeof PresetSceneModel>;
export type PresetMotion = z.infer<typeof PresetMotionsModel>;
export type PairingMethod = z.infer<typeof PairingMethod>;
