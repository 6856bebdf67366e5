import { parsePhoneNumberFromString } from "libphonenumber-js";

const NORTH_AMERICA = "1";

/**
 * "+33612345678": how a number is called from anywhere, and how the cloud gets it. Records may have it with blanks, or with
 * the zero that only callers in its own country dial.
 */
export const toDialable = (phoneNumber: string | undefined): string | undefined =>
  parsePhoneNumberFromString(phoneNumber ?? "")?.number;

/** Spaced as its country writes it: "+33 6 12 34 56 78", "+1 (202) 555 0123". */
export function spacePhoneNumber(phoneNumber: string): string {
  const parsed = parsePhoneNumberFromString(phoneNumber);
  if (!parsed) return phoneNumber;
  const spaced = parsed.formatInternational();
  return parsed.countryCallingCode === NORTH_AMERICA ? spaced.replace(/ (\d{3}) /, " ($1) ") : spaced;
}
