/*
 * Sets American English, written from left to right, with Toronto's time zone and a twelve-hour
 * clock.
 */
import type { NativePackage } from "./types";

export const localization: NativePackage = () => ({
  expoModules: {
    ExpoLocalization: {
      getCalendars: () => [{ calendar: "gregory", timeZone: "America/Toronto", uses24hourClock: false }],
      getLocales: () => [
        { languageCode: "en", languageTag: "en-US", regionCode: "US", textDirection: "ltr" },
      ],
    },
  },
});
