/*
 * Turns a stored dashboard record into the tile it stands for. The record's id is looked up among
 * scenes, then devices, then groups, and its type and props pick the matching config from the
 * model. Two tables map config types to components; a device tile also gets a translator, which
 * turns its type and config into something it can read and switch. A type missing from the tables
 * is logged and draws nothing.
 */
import { compareStructural } from "mobx";
import { observer } from "mobx-react-lite";
import { createElement, type FunctionComponent, useEffect, useMemo } from "react";
import { logger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import type { DeviceTile, GroupTile } from "@/devices";
import { getTileActionTranslator } from "@/devices/control";
import type { TileStorageData } from "../types";
import { DoNotDisturbTile } from "./DoNotDisturbTile";
import { GarageDoorTile } from "./GarageDoorTile";
import { GarageTile } from "./GarageTile";
import { LightGroupTile, PlugGroupTile, SwitchGroupTile } from "./groupTiles";
import { HumidifierTile } from "./HumidifierTile";
import { LightTile } from "./LightTile";
import { LiveViewTile } from "./LiveViewTile";
import { PetFeederTile } from "./PetFeederTile";
import { RecorderTile } from "./RecorderTile";
import { SceneTile } from "./SceneTile";
import { SensorTile } from "./SensorTile";
import { SettingsTile } from "./SettingsTile";
import { SirenTile } from "./SirenTile";
import { SmartScaleTile } from "./SmartScaleTile";
import { ToggleTile } from "./ToggleTile";
import type { TypeWithoutTile } from "./tileOptions";
import type { DeviceConfigs, DeviceTileProps, GroupConfigs, GroupTileProps } from "./tileProps";

/** A type without a component has no tile on the dashboard. */
const DEVICE_TILES: { readonly [Type in keyof DeviceConfigs]?: FunctionComponent<DeviceTileProps<Type>> } = {
  air_purifier: ToggleTile,
  diffuser: ToggleTile,
  do_not_disturb: DoNotDisturbTile,
  door_window: SensorTile,
  garage: GarageTile,
  garage_door: GarageDoorTile,
  humidifier: HumidifierTile,
  light: LightTile,
  light_strip: LightTile,
  liveview: LiveViewTile,
  pet_feeder: PetFeederTile,
  pet_fountain: ToggleTile,
  plug: ToggleTile,
  power_strip: ToggleTile,
  recorder: RecorderTile,
  settings: SettingsTile,
  siren: SirenTile,
  smart_scale: SmartScaleTile,
  switch: ToggleTile,
  water_flood: SensorTile,
} satisfies Record<Exclude<keyof DeviceConfigs, TypeWithoutTile>, unknown>;

/**
 * The satisfies clause makes the type check fail when a group type is neither listed here nor
 * excluded by TypeWithoutTile. The annotation still keeps each entry optional, so a lookup has to
 * handle undefined.
 */
const GROUP_TILES: { readonly [Type in keyof GroupConfigs]?: FunctionComponent<GroupTileProps<Type>> } = {
  light_group: LightGroupTile,
  light_strip_group: LightGroupTile,
  plug_group: PlugGroupTile,
  switch_group: SwitchGroupTile,
} satisfies Record<Exclude<keyof GroupConfigs, TypeWithoutTile>, unknown>;

function UnknownTile({ type }: { type: string }) {
  // In an effect, so that it is logged once for a type and not in every render.
  useEffect(() => logger.info(`Tile not handled for type ${type}`), [type]);
  return null;
}

/**
 * Type and props share one type parameter, so a config can't be paired with another type's
 * component. The translator is left out because LiveDeviceTile makes it.
 */
type WithoutTranslator<Type extends keyof DeviceConfigs> = Omit<DeviceTileProps<Type>, "translator"> & {
  type: Type;
};

/**
 * A component of its own because it uses a hook: TileFactory returns early in some cases, and a
 * hook after those returns would break React's rule of a fixed hook order.
 */
function LiveDeviceTile<Type extends keyof DeviceConfigs>({ type, ...props }: WithoutTranslator<Type>) {
  const { device, config } = props;
  // The same translator is kept between renders until the type, device or config is another one.
  // Tiles read their state from it, so it should not be made anew each time.
  const translator = useMemo(
    () => getTileActionTranslator(type, device, config.props),
    [type, device, config],
  );
  const Tile = DEVICE_TILES[type];
  return Tile ? createElement(Tile, { ...props, translator }) : <UnknownTile type={type} />;
}

/**
 * Calls no hooks, which is why it can be used as a plain function after the early returns below.
 */
function drawGroup<Type extends keyof GroupConfigs>(type: Type, props: GroupTileProps<Type>) {
  const Tile = GROUP_TILES[type];
  return Tile ? createElement(Tile, props) : <UnknownTile type={type} />;
}

interface TileFactoryProps {
  data: TileStorageData;
  /** The dashboard is being arranged. */
  editMode: boolean;
}

/** Draws the tile that a record of the dashboard stands for; nothing when its device, group or scene is gone. */
export const TileFactory = observer(function TileFactory({ data, editMode: editing }: TileFactoryProps) {
  const { configStore, devicesStore, groupsStore, scenesStore } = useStores();
  const { id, type, props } = data;
  // A record without props accepts the first config of its type. One with props needs equal ones:
  // if a model has two plug configs that differ in their props, only the props tell which of them
  // is meant.
  const hasProps = Object.keys(props).length > 0;
  // The props are compared by content, since the record and the model hold separate objects.
  const isMeant = (config: DeviceTile | GroupTile) =>
    config.type === type && (!hasProps || compareStructural(config.props, props));

  const scene = scenesStore.getScene(id);
  // Until the default scene tile is there, a scene's id falls through to the device and group
  // lookups.
  if (scene && configStore.defaultSceneTile)
    return <SceneTile config={configStore.defaultSceneTile} editing={editing} scene={scene} />;

  const device = devicesStore.getDevice(id);
  // A device that is gone or has no model yields undefined here, and the search goes on with the
  // groups. As the component observes the stores, the tile appears once the data has arrived.
  const deviceConfig = device?.fullModel?.tile_config.find(isMeant);
  if (device && deviceConfig) {
    return (
      <LiveDeviceTile config={deviceConfig} device={device} editing={editing} type={deviceConfig.type} />
    );
  }
  const group = groupsStore.getGroup(id);
  const groupConfig = group?.fullModel?.tile_config.find(isMeant);
  // The type is taken from the config that was found, not from the record, so that it matches the
  // props handed over with it.
  if (group && groupConfig) return drawGroup(groupConfig.type, { group, editing, config: groupConfig });
  return null;
});

/** For the grid, which knows tiles only by their records. */
export const renderDashboardTile = (data: TileStorageData, editMode: boolean) => (
  <TileFactory data={data} editMode={editMode} />
);
