/*
 * Saves chosen activities one after the other and tells the user once, at the end, how it went.
 * The choice is first narrowed to recordings, then to those on a paid plan. Depending on what
 * remains, the hook explains the plan, starts at once, or asks before saving fewer than were
 * chosen. onEnd is called when the loop has ended with a result to tell, or when the question is
 * cancelled.
 */
import { useState } from "react";
import { isCancelledError } from "@/common/deferred";
import { inSession } from "@/common/session";
import { useDialogs } from "@/components/dialogs";
import type { TranslationKey } from "@/content/i18n";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { GalleryRefusedError } from "@/core/media";
import { useStores } from "@/core/rootStore";
import { Alert } from "@/platform/alert";
import { isLocal } from "../data/localActivities";
import { isMediaActivity } from "../data/recordings";
import type { Activity } from "../data/records";
import { downloadActivity, tellDownloadFailure } from "./sharing";
import { usePlan } from "./usePlan";

const log = new VornixLogger({ name: "ActivityUtils" });

/** For observers: saves what the user has chosen, as far as there is something to save and his plan has it. */
export function useDownloads(onEnd: () => void) {
  const { activityStore, devicesStore } = useStores();
  const { enqueueSnackbar } = useDialogs();
  const plan = usePlan();
  const [isDownloading, setDownloading] = useState(false);

  const downloadActivities = async (activities: readonly Activity[]) => {
    setDownloading(true);
    let saved = 0;
    let failure: unknown;
    for (const activity of activities) {
      const name = devicesStore.getDevice(activity.deviceId ?? "")?.name ?? "";
      try {
        // A local entry is first exchanged for the record that the store finds by its id. A lookup
        // that throws counts as a failure of this recording alone.
        const record = isLocal(activity) ? await activityStore.getActivityById(activity.id) : activity;
        // False means there was nothing to save, which is no failure but doesn't count as saved
        // either.
        if (await inSession(downloadActivity(record, name))) saved += 1;
      } catch (error) {
        // Nobody asks for the rest on behalf of the one who has signed in since, nor tells him how it went.
        if (isCancelledError(error)) return;
        // Later failures replace earlier ones, so the last one decides what the user is told.
        failure = error;
        log.error("Download media occur error:", error);
        // The phone refuses the others as well.
        if (error instanceof GalleryRefusedError) break;
      }
    }
    setDownloading(false);
    onEnd();
    // One failure outweighs any number of saved files: with two of three saved, the failure is
    // still what is told. Nothing saved without an error is told as a failure too.
    if (failure || saved === 0) tellDownloadFailure(failure);
    else
      enqueueSnackbar({
        visible: true,
        preset: "secondary",
        subtitleTx: "activityList.downloadAllSuccessContent",
        duration: 5000,
      });
  };

  const onDownloadActivities = (activities: readonly Activity[]) => {
    const recorded = activities.filter(isMediaActivity);
    const covered = recorded.filter(plan.isOnPaidPlanActivity);
    if (covered.length === 0) return plan.explain();
    if (covered.length === activities.length) return void downloadActivities(covered);
    // With five chosen, four of them recordings and three on a paid plan, 3 < 4 picks the text
    // about the unpaid plan. With all four covered, only the entry that is no recording is left
    // out, and the other text is used.
    const content: TranslationKey =
      covered.length < recorded.length
        ? "activityList.downloadAllExceptUnpaidPlanContent"
        : "activityList.downloadAllContent";
    Alert.alert(translate("activityList.downloadAllTitle"), translate(content), [
      { text: translate("activityList.cancel"), style: "cancel", onPress: onEnd },
      { text: translate("activityList.continue"), onPress: () => void downloadActivities(covered) },
    ]);
  };

  return { isDownloading, onDownloadActivities };
}
