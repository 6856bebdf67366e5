/*
 * Checks the one-time code of a sign-in and then sends the user on: to an alert if his account is
 * being deleted, to the welcome carousel if that is due, or straight into the app. Codes go
 * through verify, which counts wrong ones and repeats a code once when the cloud gave no answer.
 * Failures end in an identity alert, and those that can't be mended here make its button return to
 * the sign-in form. A new code can be asked for at any time through resend, which verify also uses
 * itself.
 */
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { ScrollView } from "react-native";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Screen, Text, useNotificationStack } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { isSilence } from "@/core/sdk/refusal";
import { showIdentityAlert } from "../identityAlert";
import { landSignedInUser, openSignIn, returnToSignIn } from "../landing";
import { otpCodeLength } from "../stores/constants";
import {
  getErrorCode,
  isExpiredMFASession,
  isLimitExceededError,
  lrErrorCodes,
} from "../stores/identityErrors";
import { useAccountDeletionAlert } from "../useAccountDeletionAlert";
import { useWelcome } from "../useWelcome";
import { obfuscateMfaMethod } from "../verification/obfuscateMfaMethod";
import { VerifyOtpForm } from "../verification/VerifyOtpForm";
import { WelcomeCarousel } from "../welcome";

/**
 * Counted on this screen alone, so the count starts again at three when the screen is mounted
 * anew.
 */
const ALLOWED_ATTEMPTS = 3;

/** The second step of a sign-in: the code that went to the user's phone or mailbox. */
export const MfaSignInPage = observer(function MfaSignInPage() {
  const { authenticationStore, configStore } = useStartStores();
  // The params may be missing as a whole, so both values can be undefined.
  const { phoneNumber, email } = useRouteParams("mfaSignIn") ?? {};
  const { spacing } = useTheme();
  const { push: pushNotice } = useNotificationStack();
  const showDeletionAlert = useAccountDeletionAlert();
  const [isVerifying, setVerifying] = useState(false);
  const [attemptsLeft, setAttemptsLeft] = useState(ALLOWED_ATTEMPTS);
  const welcome = useWelcome();
  /** The cloud may have taken it, though its answer got lost. It takes none twice, so that another one is needed then. */
  const doubtedCode = useRef("");
  const { brand } = configStore;
  const obfuscatedMethod = obfuscateMfaMethod(phoneNumber, email);

  // With mustStartOver the alert's button goes back to sign-in with the email filled in. Otherwise
  // no action is passed and the user stays on this screen.
  const explain = (error: unknown, mustStartOver: boolean, bodyTx?: TranslationKey) => {
    const startOver = () => void returnToSignIn(authenticationStore, email);
    showIdentityAlert(error, {
      obfuscatedMethod,
      bodyTx,
      buttonTx: "common.okay",
      onPress: mustStartOver ? startOver : undefined,
    });
  };

  // Only an invalid code costs an attempt; a lost connection or another refusal doesn't. A locked
  // account or an expired session forces a new start whatever the count is.
  const explainWrongCode = (error: unknown) => {
    const code = getErrorCode(error);
    const isWrong = code === lrErrorCodes.codeInvalid;
    if (isWrong) setAttemptsLeft(Math.max(attemptsLeft - 1, 0));
    // attemptsLeft is still the value from before the update above, so 1 means that the last
    // attempt has just failed. Three wrong codes give 3 to 2, 2 to 1, and then 1 to 0 with the
    // lockout text.
    if (isWrong && attemptsLeft <= 1) {
      explain(error, true, "twoStepVerification.maxInvalidCodeLockoutMessage");
      return;
    }
    explain(error, code === lrErrorCodes.accountLocked || isExpiredMFASession(code));
  };

  const verify = async (code: string): Promise<void> => {
    setVerifying(true);
    try {
      await authenticationStore.mfaValidateLoginOTP(brand, code);
      // Must be read after the validation has succeeded. An account under deletion doesn't land in
      // the app at once: landing waits until the user has cancelled the deletion, and dismissing
      // the alert leads back to sign-in.
      if (authenticationStore.isDeletingAccount) {
        showDeletionAlert({
          onCancelDeletionSuccess: landSignedInUser,
          setLoading: setVerifying,
          onDismiss: () => openSignIn(email),
        });
      } else if (!(await welcome.showIfDue())) landSignedInUser();
    } catch (error) {
      logger.error("Error occurred while attempting to validate MFA code: ", error);
      // True if this same code has already met with silence once. It is read before the ref is
      // changed below, and so limits the repeat to one.
      const isDoubted = code === doubtedCode.current;
      if (isSilence(error) && !isDoubted) {
        // Must be set before the repeat. Otherwise a second silence would look like the first and
        // the code would be sent over and over.
        doubtedCode.current = code;
        return verify(code);
      }
      // The first, unanswered request may have used the code up, so this refusal doesn't prove
      // that the user mistyped. He gets a new code and loses no attempt: with 3 left, a silence
      // followed by codeInvalid still leaves 3.
      if (isDoubted && getErrorCode(error) === lrErrorCodes.codeInvalid) return resend();
      explainWrongCode(error);
    } finally {
      setVerifying(false);
    }
  };

  // Sends a new code by the same method and names that method in a passing notice. The count of
  // attempts stays as it was. A reached limit or an expired session can't be solved by asking
  // again, so the alert then leads back to sign-in.
  const { isSaving: isResending, save: resend } = useSaving(async () => {
    try {
      await authenticationStore.mfaResendOTP(brand);
      pushNotice({
        text: translate("twoStepVerification.codeSentToMethod", { method: obfuscatedMethod }),
        temporary: true,
      });
    } catch (error) {
      const code = getErrorCode(error);
      explain(error, isLimitExceededError(code) || isExpiredMFASession(code));
      logger.error("Error occurred while attempting to resend MFA code: ", error);
    }
  });

  // Has to stand below all the hooks, since React needs the same hooks in the same order at each
  // render.
  if (welcome.isShown) {
    return <WelcomeCarousel onComplete={landSignedInUser} setShown={welcome.setShown} />;
  }

  // Hidden at 3, before any mistake, and at 0, where the lockout alert speaks instead. So the
  // label appears with 2 or 1 left.
  const showsAttempts = attemptsLeft > 0 && attemptsLeft < ALLOWED_ATTEMPTS;
  return (
    <Screen
      header={<BackHeader headerTx="twoStepVerification.formHeader" isBusy={isVerifying} />}
      testID="mfaSignInPage"
    >
      <ScrollView contentContainerStyle={{ padding: spacing.sizes[4] }} keyboardShouldPersistTaps="handled">
        <VerifyOtpForm
          codeLength={otpCodeLength}
          formTitle={translate("twoStepVerification.verifyTitle")}
          formSubtitle={translate("twoStepVerification.verifySignInSubtitle", {
            obfuscatedMethod: <Text preset="bold" text={obfuscatedMethod} />,
          })}
          attemptsRemainingLabel={
            showsAttempts
              ? translate("twoStepVerification.attemptsRemaining", { count: attemptsLeft })
              : undefined
          }
          onComplete={(code) => void verify(code)}
          onResend={() => void resend()}
          resendLabel={translate("twoStepVerification.resendCode")}
          verifyingLabel={translate("twoStepVerification.loadingText")}
          isResending={isResending}
          isVerifying={isVerifying}
          testID="mfaSignIn_input"
        />
      </ScrollView>
    </Screen>
  );
});
