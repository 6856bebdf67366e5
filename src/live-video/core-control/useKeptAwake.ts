import { useEffect } from "react";
import { useStores } from "@/core/rootStore";

/** While somebody watches a battery camera, it must not fall asleep. */
export function useKeptAwake(deviceId: string, isWatched: boolean): void {
  const { dashboardStore } = useStores();
  useEffect(() => {
    if (!isWatched) return;
    dashboardStore.beginVisit(deviceId);
    return () => dashboardStore.endVisit(deviceId);
  }, [dashboardStore, deviceId, isWatched]);
}
