/*
 * Reads the browser's microphone through an analyser, whose latest 1024 samples a timer hands on
 * every 128 ms until the returned function is called.
 */
import type { OnSamples } from "./microphone";

export type { OnSamples };

export const SAMPLE_RATE = 8000;
const CHUNK_SAMPLES = 1024;
const CHUNK_MS = (CHUNK_SAMPLES / SAMPLE_RATE) * 1000;

export async function listenToMicrophone(onSamples: OnSamples): Promise<() => void> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  const stopTracks = () => {
    for (const track of stream.getTracks()) track.stop();
  };
  try {
    const context = new AudioContext({ sampleRate: SAMPLE_RATE });
    const analyser = new AnalyserNode(context, { fftSize: CHUNK_SAMPLES });
    context.createMediaStreamSource(stream).connect(analyser);
    // One array serves all calls and is overwritten by the next, so a listener that keeps samples
    // has to copy them.
    const samples = new Uint8Array(CHUNK_SAMPLES);
    const timer = setInterval(() => {
      analyser.getByteTimeDomainData(samples);
      onSamples(samples);
    }, CHUNK_MS);
    return () => {
      clearInterval(timer);
      stopTracks();
      void context.close();
    };
  } catch (error) {
    // The microphone is already open here, and the caller gets nothing to stop it with.
    stopTracks();
    throw error;
  }
}
