/*
 * Takes the address for a new home and then sends the user on, either to `nextRoute` or to the
 * page that moves devices in. `isDirty` decides whether the button saves or skips. `saveHome`
 * picks between creating a home and updating one, and `createdId` carries its answer over to later
 * tries, so that pressing again after a failure goes on with the same home.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { useForm } from "react-hook-form";
import { StyleSheet } from "react-native";
import type { HomeLocation } from "@/auth/stores/types";
import { useSaving } from "@/common/useSaving";
import { CloudWait, Screen, Text } from "@/components";
import {
  type AddressFormValues,
  convertFormValuesToLocationPayload,
  DEFAULT_COUNTRY_CODE,
  toAddressFormValues,
} from "@/components/address/addressValues";
import { EditAddressForm } from "@/components/address/EditAddressForm";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { moveDevice } from "@/dashboard";
import { FormPage } from "../form/FormPage";

const styles = StyleSheet.create({ explanation: { marginTop: 8, marginBottom: 24 } });

const emptyForm = toAddressFormValues(undefined, DEFAULT_COUNTRY_CODE, "");

/** The address of a new home, which may wait. A new user names his home here too. */
export const EditNewLocationAddress = observer(function EditNewLocationAddress() {
  // The route may come without parameters. By default the page is the first of its flow, moves no
  // devices and asks for no name.
  const {
    locationId,
    screensNavigated = 1,
    devices = [],
    nextRoute,
    showLocationNameField = false,
  } = useRouteParams("editNewLocationAddress") ?? {};
  const stores = useStores();
  const { locationStore } = stores;
  const { locations, primaryLocation } = locationStore;
  const navigation = useAppNavigation();
  const form = useForm<AddressFormValues>({ mode: "all", defaultValues: emptyForm });
  const { isDirty } = form.formState;
  /** A home that exists is completed and not made again, whatever fails after it. */
  const createdId = useRef(locationId);

  // The devices move one after another, and a failure leaves the rest where they are. A new try
  // goes through the whole list again.
  const moveDevicesIn = async (id: string) => {
    for (const deviceId of devices) await moveDevice(stores, { deviceId, locationId: id });
  };

  const saveHome = async (values: AddressFormValues): Promise<HomeLocation | undefined> => {
    // The cloud gives each new account a home, which nobody has named yet.
    const unusedId =
      showLocationNameField && primaryLocation?.isPristine ? primaryLocation.locationId : undefined;
    // A home from the route or an earlier try wins over the account's unused one. With neither, a
    // new home is created.
    const id = createdId.current ?? unusedId;
    const { name, address } = convertFormValuesToLocationPayload(values, values.locationName);
    if (!id) {
      const created = await locationStore.createLocation(name, address);
      // This is kept before any device moves. If a move fails, the next press updates this home
      // and does not create a second.
      createdId.current = created?.locationId;
      return created;
    }
    // The unused home is kept as well: once it has been updated it may no longer be pristine, and
    // a retry would not find it again.
    createdId.current = id;
    // A name of blanks only is left out, so it does not overwrite the one that the home has. With
    // "Cabin", name and address are both sent.
    return locationStore.updateLocation(id, name.trim() ? { name, address } : { address });
  };

  const { isSaving, save } = useSaving(async (values: AddressFormValues) => {
    try {
      // An untouched form with a route to go to writes no home. Without `nextRoute` even an empty
      // form is saved, because the next page needs the id of a home.
      if (!isDirty && nextRoute) {
        if (locationId) await moveDevicesIn(locationId);
        navigation.dispatch(nextRoute);
        return;
      }
      const home = await saveHome(values);
      if (!home) throw new Error("EditNewLocationAddress: no location, cannot continue.");
      const { locationId: homeId, displayName: locationName } = home;
      await moveDevicesIn(homeId);
      // The user may have left during the waits, and then must not be pulled on to another page.
      // The home and the moves stay done.
      if (!navigation.isFocused()) return;
      if (nextRoute) navigation.dispatch(nextRoute);
      else {
        // The count grows by one for this page.
        navigation.push("locationDeviceMoveFrom", {
          locationId: homeId,
          screensNavigated: screensNavigated + 1,
          subtitleText: translate("locationDeviceMoveFrom.subtitleCreate", { locationName }),
          allowEmptySave: true,
        });
      }
    } catch (error) {
      tellFailure(error, {
        logged: "An error occurred while updating new location: ",
        titleTx: "nameDevice.updateErrorTitle",
        messageTx: "nameDevice.updateError",
      });
    }
  });

  // The event is logged at the tap, before validation and saving, so it tells what was pressed and
  // not whether it worked.
  const submit = () => {
    Analytics.logTimedEvent(
      isDirty ? AnalyticsEvent.SAVE_ADDRESS_NEW_LOCATION_TAP : AnalyticsEvent.SKIP_ADDRESS_NEW_LOCATION_TAP,
    );
    void form.handleSubmit(save)();
  };

  // `saveHome` looks for the unused home in the list. Waiting for the first fetch keeps it from
  // creating a new home beside that one.
  if (locations.length === 0 && locationStore.isFetchingLocations) {
    return (
      <Screen testID="editNewLocationAddress">
        <CloudWait />
      </Screen>
    );
  }
  // `canSubmit` is always set because the address is optional. The button's text changes from skip
  // to next with the first edit.
  return (
    <FormPage
      headerTx="locationSettings.addLocationHeader"
      buttonTx={isDirty ? "locationSettings.nextButton" : "locationSettings.skipButton"}
      buttonIn="header"
      canSubmit
      isChanged={isDirty}
      isSaving={isSaving}
      onSubmit={submit}
      testID="editNewLocationAddress"
    >
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline2"
        tx={showLocationNameField ? "editAddress.onboardingTitle" : "editAddress.addOptionalAddressTitle"}
      />
      {showLocationNameField && (
        <Text version={2} tx="editAddress.onboardingSubtitle" style={styles.explanation} />
      )}
      <EditAddressForm formProvider={form} addNewLocation={showLocationNameField} />
    </FormPage>
  );
});
