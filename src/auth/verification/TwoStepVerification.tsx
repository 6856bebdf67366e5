/*
 * Takes the code that was sent to a phone or mailbox and enables MFA with it, or has another one
 * sent. A `phoneNumber` among the route parameters means phone, its absence e-mail, and this
 * steers the texts, the analytics and the way of resending. `SentCodeForm` reports a complete code
 * or a wish for a new one; `verify` and `resend` call the store and put the outcome into
 * `codeError`, which the form shows. Success pushes `twoStepIsVerified` with `nextRoute`.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Screen, useNotificationStack } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { resetTo } from "@/core/navigation/rootNavigation";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { showIdentityAlert } from "../identityAlert";
import { returnToSignIn } from "../landing";
import { getErrorCode, lrErrorCodes } from "../stores/identityErrors";
import { obfuscateMfaMethod } from "./obfuscateMfaMethod";
import { SentCodeForm } from "./SentCodeForm";

/**
 * The way out of the header's cancel button when no `nextRoute` was given.
 */
const home = resetTo("home");

/** Switches two-step verification on with the code that went to the user's phone or mailbox. */
export const TwoStepVerification = observer(function TwoStepVerification() {
  const { authenticationStore, configStore } = useStartStores();
  const { phoneNumber, email, nextRoute } = useRouteParams("twoStepVerification") ?? {};
  const navigation = useAppNavigation();
  const { push: pushNotice } = useNotificationStack();
  const [codeError, setCodeError] = useState("");
  // For +12025550123 this is "(xxx) xxx-xx23"; an e-mail address stays in full. Alerts and notices
  // use it, so they all name the destination alike.
  const destination = obfuscateMfaMethod(phoneNumber, email);

  const log = (event: AnalyticsEvent) =>
    Analytics.logTimedEvent(event, {
      method: phoneNumber ? "phone" : "email",
    });

  // Runs from the alert's button once the account is locked. It takes the user off this screen: on
  // to `nextRoute`, or to the account if he came without one.
  const leaveLocked = () => {
    if (nextRoute) navigation.dispatch(nextRoute);
    else navigation.navigate("account");
  };

  // Shows the alert and returns its title, which then stands as the error at the code boxes after
  // the alert is closed. Only a lock changes the title and gives the button an action.
  const explainWrongCode = (error: unknown) => {
    const isLocked = getErrorCode(error) === lrErrorCodes.accountLocked;
    return showIdentityAlert(error, {
      obfuscatedMethod: destination,
      titleTx: isLocked ? "twoStepVerification.maxInvalidAlertTitle" : undefined,
      buttonTx: "twoStepVerification.okay",
      onPress: isLocked ? leaveLocked : undefined,
    });
  };

  const { isSaving: isVerifying, save: verify } = useSaving(async (code: string) => {
    try {
      await authenticationStore.enableMFA(configStore.brand, code);
      log(AnalyticsEvent.TWO_STEP_VERIFICATION_SUCCESS);
      setCodeError("");
      // A `nextRoute` is what marks a first setup: those who come from the settings bring none and
      // are sent back there.
      if (navigation.isFocused())
        navigation.push("twoStepIsVerified", { initialSetup: nextRoute !== undefined, nextRoute });
    } catch (error) {
      log(AnalyticsEvent.TWO_STEP_VERIFICATION_FAILED);
      setCodeError(explainWrongCode(error));
      logger.error("Error occurred while attempting to validate MFA code: ", error);
    }
  });

  const { isSaving: isResending, save: resend } = useSaving(async () => {
    try {
      // The new code must go where the first one went. The request for a phone needs the number
      // from the route, the one for e-mail takes no address.
      if (phoneNumber) await authenticationStore.mfaResendConfigureOTP(phoneNumber);
      else await authenticationStore.mfaTriggerEmailOTP();
      log(AnalyticsEvent.TWO_STEP_VERIFICATION_RESEND);
      // The error belonged to an earlier code, so it goes once a new one is on its way.
      setCodeError("");
      pushNotice({
        text: translate("twoStepVerification.codeSentToMethod", { method: destination }),
        temporary: true,
      });
    } catch (error) {
      // At the SMS limit the alert's button leads to `returnToSignIn`. After other failures it
      // just closes, and the user can try again here.
      const mustSignOut = getErrorCode(error) === lrErrorCodes.smsLimitExceeded;
      const title = showIdentityAlert(error, {
        obfuscatedMethod: destination,
        buttonTx: "twoStepVerification.okay",
        onPress: mustSignOut ? () => void returnToSignIn(authenticationStore) : undefined,
      });
      setCodeError(title);
      logger.error("Error occurred while attempting to resend MFA code: ", error);
    }
  });

  return (
    <Screen
      header={
        <BackHeader
          headerTx="twoStepVerification.setupHeader"
          leftIcon="cancel"
          onBack={() => navigation.dispatch(nextRoute ?? home)}
          isBusy={isVerifying}
        />
      }
      testID="twoStepVerification"
    >
      <SentCodeForm
        email={phoneNumber ? undefined : (email ?? "")}
        message={phoneNumber && translate("twoStepVerification.verifySetupSubtitle", { method: destination })}
        isTwoStepVerification
        verifyingLabel={translate("twoStepVerification.verifying")}
        verificationErrorMessage={codeError}
        isResending={isResending}
        isVerifying={isVerifying}
        onComplete={(code) => void verify(code)}
        onResend={() => void resend()}
      />
    </Screen>
  );
});
