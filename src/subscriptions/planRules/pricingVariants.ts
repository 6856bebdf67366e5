import type { PlanConfig } from "../types";
import { type BillingCycleType, billingCycleTypeToMonths } from "./billingCycles";
import { extractPlanTier, KNOWN_PLAN_TIERS, matchesPlanGroupCode } from "./tiers";

/*
 * Beside its usual plans the catalogue can hold whole sets of the same plans at other prices. A customer sees one set
 * and never a mixture, nor a set that lacks a plan.
 */

export const PRICING_VARIANT_Q425 = "q425";
export const PRICING_VARIANT_Q226 = "q226";
export const KNOWN_PRICING_VARIANTS = [PRICING_VARIANT_Q425, PRICING_VARIANT_Q226] as const;
export type PricingVariant = (typeof KNOWN_PRICING_VARIANTS)[number];

/** What the codes of a set's plans contain. */
export const PRICING_VARIANT_SUFFIXES = { q425: "_q425", q226: "_q226" } as const satisfies Record<
  PricingVariant,
  string
>;

/** Which sets will do for somebody who should see one. */
const STAND_INS: Record<PricingVariant, readonly PricingVariant[]> = {
  q425: [PRICING_VARIANT_Q425],
  q226: [PRICING_VARIANT_Q226, PRICING_VARIANT_Q425],
};

export const normalizePricingVariant = (text?: string | null): PricingVariant | null =>
  KNOWN_PRICING_VARIANTS.find((variant) => variant === text) ?? null;

export const determinePricingVariantFromPlanCode = (code?: string): PricingVariant | null =>
  KNOWN_PRICING_VARIANTS.find((variant) => code?.includes(PRICING_VARIANT_SUFFIXES[variant])) ?? null;

export const determinePricingVariantFromSubscription = determinePricingVariantFromPlanCode;

const variantOf = ({ id, external_plan_code }: PlanConfig): PricingVariant | null =>
  determinePricingVariantFromPlanCode(id) ?? determinePricingVariantFromPlanCode(external_plan_code);

export const isPlanInPricingVariant = (plan: PlanConfig, variant: PricingVariant): boolean =>
  variantOf(plan) === variant;

export const isVariantPlan = (plan: PlanConfig): boolean => variantOf(plan) !== null;

function isComplete(plans: readonly PlanConfig[], variant: PricingVariant): boolean {
  const offered = new Set(
    plans
      .filter((plan) => isPlanInPricingVariant(plan, variant))
      .map((plan) => `${extractPlanTier(plan)} ${plan.billing_cycle}`),
  );
  return KNOWN_PLAN_TIERS.every((tier) => offered.has(`${tier} 1`) && offered.has(`${tier} 12`));
}

/** The set that is shown to somebody who should see `requested`; null for the usual plans. */
export function resolveEffectivePricingVariant(
  plans: readonly PlanConfig[],
  requested: PricingVariant | null,
): PricingVariant | null {
  if (!requested) return null;
  return STAND_INS[requested].find((variant) => isComplete(plans, variant)) ?? null;
}

export function filterCatalogByPricingVariant(
  plans: readonly PlanConfig[],
  requested: PricingVariant | null,
): PlanConfig[] {
  const variant = resolveEffectivePricingVariant(plans, requested);
  return plans.filter((plan) => variantOf(plan) === variant);
}

export const findPlan = (
  plans: readonly PlanConfig[],
  code: string | undefined,
  cycle: BillingCycleType,
): PlanConfig | undefined =>
  plans.find(
    ({ billing_cycle, plan_group_code }) =>
      billing_cycle === billingCycleTypeToMonths(cycle) && matchesPlanGroupCode(plan_group_code, code),
  );

export function resolvePlanIdForTierAndCycle(
  plans: readonly PlanConfig[],
  requested: PricingVariant | null,
  code: string | undefined,
  cycle: BillingCycleType,
): string | null {
  return findPlan(filterCatalogByPricingVariant(plans, requested), code, cycle)?.id ?? null;
}

/** Whoever pays keeps the prices that he has. `remoteDefault` is for the others: a set, or whether there is one. */
export function getPricingVariantForUser(
  isPaidUser: boolean,
  currentPlanCode: string | undefined,
  remoteDefault: PricingVariant | boolean | null,
): PricingVariant | null {
  if (isPaidUser) return determinePricingVariantFromPlanCode(currentPlanCode);
  if (typeof remoteDefault === "boolean") return remoteDefault ? PRICING_VARIANT_Q425 : null;
  return remoteDefault;
}
