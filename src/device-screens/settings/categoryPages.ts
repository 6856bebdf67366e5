/*
 * Describes each category page as data: which schema rows it shows, its texts, and optionally an
 * arrange function that reads the device and says how the page differs from the plain list.
 * SettingsPage looks an entry up by route, filters the rows by its categories and calls arrange
 * with them on each render of the rows. The arrange functions change nothing on the device; they
 * return what to hide, disable, replace or word differently.
 */
import { batteryLevelOf, isFullyCharged } from "@/components/indicators/batteryLevel";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import type { Device } from "@/devices";
import { getCurrentSettingValue } from "@/devices/helpers";
import type { SettingEntry } from "@/devices/models/settingsSchema";
import type { SettingsListProps } from "./SettingsList";
import { getSettingValueAsBoolean } from "./settingValues";

type Rows = readonly SettingEntry[];

/** How a page differs from the plain list of its rows, as the device is right now. */
type Arrangement = Pick<SettingsListProps, "hideItemTitles" | "disableItemTitles" | "getSettingValue"> & {
  /**
   * Takes the place of the page's rows when given; without it they all stay.
   */
  settings?: Rows;
  /** The chime can be bound to the doorbell from here; whether it is. */
  isChimeBound?: boolean;
};

interface CategoryPage {
  /** Of the rows that the page shows. */
  categories: readonly string[];
  /** What the page says when the cloud doesn't give its rows. */
  missingTx: TranslationKey;
  headerTx?: TranslationKey;
  testID?: string;
  arrange?: (device: Device, rows: Rows) => Arrangement;
}

/**
 * Callers leave out the prefix: "volume" finds the row titled "deviceSettings.volume". The result
 * is undefined if the page has no such row.
 */
const named = (rows: Rows, title: string) => rows.find((row) => row.title === `deviceSettings.${title}`);

/**
 * Only a result of exactly true counts as on; anything else, undefined included, counts as off.
 */
const isOn = (device: Device, row: SettingEntry | undefined) =>
  getSettingValueAsBoolean(row, device, undefined, undefined) === true;

/**
 * For hiding all but one: given "soundDetection", the result holds the titles of the other rows.
 */
const titlesBut = (rows: Rows, title: string) =>
  rows.map((row) => row.title).filter((other) => other !== `deviceSettings.${title}`);

/** The first row switches what the others adjust. */
function firstGates(isOff: (value: unknown) => boolean) {
  // Relies on the schema's order, since the switch has to be the first row of the category. If
  // isOff holds for its value, the page shrinks to that row; otherwise the empty arrangement
  // leaves the rows as they are. Spotlight and floodlight take any falsy value as off, recording
  // only "OFF".
  return (device: Device, rows: Rows): Arrangement => {
    const [first] = rows;
    if (!first) {
      logger.warn("Error while getting current setting value due to:", "the page has no rows");
      return {};
    }
    return isOff(getCurrentSettingValue(device, first)) ? { settings: [first] } : {};
  };
}

/** Each of the rows is there only while the one that is named with it is on. */
const shownWith =
  (...pairs: readonly [title: string, gate: string][]) =>
  (device: Device, rows: Rows): Arrangement => ({
    hideItemTitles: pairs
      .filter(([, gate]) => !isOn(device, named(rows, gate)))
      .map(([title]) => `deviceSettings.${title}`),
  });

const CELSIUS = 1;

/**
 * With the maximum alert off and the minimum alert on, only the maximumTemperature row is hidden.
 */
const arrangeLimits = shownWith(
  ["maximumTemperature", "maxTemperatureAlert"],
  ["minimumTemperature", "minTemperatureAlert"],
);

/** A limit shows while its alert is on. Of its rows for each unit, that in which the device measures counts. */
export function arrangeTemperature(device: Device, rows: Rows) {
  // Names the unit to drop rather than the one to keep, so that rows without a unit, such as a
  // switch, stay. Mode 1 drops "F"; any other mode, or none, drops "C".
  const otherUnit = device.getAcceptedSetting("temperature.mode") === CELSIUS ? "F" : "C";
  return {
    ...arrangeLimits(device, rows),
    settings: rows.filter(({ range }) => range.unit !== otherUnit),
  };
}

const DIGITAL_CHIME = 2;

/**
 * Ringtone and volume need chime type 2 and a ringtoneSelection row, and the ringtone also needs
 * the chime to be bound. Type 2 with chimePaired at 0 therefore hides just the ringtone and offers
 * to bind. Another type hides both and leaves isChimeBound undefined, which means no button.
 */
function arrangeChime(device: Device, rows: Rows): Arrangement {
  const type = named(rows, "chimeType");
  const isSelectable =
    type !== undefined &&
    named(rows, "ringtoneSelection") !== undefined &&
    getCurrentSettingValue(device, type) === DIGITAL_CHIME;
  const isBound = device.data.audio?.chimePaired === 1;
  return {
    hideItemTitles: [
      ...(isSelectable && isBound ? [] : ["deviceSettings.ringtoneSelection"]),
      ...(isSelectable ? [] : ["deviceSettings.volume"]),
    ],
    isChimeBound: isSelectable ? isBound : undefined,
  };
}

/**
 * The keys have to match the results of batteryLevelOf, which index this table.
 */
const BATTERY_LEVELS = {
  low: "deviceSettings.batteryLevelLow",
  medium: "deviceSettings.batteryLevelMedium",
  high: "deviceSettings.batteryLevelHigh",
} as const;

