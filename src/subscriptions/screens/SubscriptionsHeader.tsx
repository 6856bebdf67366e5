/*
 * Draws the card at the top of the plan overview, with a banner, a picture, and the plan's name,
 * price and status where these are known. The subscription leads to its plan in the store, and the
 * plan in turn yields the icon, the price line and, through describeStatus, the status. Without a
 * plan the banner and the picture remain, and the texts are left out.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Image, Text } from "@/components";
import { useTheme } from "@/content/theme";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";
import { BillingCycleMonths, formatPlanPrice, getPlanIconType } from "../planRules";
import type { PlanConfig, Subscription } from "../types";
import { describeStatus } from "./statusLine";

/**
 * Also sets the overlap of banner and card. The frame leaves 16 above the card, so a banner of 32
 * lies half over its edge, and the card's top padding of 32 starts the content 16 below the
 * banner.
 */
const BANNER_HEIGHT = 32;
const PICTURE = 125;

const styles = StyleSheet.create({
  frame: { paddingTop: BANNER_HEIGHT / 2 },
  banner: {
    position: "absolute",
    top: 0,
    alignSelf: "center",
    zIndex: 1,
    minHeight: BANNER_HEIGHT,
    paddingHorizontal: 16,
    borderRadius: BANNER_HEIGHT / 2,
    justifyContent: "center",
  },
  card: { alignItems: "center", gap: 8, borderRadius: 24, padding: 16, paddingTop: BANNER_HEIGHT },
  picture: { width: PICTURE, height: PICTURE },
  centred: { textAlign: "center" },
});

/**
 * Joins price and period. A cycle below YEARLY is priced per month, and anything from there on per
 * year.
 */
function priceLine(plan: PlanConfig): string | undefined {
  const price = formatPlanPrice(plan);
  const months = plan.billing_cycle ?? 0;
  // A plan without a cycle shows the bare price, and one without a price shows no line.
  if (!price || months === 0) return price;
  const unit = translate(months < BillingCycleMonths.YEARLY ? "planSelection.month" : "planSelection.year");
  return translate("subscriptions.subscriptionsHeader.pricePerUnit", { price, unit });
}

/** The account's plan, what it costs and how it stands. */
export const SubscriptionsHeader = observer(function SubscriptionsHeader({
  subscription,
}: {
  subscription?: Subscription;
}) {
  const { subscriptionsStore } = useStores();
  const { cm, images } = useTheme();
  const plan = subscription && subscriptionsStore.planOf(subscription);
  const pendingCode = subscription?.pending_changes?.plan_code;
  // Stays undefined when no change is pending or the code matches no plan; describeStatus accepts
  // that.
  const pendingPlan = subscriptionsStore.plans.find(({ id }) => id === pendingCode);
  // The zeros keep the lookup going while the plan is unknown, so a picture is still chosen.
  const icon = getPlanIconType(plan?.billing_cycle ?? 0, plan?.device_quantity ?? 0);
  const price = plan && priceLine(plan);
  const status = plan && describeStatus(subscription, plan, pendingPlan);

  return (
    <View style={styles.frame} testID="subscriptionsHeader">
      <View style={[styles.banner, { backgroundColor: cm.primary.surface }]}>
        <Text
          version={2}
          preset="bodySmall"
          style={{ color: cm.primary.onsurface }}
          tx="subscriptions.subscriptionsHeader.yourCurrentPlan"
        />
      </View>
      <View style={[styles.card, { backgroundColor: cm.surfacecontainer }]}>
        <Image source={images[`icons/plan-${icon}`]} style={styles.picture} />
        {plan?.name && (
          <Text
            accessibilityRole="header"
            version={2}
            preset="headline3"
            style={styles.centred}
            text={translate("subscriptions.subscriptionsHeader.namedPlan", { name: plan.name })}
          />
        )}
        {price && <Text version={2} style={styles.centred} text={price} testID="subscriptionsHeader_price" />}
        {status && (
          <Text
            style={[styles.centred, { color: cm.onsurfacevariant }]}
            testID="subscriptionsHeader_status"
            text={status}
          />
        )}
      </View>
    </View>
  );
});
