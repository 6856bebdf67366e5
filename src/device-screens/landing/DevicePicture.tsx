import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Badge, Icon, Image, Text } from "@/components";
import { OnboardingInfoDefault, OnboardingStatus, useTour } from "@/components/tour";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { defaultOnboardingConfig } from "@/deep-tiles/onboarding";
import { type Device, getIllustrationForDeepTile } from "@/devices";
import { getCondition } from "./condition";

const styles = StyleSheet.create({
  area: { minHeight: 200, justifyContent: "center" },
  picture: { position: "absolute", top: 0, right: 0, bottom: 0, left: 0, alignItems: "center" },
  large: { width: "100%", height: "100%" },
  faded: { opacity: 0.1 },
  status: { gap: 8, paddingHorizontal: 56, paddingVertical: 16 },
  centred: { textAlign: "center" },
  guidance: { position: "absolute", right: 16, bottom: 16 },
});

/** Offers the tour through the device's control page, where there is one. */
const GuidanceButton = observer(function GuidanceButton({ device }: { device: Device }) {
  const { changeTour } = useTour();
  const { data, deviceType, id, online, updating } = device;
  const kind = data.device_type ?? "";
  const onboardingSupport = device.supportsFeature("onboardingSupport");
  const hasTour = defaultOnboardingConfig(kind, onboardingSupport).texts.queued !== undefined;
  if (!hasTour || !online || updating) return null;

  const offerTour = () => {
    Analytics.logEvent(AnalyticsEvent.FAQ_DEVICE_SETTINGS_TAP, {
      deviceId: id,
      deviceType,
      timestamp: DateTimeUtils.timestamp,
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

interface DevicePictureProps {
  device: Device;
  /** Shows the kind of device, and not the product. */
  isIllustrated?: boolean;
}

/** The device; while it can't be used, faded behind the reason. */
export const DevicePicture = observer(function DevicePicture({ device, isIllustrated }: DevicePictureProps) {
  const { iconSizes } = useTheme();
  const { obstacle } = getCondition(device);
  const icon = device.fullModel?.icon;
  const illustration = getIllustrationForDeepTile(device);
  return (
    <View style={styles.area}>
      <View style={[styles.picture, obstacle && styles.faded]}>
        {isIllustrated ? (
          <Icon
            name={illustration}
            size={iconSizes.sizes[9]}
            testID={`deviceLanding_illustration_${illustration}_icon_`}
            type="illustration"
          />
        ) : (
          icon && <Image source={{ uri: icon }} style={styles.large} testID="deviceLanding_large_image" />
        )}
      </View>
      {obstacle && (
        <View style={styles.status}>
          <Text preset="bold" style={styles.centred} tx={obstacle.titleTx} />
          <Text style={styles.centred} tx={obstacle.textTx} />
        </View>
      )}
      <GuidanceButton device={device} />
    </View>
  );
});
