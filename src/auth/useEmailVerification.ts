/*
 * Drives the page on which a new user types the code from his e-mail. A code goes through verify,
 * which sets either isVerified or codeError; continueSignedIn then signs in with the same address
 * and password, loads the MFA settings and either asks for permissions or enters the app. A code
 * whose answer got lost is checked by trying to sign in. isBusy covers verifying and signing in,
 * while resending a code has its own isResending.
 */
import { useRef, useState } from "react";
import { useSaving } from "@/common/useSaving";
import { useNotificationStack } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { isSilence } from "@/core/sdk/refusal";
import { tellFailure } from "@/core/tellFailure";
import { isPermissionOverlayDue } from "./permissions";
import {
  EMAIL_VERIFICATION_REQUEST_DISABLED_MINUTES,
  EMAIL_VERIFICATION_TOKEN_VALIDITY_MINUTES,
} from "./stores/constants";
import { getErrorCode, lrErrorCodes } from "./stores/identityErrors";

const WRONG_CODE = 1188;
const EXPIRED_CODE = 1187;

/**
 * Picks the texts for a failed verification. A wrong or expired code gets a title and details of
 * its own; whatever else went wrong gets a general message without a title.
 */
function explain(code: unknown, email: string) {
  if (code === WRONG_CODE)
    return {
      titleTx: "verifyEmail.wrongVerificationCodeTitle",
      messageTx: "verifyEmail.wrongVerificationCodeDetails",
      values: { email },
    } as const;
  if (code === EXPIRED_CODE)
    return {
      titleTx: "verifyEmail.expiredVerificationCodeTitle",
      messageTx: "verifyEmail.expiredVerificationCodeDetails",
      values: { minutes: EMAIL_VERIFICATION_TOKEN_VALIDITY_MINUTES },
    } as const;
  return { titleTx: undefined, messageTx: "verifyEmail.verifyError" } as const;
}

/** Verifies the address of a new account, then signs the user in and leads him into the app. */
export function useEmailVerification(email: string, password = "") {
  const { authenticationStore, configStore } = useStartStores();
  const navigation = useAppNavigation();
  const { push: pushNotice } = useNotificationStack();
  // Set once an attempt has ended without an answer, and not taken back while the page lives. It
  // is a ref because nothing drawn depends on it and findOut must see the change at once.
  const isDoubted = useRef(false);
  const [isBusy, setBusy] = useState(false);
  const [isVerified, setVerified] = useState(false);
  const [codeError, setCodeError] = useState("");
  const [isAskingPermissions, setAskingPermissions] = useState(false);
  const { brand } = configStore;

  /** Only verified users get in, which tells whether a code has worked whose answer got lost. */
  const findOut = async (error: unknown): Promise<void> => {
    // Suppose the first attempt works in the cloud but its answer is lost, and the sign-in below
    // fails too. The user sends the code again and it is refused. As the doubt remains, the
    // sign-in is tried once more, and if it succeeds the address counts as verified. Without an
    // earlier silence, a refusal is passed on directly.
    if (isSilence(error)) isDoubted.current = true;
    if (!isDoubted.current) throw error;
    await authenticationStore.authenticateByEmail(brand, email, password).catch(() => {
      // The user asked about his code, so he is told the error of the verification and not that of
      // the sign-in that was tried on the side.
      throw error;
    });
  };

  const verify = async (code: string) => {
    setBusy(true);
    try {
      // When findOut returns normally, the code is treated as accepted and the steps below run as
      // after a direct success.
      await authenticationStore.verifyEmailByOTP(email, code, brand).catch(findOut);
      Analytics.logTimedEvent(AnalyticsEvent.EMAIL_VERIFICATION_SUCCESS, {
        email,
      });
      setCodeError("");
      setVerified(true);
    } catch (error) {
      const errorCode = getErrorCode(error);
      Analytics.logTimedEvent(AnalyticsEvent.EMAIL_VERIFICATION_FAILED, {
        email,
        errorCode: String(errorCode),
      });
      const failure = explain(errorCode, email);
      // The field has room for one line: the title if there is one, otherwise the general message.
      // tellFailure gets the full texts.
      setCodeError(translate(failure.titleTx ?? failure.messageTx));
      tellFailure(error, {
        ...failure,
        logged: "Error occurred while attempting to validate email passcode:",
      });
    } finally {
      setBusy(false);
    }
  };

  const explainResendFailure = (error: unknown) => {
    const logged = "Failed to resend verify email: ";
    // Only the limit on e-mails gets the lockout message with its waiting time and a way back to
    // the login. Other failures get a plain message.
    if (getErrorCode(error) !== lrErrorCodes.emailLimitExceeded) {
      tellFailure(error, { messageTx: "verifyEmail.resendError", logged });
      return;
    }
    tellFailure(error, {
      titleTx: "verifyEmail.tooManyVerificationCodesTitle",
      messageTx: "verifyEmail.tooManyVerificationCodesDetails",
      values: { minutes: EMAIL_VERIFICATION_REQUEST_DISABLED_MINUTES },
      buttons: [
        { tx: "verifyEmail.cancel", style: "cancel" },
        { tx: "verifyEmail.tooManyCodesLockoutAction", onPress: () => navigation.navigate("login") },
      ],
      logged,
    });
  };

  const { isSaving: isResending, save: resend } = useSaving(async () => {
    try {
      await authenticationStore.resendVerifyEmail(email, brand);
      Analytics.logTimedEvent(AnalyticsEvent.VERIFY_EMAIL_RESEND);
      pushNotice({ text: translate("verifyEmail.codeSentToMethod", { method: email }), temporary: true });
    } catch (error) {
      explainResendFailure(error);
    }
  });

  // With location setup in the sign-up, the onboarding store decides where to go. Otherwise the
  // device setup page opens and is handed the route that follows it.
  const enterApp = () => {
    if (configStore.includeLocationSetupInSignup) {
      navigation.dispatch(authenticationStore.onboarding.onboardingAction);
      return;
    }
    navigation.navigate("onboardingDeviceSetup", {
      nextRoute: returnOrOpen("addDevices", { isOnboarding: true }),
    });
  };

  const continueSignedIn = async () => {
    setBusy(true);
    try {
      // The settings belong to the signed-in user, so the sign-in has to be finished before they
      // are asked for. It is repeated here even if findOut has already signed in.
      await authenticationStore.authenticateByEmail(brand, email, password);
      await authenticationStore.getMFASettingsByUser();
      // When the overlay is due, this function stops there; whoever shows it has to call the
      // returned enterApp afterwards.
      if (await isPermissionOverlayDue()) setAskingPermissions(true);
      else enterApp();
    } catch (error) {
      tellFailure(error, {
        titleTx: "verifyEmail.unknownError",
        messageTx: "verifyEmail.loginErrorMessage",
        buttons: [{ onPress: () => navigation.navigate("signIn") }],
        logged: "Error occurred while attempting to authenticate user: ",
      });
    } finally {
      setBusy(false);
    }
  };

  return {
    isBusy,
    isResending,
    isVerified,
    codeError,
    isAskingPermissions,
    setAskingPermissions,
    enterApp,
    verify: (code: string) => void verify(code),
    resend: () => void resend(),
    continueSignedIn: () => void continueSignedIn(),
  };
}
