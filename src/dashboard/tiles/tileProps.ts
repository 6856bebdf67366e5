import type { Device, DeviceTile, Group, GroupTile } from "@/devices";
import type { TileActionTranslator } from "@/devices/control";

type ByType<Config extends { type: string }> = { [Member in Config as Member["type"]]: Member };

export type DeviceConfigs = ByType<DeviceTile>;
export type GroupConfigs = ByType<GroupTile>;

/** What the tile of a device draws from. The tile is an observer, so that it follows the device. */
export interface DeviceTileProps<Type extends keyof DeviceConfigs> {
  device: Device;
  /** Reads and drives the device in the way of this tile. */
  translator: TileActionTranslator;
  /** The dashboard is being arranged: nothing acts or opens. */
  editing: boolean;
  config: DeviceConfigs[Type];
}

export interface GroupTileProps<Type extends keyof GroupConfigs> {
  group: Group;
  editing: boolean;
  config: GroupConfigs[Type];
}
