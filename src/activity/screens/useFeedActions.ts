import { useMemo } from "react";
import { useLatest } from "@/common/useLatest";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { clipOf, getUrlDownload, isDevicePicture } from "../data/recordings";
import type { Activity } from "../data/records";
import type { RowActions } from "./ActivityItem";
import { shareMediaActivity } from "./sharing";
import { usePlan } from "./usePlan";

interface FeedActions {
  remove: (id: string) => void;
  select: (id: string) => void;
}

/** For observers: what a touch of a row does. The functions stay the same, so that no row is drawn for them. */
export function useFeedActions({ remove, select }: FeedActions): RowActions {
  const { authenticationStore, configStore } = useStores();
  const navigation = useAppNavigation();
  const plan = usePlan();

  const open = (activity: Activity, poster?: string) => {
    const isClip = clipOf(activity) !== undefined;
    const hasPaidPlanActivity = plan.isOnPaidPlanActivity(activity);
    const event = isClip ? AnalyticsEvent.WATCH_RECORDED_VIDEO : AnalyticsEvent.VIEW_CAPTURED_PHOTO;
    if (hasPaidPlanActivity || !isClip)
      Analytics.logEvent(event, { externalDeviceId: activity.deviceId, storage: "Cloud" });
    // Without a plan a clip shows its picture, and what a plan would give.
    navigation.navigate(isClip && hasPaidPlanActivity ? "videoView" : "photoView", { activity, poster });
  };
  const shareActivity = async (activity: Activity) => {
    if (!plan.isOnPaidPlanActivity(activity)) return plan.explain();
    const path = isDevicePicture(activity) ? undefined : getUrlDownload(activity);
    await shareMediaActivity(activity, path, {
      user: authenticationStore.fullName,
      brand: configStore.brandName ?? "",
    });
  };

  const latest = useLatest(() => ({ open, shareActivity, remove, select }));
  return useMemo(
    () => ({
      open: (activity, poster) => latest().open(activity, poster),
      share: (activity) => void latest().shareActivity(activity),
      remove: ({ id }) => latest().remove(id),
      select: ({ id }) => latest().select(id),
    }),
    [latest],
  );
}
