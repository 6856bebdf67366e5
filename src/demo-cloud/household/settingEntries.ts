/*
 * Builds the rows of a product's settings pages. Small helpers make single rows, two tables
 * collect them by feature and by device type, and settingEntries picks from both and adds the rows
 * that every product has. The rows are more than display: the product lookups search them by
 * settingId to tell whether a device knows a setting, which choice a value stands for and whether
 * a number is in range. A changed option or range therefore also changes which values are
 * recognised.
 */
import { deviceZones } from "@/common/deviceZone";
import type { Written } from "@/core/cloudRecords";
import type { DeviceKind } from "@/devices/enums";
import type { FeatureFlag } from "@/devices/models/deviceModelDocument";
import type { SettingEntryModel } from "@/devices/models/settingsSchema";
import type { Product } from "./productParts";

type Entry = Written<typeof SettingEntryModel>;
/**
 * Leaves out the four fields that rowsOf fills itself. Its extras are spread last and would
 * otherwise be able to replace them.
 */
type More = Omit<Partial<Entry>, "category" | "type" | "title" | "settingId">;

/** The rows on the page of the device itself. */
const HOME = "deviceSetting.home";

/**
 * The words for low, medium and high are those of the battery level, but video resolution, sound,
 * motion and PIR sensitivity use them too, so another key here changes all of those rows.
 */
const texts = {
  on: "deviceSettings.on",
  off: "deviceSettings.off",
  low: "deviceSettings.batteryLevelLow",
  medium: "deviceSettings.batteryLevelMedium",
  high: "deviceSettings.batteryLevelHigh",
};

/** A switch has the value for off first. */
const offOn = [
  { value: 0, label: texts.off },
  { value: 1, label: texts.on },
];
/**
 * For settings that hold a boolean. It cannot be swapped with offOn, since listedValue compares
 * values as texts and "false" does not match "0".
 */
const falseTrue = [
  { value: false, label: texts.off },
  { value: true, label: texts.on },
];

/**
 * Keeps each value's type: ["30", "30 s"] gives a text and [1, "°C"] a number. The type matters,
 * because listedValue hands back the option's own value.
 */
const choice = (...pairs: [value: string | number, label: string][]) =>
  pairs.map(([value, label]) => ({ value, label }));

/**
 * Leads to another page and has no settingId, so a search for a setting never finds it. The rows
 * of that page are separate entries with their own category.
 */
const page = (title: string, pageId: string): Entry => ({
  type: "navigation",
  category: HOME,
  title: `deviceSettings.${title}`,
  pageId,
});

/**
 * Stands on the device's own page like a navigation row, but carries a settingId, which is what
 * makes the reset known as a setting of the product.
 */
const reminder = (title: string, settingId: string): Entry => ({
  type: "icon",
  category: HOME,
  title: `deviceSettings.${title}`,
  settingId,
});

/** The rows of one page, each as `row(type, title, settingId, more)`. */
const rowsOf =
  (category: string) =>
  (type: string, title: string, settingId: string, more: More = {}): Entry => ({
    type,
    category: `deviceSettings.${category}`,
    title: title.includes(".") ? title : `deviceSettings.${title}`,
    settingId,
    ...more,
  });

/**
 * Passed whole as the extras of a row, or with its range spread and new bounds put after it. The
 * target humidity, for example, becomes 30 to 80 and keeps the step of 1 and the unit.
 */
const percent = { range: { min: 0, max: 100, step: 1, unit: "deviceSettings.percent" } };

/**
 * Each of these builders is bound to one category. battery("text", "powerSource", "powerSource")
 * gives a row in "deviceSettings.battery" titled "deviceSettings.powerSource", while a title that
 * already has a dot is taken as it is.
 */
const general = rowsOf("general");
const video = rowsOf("video");
const audio = rowsOf("audio");
const motion = rowsOf("motion");
const recording = rowsOf("recording");
const siren = rowsOf("siren");
const chime = rowsOf("chime");
const battery = rowsOf("battery");
const pir = rowsOf("pirSensors");
const light = rowsOf("light");
/**
 * This builder and the next serve the rows that settingEntries gives to every product.
 */
const about = rowsOf("about");
const firmware = rowsOf("firmware");

/**
 * All values are texts, also the seconds. A device that reports the number 30 still matches,
 * because listedValue compares texts and answers with "30".
 */
