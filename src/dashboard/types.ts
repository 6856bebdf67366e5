import type { DefaultSceneTile, HomeLocation } from "@/auth/stores/types";
import type { Device } from "@/devices/Device";
import type { Group } from "@/devices/Group";
import type { GroupTile } from "@/devices/models/groups";
import type { DeviceTile } from "@/devices/models/tileConfig";

/** How a tile looks and behaves: what the cloud says about the product, the group type or all scenes. */
export type TileConfig = DeviceTile | GroupTile | DefaultSceneTile;

/** A scene, in the shape in which tiles know devices. */
export interface SceneOptionData {
  readonly id: string;
  readonly name?: string;
  readonly fullModel: { readonly tile_config: readonly [DefaultSceneTile] };
  readonly data: { readonly vornixSceneId: string };
}

/** A tile that can be put on the dashboard. */
export interface TileOption {
  /** Becomes the id of the placed tile. */
  readonly id: string;
  readonly config: TileConfig;
  readonly data: Device | Group | SceneOptionData;
  /** Tells apart the tiles of one device. */
  readonly displayType: string;
  /** The location whose dashboard gets the tile; without one it goes to the dashboard that is shown. */
  readonly targetLocationId?: string;
}

/** What a placed tile remembers of its option. */
export interface TileStorageData {
  /** ISO time. */
  readonly created: string;
  /** Of the device, the group or the scene. */
  readonly id: string;
  /** A `TileType`. */
  readonly type: string;
  readonly props: Readonly<Record<string, unknown>>;
}

/** `x`, `y`, `w` and `h` count cells. */
interface Place {
  readonly x: number;
  readonly y: number;
  readonly page: number;
  readonly w: number;
  readonly h: number;
}

/** A tile at its place. */
export interface PlacedTile extends Place {
  readonly id: string;
  /** Its place on a phone on its side, once the user has arranged the tiles there. */
  readonly sideways?: Place;
  readonly data: TileStorageData;
  /** The location on whose dashboard the tile sits. */
  readonly locationId: string;
}

export interface DashboardStore {
  /** The tiles of all locations of the account; take copies with `toPlacedTile` before changing any. */
  readonly tiles: readonly PlacedTile[];
  readonly selectedLocationId?: string;
  readonly showSendHelpBadge: boolean;
  /** The stored tiles have been read for the account that is signed in. */
  readonly loaded: boolean;
  /** Devices to keep awake: because they have a tile, told of their battery, or are being watched. */
  readonly keepAwakeDeviceIds: readonly string[];

  /** Tiles that wait for the grid to find them a place; replaced as a whole. */
  readonly pendingTiles: readonly TileOption[];
  /** Tiles of devices that moved to another location and wait for that location to be shown. */
  readonly movedPendingTiles: readonly TileOption[];
  /** The user has added it and hasn't seen it yet. */
  readonly newTileId: string | undefined;
  readonly batteryLowNotified: boolean;

  readonly selectedLocation: HomeLocation | undefined;
  /** Without those of a device or group that is being removed. */
  readonly selectedLocationTiles: readonly PlacedTile[];
  readonly keepAwakeDeviceCount: number;

  loadTiles(): Promise<void>;
  saveTiles(): Promise<void>;
  /**
   * Takes effect at once and is stored by the next `saveTiles`. What the user hasn't chosen himself gives way to what he
   * chooses in another tab of the browser.
   */
  setSelectedLocation(locationId: string, isChosen?: boolean): void;
  /** Replaces the tiles of all locations and stores them. */
  setTiles(tiles: readonly PlacedTile[]): void;
  clearStore(): void;
  /** Passes over options that are on the dashboard or queued already. */
  addPendingTiles(options: readonly TileOption[]): void;
  clearPendingTiles(): void;
  addPendingMovedTiles(options: readonly TileOption[]): void;
  setNewTileId(tileId?: string): void;
  clearPendingMovedTiles(tileIds: readonly string[]): void;
  setBatteryLowNotified(notified: boolean): void;
  setKeepAwakeDeviceIds(deviceIds: readonly string[]): void;
  clearKeepAwakeDeviceIds(): void;
  addKeepAwakeDeviceId(deviceId: string): void;
  removeKeepAwakeDeviceId(deviceId: string): void;
  /** Keeps a device awake until the same visit ends, whatever else keeps it awake. */
  beginVisit(deviceId: string): void;
  endVisit(deviceId: string): void;
  /** Drops the tiles of devices, groups and scenes that are gone. */
  auditTiles(): Promise<void>;
  /** Drops every tile of these devices. */
  removeTilesById(devices: readonly { readonly deviceId: string }[]): void;
  /** Lays out all devices and groups afresh. */
  repopulateDashboard(): void;
}
