import type { StartStores } from "@/core/rootStore";
import { sessionVisitedTabs } from "./tabs";
import { Trace } from "./trace";

const TIME_LIMIT = 30_000;
const SIGNING_TIME_LIMIT = 15_000;

/** What the timing follows of the activity store. */
interface TracedActivities {
  readonly activityListFetches: number;
  readonly attempting: boolean;
  readonly activities: readonly { readonly cachedThumbnailUrl?: string }[];
}

let openTrace: Trace | undefined;

/** Times the way from the press of the activity tab to its list and to the first picture in it. */
export function startActivityTracking(
  store: TracedActivities,
  { configStore }: Pick<StartStores, "configStore">,
): void {
  openTrace?.cutOff();
  const isFirst = !sessionVisitedTabs.has("activity");
  sessionVisitedTabs.add("activity");
  const startTime = Date.now();
  const operation = isFirst ? "navigation.cold" : "navigation.warm";
  const trace = Trace.start({ name: "Activity Screen Load", operation, startTime }, TIME_LIMIT);
  openTrace = trace;
  if (!trace) return;
  trace.root.setAttribute("navigation.first_in_session", isFirst);
  trace.root.setAttribute("app.environment", configStore.environment);

  const before = store.activityListFetches;
  trace.part(
    { name: "Backend Fetch", operation: "http.client", startTime },
    () => store.activityListFetches > before && !store.attempting,
    (fetched) => {
      trace.root.setAttribute("activity.count", store.activities.length);
      if (store.activities.length === 0) {
        trace.finish("activity.load.total_ms");
        return;
      }
      trace.limit(SIGNING_TIME_LIMIT);
      trace.part(
        { name: "URL Signing", operation: "s3.sign", startTime: fetched },
        () => store.activities.some(({ cachedThumbnailUrl }) => cachedThumbnailUrl),
        (signed) => {
          trace.root.setMeasurement("activity.fetch_ms", fetched - startTime);
          trace.root.setMeasurement("activity.url_signing.first_ms", signed - fetched);
          trace.finish("activity.load.total_ms");
        },
      );
    },
  );
}
