/*
 * Presents the trial offer as a sliding modal: a header, the list of features with a details modal
 * for the one pressed, and the footer in which a billing cycle is chosen. The chosen cycle lives
 * here and goes to the footer and back. On a start it is combined with a pricing variant and the
 * Plus tier to find a plan's id, which leaves through onClose. Until a variant is known the footer
 * is disabled and a start does nothing. The modal never hides itself: onClose only tells the
 * owner, who has to change visible.
 */
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { ScrollView, StyleSheet, useWindowDimensions, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { IN_COLUMN } from "@/common/pageSize";
import { Icon, Image, Text } from "@/components";
import { Touchable } from "@/components/pressable/Touchable";
import { useTheme } from "@/content/theme";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { VornixLogger } from "@/core/logger";
import { useStores } from "@/core/rootStore";
import { Modal } from "@/platform/modal";
import { type BillingCycleType, type PricingVariant, resolvePlanIdForTierAndCycle } from "../../planRules";
import { usePricingVariant } from "../../usePricing";
import { FeatureDetailsModal } from "./FeatureDetailsModal";
import { PlanSelectionFooter } from "./PlanSelectionFooter";
import { featureTexts, type IncludedFeature, includedFeatures, nameOf } from "./texts";

const log = new VornixLogger({ name: "PlansModalFreeTrial" });

/** The campaign has its own colours, in light and dark. */
const COLORS = { header: "#fff", body: "#EFF0F2", title: "#37766E", text: "#555555" };
/**
 * The only tier that is looked up on a start, so the plans in the store need a match for it in
 * both cycles.
 */
const TIER = "plus";

const styles = StyleSheet.create({
  fill: { flex: 1 },
  page: { ...IN_COLUMN, flex: 1 },
  header: {
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 8,
    padding: 16,
    backgroundColor: COLORS.header,
  },
  // Texts scroll by under it.
  close: {
    position: "absolute",
    right: 12,
    zIndex: 1,
    padding: 4,
    borderRadius: 16,
    backgroundColor: COLORS.header,
  },
  picture: { width: "100%", height: 80 },
  title: { color: COLORS.title, fontSize: 22, fontWeight: "700", lineHeight: 30, textAlign: "center" },
  promise: { color: COLORS.text, textAlign: "center" },
  body: { flex: 1, backgroundColor: COLORS.body },
  list: { padding: 16, gap: 16 },
  listTitle: { fontSize: 24, lineHeight: 30, textAlign: "center" },
  card: { borderWidth: 1, borderRadius: 16, overflow: "hidden" },
  row: { flexDirection: "row", alignItems: "center", gap: 12, minHeight: 48, padding: 12 },
});

interface FeaturesListProps {
  onFeaturePress: (feature: IncludedFeature) => void;
}

/**
 * Lists the features in the order of includedFeatures and hands the pressed one back whole, so
 * that the caller needn't look it up. It keeps no state and doesn't know of the details modal.
 */
export function FeaturesList({ onFeaturePress }: FeaturesListProps) {
  const { cm } = useTheme();
  // Shared by the card and its rows, so that frame and dividers have one colour. A row gets a
  // width for its lower edge unless it is the last: with nine features, indexes 0 to 7 have a
  // divider and 8 leaves the edge to the card.
  const line = { borderColor: cm.outlinevariant };
  return (
    <View style={[styles.list, { backgroundColor: cm.surfacedim }]}>
      <Text
        accessibilityRole="header"
        preset="bold"
        style={styles.listTitle}
        text={featureTexts.sectionTitle}
      />
      <View style={[styles.card, line, { backgroundColor: cm.surface }]}>
        {includedFeatures.map((feature, index) => (
          <Touchable
            key={feature.img}
            accessibilityLabel={nameOf(feature)}
            onPress={() => onFeaturePress(feature)}
            style={[styles.row, line, index < includedFeatures.length - 1 && { borderBottomWidth: 1 }]}
            testID={`plan_feature_item_${index}`}
          >
            <Icon name={feature.img} size={24} color={cm.onsurface} />
            <Text style={styles.fill}>
              {`${feature.title} `}
              <Text preset="bold" text={feature.titleBold} />
            </Text>
            <Icon name="chevronRight" size={12} color={cm.onsurfacevariant} />
          </Touchable>
        ))}
      </View>
    </View>
  );
}

export interface PlansModalFreeTrialProps {
  visible: boolean;
  /** Gets the plan that the user wants to try, or nothing when he turned away. */
  onClose: (planId?: string) => void;
  /**
   * Only the cycle chosen at first; see the state that it seeds.
   */
  period?: BillingCycleType;
  /** Without it the account's own prices count, once they are known. */
  pricingVariant?: PricingVariant | null;
}

/** Offers a plan free for a month. What becomes of the user's choice is up to the owner. */
export const PlansModalFreeTrial = observer(function PlansModalFreeTrial({
  visible,
  onClose,
  period = "yearly",
  pricingVariant,
}: PlansModalFreeTrialProps) {
  const { authenticationStore, subscriptionsStore } = useStores();
  const { images } = useTheme();
  const { top } = useSafeAreaInsets();
  const { height } = useWindowDimensions();
  // Read once, when the component mounts. A later change of period doesn't move the choice, and
  // the user's choice outlasts a hiding for as long as the owner keeps the component mounted.
  const [cycle, setCycle] = useState(period);
  // Undefined until the first press. It is kept apart from the open flag and isn't cleared on
  // closing, so the details modal still has its content while it goes away.
  const [feature, setFeature] = useState<IncludedFeature>();
  const [isFeatureOpen, setFeatureOpen] = useState(false);
  // Called even if the owner passes a variant, because hooks must run in the same order at each
  // render.
  const own = usePricingVariant();
  // A null from the owner counts as an answer, and the offer is ready at once. Only undefined
  // makes it wait for the account's own variant.
  const isReady = pricingVariant !== undefined || own.isKnown;

  // Serves both the cross and the system's request to close, such as Android's back button, so
  // both are counted and both reach the owner without a plan.
  const close = () => {
    Analytics.logEvent(AnalyticsEvent.TAP_CLOSE_FREE_TRIAL, {});
    onClose();
  };
  // The order matters: readiness first, so that nothing is logged for a start that can't go on;
  // then the click, which is counted whether or not a plan is found; then the lookup and the
  // answer to the owner.
  const start = () => {
    if (!isReady) {
      log.debug("PlansModalFreeTrial: blocked free-trial emission — session variant not ready");
      return;
    }
    const username = authenticationStore.profile?.email ?? "";
    // The event follows the cycle that the user picked, not the pricing variant used below:
    // monthly is reported as VARIANT_B, yearly as VARIANT_C.
    if (cycle === "monthly")
      Analytics.logEvent(AnalyticsEvent.CTA_Click_Variant_B, { variant: "VARIANT_B", username });
    else Analytics.logEvent(AnalyticsEvent.CTA_Click_Variant_C, { variant: "VARIANT_C", username });
    // Compared with undefined on purpose. With ?? a null from the owner would be replaced by the
    // account's own variant.
    const variant = pricingVariant === undefined ? own.pricingVariant : pricingVariant;
    const plans = subscriptionsStore.availableSubscribablePlans;
    const planId = resolvePlanIdForTierAndCycle(plans, variant, TIER, cycle);
    if (!planId) log.error("PlansModalFreeTrial: could not resolve Plus plan for cycle", { cycle });
    // The lookup may give null, while onClose takes a string or nothing, hence the conversion.
    onClose(planId ?? undefined);
  };

  return (
    <Modal
      accessibilityLabel="Home Free – For 30 Days"
      animationType="slide"
      onRequestClose={close}
      visible={visible}
    >
      <View style={styles.page}>
        <Touchable
          accessibilityLabel="Close plans modal"
          hitSlop={8}
          onPress={close}
          style={[styles.close, { top: top + 12 }]}
          testID="plans_modal_close_button"
        >
          <Icon name="cancel" size={24} color={COLORS.text} testID="plans_modal_close_icon" />
        </Touchable>
        <ScrollView bounces={false} style={styles.body}>
          <View style={[styles.header, { minHeight: 0.28 * height, paddingTop: top + 16 }]}>
            <Image source={images.subscription_plan_selection_header} style={styles.picture} />
            <Text
              accessibilityRole="header"
              style={styles.title}
              text={"Experience a Safer, Smarter\nHome Free – For 30 Days"}
            />
            <Text
              style={styles.promise}
              text="Discover the powerful features that protect what matters most. No risk, no commitment – just peace of mind."
            />
          </View>
          <FeaturesList
            onFeaturePress={(pressed) => {
              // Both updates come from one press and are rendered together, so the details open
              // with the feature just pressed and not with the one before.
              setFeature(pressed);
              setFeatureOpen(true);
            }}
          />
        </ScrollView>
        <PlanSelectionFooter
          disabled={!isReady}
          onStartFreeTrial={start}
          selectedPlan={cycle}
          setSelectedPlan={setCycle}
        />
      </View>
      <FeatureDetailsModal data={feature} onClose={() => setFeatureOpen(false)} visible={isFeatureOpen} />
    </Modal>
  );
});
