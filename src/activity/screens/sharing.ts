import dayjs from "dayjs";
import { inSession } from "@/common/session";
import { DateTimeUtils } from "@/core/dateTime";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { downloadPhoto, downloadVideo, GalleryRefusedError, unlinkDownloadedFile } from "@/core/media";
import { s3Client } from "@/core/sdk/s3Client";
import { shortenUrl } from "@/core/shortLinks";
import { tellFailure } from "@/core/tellFailure";
import { Alert } from "@/platform/alert";
import { openSettings } from "@/platform/linking";
import { shareText } from "@/platform/share";
import { clipOf, getUrlDownload, isDevicePicture, sharedPath } from "../data/recordings";
import type { Activity } from "../data/records";
import { timeOf } from "../data/sections";

const log = new VornixLogger({ name: "ActivityUIUtils" });

/**
 * Hands a link to a recording to another app, or copies it where there is none to take it. `path` is a place in the
 * cloud's storage, or an address.
 */
export async function shareMediaActivity(
  activity: Activity,
  path: string | undefined,
  { user, brand }: { user: string; brand: string },
): Promise<void> {
  try {
    const link = path && sharedPath(path);
    const { shortUrl = link?.includes("://") ? link : undefined } = link
      ? await inSession(shortenUrl(link))
      : {};
    // A path in the cloud's storage leads nowhere.
    if (!shortUrl) return tellFailure(undefined, { messageTx: "activityList.errors.linkFailed" });
    const time = new Date(timeOf(activity));
    const message = translate("activityList.messageShare", {
      user,
      brand,
      date: dayjs(time).format("LL"),
      time: DateTimeUtils.formatTime(time, true),
    });
    const outcome = await shareText(`${message} ${translate("activityList.link", { url: shortUrl })}`);
    if (outcome === "copied") Alert.alert("", translate("activityList.linkCopied"));
  } catch (error) {
    log.error("Error sharing activity:", error);
  }
}

/** Saves a clip or photo where the phone keeps its own. Returns false when there is nothing to save. */
export async function downloadActivity(activity: Activity, deviceName: string): Promise<boolean> {
  const address = isDevicePicture(activity) ? undefined : await s3Client.signUrl(getUrlDownload(activity));
  if (!address) return false;
  const save = clipOf(activity) ? downloadVideo : downloadPhoto;
  unlinkDownloadedFile(await save(address, activity.type ?? "", deviceName));
  return true;
}

const toSettings = () =>
  openSettings().catch((error: unknown) => log.error("The settings can't be opened:", error));

/** Where the phone refuses what is to be saved, trying again later doesn't help. */
export function tellDownloadFailure(error: unknown): void {
  const isRefused = error instanceof GalleryRefusedError;
  tellFailure(error, {
    messageTx: isRefused ? "activityList.errors.photosRefused" : "activityList.errors.downloadFailure",
    buttons: isRefused
      ? [
          { tx: "activityList.cancel", style: "cancel" },
          { tx: "activityList.errors.openSettings", onPress: () => void toSettings() },
        ]
      : undefined,
  });
}
