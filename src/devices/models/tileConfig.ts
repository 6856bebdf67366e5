/*
 * Describes the dashboard tiles of devices. Each tile has the shared fields of `baseTileProps`
 * plus those listed for its type, and the type decides which set applies. A tile that lacks
 * something its type demands, or whose type has no entry, drops out of the list while its
 * neighbours stay. The names and shared fields also serve the tiles of groups, which are put
 * together elsewhere.
 */
import {
  flag,
  integer,
  oneOf,
  optionalPart,
  part,
  type Read,
  record,
  required,
  rows,
  text,
  variants,
  withDefault,
} from "@/core/cloudRecords";

/**
 * A name here doesn't make a tile acceptable: that takes an entry in a model as well. "camera",
 * for one, has none in `TileConfigModel`, so such a tile is dropped. The values are matched
 * against the cloud's data and must stay exactly as they are.
 */
export const TileType = {
  SCENE: "scene",
  LIVE_VIEW: "liveview",
  SIREN: "siren",
  GARAGE: "garage",
  SWITCH: "switch",
  PLUG: "plug",
  DO_NOT_DISTURB: "do_not_disturb",
  THERMOSTAT: "thermostat",
  LIGHT: "light",
  SETTINGS: "settings",
  CHIME: "chime",
  DOOR_WINDOW: "door_window",
  WATER_FLOOD: "water_flood",
  SENSOR: "sensor",
  AIR_PURIFIER: "air_purifier",
  LIGHT_STRIP: "light_strip",
  DIFFUSER: "diffuser",
  GARAGE_DOOR: "garage_door",
  PET_FEEDER: "pet_feeder",
  HUMIDIFIER: "humidifier",
  PET_FOUNTAIN: "pet_fountain",
  SCALE: "scale",
  POWER_STRIP: "power_strip",
  SMART_SCALE: "smart_scale",
  DEFAULT_CAMERA: "camera",
  BABY_MONITOR: "babymonitor_camera",
  PET_CAMERA: "pet_camera",
  FLOODLIGHT_CAMERA: "floodlight",
  DOORBELL_CAMERA: "doorbell",
  GATEWAY: "gateway",
  RECORDER: "recorder",
  LIGHT_GROUP: "light_group",
  SWITCH_GROUP: "switch_group",
  POWER_STRIP_GROUP: "power_strip_group",
  PLUG_GROUP: "plug_group",
  LIGHT_STRIP_GROUP: "light_strip_group",
} as const;
/**
 * Shares its name with the object above, so one import gives both the values and the union of
 * their strings.
 */
export type TileType = (typeof TileType)[keyof typeof TileType];

/** What every dashboard tile says about itself. */
export const baseTileProps = {
  rows: withDefault(integer, 1),
  columns: withDefault(integer, 1),
  icon_active: text,
  icon_inactive: text,
  background_color: text,
  background_color_active: text,
  /** A tile of the dashboard that a new household starts with. */
  dashboard_default: withDefault(flag, false),
  display_type: text,
  props: part(record({})),
  /** Name of a property that the device must have for the tile to be offered. */
  condition: text,
  icon_firmware_update: text,
  icon_offline: text,
  icon_timer: text,
  icon_timer_function: text,
};

/**
 * `features.dimmable` must be there: a light without it gets no tile, since there is no default to
 * tell whether it can be dimmed.
 */
const lightTileProps = {
  background_color_active_dark: text,
  features: record({ dimmable: required(flag) }),
  icon_music_mode: text,
  icon_active_function: text,
  background_color_function: text,
  icon_music_band: text,
  icon_scene_mode: text,
};

/**
 * Shared by the live view, floodlight and doorbell tiles, so a field added here appears on all
 * three.
 */
const cameraBackground = { background_image: text, background_color_privacy_mode: text };
const armedBackground = { background_color_armed: text };
/**
 * Bare, it is demanded, as for the floodlight; the recorder wraps it as optional. Where `features`
 * does come, `rules` must be in it.
 */
const rulesFeature = record({ rules: required(flag) });

/** The tiles of devices, with what each type says besides. */
export const TileConfigModel = rows(
  variants(baseTileProps, {
    [TileType.LIVE_VIEW]: {
      ...cameraBackground,
      icon_battery_empty: text,
      icon_battery_low: text,
      icon_battery_charging: text,
      icon_active_placeholder: text,
      icon_offline_placeholder: text,
      background_image_placeholder: text,
      icon_firmware_update_placeholder: text,
      icon_battery_low_placeholder: text,
      background_color_placeholder: text,
      background_image_privacy_mode: text,
    },
    [TileType.SIREN]: {},
    [TileType.GARAGE]: { props: record({ doorIndex: required(oneOf([1, 2])) }) },
    [TileType.SWITCH]: {
      background_color_active_dark: text,
      features: record({ dimmable: required(flag) }),
    },
    [TileType.PLUG]: {},
    [TileType.DO_NOT_DISTURB]: {},
    [TileType.THERMOSTAT]: {},
    [TileType.LIGHT]: lightTileProps,
    [TileType.LIGHT_STRIP]: lightTileProps,
    [TileType.SETTINGS]: {},
    [TileType.CHIME]: {},
    [TileType.DOOR_WINDOW]: armedBackground,
    [TileType.WATER_FLOOD]: armedBackground,
    [TileType.AIR_PURIFIER]: {},
    [TileType.DIFFUSER]: {},
    [TileType.GARAGE_DOOR]: { icon_function: text, icon_function_2: text, background_color_inactive: text },
    [TileType.PET_FEEDER]: { icon_foodbowl: text, icon_active_function: text },
    [TileType.HUMIDIFIER]: {
      icon_active_function: text,
      features: optionalPart(record({ targetHumiditySupport: required(flag) })),
    },
    [TileType.PET_FOUNTAIN]: {},
    [TileType.SCALE]: {},
    [TileType.POWER_STRIP]: {},
    [TileType.SMART_SCALE]: {},
    [TileType.FLOODLIGHT_CAMERA]: { ...cameraBackground, features: rulesFeature },
    [TileType.DOORBELL_CAMERA]: cameraBackground,
    [TileType.RECORDER]: { features: optionalPart(rulesFeature) },
  }),
);

/**
 * An empty object comes out as one column by one row, the same default size as a tile's own `rows`
 * and `columns`.
 */
export const TileSizeModel = record({
  colSpan: withDefault(integer, 1),
  rowSpan: withDefault(integer, 1),
});

/**
 * No field is demanded, and `type` is free text, so code that reads this must cope with unknown
 * types and missing colours.
 */
export const TileBackgroundConfigModel = record({
  type: text,
  defaultSrc: text,
  color: text,
  activeColor: text,
});

/**
 * One element of the parsed list; checking `type` comes before reading fields that only some types
 * have.
 */
export type DeviceTile = Read<typeof TileConfigModel>[number];
