import type { VideoView } from "expo-video";
import type { Ref } from "react";

/** For the `ref` of a video. Phones have nothing to say about a film that is left before it begins. */
export const calmPlay: Ref<VideoView> = null;
