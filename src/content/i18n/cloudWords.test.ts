/*
 * Runs sample phrases through the real translations in three languages, checking words, decimal
 * signs and the non-breaking spaces before units.
 */
import { cloudText } from "@/core/cloudText";
import { registeri18n } from "@/core/i18n";
import { formatPercent } from "@/core/numbers";
import * as platformLocale from "@/platform/locale";
import { translations } from ".";

test.each([
  {
    locale: "en",
    words: ["Live view", "Outlet 2", "30 secs", "41.2 GB", "Off", "Left door"],
    percent: "80%",
  },
  {
    locale: "es",
    words: ["Vista en vivo", "Toma 2", "30\u00a0s", "41.2\u00a0GB", "Desactivado", "Left door"],
    percent: "80%",
  },
  {
    locale: "fr-CA",
    words: ["Vue en direct", "Prise 2", "30\u00a0s", "41,2\u00a0Go", "Désactivé", "Left door"],
    percent: "80\u00a0%",
  },
])("what the cloud says is told in $locale, numbers included", async ({ locale, words, percent }) => {
  // Must come before registering, so that the texts are registered with this locale in force.
  jest.spyOn(platformLocale, "findBestLocale").mockReturnValue(locale);
  await registeri18n(translations);
  // One entry is a translation key instead of a phrase; "Left door" must come back unchanged in
  // every language.
  const said = ["Live view", "Outlet 2", "30 secs", "41.2 GB", "deviceSettings.off", "Left door"];
  expect(said.map((word) => cloudText(word))).toEqual(words);
  expect(formatPercent(80)).toBe(percent);
});
