import { getWrittenLocale } from "@/core/numbers";
import type { PlanConfig } from "../types";
import { matchesPlanGroupCode } from "./tiers";

/** In the currency's main unit. */
export function getPlanPriceInDollars({ cost }: PlanConfig): number {
  const { currency, amount = 0 } = cost[0] ?? {};
  return currency === "USD" ? amount / 100 : amount;
}

/** As the app's language writes money; nothing for a plan whose price the cloud doesn't tell. */
export function formatPlanPrice(plan: PlanConfig): string | undefined {
  const { currency, amount } = plan.cost[0] ?? {};
  if (!currency || amount === undefined) return undefined;
  return formatMoney(getPlanPriceInDollars(plan), currency);
}

function formatMoney(value: number, currency: string): string {
  try {
    return new Intl.NumberFormat(getWrittenLocale(), { style: "currency", currency }).format(value);
  } catch {
    // Not a currency that the platform knows.
    return `${value.toFixed(2)} ${currency}`;
  }
}

/** A hair's breadth above a whole number is what the computer made of it. */
const ROUNDING_NOISE = 1e-9;

/** How much less a year costs at once than month by month. */
export function calculateSavingsPercent(monthly: PlanConfig, yearly: PlanConfig): number {
  const monthByMonth = 12 * getPlanPriceInDollars(monthly);
  if (monthByMonth <= 0) return 0;
  const percent = ((monthByMonth - getPlanPriceInDollars(yearly)) / monthByMonth) * 100;
  return Math.ceil(percent - ROUNDING_NOISE);
}

export const findSameTier = (plans: readonly PlanConfig[], wanted: PlanConfig): PlanConfig | undefined =>
  plans.find(({ plan_group_code }) => matchesPlanGroupCode(plan_group_code, wanted.plan_group_code));

interface SavingsInfo {
  maxSavings: number;
  /** One promise fits all plans. */
  allSameSavings: boolean;
}

export function calculateSavingsInfo(
  monthlyPlans: readonly PlanConfig[],
  yearlyPlans: readonly PlanConfig[],
): SavingsInfo {
  const savings = yearlyPlans.flatMap((yearly) => {
    const monthly = findSameTier(monthlyPlans, yearly);
    return monthly ? [calculateSavingsPercent(monthly, yearly)] : [];
  });
  if (savings.length === 0) return { maxSavings: 0, allSameSavings: true };
  return { maxSavings: Math.max(...savings), allSameSavings: savings.every((one) => one === savings[0]) };
}
