import { useEffect, useRef } from "react";
import { idleMoment } from "@/common/idleMoment";
import { useAppState } from "@/common/useAppState";
import { useLatest } from "@/common/useLatest";
import { logger } from "@/core/logger";
import { wasLedSince } from "@/core/navigation/guidance";

const LONG_BACKGROUND = 900_000;
const RESTART_DELAY = 500;

/**
 * When the app comes back after a quarter of an hour or more: goes to a safe place, then starts the app anew. Whoever comes
 * by a notification or a link, perhaps to see who is at the door, stays where that leads.
 */
export function useBackgroundedState(navigate: () => void, restart: () => Promise<void>): void {
  const { setAppSuspendedHandler, setAppResumedHandler } = useAppState();
  const goToSafety = useLatest(navigate);
  const startAnew = useLatest(restart);
  const suspendedAt = useRef<number | undefined>(undefined);

  useEffect(() => {
    async function restartWhenIdle(since: number): Promise<void> {
      try {
        await idleMoment();
        if (!wasLedSince(since)) await startAnew();
      } catch (error) {
        logger.error("Failed to restart app after long background:", error);
      }
    }

    setAppSuspendedHandler(() => {
      suspendedAt.current = Date.now();
    });
    setAppResumedHandler(() => {
      const since = suspendedAt.current;
      if (since === undefined || Date.now() - since < LONG_BACKGROUND || wasLedSince(since)) return;
      try {
        goToSafety();
      } catch (error) {
        logger.error("Failed to navigate to dashboard before restart:", error);
      }
      // Not ended with the component: the step before may have replaced it.
      setTimeout(() => void restartWhenIdle(since), RESTART_DELAY);
    });
  }, [goToSafety, startAnew, setAppSuspendedHandler, setAppResumedHandler]);
}
