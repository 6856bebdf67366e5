/*
 * Draws a switch between monthly and yearly billing above a row of plan cards. The chosen period,
 * the chosen plan and the account's existing plans all come in as props and no state is held here,
 * so a tap only calls back and the picture changes once the parent passes new values. The full
 * list is split by billing period: both halves together give the saving on the switch, and the
 * chosen half gives the cards. How plans are matched, sorted and priced is left to the plan rules,
 * whose results are put together here.
 */
import { StyleSheet, View } from "react-native";
import { Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import type { TranslationKey } from "@/content/i18n";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import {
  type BillingCycleType,
  billingCycleTypeToMonths,
  calculateSavingsInfo,
  calculateSavingsPercent,
  findSameTier,
  formatPlanPrice,
  getPlanTier,
  getTranslatedPlanName,
  isCurrentPlanSelected,
  isPendingPlanSelected,
  PlanTier,
  type PricingVariant,
  sortPlansByTier,
} from "../planRules";
import type { PlanConfig } from "../types";

/** The plan that the account has, and the one that it changes to at its next renewal. */
export interface ExistingPlans {
  /**
   * Goes with the billing cycle below: the code alone doesn't tell the monthly from the yearly
   * edition of a plan, so both are handed to the comparison with each card.
   */
  currentPlanGroupCode?: string;
  /**
   * In months, like `billing_cycle` of a plan, so that the two can be compared; a yearly plan has
   * 12.
   */
  currentPlanBillingCycle?: number;
  pendingPlanGroupCode?: string;
  pendingPlanBillingCycle?: number;
}

export interface PlanSelectorProps extends ExistingPlans {
  /**
   * Decides which plans get a card. The parent has to change it in answer to
   * `onBillingCycleChange`, or the switch stays where it was.
   */
  selectedBillingCycle: BillingCycleType;
  onBillingCycleChange: (cycle: BillingCycleType) => void;
  /** Of both billing periods. */
  allPlans: readonly PlanConfig[];
  /**
   * Compared with the id of each card. While it is undefined, or belongs to a plan of the other
   * billing period, no card is marked.
   */
  selectedPlanId?: string;
  onPlanSelect: (planId: string) => void;
  /**
   * Has no effect on what is drawn; it goes into the analytics event, as "default" when null or
   * undefined.
   */
  pricingVariant?: PricingVariant | null;
}

import { OWN_COLORS } from "@/platform/ownColors";

/**
 * The order here is the order of the halves on screen, and `cycle` also ends up in their test ids.
 */
const CYCLES: readonly { cycle: BillingCycleType; tx: TranslationKey }[] = [
  { cycle: "monthly", tx: "planSelection.billedMonthly" },
  { cycle: "yearly", tx: "planSelection.billedYearly" },
];

/**
 * The badge of the switch hangs over its corner and lets touches through, so that the half beneath
 * can still be tapped. Cards share the row equally because `minWidth: 0` lets them become narrower
 * than their text. Their border is 2 wide whether selected or not and changes just its colour, so
 * selecting a card moves nothing.
 */
const styles = StyleSheet.create({
  selector: { gap: 16 },
  toggle: { flexDirection: "row", alignSelf: "center", borderRadius: 24, padding: 4, marginTop: 12 },
  half: { minWidth: 120, minHeight: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  toggleBadge: { position: "absolute", top: -14, right: -8, pointerEvents: "none" },
  badge: { borderRadius: 12, paddingHorizontal: 8, paddingVertical: 2, overflow: "hidden" },
  badgeText: { fontSize: 12, lineHeight: 16, textAlign: "center" },
  cards: { flexDirection: "row", gap: 8 },
  card: {
    flex: 1,
    minWidth: 0,
    alignItems: "center",
    gap: 6,
    borderRadius: 16,
    borderWidth: 2,
    ...OWN_COLORS,
    paddingHorizontal: 4,
    paddingVertical: 16,
  },
  disabled: { opacity: 0.6 },
  name: { textAlign: "center", fontSize: 14, lineHeight: 18 },
  // As wide as the card, so that a long price is made to fit it.
  price: { alignSelf: "stretch", textAlign: "center", fontSize: 14, lineHeight: 18 },
  oldPrice: {
    alignSelf: "stretch",
    textAlign: "center",
    fontSize: 12,
    lineHeight: 16,
    textDecorationLine: "line-through",
  },
});

function Badge({ text }: { text: string }) {
  const { cm, typography } = useTheme();
  return (
    <View style={[styles.badge, { backgroundColor: cm.accent.accent1 }]}>
      <Text
        style={[styles.badgeText, typography.styles.semiBold, { color: cm.accent.onaccent1 }]}
        text={text}
      />
    </View>
  );
}

interface BillingCycleToggleProps {
  selectedCycle: BillingCycleType;
  /**
   * Called on every tap, also on the half that is already chosen.
   */
  onCycleChange: (cycle: BillingCycleType) => void;
  /**
   * The badge is left out unless this is above 0.
   */
  savingsPercent: number;
  /**
   * Chooses the wording: true states the percentage as it is, false as the most that can be saved.
   */
  allSameSavings: boolean;
}

function BillingCycleToggle({
  selectedCycle,
  onCycleChange,
  savingsPercent: percent,
  allSameSavings,
}: BillingCycleToggleProps) {
  const { cm, typography } = useTheme();
  return (
    <View accessibilityRole="radiogroup" style={[styles.toggle, { backgroundColor: cm.surfacecontainer }]}>
      {CYCLES.map(({ cycle, tx }) => {
        const isSelected = cycle === selectedCycle;
        return (
          <Touchable
            key={cycle}
            accessibilityRole="radio"
            accessibilityState={{ checked: isSelected }}
            onPress={() => onCycleChange(cycle)}
            style={[styles.half, isSelected && { backgroundColor: cm.primary.surface }]}
            testID={`plan_selector_${cycle}`}
          >
            <Text
              style={isSelected && [typography.styles.semiBold, { color: cm.primary.onsurface }]}
              tx={tx}
            />
          </Touchable>
        );
      })}
      {percent > 0 && (
        <View style={styles.toggleBadge}>
          <Badge
            text={translate(`planSelection.${allSameSavings ? "saveBadge" : "saveUpToBadge"}`, { percent })}
          />
        </View>
      )}
    </View>
  );
}

interface PlanCardProps {
  plan: PlanConfig;
  isSelected: boolean;
  onSelect: () => void;
  /** What the same plan costs month by month. */
  originalPrice?: string;
  /**
   * For yearly cards with a monthly counterpart; 0 otherwise, which leaves out the badge.
   */
  savingsPercent: number;
  /**
   * Comes before `isPendingPlan` when both are true: the badge then names the current plan.
   */
  isCurrentPlan: boolean;
  isPendingPlan: boolean;
}

/**
 * Expects a price that is already formatted. The pattern is translated as well as the unit, so
 * each language can put the two in its own order.
 */
const perUnit = (price: string, unit: "mo" | "yr") =>
  translate("planSelection.pricePerUnit", { price, unit: translate(`planSelection.${unit}`) });

function PlanCard({
  plan,
  isSelected,
  onSelect,
  originalPrice,
  savingsPercent: percent,
  isCurrentPlan,
  isPendingPlan,
}: PlanCardProps) {
  const { cm, typography } = useTheme();
  // A plan that the account has, or is about to change to, can't be picked. Its card is disabled
  // and dimmed, and shows a badge with its state in place of the old price and the saving.
  const isTaken = isCurrentPlan || isPendingPlan;
  // The price line is left out when this is undefined. It is the price of the whole billing
  // period, hence "yr" for a cycle of 12 months and "mo" for any other.
  const price = formatPlanPrice(plan);
  const flame = getPlanTier(plan.plan_group_code) === PlanTier.PREMIUM ? "🔥 " : "";
  // Stands last in the lists of styles, so that its colour wins over that of a selected card. For
  // other cards it is false, which a list of styles skips.
  const muted = isTaken && { color: cm.onsurfacevariant };
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isSelected, disabled: isTaken }}
      disabled={isTaken}
      onPress={onSelect}
      style={[
        styles.card,
        {
          backgroundColor: cm.surfacecontainer,
          borderColor: isSelected ? cm.primary.surface : cm.transparent,
        },
        isTaken && styles.disabled,
      ]}
      testID={`plan_selector_card_${plan.id}`}
    >
      <Text
        style={[styles.name, typography.styles.semiBold, isSelected && { color: cm.primary.surface }, muted]}
        text={flame + getTranslatedPlanName(plan.plan_group_code, plan.name)}
      />
      {originalPrice && !isTaken && (
        <Text
          adjustsFontSizeToFit
          numberOfLines={1}
          style={[styles.oldPrice, { color: cm.onsurfacevariant }]}
          text={perUnit(originalPrice, "mo")}
        />
      )}
      {price && (
        <Text
          adjustsFontSizeToFit
          numberOfLines={1}
          style={[styles.price, muted]}
          text={perUnit(price, plan.billing_cycle === 12 ? "yr" : "mo")}
        />
      )}
      {isTaken && (
        <Badge
          text={translate(
            isCurrentPlan ? "planSelection.upgradeScreen.currentPlanBadge" : "planSelection.pendingPlan",
          )}
        />
      )}
      {!isTaken && percent > 0 && <Badge text={translate("planSelection.saveBadge", { percent })} />}
    </Touchable>
  );
}

