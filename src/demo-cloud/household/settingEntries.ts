import type { z } from "zod";
import type { FeatureFlag } from "@/devices/models/deviceModelDocument";
import type { SettingEntryModel } from "@/devices/models/settingsSchema";
import type { Product } from "./productParts";

type Entry = z.input<typeof SettingEntryModel>;

const HOME = "deviceSetting.home";

const onOff = [
  { value: 1, label: "On" },
  { value: 0, label: "Off" },
];
const trueFalse = [
  { value: true, label: "On" },
  { value: false, label: "Off" },
];

const choice = (...pairs: [value: string | number, label: string][]) =>
  pairs.map(([value, label]) => ({ value, label }));

const sensitivity = choice(["off", "Off"], [1, "Low"], [2, "Medium"], [3, "High"]);

const page = (title: string, pageId: string): Entry => ({
  type: "navigation",
  category: HOME,
  title: `deviceSettings.${title}`,
  pageId,
});

const toggle = (
  category: string,
  title: string,
  settingId: string,
  options: Entry["options"] = onOff,
): Entry => ({
  type: "toggle",
  category: `deviceSettings.${category}`,
  title: `deviceSettings.${title}`,
  settingId,
  options,
});

const select = (category: string, title: string, settingId: string, options: Entry["options"]): Entry => ({
  ...toggle(category, title, settingId),
  type: "select",
  options,
});

const volume = (category: string, title: string, settingId: string): Entry => ({
  type: "slider",
  category: `deviceSettings.${category}`,
  title: `deviceSettings.${title}`,
  settingId,
  range: { min: 0, max: 100, step: 1 },
});

/** The lines that a feature brings to a device's settings. */
const byFeature: Partial<Record<FeatureFlag, Entry[]>> = {
  videoSupport: [
    page("video", "deviceVideo"),
    select(
      "video",
      "videoResolution",
      "video.resolution",
      choice(["HIGH", "High"], ["MED", "Medium"], ["LOW", "Low"]),
    ),
    toggle("video", "nightVision", "video.nightVision"),
    toggle("video", "flipImage", "video.flipStatus"),
    toggle("video", "timestampWatermark", "video.watermarkOn"),
  ],
  audioSupport: [
    page("audio", "deviceAudio"),
    volume("audio", "audioSpeakerVolume", "audio.soundVolume"),
    select(
      "audio",
      "soundSensitivity",
      "audio.sensitivityLevel",
      choice(["off", "Off"], ["1", "Low"], ["3", "High"]),
    ),
  ],
  motionDetectionSupport: [
    page("motion", "deviceDetections"),
    select("motion", "motionSensitivity", "motion.sensitivityLevel", sensitivity),
    toggle("motion", "detectionPerson", "motion.personDetectionOn"),
    {
      type: "motionZones",
      category: "deviceSettings.motion",
      title: "deviceSettings.motionZones",
      pageId: "deviceMotionZones",
      settingId: "motion.gridMap",
    },
  ],
  recordingSupport: [
    page("recording", "deviceRecording"),
    select(
      "recording",
      "recordingMode",
      "storage.SD.sdRecordMode",
      choice(["event", "Events"], ["always", "Always"], ["off", "Off"]),
    ),
  ],
  sdCardSupport: [page("sdCard", "deviceSdCard")],
  sirenSupport: [
    page("siren", "deviceSiren"),
    select(
      "siren",
      "sirenDuration",
      "siren.autooff",
      ["5 secs", "10 secs", "15 secs", "30 secs", "1 min", "2 mins", "5 mins"].map((value) => ({ value })),
    ),
    volume("siren", "volume", "siren.volume"),
  ],
  spotlightSupport: [
    page("spotlight", "deviceSpotlight"),
    toggle("spotlight", "spotlight", "light.stateOn"),
    select(
      "spotlight",
      "spotlightDuration",
      "light.autooff",
      choice(["off", "Off"], ["30", "30 seconds"], ["60", "1 minute"], ["120", "2 minutes"]),
    ),
  ],
  chimeSupport: [
    page("chime", "deviceBellAndChime"),
    volume("chime", "volume", "audio.chimeVolume"),
    select(
      "chime",
      "ringtoneSelection",
      "audio.chimeTune",
      choice([1, "Classic"], [2, "Bells"], [3, "Marimba"]),
    ),
  ],
  batterySupport: [
    page("battery", "deviceBattery"),
    {
      type: "text",
      category: "deviceSettings.battery",
      title: "deviceSettings.batteryRemaining",
      settingId: "batteryLevel",
    },
    {
      type: "text",
      category: "deviceSettings.battery",
      title: "deviceSettings.powerSource",
      settingId: "powerSource",
    },
  ],
  pirSensorSupport: [
    page("pirSensors", "devicePIRSensor"),
    toggle("pirSensors", "leftZone", "pirSensors.pirSensor1On", trueFalse),
    toggle("pirSensors", "rightZone", "pirSensors.pirSensor2On", trueFalse),
  ],
  temperatureSupport: [page("temperature", "deviceTemperature")],
  resetFilterSupport: [page("resetFilterTitle", "deviceResetFilter")],
};

const about: Entry[] = [
  {
    type: "text",
    category: "deviceSettings.about",
    title: "deviceSettings.productName",
    settingId: "product_name",
  },
  { type: "text", category: "deviceSettings.about", title: "deviceSettings.deviceId", settingId: "deviceId" },
  {
    type: "text",
    category: "deviceSettings.about",
    title: "deviceSettings.ipAddress",
    settingId: "ipAddress",
  },
  {
    type: "firmware",
    category: "deviceSettings.firmware",
    title: "deviceSettings.firmware",
    settingId: "firmware.version",
  },
];

/** The settings pages of a product: what every device has, and what its features add. */
export function settingEntries({ document }: Product): Entry[] {
  const features = Object.keys(document.features ?? {});
  return [
    { type: "image", category: HOME, title: "deviceSettings.device", defaultValue: document.icon },
    {
      type: "name",
      category: HOME,
      title: "deviceSettings.deviceName",
      settingId: "name",
      pageId: "deviceName",
    },
    { type: "wifi", category: HOME, title: "deviceSettings.wifi", settingId: "wifi.wifiNetworkName" },
    ...Object.entries(byFeature).flatMap(([feature, entries]) => (features.includes(feature) ? entries : [])),
    page("about", "deviceAbout"),
    ...about,
  ];
}
