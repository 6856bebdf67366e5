import type { FieldErrors, Resolver } from "react-hook-form";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { type AddressFormValues, isUS } from "./addressValues";

/** What an address must be like, and the words that stand at the field when it isn't. */
export interface AddressRule {
  field: keyof AddressFormValues;
  messageTx: TranslationKey;
  holds: (values: AddressFormValues) => boolean;
}

const filled = (field: keyof AddressFormValues, messageTx: TranslationKey): AddressRule => ({
  field,
  messageTx,
  holds: (values) => values[field].trim() !== "",
});

/** What no address can do without. */
export const requiredAddressParts: readonly AddressRule[] = [
  filled("addressLine1", "editAddress.errorAddress"),
  filled("city", "editAddress.errorCity"),
  filled("postalCode", "editAddress.errorZipCode"),
  filled("country", "editAddress.errorCountry"),
];

/** Which ZIP codes will do. The postal codes of other countries have their own forms, which nobody checks. */
export const zipCodeLike = (form: RegExp): AddressRule => ({
  field: "postalCode",
  messageTx: "editAddress.errorZipCode",
  holds: ({ country, postalCode }) => !isUS(country) || form.test(postalCode),
});

/** Checks an address form against all rules; of each field, the first that is broken speaks. */
export const checkAddress =
  (rules: readonly AddressRule[]): Resolver<AddressFormValues> =>
  (values) => {
    const errors: FieldErrors<AddressFormValues> = {};
    for (const { field, messageTx, holds } of rules) {
      if (!holds(values)) errors[field] ??= { type: "validate", message: translate(messageTx) };
    }
    return Object.keys(errors).length === 0 ? { values, errors: {} } : { values: {}, errors };
  };
