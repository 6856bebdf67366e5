import type { DeviceKind } from "@/devices/enums";
import { finderIn } from "@/devices/kinds";

export interface PairedKind {
  /** Whether the catalogue offers it with the first, in the order of this table, after them, or among others. */
  offered: "first" | "later" | "amongOthers";
  /** What new ones are called after: the room, one of the doors, or their product. */
  calledAfter: "room" | "door" | "product";
  /** It is switched on as soon as it has its name: the user sees at once that it works. */
  isSwitchedOn?: true;
  /** The page with its instructions shows everything in place, and links lead out of the app. */
  hasOnePage?: true;
}

/** How every kind of device is paired, beyond what its products' documents say. */
const pairedKinds: Readonly<Record<DeviceKind, PairedKind>> = {
  camera: { offered: "first", calledAfter: "room" },
  window_camera: { offered: "first", calledAfter: "room" },
  floodlight: { offered: "first", calledAfter: "room", hasOnePage: true },
  doorbell: { offered: "first", calledAfter: "door", hasOnePage: true },
  light: { offered: "first", calledAfter: "room", isSwitchedOn: true },
  bulb: { offered: "first", calledAfter: "room", isSwitchedOn: true },
  light_strip: { offered: "first", calledAfter: "room" },
  switch: { offered: "first", calledAfter: "room", isSwitchedOn: true },
  plug: { offered: "first", calledAfter: "room", isSwitchedOn: true },
  // It is found with the plugs.
  power_strip: { offered: "amongOthers", calledAfter: "room" },
  sensor: { offered: "first", calledAfter: "product" },
  appliance: { offered: "first", calledAfter: "product" },
  humidifier: { offered: "first", calledAfter: "room" },
  diffuser: { offered: "first", calledAfter: "room" },
  air_purifier: { offered: "first", calledAfter: "room" },
  garage_door: { offered: "first", calledAfter: "room" },
  pet_camera: { offered: "first", calledAfter: "product" },
  pet: { offered: "first", calledAfter: "product" },
  pet_feeder: { offered: "first", calledAfter: "room" },
  pet_fountain: { offered: "first", calledAfter: "room" },

  outdoor_camera: { offered: "later", calledAfter: "room" },
  babymonitor_camera: { offered: "later", calledAfter: "room" },
  recorder: { offered: "later", calledAfter: "room" },
  chime: { offered: "later", calledAfter: "room" },
  siren: { offered: "later", calledAfter: "room" },
  solar_light: { offered: "later", calledAfter: "room" },
  outlet: { offered: "later", calledAfter: "room", isSwitchedOn: true },
  door_window: { offered: "later", calledAfter: "room" },
  water_flood: { offered: "later", calledAfter: "room" },
  emergency_sensor: { offered: "later", calledAfter: "room" },
  thermostat: { offered: "later", calledAfter: "room" },
  gateway: { offered: "later", calledAfter: "product" },
  bluetooth_gateway: { offered: "later", calledAfter: "room" },
  health: { offered: "later", calledAfter: "product" },
  smart_health: { offered: "later", calledAfter: "room" },
};

export const findPairedKind = finderIn(pairedKinds);

export const typesOffered = (offered: PairedKind["offered"]): readonly string[] =>
  Object.entries(pairedKinds).flatMap(([type, kind]) => (kind.offered === offered ? [type] : []));
