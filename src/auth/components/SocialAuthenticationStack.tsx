/*
 * Draws a screen's main button and below it the other ways in, each only where it is available.
 * Apple and Google share one path: the provider yields a credential, the authentication store
 * signs in with it, and the user is led on, to the welcome carousel or to the usual landing. An
 * account that is being deleted brings up an alert before that last step. Errors on this path end
 * in `tellFailure`.
 */
import { observer } from "mobx-react-lite";
import { View } from "react-native";
import { LocalStorage } from "@/common/localStorage";
import { inSession } from "@/common/session";
import { useOneAtATime } from "@/common/useOneAtATime";
import { Button, SubControl, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStartStores } from "@/core/rootStore";
import type { SocialCredential } from "@/core/sdk/operations";
import { tellFailure } from "@/core/tellFailure";
import { canAskGoogle, isAppleSignInOffered } from "@/platform/providerSignIn";
import { landSignedInUser } from "../landing";
import { appleLogin, googleLogin } from "../socialSignIn";
import { SHOULD_SHOW_WELCOME_CAROUSEL } from "../stores/constants";
import { useAccountDeletionAlert } from "../useAccountDeletionAlert";

interface SocialAuthenticationStackProps {
  primaryButtonTx: TranslationKey;
  onPress: () => void;
  isPrimaryButtonEnabled: boolean;
  enableGoogle?: boolean;
  enableApple?: boolean;
  /** Words the options for somebody who has no account yet. */
  signUp?: boolean;
  /**
   * Its presence alone brings up the phone option; there is no separate flag for it.
   */
  onPhoneAuthenticationPress?: () => void;
  /** Called in place of going home when the app is to introduce itself first. */
  setShowWelcomeCarouselCallback?: (show: boolean) => void;
}

/** The screen's own way in, and below it those of Apple and Google. */
export const SocialAuthenticationStack = observer(function SocialAuthenticationStack({
  primaryButtonTx,
  onPress,
  isPrimaryButtonEnabled,
  enableGoogle = false,
  enableApple = false,
  signUp = false,
  onPhoneAuthenticationPress,
  setShowWelcomeCarouselCallback,
}: SocialAuthenticationStackProps) {
  const { authenticationStore, configStore } = useStartStores();
  const { spacing } = useTheme();
  const showDeletionAlert = useAccountDeletionAlert();

  const askProvider = (provider: SocialCredential["socialProvider"]): Promise<SocialCredential> => {
    if (provider === "apple") return appleLogin();
    const { googleAPIConsoleWebClientId: web, googleAPIConsoleIosClientId: ios } = configStore.auth ?? {};
    // Thrown while `signInWith` is inside its `try`, so missing client IDs reach the user as a
    // login error like any other failure.
    if (!web || !ios) throw new Error("Web Client ID or iOS Client ID is not defined");
    return googleLogin(web, ios);
  };

  // One function for both providers, so that the one-at-a-time rule covers Apple and Google
  // together and not each by itself.
  const signInWith = useOneAtATime(async (provider: SocialCredential["socialProvider"]) => {
    // Logged before the provider is asked, so sign-ups that are given up or fail count as taps
    // too.
    if (signUp) {
      Analytics.logTimedEvent(AnalyticsEvent.TAP_SIGNUP_WITH_SOCIAL, {
        provider,
      });
    }
    try {
      // Whoever signs in another way meanwhile stays.
      const credential = await inSession(askProvider(provider));
      await authenticationStore.authenticateViaSocial(configStore.brand, credential);
      // Read here and kept, so that `goOn` decides by this value even if it runs much later, from
      // the deletion alert.
      const isWelcomeDue = Boolean(await LocalStorage.get(SHOULD_SHOW_WELCOME_CAROUSEL));
      const goOn = () => {
        if (isWelcomeDue && setShowWelcomeCarouselCallback) setShowWelcomeCarouselCallback(true);
        else landSignedInUser();
      };
      // While the account is being deleted, `goOn` is handed to the alert and not called here: the
      // user gets on only once the deletion has been cancelled.
      if (authenticationStore.isDeletingAccount) showDeletionAlert({ onCancelDeletionSuccess: goOn });
      else goOn();
    } catch (error) {
      tellFailure(error, {
        messageTx: "login.loginError",
        logged: "Error occurred while attempting to login: ",
      });
    }
  });

  const offersApple = enableApple && isAppleSignInOffered;
  const offersGoogle = enableGoogle && canAskGoogle(configStore.auth?.googleAPIConsoleIosClientId);
  // An option that isn't offered leaves `false` here, or `undefined` for a missing phone callback.
  // The filter drops both, so `SubControl` gets complete items only.
  const providers = [
    offersApple && {
      title: translate("login.Apple"),
      onPress: () => void signInWith("apple"),
      params: { icon: "appleLogo" as const },
    },
    offersGoogle && {
      title: translate("login.Google"),
      onPress: () => void signInWith("google"),
      params: { icon: "googleLogo" as const },
    },
    onPhoneAuthenticationPress && {
      title: translate("login.phone"),
      onPress: onPhoneAuthenticationPress,
      params: { icon: "phone" as const },
    },
  ].filter((provider) => provider !== false && provider !== undefined);

  return (
    <View style={{ gap: spacing.sizes[2] }}>
      <Button
        tx={primaryButtonTx}
        disabled={!isPrimaryButtonEnabled}
        onPress={onPress}
        style={{ minHeight: 50 }}
        testID="socialAuthStack_loginOrSignUp_button"
      />
      {(offersApple || offersGoogle) && (
        <Text
          preset="subtitle"
          tx={signUp ? "signUp.dividerLabel" : "login.orSignInWith"}
          style={{ textAlign: "center" }}
        />
      )}
      <SubControl items={providers} />
    </View>
  );
});
