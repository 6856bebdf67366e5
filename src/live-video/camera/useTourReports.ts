import { useEffect } from "react";
import { OnboardingStatus, useTour } from "@/components/tour";
import { Analytics, AnalyticsEvent } from "@/core/analytics";

const EVENTS: Readonly<Partial<Record<OnboardingStatus, AnalyticsEvent>>> = {
  [OnboardingStatus.SKIPPED]: AnalyticsEvent.FAQ_EXIT_TAP,
  [OnboardingStatus.FINISHED]: AnalyticsEvent.FAQ_TOUR_COMPLETE_TAP,
};

/** Counts how the guided tours through a camera end. */
export function useTourReports(): void {
  const { status, deviceType } = useTour().tour;
  useEffect(() => {
    const event = EVENTS[status];
    if (event) Analytics.logTimedEvent(event, { deviceType });
  }, [status, deviceType]);
}
