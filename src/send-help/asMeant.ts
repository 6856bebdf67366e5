/*
 * Trims the parts of a postal address and turns a written-out country or US state into its code;
 * the country is settled first, because it decides whether the state is looked up.
 */
import { findCountryCode, isUS, US_COUNTRY_CODE } from "@/components/address/addressValues";
import { findKeyOf } from "@/core/i18n";
import type { AddressRecord } from "@/core/sdk/operations";

const UNITED_STATES = /^(the )?(u\.?s\.?(a\.?)?|united states( of america)?)$/i;

function toCountry(written: string): string {
  if (UNITED_STATES.test(written)) return US_COUNTRY_CODE;
  // What neither lookup knows is kept as it was written.
  return findCountryCode(written) ?? findCountryCode(written.toUpperCase()) ?? written;
}

/**
 * Two letters pass for a code without a lookup, so "ca" becomes "CA"; a name without a key stays
 * as typed.
 */
const toState = (written: string) =>
  /^[a-z]{2}$/i.test(written) ? written.toUpperCase() : (findKeyOf("usRegions", written) ?? written);

/** A stored address as whoever wrote it meant it: without stray blanks, and with codes for what he wrote out. */
export function asMeant(address: AddressRecord = {}): AddressRecord {
  const country = toCountry(address.country?.trim() ?? "");
  const state = address.state?.trim() ?? "";
  return {
    address_line_1: address.address_line_1?.trim(),
    address_line_2: address.address_line_2?.trim(),
    city: address.city?.trim(),
    state: isUS(country) ? toState(state) : state,
    postal_code: address.postal_code?.trim(),
    country,
  };
}
