/*
 * Draws the form for a new account and swaps it for a loading screen while the request runs, or
 * for ErrorModal when the cloud refuses. The form's values, the busy state and the problem belong
 * to useSignUp, so they outlast these swaps although the fields are unmounted. The config of the
 * brand decides whether a phone number and a company are asked for and which rules the password
 * must meet. The Android back button is handled in step with whichever of the three views is on
 * show.
 */
import { observer } from "mobx-react-lite";
import { useRef } from "react";
import { FormProvider } from "react-hook-form";
import { ScrollView, type TextInput } from "react-native";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import {
  BackHeader,
  LoadingIndicator,
  requireText,
  Screen,
  Text,
  TextField,
  TextFieldPhone,
} from "@/components";
import { isHeldBack } from "@/components/screen/useWayOut";
import { regionTranslations } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { addTexts, translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { TermsOfServiceTextBox } from "../components/TermsOfServiceTextBox";
import { getValidatorsFromPolicy } from "../passwordPolicy";
import { EMAIL_PATTERN, PASSWORD_PATTERN } from "../patterns";
import { useSignUp } from "../useSignUp";
import { ErrorModal } from "./ErrorModal";

// The phone number's country is chosen by its name.
addTexts(regionTranslations);

/**
 * Wants ten digits in groups of 3, 3 and 4, with an optional country prefix before them. Brackets
 * around the first group and a single space, dot or hyphen between groups are allowed. So "+1
 * (555) 123-4567" and "5551234567" pass, while "123-4567" fails for want of the first group.
 */
const PHONE_PATTERN = /^(\+\d{1,2}\s?)?\(?\d{3}\)?[\s.-]?\d{3}[\s.-]?\d{4}$/;
/**
 * The longest value that still passes. It applies to the names, the email and the phone number,
 * but not to the password or the company.
 */
const MAX_LENGTH = 254;

export const SignUp = observer(function SignUp() {
  const { configStore } = useStartStores();
  // The defaults matter because the config may lack these parts: auth is read for its flags below,
  // and brandName goes to ErrorModal, which needs a string.
  const { auth = {}, brand, brandName = "", passwordPolicy } = configStore;
  const navigation = useAppNavigation();
  const { spacing } = useTheme();
  // review leads from a problem back to the form, and leave gives the form up. The back buttons
  // below choose between them.
  const { form, isBusy, problem, review, submit, leave } = useSignUp();

  // Each field's submit key moves the focus to the next field through these refs. The phone and
  // company fields aren't always mounted, so their refs can stay null. The handlers therefore look
  // at asksForPhone and asksForCompany first: without a phone field, the email leads straight to
  // the password.
  const lastNameField = useRef<TextInput>(null);
  const emailField = useRef<TextInput>(null);
  const phoneField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  const companyField = useRef<TextInput>(null);
  // Compared with true, so a missing flag means that no phone number is asked for.
  const asksForPhone = auth.includePhoneInRegistration === true;
  const asksForCompany = brand === "vornix";

  // The order follows the views. A problem goes back to the form, and an idle form is left just as
  // with the header's back button. While busy, the user may go back unless isHeldBack says
  // otherwise, and in that case the press does nothing.
  useAndroidDisableBackButton(() => {
    if (problem) review();
    else if (!isBusy) leave();
    else if (!isHeldBack(isBusy)) navigation.goBack();
  });

  // Tested before the problem, so a request that is under way shows the loading screen even if a
  // problem is still set. The header with its back button is dropped under the same isHeldBack
  // condition that makes the Android button do nothing.
  if (isBusy) {
    return (
      <Screen
        header={isHeldBack(isBusy) ? undefined : <BackHeader headerTx="signUp.createAnAccount" />}
        testID="signUpLoading"
      >
        <LoadingIndicator />
      </Screen>
    );
  }
  // The modal stands in for the form and isn't laid over it. All hooks have run by now, so
  // returning early here keeps their order.
  if (problem) {
    // Read from the form while its fields are unmounted, so the form must keep the values of such
    // fields. The verifyEmail screen gets both, which spares the user from typing them again.
    const { email, password } = form.getValues();
    return (
      <ErrorModal
        problem={problem}
        brand={brandName}
        onReview={review}
        onSignIn={() => navigation.navigate("signIn")}
        onVerify={() => navigation.navigate("verifyEmail", { email, password })}
      />
    );
  }

  // Shared by the fields with a length limit. A value of 254 characters passes and one of 255
  // fails. The message gets 255, the first length that is too long, so its wording has to fit that
  // number.
  const maxLength = {
    value: MAX_LENGTH,
    message: translate("signUp.inputMaxLength", { n: MAX_LENGTH + 1 }),
  };
  // The next button in the header submits the form and is disabled until all rules pass. The last
  // field's done key submits too: that is the company if asked for, or else the password. The
  // password is checked for being present, against the pattern and then by the validators made
  // from the brand's policy. The terms box at the foot appears if neither Google nor Apple sign-in
  // is on, which is also when the sign-in screen leads here directly.
  return (
    <Screen
      header={
        <BackHeader
          headerTx="signUp.createAnAccount"
          onBack={leave}
          rightButtons={[
            { preset: "text", tx: "signUp.next", disabled: !form.formState.isValid, onPress: submit },
          ]}
        />
      }
      testID="signUp"
    >
      <FormProvider {...form}>
        <ScrollView
          contentContainerStyle={{ padding: spacing.sizes[4], gap: spacing.sizes[2] }}
          keyboardShouldPersistTaps="handled"
        >
          <Text accessibilityRole="header" version={2} preset="headline1" tx="signUp.addDetailsLabel" />
          <Text version={2} preset="headline5" tx="signUp.addDetailsMessage" />
          <TextField
            name="firstName"
            labelTx="signUp.firstNameLabel"
            placeholderTx="signUp.firstNamePlaceholder"
            autoComplete="given-name"
            autoCorrect={false}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => lastNameField.current?.focus()}
            rules={{ ...requireText(translate("signUp.requiredFieldFirstName")), maxLength }}
            testID="signUp_firstName"
          />
          <TextField
            name="lastName"
            labelTx="signUp.lastNameLabel"
            placeholderTx="signUp.lastNamePlaceholder"
            forwardedRef={lastNameField}
            autoComplete="family-name"
            autoCorrect={false}
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => emailField.current?.focus()}
            rules={{ ...requireText(translate("signUp.requiredFieldLastName")), maxLength }}
            testID="signUp_lastName"
          />
          <TextField
            name="email"
            labelTx="signUp.emailLabel"
            placeholderTx="signUp.emailPlaceholder"
            forwardedRef={emailField}
            autoCapitalize="none"
            autoComplete="email"
            autoCorrect={false}
            keyboardType="email-address"
            returnKeyType="next"
            submitBehavior="submit"
            onSubmitEditing={() => (asksForPhone ? phoneField : passwordField).current?.focus()}
            rules={{
              required: translate("signUp.requiredFieldEmail"),
              pattern: { value: EMAIL_PATTERN, message: translate("signUp.validFieldEmail") },
              maxLength,
            }}
            testID="signUp_email"
          />
          {asksForPhone && (
            <TextFieldPhone
              name="phoneId"
              label={translate("signUp.phoneNumberLabel")}
              placeholder={translate("signUp.phoneNumberPlaceholder")}
              ref={phoneField}
              autoCapitalize="none"
              autoCorrect={false}
              keyboardType="phone-pad"
              returnKeyType="done"
              onSubmitEditing={() => passwordField.current?.focus()}
              rules={{
                required: translate("signUp.requiredFieldPhoneNumber"),
                pattern: { value: PHONE_PATTERN, message: translate("signUp.validFieldPhoneNumber") },
                maxLength,
              }}
              testID="signUp_phoneNumber"
            />
          )}
          <TextField
            name="password"
            labelTx="signUp.passwordLabel"
            placeholderTx="signUp.passwordPlaceholder"
            forwardedRef={passwordField}
            secure
            autoComplete="new-password"
            textContentType="password"
            returnKeyType={asksForCompany ? "next" : "done"}
            onSubmitEditing={() => (asksForCompany ? companyField.current?.focus() : submit())}
            rules={{
              required: translate("signUp.requiredFieldPassword"),
              pattern: { value: PASSWORD_PATTERN, message: translate("signUp.passwordNoSpaces") },
              validate: getValidatorsFromPolicy(passwordPolicy),
            }}
            testID="signUp_password"
          />
          {asksForCompany && (
            <TextField
              name="company"
              labelTx="signUp.companyLabel"
              placeholderTx="signUp.companyPlaceholder"
              forwardedRef={companyField}
              returnKeyType="done"
              onSubmitEditing={submit}
              rules={requireText(translate("signUp.requiredFieldCompany"))}
              testID="signUp_company"
            />
          )}
          {!auth.googleSignin && !auth.appleSignin && <TermsOfServiceTextBox />}
        </ScrollView>
      </FormProvider>
    </Screen>
  );
});
