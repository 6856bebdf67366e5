/*
 * Reports the success of the setup and offers a single button to go on. The route parameters
 * decide both the wording and the way: a first setup gets an extra sentence and "continue", and a
 * `nextRoute` takes precedence over the return to the settings.
 */
import { StyleSheet } from "react-native";
import { useFittingSquare } from "@/common/pageSize";
import { ActionScreen, Button, Image, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";

const styles = StyleSheet.create({
  picture: { alignSelf: "center", flexShrink: 1 },
  title: { textAlign: "center", fontSize: 32, lineHeight: 40 },
  text: { textAlign: "center" },
});

/** Confirms that two-step verification is on. */
export function TwoStepIsVerified() {
  // `TwoStepVerification` sets `initialSetup` exactly when it has a `nextRoute`, so "continue"
  // goes with `nextRoute` and "done" with the settings. A caller that sets only one of them would
  // mix the two.
  const { initialSetup, nextRoute } = useRouteParams("twoStepIsVerified") ?? {};
  const { images, spacing } = useTheme();
  const navigation = useAppNavigation();
  const pictureSize = useFittingSquare(300);

  const goOn = () => {
    Analytics.logTimedEvent(AnalyticsEvent.TWO_STEP_VERIFICATION_ACTIVATED);
    // `popTo` returns to the settings already in the stack, so the screens of the setup don't stay
    // behind in the history.
    if (nextRoute) navigation.dispatch(nextRoute);
    else navigation.popTo("signInSettings");
  };

  return (
    <ActionScreen
      preset="scroll"
      footer={
        <Button
          tx={initialSetup ? "mfa.continue" : "mfa.done"}
          onPress={goOn}
          testID="twoStepIsVerified_done_button"
        />
      }
      testID="twoStepIsVerified"
    >
      <Image
        source={images.two_step_success}
        style={[styles.picture, pictureSize]}
        testID="twoStepIsVerified_image"
      />
      <Text
        accessibilityRole="header"
        tx="mfa.twoStepUpdated"
        style={[styles.title, { marginVertical: spacing.sizes[3] }]}
        testID="twoStepIsVerified_text"
      />
      <Text style={styles.text} testID="twoStepIsVerified_text_body">
        {initialSetup && translate("mfa.twoStepActivatedBody")}
        {translate("mfa.twoStepUpdatedBody")}
      </Text>
    </ActionScreen>
  );
}
