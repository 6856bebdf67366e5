/*
 * Decides what the plan screen shows: a loading indicator, a failure with a retry, the plans to
 * choose from or the overview of the current plan. usePlanData loads and reports its progress, the
 * subscriptions store holds the result, and drawBody turns both into one view by checking the
 * cases in a fixed order. Resuming a paused plan runs beside this: the footer button opens a
 * confirmation, confirming sends the request, and the plan is loaded again afterwards.
 */
import { observer } from "mobx-react-lite";
import { type ReactNode, useState } from "react";
import { StyleSheet, View } from "react-native";
import { isCancelledError } from "@/common/deferred";
import { useOneAtATime } from "@/common/useOneAtATime";
import { BackHeader, Button, LoadingIndicator, Screen, SnackbarDuration, Text } from "@/components";
import { useDialogs } from "@/components/dialogs";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { isOutcomeUnknown } from "@/core/sdk/truth";
import { ConfirmationModal } from "../ConfirmationModal";
import { getPlanSelectionMode, shouldShowResumeButton } from "../planRules";
import { PlanSelectionScreen } from "../planSelection/PlanSelectionScreen";
import type { Subscription } from "../types";
import { usePaymentGateway, usePricingVariant } from "../usePricing";
import { PlanOverview } from "./PlanOverview";
import { usePlanData } from "./usePlanData";

/**
 * Shares its name with the logger in usePlanData, so the messages of both appear under one
 * heading.
 */
const log = new VornixLogger({ name: "Subscriptions Page" });

const styles = StyleSheet.create({
  failure: { flex: 1, justifyContent: "center", gap: 24, padding: 16 },
  centred: { textAlign: "center" },
});

/**
 * Keeps the two states of resuming: isAsking while the confirmation is open, and isResuming while
 * the request runs. The caller opens the dialog through setAsking and starts the request through
 * resume.
 */
function useResume(subscription?: Subscription) {
  const { subscriptionsStore } = useStores();
  const { enqueueSnackbar } = useDialogs();
  const { cm } = useTheme();
  const [isAsking, setAsking] = useState(false);
  const [isResuming, setResuming] = useState(false);

  // Errors are handled inside and not thrown on, so the callback completes after a failure too,
  // and the reload chained to it in onConfirm can still follow.
  const resume = useOneAtATime(async () => {
    if (!subscription) {
      log.error("No subscription ID available for resume");
      return;
    }
    setResuming(true);
    try {
      await subscriptionsStore.resumeSubscription(subscription.id);
    } catch (error) {
      // A cancelled request is no failure to tell the user about. The finally block still runs
      // after this return and clears both states.
      if (isCancelledError(error)) return;
      log.error("Failed to resume subscription:", error);
      enqueueSnackbar({
        visible: true,
        titleTx: "subscriptions.errors.resumeFailed",
        preset: "danger",
        duration: SnackbarDuration.LONG,
        closeButton: true,
        iconV2Left: { name: "alertTriangle", size: 24, color: cm.inverseonsurface },
      });
    } finally {
      // Runs after success, failure and cancellation alike. Without it the footer button would
      // stay disabled and the dialog would stay open and loading.
      setResuming(false);
      setAsking(false);
    }
  });
  return { isAsking, setAsking, isResuming, resume };
}

