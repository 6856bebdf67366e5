/*
 * Builds the catalogue entries for lamps, LED strips and path lights from shared tiles, actions,
 * feature flags and start values. The colour variants extend the white ones, so a change to a
 * white constant reaches both. lightTile also serves the cameras that have a lamp, and
 * colourActions the light groups, so changes to these two show beyond this list.
 */
import type { FeatureFlag } from "@/devices/models/deviceModelDocument";
import {
  type Actions,
  dimmedByBrightness,
  onOffIcons,
  product,
  switchedBy,
  type Tile,
  tileColors,
} from "./productParts";

/**
 * Also gives lightTile the type of its icons parameter.
 */
const lamp = onOffIcons("devicesStatusLightsLightbulb");
const strip = onOffIcons("devicesStatusLightsLedStrip");

/**
 * The dimmable argument only sets the tile's feature flag; the actions and the start brightness
 * are up to the product. The path lights and the outdoor camera pass false, and neither has a
 * brightness value.
 */
export const lightTile = (type: "light" | "light_strip", icons: typeof lamp, dimmable = true): Tile => ({
  type,
  ...icons,
  icon_active_function: icons.icon_active,
  icon_music_mode: "devicesStatusMusicSync",
  icon_scene_mode: "devicesStatusScenes",
  icon_timer_function: "devicesStatusTimer",
  background_color_active: tileColors.light,
  background_color_active_dark: tileColors.dimmedLight,
  features: { dimmable },
  display_type: "Light",
  dashboard_default: true,
});

/**
 * The ids are paths into the device record, so they must match the keys of the fresh light values,
 * such as colorTemp in white.
 */
const whiteActions: Actions = {
  ...switchedBy("light.stateOn"),
  ...dimmedByBrightness,
  temperature_setting_id: "light.colorTemp",
  temperature_setting_values: { min: 2700, max: 6500 },
  mode_setting_id: "light.mode",
  toggle_timers_setting_id: "timers",
};

/**
 * Whatever uses this also needs color and scene in its start values, which colour adds to white.
 */
export const colourActions: Actions = {
  ...whiteActions,
  color_setting_id: "light.color",
  scene_setting_id: "light.scene",
};

const whiteFeatures: FeatureFlag[] = [
  "brightnessSupport",
  "colorTempSupport",
  "dimmableSupport",
  "historySupport",
  "onboardingSupport",
  "rulesSupport",
  "timerSupport",
];
/**
 * Goes with colourActions and the colour start values; the three colour products use them
 * together.
 */
const colourFeatures: FeatureFlag[] = [
  ...whiteFeatures,
  "colorModeSupport",
  "colorSupport",
  "musicSupport",
  "scenesSupport",
];

/** Type, title, movement, the scene's value, colours. */
const presetScenes = (
  [
    ["Unicolor", "Night", "No motion", "night", ["#FF8A3D"]],
    ["Unicolor", "Reading", "No motion", "reading", ["#FFF1D6"]],
    ["Multicolor", "Cocktail", "Breathe", "cocktail", ["#FF4D8D", "#8A5CFF", "#3DC2FF"]],
    ["Unicolor", "Leisure", "No motion", "leisure", ["#FFC46B"]],
    ["Multicolor", "Soft", "Breathe", "soft", ["#FFD6E0", "#D6E4FF"]],
    ["Multicolor", "Rainbow", "Animated", "rainbow", ["#FF3B30", "#FFCC00", "#34C759", "#007AFF", "#AF52DE"]],
    ["Multicolor", "Nature", "Breathe", "nature", ["#2E8B57", "#A8D672", "#FFE08A"]],
  ] as const
).map(([type, title, movement, value, colors]) => ({ type, title, movement, value, colors: [...colors] }));

/** Name, type, key, secondary key: of what moves along the strip, the second runs the other way. */
const presetMotions = (
  [
    ["Solid", "none", 0, 0],
    ["Gradient", "none", 1, 1],
    ["Fading", "block", 6, 2],
    ["Jumping", "block", 7, 3],
    ["Breathing", "block", 8, 4],
    ["Flashing", "block", 9, 5],
    ["Flowing", "line", 10, 11],
    ["Rolling", "line", 12, 13],
  ] as const
).map(([name, type, key, secondary_key]) => ({ name, type, key, secondary_key }));

