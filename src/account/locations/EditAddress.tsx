/*
 * Offers two pages for the address of an existing home, both built on `AddressEditor`. They differ
 * in how they find the home, in their texts and in whether `rules` check the input. On saving, the
 * editor fetches the locations anew, lets `mayReplaceAddress` compare what the user started from,
 * what he entered and what is stored now, and then writes and goes back.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import type { Resolver } from "react-hook-form";
import { refreshLocations, useFreshAccount } from "@/auth";
import type { HomeLocation } from "@/auth/stores/types";
import { useSaving } from "@/common/useSaving";
import { BackHeader, CloudWait, Screen, Text } from "@/components";
import {
  type AddressFormValues,
  DEFAULT_COUNTRY_CODE,
  findCountryCode,
  toAddressFormValues,
  toAddressRecord,
} from "@/components/address/addressValues";
import { EditAddressForm } from "@/components/address/EditAddressForm";
import { mayReplaceAddress } from "@/components/address/mayReplaceAddress";
import { useAddressForm } from "@/components/address/useAddressForm";
import type { TranslationKey } from "@/content/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { FormPage } from "../form/FormPage";
import { editAddressFormSchemaFactory } from "./addressRules";
import { usePageLocation } from "./usePageLocation";

/**
 * Apart from `location`, `rules` and `titleTx`, these are handed on to `FormPage` as they are.
 */
interface AddressEditorProps {
  location: HomeLocation;
  headerTx: TranslationKey;
  buttonTx: TranslationKey;
  buttonIn: "header" | "footer";
  /** Stands over the form. */
  titleTx?: TranslationKey;
  /** Without rules any address will do, also an incomplete one. */
  rules?: () => Resolver<AddressFormValues>;
  testID: string;
}

/**
 * A country that is missing or not recognised falls back to `DEFAULT_COUNTRY_CODE`, so the form
 * has a country from the start.
 */
const valuesOf = ({ address }: HomeLocation): AddressFormValues =>
  toAddressFormValues(address, findCountryCode(address?.country) ?? DEFAULT_COUNTRY_CODE);

/** Edits the address of a home that exists. Whatever fails, the user keeps what he has entered. */
const AddressEditor = observer(function AddressEditor({
  location,
  rules,
  titleTx,
  ...page
}: AddressEditorProps) {
  const { locationStore } = useStores();
  const navigation = useAppNavigation();
  // The initialiser calls the factory once per mount, so the form keeps one resolver across
  // renders.
  const [resolver] = useState(() => rules?.());
  const form = useAddressForm(valuesOf(location), resolver);
  useFreshAccount();
  // `found` holds the values that the form began with, the base for telling what has changed
  // since.
  const { defaultValues: found, isDirty, isValid } = form.formState;

  const { isSaving, save } = useSaving(async (own: AddressFormValues) => {
    const { locationId } = location;
    try {
      // The address may have been changed elsewhere while the form was open, so the comparison
      // needs the list as it is now.
      await locationStore.listLocations();
      // If the fresh list lacks this home, the one that the page was opened with stands in.
      const newest = locationStore.getLocationById(locationId) ?? location;
      const choice = { found, own, newest: valuesOf(newest), newestText: newest.displayAddress };
      // Without consent nothing is written, but the page closes all the same.
      if (await mayReplaceAddress(choice))
        await locationStore.updateLocation(locationId, { address: toAddressRecord(own) });
      navigation.goBack();
    } catch (error) {
      tellFailure(error, { logged: "An error occurred while updating existing location: " });
      // The page stays open after a failure, and the locations are fetched again without waiting
      // for the result.
      refreshLocations({ locationStore });
    }
  });

  // Saving needs a change as well as valid input, so an untouched form cannot be sent.
  // `handleSubmit` validates and calls `save` only if that succeeds.
  return (
    <FormPage
      {...page}
      canSubmit={isDirty && isValid}
      isChanged={isDirty}
      isSaving={isSaving}
      onSubmit={() => void form.handleSubmit(save)()}
    >
      {titleTx && <Text accessibilityRole="header" version={2} preset="sectionTitle" tx={titleTx} />}
      <EditAddressForm formProvider={form} />
    </FormPage>
  );
});

/** The address of the account's primary home, where the account has only one. */
export const EditAccountAddress = observer(function EditAccountAddress() {
  const { primaryLocation } = useStores().locationStore;
  // The editor takes its starting values from the location, so it is mounted only once there is
  // one.
  if (!primaryLocation) {
    return (
      <Screen header={<BackHeader headerTx="editAddress.headerTitle" />} testID="editAddress">
        <CloudWait />
      </Screen>
    );
  }
  return (
    <AddressEditor
      location={primaryLocation}
      headerTx="editAddress.headerTitle"
      buttonTx="editAddress.buttonText"
      buttonIn="footer"
      rules={editAddressFormSchemaFactory}
      testID="editAddress"
    />
  );
});

/** The address of any home; other features open it under a title of their own. */
export const EditExistingLocationAddress = observer(function EditExistingLocationAddress() {
  // The caller may name the header; the title over the form stays the same.
  const { locationId, headerTx = "locationSettings.headerTitle" } = useRouteParams(
    "editExistingLocationAddress",
  );
  const location = usePageLocation(locationId);
  // Until the home is found there is nothing to fill the form with, so the page stays bare.
  if (!location) return <Screen testID="editLocationAddress" />;
  return (
    <AddressEditor
      location={location}
      headerTx={headerTx}
      buttonTx="locationSettings.updateButton"
      buttonIn="header"
      titleTx="locationSettings.addressSectionTitle"
      testID="editLocationAddress"
    />
  );
});