/**
 * Number(null) is 0, so a missing level is made NaN first to keep it apart from a battery that is
 * really at 0.
 */
const getBatteryLevel = (level: unknown): string =>
  translate(BATTERY_LEVELS[batteryLevelOf(Number(level ?? Number.NaN))]);

/**
 * The order decides: mains power comes before charging, and only a battery that isn't charging is
 * put as low, medium or high. A charging battery at 40 that isn't full reads as the charging text
 * followed by "(40%)".
 */
function describeLevel(device: Device, level: unknown): string {
  if (device.isACPowered) return translate("deviceSettings.batteryACPlugged");
  if (!device.isBatteryCharging) return getBatteryLevel(level);
  const state = translate(
    isFullyCharged(Number(level)) ? "deviceSettings.batteryFullyCharged" : "deviceSettings.batteryCharging",
  );
  return `${state} (${level}%)`;
}

/**
 * Solar is asked before charging, so a solar device is named as such even while its battery
 * charges.
 */
function describeSource(device: Device): string {
  if (device.isACPowered) return translate("deviceSettings.powerModeACPlugged");
  if (device.isSolarPowered) return translate("deviceSettings.powerModeSolar");
  return translate(
    device.isBatteryCharging ? "deviceSettings.powerModeCharging" : "deviceSettings.powerModeUnplugged",
  );
}

/**
 * Hides no rows and changes only how values are worded. The power source comes from the device's
 * flags without a look at the row's own value, and rows other than the two named here keep their
 * plain value.
 */
const arrangeBattery = (device: Device): Arrangement => ({
  getSettingValue(row) {
    if (row.settingId === "powerSource") return describeSource(device);
    const value = getCurrentSettingValue(device, row);
    return row.settingId === "batteryLevel" ? describeLevel(device, value) : value;
  },
});

/** The pages that show a part of a device's settings, by their routes. */
export const categoryPages = {
  deviceAbout: {
    categories: ["deviceSettings.about", "deviceSettings.firmware"],
    missingTx: "deviceSettings.noTechInfoFound",
    headerTx: "deviceSettings.technicalInformation",
  },
  deviceAudio: {
    categories: ["deviceSettings.audio"],
    missingTx: "deviceSettings.noAudioFound",
    // With detection off, its own switch has to stay, or the user couldn't turn it on again from
    // this page.
    arrange: (device, rows) => ({
      hideItemTitles: device.isCameraSoundDetectionOn ? [] : titlesBut(rows, "soundDetection"),
    }),
  },
  deviceVideo: { categories: ["deviceSettings.video"], missingTx: "deviceSettings.noVideoFound" },
  deviceDetections: {
    categories: ["deviceSettings.motion"],
    missingTx: "deviceSettings.noDetectionsFound",
    testID: "deviceDetection",
    arrange: (device, rows) => ({
      hideItemTitles: device.isCameraMotionDetectionOn ? [] : titlesBut(rows, "motionDetection"),
    }),
  },
  deviceSpotlight: {
    categories: ["deviceSettings.spotlight"],
    missingTx: "deviceSettings.noSpotlightSettingsFound",
    arrange: firstGates((value) => !value),
  },
  deviceFloodlight: {
    categories: ["deviceSettings.floodlight"],
    missingTx: "deviceSettings.noFloodlightSettingsFound",
    arrange: firstGates((value) => !value),
  },
  deviceLightSensor: {
    categories: ["deviceSettings.light"],
    missingTx: "deviceSettings.noLightsFound",
    arrange: shownWith(["lightDuration", "motionLightSensor"]),
  },
  deviceSiren: { categories: ["deviceSettings.siren"], missingTx: "deviceSettings.noSirenFound" },
  devicePIRSensor: {
    categories: ["deviceSettings.pirSensors"],
    missingTx: "deviceSettings.noPIRSensorFound",
    // Here the dependent row stays visible and is only disabled. One of the two zones being on is
    // enough to enable it.
    arrange: (device, rows) => {
      const isWatching = ["leftZone", "rightZone"].some((zone) => isOn(device, named(rows, zone)));
      return { disableItemTitles: isWatching ? [] : ["deviceSettings.sensitivity"] };
    },
  },
  deviceRecording: {
    categories: ["deviceSettings.recording"],
    missingTx: "deviceSettings.noRecordingFound",
    arrange: firstGates((value) => value === "OFF"),
  },
  deviceBellAndChime: {
    categories: ["deviceSettings.chime"],
    missingTx: "deviceSettings.noBellAndChimeFound",
    arrange: arrangeChime,
  },
  deviceBattery: {
    categories: ["deviceSettings.battery"],
    missingTx: "deviceSettings.noBatteryFound",
    arrange: arrangeBattery,
  },
  deviceTemperature: {
    categories: ["deviceSettings.temperature"],
    missingTx: "deviceSettings.noTemperatureFound",
    arrange: arrangeTemperature,
  },
} satisfies Record<string, CategoryPage>;

/**
 * Because the table uses satisfies instead of a type annotation, its literal keys survive, and a
 * new entry joins this union by itself.
 */
export type CategoryRoute = keyof typeof categoryPages;

/**
 * The wider return type lets callers read optional fields, such as arrange or testID, that some
 * entries don't have.
 */
export const categoryPageOf = (route: CategoryRoute): CategoryPage => categoryPages[route];
