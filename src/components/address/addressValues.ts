import { findKeyOf, translateGroup } from "@/core/i18n";
import type { AddressRecord } from "@/core/sdk/operations";

/** What the user types and picks; nothing is missing, only empty. */
export interface AddressFormValues {
  /** Asked for where the address belongs to a new location. */
  locationName: string;
  addressLine1: string;
  addressLine2: string;
  city: string;
  /** In the United States a code from the list of states counts, elsewhere the free text beside it. */
  state: string;
  region: string;
  postalCode: string;
  country: string;
}

export const US_COUNTRY_CODE = "US";
export const DEFAULT_COUNTRY_CODE = US_COUNTRY_CODE;
export const DEFAULT_US_STATE_CODE = "AL";

/** An address without a country counts as one in the United States. */
export const isUS = (country: string | undefined, fallback = US_COUNTRY_CODE): boolean =>
  (country || fallback) === US_COUNTRY_CODE;

/** The code of a stored country, which may be a code already or a name. */
export function findCountryCode(country: string | undefined): string | undefined {
  if (!country) return undefined;
  return Object.hasOwn(translateGroup("region"), country) ? country : findKeyOf("region", country);
}

/** How a form begins with a stored address. A state or region of one country means nothing in another. */
export function toAddressFormValues(
  address: AddressRecord | undefined,
  country: string,
  defaultState = DEFAULT_US_STATE_CODE,
): AddressFormValues {
  const inUS = isUS(country);
  return {
    locationName: "",
    addressLine1: address?.address_line_1 ?? "",
    addressLine2: address?.address_line_2 ?? "",
    city: address?.city ?? "",
    state: inUS ? address?.state || defaultState : "",
    region: inUS ? "" : (address?.state ?? ""),
    postalCode: address?.postal_code ?? "",
    country,
  };
}

/** How the cloud stores what the form holds. */
export const toAddressRecord = (values: AddressFormValues): AddressRecord => ({
  address_line_1: values.addressLine1,
  address_line_2: values.addressLine2,
  city: values.city,
  state: isUS(values.country) ? values.state : values.region,
  postal_code: values.postalCode,
  country: values.country,
});

export const convertFormValuesToLocationPayload = (values: AddressFormValues, name: string) => ({
  name,
  address: toAddressRecord(values),
});
