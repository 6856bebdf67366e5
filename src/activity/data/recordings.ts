import type { Activity } from "./records";
import { PHOTO_ACTIVITY_TYPES } from "./types";

type Recorded = Pick<Activity, "type" | "mediaUrl" | "videoUrl" | "thumbnailUrl" | "settings">;

/** Some devices send a picture of their own with what they tell. It stays in the app: there is no file to hand out. */
export const isDevicePicture = ({ settings }: Recorded): boolean =>
  Boolean(settings.movement_detect_pic || settings.doorbell_pic);

/** The place of the clip in the cloud's storage. */
export const clipOf = (activity: Recorded): string | undefined =>
  PHOTO_ACTIVITY_TYPES.includes(activity.type ?? "") || isDevicePicture(activity)
    ? undefined
    : activity.mediaUrl || activity.videoUrl || undefined;

/** The place of what there is to see: the clip, or else the picture. */
export const getUrlDownload = (activity: Recorded): string | undefined =>
  clipOf(activity) ?? (activity.thumbnailUrl || undefined);

/** Whether there is something to see. */
export const isMediaActivity = (activity: Recorded): boolean =>
  getUrlDownload(activity) !== undefined || isDevicePicture(activity);

/** For a link, which names no bucket. An address is a link already. */
export const sharedPath = (path: string): string =>
  path.includes("://") ? path : path.slice(path.indexOf("/") + 1);
