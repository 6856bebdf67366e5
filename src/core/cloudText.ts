import { i18n, isTranslationKey, type TranslateValues, translate } from "./i18n";
import { formatNumber } from "./numbers";

const NUMBER = /\d+(\.\d+)?/;

/** "Live view" is found under "live_view", and "30 secs" under "n_secs". */
const keyOf = (word: string): string =>
  `cloudWords.${word
    .replace(NUMBER, "n")
    .toLowerCase()
    .replaceAll(/[^\p{L}\p{N}]+/gu, "_")}`;

/**
 * What the cloud calls something, in the user's language: the key of a text, or an English word or measure that the app
 * knows. Any other text stays as it is.
 */
export function cloudText(word: string, values?: TranslateValues): string {
  if (isTranslationKey(word)) return translate(word, values);
  const key = keyOf(word);
  // English stays as the cloud writes it.
  if (i18n.locale === "en" || !isTranslationKey(key)) return word;
  const number = NUMBER.exec(word)?.[0];
  return translate(key, number === undefined ? {} : { n: formatNumber(Number(number)) });
}
