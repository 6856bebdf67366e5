import { isTranslationKey, translate } from "@/core/i18n";
import { StringUtils } from "@/core/strings";

/** What kind of device it is, for users. */
export function describeDeviceType(type: string): string {
  const key = `deviceType.${type}`;
  return isTranslationKey(key) ? translate(key) : StringUtils.humanize(type);
}

/** The same within a sentence, where only abbreviations keep their capitals. */
export const mentionDeviceType = (type: string): string =>
  describeDeviceType(type).replace(/^\p{Lu}(?!\p{Lu})/u, (letter) => letter.toLocaleLowerCase());
