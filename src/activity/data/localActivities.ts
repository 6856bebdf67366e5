import { RECORD_DURATION } from "@/devices";
import { type Activity, ActivityModel } from "./records";
import { timeOf } from "./sections";
import type { NewActivity } from "./storeTypes";
import { ActivityTrigger } from "./types";

/** The phone's clock and the cloud's may differ by as much. */
export const SAME_MOMENT_MS = 10_000;

const RING = ActivityTrigger.UNANSWERED_DOORBELL;

const PREFIX = "local-";
let count = 0;

/** What the phone itself sees happen. It shows until the cloud lists its own record of it. */
export function makeLocal(seen: NewActivity): Activity {
  count += 1;
  const now = new Date().toISOString();
  return ActivityModel.parse({
    ...seen,
    id: `${PREFIX}${Date.now()}-${count}`,
    start_time: now,
    created: now,
  });
}

export const isLocal = ({ id }: Pick<Activity, "id">): boolean => id.startsWith(PREFIX);

/** Live events tell how far a motion has got, where the cloud notes a motion. */
export const recordedType = (type = ""): string => type.replace(/^motion_.*/, ActivityTrigger.MOTION);

/** A ring that somebody has answered was a ring before. */
const firstType = (type = ""): string => (type === ActivityTrigger.ANSWERED_DOORBELL ? RING : type);

const distance = (one: Activity, other: Activity) => Math.abs(timeOf(one) - timeOf(other));

/** Whether the cloud has noted there what this phone has seen happen, at about the same time. */
export const isRecordOf = (record: Activity, seen: Activity, reach = SAME_MOMENT_MS): boolean =>
  !isLocal(record) &&
  seen.deviceId === record.deviceId &&
  [firstType(record.type), ...record.detectionNames].includes(recordedType(seen.type)) &&
  distance(record, seen) < reach;

/** A recording is noted once, though the phone sees it begin and end. */
export const FARTHEST_MS = RECORD_DURATION + SAME_MOMENT_MS;

const reachOf = ({ type }: Activity): number =>
  type === ActivityTrigger.MANUAL_VIDEO ? FARTHEST_MS : SAME_MOMENT_MS;

export const findRecordOf = (records: readonly Activity[], seen: Activity): Activity | undefined =>
  records
    .filter((record) => isRecordOf(record, seen, reachOf(seen)))
    .sort((one, other) => distance(one, seen) - distance(other, seen))[0];
