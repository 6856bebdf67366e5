import {
  AsYouType,
  type CountryCode,
  getCountryCallingCode,
  isPossiblePhoneNumber,
  isSupportedCountry,
  parseIncompletePhoneNumber,
  parsePhoneNumberFromString,
} from "libphonenumber-js";
import { translate } from "@/core/i18n";
import { getRegion } from "@/platform/locale";

export type { CountryCode };

const DEFAULT_REGION: CountryCode = "US";
const NORTH_AMERICA = "1";

/** A "+" with digits behind it: the number already says where it belongs. */
const isInternational = (text: string) => /^\+\d/.test(text);

/** The form rule of phone fields: the message for a number that can't exist, else nothing. */
export function validatePhoneNumber(value: string | null | undefined): string | undefined {
  return value && isPossiblePhoneNumber(value) ? undefined : translate("textFieldPhone.invalidPhoneNumber");
}

/** Where a number belongs; without one, where the phone does. */
export function regionOf(value: string | undefined): CountryCode {
  if (value) return parsePhoneNumberFromString(value, DEFAULT_REGION)?.country ?? DEFAULT_REGION;
  const region = getRegion() ?? "";
  return isSupportedCountry(region) ? region : DEFAULT_REGION;
}

/** What the input shows of an international number: the part behind the region's calling code. */
export function nationalPart(value: string | undefined, region: CountryCode): string {
  return parseIncompletePhoneNumber(value ?? "").replace(`+${getCountryCallingCode(region)}`, "");
}

/** Without the zero, or whatever else a number has in front only when it is called from its own country. */
function toInternational(typed: string, region: CountryCode): string {
  const national = parsePhoneNumberFromString(typed, region);
  // An unfinished number may still become one that begins like this.
  if (national?.isValid()) return national.number;
  return parseIncompletePhoneNumber(`+${getCountryCallingCode(region)}${typed}`);
}

/** Reads what was typed, pasted or filled in. A whole international number brings its region along. */
export function readPhoneInput(text: string, region: CountryCode): { value: string; region: CountryCode } {
  const whole = parsePhoneNumberFromString(text);
  if (whole && (whole.country || whole.countryCallingCode === NORTH_AMERICA)) {
    return { value: whole.number, region: whole.country ?? DEFAULT_REGION };
  }
  const digits = parseIncompletePhoneNumber(text);
  if (isInternational(digits)) return { value: digits, region };
  return { value: toInternational(text, region), region };
}

/** The number as it stands in the input, moved to another region. */
export function moveToRegion(shown: string, region: CountryCode): string {
  if (!isInternational(shown)) return toInternational(shown, region);
  const reader = new AsYouType();
  reader.input(shown);
  return toInternational(shown.slice(1 + (reader.getCallingCode()?.length ?? 0)), region);
}
