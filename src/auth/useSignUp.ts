/*
 * Registers a new account and sorts out what can go wrong. A valid form goes to register, which on
 * success moves on to the e-mail verification with the address and password just used. Failures
 * for which the page has a dialog of its own are put in problem, which review clears again; the
 * others are shown as an alert at once. leave guards the way back while the form holds entries.
 */
import { useState } from "react";
import { type FieldErrors, useForm } from "react-hook-form";
import { useConnectionState } from "@/common/useConnectionState";
import { useSaving } from "@/common/useSaving";
import { TextFieldFormDefaults } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { Alert } from "@/platform/alert";
import { getErrorCode, lrErrorCodes, mapLRErrorCodeToAlert } from "./stores/identityErrors";

/**
 * Serves as the default values, as the state after a successful registration and, through typeof,
 * as the type of the form. A new field belongs here first.
 */
const emptyForm = { firstName: "", lastName: "", email: "", phoneId: "", password: "", company: "" };
type SignUpForm = typeof emptyForm;

/** Why nobody could be registered, where there is a way on. */
export const SignUpProblem = {
  DUPLICATE_PHONE: "errorDuplicatePhoneModal",
  DUPLICATE_VERIFIED: "errorDuplicateVerifiedModal",
  DUPLICATE_UNVERIFIED: "errorDuplicateUnverifiedModal",
  OFFLINE: "errorDeviceOffline",
} as const;
export type SignUpProblem = (typeof SignUpProblem)[keyof typeof SignUpProblem];

/**
 * Keyed by unknown, so whatever getErrorCode returns can be looked up without a cast. Two codes
 * lead to the same dialog for a phone number in use; a code not listed gives undefined and ends in
 * the general alert.
 */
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

/** The form for a new account, and what becomes of it. */
export function useSignUp() {
  const { authenticationStore, configStore } = useStartStores();
  const { brand, brandName = "" } = configStore;
  const navigation = useAppNavigation();
  const { isConnected } = useConnectionState();
  const [problem, setProblem] = useState<SignUpProblem>();
  const form = useForm<SignUpForm>({ ...TextFieldFormDefaults, mode: "all", defaultValues: emptyForm });

  const { isSaving: isBusy, save: register } = useSaving(async (values: SignUpForm) => {
    const { email, password, company, phoneId } = values;
    // Only the names are trimmed: " Ann " is sent as "Ann", while the password must go out exactly
    // as typed.
    const [firstName, lastName] = [values.firstName.trim(), values.lastName.trim()];
    // Taken before the request, so the success or failure event carries the time of the attempt
    // and not that of the answer.
    const timestamp = DateTimeUtils.timestamp;
    // A connection state that isn't known yet counts as offline here, and no request is sent.
    if (!isConnected) {
      setProblem(SignUpProblem.OFFLINE);
      return;
    }
    try {
      await authenticationStore.registerUser(brand, email, password, firstName, lastName, company, phoneId);
      Analytics.logEvent(AnalyticsEvent.USER_PROFILE_CREATED, { email, timestamp, success: true });
      form.reset(emptyForm);
      // The user may have left during the request. The account exists then too, but he isn't
      // pulled to another page. The values come from the submitted copy, so the reset above
      // doesn't empty them.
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
      const { titleTx, bodyTx: messageTx } = mapLRErrorCodeToAlert(errorCode);
      // Either the page's dialog or the alert, so that one failure isn't told twice.
      if (known) setProblem(known);
      else tellFailure(error, { titleTx, messageTx });
    }
  });

  /** Asks before anything that was entered is lost. */
  const leave = () => {
    // company is left out of the check, so it alone doesn't bring up the question. The other
    // fields are compared untrimmed: a single space in firstName counts as an entry.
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

  return {
    form,
    isBusy,
    problem,
    review: () => setProblem(undefined),
    // handleSubmit calls register only if the validation passes; otherwise the messages are logged
    // and nothing is sent.
    submit: () => void form.handleSubmit(register, logErrors)(),
    leave,
  };
}
