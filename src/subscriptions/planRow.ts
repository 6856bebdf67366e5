/*
 * Builds the account list's entry for the user's plan: a subtitle, an upsell chip and the way to
 * the subscriptions page. The three are getters over the stores, so they are worked out at each
 * read.
 */
import type { AccountListItem } from "@/auth/stores/types";
import { translate } from "@/core/i18n";
import { returnOrOpen } from "@/core/navigation/rootNavigation";
import type { RootStore } from "@/core/rootStore";
import { isUnlimited } from "./planRules/selection";
import { getTranslatedPlanName } from "./planRules/tiers";
import type { SubscriptionsStore } from "./types";

/** The plan and how many cameras it covers, in one line. */
function describePlan(store: SubscriptionsStore, brandName?: string): string {
  // Checked first, so that unfinished data isn't mistaken for having no plan.
  if (store.isLoadingPlans || store.isLoadingSubscriptions) return translate("accountInfo.loadingPlan");
  const { name, plan_group_code, device_quantity: camerasSupported = 0 } = store.subscriptionPlan ?? {};
  const isUnnamed = name === "Lite" && brandName !== "tarquess";
  // An empty subtitle stands for no plan, a plan without cameras, or a Lite plan under other
  // brands.
  if (!name || isUnnamed || camerasSupported === 0) return "";
  const plan = getTranslatedPlanName(plan_group_code, name);
  if (isUnlimited(camerasSupported)) return translate("accountInfo.unlimitedCameraPlan", { plan });
  // One camera and several have separate texts; unlimited plans have already returned above.
  const key = camerasSupported === 1 ? "singleCameraPlan" : "multiCameraPlan";
  return translate(`accountInfo.${key}`, { plan, camerasSupported });
}

/** The account tab's row. What it says is read as it is drawn: it follows the store, and the texts are there by then. */
export function createPlanRow({
  configStore,
  subscriptionsStore,
}: Pick<RootStore, "configStore" | "subscriptionsStore">): AccountListItem {
  // Spreading or destructuring this object would read the getters once and freeze their values.
  return {
    sectionTitleTx: "accountInfo.myPlan",
    testID: "myPlan",
    get subtitle() {
      return describePlan(subscriptionsStore, configStore.brandName);
    },
    get chip() {
      // Waits until the plan is known, so that the chip doesn't flash up during loading.
      const { defaultRecommendedPlan, isPlanKnown } = subscriptionsStore;
      return isPlanKnown && defaultRecommendedPlan ? { text: translate("accountInfo.upsell") } : undefined;
    },
    get navigationAction() {
      return returnOrOpen("subscriptions", { upsellPlanId: subscriptionsStore.defaultRecommendedPlan?.id });
    },
  };
}
