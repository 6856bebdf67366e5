import { translate } from "@/core/i18n";
import type { PlanConfig } from "../types";

export enum PlanTier {
  BASIC = 0,
  PLUS = 1,
  PREMIUM = 2,
}

/** From the lowest to the highest: a tier's place is its `PlanTier`. */
export const KNOWN_PLAN_TIERS = ["basic", "plus", "premium"] as const;
type PlanTierName = (typeof KNOWN_PLAN_TIERS)[number];

const toTierName = (code?: string): PlanTierName | undefined =>
  KNOWN_PLAN_TIERS.find((tier) => tier === code?.toLowerCase());

const rankOf = (name?: PlanTierName): number => (name ? KNOWN_PLAN_TIERS.indexOf(name) : -1);

/** A code that the app doesn't know counts as the lowest. */
export const getPlanTier = (code?: string): PlanTier => Math.max(rankOf(toTierName(code)), PlanTier.BASIC);

export const matchesPlanGroupCode = (one?: string, other?: string): boolean =>
  one?.toLowerCase() === other?.toLowerCase();

export const isDowngrade = (current?: string, target?: string): boolean =>
  Boolean(current && target) && getPlanTier(target) < getPlanTier(current);

export const LostFeature = {
  SEND_HELP: "sendHelp",
  SMART_DETECTION: "smartDetection",
  SNOOZE_NOTIFICATIONS: "snoozeNotifications",
} as const;
export type LostFeature = (typeof LostFeature)[keyof typeof LostFeature];

/** What begins with which tier, and so ends below it. */
const FEATURE_TIERS: readonly (readonly [LostFeature, PlanTier])[] = [
  [LostFeature.SEND_HELP, PlanTier.PREMIUM],
  [LostFeature.SMART_DETECTION, PlanTier.PLUS],
  [LostFeature.SNOOZE_NOTIFICATIONS, PlanTier.PLUS],
];

export function getLostFeaturesForDowngrade(current?: string, target?: string): LostFeature[] {
  const [from, to] = [getPlanTier(current), getPlanTier(target)];
  return FEATURE_TIERS.filter(([, tier]) => from >= tier && to < tier).map(([feature]) => feature);
}

/** Plans without a known tier come last. */
export function sortPlansByTier(plans: readonly PlanConfig[]): PlanConfig[] {
  const placeOf = ({ plan_group_code }: PlanConfig) => {
    const rank = rankOf(toTierName(plan_group_code));
    return rank < 0 ? KNOWN_PLAN_TIERS.length : rank;
  };
  return [...plans].sort((one, other) => placeOf(one) - placeOf(other));
}

/** The tier that a plan's code names, or else one of its other names as a word of its own. */
export function extractPlanTier(plan: PlanConfig): PlanTierName | null {
  const known = toTierName(plan.plan_group_code);
  if (known) return known;
  const words = [plan.id, plan.external_plan_code, plan.name].flatMap(
    (name) => name?.toLowerCase().split(/[^a-z0-9]+/) ?? [],
  );
  return KNOWN_PLAN_TIERS.find((tier) => words.includes(tier)) ?? null;
}

export function getTranslatedPlanName(code?: string, name?: string): string {
  const tier = toTierName(code);
  return tier ? translate(`planSelection.planNames.${tier}`) : (name ?? "");
}

export const PlanIconType = { BASIC: "basic", STANDARD: "standard", PREMIUM: "premium" } as const;
export type PlanIconType = (typeof PlanIconType)[keyof typeof PlanIconType];

export function getPlanIconType(billingCycle: number, deviceQuantity: number): PlanIconType {
  if (billingCycle > 0 && deviceQuantity >= 5) return PlanIconType.PREMIUM;
  return billingCycle > 0 && deviceQuantity === 2 ? PlanIconType.STANDARD : PlanIconType.BASIC;
}
