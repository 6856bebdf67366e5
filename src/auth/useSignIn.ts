/*
 * Runs the sign-in form from the tap on the button to the landing in the app. submit validates the
 * form, signIn asks the cloud, and the answer leads either to the page for the second factor or to
 * handleSignInResult. There an account awaiting deletion comes first, then the welcome, and
 * completeSignIn ends the way. Errors from any of these steps meet in submitSignIn, where
 * explainFailure turns them into an alert.
 */
import { useState } from "react";
import { useForm } from "react-hook-form";
import { LocalStorage } from "@/common/localStorage";
import { useConnectionState } from "@/common/useConnectionState";
import { useOneAtATime } from "@/common/useOneAtATime";
import { TextFieldFormDefaults } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { logger } from "@/core/logger";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { landSignedInUser } from "./landing";
import { SHOULD_SHOW_WELCOME_CAROUSEL } from "./stores/constants";
import {
  getErrorCode,
  isLimitExceededError,
  lrErrorCodes,
  mapLRErrorCodeToAlert,
} from "./stores/identityErrors";
import { isMfaNeeded } from "./stores/mfa";
import type { UserProfile } from "./stores/types";
import { useAccountDeletionAlert } from "./useAccountDeletionAlert";
import { useWelcome } from "./useWelcome";

interface Credentials {
  email: string;
  password: string;
}

class OfflineError extends Error {
  /**
   * Gives the error a status code, so that being offline passes through explainFailure like a
   * sign-in that the cloud has turned down.
   */
  readonly data = { statusCode: lrErrorCodes.noInternetConnection };

  constructor() {
    super("Cannot log in, device is offline");
  }
}

/** Once for each phone and address: a user whose account has moved here from an older system is to be welcomed. */
async function recordMigration({ email, vornixUser }: UserProfile): Promise<void> {
  const { migrationInfo } = vornixUser.account;
  // An absent or empty status and "NA" all mean that there is nothing to record, as does a profile
  // without an address.
  if (!email || !migrationInfo.status || migrationInfo.status === "NA") return;
  try {
    // The address serves as the mark: if it is already stored, neither the event nor the welcome
    // is repeated at the next sign-in.
    if ((await LocalStorage.get("migrationPerformed")) === email) return;
    Analytics.logEvent(AnalyticsEvent.ACCOUNT_MIGRATION_PERFORMED);
    await LocalStorage.set("migrationPerformed", email);
    await LocalStorage.set(SHOULD_SHOW_WELCOME_CAROUSEL, "true");
  } catch (error) {
    // Swallowed on purpose of the flow: a failing local storage mustn't keep a user out whom the
    // cloud has let in.
    logger.error("Failed to record the account's migration, logging in anyways", error);
  }
}

/** The sign-in with e-mail address and password, and whatever stands between it and the home tabs. */
export function useSignIn(initialEmail = "") {
  const { authenticationStore, configStore } = useStartStores();
  const navigation = useAppNavigation();
  const { isConnected } = useConnectionState();
  const showDeletionAlert = useAccountDeletionAlert();
  const welcome = useWelcome();
  const [loading, setLoading] = useState(false);
  const form = useForm<Credentials>({
    ...TextFieldFormDefaults,
    defaultValues: { email: initialEmail, password: "" },
  });

  const completeSignIn = () => {
    // Puts the default values back, so the typed password doesn't stay in the form behind the app.
    form.reset();
    landSignedInUser(authenticationStore.initialUrl);
  };

  const askForSecondFactor = (typedEmail: string) => {
    const { phoneNumber, phoneOTPStatus, email, emailOTPStatus } = authenticationStore.mfaData;
    // The address stays in the form for a user who comes back from the next page; the password has
    // to be typed again.
    form.resetField("password");
    // A second factor is demanded, but there is neither a number nor an address to send it to, so
    // the next page would have nothing to offer.
    if (!phoneNumber && !email) {
      tellFailure(undefined, {
        titleTx: "twoStepVerification.unknownErrorTitle",
        messageTx: "twoStepVerification.unknownErrorMessage",
      });
      return;
    }
    // Only methods whose status is set are offered. With a number on file but no phoneOTPStatus,
    // phoneNumber is undefined. For e-mail, the address as typed is handed on, not the one from
    // mfaData.
    navigation.navigate("mfaSignIn", {
      phoneNumber: phoneOTPStatus ? phoneNumber : undefined,
      email: emailOTPStatus ? typedEmail : undefined,
    });
  };

  const handleSignInResult = async (profile: UserProfile) => {
    // Must come before the welcome and the landing: the user gets in only if he cancels the
    // deletion, and completeSignIn is then called from the alert.
    if (authenticationStore.isDeletingAccount) {
      showDeletionAlert({ onCancelDeletionSuccess: completeSignIn, setLoading });
      return;
    }
    // Has to be awaited before showIfDue, because it writes the very flag that showIfDue reads.
    // Started side by side, the welcome could be missed. If the welcome is shown, the landing is
    // left to whoever closes it, through the returned completeSignIn.
    await recordMigration(profile);
    if (!(await welcome.showIfDue())) completeSignIn();
  };

  const signIn = async ({ email, password }: Credentials) => {
    // Compared with false, so a connection state that isn't known yet doesn't stop the sign-in.
    if (isConnected === false) throw new OfflineError();
    const result = await authenticationStore.authenticateByEmail(configStore.brand, email, password);
    if (isMfaNeeded(result)) askForSecondFactor(email);
    else await handleSignInResult(result);
  };

  const explainFailure = (error: unknown, credentials: Credentials) => {
    const code = getErrorCode(error);
    if (isLimitExceededError(code)) {
      tellFailure(error, {
        titleTx: "login.twoStepAlertTitle",
        messageTx: "login.twoStepRequestAlertMessage",
      });
      return;
    }
    const { titleTx, bodyTx: messageTx, nextRoute } = mapLRErrorCodeToAlert(code);
    // nextRoute only decides whether the two buttons appear; the target is the verifyEmail page in
    // any case. It receives the password as well, since it signs the user in after the
    // verification. Without nextRoute, tellFailure gets no buttons from here.
    const buttons = nextRoute && [
      { tx: "login.cancel" as const, style: "cancel" as const },
      { tx: "login.verifyAccount" as const, onPress: () => navigation.push("verifyEmail", credentials) },
    ];
    tellFailure(error, { titleTx, messageTx, buttons });
  };

  const submitSignIn = async (credentials: Credentials) => {
    const { email } = credentials;
    Analytics.logTimedEvent(AnalyticsEvent.TAP_SIGNIN, { email });
    setLoading(true);
    try {
      await signIn(credentials);
    } catch (error) {
      logger.debug("Error occurred while attempting to login: ", getErrorCode(error));
      explainFailure(error, credentials);
    } finally {
      // Also reached after a request for the second factor, so the end of loading doesn't mean
      // that the user is signed in.
      setLoading(false);
      logger.debug("Login complete. Authenticated: ", authenticationStore.authenticated);
    }
  };

  const submit = useOneAtATime(() => form.handleSubmit(submitSignIn)());

  return {
    form,
    loading,
    setLoading,
    welcome,
    completeSignIn,
    submit: () => void submit(),
  };
}
