import { type AddressRule, checkAddress, requiredAddressParts } from "@/components/address/addressRules";
import { isUS } from "@/components/address/addressValues";

const US_ZIP_CODE = /^[0-9]{5}(?:-[0-9]{4})?$/;

const rules: readonly AddressRule[] = [
  ...requiredAddressParts,
  {
    field: "region",
    messageTx: "editAddress.errorRegion",
    holds: ({ country, region }) => isUS(country) || region !== "",
  },
  {
    field: "postalCode",
    messageTx: "editAddress.errorZipCode",
    holds: ({ country, postalCode }) => !isUS(country) || US_ZIP_CODE.test(postalCode),
  },
];

/** What the account's own address must be like. */
export const editAddressFormSchemaFactory = () => checkAddress(rules);
