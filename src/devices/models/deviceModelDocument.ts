import {
  flag,
  integer,
  lenient,
  type Model,
  number,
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
  wholeList,
  withDefault,
} from "@/core/cloudRecords";
import { ActionModel } from "./actionConfig";
import { WidgetModel } from "./controlConfig";
import { SettingEntryModel } from "./settingsSchema";
import { TileConfigModel } from "./tileConfig";

export { LiveViewControlsConfigModel } from "./controlConfig";

export const FeaturesModel = record({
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

export const RulesGroupedActionModel = record({
  commands: texts,
  defaultCommand: text,
  group: text,
  order: integer,
  /** The group is offered in rules that run at a time of day. */
  schedulable: flag,
});

const ruleSetting = optionalPart(record({ key: required(text), type: required(text) }));

/** Settings that a rule's light action can carry, with the names that it uses for them. */
export const DeviceRulesMetadataSettingsModel = record({
  "light.color": ruleSetting,
  "light.colorTemp": ruleSetting,
  "light.brightness": ruleSetting,
  "light.scene": ruleSetting,
});

export const RulesMetadataModel = record({
  triggers: texts,
  grouped_actions: rows(RulesGroupedActionModel),
  rules_settings: optionalPart(DeviceRulesMetadataSettingsModel),
});

const { defaultValue, ...otherFields } = SettingEntryModel.fields;

/** What a scene can do with a device: a row of settings, with its default under another name. */
export const ScenesMetadataModel = record({
  ...otherFields,
  type: text,
  category: text,
  title: text,
  default: defaultValue,
});

/** Some documents only name the settings. */
const SceneSettingsModel: Model<
  string[] | Read<typeof ScenesMetadataModel>[],
  string[] | Written<typeof ScenesMetadataModel>[]
> = {
  parse: (value) => lenient(wholeList(text)).parse(value) ?? rows(ScenesMetadataModel).parse(value),
};

const PairingMethod = oneOf(["AP", "QR_SCAN", "BT", "EZ_CONNECT"]);

export const PairingMetadataModel = record({
  /** How the names of the product's own hotspots begin. */
  ssid_prefixes: texts,
  shift_cipher: integer,
  host: text,
  includeIntroScreensOnPairingSuccess: flag,
  port: integer,
  methods: withDefault(wholeList(PairingMethod), []),
  default_method: PairingMethod,
});

export const DefaultSettingsModel = record({
  imageMotionEnable: flag,
  soundDetectEnable: flag,
  sdcardwrite: flag,
});

export const SdkDataFieldsModel = record({
  dp_id: required(text),
  /** A `DeviceSdkDataFieldType`. */
  type: required(integer),
  vornix_device_field: required(text),
});

export const PresetSceneModel = record({
  type: required(text),
  title: required(text),
  movement: required(text),
  value: required(text),
  colors: texts,
});

/** An effect of a segmented strip; one of type "block" is offered by its secondary key. */
export const PresetMotionsModel = record({
  name: required(text),
  type: required(text),
  key: required(number),
  secondary_key: required(number),
});

export const DisplayConfigModel = record({
  presetScenes: rows(PresetSceneModel),
  presetMotions: rows(PresetMotionsModel),
});

export const DeviceLogModel = record({
  code: text,
  value: text,
  event_time: number,
  event_from: text,
  event_id: number,
  status: text,
});

/** What the cloud tells about a product: its features, its tiles, how it pairs and what drives it. */
export const DeviceModelModel = record({
  rules_metadata: part(RulesMetadataModel),
  scenes_metadata: SceneSettingsModel,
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

export type DeviceModelDocument = Read<typeof DeviceModelModel>;
export type FeatureFlag = keyof Read<typeof FeaturesModel>;
export type PresetScene = Read<typeof PresetSceneModel>;
export type PresetMotion = Read<typeof PresetMotionsModel>;
export type PairingMethod = NonNullable<Read<typeof PairingMethod>>;
