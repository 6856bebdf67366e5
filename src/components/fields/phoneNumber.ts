import {
  AsYouType,
  type CountryCode,
  getCountryCallingCode,
  isPossiblePhoneNumber,
  parseIncompletePhoneNumber,
  parsePhoneNumberFromString,
} from "libphonenumber-js";
import { translate } from "@/core/i18n";

export type { CountryCode };

const DEFAULT_REGION: CountryCode = "US";
const NORTH_AMERICA = "1";

/** A "+" with digits behind it: the number already says where it belongs. */
const isInternational = (text: string) => /^\+\d/.test(text);

/** The form rule of phone fields: the message for a number that can't exist, else nothing. */
export function validatePhoneNumber(value: string | null | undefined): string | undefined {
  return value && isPossiblePhoneNumber(value) ? undefined : translate("textFieldPhone.invalidPhoneNumber");
}

export function regionOf(value: string | undefined): CountryCode {
  return (value && parsePhoneNumberFromString(value, DEFAULT_REGION)?.country) || DEFAULT_REGION;
}

/** What the input shows of an international number: the part behind the region's calling code. */
export function nationalPart(value: string | undefined, region: CountryCode): string {
  return parseIncompletePhoneNumber(value ?? "").replace(`+${getCountryCallingCode(region)}`, "");
}

/** Reads what was typed, pasted or filled in. A whole international number brings its region along. */
export function readPhoneInput(text: string, region: CountryCode): { value: string; region: CountryCode } {
  const whole = parsePhoneNumberFromString(text);
  if (whole && (whole.country || whole.countryCallingCode === NORTH_AMERICA)) {
    return { value: whole.number, region: whole.country ?? DEFAULT_REGION };
  }
  const digits = parseIncompletePhoneNumber(text);
  if (isInternational(digits)) return { value: digits, region };
  return { value: parseIncompletePhoneNumber(`+${getCountryCallingCode(region)}${text}`), region };
}

/** The number as it stands in the input, moved to another region. */
export function moveToRegion(shown: string, region: CountryCode): string {
  const code = getCountryCallingCode(region);
  if (!isInternational(shown)) return `+${code}${shown}`;
  const reader = new AsYouType();
  reader.input(shown);
  return `+${code}${shown.slice(1 + (reader.getCallingCode()?.length ?? 0))}`;
}
