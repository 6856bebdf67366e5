/*
 * Changes the password after asking for the old one and for the new one twice. The form's rules
 * judge each field by itself, the component compares the two new entries, and both verdicts
 * together decide whether submitting is possible. The button and the keyboard's done key share one
 * submit function, which hands the form's values to save. The page closes once the store's update
 * has succeeded; on a refusal it stays open and the cloud's reason is turned into a message.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { FormProvider, useForm } from "react-hook-form";
import type { TextInput } from "react-native";
import { getValidatorsFromPolicy } from "@/auth";
import { useSaving } from "@/common/useSaving";
import { NotificationStack, Text, TextField, TextFieldFormDefaults } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { refusalOf } from "@/core/sdk/refusal";
import { tellFailure } from "@/core/tellFailure";
import { FormPage } from "../form/FormPage";

/**
 * Serves as the form's starting point, against which isDirty is measured, and as the type of what
 * save receives.
 */
const emptyForm = { oldPassword: "", newPassword: "", confirmPassword: "" };

const WRONG_PASSWORD = 967;
const TOO_SIMILAR = 1015;

/** The cloud gives its reason as a number or in words. */
function getErrorMessageKey(statusCode: unknown): TranslationKey {
  const isTooSimilar =
    statusCode === TOO_SIMILAR ||
    (typeof statusCode === "string" && statusCode.includes("password.too.similar"));
  if (isTooSimilar) return "editPassword.errorNewPasswordEnteredIncorrect";
  return statusCode === WRONG_PASSWORD
    ? "editPassword.errorCurrentPasswordEnteredIncorrect"
    : "editPassword.errorWhileChangingPassword";
}

export const EditPassword = observer(function EditPassword() {
  const { authenticationStore, configStore } = useStores();
  const { cm } = useTheme();
  const navigation = useAppNavigation();
  const newPasswordField = useRef<TextInput>(null);
  const confirmPasswordField = useRef<TextInput>(null);
  // With mode all the fields are checked on change and on blur, so errors and isValid follow the
  // typing instead of waiting for a submit.
  const form = useForm({ ...TextFieldFormDefaults, mode: "all", defaultValues: emptyForm });
  const { errors, isDirty, isValid } = form.formState;
  // Watching the two fields renders the page again as they change, which keeps the comparison
  // below current.
  const [newPassword, confirmPassword] = form.watch(["newPassword", "confirmPassword"]);
  // The equality is not among the field rules, so isValid says nothing about it and canSubmit has
  // to ask for it separately. The mismatch text waits until neither new field has an error of its
  // own, so that a broken rule is reported first. While both are still empty they count as the
  // same and no mismatch is shown.
  const isSame = newPassword === confirmPassword;
  const canSubmit = isValid && isDirty && isSame;

  const { isSaving, save } = useSaving(async (passwords: typeof emptyForm) => {
    try {
      // The steps after this wait for the update to succeed. If it fails, control jumps to the
      // catch, so the page isn't closed and no success notice appears.
      await authenticationStore.updatePassword({
        password: passwords.newPassword,
        oldPassword: passwords.oldPassword,
      });
      logger.debug("Password updated");
      navigation.goBack();
      NotificationStack.push({ text: translate("editPassword.changed"), temporary: true });
    } catch (error) {
      // The error is handled here and not thrown on, so the user gets the message and the log gets
      // the description and code. Neither password is put into the log line.
      const { description, statusCode } = refusalOf(error);
      tellFailure(error, {
        messageTx: getErrorMessageKey(statusCode),
        buttons: [{ tx: "common.okay" }],
        logged: `Error changing password, details: ${description}, code: ${statusCode}`,
      });
    }
  });
  // The done key calls this directly, whatever state the button is in, so the condition has to be
  // checked here as well. The form then validates once more and passes its values to save.
  const submit = () => void (canSubmit && form.handleSubmit(save)());

  const required = translate("editPassword.required");
  // Both new fields use the same rules: they must be filled and satisfy the validators made from
  // the brand's password policy. The old password only has to be filled, as it may predate the
  // policy.
  const newPasswordRules = { required, validate: getValidatorsFromPolicy(configStore.passwordPolicy) };
  return (
    <FormPage
      headerTx="editPassword.headerTitle"
      buttonTx="editPassword.buttonText"
      isChanged={isDirty}
      canSubmit={canSubmit}
      isSaving={isSaving}
      onSubmit={submit}
      testID="editPassword"
    >
      <FormProvider {...form}>
        <TextField
          secure
          autoComplete="current-password"
          labelTx="editPassword.oldPassword"
          name="oldPassword"
          onSubmitEditing={() => newPasswordField.current?.focus()}
          returnKeyType="next"
          rules={{ required }}
          submitBehavior="submit"
          testID="editPassword_oldPassword"
        />
        <TextField
          secure
          autoComplete="new-password"
          forwardedRef={newPasswordField}
          labelTx="editPassword.newPassword"
          name="newPassword"
          onSubmitEditing={() => confirmPasswordField.current?.focus()}
          returnKeyType="next"
          rules={newPasswordRules}
          submitBehavior="submit"
          testID="editPassword_newPassword"
        />
        <TextField
          secure
          autoComplete="new-password"
          forwardedRef={confirmPasswordField}
          labelTx="editPassword.confirmPassword"
          name="confirmPassword"
          onSubmitEditing={submit}
          returnKeyType="done"
          rules={newPasswordRules}
          testID="editPassword_confirmPassword"
        />
      </FormProvider>
      {!errors.newPassword && !errors.confirmPassword && isDirty && !isSame && (
        <Text
          accessibilityLiveRegion="polite"
          tx="editPassword.errorPasswordsEnteredDontMatch"
          style={{ color: cm.error.surface }}
          testID="editPassword_mismatch_text"
        />
      )}
    </FormPage>
  );
});
