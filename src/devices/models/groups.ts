import { z } from "zod";
import { number, optionalPart, rows, text, texts } from "@/core/cloudRecords";
import {
  LevelSettingValues,
  ModeSettingValues,
  SceneSettingValues,
  ToggleSettingValues,
} from "./actionConfig";
import { baseTileProps, TileType } from "./tileConfig";

export const CommandModel = z.object({ name: text, value: text });

export const GroupTimersModel = z.object({
  id: text,
  createdAt: text,
  /** In seconds. */
  duration: number,
  command: optionalPart(CommandModel),
});

/** A device group as the cloud keeps it. */
export const GroupModel = z.object({
  _id: z.string(),
  name: text,
  /** A device type followed by "_group". */
  type: text,
  accountId: text,
  /** The members' object ids. */
  devices: texts,
  timers: rows(GroupTimersModel),
});

const groupTileProps = {
  ...baseTileProps,
  default_name: text,
  icon_attention: text,
  icon_attention_function: text,
  background_color_mixed_state: text,
  icon_scene_mode: text,
};

const groupLightTileProps = {
  ...groupTileProps,
  background_color_active_dark: text,
  icon_active_function: text,
};

export const GroupTileConfigModel = rows(
  z.discriminatedUnion("type", [
    z.object({ ...groupLightTileProps, type: z.literal(TileType.LIGHT_GROUP) }),
    z.object({
      ...groupTileProps,
      type: z.literal(TileType.SWITCH_GROUP),
      icon_active_function: text,
      icon_inactive_function: text,
      icon_offline_function: text,
      background_color_function: text,
    }),
    z.object({ ...groupTileProps, type: z.literal(TileType.POWER_STRIP_GROUP) }),
    z.object({ ...groupTileProps, type: z.literal(TileType.PLUG_GROUP) }),
    z.object({ ...groupLightTileProps, type: z.literal(TileType.LIGHT_STRIP_GROUP) }),
  ]),
);

export const GroupTileActionsModel = z.object({
  toggle_setting_id: text,
  toggle_setting_values: optionalPart(ToggleSettingValues),
  level_setting_id: text,
  level_setting_values: optionalPart(LevelSettingValues),
  color_setting_id: text,
  temperature_setting_id: text,
  scene_setting_id: text,
  scene_setting_values: optionalPart(SceneSettingValues),
  temperature_setting_values: optionalPart(z.object({ min: number, max: number })),
  mode_setting_id: text,
  mode_setting_values: optionalPart(ModeSettingValues),
});

/** What groups of one type look like and which settings drive them. */
export const GroupModelModel = z.object({
  type: text,
  device_types: texts,
  icon: text,
  tile_config: GroupTileConfigModel,
  action_config: rows(GroupTileActionsModel),
});

export type GroupTimer = z.infer<typeof GroupTimersModel>;
export type GroupRecord = z.infer<typeof GroupModel>;
export type GroupTile = z.infer<typeof GroupTileConfigModel>[number];
export type GroupTileActions = z.infer<typeof GroupTileActionsModel>;
export type GroupTypeDocument = z.infer<typeof GroupModelModel>;
