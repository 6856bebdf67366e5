import type { PlanSelectionMode } from "./selection";

/** Whole months of a billing period. */
export enum BillingCycleMonths {
  MONTHLY = 1,
  YEARLY = 12,
}
export type BillingCycleType = "monthly" | "yearly";

export const billingCycleMonthsToType = (months: number): BillingCycleType =>
  months === BillingCycleMonths.YEARLY ? "yearly" : "monthly";

export const billingCycleTypeToMonths = (type: string): BillingCycleMonths =>
  type === "yearly" ? BillingCycleMonths.YEARLY : BillingCycleMonths.MONTHLY;

/** Whoever changes his plan starts from the period that he has. */
export const getInitialBillingCycle = (mode: PlanSelectionMode, currentMonths?: number): BillingCycleType =>
  mode === "upgrade" && currentMonths ? billingCycleMonthsToType(currentMonths) : "yearly";
