import type { Device } from "@/devices";
import type { PlanConfig, Subscription } from "../types";
import { matchesPlanGroupCode } from "./tiers";

/** How plans are offered: to whoever pays already, to whoever may still try one for free, and to all others. */
export type PlanSelectionMode = "upgrade" | "trial" | "subscribe";

export function getPlanSelectionMode(
  upgradePlanGroupCode: string | undefined,
  hasPaidPlan: boolean,
  isTrialEligible: boolean,
): PlanSelectionMode {
  if (upgradePlanGroupCode && hasPaidPlan) return "upgrade";
  return isTrialEligible ? "trial" : "subscribe";
}

/** False while the catalogue lacks the plan. */
export const isFreePlan = (plan: Pick<PlanConfig, "billing_cycle"> | undefined): boolean =>
  plan?.billing_cycle === 0;

/** Whether a plan for so many cameras covers any number of them. */
export const isUnlimited = (cameras: number): boolean => cameras > 99;

export const getActiveSubscription = (
  hasPaidPlan: boolean,
  paid: readonly Subscription[],
  free?: Subscription,
): Subscription | undefined => (hasPaidPlan && paid[0]) || free;

export const isCurrentPlanSelected = (
  currentCode: string | undefined,
  code: string | undefined,
  currentMonths: number | undefined,
  months: number | undefined,
): boolean => matchesPlanGroupCode(currentCode, code) && currentMonths === months;

/** The same for the plan that the subscription is going to change to. */
export const isPendingPlanSelected = isCurrentPlanSelected;

export const shouldCtaBeDisabled = (
  mode: PlanSelectionMode,
  isCurrentPlan: boolean,
  isPendingPlan: boolean,
): boolean => mode === "upgrade" && (isCurrentPlan || isPendingPlan);

/** How many of the devices are on a paid plan, and of how many. */
export const countDevicesIncluded = (devices: readonly Pick<Device, "isOnPaidPlan">[]) => ({
  n: devices.filter(({ isOnPaidPlan }) => isOnPaidPlan).length,
  m: devices.length,
});
