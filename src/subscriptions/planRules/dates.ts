import { translate } from "@/core/i18n";
import type { Pause, Trial } from "../types";

const DAY = 86_400_000;
/** A twelfth of 365.2425 days. */
const MONTH = 2_629_746_000;
/** From so many days on, months will do. */
const LONG_WAIT_DAYS = 31;

export type TimeUnit = Trial["unit"];

/** "day" or "days" in the app's language. */
export const nameOfUnit = (unit: TimeUnit, count: number): string =>
  translate(`subscriptions.units.${unit}`, { count });

/** "30 days". */
export const formatDuration = ({ duration: count, unit }: Trial): string =>
  translate("upsellCarousel.freeTrialDuration", { count, unit: nameOfUnit(unit, count) });

const timeOf = (date?: string): number => (date ? new Date(date).getTime() : Number.NaN);

/** A pause that is still to come. */
export const isPendingPause = (paused?: Pause): boolean => Date.now() < timeOf(paused?.pause_effective);

export const isCurrentlyPaused = (paused?: Pause): boolean => Date.now() >= timeOf(paused?.pause_effective);

/** Whoever changes his mind needn't wait for the pause to begin. */
export const shouldShowResumeButton = (paused?: Pause): boolean =>
  isPendingPause(paused) || isCurrentlyPaused(paused);

export const daysUntil = (date?: string): number => (timeOf(date) - Date.now()) / DAY;

interface BillingFrequencyInfo {
  renewalDateUnit: "days" | "months";
  priceUnit: "month" | "year";
  timeUntilRenewal?: number;
  timeSinceExpiration?: number;
}

/** How far the end of a period is away, in units that suit the period. */
export function getBillingFrequencyInfo(
  date: string | undefined,
  months: number,
  inDays = false,
  isPendingChange = false,
): BillingFrequencyInfo | undefined {
  const difference = timeOf(date) - Date.now();
  if (Number.isNaN(difference)) return undefined;
  const isShort = inDays || months < 12;
  const unit = isShort ? DAY : MONTH;
  const days = Math.floor(difference / DAY);
  const info: BillingFrequencyInfo = {
    renewalDateUnit: isShort ? "days" : "months",
    priceUnit: isShort ? "month" : "year",
  };
  if (difference <= 0 && !(isPendingChange && days >= 0))
    return { ...info, timeSinceExpiration: Math.floor(Math.abs(difference) / unit) };
  if (isPendingChange && days < LONG_WAIT_DAYS)
    return { ...info, renewalDateUnit: "days", timeUntilRenewal: days || 1 };
  return { ...info, timeUntilRenewal: Math.floor(difference / unit) };
}
