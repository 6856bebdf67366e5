import { useCallback } from "react";
import { useUndoableDeletion } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";

/** What the user is told when anything that was recorded is deleted, or can't be. */
export const deletionMessage = () =>
  ({
    title: translate("activityList.deleted"),
    preset: "danger",
    iconLeft: "icons/swipe_trash",
    failure: translate("activityList.errors.deleteFailed"),
  }) as const;

/** Deletes activities, and lets the user take it back for a while. */
export function useActivityDeletion() {
  const { activityStore } = useStores();
  const { remove, undoMessage } = useUndoableDeletion();
  const removeActivities = useCallback(
    (ids: readonly string[]) =>
      remove({
        ...deletionMessage(),
        hide: () => activityStore.removeActivitiesFromList(ids),
        restore: () => activityStore.undoDeleteActivity(ids),
        onUndo: () => Analytics.logEvent(AnalyticsEvent.ACTIVITY_DELETE_UNDO, { activity_ids: ids }),
        carryOut: async () => {
          await activityStore.deleteActivities(ids);
          Analytics.logEvent(AnalyticsEvent.ACTIVITY_REMOVED, { activity_ids: ids });
        },
      }),
    [activityStore, remove],
  );
  return { removeActivities, undoMessage };
}
