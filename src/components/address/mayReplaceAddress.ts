import { compareStructural } from "mobx";
import { translate } from "@/core/i18n";
import { Alert } from "@/platform/alert";
import type { AddressFormValues } from "./addressValues";

interface Addresses {
  /** With which the user began. */
  found: Partial<AddressFormValues> | undefined;
  own: AddressFormValues;
  newest: AddressFormValues;
  /** The newest as the user reads it. */
  newestText: string | undefined;
}

/**
 * Whether the user's address is to be stored over another one that somebody else has stored meanwhile. He chooses: parts of
 * both could make an address that doesn't exist.
 */
export async function mayReplaceAddress({ found, own, newest, newestText }: Addresses): Promise<boolean> {
  if ([found, own].some((known) => compareStructural(known, newest))) return true;
  return new Promise((resolve) => {
    Alert.alert(
      translate("editAddress.replacedTitle"),
      translate("editAddress.replacedMessage", {
        address: newestText || translate("locationManagement.noAddress"),
      }),
      [
        { text: translate("editAddress.keepTheirs"), onPress: () => resolve(false) },
        { text: translate("editAddress.keepOwn"), onPress: () => resolve(true) },
      ],
      { cancelable: false },
    );
  });
}
