import dayjs from "dayjs";
import { part, record, texts } from "@/core/cloudRecords";
import type { SdActivity } from "./records";
import { ActivityTrigger } from "./types";

const SdCardModel = part(record({ images: texts, videos: texts }));

/** The camera's own picture lies among its recordings. */
const THUMBNAIL = "thumbnail.jpg";
const PHOTO_EXTENSIONS = ["png", "jpg"];

/** The name of a recording is the camera's time at which it was made; other files have no date. */
function getActivityDateByFileName(filename: string): Date | undefined {
  const [, ...parts] = /^(\d{4})(\d\d)(\d\d)(\d\d)(\d\d)(\d\d)\.\w+$/.exec(filename) ?? [];
  if (parts.length === 0) return undefined;
  const [year, month, day, hour, minute, second] = parts.map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

const getTriggerByExt = (extension: string) =>
  PHOTO_EXTENSIONS.includes(extension) ? ActivityTrigger.MANUAL_PICTURE : ActivityTrigger.MANUAL_VIDEO;

/** The recordings of a day, newest first, out of what a camera tells about its card. */
export function getSdActivityListByDate(listing: unknown, day: Date, deviceId: string): SdActivity[] {
  const { images, videos } = SdCardModel.parse(listing);
  return [...images, ...videos]
    .flatMap((filename) => {
      const date = filename === THUMBNAIL ? undefined : getActivityDateByFileName(filename);
      if (!date || !dayjs(date).isSame(day, "day")) return [];
      const triggerType = getTriggerByExt(filename.slice(filename.lastIndexOf(".") + 1));
      return [{ filename, deviceId, date, triggerType }];
    })
    .sort((one, other) => other.date.getTime() - one.date.getTime());
}
