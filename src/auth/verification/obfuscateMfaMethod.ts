import { parsePhoneNumberFromString } from "libphonenumber-js";

/** Where a code went, as messages show it: an e-mail address in full, of a phone number the last two digits. */
export function obfuscateMfaMethod(phoneNumber?: string, email?: string): string {
  if (!phoneNumber) return email ?? "";
  const masked = parsePhoneNumberFromString(phoneNumber)?.formatNational().replace(/\d/g, "x") ?? "";
  return masked.replace(/xx$/, phoneNumber.slice(-2));
}
