import { translate } from "@/core/i18n";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { tellFailure } from "@/core/tellFailure";
import { Alert } from "@/platform/alert";
import type { Activity } from "../data/records";

/** For observers: recordings are there for devices on a paid plan. */
export function usePlan() {
  const { configStore, devicesStore, subscriptionsStore } = useStores();
  const navigation = useAppNavigation();
  const { hasPaidPlan, isPlanKnown } = subscriptionsStore;
  return {
    hasPaidPlan,
    isOnPaidPlanActivity: ({ deviceId = "" }: Activity): boolean =>
      hasPaidPlan && devicesStore.getDevice(deviceId)?.isOnPaidPlan === true,
    /** Tells why there is nothing to have, and leads to the plans. */
    explain(): void {
      if (!isPlanKnown) {
        tellFailure(undefined);
        return;
      }
      const brand = configStore.brandName ?? "";
      const learnMore = {
        text: translate("activityList.learnMore"),
        onPress: () => navigation.navigate("subscriptions"),
      };
      Alert.alert(
        translate(hasPaidPlan ? "activityList.upgradePlanRequireTitle" : "activityList.setUpYourPlanTitle"),
        translate(
          hasPaidPlan ? "activityList.upgradePlanRequireContent" : "activityList.setUpYourPlanContent",
          {
            brand,
          },
        ),
        [{ text: translate("activityList.cancel"), style: "cancel" }, learnMore],
      );
    },
  };
}

/** For observers: the plan that would keep more of the history, if there is one, and how many days the user's own keeps. */
export function useLongerHistory() {
  const { activityStore, subscriptionsStore } = useStores();
  const { name, features, plan_group_code } = subscriptionsStore.activityUpgradePlan ?? {};
  return {
    planName: name,
    upgradeRetention: features?.retention,
    upgradePlanGroupCode: plan_group_code,
    // The texts take a single day for no plan at all.
    count: subscriptionsStore.subscriptions.length > 0 ? activityStore.retentionDays : 1,
  };
}
