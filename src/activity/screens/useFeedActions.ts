/*
 * Turns touches on a feed row into navigation, sharing, deletion or selection. The working
 * functions are made anew on each render and so see the current plan and arguments. The returned
 * actions are memoised and reach those functions through the getter from useLatest.
 */
import { useMemo } from "react";
import { useLatest } from "@/common/useLatest";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { isLocal } from "../data/localActivities";
import { getUrlDownload, isDevicePicture } from "../data/recordings";
import type { Activity } from "../data/records";
import type { RowActions } from "./ActivityItem";
import { shareMediaActivity } from "./sharing";
import { usePlan } from "./usePlan";
import { useRecordingPage } from "./useRecordingPage";

interface FeedActions {
  remove: (id: string) => void;
  select: (id: string) => void;
}

/** For observers: what a touch of a row does. The functions stay the same, so that no row is drawn for them. */
export function useFeedActions({ remove, select }: FeedActions): RowActions {
  const { activityStore, authenticationStore, configStore } = useStores();
  const navigation = useAppNavigation();
  const plan = usePlan();
  const pageOf = useRecordingPage();

  const open = (activity: Activity, poster?: string) => {
    // A local entry goes to the redirect page with its id alone. pageOf logs the view as it picks
    // the page, so it must be called only when a row is really opened.
    if (isLocal(activity)) navigation.navigate("activityRedirect", { activityId: activity.id });
    else navigation.navigate(...pageOf(activity, poster));
  };
  const shareActivity = async (shown: Activity) => {
    if (!plan.isOnPaidPlanActivity(shown)) return plan.explain();
    // If the lookup fails, sharing goes on with the entry as the row shows it.
    const activity = isLocal(shown)
      ? await activityStore.getActivityById(shown.id).catch(() => shown)
      : shown;
    // Without a path shareMediaActivity makes no link and tells the user that the link failed.
    const path = isDevicePicture(activity) ? undefined : getUrlDownload(activity);
    await shareMediaActivity(activity, path, {
      user: authenticationStore.fullName,
      brand: configStore.brandName ?? "",
    });
  };

  const latest = useLatest(() => ({ open, shareActivity, remove, select }));
  return useMemo(
    () => ({
      // latest() is called at the touch and not when the object is made; otherwise the row would
      // keep running the functions of an old render.
      open: (activity, poster) => latest().open(activity, poster),
      share: (activity) => void latest().shareActivity(activity),
      remove: ({ id }) => latest().remove(id),
      select: ({ id }) => latest().select(id),
    }),
    [latest],
  );
}
