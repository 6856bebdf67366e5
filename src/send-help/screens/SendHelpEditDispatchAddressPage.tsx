/*
 * Edits the address of the draft call only; the stored home isn't written to. The form takes its
 * values from the store's dispatch once, and submitting writes them back there, where the
 * confirmation page reads them.
 */
import { useEffect, useState } from "react";
import { useForm } from "react-hook-form";
import {
  type AddressFormValues,
  toAddressFormValues,
  toAddressRecord,
  US_COUNTRY_CODE,
} from "@/components/address/addressValues";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { editAddressFormSchemaFactory } from "../addressRules";
import { AddressPage } from "./AddressPage";

/** Sends help elsewhere this one time. */
export function SendHelpEditDispatchAddressPage() {
  const { sendHelpStore } = useStores();
  const navigation = useAppNavigation();
  const [resolver] = useState(editAddressFormSchemaFactory);
  // Kept from the first render, so the title doesn't switch between adding and editing while the
  // user types.
  const [address] = useState(() => sendHelpStore.dispatch?.temporaryAddress);
  const isKnown = address?.displayAddress !== undefined;
  const form = useForm<AddressFormValues>({
    defaultValues: toAddressFormValues(address, address?.country || US_COUNTRY_CODE, ""),
    mode: "all",
    resolver,
  });
  // The form's state is a proxy: reading both values during the render is what has the page
  // rendered again when they change.
  const { isDirty, isValid } = form.formState;
  const { trigger } = form;

  // Whoever comes to mend an address sees at once which line it is.
  useEffect(() => {
    if (isKnown) void trigger();
  }, [isKnown, trigger]);

  // Runs only with values that have passed the resolver.
  const submit = form.handleSubmit((values) => {
    sendHelpStore.dispatch?.updateTemporaryAddress(toAddressRecord(values));
    navigation.goBack();
  });

  return (
    <AddressPage
      form={form}
      titleTx={isKnown ? "sendHelp.editYourAddress" : "sendHelp.addYourLocation"}
      noteTx="sendHelp.editDispatchLocationDisclosure"
      next={{ tx: "sendHelp.next", disabled: !isDirty || !isValid, onPress: () => void submit() }}
      testID="sendHelpEditDispatchAddressPage"
    />
  );
}
