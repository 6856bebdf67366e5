/*
 * These parsers describe how a product's controls reach the device: which setting or command a
 * control uses and which values go with it. The small records hold the values for one kind of
 * control, and `TileActionsModel` puts them beside the setting ids they belong to. `ActionModel`
 * wraps that in a list which falls back to an empty one, so its first entry can be absent. The ids
 * are declared as text, so nothing here ties them to the fields of a device.
 */
import {
  number,
  oneOf,
  optionalPart,
  plainValue,
  type Read,
  record,
  required,
  text,
  wholeList,
  withDefault,
} from "@/core/cloudRecords";
import { SegmentModes } from "../enums";

/**
 * The primary and the secondary toggle share this shape, so a change here reaches both.
 */
export const ToggleSettingValues = record({ active: plainValue, inactive: plainValue });
/**
 * With the `level_setting_id` "light.brightness" and the values { min: 10, max: 1000 }, the level
 * runs from 10 to 1000, not from 0 to 100.
 */
export const LevelSettingValues = record({ min: number, max: number });
export const ToggleSettingWorking = record({ activating: text, deactivating: text });

/**
 * The keys are fixed while the texts come from the product's document, so two products can use
 * different texts for the same mode.
 */
export const ModeSettingValues = record({
  white: text,
  colour: text,
  music: text,
  scene: text,
  scene_1: text,
  scene_2: text,
  scene_3: text,
  scene_4: text,
});

export const SceneSettingValues = record({
  night: text,
  reading: text,
  cocktail: text,
  leisure: text,
  soft: text,
  nature: text,
  blinking: text,
  rave: text,
  rainbow: text,
  none: text,
});

export const ToggleMusicSettingValues = record({ active: plainValue, inactive: plainValue });

export const MusicSelectionSettingValues = record({
  brahmsLullaby: number,
  hushLittleBaby: number,
  rockaByeBaby: number,
  twinkleTwinkleLittleStar: number,
});

/**
 * Eight directions, clockwise from up, each with the number that goes with `move_setting_id`.
 */
export const MoveSettingValues = record({
  up: number,
  upperRight: number,
  right: number,
  lowerRight: number,
  down: number,
  lowerLeft: number,
  left: number,
  upperLeft: number,
});

/** In kelvin. */
export const TemperatureSettingValues = record({ min: number, max: number });

/**
 * Only `value` is marked as required, and it has to be one of `SegmentModes`.
 */
export const SegmentModesSettingValues = record({
  default_effect_key: number,
  value: required(oneOf(SegmentModes)),
});

/**
 * What the controls of a product do: the settings that they write, with the values that mean on and off,
 * and the commands that they send where there is no setting.
 */
export const TileActionsModel = record({
  toggle_setting_id: text,
  toggle_setting_values: optionalPart(ToggleSettingValues),
  secondary_toggle_setting_id: text,
  secondary_toggle_setting_values: optionalPart(ToggleSettingValues),
  level_setting_id: text,
  level_setting_values: optionalPart(LevelSettingValues),
  toggle_command_active: text,
  toggle_command_inactive: text,
  toggle_setting_working_id: text,
  toggle_setting_working_values: optionalPart(ToggleSettingWorking),
  switches_setting_id: text,
  color_setting_id: text,
  temperature_setting_id: text,
  temperature_setting_values: optionalPart(TemperatureSettingValues),
  mode_setting_id: text,
  mode_setting_values: optionalPart(ModeSettingValues),
  scene_setting_id: text,
  scene_setting_values: optionalPart(SceneSettingValues),
  dispense_setting_id: text,
  dispense_time_setting_id: text,
  dispense_days_setting_id: text,
  toggle_music_setting_id: text,
  toggle_music_setting_values: optionalPart(ToggleMusicSettingValues),
  music_selection_setting_id: text,
  music_selection_setting_values: optionalPart(MusicSelectionSettingValues),
  toggle_timers_setting_id: text,
  timers_duration_setting_id: text,
  move_setting_id: text,
  move_setting_values: optionalPart(MoveSettingValues),
  light_toggle_setting_id: text,
  light_toggle_mode_id: text,
  toggle_sound_setting_id: text,
  segments_setting_id: text,
  segments_length: number,
  motion_setting_id: text,
  motion_detection_setting_id: text,
  image_motion_setting_id: text,
  segments_mode_setting_id: text,
  segments_mode_setting_values: wholeList(SegmentModesSettingValues),
});

/** Only the first entry is read. */
export const ActionModel = withDefault(wholeList(TileActionsModel), []);

/**
 * Derived from the parser, so a field added there shows up in the type by itself.
 */
export type TileActions = Read<typeof TileActionsModel>;
