import { VornixLogger } from "@/core/logger";
import { listenToMicrophone, SAMPLE_RATE } from "@/platform/microphone";
import { loudnessByWindow } from "./levels";

const log = new VornixLogger({ name: "MicrophoneSampler" });

export const SAMPLING_PERIOD = 50;

/** Hands over how loud it was, once for each period of `samplingPeriod` milliseconds. Resolves to what ends it. */
export async function startMicrophoneRecording(
  { samplingPeriod = SAMPLING_PERIOD }: { samplingPeriod?: number },
  onChunk: (loudness: number[]) => void,
): Promise<() => void> {
  log.info("Starting microphone sampling");
  const windowSize = Math.floor(SAMPLE_RATE / (1000 / samplingPeriod));
  const stop = await listenToMicrophone((samples) => onChunk(loudnessByWindow(samples, windowSize)));
  return () => {
    log.info("Stopping microphone sampling");
    stop();
  };
}
