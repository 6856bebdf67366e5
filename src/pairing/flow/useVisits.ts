import { useFocusEffect } from "@react-navigation/native";
import { useCallback } from "react";
import { useLatest } from "@/common/useLatest";

/** A stay on a page: nothing that comes after it counts. */
export interface Visit {
  isOver: boolean;
  cancelScan?: () => unknown;
}

/** Begins anew each time that the page comes to the front. */
export function useVisits(begin: (visit: Visit) => Promise<void>): void {
  const latest = useLatest(begin);
  useFocusEffect(
    useCallback(() => {
      const visit: Visit = { isOver: false };
      void latest(visit);
      return () => {
        visit.isOver = true;
        visit.cancelScan?.();
      };
    }, [latest]),
  );
}
