/*
 * Fetches pictures and clips into the app's own folder, copies them to the phone's gallery and
 * hands local files to the share sheet. Both downloads run through `download`, which checks the
 * url, asks for permission, names the file, fetches it and saves it, in that order. A failed
 * download rejects, while failures to share or to delete are only logged.
 */
import { cachesFolder, deleteFile, documentsFolder, downloadFile } from "@/platform/files";
import { saveToGallery } from "@/platform/gallery";
import { shareFile } from "@/platform/share";
import { DateTimeUtils } from "./dateTime";
import { translate } from "./i18n";
import { logger } from "./logger";
import { makeMediaFileName } from "./mediaFileName";
import { Permissions, PermissionsManager } from "./permissions";
import { VornixPlatform } from "./platform";

export const ShareMediaEnum = {
  Video: "video/mp4",
  Image: "image/jpeg",
  Audio: "Not Supported",
} as const;

/** The user doesn't let the app add to his photos. */
export class GalleryRefusedError extends Error {
  override name = "GalleryRefusedError";
}

/**
 * The query and fragment go first, since they may hold dots and slashes of their own:
 * `a.b/clip.MP4?X-Signature=abc.def` gives "MP4". Only the last segment counts, so `a.b/snapshot`
 * gives an empty string, as does a name that ends in a dot.
 */
function extensionOf(url: string): string {
  const segment =
    url
      .replace(/[?#].*$/s, "")
      .split("/")
      .at(-1) ?? "";
  return segment.includes(".") ? segment.slice(segment.lastIndexOf(".") + 1).trim() : "";
}

async function requestGallery(): Promise<void> {
  let granted: boolean;
  try {
    granted = await PermissionsManager.determineStatus(await PermissionsManager.request(Permissions.PHOTO));
  } catch (error) {
    logger.error("Failed to request file download permissions: ", error);
    throw error;
  }
  // A refusal has its own class, so that callers can tell it from a request that failed, which is
  // logged and passed on unchanged.
  if (!granted) throw new GalleryRefusedError("Permission denied");
}

async function download(
  url: string | undefined,
  activityType: string,
  deviceName: string,
  defaultExtension: string,
): Promise<string> {
  if (!url) {
    logger.error("Source url was not provided.");
    throw new Error("Must provide source url");
  }
  await requestGallery();
  const folder = VornixPlatform.isIOS ? documentsFolder : cachesFolder;
  // `||` rather than `??`, because a url without an extension yields an empty string, not
  // undefined.
  const path = `${folder}/${makeMediaFileName(activityType, deviceName, extensionOf(url) || defaultExtension)}`;
  await downloadFile(url, path);
  try {
    await saveToGallery(path);
  } catch (error) {
    // The caller gets no path when this rejects and couldn't delete the copy himself.
    unlinkDownloadedFile(path);
    throw error;
  }
  return path;
}

/**
 * Saves a picture from the cloud in the phone's gallery. Resolves to the path of the app's own copy, which lies where
 * only the app can delete it: with `unlinkDownloadedFile`.
 */
export function downloadPhoto(
  url: string | undefined,
  activityType: string,
  deviceName: string,
  defaultExtension = "jpg",
): Promise<string> {
  return download(url, activityType, deviceName, defaultExtension);
}

export function downloadVideo(
  url: string | undefined,
  activityType: string,
  deviceName: string,
  defaultExtension = "mp4",
): Promise<string> {
  return download(url, activityType, deviceName, defaultExtension);
}

/** Shows the share sheet for a downloaded file; resolves when it closes, also when the user turns back. */
export async function shareLocalDownload(
  path: string,
  mimeType: string = ShareMediaEnum.Video,
  userName = "",
  brandName = "",
  time: Date = new Date(),
): Promise<void> {
  logger.debug("***** shareLocalDownload() path:", path);
  try {
    await shareFile({
      url: VornixPlatform.isAndroid ? `file://${path}` : path,
      mimeType,
      title: `Share Downloaded ${mimeType === ShareMediaEnum.Video ? "Video" : "Photo"}`,
      message: translate("activityList.shareDownloadedContent", {
        user: userName,
        date: DateTimeUtils.formatDateWithParam(time),
        time: DateTimeUtils.formatTime(time, true),
        brand: brandName,
      }),
    });
  } catch (error) {
    // Ends here on purpose: a share sheet that fails or is dismissed must not reject for the
    // caller.
    logger.debug("The file was not shared:", error);
  }
}

/**
 * Returns before the file is gone, and a failed deletion never reaches the caller.
 */
export function unlinkDownloadedFile(path: string): void {
  deleteFile(path).catch((error) => logger.warn("Failed to cleanup file: ", error));
}
