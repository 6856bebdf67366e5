/*
 * Works out what automation rules can do with a product and what can trigger them. Cameras,
 * recognised by their video feature, take their actions from their features; other products take
 * them from their device type, their outlets and whether they can be switched. The resulting
 * groups then decide whether a schedule may be a trigger, and their position becomes their order.
 * Nothing is stored, so the result depends on the given facts alone.
 */
import type { DeviceKind } from "@/devices/enums";
import type { DeviceModelDocument, FeatureFlag } from "@/devices/models/deviceModelDocument";

type RulesMetadata = DeviceModelDocument["rules_metadata"];
type Group = Omit<RulesMetadata["grouped_actions"][number], "order">;

interface ProductFacts {
  deviceType: DeviceKind;
  features?: readonly FeatureFlag[];
  /** Whether "powerStateOn" turns the whole product on. */
  isSwitched: boolean;
  outletCount: number;
}

const LAMPS: readonly DeviceKind[] = ["bulb", "light", "light_strip", "solar_light"];
/**
 * These report rather than obey: they keep to the notify action even when the product has a
 * toggle, and they bring the motion trigger.
 */
const SENSORS: readonly DeviceKind[] = ["door_window", "sensor"];
const CAMERA_DETECTIONS = ["motion", "person", "vehicle", "animal", "other-motion", "sound"];

/** One command. */
const act = (command: string, schedulable = true): Group => ({ commands: [command], schedulable });

/** One of several commands. */
const choose = (commands: string[], group?: string): Group => ({
  commands,
  defaultCommand: commands[0],
  group,
  schedulable: true,
});

/**
 * The first command is the default, so a new action turns the product on unless told otherwise.
 */
const setPower = (group: string) => choose(["power_on", "power_off"], group);

function cameraActions(has: (feature: FeatureFlag) => boolean): Group[] {
  return [
    ...(has("recordingSupport") ? [act("record", false)] : []),
    act("notify", false),
    ...(has("spotlightSupport") ? [act("light_on"), act("light_off")] : []),
    ...(has("sirenSupport") ? [act("siren_on")] : []),
    choose(["privacy_off", "privacy_on"], "privacy"),
  ];
}

/**
 * The order of the checks matters. Lamps come first, then the outlets, and only then the device
 * type, so a strip with four outlets gets four choices, from power_on_1 to power_on_4, and never
 * reaches the switch.
 */
function actionsOf({ deviceType, isSwitched, outletCount }: ProductFacts): Group[] {
  if (LAMPS.includes(deviceType)) return [setPower("light")];
  if (outletCount > 1)
    return Array.from({ length: outletCount }, (_, index) =>
      choose([`power_on_${index + 1}`, `power_off_${index + 1}`], "setoutlet"),
    );
  if (outletCount === 1) return [setPower("plug")];
  switch (deviceType) {
    case "switch":
      return [setPower("setswitch")];
    case "siren":
      return [act("siren_on")];
    case "chime":
      return [choose(["chime_dnd_on", "chime_dnd_off"])];
    case "pet_feeder":
      return [act("meal_plan")];
    case "garage_door":
      // A garage door without a toggle cannot be moved by a rule, so it can only notify.
      return isSwitched ? [choose(["device_open", "device_close"])] : [act("notify", false)];
    default:
      return isSwitched && !SENSORS.includes(deviceType)
        ? [choose(["switch_on", "switch_off"], "power")]
        : [act("notify", false)];
  }
}

/** What rules can do with a product, and what about it can set them off. */
export function rulesMetadata(product: ProductFacts): RulesMetadata {
  const has = (feature: FeatureFlag) => product.features?.includes(feature) ?? false;
  const isCamera = has("videoSupport");
  const groups = isCamera ? cameraActions(has) : actionsOf(product);
  // Other products have no detections of their own, so a schedule is the one trigger they can get.
  const detections = isCamera ? CAMERA_DETECTIONS : SENSORS.includes(product.deviceType) ? ["motion"] : [];
  // A schedule needs at least one action that can be scheduled. Notify alone cannot be, so a water
  // leak sensor ends up with no triggers, while a camera has one through its privacy choice. A
  // missing feature spreads false, which adds no key to the settings.
  return {
    triggers: [...(groups.some(({ schedulable }) => schedulable) ? ["schedule"] : []), ...detections],
    grouped_actions: groups.map((group, order) => ({ ...group, order })),
    rules_settings: {
      ...(has("colorSupport") && { "light.color": { key: "bulbColor", type: "string" } }),
      ...(has("colorTempSupport") && { "light.colorTemp": { key: "bulbColorTemp", type: "number" } }),
      ...(has("brightnessSupport") && { "light.brightness": { key: "bulbBrightness", type: "number" } }),
      ...(has("scenesSupport") && { "light.scene": { key: "ledPattern", type: "string" } }),
    },
  };
}
