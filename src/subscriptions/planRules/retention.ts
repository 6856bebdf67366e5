import type { SubscriptionsStore } from "../types";

/** Days of history by plan, for accounts whose plan itself doesn't tell. */
const PLAN_CODE_RETENTION_MAPPING: Readonly<Record<string, number>> = {
  free: 1,
  not_a_plan_halvo: 1,
  starter: 3,
  basic: 7,
  trial: 7,
  legacy_basic: 7,
  quenmor_basic: 7,
  plus: 14,
  legacy_plus: 14,
  quenmor_plus: 14,
  pr_1month_plus: 14,
  pr_1year_plus: 14,
  premium: 30,
  legacy_premium: 30,
  quenmor_premium: 30,
  pr_1month_premium: 30,
  pr_1year_premium: 30,
  enterprise: 90,
};

const USUAL_DAYS = 30;

/** How many days of its history an account may see. */
export function getRetentionDays({
  subscriptionPlan,
  subscriptions,
  planOf,
}: Pick<SubscriptionsStore, "subscriptionPlan" | "subscriptions" | "planOf">): number {
  const ofPlans = subscriptions.map((one) => planOf(one)?.features.retention ?? 0);
  const ofCodes = subscriptions.map(({ plan_code }) => PLAN_CODE_RETENTION_MAPPING[plan_code] ?? 0);
  return (
    subscriptionPlan?.features.retention || Math.max(0, ...ofPlans) || Math.max(0, ...ofCodes) || USUAL_DAYS
  );
}
