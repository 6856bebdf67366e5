/**
 * Describes the plans on sale and what an account holds of them. A subscription names its plan by
 * plan_code and, where a change is pending, another one in pending_changes; the answer brings the
 * subscriptions together with the plans that are open to a trial.
 */
export interface PlanRecord {
  id: string;
  name: string;
  brand: string;
  /** Months of a billing period; 0 for a free plan. */
  billing_cycle: number;
  billing_order: number;
  /** US dollars are given in cents. */
  cost: { currency: string; amount: number }[];
  default: boolean;
  device_quantity?: number;
  external_plan_code: string;
  features?: {
    facialRecognition?: boolean;
    /** Days of history. */
    retention?: number;
    sendHelp?: boolean;
    smartAlerts?: boolean;
    snoozeNotifications?: boolean;
    activityViewable?: string;
    subscribable?: boolean;
  };
  plan_group_code?: string;
  provider: "recurly" | "apple";
  trial?: { duration: number; unit: "day" | "month" | "year" };
  visible: boolean;
}

export interface SubscriptionRecord {
  id: string;
  /**
   * Entries can be null, so filter them out before looking devices up.
   */
  device_ids: (string | null)[];
  external_subscription_id?: string;
  plan_code: string;
  provider: "recurly" | "apple";
  renewal_date?: string;
  status: "active" | "canceled" | "future" | "expired" | "paused" | "terminated";
  trial_end_date?: string;
  pending_changes?: { plan_code: string };
  paused?: { pause_effective: string; paused_until: string };
}

export interface SubscriptionsAnswer {
  subscriptions: SubscriptionRecord[];
  trialEligibility?: { plans: string[] };
}

export interface PaymentRecord {
  status: string;
}
