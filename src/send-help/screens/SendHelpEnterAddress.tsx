/*
 * Has the user confirm the primary home's address, stores it if he has changed it, and then goes
 * on with the set-up. An address equal to the stored one goes on at once; any other is first
 * spelled out in an alert. Saving then reads the locations anew, since the address may have
 * changed elsewhere, and writes only if mayReplaceAddress agrees. A refusal or a failure keeps the
 * user on the page.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { LocationAddressModel, useFreshAccount } from "@/auth";
import type { HomeLocation } from "@/auth/stores/types";
import {
  type AddressFormValues,
  toAddressFormValues,
  toAddressRecord,
  US_COUNTRY_CODE,
} from "@/components/address/addressValues";
import { mayReplaceAddress } from "@/components/address/mayReplaceAddress";
import { useAddressForm } from "@/components/address/useAddressForm";
import { translate, translateGroup } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { AddressRecord } from "@/core/sdk/operations";
import { tellFailure } from "@/core/tellFailure";
import { Alert } from "@/platform/alert";
import { editAddressFormSchemaFactory, isSameAddress } from "../addressRules";
import { asMeant } from "../asMeant";
import { AddressPage } from "./AddressPage";

/** With the state's name: nobody notices a wrong code. */
function spellOut({ state = "", ...address }: AddressRecord): string {
  const names: Readonly<Record<string, string>> = translateGroup("usRegions");
  // The model is created only for its displayAddress and is not stored. A state without a name in
  // the list keeps its code.
  return LocationAddressModel.create({ ...address, state: names[state] ?? state }).displayAddress ?? "";
}

function valuesOf(location: HomeLocation | undefined): AddressFormValues {
  const address = asMeant(location?.address);
  return toAddressFormValues(address, address.country || US_COUNTRY_CODE);
}

/** Has the user confirm, as part of the set-up, that his primary home is where help is to be sent. */
export const SendHelpEnterAddress = observer(function SendHelpEnterAddress() {
  const { locationStore } = useStores();
  const { nextRoute } = useRouteParams("sendHelpEnterAddress") ?? {};
  const navigation = useAppNavigation();
  const [isSaving, setSaving] = useState(false);
  const { primaryLocation } = locationStore;
  const [resolver] = useState(editAddressFormSchemaFactory);
  const form = useAddressForm(valuesOf(primaryLocation), resolver);
  // What the form last began with. A reset in save replaces it, so the next attempt is compared
  // with the address that the user has seen since.
  const { defaultValues: found } = form.formState;
  useFreshAccount();

  // The form begins with a state and a country of its own where none is stored, and nobody has confirmed those yet.
  const isStored = isSameAddress(toAddressRecord(form.watch()), primaryLocation?.address);

  const goOn = () => {
    // The route comes as a finished navigation action and is dispatched as it is. Without one the
    // page was opened on its own and simply closes.
    if (nextRoute) navigation.dispatch(nextRoute);
    else navigation.goBack();
  };

  const save = async (address: AddressRecord) => {
    setSaving(true);
    try {
      // Has to come before primaryLocation is read: the one from the render may be outdated, and
      // the id and the address below must belong to the home as it is now.
      await locationStore.listLocations();
      const location = locationStore.primaryLocation;
      if (!location) throw new Error("User does not have primary location set!");
      const newest = valuesOf(location);
      const choice = { found, own: form.getValues(), newest, newestText: location.displayAddress };
      if (!(await mayReplaceAddress(choice))) {
        // He has yet to confirm it.
        form.reset(newest);
        // Leaves without going on, though the finally still runs and ends the saving state.
        return;
      }
      await locationStore.updateLocation(location.locationId, { address });
      // The user may have left during the requests, and going on then would move him away from
      // another page.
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
    // This same address is both spelled out and saved, so what the user agrees to is what gets
    // written, even if the form changes afterwards.
    const address = asMeant(toAddressRecord(values));
    Alert.alert(
      translate("sendHelp.areYouSureTitle"),
      `${translate("sendHelp.areYouSureMessage")}\n\n${spellOut(address)}`,
      [
        { text: translate("sendHelp.cancel"), style: "cancel" },
        { text: translate("sendHelp.continue"), onPress: () => void save(address) },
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
