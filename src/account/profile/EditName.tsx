/*
 * Lets the user change first and last name in a form that starts from the profile in the store.
 * The profile feeds the form while the page is open, and saving sends both trimmed names to the
 * store. The page closes before the answer is known, so a failure is told over whatever page is
 * showing by then. The keyboard leads from the first field to the second and from there to saving.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { FormProvider, useForm } from "react-hook-form";
import type { TextInput } from "react-native";
import { requireText, TextField, TextFieldFormDefaults } from "@/components";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { FormPage } from "../form/FormPage";

/**
 * Holds for each of the two fields on its own and counts the text as typed, before save trims it.
 */
const MAX_LENGTH = 50;

export const EditName = observer(function EditName() {
  const { authenticationStore } = useStores();
  // Without a profile both names are empty strings, so the fields still have a defined value to
  // start from and to be compared with.
  const { firstName = "", lastName = "" } = authenticationStore.profile ?? {};
  const navigation = useAppNavigation();
  const lastNameField = useRef<TextInput>(null);
  // A new profile in the store renders the page again and resets the form to the new values,
  // except for fields already edited. If the user has turned Ann into Anna and the cloud then
  // changes the last name from Lee to Li, the form holds Anna and Li.
  const form = useForm({
    ...TextFieldFormDefaults,
    // What he leaves alone follows the cloud, or he would take back what another phone has changed.
    values: { firstName, lastName },
    resetOptions: { keepDirty: true, keepDirtyValues: true, keepErrors: true },
  });
  // Dirty means different from the profile's values, so typing the old name back disables the
  // button again.
  const { isDirty, isValid } = form.formState;

  // The new name shows on the page before at once; a refusal takes it back there, and says so.
  const save = form.handleSubmit((typed) => {
    // The form's handleSubmit runs the field rules first and gets here only when they pass. That
    // matters for the keyboard's done key, which checks isDirty but not isValid.
    const names = { firstName: typed.firstName.trim(), lastName: typed.lastName.trim() };
    navigation.goBack();
    authenticationStore.updatePersonalDetails(names).catch((error: unknown) =>
      tellFailure(error, {
        logged: "Failed to change the name:",
        titleTx: "nameDevice.updateErrorTitle",
        messageTx: "nameDevice.updateError",
      }),
    );
  });

  return (
    <FormPage
      headerTx="editName.headerTitle"
      buttonTx="editName.buttonText"
      isChanged={isDirty}
      canSubmit={isDirty && isValid}
      isSaving={false}
      onSubmit={() => void save()}
      testID="editName"
    >
      <FormProvider {...form}>
        <TextField
          autoComplete="given-name"
          autoCorrect={false}
          labelTx="editName.firstName"
          maxLength={MAX_LENGTH}
          name="firstName"
          onSubmitEditing={() => lastNameField.current?.focus()}
          placeholderTx="editName.enterFirstName"
          returnKeyType="next"
          rules={requireText(translate("editName.errorFirstName"))}
          selectTextOnFocus
          submitBehavior="submit"
          testID="editName_firstName"
        />
        <TextField
          autoComplete="family-name"
          autoCorrect={false}
          forwardedRef={lastNameField}
          labelTx="editName.lastName"
          maxLength={MAX_LENGTH}
          name="lastName"
          onSubmitEditing={() => void (isDirty && save())}
          placeholderTx="editName.enterLastName"
          returnKeyType="done"
          rules={requireText(translate("editName.errorLastName"))}
          selectTextOnFocus
          testID="editName_lastName"
        />
      </FormProvider>
    </FormPage>
  );
});
