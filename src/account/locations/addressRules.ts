/*
 * Adds two rules to the shared required parts, a region outside the US and a ZIP code pattern, and
 * builds the form's check from them.
 */
import {
  type AddressRule,
  checkAddress,
  requiredAddressParts,
  zipCodeLike,
} from "@/components/address/addressRules";
import { isUS } from "@/components/address/addressValues";

const rules: readonly AddressRule[] = [
  ...requiredAddressParts,
  {
    field: "region",
    messageTx: "editAddress.errorRegion",
    // An empty region passes for the US alone.
    holds: ({ country, region }) => isUS(country) || region !== "",
  },
  zipCodeLike(/^\d{5}(-\d{4})?$/),
];

/** What the account's own address must be like. */
export const editAddressFormSchemaFactory = () => checkAddress(rules);
