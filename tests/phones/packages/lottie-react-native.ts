/*
 * Accepts the animation view's four playback commands and does nothing on them.
 */
import type { NativePackage } from "./types";

const nothing = () => undefined;

export const lottie: NativePackage = () => ({
  views: {
    LottieAnimationView: { commands: { pause: nothing, play: nothing, reset: nothing, resume: nothing } },
  },
});
