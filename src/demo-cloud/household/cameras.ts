/*
 * Builds the catalogue entries for the demo's cameras, for the wired recorder with its channel
 * cameras, and for the chime. The constants at the top are shared fragments of tiles, actions,
 * feature flags, live view controls and start values; a product call spreads the ones it needs and
 * then adds or replaces fields. Spreads are shallow and the later key wins, so their order matters
 * and a nested object such as audio is replaced whole. The start values are templates shared
 * between models: makeDevice in devices.ts copies them deeply before it writes a device's own
 * values, so nothing should change them in place.
 */
import type { FeatureFlag } from "@/devices/models/deviceModelDocument";
import type { JsonRecord } from "../state";
import { lightTile } from "./lights";
import {
  type Actions,
  dimmedByBrightness,
  icons,
  onOffIcons,
  product,
  sirenTile,
  switchedBy,
  type Tile,
} from "./productParts";

/**
 * Base tile for what shows a picture. The doorbell, pet camera and recorder channels spread it and
 * then put their own icons over it, so those must come after the spread. Recorder channels also
 * set dashboard_default to false, which leaves the recorder's own 2 by 2 tile as the default one.
 */
const liveView: Tile = {
  type: "liveview",
  rows: 2,
  columns: 2,
  ...onOffIcons("devicesStatusSmartcamStandard"),
  icon_active_placeholder: "devicesStatusSmartcamStandardOn",
  icon_offline_placeholder: "devicesStatusCameraOffline",
  icon_firmware_update_placeholder: "devicesStatusCameraLoading",
  icon_battery_charging: "devicesStatusBatteryCharging",
  icon_battery_empty: "devicesStatusBatteryEmpty",
  icon_battery_low: "devicesStatusBatteryLow",
  icon_battery_low_placeholder: "devicesStatusBatteryLow",
  background_image_privacy_mode: "devicesStatusCameraPrivacy",
  display_type: "Live view",
  dashboard_default: true,
};

/**
 * Carries no dashboard_default: on the doorbell the live view already has it, while the chime,
 * which has no other tile, adds it in its own entry.
 */
const doNotDisturb: Tile = {
  type: "do_not_disturb",
  ...icons("devicesControlsChimeAlternative", "devicesControlsChimeOff", "devicesControlsChimeDisabled"),
  display_type: "Do not disturb",
};

/** A camera is on while privacy mode is off. */
const cameraActions: Actions = {
  ...switchedBy("privacyMode", false, true),
  motion_detection_setting_id: "motion.motionTrackingOn",
};

/**
 * Both toggles write the same setting, light.stateOn, so they can't disagree. The values are 1 and
 * 0, as in the cameras' fresh light.stateOn, and not the booleans that privacyMode takes.
 */
const spotlightActions: Actions = {
  secondary_toggle_setting_id: "light.stateOn",
  secondary_toggle_setting_values: { active: 1, inactive: 0 },
  light_toggle_setting_id: "light.stateOn",
};

/**
 * The common set for a standalone camera. Recorder channels don't start from it but list four
 * flags of their own, so a flag added here doesn't reach them.
 */
const cameraFeatures: FeatureFlag[] = [
  "audioSupport",
  "historySupport",
  "motionDetectionSupport",
  "onboardingSupport",
  "privacyModeSupport",
  "recordingSupport",
  "rulesSupport",
  "videoSupport",
];
/**
 * A model with a siren needs four pieces that agree: these flags, sirenTile, sirenControl in its
 * live view and the siren start values. The indoor, pan and tilt, outdoor, floodlight and doorbell
 * entries have all four.
 */
const withSiren: FeatureFlag[] = [...cameraFeatures, "sirenSupport"];

/**
 * Without a colour the activeColor key is still there, holding undefined; a JSON round trip drops
 * it.
 */
const control = (on: string, off: string, activeColor?: string) => ({ icon: { on, off }, activeColor });
/**
 * The icons follow the state of the control, so mute looks reversed: while mute is on, the sound
 * is off and lv_sound_off shows. A photo has the same icon both ways.
 */
const pictureControls = {
  mute: control("lv_sound_off", "lv_sound_on"),
  photo: control("lv_photo", "lv_photo"),
  record: control("lv_record_on", "lv_record_off", "#E5484D"),
  talk: control("lv_talk_on", "lv_talk_off", "#2F80ED"),
};
/**
 * Kept apart from pictureControls because liveVideoWith merges it in only for models that have a
 * siren.
 */
const sirenControl = { siren: control("lv_siren_on", "lv_siren_off", "#E5484D") };
/**
 * For the two models with a lamp, outdoor and floodlight, which pass it along with sirenControl.
 */
const lampControl = { light: control("lv_light_on", "lv_light_off", "#F2B84B") };

