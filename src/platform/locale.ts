import { getCalendars, getLocales } from "expo-localization";
import { matchLocale } from "./matchLocale";

/** The tag among `available` that serves the phone's user best, if any does. */
export function findBestLocale(available: readonly string[]): string | undefined {
  return matchLocale(
    getLocales().map((locale) => locale.languageTag),
    available,
  );
}

/** The phone's country, such as "CA". */
export const getRegion = (): string | undefined => getLocales()[0].regionCode ?? undefined;

/** The phone's time zone, such as "America/Chicago". */
export function getTimeZoneName(): string {
  return getCalendars()[0].timeZone ?? "";
}

/** A phone reads the app's texts in its own language, which is the one that the app took. */
export function tellPageLanguage(_tag: string): void {}
