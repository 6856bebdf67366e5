/*
 * Shows the two billing cycles of the trial as radio buttons under the sentence on the free month,
 * and below them the button that starts it. The choice isn't kept here: a press reports the cycle
 * to the owner, who hands it back as selectedPlan, and only then does the mark move. Starting is a
 * bare callback without a plan, so the owner has to know what is chosen by then. Where the Android
 * payment gate applies, a hint takes the button's place. Names and prices come from the campaign's
 * texts, not from the store.
 */
import { observer } from "mobx-react-lite";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { Shadow, Text } from "@/components";
import { IdentifiedButton } from "@/components/button/IdentifiedButton";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { useStores } from "@/core/rootStore";
import type { BillingCycleType } from "../../planRules";
import { useAndroidPaymentGate } from "../../useAndroidPaymentGate";
import { calculateMonthlyFromYearly, planSelectionTexts as texts } from "./texts";

interface PlanSelectionFooterProps {
  selectedPlan: BillingCycleType;
  setSelectedPlan: (period: BillingCycleType) => void;
  onStartFreeTrial: () => void;
  /**
   * Holds while the owner can't act on a start yet: the options are dimmed and take no press, and
   * the button reads "Loading…" and reports itself busy. Left out, it counts as false.
   */
  disabled?: boolean;
}

/**
 * Outer size of the round mark, with border and padding inside it: 20 less twice 2 and twice 3
 * leaves a dot 10 across. The dot's radius of 10 is more than it needs, so it stays round if
 * border or padding change.
 */
const MARK = 20;

const styles = StyleSheet.create({
  footer: { borderTopWidth: 1, paddingTop: 12, paddingHorizontal: 16, gap: 8 },
  centred: { textAlign: "center" },
  option: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 8,
    minHeight: 48,
    padding: 12,
    borderRadius: 12,
  },
  mark: { width: MARK, height: MARK, borderRadius: MARK / 2, borderWidth: 2, padding: 3 },
  fill: { flex: 1, borderRadius: MARK / 2 },
  // Where a line has no room for all, the price stands below.
  label: { flexGrow: 1, flexShrink: 0 },
  badge: { flexShrink: 0, borderRadius: 8, paddingHorizontal: 6, fontSize: 12, overflow: "hidden" },
  struck: { textDecorationLine: "line-through" },
  dimmed: { opacity: 0.5 },
});

/** What comes after the free days, and the button that begins them. */
export const PlanSelectionFooter = observer(function PlanSelectionFooter({
  selectedPlan,
  setSelectedPlan,
  onStartFreeTrial,
  disabled = false,
}: PlanSelectionFooterProps) {
  const { configStore } = useStores();
  const { cm } = useTheme();
  const { bottom } = useSafeAreaInsets();
  // Decides between hint and button alone; a gated user can still switch between the options.
  const isGated = useAndroidPaymentGate();
  const { prefix, boldPart1, middle, boldPart2, suffix } = texts.titleParts;
  const strong = (text: string) => <Text preset="bold" style={{ color: cm.primary.surface }} text={text} />;

  // Called as a function, not rendered as a component: a component defined in here would be a new
  // type at each render, and React would mount its rows anew. The price is a node because the
  // yearly row puts a badge and the struck monthly price before its own.
  const option = (period: BillingCycleType, name: string, label: string, price: ReactNode) => {
    // Shadow, background, dot and the checked state for screen readers hang on this one value, so
    // they can't disagree.
    const isSelected = period === selectedPlan;
    return (
      <Shadow disabled={!isSelected} preset="fullSmall" radius={12}>
        <Touchable
          accessibilityLabel={name}
          accessibilityRole="radio"
          accessibilityState={{ checked: isSelected, disabled }}
          disabled={disabled}
          onPress={() => setSelectedPlan(period)}
          style={[styles.option, isSelected && { backgroundColor: cm.surface }, disabled && styles.dimmed]}
          testID={`plan_selection_${period}_button`}
        >
          <View style={[styles.mark, { borderColor: cm.primary.surface }]}>
            {isSelected && <View style={[styles.fill, { backgroundColor: cm.primary.surface }]} />}
          </View>
          <Text style={styles.label} text={label} />
          {price}
        </Touchable>
      </Shadow>
    );
  };

  // The 12 at the bottom is added to the safe area's inset: an inset of 34 gives a padding of 46,
  // and a screen without one still keeps 12.
  return (
    <View
      style={[
        styles.footer,
        { backgroundColor: cm.surfacedim, borderTopColor: cm.outlinevariant, paddingBottom: bottom + 12 },
      ]}
    >
      <Text style={styles.centred}>
        {prefix}
        {strong(boldPart1)}
        {middle}
        {strong(boldPart2)}
        {suffix}
      </Text>
      {option("monthly", "Monthly plan", texts.monthlyLabel, <Text text={texts.monthlyPrice} />)}
      {option(
        "yearly",
        "Yearly plan",
        texts.yearlyLabel,
        <>
          <Text
            style={[styles.badge, { backgroundColor: cm.primary.surface, color: cm.primary.onsurface }]}
            text={texts.saveBadge}
          />
          <Text style={[styles.struck, { color: cm.onsurfacevariant }]} text={texts.monthlyPrice} />
          <Text text={calculateMonthlyFromYearly(texts.yearlyPrice)} />
        </>,
      )}
      {isGated ? (
        <Text
          style={styles.centred}
          tx="subscriptions.root.androidPairDeviceToSubscribe"
          txOptions={{ brandName: configStore.brandName }}
        />
      ) : (
        <IdentifiedButton
          accessibilityState={{ busy: disabled }}
          disabled={disabled}
          isGrave
          onPress={onStartFreeTrial}
          testID="plan_selection_start_trial_button"
          title={disabled ? "Loading…" : texts.startTrialButton}
        />
      )}
      <Text
        version={2}
        preset="finePrint"
        style={[styles.centred, { color: cm.onsurfacevariant }]}
        text={texts.easyToCancel}
      />
    </View>
  );
});
