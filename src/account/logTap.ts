import { Analytics, type AnalyticsEvent } from "@/core/analytics";
import { DateTimeUtils } from "@/core/dateTime";

/** Counts a press, with its time. */
export function logTap(event: AnalyticsEvent, facts?: Readonly<Record<string, unknown>>): void {
  Analytics.logEvent(event, { ...facts, timestamp: DateTimeUtils.timestamp });
}
