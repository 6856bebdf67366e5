import { AudioModule, AudioQuality, IOSOutputFormat, setAudioModeAsync } from "expo-audio";
import { deleteFile } from "./files";
import type { OnSamples } from "./microphone";

export type { OnSamples };

export const SAMPLE_RATE = 8000;

const SILENCE = 128;
const LOUDEST = 127;
const PERIOD_MS = 50;
const PERIOD_SAMPLES = (SAMPLE_RATE * PERIOD_MS) / 1000;
const CHUNK_PERIODS = 10;

const recording = {
  extension: ".m4a",
  sampleRate: SAMPLE_RATE,
  numberOfChannels: 1,
  bitRate: 16_000,
  isMeteringEnabled: true,
  outputFormat: IOSOutputFormat.MPEG4AAC,
  audioQuality: AudioQuality.MIN,
};

const BESIDE_OTHERS = { interruptionMode: "mixWithOthers", playsInSilentMode: true } as const;

/** From decibels below the loudest sound. */
const loudnessOf = (decibels = Number.NEGATIVE_INFINITY) => Math.round(LOUDEST * 10 ** (decibels / 20));

/**
 * Hears the phone's microphone, half a second at a time, until the answer is called. The user must have allowed it.
 *
 * iOS silences the phone's own music for whoever wants to have the samples, and leaves it on only for a recorder, which
 * tells no more than how loud it is. So the samples are those of an even tone of that loudness.
 */
export async function listenToMicrophone(onSamples: OnSamples): Promise<() => void> {
  await setAudioModeAsync({ ...BESIDE_OTHERS, allowsRecording: true, allowsBackgroundRecording: true });
  const recorder = new AudioModule.AudioRecorder(recording);
  let heard: number[] = [];
  let timer: ReturnType<typeof setInterval> | undefined;
  const end = async () => {
    await recorder.stop();
    const { uri } = recorder;
    recorder.release();
    await setAudioModeAsync({ ...BESIDE_OTHERS, allowsRecording: false });
    if (uri) await deleteFile(uri);
  };
  const stop = () => {
    clearInterval(timer);
    // Nobody waits for it, and what is left behind lies among the caches.
    end().catch(() => undefined);
  };
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    stop();
    throw error;
  }
  timer = setInterval(() => {
    heard.push(loudnessOf(recorder.getStatus().metering));
    if (heard.length < CHUNK_PERIODS) return;
    const samples = new Uint8Array(CHUNK_PERIODS * PERIOD_SAMPLES);
    for (const [period, loudness] of heard.entries())
      samples.fill(SILENCE + loudness, period * PERIOD_SAMPLES, (period + 1) * PERIOD_SAMPLES);
    heard = [];
    onSamples(samples);
  }, PERIOD_MS);
  return stop;
}