const lampDuration = choice(
  ["off", texts.off],
  ["30", "30 s"],
  ["60", "60 s"],
  ["120", "120 s"],
  ["300", "300 s"],
);

/** A camera's own lamp: a floodlight, or else a spotlight. */
const lamp = ({ deviceType }: Product): Entry[] => {
  // The word serves as category, as title and as the start of the duration's title: a floodlight
  // gets "deviceSettings.floodlightDuration". Only a floodlight has the brightness row, which
  // starts at 1 and not at 0.
  const kind = deviceType === "floodlight" ? "floodlight" : "spotlight";
  const row = rowsOf(kind);
  return [
    row("toggle", kind, "light.stateOn", { options: offOn }),
    row("select", `${kind}Duration`, "light.autooff", { options: lampDuration }),
    ...(kind === "floodlight"
      ? [
          row("slider", "deviceScenesSettings.setBrightnessTitle", "light.brightness", {
            range: { ...percent.range, min: 1 },
          }),
        ]
      : []),
  ];
};

/** The same warmth in either unit, so that whoever changes the unit keeps his limits. */
const thresholds = [
  { min: 5, max: 100, step: 1, unit: "F" },
  { min: -15, max: 38, step: 1, unit: "C" },
];

/**
 * Takes the row builder as a parameter so that the same rows can stand on a page of their own or
 * among a thermostat's general ones. Each limit appears twice under one settingId, once per unit,
 * and isWithinRange accepts a number that fits either row: 60 passes through the Fahrenheit row
 * although Celsius ends at 38, and 110 fails both.
 */
const thermometer = (row: typeof general): Entry[] => [
  row("text", "temperature", "temperature.currentTemperature", { range: { unit: "°" } }),
  row("select", "temperatureUnit", "temperature.mode", { options: choice([1, "°C"], [2, "°F"]) }),
  row("toggle", "maxTemperatureAlert", "temperature.maxSwitch", { options: falseTrue }),
  ...thresholds.map((range) => row("select", "maximumTemperature", "temperature.maxValue", { range })),
  row("toggle", "minTemperatureAlert", "temperature.minSwitch", { options: falseTrue }),
  ...thresholds.map((range) => row("select", "minimumTemperature", "temperature.minValue", { range })),
];

/** Of a door that tells when it has arrived. */
const doorTime = general("select", "deviceLanding.timeToOpenClose", "garage.timeToOpen", {
  range: { min: 6, max: 30, step: 1, unit: "deviceSettings.second" },
});

/**
 * One entry shared by the device types below that are switched as a whole. It uses 0 and 1, the
 * same values that switchedBy writes by default.
 */
const power = general("toggle", "deviceLanding.powerStateOnTitle", "powerStateOn", { options: offOn });
/**
 * Used by the fountain and the air purifier alike. The step allows 30, 60, 90 and so on up to 180
 * days.
 */
const filterReminder = general("select", "filterReminder", "alerts.daysUntilFilterSetting", {
  range: { min: 30, max: 180, step: 30, unit: "alerts.days" },
  defaultValue: 30,
});

/** Choices in the words of the device's tile. */
const worded = (group: string, ...values: (string | number)[]) => ({
  options: values.map((value) => ({ value, label: `tiles.${group}.${value}` })),
});

