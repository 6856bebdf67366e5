/*
 * Offers the plans on sale as a carousel with a billing cycle selector and sends the chosen one to
 * checkout. The store's catalogue is narrowed to one pricing variant and grouped by cycle, and the
 * chosen id is looked up in it on each render, so the selector, carousel, feature list and button
 * all follow the same plan. The selector and the carousel both write that id, while one scroll
 * value links the carousel to the bullets in the footer. The subscriptions are fetched again
 * whenever the screen gains focus.
 */
import { useFocusEffect } from "@react-navigation/native";
import { observer } from "mobx-react-lite";
import { useCallback, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { buildSettings } from "@/common/buildInfo";
import { useOneAtATime } from "@/common/useOneAtATime";
import { BackHeader, CloudWait, Screen, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { VornixLogger } from "@/core/logger";
import { useAppNavigation, useRouteParams } from "@/core/navigation/useAppNavigation";
import { VornixPlatform } from "@/core/platform";
import { useStores } from "@/core/rootStore";
import { buildCheckoutNavParams, filterCatalogByPricingVariant } from "../planRules";
import { useAccountDashboard } from "../useAccountDashboard";
import { useAndroidPaymentGate } from "../useAndroidPaymentGate";
import { BillingCycleSelector } from "./BillingCycleSelector";
import { findCounterpart, findMiddlePlan, groupByBillingCycle } from "./billingCycleGroups";
import { PlanSelectionBullets, PlanSelectionCarousel } from "./PlanSelectionCarousel";
import { PlanSelectionFeatures } from "./PlanSelectionFeatures";
import { TrialActiveOverlay } from "./TrialActiveOverlay";

const log = new VornixLogger({ name: "PlanSelection" });

const styles = StyleSheet.create({
  gated: { flex: 1, justifyContent: "center", gap: 16, padding: 16 },
  content: { gap: 16, paddingVertical: 16 },
  padded: { paddingHorizontal: 16, gap: 8 },
  centred: { textAlign: "center" },
  footer: { width: "100%", gap: 12 },
  link: { alignItems: "center" },
});

/** The plans as cards to leaf through. What is in the middle is what the button sells. */
export const PlanSelectionCarouselScreen = observer(function PlanSelectionCarouselScreen() {
  const { authenticationStore, configStore, subscriptionsStore } = useStores();
  const navigation = useAppNavigation();
  const openDashboard = useAccountDashboard();
  const isGated = useAndroidPaymentGate();
  const { recommendedPlanId } = useRouteParams("planSelection") ?? {};
  // Only the id is kept, so the plan shown comes from the current catalogue even after a fetch
  // replaces it. The route's recommendation is merely the initial value: a later change of the
  // parameter doesn't move the choice.
  const [chosenPlanId, choosePlan] = useState(recommendedPlanId);
  // The initialiser runs once, so the carousel and the bullets keep sharing one value through all
  // renders.
  const [scrollValue] = useState(() => new Animated.Value(0));
  const accountId = authenticationStore.profile?.accountId;

  // Runs on each focus, for instance on the way back from checkout, and again if the account
  // changes meanwhile. Without useCallback the effect would see a new function on every render and
  // fetch each time.
  useFocusEffect(
    useCallback(() => {
      if (!accountId) return;
      subscriptionsStore
        .listSubscriptionsByAccount(accountId)
        .catch((error: unknown) => log.error("Failed to fetch the subscriptions:", error));
    }, [accountId, subscriptionsStore]),
  );

  const { availableSubscribablePlans, pricingVariant, subscription } = subscriptionsStore;
  const plans = filterCatalogByPricingVariant(availableSubscribablePlans, pricingVariant);
  const groups = groupByBillingCycle(plans);
  // A recommendation missing from this pricing variant gives way to the middle plan of the
  // shortest cycle: of three monthly plans, floor(3 / 2) = 1 picks the second. Without groups
  // there is no recommendation either.
  const recommended = plans.find(({ id }) => id === recommendedPlanId) ?? findMiddlePlan(groups);
  const plan = plans.find(({ id }) => id === chosenPlanId) ?? recommended;
  // Undefined if the plan has no billing period, as free plans aren't grouped; the carousel and
  // the bullets are then empty. The cycle is also the carousel's key, so another cycle mounts a
  // new carousel.
  const group = groups.find(({ billingCycle }) => billingCycle === plan?.billing_cycle);
  const currentPlanId = subscription && subscriptionsStore.planOf(subscription)?.id;
  const pendingPlanId = subscription?.pending_changes?.plan_code;

  const subscribeToPlanButton = useOneAtATime(async () => {
    if (plan) await openDashboard(buildCheckoutNavParams(plan.id), "plan_selection");
  });

  // Early returns may start only here: every hook has to run above them, in the same order on each
  // render.
  if (!subscriptionsStore.isPlanKnown) return <CloudWait />;

  const header = <BackHeader headerTx="planSelection.header" leftIcon="cancel" />;
  const { brandName } = configStore;
  if (isGated)
    return (
      <Screen contentStyle={styles.gated} header={header} preset="scroll" testID="planSelection">
        <Text preset="bold" style={styles.centred} tx="subscriptions.root.androidNoActiveServicePlanTitle" />
        <Text
          style={styles.centred}
          tx="subscriptions.root.androidChoosePlanOnWeb"
          txOptions={{ brandName }}
        />
      </Screen>
    );

  const isSoldElsewhere = VornixPlatform.isIOS && buildSettings.iosHideSubscribe !== "";
  // Both the plan in use and the one already due to replace it disable the button. Without a
  // current plan nothing counts as taken; the first test keeps two missing ids from matching each
  // other.
  const isTaken = currentPlanId !== undefined && [currentPlanId, pendingPlanId].includes(plan?.id);
  return (
    <>
      <Screen
        contentStyle={styles.content}
        footer={
          <View style={styles.footer}>
            <PlanSelectionBullets count={group?.plans.length ?? 0} value={scrollValue} />
            {isSoldElsewhere ? (
              <Text style={styles.centred} tx="upsellCarousel.iosRedirectMessage" txOptions={{ brandName }} />
            ) : (
              <IdentifiedButton
                disabled={isTaken}
                isGrave
                onPress={() => void subscribeToPlanButton()}
                testID="planSelection_subscribeToPlanButton"
                tx="planSelection.subscribeToPlanButton"
                txOptions={{ planName: plan?.name ?? "" }}
              />
            )}
          </View>
        }
        header={header}
        preset="scroll"
        showFooterShadow
        testID="planSelection"
      >
        <BillingCycleSelector
          billingCycleGroups={groups}
          onSelectionChanged={(cycle) => {
            // Another cycle keeps the tier where it can: monthly Plus leads to yearly Plus, or to
            // the first yearly plan if that tier has none. An unknown cycle clears the choice,
            // which brings the recommended plan back.
            const next = groups.find(({ billingCycle }) => billingCycle === cycle);
            choosePlan(next && findCounterpart(next, plan)?.id);
          }}
          selectedBillingCycle={plan?.billing_cycle}
        />
        <PlanSelectionCarousel
          key={group?.billingCycle}
          onSelect={choosePlan}
          plans={group?.plans ?? []}
          recommendedPlanId={recommended?.id}
          scrollValue={scrollValue}
          selectedPlanId={plan?.id}
          userCurrentPlanId={currentPlanId}
          userPendingChangePlanId={pendingPlanId}
        />
        <View style={styles.padded}>
          <PlanSelectionFeatures plan={plan} />
          <Text preset="bold" style={styles.centred} tx="planSelection.recurringBillingCancelAnytime" />
          <IdentifiedButton
            onPress={() => navigation.push("termsOfService")}
            preset="link"
            style={styles.link}
            testID="planSelection_seeTermsAndConditions"
            tx="planSelection.seeTermsAndConditions"
          />
          <Text version={2} preset="finePrint" style={styles.centred} tx="planSelection.finePrint" />
        </View>
      </Screen>
      <TrialActiveOverlay />
    </>
  );
});
