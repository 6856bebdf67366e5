/*
 * Lays out the entry of a one-time code: texts, boxes, error and an optional button for another
 * code. The caller owns the progress and passes it in as `isVerifying` and `isResending`. A full
 * code goes out through `onComplete`; the caller then raises `isVerifying`, which replaces the
 * whole form with an indicator, and lowers it again with an error message if the code was refused.
 */
import type { ReactNode } from "react";
import { Pressable, StyleSheet, View } from "react-native";
import { LoadingIndicator, Text, VerificationInput } from "@/components";
import { useMeantPress } from "@/components/pressable/useMeantPress";
import { useTheme } from "@/content/theme";

interface VerifyOtpFormProps {
  formTitle?: string;
  formSubtitle?: ReactNode;
  attemptsRemainingLabel?: string;
  verificationErrorMessage?: string;
  codeLength: number;
  onComplete: (code: string) => void;
  /** Without it there is no way to ask for another code. */
  onResend?: () => void;
  /**
   * Serves as the accessibility label too, so screen readers can still name the button while an
   * indicator stands in for its text.
   */
  resendLabel?: string;
  verifyingLabel?: string;
  isResending?: boolean;
  isVerifying?: boolean;
  testID?: string;
  /**
   * Built from `testID` by default, as in "verifyOtpForm_resend_button". The default reads
   * `testID`, so that parameter has to come before this one.
   */
  resendTestID?: string;
}

/**
 * The minimum size keeps the resend button easy to hit, and it doesn't shrink when the small
 * indicator takes the place of the text.
 */
const styles = StyleSheet.create({
  verifying: { alignItems: "center" },
  centred: { textAlign: "center" },
  resend: { minWidth: 44, minHeight: 44, alignSelf: "center", justifyContent: "center" },
});

/** Asks for a one-time code. While one is checked the boxes make way, so that they come back empty. */
export function VerifyOtpForm({
  formTitle,
  formSubtitle,
  attemptsRemainingLabel,
  verificationErrorMessage,
  codeLength,
  onComplete,
  onResend,
  resendLabel,
  verifyingLabel,
  isResending = false,
  isVerifying = false,
  testID = "verifyOtpForm",
  resendTestID = `${testID}_resend_button`,
}: VerifyOtpFormProps) {
  const { cm, spacing, typography } = useTheme();
  const { semiBold, regular } = typography.styles;
  // Has to stay above the early return below: React needs the same hooks in the same order at each
  // render, whether or not a code is being checked.
  const onMeantResend = useMeantPress(onResend);

  // Returning early unmounts `VerificationInput`, and the typed digits go with it. After a refused
  // code a new one mounts, empty and with the error message. Hiding the boxes by style instead
  // would keep the old digits.
  if (isVerifying) {
    return (
      <View style={[styles.verifying, { gap: spacing.sizes[3] }]}>
        <LoadingIndicator absolute={false} />
        {verifyingLabel && (
          <Text version={2} preset="subtitle" text={verifyingLabel} testID="verifyOtpForm_verifying_text" />
        )}
      </View>
    );
  }

  // The label for the remaining attempts takes over the spacing above the boxes, so their top
  // margin is dropped when it shows.
  return (
    <View style={{ gap: spacing.sizes[3] }}>
      {formTitle && (
        <Text
          accessibilityRole="header"
          version={2}
          preset="headline1"
          text={formTitle}
          style={regular}
          testID="verifyOtpForm_title_text"
        />
      )}
      {formSubtitle && (
        <Text version={2} preset="subtitle" testID="verifyOtpForm_subtitle_text">
          {formSubtitle}
        </Text>
      )}
      {attemptsRemainingLabel && (
        <Text
          text={attemptsRemainingLabel}
          style={[styles.centred, semiBold, { color: cm.error.surface }]}
          testID="verifyOtpForm_attemptsRemaining_text"
        />
      )}
      <View style={{ marginTop: attemptsRemainingLabel ? 0 : spacing.sizes[4] }}>
        <VerificationInput
          codeLength={codeLength}
          onComplete={onComplete}
          isResending={isResending}
          verificationErrorMessage={verificationErrorMessage}
        />
      </View>
      {onResend && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={resendLabel}
          accessibilityState={{ busy: isResending, disabled: isResending }}
          disabled={isResending}
          onPress={onMeantResend}
          style={styles.resend}
          testID={resendTestID}
        >
          {isResending ? (
            <LoadingIndicator size="small" absolute={false} />
          ) : (
            <Text
              preset="bold"
              text={resendLabel}
              style={{ color: cm.primary.surface }}
              testID="verifyOtpForm_resendButton_text"
            />
          )}
        </Pressable>
      )}
    </View>
  );
}
