import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { BillingCycleMonths, findSameTier } from "../planRules";
import type { PlanConfig } from "../types";

const log = new VornixLogger({ name: "PlanSelection" });

/** The plans of one billing period, in their order. */
export interface BillingCycleGroup {
  /** In months. */
  billingCycle: number;
  label: string;
  plans: readonly PlanConfig[];
}

const orderOf = ({ billing_order = 0 }: PlanConfig) => billing_order;

function nameCycle(months: number): string {
  if (months === BillingCycleMonths.MONTHLY) return translate("planSelection.billedMonthly");
  if (months === BillingCycleMonths.YEARLY) return translate("planSelection.billedYearly");
  log.warn("Unknown billing cycle:", months);
  return "";
}

/** From the shortest period to the longest; free plans have none. */
export function groupByBillingCycle(plans: readonly PlanConfig[]): BillingCycleGroup[] {
  const cycles = [...new Set(plans.map(({ billing_cycle = 0 }) => billing_cycle))].filter(Boolean);
  return cycles
    .sort((one, other) => one - other)
    .map((billingCycle) => ({
      billingCycle,
      label: nameCycle(billingCycle),
      plans: plans
        .filter((plan) => plan.billing_cycle === billingCycle)
        .sort((one, other) => orderOf(one) - orderOf(other)),
    }));
}

/** Nobody told which plan to recommend: the one in the middle. */
export function findMiddlePlan([group]: readonly BillingCycleGroup[]): PlanConfig | undefined {
  return group?.plans[Math.floor(group.plans.length / 2)];
}

/** The same tier with another period, or else the first that there is. */
export const findCounterpart = ({ plans }: BillingCycleGroup, plan?: PlanConfig): PlanConfig | undefined =>
  (plan && findSameTier(plans, plan)) ?? plans[0];
