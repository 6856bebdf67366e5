/*
 * Puts the state of a subscription into one translated line. describeStatus asks the describing
 * functions in turn, and each returns undefined when it has nothing to say, which passes the
 * question on to the next. Days and months come from the plan rules, and amountIn pairs each
 * number with its unit for the texts.
 */
import type { TranslationKey } from "@/content/i18n";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import {
  BillingCycleMonths,
  daysUntil,
  getBillingFrequencyInfo,
  isCurrentlyPaused,
  isPendingPause,
  nameOfUnit,
} from "../planRules";
import type { PlanConfig, Subscription } from "../types";

/**
 * The generic name and "as const" keep the literal type, so the compiler can check the finished
 * key against the known translations.
 */
const inHeader = <Name extends string>(name: Name) => `subscriptions.subscriptionsHeader.${name}` as const;

/** "3 months", in the two pieces that the texts take. */
const amountIn = (amount: number, unit: "days" | "months") => ({
  amount,
  unit: nameOfUnit(unit === "days" ? "day" : "month", amount),
});

function describeTrial({ trial_end_date }: Subscription): string | undefined {
  if (!trial_end_date || !DateTimeUtils.confirmFutureDate(trial_end_date)) return undefined;
  // Part of a day is dropped, but a trial that still runs shows at least 1: 12.4 days give 12, and
  // 0.6 gives 0 and so 1.
  const days = Math.floor(daysUntil(trial_end_date)) || 1;
  return translate(inHeader("freeTrial"), { ...amountIn(days, "days") });
}

function describePause({ paused }: Subscription): string | undefined {
  if (isPendingPause(paused)) {
    // Rounded up, unlike the trial: a pause that starts in 1.2 days is announced for 2 days.
    const days = Math.ceil(daysUntil(paused?.pause_effective));
    return translate(inHeader("pendingPause"), { ...amountIn(days, "days") });
  }
  // A running pause without an end date says nothing here, so a pending change or the renewal may
  // speak instead.
  if (!isCurrentlyPaused(paused) || !paused?.paused_until) return undefined;
  const date = DateTimeUtils.formatDateWithParam(paused.paused_until, "L");
  return translate(inHeader("pausedUntil"), { date });
}

/** "(Monthly)", and nothing for a plan without periods. */
function nameCycle(months = 0): string {
  if (months === 0) return "";
  // Every cycle other than the monthly one is called yearly.
  const key: TranslationKey = inHeader(months === BillingCycleMonths.MONTHLY ? "monthly" : "yearly");
  return `(${translate(key)})`;
}

function describeChange(
  { pending_changes, renewal_date }: Subscription,
  months: number,
  pendingPlan?: PlanConfig,
): string | undefined {
  if (!pending_changes) return undefined;
  // The result may be missing altogether; the empty object then leaves the time undefined and the
  // unit at "days", which ends as "1 day" below.
  const { timeUntilRenewal, renewalDateUnit = "days" } =
    getBillingFrequencyInfo(renewal_date, months, false, true) ?? {};
  // A date that has passed: the change is only waiting to be carried out.
  const isDue = timeUntilRenewal === undefined;
  return translate(inHeader("pendingSubscription"), {
    plan: pendingPlan?.name ?? "",
    billingCycle: nameCycle(pendingPlan?.billing_cycle),
    ...amountIn(isDue ? 1 : timeUntilRenewal, isDue ? "days" : renewalDateUnit),
  });
}

function describeRenewal({ renewal_date }: Subscription, months: number): string | undefined {
  const info = getBillingFrequencyInfo(renewal_date, months);
  if (!info) return undefined;
  const { renewalDateUnit, timeUntilRenewal, timeSinceExpiration } = info;
  // Zero counts as no time left, just like undefined, and leads on to the expiry; if that is zero
  // or missing too, there is no line.
  if (timeUntilRenewal) {
    const { amount, unit } = amountIn(timeUntilRenewal, renewalDateUnit);
    return translate(inHeader("planRenews"), { timeUntilRenewal: amount, unitOfTime: unit });
  }
  if (!timeSinceExpiration) return undefined;
  return translate(inHeader("expiredXAgo"), { ...amountIn(timeSinceExpiration, renewalDateUnit) });
}

/** What is to be said of a subscription: the first that holds of a trial, a pause, a change to come and its renewal. */
export function describeStatus(
  subscription: Subscription,
  plan: PlanConfig,
  pendingPlan?: PlanConfig,
): string | undefined {
  const months = plan.billing_cycle ?? 0;
  // Comes before everything else, so a plan without a cycle or a subscription without a renewal
  // date gets no line, even during a trial or a pause.
  if (months === 0 || !subscription.renewal_date) return undefined;
  return (
    describeTrial(subscription) ??
    describePause(subscription) ??
    describeChange(subscription, months, pendingPlan) ??
    describeRenewal(subscription, months)
  );
}
