import { FormProvider, useForm } from "react-hook-form";
import { StyleSheet, View } from "react-native";
import { LoadingIndicator, requireText, TextField, TextFieldFormDefaults } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";

const styles = StyleSheet.create({
  /** Keeps clear of the button that empties the field. */
  input: { paddingRight: 36 },
  wait: { minHeight: 90 },
});

const MAX_NAME_LENGTH = 64;

/** The form with the name of a rule or a scene. `name` is without the blanks around it, and empty while it can't be used. */
export function useNameForm(defaultName: string) {
  const form = useForm({ ...TextFieldFormDefaults, defaultValues: { name: defaultName } });
  return { form, name: form.watch("name").trim() };
}

export interface NameFieldProps {
  form: ReturnType<typeof useNameForm>["form"];
  /** What the page asks for, which a screen reader says of the field. */
  labelTx: TranslationKey;
  /** Room for a whole sentence. */
  isLong?: boolean;
  /** The cloud has yet to accept the name. */
  isSaving: boolean;
  /** The keyboard's "Done". */
  onSubmit?: () => void;
  testID: string;
}

export function NameField({ form, labelTx, isLong = false, isSaving, onSubmit, testID }: NameFieldProps) {
  if (isSaving)
    return (
      <View style={styles.wait}>
        <LoadingIndicator size="small" />
      </View>
    );
  return (
    <FormProvider {...form}>
      <TextField
        accessibilityLabel={translate(labelTx)}
        autoCapitalize="none"
        autoCorrect={false}
        autoFocus
        inputStyle={styles.input}
        isClearButtonVisible
        name="name"
        onSubmitEditing={onSubmit}
        returnKeyType="done"
        rules={requireText(translate("rulesEditName.nameRequired"))}
        selectTextOnFocus={!isLong}
        testID={testID}
        {...(isLong ? { multiline: true, numberOfLines: 5 } : { maxLength: MAX_NAME_LENGTH })}
      />
    </FormProvider>
  );
}
