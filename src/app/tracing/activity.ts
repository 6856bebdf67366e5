import type { StartStores } from "@/core/rootStore";
import { traceTab } from "./tabs";

const SIGNING_TIME_LIMIT = 15_000;

/** What the timing follows of the activity store. */
interface TracedActivities {
  readonly activityListFetches: number;
  readonly attempting: boolean;
  readonly shownActivities: readonly unknown[];
  readonly hasSignedThumbnail: boolean;
}

/** Times the way from the press of the activity tab to its list and to the first picture in it. */
export function startActivityTracking(
  store: TracedActivities,
  stores: Pick<StartStores, "configStore">,
): void {
  const trace = traceTab("activity", "Activity Screen Load", stores);
  if (!trace) return;
  const { startTime } = trace;
  trace.part(
    { name: "Backend Fetch", operation: "http.client", startTime },
    () => store.activityListFetches > 0 && !store.attempting,
    (fetched) => {
      trace.root.setAttribute("activity.count", store.shownActivities.length);
      if (store.shownActivities.length === 0) {
        trace.finish("activity.load.total_ms");
        return;
      }
      trace.limit(SIGNING_TIME_LIMIT);
      trace.part(
        { name: "URL Signing", operation: "s3.sign", startTime: fetched },
        () => store.hasSignedThumbnail,
        (signed) => {
          trace.root.setMeasurement("activity.fetch_ms", fetched - startTime);
          trace.root.setMeasurement("activity.url_signing.first_ms", signed - fetched);
          trace.finish("activity.load.total_ms");
        },
      );
    },
  );
}
