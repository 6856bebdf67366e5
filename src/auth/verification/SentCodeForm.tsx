import { type ReactNode, useState } from "react";
import { ScrollView } from "react-native";
import { Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { VornixPlatform } from "@/core/platform";
import { VerifyEmailOverlay } from "../components/VerifyEmailOverlay";
import { otpCodeLength } from "../stores/constants";
import { VerifyOtpForm } from "./VerifyOtpForm";

interface SentCodeFormProps {
  /** Where the code is on its way to; an intro says so first. Without it `message` names the destination. */
  email?: string;
  message?: ReactNode;
  isTwoStepVerification?: boolean;
  verifyingLabel: string;
  verificationErrorMessage: string;
  isResending: boolean;
  isVerifying: boolean;
  onComplete: (code: string) => void;
  onResend: () => void;
}

/** Asks for the code that confirms a user's address or phone. */
export function SentCodeForm({ email, message, isTwoStepVerification, ...form }: SentCodeFormProps) {
  const { spacing, typography } = useTheme();
  const [isIntroOpen, setIntroOpen] = useState(email !== undefined);
  const [isIntroGone, setIntroGone] = useState(false);
  // On iOS the keyboard of the form would cover the intro.
  const showsForm = !isIntroOpen || !VornixPlatform.isIOS;

  return (
    <>
      {email !== undefined && (
        <VerifyEmailOverlay
          visible={isIntroOpen}
          userEmail={email}
          onDismiss={() => setIntroOpen(false)}
          onGone={() => setIntroGone(true)}
          isTwoStepVerification={isTwoStepVerification}
        />
      )}
      {showsForm && (
        <ScrollView contentContainerStyle={{ padding: spacing.sizes[4] }} keyboardShouldPersistTaps="handled">
          <VerifyOtpForm
            // Behind the intro the form can't keep the focus, and nothing typed there counts.
            key={`${isIntroOpen} ${isIntroGone}`}
            {...form}
            codeLength={otpCodeLength}
            formTitle={translate("verifyEmail.enterCode")}
            formSubtitle={
              message ?? (
                <>
                  {translate("verifyEmail.enterMessagePart1")}
                  <Text
                    tx="verifyEmail.messageEmail"
                    txOptions={{ email }}
                    style={typography.styles.semiBold}
                  />
                  {translate("verifyEmail.enterMessagePart2")}
                </>
              )
            }
            resendLabel={translate(
              email === undefined ? "twoStepVerification.resendCode" : "verifyEmail.resendEmail",
            )}
            resendTestID="verifyEmail_resendEmail_button"
          />
        </ScrollView>
      )}
    </>
  );
}
