/*
 * Offers the ways to open an account, with the terms of service beneath the title. Which social
 * buttons appear depends on the brand's configuration, read from the store, and the component is
 * an observer so that it follows changes there. E-mail leads on to the `signUp` route; Apple and
 * Google are left to `SocialAuthenticationStack`. The layout is fitted to the window's size, with
 * the picture giving way first.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { usePageSize } from "@/common/pageSize";
import { BackHeader, Image, Screen, Text, usePageTitle } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";
import { SocialAuthenticationStack } from "../components/SocialAuthenticationStack";
import { TermsOfServiceTextBox } from "../components/TermsOfServiceTextBox";

/**
 * Views don't shrink by default in React Native, so `flexShrink` on the picture lets it give up
 * height, and the aspect ratio keeps it square.
 */
const styles = StyleSheet.create({
  body: { flex: 1, alignItems: "center", justifyContent: "center" },
  picture: { flexShrink: 1, aspectRatio: 1 },
  title: { textAlign: "center" },
});

/**
 * The footer's least height in points, capped by the share below: a window 700 high gives 217, one
 * 900 high gives 260 because 279 is more. A short page sets no minimum at all.
 */
const FOOTER_HEIGHT = 260;
/** Of the window's height: on a small phone the picture needs the room more. */
const MAX_FOOTER = 0.31;

/** The start of a new account: by e-mail, or with Apple or Google where the brand offers them. */
export const CreateAccount = observer(function CreateAccount() {
  const { configStore } = useStartStores();
  const { images, spacing } = useTheme();
  const { width, height, isShort } = usePageSize();
  usePageTitle(translate("signUp.createNewAccount"));
  const navigation = useAppNavigation();
  // Without an `auth` section both flags are undefined, and neither provider is switched on.
  const { googleSignin, appleSignin } = configStore.auth ?? {};

  // The tap is logged before the page changes, so it is counted even if the user turns back at
  // once.
  const signUpWithEmail = () => {
    Analytics.logTimedEvent(AnalyticsEvent.TAP_SIGNUP_WITH_EMAIL);
    navigation.navigate("signUp");
  };

  return (
    <Screen
      header={<BackHeader />}
      footer={
        <View style={!isShort && { minHeight: Math.min(FOOTER_HEIGHT, MAX_FOOTER * height) }}>
          <SocialAuthenticationStack
            primaryButtonTx="signUp.signUpWithEmail"
            isPrimaryButtonEnabled
            signUp
            enableGoogle={googleSignin}
            enableApple={appleSignin}
            onPress={signUpWithEmail}
          />
        </View>
      }
      contentStyle={[styles.body, { padding: spacing.sizes[4], gap: spacing.sizes[4] }]}
      testID="createAccount"
    >
      {images.create_account && (
        <Image
          source={images.create_account}
          style={[styles.picture, { width: width * (configStore.brand === "halvo" ? 0.7 : 1) }]}
        />
      )}
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline1"
        tx="signUp.createNewAccount"
        style={styles.title}
      />
      <TermsOfServiceTextBox />
    </Screen>
  );
});
