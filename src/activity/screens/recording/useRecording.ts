/*
 * Gathers what a page for one recording needs: the activity, its device, an address to load the
 * media from, and the actions on it. The recording comes either as an activity from the cloud or
 * as a file on a device's memory card, and the `in params` checks pick the matching way to load,
 * hide, restore and delete it. The address is filled in by one of two effects, and the actions are
 * missing until it is there. Deletion is handed to useUndoableDeletion as a set of callbacks.
 */
import { useEffect, useState } from "react";
import { isCancelledError } from "@/common/deferred";
import { inSession } from "@/common/session";
import { useIsMounted } from "@/common/useIsMounted";
import { useSaving } from "@/common/useSaving";
import { useUndoableDeletion } from "@/components";
import { Analytics, AnalyticsEvent } from "@/core/analytics";
import { translate } from "@/core/i18n";
import { askUntilAnswered } from "@/core/keepAsking";
import { VornixLogger } from "@/core/logger";
import { downloadPhoto, downloadVideo, unlinkDownloadedFile } from "@/core/media";
import { useAppNavigation } from "@/core/navigation/useAppNavigation";
import { useStores } from "@/core/rootStore";
import { s3Client } from "@/core/sdk/s3Client";
import { tellFailure } from "@/core/tellFailure";
import type { Device } from "@/devices";
import { Alert } from "@/platform/alert";
import { describeActivity, getDateCreatedText } from "../../data/look";
import { clipOf } from "../../data/recordings";
import { ActivityModel } from "../../data/records";
import { timeOf } from "../../data/sections";
import type { RecordingParams } from "../../routes";
import { shareMediaActivity, tellDownloadFailure } from "../sharing";
import { getArchiveSnackbarData } from "../useActivityDeletion";

const log = new VornixLogger({ name: "Recording" });

type Kind = "video" | "photo";

/** A file on a memory card shows as if the cloud had noted it. */
function activityOf(params: RecordingParams) {
  if ("activity" in params) return params.activity;
  const { filename: id, deviceId, date, triggerType: type } = params.file;
  // For a card file the name becomes the id, so the analytics events of its deletion carry the
  // file name as activity_id.
  return ActivityModel.parse({ id, deviceId, type, created: date.toISOString() });
}

/** Where the recording can be loaded: undefined until that is known, null when there is nothing. */
function useAddress(params: RecordingParams, kind: Kind, device?: Device): string | null | undefined {
  const navigation = useAppNavigation();
  const isMounted = useIsMounted();
  const poster = kind === "photo" && "poster" in params ? params.poster : undefined;
  // A photo opened with a poster has its address from the first render, and the signing effect
  // then returns early. For a video the poster is left out, as it would stand in for the clip.
  const [address, setAddress] = useState<string | null | undefined>(poster);
  const path =
    "activity" in params ? (kind === "video" ? clipOf(params.activity) : params.activity.thumbnailUrl) : "";
  // Set for card files only. The signing effect stops on it, so `path` plays no part for them,
  // while the upload effect needs it to run.
  const filename = "file" in params ? params.file.filename : undefined;

  useEffect(() => {
    if (poster || filename !== undefined) return;
    // What askUntilAnswered returns is handed to React as the effect's cleanup, so it must stay
    // the effect's return value.
    return askUntilAnswered(async () => setAddress(await s3Client.signUrl(path)));
  }, [filename, path, poster]);

  useEffect(() => {
    // The device may be unknown at first. As it is a dependency, the effect runs again when the
    // store gives one.
    if (filename === undefined || !device) return;
    const fetchFile = async () => {
      const { signedUrl } = await device.uploadSdCardFile(filename);
      // An answer without a text address becomes null, nothing to load, as opposed to undefined,
      // still waiting.
      if (isMounted()) setAddress(typeof signedUrl === "string" ? signedUrl : null);
    };
    fetchFile().catch((error: unknown) => {
      // Once the page is gone, goBack would close whichever page the user is on by then, so late
      // and cancelled failures end here.
      if (isCancelledError(error) || !isMounted()) return;
      navigation.goBack();
      tellFailure(error, {
        messageTx: "activityList.errors.downloadActivityItemError",
        logged: "Failed to upload sd card file:",
        log,
      });
    });
  }, [device, filename, isMounted, navigation]);

  return address;
}

/** For observers: one recording, and all that can be done with it. */
export function useRecording(params: RecordingParams, kind: Kind) {
  const { activityStore, authenticationStore, configStore, devicesStore } = useStores();
  const navigation = useAppNavigation();
  const isMounted = useIsMounted();
  // The initializer runs once, so the activity stays that of the first render, and a card file
  // isn't parsed again each time.
  const [activity] = useState(() => activityOf(params));
  const device = devicesStore.getDevice(activity.deviceId ?? "");
  const address = useAddress(params, kind, device);
  const [isDeleted, setDeleted] = useState(false);
  const { remove, undoMessage } = useUndoableDeletion();
  const { id, type = "" } = activity;

  const { isSaving: isDownloading, save: download } = useSaving(async () => {
    try {
      const save = kind === "video" ? downloadVideo : downloadPhoto;
      // Saving and removing the downloaded file form one chain within inSession, and the success
      // message waits for the whole chain.
      await inSession(save(address ?? undefined, type, device?.name ?? "").then(unlinkDownloadedFile));
      Alert.alert("", translate("activityList.success.downloadSuccessful"));
    } catch (error) {
      log.warn("The recording was not saved:", error);
      tellDownloadFailure(error);
    }
  });

  // A cloud recording is shared by its stored path, the clip before the thumbnail, even where the
  // page shows only a photo. The loaded address is the fallback, and the only choice for a card
  // file.
  const share = () =>
    shareMediaActivity(
      activity,
      ("activity" in params && (clipOf(activity) ?? activity.thumbnailUrl)) || (address ?? undefined),
      { user: authenticationStore.fullName, brand: configStore.brandName ?? "" },
    );

  const setHidden = (isHidden: boolean) => {
    // Kept along with the store's list, so the actions vanish when the recording is hidden and
    // return when it is restored.
    setDeleted(isHidden);
    if ("activity" in params) {
      if (isHidden) activityStore.removeActivitiesFromList([id]);
      else activityStore.undoDeleteActivity([id]);
    } else if (isHidden) activityStore.removeSdActivityFromList(params.file);
    else activityStore.undoDeleteSdActivity(params.file);
  };
  const deleteIt = () =>
    remove({
      ...getArchiveSnackbarData(),
      hide: () => setHidden(true),
      restore: () => setHidden(false),
      onUndo: () => Analytics.logEvent(AnalyticsEvent.ACTIVITY_DELETE_UNDO, { activity_id: id }),
      // The deletion is awaited first: if it throws, no removal is logged and the page stays open.
      // Going back is tied to isMounted, because the user may have left the page by then.
      carryOut: async () => {
        if ("activity" in params) await activityStore.deleteActivities([id]);
        else await device?.deleteSdCardFile(params.file.filename);
        Analytics.logEvent(AnalyticsEvent.ACTIVITY_REMOVED, { activity_id: id });
        if (isMounted()) navigation.goBack();
      },
    });

  return {
    activity,
    device,
    address,
    title: describeActivity(activity, device).title,
    time: getDateCreatedText(new Date(timeOf(activity))),
    isDownloading,
    undoMessage,
    /** Missing while there is nothing to do it with. */
    actions: address && !isDeleted && !isDownloading ? { download, share, deleteIt } : undefined,
  };
}

export type Recording = ReturnType<typeof useRecording>;
