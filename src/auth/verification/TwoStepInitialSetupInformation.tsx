/*
 * Presents two-step verification with a picture and a text for the user's method and brand, then
 * offers two ways on. Setting it up opens `twoStepConfigureMethod` and hands `nextRoute` over, so
 * that the setup can finish there. Skipping dispatches `nextRoute` at once. Either tap is logged
 * before the screen is left.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import { Button, Header, Image, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: "center", justifyContent: "center" },
  centred: { textAlign: "center" },
});

/** Explains two-step verification and offers to set it up, now or later. */
export const TwoStepInitialSetupInformation = observer(function TwoStepInitialSetupInformation() {
  const { authenticationStore, configStore } = useStartStores();
  // A navigation action, dispatched as it is. Without it there is nowhere to skip to, so the skip
  // button is missing; it is missing too when the brand requires the registration.
  const { nextRoute } = useRouteParams("twoStepInitialSetupInformation") ?? {};
  const { images, spacing } = useTheme();
  const navigation = useAppNavigation();
  const pictureSize = useFittingSquare(240);
  // Can be undefined, and then the paragraph with the details is left out, since its translation
  // key is built from the method.
  const { mfaMethod } = authenticationStore.mfaData;
  // An empty brand name gets the fallback as well, so that the sentence has no gap where the name
  // belongs.
  const brandName = configStore.brandName || translate("twoStepVerification.brandNameFallback");

  return (
    <Screen
      preset="scroll"
      header={
        <Header
          version={2}
          leftButtons={navigation.canGoBack() ? [{ iconName: "back", onPress: navigation.goBack }] : []}
        />
      }
      footer={
        <>
          {nextRoute && !configStore.auth?.mfaRegistrationRequired && (
            <Button
              preset="secondary"
              tx="twoStepVerification.skipAction"
              onPress={() => {
                Analytics.logTimedEvent(AnalyticsEvent.TAP_REMIND_ME_LATER);
                navigation.dispatch(nextRoute);
              }}
              testID="twoStepInitialSetupInformation_skip_button"
            />
          )}
          <Button
            tx="twoStepVerification.infoAction"
            onPress={() => {
              Analytics.logTimedEvent(AnalyticsEvent.TAP_SET_UP_NOW);
              // `nextRoute` may be undefined here. The setup then counts as a change made from the
              // settings, and its last screen returns to `signInSettings`.
              navigation.navigate("twoStepConfigureMethod", { nextRoute });
            }}
            testID="twoStepInitialSetupInformation_continue_button"
          />
        </>
      }
      contentStyle={[styles.content, { padding: spacing.sizes[4], gap: spacing.sizes[4] }]}
      testID="twoStepInitialSetupInformation"
    >
      <Image
        source={images.two_step_protect_account}
        style={pictureSize}
        testID="twoStepInitialSetupInformation_image"
      />
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline1"
        tx="twoStepVerification.infoTitle"
        style={styles.centred}
        testID="twoStepInitialSetupInformation_text1"
      />
      {mfaMethod && (
        <Text
          tx={`twoStepVerification.infoDetails.${mfaMethod}`}
          txOptions={{ brandName }}
          style={styles.centred}
          testID="twoStepInitialSetupInformation_text2"
        />
      )}
    </Screen>
  );
});
