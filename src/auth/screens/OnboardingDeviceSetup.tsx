/*
 * Offers a new user two ways on: set up a device now or leave it for later. Whoever opens the
 * screen can pass a route for each way, and a way without one leads to the home screen. Both
 * buttons run through goOn, which logs the choice and then dispatches the route as a navigation
 * action.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Button, Image, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { resetTo } from "@/core/navigation/rootNavigation";
import type { NextRoute } from "@/core/navigation/routes";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStartStores } from "@/core/rootStore";

/**
 * Made once when the module loads and shared as the default of both routes.
 */
const home = resetTo("home");

/**
 * The picture and the texts share the free height 3 to 2, which is 60 to 40 percent.
 */
const styles = StyleSheet.create({
  picture: { flex: 3, alignItems: "center" },
  image: { width: "100%", height: "100%" },
  texts: { flex: 2, alignItems: "center" },
  centred: { textAlign: "center" },
});

/** Invites a new user to add the first device. */
export const OnboardingDeviceSetup = observer(function OnboardingDeviceSetup() {
  const { configStore } = useStartStores();
  const { images, spacing, styles: shared } = useTheme();
  // Copes with missing params as well as with a single missing route. If just nextRoute is given,
  // skipping still leads home.
  const { nextRoute = home, skipRoute = home } = useRouteParams("onboardingDeviceSetup") ?? {};
  const navigation = useAppNavigation();

  // The route is a ready-made action, so it is dispatched as it is. That lets the caller decide
  // whether the user moves forward or the whole stack is replaced, as with home.
  const goOn = (event: AnalyticsEvent, route: NextRoute) => {
    Analytics.logEvent(event);
    navigation.dispatch(route);
  };

  return (
    <Screen
      footer={
        <>
          <Button
            preset="secondary"
            tx="applicationOnboard.deviceSetupActionSkip"
            onPress={() => goOn(AnalyticsEvent.ADD_DEVICES_LATER, skipRoute)}
            testID="onboardingDeviceSetup"
          />
          <Button
            tx="applicationOnboard.deviceSetupAction"
            onPress={() => goOn(AnalyticsEvent.SET_UP_DEVICE, nextRoute)}
            testID="onboardingDeviceSetup_action_button"
          />
        </>
      }
    >
      <View style={styles.picture}>
        {images.onboarding_welcome_to_brand && (
          <Image source={images.onboarding_welcome_to_brand} style={styles.image} />
        )}
      </View>
      <View style={[styles.texts, { padding: spacing.sizes[4], gap: spacing.sizes[3] }]}>
        <Text
          accessibilityRole="header"
          tx="applicationOnboard.welcomeToBrand"
          txOptions={{ brand: configStore.brandName ?? "" }}
          style={[shared.h2, styles.centred]}
        />
        <Text tx="applicationOnboard.deviceSetupActionDesc" style={styles.centred} />
      </View>
    </Screen>
  );
});
