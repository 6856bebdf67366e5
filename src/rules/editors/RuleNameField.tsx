import { FormProvider, useForm } from "react-hook-form";
import { StyleSheet } from "react-native";
import { TextField } from "@/components";
import { TextFieldFormDefaults } from "@/components/fields/useFormField";
import { translate } from "@/core/i18n";

/** Keeps clear of the button that empties the field. */
const styles = StyleSheet.create({ input: { paddingRight: 36 } });

interface RuleNameForm {
  ruleName: string;
}

/** The form with a rule's name. `name` is without the blanks around it, and empty while it can't be used. */
export function useRuleNameForm(defaultName: string) {
  const form = useForm<RuleNameForm>({ ...TextFieldFormDefaults, defaultValues: { ruleName: defaultName } });
  return { form, name: form.watch("ruleName").trim() };
}

interface RuleNameFieldProps {
  form: ReturnType<typeof useRuleNameForm>["form"];
  /** Room for a whole sentence. */
  isLong?: boolean;
}

const MAX_NAME_LENGTH = 64;

export function RuleNameField({ form, isLong = false }: RuleNameFieldProps) {
  const message = translate("rulesEditName.nameRequired");
  return (
    <FormProvider {...form}>
      <TextField
        autoCapitalize="none"
        autoCorrect={false}
        inputStyle={styles.input}
        isClearButtonVisible
        name="ruleName"
        returnKeyType="done"
        rules={{ required: message, pattern: { value: /\S/, message } }}
        testID="rulesEditName_ruleName_text"
        {...(isLong ? { multiline: true, numberOfLines: 5 } : { maxLength: MAX_NAME_LENGTH })}
      />
    </FormProvider>
  );
}
