import {
  flag,
  integer,
  lenient,
  looseRecord,
  number,
  oneOf,
  optionalPart,
  part,
  type Read,
  required,
  rows,
  text,
  texts,
} from "@/core/cloudRecords";
import type { Device } from "@/devices";
import type { PricingVariant } from "./planRules/pricingVariants";

const PlanFeaturesModel = looseRecord({
  /** Days of history. */
  retention: integer,
  sendHelp: flag,
  smartAlerts: flag,
  snoozeNotifications: flag,
  /** Somebody can subscribe to the plan. */
  subscribable: flag,
});

const TrialModel = looseRecord({
  duration: required(integer),
  unit: required(oneOf(["day", "month", "year"])),
});

export const PlanConfigModel = looseRecord({
  id: required(text),
  name: text,
  /** Months of a billing period; 0 for a free plan. */
  billing_cycle: integer,
  /** Its place among the plans with the same billing period. */
  billing_order: integer,
  /** Only the first counts. US dollars come in cents, everything else as it is. */
  cost: rows(looseRecord({ currency: required(text), amount: number })),
  default: flag,
  /** Cameras that it covers: see `isUnlimited`. */
  device_quantity: integer,
  /** What the service that bills it calls the plan. */
  external_plan_code: text,
  features: part(PlanFeaturesModel),
  /** "basic", "plus" or "premium", in any case. */
  plan_group_code: text,
  trial: lenient(optionalPart(TrialModel)),
  visible: flag,
});

export const SubscriptionModel = looseRecord({
  id: required(text),
  /** The plan's id. */
  plan_code: required(text),
  device_ids: texts,
  renewal_date: text,
  trial_end_date: text,
  /** What the subscription turns into at its next renewal. */
  pending_changes: optionalPart(looseRecord({ plan_code: text })),
  paused: optionalPart(looseRecord({ pause_effective: text, paused_until: text })),
});

export type PlanConfig = Readonly<Read<typeof PlanConfigModel>>;
export type Subscription = Readonly<Read<typeof SubscriptionModel>>;
export type Trial = Readonly<Read<typeof TrialModel>>;
export type Pause = NonNullable<Subscription["paused"]>;

export interface SubscriptionsStore {
  readonly plans: readonly PlanConfig[];
  readonly subscriptions: readonly Subscription[];
  /** Codes of the plans that the account may still try for free. */
  readonly trialPlanCodes: readonly string[];
  readonly isLoadingPlans: boolean;
  readonly isLoadingSubscriptions: boolean;
  /** The cloud has said what the account pays for. */
  readonly loaded: boolean;
  /** The cloud has said so since that may have changed last. Until then nothing is sold. */
  readonly isPlanKnown: boolean;
  /** Since when. */
  readonly knownAt: number;
  /** A payment is overdue. */
  readonly hasPastDuePayment: boolean;

  readonly hasPaidPlan: boolean;
  readonly paidSubscriptions: readonly Subscription[];
  readonly freeSubscription?: Subscription;
  /** What the account pays for, also when nobody can subscribe to it any more, or else what it has for free. */
  readonly activeSubscription?: Subscription;
  /** The account's subscription, or else the free one that everybody has. */
  readonly subscription?: Subscription;
  /** The plan that the account is on, if it is one that can be subscribed to. */
  readonly subscriptionPlan?: PlanConfig;
  /** How many days of its history the account may see. */
  readonly retentionDays: number;
  readonly availableSubscribablePlans: readonly PlanConfig[];
  /** The set of prices that the account's subscription belongs to. */
  readonly pricingVariant: PricingVariant | null;
  /** What is on offer with the account's billing period, in its order. */
  readonly plansOnBillingCycle: readonly PlanConfig[];
  /** Those of them that cover all cameras, or as many as any plan does. */
  readonly supportedDeviceUpgradePlans: readonly PlanConfig[];
  readonly userCameraDevices: readonly Device[];
  /** For an account with more cameras than its plan covers. */
  readonly defaultRecommendedPlan?: PlanConfig;
  /** The first plan with a longer history than the account has now. */
  readonly activityUpgradePlan?: PlanConfig;

  planOf(subscription: Pick<Subscription, "plan_code">): PlanConfig | undefined;
  devicesOf(subscription: Subscription): Device[];
  /** The plan has a trial, and the account may still have it. */
  isUserTrialEligible(plan: PlanConfig): boolean;

  getPlans(brand: string): Promise<void>;
  listSubscriptionsByAccount(accountId: string): Promise<void>;
  /** What the account pays for may have changed: it is asked for again. */
  doubtPlan(): void;
  resumeSubscription(subscriptionId: string): Promise<void>;
  /** Resolves to whether a payment is overdue, and to false when the cloud doesn't say. */
  checkPaymentHistory(): Promise<boolean>;
  clearStore(): void;
}
