import { z } from "zod";
import { flag, integer, part, text } from "@/core/cloudRecords";

const PlanFeaturesModel = z.looseObject({
  /** Days of history. */
  retention: integer,
  /** Somebody can subscribe to the plan. */
  subscribable: flag,
});

export const PlanConfigModel = z.looseObject({
  id: z.string(),
  name: text,
  /** Months of a billing period; 0 for a free plan. */
  billing_cycle: integer,
  /** Its place among the plans with the same billing period. */
  billing_order: integer,
  /** Cameras that it covers. */
  device_quantity: integer,
  plan_group_code: text,
  features: part(PlanFeaturesModel),
});

export const SubscriptionModel = z.looseObject({ id: z.string(), plan_code: z.string() });

export type PlanConfig = Readonly<z.infer<typeof PlanConfigModel>>;
export type Subscription = Readonly<z.infer<typeof SubscriptionModel>>;

export interface SubscriptionsStore {
  readonly plans: readonly PlanConfig[];
  readonly subscriptions: readonly Subscription[];
  readonly isLoadingPlans: boolean;
  readonly isLoadingSubscriptions: boolean;
  /** The cloud has said what the account pays for. */
  readonly loaded: boolean;
  readonly hasPaidPlan: boolean;
  /** The plan that the account is on, if it is one that can be subscribed to. */
  readonly subscriptionPlan?: PlanConfig;
  /** The first plan with a longer history than the account has now. */
  readonly activityUpgradePlan?: PlanConfig;

  planOf(subscription: Subscription): PlanConfig | undefined;
  getPlans(brand: string): Promise<void>;
  listSubscriptionsByAccount(accountId: string): Promise<void>;
  clearStore(): void;
}
