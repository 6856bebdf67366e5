import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { View } from "react-native";
import { Button, ListItem, Overlays, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { hasScreen } from "@/core/navigation/availableRoute";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import { describeDeviceType } from "@/devices/helpers";
import { RemotePicture } from "@/platform/remotePicture";
import { buildCheckoutNavParams, useAccountDashboard, useAndroidPaymentGate } from "@/subscriptions";

const PICTURE_SIZE = 48;
/** Plans for more cameras are for any number. */
const MOST_CAMERAS = 99;

const describe = (device: Device): string => {
  const { lastPairedAt } = device.data;
  const type = describeDeviceType(device.deviceType);
  if (!lastPairedAt) return type;
  const date = DateTimeUtils.formatDateWithParam(lastPairedAt);
  return `${type}\n${translate("deviceReady.upsell.listItemSubtitle", { date })}`;
};

/** For an account with more cameras than its plan covers: a bigger plan, or the way to a first one. */
export const UpsellOverlay = observer(function UpsellOverlay({ device }: { device: Device }) {
  const { configStore, devicesStore, subscriptionsStore } = useStores();
  const { spacing, styles: shared } = useTheme();
  const navigation = useAppNavigation();
  const openDashboard = useAccountDashboard();
  const isGated = useAndroidPaymentGate();
  const [isOpen, setOpen] = useState(true);
  const { defaultRecommendedPlan: plan, hasPaidPlan, loaded, subscriptionPlan } = subscriptionsStore;
  const planId = plan?.id;
  const needsFirstPlan = loaded && planId !== undefined && !hasPaidPlan;

  useEffect(() => {
    if (needsFirstPlan && hasScreen("subscriptions")) navigation.navigate("subscriptions", {});
  }, [navigation, needsFirstPlan]);

  if (!plan || !hasPaidPlan) return null;
  const close = () => setOpen(false);
  const upgrade = () => openDashboard(buildCheckoutNavParams(plan.id), "post_pairing_upsell").then(close);
  const manageDevices = () =>
    openDashboard({ nextPath: "manage-devices" }, "post_pairing_manage_devices").then(close);
  const isUnlimited = (plan.device_quantity ?? 0) > MOST_CAMERAS;

  return (
    <Overlays
      footerElement={
        isGated ? (
          <Text
            tx="subscriptions.root.androidManageSubscriptionOnWeb"
            txOptions={{ brandName: configStore.brandName }}
          />
        ) : (
          <Button
            onPress={() => void upgrade()}
            testID="upsell_modal_primary_button"
            tx="deviceReady.upsell.primaryButton"
            txOptions={{ planName: plan.name }}
          />
        )
      }
      onDismiss={close}
      onRequestClose={close}
      titleTx="deviceReady.upsell.overlayTitle"
      visible={isOpen && device.isCamera}
    >
      <View style={{ gap: spacing.sizes[3] }}>
        <Text
          tx={
            isUnlimited ? "deviceReady.upsell.overlaySubtitleUnlimited" : "deviceReady.upsell.overlaySubtitle"
          }
          txOptions={{
            currentPlanName: subscriptionPlan?.name ?? "",
            currentPlanDeviceQuantity: subscriptionPlan?.device_quantity ?? 0,
            upsellPlanName: plan.name,
            upsellPlanDeviceQuantity: plan.device_quantity,
          }}
        />
        <Text accessibilityRole="header" style={shared.h3} tx="deviceReady.upsell.sectionTitle" />
        {devicesStore.devices
          .filter(({ isCamera, isOnPaidPlan }) => isCamera && isOnPaidPlan)
          .map((camera) => (
            <ListItem
              key={camera.id}
              leftContent={<RemotePicture size={PICTURE_SIZE} uri={camera.fullModel?.icon ?? ""} />}
              subtitle={describe(camera)}
              title={camera.name}
            />
          ))}
        {!isGated && (
          <Button
            onPress={() => void manageDevices()}
            preset="secondary"
            testID="upsell_modal_secondary_button"
            tx="deviceReady.upsell.secondaryButton"
          />
        )}
      </View>
    </Overlays>
  );
});
