/*
 * Describes device groups in two halves: the saved group with its members and timers, and the
 * document that tells how groups of one type look and which settings drive them. The models are
 * built from one another, so a timer holds a command, and a type's document holds its tiles and
 * actions. The types at the end are read off the models and follow any change to them. Of the
 * plain fields declared here, only a group's `_id` is demanded.
 */
import {
  number,
  optionalPart,
  type Read,
  record,
  required,
  rows,
  text,
  texts,
  variants,
} from "@/core/cloudRecords";
import {
  LevelSettingValues,
  ModeSettingValues,
  SceneSettingValues,
  ToggleSettingValues,
} from "./actionConfig";
import { baseTileProps, TileType } from "./tileConfig";

export const CommandModel = record({ name: text, value: text });

export const GroupTimersModel = record({
  id: text,
  createdAt: text,
  /** In seconds. */
  duration: number,
  command: optionalPart(CommandModel),
});

/** A device group as the cloud keeps it. */
export const GroupModel = record({
  _id: required(text),
  name: text,
  /** A device type followed by "_group". */
  type: text,
  accountId: text,
  /** The members' object ids. */
  devices: texts,
  timers: rows(GroupTimersModel),
});

/**
 * Spread over the fields that device tiles have too, so a change to `baseTileProps` reaches group
 * tiles as well.
 */
const groupTileProps = {
  ...baseTileProps,
  default_name: text,
  icon_attention: text,
  icon_attention_function: text,
  background_color_mixed_state: text,
  icon_scene_mode: text,
};

/**
 * Unlike the tiles of single lights, these demand no `features`.
 */
const groupLightTileProps = { background_color_active_dark: text, icon_active_function: text };

/**
 * An empty entry still matters: it admits the type with the shared fields alone, while a type
 * without an entry has no variant to fit.
 */
export const GroupTileConfigModel = rows(
  variants(groupTileProps, {
    [TileType.LIGHT_GROUP]: groupLightTileProps,
    [TileType.SWITCH_GROUP]: {
      icon_active_function: text,
      icon_inactive_function: text,
      icon_offline_function: text,
      background_color_function: text,
    },
    [TileType.POWER_STRIP_GROUP]: {},
    [TileType.PLUG_GROUP]: {},
    [TileType.LIGHT_STRIP_GROUP]: groupLightTileProps,
  }),
);

export const GroupTileActionsModel = record({
  toggle_setting_id: text,
  toggle_setting_values: optionalPart(ToggleSettingValues),
  level_setting_id: text,
  level_setting_values: optionalPart(LevelSettingValues),
  color_setting_id: text,
  temperature_setting_id: text,
  scene_setting_id: text,
  scene_setting_values: optionalPart(SceneSettingValues),
  temperature_setting_values: optionalPart(record({ min: number, max: number })),
  mode_setting_id: text,
  mode_setting_values: optionalPart(ModeSettingValues),
});

/** What groups of one type look like and which settings drive them. */
export const GroupModelModel = record({
  type: text,
  device_types: texts,
  icon: text,
  tile_config: GroupTileConfigModel,
  action_config: rows(GroupTileActionsModel),
});

export type GroupTimer = Read<typeof GroupTimersModel>;
export type GroupRecord = Read<typeof GroupModel>;
/**
 * The model describes a list, so `[number]` picks the type of one tile.
 */
export type GroupTile = Read<typeof GroupTileConfigModel>[number];
export type GroupTileActions = Read<typeof GroupTileActionsModel>;
export type GroupTypeDocument = Read<typeof GroupModelModel>;
