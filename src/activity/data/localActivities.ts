import { type Activity, ActivityModel } from "./records";
import { timeOf } from "./sections";
import type { NewActivity } from "./storeTypes";
import { ActivityTrigger } from "./types";

/** The phone's clock and the cloud's may differ by as much. */
export const SAME_MOMENT_MS = 10_000;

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

/** Whether the cloud has noted there what this phone has seen happen. */
export const isRecordOf = (record: Activity, seen: Activity): boolean =>
  !isLocal(record) &&
  seen.deviceId === record.deviceId &&
  [record.type, ...record.detectionNames].includes(recordedType(seen.type)) &&
  Math.abs(timeOf(seen) - timeOf(record)) < SAME_MOMENT_MS;
