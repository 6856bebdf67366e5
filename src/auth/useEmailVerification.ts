import { useRef, useState } from "react";
import { useNotificationStack } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { isSilence } from "@/core/sdk/refusal";
import { Alert } from "@/platform/alert";
import { isPermissionOverlayDue } from "./permissions";
import { useStores } from "./stores";
import {
  EMAIL_VERIFICATION_REQUEST_DISABLED_MINUTES,
  EMAIL_VERIFICATION_TOKEN_VALIDITY_MINUTES,
} from "./stores/constants";
import { getErrorCode, lrErrorCodes } from "./stores/identityErrors";

const WRONG_CODE = 1188;
const EXPIRED_CODE = 1187;

/** Verifies the address of a new account, then signs the user in and leads him into the app. */
export function useEmailVerification(email: string, password = "") {
  const { authenticationStore, configStore } = useStores();
  const navigation = useAppNavigation();
  const { push: pushNotice } = useNotificationStack();
  const isDoubted = useRef(false);
  const [isBusy, setBusy] = useState(false);
  const [isResending, setResending] = useState(false);
  const [isVerified, setVerified] = useState(false);
  const [codeError, setCodeError] = useState("");
  const [isAskingPermissions, setAskingPermissions] = useState(false);
  const { brand } = configStore;

  const explainWrongCode = (errorCode: unknown) => {
    const minutes = EMAIL_VERIFICATION_TOKEN_VALIDITY_MINUTES;
    let title = "";
    let message = translate("verifyEmail.verifyError");
    if (errorCode === WRONG_CODE) {
      title = translate("verifyEmail.wrongVerificationCodeTitle");
      message = translate("verifyEmail.wrongVerificationCodeDetails", { email });
    } else if (errorCode === EXPIRED_CODE) {
      title = translate("verifyEmail.expiredVerificationCodeTitle");
      message = translate("verifyEmail.expiredVerificationCodeDetails", { minutes });
    }
    setCodeError(title || message);
    Alert.alert(title, message);
  };

  /** Only verified users get in, which tells whether a code has worked whose answer got lost. */
  const findOut = async (error: unknown): Promise<void> => {
    if (isSilence(error)) isDoubted.current = true;
    if (!isDoubted.current) throw error;
    await authenticationStore.authenticateByEmail(brand, email, password).catch(() => {
      throw error;
    });
  };

  const verify = async (code: string) => {
    setBusy(true);
    try {
      await authenticationStore.verifyEmailByOTP(email, code, brand).catch(findOut);
      Analytics.logTimedEvent(AnalyticsEvent.EMAIL_VERIFICATION_SUCCESS, {
        email,
      });
      setCodeError("");
      setVerified(true);
    } catch (error) {
      const errorCode = getErrorCode(error);
      logger.error("Error occurred while attempting to validate email passcode:", error);
      Analytics.logTimedEvent(AnalyticsEvent.EMAIL_VERIFICATION_FAILED, {
        email,
        errorCode: String(errorCode),
      });
      explainWrongCode(errorCode);
    } finally {
      setBusy(false);
    }
  };

  const explainResendFailure = (error: unknown) => {
    if (getErrorCode(error) !== lrErrorCodes.emailLimitExceeded) {
      Alert.alert("", translate("verifyEmail.resendError"));
      return;
    }
    const minutes = EMAIL_VERIFICATION_REQUEST_DISABLED_MINUTES;
    Alert.alert(
      translate("verifyEmail.tooManyVerificationCodesTitle"),
      translate("verifyEmail.tooManyVerificationCodesDetails", { minutes }),
      [
        { text: translate("verifyEmail.cancel"), style: "cancel" },
        {
          text: translate("verifyEmail.tooManyCodesLockoutAction"),
          onPress: () => navigation.navigate("login"),
        },
      ],
    );
  };

  const resend = async () => {
    setResending(true);
    try {
      await authenticationStore.resendVerifyEmail(email, brand);
      Analytics.logTimedEvent(AnalyticsEvent.VERIFY_EMAIL_RESEND);
      pushNotice({ text: translate("verifyEmail.codeSentToMethod", { method: email }), temporary: true });
    } catch (error) {
      logger.error("Failed to resend verify email: ", error);
      explainResendFailure(error);
    } finally {
      setResending(false);
    }
  };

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
      await authenticationStore.authenticateByEmail(brand, email, password);
      await authenticationStore.getMFASettingsByUser();
      if (await isPermissionOverlayDue()) setAskingPermissions(true);
      else enterApp();
    } catch (error) {
      logger.error("Error occurred while attempting to authenticate user: ", error);
      Alert.alert(translate("verifyEmail.unknownError"), translate("verifyEmail.loginErrorMessage"), [
        { onPress: () => navigation.navigate("signIn") },
      ]);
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
