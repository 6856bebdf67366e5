import { getCalendars, getLocales } from "expo-localization";
import { matchLocale } from "./matchLocale";

/** The tag among `available` that serves the phone's user best, if any does. */
export function findBestLocale(available: readonly string[]): string | undefined {
  return matchLocale(
    getLocales().map((locale) => locale.languageTag),
    available,
  );
}

/** The phone's time zone, such as "America/Chicago". */
export function getTimeZoneName(): string {
  return getCalendars()[0].timeZone ?? "";
}
