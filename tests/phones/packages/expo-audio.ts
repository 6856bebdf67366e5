/*
 * Plays the part of the microphone, with a stream that delivers silent chunks and a recorder that
 * yields no file. Both check the permission anew when they start, so a change of
 * `phone.permissions` counts from the next call. The recorder also heeds `allowsRecording`, which
 * `setAudioModeAsync` changes on iOS alone.
 */
import { SharedObject } from "./expoObjects";
import { NativeError, type NativePackage } from "./types";

const SAMPLE_RATE = 8000;
const CHUNK_MS = 100;
/** In decibels. */
const SILENCE = -160;

/** The microphone, which hears nothing. Whoever wants to record needs the user's leave, on iOS also a mode of its own. */
export const audio: NativePackage = (phone, app) => {
  const permission = phone.isIos ? "ios.permission.MICROPHONE" : "android.permission.RECORD_AUDIO";
  let allowsRecording = !phone.isIos;
  // The methods of these classes don't pass through the wrapper that adopts errors for plain
  // module functions, so the error is adopted here before it is thrown.
  const fail = (name: string, message: string): never => {
    throw app.engine.adopt(new NativeError(name, message));
  };
  const needPermission = () => {
    if (phone.permissions.get(permission) !== "granted")
      fail("ERR_AUDIO_PERMISSIONS", "Missing audio recording permissions");
  };

  class AudioStream extends SharedObject {
    isStreaming = false;
    async start(): Promise<void> {
      needPermission();
      this.isStreaming = true;
      this.hear();
    }
    stop(): void {
      this.isStreaming = false;
    }
    private hear(): void {
      // Each chunk orders the next one, as long as the stream is still on when its time comes.
      app.later(CHUNK_MS, () => {
        if (!this.isStreaming) return;
        // 8000 samples a second for 100 ms make 800 samples, or 1600 bytes, all zero.
        const data = new Int16Array((SAMPLE_RATE * CHUNK_MS) / 1000).buffer;
        this.emit("audioStreamBuffer", { channels: 1, data, sampleRate: SAMPLE_RATE });
        this.hear();
      });
    }
  }

  class AudioRecorder extends SharedObject {
    uri: string | null = null;
    async prepareToRecordAsync(): Promise<void> {}
    record(): void {
      needPermission();
      if (!allowsRecording) fail("ERR_RECORDING_DISABLED", "Recording not allowed on iOS");
    }
    getStatus(): object {
      return { metering: SILENCE };
    }
    async stop(): Promise<void> {
      needPermission();
    }
  }

  return {
    expoModules: {
      ExpoAudio: {
        AudioPlayer: class extends SharedObject {},
        AudioPlaylist: class extends SharedObject {},
        AudioRecorder,
        AudioStream,
        setAudioModeAsync: async (mode: { allowsRecording?: boolean }) => {
          // A mode that doesn't mention recording turns it off again.
          if (phone.isIos) allowsRecording = mode.allowsRecording ?? false;
        },
      },
    },
  };
};
