/*
 * Describes the sensors, siren, hubs and scales of the demo home as products. Each entry gives
 * product() its tiles, features and fresh state, from which the rules and settings pages follow
 * elsewhere. Most of what sets these devices apart is in the fresh state, such as the kind of
 * sensor or the leak state. None of their device types has scene entries.
 */
import { icons, onOffIcons, product, settingsTile, sirenTile, switchedBy } from "./productParts";

/**
 * Spread into the fresh state of whatever runs on a battery. The key "battery" matters beyond its
 * value: settingEntries adds a battery status row when it is there. A spread copies only the top
 * level, so the inner object is shared by all these products and must not be changed in place.
 */
const battery = { batteryLevel: 88, powerSource: 1, battery: { batteryStatus: "FULL" } };

/**
 * Rules treat the entries differently by device type. The door and motion sensors get a motion
 * trigger, and the door sensor keeps to notify although it has a toggle. The siren gets siren_on,
 * which can be scheduled. The others can only notify. The siren's fresh "30 secs" is one of the
 * choices that settingEntries lists for its duration, so a new text here has to be listed there
 * too.
 */
export const sensors = [
  product("HN-DOOR-1", {
    name: "Door and Window Sensor",
    defaultName: "Door sensor",
    deviceType: "door_window",
    tiles: [
      {
        type: "door_window",
        ...icons(
          "devicesStatusSensorsDoorOpen",
          "devicesStatusSensorsDoorClosed",
          "devicesStatusSensorsDoorDisarmed",
        ),
        display_type: "Sensor",
        dashboard_default: true,
      },
    ],
    actions: switchedBy("powerStateOn"),
    features: ["historySupport", "rulesSupport"],
    fresh: { ...battery, powerStateOn: 0, sensor: { type: "door" } },
  }),
  product("HN-WATER-1", {
    name: "Water Leak Sensor",
    defaultName: "Leak sensor",
    deviceType: "water_flood",
    tiles: [
      {
        type: "water_flood",
        ...icons(
          "devicesStatusSensorsWaterDetected",
          "devicesStatusSensorsWaterArmed",
          "devicesStatusSensorsWaterDisarmed",
        ),
        display_type: "Sensor",
        dashboard_default: true,
      },
    ],
    features: ["historySupport", "rulesSupport"],
    fresh: { ...battery, waterLeak: { state: "no_leak" }, sensorTasks: { waterLeak: { enabled: true } } },
  }),
  product("HN-MOTION-1", {
    name: "Motion Sensor",
    defaultName: "Motion sensor",
    deviceType: "sensor",
    tiles: [settingsTile("devicesStatusSensorsMotionArmed")],
    features: ["historySupport", "rulesSupport"],
    fresh: { ...battery, sensor: { type: "motion" } },
  }),
  product("HN-SMOKE-1", {
    name: "Smoke and CO Alarm",
    defaultName: "Smoke alarm",
    deviceType: "emergency_sensor",
    tiles: [settingsTile("devicesStatusSensorsFireArmed")],
    features: ["historySupport", "rulesSupport"],
    fresh: { ...battery, sensor: { type: "smoke" } },
  }),
  product("HN-SIREN-1", {
    name: "Indoor Siren",
    defaultName: "Siren",
    deviceType: "siren",
    tiles: [{ ...sirenTile, dashboard_default: true }],
    features: ["rulesSupport", "sirenSupport"],
    fresh: { siren: { autooff: "30 secs", duration: 30, volume: 90 } },
  }),
  product("HN-HUB-1", {
    name: "Smart Hub",
    defaultName: "Hub",
    deviceType: "gateway",
    tiles: [settingsTile("devicesIcon")],
    fresh: { bridge: { status: "online", sensorIDs: [] } },
  }),
  product("HN-BRIDGE-1", {
    name: "Bluetooth Bridge",
    defaultName: "Bluetooth bridge",
    deviceType: "bluetooth_gateway",
    tiles: [settingsTile("devicesIcon")],
    fresh: { bridge: { status: "online", sensorIDs: [] } },
  }),
  product("HN-SCALE-1", {
    name: "Smart Scale",
    defaultName: "Scale",
    deviceType: "smart_health",
    tiles: [
      {
        type: "smart_scale",
        ...onOffIcons("devicesStatusSmartScale"),
        display_type: "Scale",
        dashboard_default: true,
      },
    ],
    fresh: { ...battery },
  }),
  product("HN-SCALE-K", {
    name: "Kitchen Scale",
    defaultName: "Kitchen scale",
    deviceType: "health",
    tiles: [settingsTile("devicesStatusSmartScaleOn")],
    fresh: { ...battery },
  }),
];
