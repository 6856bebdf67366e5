/*
 * Matches the phone's time zone, or a value stored by a device, to a record that describes the
 * zone. A fixed list pairs each record with the texts that select it, and a map built from that
 * list at load answers the lookups. `getSupportedTimezone` does the lookup, and
 * `getCurrentTimezoneAndTzDst` builds on it to write the phone's zone for a device. A text that
 * the map doesn't hold ends as Central, so callers get a record in any case and can't tell from it
 * that the text was unknown.
 */
import type { TranslationKey } from "@/content/i18n";
import { getTimeZoneName } from "@/platform/locale";

/**
 * `offset` and `relativeToGmt` state the same distance, once for arithmetic and once as text, and
 * must be changed together: 9.5 goes with "GMT+9:30". The sign inside `tz` runs the other way,
 * counting hours west: "CET-1CEST" has the offset 1, "EST5EDT" has -5. A record's `tz` must also
 * be among its selectors, or the stored value would not lead back to the record.
 */
interface TimeZoneRecord {
  /** Abbreviation. */
  readonly name: string;
  /** What a device stores in its "timeZone" setting. */
  readonly tz: string;
  /**
   * English, whatever the language of the app; `translationKey` is there for a translated name.
   */
  readonly description: string;
  /**
   * Goes out unchanged as the `timezone` of `getCurrentTimezoneAndTzDst`, so its format matters
   * beyond display.
   */
  readonly relativeToGmt: string;
  /** Hours east of GMT. */
  readonly offset: number;
  /** Abbreviation of the zone's other season, or its own when it has none. */
  readonly daylightName: string;
  /**
   * Records may share a key: PST and PDT both have the Pacific one.
   */
  readonly translationKey: TranslationKey;
}

/**
 * Stands outside the list because it serves twice: for its own selectors, and as the answer for a
 * text that selects nothing.
 */
const central: TimeZoneRecord = {
  name: "CST",
  tz: "CST6CDT",
  description: "Central Standard Time",
  relativeToGmt: "GMT-6:00",
  offset: -6,
  daylightName: "CDT",
  translationKey: "deviceSettings.timezone.central",
};