/**
 * Four colours, each doubled by flatMap, fill the eight segments that segments_length announces.
 * Another number of colours would need another length. The plain four also become the userColors.
 */
const stripColors = ["#FF3B30", "#FFCC00", "#34C759", "#007AFF"];

/**
 * Fresh lamps are off, so a lamp in the household is lit only when its changes say so.
 */
const white = { stateOn: 0, brightness: 80, colorTemp: 3000, mode: "white" };
/**
 * Inherits the mode "white", so the colour here is stored but not the current mode until
 * light.mode changes. The sceneMode 0 is the key of "Solid" in presetMotions.
 */
const colour = { ...white, color: "#FFB347", scene: "none", sceneMode: 0 };

/**
 * The two bulbs and the plain LED strip are groupable; the segmented strip and the path lights are
 * not. On the segmented strip each default_effect_key is a key from presetMotions: 6 is "Fading"
 * for "cycle", and 0 is "Solid" for the other modes. Both strips pair stripLengthSupport with a
 * ledStripLength, which is held as text.
 */
export const lights = [
  product("HL-BULB-C10", {
    name: "Smart Color Bulb",
    defaultName: "Color bulb",
    deviceType: "bulb",
    tiles: [lightTile("light", lamp)],
    provider: "kaltrex",
    actions: colourActions,
    features: colourFeatures,
    groupable: true,
    more: { display_config: { presetScenes } },
    fresh: { light: colour },
  }),
  product("HL-BULB-W10", {
    name: "Smart White Bulb",
    defaultName: "White bulb",
    deviceType: "light",
    tiles: [lightTile("light", onOffIcons("devicesStatusLightsCeilingLamp"))],
    actions: whiteActions,
    features: whiteFeatures,
    groupable: true,
    fresh: { light: white },
  }),
  product("HL-STRIP-C5", {
    name: "LED Strip Light",
    defaultName: "LED strip",
    deviceType: "light_strip",
    tiles: [lightTile("light_strip", strip)],
    provider: "kaltrex",
    actions: colourActions,
    features: [...colourFeatures, "stripLengthSupport"],
    groupable: true,
    more: { display_config: { presetScenes } },
    fresh: { light: colour, deviceInfo: { ledStripLength: "16.4" } },
  }),
  product("QN-TN847-583K", {
    name: "Segmented LED Strip",
    defaultName: "Segmented strip",
    deviceType: "light_strip",
    tiles: [lightTile("light_strip", strip)],
    provider: "kaltrex",
    actions: {
      ...colourActions,
      segments_setting_id: "light.segments",
      segments_length: 8,
      motion_setting_id: "light.sceneMode",
      segments_mode_setting_id: "light.segmentsMode",
      segments_mode_setting_values: [
        { value: "distributed", default_effect_key: 0 },
        { value: "stripes", default_effect_key: 0 },
        { value: "cycle", default_effect_key: 6 },
        { value: "custom", default_effect_key: 0 },
      ],
    },
    features: [...colourFeatures, "segmentsSupport", "stripLengthSupport"],
    more: { display_config: { presetScenes, presetMotions } },
    fresh: {
      light: {
        ...colour,
        segments: stripColors.flatMap((color) => [color, color]),
        segmentsMode: "distributed",
        userColors: stripColors,
      },
      deviceInfo: { ledStripLength: "32.8" },
    },
  }),
  product("HL-SOLAR-4", {
    name: "Solar Path Light",
    defaultName: "Path lights",
    deviceType: "solar_light",
    tiles: [lightTile("light", onOffIcons("devicesStatusLightsSolarlight"), false)],
    actions: switchedBy("light.stateOn"),
    features: ["lightSensorSupport", "rulesSupport", "timerSupport"],
    fresh: {
      light: { stateOn: 0, autooff: "60", warningSwitch: true, warningTime: 30 },
      batteryLevel: 90,
      powerSource: 3,
    },
  }),
];
