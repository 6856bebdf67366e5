import { SharedObject } from "./expoObjects";
import type { NativePackage } from "./types";

export const audio: NativePackage = () => ({
  expoModules: {
    ExpoAudio: {
      AudioPlayer: class extends SharedObject {},
      AudioPlaylist: class extends SharedObject {},
      AudioRecorder: class extends SharedObject {},
      AudioStream: class extends SharedObject {},
    },
  },
});
