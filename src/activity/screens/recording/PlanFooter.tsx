/*
 * Offers a plan, or a better one, below a picture, with texts chosen by the user's plan and a
 * button to the subscriptions.
 */
import { observer } from "mobx-react-lite";
import { StyleSheet, View } from "react-native";
import { Button, Text } from "@/components";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { useLongerHistory } from "../usePlan";

const styles = StyleSheet.create({
  footer: { alignItems: "center", gap: 8 },
  text: { textAlign: "center" },
  button: { alignSelf: "stretch" },
});

/** What a plan would do for a recording that has none. */
export const PlanFooter = observer(function PlanFooter() {
  const navigation = useAppNavigation();
  const { configStore, subscriptionsStore } = useStores();
  const { hasPaidPlan, isPlanKnown } = subscriptionsStore;
  const { planName, upgradeRetention, upgradePlanGroupCode, count } = useLongerHistory();
  const values = { brand: configStore.brandName ?? "", count, planName, upgradeRetention };
  // A paid plan wins over the rest. Without one, the offer that names a plan needs both `planName`
  // and `upgradeRetention`; if either is missing, the general text about setting up a plan
  // appears. `as const` keeps the translation keys literal instead of widening them to strings.
  const [title, text] = hasPaidPlan
    ? (["activityList.upgradeNow.title", "activityList.upgradeNow.text"] as const)
    : planName && upgradeRetention
      ? (["activityList.upgradeForMore.title", "activityList.upgradeForMore.body"] as const)
      : (["activityList.setUpYourPlanTitle", "activityList.setUpYourPlanContent"] as const);

  // Stands after the hooks, which have to run at every render. Until the plan is known nothing is
  // drawn, so a paying user doesn't briefly see the offer for others.
  if (!isPlanKnown) return null;
  return (
    <View style={styles.footer} testID="imageFooter_upgrade_plan">
      <Text preset="bold" style={styles.text} tx={title} />
      <Text preset="subtitle" style={styles.text} tx={text} txOptions={values} />
      <Button
        onPress={() => navigation.push("subscriptions", { upgradePlanGroupCode })}
        style={styles.button}
        testID="imageFooter_upgrade_plan_button"
        tx={hasPaidPlan ? "activityList.upgradeNow.button" : "activityList.viewPlans"}
      />
    </View>
  );
});
