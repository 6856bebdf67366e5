/*
 * Maps a sign-up problem to a screen of texts and buttons. The problem picks a row of a fixed
 * table, and the row holds translation keys and the name of the callback that the main button
 * calls. The callbacks come in as props and the component keeps no state, so its parent decides
 * what signing in, verifying or reviewing does.
 */
import { StyleSheet, View } from "react-native";
import { ActionScreen, Button, Image, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { SignUpProblem } from "../useSignUp";

interface ProblemView {
  headerTx: TranslationKey;
  messageTx: TranslationKey;
  primaryTx: TranslationKey;
  /**
   * Holds the name of a callback, not the callback itself, so that the table can be a constant
   * outside the component. The name is looked up in the props at render.
   */
  primaryAction: "onSignIn" | "onVerify" | "onReview";
  /**
   * Without it the second button is left out. The offline row has none, as its main button already
   * calls onReview.
   */
  reviewTx?: TranslationKey;
}

/**
 * The Record type demands a row for each SignUpProblem, so a new problem without texts fails to
 * compile instead of giving undefined at render.
 */
const views: Record<SignUpProblem, ProblemView> = {
  [SignUpProblem.DUPLICATE_PHONE]: {
    headerTx: "signUp.errorCreateAccountDuplicatePhoneNumberHeader",
    messageTx: "signUp.errorCreateAccountDuplicatePhoneNumberText",
    primaryTx: "signUp.goToLogin",
    primaryAction: "onSignIn",
    reviewTx: "signUp.reviewPhoneNumber",
  },
  [SignUpProblem.DUPLICATE_VERIFIED]: {
    headerTx: "signUp.errorCreateAccountDuplicateHeader",
    messageTx: "signUp.errorCreateAccountVerifiedDuplicateText",
    primaryTx: "signUp.goToLogin",
    primaryAction: "onSignIn",
    reviewTx: "signUp.reviewEmailAddress",
  },
  [SignUpProblem.DUPLICATE_UNVERIFIED]: {
    headerTx: "signUp.errorCreateAccountDuplicateHeader",
    messageTx: "signUp.errorCreateAccountUnverifiedDuplicateText",
    primaryTx: "signUp.verifyAccount",
    primaryAction: "onVerify",
    reviewTx: "signUp.reviewEmailAddress",
  },
  [SignUpProblem.OFFLINE]: {
    headerTx: "signUp.errorCreateAccountHeader",
    messageTx: "login.noInternetConnection",
    primaryTx: "signUp.errorButton",
    primaryAction: "onReview",
  },
};

/**
 * The callback props are derived from primaryAction: a name added to that union becomes a required
 * prop here.
 */
interface ErrorModalProps extends Record<ProblemView["primaryAction"], () => void> {
  problem: SignUpProblem;
  brand: string;
}

const styles = StyleSheet.create({
  body: { alignItems: "center" },
  logo: { width: 128, height: 128 },
  text: { textAlign: "center" },
});

/** Stands in the place of the sign-up form, with the way on. */
export function ErrorModal({ problem, brand, ...actions }: ErrorModalProps) {
  const { images, spacing } = useTheme();
  // For DUPLICATE_UNVERIFIED, primaryAction is "onVerify", so the main button calls
  // actions.onVerify, while the cancel icon and the second button both call actions.onReview.
  const { headerTx, messageTx, primaryTx, primaryAction, reviewTx } = views[problem];
  return (
    <ActionScreen
      headerProps={{ version: 2, leftButtons: [{ iconName: "cancel", onPress: actions.onReview }] }}
      footer={
        <>
          {reviewTx && (
            <Button
              preset="secondary"
              tx={reviewTx}
              onPress={actions.onReview}
              testID="signUp_error_secondaryButton"
            />
          )}
          <Button tx={primaryTx} onPress={actions[primaryAction]} testID="signUp_error_primaryButton" />
        </>
      }
      testID="signUpDuplicateErrorModal"
    >
      <View style={[styles.body, { padding: spacing.sizes[4], gap: spacing.sizes[3] }]}>
        {images.brand_logo_small && <Image source={images.brand_logo_small} style={styles.logo} />}
        <Text accessibilityRole="header" version={2} preset="headline1" tx={headerTx} style={styles.text} />
        <Text version={2} preset="subtitle" tx={messageTx} txOptions={{ brand }} style={styles.text} />
      </View>
    </ActionScreen>
  );
}