/** The live view offers what the camera has besides its picture. */
const liveVideoWith = (more: object = {}) => ({
  widget_config: [{ type: "liveview", controls: { ...pictureControls, ...more } }],
  subscribable: true,
});

/** Motion anywhere in the picture counts: one number for each row of the grid, one bit for each of its 22 columns. */
const gridMap = Array.from({ length: 18 }, () => 2 ** 22 - 1);

/**
 * Start values that the standalone cameras share. The card's numbers and texts describe the same
 * space and must change together: 65,536 / 1024 = 64, hence "64 GB", and recordedCard in homes.ts
 * replaces both the free number and its text. The firmware here takes the place of the general
 * default in makeDevice, because fresh values are spread after it.
 */
const camera: JsonRecord = {
  privacyMode: false,
  subscribable: true,
  indicatorLight: 1,
  video: { resolution: "HIGH", nightVision: 1, flipStatus: 0, watermarkOn: 1, nightMode: "auto" },
  motion: { status: "on", gridMap, motionTrackingOn: 0, sensitivityLevel: 3, personDetectionOn: 1 },
  audio: { sensitivityLevel: "off", soundVolume: 70 },
  storage: {
    SD: {
      size: 65_536,
      free: 65_536,
      status: 1,
      sdRecordMode: "event",
      sdFormatting: 0,
      sdTotalStorage: "64 GB",
      sdRemainingStorage: "64 GB",
    },
  },
  firmware: { version: "3.0.2.118" },
};
/**
 * The time is held twice, as the text "30 secs" and as the number 30, so a change to one needs the
 * other.
 */
const siren = { siren: { autooff: "30 secs", duration: 30, volume: 80 } };
/**
 * Goes with the pirSensorSupport flag, which the floodlight and wire-free cameras list.
 */
const pirSensors = {
  pirSensors: { pirZoneDistance: "MED", pirSensor1On: true, pirSensor2On: true, sensitivityLevel: 2 },
};
/**
 * Goes with the batterySupport flag. The window camera sets powerSource to 2 after spreading this,
 * and before the spread that value would be lost to the 1 here.
 */
const battery = { batteryLevel: 84, powerSource: 1, lowPowerThreshold: 5 };

/**
 * In an entry the tiles, actions, features and fresh values describe the same abilities, so change
 * them together. The outdoor camera's light is not dimmable and has no brightness, while the
 * floodlight adds dimmedByBrightness, brightnessSupport and a brightness of 100. The doorbell's
 * audio replaces the camera's whole object, which is why it repeats sensitivityLevel. Recorder
 * channels take only widget_config from liveVideoWith, so they don't get its subscribable flag,
 * and their short fresh object leaves out storage, audio and firmware.
 */