/** The account's plan, or the plans to choose from. */
export const Subscriptions = observer(function Subscriptions() {
  const { subscriptionsStore } = useStores();
  const navigation = useAppNavigation();
  // The route can be opened without parameters, hence the empty object. The code is set when the
  // overview sends the user here to upgrade.
  const { upgradePlanGroupCode } = useRouteParams("subscriptions") ?? {};
  const { hasFailed, isReloading, isCheckingPayments, reload } = usePlanData();

  // planOf is taken off the store and called on its own, as is isUserTrialEligible below, so both
  // must work without the store as their "this".
  const { activeSubscription: active, hasPaidPlan, isPlanKnown, plans, planOf } = subscriptionsStore;
  const plan = active && planOf(active);
  // A pending change carries just a plan code, so an object with that one field is looked up
  // instead of a whole subscription.
  const pending = planOf({ plan_code: active?.pending_changes?.plan_code ?? "" });
  // The group code from the route, the paid plan and whether at least one plan offers this user a
  // trial settle the mode together.
  const mode = getPlanSelectionMode(
    upgradePlanGroupCode,
    hasPaidPlan,
    plans.some(subscriptionsStore.isUserTrialEligible),
  );
  // Only the choice of a first plan waits for isKnown; the upgrade and the overview are drawn with
  // whatever variant there is.
  const { isKnown, pricingVariant } = usePricingVariant();
  const paymentGateway = usePaymentGateway();
  const { isAsking, setAsking, isResuming, resume } = useResume(active);
  const isResumable = hasPaidPlan && shouldShowResumeButton(active?.paused);

  // The order of the checks matters: loading hides everything else, then comes failure, and only
  // then a view that relies on the plan.
  const drawBody = (): ReactNode => {
    if (isReloading) return <LoadingIndicator />;
    // What was known before does for looking, not for buying. The app goes on asking meanwhile.
    const isSelling = mode === "upgrade" || !hasPaidPlan;
    // With an unknown plan, a payer who only looks still gets the overview from earlier data,
    // unless the load has failed. In upgrade mode, or without a paid plan, the same state shows
    // the failure.
    if (!isPlanKnown && (hasFailed || isSelling)) return <Failure retry={() => void reload()} />;
    const pricing = { pricingVariant, paymentGateway };
    // Has to come before the check for a paid plan: somebody who upgrades may have one already and
    // would otherwise land on the overview again.
    if (mode === "upgrade")
      return (
        <PlanSelectionScreen
          {...pricing}
          mode={mode}
          currentPlanBillingCycle={plan?.billing_cycle}
          currentPlanGroupCode={plan?.plan_group_code}
          pendingPlanBillingCycle={pending?.billing_cycle}
          pendingPlanGroupCode={pending?.plan_group_code}
          recommendedPlanGroupCode={upgradePlanGroupCode}
          renewalDate={active?.renewal_date}
        />
      );
    if (hasPaidPlan)
      return (
        <PlanOverview
          isCheckingPayments={isCheckingPayments}
          pricingVariant={pricingVariant}
          subscription={active}
        />
      );
    // Waits for the pricing variant, so that the plans don't appear in one form and then change to
    // another.
    return isKnown ? <PlanSelectionScreen {...pricing} mode={mode} /> : <LoadingIndicator />;
  };

  return (
    <Screen
      footer={
        isResumable ? (
          <Button
            disabled={isResuming}
            onPress={() => setAsking(true)}
            preset="secondary"
            testID="subscriptions_resume"
            tx="subscriptions.root.resumeSubscription"
          />
        ) : null
      }
      header={
        <BackHeader
          headerTx="subscriptions.root.myPlan"
          onBack={() => {
            Analytics.logEvent(AnalyticsEvent.TAP_BACK_MY_PLAN, {});
            navigation.goBack();
          }}
        />
      }
      showFooterShadow
      testID="subscriptions"
    >
      {drawBody()}
      <ConfirmationModal
        isLoading={isResuming}
        message={translate("subscriptions.resumeModal.message")}
        onCancel={() => {
          Analytics.logEvent(AnalyticsEvent.TAP_RESUME_SUBSCRIPTION_CANCEL);
          setAsking(false);
        }}
        onClose={() => setAsking(false)}
        onConfirm={() => {
          Analytics.logEvent(AnalyticsEvent.TAP_RESUME_SUBSCRIPTION_CONFIRM);
          // The reload starts only once resuming has ended, so that it asks for the state after
          // the change.
          void resume().then(reload);
        }}
        testID="resumeSubscriptionModal"
        title={translate("subscriptions.resumeModal.title")}
        // While nobody can tell, the app says so, and nothing is left to answer here.
        visible={isAsking && !(isResuming && isOutcomeUnknown())}
      />
    </Screen>
  );
});

/**
 * Takes the place of the whole body; retry loads the plan and the subscriptions again.
 */
function Failure({ retry }: { retry: () => void }) {
  return (
    <View style={styles.failure}>
      <Text style={styles.centred} tx="subscriptions.root.error" />
      <Button onPress={retry} preset="secondary" tx="subscriptions.root.retry" />
    </View>
  );
}
