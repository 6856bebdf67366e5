import { observer } from "mobx-react-lite";
import { StyleSheet } from "react-native";
import { Badge } from "@/components";
import { OnboardingInfoDefault, OnboardingStatus, useTour } from "@/components/tour";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { defaultOnboardingConfig } from "@/deep-tiles/onboarding";
import type { Device } from "@/devices";

const styles = StyleSheet.create({ guidance: { position: "absolute", right: 16, bottom: 16 } });

/** Offers the tour through the device's control page, where there is one. */
export const GuidanceButton = observer(function GuidanceButton({ device }: { device: Device }) {
  const { changeTour } = useTour();
  const { data, deviceType, id, online, updating } = device;
  const kind = data.device_type ?? "";
  const onboardingSupport = device.supportsFeature("onboardingSupport");
  const hasTour = defaultOnboardingConfig(kind, onboardingSupport).texts.queued !== undefined;
  if (!hasTour || !online || updating) return null;

  const offerTour = () => {
    Analytics.logTimedEvent(AnalyticsEvent.FAQ_DEVICE_SETTINGS_TAP, {
      deviceId: id,
      deviceType,
    });
    const status = OnboardingStatus.QUEUED;
    changeTour({ ...OnboardingInfoDefault, deviceType: kind, onboardingSupport, status });
  };
  return (
    <Badge
      accessibilityLabel={translate("deepTiles.onboarding.firstTimeTitle")}
      content="guidance"
      onPress={offerTour}
      style={styles.guidance}
    />
  );
});
