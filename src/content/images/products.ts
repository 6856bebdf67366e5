/*
 * Assigns each product name the device whose picture stands for it, so that several products can
 * share one picture. The allowed devices are read from the keys of the stills, and `satisfies`
 * rejects a value that is not among them while keeping the exact product keys.
 */
import type { stills } from "./stills";

/**
 * `infer Key` makes the condition run for each key by itself. `devices/siren_grey` gives `siren`;
 * a key without the `_grey` ending gives `never` and drops out of the union.
 */
type DeviceName = keyof typeof stills extends infer Key
  ? Key extends `devices/${infer Name}_grey`
    ? Name
    : never
  : never;

/** Which device a product's picture shows, by the product's name in lower case with its first blank underlined. */
export const products = {
  smart_plug: "outlet",
  outdoor_plug: "outlet",
  "smart_power strip": "powerStrip",
  wall_switch: "wallSwitch",
  dimmer_switch: "switchWithDimmer",
  "smart_color bulb": "lighting",
  "smart_white bulb": "lighting",
  "led_strip light": "ledStrip",
  "segmented_led strip": "ledStrip",
  "solar_path light": "solarLight",
  indoor_camera: "camera",
  "pan_and tilt camera": "turningCamera",
  outdoor_camera: "outdoorCamera",
  "wire-free_camera": "outdoorCamera",
  window_camera: "windowCamera",
  recorder_camera: "outdoorCamera",
  "video_baby monitor": "camera",
  floodlight_camera: "floodlight",
  video_doorbell: "doorbell",
  pet_camera: "petCamera",
  "wired_video recorder": "dvrWired",
  "wireless_video recorder": "dvrWireless",
  "door_and window sensor": "openCloseSensor",
  "water_leak sensor": "leakSensor",
  motion_sensor: "motionSensor",
  "smoke_and co alarm": "smokeAlarm",
  indoor_siren: "siren",
  chime: "chime",
  smart_hub: "wirelessHub",
  bluetooth_bridge: "bluetoothGateway",
  smart_scale: "smartHealth",
  kitchen_scale: "smartHealth",
  "garage_door controller": "garageDoor",
  "garage_door opener": "garageDoor",
  pet_feeder: "petFeeder",
  pet_fountain: "petFountain",
  aroma_diffuser: "diffuser",
  air_purifier: "airPurifier",
  humidifier: "humidifier",
  thermostat: "thermostat",
  tower_fan: "towerFan",
  cat_flap: "catFlap",
} satisfies Record<string, DeviceName>;
