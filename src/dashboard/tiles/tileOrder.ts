import { byText } from "@/common/byText";
import { deviceKinds } from "@/devices/kinds";
import type { TileType } from "@/devices/models/tileConfig";
import type { TileOption } from "../types";

const LOWEST_PRIORITY = 99;

/** Device types by the place that their tiles take on a new dashboard; all others come last. */
export const DEVICE_TYPE_TILE_PRIORITY: Readonly<Record<string, number>> = Object.fromEntries(
  Object.entries(deviceKinds).flatMap(([type, { tile }]) => (tile === undefined ? [] : [[type, tile]])),
);

type CategorySwitch = "showCameras" | "showLights" | "showSirens" | "showPlugs" | "showOther";

/** The switch that shows tiles of a type; "showOther" where none is named. */
const CATEGORY_SWITCHES: { readonly [Type in TileType]?: CategorySwitch } & {
  readonly [type: string]: CategorySwitch | undefined;
} = {
  liveview: "showCameras",
  camera: "showCameras",
  doorbell: "showCameras",
  floodlight: "showCameras",
  babymonitor_camera: "showCameras",
  pet_camera: "showCameras",
  light: "showLights",
  light_strip: "showLights",
  light_group: "showLights",
  light_strip_group: "showLights",
  siren: "showSirens",
  plug: "showPlugs",
  switch: "showPlugs",
  power_strip: "showPlugs",
  plug_group: "showPlugs",
  switch_group: "showPlugs",
  power_strip_group: "showPlugs",
};

/** Light tiles that are kept together by name; groups of light strips are not among them. */
const NAMED_LIGHTS: ReadonlySet<string> = new Set(["light", "floodlight", "light_group", "light_strip"]);
const SPOTLIGHTS: ReadonlySet<string> = new Set(["light", "floodlight"]);

export interface TileOrder extends Readonly<Record<CategorySwitch, boolean>> {
  readonly sortByPriority: boolean;
  /** Puts a camera's light right behind its picture. */
  readonly spotlightWithCamera: boolean;
  /** Puts the other lights together, those of one room side by side. */
  readonly groupLightsByName: boolean;
}

export function getDeviceTypePriority(deviceType = ""): number {
  return DEVICE_TYPE_TILE_PRIORITY[deviceType] ?? LOWEST_PRIORITY;
}

const priorityOf = ({ data }: TileOption) =>
  getDeviceTypePriority("deviceType" in data ? data.deviceType : undefined);

export function sortTileOptionsByPriority(options: readonly TileOption[]): TileOption[] {
  return [...options].sort((one, other) => priorityOf(one) - priorityOf(other));
}

const isOffline = ({ data }: TileOption) => "online" in data && !data.online;

function moveSpotlightsToCameras(options: readonly TileOption[]): TileOption[] {
  const ordered = [...options];
  for (const camera of options) {
    if (camera.config.type !== "liveview" || !camera.data.id) continue;
    const light = ordered.find(
      ({ config, data }) => SPOTLIGHTS.has(config.type) && data.id === camera.data.id,
    );
    if (!light) continue;
    ordered.splice(ordered.indexOf(light), 1);
    ordered.splice(ordered.indexOf(camera) + 1, 0, light);
  }
  return ordered;
}

/** "Kitchen 2" and "Kitchen 10" are lights of "Kitchen". */
const roomOf = ({ data }: TileOption) => (data.name ?? "").trim().replace(/\d+$/, "").trim();

/** Gathers the lights where the first of them stood; those for which `stays` is true keep their places. */
function gatherLights(
  options: readonly TileOption[],
  stays: (option: TileOption, index: number) => boolean,
): TileOption[] {
  const lights = options.filter(
    (option, index) => NAMED_LIGHTS.has(option.config.type) && !stays(option, index),
  );
  const [first] = lights;
  if (!first) return [...options];
  const start = options.indexOf(first);
  const following = options.slice(start).filter((option) => !lights.includes(option));
  lights.sort(byText(roomOf));
  return [...options.slice(0, start), ...lights, ...following];
}

/** The tiles of a new dashboard, in the order in which they are laid out. */
export function organizeTileOptions(options: readonly TileOption[], order: TileOrder): TileOption[] {
  let ordered = options
    .filter(({ config }) => order[CATEGORY_SWITCHES[config.type] ?? "showOther"])
    .sort(
      (one, other) =>
        Number(isOffline(one)) - Number(isOffline(other)) ||
        (order.sortByPriority ? priorityOf(one) - priorityOf(other) : 0),
    );
  if (order.spotlightWithCamera) ordered = moveSpotlightsToCameras(ordered);
  if (!order.groupLightsByName) return ordered;

  const followsItsCamera = (option: TileOption, index: number) => {
    const previous = ordered[index - 1];
    return previous?.config.type === "liveview" && previous.data.id === option.data.id;
  };
  return gatherLights(
    ordered,
    (option, index) => order.spotlightWithCamera && followsItsCamera(option, index),
  );
}
