import type { VideoView } from "expo-video";

/**
 * For the `ref` of a video. A film that is left before it begins is no failure, but the browser rejects its `play`, for
 * which the library doesn't listen. What becomes of a film, the player's events tell.
 */
export function calmPlay(view: Pick<VideoView, "nativeRef"> | null): void {
  const video: unknown = view?.nativeRef.current;
  if (!(video instanceof HTMLMediaElement)) return;
  video.play = () => {
    const started = HTMLMediaElement.prototype.play.call(video);
    started.catch(() => {});
    return started;
  };
}
