/*
 * Draws the screen of an account with a plan: a header, the devices under the plan, and rows that
 * lead on to the account dashboard or to the plans for an upgrade. The stores supply the devices,
 * the recommended plan and the past due state, while the caller passes the subscription and says
 * whether payments are still being checked. The Android payment gate splits the screen in two:
 * while it holds, no row is drawn and a centred text stands in their place. A pause only disables
 * rows, so the layout stays the same.
 */
import { observer } from "mobx-react-lite";
import { ScrollView, StyleSheet, View } from "react-native";
import { Icon, ListItem, Text } from "@/components";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { PlanDevice } from "../PlanDevice";
import { countDevicesIncluded, isCurrentlyPaused, type PricingVariant, WebPaths } from "../planRules";
import type { Subscription } from "../types";
import { useAccountDashboard } from "../useAccountDashboard";
import { useAndroidPaymentGate } from "../useAndroidPaymentGate";
import { SubscriptionsHeader } from "./SubscriptionsHeader";

const CHEVRON = 24;

const styles = StyleSheet.create({
  content: { padding: 16, gap: 24 },
  disabled: { opacity: 0.5 },
  centred: { textAlign: "center" },
});

interface PlanRowProps {
  titleTx: TranslationKey;
  subtitleTx: TranslationKey;
  onPress: () => void;
  disabled?: boolean;
  /** Something has to be done. */
  isUrgent?: boolean;
  /**
   * Goes out with "subscriptions_" in front, so "pastDue" is found as "subscriptions_pastDue".
   */
  testID: string;
}

/**
 * One pressable row with a chevron. Urgency adds a warning icon on the left and colours both
 * texts; being disabled dims the row, blocks the press and is told to accessibility services as
 * well.
 */
function PlanRow({ titleTx, subtitleTx, onPress, disabled = false, isUrgent = false, testID }: PlanRowProps) {
  const { cm } = useTheme();
  // Gives false for an ordinary row, which React Native styles accept as no style at all.
  const urgent = isUrgent && { color: cm.error.surface };
  return (
    <ListItem
      accessibilityState={{ disabled }}
      disabled={disabled}
      leftContent={isUrgent && <Icon name="alertTriangle" size={32} color={cm.error.surface} />}
      leftContentStyle={isUrgent && { marginRight: 12 }}
      onPress={onPress}
      rightContent={<Icon name="chevronRight" size={CHEVRON} color={cm.onsurfacevariant} />}
      style={disabled && styles.disabled}
      subtitleNumberOfLines={0}
      subtitleStyle={urgent}
      subtitleTx={subtitleTx}
      testID={`subscriptions_${testID}`}
      titleNumberOfLines={0}
      titleStyle={urgent}
      titleTx={titleTx}
    />
  );
}

interface PlanOverviewProps {
  /**
   * May be missing: the device list is then empty, and the header has to do without a plan.
   */
  subscription?: Subscription;
  /**
   * Used only for the analytics of the upgrade row, where null is logged as "default".
   */
  pricingVariant: PricingVariant | null;
  /** Nothing is said of payments while they are being checked. */
  isCheckingPayments: boolean;
}

/** The plan that the account pays for, and the ways to everything about it. */
export const PlanOverview = observer(function PlanOverview({
  subscription,
  pricingVariant,
  isCheckingPayments,
}: PlanOverviewProps) {
  // The stores are read while drawing, and observer redraws the screen when what was read changes.
  // Moving these reads into a callback would lose that.
  const { configStore, subscriptionsStore } = useStores();
  const navigation = useAppNavigation();
  const openDashboard = useAccountDashboard();
  const isGated = useAndroidPaymentGate();
  // Holds back the rows for details and devices only. Upgrading and paying what is due stay
  // possible during a pause.
  const isPaused = isCurrentlyPaused(subscription?.paused);
  const devices = subscription ? subscriptionsStore.devicesOf(subscription) : [];
  // The rows show only subscribable devices, but the fraction in the heading is counted from the
  // full list. Its numbers therefore need not match the number of rows below it.
  const listed = devices.filter(({ isDeviceSubscribable }) => isDeviceSubscribable);
  const fraction = translate("subscriptions.root.nOfM", { ...countDevicesIncluded(devices) });
  // Without a recommended plan the upgrade row is left out, so showPlans runs only when there is a
  // group code to take from it.
  const recommended = subscriptionsStore.defaultRecommendedPlan;

  const manageDevices = () => {
    Analytics.logEvent(AnalyticsEvent.TAP_MANAGE_DEVICES);
    const headerText = translate("subscriptions.root.manageDevices");
    // The promise is dropped on purpose, as a press has nothing to wait for. The last argument
    // tells the dashboard hook which row the visit came from.
    void openDashboard({ nextPath: WebPaths.MANAGE_DEVICES, headerText }, "manage_devices");
  };
  const showPlans = () => {
    Analytics.logEvent(AnalyticsEvent.TAP_UPGRADE_PLAN, { pricingVariant: pricingVariant ?? "default" });
    // Goes to the route that also shows this overview. The group code in the parameters is what
    // Subscriptions reads to choose its mode, so it must travel under this name.
    navigation.navigate("subscriptions", { upgradePlanGroupCode: recommended?.plan_group_code });
  };
  const payDues = () => {
    Analytics.logEvent(AnalyticsEvent.PAST_DUE_UPDATE_BILLING);
    // Passes no header text, unlike the other two visits to the dashboard.
    void openDashboard({ nextPath: "billing?mode=update" }, "past_due_alert");
  };

  return (
    <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
      <SubscriptionsHeader subscription={subscription} />
      {!isGated && (
        <PlanRow
          disabled={isPaused}
          onPress={() =>
            void openDashboard(
              { nextPath: WebPaths.SUBSCRIPTIONS, headerText: translate("subscriptions.root.subscriptions") },
              "my_plan_view_details",
            )
          }
          subtitleTx="subscriptions.root.viewOptions"
          testID="viewDetails"
          titleTx="subscriptions.root.viewDetails"
        />
      )}
      {listed.length > 0 && (
        <View>
          <Text
            accessibilityRole="header"
            preset="sectionTitle"
            tx="subscriptions.root.includedDevices"
            txOptions={{ fraction }}
          />
          {listed.map((device) => (
            <PlanDevice key={device.id} device={device} />
          ))}
        </View>
      )}
      {isGated ? (
        <Text
          style={styles.centred}
          tx="subscriptions.root.androidManageSubscriptionOnWeb"
          txOptions={{ brandName: configStore.brandName }}
        />
      ) : (
        <View>
          <PlanRow
            disabled={isPaused}
            onPress={manageDevices}
            subtitleTx="subscriptions.root.manageDevicesSubtitle"
            testID="manageDevices"
            titleTx="subscriptions.root.manageDevicesInPlan"
          />
          {recommended && (
            <PlanRow
              onPress={showPlans}
              subtitleTx="subscriptions.root.upgradePlanSubtitle"
              testID="upgradePlan"
              titleTx="subscriptions.root.upgradePlan"
            />
          )}
          {!isCheckingPayments && subscriptionsStore.hasPastDuePayment && (
            <PlanRow
              isUrgent
              onPress={payDues}
              subtitleTx="subscriptions.pastDue.subtitle"
              testID="pastDue"
              titleTx="subscriptions.pastDue.title"
            />
          )}
        </View>
      )}
    </ScrollView>
  );
});
