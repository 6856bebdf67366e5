import type { IconName } from "@/content/icons";
import type { DeviceKind } from "@/devices/enums";
import { finderIn } from "@/devices/kinds";
import { findKindOnPages } from "@/devices/kindsOnPages";

/** What a scene can set on a device, as the scene's summary tells it. */
type SceneStates =
  | "light"
  | "camera"
  /** Feeding has an amount, and no state to go back to. */
  | "feeding"
  /** Being on or off, by whatever setting, or by one of these. */
  | "power"
  | readonly string[]
  /** Nothing that could be told. */
  | "untold";

interface RuleKind {
  /** What it does in a rule that comes nearly ready-made, if there is one for it. */
  quickRule?: "record" | "power";
  /** It has no part in those that switch any device at a set time. */
  isUnscheduled?: true;
  /** The commands that show with the icon of its own state; others have an icon that is alike for all. */
  ownIcon?: "power" | "switch";
  /** Missing where scenes don't know it. */
  scene?: SceneStates;
  /** Its icon in a scene shows that it is switched on. */
  isShownOn?: true;
}

/** What rules and scenes know of every kind of device, beyond the documents of its products. */
const ruleKinds: Readonly<Record<DeviceKind, RuleKind>> = {
  camera: { quickRule: "record", isUnscheduled: true, scene: "camera" },
  outdoor_camera: { scene: "camera" },
  window_camera: {},
  babymonitor_camera: {},
  pet_camera: { scene: "feeding" },
  doorbell: { quickRule: "record", isUnscheduled: true, scene: "power" },
  floodlight: { quickRule: "record", scene: "camera" },
  recorder: {},
  chime: {},
  siren: {},

  light: { quickRule: "power", ownIcon: "power", scene: "light", isShownOn: true },
  light_strip: {
    quickRule: "power",
    isUnscheduled: true,
    ownIcon: "power",
    scene: "light",
    isShownOn: true,
  },
  bulb: { quickRule: "power", ownIcon: "power", scene: "light", isShownOn: true },
  solar_light: { ownIcon: "power" },

  plug: { quickRule: "power", ownIcon: "switch", scene: "power", isShownOn: true },
  outlet: { quickRule: "power", scene: "power" },
  power_strip: { quickRule: "power", ownIcon: "switch", scene: "power" },
  switch: {
    quickRule: "power",
    ownIcon: "power",
    scene: ["powerStateOn", "led_switch", "switch_1", "switch_led_1"],
  },

  sensor: { scene: "power" },
  door_window: { scene: "untold" },
  water_flood: { scene: "untold" },
  emergency_sensor: {},

  garage_door: { quickRule: "record", scene: "power" },
  thermostat: {},
  appliance: {},
  air_purifier: { ownIcon: "switch", scene: "power" },
  humidifier: { ownIcon: "switch", scene: "power" },
  diffuser: { ownIcon: "switch", scene: "power" },
  pet: {},
  pet_feeder: { scene: "feeding" },
  pet_fountain: { ownIcon: "switch", scene: ["uv", "switch"] },

  gateway: {},
  bluetooth_gateway: {},
  health: {},
  smart_health: {},
};

const findRuleKind = finderIn(ruleKinds);
const UNKNOWN: RuleKind = {};

export const ruleKindOf = (deviceType = ""): RuleKind => findRuleKind(deviceType) ?? UNKNOWN;

/** The icon of a device that a rule or scene switches, where it has one of its own for that. */
export const stateIcon = (deviceType: string, isOn: boolean): IconName | undefined =>
  findKindOnPages(deviceType)?.[isOn ? "on" : "off"];
