import { type AddressRule, checkAddress, requiredAddressParts } from "@/components/address/addressRules";
import { isUS, toAddressFormValues } from "@/components/address/addressValues";
import type { AddressRecord } from "@/core/sdk/operations";

const US_ZIP_CODE = /^\d{5}(-?\s?\d{4})?$/;

/** Where help can be sent to; territories and military mail are out of its reach. */
const usStates: ReadonlySet<string> = new Set(
  (
    "AL AK AZ AR CA CO CT DE DC FL GA HI ID IL IN IA KS KY LA ME MD MA MI MN MS MO MT NE NV NH NJ NM NY NC ND OH OK " +
    "OR PA RI SC SD TN TX UT VT VA WA WV WI WY"
  ).split(" "),
);

export const isUSState = (code: string): boolean => usStates.has(code);

const rules: readonly AddressRule[] = [
  ...requiredAddressParts,
  { field: "country", messageTx: "editAddress.errorUsOnly", holds: ({ country }) => isUS(country) },
  { field: "state", messageTx: "editAddress.errorUsOnly", holds: ({ state }) => isUSState(state) },
  {
    field: "postalCode",
    messageTx: "editAddress.errorZipCode",
    holds: ({ country, postalCode }) => !isUS(country) || US_ZIP_CODE.test(postalCode),
  },
];

/** What an address must be like for help to find it. */
export const editAddressFormSchemaFactory = () => checkAddress(rules);

/** Whether help can be sent to an address as it is stored. */
export function isInReach(address: AddressRecord): boolean {
  const values = toAddressFormValues(address, address.country ?? "", "");
  return rules.every(({ holds }) => holds(values));
}

/** Whether two addresses are the same to whoever has to find them. */
export function isSameAddress(one: AddressRecord = {}, other: AddressRecord = {}): boolean {
  const parts = ["address_line_1", "address_line_2", "city", "state", "postal_code", "country"] as const;
  return parts.every((part) => (one[part] ?? "") === (other[part] ?? ""));
}
