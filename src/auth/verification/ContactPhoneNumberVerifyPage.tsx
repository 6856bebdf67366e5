/*
 * Takes the code sent to a contact phone number and has the cloud check it. After success the page
 * dispatches the route it was given or closes itself together with the page beneath it. A refused
 * code is explained at the input, while a failure without an answer is shown as an alert. Sending
 * another code goes through the same store method that saves the number, and has its own busy
 * state beside that of the verification.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { useSaving } from "@/common/useSaving";
import { BackHeader, Screen, useNotificationStack } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { logger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { spacePhoneNumber } from "@/core/phoneNumber";
import { useStartStores } from "@/core/rootStore";
import { isRefusal } from "@/core/sdk/refusal";
import { showIdentityAlert } from "../identityAlert";
import { otpCodeLength } from "../stores/constants";
import { obfuscateMfaMethod } from "./obfuscateMfaMethod";
import { VerifyOtpForm } from "./VerifyOtpForm";

/** Takes the code that confirms the number under which the user can be called. */
export const ContactPhoneNumberVerifyPage = observer(function ContactPhoneNumberVerifyPage() {
  const { authenticationStore, configStore } = useStartStores();
  const { brand } = configStore;
  // Unlike on the page where the number is entered, the parameters are required: without
  // phoneNumber there is nothing to verify.
  const { phoneNumber, nextRoute, headerTx } = useRouteParams("contactPhoneNumberVerify");
  const { spacing } = useTheme();
  const navigation = useAppNavigation();
  const { push: pushNotice } = useNotificationStack();
  // Filled only when the cloud has refused a code, so the text at the input doesn't blame the code
  // for a lost connection.
  const [codeError, setCodeError] = useState("");

  const { isSaving: isVerifying, save: verify } = useSaving(async (code: string) => {
    try {
      await authenticationStore.verifyContactPhoneNumber(brand, phoneNumber, code);
      Analytics.logEvent(AnalyticsEvent.PHONE_VERIFIED, { success: true });
      // Not awaited: the code has been accepted by now, so the user moves on without waiting, and
      // a failure here is only logged.
      authenticationStore
        .updateContactPhoneNumber(brand, phoneNumber)
        .catch((error: unknown) => logger.debug("The verified number was not stored again:", error));
      // A user who left the page during the check stays where he is; popping or dispatching now
      // would act on a page he has chosen himself.
      if (!navigation.isFocused()) return;
      if (nextRoute) navigation.dispatch(nextRoute);
      else navigation.pop(2);
    } catch (error) {
      // Without an answer nobody knows whether the code is wrong.
      if (isRefusal(error)) setCodeError(translate("twoStepVerification.verificationError"));
      else showIdentityAlert(error);
      // Logged for a refusal and for a missing answer alike, so the event alone doesn't tell that
      // a code was wrong.
      Analytics.logEvent(AnalyticsEvent.PHONE_VERIFIED, { success: false });
    }
  });

  const { isSaving: isResending, save: resend } = useSaving(async () => {
    // Logged before the request, so it counts the attempts to get another code and not the codes
    // sent.
    Analytics.logEvent(AnalyticsEvent.SEND_HELP_RESEND_VERIFICATION);
    try {
      await authenticationStore.updateContactPhoneNumber(brand, phoneNumber);
      // Reached only if the request has succeeded; the notice shows the number in full and spaced
      // for reading.
      pushNotice({
        text: translate("twoStepVerification.codeSentToMethod", { method: spacePhoneNumber(phoneNumber) }),
        temporary: true,
      });
    } catch (error) {
      showIdentityAlert(error, { obfuscatedMethod: obfuscateMfaMethod(phoneNumber) });
    }
  });

  // The form hands over the code through onComplete, and both callbacks drop the promise, as
  // verify and resend deal with their errors themselves. The header shows only the verification as
  // busy; resending is passed to the form alone.
  return (
    <Screen
      preset="scroll"
      header={<BackHeader headerTx={headerTx ?? "twoStepVerification.verifyPhone"} isBusy={isVerifying} />}
      contentStyle={{ padding: spacing.sizes[4] }}
      testID="contactPhoneNumberVerify"
    >
      <VerifyOtpForm
        codeLength={otpCodeLength}
        formTitle={translate("twoStepVerification.verifyTitle")}
        formSubtitle={translate("twoStepVerification.verifySetupSubtitle", {
          method: spacePhoneNumber(phoneNumber),
        })}
        verificationErrorMessage={codeError}
        onComplete={(code) => void verify(code)}
        onResend={() => void resend()}
        resendLabel={translate("twoStepVerification.resendCode")}
        verifyingLabel={translate("twoStepVerification.loadingText")}
        isResending={isResending}
        isVerifying={isVerifying}
        testID="contactPhoneNumberVerify_input"
      />
    </Screen>
  );
});
