/*
 * Asks for the name of a location with one form that serves two routes. The form owns the typed
 * text and decides when it can be submitted; each route supplies the starting name, the button
 * text and the save function. Creating stores the location at once and goes on to the address
 * page, while updating changes the name and goes back. Both save functions catch their own errors,
 * so the form only has to follow whether a save is running.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { FormProvider, useForm } from "react-hook-form";
import { useSaving } from "@/common/useSaving";
import { Text, TextField } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { FormPage } from "../form/FormPage";
import { usePageLocation } from "./usePageLocation";

const MAX_LENGTH = 30;

interface NameYourLocationProps {
  /** What the location is called so far. */
  name: string;
  buttonTx: TranslationKey;
  /** Tells of its failures by itself. */
  save: (name: string) => Promise<void>;
}

/** The name of a home, for one that exists and for a new one. */
function NameYourLocation({ name, buttonTx, save }: NameYourLocationProps) {
  // The defaults count only at the first render; a name that changes later doesn't replace what is
  // in the field.
  const form = useForm({ mode: "onChange", defaultValues: { locationName: name } });
  const saving = useSaving(save);
  // Compares with the starting name: "Home" changed to "Home 2" can be submitted, and changed back
  // it can't. A new location starts from an empty name, so an empty field is never submitted
  // there.
  const canSubmit = form.formState.isDirty;
  // The done key of the keyboard comes here too, past the button, so the condition has to be
  // checked again.
  const submit = () => void (canSubmit && saving.save(form.getValues("locationName")));
  return (
    <FormPage
      headerTx="locationSettings.headerTitle"
      buttonTx={buttonTx}
      buttonIn="header"
      canSubmit={canSubmit}
      // One word is soon written again.
      isChanged={false}
      isSaving={saving.isSaving}
      onSubmit={submit}
      testID="NameYourLocation"
    >
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline2"
        tx="locationSettings.nameYourLocation"
      />
      <FormProvider {...form}>
        <TextField
          autoCorrect={false}
          clearButtonMode="always"
          maxLength={MAX_LENGTH}
          name="locationName"
          onSubmitEditing={submit}
          placeholderTx="editAddress.enterName"
          returnKeyType="done"
          selectTextOnFocus
          testID="NameYourLocation_locationName"
        />
      </FormProvider>
    </FormPage>
  );
}

/** The first step of a new location. */
export const NameYourLocationCreate = observer(function NameYourLocationCreate() {
  // The route may be opened without parameters; the empty object then lets the default of 1 apply.
  const { screensNavigated = 1, devices, nextRoute } = useRouteParams("nameYourLocationCreate") ?? {};
  const { locationStore } = useStores();
  const navigation = useAppNavigation();
  /** It exists from now on, and is only called otherwise when the user comes back to this step. */
  const createdId = useRef<string>(undefined);

  const save = async (name: string) => {
    Analytics.logTimedEvent(AnalyticsEvent.NAME_LOCATION_TAP);
    try {
      // Looks the location up again instead of trusting the id alone: if it has left the store
      // meanwhile, a new one is created. Saving "Cabin" creates it, coming back and saving "Lodge"
      // renames that same one, and saving "Cabin" unchanged sends nothing.
      const created = createdId.current ? locationStore.getLocationById(createdId.current) : undefined;
      if (!created) {
        createdId.current = (await locationStore.createLocation(name, {}))?.locationId;
      } else if (created.name !== name) {
        await locationStore.updateLocation(created.locationId, { name });
      }
      // The user may have left during the wait. Without this check the address page would open
      // over whatever they went to; the location stays created either way.
      if (!navigation.isFocused()) return;
      // Counts the page that is about to open, so 1 becomes 2. The devices and the next route are
      // only passed through for later steps.
      navigation.navigate("editNewLocationAddress", {
        locationId: createdId.current,
        screensNavigated: screensNavigated + 1,
        devices,
        nextRoute,
      });
    } catch (error) {
      tellFailure(error, {
        logged: "An error occurred while naming new location: ",
        titleTx: "nameDevice.updateErrorTitle",
        messageTx: "nameDevice.updateError",
      });
    }
  };
  return <NameYourLocation name="" buttonTx="locationSettings.nextButton" save={save} />;
});

export const NameYourLocationUpdate = observer(function NameYourLocationUpdate() {
  const { locationId } = useRouteParams("nameYourLocationUpdate");
  const { locationStore } = useStores();
  const navigation = useAppNavigation();
  const location = usePageLocation(locationId);

  // Going back stands after the wait and inside the try, so a failed update leaves the page open
  // with the typed name still in the field.
  const save = async (name: string) => {
    try {
      await locationStore.updateLocation(locationId, { name });
      navigation.goBack();
    } catch (error) {
      tellFailure(error, { logged: "Failed to update location name" });
    }
  };
  return (
    <NameYourLocation name={location?.name ?? ""} buttonTx="locationSettings.updateButton" save={save} />
  );
});
