import { pause } from "@/common/pause";
import { inSession } from "@/common/session";
import { isUnanswered } from "@/core/sdk/refusal";
import { VornixSdk } from "@/core/sdk/vornixSdk";
import { FARTHEST_MS, findRecordOf, isRecordOf } from "./localActivities";
import { isMediaActivity } from "./recordings";
import { type Activity, readActivities } from "./records";
import { initialActivityFilters, listArguments } from "./request";
import { timeOf } from "./sections";

/** What the cloud has noted of their devices at about the time at which the phone has seen these activities happen. */
async function listAround(activities: readonly Activity[]): Promise<Activity[]> {
  const times = activities.map(timeOf);
  const found: Activity[] = [];
  let cursor: string | undefined;
  do {
    const { docs, hasMore, nextCursor } = await VornixSdk.listActivityV2(
      ...listArguments({
        from: new Date(Math.min(...times) - FARTHEST_MS),
        to: new Date(Math.max(...times) + FARTHEST_MS),
        filters: { ...initialActivityFilters, deviceIds: activities.map(({ deviceId = "" }) => deviceId) },
        cursor,
      }),
    );
    found.push(...readActivities(docs));
    cursor = (hasMore && nextCursor) || undefined;
  } while (cursor);
  return found;
}

/** The ids of the cloud's records of what the phone has seen happen. */
export async function findRecords(activities: readonly Activity[]): Promise<string[]> {
  return (await listAround(activities))
    .filter((record) => activities.some((activity) => isRecordOf(record, activity)))
    .map(({ id }) => id);
}

/** A recording takes a while to reach the cloud. */
const RECORD_TRIES = 6;
const RECORD_PAUSE_MS = 2_000;

/** The cloud's record of what the phone has seen happen; without one, what the phone itself knows. */
export async function waitForRecord(seen: Activity): Promise<Activity> {
  for (let tries = 1; ; tries += 1) {
    const isLast = tries === RECORD_TRIES;
    const listed = await listAround([seen]).catch((error: unknown) => {
      if (isLast || !isUnanswered(error)) throw error;
      return [];
    });
    const record = findRecordOf(listed, seen);
    if ((record && isMediaActivity(record)) || isLast) return record ?? seen;
    await inSession(pause(RECORD_PAUSE_MS));
  }
}
