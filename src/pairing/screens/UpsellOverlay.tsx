/*
 * Ends a pairing with either an offer to upgrade or a move to the subscriptions page. The
 * subscription store decides which: it says whether the plan is known, whether it is a paid one
 * and which plan it recommends. The cameras are not counted here, so an offer depends on that
 * recommendation. Both buttons open the account dashboard and close the overlay afterwards. Where
 * payment is gated on Android, a text takes the place of the upgrade button and the button for
 * managing devices is absent.
 */
import { observer } from "mobx-react-lite";
import { useRef, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOnChange } from "@/common/useOnChange";
import { Button, Overlays, Text } from "@/components";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import type { Device } from "@/devices";
import {
  buildCheckoutNavParams,
  isUnlimited,
  PlanDevice,
  useAccountDashboard,
  useAndroidPaymentGate,
} from "@/subscriptions";

const styles = StyleSheet.create({
  content: { gap: 16, paddingBottom: 16 },
  centred: { textAlign: "center" },
});

/** For a household that has more cameras now than its plan covers. Whoever has no plan is led to the plans instead. */
export const UpsellOverlay = observer(function UpsellOverlay({ device }: { device: Device }) {
  const { configStore, devicesStore, subscriptionsStore } = useStores();
  // All three conditions below rest on these values, which arrive from the cloud at their own
  // pace. Reading them in an observer makes the component render again when they change.
  const {
    hasPaidPlan,
    isPlanKnown,
    subscriptionPlan,
    defaultRecommendedPlan: recommended,
  } = subscriptionsStore;
  const navigation = useAppNavigation();
  const openDashboard = useAccountDashboard();
  const isGated = useAndroidPaymentGate();
  // It starts open, but is visible only if the device just paired is a camera; after a plug the
  // overlay stays hidden.
  const [isOpen, setOpen] = useState(true);

  // Whether there is a plan is known only once the cloud has said so.
  const isWithoutPlan = isPlanKnown && recommended !== undefined && !hasPaidPlan;
  // A ref, since noting it need not cause a render. It lasts as long as the component is mounted.
  const wasLed = useRef(false);
  // Navigation is a side effect, so it waits for the change instead of taking place during render.
  // The kind of device plays no part: whoever pairs a plug without having a plan is led to the
  // plans too.
  useOnChange(isWithoutPlan, () => {
    // The value can also change back to false, which must lead nowhere. If it turns true a second
    // time, wasLed keeps the user from being sent away again.
    if (!isWithoutPlan || wasLed.current) return;
    wasLed.current = true;
    navigation.navigate("subscriptions", {});
  });
  // This return must stay below the hooks, as React needs them called in the same order at each
  // render. Past this line there is both a paid plan and a plan to recommend.
  if (!isPlanKnown || !recommended || !hasPaidPlan) return null;

  const close = () => setOpen(false);
  // The overlay closes once openDashboard has resolved, not at the press. The recommended plan's
  // id goes into the checkout parameters.
  const upgrade = () =>
    void openDashboard(buildCheckoutNavParams(recommended.id), "post_pairing_upsell").then(close);
  // Goes to the list of devices instead of the checkout, for those who would sooner change which
  // cameras the plan covers.
  const manageDevices = () =>
    void openDashboard({ nextPath: "manage-devices" }, "post_pairing_manage_devices").then(close);

  // The quantity chooses the subtitle: an unlimited one has a text of its own, any other is named
  // as a number. With a basic plan for 2 cameras and a recommended plus plan for 5, the text
  // speaks of 2 and "up to 5".
  const { name: planName = "", device_quantity: quantity = 0 } = recommended;
  return (
    <Overlays
      footerElement={
        isGated ? (
          <Text
            style={styles.centred}
            tx="subscriptions.root.androidManageSubscriptionOnWeb"
            txOptions={{ brandName: configStore.brandName }}
          />
        ) : (
          <Button
            onPress={upgrade}
            testID="upsell_modal_primary_button"
            tx="deviceReady.upsell.primaryButton"
            txOptions={{ planName }}
          />
        )
      }
      onDismiss={close}
      onRequestClose={close}
      titleTx="deviceReady.upsell.overlayTitle"
      visible={isOpen && device.isCamera}
    >
      <View style={styles.content}>
        <Text
          style={styles.centred}
          tx={
            isUnlimited(quantity)
              ? "deviceReady.upsell.overlaySubtitleUnlimited"
              : "deviceReady.upsell.overlaySubtitle"
          }
          txOptions={{
            currentPlanName: subscriptionPlan?.name ?? "",
            currentPlanDeviceQuantity: subscriptionPlan?.device_quantity ?? 0,
            upsellPlanName: planName,
            upsellPlanDeviceQuantity: quantity,
          }}
        />
        <View>
          <Text accessibilityRole="header" preset="sectionTitle" tx="deviceReady.upsell.sectionTitle" />
          {devicesStore.devices
            .filter(({ isCamera, isOnPaidPlan }) => isCamera && isOnPaidPlan)
            .map((camera) => (
              <PlanDevice key={camera.id} device={camera} />
            ))}
        </View>
        {!isGated && (
          <Button
            onPress={manageDevices}
            preset="secondary"
            testID="upsell_modal_secondary_button"
            tx="deviceReady.upsell.secondaryButton"
          />
        )}
      </View>
    </Overlays>
  );
});
