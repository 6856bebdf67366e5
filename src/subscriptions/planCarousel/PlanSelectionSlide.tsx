/*
 * Draws one plan's card: a banner on its upper edge, then picture, name, trial and price. The
 * banner tells the user's own plan from a recommended one, and only the latter pulses. Trial and
 * price are left out when the store finds the user ineligible or the plan has no price.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { Animated, StyleSheet, View } from "react-native";
import { Image, Text } from "@/components";
import { isMotionReduced } from "@/components/motion";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { HAS_NATIVE_DRIVER } from "@/platform/nativeDriver";
import { BillingCycleMonths, formatPlanPrice } from "../planRules";
import type { PlanConfig, Trial } from "../types";

/**
 * Includes the slide's own padding, so the card itself is 300 - 2 × 8 = 284 wide.
 */
export const SLIDE_WIDTH = 300;

const PICTURE = 125;
const FADED = 0.6667;
/**
 * The time of one fade, out or in; a whole pulse takes 3000 ms.
 */
const PULSE_MS = 1500;

/**
 * The banner starts at 8 and the card at 24, so the banner straddles the card's edge. Its zIndex
 * keeps it on top, and the card's larger top padding leaves room for it.
 */
const styles = StyleSheet.create({
  slide: { width: SLIDE_WIDTH, padding: 8, paddingTop: 24 },
  card: { flex: 1, alignItems: "center", gap: 8, borderRadius: 24, padding: 16, paddingTop: 32 },
  banner: { position: "absolute", top: 8, alignSelf: "center", zIndex: 1 },
  bannerText: { borderRadius: 16, overflow: "hidden", paddingHorizontal: 16, paddingVertical: 6 },
  picture: { width: PICTURE, height: PICTURE },
  centred: { textAlign: "center" },
});

/**
 * The satisfies clause makes the compiler demand a text for each trial unit, should the type gain
 * another.
 */
const TRIAL_UNITS = {
  day: "planSelection.trialUnitDay",
  month: "planSelection.trialUnitMonth",
  year: "planSelection.trialUnitYear",
} as const satisfies Record<Trial["unit"], TranslationKey>;

/**
 * A monthly plan of 599 US cents gives "$5.99" with the word for month. Without a price the result
 * is undefined, and the card omits the line rather than showing a unit alone.
 */
function priceLine(plan: PlanConfig): string | undefined {
  const price = formatPlanPrice(plan);
  if (!price) return undefined;
  const { MONTHLY, YEARLY } = BillingCycleMonths;
  const unit =
    plan.billing_cycle === MONTHLY
      ? translate("planSelection.month")
      : plan.billing_cycle === YEARLY
        ? translate("planSelection.year")
        : "period";
  return translate("planSelection.pricePerUnit", { price, unit });
}

/** Fades out and in for as long as the card is recommended. */
function usePulse(isOn: boolean): Animated.Value {
  // Created once, because a new value on each render would restart the animation from full
  // opacity.
  const [opacity] = useState(() => new Animated.Value(1));
  useEffect(() => {
    // Where motion is reduced the value simply stays at 1, so the banner is fully visible.
    if (!isOn || isMotionReduced()) return;
    const fade = (toValue: number) =>
      Animated.timing(opacity, { toValue, duration: PULSE_MS, useNativeDriver: HAS_NATIVE_DRIVER });
    // Ending each round at 1, where it began, lets the loop repeat without a jump.
    const pulse = Animated.loop(Animated.sequence([fade(FADED), fade(1)]));
    pulse.start();
    // The loop has no end of its own, so it must be stopped when the card goes away or is no
    // longer recommended.
    return () => pulse.stop();
  }, [isOn, opacity]);
  return opacity;
}

interface PlanSelectionSlideProps {
  plan: PlanConfig;
  isRecommended: boolean;
  isCurrentPlan: boolean;
  isPendingChangePlan: boolean;
}

/** The card of one plan. */
export const PlanSelectionSlide = observer(function PlanSelectionSlide({
  plan,
  isRecommended,
  isCurrentPlan,
  isPendingChangePlan,
}: PlanSelectionSlideProps) {
  const { subscriptionsStore } = useStores();
  const { cm, images } = useTheme();
  const opacity = usePulse(isRecommended);
  const isOwn = isCurrentPlan || isPendingChangePlan;
  // The order decides when several apply: a current plan that is also recommended is labelled as
  // current. If none applies the value is false and no banner is drawn.
  const bannerTx =
    (isCurrentPlan && "planSelection.yourCurrentPlan") ||
    (isPendingChangePlan && "planSelection.pendingPlan") ||
    (isRecommended && "planSelection.recommendedPlan");
  // The code "PLUS" looks for an image named "plus_plan". A plan without a code, or with one that
  // has no image, ends up with an undefined source.
  const picture = Object.entries(images).find(
    ([name]) => name === `${plan.plan_group_code?.toLowerCase()}_plan`,
  )?.[1];
  const trial = subscriptionsStore.isUserTrialEligible(plan) ? plan.trial : undefined;
  const price = priceLine(plan);

  return (
    <View style={styles.slide}>
      {bannerTx && (
        <Animated.View style={[styles.banner, !isOwn && { opacity }]}>
          <Text
            preset="semibold"
            style={[
              styles.bannerText,
              isOwn
                ? { backgroundColor: cm.primary.surface, color: cm.primary.onsurface }
                : { backgroundColor: cm.inversesurfacecontainer, color: cm.inverseonsurfacecontainer },
            ]}
            tx={bannerTx}
          />
        </Animated.View>
      )}
      <View style={[styles.card, { backgroundColor: cm.surfacecontainer }]}>
        <Image source={picture} style={styles.picture} />
        <Text
          version={2}
          preset="headline3"
          style={styles.centred}
          tx="planSelection.planName"
          txOptions={{ planName: plan.name ?? "" }}
        />
        {trial && (
          <Text
            style={styles.centred}
            text={translate("planSelection.trialSubtitle", {
              duration: translate(TRIAL_UNITS[trial.unit], { count: trial.duration }),
            })}
          />
        )}
        {price && <Text version={2} style={styles.centred} text={price} />}
      </View>
    </View>
  );
});
