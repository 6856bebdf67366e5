import { useEffect, useRef } from "react";
import { OnboardingStatus, useTour } from "@/components/tour";
import { Analytics, AnalyticsEvent } from "@/core/analytics";

const EVENTS: Readonly<Partial<Record<OnboardingStatus, AnalyticsEvent>>> = {
  [OnboardingStatus.SKIPPED]: AnalyticsEvent.FAQ_EXIT_TAP,
  [OnboardingStatus.FINISHED]: AnalyticsEvent.FAQ_TOUR_COMPLETE_TAP,
};

/** Counts how the guided tours through a camera end. */
export function useTourReports(): void {
  const { status, deviceType } = useTour().tour;
  // A tour that was over before the page opened has been counted.
  const counted = useRef(status);
  useEffect(() => {
    if (counted.current === status) return;
    counted.current = status;
    const event = EVENTS[status];
    if (event) Analytics.logTimedEvent(event, { deviceType });
  }, [status, deviceType]);
}
