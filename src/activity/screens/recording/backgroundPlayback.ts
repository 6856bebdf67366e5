import { pause } from "@/common/pause";
import { createQueue } from "@/common/queue";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { startBackgroundTask, stopBackgroundTask } from "@/platform/backgroundTask";

const log = new VornixLogger({ name: "BackgroundVideoHandler" });

const STEP_MS = 1000;

/** A stop takes effect when the start before it is through. */
const inTurn = createQueue();
let isRunning = false;

async function change(isWanted: boolean): Promise<void> {
  if (isWanted === isRunning) return;
  isRunning = isWanted;
  if (!isWanted) return stopBackgroundTask();
  await startBackgroundTask(
    {
      taskName: "VideoPlayback",
      title: translate("activityList.backgroundVideo.title"),
      description: translate("activityList.backgroundVideo.description"),
      color: "#ffffff",
      purpose: "playback",
    },
    async () => {
      while (isRunning) await pause(STEP_MS);
    },
  );
}

/** Lets a clip play on while another app is in front. */
export function keepPlaying(isWanted: boolean): void {
  inTurn(() => change(isWanted)).catch((error: unknown) => {
    isRunning = false;
    log.error("Failed to change the background video task:", error);
  });
}
