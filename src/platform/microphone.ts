import { AudioModule, type AudioStreamBuffer } from "expo-audio";

/** Of the samples that listeners get: one byte each, 128 is silence. */
export const SAMPLE_RATE = 8000;
const CHUNK_SAMPLES = 4096;

export type OnSamples = (samples: Uint8Array) => void;

/** A phone may deliver more samples than were asked for. */
function toBytes({ data, sampleRate, channels }: AudioStreamBuffer): Uint8Array {
  const samples = new Int16Array(data);
  const step = (sampleRate / SAMPLE_RATE) * channels;
  return Uint8Array.from(
    { length: Math.floor(samples.length / step) },
    (_, index) => (samples[Math.floor(index * step)] >> 8) + 128,
  );
}

/** Hears the phone's microphone, half a second at a time, until the answer is called. The user must have allowed it. */
export async function listenToMicrophone(onSamples: OnSamples): Promise<() => void> {
  const stream = new AudioModule.AudioStream({ sampleRate: SAMPLE_RATE, channels: 1, encoding: "int16" });
  let heard = new Uint8Array();
  const subscription = stream.addListener("audioStreamBuffer", (buffer) => {
    heard = Uint8Array.from([...heard, ...toBytes(buffer)]);
    if (heard.length < CHUNK_SAMPLES) return;
    onSamples(heard.subarray(0, CHUNK_SAMPLES));
    heard = heard.slice(CHUNK_SAMPLES);
  });
  const stop = () => {
    subscription.remove();
    stream.stop();
    stream.release();
  };
  try {
    await stream.start();
  } catch (error) {
    stop();
    throw error;
  }
  return stop;
}
