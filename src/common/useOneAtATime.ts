import { useState } from "react";
import { useLatest } from "./useLatest";

/** The same work, which does nothing while it is under way already: whoever presses a button twice wants it once. */
export function useOneAtATime<Args extends unknown[]>(work: (...args: Args) => Promise<void>) {
  const latest = useLatest(work);
  const [guarded] = useState(() => {
    let isRunning = false;
    return async (...args: Args): Promise<void> => {
      if (isRunning) return;
      isRunning = true;
      try {
        await latest(...args);
      } finally {
        isRunning = false;
      }
    };
  });
  return guarded;
}
