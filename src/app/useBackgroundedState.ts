import { useEffect, useRef } from "react";
import { idleMoment } from "@/common/idleMoment";
import { useAppState } from "@/common/useAppState";
import { useLatest } from "@/common/useLatest";
import { logger } from "@/core/logger";

const LONG_BACKGROUND = 900_000;
const RESTART_DELAY = 500;

/** When the app comes back after a quarter of an hour or more: goes to a safe place, then starts the app anew. */
export function useBackgroundedState(navigate: () => void, restart: () => Promise<void>): void {
  const { setAppSuspendedHandler, setAppResumedHandler } = useAppState();
  const goToSafety = useLatest(navigate);
  const startAnew = useLatest(restart);
  const suspendedAt = useRef<number | undefined>(undefined);

  useEffect(() => {
    async function restartWhenIdle(): Promise<void> {
      try {
        await idleMoment();
        await startAnew();
      } catch (error) {
        logger.error("Failed to restart app after long background:", error);
      }
    }

    setAppSuspendedHandler(() => {
      suspendedAt.current = Date.now();
    });
    setAppResumedHandler(() => {
      if (suspendedAt.current === undefined || Date.now() - suspendedAt.current < LONG_BACKGROUND) return;
      try {
        goToSafety();
      } catch (error) {
        logger.error("Failed to navigate to dashboard before restart:", error);
      }
      // Not ended with the component: the step before may have replaced it.
      setTimeout(() => void restartWhenIdle(), RESTART_DELAY);
    });
  }, [goToSafety, startAnew, setAppSuspendedHandler, setAppResumedHandler]);
}
