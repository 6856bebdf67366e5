import type { DeviceKind } from "./enums";

/** What some kinds have in common. */
type Trait =
  /** Films, and can be on a plan. */
  | "camera"
  /** Is woken when the app starts, so that its picture comes at once. */
  | "wokenAtStart"
  /** Speaks when it has something to say, and nothing wakes it before. */
  | "unwakeable"
  /** Keeps in `light` whether it is on. */
  | "light"
  /** Shines in one way at a time: in a colour, in a white, or in a scene of its own. */
  | "styledLight"
  /** Has an outlet, also where the cloud lists none. */
  | "outlet"
  /** Has a power setting for each of its outlets. */
  | "outletSettings"
  | "chime";

/** What the app knows of a kind from the start. In what its products differ is in their documents. */
interface Kind {
  /** The place of its tile on a new dashboard, where those of one number stand together. Without one it comes last. */
  tile?: number;
  /** The kind among whose devices the lists show it. */
  among?: DeviceKind;
  is?: readonly Trait[];
}

/** Every kind of device. What only some pages need to know is in tables that load with them, and know all kinds as well. */
export const deviceKinds: Readonly<Record<DeviceKind, Kind>> = {
  camera: { tile: 0, is: ["camera", "wokenAtStart"] },
  doorbell: { tile: 1, is: ["camera", "wokenAtStart", "chime"] },
  pet_camera: { tile: 0, is: ["camera", "wokenAtStart"] },
  outdoor_camera: { tile: 0, among: "camera", is: ["camera", "wokenAtStart"] },
  window_camera: { tile: 0, is: ["wokenAtStart"] },
  babymonitor_camera: {},
  floodlight: { tile: 2, among: "camera", is: ["camera"] },
  recorder: {},
  chime: { is: ["chime"] },
  siren: {},

  light: { tile: 2, is: ["light"] },
  light_strip: { tile: 2, is: ["light", "styledLight"] },
  bulb: { tile: 2, is: ["light", "styledLight"] },
  solar_light: { tile: 2 },

  plug: { tile: 4, is: ["outlet", "outletSettings"] },
  outlet: { tile: 4, is: ["outlet"] },
  power_strip: { tile: 4, is: ["outlet", "outletSettings"] },
  switch: { tile: 4 },

  sensor: { tile: 5, is: ["unwakeable"] },
  door_window: { tile: 5, is: ["unwakeable"] },
  water_flood: { tile: 5, is: ["unwakeable"] },
  emergency_sensor: { tile: 3, is: ["unwakeable"] },

  garage_door: { tile: 6 },
  thermostat: { tile: 7 },
  appliance: {},
  air_purifier: {},
  humidifier: {},
  diffuser: { among: "appliance" },
  pet: { is: ["unwakeable"] },
  pet_feeder: {},
  pet_fountain: { among: "pet" },

  gateway: { tile: 8 },
  bluetooth_gateway: {},
  health: {},
  smart_health: {},
};

/** Finds the row for a type of the cloud's, which may know kinds that this release doesn't. */
export function finderIn<Row>(table: Readonly<Record<DeviceKind, Row>>): (type: string) => Row | undefined {
  const rows: ReadonlyMap<string, Row> = new Map(Object.entries(table));
  return (type) => rows.get(type);
}

export const findKind = finderIn(deviceKinds);

export const kindsThatAre = (trait: Trait): readonly string[] =>
  Object.entries(deviceKinds).flatMap(([type, { is }]) => (is?.includes(trait) ? [type] : []));
