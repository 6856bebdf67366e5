import { matchLocale } from "./matchLocale";

export function findBestLocale(available: readonly string[]): string | undefined {
  return matchLocale(navigator.languages, available);
}

/** A browser names a language first, and the country only with it. */
export const getRegion = (): string | undefined => new Intl.Locale(navigator.language).region;

export function getTimeZoneName(): string {
  return Intl.DateTimeFormat().resolvedOptions().timeZone;
}

/** Screen readers and the browser's translator go by it. */
export function tellPageLanguage(tag: string): void {
  document.documentElement.lang = tag;
}
