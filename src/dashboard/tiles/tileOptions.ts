/*
 * Turns what devices, groups and scenes declare about their tiles into options for the dashboard,
 * and an option's parts into the data to store. Devices and groups take the same path: their
 * model's tile configs are filtered by type and condition, then each gets an id, a subtitle and a
 * reference to its owner. Scenes have no configs of their own, so all of them share the one passed
 * in. Nothing is kept between calls.
 */
import type { DefaultSceneTile } from "@/auth/stores/types";
import { cloudText } from "@/core/cloudText";
import type { Device, Group } from "@/devices";
import type { GroupTile } from "@/devices/models/groups";
import { type DeviceTile, TileType } from "@/devices/models/tileConfig";
import type { SceneOptionData, TileConfig, TileOption, TileStorageData } from "../types";

/** The cloud describes tiles of these types too, but the dashboard draws none for them. */
const TYPES_WITHOUT_TILE = [
  TileType.CHIME,
  TileType.DOORBELL_CAMERA,
  TileType.FLOODLIGHT_CAMERA,
  TileType.POWER_STRIP_GROUP,
  TileType.SCALE,
  TileType.THERMOSTAT,
] as const;
export type TypeWithoutTile = (typeof TYPES_WITHOUT_TILE)[number];

const hasTile = ({ type }: DeviceTile | GroupTile) => !TYPES_WITHOUT_TILE.some((without) => without === type);

interface SceneEntry {
  readonly scene_id: string;
  readonly name?: string;
}

/** Tells apart the tiles that one device has of one type, such as the doors of a garage. */
export function getTileIdPropString({ props = {} }: Pick<TileConfig, "props">): string {
  // Props of { doorIndex: 2 } give "doorIndex-2", and no props give an empty string. The keys stay
  // in the order of the object, so the same props written in another order give another string.
  return Object.entries(props)
    .map(([key, value]) => `${key}-${JSON.stringify(value)}`)
    .join("_");
}

/** A tile can depend on something that only some devices of its model have. */
export function isTileAllowed(deviceOrGroup: Device | Group, { condition }: { condition?: string | null }) {
  if (!condition) return true;
  // The condition is the name of a property. An empty array or object counts as not having it,
  // just like a missing property, although both are truthy in JavaScript.
  const value: unknown = Reflect.get(deviceOrGroup, condition);
  return typeof value === "object" && value !== null ? Object.keys(value).length > 0 : Boolean(value);
}

function getAddTileOptionSubtitle(config: DeviceTile | GroupTile, deviceOrGroup: Device | Group): string {
  let doorName = "";
  if (config.type === TileType.GARAGE && "garageDoor1Name" in deviceOrGroup) {
    const { garageDoor1Name, garageDoor2Name } = deviceOrGroup;
    // Any index but 2 takes the first door's name. An empty name falls through to the display type
    // below.
    doorName = config.props.doorIndex === 2 ? garageDoor2Name : garageDoor1Name;
  }
  return doorName || cloudText(config.display_type ?? "");
}

/**
 * Without a model there are no options. Dropping empty parts keeps a trailing underscore off the
 * id: a "light" tile of device "a1" without props becomes "light_a1".
 */
export function getOptionsOf(deviceOrGroup: Device | Group): TileOption[] {
  const configs: readonly (DeviceTile | GroupTile)[] = deviceOrGroup.fullModel?.tile_config ?? [];
  return configs
    .filter((config) => hasTile(config) && isTileAllowed(deviceOrGroup, config))
    .map((config) => ({
      id: [config.type, deviceOrGroup.id, getTileIdPropString(config)].filter(Boolean).join("_"),
      config,
      data: deviceOrGroup,
      displayType: getAddTileOptionSubtitle(config, deviceOrGroup),
    }));
}

/**
 * Wraps the scene in the shape of a device, with a model whose only tile config is the shared one,
 * so that its option reads like the others.
 */
export function getConfigTileScene(config: DefaultSceneTile, sceneId: string, name?: string): TileOption {
  const data: SceneOptionData = {
    id: sceneId,
    name,
    fullModel: { tile_config: [config] },
    data: { vornixSceneId: sceneId },
  };
  return { id: `scene_${sceneId}`, config, data, displayType: cloudText(config.display_type) };
}

/** Every tile that the household could have; scenes have some only where the app configuration describes them. */
export function getAddTileOptions(
  devices: readonly Device[],
  groups: readonly Group[],
  scenes: readonly SceneEntry[] = [],
  defaultSceneTile?: DefaultSceneTile,
): TileOption[] {
  return [
    ...devices.flatMap(getOptionsOf),
    ...groups.flatMap(getOptionsOf),
    ...(defaultSceneTile
      ? scenes.map((scene) => getConfigTileScene(defaultSceneTile, scene.scene_id, scene.name))
      : []),
  ];
}

export function getTileStorageData(
  { id }: Pick<TileOption["data"], "id">,
  { type, props = {} }: Pick<TileConfig, "type" | "props">,
): TileStorageData {
  // The props are copied, so that later changes to the top level of the option's props don't reach
  // the stored data.
  return { created: new Date().toISOString(), id, type, props: { ...props } };
}
