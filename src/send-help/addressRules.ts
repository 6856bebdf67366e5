import {
  type AddressRule,
  checkAddress,
  requiredAddressParts,
  zipCodeLike,
} from "@/components/address/addressRules";
import { isUS, toAddressFormValues } from "@/components/address/addressValues";
import type { TranslationKey } from "@/content/i18n";
import type { AddressRecord } from "@/core/sdk/operations";
import { asMeant } from "./asMeant";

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
  zipCodeLike(/^\s*\d{5}(-?\s?\d{4})?\s*$/),
];

/** What an address must be like for help to find it. */
export const editAddressFormSchemaFactory = () => checkAddress(rules);

/** What keeps help from finding an address, in the words that stand at the field in question; nothing when all is well. */
export function findAddressProblem(address: AddressRecord): TranslationKey | undefined {
  const meant = asMeant(address);
  const values = toAddressFormValues(meant, meant.country ?? "", "");
  return rules.find(({ holds }) => !holds(values))?.messageTx;
}

/** Whether two addresses are the same to whoever has to find them. */
export function isSameAddress(one?: AddressRecord, other?: AddressRecord): boolean {
  const [first, second] = [asMeant(one), asMeant(other)];
  const parts = ["address_line_1", "address_line_2", "city", "state", "postal_code", "country"] as const;
  return parts.every((part) => (first[part] ?? "") === (second[part] ?? ""));
}
