/*
 * Offers two ways to delete activities, by one id or by several, both of which can be undone. A
 * shared `begin` hides and restores the rows in the activity store, while the real deletion is
 * left to the callback that each way passes to it. The two differ in the events they log.
 */
import { useMemo } from "react";
import { isCancelledError } from "@/common/deferred";
import { useUndoableDeletion } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { useStores } from "@/core/rootStore";

/** What the user is told when anything that was recorded is deleted, or can't be. */
export const getArchiveSnackbarData = () =>
  ({
    title: translate("activityList.deleted"),
    preset: "danger",
    iconLeft: "icons/swipe_trash",
    failure: { messageTx: "activityList.errors.deleteFailed" },
  }) as const;

/**
 * Taken from logEvent's own second parameter, so both shapes used below are checked against what
 * it accepts.
 */
type Counted = Parameters<typeof Analytics.logEvent>[1];

/** Deletes activities, one or those that were chosen, and lets the user take it back for a while. */
export function useActivityDeletion() {
  const { activityStore } = useStores();
  const { remove, undoMessage } = useUndoableDeletion();

  // The functions keep their identity for as long as the store and `remove` do.
  const deletions = useMemo(() => {
    const begin = (ids: readonly string[], counted: Counted, deleteThem: () => Promise<void>) =>
      remove({
        ...getArchiveSnackbarData(),
        hide: () => activityStore.removeActivitiesFromList(ids),
        restore: () => activityStore.undoDeleteActivity(ids),
        onUndo: () => Analytics.logEvent(AnalyticsEvent.ACTIVITY_DELETE_UNDO, counted),
        carryOut: deleteThem,
      });
    return {
      removeActivity: (activity_id: string) =>
        begin([activity_id], { activity_id }, async () => {
          // Awaited before the event, so a deletion that throws isn't logged as a removal.
          await activityStore.deleteActivities([activity_id]);
          Analytics.logEvent(AnalyticsEvent.ACTIVITY_REMOVED, { activity_id });
        }),
      removeActivities: (activity_ids: readonly string[]) =>
        begin(activity_ids, { activity_ids }, async () => {
          try {
            await activityStore.deleteActivities(activity_ids);
          } catch (error) {
            // A cancelled call is no failed deletion, so it isn't logged as one.
            if (!isCancelledError(error))
              Analytics.logEvent(AnalyticsEvent.ACTIVITY_DELETE_FAILED, { reason: String(error) });
            // Rethrown, cancelled or not, so that carryOut rejects and the event below is skipped.
            throw error;
          }
          Analytics.logEvent(AnalyticsEvent.ACTIVITY_DELETE_INITIATED, { activity_ids });
        }),
    };
  }, [activityStore, remove]);
  return { ...deletions, undoMessage };
}