/** One card for each tier, at the prices of the chosen billing period. */
export function PlanSelector({
  selectedBillingCycle,
  onBillingCycleChange,
  allPlans,
  selectedPlanId,
  onPlanSelect,
  pricingVariant,
  ...existing
}: PlanSelectorProps) {
  // Picks by the exact number of months: "yearly" keeps the plans with a `billing_cycle` of 12. A
  // plan with a length that neither period stands for gets no card.
  const plansOf = (cycle: BillingCycleType) =>
    allPlans.filter((plan) => plan.billing_cycle === billingCycleTypeToMonths(cycle));
  // Needed whichever period is chosen, both for the saving on the switch and for the old prices on
  // yearly cards.
  const monthlyPlans = plansOf("monthly");
  // Worked out from both periods rather than from the cards on show, so the badge on the switch
  // stays the same when the period changes.
  const { maxSavings, allSameSavings } = calculateSavingsInfo(monthlyPlans, plansOf("yearly"));

  // Logs before it tells the parent. `selectedBillingCycle` is that of the current render, so it
  // still names the period that is being left; a tap on the chosen half logs the same period
  // twice.
  const changeCycle = (billingCycle: BillingCycleType) => {
    Analytics.logEvent(AnalyticsEvent.TAP_BILLING_CYCLE_TOGGLE, {
      billingCycle,
      previousBillingCycle: selectedBillingCycle,
      pricingVariant: pricingVariant ?? "default",
    });
    onBillingCycleChange(billingCycle);
  };

  return (
    <View style={styles.selector}>
      <BillingCycleToggle
        allSameSavings={allSameSavings}
        onCycleChange={changeCycle}
        savingsPercent={maxSavings}
        selectedCycle={selectedBillingCycle}
      />
      <View accessibilityRole="radiogroup" style={styles.cards}>
        {sortPlansByTier(plansOf(selectedBillingCycle)).map((plan) => {
          const { plan_group_code: code, billing_cycle: months } = plan;
          // A yearly card is set against the monthly plan of its tier, whose price is struck
          // through and from which the saving is worked out. With monthly billing, or without such
          // a plan, this is undefined and the card shows neither.
          const monthly = selectedBillingCycle === "yearly" ? findSameTier(monthlyPlans, plan) : undefined;
          return (
            <PlanCard
              key={plan.id}
              isCurrentPlan={isCurrentPlanSelected(
                existing.currentPlanGroupCode,
                code,
                existing.currentPlanBillingCycle,
                months,
              )}
              isPendingPlan={isPendingPlanSelected(
                existing.pendingPlanGroupCode,
                code,
                existing.pendingPlanBillingCycle,
                months,
              )}
              isSelected={plan.id === selectedPlanId}
              onSelect={() => onPlanSelect(plan.id)}
              originalPrice={monthly && formatPlanPrice(monthly)}
              plan={plan}
              savingsPercent={monthly ? calculateSavingsPercent(monthly, plan) : 0}
            />
          );
        })}
      </View>
    </View>
  );
}
