/*
 * Shows the plans of one price set and leads from a choice to the checkout. The state holds a tier
 * and a billing period, never a plan; the plan is looked up from both on each render, and the
 * texts, the feature list and the button follow from it. The button goes straight to checkout,
 * except that a move to a lower tier must first be confirmed in a modal. When the Android payment
 * gate is on, the selector, the features and the footer with its button give way to a text about
 * choosing on the web.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOneAtATime } from "@/common/useOneAtATime";
import { Button, Image, Screen, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { ConfirmationModal } from "../ConfirmationModal";
import {
  billingCycleTypeToMonths,
  buildCheckoutNavParams,
  filterCatalogByPricingVariant,
  findPlan,
  getInitialBillingCycle,
  getLostFeaturesForDowngrade,
  getTranslatedPlanName,
  isCurrentPlanSelected,
  isDowngrade,
  isPendingPlanSelected,
  type PlanSelectionMode,
  type PricingVariant,
  shouldCtaBeDisabled,
} from "../planRules";
import { useAccountDashboard } from "../useAccountDashboard";
import { useAndroidPaymentGate } from "../useAndroidPaymentGate";
import { PlanFeaturesList } from "./PlanFeaturesList";
import { type ExistingPlans, PlanSelector } from "./PlanSelector";
import { PlanTimeline } from "./PlanTimeline";

export interface PlanSelectionScreenProps extends ExistingPlans {
  mode: PlanSelectionMode;
  /** The tier that is selected first. */
  recommendedPlanGroupCode?: string;
  /** When the plan that the account has now renews. */
  renewalDate?: string;
  /**
   * The set asked for, with null for the usual plans. The catalogue may hold another: if q226
   * lacks a tier in either period, q425 is shown when complete, and otherwise the usual plans.
   * Analytics gets the value given here.
   */
  pricingVariant: PricingVariant | null;
  paymentGateway?: string;
}

/**
 * Must be a plan group code, as it is matched against the catalogue like a tier that the user
 * picks.
 */
const USUAL_TIER = "plus";

/** Each way of offering plans has its texts. */
const TEXTS = {
  upgrade: "planSelection.upgradeScreen",
  trial: "planSelection.trialScreen",
  subscribe: "planSelection.nonTrialScreen",
} as const;

const styles = StyleSheet.create({
  content: { padding: 16, gap: 16 },
  picture: { width: "100%", aspectRatio: 390 / 160 },
  centred: { textAlign: "center" },
  footer: { gap: 8, width: "100%" },
});

/**
 * Without a renewal date a text that names none is used, so no empty date shows up in the
 * sentence.
 */
const downgradeFooter = (renewalDate?: string) =>
  renewalDate
    ? translate("planSelection.upgradeScreen.downgradeFooterText", {
        date: DateTimeUtils.formatDateWithParam(renewalDate, "L"),
      })
    : translate("planSelection.upgradeScreen.downgradeFooterTextNoDate");

