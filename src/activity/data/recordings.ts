import type { Activity } from "./records";
import { PHOTO_ACTIVITY_TYPES } from "./types";

type Recorded = Pick<Activity, "type" | "mediaUrl" | "videoUrl" | "thumbnailUrl">;

/** The place of the clip in the cloud's storage. */
export const clipOf = ({ type = "", mediaUrl, videoUrl }: Recorded): string | undefined =>
  PHOTO_ACTIVITY_TYPES.includes(type) ? undefined : mediaUrl || videoUrl || undefined;

/** The place of what there is to see: the clip, or else the picture. */
export const recordingOf = (activity: Recorded): string | undefined =>
  clipOf(activity) ?? (activity.thumbnailUrl || undefined);

/** For a link, which names no bucket. An address is a link already. */
export const sharedPath = (path: string): string =>
  path.includes("://") ? path : path.slice(path.indexOf("/") + 1);
