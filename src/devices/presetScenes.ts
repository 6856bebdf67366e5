import { isTranslationKey, translate } from "@/core/i18n";

/** The cloud's words for a light's scenes have texts under the same names; a new one is shown as it is. */
export function describePreset(group: "title" | "type" | "movement", word: string): string {
  const name = word.toLowerCase().replace(/\s/g, "");
  const key = `deviceSettings.scene.${group === "title" ? "" : `${group}.`}${name}`;
  return isTranslationKey(key) ? translate(key) : word;
}
