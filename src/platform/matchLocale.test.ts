/*
 * Checks `matchLocale` against four offered tags: the first preference with a match wins, whatever
 * its region or case.
 */
import { matchLocale } from "./matchLocale";

test.each([
  [["es-MX", "en-US"], "es"],
  [["fr-FR"], "fr-CA"],
  [["de-DE", "ja-JP"], "ja"],
  [["EN-gb"], "en"],
  [["de-DE"], undefined],
])("a phone set to %j is served in %s", (preferred, served) => {
  expect(matchLocale(preferred, ["en", "es", "fr-CA", "ja"])).toBe(served);
});
