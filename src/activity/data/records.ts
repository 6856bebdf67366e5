import { looseRecord, part, type Read, readRows, record, required, text, texts } from "@/core/cloudRecords";
import { VornixLogger } from "@/core/logger";

/** What the cloud notes about the device; a power strip lists its outlets here. */
const ActivitySettingsModel = looseRecord({
  movement_detect_pic: text,
  doorbell_pic: text,
});

/** One thing that happened at home. */
export const ActivityModel = record({
  id: required(text),
  type: text,
  /** How an emergency stands. */
  sub_type: text,
  deviceId: text,
  /** When it began, and when the cloud noted it; ISO texts, in UTC where they name no zone. */
  start_time: text,
  created: text,
  /** Places in the cloud's storage, which `s3Client` makes loadable. */
  thumbnailUrl: text,
  mediaUrl: text,
  videoUrl: text,
  detectionNames: texts,
  facesDetected: texts,
  settings: part(ActivitySettingsModel),
});

export type Activity = Readonly<Read<typeof ActivityModel>>;

const log = new VornixLogger({ name: "ActivityStore" });

export const readActivities = (answer: Parameters<typeof readRows>[0]): Activity[] =>
  readRows(answer, ActivityModel, (entry, error) =>
    log.error("Left out an activity:", JSON.stringify(entry), error),
  );

/** A recording on a camera's memory card. */
export interface SdActivity {
  filename: string;
  deviceId: string;
  date: Date;
  /** "manual_picture" or "manual_video". */
  triggerType: string;
}
