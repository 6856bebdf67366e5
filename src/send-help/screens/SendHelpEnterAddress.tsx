import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useFreshLocations } from "@/auth";
import {
  type AddressFormValues,
  toAddressFormValues,
  toAddressRecord,
  US_COUNTRY_CODE,
} from "@/components/address/addressValues";
import { useAddressForm } from "@/components/address/useAddressForm";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { Alert } from "@/platform/alert";
import { editAddressFormSchemaFactory, isSameAddress } from "../addressRules";
import { AddressPage } from "./AddressPage";

/** Has the user confirm, as part of the set-up, that his primary home is where help is to be sent. */
export const SendHelpEnterAddress = observer(function SendHelpEnterAddress() {
  const { locationStore } = useStores();
  const { nextRoute } = useRouteParams("sendHelpEnterAddress") ?? {};
  const navigation = useAppNavigation();
  const [isSaving, setSaving] = useState(false);
  const { primaryLocation } = locationStore;
  const [resolver] = useState(editAddressFormSchemaFactory);
  const form = useAddressForm(toAddressFormValues(primaryLocation?.address, US_COUNTRY_CODE), resolver);
  useFreshLocations();

  // The form begins with a state and a country of its own where none is stored, and nobody has confirmed those yet.
  const isStored = isSameAddress(toAddressRecord(form.watch()), primaryLocation?.address);

  const goOn = () => {
    if (nextRoute) navigation.dispatch(nextRoute);
    else navigation.goBack();
  };

  const save = async (values: AddressFormValues) => {
    setSaving(true);
    try {
      const location = locationStore.primaryLocation;
      if (!location) throw new Error("User does not have primary location set!");
      await locationStore.updateLocation(location.locationId, { address: toAddressRecord(values) });
      if (navigation.isFocused()) goOn();
    } catch (error) {
      // Whoever went on now would have help sent to the old address.
      tellFailure(error, { logged: "An error occurred while updating contact info: " });
    } finally {
      setSaving(false);
    }
  };

  const submit = form.handleSubmit((values) => {
    if (isStored) {
      goOn();
      return;
    }
    Alert.alert(
      translate("sendHelp.areYouSureTitle"),
      translate("sendHelp.areYouSureMessage"),
      [
        { text: translate("sendHelp.cancel"), style: "cancel" },
        { text: translate("sendHelp.continue"), onPress: () => void save(values) },
      ],
      { cancelable: false },
    );
  });

  return (
    <AddressPage
      form={form}
      titleTx={
        primaryLocation?.address?.address_line_1 ? "sendHelp.confirmYourLocation" : "sendHelp.addYourLocation"
      }
      noteTx="sendHelp.willBeSavedAsPrimary"
      next={{ tx: isStored ? "sendHelp.next" : "sendHelp.submit", onPress: () => void submit() }}
      isSaving={isSaving}
      testID="sendHelpEnterAddress"
    />
  );
});
