import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { clipOf } from "../data/recordings";
import type { Activity } from "../data/records";
import { usePlan } from "./usePlan";

/** For observers: gives the page that shows a recording. Without a plan a clip shows its picture, and what a plan would give. */
export function useRecordingPage() {
  const plan = usePlan();
  return (activity: Activity, poster?: string) => {
    const isClip = clipOf(activity) !== undefined;
    const hasPaidPlanActivity = plan.isOnPaidPlanActivity(activity);
    const event = isClip ? AnalyticsEvent.WATCH_RECORDED_VIDEO : AnalyticsEvent.VIEW_CAPTURED_PHOTO;
    if (hasPaidPlanActivity || !isClip)
      Analytics.logEvent(event, { externalDeviceId: activity.deviceId, storage: "Cloud" });
    return [isClip && hasPaidPlanActivity ? "videoView" : "photoView", { activity, poster }] as const;
  };
}
