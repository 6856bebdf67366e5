import { useState } from "react";
import { useIsMounted } from "@/common/useIsMounted";

/** Pulling a list down fetches it again. The store has logged what failed. */
export function useRefresh(fetch: () => Promise<unknown>): { refreshing: boolean; onRefresh: () => void } {
  const [refreshing, setRefreshing] = useState(false);
  const isMounted = useIsMounted();
  const refresh = async () => {
    setRefreshing(true);
    await fetch().catch(() => undefined);
    if (isMounted()) setRefreshing(false);
  };
  return { refreshing, onRefresh: () => void refresh() };
}
