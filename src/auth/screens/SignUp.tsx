import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { type FieldErrors, FormProvider, useForm } from "react-hook-form";
import { ScrollView, type TextInput } from "react-native";
import { useAndroidDisableBackButton } from "@/common/useAndroidDisableBackButton";
import { useConnectionState } from "@/common/useConnectionState";
import { useOneAtATime } from "@/common/useOneAtATime";
import {
  BackHeader,
  LoadingIndicator,
  Screen,
  Text,
  TextField,
  TextFieldFormDefaults,
  TextFieldPhone,
} from "@/components";
import { isHeldBack } from "@/components/screen/useWayOut";
import { regionTranslations } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { addTexts, translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { Alert } from "@/platform/alert";
import { TermsOfServiceTextBox } from "../components/TermsOfServiceTextBox";
import { getValidatorsFromPolicy } from "../passwordPolicy";
import { EMAIL_PATTERN, PASSWORD_PATTERN } from "../patterns";
import { useStores } from "../stores";
import { getErrorCode, lrErrorCodes, mapLRErrorCodeToAlert } from "../stores/identityErrors";
import { ErrorModal, SignUpProblem } from "./ErrorModal";

// The phone number's country is chosen by its name.
addTexts(regionTranslations);

const emptyForm = { firstName: "", lastName: "", email: "", phoneId: "", password: "", company: "" };
type SignUpForm = typeof emptyForm;

const PHONE_PATTERN = /^(\+\d{1,2}\s?)?\(?\d{3}\)?[\s.-]?\d{3}[\s.-]?\d{4}$/;
const MAX_LENGTH = 254;

const problems = new Map<unknown, SignUpProblem>([
  [lrErrorCodes.phoneNumberInUse, SignUpProblem.DUPLICATE_PHONE],
  [lrErrorCodes.phoneNumberAlreadyRegistered, SignUpProblem.DUPLICATE_PHONE],
  [lrErrorCodes.emailAlreadyRegistered, SignUpProblem.DUPLICATE_VERIFIED],
  [lrErrorCodes.emailNotVerified, SignUpProblem.DUPLICATE_UNVERIFIED],
]);

/** The values stay out of it: the password is one of them. */
function logErrors(errors: FieldErrors<SignUpForm>): void {
  const messages = Object.entries(errors).map(([field, error]) => [field, error.message]);
  logger.error("The sign-up form is not valid:", Object.fromEntries(messages));
}

export const SignUp = observer(function SignUp() {
  const { authenticationStore, configStore } = useStores();
  const { auth = {}, brand, brandName = "", passwordPolicy } = configStore;
  const navigation = useAppNavigation();
  const { isConnected } = useConnectionState();
  const { spacing } = useTheme();
  const [isBusy, setBusy] = useState(false);
  const [problem, setProblem] = useState<SignUpProblem>();
  const form = useForm<SignUpForm>({ ...TextFieldFormDefaults, mode: "all", defaultValues: emptyForm });

  const lastNameField = useRef<TextInput>(null);
  const emailField = useRef<TextInput>(null);
  const phoneField = useRef<TextInput>(null);
  const passwordField = useRef<TextInput>(null);
  const companyField = useRef<TextInput>(null);
  const asksForPhone = auth.includePhoneInRegistration === true;
  const asksForCompany = brand === "vornix";

  const register = async (values: SignUpForm) => {
    const { email, password, firstName, lastName, company, phoneId } = values;
    const timestamp = DateTimeUtils.timestamp;
    if (!isConnected) {
      setProblem(SignUpProblem.OFFLINE);
      return;
    }
    setBusy(true);
    try {
      await authenticationStore.registerUser(brand, email, password, firstName, lastName, company, phoneId);
      Analytics.logEvent(AnalyticsEvent.USER_PROFILE_CREATED, { email, timestamp, success: true });
      form.reset(emptyForm);
      if (navigation.isFocused()) navigation.navigate("verifyEmail", { email, password });
    } catch (error) {
      const errorCode = getErrorCode(error);
      logger.error("An error occurred during signup: ", error);
      Analytics.logEvent(AnalyticsEvent.USER_PROFILE_FAILED, {
        email,
        errorCode: String(errorCode),
        timestamp,
        success: false,
      });
      const known = problems.get(errorCode);
      const { titleTx, bodyTx } = mapLRErrorCodeToAlert(errorCode);
      if (known) setProblem(known);
      else Alert.alert(translate(titleTx), translate(bodyTx));
    } finally {
      setBusy(false);
    }
  };
  const submitOnce = useOneAtATime(() => form.handleSubmit(register, logErrors)());
  const submit = () => void submitOnce();

  const leave = () => {
    const { company: _company, ...entered } = form.getValues();
    if (Object.values(entered).every((value) => value === "")) {
      navigation.goBack();
      return;
    }
    Alert.alert(
      translate("signUp.bailoutAlertTitle"),
      translate("signUp.bailoutAlertMessage", { brand: brandName }),
      [
        { text: translate("signUp.bailoutAlertButtonCancel"), style: "cancel" },
        { text: translate("signUp.bailoutAlertButtonConfirm"), onPress: navigation.goBack },
      ],
    );
  };
  useAndroidDisableBackButton(() => {
    if (problem) setProblem(undefined);
    else if (!isBusy) leave();
    else if (!isHeldBack(isBusy)) navigation.goBack();
  });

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
  if (problem) {
    const { email, password } = form.getValues();
    return (
      <ErrorModal
        problem={problem}
        brand={brandName}
        onReview={() => setProblem(undefined)}
        onSignIn={() => navigation.navigate("signIn")}
        onVerify={() => navigation.navigate("verifyEmail", { email, password })}
      />
    );
  }

  const maxLength = {
    value: MAX_LENGTH,
    message: translate("signUp.inputMaxLength", { n: MAX_LENGTH + 1 }),
  };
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
            rules={{ required: translate("signUp.requiredFieldFirstName"), maxLength }}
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
            rules={{ required: translate("signUp.requiredFieldLastName"), maxLength }}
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
            autoCapitalize="none"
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
              rules={{ required: translate("signUp.requiredFieldCompany") }}
              testID="signUp_company"
            />
          )}
          {!auth.googleSignin && !auth.appleSignin && <TermsOfServiceTextBox />}
        </ScrollView>
      </FormProvider>
    </Screen>
  );
});
