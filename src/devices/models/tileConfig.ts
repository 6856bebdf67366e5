import { z } from "zod";
import { part, rows, text } from "@/core/cloudRecords";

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
export type TileType = (typeof TileType)[keyof typeof TileType];

/** What every dashboard tile says about itself. */
export const baseTileProps = {
  type: z.string(),
  rows: z.int().default(1).catch(1),
  columns: z.int().default(1).catch(1),
  icon_active: text,
  icon_inactive: text,
  background_color: text,
  background_color_active: text,
  /** A tile of the dashboard that a new household starts with. */
  dashboard_default: z.boolean().default(false).catch(false),
  display_type: text,
  props: part(z.object({})),
  /** Name of a property that the device must have for the tile to be offered. */
  condition: text,
  icon_firmware_update: text,
  icon_offline: text,
  icon_timer: text,
  icon_timer_function: text,
};

export const baseLightTileProps = {
  ...baseTileProps,
  background_color_active_dark: text,
  features: z.object({ dimmable: z.boolean() }),
  icon_music_mode: text,
  icon_active_function: text,
  background_color_function: text,
  icon_music_band: text,
  icon_scene_mode: text,
};

const cameraBackground = { background_image: text, background_color_privacy_mode: text };

function tile<const Type extends TileType>(type: Type) {
  return z.object({ ...baseTileProps, type: z.literal(type) });
}

const LiveViewTileModel = tile(TileType.LIVE_VIEW).extend({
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
});

const GarageTileModel = tile(TileType.GARAGE).extend({
  props: z.object({ doorIndex: z.literal([1, 2]) }),
});

const SwitchTileModel = tile(TileType.SWITCH).extend({
  background_color_active_dark: text,
  features: z.object({ dimmable: z.boolean() }),
});

const LightTileModel = z.object({ ...baseLightTileProps, type: z.literal(TileType.LIGHT) });
const LightStripTileModel = z.object({ ...baseLightTileProps, type: z.literal(TileType.LIGHT_STRIP) });

const GarageDoorTileModel = tile(TileType.GARAGE_DOOR).extend({
  icon_function: text,
  icon_function_2: text,
  background_color_inactive: text,
});

const PetFeederTileModel = tile(TileType.PET_FEEDER).extend({
  icon_foodbowl: text,
  icon_active_function: text,
});

const HumidifierTileModel = tile(TileType.HUMIDIFIER).extend({
  icon_active_function: text,
  features: z.object({ targetHumiditySupport: z.boolean() }).optional(),
});

const FloodlightTileModel = tile(TileType.FLOODLIGHT_CAMERA).extend({
  ...cameraBackground,
  features: z.object({ rules: z.boolean() }),
});

const RecorderTileModel = tile(TileType.RECORDER).extend({
  condition: z.string().nullable().optional(),
  features: z.object({ rules: z.boolean() }).optional(),
});

export const TileConfigModel = rows(
  z.discriminatedUnion("type", [
    LiveViewTileModel,
    tile(TileType.SIREN),
    GarageTileModel,
    SwitchTileModel,
    tile(TileType.PLUG),
    tile(TileType.DO_NOT_DISTURB),
    tile(TileType.THERMOSTAT),
    LightTileModel,
    LightStripTileModel,
    tile(TileType.SETTINGS),
    tile(TileType.CHIME),
    tile(TileType.DOOR_WINDOW).extend({ background_color_armed: text }),
    tile(TileType.WATER_FLOOD).extend({ background_color_armed: text }),
    tile(TileType.AIR_PURIFIER),
    tile(TileType.DIFFUSER),
    GarageDoorTileModel,
    PetFeederTileModel,
    HumidifierTileModel,
    tile(TileType.PET_FOUNTAIN),
    tile(TileType.SCALE),
    tile(TileType.POWER_STRIP),
    tile(TileType.SMART_SCALE),
    FloodlightTileModel,
    tile(TileType.DOORBELL_CAMERA).extend(cameraBackground),
    RecorderTileModel,
  ]),
);

export const TileSizeModel = z.object({
  colSpan: z.int().default(1).catch(1),
  rowSpan: z.int().default(1).catch(1),
});

export const TileBackgroundConfigModel = z.object({
  type: text,
  defaultSrc: text,
  color: text,
  activeColor: text,
});

export type DeviceTile = z.infer<typeof TileConfigModel>[number];
