/*
 * Renders a round button over the device's picture that queues the onboarding tour. It appears
 * only if the device's kind has a text for the queued step and the device is online and not
 * updating. A press logs the tap and then changes the shared tour state; drawing the tour is left
 * to whoever reads that state.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { Icon } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { OnboardingInfoDefault, OnboardingStatus, useTour } from "@/components/tour";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { defaultOnboardingConfig } from "@/deep-tiles/onboarding";
import type { Device } from "@/devices";
import { canBeToured } from "@/devices/helpers";

/**
 * Drawn smaller than it can be touched: (44 - 32) / 2 adds 6 on each side, which makes a target of
 * 44.
 */
const SIDE = 32;

const styles = StyleSheet.create({
  guidance: {
    position: "absolute",
    right: 16,
    top: 16,
    width: SIDE,
    height: SIDE,
    borderRadius: SIDE / 2,
    alignItems: "center",
    justifyContent: "center",
  },
});

/** Offers the tour through the device's control page, where there is one. */
export const GuidanceButton = observer(function GuidanceButton({ device }: { device: Device }) {
  const { cm, iconSizes } = useTheme();
  const { changeTour } = useTour();
  const { data, deviceType, id, online, updating } = device;
  // An unknown kind becomes an empty string for the lookup, which needs a string.
  const kind = data.device_type ?? "";
  const onboardingSupport = canBeToured(device);
  // The queued step is the one that a press starts, so its text decides whether there is a tour to
  // offer.
  const hasTour = defaultOnboardingConfig(kind, onboardingSupport).texts.queued !== undefined;
  if (!hasTour || !online || updating) return null;

  const offerTour = () => {
    Analytics.logTimedEvent(AnalyticsEvent.FAQ_DEVICE_SETTINGS_TAP, {
      deviceId: id,
      deviceType,
    });
    const status = OnboardingStatus.QUEUED;
    // Starts from the defaults, so nothing of an earlier tour carries over; the fields named after
    // the spread override them.
    changeTour({ ...OnboardingInfoDefault, deviceType: kind, onboardingSupport, status });
  };
  return (
    <Touchable
      accessibilityLabel={translate("components.onboardingOverlay.buttons.startTour")}
      hitSlop={(44 - SIDE) / 2}
      onPress={offerTour}
      style={[styles.guidance, { backgroundColor: cm.onsurfacevariant }]}
      testID="deviceLanding_guidance_button"
    >
      <Icon color={cm.surface} name="guidance" size={iconSizes.sizes[1]} />
    </Touchable>
  );
});