/** What a feature brings to a device's settings. */
const byFeature: Partial<Record<FeatureFlag, Entry[] | ((product: Product) => Entry[])>> = {
  privacyModeSupport: [general("toggle", "deviceLanding.privacyMode", "privacyMode", { options: falseTrue })],
  videoSupport: [
    page("video", "deviceVideo"),
    video("select", "videoResolution", "video.resolution", {
      options: choice(["HIGH", texts.high], ["MED", texts.medium], ["LOW", texts.low]),
    }),
    video("toggle", "nightVision", "video.nightVision", { options: offOn }),
    video("toggle", "flipImage", "video.flipStatus", { options: offOn }),
    video("toggle", "timestampWatermark", "video.watermarkOn", { options: offOn }),
  ],
  audioSupport: [
    page("audio", "deviceAudio"),
    audio("select", "soundDetection", "audio.sensitivityLevel", {
      options: choice(["off", texts.off], ["1", texts.low], ["3", texts.high]),
    }),
    audio("slider", "audioSpeakerVolume", "audio.soundVolume", percent),
  ],
  // A function, because the tracking row depends on a second feature of the same product. In the
  // sensitivity choices "off" is a text and the levels are numbers, so a reported "2" is turned
  // into the number 2 by listedValue.
  motionDetectionSupport: ({ document }) => [
    page("motion", "deviceDetections"),
    motion("select", "motionDetection", "motion.sensitivityLevel", {
      options: choice(["off", texts.off], [1, texts.low], [2, texts.medium], [3, texts.high]),
    }),
    motion("toggle", "humanBodyFilter", "motion.personDetectionOn", { options: offOn }),
    ...(document.features?.ptzTrackingSupport
      ? [motion("toggle", "autoTracking", "motion.motionTrackingOn", { options: offOn })]
      : []),
    motion("motionZones", "motionZones", "motion.gridMap", { pageId: "deviceMotionZones" }),
  ],
  recordingSupport: [
    page("recording", "deviceRecording"),
    recording("select", "recordingMode", "storage.SD.sdRecordMode", {
      options: choice(["OFF", texts.off], ["event", "deviceSettings.motion"], ["always", texts.on]),
    }),
    recording("text", "totalCapacity", "storage.SD.sdTotalStorage"),
    recording("text", "remainingCapacity", "storage.SD.sdRemainingStorage"),
  ],
  sdCardSupport: [page("sdCard", "deviceSdCard")],
  sirenSupport: [
    siren("select", "sirenDuration", "siren.autooff", {
      options: ["5 secs", "10 secs", "15 secs", "30 secs", "1 min", "2 mins", "5 mins"].map((value) => ({
        value,
      })),
    }),
    siren("slider", "volume", "siren.volume", percent),
  ],
  spotlightSupport: lamp,
  chimeSupport: [
    page("chime", "deviceBellAndChime"),
    chime("select", "chimeType", "audio.chimeMode", {
      options: choice([0, texts.off], [1, "Mechanical"], [2, "Digital"]),
    }),
    chime("select", "ringtoneSelection", "audio.chimeTune", {
      options: choice([1, "Classic"], [2, "Bells"], [3, "Marimba"]),
    }),
    chime("slider", "volume", "audio.chimeVolume", percent),
  ],
  batterySupport: [
    page("battery", "deviceBattery"),
    battery("text", "batteryRemaining", "batteryLevel"),
    battery("text", "powerSource", "powerSource"),
    battery("slider", "lowBatteryAlarm", "lowPowerThreshold", {
      range: { min: 5, max: 30, step: 5, unit: "deviceSettings.percent" },
    }),
  ],
  // Only the navigation row depends on the device type. The zones and the sensitivity are listed
  // for floodlights too, so lookups still find those settings.
  pirSensorSupport: ({ deviceType }) => [
    // The page of a floodlight leads there by itself.
    ...(deviceType === "floodlight" ? [] : [page("pirSensors", "devicePIRSensor")]),
    pir("toggle", "leftZone", "pirSensors.pirSensor1On", { options: falseTrue }),
    pir("toggle", "rightZone", "pirSensors.pirSensor2On", { options: falseTrue }),
    pir("select", "sensitivity", "pirSensors.sensitivityLevel", {
      options: choice([1, texts.low], [2, texts.medium], [3, texts.high]),
    }),
  ],
  lightSensorSupport: [
    page("light", "deviceLightSensor"),
    light("toggle", "motionLightSensor", "light.warningSwitch", { options: falseTrue }),
    light("select", "lightDuration", "light.warningTime", {
      range: { min: 10, max: 120, step: 10, unit: "deviceSettings.second" },
    }),
  ],
  // A thermostat already has the thermometer rows through byDeviceType, in the general category.
  // Returning them here as well would list each of them twice.
  temperatureSupport: ({ deviceType }) =>
    // A thermostat has nothing else to show, and no further page for it.
    deviceType === "thermostat"
      ? []
      : [page("temperature", "deviceTemperature"), ...thermometer(rowsOf("temperature"))],
  filterReminderSupport: [reminder("resetFilterReminder", "alerts.filterReset")],
  cleanReminderSupport: [reminder("resetCleaningReminder", "alerts.cleanReset")],
  resetFilterSupport: [page("resetFilterTitle", "deviceResetFilter")],
  stripLengthSupport: [general("text", "deviceLanding.stripLength", "deviceInfo.ledStripLength")],
};