/** Lets the user pick a tier and a billing period, and leads to the checkout of exactly that. */
export const PlanSelectionScreen = observer(function PlanSelectionScreen(props: PlanSelectionScreenProps) {
  const { mode, pricingVariant, paymentGateway, renewalDate, recommendedPlanGroupCode } = props;
  const { currentPlanGroupCode, currentPlanBillingCycle, pendingPlanGroupCode, pendingPlanBillingCycle } =
    props;
  const { configStore, subscriptionsStore } = useStores();
  const { images } = useTheme();
  const openDashboard = useAccountDashboard();
  const isGated = useAndroidPaymentGate();
  // This and the tier take their first values from the props once. Later changes to those props
  // don't move a selection that the user may have made.
  const [billingCycle, setBillingCycle] = useState(getInitialBillingCycle(mode, currentPlanBillingCycle));
  const [tier, setTier] = useState(recommendedPlanGroupCode ?? USUAL_TIER);
  const [isConfirming, setConfirming] = useState(false);

  const months = billingCycleTypeToMonths(billingCycle);
  const catalogue = filterCatalogByPricingVariant(
    subscriptionsStore.availableSubscribablePlans,
    pricingVariant,
  );
  // Undefined while the catalogue has no plan for this tier and period, for example before it is
  // loaded. What follows has to cope with that.
  const plan = findPlan(catalogue, tier, billingCycle);
  const planName = getTranslatedPlanName(plan?.plan_group_code, plan?.name);
  // Only tiers count here, not periods: from premium to plus is lower (1 < 2), while from yearly
  // plus to monthly plus is not and needs no confirmation.
  const isLower = mode === "upgrade" && isDowngrade(currentPlanGroupCode, tier);
  // Tier and period must both match to disable the button. Someone on plus for 12 months can still
  // choose plus for 1 month, unless that change is already pending.
  const isDisabled = shouldCtaBeDisabled(
    mode,
    isCurrentPlanSelected(currentPlanGroupCode, tier, currentPlanBillingCycle, months),
    isPendingPlanSelected(pendingPlanGroupCode, tier, pendingPlanBillingCycle, months),
  );
  // Not every plan may have a trial. The button promises only what the selected one gives.
  const isTrial = mode === "trial" && (!plan || subscriptionsStore.isUserTrialEligible(plan));
  // Only the button and the fine print follow this. The heading keeps to `mode`, so it doesn't
  // change as the user moves between plans with and without a trial.
  const offer = mode === "trial" && !isTrial ? "subscribe" : mode;

  const checkOut = useOneAtATime(async () => {
    // With no plan there is nothing to check out, so neither an event nor a checkout follows.
    if (!plan) return;
    Analytics.logEvent(isTrial ? AnalyticsEvent.TAP_TRY_30_DAYS_FREE : AnalyticsEvent.TAP_SELECT_PLAN, {
      planId: plan.id,
      billingCycle,
      planGroupCode: tier,
      pricingVariant: pricingVariant ?? "default",
      paymentGateway: paymentGateway ?? "default",
    });
    // The plan's ID already stands for both tier and period. `gateway` comes after the spread so
    // that it wins over one in the built parameters.
    await openDashboard(
      { ...buildCheckoutNavParams(plan.id), gateway: paymentGateway },
      "plan_selection_screen",
    );
  });

  // Covers the two answers to the confirmation. A confirmed downgrade is logged here and then
  // again as a selection by `checkOut`.
  const logDowngrade = (event: AnalyticsEvent) =>
    Analytics.logEvent(event, {
      planId: plan?.id,
      planGroupCode: tier || undefined,
      pricingVariant: pricingVariant ?? "default",
    });

  const intro = isGated
    ? {
        title: translate("subscriptions.root.androidNoActiveServicePlanTitle"),
        subtitle: translate("subscriptions.root.androidChoosePlanOnWeb", {
          brandName: configStore.brandName,
        }),
      }
    : { title: translate(`${TEXTS[mode]}.title`), subtitle: translate(`${TEXTS[mode]}.subtitle`) };

  const footer = (
    <View style={styles.footer}>
      <Button
        disabled={isDisabled}
        isGrave
        onPress={() => {
          // A lower tier only opens the modal, whose confirm button calls `checkOut` later. If the
          // plan is missing, the other branch runs and `checkOut` returns at once.
          if (isLower && plan) setConfirming(true);
          else void checkOut();
        }}
        testID="planSelection_select"
        title={
          isLower
            ? translate("planSelection.upgradeScreen.downgradeCtaButton", { planName })
            : translate(`${TEXTS[offer]}.ctaButton`, { planName })
        }
      />
      <Text
        version={2}
        preset="finePrint"
        style={styles.centred}
        text={isLower ? downgradeFooter(renewalDate) : translate(`${TEXTS[offer]}.footerText`)}
      />
    </View>
  );

  return (
    <Screen
      contentStyle={styles.content}
      footer={isGated ? null : footer}
      preset="scroll"
      showFooterShadow
      showHeader={false}
      testID="planSelection"
    >
      <Image source={images.subscription_plan_selection_header} style={styles.picture} />
      <Text
        accessibilityRole="header"
        version={2}
        preset="headline2"
        style={styles.centred}
        text={intro.title}
      />
      <Text version={2} style={styles.centred} text={intro.subtitle} />
      {!isGated && (
        <>
          <PlanSelector
            {...(mode === "upgrade" && {
              currentPlanGroupCode,
              currentPlanBillingCycle,
              pendingPlanGroupCode,
              pendingPlanBillingCycle,
            })}
            allPlans={catalogue}
            onBillingCycleChange={setBillingCycle}
            onPlanSelect={(planId) => {
              // Keeps the plan's tier instead of its ID, so that a switch of the period finds the
              // same tier's plan there. An ID that isn't in the catalogue leaves the selection as
              // it was.
              const code = catalogue.find(({ id }) => id === planId)?.plan_group_code;
              if (code) setTier(code.toLowerCase());
            }}
            pricingVariant={pricingVariant}
            selectedBillingCycle={billingCycle}
            selectedPlanId={plan?.id}
          />
          <PlanFeaturesList selectedPlan={plan} />
          {isTrial && <PlanTimeline />}
        </>
      )}
      <ConfirmationModal
        confirmLabel={translate("planSelection.upgradeScreen.downgradeConfirmButton")}
        message={translate("planSelection.upgradeScreen.downgradeConfirmMessage", {
          features: getLostFeaturesForDowngrade(currentPlanGroupCode, tier)
            .map((feature) => translate(`planSelection.${feature}`))
            .join(", "),
        })}
        onCancel={() => {
          // Only an explicit cancel is logged; `onClose` hides the modal without an event.
          logDowngrade(AnalyticsEvent.TAP_DOWNGRADE_CANCEL);
          setConfirming(false);
        }}
        onClose={() => setConfirming(false)}
        onConfirm={() => {
          logDowngrade(AnalyticsEvent.TAP_DOWNGRADE_CONFIRM);
          // The modal is told to close before the checkout starts, so it doesn't wait for the
          // dashboard to open.
          setConfirming(false);
          void checkOut();
        }}
        testID="downgradeConfirmModal"
        title={translate("planSelection.upgradeScreen.downgradeConfirmTitle", { planName })}
        visible={isConfirming}
      />
    </Screen>
  );
});