export const cameras = [
  product("HC-IN-1", {
    name: "Indoor Camera",
    defaultName: "Indoor camera",
    deviceType: "camera",
    tiles: [liveView, sirenTile],
    actions: cameraActions,
    features: [...withSiren, "sdCardSupport"],
    more: liveVideoWith(sirenControl),
    fresh: { ...camera, ...siren },
  }),
  product("HC-PT-1", {
    name: "Pan and Tilt Camera",
    defaultName: "Pan and tilt camera",
    deviceType: "camera",
    tiles: [liveView, sirenTile],
    actions: cameraActions,
    features: [...withSiren, "ptzSupport", "ptzTrackingSupport", "sdCardSupport"],
    more: liveVideoWith(sirenControl),
    fresh: { ...camera, ...siren },
  }),
  product("HC-OUT-1", {
    name: "Outdoor Camera",
    defaultName: "Outdoor camera",
    deviceType: "outdoor_camera",
    tiles: [
      liveView,
      {
        ...lightTile("light", onOffIcons("devicesStatusLightsFloodlight"), false),
        display_type: "Spotlight",
      },
      sirenTile,
    ],
    actions: { ...cameraActions, ...spotlightActions },
    features: [...withSiren, "spotlightSupport"],
    more: liveVideoWith({ ...sirenControl, ...lampControl }),
    fresh: { ...camera, ...siren, light: { stateOn: 0, autooff: "60" } },
  }),
  product("HC-FLOOD-1", {
    name: "Floodlight Camera",
    defaultName: "Floodlight camera",
    deviceType: "floodlight",
    tiles: [
      liveView,
      { ...lightTile("light", onOffIcons("devicesStatusLightsFloodlight")), display_type: "Floodlight" },
      sirenTile,
    ],
    actions: {
      ...cameraActions,
      ...spotlightActions,
      ...dimmedByBrightness,
    },
    features: [...withSiren, "brightnessSupport", "pirSensorSupport", "spotlightSupport"],
    more: liveVideoWith({ ...sirenControl, ...lampControl }),
    fresh: {
      ...camera,
      ...siren,
      ...pirSensors,
      light: { stateOn: 0, brightness: 100, autooff: "120" },
    },
  }),
  product("HC-BAT-1", {
    name: "Wire-Free Camera",
    defaultName: "Battery camera",
    deviceType: "outdoor_camera",
    tiles: [liveView],
    actions: cameraActions,
    features: [...cameraFeatures, "batterySupport", "lowPowerOverlay", "pirSensorSupport"],
    more: liveVideoWith(),
    fresh: {
      ...camera,
      ...battery,
      ...pirSensors,
    },
  }),
  product("HC-WIN-1", {
    name: "Window Camera",
    defaultName: "Window camera",
    deviceType: "window_camera",
    // It can't read a code through the pane.
    pairing: ["BT", "AP"],
    tiles: [liveView],
    actions: cameraActions,
    features: [...cameraFeatures, "batterySupport"],
    more: liveVideoWith(),
    fresh: { ...camera, ...battery, powerSource: 2 },
  }),
  product("HC-BELL-1", {
    name: "Video Doorbell",
    defaultName: "Doorbell",
    deviceType: "doorbell",
    tiles: [{ ...liveView, ...onOffIcons("devicesStatusDoorbellCamera") }, doNotDisturb, sirenTile],
    actions: { ...cameraActions, toggle_sound_setting_id: "doNotDisturbState" },
    features: [...withSiren, "batterySupport", "chimeSupport", "lowPowerOverlay"],
    more: liveVideoWith(sirenControl),
    fresh: {
      ...camera,
      ...siren,
      ...battery,
      doNotDisturbState: false,
      audio: {
        sensitivityLevel: "off",
        soundVolume: 80,
        chimeMode: 2,
        chimeVolume: 60,
        chimeTune: 1,
        chimePaired: 1,
      },
    },
  }),
  product("HC-BABY-1", {
    name: "Video Baby Monitor",
    defaultName: "Baby monitor",
    deviceType: "babymonitor_camera",
    tiles: [liveView],
    actions: {
      ...cameraActions,
      toggle_music_setting_id: "music.lullabySwitch",
      toggle_music_setting_values: { active: true, inactive: false },
      music_selection_setting_id: "music.lullabySelection",
    },
    features: [...cameraFeatures, "ptzSupport", "temperatureSupport"],
    more: liveVideoWith(),
    fresh: {
      ...camera,
      music: { lullabySwitch: false, lullabySelection: 0 },
      temperature: {
        mode: 2,
        currentTemperature: 70,
        maxSwitch: true,
        maxValue: 78,
        minSwitch: true,
        minValue: 64,
      },
    },
  }),
  product("HC-PET-1", {
    name: "Pet Camera",
    defaultName: "Pet camera",
    deviceType: "pet_camera",
    tiles: [{ ...liveView, ...onOffIcons("devicesStatusPetAppliancesPetCam") }],
    actions: {
      ...cameraActions,
      level_setting_id: "petFeeder.quickFeeding",
      level_setting_values: { min: 1, max: 12 },
    },
    features: cameraFeatures,
    more: liveVideoWith(),
    fresh: { ...camera, petFeeder: { quickFeeding: 0 } },
  }),
  product("HR-DVR-4", {
    name: "Wired Video Recorder",
    defaultName: "Video recorder",
    deviceType: "recorder",
    tiles: [
      {
        type: "recorder",
        rows: 2,
        columns: 2,
        ...icons("cctv"),
        features: { rules: false },
        display_type: "Cameras",
        dashboard_default: true,
      },
    ],
    features: ["historySupport"],
    fresh: { channelCount: 4, firmware: { version: "2.4.0" } },
  }),
  product("HR-CH-1", {
    name: "Recorder Camera",
    defaultName: "Recorder camera",
    deviceType: "camera",
    tiles: [{ ...liveView, ...onOffIcons("devicesStatusSmartcamCctv"), dashboard_default: false }],
    actions: cameraActions,
    features: ["historySupport", "motionDetectionSupport", "privacyModeSupport", "videoSupport"],
    more: { widget_config: liveVideoWith().widget_config },
    fresh: { privacyMode: false, video: { resolution: "MED" }, motion: { sensitivityLevel: 2, gridMap } },
  }),
  product("HC-CHIME-1", {
    name: "Chime",
    defaultName: "Chime",
    deviceType: "chime",
    tiles: [{ ...doNotDisturb, dashboard_default: true }],
    actions: { toggle_sound_setting_id: "doNotDisturbState" },
    features: ["chimeSupport"],
    fresh: {
      doNotDisturbState: false,
      audio: { chimeMode: 2, chimeVolume: 60, chimeTune: 2, chimePaired: 1, chimeActive: true },
    },
  }),
];