/** What products have beyond their features. Those whose tile opens their settings are set there and nowhere else. */
const byDeviceType: Partial<Record<DeviceKind, Entry[]>> = {
  pet_feeder: [
    general("command", "foodDispenser", "petFeeder.quickFeeding", {
      options: ["petFeeder.feedNow", "petFeeder.inProgress"].map((value) => ({ value })),
    }),
    page("voiceRecordingInstructions", "deviceVoiceRecordingInstructions"),
  ],
  pet_fountain: [
    power,
    general("select", "mode", "petFountain.mode", {
      options: choice(["normal", "tiles.petFountain.continuous"], ["smart", "tiles.petFountain.interval"]),
    }),
    general("toggle", "petFountain.uvCleaningLight", "light.stateOn", { options: offOn }),
    general("select", "uvLightCleaningCycle", "light.runtime", {
      range: { min: 10, max: 60, step: 10, unit: "light.min" },
      defaultValue: 30,
    }),
    general("select", "cleaningReminder", "alerts.daysUntilCleanAlert", {
      range: { min: 7, max: 28, step: 7, unit: "alerts.days" },
      defaultValue: 14,
    }),
    filterReminder,
  ],
  thermostat: thermometer(general),
  humidifier: [
    power,
    general("text", "roomHumidity", "humidity.currentHumidity", percent),
    general("slider", "targetHumidity", "humidity.targetHumidity", {
      range: { ...percent.range, min: 30, max: 80 },
    }),
    general("select", "mistLevel", "mist.mode", worded("diffuser", "small", "middle", "large")),
  ],
  diffuser: [
    power,
    general(
      "select",
      "mistMode",
      "mist.mode",
      worded("diffuser", "continuous", "intermittent", "interval", "low", "high"),
    ),
    general("toggle", "light", "light.stateOn", { options: offOn }),
    general("slider", "deviceScenesSettings.setBrightnessTitle", "light.brightness", {
      range: { ...percent.range, min: 1 },
    }),
  ],
  air_purifier: [
    power,
    general("select", "fanSpeed", "measure.fanSpeed", worded("airPurifier.fanSpeed", 1, 2, 3)),
    filterReminder,
  ],
  appliance: [
    power,
    general("slider", "fanSpeed", "measure.fanSpeed", { range: { min: 1, max: 3, step: 1 } }),
  ],
  pet: [power, general("text", "batteryRemaining", "batteryLevel", percent)],
};

/** The settings pages of a product: what every device has, and what its features add. */
export function settingEntries(product: Product): Entry[] {
  // The device type is the product's own, not the broader type its document may give, so
  // byDeviceType has to be keyed by the former.
  const { document, deviceType, fresh } = product;
  // A flag counts by its key, whatever its value. That fits product(), which writes only the flags
  // a product has, each as true.
  const features = Object.keys(document.features ?? {});
  // The order of the rows follows the byFeature table and not the order in which a product names
  // its features. Entries given as a function are made here, for this product; the others are the
  // same objects for all products.
  const featureEntries = Object.entries(byFeature)
    .filter(([feature]) => features.includes(feature))
    .flatMap(([, entries]) => (typeof entries === "function" ? entries(product) : entries));
  // Rows of the device type come first, then the general ones, the features and last the details
  // about the device. Two rows depend on keys of the fresh state: "garage" brings the opening time
  // and "battery" the battery status. The icon is a getter unless the product replaces it, so the
  // picture is looked up on each call and can appear once a picture source has been lent.
  return [
    ...(byDeviceType[deviceType] ?? []),
    ...("garage" in fresh ? [doorTime] : []),
    general("name", "deviceName", "name", { pageId: "deviceName" }),
    general("wifi", "wifi", "wifi.wifiNetworkName"),
    general("select", "timeZone", "timeZone", { options: deviceZones.map((value) => ({ value })) }),
    ...("battery" in fresh ? [general("text", "batteryStatus", "battery.batteryStatus")] : []),
    ...featureEntries,
    ...(document.subscribable
      ? [{ type: "subscription", category: HOME, title: "device.subscriptionName", pageId: "subscriptions" }]
      : []),
    {
      type: "image",
      category: "deviceSettings.about",
      title: "deviceSettings.device",
      defaultValue: document.icon,
    },
    about("text", "productName", "product_name"),
    about("text", "model", "model"),
    about("text", "deviceId", "deviceId"),
    about("text", "ipAddress", "ipAddress"),
    firmware("text", "currentFirmwareVersion", "firmware.version"),
  ];
}
