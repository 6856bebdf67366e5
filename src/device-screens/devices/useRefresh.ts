import { useEffect, useState } from "react";
import type { VornixLogger } from "@/core/logger";

interface Refresh {
  /** Whether the stores are fetching, for this pull or for somebody else. */
  isFetching: boolean;
  fetch: () => Promise<unknown>;
  log: VornixLogger;
  /** How the line begins that tells of a failure; the list then stays as it is. */
  failure: string;
}

/** For `RefreshLoader`: turns from the pull until the stores are idle. */
export function useRefresh({ isFetching, fetch, log, failure }: Refresh) {
  const [isPulled, setPulled] = useState(false);
  useEffect(() => {
    if (isPulled && !isFetching) setPulled(false);
  }, [isPulled, isFetching]);

  const onRefresh = () => {
    setPulled(true);
    fetch().catch((error) => log.error(failure, error instanceof Error ? error.message : error));
  };
  return { refreshing: isPulled && isFetching, onRefresh };
}
