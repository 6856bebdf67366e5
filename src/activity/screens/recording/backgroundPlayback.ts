import { createQueue } from "@/common/queue";
import { translate } from "@/core/i18n";
import { VornixLogger } from "@/core/logger";
import { startBackgroundTask } from "@/platform/backgroundTask";

const log = new VornixLogger({ name: "BackgroundVideoHandler" });

/** A stop takes effect when the start before it is through. */
const inTurn = createQueue();
let stop: (() => Promise<void>) | undefined;

async function change(isWanted: boolean): Promise<void> {
  if (isWanted)
    stop ??= await startBackgroundTask({
      taskName: "VideoPlayback",
      title: translate("activityList.backgroundVideo.title"),
      description: translate("activityList.backgroundVideo.description"),
      color: "#ffffff",
      purpose: "playback",
    });
  else {
    await stop?.();
    stop = undefined;
  }
}

/** Lets a clip play on while another app is in front. */
export function keepPlaying(isWanted: boolean): void {
  inTurn(() => change(isWanted)).catch((error: unknown) =>
    log.error("Failed to change the background video task:", error),
  );
}