/** Each with the texts that select it: names of the phone's zone, and values that devices store. */
const zones: readonly (readonly [selectors: readonly string[], zone: TimeZoneRecord])[] = [
  [
    ["America/Denver", "US/Mountain", "MST", "MST7MDT"],
    {
      name: "MST",
      tz: "MST7MDT",
      description: "Mountain Standard Time",
      relativeToGmt: "GMT-7:00",
      offset: -7,
      daylightName: "MDT",
      translationKey: "deviceSettings.timezone.mountain",
    },
  ],
  [
    ["America/New_York", "US/Eastern", "EST", "EST5EDT"],
    {
      name: "EST",
      tz: "EST5EDT",
      description: "Eastern Standard Time",
      relativeToGmt: "GMT-5:00",
      offset: -5,
      daylightName: "EDT",
      translationKey: "deviceSettings.timezone.eastern",
    },
  ],
  [
    ["America/Los_Angeles", "US/Pacific", "PST", "PST8PDT"],
    {
      name: "PST",
      tz: "PST8PDT",
      description: "Pacific Standard Time",
      relativeToGmt: "GMT-8:00",
      offset: -8,
      daylightName: "PDT",
      translationKey: "deviceSettings.timezone.pacific",
    },
  ],
  [["America/Chicago", "US/Central", "CST", "CST6CDT"], central],
  [
    ["Pacific/Honolulu", "US/Hawaii", "HST", "HST10"],
    {
      name: "HST",
      tz: "HST",
      description: "Hawaii Standard Time",
      relativeToGmt: "GMT-10:00",
      offset: -10,
      daylightName: "HST",
      translationKey: "deviceSettings.timezone.hawaii",
    },
  ],
  [
    ["PDT"],
    {
      name: "PDT",
      tz: "PDT",
      description: "Pacific Daylight Time",
      relativeToGmt: "GMT-7:00",
      offset: -7,
      daylightName: "PST",
      translationKey: "deviceSettings.timezone.pacific",
    },
  ],
  [
    ["MDT"],
    {
      name: "MDT",
      tz: "MDT",
      description: "Mountain Daylight Time",
      relativeToGmt: "GMT-6:00",
      offset: -6,
      daylightName: "MST",
      translationKey: "deviceSettings.timezone.mountain",
    },
  ],
  [
    ["EDT"],
    {
      name: "EDT",
      tz: "EDT",
      description: "Eastern Daylight Time",
      relativeToGmt: "GMT-4:00",
      offset: -4,
      daylightName: "EST",
      translationKey: "deviceSettings.timezone.eastern",
    },
  ],
  [
    ["CDT"],
    {
      name: "CDT",
      tz: "CDT",
      description: "Central Daylight Time",
      relativeToGmt: "GMT-5:00",
      offset: -5,
      daylightName: "CST",
      translationKey: "deviceSettings.timezone.central",
    },
  ],
  [
    ["HADT"],
    {
      name: "HADT",
      tz: "HADT",
      description: "Hawaii-Aleutian Daylight Time",
      relativeToGmt: "GMT-9:00",
      offset: -9,
      daylightName: "HST",
      translationKey: "deviceSettings.timezone.hawaii",
    },
  ],
  [
    ["AK", "AKDT", "AKST9AKDT"],
    {
      name: "AKDT",
      tz: "AKDT",
      description: "Alaska Daylight Time",
      relativeToGmt: "GMT-8:00",
      offset: -8,
      daylightName: "AKST",
      translationKey: "deviceSettings.timezone.alaska",
    },
  ],
  [
    ["AST4"],
    {
      name: "AST",
      tz: "AST4",
      description: "Atlantic Standard Time",
      relativeToGmt: "GMT-4:00",
      offset: -4,
      daylightName: "ADT",
      translationKey: "deviceSettings.timezone.atlantic",
    },
  ],
  [
    ["PRT4"],
    {
      name: "PRT",
      tz: "PRT4",
      description: "Puerto Rico Time",
      relativeToGmt: "GMT-4:00",
      offset: -4,
      daylightName: "PRT",
      translationKey: "deviceSettings.timezone.puertoRico",
    },
  ],
  [
    ["CET-1CEST"],
    {
      name: "CET",
      tz: "CET-1CEST",
      description: "Central European Time",
      relativeToGmt: "GMT+1:00",
      offset: 1,
      daylightName: "CEST",
      translationKey: "deviceSettings.timezone.centralEuropean",
    },
  ],
  [
    ["EET-2EEST"],
    {
      name: "EET",
      tz: "EET-2EEST",
      description: "Eastern European Time",
      relativeToGmt: "GMT+2:00",
      offset: 2,
      daylightName: "EEST",
      translationKey: "deviceSettings.timezone.easternEuropean",
    },
  ],
  [
    ["GMT0BST"],
    {
      name: "GMT",
      tz: "GMT0BST",
      description: "GMT/British Time",
      relativeToGmt: "GMT+0:00",
      offset: 0,
      daylightName: "BST",
      translationKey: "deviceSettings.timezone.gmt",
    },
  ],
  [
    ["AEST-10AEDT"],
    {
      name: "AEST",
      tz: "AEST-10AEDT",
      description: "Australian Eastern Time",
      relativeToGmt: "GMT+10:00",
      offset: 10,
      daylightName: "AEDT",
      translationKey: "deviceSettings.timezone.australianEastern",
    },
  ],
  [
    ["ACST-9:30ACDT"],
    {
      name: "ACST",
      tz: "ACST-9:30ACDT",
      description: "Australian Central Time",
      relativeToGmt: "GMT+9:30",
      offset: 9.5,
      daylightName: "ACDT",
      translationKey: "deviceSettings.timezone.australianCentral",
    },
  ],
  [
    ["AWST-8"],
    {
      name: "AWST",
      tz: "AWST-8",
      description: "Australian Western Time",
      relativeToGmt: "GMT+8:00",
      offset: 8,
      daylightName: "AWST",
      translationKey: "deviceSettings.timezone.australianWestern",
    },
  ],
];

/**
 * One entry for each selector: the four texts of the first zone lead to the same record object. A
 * selector must stand in the list once, since a map keeps the last value set for a key and the
 * earlier zone would lose it without an error.
 */
const zoneBySelector = new Map(
  zones.flatMap(([selectors, zone]) => selectors.map((selector) => [selector, zone])),
);

/** The zone of a device's stored value or of a zone name, by default the phone's. Any other counts as Central. */
export function getSupportedTimezone(value?: string): TimeZoneRecord {
  // `||` lets an empty text fall back to the phone's zone, just as a missing one does. A text that
  // is filled but unknown doesn't try the phone's zone; it goes straight to Central.
  return zoneBySelector.get(value || getTimeZoneName()) ?? central;
}

/**
 * A negative number brings its own minus, so only the plus has to be added. Zero gets one too: 0
 * gives "+0", 9.5 gives "+9.5" and -5 gives "-5".
 */
const signed = (hours: number) => (hours >= 0 ? `+${hours}` : `${hours}`);

/** The phone's zone in the two forms that devices take, the second with its daylight-saving rule. */
export function getCurrentTimezoneAndTzDst(): { timezone: string; tz_dst: string } {
  // Both results come from one record, so they can't speak of different zones.
  const { name, offset, daylightName, relativeToGmt } = getSupportedTimezone();
  // Takes the sign of `offset`, not that of `tz`: a phone in America/New_York gives "EST-5".
  const standardTime = name + signed(offset);
  // The hour is added to the number before the sign is written, so it moves east on both sides of
  // zero: -5 + 1 gives "EDT-4", 9.5 + 1 gives "ACDT+10.5".
  const daylightTime = daylightName + signed(offset + 1);
  return {
    timezone: relativeToGmt,
    // From the second Sunday of March to the first Sunday of November.
    tz_dst: `${standardTime}${daylightTime},M3.2.0/02:00:00,M11.1.0/02:00:00`,
  };
}
